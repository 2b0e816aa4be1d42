/*
 * Checks the driver's pictures from pose to pixels: how hands and body move over time, which
 * colours, helmet and look a driver gets, and how the cab, cage and parachute are drawn around
 * them. Pose tests pass one owner object to a run of calls with a rising clock, because a pose
 * depends on what that owner did before. Picture tests draw whole bodies or window cut-outs and
 * compare their bytes. The save, the effects option and the hooks are shared by the tests, so the
 * setup renews or removes them around each one.
 */
import { afterEach, beforeAll, beforeEach, expect, test } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { defaultBuild } from "../../catalogue";
import { type Build, ganchos, type Save, poeS, S } from "../../core";
import { canvasDe, type Tela, OPC } from "../../platform";
import type { PersonagensDoJogo } from "../../characters";
import { dadosVisuais } from "../anchors";
import { corpoCarro, corpoDoPilotoEmDiante } from "../car/body-sprite";
import { chaveCabine } from "../cabin/cabin";
import { corGaiolaValida, corGaiolaVis, pintarGaiola, temGaiola } from "../cabin/cage-colours";
import { type AcaoPiloto, estadoDaJogoNoPiloto, tipoTrocaVis } from "./driver-action";
import { quadroPiloto } from "./driver-frames";
import { coresPiloto, coresPilotoRival, semCapaceteEm, visPiloto } from "./driver-look";
import { chavePose, posePiloto, posesProvaveis } from "./driver-pose";
import { CACHE_VIDROS } from "../car/glass";
import { pontosCapacete } from "../helmets/helmet-art";
import {
  capaceteDaSemente,
  capaceteDoPiloto,
  capaceteEscolhido,
  capacetePorCor,
  capaceteValido,
  chaveCapacete,
} from "../helmets/helmets";
import { fasesParaquedas, velameDim } from "../bolt-ons/parachute-open";
import { geoParaquedas } from "../bolt-ons/parachute-packs";

beforeAll(preparaArteNoNode);

// Several tests spend money, set flags or switch effects off; a new save and `fumaca` back at 1
// keep their order from mattering.
beforeEach(() => {
  poeS({
    cur: "fernao",
    builds: {},
    tunes: {},
    cond: {},
    money: 1000,
    flags: {},
    stats: { gastos: 0 },
    piloto: { apelido: "Bia", numero: 27 },
  } as unknown as Save);
  OPC.fumaca = 1;
});
// A hook left in place would give later tests a look or a cast that they did not ask for.
afterEach(() => {
  delete ganchos.Personagens;
  delete ganchos.visualDoPiloto;
});

/**
 * A car in steady motion in its first gear, counted from 0 here. The spread comes last, so a test
 * names only the values it changes.
 */
const acao = (a: Partial<AcaoPiloto> = {}): AcaoPiloto => ({
  marcha: 0,
  dur: 0.2,
  tipo: "h",
  v: 20,
  acel: 0,
  temPara: false,
  chute: 0,
  volante: 0,
  tremor: 0,
  doisStep: false,
  ...a,
});

/** The near hand and the lever at some moments after a change; the clock runs at 100 frames a second. */
function gestos(a: Partial<AcaoPiloto>, muda: Partial<AcaoPiloto>, quando: number[]): string[] {
  // One owner for the whole run: the call at 10 s shows it the old values, and the first frame at
  // 10.001 s is where the change is seen. A new object per frame would have no earlier gear to
  // compare with.
  const dono = {};
  posePiloto(dono, acao(a), 10);
  const vistos: string[] = [];
  for (let i = 0; i <= 70; i++) {
    const p = posePiloto(dono, acao({ ...a, ...muda }), 10.001 + i / 100);
    // A null pose means the driver is at rest and is written "-"; otherwise the hand's letter is
    // followed by the lever's step, as in "a-2".
    if (quando.includes(i)) vistos.push(p ? `${p.m}${p.a}` : "-");
  }
  return vistos;
}

