import { ganchos, type Race } from "../../core";
import { OPC, Plataforma } from "../../platform";
import {
  corrida,
  pop,
  prepararCorrida,
  race,
  RAIO_LIVRE,
  type RivalNaCena,
  rivalCorrendo,
  soltaTeclas,
  tiraSair,
  tpsPedido,
} from "../../race";
import { renderUI } from "../../shell";
import { buzina } from "./horn";
import { esqueceRolagem, rolarEstado, VEL_ROLANDO, velRolando } from "./rolling-run";

declare module "../../core/records" {
  interface Race {
    /** Horns of a rolling start sounded so far, and the speed of both cars until they launch, m/s. */
    buzinas?: number;
    vRola?: number;
  }
}

const VERDE = "#43f08a";
const AMBAR = "#ffd27a";
const CINZA = "#a9a5bb";

/** s after the third horn at which a sleeping driver's car leaves by itself. */
const DORMIU = 2.5;

const RAIO_FRENTE = 0.287;

/** From the lobby into the rolling start. */
export function irRolando(): void {
  if (race?.fase !== "lobby") return;
  prepararCorrida("rolando");
  ganchos.somUi?.("engate");
  renderUI();
}

/** Sets the horns, and the car on its way: it crosses the line at the third one. */
export function iniciarRolando(R: Race): void {
  const h1 = 1 + 0.4 * Math.random();
  const h2 = h1 + 0.8 + 0.5 * Math.random();
  const h3 = h2 + 0.6 + 1.2 * Math.random();
  R.treeTimes = [h1, h2, h3, h3];
  R.clock = 0;
  R.tree = 2;
  R.buzinas = 0;
  R.vRola = corrida?.vRola ?? velRolando(R.s);
  if (corrida) esqueceRolagem(corrida);
  rolarEstado(R.s, R.vRola, -R.vRola * h3);
  soltaTeclas();
}

const AVISOS = ["PRIMEIRA BUZINA", "SEGUNDA BUZINA", "TERCEIRA BUZINA"];

function tocaBuzinas(R: Race): void {
  const [h1, h2, h3] = R.treeTimes!;
  const n = [h1, h2, h3].filter((h) => R.clock >= h).length;
  if (n <= R.buzinas!) return;
  R.buzinas = n;
  const valendo = n === 3;
  buzina(valendo);
  Plataforma.vibra(valendo ? "forte" : "leve");
  pop(AVISOS[n - 1], valendo ? VERDE : AMBAR);
  if (!valendo) return;
  R.greenAt = h3;
  R.tree = 6;
}

function rola(R: Race, dt: number): void {
  const { s } = R;
  s.x = R.vRola! * (R.clock - R.treeTimes![2]);
  s.v = R.vRola!;
  s.wheelAng += s.ww * dt;
  s.frontAng += (s.v / RAIO_FRENTE) * dt;
}

function comoSaiu(rt: number, dormiu: boolean): [texto: string, cor: string] {
  if (dormiu) return ["DORMIU NA BUZINA", CINZA];
  if (rt < 0.2) return ["REACAO PERFEITA", VERDE];
  return rt < 0.4 ? ["BOA SAIDA", AMBAR] : ["LARGOU DORMINDO", CINZA];
}

function larga(R: Race, dormiu: boolean): void {
  R.released = R.clock;
  R.s.launched = true;
  R.s.time = 0;
  if (R.greenAt === null) {
    R.foul = true;
    R.tree = 7;
    pop("QUEIMOU A LARGADA", "#ff3b30");
  } else pop(...comoSaiu(R.released - R.greenAt, dormiu));
  R.fase = "run";
  R.flash = 0.12;
  Plataforma.vibra("forte");
  if (OPC.tremor) R.tremor = 0.2;
  tiraSair();
}

/** One frame of the phase: the cars roll, and the first throttle launches. */
export function tickRolando(dt: number): void {
  const R = race;
  if (!R?.treeTimes) return;
  R.clock += dt;
  tocaBuzinas(R);
  rola(R, dt);
  const dormiu = R.greenAt !== null && R.clock - R.greenAt > DORMIU;
  if (tpsPedido() > 0 || dormiu) larga(R, dormiu);
}

/** The rival beside the player: at the same speed until its driver steps on it. */
export function posRivalRolando(R: Race): RivalNaCena {
  const rv = R.rival;
  if (!rv || !R.treeTimes || R.fase === "lobby") return { x: 0, st: {} };
  const [, , h3] = R.treeTimes;
  const t = R.clock - h3 - rv.rt;
  if (t >= 0) return rv.tr?.length ? rivalCorrendo(R, rv, t) : { x: 0, st: {} };
  const v = R.vRola || VEL_ROLANDO;
  const x = v * (R.clock - h3);
  return { x, v, st: { wheelAng: x / RAIO_LIVRE, frontAng: x / RAIO_LIVRE } };
}

const DICAS = [
  "Rolando a 60 km/h em 2ª, lado a lado. Pé leve: acelere só na TERCEIRA buzina.",
  "Primeira buzina… ainda não!",
  "Segunda buzina… pé encostado no acelerador.",
  "TERCEIRA BUZINA: ACELERA!",
];

export const textoRolando = (R: Race): string => DICAS[R.buzinas ?? 0];
