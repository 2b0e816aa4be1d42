/*
 * Checks how a car's art key and a character's picture path are chosen, moving from no cast to a
 * loaded one and then to a hook that overrides the files.
 */
import { expect, test } from "vitest";
import { ganchos, poeMAN, carMetaKey } from "../../core";
import type { Manifesto } from "../../core/records";
import { charImg, charRet } from "./images";

test("the key of a car's art", () => {
  expect(carMetaKey("fernao~2", { visual: "prep" })).toBe("fernao_prep");
  expect(carMetaKey("fernao", { visual: "serie" })).toBe("fernao");
});

test("picture paths come from the cast alone", () => {
  expect(charImg("voce")).toBe("assets/v2/chars/jogador.png");
  poeMAN({ chars: [{ id: "bia", name: "Bia", role: "", bio: "" }] } as unknown as Manifesto);
  expect(charRet("bia")).toBe("assets/v2/chars/bia_retrato.png");
  // An id outside the cast must never become part of a path.
  expect(charRet("../../x")).toBe("assets/v2/chars/jogador_retrato.png");
  // Null from the hook falls through to the file.
  ganchos.charRetGerada = (id) => (id === "bia" ? "data:image/png;base64,AA" : null);
  expect(charRet("bia")).toBe("data:image/png;base64,AA");
  expect(charRet("voce")).toBe("assets/v2/chars/jogador_retrato.png");
  // Hooks and cast are shared state, so both are put back.
  delete ganchos.charRetGerada;
  poeMAN(null);
});