// Each row gives the action before, what changes, and the expected text by frame number, a
// hundredth of a second each. With the H pattern, "a2" at frame 8 has the hand on a lever still
// fully forward, "a0" at 20 is the middle, and "a-2" at 31 is fully back. In the last row the hand
// finishes the gear before it goes to the parachute handle.
test.each<[string, Partial<AcaoPiloto>, Partial<AcaoPiloto>, Record<number, string>]>([
  [
    "H pattern",
    {},
    { marcha: 1 },
    { 6: "i2", 8: "a2", 20: "a0", 31: "a-2", 34: "a-2", 36: "i-2", 41: "i-2", 43: "v-2" },
  ],
  [
    "sequential",
    { tipo: "seq", dur: 0.055 },
    { marcha: 1 },
    { 4: "i0", 6: "a-2", 12: "a-2", 13: "a-1", 15: "a-1", 17: "i0", 22: "-" },
  ],
  ["automatic", { tipo: "auto", dur: 0.1 }, { marcha: 1 }, { 0: "d0", 13: "d0", 15: "-" }],
  ["parachute", { tipo: "seq", temPara: true }, { chute: 0.1 }, { 7: "q0", 9: "p0", 51: "p0", 53: "q0", 61: "-" }],
  ["parachute during a gear change", { temPara: true }, { marcha: 1, chute: 0.1 }, { 8: "a2", 41: "i-2", 43: "p-2" }],
])("hands: %s", (_nome, antes, muda, esperado) => {
  // Whole-number keys are listed in rising order, the order in which `gestos` meets the frames, so
  // both lists line up. A key above 70 would never be sampled and would make the lengths differ.
  expect(gestos(antes, muda, Object.keys(esperado).map(Number))).toEqual(Object.values(esperado));
});

test("the body leans with the car, and stays a little longer than it takes to get there", () => {
  const dono = {};
  let t = 0;
  // Holds one acceleration for 120 frames, two seconds, so the lean has settled before it is read.
  // `t` lives outside, since the clock must go on from one value to the next.
  const em = (acel: number): number => {
    let c = 0;
    for (let i = 0; i < 120; i++) c = posePiloto(dono, acao({ tipo: "auto", acel }), (t += 1 / 60))?.c ?? 0;
    return c;
  };
  // The order of the values matters: 0.3 leaves an upright driver upright but keeps one leaning
  // who came from 0.4, and only 0.15 lets go. Braking mirrors this with −0.3, −0.5 and −0.2.
  expect([0.3, 0.4, 0.3, 0.15, -0.3, -0.5, -0.3, -0.2].map(em)).toEqual([0, -1, -1, 0, 0, 1, 1, 0]);
  // A replay from its start sits upright again.
  em(1);
  expect(posePiloto(dono, acao({ tipo: "auto", acel: 0 }), 0)).toBeNull();
});

// Steering, shaking and the two-step button would each call for a pose, so null here can only come
// from the effects option.
test("with effects held back the driver never moves", () => {
  OPC.fumaca = 0;
  expect(posePiloto({}, acao({ volante: 1, tremor: 1, doisStep: true }), 1)).toBeNull();
});

test("what the race knows wins over the car's numbers", () => {
  const dicas = {
    cambio: "botao",
    marcha: -1,
    troca: { dur: 0.3 },
    volante: 4,
    corpo: { acel: -1, freia: 0.5, treme: 1 },
  };
  // Out-of-range hints are limited: a steering value of 4 arrives as 1. The hands count too, the
  // left one on the button setting `doisStep` and the right one on the handle setting `maoPara`.
  const com = estadoDaJogoNoPiloto(acao(), { ...dicas, maos: { esq: "botao2s", dir: "paraquedas" } }, true);
  expect(com).toMatchObject({ tipo: "botao", marcha: -1, dur: 0.3, volante: 1, acel: -1.6, tremor: 1 });
  expect(com).toMatchObject({ doisStep: true, maoPara: true });
  // "constructor" is a name that plain objects inherit, so a careless table lookup would find
  // something. The result must keep the action's own "h" and gear 0.
  expect(estadoDaJogoNoPiloto(acao(), { cambio: "constructor", marcha: 3 })).toMatchObject({ tipo: "h", marcha: 0 });
});

