/*
 * Draws two separate sheets: cabins with their drivers, and the helmet catalogue. For the first, a
 * list of cars, helmet states and arm poses is laid out in a grid, and each entry is drawn through
 * a clipped window that keeps the driver at the same spot whatever the car. The second needs no
 * car and draws each helmet straight into a square cell with its name.
 */
import { defaultBuild } from "../../catalogue";
import type { Build } from "../../core";
import { type Contexto, canvasDe, OPACA, type Tela } from "../../platform";
import { pxText } from "../../shell";
import { dadosVisuais } from "../anchors";
import { corpoCarro } from "../car/body-sprite";
import { quadroPiloto } from "../driver/driver-frames";
import { coresPilotoRival } from "../driver/driver-look";
import type { PoseCabine } from "../driver/driver-record";
import { CAPACETES } from "../helmets/helmet-catalogue";
import { arteCapacete } from "../helmets/helmets";

// Drivers and helmets on one sheet, to be looked at while drawing them. Only development builds carry it.

/** What is seen of each car, art px, and how large. */
const LARG = 150;
const ALT = 76;
const ZOOM = 2;
/**
 * As many columns as there are poses in `GESTOS`, so that one car's gear change fills one row.
 */
const COLUNAS = 7;

const CARROS: readonly [id: string, b: Partial<Build>][] = [
  ["fernao", {}],
  ["fusca", { gaiola: "santo" }],
  ["imperial_cupe", { gaiola: "a", corGaiola: "vermelho" }],
  ["lince", { kitSeg: "completo", volanteDir: "competicao", painelInt: "liso" }],
  ["tropeira", { para: "simples" }],
  ["astra", { gaiola: "b", corGaiola: "dourado" }],
  ["lida", { gaiola: "b" }],
  ["marola_perua", {}],
  ["kensei", { gaiola: "b", corGaiola: "cromado", kitSeg: "completo", para: "duplo" }],
  ["bravio", { volanteDir: "esportivo" }],
];

/** From first to second gear by H pattern, then the parachute. */
const GESTOS: readonly PoseCabine[] = [
  { g: 0, m: "v", a: 2, c: -1, y: 0 },
  { g: 0, m: "i", a: 2, c: -1, y: 0 },
  { g: 0, m: "a", a: 2, c: 0, y: 0 },
  { g: 0, m: "a", a: -2, c: 0, y: 0 },
  { g: 2, m: "v", a: -2, c: -1, y: 1 },
  { g: -2, m: "v", a: -2, c: -1, y: -1 },
  { g: 0, m: "p", a: -2, c: 1, y: 0 },
];

interface Quadro {
  id: string;
  b: Partial<Build>;
  semCap?: boolean;
  pose?: PoseCabine;
}

function janela(g: Contexto, n: number, { id, b: extra, semCap = false, pose }: Quadro): void {
  // `extra` comes last and could replace the paint. The plain cars repeat ten places later without
  // helmet, and since ten is even each keeps its colour.
  const b = { ...defaultBuild(id), paint: n % 2 ? "prata" : "azul", ...extra };
  const piloto = coresPilotoRival(id, null, semCap);
  const corpo = corpoCarro(id, b, piloto);
  const dados = dadosVisuais(id);
  // Leaving before `save` keeps the context balanced; the cell just stays background.
  if (!corpo || !dados) return;
  const [hx, hy] = dados.piloto;
  g.save();
  g.translate((n % COLUNAS) * LARG, Math.floor(n / COLUNAS) * ALT);
  g.beginPath();
  g.rect(0, 0, LARG, ALT);
  g.clip();
  // Brings the driver's anchor to (60, 32) of the cell: with an anchor at (200, 40) the art moves
  // by (-140, -8). The clip was set before this shift, so it stays on the cell.
  g.translate(60 - hx, 32 - hy);
  g.drawImage(corpo, 0, 0);
  const quadro = quadroPiloto(id, b, piloto, pose, true);
  if (quadro?._rec) g.drawImage(quadro, quadro._rec.x, quadro._rec.y);
  // Drops the clip too; otherwise the next cell's clip would be cut down to its overlap with this
  // one.
  g.restore();
}

/** Drivers in ten cars, with and without helmet, and through a gear change in three. */
export function folhaDePilotos(): Tela {
  // 10 + 10 + 1 entries fill three rows of seven, so the single chevette makes the 21 poses start
  // at column 0 of the fourth row. Adding a car shifts them out of line.
  const quadros: Quadro[] = [
    ...CARROS.map(([id, b]) => ({ id, b })),
    ...CARROS.map(([id, b]) => ({ id, b, semCap: true })),
    { id: "chevette", b: {} },
    ...["tropeira", "fusca", "astra"].flatMap((id) => GESTOS.map((pose) => ({ id, b: { para: "simples" }, pose }))),
  ];
  const [folha, g] = canvasDe(COLUNAS * LARG * ZOOM, Math.ceil(quadros.length / COLUNAS) * ALT * ZOOM, OPACA);
  g.fillStyle = "#6f7a86";
  // Filled before scaling, because `folha.width` and `folha.height` are already canvas pixels.
  g.fillRect(0, 0, folha.width, folha.height);
  g.scale(ZOOM, ZOOM);
  for (const [n, quadro] of quadros.entries()) janela(g, n, quadro);
  return folha;
}

/** All helmets, large and as large as they are in a race. */
export function folhaDeCapacetes(): Tela {
  const lado = 136;
  const colunas = 7;
  const [folha, g] = canvasDe(colunas * lado, Math.ceil(CAPACETES.length / colunas) * lado, OPACA);
  g.fillStyle = "#34474b";
  g.fillRect(0, 0, folha.width, folha.height);
  for (const [n, { id, nome }] of CAPACETES.entries()) {
    const x = (n % colunas) * lado;
    const y = Math.floor(n / colunas) * lado;
    const c = arteCapacete(id, 0.88);
    // At three times its size, art up to 32 px wide ends at 4 + 96 = 100, just where the small
    // copy begins.
    g.drawImage(c, x + 4, y + 8, c.width * 3, c.height * 3);
    g.drawImage(c, x + 100, y + 62);
    pxText(g, nome, x + lado / 2, y + lado - 20, "#f3eee2", 1, "center");
  }
  return folha;
}
