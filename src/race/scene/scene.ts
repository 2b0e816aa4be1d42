import { type Contexto, K } from "../../platform";
import { comBuildsFirmes, type EstadoCena, extensivel, ganchos, type Race } from "../../core";
import { ANCHOR, g0, PPM, poeiraCen, riscosVelocidadeCen } from "../../shell";
import {
  brilhoArvore,
  calorLargadaCen,
  desenhaCenarioFrente,
  drawTree,
  fotocelulasCorrida,
  fxCorridaCen,
  trackBackground,
} from "../../venues";
import { faixasArvore } from "./tree-lanes";
import { quebraAr, quebraChao } from "../blow-up/blow-up-drawing";
import { burnPiloto, desenhaBurnChao, desenhaBurnRespingo } from "./burnout-visuals";
import { FOLGA_NARIZ } from "./driven-wheel";
import { POSE_CARRO } from "../../art";
import { desenhaFantasma, desenhaRival } from "../rival/far-lane";
import { desenhaCarroDoJogador } from "./player-car";
import { ARVORE_Y, CHAO_CA, OYC } from "./scene-geometry";
import { comZoom, ZOOM_CENA, zoomCena } from "./scene-zoom";
import { rolaStage } from "../run/stage";
import { race } from "../state";
import { largadorRua } from "./street-starter";
import { desenhaFumaca } from "./tyre-smoke";
import { asfaltoMolhado, pingos } from "./wet-track";

/** One frame of the scene. */
interface Quadro {
  g: Contexto;
  R: Race;
  fx: EstadoCena;
  /** Camera, m, and how far it runs ahead of the player's car, px. */
  cam: number;
  lead: number;
  /** Shake up and down, px. */
  sy: number;
}

const sorteio = (): number => Math.random() - 0.5;

function monta(g: Contexto, R: Race): Quadro {
  const fx = fxCorridaCen(R, R.s);
  const seguido = R.fase === "burnout" ? R.x0 : R.s.x - rolaStage(R);
  const forca = R.tremor > 0 ? R.tremor / 0.25 : 0;
  // The camera shakes sideways, not the picture: that would leave a strip of the frame before at one edge.
  const lead = (fx.lead ?? 0) - Math.round(sorteio() * 6 * forca);
  return {
    g,
    R,
    fx,
    cam: seguido + lead / PPM,
    lead,
    sy: Math.round(sorteio() * 4 * forca) + (fx.dy ?? 0),
  };
}

/** From here on scene coordinates, in virtual pixels. */
function naCena({ g, sy }: Quadro): void {
  g.setTransform(K, 0, 0, K, 0, K * (OYC + sy));
  zoomCena(g);
}

function fundo({ g, R, fx, cam }: Quadro): void {
  trackBackground(g, cam, R.local, { cfg: R._cen, est: fx });
  if (R.clima.chuva) asfaltoMolhado(g, cam, R.clima.chuvaInt);
  calorLargadaCen(g, cam, fx);
  riscosVelocidadeCen(g, cam, fx, false);
}

function faixaDeLa({ g, R, fx, cam }: Quadro): void {
  if (R.rival) desenhaRival(g, R, R.rival, cam, fx);
  else if (R.fantasma && R.fase !== "burnout") desenhaFantasma(g, R, R.fantasma, cam);
  if (R.livre) ganchos.RuaOnline?.desenha?.(g, cam, fx, R);
}

function largada({ g, R, fx, cam }: Quadro): void {
  const x = Math.round(-cam * PPM + ANCHOR + 26);
  if (R.local === "pista") drawTree(g, x, ARVORE_Y, faixasArvore(R, R.s));
  else if (!R.rolando) largadorRua(g, x, R, fx);
  fotocelulasCorrida(g, cam, fx, "meio");
}

/** The player's lane: what lies on the ground, the car, what flies around it. */
function faixaDeCa({ g, R, fx, cam, lead }: Quadro): void {
  const X = (m: number): number => (m - cam) * PPM + ANCHOR + FOLGA_NARIZ;
  if (R.quebra) quebraChao(g, R, cam);
  const visual = R.local === "pista" && !R.livre ? R._bv : undefined;
  if (visual) desenhaBurnChao(g, visual, X, CHAO_CA);
  desenhaCarroDoJogador(g, R, lead, fx);
  if (visual && burnPiloto(R)) desenhaBurnRespingo(g, visual, X, CHAO_CA);
  if (R.quebra) quebraAr(g, R, cam);
  fotocelulasCorrida(g, cam, fx, "perto");
  if (R.local === "pista") brilhoArvore(g);
}

function frente({ g, R, fx, cam }: Quadro): void {
  if (R._cen) desenhaCenarioFrente(g, cam, R._cen, fx);
  poeiraCen(g, cam, fx, R.local === "rua");
  riscosVelocidadeCen(g, cam, fx, true);
}

/** Tyre smoke lives on the unscaled screen and doesn't shake sideways. */
function fumaca({ g, fx, sy }: Quadro, metade: 0 | 1): void {
  g.setTransform(K, 0, 0, K, 0, K * (sy + OYC));
  zoomCena(g);
  g.translate(ZOOM_CENA.dA - (fx.lead ?? 0), -OYC);
  desenhaFumaca(g, fx, metade);
}

/** The frame itself: half of the smoke passes behind the player's car, half before it. */
export function desenhaCorridaCena(g: Contexto, R: Race): void {
  const q = monta(g, R);
  naCena(q);
  fundo(q);
  faixaDeLa(q);
  largada(q);
  fumaca(q, 0);
  naCena(q);
  faixaDeCa(q);
  fumaca(q, 1);
  naCena(q);
  frente(q);
  g.setTransform(K, 0, 0, K, 0, 0);
  if (R.clima.chuva) pingos(g, R, R.s);
}

/** Draws the frame of the current race. */
export const desenhaCorrida = extensivel((): void => {
  const R = race;
  if (!R) return;
  // Between the pit box and the result nobody fits anything, except in free drive. Art on its way still changes the car.
  const firme = POSE_CARRO && !R.livre && R.fase !== "lobby" && R.fase !== "fim";
  comBuildsFirmes(firme ? R : null, () => comZoom(g0, R, () => desenhaCorridaCena(g0, R)));
  g0.setTransform(K, 0, 0, K, 0, 0);
});
