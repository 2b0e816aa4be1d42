import { el, type Filho } from "../../platform";
import { msgErro } from "../account/blocked-page";
import { ESTADO } from "../account/cloud-state";
import type { ResultadoConta } from "../account/sign-in";
import { contaOcupada, poeContaOcupada } from "../window/pieces";
import { redesenha } from "../window/window";

export type PassoDaConta = "entrar" | "criar" | "codigo" | "esqueci" | "esqueci2" | "converter" | "converter_codigo";

type CampoDeTexto = "email" | "senha" | "apelido" | "numero" | "codigo" | "apelidoP" | "numeroP";

/** What the player has typed: it outlives redraws, other tabs and the window. */
export const F: Record<CampoDeTexto, string> & {
  passo: PassoDaConta;
  /** The account that the public profile's fields were filled for. */
  de: string | null;
  msg: string;
  tipo: "" | "pe" | "ok";
} = {
  ...{ passo: "entrar", email: "", senha: "", apelido: "", numero: "", codigo: "" },
  ...{ apelidoP: "", numeroP: "", de: null, msg: "", tipo: "" },
};

export function diz(msg: string, tipo: "" | "pe" | "ok" = ""): void {
  F.msg = msg;
  F.tipo = tipo;
}

export function muda(passo: PassoDaConta): void {
  F.passo = passo;
  F.codigo = "";
  diz("");
  redesenha(true);
}

/** Runs an action of the account, one at a time. `depois` goes on after a success. */
export async function acao(
  fn: () => Promise<ResultadoConta>,
  depois?: (r: ResultadoConta) => string | undefined,
): Promise<void> {
  if (contaOcupada()) return;
  poeContaOcupada(true);
  diz("");
  redesenha(true);
  let r: ResultadoConta;
  try {
    r = await fn();
  } catch (e) {
    r = { erro: msgErro(e) };
  }
  poeContaOcupada(false);
  if (r.erro) {
    if (r.precisaCodigo) F.passo = "codigo";
    diz(r.erro, "pe");
  } else {
    const msg = depois?.(r);
    if (msg) diz(msg, "ok");
  }
  redesenha(true);
}

/** The line that says how the last action went. */
export function situacao(): HTMLElement {
  if (ESTADO.erroVolta) {
    diz(ESTADO.erroVolta, "pe");
    ESTADO.erroVolta = "";
  }
  const texto = contaOcupada() ? "Um instante…" : F.msg;
  const tom = contaOcupada() || !F.tipo ? "mut" : `${F.tipo}-txt`;
  return el("p", { class: `onl-situacao ${tom}`, role: "status" }, texto);
}

interface OpcoesDoCampo {
  tipo?: string;
  dica?: string;
  max?: number;
  placeholder?: string;
  /** What the system may offer to fill in. */
  auto?: string;
  modo?: "numeric" | "email";
  cls?: string;
}

export function campo(rotulo: string, chave: CampoDeTexto, o: OpcoesDoCampo = {}): HTMLElement {
  const entrada = el("input", {
    id: `onl-${chave}`,
    name: chave,
    type: o.tipo ?? "text",
    maxlength: o.max,
    placeholder: o.placeholder,
    autocomplete: o.auto ?? "off",
    inputmode: o.modo,
    autocapitalize: "off",
    autocorrect: "off",
    spellcheck: "false",
    value: F[chave],
    oninput: () => {
      F[chave] = entrada.value;
    },
  });
  if (o.tipo === "number") Object.assign(entrada, { min: "0", max: "999" });
  return el(
    "label",
    { class: `campo ${o.cls ?? ""}`.trim() },
    el("span", null, rotulo, o.dica && el("small", { class: "mut" }, ` · ${o.dica}`)),
    entrada,
  );
}

export const campoEmail = (): HTMLElement =>
  campo("E-mail", "email", {
    tipo: "email",
    auto: "email",
    modo: "email",
    placeholder: "ana@exemplo.com.br",
    max: 254,
  });

export const campoSenhaNova = (rotulo = "Senha"): HTMLElement =>
  campo(rotulo, "senha", { tipo: "password", auto: "new-password", dica: "6 caracteres ou mais" });

export const campoCodigo = (): HTMLElement =>
  campo("Código do e-mail", "codigo", {
    auto: "one-time-code",
    modo: "numeric",
    max: 10,
    placeholder: "só os números",
  });

/** A form sends itself with Enter; what is typed is checked by the account, not by the browser. */
export const formulario = (envia: () => void, ...filhos: Filho[]): HTMLElement =>
  el(
    "form",
    {
      class: "onl-form",
      novalidate: true,
      onsubmit: (e: SubmitEvent) => {
        e.preventDefault();
        envia();
      },
    },
    filhos,
  );
