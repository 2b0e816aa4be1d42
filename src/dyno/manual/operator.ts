import { ganchos, milhar, S } from "../../core";
import { toast } from "../../shell";
import { aplicaClima, dynoSweep, engineSpec } from "../../sim";
import { vars } from "../../characters";
import { bate, picoCv, pobre, type PontoDino, type Puxada } from "../auto/pull-points";
import { cambioQuebrado } from "./breakdown";
import { FALAS_DINO, type FalaDino } from "./operator-lines";
import { type DinoMan, dinoMan, gira } from "./run-record";
import { dinoAtualizaUi } from "./screen-refresh";
import { enumera } from "../../i18n";

/** ms: the same kind of line waits so long, and how long each is shown. */
const NAO_REPETE = 9000;
const MOSTRA = { comum: 5000, quebrou: 12_000, longa: 7000, aviso: 6000 };
/** ms from a changed setup to the operator's look at it. */
const OLHA_EM = 1500;

const rpmTxt = (rpm: number): string => milhar(Math.round(rpm));
const deAte = (pts: readonly PontoDino[]): string => `de ${rpmTxt(pts[0].rpm)} a ${rpmTxt(pts[pts.length - 1].rpm)}`;

/** The operator says something about what he sees; `extra` is the reason, or what he foresees. */
export function dinoFala(tipo: FalaDino, extra = ""): void {
  const D = dinoMan;
  if (!D) return;
  const agora = performance.now();
  if (tipo !== "quebrou") {
    if (agora - (D.falas[tipo] ?? Number.NEGATIVE_INFINITY) < NAO_REPETE) return;
    if (D.fala?.tipo === "quebrou") return;
  }
  const linhas = FALAS_DINO[tipo];
  const fala = vars(linhas[(S.stats.quebras + Math.floor(agora / 1000)) % linhas.length]).replace("{oque}", extra);
  if (tipo === "quebrou") {
    const conserto = cambioQuebrado(D) ? "Agora é conserto do câmbio, na Oficina." : "Agora é retífica, no Cofre.";
    diz(D, tipo, `${fala} ${extra} ${conserto}`, MOSTRA.quebrou);
  } else diz(D, tipo, fala, MOSTRA.comum);
}

function diz(D: DinoMan, tipo: string, txt: string, ms: number): void {
  const agora = performance.now();
  D.falas[tipo] = agora;
  D.fala = { tipo, txt, ate: agora + ms };
  dinoAtualizaUi(true);
}

/** A line of the operator made on the spot. */
export const dinoFalaTxt = (D: DinoMan, tipo: string, txt: string): void => diz(D, tipo, txt, MOSTRA.longa);

/** A message over the controls, or a toast where there are none. */
export function dinoAviso(txt: string, tipo = "al"): void {
  const D = dinoMan;
  if (!D) {
    toast(txt, tipo);
    return;
  }
  D.msg = { tipo, txt, ate: performance.now() + MOSTRA.aviso };
  dinoAtualizaUi(true);
}

/** What he makes of a full pull; nothing when it was clean and the tyre held. */
export function falaDaPuxada(D: DinoMan, pts: Puxada, patinou = false): void {
  const [batem, curtos, magros] = [pts.filter(bate), pts.filter((p) => p.bomba), pts.filter(pobre)];
  let txt = "";
  if (batem.length) txt = `Bateu pino ${deAte(batem)}, {fofo|fofa}. Tira avanço nessa faixa${noModulo(D)}.`;
  else if (curtos.length)
    txt = `A bomba não deu conta lá de ${rpmTxt(curtos[0].rpm)} pra cima, {fofo|fofa}. Mistura foi embora.`;
  else if (magros.length) txt = `Ficou pobre ${deAte(magros)}, {fofo|fofa}. Enriquece aí antes da próxima.`;
  else if (pts.some((p) => p.misfire))
    txt = D.E.coils
      ? "Falhou a faísca com pressão, {fofo|fofa}. Passou do que a bobina segura sozinha: o Faísca Pro resolve."
      : "Falhou a faísca com pressão, {fofo|fofa}. Bobina individual resolve.";
  else if (patinou)
    txt = "O pneu patinou no rolo, {fofo|fofa}: tem mais potência aí. Puxa uma marcha acima, ou com pneu que agarre.";
  if (txt) dinoFalaTxt(D, "puxada", vars(txt));
}

/** Without a module the advance is turned at the distributor. */
const noModulo = ({ E }: DinoMan): string => (E.ecu === "none" ? ", no distribuidor" : ", no módulo");

/** Warns of what the setup would do at full throttle. */
export function previsaoDino(): void {
  const D = dinoMan;
  if (!D || !gira(D) || D.quebrou) return;
  const comNumero = ganchos.zeDaNumero?.(D.cliente) ?? true;
  const onde = (pts: readonly PontoDino[]): string => (comNumero ? ` ${deAte(pts)} rpm` : "");
  const [magros, batem] = [D.refPts.filter(pobre), D.refPts.filter(bate)];
  const partes = [
    magros.length && `a mistura fica pobre${onde(magros)}`,
    batem.length && `${comNumero ? "detona" : "o motor detona"}${onde(batem)}`,
  ];
  D.prevista = enumera(partes, "e") || null;
  if (!D.prevista) return;
  dinoFalaTxt(D, "previsao", vars(FALAS_DINO.previsao[0]).replace("{oque}", D.prevista));
}

/** The setup of the car on the roller changed. */
export function dinoAposAjuste(): void {
  const D = dinoMan;
  if (!D) return;
  const { id, b, t, cl, E } = D;
  // The simulation keeps its engine: what depends on the build is written into it.
  const { tMotor } = E;
  Object.assign(E, aplicaClima(engineSpec(id, b), cl), { tMotor });
  D.refPts = dynoSweep(id, b, t, cl);
  D.refCv = picoCv(D.refPts).cv;
  D.prevEm = performance.now() + OLHA_EM;
  dinoAtualizaUi(true);
}
