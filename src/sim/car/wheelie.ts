import { G } from "../units";
import { defaultBuild, type Modelo } from "../../catalogue";
import { arredonda, clamp, linha, modeloDe, MAN, carMetaKey } from "../../core";
import { arcoTangente, cosseno, quadrado, seno } from "../exact-math";
import type { AvisoEmpinada, Emp, Sim } from "./record";
import { EMPINA, LIM_PX } from "./wheelie-tables";

const RAD_POR_GRAU = Math.PI / 180;
/** Seconds that the car shakes after a landing. */
const TREME = 0.35;
/** Speed of the front wheel from which a landing is told, m/s. */
const POUSO_OUVIDO = 0.25;

/** Pitch at which the rear bumper touches the road, degrees: measured, else read from the art of the factory car. */
export function batenteDe(id: string): number {
  const modelo = modeloDe(id);
  const medido = linha(EMPINA.batente, modelo);
  if (medido !== undefined) return medido;
  try {
    const roda = MAN?.cars?.[carMetaKey(modelo, defaultBuild(modelo))]?.wheels.find((w) => w.pos === "r");
    if (!roda) return EMPINA.batentePadrao;
    const graus = arcoTangente((0.95 * roda.r) / Math.max(8, roda.cx)) / RAD_POR_GRAU;
    return Number.isFinite(graus) ? arredonda(clamp(graus, 12, 34), 1) : EMPINA.batentePadrao;
  } catch {
    return EMPINA.batentePadrao;
  }
}

/** The wheelie record of a car, made on the first call. */
export function empDe(s: Sim, c: Modelo = s.c): Emp {
  if (s.emp) return s.emp;
  const b = Math.max(0.4, c.ent * clamp(s.frente, 0.2, 0.85));
  const h = Math.max(0.25, c.cg * (s.susp?.cg ?? 1));
  const batente = batenteDe(s.id);
  s.emp = {
    ang: 0,
    vel: 0,
    kG: (G * b) / (b * b + h * h + quadrado(EMPINA.giro * c.ent)),
    bh: b / h,
    L: c.ent * 100 * EMPINA.pxCm,
    ent: c.ent,
    batente,
    batRad: batente * RAD_POR_GRAU,
    raspa: false,
    raspou: false,
    bateuT: 0,
    pancada: 0,
    empenou: false,
    quebrou: false,
    semTempo: false,
    rol: 0,
    arrasto: 0,
    avisos: [],
    contouQ: false,
    contouE: false,
    contouR: false,
  };
  return s.emp;
}

const avisa = (emp: Emp, aviso: AvisoEmpinada): void => {
  emp.avisos.push(aviso);
};

/** Bent front suspension: the car drags a little and grips less, also once the tyres' pressure is worked in anew. */
export function desalinha(s: Sim): void {
  const { mu } = EMPINA.desalinhado;
  s.mu *= mu;
  if (s.pn) s.pn.muBase *= mu;
}

/** The car's front is at or under the wheelie height. */
export function empinadaNoChao(s: Sim, dt: number): void {
  const emp = s.emp;
  if (!emp) return;
  emp.raspa = false;
  emp.bateuT = Math.max(0, emp.bateuT - dt);
  emp.arrasto = emp.rol * s.mass * G;
}

/** One step of a car that turns about its rear axle; `sobra` is the share of the front load that is lifted. */
export function passoEmpinada(s: Sim, dt: number, sobra: number, c: Modelo = s.c): void {
  const emp = empDe(s, c);
  if (emp.ang <= 0 && s.wheelie < LIM_PX - 0.12) {
    s.wheelie += (LIM_PX - s.wheelie) * Math.min(1, 8 * dt);
    empinadaNoChao(s, dt);
    return;
  }
  const sig = sobra / EMPINA.sobraLim;
  const cos = cosseno(emp.ang);
  const sin = seno(emp.ang);
  emp.vel += emp.kG * (sig * (cos + emp.bh * sin) - (cos - sin / emp.bh)) * dt;
  emp.ang += emp.vel * dt;

  emp.raspa = emp.ang >= emp.batRad;
  if (emp.raspa) {
    emp.ang = emp.batRad;
    emp.vel = Math.min(0, emp.vel);
    if (!emp.raspou) {
      emp.raspou = true;
      avisa(emp, "raspa");
    }
  }
  if (emp.ang <= 0) {
    pousa(s, emp, Math.max(0, -emp.vel) * c.ent);
    emp.ang = 0;
    emp.vel = 0;
  }

  const subida = seno(emp.ang);
  s.wheelie = LIM_PX + emp.L * subida;
  emp.bateuT = Math.max(0, emp.bateuT - dt);
  emp.arrasto =
    0.5 * 1.2 * c.cda * EMPINA.kAr * subida * s.v * s.v + ((emp.raspa ? EMPINA.raspaAtrito : 0) + emp.rol) * s.mass * G;
  if (Number.isFinite(emp.ang) && Number.isFinite(emp.vel)) return;
  emp.ang = 0;
  emp.vel = 0;
  emp.arrasto = 0;
  s.wheelie = LIM_PX;
}

/** The front wheels touch down at `vz` m/s. Only the player's car takes damage. */
export function pousa(s: Sim, emp: Emp, vz: number): void {
  const { pouso, quebrado, desalinhado } = EMPINA;
  emp.pancada = clamp(vz / pouso.quebra, 0, 1);
  emp.bateuT = TREME;
  if (vz > POUSO_OUVIDO) avisa(emp, "pouso");
  if (!s.jogador) return;
  if (vz >= pouso.quebra && !emp.quebrou) {
    emp.quebrou = true;
    emp.rol = quebrado.rol;
    avisa(emp, "quebrou");
    if (s.launched && !(s.dist > 0 && s.x >= s.dist)) emp.semTempo = true;
  } else if (vz >= pouso.pancada && !emp.quebrou && !emp.empenou) {
    emp.empenou = true;
    emp.rol = Math.max(emp.rol, desalinhado.rol);
    desalinha(s);
    avisa(emp, "empenou");
  }
}

/** Highest front lift of the run, cm. */
export const empinadaMaxCm = (s: Sim | null | undefined): number =>
  s ? arredonda((s.whMax || 0) / EMPINA.pxCm, 1) : 0;

/** A front that high, art px, is beyond the limit, and not just at it. */
export const acimaDoLimite = (px: number): boolean => px > LIM_PX + 0.05;

/** The car lifted its front beyond the limit without a rear wheelie bar. */
export const empinouSemBarra = (s: Sim | null | undefined): boolean =>
  EMPINA.ligado && !!s && !s.barra && acimaDoLimite(s.whMax);
