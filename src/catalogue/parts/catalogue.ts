import { alim, coletor, coletorEsc, ic, press, saida, wgSaida } from "./air-parts";
import { asa, carroceria, farol, fibra, saia, spoiler, tomada, vidro, visual } from "./body-parts";
import { turbo, wg } from "./boost-parts";
import { alivioCab, painelInt, volanteDir } from "./cabin-parts";
import {
  barra,
  caixaAr,
  carretinha,
  chassi,
  engate,
  estepe,
  freio,
  lata,
  peso,
  pneu,
  suspF,
  suspR,
} from "./chassis-parts";
import {
  bombaAgua,
  bombaOleo,
  carter,
  liquido,
  mangueiras,
  oleo,
  radiador,
  radOleo,
  respiro,
  ventoinha,
} from "./cooling-parts";
import { aguaMet, avanco, modDiesel } from "./diesel-parts";
import { caixa, cambio, dif, emb, tracao } from "./driveline-parts";
import { bloco, cabecote, comando, correia, internos, polias, tampa, volante } from "./engine-parts";
import { aqNitro, bicos, bomba, comb, nitro, reserv } from "./fuel-parts";
import { relComb, relGiro, relLambda, relOleo, relTurbo } from "./gauge-parts";
import { ga, gp, tinta } from "./generated-parts";
import { ampIgn, ecu, ign, step3 } from "./ignition-parts";
import type { Catalogo } from "./record";
import { gaiola, kitSeg, para } from "./safety-parts";
import { roda } from "./wheels";

/**
 * Every part of the game by category. Nothing may be reordered: the junkyard's daily finds are drawn from this
 * order. The engine catalogue completes `bloco` and `motor` when it is installed.
 */
export const PARTS: Catalogo = {
  bloco,
  cabecote,
  comando,
  alim,
  turbo,
  wg,
  saida,
  wgSaida,
  ic,
  coletorEsc,
  bomba,
  reserv,
  bicos,
  comb,
  nitro,
  aqNitro,
  ign,
  ampIgn,
  step3,
  ecu,
  emb,
  cambio,
  caixa,
  pneu,
  internos,
  dif,
  tracao,
  tampa,
  correia,
  polias,
  coletor,
  volante,
  barra,
  suspF,
  suspR,
  lata,
  caixaAr,
  chassi,
  para,
  kitSeg,
  volanteDir,
  painelInt,
  alivioCab,
  carroceria,
  gaiola,
  fibra,
  freio,
  roda,
  engate,
  estepe,
  carretinha,
  peso,
  visual,
  asa,
  spoiler,
  saia,
  farol,
  vidro,
  tomada,
  relTurbo,
  relOleo,
  relComb,
  relLambda,
  relGiro,
  modDiesel,
  avanco,
  press,
  radiador,
  ventoinha,
  liquido,
  mangueiras,
  bombaAgua,
  oleo,
  bombaOleo,
  carter,
  radOleo,
  respiro,
  aguaMet,
  gp,
  ga,
  tinta,
  motor: [],
};
