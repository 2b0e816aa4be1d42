import { canvasDe, K, type Tela } from "../../core";
import { VW } from "../../shell";
import { GAR, poster, rngCena } from "../art";
import { oxC } from "../place-frame";
import { gaveteiroOficina } from "../tool-chest";
import { escrivaninhaGaragem, quadroLuzGaragem } from "./desk";
import { carrinhoDoNotebook, elevadorGaragem } from "./equipment";
import { esteioGaragem, pilarDoPortao, placaSaida, portaoGaragem } from "./gate";
import { paredeDaCasa } from "./house-wall";
import { luzDaNoite, luzDoDia } from "./lighting";
import { telhadoGaragem } from "./roof";
import { placaGaragem, placaLuminosa } from "./sign";
import { ruaGaragem } from "./street";
import { bancadaGaragem, painelFerramentas } from "./tool-wall";
import { pneusGaragem } from "./tyres";
import { paredeGaragem, pisoGaragem } from "./wall-and-floor";
import {
  calendario,
  casinhaDeChaves,
  cobogosGaragem,
  flamula,
  lampadaDoTeto,
  prateleiraDeTrofeus,
} from "./wall-things";
import { portaCasa, tanqueGaragem, varalGaragem } from "./yard";

/** The picture begins this far above the stage. */
export const FUNDO_ACIMA = 80;
export const FUNDO_ALTURA = 440;

/** Garage levels from which the lift and the tool chest are there. */
const NIVEL_ELEVADOR = 2;
const NIVEL_GAVETEIRO = 3;

/**
 * The whole garage for the present screen width. `R` serves all of it but the street, so the order of its draws is
 * part of the picture.
 */
export function fundoGaragem(nivel: number, num = 71, noite = false): Tela {
  const ox = oxC();
  const xe = -ox - 2;
  const xr = 640 + ox + 2;
  const [c, g] = canvasDe(VW * K, FUNDO_ALTURA * K);
  const R = rngCena(71);
  g.scale(K, K);
  g.translate(ox, FUNDO_ACIMA);

  g.save();
  g.beginPath();
  g.rect(GAR.portao, -15, xr - GAR.portao, 216);
  g.clip();
  ruaGaragem(g, GAR.portao, xr, noite, rngCena(1808));
  g.restore();

  paredeGaragem(g, xe, R);
  pisoGaragem(g, xe, xr, R);
  telhadoGaragem(g, VW, ox);
  paredeDaCasa(g);
  portaCasa(g, num);
  varalGaragem(g, num);
  tanqueGaragem(g);
  escrivaninhaGaragem(g);
  quadroLuzGaragem(g);
  calendario(g);
  flamula(g);
  poster(g, 296, 64, 40, 32, "#c8313a", "ARRANCADA", null, R);
  prateleiraDeTrofeus(g);
  casinhaDeChaves(g);
  cobogosGaragem(g, 382, 592, 2, 34, noite);
  painelFerramentas(g);
  bancadaGaragem(g);
  if (nivel >= NIVEL_GAVETEIRO) gaveteiroOficina(g, 430);
  carrinhoDoNotebook(g);
  esteioGaragem(g, GAR.esteio);
  pneusGaragem(g);
  pilarDoPortao(g, R);
  portaoGaragem(g, 608, xr + 4, noite);
  placaSaida(g);
  if (nivel >= NIVEL_ELEVADOR) elevadorGaragem(g);

  // A sign that shines by itself comes after the night.
  const brilha = noite && placaLuminosa(nivel);
  if (!brilha) placaGaragem(g, nivel, num);
  lampadaDoTeto(g, noite);
  if (noite) luzDaNoite(g, xe, xr + 38);
  else luzDoDia(g, xe, xr + 38, nivel >= NIVEL_ELEVADOR);
  if (brilha) placaGaragem(g, nivel, num);
  return c;
}
