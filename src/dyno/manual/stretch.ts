/*
 * Judges one stretch of a manual run once it is over and, if it rose far enough for long enough,
 * turns its log samples into a stored pull. The samples go into bands of 100 rpm, thin bands may
 * be dropped, and the rest are averaged and smoothed into a curve from which the record takes its
 * peaks. A full-throttle pull also goes on, as standard-air points, to the result view and the
 * operator; a partial one is stored and announced. Wear is charged before the checks, so a stretch
 * too short to measure still costs.
 */
import { arredonda, milhar, S } from "../../core";
import { salvar } from "../../save";
import { dinoAviso, falaDaPuxada } from "./operator";
import { compactaLogDino } from "./channels";
import { guardaPuxadaManual, type PontoMedido, type ResultadoDino } from "./pull-record";
import { cvCentral } from "./roller-power";
import type { DinoMan, TrechoDino } from "./run-record";
import type { Amostra } from "./samples";
import { ptsDaPuxada } from "./standard-air";
import { gastaDino } from "./wear";

/** What makes a pull: rise in rpm, and seconds. */
const SOBE_MIN = 1200;
const DURA_MIN = 0.8;
/** s left out at its start and end, and samples before the limiter. */
const INICIO = 0.12;
const FIM = 0.06;
const ANTES_DO_CORTE = 3;
/** Points of a curve, and samples of each. */
const PONTOS_MIN = 4;
const AMOSTRAS_MIN = 3;
/** s of log kept before and after. */
const ANTES = 1;
const DEPOIS = 1.5;

/** Samples that lie within 50 rpm of a point. */
interface Faixa {
  rpm: number;
  am: Amostra[];
  /**
   * Sum of the wheel power of its samples, not their mean; curvaDe divides it by their count.
   */
  cv: number;
}

/** The samples that count, by rpm. */
function faixasDo(D: DinoMan, seg: TrechoDino): Faixa[] {
  const { log } = D;
  // The log has to be in time order, since both ends are found as the first sample past a time.
  const de = log.findIndex((a) => a.t >= seg.t0 + INICIO);
  if (de < 0) return [];
  const depois = log.findIndex((a) => a.t > seg.t1 - FIM);
  const corte = log.findIndex((a, i) => i >= de && a.corte);
  // The first limiter hit after the start cuts the range short: with the hit at sample 90, the
  // last one counted is 86. A hit right at the start leaves nothing to loop over, so no bands come
  // back.
  const ate = Math.min(depois < 0 ? log.length : depois, corte < 0 ? log.length : corte - ANTES_DO_CORTE);
  const faixas = new Map<number, Faixa>();
  for (let i = de; i < ate; i++) {
    const rpm = Math.round(log[i].rpm / 100) * 100;
    let f = faixas.get(rpm);
    if (!f) faixas.set(rpm, (f = { rpm, am: [], cv: 0 }));
    f.am.push(log[i]);
    f.cv += cvCentral(D, log, i);
  }
  return [...faixas.values()].sort((a, b) => a.rpm - b.rpm);
}

/** A strong car rushes through: then a single sample makes a point, which is the slope of seven anyway. */
function faixasQueValem(todas: readonly Faixa[]): readonly Faixa[] {
  const cheias = todas.filter(({ am }) => am.length >= AMOSTRAS_MIN);
  const meio = todas.slice(1, -1);
  // The two end bands are exempt, as a pull may cover them just in part. Counts of 2, 5, 4, 4, 6,
  // 1 without a gap give the four inner bands; a thin inner band or a missing step of 100 rpm
  // keeps them all, because dropping one would tear a hole in the curve.
  const inteira =
    meio.every(({ am }) => am.length >= AMOSTRAS_MIN) &&
    todas.every(({ rpm }, i) => i === 0 || rpm - todas[i - 1].rpm === 100);
  return inteira && cheias.length >= PONTOS_MIN ? cheias : todas;
}

function curvaDe(faixas: readonly Faixa[], ef: number): PontoMedido[] {
  const cru = faixas.map(({ cv, am }) => cv / am.length);
  // Inner points are averaged with both neighbours and the ends stay as they are: 100, 130, 130
  // becomes 100, 120, 130.
  const liso = cru.map((v, i) => (i === 0 || i === cru.length - 1 ? v : (cru[i - 1] + v + cru[i + 1]) / 3));
  return faixas.map(({ rpm, am }, i) => {
    const media = (k: "lam" | "boost" | "adv" | "duty" | "ms" | "malha" | "comp" | "alvo"): number =>
      am.reduce((soma, a) => soma + a[k], 0) / am.length;
    // Takes the worst sample instead of the mean, so that one short knock isn't averaged away.
    const maior = (k: "knock" | "leanV"): number => Math.max(...am.map((a) => a[k]));
    // From wheel to engine: 120 cv at an ef of 0.8 are 150 cv here, which at 3000 rpm make about
    // 36.3 kgfm.
    const motor = liso[i] / ef;
    const [knock, leanV] = [maior("knock"), maior("leanV")];
    return {
      rpm,
      cv: arredonda(liso[i], 1),
      motor: arredonda(motor, 1),
      kgfm: arredonda((motor * 7023) / Math.max(500, rpm) / 9.81 / 0.986, 2),
      lam: arredonda(media("lam"), 3),
      boost: arredonda(media("boost"), 2),
      adv: arredonda(media("adv"), 1),
      kn: knock > 0.3,
      lean: leanV > 0.01,
      duty: arredonda(media("duty"), 3),
      ms: arredonda(media("ms"), 2),
      knock: arredonda(knock, 2),
      leanV: arredonda(leanV, 3),
      mf: am.some((a) => a.mf),
      bomba: am.some((a) => a.bomba),
      restr: arredonda(Math.min(...am.map((a) => a.restr)), 3),
      malha: arredonda(media("malha"), 3),
      comp: arredonda(media("comp"), 3),
      alvo: arredonda(media("alvo"), 3),
    };
  });
}

