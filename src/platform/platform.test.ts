/*
 * Checks three separate helpers of the platform layer: the deadline around a promise, the choice
 * of store with what follows from it, and the guess that a framed page will lose its storage. The
 * store tests work by replacing parts of the shared `RQ_CONFIG`, which is put back after each
 * test. The storage guess takes its facts as a plain object, so no browser is needed.
 */
import { afterEach, expect, test, vi } from "vitest";
import { RQ_CONFIG } from "../core";
import { prazo } from "./deadline";
import { Distribuicao } from "./store-switch";
import { armazemSome, type Moldura } from "./vanishing-storage";

/**
 * Copied before a test assigns its own settings; `afterEach` hands out fresh copies, so these two
 * stay as they were.
 */
const loja = { ...RQ_CONFIG.loja };
const ota = { ...RQ_CONFIG.ota };
afterEach(() => {
  RQ_CONFIG.loja = { ...loja };
  RQ_CONFIG.ota = { ...ota };
});

test("a deadline never fails", async () => {
  vi.useFakeTimers();
  expect(await prazo(7, 10)).toBe(7);
  expect(await prazo(Promise.reject(new Error("não")), 10)).toBeUndefined();
  // The promise never settles, so the clock must move before the `await`; awaiting first would
  // hang the test.
  const lenta = prazo(new Promise(() => {}), 10);
  vi.advanceTimersByTime(10);
  expect(await lenta).toBeUndefined();
  vi.useRealTimers();
});

test('the setting names the store; only "auto" asks the host', () => {
  const { lojaDe } = Distribuicao;
  expect(lojaDe({ distribuicao: "steam" })).toBe("steam");
  expect(lojaDe({ distribuicao: "auto", nativo: true, so: "android" })).toBe("play");
  expect(lojaDe({ nativo: true, so: "ios" })).toBe("ios");
  // A setting that names no known store counts as none, and the host's answer decides.
  expect(lojaDe({ distribuicao: "qualquer", onde: "lojaweb" })).toBe("lojaweb");
  // "constructor" exists on every plain object by inheritance, so a careless table lookup would
  // find something for it.
  expect(lojaDe({ distribuicao: "constructor" })).toBe("site");
});

test("each channel updates itself from its own file, or not at all", () => {
  RQ_CONFIG.loja = { distribuicao: "auto" };
  // Under "auto" the plain file is used even when play is asked for; `ota-play.json` needs the
  // setting itself to say "play".
  expect(Distribuicao.canalOta("play")).toBe("ota.json");
  RQ_CONFIG.loja = { distribuicao: "play" };
  expect(Distribuicao.canalOta()).toBe("ota-play.json");
  // A missing flag leaves updates on for play; only an explicit false turns them off.
  RQ_CONFIG.ota = {};
  expect(Distribuicao.tem("ota", "play")).toBe(true);
  RQ_CONFIG.ota = { noGooglePlay: false };
  expect(Distribuicao.tem("ota", "play")).toBe(false);
  expect([Distribuicao.tem("ota", "steam"), Distribuicao.tem("ota", "?"), Distribuicao.tem("outra")]).toEqual([
    false,
    true,
    false,
  ]);
});

test("a store's texts don't send the player elsewhere", () => {
  const linhas = ["Agora no Google Play", "Chegou na Steam", "Baixe pelo site", "Motores novos"];
  expect(Distribuicao.semCompraFora(linhas, "play")).toEqual(["Agora no Google Play", "Motores novos"]);
  expect(Distribuicao.semCompraFora(linhas, "apk")).toEqual(linhas);
  const grupos = [
    { tit: "Lojas", itens: [{ txt: "Chegou na Steam" }] },
    { tit: "Oficina", itens: [{ txt: "Motores novos" }, { tit: "No site oficial" }] },
  ];
  // "Lojas" loses its one item and goes away as a whole. In "Oficina" the entry that has only a
  // `tit` is checked too, and dropped for naming the site.
  expect(Distribuicao.gruposSemCompraFora(grupos, "ios")).toEqual([
    { tit: "Oficina", itens: [{ txt: "Motores novos" }] },
  ]);
});

test("only Apple's browsers drop the storage of a framed page", () => {
  const safari = "Mozilla/5.0 (Macintosh) AppleWebKit/605 Version/17.0 Safari/605";
  // Chrome's identification also contains "AppleWebKit" and "Safari", so finding those words isn't
  // enough.
  const chrome = "Mozilla/5.0 (Macintosh) AppleWebKit/537 Chrome/120.0 Safari/537";
  const moldura: Moldura = {
    emMoldura: true,
    origemDeFora: "https://portal.example",
    origem: "https://jogo.example",
    identificacao: safari,
    toques: 0,
  };
  expect(armazemSome(moldura)).toBe(true);
  expect(armazemSome({ ...moldura, identificacao: chrome })).toBe(false);
  // An iPad can present itself as a Macintosh; the touch points give it away, and there the Chrome
  // name doesn't change the answer.
  expect(armazemSome({ ...moldura, identificacao: chrome, toques: 5 })).toBe(true);
  expect(armazemSome({ ...moldura, origemDeFora: moldura.origem })).toBe(false);
  expect(armazemSome({ ...moldura, emMoldura: false })).toBe(false);
});
