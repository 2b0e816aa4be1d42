/*
 * Checks wraps from stored data to painted pixels: cleaning of layers, the compact form, default
 * patterns, the word filter, saved designs, the far side and ready designs, with plates and photo
 * names at the end. Data tests compare cleaned or converted layers with expected ones. Drawing
 * tests paint real sprites or stamps and compare pixels, mostly against a baseline that differs in
 * one thing. The art is prepared once, and the global save is set anew before each test because
 * some tests write to it.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { CARS, defaultBuild } from "../../catalogue";
import { type Build, poeS, S, type Save } from "../../core";
import { arteDe } from "../art-records";
import { corpoCarro } from "../car/body-sprite";
import { type PlotCurto, plotCompacta, plotDescompacta } from "./compact-wrap";
import { camadasLadoLa } from "./far-side";
import { nomeArquivoFoto } from "./photo-file";
import { placaValida } from "./plate";
import { aplicaModeloPlot, MODELOS_PRONTOS } from "./ready-designs";
import { aplicaSlotPlot, guardaSlotPlot, slotsPlot } from "./saved-designs";
import { metalDaArte } from "./smooth-metal";
import { type CamadaCarimbo, camadasDe, camPlot, geoDaArte, plotDe, saneiaCamada } from "./wrap-layers";
import { colaCarimbo } from "./wrap-painter";
import { carimboPlot } from "./wrap-stamps";
import { TIPOS_PLOT } from "./wrap-tables";
import { temPalavrao, textoPlotLimpo } from "./wrap-text";

beforeAll(preparaArteNoNode);

beforeEach(() => {
  // The pilot's number 7 matters: the test of saved designs expects the default pattern for that
  // number.
  poeS({ cur: "fernao", owned: ["fernao"], builds: {}, piloto: { apelido: "Bia", numero: 7 } } as unknown as Save);
});

/**
 * Overrides come last, so a test can replace any field. Without a plot the car counts as one whose
 * wrap was never made, which isn't the same as an empty wrap.
 */
const kit = (b: Partial<Build> = {}): Build => ({ ...defaultBuild("fernao"), visual: "prep", paint: "vermelho", ...b });

/** A record whose conversions throw: the worst that a file can hold. */
const hostil = { toString: 1, valueOf: 1 };

// Null and undefined differ: a null size counts as 0 and is raised to 25, while an undefined y
// takes the default 30. Names such as "constructor" exist on every object, so a plain lookup in a
// table would wrongly find them.
test.each([
  ["values outside their limits", { t: "chama", x: 500, y: "12.5", s: 10, r: 181 }, { x: 420, y: 13, s: 25, r: 180 }],
  ["blank counts as 0, nothing as the default", { t: "faixa", x: "", y: undefined, s: null }, { x: 0, y: 30, s: 25 }],
  ["keys that every object has", { t: "logo", c1: "constructor", l: "toString", logo: "valueOf" }, { c1: "laranja" }],
  ["values that throw when they are read", { t: "forma", c1: hostil, x: hostil, f: hostil }, { x: 0, f: "estrela" }],
  ["a classic pattern has no place", { t: "classico", m: "chamas", dx: 9, x: 4 }, { m: "chamas", dx: 3 }],
])("a layer is made sound: %s", (_, L, campos) => {
  const sa = saneiaCamada(L);
  expect(sa).toMatchObject(campos);
  // Cleaning a clean layer must change nothing, since layers may pass through it more than once.
  expect(saneiaCamada(sa)).toEqual(sa);
  expect("x" in sa!).toBe(sa!.t !== "classico");
});

test("what is no layer, and text that can't stay, is dropped", () => {
  for (const L of [null, 3, "faixa", [], {}, { t: "constructor" }, { t: hostil }]) expect(saneiaCamada(L)).toBeNull();
  // The sliced text is just "?", a sign that wraps can't letter, so nothing is left of it. The
  // next one is a swear word with a digit for a letter.
  for (const txt of ["", "ção?".slice(3), "m3rda", hostil, null]) expect(saneiaCamada({ t: "texto", txt })).toBeNull();
});

