import type { FalasEntrePassadas, Revanche } from "../../events";

/** A pretext that isn't racing, an excuse, an invitation. */
export const REVANCHES_DA_ESTRADA: Record<string, Revanche> = {
  sam: {
    local: "pista",
    car: "imperial_rural",
    paint: "laranja",
    apos: "a13_sam",
    oi: "Vim buscar o manual, mas pode demorar pra achar.",
    perde: "Patinei na saída, {moço|moça}. Semana que vem eu volto.",
    ganha: "Ganhei, {moço|moça}! Fica mais um pouco, que eu trouxe café.",
  },
  vitor: {
    local: "pista",
    car: "bravio",
    paint: "azul",
    apos: "a14_vitor",
    oi: "Tenho quarenta minutos livres, {apelido}. Você correria comigo?",
    perde: "Perdi. Vou rever as minhas anotações.",
    ganha: "Venci. A que horas se janta nesta cidade?",
  },
  bras: {
    local: "pista",
    car: "imperial_cupe",
    paint: "cinza",
    apos: "a14_vitor",
    oi: "Tenho dez minutos, {apelido}. Aceita uma passada?",
    perde: "O cronograma previa vitória. Vou conversar com o cronograma.",
    ganha: "Venci, {apelido}. Tome um café comigo.",
  },
};

/** Kelly, with her own bottle. */
export const FALAS_DA_KELLY: Record<string, FalasEntrePassadas> = {
  kelly_nitro: {
    "1x0": "Uma sua. Boa. Vamos de novo.",
    "0x1": "Uma minha. Falta outra.",
    "1x1": "Empatou. Agora eu abro a garrafa toda.",
  },
  e14_kelly: {
    "1x0": "Uma sua. A próxima é minha.",
    "0x1": "Uma minha. Gostei desta pista cheia.",
    "1x1": "Uma de cada. Não olha pra arquibancada. Eu olhei.",
  },
};
