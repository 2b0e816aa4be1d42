/*
 * Builds the form that creates or edits a team and the one that joins by code. What is typed or
 * picked goes at once into the shared F, and the submit handlers read it from there, not from the
 * inputs. Typing only refills the preview box, so the input keeps its focus and caret; picking a
 * colour or a badge redraws the window instead. While `F.ocupado` is set, the text fields and the
 * submit buttons are off until the call ends.
 */
import { ganchos } from "../../core";
import { tr } from "../../i18n";
import { el, fill, type Filho } from "../../platform";
import { apelido, numero } from "../account/profile";
import { bt } from "../window/pieces";
import { redesenha } from "../window/window";
import { criar, entrar, salvarEdicao } from "./actions";
import { emblema } from "./badge";
import { tag } from "./chip";
import { PALETA, DESENHOS, EMBLEMAS } from "./emblems";
import { F, limpaCodigoDeEquipe, limpaNome, limpaSigla } from "./form";
import { EQ } from "./own-team";

/**
 * While an action runs the waiting text takes the place of `F.msg`; the type "pe" marks a refusal
 * or a failure.
 */
export const situacao = (): HTMLElement =>
  el(
    "p",
    { class: F.ocupado ? "onl-situacao mut" : `onl-situacao ${F.tipo === "pe" ? "pe-txt" : ""}`, role: "status" },
    F.ocupado ? "Um instante…" : F.msg,
  );

/** A field that cleans what is typed into it. */
function campo(
  rotulo: string,
  valor: string,
  digita: (v: string) => string,
  o: { max: number; placeholder: string; classe?: string; maiusculas?: boolean },
): HTMLElement {
  const entrada = el("input", {
    type: "text",
    value: valor,
    maxlength: o.max,
    disabled: F.ocupado,
    placeholder: o.placeholder,
    autocomplete: "off",
    spellcheck: "false",
    ...(o.maiusculas && { autocapitalize: "characters", class: "maiusculas" }),
    oninput: () => {
      const limpo = digita(entrada.value);
      // Written back only when cleaning changed something, because assigning a different value
      // puts the caret at the end of the field.
      if (entrada.value !== limpo) entrada.value = limpo;
    },
  });
  return el("label", { class: `campo ${o.classe ?? ""}` }, el("span", null, rotulo), entrada);
}

/**
 * Returns the click handler. The change must come first, as the redraw reads F to mark the chosen
 * button.
 */
const escolhe = (muda: () => void) => (): void => {
  muda();
  ganchos.somUi?.("mover");
  redesenha(true);
};

const seletorCor = (rotulo: string, qual: "cor1" | "cor2"): HTMLElement =>
  el(
    "div",
    { class: "eq-escolha" },
    el("span", { class: "mut" }, rotulo),
    el(
      "div",
      { class: "eq-cores", role: "radiogroup", "aria-label": rotulo },
      PALETA.map(([cor, nome]) =>
        el("button", {
          type: "button",
          role: "radio",
          "aria-checked": String(F[qual] === cor),
          "aria-label": nome,
          title: nome,
          style: { background: cor },
          onclick: escolhe(() => {
            F[qual] = cor;
          }),
        }),
      ),
    ),
  );

/**
 * Each button draws its badge in the colours chosen so far, so a new colour repaints the whole row
 * on the redraw.
 */
const seletorEmblema = (): HTMLElement =>
  el(
    "div",
    { class: "eq-escolha" },
    el("span", { class: "mut" }, "Emblema"),
    el(
      "div",
      { class: "eq-emblemas", role: "radiogroup", "aria-label": "Emblema" },
      EMBLEMAS.map((id) =>
        el(
          "button",
          {
            type: "button",
            role: "radio",
            "aria-checked": String(F.emblema === id),
            "aria-label": DESENHOS[id].nome,
            title: DESENHOS[id].nome,
            onclick: escolhe(() => {
              F.emblema = id;
            }),
          },
          emblema({ ...F, emblema: id }),
        ),
      ),
    ),
  );

/**
 * The preview cleans its texts the same way as the data that will be sent. `tag` gives null for
 * fewer than two letters, so the "SIG" text fills in until the second one is typed.
 */
