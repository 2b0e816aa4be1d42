/*
 * Composes the garage's still background out of the painters of its parts, from the street at the
 * back to the light on top. The generator yields between parts, so the painting can be spread over
 * time or run to its end at once. Level, car number, night and the screen's width decide the
 * picture.
 */
import type { Contexto, Tela } from "../../platform";
import { VW, oxC } from "../../shell";
import { comecaFundo, FUNDO_ACIMA, FUNDO_ALTURA, GAR, type Pintura, pintaTudo, poster, rngCena } from "../art";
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

/** Garage levels from which the lift and the tool chest are there. */
const NIVEL_ELEVADOR = 2;
const NIVEL_GAVETEIRO = 3;

/** `R` serves all of it but the street, so the order of its draws is part of the picture. */
function* pecasDaGaragem(g: Contexto, nivel: number, num: number, noite: boolean): Generator<void> {
  const ox = oxC();
  // Both ends lie 2 px past the screen: with an offset of 170 the garage runs from -172 to 812.
  const xe = -ox - 2;
  const xr = 640 + ox + 2;
  const R = rngCena(71);

  g.save();
  g.beginPath();
  g.rect(GAR.portao, -15, xr - GAR.portao, 216);
  // Keeps the street within the gate's opening. The restore below must come before the next yield,
  // or the clip would cut off the wall and all that follows.
  g.clip();
  // The street has a seed of its own, so its draws do not shift those of the garage.
  ruaGaragem(g, GAR.portao, xr, noite, rngCena(1808));
  g.restore();
  yield;

  yield* paredeGaragem(g, xe, R);
  yield;
  yield* pisoGaragem(g, xe, xr, R);
  yield;
  telhadoGaragem(g, VW, ox);
  yield;
  paredeDaCasa(g);
  yield;
  portaCasa(g, num);
  varalGaragem(g, num);
  tanqueGaragem(g);
  yield;
  escrivaninhaGaragem(g);
  quadroLuzGaragem(g);
  calendario(g);
  flamula(g);
  poster(g, 296, 64, 40, 32, "#c8313a", "ARRANCADA", null, R);
  prateleiraDeTrofeus(g);
  casinhaDeChaves(g);
  yield;
  cobogosGaragem(g, 382, 592, 2, 34, noite);
  painelFerramentas(g);
  bancadaGaragem(g);
  yield;
  // Neither this chest nor the lift takes R, so a higher level leaves the random marks of the
  // other parts as they are.
  if (nivel >= NIVEL_GAVETEIRO) gaveteiroOficina(g, 430);
  carrinhoDoNotebook(g);
  esteioGaragem(g, GAR.esteio);
  pneusGaragem(g);
  pilarDoPortao(g, R);
  yield;
  portaoGaragem(g, 608, xr + 4, noite);
  placaSaida(g);
  if (nivel >= NIVEL_ELEVADOR) elevadorGaragem(g);

  // A sign that shines by itself comes after the night.
  const brilha = noite && placaLuminosa(nivel);
  // An unlit sign is painted here, so that the night darkens it like the rest.
  if (!brilha) placaGaragem(g, nivel, num);
  lampadaDoTeto(g, noite);
  yield;
  if (noite) yield* luzDaNoite(g, xe, xr + 38);
  else yield* luzDoDia(g, xe, xr + 38, nivel >= NIVEL_ELEVADOR);
  if (brilha) placaGaragem(g, nivel, num);
}

/** Begins the whole garage for the present screen width. */
export const pinturaDaGaragem = (nivel: number, num = 71, noite = false): Pintura =>
  comecaFundo(FUNDO_ALTURA, FUNDO_ACIMA, (g) => pecasDaGaragem(g, nivel, num, noite));

/**
 * Runs all the steps before it returns, for callers that need the finished surface at once.
 */
export const fundoGaragem = (nivel: number, num = 71, noite = false): Tela =>
  pintaTudo(pinturaDaGaragem(nivel, num, noite));
