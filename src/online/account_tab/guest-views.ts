/*
 * Turns a guest's account into one with e-mail and password, in one or two forms. The first sends
 * the address and password; if a code is needed, the step changes and the redraw shows the second
 * form, which confirms it. Both read the shared form state and end in the same closing step.
 */
import { el, type Filho } from "../../platform";
import { confirmarEmailNovo, virarConta } from "../account/sign-in";
import { bt } from "../window/pieces";
import { acao, campoCodigo, campoEmail, campoSenhaNova, F, formulario, muda, situacao } from "./form";

/**
 * The step "entrar" shows the profile while somebody is signed in. The password is dropped only
 * here, after success, so a failed try keeps it.
 */
function pronto(): string {
  F.passo = "entrar";
  F.senha = "";
  return "Pronto: agora é uma conta com e-mail.";
}

export const vistaConverter = (): Filho[] => [
  formulario(
    () =>
      void acao(
        () => virarConta(F.email, F.senha),
        (r) => {
          if (!r.precisaCodigo) return pronto();
          F.passo = "converter_codigo";
          // The address is trimmed for display only; the field keeps what was typed.
          return `Mandamos um código para ${F.email.trim()}.`;
        },
      ),
    el("h3", null, "Criar conta com e-mail"),
    el(
      "div",
      { class: "onl-linha" },
      campoEmail(),
      campoSenhaNova(),
      bt("Salvar conta ▶", null, { pri: true, submit: true }),
    ),
    el(
      "p",
      { class: "mut" },
      "O progresso de convidado fica nesta conta. Com e-mail e senha você entra em qualquer aparelho.",
    ),
  ),
  situacao(),
  el(
    "div",
    { class: "fila" },
    bt("Cancelar", () => muda("entrar")),
  ),
];

export const vistaConverterCodigo = (): Filho[] => [
  formulario(
    () => void acao(() => confirmarEmailNovo(F.email, F.codigo), pronto),
    el("h3", null, "Confirmar o e-mail"),
    el("p", null, `Digite o código que chegou em ${F.email.trim()}.`),
    el("div", { class: "onl-linha" }, campoCodigo(), bt("Confirmar ▶", null, { pri: true, submit: true })),
  ),
  situacao(),
  el(
    "div",
    { class: "fila" },
    bt("Cancelar", () => muda("entrar")),
  ),
];