test("a run's poses are all different and never at rest", () => {
  // A key lists wheel, hand, lever, lean and bounce in that order, so "0,v,2,-1,0" is a hand on
  // the wheel, lever forward, body pressed back. The set has the same size as the list only if no
  // key repeats.
  const lista = posesProvaveis("h", true).map(chavePose);
  expect([lista.length, new Set(lista).size, lista[0]]).toEqual([31, 31, "0,v,2,-1,0"]);
  expect(posesProvaveis("auto", false).map(chavePose)).toEqual([
    "0,v,0,-1,0",
    "-1,v,0,-1,0",
    "1,v,0,-1,0",
    "-1,v,0,0,0",
    "1,v,0,0,0",
    "0,d,0,0,0",
    "0,d,0,-1,0",
  ]);
});

test("the shift lever follows the gearbox, the factory's while none was fitted", () => {
  const b = defaultBuild("fernao");
  expect([tipoTrocaVis("fernao", b), tipoTrocaVis("fernao", { ...b, caixa: "constructor" })]).toEqual(["h", "h"]);
});

test("a seed always gives the same rival, with three different colours", () => {
  for (const nome of ["", "Rafa", "Seu Zé", "🏁"]) {
    const p = coresPilotoRival(nome, null, false);
    expect(p).toEqual(coresPilotoRival(nome, null, false));
    expect([p.cap === p.cap2, p.cap === p.roupa, p.vis, p.fem]).toEqual([false, false, null, false]);
  }
  // With the last argument true, these two seeds must come out alike.
  expect(coresPilotoRival("", null, true)).toEqual(coresPilotoRival("x", null, true));
  expect(["pista", "rua", ""].map(semCapaceteEm)).toEqual([false, true, true]);
});

test("helmets by seed and by colour", () => {
  expect([capaceteDaSemente("x"), capaceteDaSemente(""), capaceteDaSemente("abc")]).toEqual([
    "marinho",
    "marinho",
    "vermelho",
  ]);
  // The "#" may be missing, as in "000000", but the three-digit "#123" gives vermelho and not a
  // dark helmet.
  expect(["#e2661f", "#1d1d22", "000000", "#FFFFFF", "#123"].map(capacetePorCor)).toEqual([
    "laranja",
    "marinho",
    "marinho",
    "branco",
    "vermelho",
  ]);
  expect([capaceteValido("fogo"), capaceteValido("constructor"), capaceteValido(3)]).toEqual(["fogo", null, null]);
  // The width is 32 units times the scale, rounded up, plus a margin of one pixel on both sides:
  // 32 + 2 = 34, and 35.2 becomes 36 + 2 = 38.
  expect([pontosCapacete("azul").w, pontosCapacete("azul", 1.1).w]).toEqual([34, 38]);
});

test("a choice that is no longer unlocked gives way to the look's colour", () => {
  ganchos.visualDoPiloto = () => ({ corChapeu: "#2f6ad0" });
  // With nothing chosen, the helmet nearest to the look's hat colour is worn.
  expect([capaceteEscolhido(), capaceteDoPiloto()]).toEqual([null, "azul"]);
  S.piloto.capacete = "preto";
  expect(coresPiloto(false).capacete).toBe("azul");
  // Only the flag changes between the two checks; the stored choice "preto" stays in the save
  // while it is locked.
  S.flags["h30_capacete"] = true;
  expect(coresPiloto(false).capacete).toBe("preto");
  const b = { ...defaultBuild("fernao"), capacete: "fogo" };
  // The helmet of the build goes before the driver's own.
  expect([
    chaveCapacete({ capacete: "preto" }, b),
    chaveCapacete({ capacete: "nada" }, { ...b, capacete: "" }),
  ]).toEqual(["|cap:fogo", ""]);
});

