/*
 * Draws the account tab for somebody who isn't signed in: the sign-in, sign-up, code and
 * forgotten-password forms, with a side column of reasons and warnings. The shared form state
 * holds the current step and the typed texts, so an address typed in one form is already there in
 * the next. Each submit runs through the shared action runner, whose success callback sets the
 * next step and may return a line to show. When only the network is missing for a stored session,
 * a retry button replaces the forms.
 */
import { S } from "../../core";
import { Distribuicao, el, type Filho, Plataforma } from "../../platform";
import { ESTADO, expirou, recuperaSenha, SESSAO_EXPIROU } from "../account/cloud-state";
import { voltouRede } from "../account/connection";
import { linhaDeProvedores } from "../account/provider-row";
import { entrarCom } from "../account/providers";
import {
  type ResultadoConta,
  cadastrar,
  confirmarCodigo,
  entrar,
  entrarConvidado,
  esqueciSenha,
  novaSenhaComCodigo,
  reenviarCodigo,
} from "../account/sign-in";
import { temSessaoGuardada } from "../doors/account";
import { aviso, bt } from "../window/pieces";
import {
  acao,
  campo,
  campoCodigo,
  campoEmail,
  campoSenhaNova,
  F,
  formulario,
  muda,
  type PassoDaConta,
  situacao,
} from "./form";

/** Inside a web store's frame some browsers erase the sign-in when the tab closes. */
function avisoGuardaSome(): Filho {
  const site = Plataforma.siteJogar();
  // Shown only when storage may vanish and there is an official site to send the player to.
  if (!Plataforma.guardaSome() || !site) return null;
  return aviso(
    "Atenção",
    `Aqui dentro do ${Distribuicao.nome("lojaweb")}, no iPhone, no iPad e no Safari, o navegador apaga o login e o save quando a aba fecha. No site oficial você entra uma vez só.`,
    "al",
    bt("Abrir o site oficial", () => Plataforma.abrirLink(site)),
  );
}

/**
 * Fills only empty fields, so what the player typed earlier stays. A pilot's number 0 becomes "0",
 * which counts as filled. This has to precede the redraw, where the inputs read their values.
 */
function paraCriar(): void {
  if (S?.piloto) {
    F.apelido ||= S.piloto.apelido;
    F.numero ||= String(S.piloto.numero);
  }
  muda("criar");
}

/**
 * Without a pilot it sends an empty nickname and 0. There is no success callback, so a success
 * adds no message.
 */
const comoConvidado = (): void =>
  void acao(() => entrarConvidado({ apelido: S?.piloto?.apelido ?? "", numero: S?.piloto?.numero ?? 0 }));

/**
 * Used after a success only, so a failed try keeps the password for the next one. The undefined
 * result tells the runner to show no message.
 */
const limpaSenha = (): undefined => {
  F.senha = "";
};

const vistaEntrar = (): Filho[] => [
  formulario(
    () => void acao(() => entrar(F.email, F.senha), limpaSenha),
    el("h3", null, "Entrar"),
    el(
      "div",
      { class: "onl-linha" },
      campoEmail(),
      campo("Senha", "senha", { tipo: "password", auto: "current-password" }),
      bt("Entrar ▶", null, { pri: true, submit: true }),
    ),
  ),
  recuperaSenha() &&
    el(
      "div",
      { class: "fila" },
      bt("Esqueci a senha", () => muda("esqueci")),
    ),
  avisoGuardaSome(),
  situacao(),
  el(
    "div",
    { class: "fila onl-outros" },
    bt("Criar conta", paraCriar, { cls: "estica" }),
    bt("Jogar como convidado", comoConvidado, { cls: "estica", title: "Sem e-mail: dá para virar conta depois" }),
  ),
  linhaDeProvedores(
    (p) =>
      void acao(
        () => entrarCom(p),
        () => "Abrindo o login…",
      ),
  ),
];

/**
 * The whole form state is handed over, not a copy of its fields.
 */
function cria(): void {
  void acao(
    () => cadastrar(F),
    (r) => {
      // When a code is needed the password must stay, because the confirmation step sends it along
      // with the code. Only a sign-up that is complete at once clears it.
      F.passo = r.precisaCodigo ? "codigo" : "entrar";
      if (r.precisaCodigo) return `Mandamos um código para ${F.email.trim()}.`;
      return limpaSenha();
    },
  );
}

const vistaCriar = (): Filho[] => [
  formulario(
    cria,
    el("h3", null, "Criar conta"),
    el(
      "div",
      { class: "onl-linha" },
      campo("Apelido", "apelido", { max: 20, dica: "Vai no ranking e no racha" }),
      campo("Número", "numero", { tipo: "number", modo: "numeric", cls: "onl-curto" }),
    ),
    el("div", { class: "onl-linha" }, campoEmail(), campoSenhaNova()),
    el(
      "div",
      { class: "fila" },
      bt("Criar conta ▶", null, { pri: true, submit: true }),
      bt("Já tenho conta", () => muda("entrar")),
    ),
  ),
  situacao(),
];

const REENVIADO = "Código novo enviado.";

/**
 * Reached after a sign-up that needs a code, and also when the action runner gets an error marked
 * as needing one. In that second case the address and password come from whichever form was sent.
 */
