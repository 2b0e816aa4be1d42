import { G } from "../units";
import { AWD } from "../../catalogue";
import { clamp } from "../../core";
import { potencia, seno } from "../exact-math";
import { atraso, novoAtraso } from "../step-math";
import { passoCorpo } from "./body-motion";
import { transmite } from "./clutch";
import { LEN, SIXTY } from "./distances";
import { transfBarraFwd } from "./front-bar";
import { riscoCaixa } from "./gearbox-damage";
import type { EntradaSim, Sim } from "./record";
import { velocidadeEstragada } from "./speed-guard";
import { curvaPneu } from "./tyre-grip";
import { empinadaNoChao, passoEmpinada } from "./wheelie";
import { EMPINA, LIM_PX } from "./wheelie-tables";
import { PASSO } from "./working";

/** Half the density of air, kg/m³. */
const AR = 0.6;
/** Rolling resistance, car weights. */
const ROLAGEM = 0.012;
/** Most that the rear axle of a rear-drive car carries, car weights. */
export const TETO_EIXO_T = 2;
const RAIO_DIANTEIRO = 0.287;
const dissipa = novoAtraso();

/** The road side of a step: from the torque at the flywheel to the motion of the car. */
export function passoChassi(s: Sim, input: EntradaSim): void {
  PASSO.brake = input.brake ?? 0;
  forcasDaPista(s);
  PASSO.ww0 = s.ww;
  transmite(s, input);
  if (PASSO.Tin > s.picoCx) s.picoCx = PASSO.Tin;
  if (s.jogador && s.cx.nm > 0 && PASSO.Tin > s.cx.nm && PASSO.pedal > 0.3 && !s.broke)
    riscoCaixa(s, PASSO.dt, PASSO.Tin);
  // A stopped wheel cannot push harder than the torque on it.
  if (s.ww === 0 && PASSO.Fx > 0)
    PASSO.Fx = Math.min(PASSO.Fx, Math.max(0, (PASSO.Troda + (PASSO.I * PASSO.ww0) / PASSO.dt) / s.r));
  move(s);
  passoCorpo(s);
  anota(s);
}

/** What pushes the car and what holds it back. */
function forcasDaPista(s: Sim): void {
  PASSO.peso = s.mass * G;
  transfereCarga(s);
  if (s.rwd && !s.awd) levantaFrente(s);
  cargaMotriz(s);
  forcaDosPneus(s);
  perdeTracao(s);
  abreParaquedas(s);
  resistencia(s);
}

function move(s: Sim): void {
  const { dt, dir } = PASSO;
  const vAntes = s.v;
  const acc = s.rolo
    ? (PASSO.Fx - PASSO.arrasto) / s.rolo.m
    : (PASSO.Fx - PASSO.arrasto - ROLAGEM * s.reboqueKg * G) / (s.mass + s.reboqueKg);
  s.a += (acc - s.a) * Math.min(1, 30 * dt);
  s.v = Math.max(0, s.v + acc * dt);
  if (!Number.isFinite(s.v)) velocidadeEstragada(s, vAntes, acc);
  s.x += dir * s.v * dt;
  if (dir > 0 && s.v > s.vmax) s.vmax = s.v;
  s.wheelAng += dir * s.ww * dt;
  s.frontAng += ((dir * s.v) / RAIO_DIANTEIRO) * dt;
}

/** What the run leaves on the record: wear, lights, readings and times. */
function anota(s: Sim): void {
  desgasta(s);
  apagaLuzes(s);
  copiaLeitura(s);
  marcaTempos(s);
}

/** Load moved to the rear by the acceleration of the last step, N. */
function transfereCarga(s: Sim): void {
  const alvo = s.rolo ? 0 : PASSO.dir * s.a * s.kCarga;
  s.carga += (alvo - s.carga) * Math.min(1, PASSO.dt / s.susp.tau);
  PASSO.transfer = s.barraF ? transfBarraFwd(s, s.carga, PASSO.peso) : s.carga;
}

