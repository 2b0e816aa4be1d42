import { type Contexto, canvasDe, type EstadoCena, type Tela } from "../core";
import { VW } from "../shell";

/** Rows over which the hot air trembles: from the far edge of the track up into what stands behind it. */
const TOPO = 138;
const BASE = 206;
/** Height of one strip of air, and how far the hottest one strays, scene px. */
const FATIA = 2;
const DESVIO = 0.9;
/** Weaker heat can't be seen. */
const MINIMO = 0.08;

/** What lies behind the hot air in this frame. */
let atras: Tela | null = null;

/** Heat shimmer over the start, as strong as the state's `calor`: strips of the picture stray sideways. */
export function calorLargadaCen(g: Contexto, _cam: number, est: EstadoCena): void {
  if (est.calor < MINIMO) return;
  const { a: escala, e, f } = g.getTransform();
  const w = Math.round(VW * escala);
  const h = Math.round((BASE - TOPO) * escala);
  const x0 = Math.round(e);
  const y0 = Math.round(TOPO * escala + f);
  if (atras?.width !== w || atras.height !== h) [atras] = canvasDe(w, h);
  const copia = atras.getContext("2d")!;
  copia.globalCompositeOperation = "copy";
  copia.drawImage(g.canvas, x0, y0, w, h, 0, 0, w, h);

  g.save();
  g.setTransform(1, 0, 0, 1, 0, 0);
  for (let y = 0; y < BASE - TOPO; y += FATIA) {
    // Hottest just over the track; two waves of different length never look like one comb.
    const u = y / (BASE - TOPO);
    const forca = est.calor * Math.min(1, 1.5 * u, 5 * (1 - u));
    const onda = Math.sin(est.t * 7.3 + y * 0.55) + 0.6 * Math.sin(est.t * 4.1 - y * 0.23);
    const dx = Math.round(onda * forca * DESVIO * escala);
    if (!dx) continue;
    const sy = Math.round(y * escala);
    const sh = Math.round((y + FATIA) * escala) - sy;
    g.drawImage(atras, 0, sy, w, sh, x0 + dx, y0 + sy, w, sh);
  }
  g.restore();
}
