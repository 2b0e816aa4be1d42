import { alimInj, capBomba, PARTS, pecaDesligada, nivelDoModulo } from "../../catalogue";
import { arredonda, type Build, clamp, type Tune } from "../../core";
import { copia, engineSpec, peakPower, safeTune } from "../../sim";
import { compativel } from "../../workshop";
import { bicosQueServem, capBicosCv, DUTY_LIMITE, vazaoDe, buscaIgn, buscaPontoCarb } from "../../dyno";
import { avisoPonto, type ResumoPuxada, simAula } from "../../save";
import { erraLambda, estragar } from "./damage";

/** A customer's car: the good tune is the one that it had before. */
interface Carro {
  car: string;
  b: Build;
  t: Tune;
  boa: Tune;
}

export interface Defeito {
  /** What the customer notices. */
  sintoma: string;
  /** Which cars can have it: all of these hold. */
  carb?: true;
  inj?: true;
  semEcu?: true;
  ecu?: true;
  m2?: true;
  /** Brings it about, at strength 0 to 3. */
  aplica(c: Carro, k: number): void;
  /** The pull shows it. */
  sinal(s: ResumoPuxada, c: Carro): boolean;
}

/** Lambda that chokes an engine. */
const AFOGA = 0.76;

/** A jet of the sizes that lie on the bench. */
export const gicDe = (v: number): number => clamp(Math.round(v / 5) * 5, 100, 240);

const pobre = ({ ln, bo }: ResumoPuxada): boolean => ln.length > 0 && !bo.length;
const rico = ({ pts }: ResumoPuxada): boolean => pts.some(({ lam }) => lam < AFOGA);
const bate = ({ kn }: ResumoPuxada): boolean => kn.length > 0;
const atrasado = ({ pk, kn }: ResumoPuxada): boolean => !kn.length && avisoPonto(pk)?.k === "atrasado";

/** The largest pump that is still too small for this engine. */
function bombaFraca({ car, b, boa }: Carro, fator: number): void {
  const e = engineSpec(car, b);
  const pede = peakPower(car, b, boa).cv * e.fuel.mult * (e.turbo ? 1.1 : 1) * fator;
  const fracas = PARTS.bomba
    .map((p) => ({ p, cap: capBomba(p, e.cil) }))
    .filter(({ p, cap }) => cap < pede && !p.oculto && !pecaDesligada("bomba", p.id) && !compativel(car, "bomba", p, b))
    .sort((x, y) => y.cap - x.cap);
  if (fracas.length) b.bomba = fracas[0].p.id;
}

/** The largest injectors that are still too small, with maps made for them. */
function bicosPequenos({ car, b, t, boa }: Carro, fator: number): void {
  const e = engineSpec(car, b);
  const pede = peakPower(car, b, boa).cv * fator;
  const pequenos = bicosQueServem(car, b).filter((p) => capBicosCv(e, p) < pede);
  const p = pequenos.reduce<(typeof pequenos)[number] | null>((m, q) => (m && vazaoDe(m) >= vazaoDe(q) ? m : q), null);
  if (!p) return;
  b.bicos = p.id;
  safeTune(car, b, t);
}

