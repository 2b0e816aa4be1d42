import type { FalasEntrePassadas } from "../../../events";

/** After a win of the player, after one of the rival, and before the run that decides. */
export const FALAS_ENTRE_PASSADAS: Record<string, FalasEntrePassadas> = {
  pacoca: {
    "1x0": "Calma! A pizza ainda tá morna.",
    "0x1": "Eu mesmo me dei cinco estrelas.",
    "1x1": "Trinta e oito minutos! Essa é a que vale!",
  },
  farol: {
    "1x0": "Essa ninguém viu.",
    "0x1": "Viu? Nem eu me vi.",
    "1x1": "No claro ia aparecer a minha porta amassada.",
  },
  lazaro: {
    "1x0": "Espera. Tem um caco na minha pista.",
    "0x1": "Escutou? O meu carro foi cantando até a faixa.",
    "1x1": "Quatro da manhã. É a hora que mais demora.",
  },
  kelly: {
    "1x0": "Cisco. De novo.",
    "0x1": "Quer que eu espere? Espero. Lá na frente.",
    "1x1": "Agora é a boa. As outras foram pra acordar.",
  },
  lz_revanche: {
    "1x0": "Foi assim mesmo. Espera, deixa eu beber uma água.",
    "0x1": "Esperei essa desde 94, e durou oito segundos.",
    "1x1": "A minha mão tá tremendo, olha só.",
  },
};
