import { type Build, deUmaVez, type Tune, fmt1, fmt2, fmt3 } from "../../core";
import { tr } from "../../i18n";
import { el } from "../../platform";
import { type PassadaNaPista, passadaNaPista, valeTempo } from "../../rules";
import { type DynoPoint, dynoSweep, type E, type Nos, nitroInicio, shotPistao } from "../../sim";
import { type Linha, linhaDeAviso, paragrafo } from "../panel-rows";

/** What the nitrous asks of the engine: the worst above the least engine speed at which it opens. */
interface NitroAberto {
  /** Knock (degrees), lean mixture, a pump that falls short, torque (N·m). */
  kn: number;
  ln: number;
  bomba: boolean;
  tMax: number;
  n: Nos | null;
}

/** What the nitrous of a setup brings, and what it asks of the engine. */
export interface GanhoNitro extends NitroAberto {
  /** Peak power without and with it, cv. */
  cv: number;
  cvN: number;
  /** Lambda at that peak; null when the kit is closed there. */
  lam: number | null;
  /** With and without it, s, over the distance that the car runs, m; null without a time that counts. */
  et: number | null;
  etSem: number | null;
  /** The engine breaks on the way, with and without it. */
  quebra: readonly [com: boolean, sem: boolean];
  dist: 201 | 402;
}

const SIMULADOS = new Map<string, GanhoNitro>();
const GUARDA = 40;

const chaveDe = (car: string, b: Build, t: Tune): string => car + JSON.stringify(b) + JSON.stringify(t);

/** The point of highest power; the first of equal ones. */
export const picoDe = (pontos: readonly DynoPoint[]): DynoPoint =>
  pontos.reduce((melhor, p) => (p.cv > melhor.cv ? p : melhor));

const noDino = (car: string, b: Build, t: Tune): DynoPoint[] => dynoSweep(car, b, t, { nitro: true });

const abertoEm = (pontos: readonly DynoPoint[], n: Nos | null): DynoPoint[] =>
  n ? pontos.filter((p) => p.rpm >= n.rpmMin) : [];

const oPior = (aberto: readonly DynoPoint[], n: Nos | null): NitroAberto => ({
  kn: Math.max(0, ...aberto.map((p) => p.knock)),
  ln: Math.max(0, ...aberto.map((p) => p.lean)),
  bomba: aberto.some((p) => p.bomba),
  tMax: Math.max(0, ...aberto.map((p) => p.T)),
  n,
});

/** `simNitro` with pauses, for a page that goes on meanwhile. */
export function* simNitroEmPartes(car: string, b: Build, t: Tune): Generator<void, GanhoNitro> {
  const chave = chaveDe(car, b, t);
  const pronto = SIMULADOS.get(chave);
  if (pronto) return pronto;

  const sem = structuredClone(t);
  sem.nitro = { ...sem.nitro, ligado: false };
  const pico = picoDe(dynoSweep(car, b, sem));
  yield;
  const comNitro = noDino(car, b, t);
  const picoN = picoDe(comNitro);
  yield;
  const n = nitroInicio(car, b, t);
  const aberto = abertoEm(comNitro, n);
  const corre = yield* passadaNaPista(car, b, t);
  const correSem = yield* passadaNaPista(car, b, sem, { b, t });
  const tempo = (p: PassadaNaPista): number | null => (valeTempo(p) ? p.et : null);

  const r: GanhoNitro = {
    cv: Math.round(pico.cv),
    cvN: Math.round(picoN.cv),
    lam: aberto.includes(picoN) ? picoN.lam : null,
    et: tempo(corre),
    etSem: tempo(correSem),
    quebra: [!!corre.broke, !!correSem.broke],
    dist: corre.dist,
    ...oPior(aberto, n),
  };
  if (SIMULADOS.size > GUARDA) SIMULADOS.clear();
  SIMULADOS.set(chave, r);
  return r;
}