/** The front of a rear-drive car floats on its suspension; beyond the wheelie height the whole car turns. */
function levantaFrente(s: Sim): void {
  const { dt } = PASSO;
  const sobra = (PASSO.transfer * 1.1 * s.susp.empina) / (PASSO.peso * s.frente + s.aeroF);
  const quer = clamp((sobra - 0.5) * 40, 0, 16);
  const solta = !s.barra && EMPINA.ligado;
  s.barHit = s.barra ? Math.max(0, quer - s.barCap) : 0;
  if (solta && (quer > LIM_PX || (s.emp !== null && s.emp.ang > 0))) passoEmpinada(s, dt, sobra);
  else {
    const teto = s.barra ? s.barCap : solta ? LIM_PX : 16;
    s.wheelie += (Math.min(quer, teto) - s.wheelie) * Math.min(1, 8 * dt);
    if (s.emp) empinadaNoChao(s, dt);
  }
  if (s.wheelie > s.whMax) s.whMax = s.wheelie;
}

/** Load on the driven tyres, downforce included, N. */
function cargaMotriz(s: Sim): void {
  if (s.rolo) {
    PASSO.Ndrv = s.rolo.N;
    return;
  }
  const { peso, transfer } = PASSO;
  const frente = peso * s.frente;
  const tras = peso - frente;
  let N: number;
  if (s.awd) {
    const puxa = Math.min(Math.max(frente - transfer, 0) / AWD.frente, (tras + transfer) / (1 - AWD.frente));
    N = Math.max(puxa, 0.25 * peso);
  } else if (s.rwd) N = Math.min(Math.max(tras + 1.1 * transfer, 1), TETO_EIXO_T * peso);
  else N = Math.max(frente - transfer, 0.25 * peso);
  if (s.aero) N += pressaoDoAr(s);
  if (s.barHit > 0) N *= 1 - Math.min(0.14, 0.016 * s.barHit);
  if (s.emp?.raspa) N *= 1 - EMPINA.raspaPeso;
  PASSO.Ndrv = N;
}

/** Downforce of body and zoomie exhausts; returns the rear axle's, N. */
function pressaoDoAr(s: Sim): number {
  const aero = s.aero!;
  const q = AR * s.v * s.v;
  const empurra = (aero.zoom * Math.max(0, s.lastT * s.we)) / 1000;
  s.aeroT = q * aero.clT + aero.zoomT * empurra;
  s.aeroF = q * aero.clF + (1 - aero.zoomT) * empurra;
  return s.aeroT;
}

/** Grip falls slightly as the load grows. */
const forcaDoEixo = (mu: number, N: number, N0: number, curva: number): number =>
  mu * potencia(Math.max(N, 1) / N0, -0.04) * N * curva;

/** The soft sidewall wraps up and bites during the first second after the launch. */
const bonusDoFlanco = (s: Sim): number =>
  s.launched && s.sinceLaunch < 1 ? 1 + 0.06 * s.flancoF * (1 - s.sinceLaunch) : 1;

function forcaDosPneus(s: Sim): void {
  const vRoda = s.ww * s.r;
  s.slip = s.v < 0.3 && vRoda < 0.3 ? 0 : (vRoda - s.v) / Math.max(s.v, 1.2);
  PASSO.Fx =
    s.eixoL && !s.rolo
      ? forcaAwdEixos(s, PASSO.peso, PASSO.transfer, s.slip)
      : forcaDoEixo(s.mu, PASSO.Ndrv, s.N0, curvaPneu(s.tire, s.slip)) * bonusDoFlanco(s);
}

/** Tyre force of a four-wheel-drive car with two compounds: the axle that grips less decides. */
export function forcaAwdEixos(s: Sim, mg: number, transfer: number, slip: number): number {
  const L = s.eixoL!;
  const frente = mg * s.frente;
  const Nf = Math.max(frente - transfer, 0) / AWD.frente;
  const Nt = (mg - frente + transfer) / (1 - AWD.frente);
  const curva = curvaPneu(s.tire, slip);
  const FT = forcaDoEixo(s.mu, s.rwd ? Nt : Nf, s.N0, curva);
  const FL = forcaDoEixo(L.mu, s.rwd ? Nf : Nt, s.N0, curvaPneu(L.tire, slip));
  const piso = forcaDoEixo(s.mu, 0.25 * mg, s.N0, curva);
  const menor = Math.abs(FT) <= Math.abs(FL) ? FT : FL;
  return (Math.abs(menor) >= Math.abs(piso) ? menor : piso) * bonusDoFlanco(s);
}