test("a wrap comes back whole from its compact form", () => {
  // Seven kinds with varied place, turn and side, plus a classic pattern, make exactly the 8
  // layers that a wrap may have. Text and logo are left out.
  const cam = [
    ...TIPOS_PLOT.slice(0, 7).map((t, i) =>
      camPlot(t, { x: 9 * i, r: -30, e: i % 2, l: ["ambos", "ca", "la"][i % 3] }),
    ),
    camPlot("classico", { m: "chamas", dx: -1, num: true }),
  ];
  const b = kit({ plot: { v: 2, cam } });
  const curta = plotCompacta(b)!;
  expect(curta).toHaveLength(8);
  // Kind 0 stands for a classic pattern; its name and shift share the last field.
  expect(curta[7]).toEqual([0, "laranja", "preto", 0, 0, 100, 0, 8, "chamas:-1"]);
  // Goes through JSON, so the compact form must hold nothing that JSON would lose.
  expect(plotDescompacta(JSON.parse(JSON.stringify(curta)))!.cam).toEqual(cam);
  expect(camadasDe({ plot: curta })).toEqual(cam);
  // An empty wrap gives an empty list and a wrap never made gives null. Mixing them up would put a
  // default pattern on a car that was left bare.
  expect(plotCompacta(kit({ plot: { v: 2, cam: [] } }))).toEqual([]);
  expect(plotCompacta(kit())).toBeNull();
});

test("a compact list from outside yields what is usable of it", () => {
  const faixa: PlotCurto[number] = [1, "azul", "preto", 0, 30, 100, 0, 0, ""];
  const le = (...a: unknown[]) => plotDescompacta(a)!.cam;
  // Kinds count from 1 in the order of TIPOS_PLOT, so 3 is a flame. Reordering that table would
  // change the meaning of stored wraps.
  expect(le([3, "laranja", "preto", 40, 30, 100, 0, 6, ""])).toMatchObject([{ t: "chama", l: "ca", e: false }]);
  // A list cut short, null, a bare number and kind 10, one past the last, are dropped. The entry
  // with an unreadable kind counts as kind 0 and comes back as the default classic pattern.
  expect(le(faixa.slice(0, 7), null, 4, [10, ...faixa.slice(1)], [hostil, hostil, hostil, 0, 0, 0, 0, hostil])).toEqual(
    [saneiaCamada({ t: "classico" })],
  );
  expect(le([8, "azul", "preto", 0, 0, 100, 0, 0, "caralho"])).toEqual([]);
  // The good stripe in 25th place isn't reached: the list is cut by its raw length, not just by
  // how many layers turn out usable.
  expect(le(...Array(24).fill(0), faixa)).toEqual([]);
  expect(le(...Array(30).fill(faixa))).toHaveLength(8);
  expect(plotDescompacta({ length: 1, 0: faixa })).toBeNull();
});

test("a car whose wrap was never made wears the pattern of its number", () => {
  const usa = (num: number | " ", alvo: string) => plotDe({}, alvo, num);
  // Five patterns take turns: 12 leaves 2 when divided by 5, the third entry of MODELOS_PLOT. The
  // colours follow the paint, here a light one and below a dark one.
  expect(usa(12, "#e9e7e0")).toEqual({ m: "numeros", c1: "laranja", c2: "preto", dx: 0, esp: false, num: true });
  expect(usa(" ", "#1d1d23")).toMatchObject({ m: "faixas", c1: "branco", c2: "laranja" });
  expect(camadasDe({ plot: { v: 2, cam: [] } })).toEqual([]);
});

test("the word filter sees through disguises and leaves harmless words alone", () => {
  // Accents go, the heart is removed and runs of spaces shrink, giving "SAO JOAO E 10! VELOZ"; the
  // cut at 12 characters then falls in the middle of the 10.
  expect(textoPlotLimpo("  São  João é 10! ♥ veloz")).toBe("SAO JOAO E 1");
  // Covers spaced letters, digits for letters, doubled letters, a word broken by a space, and one
  // standing between others.
  for (const s of ["m e r d a", "M3RD4", "MEERDAA", "P0RRA", "ca ralho", "X CARALHO X", "f.d.p"]) {
    expect(temPalavrao(s), s).toBe(true);
  }
  // Harmless words may contain a listed word, or form one across a space, so whole-word entries
  // must not match inside longer words.
  for (const s of ["", "#!", "DISPUTA", "PICAPE", "COMPUTADOR", "YAMASHITA", "REBOQUE TOP", "CRUZA O SUL"]) {
    expect(temPalavrao(s), s).toBe(false);
  }
});

