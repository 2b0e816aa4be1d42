import { registraQuebraCambio } from "../../powertrain";
import { type Contexto, OPC } from "../../platform";
import { S } from "../../core";
import { iniciaQuebra, QUEBRA_CHAO, quebraAr, quebraChao, quebraTela, registraQuebra } from "../../race";
import { larguraArte } from "../../art";
import { salvar } from "../../save";
import { ANCHOR, PPM, VW } from "../../shell";
import { dinoFala } from "./operator";
import { type DinoMan, dinoMan } from "./run-record";
import { dinoAtualizaUi } from "./screen-refresh";
import { fechaTrechoAberto } from "./stretch";

/** Ground of the dyno room, scene units of its stage. */
const CHAO_SALA = 266;
/** s in which the puddle under the car spreads. */
const ESPALHA = 2.5;

/** What broke the engine: heat and oil are to blame when they brought most of the run's risk. */
function motivo({ s, riscoCalor, riscoOleo }: DinoMan): string {
  const ganho = Math.max(1, s.risk - s.risco0);
  if (!s.quebrouCx) {
    if (riscoCalor > ganho / 2 && riscoCalor >= riscoOleo) return "Ferveu nos rolos: a junta do cabeçote queimou.";
    if (riscoOleo > ganho / 2) return "Pressão de óleo baixa: a bronzina fundiu.";
  }
  return s.broke ?? "";
}

function comecaEfeito(D: DinoMan): void {
  const w = larguraArte(D.s);
  const x0 = Math.round(VW * 0.3 - w / 2);
  D.quebra = {
    s: { x: (x0 + w - 12) / PPM, v: 0, b: D.b, quebrouCx: D.s.quebrouCx },
    quebra: null,
    tremor: 0,
  };
  iniciaQuebra(D.quebra);
  D.quebra.tremor = OPC.tremor ? 1.6 : 0;
}

/** The player's engine, or its gearbox, broke on the roller. */
export function dinoQuebrou(D: DinoMan): void {
  const { s, id, b } = D;
  const porque = motivo(D);
  s.broke = porque;
  D.quebrou = true;
  D.ligado = false;
  D.marcha = 0;
  D.msg = null;
  fechaTrechoAberto(D);
  if (s.quebrouCx) registraQuebraCambio(id, b, porque);
  else registraQuebra(s);
  salvar();
  comecaEfeito(D);
  dinoFala("quebrou", porque);
  dinoAtualizaUi(true);
}

/** Draws one layer of the blow-up where the dyno room has its floor. */
function noChaoDaSala(g: Contexto, desenha: typeof quebraChao): void {
  const q = dinoMan?.quebra;
  if (!q?.quebra) return;
  g.save();
  g.translate(0, CHAO_SALA - QUEBRA_CHAO);
  desenha(g, q, ANCHOR / PPM);
  g.restore();
}

/** What lies on the floor, and what is still in the air; the car stands between them. */
export const dinoQuebraChao = (g: Contexto): void => noChaoDaSala(g, quebraChao);
export const dinoQuebraAr = (g: Contexto): void => noChaoDaSala(g, quebraAr);

/** The drops on the screen. */
export function dinoQuebraTela(g: Contexto): void {
  if (dinoMan?.quebra?.quebra) quebraTela(dinoMan.quebra, g);
}

/** How far the oil under the car has spread, 0..1. */
export const dinoOleo = (): number => Math.min(1, (dinoMan?.quebra?.quebra?.t ?? 0) / ESPALHA);

export const tremorQuebraDino = (): number => dinoMan?.quebra?.tremor ?? 0;

/** The gearbox broke, not the engine. */
export const cambioQuebrado = ({ id, cliente, s }: DinoMan): boolean =>
  s.quebrouCx || (!cliente && !S.quebrado[id] && !!S.cxQuebrado?.[id]);
