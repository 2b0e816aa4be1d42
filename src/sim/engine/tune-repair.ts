import { arredonda, type Build, clamp, ganchos, linha, type Tune } from "../../core";
import { ehNumero, type Registro } from "../../core/kinds";
import { defaultTune } from "./default-tune";
import { MAP_PTS } from "./map-grids";
import { defaultBuild, CARS } from "../../catalogue";

/** Settings that every tune has as a finite number. */
const ESSENCIAIS = [
  "final",
  "psi",
  "limiter",
  "shift",
  "twostep",
  "largada",
  "rampa",
  "ponto",
  "gic",
  "ar",
  "ponto2s",
  "parafuso",
  "suspD",
  "suspT",
  "rampaBoost",
  "tc",
];

/** Numbers that a tune may lack. */
const OPCIONAIS = [
  "lentaRpm",
  "lentaMist",
  "burnMod",
  "injVtec",
  "debito",
  "avancoD",
  "burn3",
  "lastro",
  "altD",
  "altT",
  "psiL",
  "nmPct",
  "polCima",
  "polBaixo",
  "barraAlt",
];

/** Settings that are lists of numbers. */
const LISTAS = ["gearsComp", "gears", "boostGear", "ignGear", "injMap", "injRpm", "lamAlvo", "ignMap", "ignRpm"];

/** The lists that an engine module reads. */
const MAPAS = ["injMap", "injRpm", "lamAlvo", "ignMap", "ignRpm"];

type Limites = readonly [min: number, max: number];

const GIRO: Limites = [0, 15_000];
const GRAUS: Limites = [-90, 90];
const RELACAO: Limites = [0.1, 15];

/**
 * Far beyond what the game ever sets, and still harmless: files and other players send any number, and the dyno runs
 * up to the rev limiter.
 */
const LIMITES: Readonly<Record<string, Limites>> = {
  // A pull begins at 1500 rpm.
  limiter: [2000, GIRO[1]],
  ...{ shift: GIRO, twostep: GIRO, largada: GIRO, burnMod: GIRO, burn3: GIRO, lentaRpm: GIRO },
  ...{ ponto: GRAUS, ponto2s: GRAUS, avancoD: GRAUS, ignGear: GRAUS, ignMap: GRAUS, ignRpm: GRAUS },
  ...{ final: RELACAO, gears: RELACAO, gearsComp: RELACAO },
  lentaMist: [-10, 10],
  psi: [0, 100],
  psiL: [0, 100],
  rampa: [0, 100],
  rampaBoost: [0, 30],
  // Larger pulleys than the stock one turn a compressor slower.
  parafuso: [-100, 100],
  boostGear: [0, 10],
  tc: [0, 100],
  gic: [10, 2000],
  ar: [10, 2000],
  suspD: [0, 20],
  suspT: [0, 20],
  lastro: [0, 2000],
  debito: [0, 1000],
  nmPct: [0, 100],
  polCima: [1, 1000],
  polBaixo: [1, 1000],
  // Small injectors on a nitromethane blower ask for seconds.
  injMap: [0, 10_000],
  injRpm: [-100, 500],
  injVtec: [-100, 500],
  lamAlvo: [0.2, 3],
  compTemp: [-100, 500],
};

/** Cells of the longest list of a tune. */
const CELULAS = 14;

/** How the player's notice names a setting; n counts the cells of a list from 1. */
export const NOME_ACERTO: Record<string, string | ((n: number) => string)> = {
  final: "a relação final (coroa)",
  psi: "a pressão do pneu",
  limiter: "o corte de giro",
  shift: "a shift light",
  twostep: "o 2-step",
  largada: "a rotação de largada",
  rampa: "a regulagem da embreagem",
  ponto: "o ponto de ignição",
  gic: "o gicleur",
  ar: "o ar do carburador",
  ponto2s: "o ponto do 2-step",
  parafuso: "a mola da wastegate",
  suspD: "a suspensão",
  suspT: "a suspensão",
  rampaBoost: "a rampa de pressão",
  tc: "o controle de tração",
  lastro: "o lastro",
  gearsComp: (n) => `a relação da ${n}ª marcha`,
  gears: (n) => `a relação da ${n}ª marcha`,
  boostGear: (n) => `a pressão da ${n}ª marcha`,
  ignGear: (n) => `o ponto da ${n}ª marcha`,
  injMap: "o mapa de injeção",
  injRpm: "o mapa de injeção",
  injVtec: "o mapa de injeção",
  lamAlvo: "o mapa de lambda",
  ignMap: "o mapa de ignição",
  ignRpm: "o mapa de ignição",
  cx: "as relações do câmbio",
};

const OUTRO_ACERTO = "um ajuste do acerto";

const falta = (v: unknown): boolean => v === undefined || v === null;

/** A number that this setting can have; settings of nested records have no limits here. */
function serve(chave: string | undefined, v: unknown): v is number {
  if (!ehNumero(v)) return false;
  if (chave === undefined || !Object.hasOwn(LIMITES, chave)) return true;
  const [min, max] = LIMITES[chave];
  return v >= min && v <= max;
}

const registro = (v: unknown): v is Registro => typeof v === "object" && v !== null;
const listaDeNumeros = (v: unknown): v is unknown[] => Array.isArray(v) && v.some((c) => typeof c === "number");

