/*
 * Gives four rivals something to say while a series is still open: the keys stop at 1x1, before
 * either side has two wins. Paçoca gloats at 0x1, so the second number is the rival's.
 */
import type { FalasEntrePassadas } from "../../events";

export const FALAS_DA_SUPER_FINAL: Record<string, FalasEntrePassadas> = {
  pacoca29: {
    "1x0": "Entrega atrasada também é entrega!",
    "0x1": "A vitória chegou quentinha!",
    "1x1": "E se cada um entregar quinze mil?",
  },
  lazaro30: {
    "1x0": "Até aqui, tá igual.",
    "0x1": "Naquela noite eu não ganhei nenhuma.",
    "1x1": "Se acabar hoje, amanhã eu durmo até tarde.",
  },
  farol33: {
    "1x0": "Escorreguei. Só você viu.",
    "0x1": "Foi a poça. Eu devia ter te avisado dela.",
    "1x1": "Nem o Galego sabe o meu nome.",
  },
  vitor35: {
    "1x0": "Essa eu nem anotei. Vamos de novo.",
    "0x1": "Estou rindo, não estou?",
    "1x1": "Se o meu pai ligar, diga que eu me atraso.",
  },
};
