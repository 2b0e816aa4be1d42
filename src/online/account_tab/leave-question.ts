import { modal } from "../../shell";
import { convidado } from "../account/cloud-state";

/** Nobody can sign in to a guest's account again: before it is left, the player is asked. */
export function perguntaSeSai(sai: () => void, fica: { t: string; fn?: () => void }): void {
  if (!convidado()) {
    sai();
    return;
  }
  modal(
    "Sair da conta de convidado?",
    "Sem e-mail e senha não dá para voltar para esta conta. O jogo continua salvo neste aparelho, mas o que é da conta se perde.",
    [
      { t: "Sair assim mesmo", fn: sai },
      { ...fica, pri: true },
    ],
  );
}
