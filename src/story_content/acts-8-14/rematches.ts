import type { FalasEntrePassadas, Revanche } from "../../events";

/** A pretext that isn't racing, an excuse, an invitation. */
export const REVANCHES_DA_ESTRADA: Record<string, Revanche> = {
  sam: {
    local: "pista",
    car: "imperial_rural",
    paint: "laranja",
    apos: "a13_sam",
    oi: "Vim buscar o manual, mas pode demorar pra achar.",
    perde: "Essa poeira veio de fora e ainda não me conhece.",
    ganha: "Foi minha, e olha que eu nem tava com pressa.",
  },
  vitor: {
    local: "pista",
    car: "bravio",
    paint: "azul",
    apos: "a14_vitor",
    oi: "A minha caneta ficou no seu capô. Você poderia trazer até a linha?",
    perde: "Anotei vento lateral. Você poderia confirmar que ventou?",
    ganha: "Venci. A que horas se janta nesta cidade?",
  },
  bras: {
    local: "pista",
    car: "imperial_cupe",
    paint: "cinza",
    apos: "a14_vitor",
    oi: "São 14h10, e o meu compromisso das 14h20 pode ser com você.",
    perde: "O cronograma previa vitória. Vou conversar com o cronograma.",
    ganha: "Vitória às 14h16, {apelido}. Eu tinha reservado até as 14h20 para perder.",
  },
};

/** Kelly, with her own bottle. */
export const FALAS_DA_KELLY: Record<string, FalasEntrePassadas> = {
  kelly_nitro: {
    "1x0": "Tá. A minha garrafa ainda tá cheia.",
    "0x1": "Eles anotaram? Anotaram.",
    "1x1": "Lava o vidro. Pus o gicleur grande no nitro.",
  },
  e14_kelly: {
    "1x0": "Gritaram. Achei que era pra mim.",
    "0x1": 'Alguém gritou "Kelly". Foi o Doutor.',
    "1x1": "Tô com fome. Alinha.",
  },
};