const vistaCodigo = (): Filho[] => [
  formulario(
    () =>
      void acao(
        () => confirmarCodigo(F.email, F.codigo, "signup", F.senha),
        () => {
          // Once a user is signed in this step shows the profile; otherwise it shows the sign-in
          // form.
          F.passo = "entrar";
          return limpaSenha();
        },
      ),
    el("h3", null, "Confirmar o e-mail"),
    el(
      "p",
      null,
      `Digite o código que chegou em ${F.email.trim() || "seu e-mail"}. Pode levar um minuto; olhe também o spam.`,
    ),
    el("div", { class: "onl-linha" }, campoCodigo(), bt("Confirmar ▶", null, { pri: true, submit: true })),
  ),
  situacao(),
  el(
    "div",
    { class: "fila" },
    bt(
      "Mandar de novo",
      () =>
        void acao(
          () => reenviarCodigo(F.email),
          () => REENVIADO,
        ),
    ),
    bt("Voltar", () => muda("entrar")),
  ),
];

/**
 * Worded as a condition, so the answer doesn't tell whether the address has an account.
 */
const CODIGO_A_CAMINHO =
  "Se o e-mail tiver conta, o código chega em instantes (olhe também o spam). Não chegou? Confira se o e-mail está escrito igual ao do cadastro: o servidor só manda para o e-mail exato da conta.";

const vistaEsqueci = (): Filho[] => [
  formulario(
    () =>
      void acao(
        () => esqueciSenha(F.email),
        () => {
          // The next form uses the same password field for the new password. Emptying it keeps an
          // old password typed at sign-in from being offered as the new one.
          F.passo = "esqueci2";
          F.senha = "";
          return CODIGO_A_CAMINHO;
        },
      ),
    el("h3", null, "Esqueci a senha"),
    el(
      "p",
      null,
      "Mandamos um código para o e-mail da conta. Com ele você escolhe uma senha nova. Pode levar um minuto; olhe também o spam.",
    ),
    el("div", { class: "onl-linha" }, campoEmail(), bt("Mandar código ▶", null, { pri: true, submit: true })),
  ),
  situacao(),
  el(
    "div",
    { class: "fila" },
    bt("Voltar", () => muda("entrar")),
  ),
];

/**
 * Sends address, code and new password together; the address comes from the step before and has no
 * field here.
 */
const vistaEsqueci2 = (): Filho[] => [
  formulario(
    () =>
      void acao(
        () => novaSenhaComCodigo(F.email, F.codigo, F.senha),
        () => {
          // The code and the password have done their work and are dropped. The returned line
          // appears after the redraw, in the status line of whichever view is then drawn.
          F.passo = "entrar";
          F.codigo = "";
          F.senha = "";
          return "Senha trocada. Você já está na conta.";
        },
      ),
    el("h3", null, "Senha nova"),
    el(
      "div",
      { class: "onl-linha" },
      campoCodigo(),
      campoSenhaNova("Senha nova"),
      bt("Trocar a senha ▶", null, { pri: true, submit: true }),
    ),
  ),
  situacao(),
  el(
    "div",
    { class: "fila" },
    bt(
      "Mandar de novo",
      () =>
        void acao(
          () => esqueciSenha(F.email),
          () => REENVIADO,
        ),
    ),
    bt("Voltar", () => muda("entrar")),
  ),
];

/**
 * Steps without an entry, "entrar" among them, fall back to the sign-in form.
 */
const VISTAS: Partial<Record<PassoDaConta, () => Filho[]>> = {
  criar: vistaCriar,
  codigo: vistaCodigo,
  esqueci: vistaEsqueci,
  esqueci2: vistaEsqueci2,
};

/**
 * The no-network notice it uses is a constant defined further down, which works because this
 * function runs only after the module has loaded.
 */
const aoLado = (): HTMLElement =>
  el(
    "div",
    { class: "onl-lado pilha" },
    el(
      "div",
      { class: "caixa" },
      el("h3", null, "Com a conta"),
      el(
        "ul",
        null,
        el("li", null, "Save na nuvem: continue em outro celular ou no PC."),
        el("li", null, "Ranking com o fantasma de cada recorde."),
        el("li", null, "Racha online 1x1 contra outro piloto."),
      ),
    ),
    el("p", { class: "mut" }, "Sem conta, o jogo continua inteiro offline, salvo neste aparelho."),
    ESTADO.status === "sem internet" && semRede(),
    expirou() && aviso("Conta", SESSAO_EXPIROU, "al"),
  );

const semRede = (...mais: Filho[]): HTMLElement =>
  aviso("Sem internet", "Não deu para falar com o servidor. Confira a conexão.", "pe", ...mais);

/** Who is signed in on this device only has to be reached. */
const soFaltaRede = (): boolean => ESTADO.status === "sem internet" && temSessaoGuardada();

/**
 * The outcome is read from the account state, not from the reconnection call: without a user the
 * try counts as failed, and the retry view keeps its message.
 */
async function tentaDeNovo(): Promise<ResultadoConta> {
  await voltouRede();
  return ESTADO.usuario ? { ok: true } : { erro: "Ainda sem conexão." };
}

/**
 * The stored session is checked first, so a signed-in player who is merely offline isn't asked for
 * a password. The form step is left untouched meanwhile.
 */
export const vistaDeFora = (): Filho =>
  soFaltaRede()
    ? [semRede(bt("Tentar de novo", () => void acao(tentaDeNovo), { pri: true })), situacao()]
    : [el("div", { class: "onl-principal pilha" }, (VISTAS[F.passo] ?? vistaEntrar)()), aoLado()];
