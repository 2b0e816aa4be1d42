import { arteDe, CARRETINHA, type CarroMontado, desenhaConjunto, ENGATE_ATRAS } from "../../art";
import { CARS } from "../../catalogue";
import { canvasDe, type Contexto, el, K, type Tela, liberaCanvas } from "../../platform";
import { clamp, type CfgCenario } from "../../core";
import { buildOf } from "../../save";
import { ANCHOR, poeANCHOR, PPM, pxText, UI, VH, VW, CEN, movReduzidoArv } from "../../shell";
import { adiantaCenario, cenarioPorLocal, desenhaCenarioFrente, trackBackground } from "../../venues";

/** Driving in, the ramp coming down, standing, fading out, s; and the line that the wheels stand on. */
export const CHEGADA = { entra: 2.4, rampa: 0.8, fica: 0.7, some: 0.3, chao: 292 } as const;

const VISIVEL = CHEGADA.entra + CHEGADA.rampa + CHEGADA.fica;
/** A stalled frame moves the scene on by so much at most, s. */
const PASSO_MAX = 0.1;
/** Wheel radius, m: how far the set has come turns the wheels. */
const RAIO_DA_RODA = 0.29;
const MARGEM = 44;

interface CenaDeChegada {
  local: "pista" | "rua";
  cfg: CfgCenario;
  /** Camera position, m. */
  cam: number;
  puxador: CarroMontado;
  carga: CarroMontado;
  /** Since the start, s. */
  t: number;
  /** Rear end of the trailer: at the start and where it stops. */
  x0: number;
  x1: number;
  c: Tela;
  g: Contexto;
  capa: HTMLElement;
  quadro: number;
  tecla: (e: KeyboardEvent) => void;
}

let cenaChegadaAtual: CenaDeChegada | null = null;

/** Where the set is at a time of the scene, and how far the ramp is down. */
export function posicaoNaChegada(t: number, x0: number, x1: number): { x: number; rampa: number } {
  const k = clamp(t / CHEGADA.entra, 0, 1);
  return { x: x0 + (x1 - x0) * (1 - (1 - k) ** 3), rampa: clamp((t - CHEGADA.entra) / CHEGADA.rampa, 0, 1) };
}

function desenha(cena: CenaDeChegada): void {
  const { g, local, cfg, cam, puxador, carga, t, x0, x1 } = cena;
  const { x, rampa } = posicaoNaChegada(t, x0, x1);
  const [ancora, ultimo] = [ANCHOR, CEN.ultimo];
  g.setTransform(K, 0, 0, K, 0, 0);
  g.imageSmoothingEnabled = false;
  try {
    poeANCHOR(Math.round(VW * 0.62));
    const est = trackBackground(g, cam, local, { cfg, marcos: false, astro: [Math.round(VW * 0.78), -20] });
    const giro = (x - x0) / (RAIO_DA_RODA * PPM);
    desenhaConjunto(g, x, CHEGADA.chao, { puxador, carga, rampa, giro });
    if (est) desenhaCenarioFrente(g, cam, cfg, est);
    if (t > CHEGADA.some) pxText(g, "TOQUE PARA PULAR", VW - 10, VH - 14, "rgba(243,238,226,.6)", 1, "right");
  } finally {
    poeANCHOR(ancora);
    CEN.ultimo = ultimo;
  }
}

function quadro(cena: CenaDeChegada, passo: number): void {
  try {
    // The curtain is down until the place stands.
    if (!adiantaCenario(cena.cfg)) return;
    cena.t += passo;
    desenha(cena);
  } catch {
    // The trip is made all the same.
    fechaCenaChegada();
    return;
  }
  cena.capa.style.opacity = String(clamp((VISIVEL + CHEGADA.some - cena.t) / CHEGADA.some, 0, 1));
  if (cena.t >= VISIVEL + CHEGADA.some) fechaCenaChegada();
}

function anda(cena: CenaDeChegada, antes: number): void {
  cena.quadro = requestAnimationFrame((agora) => {
    if (cenaChegadaAtual !== cena) return;
    quadro(cena, clamp((agora - antes) / 1000, 0, PASSO_MAX));
    if (cenaChegadaAtual === cena) anda(cena, agora);
  });
}

/** Ends the scene now. */
export function fechaCenaChegada(): void {
  const cena = cenaChegadaAtual;
  if (!cena) return;
  cenaChegadaAtual = null;
  cancelAnimationFrame(cena.quadro);
  removeEventListener("keydown", cena.tecla, true);
  cena.capa.remove();
  liberaCanvas(cena.c);
}

/** A car arrives on the trailer of another one; false when there is nothing to be seen. */
export function cenaChegada(destino: "pista" | "patio", com: string, id: string): boolean {
  if (!UI || ![com, id].every((car) => Object.hasOwn(CARS, car)) || movReduzidoArv()) return false;
  fechaCenaChegada();
  try {
    const puxador = { id: com, b: buildOf(com) };
    const noPatio = destino === "patio";
    const { prancha, lanca } = CARRETINHA;
    const w = (prancha + lanca + 6 + ENGATE_ATRAS) / K + (arteDe(com, puxador.b)?.size[0] ?? 0);
    const [c, g] = canvasDe(VW * K, VH * K);
    const capa = el("div", { class: "chegada", "aria-hidden": "true", onclick: fechaCenaChegada }, c);
    const cena: CenaDeChegada = {
      local: noPatio ? "rua" : "pista",
      cfg: noPatio ? { id: "posto", periodo: "noite", chuva: false } : cenarioPorLocal("pista"),
      cam: noPatio ? 0 : -2.5,
      puxador,
      carga: { id, b: buildOf(id) },
      t: 0,
      x0: -w - 20,
      x1: Math.max(MARGEM, Math.round((VW - w) / 2)),
      c,
      g,
      capa,
      quadro: 0,
      // The key that opened the race is still held.
      tecla: (e) => {
        if (!e.repeat) fechaCenaChegada();
      },
    };
    cenaChegadaAtual = cena;
    addEventListener("keydown", cena.tecla, true);
    document.body.append(capa);
    quadro(cena, 0);
    if (cenaChegadaAtual === cena) anda(cena, performance.now());
  } catch {
    fechaCenaChegada();
  }
  return cenaChegadaAtual !== null;
}
