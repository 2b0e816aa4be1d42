/*
 * Runs the nitrous system through a launch and charges the engine for the damage that nitrous and
 * nitromethane do. Control goes through the `nos` record of the run: a purge may come before the
 * launch, `nitroPasso` then opens or shuts the flow in a step and drains the bottle, and
 * `nitroDepois` works on the torque reading of that step. The last one also consumes the `pancada`
 * flag that `nitroPasso` raises, so it has to come after it. Risk gathers both in `s.risk` and in
 * a ledger by cause, `s.rNx`, from which the breakage text is picked.
 */
import { clamp } from "../../core/numbers";
import type { EntradaSim, RiscoNitro, Sim } from "../car/record";
import type { Passo } from "../car/working";
import { potencia } from "../exact-math";
import type { E } from "./engine";
import { ganhoNm, lamEquiv } from "./fuel";
import { densNm } from "./nitromethane";
import { NOS, type Nos, psiUtil } from "./nitrous";

/** Purges the line before the launch. */
export function nitroPurga(s: Sim): boolean {
  const n = s.nos;
  // The bottle must hold more than the purge takes, so the subtraction can't empty it or go
  // negative.
  if (!n || s.launched || n.kg <= NOS.purgaKg) return false;
  n.kg -= NOS.purgaKg;
  n.usado += NOS.purgaKg;
  n.purgado = true;
  n.purga = 1.2;
  return true;
}

/**
 * A gear share of 0 keeps the flow shut. In a mode other than "auto" the button matters only when
 * `s.jogador` is set; otherwise the other conditions are enough.
 */
function abre(s: Sim, n: Nos, input: EntradaSim, rpm: number, cut: boolean, marcha: number): boolean {
  return (
    n.ligado &&
    n.kg > 0.02 &&
    s.launched &&
    !s.livre &&
    !s.broke &&
    s.sinceLaunch >= n.atraso &&
    (input.throttle ?? 0) >= 0.95 &&
    rpm >= n.rpmMin &&
    !cut &&
    s.shifting <= 0 &&
    marcha > 0 &&
    (n.modo === "auto" || n.botao || !s.jogador)
  );
}

/** Takes the nitrous of this step from the bottle, which cools and loses pressure. */
function esvaziaGarrafa(n: Nos, dt: number): void {
  const gasto = n.shot * n.ativo * Math.sqrt(psiUtil(n) / NOS.psiRef) * NOS.kgCvS * dt;
  n.kg = Math.max(0, n.kg - gasto);
  n.usado += gasto;
  // The pressure falls faster as the bottle empties. Mass is floored at a tenth of capacity, which
  // avoids a division by zero and caps the last factor at 10^0.25, about 1.78.
  const queda =
    NOS.queda * ((n.shot * n.ativo) / 100) * (n.aq ? 0.7 : 1) * potencia(n.cap / Math.max(n.kg, 0.1 * n.cap), 0.25);
  n.psi = Math.max(250, n.psi - dt * queda);
}

/** Decides whether the solenoids are open in this step, and how far; null while closed. */
export function nitroPasso(s: Sim, dt: number, input: EntradaSim, rpm: number, cut: boolean): Nos | null {
  const n = s.nos;
  if (!n) return null;
  // The heater works only while the flow is shut, judged by `ativo` from the previous step.
  // Capping the share at 1 keeps a long step from overshooting `aqPsi`.
  if (n.aq && n.ativo === 0) n.psi += (n.aqPsi - n.psi) * Math.min(1, dt / 25);

  const marcha = n.porMarcha ? (n.porMarcha[clamp(s.gear, 0, 4)] ?? 100) / 100 : 1;
  if (!abre(s, n, input, rpm, cut, marcha)) {
    // The first closed step after an open one restarts the count at 0; later ones add to it.
    n.tOff = n.ativo > 0 ? 0 : n.tOff + dt;
    n.ativo = 0;
    return null;
  }

  // With `ini` 0.4 and a ramp of 2 s, the opening 1 s after the delay is 0.4 + 0.6 * 0.5 = 0.7.
  const rampa = n.prog && n.rampa > 0 ? n.ini + (1 - n.ini) * clamp((s.sinceLaunch - n.atraso) / n.rampa, 0, 1) : 1;
  const fluxo = rampa * marcha;
  // A hard hit needs a nearly full opening after more than 0.2 s shut. This must be tested before
  // `ativo` is overwritten, since it still tells the previous state.
  if (n.ativo === 0 && n.tOff > 0.2 && fluxo > 0.85) n.pancada = true;
  n.ativo = fluxo;
  n.tOn += dt;
  // An unpurged line starts at 0.35 and reaches full strength after 0.3 s of open time in total;
  // `tOn` isn't reset on closing, so a reopening doesn't start over.
  n.bolha = n.purgado ? 1 : clamp(0.35 + (0.65 * n.tOn) / 0.3, 0.35, 1);
  esvaziaGarrafa(n, dt);
  return n;
}

