import { buildOf, salvar, setCond, pneuEstourado, pneuFurado, pneuNovo, temEstepe } from "../../save";
import { type Race, S } from "../../core";
import { pneuNaTela } from "./tyre-events";
import { pneuSeparado } from "../../catalogue";
import { toast } from "../../shell";
import { EIXOS_PNEU, type PneuEixo, type Sim } from "../../sim";
import { abrirResumoLivre } from "../free-drive/free-drive";
import { armarLivre, fechaSaidaLivre } from "../free-drive/free-drive-car";
import { gastaLivre } from "../free-drive/free-drive-wear";

/** A punctured tyre drives on until it is this flat. */
const MURCHO = 0.85;
/** Below this the wheel can be changed, m/s. */
const PAROU = 0.6;
/** Tyre life of a spare, %. */
const VIDA_ESTEPE = 40;

const fora = (p: PneuEixo): boolean => p.estourado || (p.furado && p.murcho > MURCHO);

/** The spare wheel takes the place of the ruined one. */
function montaEstepe(car: string): void {
  const b = buildOf(car);
  b.estepe = "nao";
  const estourados = EIXOS_PNEU.filter((e) => pneuEstourado(car, e));
  for (const e of EIXOS_PNEU) if (pneuFurado(car, e) || pneuEstourado(car, e)) pneuNovo(car, e);
  if (estourados.includes("T")) setCond(car, "pneu", VIDA_ESTEPE);
  else if (estourados.length && pneuSeparado(b)) setCond(car, "pneuL", VIDA_ESTEPE);
  salvar();
}

function trocaPneu(R: Race, { estourado }: PneuEixo): void {
  const L = R.livre!;
  L.pneuTroca = true;
  fechaSaidaLivre(R);
  gastaLivre(R);
  if (!temEstepe(buildOf(S.cur))) {
    toast(`Pneu ${estourado ? "estourado" : "furado"} e sem estepe: a volta acaba aqui.`, "pe");
    abrirResumoLivre(R, false);
    return;
  }
  montaEstepe(S.cur);
  toast(
    estourado
      ? "Você trocou o pneu estourado pelo estepe. A volta continua; compre outro estepe e um pneu novo."
      : "Você trocou o pneu furado pelo estepe. A volta continua; compre outro estepe.",
    "ok",
  );
  Object.assign(L, { furo: null, pneuTroca: false, pneuAvisou: false });
  armarLivre(R);
}

/** Tyres of the free drive: true while a wheel is out of service, and the driver has to stop. */
export function pneuNaRua(R: Race, s: Sim, dt: number): boolean {
  const { livre } = R;
  if (!livre || !s.pn) return false;
  pneuNaTela(R, s, dt);
  const p = EIXOS_PNEU.map((e) => s.pn![e]).find(fora);
  if (!p) return false;
  if ((s.v <= PAROU || livre.parado) && !livre.pneuTroca) trocaPneu(R, p);
  return true;
}
