import { type Build, clamp, type Race, S, type Tune, brl, fmt1 } from "../../core";
import { condDe, setCond } from "../../save";
import { type Clima, engineSpec, type Nos, nitroInicio, precoLitroNm, psiDaTemp, type Sim } from "../../sim";
import { custoRecarga, fmtKg, garrafaDe, psiHoje, temNitro } from "./bottle";
import { somNitro } from "./hiss";
import { NITRO_BURN_L, pctDoAcerto, pctNoTanque } from "./nitromethane-panel";

/** Loads the player's bottle into the car of a phase: as full as it is, at the pressure of the day, not purged. */
export function nitroPreparaCorrida(s: Sim, clima: Partial<Clima>): void {
  const n = s.nos;
  if (!n) return;
  const g = garrafaDe(S.cur, s.b);
  if (!g) {
    s.nos = null;
    return;
  }
  const psi = n.aq ? n.aqPsi : psiDaTemp(clima.temp ?? 25);
  Object.assign(n, { kg: g.kg, kg0: g.kg, psi, psi0: psi, purgado: false, purga: 0 });
}

const gasta = (id: string, cat: string, pontos: number): void => setCond(id, cat, condDe(id, cat) - pontos);

/** Nitrous that a result speaks of, and that wears the engine, kg. */
const GASTOU = 0.01;
const DESGASTA = 0.05;
/** Share of the bottle under which it should be filled. */
const POUCO = 0.25;

function devolveGarrafa(s: Sim, n: Nos): string[] {
  const g = garrafaDe(S.cur, s.b);
  if (!g) return [];
  g.kg = clamp(n.kg, 0, g.cap);
  if (n.usado > DESGASTA) {
    const k = (n.shot / 100) * s.E.fragil;
    gasta(s.id, "internos", 0.4 * k);
    gasta(s.id, "bloco", 0.3 * k);
  }
  if (n.usado <= GASTOU) return [];
  const recarregue = g.kg < POUCO * g.cap ? " · recarregue na Oficina" : "";
  return [`Nitro: ${fmtKg(n.usado)} de N2O (sobrou ${fmtKg(g.kg)})${recarregue}`];
}

/** The nitromethane that the run burnt is paid for, as far as the money goes. */
function cobraNitrometano(s: Sim, fracao: number): string[] {
  const litros = s.litros * NITRO_BURN_L;
  const custo = Math.round(litros * precoLitroNm(fracao));
  gasta(s.id, "ign", 3 * fracao);
  gasta(s.id, "bloco", 1.5 * fracao * s.E.fragil);
  if (custo <= 0) return [];
  S.money = Math.max(0, S.money - custo);
  return [`Nitrometano ${s.E.fuel.pct}%: ${fmt1(litros)} L · ${brl(-custo)}`];
}

/** Puts back what is left of the bottle, wears the engine and charges the fuel; the lines of the result. */
export function nitroFimPassada(_R: Race, s: Sim): string[] {
  somNitro(0);
  const fracao = s.E.fuel.nm ?? 0;
  return [...(s.nos ? devolveGarrafa(s, s.nos) : []), ...(fracao > 0 ? cobraNitrometano(s, fracao) : [])];
}

type Aviso = readonly ["pe" | "al" | "", string];

/** A bottle with no more than this can't do anything, kg; and the share under which it is nearly empty. */
const SEM_NADA = 0.05;
const QUASE_VAZIA = 0.3;

function avisoDaGarrafa(car: string, b: Build, t: Tune): Aviso {
  const n = nitroInicio(car, b, t, null, engineSpec(car, b));
  const g = garrafaDe(car, b);
  if (!n || !g) return ["al", "O nitro está sem efeito (shot zerado ou kit seco sem injeção)."];
  const recarga = brl(custoRecarga(g));
  if (g.kg <= SEM_NADA) return ["pe", `Garrafa de nitro vazia: recarregue na Oficina (${recarga}).`];
  if (g.kg < QUASE_VAZIA * g.cap) {
    return [
      "al",
      `Garrafa de nitro com ${fmtKg(g.kg)}: quase vazia a pressão despenca. Recarga na Oficina (${recarga}).`,
    ];
  }
  const armado = n.ligado ? "armado" : "desarmado";
  const como = n.modo === "botao" ? "no botão NITRO ou na tecla N" : "automático";
  return [
    "",
    `Nitro ${n.shot} cv ${armado} (${como}) · garrafa ${fmtKg(g.kg)} a ${psiHoje(car, b, t)} psi. Antes da largada, o NITRO (ou o N) purga a linha.`,
  ];
}

function avisoDaMistura(b: Build, t: Tune): Aviso {
  const pct = pctNoTanque(b);
  const feito = pctDoAcerto(b, t);
  if (pct !== feito) {
    const oQue = pct > feito ? "pobre, derrete pistão" : "rico demais, calço hidráulico";
    return [
      "pe",
      `Nitrometano a ${pct}% com o acerto de ${feito}%: ${oQue}. Acerte a mistura no Cofre, em Combustível.`,
    ];
  }
  return ["al", `Nitrometano a ${pct}%: cada passada cobra os litros (R$ ${precoLitroNm(pct / 100)} o litro).`];
}

/** What the card before a race says of bottle and blend. */
export const avisosNitro = (car: string, b: Build, t: Tune): Aviso[] => [
  ...(temNitro(b) ? [avisoDaGarrafa(car, b, t)] : []),
  ...(b.comb === "nitrometano" ? [avisoDaMistura(b, t)] : []),
];
