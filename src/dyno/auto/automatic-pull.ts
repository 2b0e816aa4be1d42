import { clamp, ganchos, milhar, fmt1, fmt2 } from "../../core";
import { Plataforma } from "../../platform";
import type { CarroDaBancada } from "../../save";
import { toast, uVel, vel } from "../../shell";
import { impedeCorrer } from "../../workshop";
import { dyno, paraDino, repousaDino } from "../live-state";
import { COR, monitor, telaoPequeno } from "./big-screen";
import { type VistaDino, varre, velocidadeEm } from "./dyno-view";
import { textoDaMeta } from "./mission-goal";
import { drawDyno, drawLambda } from "./power-chart";
import { kgfm, picoCv, picoT, pontoEm, type Puxada } from "./pull-points";
import type { Leitura } from "./readout";
import { guardaPuxada, type PuxadaGravada, puxadasAnteriores } from "./stored-pulls";
import { perdaRoda } from "../../sim";

/** ms from the start at which each phase ends. */
const FIM = { puxando: 2600, alivio: 4500, resultado: 6800, grafico: 7900 };
const RPM_INI = 1500;
/** Engine speed that the pull ends at. */
const LENTA = 950;
/** rpm under the limit from which the phone and the room shake harder. */
export const NO_CORTE = 180;

/** What the pull needs of its window. */
export interface MesaDaPuxada {
  leitura: Leitura;
  botoes: readonly HTMLButtonElement[];
  /** Fills the report: the figures alone, or everything. */
  relata(completo: boolean): void;
  abreRel(v: boolean): void;
}

/** Stores the pull that is shown, once. */
export function gravarPuxada(v: VistaDino): void {
  v.gravada ??= guardaPuxada(v.carro, v.pts);
}

function puxando(v: VistaDino, mesa: MesaDaPuxada, k: number): void {
  const rpm = RPM_INI + k * (v.lim - RPM_INI);
  const p = pontoEm(v.pts, rpm);
  Object.assign(dyno, { rpm, carga: 1, boost: p.boost, pt: p });
  const pressao = v.E.turbo ? ` · ${fmt2(p.boost)} bar` : "";
  const sub = `Puxando em 4ª · ${Math.round(vel(velocidadeEm(v, rpm)))} ${uVel()}${pressao}`;
  monitor(v.cv, { tit: `${milhar(Math.round(rpm))} rpm`, sub, k });
  mesa.leitura.mostra(p, rpm, "puxando");
}

function aliviando(v: VistaDino, mesa: MesaDaPuxada, u: number): void {
  const turbo = !!v.E.turbo;
  const rpm = LENTA + (v.lim - LENTA) * Math.exp(-3.2 * u);
  const estala = u < 0.45 && Math.random() < (turbo ? 0.12 : 0.3);
  const boost = turbo ? v.pkBoost * Math.exp(-9 * u) : 0;
  Object.assign(dyno, { rpm, carga: 0, boost, bov: turbo && u < 0.18 ? 1 : 0, corte: estala ? 1 : 0 });
  const [tit, sub] =
    u < 0.4
      ? ["ALIVIOU", turbo ? "Válvula de alívio espirrou · rolos desacelerando" : "Rolos desacelerando"]
      : ["CALCULANDO…", "Medindo a perda da transmissão na desaceleração"];
  monitor(v.cv, { tit, sub, k: u, cor: COR.azul });
  mesa.leitura.mostra(null, rpm, "alivio");
}

type ComPuxada = Pick<VistaDino, "pts" | "ef" | "E"> & Partial<Pick<VistaDino, "previsto" | "carro">>;

/** The power of a pull in large figures, and whether the engine ran rich or lean. */
function mostraPequeno(cv: HTMLCanvasElement, v: ComPuxada): void {
  const pk = picoCv(v.pts);
  const meta = v.carro && textoDaMeta({ carro: v.carro, pts: v.pts });
  const sub = v.previsto ? "Previsto: puxe para conferir" : (meta ?? `@ ${milhar(pk.rpm)} rpm`);
  const potencia = `${Math.round(pk.cv * v.ef)} cv na roda`;
  monitor(cv, { tit: v.previsto ? `≈ ${potencia}` : potencia, sub });
  drawLambda(cv, v.pts, v.E);
}

/** The peaks of a pull in large figures. */
export function mostraPicos(cv: HTMLCanvasElement, { pts, ef }: ComPuxada): void {
  const [pk, pt] = [picoCv(pts), picoT(pts)];
  monitor(cv, {
    tit: `${Math.round(pk.cv * ef)} cv na roda`,
    sub: `@ ${milhar(pk.rpm)} rpm · ≈ ${Math.round(pk.cv)} cv no motor (perda de ${perdaRoda(ef)}%)`,
    extra: [`${fmt1(kgfm(pt))} kgfm`, `torque máximo @ ${milhar(pt.rpm)} rpm`],
  });
}

