import type { FalasEntrePassadas, Revanche } from "../../events";

/** A pretext that isn't racing, an excuse, an invitation. */
export const REVANCHES_DAS_REGIOES: Record<string, Revanche> = {
  tuca: {
    local: "pista",
    car: "fusca",
    paint: "laranja",
    apos: "a15_tuca",
    oi: "Vim passar o dia em Pedra Alta, {apelido}. Corre comigo?",
    perde: "Foi a cuia. Virou na troca da segunda.",
    ganha: "Ganhei! Vou ligar pro pai. Toma um chimarrão comigo?",
  },
  nara: {
    local: "pista",
    car: "imperial_rural",
    paint: "azul_claro",
    apos: "a16_nara",
    oi: "Vim buscar a areia que ficou no seu carro!",
    perde: "Foi a falta de vento! Lá em casa é ele que manda trocar a marcha!",
    ganha: "Não conta pra ninguém que eu chorei, {apelido}! Se perguntarem, foi a maresia!",
  },
};

/** What they say between the runs of a night. */
export const FALAS_DAS_REGIOES: Record<string, FalasEntrePassadas> = {
  tuca: {
    "1x0": "Essa foi tua. Vou esquentar mais o pneu.",
    "0x1": "Ganhei uma! O pai viu.",
    "1x1": "Uma de cada. Vai tirando uma manga, pra adiantar.",
  },
  marcao: {
    "1x0": "Perdi uma, {apelido}. Vamos pra segunda!",
    "0x1": "Já escolhi pra sua placa a parede que pega sol de manhã!",
    "1x1": "Se eu ganhar aqui, alguém acha a zona norte no mapa.",
  },
  vitor: {
    "1x0": "Uma sua. Vamos à próxima.",
    "0x1": "Uma. Estou sorrindo. Não aparece.",
    "1x1": "Uma para cada um. A próxima decide.",
  },
  e18_kelly: {
    "1x0": "Uma sua. Ainda não acabou.",
    "0x1": "Uma minha. Ele já tirou a caneta do bolso.",
    "1x1": "Uma de cada. Quero muito essa.",
  },
};
