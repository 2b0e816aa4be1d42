/*
 * Collects the warnings for the current frame as pairs of text and colour and packs them into rows
 * of boxes. alertas runs its groups over one array in a fixed order, and that order is the one
 * seen on the screen. desenhaAlertas then fills the rows from the first to the last alert and
 * centres each row by its own width. The list is built afresh on each call.
 */
import { ARREF, baixoDe, estadoEmpinada, type Sim } from "../../sim";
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

// Asked in every frame, mostly for nothing: each group adds the first that holds to one list.

function doEscape(a: Alerta[], s: Sim, comPod: boolean): void {
  const { diesel } = s.E;
  // With `comPod` set the box is left out; petrol and broken engines never get it.
  if (!diesel || !((s.egtFlash ?? 0) > 0) || s.broke || comPod) return;
  const egt = s.egt ?? 0;
  a.push([`EGT ${Math.round(egt)} C`, egt > diesel.egtLim ? PERIGO : ATENCAO]);
}

function doMotor(a: Alerta[], s: Sim): void {
  if (s.knockFlash > 0) a.push(["DETONACAO", PERIGO]);
  // Lack of fuel hides the lean-mixture box, so the two don't appear together.
  if (s.reservFlash > 0) a.push(["FALTA COMBUSTÍVEL", PERIGO]);
  else if (s.leanFlash > 0) a.push(["MISTURA POBRE", PERIGO]);
  if (s.misfire) a.push(["FALHANDO", ATENCAO]);
  if (s.term?.fervendo) a.push(["FERVENDO", PERIGO]);
  else if ((s.term?.tAgua ?? 0) > ARREF.quente) a.push(["MOTOR QUENTE", ATENCAO]);
}

function dosPneus(a: Alerta[], { pn }: Sim): void {
  if (!pn) return;
  const { T, L } = pn;
  // T and L share one box, and the worst state of either wins: burst, then punctured, then low.
  if (T.estourado || L.estourado) a.push(["PNEU ESTOUROU", PERIGO]);
  else if (T.furado || L.furado) a.push(["PNEU FURADO", PERIGO]);
  else if (baixoDe(T.psi, T.pedido, T.ideal) || baixoDe(L.psi, L.pedido, L.ideal)) a.push(["PNEU BAIXO", ATENCAO]);
}

function daFrente(a: Alerta[], { fase, s }: Race): void {
  const noAr = fase === "run" && s.wheelie > 0.6 && !s.broke;
  // The state is worked out only when it can be shown. A broken suspension is still reported after
  // the front is down, while height and lift-off advice need a car that is up and running.
  const emp = noAr || s.emp?.quebrou ? estadoEmpinada(s) : null;
  if (!emp) return;
  const acima = emp.cm > emp.limite;
  if (noAr) a.push([`FRENTE ${Math.round(emp.cm)} CM`, acima ? PERIGO : NORMAL]);
  if (noAr && emp.alivia && acima) a.push(["ALIVIA!", pisca(160) ? "#ffd23a" : PERIGO]);
  if (emp.quebrou) a.push(["SUSPENSÃO QUEBROU", PERIGO]);
}

function daPassada(a: Alerta[], R: Race): void {
  const { s } = R;
  if (s.broke) a.push([s.quebrouCx ? "CÂMBIO QUEBROU" : "MOTOR QUEBROU", PERIGO]);
  if (R.foul) a.push(["QUEIMOU A LARGADA", PERIGO]);
  if (R.escape) a.push(["PASSOU DA AREA DE ESCAPE", PERIGO]);
  if (R.fase === "run" && s.x >= R.dist && s.para > 0 && !s.chuteOn) a.push(["ABRA O PARAQUEDAS!", ATENCAO]);
}

/** What the player has to know now, in the order in which it is shown. */
export function alertas(R: Race, comPod: boolean): Alerta[] {
  const a: Alerta[] = [];
  doEscape(a, R.s, comPod);
  doMotor(a, R.s);
  dosPneus(a, R.s);
  daFrente(a, R);
  daPassada(a, R);
  return a;
}

const larguraDe = ([texto]: Alerta): number => pxLarg(texto, 2) + 8;
/**
 * There is one gap fewer than boxes: widths 100 and 80 make 182.
 */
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
    // With `cabe` at 190, boxes of 100 and 80 share a row (182), and a third of 60 would need 244,
    // so it opens the next. A box wider than `cabe` still gets a row of its own.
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
  // Rows are 18 apart: three of them from y = 40 give 76. The floor of 0 makes an empty list
  // return `y` itself.
  return y + Math.max(0, filas.length - 1) * (ALTURA + VAO);
}
