import { type Contexto, ganchos, type Race } from "../../core";
import { pisca, pxCaixa, pxLarg, pxText } from "../../shell";
import { EIXOS_PNEU, estadoEmpinada, PNEU, type Sim } from "../../sim";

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
  ...um(
    [s.term?.fervendo, "FERVENDO", PERIGO],
    [(s.term?.tAgua ?? 0) > (ganchos.ARREF?.quente ?? Number.POSITIVE_INFINITY), "MOTOR QUENTE", ATENCAO],
  ),
];

function dosPneus({ pn }: Sim): Alerta[] {
  if (!pn) return [];
  const eixos = EIXOS_PNEU.map((e) => pn[e]);
  return um(
    [eixos.some((p) => p.estourado), "PNEU ESTOUROU", PERIGO],
    [eixos.some((p) => p.furado), "PNEU FURADO", PERIGO],
    [eixos.some((p) => p.psi < p.pedido * PNEU.avisa), "PNEU BAIXO", ATENCAO],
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
    ...um([!!s.broke, "MOTOR QUEBROU", PERIGO]),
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

/** One row of boxes round the x that `centro` gives for its width. */
export function desenhaAlertas(
  g: Contexto,
  lista: readonly Alerta[],
  centro: (largura: number) => number,
  y: number,
): void {
  if (!lista.length) return;
  const larguras = lista.map(([texto]) => pxLarg(texto, 2) + 8);
  const total = larguras.reduce((soma, w) => soma + w, VAO * (lista.length - 1));
  let x = Math.round(centro(total) - total / 2);
  lista.forEach(([texto, cor], i) => {
    pxCaixa(g, x, y, larguras[i], ALTURA, cor, TINTA);
    pxText(g, texto, x + 4, y + 3, TINTA, 2);
    x += larguras[i] + VAO;
  });
}