test("dyed hair has a ramp of its own colour", () => {
  const padrao = { cabelo: "curto", corCabelo: "rosa", roupa: "regata", tracos: "fem", barba: "cheia", pele: 9 };
  ganchos.Personagens = {
    normaliza: (v: object) => ({ ...padrao, ...v }),
    PELES: Array.from({ length: 8 }, (_, n) => Array.from({ length: 8 }, () => [n, n, n])),
    CABELOS: { rosa: { cor: "#e86aa8" } },
    ELENCO: {},
  } as unknown as PersonagensDoJogo;
  const vis = visPiloto({})!;
  // The dye itself is the third of the six tones: e8, 6a, a8 are 232, 106, 168.
  expect(vis.rc[2]).toEqual([232, 106, 168]);
  // Skins have eight tones here and are cut to six. Every channel of skin n equals n, so the 3
  // shows which skin replaced number 9.
  expect([vis.rc.length, vis.pele.length, vis.pele[0][0], vis.barba, vis.manga]).toEqual([6, 6, 3, "nenhuma", "sem"]);
});

const pixels = (c: Tela): Uint8ClampedArray => c.getContext("2d")!.getImageData(0, 0, c.width, c.height).data;

test.each(["fernao", "lida", "kensei", "tropeira"])("in %s no tube covers the driver's face", (id) => {
  const piloto = coresPilotoRival("x", null, false);
  const com = (gaiola: string): Uint8ClampedArray => pixels(corpoCarro(id, { ...defaultBuild(id), gaiola }, piloto)!);
  const sem = com("nao");
  const { hx, hy, e } = dadosVisuais(id)!.assento!;
  const { W, vidro } = CACHE_VIDROS.get(id)!;
  for (const tipo of ["santo", "a", "b"]) {
    const gaiola = com(tipo);
    let tubos = 0;
    let noRosto = 0;
    for (let i = 0; i < vidro.length; i++) {
      // Four bytes make a pixel. Red and blue alike in both bodies mean that no tube was drawn
      // there.
      if (gaiola[i * 4] === sem[i * 4] && gaiola[i * 4 + 2] === sem[i * 4 + 2]) continue;
      tubos++;
      const [x, y] = [i % W, Math.floor(i / W)];
      // The face is an ellipse centred 2 units above the seat's anchor, 16 units to each side and
      // 14.5 up and down, scaled by `e`; its edge counts as face.
      if (((x - hx) / (16 * e)) ** 2 + ((y - hy + 2 * e) / (14.5 * e)) ** 2 <= 1) noRosto++;
      // Beside the glass there are tubes only in the open, over a bed.
      if (!vidro[i]) expect(sem[i * 4 + 3]).toBe(0);
    }
    // Without the minimum of 100 tube pixels, a cage that was not drawn at all would pass.
    expect([tipo, tubos > 100, noRosto]).toEqual([tipo, true, 0]);
  }
});

test("the hand that shifts is another picture, and only of the window", () => {
  const b: Build = { ...defaultBuild("tropeira") };
  const piloto = coresPilotoRival("x", null, false);
  const em = (a: number): Tela => quadroPiloto("tropeira", b, piloto, { g: 0, m: "a", a, c: 0, y: 0 }, true)!;
  expect(pixels(em(2))).not.toEqual(pixels(em(-2)));
  // The limit on the width makes sure that the window alone is drawn again, not the whole car.
  expect(em(2).width).toBeLessThanOrEqual(114);
  expect(quadroPiloto("tropeira", b, piloto, null, true)).toBeNull();
});

