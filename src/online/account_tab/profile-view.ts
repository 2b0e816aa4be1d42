/*
 * Draws the account tab for a signed-in user: who they are, the public profile form, the cloud
 * save, added blocks and the ways out. The fields are filled from the account before the form is
 * built, because inputs take their value from the shared form state. Saving, uploading and signing
 * out go through the shared runner, which allows one action at a time and redraws before and after
 * it.
 */
import { ganchos, S } from "../../core";
import { el, type Filho } from "../../platform";
import { convidado, ESTADO } from "../account/cloud-state";
import { sair } from "../account/leaving";
import { apelido, numero, salvarPerfil } from "../account/profile";
import { confirmarBaixar } from "../saves/cloud-panel";
import { salvarPedido } from "../saves/page-sync";
import { aviso, bt, type Tom } from "../window/pieces";
import { retratoDe } from "../window/portraits";
import { perguntaSeExclui } from "./delete-account";
import { perguntaSeSai } from "./leave-question";
import { acao, campo, F, formulario, muda, situacao } from "./form";

/** Blocks that other corridors add to the profile, such as the account's scoreboard. */
export const blocosDoPerfil: (() => Filho)[] = [];

/** Fills the public fields once for each account. */
function preenche(): void {
  // Redraws are frequent, and this return keeps them from overwriting what is being typed. A
  // signed-in user is a precondition here.
  if (F.de === ESTADO.usuario!.id) return;
  F.de = ESTADO.usuario!.id;
  F.apelidoP = apelido();
  F.numeroP = String(numero());
}

/**
 * Makes the next drawing fill the fields again, even when the same account comes back.
 */
const esquecePerfil = (): void => {
  F.de = null;
};

/**
 * The converting form shares its e-mail and password fields with the sign-in forms, so leftovers
 * are emptied before the redraw.
 */
function converte(): void {
  F.email = "";
  F.senha = "";
  muda("converter");
}

function quemSou(): HTMLElement {
  // The look of the loaded game's pilot wins over the one in the account's profile. Without a
  // portrait, a question mark takes its place.
  const retrato = retratoDe(S?.piloto?.visual ?? ESTADO.perfil?.visual, numero());
  return el(
    "div",
    { class: "onl-eu" },
    retrato ? el("img", { src: retrato, alt: "", class: "onl-retrato" }) : el("span", { class: "onl-retrato" }, "?"),
    el(
      "div",
      null,
      el("b", { translate: "no" }, `${apelido()} #${numero()}`),
      el("small", { class: "mut" }, convidado() ? "Convidado (sem e-mail)" : ESTADO.usuario!.email),
    ),
  );
}

const avisoDeConvidado = (): Filho =>
  convidado() && [
    aviso("Convidado", "Crie a conta com e-mail para não perder o progresso se trocar de aparelho.", "al"),
    bt("Criar conta com e-mail", converte, { pri: true }),
  ];

function salvaPerfil(): void {
  // Remembers what was sent. If "Ana" is sent and the player types "Ana B" while waiting, the
  // comparison fails and "Ana B" stays; an untouched field takes the account's value.
  const foi = { apelidoP: F.apelidoP, numeroP: F.numeroP };
  void acao(
    () => salvarPerfil({ apelido: foi.apelidoP, numero: foi.numeroP }),
    () => {
      // What was typed since is the player's next wish.
      if (F.apelidoP === foi.apelidoP) F.apelidoP = apelido();
      if (F.numeroP === foi.numeroP) F.numeroP = String(numero());
      return "Perfil salvo.";
    },
  );
}

const perfilPublico = (): HTMLElement =>
  formulario(
    salvaPerfil,
    el("h3", null, "Perfil público"),
    el(
      "div",
      { class: "onl-linha" },
      campo("Apelido", "apelidoP", { max: 20 }),
      campo("Número", "numeroP", { tipo: "number", modo: "numeric", cls: "onl-curto" }),
    ),
    el(
      "p",
      { class: "mut" },
      S
        ? "Aparece no ranking e no racha, com o visual do seu piloto e o carro atual."
        : "Aparece no ranking e no racha.",
    ),
    bt("Salvar perfil", null, { submit: true }),
  );

/**
 * The order matters: a status such as "erro: não salvo" also contains "salvo" and must come out as
 * a failure. A status that matches neither pattern gets the neutral tone.
 */
function tomDaNuvem(status: string): Tom {
  if (/sem internet|erro|não deu/.test(status)) return "pe";
  return /salvo|em dia/.test(status) ? "ok" : "";
}

/**
 * The runner expects a result object, so a false answer is turned into an error text here.
 */
const salvaAgora = (): Promise<void> =>
  acao(
    async () => ((await salvarPedido()) ? { ok: true } : { erro: "Não deu para salvar agora." }),
    () => "Salvo na nuvem.",
  );

/**
 * Only the upload goes through the action runner; the download button calls its own confirmation
 * directly.
 */
const saveNaNuvem = (): Filho[] => [
  el("h3", null, "Save na nuvem"),
  aviso("Nuvem", `Situação: ${ESTADO.status}.`, tomDaNuvem(ESTADO.status)),
  el(
    "div",
    { class: "fila" },
    bt("Salvar agora", () => void salvaAgora(), { cls: "estica" }),
    bt("Baixar da nuvem", confirmarBaixar, { cls: "estica" }),
  ),
];

const saiDaConta = (): Promise<void> =>
  acao(
    async () => {
      // If this throws, the runner shows the error and the follow-up below is skipped, so fields
      // and step stay as they were.
      await sair();
      return { ok: true };
    },
    () => {
      esquecePerfil();
      F.passo = "entrar";
      return "Você saiu da conta. O jogo continua salvo neste aparelho.";
    },
  );

export function vistaPerfil(): Filho[] {
  preenche();
  return [
    el("div", { class: "onl-perfil-eu pilha" }, quemSou(), avisoDeConvidado()),
    el("div", { class: "onl-perfil-publico pilha" }, perfilPublico(), situacao()),
    el(
      "div",
      { class: "onl-perfil-conta pilha" },
      saveNaNuvem(),
      blocosDoPerfil.map((bloco) => bloco()),
      el("div", { class: "onl-trofeus" }, ganchos.CampOnline?.trofeus?.()),
      el(
        "div",
        { class: "fila onl-saida" },
        bt("Sair da conta", () =>
          perguntaSeSai(() => void saiDaConta(), { t: "Criar conta com e-mail", fn: converte }),
        ),
        bt("Excluir conta…", perguntaSeExclui, { cls: "pe" }),
      ),
    ),
  ];
}
