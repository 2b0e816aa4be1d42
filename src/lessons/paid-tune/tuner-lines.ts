import { S } from "../../core";
import type { LinhaCena } from "../../characters";
import { missaoFeita } from "../../events";

/** Said in turns; {his|her} forms follow the player. */
export const FALAS_VORARA_ACERTO = [
  "Gicleur eu troco desde menino, {fofo|fofa}. Deixa comigo.",
  "Se ninguém mais faz, eu faço, uai. Só não me apressa, {fofo|fofa}.",
] as const;

export const FALAS_BIA_ACERTO = [
  "Módulo é comigo. Dez minutos e o notebook.",
  "O seu mapa pediu socorro em três células. Eu atendo.",
] as const;

/** The player has met Bia in the story. */
export const biaJaConhecida = (): boolean => !!S.flags["ato3"] || !!S.flags["bia_equipe"] || missaoFeita(S, "a2_copa");

/** Vorara leaves the first engine module to somebody who knows them. */
export const CENA_CHAMA_BIA: readonly LinhaCena[] = [
  { cena: "dyno", palco: ["tedim"] },
  {
    q: "tedim",
    t: "Módulo é coisa de tela, {fofo|fofa}, e eu sou de ferro e rolo, uai! Espera aí que eu vou chamar a Bia!",
  },
  {
    q: "narr",
    t: "Dez minutos. Entra uma moça de macacão roxo, com um notebook debaixo do braço.",
    se: () => !biaJaConhecida(),
  },
  { q: "narr", t: "Dez minutos. A Bia entra com o notebook debaixo do braço, já aberto.", se: biaJaConhecida },
  { cena: "dyno", palco: ["bia", "tedim"] },
  {
    q: "bia",
    t: "Bia Lambda. O Vorara me chama quando o carro tem tela em vez de carburador.",
    se: () => !biaJaConhecida(),
  },
  {
    q: "bia",
    t: "Eu cuido do mapa de combustível, do ponto por rotação e da pressão por marcha.",
    se: () => !biaJaConhecida(),
  },
  { q: "bia", t: "Oi, {apelido}. Ele só falou que tem módulo. O que o seu carro tá sentindo?", se: biaJaConhecida },
  { q: "tedim", t: "Ela é boa demais da conta, {fofo|fofa}, e módulo, de hoje em diante, você pede direto pra ela!" },
  { q: "bia", t: "Pode pedir. Agora espeta o notebook no carro." },
];
