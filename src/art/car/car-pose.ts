import { alturaCarro, CURSO_EXT_F } from "./drawn-car";
import { type ArteDoCarro, CARS, diamSerie, idArte, type RodaDoCarro, wheelSet } from "../../catalogue";
import { type Build, clamp, type EstadoDesenho, ganchos, porBuild } from "../../core";
import type { Tela } from "../../platform";
import { arcosDe } from "../wheels/arches";
import { cabeDescer } from "../wheels/body-underside";
import type { DanoPneu, FormaDoPneu } from "../wheels/tyre-forms";
import { type FolhaDeRoda, rodaSprite } from "../wheels/wheel-sprite";
import { PPM } from "../../shell";
import { batenteDe } from "../../sim";
import { arteDe } from "../art-records";
import { corpoCarro } from "./body-sprite";
import { arriaFrente, type Batente, batenteEmpinada, type FrenteArriada } from "./bump-stop";
import type { PneuVisto } from "./car-state";
import { pousou, quiqueEmpinada } from "./landing";
import { acertoDe } from "./saved-car";
import { type DanoEmpina, danoEmpinaVis } from "./wheelie-damage";
import { type BarraFwd, barraAVista, barraFwdVis } from "../bolt-ons/wheelie-bar";

/** Scene units in a centimetre, and the wheelie limit of a caller that tells none, cm. */
const PX_CM = 0.6;
const LIMITE_CM = 20;
/** So near to the bump stop the bumper scrapes, rad. */
const ENCOSTA = 0.005;
const RAD = Math.PI / 180;

/** One wheel with its sheet of frames and the tyre's present shape. */
export interface RodaEmCena {
  roda: RodaDoCarro;
  folha: FolhaDeRoda;
  pneu: PneuVisto | null;
  forma: FormaDoPneu | null;
  /** Change of the hub's height by the tyre. */
  dz: number;
}

/** Everything of a car that is on screen in this frame, scene units. */
export interface CarroEmCena {
  /** The car itself, and the art that its body wears. */
  id: string;
  arteId: string;
  b: Build;
  st: EstadoDesenho;
  /** Left edge of the art, and the road. */
  ox: number;
  chao: number;
  meta: ArteDoCarro;
  corpo: Tela;
  /** The body with its arches cut, and the wells behind the wheels. */
  lata: Tela;
  caixa: Tela;
  tras: RodaEmCena;
  frente: RodaEmCena;
  wb: number;
  barraFwd: BarraFwd | null;
  /** Lift of the rear wheels by a front-drive wheelie bar. */
  trasAlt: number;
  /** Rise of the body at the rear axle. */
  hR: number;
  /** Wheelie: angle, lift and shift of the front wheel, the bumper scrapes and where. */
  tE: number;
  levW: number;
  dxF: number;
  raspa: boolean;
  batente: Batente | null;
  dano: DanoEmpina | null;
  danoPneu: DanoPneu | null;
  arriada: FrenteArriada | null;
  /** Squash of the front tyre as it lands, 0..1. */
  amassa: number;
  /** Pivot on screen and rotation of the body. */
  ax: number;
  ay: number;
  rot: number;
}

/** The car lives: it moves by itself instead of standing for a picture. */
export const vivo = (st: EstadoDesenho): boolean => st.v !== undefined && !st.estatico;

function rodaEmCena(id: string, b: Build, st: EstadoDesenho, roda: RodaDoCarro, folha: FolhaDeRoda): RodaEmCena {
  const lado = roda.pos;
  const estados = "pneus" in st ? st.pneus : st.estatico ? null : ganchos.pneusParadosVis?.(id, b);
  const pneu = estados?.[lado] ?? (estados ? null : ganchos.pneuPadraoVis?.(roda.tire)) ?? null;
  const forma = ganchos.geoPneuVis?.(folha, pneu) ?? null;
  return { roda, folha, pneu, forma, dz: forma?.dz ?? 0 };
}

/** Wheelie beyond the suspension's travel turns the body about its rear axle, as far as the bumper lets it. */
function anguloDaEmpinada(c: Pick<CarroEmCena, "id" | "arteId" | "b" | "st" | "corpo" | "wb" | "hR">) {
  const { id, arteId, b, st, corpo, wb, hR } = c;
  const { empina, wheelie: wh = 0 } = st;
  const limite = (empina?.limite && empina.limite > 0 ? empina.limite : LIMITE_CM) * PX_CM;
  const entreEixos = (CARS[arteId]?.ent ?? 0) * PPM || wb;
  const a0 = Math.asin(clamp(Math.min(wh, limite) / wb, 0, 0.94));
  const gE = wh > limite ? Math.asin(Math.min(0.98, (wh - limite) / entreEixos)) : 0;
  const batente = gE > 0 || a0 > 0.07 ? batenteEmpinada(arteId, b, hR, corpo) : null;
  const tBat = batente ? batente.ang * RAD : 9;
  const doSim = empina?.batente && empina.batente > 0 ? empina.batente : batenteDe(id);
  // The simulation's stop and the art's differ a little: its range is stretched onto the drawn one.
  const s = gE > 0 && batente ? clamp((tBat - a0) / (doSim * RAD), 0.7, 1.4) : 1;
  const tE = Math.min(a0 + gE * s, tBat);
  return { tE, batente, raspa: !!batente && (tE >= tBat - ENCOSTA || empina?.fase === "raspa") };
}

