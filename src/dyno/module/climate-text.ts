/*
 * Turns the day's air into Portuguese sentences and into one line of figures. Both start from the
 * engine state that motorHoje derives from the fitted parts and the dyno climate. The mixture
 * sentences rest on lamRelativa, the lambda compared with the standard day after the module's
 * compensation, which a reference lambda then scales into a difference that can be read on a
 * gauge. Nothing is written here: the text follows from the build, the tune, the climate, the
 * current day and the record of the last pull.
 */
import { type Build, milhar, S, type Tune, fmt1, fmt2 } from "../../core";
import {
  aplicaClima,
  climaKnock,
  type ClimaMotor,
  type E,
  engineSpec,
  fatorCompModulo,
  MAP_PTS,
  mapInterp,
  pontoClimaModulo,
  type RecursosModulo,
  recursosModulo,
} from "../../sim";
import { climaDinamometro, infoPuxada } from "../../save";
import { fmtGrau, fmtPct, semZero } from "./module-formats";
import { enumera } from "../../i18n";

/** Smallest change of lambda, and of the knock limit in degrees, worth a sentence. */
const LAMBDA_MIN = 0.006;
const GRAUS_MIN = 0.3;

/** How much of a denser air reaches the mixture. */
const parteDoAr = (e: E): number => (e.turbo ? 0.45 : 1);

const hPa = (v: number): string => milhar(Math.round(v)) + " hPa";
const limiteMalha = (R: RecursosModulo): string => `±${Math.round(100 * R.malha)}%`;
/**
 * Sign rule for lambda differences: above zero is leaner, anything else richer. Callers print the
 * size without its sign and let this word carry the direction.
 */
const sentido = (v: number): string => (v > 0 ? "mais pobre" : "mais rica");
const umaCasa = (v: number): string => fmt1(Math.abs(v));

/** The engine in the air of today's dyno. */
export const motorHoje = (id: string, b: Build): E => aplicaClima(engineSpec(id, b), climaDinamometro());

/** What a module can do by itself, as a list. */
export function textoRecursos(R: RecursosModulo): string {
  return enumera([
    `correção pela temperatura do ar (${R.compTemp === "tabela" ? "tabela editável" : "curva de fábrica"})`,
    R.compPressao && "pela pressão atmosférica",
    R.pontoClima && "ponto pelo clima e pela temperatura do motor",
    R.malha ? `malha fechada de ${limiteMalha(R)}` : "sonda só para ler (sem malha fechada)",
    R.auto === "aplica" ? "auto-acerto pela puxada" : "sugestão de acerto pela puxada (você digita)",
  ]);
}

function arDeHoje(e: E): string {
  // Density is relative to the standard day, so 0.97 gives d = -0.03 and reads as about 3%
  // thinner. Less than half a percent either way counts as equal.
  const d = e.dens - 1;
  const quanto = semZero(Math.abs(100 * d)) + "%";
  const compara =
    Math.abs(d) < 0.005 ? "igual ao" : d > 0 ? `+${quanto} mais denso que no` : `${quanto} mais ralo que no`;
  return (
    `Hoje: ${Math.round(e.tAr)} °C, ${hPa(e.pressao)} e ${Math.round(e.umid)}% de umidade. ` +
    `O ar está ${compara} dia padrão (22 °C, 1.013 hPa).`
  );
}

/** Lambda of an engine state against that of the standard day. */
const lamRelativa = (e: E, t: Tune): number => (1 + (e.dens - 1) * parteDoAr(e)) / fatorCompModulo(e, t);

/**
 * Gives the lambda that turns relative changes into absolute ones. A tune without a target table,
 * or with an empty one, falls back to 0.80 with a turbo and 0.87 without; otherwise the target is
 * read at MAP_PTS[5] for a turbo and at 0 for the rest.
 */
function lambdaDeReferencia(e: E, t: Tune): number {
  const alvo = (t as Partial<Tune>).lamAlvo;
  if (!alvo?.length) return e.turbo ? 0.8 : 0.87;
  return mapInterp(alvo, e.turbo ? MAP_PTS[5] : 0);
}

/** What the module can't measure stays in the mixture. */
function oQueSobra(e: E, R: RecursosModulo, lref: number): string[] {
  // With lref 0.87, no turbo and 980 hPa this is 0.87 × (980/1013 - 1) ≈ -0.028, which passes
  // LAMBDA_MIN and reads as 0.03 richer.
  const porPressao = lref * (e.pressao / 1013 - 1) * parteDoAr(e);
  // Counted from 50% humidity: 80% at lref 0.87 without a turbo gives 0.87 × 30 × 0.0006 ≈ 0.016.
  // The sign is turned round when it is worded, because damp air makes the mixture richer.
  const porUmidade = lref * (e.umid - 50) * 0.0006 * parteDoAr(e);
  const frases: string[] = [];
  if (!R.compPressao && Math.abs(porPressao) >= LAMBDA_MIN)
    frases.push(
      `A pressão o ${R.nome} não mede: ${hPa(e.pressao)} deixa ≈ ${fmt2(Math.abs(porPressao))} ${sentido(porPressao)}.`,
    );
  if (Math.abs(porUmidade) >= LAMBDA_MIN)
    frases.push(
      `A umidade nenhum módulo mede: ${Math.round(e.umid)}% deixa ≈ ${fmt2(Math.abs(porUmidade))} ${sentido(-porUmidade)}.`,
    );
  return frases;
}

