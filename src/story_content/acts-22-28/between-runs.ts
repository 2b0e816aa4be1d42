import type { FalasEntrePassadas } from "../../events";

/** What they say between the runs of a night, ProMod against ProMod. */
export const FALAS_DOS_PROMODS: Record<string, FalasEntrePassadas> = {
  kelly_pm: {
    "1x0": "Tá. Acordei.",
    "0x1": "Ainda não dormi.",
    "1x1": "Agora quem decide é a luz. Não pisca.",
  },
  valdir_pm: {
    "1x0": "Troquem a polia! Por favor, depressa!",
    "0x1": "Ganhei uma? Espere, deixe-me ver o papel de novo.",
    "1x1": "Agora é carro contra carro. E eu não trouxe o manual.",
  },
  e28_valdir: {
    "1x0": "O Seu Nelson ainda não largou a escada da placa.",
    "0x1": "O Seu Nelson já encostou a escada no portão.",
    "1x1": "O Seu Nelson perguntou se já sobe. Pedi que esperasse.",
  },
};