export const simNitro = (car: string, b: Build, t: Tune): GanhoNitro => deUmaVez(simNitroEmPartes(car, b, t));

/** Knock in degrees and lean mixture that count. */
const DETONA = 0.3;
const POBRE = 0.005;
/** Shot over what the pistons take that is plain danger. */
const DEMAIS = 1.4;

function avisoDaMistura(r: NitroAberto, n: Nos): string | null {
  if (r.bomba) return "A bomba não dá conta do motor e do nitro juntos: a mistura empobrece. Bomba maior.";
  if (r.ln <= POBRE) return null;
  return n.seco
    ? "Pobre com o nitro: os bicos não têm folga para o combustível a mais (ou o combustível está abaixo de 100%)."
    : "Pobre com o nitro: suba o gicleur de combustível do nitro.";
}

function problemas(r: NitroAberto, n: Nos, e: E): Linha[] {
  const linhas: Linha[] = [];
  const aguenta = Math.round(shotPistao(e));
  if (n.shot > aguenta)
    linhas.push([
      "Pistões",
      n.shot > DEMAIS * aguenta ? "pe" : "al",
      `Os pistões e as bielas aguentam ≈ ${aguenta} cv de nitro: com ${n.shot} cv eles trincam (forjados aguentam bem mais).`,
    ]);
  if (r.tMax > e.forca)
    linhas.push([
      "Bloco",
      "pe",
      `Com o nitro o motor passa de ${Math.round(e.forca)} Nm (${Math.round(r.tMax)} Nm): a biela não aguenta. Suba o giro mínimo ou baixe o shot.`,
    ]);
  if (r.kn > DETONA) {
    const remedio = n.prog ? "Aumente o retardo de ponto." : "Tire mais ponto inicial.";
    linhas.push(["Detonação", "pe", `Detona com o nitro aberto (${fmt1(r.kn)}° além do limite). ${remedio}`]);
  }
  const mistura = avisoDaMistura(r, n);
  if (mistura) linhas.push(["Mistura", "pe", mistura]);
  return linhas;
}

/** What the engine doesn't stand with the nitrous open. */
export function problemasDoNitro(car: string, b: Build, t: Tune, e: E): Linha[] {
  const n = nitroInicio(car, b, t);
  return n ? problemas(oPior(abertoEm(noDino(car, b, t), n), n), n, e) : [];
}

function doTempo({ et, etSem, quebra, dist }: GanhoNitro): string {
  if (et !== null && etSem !== null) return `${dist} m em ${fmt3(et)} s com nitro (${fmt3(etSem)} s sem).`;
  const quanto = (t: number | null, quebrou: boolean): string =>
    t === null ? tr(quebrou ? "quebra" : "sem tempo") : `${fmt3(t)} s`;
  return `${dist} m: com nitro, ${quanto(et, quebra[0])}; sem nitro, ${quanto(etSem, quebra[1])}.`;
}

/** What the nitrous does with this setup, row by row. */
export function efeitoNitro(car: string, b: Build, t: Tune, e: E): HTMLElement[] {
  const r = simNitro(car, b, t);
  const { n } = r;
  if (!n) return [paragrafo("Com o shot zerado ou o kit sem efeito, o nitro não abre.")];
  const ruins = problemas(r, n, e).map((l) => linhaDeAviso(...l));
  return [
    linhaDeAviso(
      "Dinamômetro",
      "tb",
      `${r.cv} cv sem nitro · ${r.cvN} cv com o nitro aberto (${Math.round(n.psi)} psi).`,
      r.lam !== null && el("span", { class: "mut" }, ` Lambda com nitro ≈ ${fmt2(r.lam)}.`),
    ),
    linhaDeAviso("Autódromo", r.et === null ? "pe" : "tb", doTempo(r)),
    ...(ruins.length ? ruins : [linhaDeAviso("Acerto", "ok", "Nada detona nem empobrece com o nitro aberto.")]),
  ];
}
