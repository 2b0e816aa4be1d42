/*
 * Asks for a typed word before deleting the account, then runs the deletion through the account
 * tab's shared action runner. That runner shows a failure in the form's status line and leaves the
 * step as it was.
 */
import { tr } from "../../i18n";
import { el } from "../../platform";
import { modal, toast } from "../../shell";
import { excluirConta } from "../account/leaving";
import { acao, F } from "./form";

const PALAVRA = "EXCLUIR";

/**
 * Accepts the Portuguese word or its translation, so " excluir " passes. The translation is
 * compared as it stands and has to be in capitals.
 */
const confirma = (digitado: string): boolean => [PALAVRA, tr(PALAVRA)].includes(digitado.trim().toUpperCase());

async function exclui(): Promise<void> {
  await acao(excluirConta, () => {
    // Without an owner, the profile fields are filled again at the next sign-in. Returning
    // undefined leaves the status line empty, since the toast already tells the result.
    F.de = null;
    F.passo = "entrar";
    toast("Conta excluída. Os saves deste aparelho continuam aqui.", "ok");
    return undefined;
  });
}

/** The account ends only for who writes it out. */
export function perguntaSeExclui(): void {
  const campo = el("input", {
    type: "text",
    id: "onl-excluir",
    placeholder: PALAVRA,
    autocomplete: "off",
    autocapitalize: "characters",
    spellcheck: "false",
  });
  modal(
    "Excluir a conta?",
    el(
      "div",
      { class: "pilha" },
      el(
        "p",
        null,
        "Apaga para sempre a conta, os saves na nuvem, as suas passadas do ranking e os rachas. Não dá para desfazer. Os saves deste aparelho continuam aqui.",
      ),
      el("label", { class: "campo" }, "Para confirmar, escreva EXCLUIR", campo),
    ),
    [
      { t: "Cancelar" },
      {
        t: "Excluir para sempre",
        pri: true,
        fn: () => {
          if (confirma(campo.value)) void exclui();
          else toast("Escreva EXCLUIR para confirmar.", "pe");
        },
      },
    ],
  );
  // An input can take the focus only once it is in the document, so this comes after the modal.
  setTimeout(() => campo.focus(), 30);
}
