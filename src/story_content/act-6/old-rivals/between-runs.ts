import type { FalasEntrePassadas } from "../../../events";

/** After a win of the player, after one of the rival, and before the run that decides. */
export const FALAS_ENTRE_PASSADAS: Record<string, FalasEntrePassadas> = {
  pacoca: {
    "1x0": "Eita. Calma, que a pizza ainda tá morna.",
    "0x1": "Cinco estrelas pra mim! Eu mesmo votei!",
    "1x1": "Ninguém pergunta se o entregador já comeu.",
  },
  farol: {
    "1x0": "Essa ninguém viu.",
    "0x1": "Viu? Nem eu me vi.",
    "1x1": "Com alguém do lado é menos escuro.",
  },
  lazaro: {
    "1x0": "Espera. Tem um caco na minha pista.",
    "0x1": "Escutou? Ele cantou a reta inteira.",
    "1x1": "Gosto desta hora. Ainda não acabou.",
  },
  kelly: {
    "1x0": "Cisco. De novo. Cidade com poeira.",
    "0x1": "Quer que eu espere? Espero. Lá na frente.",
    "1x1": "Agora é a boa. As outras foram pra acordar.",
  },
  lz_revanche: {
    "1x0": "Foi a segunda varrida. A sua pista ficou melhor.",
    "0x1": "Uma minha. Esperei trinta anos. Passou rápido.",
    "1x1": "Uma de cada. Essa conta eu não sei fechar.",
  },
};
