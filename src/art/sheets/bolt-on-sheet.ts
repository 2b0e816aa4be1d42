/*
 * Draws one sheet of cars wearing different bolt-on parts, with a towing rig and an open trailer
 * on a row of their own below. A list of car id, partial build and drawing state is made first,
 * and its length sets the number of rows and so the canvas height. mkBuild then turns each partial
 * build into a full one for drawing, in scene units on a context scaled by K.
 */
import { mkBuild } from "../../catalogue";
import type { Build, EstadoDesenho } from "../../core";
import { canvasDe, K, OPACA, type Tela } from "../../platform";
import { desenhaCarro } from "../car/car-drawer";
import { visDoMacacao } from "../driver/driver-look";
import type { TrajePiloto } from "../driver/driver-record";
import { desenhaConjunto } from "../towing/tow-rig";
import { desenhaCarretinha } from "../towing/trailer";

// Everything that can be bolted onto a car, to be looked at while drawing it. Only development builds carry it.

type Quadro = [id: string, b: Partial<Build>, st?: EstadoDesenho];

const LARG = 450;
const ALT = 170;
const COLUNAS = 8;

const CORES = ["vermelho", "branco", "preto", "laranja"];

/**
 * The paint is spread after `b`, so it replaces one given there. Counting restarts with each call:
 * four ids get each of the four colours once.
 */
const emCores = (ids: readonly string[], b: Partial<Build>): Quadro[] =>
  ids.map((id, i) => [id, { ...b, paint: CORES[i % CORES.length] }]);

function quadros(): Quadro[] {
  const roupa = { roupa: "#1f60c8", fem: false };
  const piloto: TrajePiloto = {
    ...roupa,
    cap: "#c8201a",
    cap2: "#f2f0e8",
    capacete: "laranja",
    vis: visDoMacacao(roupa),
    semCap: false,
  };
  const comAsa = ["imperial_cupe", "soberano", "bravio", "fusca"];
  const comKit = ["imperial_cupe", "fernao", "chevette", "cometa_picape"];
  return [
    ...["chapa", "promod", "asa"].flatMap((asa) => emCores(comAsa, { asa })),
    ...["portamalas", "ducktail", "teto", "pedestal", "prostreet"].flatMap((asaVis) =>
      emCores(["imperial_cupe", "fernao", "soberano", "chevette"], { asaVis }),
    ),
    ...emCores(comKit, { fibra: "capo", corFibra: "preto" }),
    ...emCores(comKit, { fibra: "frente", corFibra: "azul" }),
    ...emCores(comKit, { spoiler: "splitter", saia: "saia", tomada: "scoop" }),
    ...emCores(comKit, { spoiler: "labio", saia: "saia", tomada: "cowl" }),
    ...["blw871", "none", "centr", "bi62"].map((turbo): Quadro => ["flecha", { turbo }, { piloto }]),
    ...["corisco", "vendaval"].flatMap((carroceria) =>
      [0, 0.8].map((fcAberta): Quadro => ["corisco", { carroceria }, { piloto, fcAberta }]),
    ),
  ];
}

/** Wings, kits, fibre fronts, dragster engines, one-piece bodies and the trailer, on light and dark cars. */
export function folhaDeAcessorios(): Tela {
  const lista = quadros();
  const linhas = Math.ceil(lista.length / COLUNAS);
  // The 56 entries fill 7 rows of 8; the added row holds the rig and the trailer, which makes 8 ×
  // 170 = 1360 scene units of height, times K in pixels.
  const [folha, g] = canvasDe(COLUNAS * LARG * K, (linhas + 1) * ALT * K, OPACA);
  g.scale(K, K);
  g.fillStyle = "#6f7a86";
  g.fillRect(0, 0, COLUNAS * LARG, (linhas + 1) * ALT);
  const chao = (linha: number): number => (linha + 1) * ALT - 10;
  for (const [n, [id, b, st]] of lista.entries()) {
    // Entry 13 lands in column 5 of row 1: x = 5 × 450 + 30 = 2280, ground at 2 × 170 - 10 = 330.
    // Fields of `st` win over `estatico`, being spread last.
    desenhaCarro(g, id, mkBuild(id, b), (n % COLUNAS) * LARG + 30, chao(Math.floor(n / COLUNAS)), {
      estatico: true,
      ...st,
    });
  }
  const puxador = { id: "jaguatirica", b: mkBuild("jaguatirica") };
  desenhaConjunto(g, 100, chao(linhas), { puxador, carga: { id: "fernao", b: mkBuild("fernao") } });
  // `x` is the deck's rear end, and the lowered ramp reaches left of it.
  desenhaCarretinha(g, 2 * LARG + 160, chao(linhas), { aberta: true });
  return folha;
}
