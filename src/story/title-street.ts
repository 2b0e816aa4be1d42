import { arteDe, drawCar, luzesCarroCen } from "../art";
import { mkBuild } from "../catalogue";
import { $, K } from "../platform";
import type { Build, EstadoCena } from "../core";
import { perspectivaLa } from "../race";
import { g0, poeANCHOR, UI, VW, poeiraCen } from "../shell";
import { trackBackground } from "../venues";
import { FAIXAS_ANIM } from "./stage/stage-animation";

const TITULO_CEN = { id: "avenida", periodo: "noite", chuva: false };
/** How far the drawing is lowered, scene units. */
const ABAIXO = 60;
/** Speed of the camera, m/s. */
const ANDA = 5;

/** Two prepared cars: the near one leads. */
const CARROS: readonly { id: string; faixa: keyof typeof FAIXAS_ANIM; pecas: Partial<Build> }[] = [
  { id: "imperial_cupe", faixa: "la", pecas: { paint: "marrom", roda: "raio12", visual: "prep", num: 33 } },
  {
    id: "fernao",
    faixa: "ca",
    pecas: { paint: "laranja", visual: "prep", roda: "estrela5", pneu: "drag_radial", num: 8 },
  },
];

const PX_POR_S = 120;
const GIRO_POR_S = 24;
/** Before the left edge, and behind the right one, scene units. */
const VOLTA = -360;
const SAI = 120;

let tituloCam = 0;
let tituloX = -300;
let tituloAng = 0;
let builds: Build[] = [];

function passa(i: number, x: number, ang: number, est: EstadoCena): void {
  const { id, faixa } = CARROS[i];
  const b = builds[i];
  const arte = arteDe(id, b);
  if (!arte) return;
  const chao = FAIXAS_ANIM[faixa];
  const desenha = (): void => {
    drawCar(g0, id, b, x, chao, { wheelAng: ang });
    luzesCarroCen(g0, x, chao, arte, est, false);
  };
  if (faixa === "la") perspectivaLa(g0, x + arte.size[0], chao, desenha);
  else desenha();
}

/** The night avenue behind the title screens, for as long as no painted backdrop hides it. */
export function drawTitulo(dt: number): void {
  if ($(".t2-fundo", UI)) return;
  if (!builds.length) builds = CARROS.map(({ id, pecas }) => mkBuild(id, pecas));
  tituloCam += ANDA * dt;
  tituloX += PX_POR_S * dt;
  tituloAng += GIRO_POR_S * dt;
  if (tituloX > VW + SAI) tituloX = VOLTA;

  g0.setTransform(K, 0, 0, K, 0, 0);
  g0.save();
  g0.translate(0, ABAIXO);
  poeANCHOR(VW * 0.62);
  const est = trackBackground(g0, tituloCam, "rua", {
    cfg: TITULO_CEN,
    marcos: false,
    astro: [VW * 0.8, -12],
    v: ANDA,
  });
  if (est) {
    poeiraCen(g0, tituloCam, est, true);
    passa(0, Math.round(0.85 * tituloX - 40), 0.6 * tituloAng, est);
    passa(1, Math.round(tituloX), tituloAng, est);
  }
  g0.restore();
}
