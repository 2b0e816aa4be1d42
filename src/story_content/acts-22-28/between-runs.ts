import type { FalasEntrePassadas } from "../../events";

/** What they say between the runs of a night, ProMod against ProMod. */
export const FALAS_DOS_PROMODS: Record<string, FalasEntrePassadas> = {
  kelly_pm: {
    "1x0": "Uma sua. A próxima eu quero.",
    "0x1": "Você larga com saudade da linha.",
    "1x1": "Agora quem decide é a luz. Não pisca.",
  },
  valdir_pm: {
    "1x0": "Troquem a polia! Por favor, depressa!",
    "0x1": "Conferi a nota fiscal: essa vitória estava incluída.",
    "1x1": "Uma de cada. Agora é carro contra carro.",
  },
  e28_valdir: {
    "1x0": "Perdi a primeira, mas ainda faltam duas.",
    "0x1": "Ganhei a primeira! Estou tremendo.",
    "1x1": "O moço da placa perguntou se já pode pregar. Pedi que esperasse.",
  },
};
