import { ARREF, baixoDe, EIXOS_PNEU, estadoEmpinada, type Sim } from "../../sim";
import type { Contexto } from "../../platform";
import type { Race } from "../../core";
import { pisca, pxCaixa, pxLarg, pxText } from "../../shell";

/** An alert box: its text and its colour. */
export type Alerta = readonly [texto: string, cor: string];

const PERIGO = "#e0433a";
const ATENCAO = "#e0b02a";
const NORMAL = "#e8e8e8";
const TINTA = "#0b0a12";
const ALTURA = 16;
const VAO = 2;

/** The first that holds. */
const um = (...casos: readonly (readonly [quando: boolean | undefined, texto: string, cor: string])[]): Alerta[] => {
  const caso = casos.find(([quando]) => quando);
  return caso ? [[caso[1], caso[2]]] : [];
};

function doEscape(s: Sim, comPod: boolean): Alerta[] {
  const egt = s.egt ?? 0;
  const passou = egt > (s.E.diesel?.egtLim ?? Number.POSITIVE_INFINITY);
  const mostra = !!s.E.diesel && (s.egtFlash ?? 0) > 0 && !s.broke && !comPod;
  return um([mostra, `EGT ${Math.round(egt)} C`, passou ? PERIGO : ATENCAO]);
}

const doMotor = (s: Sim): Alerta[] => [
  ...um([s.knockFlash > 0, "DETONACAO", PERIGO]),
  ...um([s.reservFlash > 0, "FALTA COMBUSTÍVEL", PERIGO], [s.leanFlash > 0, "MISTURA POBRE", PERIGO]),
  ...um([s.misfire, "FALHANDO", ATENCAO]),
  ...um([s.term?.fervendo, "FERVENDO", PERIGO], [(s.term?.tAgua ?? 0) > ARREF.quente, "MOTOR QUENTE", ATENCAO]),
];

function dosPneus({ pn }: Sim): Alerta[] {
  if (!pn) return [];
  const eixos = EIXOS_PNEU.map((e) => pn[e]);
  return um(
    [eixos.some((p) => p.estourado), "PNEU ESTOUROU", PERIGO],
    [eixos.some((p) => p.furado), "PNEU FURADO", PERIGO],
    [eixos.some((p) => baixoDe(p.psi, p.pedido, p.ideal)), "PNEU BAIXO", ATENCAO],
  );
}

function daFrente({ fase, s }: Race): Alerta[] {
  const emp = estadoEmpinada(s);
  if (!emp) return [];
  const noAr = fase === "run" && s.wheelie > 0.6 && !s.broke;
  const acima = emp.cm > emp.limite;
  return [
    ...um([noAr, `FRENTE ${Math.round(emp.cm)} CM`, acima ? PERIGO : NORMAL]),
    ...um([noAr && emp.alivia && acima, "ALIVIA!", pisca(160) ? "#ffd23a" : PERIGO]),
    ...um([emp.quebrou, "SUSPENSÃO QUEBROU", PERIGO]),
  ];
}

function daPassada(R: Race): Alerta[] {
  const { s } = R;
  const freiaComPano = R.fase === "run" && s.x >= R.dist && s.para > 0 && !s.chuteOn;
  return [
    ...um([!!s.broke, s.quebrouCx ? "CÂMBIO QUEBROU" : "MOTOR QUEBROU", PERIGO]),
    ...um([R.foul, "QUEIMOU A LARGADA", PERIGO]),
    ...um([R.escape, "PASSOU DA AREA DE ESCAPE", PERIGO]),
    ...um([freiaComPano, "ABRA O PARAQUEDAS!", ATENCAO]),
  ];
}

/** What the player has to know now, in the order in which it is shown. */
export const alertas = (R: Race, comPod: boolean): Alerta[] => [
  ...doEscape(R.s, comPod),
  ...doMotor(R.s),
  ...dosPneus(R.s),
  ...daFrente(R),
  ...daPassada(R),
];

const larguraDe = ([texto]: Alerta): number => pxLarg(texto, 2) + 8;
const larguraDaFila = (fila: readonly Alerta[]): number =>
  fila.reduce((soma, a) => soma + larguraDe(a), VAO * (fila.length - 1));

/** Rows of boxes no wider than `cabe`, each round the x that `centro` gives for its width. Returns where the last one starts. */
export function desenhaAlertas(
  g: Contexto,
  lista: readonly Alerta[],
  centro: (largura: number) => number,
  y: number,
  cabe: number,
): number {
  const filas: Alerta[][] = [];
  for (const a of lista) {
    const fila = filas.at(-1);
    if (fila && larguraDaFila([...fila, a]) <= cabe) fila.push(a);
    else filas.push([a]);
  }
  filas.forEach((fila, i) => {
    const total = larguraDaFila(fila);
    const topo = y + i * (ALTURA + VAO);
    let x = Math.round(centro(total) - total / 2);
    for (const a of fila) {
      const w = larguraDe(a);
      pxCaixa(g, x, topo, w, ALTURA, a[1], TINTA);
      pxText(g, a[0], x + 4, topo + 3, TINTA, 2);
      x += w + VAO;
    }
  });
  return y + Math.max(0, filas.length - 1) * (ALTURA + VAO);
}
