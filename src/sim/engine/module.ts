import type { Tune } from "../../core";
import { clamp } from "../../core/numbers";
import { respira } from "./air-torque";
import type { E } from "./engine";
import { climaKnock } from "./engine-climate";
import { cicloMs, DUTY_MAX, msEstequio } from "./fuel";
import { bandInterp, COMP_T, COMP_T_PADRAO, fracaoMap, noTrecho, tabInterp, trechoMap } from "./map-grids";
import { recursosModulo } from "./module-kinds";
import { type LeituraModulo, novaLeituraModulo, novoPonto, type PontoDoAr, type PontoDoMotor } from "./reading";

/** Manifold pressure that the maps are read at: the boost under load, vacuum below. */
export const pressaoColetor = (load: number, boost: number): number => (load > 0.4 ? boost : -0.6 + 0.6 * load);

/** Fuel by air temperature in use: the owner's table, on modules that keep one. */
export function tabelaCompTemp(e: E, t: Tune, rec = recursosModulo(e.ecu)): readonly number[] {
  const propria = rec?.compTemp === "tabela" ? t.compTemp : null;
  return propria?.length === COMP_T.length ? propria : COMP_T_PADRAO;
}

const ultimo = { graus: Number.NaN, fator: Number.NaN };

/** Fuel factor of an air temperature. The air of a run does not change: the standard table's last answer is kept. */
function fatorTemperatura(tabela: readonly number[], graus: number): number {
  if (tabela !== COMP_T_PADRAO) return 1 + tabInterp(COMP_T, tabela, graus) / 100;
  if (graus !== ultimo.graus) {
    ultimo.graus = graus;
    ultimo.fator = 1 + tabInterp(COMP_T, tabela, graus) / 100;
  }
  return ultimo.fator;
}

/** Factor with which the module follows air temperature and pressure. */
export function fatorCompModulo(e: E, t: Tune, rec = recursosModulo(e.ecu)): number {
  if (!rec || !e.injecao || t.compAr === false) return 1;
  const temperatura = fatorTemperatura(tabelaCompTemp(e, t, rec), e.tAr);
  const pressao = rec.compPressao ? e.pressao / 1013 : 1;
  return 1 + (temperatura * pressao - 1) * (e.turbo ? 0.45 : 1);
}

/** Degrees that the module gives or takes for the climate. */
export const pontoClimaModulo = (e: E, t: Tune, rec = recursosModulo(e.ecu)): number =>
  rec?.pontoClima && t.compAr !== false ? clamp(climaKnock(e), -6, 1) : 0;

/** Reads the maps. `base`: the air torque at this point. */
export function ecuLeitura(e: E, t: Tune, rpm: number, load: number, boost: number, base: number): LeituraModulo {
  const saida = novaLeituraModulo();
  const p = novoPonto();
  p.rpm = rpm;
  p.load = load;
  p.boost = boost;
  p.base = base;
  leMapas(e, t, p, saida);
  return saida;
}

const vacuo = novoPonto();

/** Air torque without boost, N·m. */
function semBoost(e: E, p: PontoDoAr): number {
  vacuo.rpm = p.rpm;
  respira(e, vacuo);
  return vacuo.base;
}

/** `ecuLeitura` into a record that the caller has. */
export function leMapas(e: E, t: Tune, p: PontoDoMotor, saida: LeituraModulo): void {
  const { rpm, load, boost } = p;
  const map = pressaoColetor(load, boost);
  const i = trechoMap(map);
  const fracao = fracaoMap(map, i);
  const pulso = noTrecho(t.injMap, i, fracao) * (1 + bandInterp(t.injRpm, rpm) / 100);
  const ar = load > 0.4 ? p.base : semBoost(e, p) * (1 + 0.9 * map);
  const precisa = msEstequio(e, ar);

  const alto = e.vtec !== null && rpm >= e.vtec.rpm;
  const rec = recursosModulo(e.ecu);
  const comp = fatorCompModulo(e, t, rec);
  let injeta = Math.max(0, pulso - e.tMorto) * (alto ? 1 + (t.injVtec || 0) / 100 : 1) * comp;

  const alvo = t.lamAlvo ? noTrecho(t.lamAlvo, i, fracao) : 0.85;
  const limite = t.malha && rec ? rec.malha : 0;
  const malha = limite > 0 ? clamp(precisa / alvo / Math.max(injeta, 0.05) - 1, -limite, limite) : 0;
  injeta *= 1 + malha;

  const ms = injeta + e.tMorto;
  const ciclo = cicloMs(rpm);
  const entregue = Math.min(ms, ciclo * DUTY_MAX) - e.tMorto;

  saida.ms = ms;
  saida.duty = Math.min(1, ms / ciclo);
  saida.lam = clamp(precisa / Math.max(entregue, 0.05), 0.55 * e.fuel.k, 1.6);
  saida.adv = bandInterp(t.ignRpm, rpm) + noTrecho(t.ignMap, i, fracao);
  saida.map = map;
  saida.malha = malha;
  saida.comp = comp;
  saida.alvo = alvo;
  saida.vtec = alto;
}
