import { desenhaCarro, larguraArte, pecasDoCarro } from "../../art";
import { canvasDe, type Contexto, el, K } from "../../platform";
import { emFatias, S } from "../../core";
import { buildOf } from "../../save";
import { ANCHOR, CEN, poeANCHOR, VW } from "../../shell";
import { adiantaCenario, cenarioDaCorrida, trackBackground } from "../../venues";
import { ctxGc } from "./race-ticket";
import type { EventoGc } from "./season-record";

/** What is seen of the venue, and the line that the wheels stand on; scene units. */
const VISTA = { y: 140, w: 440, h: 168, chao: 292 };
/** Middle of the car: the cup stands on its other side. */
const CARRO_X = 278;
/** Before the start, where the stands are, m. */
const CAMERA = -2.5;

/** Where the last heat was won, with the car that won it. */
function* pinta(g: Contexto, ev: EventoGc): Generator<void, void> {
  const cfg = cenarioDaCorrida(ctxGc(ev, "gc_chave", {}));
  while (!adiantaCenario(cfg)) yield;
  const b = buildOf(S.cur);
  for (const _ of pecasDoCarro(S.cur, b)) yield;
  const [ancora, ultimo] = [ANCHOR, CEN.ultimo];
  g.setTransform(K, 0, 0, K, 0, -VISTA.y * K);
  g.imageSmoothingEnabled = false;
  try {
    poeANCHOR(Math.round(VW * 0.62));
    trackBackground(g, CAMERA, "pista", { cfg, marcos: false });
    desenhaCarro(g, S.cur, b, Math.round(CARRO_X - larguraArte({ id: S.cur, b }) / 2), VISTA.chao, {
      estatico: true,
    });
  } finally {
    poeANCHOR(ancora);
    CEN.ultimo = ultimo;
  }
}

const pintados = new WeakMap<EventoGc, HTMLElement>();

/** The cup and the player's car at the venue; it stands through the redraws of the window. */
export function podioGc(ev: EventoGc, lugar: number): HTMLElement {
  const pronto = pintados.get(ev);
  if (pronto) return pronto;
  const [c, g] = canvasDe(VISTA.w * K, VISTA.h * K);
  const podio = el(
    "div",
    { class: lugar === 1 ? "gc-podio campeao" : "gc-podio", "aria-hidden": "true" },
    c as HTMLCanvasElement,
    el("i", { class: `gc-lugar l${lugar}` }),
  );
  emFatias(pinta(g, ev), () => pintados.set(ev, podio), { espera: () => podio.isConnected, aVista: true });
  return podio;
}