const previa = (): Filho => [
  emblema(F, 48),
  el(
    "div",
    null,
    el("b", { class: "eq-nome" }, limpaNome(F.nome) || "Nome da equipe"),
    el(
      "div",
      { class: "eq-sobre" },
      tag({ ...F, nome: limpaNome(F.nome), sigla: limpaSigla(F.sigla).length > 1 ? limpaSigla(F.sigla) : tr("SIG") }),
      el("span", { translate: "no" }, `${apelido()} #${numero()}`),
    ),
  ),
];

const form = (classe: string, envia: () => void, ...o: Filho[]): HTMLElement =>
  el(
    "form",
    {
      class: classe,
      novalidate: true,
      onsubmit: (e: SubmitEvent) => {
        // Without this the browser would submit the form itself and leave the page.
        e.preventDefault();
        envia();
      },
    },
    o,
  );

/** Creates a team, or changes the own one. */
export function vistaForm(): HTMLElement {
  // Read once, so title, handler and buttons agree within one drawing.
  const edita = EQ.editando;
  const amostra = el("div", { class: "caixa eq-previa" }, previa());
  // Saves first and then refills the preview, which reads F; the returned text is what `campo`
  // shows. The name is kept as typed and cleaned only on use, since trimming at each key would
  // swallow the space between two words. The letters are cleaned on the spot, so "t-1x" becomes
  // "T1X".
  const digita = (guarda: (v: string) => string) => (v: string) => {
    const limpo = guarda(v);
    fill(amostra, previa());
    return limpo;
  };
  return form(
    "eq-form",
    edita ? salvarEdicao : criar,
    el("h3", null, edita ? "Editar a equipe" : "Criar equipe"),
    el(
      "div",
      { class: "onl-linha eq-nomes" },
      campo(
        "Nome da equipe",
        F.nome,
        digita((v) => (F.nome = v)),
        { max: 24, placeholder: "De 3 a 24 letras" },
      ),
      campo(
        "Sigla",
        F.sigla,
        digita((v) => (F.sigla = limpaSigla(v))),
        { max: 4, placeholder: "2 a 4", classe: "onl-curto", maiusculas: true },
      ),
    ),
    el(
      "div",
      { class: "eq-escolhas onl-rola" },
      seletorCor("Cor principal", "cor1"),
      seletorCor("Cor do fundo", "cor2"),
      seletorEmblema(),
    ),
    amostra,
    el(
      "p",
      { class: "mut eq-nota" },
      "Nome e sigla passam por um filtro no servidor: nada de palavrão. O emblema é um dos desenhos do jogo.",
    ),
    situacao(),
    el(
      "div",
      { class: "fila eq-envia" },
      bt(edita ? "Salvar a equipe" : "Criar equipe ▶", null, { submit: true, pri: true, off: F.ocupado }),
      edita &&
        bt(
          "Cancelar",
          () => {
            // Cancelling ends the edit mode and clears the message; the typed fields stay in F.
            EQ.editando = false;
            F.msg = "";
            redesenha(true);
          },
          { off: F.ocupado },
        ),
    ),
  );
}

/**
 * The cleaned code is stored and shown at once, so "abc 23" turns into "ABC23"; the check for six
 * characters waits for the submit.
 */
export const vistaEntrar = (): HTMLElement =>
  form(
    "eq-entrar",
    entrar,
    el("h3", null, "Entrar com código"),
    el(
      "div",
      { class: "onl-linha" },
      campo("Código da equipe", F.codigo, (v) => (F.codigo = limpaCodigoDeEquipe(v).slice(0, 6)), {
        max: 6,
        placeholder: "ABC234",
        maiusculas: true,
      }),
      bt("Entrar na equipe", null, { submit: true, off: F.ocupado }),
    ),
    el(
      "div",
      { class: "caixa" },
      el("h3", null, "Como funciona"),
      el(
        "p",
        null,
        "Até 12 pilotos por equipe, e cada conta fica em uma equipe por vez. Quem cria fica com a capitania: pode passar para outro piloto, tirar membros e trocar o código. A sigla aparece ao lado do seu apelido no ranking, nas salas e no racha.",
      ),
      el(
        "p",
        { class: "mut" },
        "No ranking de equipes vale a média dos 3 melhores tempos nos 201 m dos pilotos da equipe.",
      ),
    ),
  );