/** The chart of a pull, up to an engine speed, over the ones before it. */
export const mostraCurva = (cv: HTMLCanvasElement, v: ComPuxada, ate = v.pts[v.pts.length - 1].rpm): void =>
  drawDyno(cv, v.pts, ate, puxadasAnteriores().slice(1), v.E, v.ef);

/** A finished pull on the big screen. */
export function mostraNoTelao(cv: HTMLCanvasElement, v: ComPuxada, ate?: number): void {
  if (telaoPequeno()) mostraPequeno(cv, v);
  else mostraCurva(cv, v, ate);
}

/** The pull that is being watched, as far as it has come. */
interface PuxadaNoAr {
  carro: CarroDaBancada;
  pts: Puxada;
  gravada: PuxadaGravada | null;
  inicio: number;
  noCorte: boolean;
}
let noAr: PuxadaNoAr | null = null;

/** Pulls the car on the bench in 4th gear, as it is watched: under load, rolling out, result, chart. */
export function puxar(v: VistaDino, mesa: MesaDaPuxada): void {
  const { carro } = v;
  if (v.emPuxada || v.manual || v.semMotor) return;
  const recusa = carro.cliente ? null : impedeCorrer(carro.id);
  if (recusa) {
    toast(recusa, "pe");
    return;
  }
  ganchos.montaAudio?.();
  repousaDino();
  dyno.fase = "puxando";
  Plataforma.vibra("leve");
  noAr = { carro, pts: varre(carro), gravada: null, inicio: performance.now(), noCorte: false };
  passaNoTelao(v, mesa, noAr);
}

/** A window that is drawn again, as when an answer arrives, goes on with the pull that was on its screen. */
export function continuaPuxada(v: VistaDino, mesa: MesaDaPuxada): void {
  if (dyno.anim === null) return;
  const { id, cliente } = v.carro;
  if (noAr && !v.manual && noAr.carro.id === id && noAr.carro.cliente === cliente) passaNoTelao(v, mesa, noAr);
  else paraDino();
}

function passaNoTelao(v: VistaDino, mesa: MesaDaPuxada, p: PuxadaNoAr): void {
  const { cv } = v;
  Object.assign(v, { pts: p.pts, gravada: p.gravada, emPuxada: true, previsto: false });
  mesa.abreRel(false);
  if (dyno.anim !== null) cancelAnimationFrame(dyno.anim);
  for (const b of mesa.botoes) {
    b.disabled = true;
    b.classList.remove("pisca");
  }
  let comResultado = false;

  const pula = (): void => {
    p.inicio = Math.min(p.inicio, performance.now() - FIM.grafico);
  };
  cv.addEventListener("click", pula);

  const termina = (): void => {
    dyno.anim = null;
    noAr = null;
    repousaDino();
    v.emPuxada = false;
    for (const b of mesa.botoes) b.disabled = false;
    cv.removeEventListener("click", pula);
  };

  const quadro = (): void => {
    if (!cv.isConnected) {
      termina();
      return;
    }
    const t = performance.now() - p.inicio;
    if (t < FIM.alivio) {
      dyno.fase = t < FIM.puxando ? "puxando" : "alivio";
      if (dyno.fase === "puxando") puxando(v, mesa, clamp(t / FIM.puxando, 0, 1));
      else aliviando(v, mesa, (t - FIM.puxando) / (FIM.alivio - FIM.puxando));
      if (!p.noCorte && dyno.rpm > v.lim - NO_CORTE) {
        p.noCorte = true;
        Plataforma.vibra("leve");
      }
      dyno.giro += v.perDyno * (0.18 + 0.2 * Math.min(1, dyno.rpm / v.lim));
    } else {
      gravarPuxada(v);
      p.gravada = v.gravada;
      if (t < FIM.resultado) {
        if (!comResultado) {
          comResultado = true;
          Object.assign(dyno, { fase: "resultado", rpm: LENTA, carga: 0.05, boost: 0, bov: 0, corte: 0 });
          mesa.relata(false);
          mostraPicos(cv, v);
          const pk = picoCv(v.pts);
          mesa.leitura.mostra(pk, pk.rpm, "fim", picoT(v.pts));
        }
      } else {
        dyno.fase = "grafico";
        const k = Math.min(1, (t - FIM.resultado) / (FIM.grafico - FIM.resultado));
        mostraNoTelao(cv, v, RPM_INI + k * (v.lim - RPM_INI));
        if (k >= 1) {
          const pk = picoCv(v.pts);
          mesa.leitura.mostra(pk, pk.rpm, "fim", picoT(v.pts));
          termina();
          mesa.relata(true);
          mesa.abreRel(true);
          return;
        }
      }
    }
    dyno.anim = requestAnimationFrame(quadro);
  };
  dyno.anim = requestAnimationFrame(quadro);
}