test("designs are kept for any car; an empty wrap isn't", () => {
  S.plotSlots = [null, "lixo", { nome: hostil, cam: [{ t: "nada" }] }] as never;
  // The list comes back with all six places whatever was stored. A slot whose layers are all
  // unusable stays, with blank names and no layers.
  expect(slotsPlot()).toEqual([null, null, { nome: "", de: "", cam: [] }, null, null, null]);
  expect(guardaSlotPlot(2, "fernao", kit({ plot: { v: 2, cam: [] } }))).toBe(false);
  // This car has no wrap of its own, yet saving works because its default pattern is what gets
  // stored.
  expect(guardaSlotPlot(3, "fernao", kit())).toBe(true);
  const outro = kit({ plot: { v: 2, cam: [] } });
  expect(aplicaSlotPlot(0, outro)).toBe(false);
  expect(aplicaSlotPlot(3, outro)).toBe(true);
  // The first call passes no paint or number, so the slot must have put real layers on the car and
  // not left the default to be worked out again.
  expect(camadasDe(outro)).toEqual(camadasDe(kit(), "#c5281f", 7));
});

/** What differs between two sprites of one car: pixels, those off its paint, and the first column as a share. */
function mudou(a: Partial<Build>, b: Partial<Build>): { n: number; fora: number; x0: number } {
  const [c, outro] = [a, b].map((o) => corpoCarro("fernao", kit(o))!);
  const [p, q] = [c, outro].map((t) => t.getContext("2d")!.getImageData(0, 0, t.width, t.height).data);
  // Compares red, green and blue; a change in alpha alone doesn't count. The _pint list has one
  // entry per pixel, hence the factor of 4.
  const pontos = [...c._pint!.keys()].filter((i) => [0, 1, 2].some((k) => p[4 * i + k] !== q[4 * i + k]));
  // When nothing differs, x0 is Infinity, because the minimum of no values is.
  return {
    n: pontos.length,
    fora: pontos.filter((i) => !c._pint![i]).length,
    x0: Math.min(...pontos.map((i) => i % c.width)) / c.width,
  };
}

const comCamadas = (...cam: unknown[]): Partial<Build> => ({ plot: { v: 2, cam } });

test("layers show on their side only, where they were put", () => {
  const forma = { t: "forma", x: 60, y: 40 };
  // Called without layers, the helper gives a bare car, which is the baseline here.
  expect(mudou(comCamadas(), comCamadas({ ...forma, l: "la" })).n).toBe(0);
  const frente = mudou(comCamadas(), comCamadas(forma));
  expect(frente.n).toBeGreaterThan(500);
  // Positive x is towards the nose, on the right of the sprite.
  expect(frente.x0).toBeGreaterThan(0.5);
  // The later layer covers the earlier one completely.
  const faixa = { t: "faixa", c1: "azul", c2: "azul" };
  // Both colours are equal, so the edge rows match too: one pink pixel showing from under the blue
  // stripe would fail this.
  expect(mudou(comCamadas(faixa), comCamadas({ ...faixa, c1: "rosa", c2: "rosa" }, faixa)).n).toBe(0);
});

test("a blank number shows no digits; a missing one reads 0", () => {
  const numero = saneiaCamada({ t: "numero", f: "disco" })!;
  // Null geometry is enough, since numbers are sized by scale alone.
  const pixels = (num?: number | " "): string => carimboPlot(numero, null, num)!.c.toDataURL();
  expect(pixels()).toBe(pixels(0));
  expect(new Set([pixels(" "), pixels(0), pixels(8)]).size).toBe(3);
  const tinta = (num: " " | number) => {
    const { c } = carimboPlot(saneiaCamada({ t: "numero" })!, null, num)!;
    return c
      .getContext("2d")!
      .getImageData(0, 0, c.width, c.height)
      .data.some((v) => v > 0);
  };
  // Without a disc behind it a blank number must leave the whole canvas clear, outline and shadow
  // included.
  expect([tinta(" "), tinta(3)]).toEqual([false, true]);
});