/** Something else stands where a number belongs, or where a list of them does: edited files hold words there. */
const foraDoTipo = (chave: string, v: unknown): boolean =>
  OPCIONAIS.includes(chave)
    ? !falta(v) && typeof v !== "number"
    : LISTAS.includes(chave) && !(listaDeNumeros(v) && v.length <= CELULAS);

function sao(v: unknown, chave?: string): boolean {
  if (typeof v === "number") return serve(chave, v);
  if (listaDeNumeros(v)) return v.every((c) => serve(chave, c));
  if (Array.isArray(v)) return true;
  return !registro(v) || Object.values(v).every((x) => sao(x));
}

/** Repairs one tune against the factory's and remembers, by name, what it touched. */
class Reparo {
  readonly nomes = new Set<string>();

  anota(ajuste: string, posicao = 0): void {
    const nome = linha(NOME_ACERTO, ajuste) ?? OUTRO_ACERTO;
    this.nomes.add(typeof nome === "function" ? nome(posicao + 1) : nome);
  }

  essenciais(t: Registro, fabrica: Registro): void {
    for (const chave of ESSENCIAIS) {
      if (typeof t[chave] === "number" || !ehNumero(fabrica[chave])) continue;
      t[chave] = fabrica[chave];
      this.anota(chave);
    }
  }

  /** `dentroDe`: the setting of the tune that holds this record; its findings are named after it. */
  percorre(o: Registro, fabrica: Registro, dentroDe?: string): void {
    for (const chave of Object.keys(o)) {
      const v = o[chave];
      const deFabrica = fabrica[chave];
      const ajuste = dentroDe ?? chave;
      const comLimites = dentroDe ? undefined : chave;
      if ((typeof v === "number" && !serve(comLimites, v)) || (!dentroDe && foraDoTipo(chave, v))) {
        if (ehNumero(deFabrica) || listaDeNumeros(deFabrica)) o[chave] = deFabrica;
        else delete o[chave];
        this.anota(ajuste);
      } else if (listaDeNumeros(v)) {
        this.lista(v, Array.isArray(deFabrica) ? deFabrica : [], comLimites, (i) =>
          this.anota(ajuste, dentroDe ? 0 : i),
        );
      } else if (registro(v)) {
        this.percorre(v, registro(deFabrica) ? deFabrica : {}, ajuste);
      }
    }
  }

  private lista(celulas: unknown[], fabrica: unknown[], chave: string | undefined, anota: (i: number) => void): void {
    const boa = (c: unknown): c is number => serve(chave, c);
    for (let i = 0; i < celulas.length; i++) {
      if (boa(celulas[i])) continue;
      celulas[i] = [fabrica[i], celulas[i - 1], celulas[i + 1], ...celulas].find(boa) ?? 0;
      anota(i);
    }
  }
}

function ajustesDeFabrica(car: string, b: Build | null | undefined): Registro {
  try {
    const build = b ?? defaultBuild(car);
    return defaultTune(car, build) as unknown as Registro;
  } catch {
    return {};
  }
}

/** Lists that older games or damaged ones lack; maps go with the parts that they were written for. */
function completaListas(t: Registro, fabrica: () => Registro): void {
  const faltam = LISTAS.filter((chave) => falta(t[chave]));
  if (!faltam.length) return;
  const deFabrica = fabrica();
  for (const chave of faltam) if (deFabrica[chave]) t[chave] = deFabrica[chave];
  if (faltam.some((chave) => MAPAS.includes(chave)) && deFabrica["sig"]) t["sig"] = deFabrica["sig"];
}

function repara(car: string, b: Build | null | undefined, t: Tune): string[] | null {
  const ajustes = t as unknown as Registro;
  const completo = ESSENCIAIS.every((chave) => typeof ajustes[chave] === "number");
  const certo = (chave: string): boolean => !foraDoTipo(chave, ajustes[chave]) && sao(ajustes[chave], chave);
  if (completo && Object.keys(ajustes).every(certo)) return null;

  const fabrica = ajustesDeFabrica(car, b);
  const reparo = new Reparo();
  reparo.essenciais(ajustes, fabrica);
  reparo.percorre(ajustes, fabrica);
  if (!reparo.nomes.size) return null;
  const nomes = [...reparo.nomes];
  ganchos.acertoReparado?.(car, t, nomes);
  return nomes;
}

/** Carries a map of fewer points on along its last slope. */
function completaMapa(mapa: number[] | undefined, [min, max]: Limites): void {
  if (!mapa?.length) return;
  for (let n = mapa.length; n < MAP_PTS.length; n++) {
    const inclinacao = n < 2 ? 0 : (mapa[n - 1] - mapa[n - 2]) / (MAP_PTS[n - 1] - MAP_PTS[n - 2]);
    const v = mapa[n - 1] + inclinacao * (MAP_PTS[n] - MAP_PTS[n - 1]);
    mapa.push(arredonda(clamp(v, min, max), 2));
  }
}

/**
 * Puts back what a tune cannot run without and every number that is none or that no engine could be set to, and
 * completes short maps. Returns the names of the repaired settings, or null when the tune was sound.
 */
export function limpaAcerto(car: string, b: Build | null | undefined, t: Tune | null | undefined): string[] | null {
  if (!t || !CARS[car]) return null;
  const nomes = repara(car, b, t);
  completaListas(t as unknown as Registro, () => ajustesDeFabrica(car, b));
  for (const mapa of ["injMap", "ignMap", "lamAlvo"] as const) completaMapa(t[mapa], LIMITES[mapa]);
  return nomes;
}