/** How today's air moves what the last pull read. */
function desdeAPuxada(id: string, b: Build, t: Tune, e: E, lref: number): string[] {
  const info = infoPuxada();
  // There is nothing to compare when the pull kept no climate or was made today.
  if (!info?.clima || info.dia === S.dia) return [];
  const antes = aplicaClima(engineSpec(id, b), info.clima as ClimaMotor);
  // Both states use the parts and tune of now, so the ratio isolates the air. A relative lambda of
  // 1.02 today against 1.00 then, at lref 0.87, gives about 0.017 leaner.
  const muda = lref * (lamRelativa(e, t) / lamRelativa(antes, t) - 1);
  return [
    Math.abs(muda) < LAMBDA_MIN
      ? `Desde a última puxada (dia ${info.dia}) a lambda lida continua valendo.`
      : `Desde a última puxada (dia ${info.dia}, ${Math.round(antes.tAr)} °C) a lambda deve sair ≈ ` +
        `${fmt2(Math.abs(muda))} ${sentido(muda)}.`,
  ];
}

function mistura(id: string, b: Build, t: Tune, e: E, R: RecursosModulo | null): string[] {
  // From here on both injection and a module are certain. A carburetted car still gets a sentence,
  // with an addition when a module is there to handle the spark.
  if (!e.injecao || !R) {
    return [
      "No carburador a mistura é do gicleur: aqui o clima não mexe nela." + (R ? " O módulo cuida só do ponto." : ""),
    ];
  }
  const lref = lambdaDeReferencia(e, t);
  // What remains after the compensation, as a lambda difference: a relative value of 1.01 at lref
  // 0.87 leaves about 0.009, above LAMBDA_MIN, so the mixture is not reported as unchanged.
  const dl = lref * (lamRelativa(e, t) - 1);
  const frases: string[] = [];
  if (t.compAr === false) {
    frases.push(
      `Correção pelo clima desligada: a mistura fica ≈ ${fmt2(Math.abs(dl))} ${sentido(dl)} que no dia padrão.`,
    );
  } else {
    const comp = fatorCompModulo(e, t) - 1;
    // The sign is written by hand because the number is passed without it.
    const poe = (comp >= 0 ? "+" : "−") + semZero(Math.abs(100 * comp)) + "%";
    frases.push(
      `O módulo mede o ar (${R.compPressao ? "temperatura e pressão" : "só a temperatura"}) e põe ${poe} de combustível` +
        (Math.abs(dl) < LAMBDA_MIN ? ": a mistura fica no lugar." : "."),
      ...oQueSobra(e, R, lref),
    );
  }
  frases.push(...desdeAPuxada(id, b, t, e, lref));
  if (R.malha)
    frases.push(
      t.malha
        ? `A malha fechada corrige até ${limiteMalha(R)} pela sonda: a sobra some sozinha.`
        : `A malha fechada (${limiteMalha(R)}) está desligada.`,
    );
  return frases;
}

function detonacao(t: Tune, e: E, R: RecursosModulo | null): string[] {
  // Below zero, knock comes earlier than on the standard day; above zero, later. A shift under
  // GRAUS_MIN drops the whole sentence, including the part about the module.
  const kn = climaKnock(e);
  if (Math.abs(kn) < GRAUS_MIN) return [];
  const onde = `Ar a ${Math.round(e.tAr)} °C e motor a ${Math.round(e.tMotor)} °C`;
  const corrige = pontoClimaModulo(e, t);
  // The verb follows the sign of the knock shift, while the figure is the module's own spark
  // correction, so the two numbers in the sentence may differ.
  const modulo = (): string => {
    if (!R) return "";
    if (!R.pontoClima) return ` O ${R.nome} não corrige o ponto pelo clima: deixe margem.`;
    return t.compAr === false
      ? " O módulo corrigiria o ponto, mas a correção pelo clima está desligada: deixe margem."
      : ` O módulo ${kn < 0 ? "atrasa" : "adianta"} ${umaCasa(corrige)}° sozinho.`;
  };
  return [`${onde}: detona ≈ ${umaCasa(kn)}° ${kn < 0 ? "antes" : "depois"}.${modulo()}`];
}

/** What the weather does to mixture and spark, and what the module does about it, sentence by sentence. */
export function explicaClimaModulo(id: string, b: Build, t: Tune): string[] {
  const e = motorHoje(id, b);
  const R = recursosModulo(b.ecu);
  // paginaLambda filters these sentences by their wording ("Hoje" at the start, "detona", "malha
  // fechada"), so rewording them changes what that page shows.
  return [arDeHoje(e), ...mistura(id, b, t, e, R), ...detonacao(t, e, R)];
}

/** The same in one line of figures. */
export function linhaClima(id: string, b: Build, t: Tune): string {
  const e = motorHoje(id, b);
  const R = recursosModulo(b.ecu);
  const corrige = t.compAr !== false;
  // Entries that do not apply come out as false or null and are filtered out before joining, so no
  // stray separators appear. With the correction off, the fuel entry says so and the spark entry
  // disappears.
  return [
    `HOJE ${Math.round(e.tAr)} °C`,
    hPa(e.pressao),
    `densidade do ar ${fmtPct(100 * (e.dens - 1))}`,
    e.injecao && (corrige ? `comb. ${fmtPct(100 * (fatorCompModulo(e, t) - 1))}` : "correção desligada"),
    R?.pontoClima && corrige && `ponto ${fmtGrau(pontoClimaModulo(e, t))}`,
    !!R?.malha && e.injecao && (t.malha ? `malha ${limiteMalha(R)}` : "malha desligada"),
  ]
    .filter(Boolean)
    .join(" · ");
}