/** cv of nitrous that the pistons take. */
export const shotPistao = (e: E): number => NOS.pistao * e.forca * potencia(e.forca / e.M.forca, 0.55);

const semRisco = (): RiscoNitro => ({ nosK: 0, nosL: 0, nmK: 0, nmL: 0, calco: 0, bloco: 0 });

/**
 * Raises the total and the ledger together. Direct additions to `R` in `nitroDepois` only
 * attribute risk to a cause and leave `s.risk` as it is.
 */
function soma(s: Sim, R: RiscoNitro, causa: keyof RiscoNitro, risco: number): void {
  s.risk += risco;
  R[causa] += risco;
}

/** Damage that nitrous and nitromethane add to the step's own, and what of the step's own is theirs. */
export function nitroDepois(s: Sim, { dt, res, thr, rpm }: Pick<Passo, "dt" | "res" | "thr" | "rpm">): void {
  const e = s.E;
  const nx = res.nx;
  const nm = e.fuel.nm;
  if (!nx && !nm) return;
  s.rNx ??= semRisco();
  const R = s.rNx;
  const peso = (thr > 0.5 ? 1 : 0.2) * e.fragil * dt;
  R[nx ? "nosK" : "nmK"] += 1.4 * res.knock * peso;
  R[nx ? "nosL" : "nmL"] += 260 * res.lean * (1 + s.boost) * peso;

  if (nx) {
    const n = s.nos;
    soma(s, R, "nosL", res.lean * 260 * 2 * nx.bEq * dt * e.fragil);
    soma(s, R, "nosK", res.knock * 1.4 * 3 * dt * e.fragil);
    // Clearing the flag charges each hit once, not on every step that follows.
    if (n?.pancada) {
      n.pancada = false;
      soma(s, R, "bloco", 3 * nx.bEq * e.fragil);
    }
    if (s.jogador) {
      const aguenta = shotPistao(e);
      // The guard keeps the base of the power positive. A shot 20 % above the limit costs 20 *
      // 0.2^1.2, about 2.9 risk per second.
      if (nx.cvN > aguenta) soma(s, R, "bloco", dt * 20 * potencia(nx.cvN / aguenta - 1, 1.2));
      if (thr > 0.5 && res.T > e.forca) R.bloco += dt * 70 * potencia(res.T / e.forca - 1, 1.5);
    }
    s.flame = Math.max(s.flame, 0.035 + 0.05 * Math.min(1, nx.bEq));
    if (n) n.lam = res.lam;
  }

  if (nm) {
    soma(s, R, "nmK", res.knock * 1.4 * 3 * nm * dt * e.fragil);
    soma(s, R, "calco", res.calco * 450 * dt * e.fragil);
    // The gain from nitromethane is divided out before fuel use is worked out from power, and
    // negative torque burns nothing.
    const cv = (Math.max(0, res.T) * rpm) / 7023 / ganhoNm(e, lamEquiv(e, res.lam));
    s.litros += (((cv * (0.88 / res.lamMotor) * e.fuel.mult * 0.25) / 3600) * dt) / densNm(nm);
  }

  if (s.risk >= 100 && !s.broke) {
    // The text is set only if these causes make up at least half of the risk gathered since
    // `risco0`: from 20 to 100 they need 40. Otherwise `s.broke` stays unset here.
    const deles = R.nosK + R.nosL + R.nmK + R.nmL + R.calco + R.bloco;
    if (deles >= 0.5 * (s.risk - s.risco0)) s.broke = causaNitro(R, e);
  }
}

/** Text of the breakage: the largest cause; the earlier one wins a tie. */
export function causaNitro(R: RiscoNitro, e: E): string {
  const textos: Record<keyof RiscoNitro, string> = {
    nosK: "Detonou no nitro: pistão trincado e junta do cabeçote queimada (ponto adiantado para esse shot).",
    nosL: "Nitro pobre: faltou combustível para o nitro e o pistão furou.",
    nmK: "Detonou no nitrometano: ponto adiantado demais, junta do cabeçote queimada.",
    nmL: "Nitrometano pobre: faltou combustível (bomba, bicos ou gicleur pequenos) e o pistão derreteu.",
    calco: "Calço hidráulico: nitrometano demais no cilindro (mistura rica demais), a biela entortou.",
    bloco: `Nitro forte demais para o ${e.M.nome}: a biela quebrou (pistões e bielas fracos para esse shot).`,
  };
  // The key order of `textos` settles ties, because only a strictly larger risk replaces the
  // current cause; reordering the texts changes the outcome.
  const causas = Object.keys(textos) as (keyof RiscoNitro)[];
  return textos[causas.reduce((maior, causa) => (R[causa] > R[maior] ? causa : maior))];
}
