/*
 * Holds what the two tuners say when they offer a setup, and the scene in which Vorara calls Bia
 * for a module. The scene has one wording for a player who has met her and one for a player who
 * hasn't, chosen by conditions on its lines.
 */
import { S } from "../../core";
import type { LinhaCena } from "../../characters";
import { missaoFeita } from "../../events";

/** Said in turns; {his|her} forms follow the player. */
export const FALAS_VORARA_ACERTO = [
  "Gicleur eu troco desde menino, {fofo|fofa}. Deixa comigo.",
  "Se ninguém mais faz, eu faço, uai. Só não me apressa, {fofo|fofa}.",
] as const;

/**
 * Picked by a count % 2, so a third line here would never be said.
 */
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
    t: "Módulo tem tela, {fofo|fofa}, e eu sou de ferro e rolo, uai! Vou chamar a Bia, que é boa demais!",
  },
  {
    q: "narr",
    t: "Dez minutos. Entra uma moça de macacão roxo, com um notebook debaixo do braço.",
    // This condition and the next line's are opposites, so one of the two entrances plays and not
    // both. The flag that marks her as called for a module isn't among those read, so setting it
    // before the scene doesn't make her an acquaintance.
    se: () => !biaJaConhecida(),
  },
  { q: "narr", t: "Dez minutos. A Bia entra com o notebook debaixo do braço, já aberto.", se: biaJaConhecida },
  { cena: "dyno", palco: ["bia", "tedim"] },
  {
    q: "bia",
    t: "Bia Lambda. Onde tem tela em vez de carburador, eu acerto combustível, ponto e pressão.",
    se: () => !biaJaConhecida(),
  },
  { q: "bia", t: "Oi, {apelido}. Ele só falou que tem módulo. O que o seu carro tá sentindo?", se: biaJaConhecida },
  { q: "bia", t: "Da próxima vez, pede direto pra mim. Agora espeta o notebook no carro." },
];
