import type { FalasEntrePassadas, Revanche } from "../../events";

/** A pretext that isn't racing, an excuse, an invitation. */
export const REVANCHES_DAS_REGIOES: Record<string, Revanche> = {
  tuca: {
    local: "pista",
    car: "fusca",
    paint: "laranja",
    apos: "a15_tuca",
    oi: "Trouxe pinhão quente. Demora a esfriar, dá tempo de correr.",
    perde: "Foi a cuia. Virou na troca da segunda.",
    ganha: "Vem tomar mate e conta pro pai que eu ganhei. Em mim ele não acredita.",
  },
  nara: {
    local: "pista",
    car: "imperial_rural",
    paint: "azul_claro",
    apos: "a16_nara",
    oi: "Vim buscar a areia que ficou no seu carro.",
    perde: "Foi a falta de vento. Lá em casa é ele que manda trocar a marcha!",
    ganha: "Ganhei, {apelido}! Hoje quem limpa o peixe é você!",
  },
};

/** What they say between the runs of a night. */
export const FALAS_DAS_REGIOES: Record<string, FalasEntrePassadas> = {
  tuca: {
    "1x0": "O mate ainda tá quente. Dá tempo.",
    "0x1": "Olha tu pra janela. Eu não posso.",
    "1x1": "Se o pai olhar, é agora.",
  },
  marcao: {
    "1x0": "Hoje cedo eu subi na escada e passei um pano na minha placa.",
    "0x1": "Já escolhi pro seu portão a parede que pega sol de manhã!",
    "1x1": "Se eu ganhar aqui, alguém acha a zona norte no mapa.",
  },
  e18_kelly: {
    "1x0": "Meio ponto. De novo falta meio ponto.",
    "0x1": "Anota no jaleco, professor.",
    "1x1": "Última questão. Essa eu estudei.",
  },
  vitor: {
    "1x0": "Já anotei o motivo.",
    "0x1": "Estou sorrindo, embora não apareça.",
    "1x1": "Não olhei o tempo. Por favor, não anote.",
  },
};
