import { ANIM_CENA, animPasso } from "./stage-animation";
import { OPC, type Contexto, K } from "../../platform";
import { clamp } from "../../core";
import { OY_LOCAL, ZOOM_ANCORA_Y, fechaBordas, g0, modo, VH, VW } from "../../shell";
import { CEN_CHAO_H, CEN_CHAO_Y } from "../../venues";
import { cenaAtual } from "./current-scene";
import { letreiroCena } from "./scene-caption";
import { desenhaAtores } from "./stage-actors";
import { desenhaFundo, ehSala, lampadaDaCena, type OpcoesDoFundo } from "./stage-backdrops";
import { desenhaElenco } from "./stage-cast";
import { desenhaChave } from "./stage-key";
import { PE_DO_ELENCO, sobePalco } from "./stage-lift";

export interface OpcoesDaCena extends OpcoesDoFundo {
  /** The cast, in the order in which it stands. */
  palco?: readonly string[];
  /** Height of the cast's feet over the lower edge. */
  pe?: number;
  /** How far stage and cast are moved up together. */
  sobe?: number;
  /** Time of the frame, s. */
  t?: number;
  zoom?: number;
}

/** The dark reaches over the edges of a shaking stage, px. */
const MARGEM = 10;
/** Where the stage stands; on the start line the cars stand lower than elsewhere. */
const OY_CENA = 20;
const OY_LARGADA = -18;

function amplia(g: Contexto, zoom: number): void {
  if (zoom === 1) return;
  g.translate(VW / 2, ZOOM_ANCORA_Y);
  g.scale(zoom, zoom);
  g.translate(-VW / 2, -ZOOM_ANCORA_Y);
}

/** Where the shaking stage is in this frame, scene units beside its place. */
function salto(): [x: number, y: number] {
  const { tremor, forca } = ANIM_CENA;
  if (tremor <= 0 || !OPC.tremor) return [0, 0];
  const ate = (px: number): number => Math.round((Math.random() - 0.5) * px * forca);
  return [ate(6), ate(4)];
}

function escurece(g: Contexto): void {
  const f = ANIM_CENA.fade;
  if (!f) return;
  const k = clamp((ANIM_CENA.t - f.t0) / f.dur, 0, 1);
  if (f.volta && k >= 1) {
    ANIM_CENA.fade = null;
    letreiroCena(null);
    return;
  }
  g.fillStyle = `rgba(4,3,8,${f.volta ? 1 - Math.abs(2 * k - 1) : k})`;
  g.fillRect(-MARGEM, -MARGEM, VW + 2 * MARGEM, VH + 2 * MARGEM);
}

/** One frame of the stage: a backdrop, the cars on it, the cast in front. The hub shows places with it, without animation. */
export function desenharCena(cena: string, o: OpcoesDaCena = {}): void {
  const g = g0;
  const { palco = [], sobe = 0, zoom = 1 } = o;
  const pe = (o.pe ?? 70) + sobe;
  const animada = ANIM_CENA.ativa && modo === "cena";
  const oy = (animada ? ANIM_CENA.oy : null) ?? o.oy ?? OY_LOCAL;
  g.setTransform(K, 0, 0, K, 0, 0);
  g.save();
  amplia(g, zoom);
  if (animada) animPasso(o.t ?? 0);
  const [dx, dy] = animada ? salto() : [0, 0];
  g.translate(dx, dy);
  g.save();
  g.translate(0, oy - sobe);
  const est = desenhaFundo(g, cena, { ...o, oy, treme: dx });
  if (animada) {
    if (est) ANIM_CENA.est = est;
    desenhaAtores(g);
  }
  g.restore();
  desenhaElenco(g, palco, pe, lampadaDaCena(cena, o));
  if (animada) {
    desenhaChave(g, palco, pe);
    escurece(g);
  }
  g.restore();
  // On its way down after a long text a raised stage has nothing below it yet.
  const vao = sobe && Math.max(0, sobe - oy);
  if (ehSala(cena)) {
    if (dx || dy || vao) fechaBordas(g, dx, dy - vao);
  } else if (vao - dy > CEN_CHAO_Y + CEN_CHAO_H - VH) fechaBordas(g, 0, dy - vao);
}

/** The scene being played, at the frame time t in seconds. */
export function desenhaCenaAtual(t: number): void {
  if (!cenaAtual) return;
  const { cena, palco, carro, cenario, periodo } = cenaAtual;
  const oy = cena === "autodromo" ? OY_LARGADA : OY_CENA;
  desenharCena(cena, { palco, carro, cenario, periodo, oy, pe: PE_DO_ELENCO, sobe: sobePalco(), t });
}