/** Half a pixel of tremor at even odds; a still car never trembles. */
function tremor(st: EstadoDesenho, raspa: boolean): number {
  const cara = (): boolean => Math.random() < 0.5;
  if (st.tiro) return 0.5;
  if (raspa && (st.v === undefined || st.v > 0.5)) return cara() ? 0.5 : 0;
  return st.vib && cara() ? 0.5 * st.vib : 0;
}

/** Travel of the front suspension: it follows the body's pitch unless told. */
const cursoF = ({ zF, pitch = 0 }: EstadoDesenho): number => zF ?? 2.6 * pitch;

const alturaDeMontagem = porBuild((id, b) => alturaCarro(id, b, acertoDe(id, b)));

/** Lift of the body over both axles by tyre size, suspension travel and ride height, scene units. */
function alturaDoCorpo(c: Pick<CarroEmCena, "id" | "arteId" | "b" | "st" | "tras" | "frente">): [R: number, F: number] {
  const { id, arteId, b, st, tras, frente } = c;
  const { pitch = 0 } = st;
  const zR = st.zR ?? -pitch * (CARS[arteId]?.kind === "rwd" ? 1.3 : 0.6);
  const [aF, aT] = st.alt ?? alturaDeMontagem(id, b);
  const pxCm = (2 * tras.roda.r) / (diamSerie(arteId) / 10);
  return [tras.folha.Rt - tras.roda.r + zR + aT * pxCm, frente.folha.Rt - frente.roda.r + cursoF(st) + aF * pxCm];
}

/** A body that would touch the road holds its sagging tyres up. */
function seguraPneus(
  c: Pick<CarroEmCena, "corpo" | "meta" | "st" | "tras" | "frente" | "wb">,
  [R, F]: readonly [number, number],
): void {
  const { corpo, meta, st, tras, frente, wb } = c;
  const desce = (r: RodaEmCena): number => Math.max(0, -r.dz);
  if (!desce(tras) && !desce(frente)) return;
  const naFrente = F + (st.wheelie ?? 0);
  const k = cabeDescer(corpo, R, naFrente, desce(tras), desce(frente), tras.roda.cx, wb, meta.ground);
  for (const r of [tras, frente]) if (r.dz < 0 && k < 1) r.dz *= k;
}

/** Broken suspension lets the front down, and a landing makes it bounce, but never into the road. */
function frenteQueCede(c: Pick<CarroEmCena, "arteId" | "b" | "st" | "corpo" | "dano">, altura: number) {
  const { arteId, b, st, corpo, dano } = c;
  const { empina } = st;
  const arriada = dano?.susp === 2 ? arriaFrente(arteId, b, corpo) : null;
  const quique = vivo(st) && empina ? quiqueEmpinada(b, pousou(st) && !empina.quebrou, empina.pancada, st.t) : null;
  let hF = altura - (arriada?.desce ?? 0);
  if (quique?.z) {
    const fundo = quique.z < 0 ? arriaFrente(arteId, b, corpo).desce : 99;
    hF += Math.max(quique.z, Math.min(0, 1 - fundo - hF));
  }
  return { hF, arriada, amassa: quique?.amassa ?? 0 };
}

/** Puts a car together for one frame; null while part of its art isn't loaded. */
export function carroEmCena(id: string, b: Build, x: number, chao: number, st: EstadoDesenho): CarroEmCena | null {
  const arteId = idArte(id, b);
  const meta = arteDe(arteId, b);
  const corpo = corpoCarro(arteId, b, st.piloto ?? null);
  if (!meta || !corpo) return null;
  const [rr, ff] = wheelSet(arteId, b);
  const quadro = st.estatico ? 0 : undefined;
  const folhaR = rodaSprite(meta.model, rr, rr.rim, rr.tire, quadro);
  const folhaF = rodaSprite(meta.model, ff, ff.rim, ff.tire, quadro);
  if (!folhaR || !folhaF) return null;

  const wb = ff.cx - rr.cx;
  const tras = rodaEmCena(id, b, st, rr, folhaR);
  const frente = rodaEmCena(id, b, st, ff, folhaF);
  const carro = { id, arteId, b, st, meta, corpo, tras, frente, wb };
  const altura = alturaDoCorpo(carro);
  seguraPneus(carro, altura);

  const barraFwd = CARS[arteId]?.kind === "fwd" && barraAVista(b) ? barraFwdVis(arteId, b, st) : null;
  const trasAlt = barraFwd?.alt ?? 0;
  const hR = altura[0] + tras.dz + trasAlt;
  const { tE, batente, raspa } = anguloDaEmpinada({ ...carro, hR });
  // The front wheel hangs down before it leaves the road.
  const levE = wb * Math.sin(tE);
  const curso = Math.max(0, CURSO_EXT_F - Math.max(0, cursoF(st)));

  const dano = danoEmpinaVis(id, b, st);
  const { hF, arriada, amassa } = frenteQueCede({ ...carro, dano }, altura[1] + frente.dz);
  const { corpo: lata, caixa } = arcosDe(corpo, meta, [folhaR.Rt, folhaF.Rt], [folhaR.garra, folhaF.garra]);
  return {
    ...carro,
    ox: x,
    chao,
    lata,
    caixa,
    barraFwd,
    trasAlt,
    hR,
    tE,
    levW: levE - Math.min(levE, curso),
    dxF: -wb * (1 - Math.cos(tE)),
    raspa,
    batente,
    dano,
    danoPneu: ganchos.danosPneuVis?.(id, b, st) ?? null,
    arriada,
    amassa,
    ax: x + rr.cx,
    ay: chao - meta.ground + rr.cy - hR - tremor(st, raspa),
    rot: -(Math.atan2(hF - hR, wb) + tE),
  };
}