/** The draw picks by place: new faults go to the end. */
export const DEFEITOS: Readonly<Record<string, Defeito>> = {
  gic_grande: {
    sintoma: "Afoga, solta fumaça preta e não tem força.",
    carb: true,
    aplica: ({ t }, k) => void (t.gic = gicDe(t.gic * (1.22 + 0.05 * k))),
    sinal: rico,
  },
  gic_pequeno: {
    sintoma: "Falha em alta rotação e o motor esquenta.",
    carb: true,
    aplica: ({ t }, k) => void (t.gic = gicDe(t.gic * (0.9 - 0.03 * k))),
    sinal: pobre,
  },
  ponto_adiantado: {
    sintoma: "Bate pino quando pisa fundo.",
    carb: true,
    semEcu: true,
    aplica: ({ t }, k) => void (t.ponto = clamp(t.ponto + 5 + 2 * k, 0, 24)),
    sinal: bate,
  },
  ponto_atrasado: {
    sintoma: "Lerdo, demora pra subir de giro e não tem força.",
    carb: true,
    semEcu: true,
    aplica: ({ t }, k) => void (t.ponto = Math.max(0, t.ponto - 7 - 2 * k)),
    sinal: (s, { car, b, t }) => atrasado(s) && t.ponto < (buscaPontoCarb(car, b, t)?.lo ?? 0),
  },
  bomba_fraca: {
    sintoma: "Corta em alta, como se o combustível acabasse.",
    aplica: (c, k) => bombaFraca(c, 0.92 - 0.06 * k),
    sinal: ({ bo }) => bo.length > 0,
  },
  mapa_pobre: {
    sintoma: "Falha em cima e o motor esquenta.",
    inj: true,
    aplica: ({ t }, k) => void estragar(t, { injMul: 0.86 - 0.03 * k }),
    sinal: pobre,
  },
  mapa_rico: {
    sintoma: "Fumaça preta, cheiro forte de combustível e sem força.",
    inj: true,
    aplica: ({ t }, k) => void estragar(t, { injMul: 1.28 + 0.06 * k }),
    sinal: (s) => rico(s) && !bate(s),
  },
  bico_pequeno: {
    sintoma: "Com pressão, falha em alta como se faltasse combustível.",
    inj: true,
    aplica: (c, k) => bicosPequenos(c, 0.9 - 0.06 * k),
    sinal: (s) => s.duty > DUTY_LIMITE && pobre(s),
  },
  lambda_errada: {
    sintoma: "Depois que o dono mexeu no módulo, falha com pressão.",
    inj: true,
    m2: true,
    aplica: ({ car, b, t }, k) => erraLambda(car, b, t, arredonda(0.95 + 0.03 * k, 2), 0.9),
    sinal: pobre,
  },
  ign_adiantada: {
    sintoma: "Bate pino com pressão.",
    ecu: true,
    aplica: ({ t }, k) => void estragar(t, { ignAdd: 7 + 2 * k }),
    sinal: bate,
  },
  ign_atrasada: {
    sintoma: "Lerdo e esquentando: a pressão chega, mas a força não.",
    ecu: true,
    aplica: ({ t }, k) => void estragar(t, { ignAdd: -(8 + 2 * k) }),
    sinal: (s, { car, b, t }) => atrasado(s) && (buscaIgn(car, b, t)?.lo ?? 0) > 0,
  },
};

export function defeitoServe(d: Defeito, { alim, ecu }: Build): boolean {
  const semEcu = ecu === "none";
  const inj = alimInj(alim) && !semEcu;
  return (
    (!d.carb || !inj) &&
    (!d.inj || inj) &&
    (!d.semEcu || semEcu) &&
    (!d.ecu || !semEcu) &&
    (!d.m2 || nivelDoModulo(ecu) >= 2)
  );
}

const FORCA_MAX = 3;

/** The car at the weakest strength at which the fault shows and keeps it from its target; null when there is none. */
function estraga(d: Defeito, { car, b, t, boa }: Carro, alvo: { cv: number }): Carro | null {
  for (let k = 0; k <= FORCA_MAX; k++) {
    const c: Carro = { car, b: { ...b }, t: copia(t), boa };
    d.aplica(c, k);
    const s = simAula(car, c.b, c.t);
    if (d.sinal(s, c) && !(s.cv >= alvo.cv && s.limpo)) return c;
  }
  return null;
}

/** Gives a good car one of the faults that it can have; build and tune stay as they are when there is none. */
export function aplicaDefeito(
  car: string,
  b: Build,
  t: Tune,
  boa: Tune,
  alvo: { cv: number },
  r: () => number,
): { defeito: string; sintoma: string } | null {
  const servem = Object.entries(DEFEITOS).flatMap(([defeito, d]) => {
    const c = defeitoServe(d, b) ? estraga(d, { car, b, t, boa }, alvo) : null;
    return c ? [{ defeito, sintoma: d.sintoma, c }] : [];
  });
  if (!servem.length) return null;
  const { defeito, sintoma, c } = servem[Math.floor(r() * servem.length)];
  Object.assign(b, c.b);
  for (const campo of Object.keys(t)) Reflect.deleteProperty(t, campo);
  Object.assign(t, c.t);
  return { defeito, sintoma };
}

/** What somebody who drives this car would complain about. */
export function sintomaDoCarro(car: string, b: Build, t: Tune): string {
  const s = simAula(car, b, t);
  const [fraco, bate_] = [s.ln.length > 0, s.kn.length > 0];
  if (s.bo.length) return DEFEITOS["bomba_fraca"].sintoma;
  if (s.duty > DUTY_LIMITE && fraco) return DEFEITOS["bico_pequeno"].sintoma;
  if (fraco && bate_) return "Bate pino, falha em cima e esquenta.";
  if (fraco) return DEFEITOS["gic_pequeno"].sintoma;
  if (bate_) return DEFEITOS["ponto_adiantado"].sintoma;
  return DEFEITOS[rico(s) ? "gic_grande" : "ponto_atrasado"].sintoma;
}