function registro(D: DinoMan, seg: TrechoDino, curva: PontoMedido[]): ResultadoDino {
  const { cl, cf, ef, refPts } = D;
  // An empty curve would throw here, as reduce gets no start value; the caller passes at least
  // PONTOS_MIN points. Between equal peaks the lower rpm wins.
  const pico = curva.reduce((m, p) => (p.cv > m.cv ? p : m));
  const torque = curva.reduce((m, p) => (p.kgfm > m.kgfm ? p : m));
  const ini = seg.t0 - ANTES;
  const perto = ({ t }: { t: number }): boolean => t >= ini && t <= seg.t1 + DEPOIS;
  // Each call uses up a number, so a record is built just for a pull that gets stored.
  S.dinoSeq = (S.dinoSeq ?? 0) + 1;
  return {
    n: S.dinoSeq,
    dia: S.dia,
    g: seg.g,
    tps: arredonda(seg.tps, 2),
    r0: Math.round(seg.r0),
    r1: Math.round(seg.r1),
    dur: arredonda(seg.t1 - seg.t0, 2),
    roda: pico.cv,
    motor: arredonda(pico.cv / ef, 1),
    rpm: pico.rpm,
    kgfm: torque.kgfm,
    rpmT: torque.rpm,
    ef: arredonda(ef, 3),
    clima: { temp: cl.temp, umid: cl.umid, p: cf.p, sae: arredonda(cf.sae, 3), din: arredonda(cf.din, 3) },
    auto: Math.round(D.refCv * ef),
    autoHoje: Math.round(Math.max(...refPts.map((p) => p.cvReal)) * ef),
    parcial: seg.parcial,
    limpo: !curva.some((p) => p.kn || p.lean),
    curva,
    amostras: compactaLogDino(D.log.filter(perto), ini),
    trocas: D.trocas.filter(perto).map(({ t, baixo }) => ({ t: arredonda(t - ini, 2), baixo })),
  };
}

/** Judges a stretch that is over: wear always, a stored pull when it was long enough. */
export function fechaTrechoDino(D: DinoMan, seg: TrechoDino): void {
  const dur = seg.t1 - seg.t0;
  if (!D.cliente) gastaDino(D, dur, Math.max(0, D.s.risk - seg.risco0));
  // A stretch that doesn't count brings the last measured result back, if there is one.
  const naoVale = (): void => {
    if (D.ultimaPts) D.mostraRes = true;
  };
  if (seg.r1 - seg.r0 < SOBE_MIN) {
    naoVale();
    return;
  }
  if (dur < DURA_MIN) {
    if (!seg.parcial) dinoAviso("Subiu rápido demais para medir. Puxe numa marcha mais alta.");
    naoVale();
    return;
  }
  const faixas = faixasQueValem(faixasDo(D, seg));
  if (faixas.length < PONTOS_MIN) {
    naoVale();
    return;
  }
  const res = registro(D, seg, curvaDe(faixas, D.ef));
  guardaPuxadaManual(res);
  const porCento = Math.round(res.tps * 100);
  if (!res.parcial) {
    const pts = ptsDaPuxada(D, res);
    D.ultimaPts = pts;
    D.mostraRes = true;
    D.aoMedir?.(pts);
    falaDaPuxada(
      D,
      pts,
      faixas.some(({ am }) => am.some((a) => a.patina)),
    );
  }
  salvar();
  dinoAviso(
    res.parcial
      ? `Pé parcial (${porCento}%) em ${res.g}ª: fica no datalogger, fora da curva de potência.`
      : `Puxada medida em ${res.g}ª: ${Math.round(res.roda)} cv na roda @ ${milhar(res.rpm)} rpm · ≈ ${Math.round(res.motor)} cv no motor`,
    "ok",
  );
}

/** Ends the stretch that is open, when the engine stops under it. */
export function fechaTrechoAberto(D: DinoMan): void {
  const { seg } = D;
  if (!seg) return;
  // Cleared before the judging, so that a second call finds nothing open and can't charge or store
  // the same stretch twice.
  D.seg = null;
  fechaTrechoDino(D, seg);
}