test.each(["imperial_cupe", "tropeira"])("in %s the cage stands behind a moving driver as behind one at rest", (id) => {
  const b = { ...defaultBuild(id), gaiola: "b", corGaiola: "laranja" };
  const piloto = coresPilotoRival("Rui", null, false);
  const { _pre: pre } = corpoCarro(id, b, piloto)!;
  const { rec, vid, img } = pre!;
  const pose = { g: 1, m: "a", a: -1, c: 1, y: -1 } as const;
  const [c, g] = canvasDe(img.width, img.height);
  // The stored image has to go down first, because the driver and what stands before him are
  // painted over it.
  g.putImageData(img, 0, 0);
  corpoDoPilotoEmDiante({ ...pre!, id, b, piloto, c, g }, pose);
  const inteiro = g.getImageData(rec.x, rec.y, rec.w, rec.h).data;
  const quadro = quadroPiloto(id, b, piloto, pose, true)!;
  const { data } = quadro.getContext("2d")!.getImageData(0, 0, rec.w, rec.h);
  let vidro = 0;
  for (let i = 0; i < data.length; i += 4) {
    // Turns a byte of the cut-out into a pixel of the whole sprite's glass mask. In a cut-out 50
    // wide, byte 440 is pixel 110: row 2, column 10, then moved by `rec.y` and `rec.x`.
    const k = (rec.y + Math.floor(i / 4 / rec.w)) * vid.W + rec.x + ((i / 4) % rec.w);
    if (!vid.vidro[k]) inteiro.fill(0, i, i + 4);
    else vidro++;
  }
  // Guards against comparing two pictures that are both empty.
  expect(vidro).toBeGreaterThan(1000);
  expect(Buffer.from(data).equals(Buffer.from(inteiro))).toBe(true);
});

test("cage paint: only the twelve colours are sold, and a refused payment changes nothing", () => {
  const b = { ...defaultBuild("fernao"), gaiola: "a" };
  expect(corGaiolaVis(b)).toEqual(["aco", "#c2c7d0"]);
  // A free colour is shown as it is, though the next check refuses to sell it.
  expect([corGaiolaVis({ corGaiola: "#AB12CD" })[1], corGaiolaVis({ corGaiola: "constructor" })[0]]).toEqual([
    "#AB12CD",
    "aco",
  ]);
  expect(["azul", "#ab12cd", "constructor", "bege"].map(corGaiolaValida)).toEqual([true, false, false, false]);
  // Elements are evaluated from left to right, so the money is read after both calls: 1000 − 350 =
  // 650, the repeated colour costing nothing.
  expect([pintarGaiola(b, "azul"), pintarGaiola(b, "azul"), S.money]).toEqual([true, false, 650]);
  // Going back to bare metal works with 300 left, less than a colour costs; a second time there is
  // nothing to change.
  expect([pintarGaiola(b, "roxo"), S.money, pintarGaiola(b, null), pintarGaiola(b, null)]).toEqual([
    true,
    300,
    true,
    false,
  ]);
  expect([temGaiola(b), temGaiola(defaultBuild("fernao"))]).toEqual([true, false]);
});

test("a safety kit brings shell seat and harness", () => {
  const b = defaultBuild("fernao");
  expect([chaveCabine(b), chaveCabine(), chaveCabine({ ...b, kitSeg: "basico" })]).toEqual([
    "s0serieserie0",
    "s0serieserie0",
    "c1serieserie0",
  ]);
});

test("parachutes: phases, and packs behind the tail", () => {
  // Rounds to thousandths and relies on the order in which the phases are listed in the result.
  const em = (k: number): number[] => Object.values(fasesParaquedas(k)).map((v) => Math.round(v * 1000) / 1000);
  expect(em(0.3)).toEqual([1, 0.802, 0, 0]);
  expect(velameDim(fasesParaquedas(1))).toEqual([49, 30]);
  const b = defaultBuild("fernao");
  const um = geoParaquedas("fernao", { ...b, para: "simples" })!;
  const dois = geoParaquedas("fernao", { ...b, para: "duplo" })!;
  // The second pack comes first in the list, 3 to the right and 5 up, followed by the single pack
  // unchanged.
  expect(dois.bolsas).toEqual([[um.xb + 3, um.ya - 5, 1], ...um.bolsas]);
});
