import { CARS, tracaoRanking } from "../../catalogue";
import { type Categoria, ET_MAX, ET_MIN, type PassadaEnviada } from "../../contract";
import { arredonda, clamp, modeloDe, type Race, RQ_CONFIG, S } from "../../core";
import { cvLimite } from "../../race";
import { categoriaDe, CV_MAX_201 } from "../../rules";
import { buildOf, chaveDif, tuneOf } from "../../save";
import { massaEixos, peakPower, type Sim } from "../../sim";
import { apelido, numero } from "../account/profile";
import { resumoBuild } from "../summary/write-summary";
import { entradasDe } from "./driver-inputs";
import { FANTASMAS } from "./ghost-trace";

const tenta = <T>(faz: () => T): T | null => {
  try {
    return faz();
  } catch {
    return null;
  }
};

/** The time over the distance of a run, s. */
export const tempoDe = ({ t201, tFim }: Sim, dist: 201 | 402): number | null => (dist === 402 ? tFim : t201) ?? null;

export const kmh = (ms: number): number => arredonda(clamp(ms * 3.6, 0, 599), 1);

const pesoDe = (id: string): number =>
  tenta(() => Math.round(massaEixos(id, buildOf(id), tuneOf(id)).total)) || CARS[id].massa || 1_000;

/** What rankings and championships both keep of a run, its car and its ghost; null when there is nothing to replay. */
export function passadaComum(R: Race, s: Sim, dist: 201 | 402) {
  const id = S.cur;
  const b = buildOf(id);
  const fantasma = FANTASMAS.tracoDaPassada(R);
  const et = arredonda(tempoDe(s, dist) ?? 0, 3);
  if (!fantasma || !(et > 0)) return null;
  const t60 = arredonda(s.t60 ?? 0, 3);
  return {
    carro: modeloDe(id),
    pintura: b.paint?.slice(0, 40) || null,
    et,
    sessenta: t60 >= 0.5 && t60 <= 10 ? t60 : null,
    peso: Math.round(clamp(pesoDe(id), 200, 5_000)),
    build: resumoBuild(id, b),
    fantasma,
    versao: (RQ_CONFIG.versao ?? "").slice(0, 20),
    distancia: dist,
    // The car as it drove: the server asks the same one.
    categoria: (tenta(() => categoriaDe(id, s.b, s.t)?.cod) ?? null) as Categoria | null,
    ...entradasDe(s),
  };
}

/** What the engine gives; a car that may run 201 m isn't published above what its rule allows. */
function potencia(id: string): number | null {
  const [b, t] = [buildOf(id), tuneOf(id)];
  const medida = (): number => Math.max(0, ...(S.puxada[id] ?? []).map((p) => p.cv));
  const cv = Math.round(tenta(() => peakPower(id, b, t).cv) ?? medida()) || 0;
  const daRegra = cv > CV_MAX_201 ? (tenta(() => cvLimite(id, b, t)) ?? 0) : 0;
  return clamp(daRegra > 0 && daRegra <= CV_MAX_201 ? daRegra : cv, 0, 5_000) || null;
}

const CARRO = /^[a-z0-9_]{1,32}$/;

/** The run that the player has just finished, as the times ranking takes it. */
export function montaPassada(R: Race, s: Sim, rt: number, dist: 201 | 402): PassadaEnviada | null {
  const comum = passadaComum(R, s, dist);
  if (!comum || !CARRO.test(comum.carro) || comum.et < ET_MIN || comum.et > ET_MAX) return null;
  const id = S.cur;
  const b = buildOf(id);
  return {
    ...comum,
    apelido: apelido(),
    numero: numero(),
    local: R.local,
    rt: arredonda(clamp(rt, -1, 5), 3),
    vel: kmh((dist === 402 && s.vFim) || s.vmax),
    cv: potencia(id),
    tracao: tracaoRanking(id, b),
    turbo: !!b.turbo && b.turbo !== "none",
    dificuldade: chaveDif(),
  };
}