/** Launch shock, a front-drive bar that lifts the rear at speed, and a nose in the air cost traction. */
function perdeTracao(s: Sim): void {
  if (s.launched && s.sinceLaunch < 0.7 && s.susp.choque > 0) {
    PASSO.Fx *= 1 - s.susp.choque * seno((Math.PI * s.sinceLaunch) / 0.7);
  }
  if (s.barraF && s.barraF.cm > 0) {
    const { solto } = EMPINA.fwd;
    if (s.v > solto[0]) PASSO.Fx *= 1 - Math.min(0.1, (solto[1] * (s.v - solto[0])) / 30) * s.barraF.soltoK;
  }
  if (s.wheelie > 9) PASSO.Fx *= 1 - 0.006 * (Math.min(s.wheelie, 16) - 9);
}

const chegada = (s: Sim): number => s.dist || LEN;

function abreParaquedas(s: Sim): void {
  if (s.para > 0 && s.x > chegada(s) && (s.chuteOn || s.autoChute) && s.v > 4) {
    s.chute = Math.min(1, s.chute + PASSO.dt / 0.55);
  }
}

/** Everything that holds the car back, N. */
function resistencia(s: Sim): void {
  const { v, rolo, susp } = s;
  const freia = v > 0.05 ? PASSO.brake : 0;
  if (rolo) {
    PASSO.arrasto = rolo.atrito + rolo.k2 * v * v + freia * rolo.freio;
    return;
  }
  const cda = s.cda * susp.cdaF * (1 + 0.005 * susp.altMed) + s.para * s.chute;
  let F = AR * cda * v * v + (ROLAGEM + (s.pn ? s.pn.rol : 0)) * PASSO.peso;
  if (s.emp) F += s.emp.arrasto;
  if (s.barraF) F += s.barraF.arrasto;
  PASSO.arrasto = F + freia * PASSO.peso * 0.85 * (s.barraF && s.barraF.cm > 0 ? EMPINA.fwd.freio : 1);
}

/** Smoke, and what the race turns into tyre and clutch wear. */
function desgasta(s: Sim): void {
  const { dt } = PASSO;
  const fumaca = s.slip > 0.18 && s.v < 40 ? Math.min(s.slip, 1.2) : 0;
  s.smoke = Math.max(s.smoke * (1 - atraso(dissipa, dt * 3)), fumaca);
  if (s.slip > 0.15) s.patinou += dt * Math.min(s.slip, 1.5);
  if (!s.locked && s.launched && !s.cx.conv) s.gasto += (dt * Math.abs(s.we - s.ww * PASSO.g)) / 100;
}

function apagaLuzes(s: Sim): void {
  const { dt } = PASSO;
  if (s.flame > 0) s.flame = Math.max(0, s.flame - dt);
  if (s.knockFlash > 0) s.knockFlash = Math.max(0, s.knockFlash - dt);
  if (s.leanFlash > 0) s.leanFlash = Math.max(0, s.leanFlash - dt);
  if (s.pobreBomba > 0) s.pobreBomba = Math.max(0, s.pobreBomba - dt);
  if (s.bov > 0) s.bov = Math.max(0, s.bov - dt);
}

/** The engine as the instruments show it. */
function copiaLeitura(s: Sim): void {
  const { res } = PASSO;
  s.lastT = PASSO.Te;
  s.lam = res.lam;
  s.duty = res.duty;
  s.ms = res.ms;
  s.adv = res.adv;
  s.malha = res.malha;
  s.knockNow = res.knock;
  s.comp = res.comp;
  s.lamAlvo = res.alvo;
  s.pontoClima = res.pontoClima;
  s.Troda = PASSO.Troda;
  s.Fpneu = PASSO.Fx;
}

function marca(s: Sim, tempo: "t60" | "t100" | "t201" | "tFim", velocidade?: "v100" | "v201" | "vFim"): void {
  s[tempo] = s.time;
  if (velocidade) s[velocidade] = s.v;
}

/** Each mark is taken once; a blown tyre or a broken front ends the run without a time. */
function marcaTempos(s: Sim): void {
  const { x } = s;
  if (s.t60 === null && x >= SIXTY) marca(s, "t60");
  if (s.t100 === null && x >= 100) marca(s, "t100", "v100");
  if (s.pn?.semTempo || s.emp?.semTempo) return;
  if (s.t201 === null && x >= LEN) marca(s, "t201", "v201");
  if (s.tFim === null && x >= chegada(s)) marca(s, "tFim", "vFim");
}
