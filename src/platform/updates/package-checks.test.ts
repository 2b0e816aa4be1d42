/*
 * Pins down the edge cases that the update code leans on: how versions compare, where a channel's
 * file lies, which file names may be unpacked and how the zip reader finds its directory.
 */
import { expect, test } from "vitest";
import { fazPacote } from "../../../tools/release/package";
import { enderecoDoCanal } from "./channel";
import { comparaVersao, ehVersao, maiorVersao } from "./versions";
import { lerZip, nomeSeguro } from "./zip";

test("versions are compared number by number", () => {
  expect(comparaVersao("1.10.0", "1.9.9")).toBe(1);
  expect(comparaVersao("2.0", "2.0.0")).toBe(0);
  expect(comparaVersao("", "0")).toBe(0);
  expect(maiorVersao(null, "2.0.9", "2.0.10", undefined)).toBe("2.0.10");
  expect(["1.2.3", "1.2", "1.2.3 Beta", "1.2.99999", "1.2.3\n"].map(ehVersao)).toEqual([
    true,
    false,
    false,
    false,
    false,
  ]);
});

test("a channel lies in the folder of the setting, or beside its file", () => {
  expect(enderecoDoCanal("https://x/ota", "ota.json")).toBe("https://x/ota/ota.json");
  expect(enderecoDoCanal("https://x/ota/", "ota-apk.json")).toBe("https://x/ota/ota-apk.json");
  // The suffix moves over to the setting's own file name: ota-play.json turns canal.json into
  // canal-play.json, and the query stays.
  expect(enderecoDoCanal("https://x/canal.json?x=1", "ota-play.json")).toBe("https://x/canal-play.json?x=1");
  expect(enderecoDoCanal("https://x/canal.json", "ota.json")).toBe("https://x/canal.json");
  expect(enderecoDoCanal("", "ota.json")).toBe("");
});

test("a file's name stays inside its folder", () => {
  const ruins = ["", "../x", "a/../b", "./a", "a/.", "/abs", "\\abs", "C:x", "a\\b", "a\0b", "x".repeat(300), 7];
  expect(ruins.filter(nomeSeguro)).toEqual([]);
  const bons = ["a/b/c.png", "..a", "a..b", "x".repeat(299)];
  expect(bons.filter(nomeSeguro)).toEqual(bons);
});

test("a package with the longest comment is read", () => {
  const zip = fazPacote({ "a.txt": new Uint8Array([1]) });
  // 65,535 is the most that the zip format's 16-bit comment length can hold, so the end record
  // lies as far from the end as it can.
  const comentado = new Uint8Array([...zip, ...new Uint8Array(65_535)]);
  expect(lerZip(comentado).map(({ nome }) => nome)).toEqual(["a.txt"]);
  // An end record takes 22 bytes, so 21 can't hold one.
  expect(() => lerZip(new Uint8Array(21))).toThrow("zip sem o diretório central");
});