test("the far side reads correctly: what is read is turned once more", () => {
  const meta = arteDe("fernao")!;
  const la = (...cam: unknown[]) => camadasLadoLa(kit(comCamadas(...cam)), meta, "#c5281f", 7);
  const lados = la(
    { t: "texto", txt: "BIA" },
    { t: "chama", e: true },
    { t: "faixa", l: "ca" },
    { t: "logo", l: "la" },
  );
  // The near-side stripe is gone. Text and logo had no turn and gain one, to cancel the mirroring
  // of the far side; the flame keeps the turn it was given. What remains is marked for both sides,
  // as the choice of side is already made.
  expect(lados.map(({ t, e, l }) => [t, e, l])).toEqual([
    ["texto", true, "ambos"],
    ["chama", true, "ambos"],
    ["logo", true, "ambos"],
  ]);
  // A number inside a classic pattern can't be turned apart from it, so it is switched off there
  // and added as a layer of its own.
  expect(la({ t: "classico", num: true })).toMatchObject([
    { t: "classico", num: false },
    { t: "numero", e: true },
  ]);
  expect(la({ t: "classico", m: "numeros" })).toMatchObject([{ t: "faixa" }, { t: "numero", f: "painel", e: true }]);
});

test("every ready design fits every kind of car", () => {
  for (const id of ["fernao", "fusca", "tropeira", "bravio"]) {
    const G = geoDaArte(arteDe(id)!);
    for (const { id: mod, faz } of MODELOS_PRONTOS) {
      const cam = faz(G, ["branco", "laranja", "amarelo"]);
      expect(cam.length, mod).toBeGreaterThan(1);
      for (const L of cam) {
        const { c } = carimboPlot(L!, G, 27)!;
        // Rules out a stamp that shrank to almost nothing, such as the 1 × 1 canvas that empty
        // sizes would give.
        expect(c.width * c.height, mod).toBeGreaterThan(20);
      }
    }
  }
});

test("a ready design has its number whole on painted metal, also where a body leaves little of it", () => {
  for (const id of ["corisco", "vendaval", "flecha", "soberano"]) {
    const meta = arteDe(id)!;
    const G = geoDaArte(meta);
    const { liso } = metalDaArte(meta)!;
    for (const { id: mod } of MODELOS_PRONTOS.slice(0, -1)) {
      const b = kit();
      aplicaModeloPlot(id, b, mod);
      const L = camadasDe(b).find((L) => L.t === "numero") as CamadaCarimbo;
      const carimbo = carimboPlot(L, G, 7)!;
      const pintados = (m: Uint8ClampedArray): number => {
        const p = new Uint8ClampedArray(liso.length);
        // Pastes on a blank buffer over a body that is opaque everywhere, so the mask m alone
        // decides what is held back.
        colaCarimbo(p, new Uint8ClampedArray(liso.length).fill(255), m, G, L, carimbo);
        return p.filter((v) => v > 0).length;
      };
      // The same stamp under a fully open mask is the measure. Both counts are of colour channels,
      // not pixels, which cancels out in the share.
      const inteiro = pintados(new Uint8ClampedArray(liso.length).fill(255));
      expect(pintados(liso) / inteiro, `${id} ${mod}`).toBeGreaterThan(0.95);
    }
  }
});

test("wraps, stickers and the door name stay on painted metal", () => {
  const liso = { visual: "serie", adesivos: {} };
  const pares: [Partial<Build>, Partial<Build>][] = [
    [comCamadas(), comCamadas({ t: "degrade", y: 60, s: 200 })],
    [liso, { ...liso, adesivos: { porta: "turbo", saia: "chama" } }],
    [liso, { ...liso, nomePorta: true, nomeP: "Ana Faísca" }],
  ];
  for (const [antes, depois] of pares) {
    const { n, fora } = mudou(antes, depois);
    // Something must have been painted, or the next check would pass for a wrap that draws
    // nothing.
    expect(n).toBeGreaterThan(50);
    expect(fora).toBe(0);
  }
  // Neither a place nor a sticker may be found among the names that every object inherits.
  const lixo = { constructor: "turbo", porta: "toString", teto: "turbo" };
  expect(mudou(liso, { ...liso, adesivos: lixo as never }).n).toBe(0);
});

test("plates and photo names", () => {
  // Two patterns pass: ABC1D23 and ABC1234. A misplaced letter, small letters and an eighth
  // character are refused.
  const placas = ["ABC1D23", "ABC1234", "AB1C234", "abc1d23", "ABC1D234"];
  expect(placas.filter(placaValida)).toEqual(["ABC1D23", "ABC1234"]);
  // The ending from "~" on doesn't reach the file name.
  expect(nomeArquivoFoto("fernao_picape~2")).toBe("ronquel_br_fernao_picape.png");
  for (const id of Object.keys(CARS)) expect(nomeArquivoFoto(id)).toMatch(/^ronquel_br(_[a-z0-9]+)+\.png$/);
});
