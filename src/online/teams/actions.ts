/*
 * Turns the buttons and forms of the team window into server calls. A form action first checks the
 * shared form state F locally and refuses with a status line; what passes goes through `acao`,
 * which lets one call run at a time, redraws before and after, and reports the end. Answers that
 * carry a team go through `comEquipe`, which stores them in EQ before the success text is built.
 * Leaving, handing over and removing ask in a dialog first, and the call starts only from its last
 * button.
 */
import { oa } from "../../characters";
import type { RespostaDe } from "../../contract";
import { modal, toast } from "../../shell";
import { msgErro } from "../account/blocked-page";
import { ESTADO } from "../account/cloud-state";
import { chama, type Resultado, semFuncao } from "../account/connection";
import { redesenha } from "../window/window";
import { confereLocal, dadosDoForm, F, limpaCodigoDeEquipe } from "./form";
import { aplicaMinha, EQ, type Membro } from "./own-team";
import { esqueceRanking } from "./ranking";
import { VISTA } from "./view-state";

type Minha = RespostaDe<"criar_equipe">;

export function recusa(texto: string): void {
  F.msg = texto;
  F.tipo = "pe";
  redesenha(true);
}

/** Runs one action after the other, with its end in the status line or as a toast. */
async function acao<T>(faz: () => Promise<Resultado<T>>, deuCerto: (r: T) => string): Promise<void> {
  const conta = ESTADO.usuario?.id;
  // A second click while a call runs is dropped here, and so is an action without an account.
  if (F.ocupado || !conta) return;
  Object.assign(F, { ocupado: true, msg: "", tipo: "" });
  redesenha(true);
  let r: Resultado<T>;
  try {
    r = await faz();
  } catch (falha) {
    console.warn("[equipes]", falha);
    // A thrown error becomes an ordinary failed result, so the unlocking below is reached either
    // way; otherwise `ocupado` would stay true and block later actions.
    r = { erro: msgErro(falha), falha };
  }
  F.ocupado = false;
  // The player may have changed account while the call ran; the result then belongs to somebody
  // else, so neither EQ nor the status line takes it.
  if (ESTADO.usuario?.id === conta) {
    if (semFuncao(r)) EQ.semServidor = true;
    else if (r.erro !== undefined) Object.assign(F, { msg: r.erro, tipo: "pe" });
    else toast(deuCerto(r.data), "ok");
  }
  // Its fields take nothing meanwhile: nobody's typing gets lost.
  redesenha();
}

/** Takes the team that came, and tells with it how it went. */
const comEquipe =
  (texto: (m: Minha["equipe"]) => string, depois?: () => void) =>
  (r: Minha): string => {
    // Owner and time are stamped first, because `aplicaMinha` reads `EQ.uid` when the answer holds
    // no valid team. The fresh `em` also makes `carregar` skip its unforced reads for a minute.
    EQ.uid = ESTADO.usuario?.id ?? null;
    EQ.em = performance.now();
    aplicaMinha(r);
    depois?.();
    return texto(r.equipe);
  };

/**
 * The loaded ranking dates from before the player joined, so it is forgotten together with the
 * change of tab.
 */
function chegouNaEquipe(): void {
  VISTA.aba = "minha";
  esqueceRanking();
}

export function criar(): void {
  const dados = dadosDoForm();
  const erro = confereLocal(dados.p_nome, dados.p_sigla);
  if (erro) {
    recusa(erro);
    return;
  }
  void acao(
    () => chama("criar_equipe", dados),
    comEquipe(
      ({ sigla }) => `Equipe ${sigla} criada. Passe o código para os amigos entrarem.`,
      () => {
        Object.assign(F, { nome: "", sigla: "" });
        chegouNaEquipe();
      },
    ),
  );
}

export function salvarEdicao(): void {
  const dados = dadosDoForm();
  const erro = confereLocal(dados.p_nome, dados.p_sigla);
  if (erro) {
    recusa(erro);
    return;
  }
  void acao(
    () => chama("editar_equipe", dados),
    comEquipe(
      () => "Equipe salva.",
      () => {
        EQ.editando = false;
        esqueceRanking();
      },
    ),
  );
}

export function entrar(): void {
  const p_codigo = limpaCodigoDeEquipe(F.codigo);
  // The code is cleaned before it is counted: "abc 23" becomes "ABC23", has 5 characters and is
  // refused without a call.
  if (p_codigo.length !== 6) {
    recusa("O código da equipe tem 6 letras e números.");
    return;
  }
  void acao(
    () => chama("entrar_equipe", { p_codigo }),
    comEquipe(
      ({ nome }) => `Você entrou na equipe ${nome}.`,
      () => {
        F.codigo = "";
        chegouNaEquipe();
      },
    ),
  );
}

export const novoCodigo = (): Promise<void> =>
  acao(
    () => chama("novo_codigo_equipe", {}),
    comEquipe(() => "Código novo: o antigo parou de valer."),
  );

export async function copiar(codigo: string): Promise<void> {
  try {
    await navigator.clipboard.writeText(codigo);
    toast("Código copiado.", "ok");
  } catch {
    // The browser can refuse to write to the clipboard; the code is then shown, to be copied by
    // hand.
    toast(`Código: ${codigo}`);
  }
}

/** Asks first; the last button does it. */
const pergunta = (titulo: string, texto: string, botao: string, fn: () => void): void =>
  modal(titulo, texto, [{ t: "Cancelar" }, { t: botao, pri: true, fn }]);

export function sair(): void {
  const { minha } = EQ;
  if (!minha || F.ocupado) return;
  const capitao = minha.equipe.capitao === ESTADO.usuario?.id;
  // Being alone is tested before being captain: a captain without teammates would otherwise read
  // that the captaincy passes to somebody.
  const texto =
    minha.membros.length <= 1
      ? `Você é ${oa("o último", "a última")} da equipe: ela acaba e o nome fica livre.`
      : capitao
        ? "A capitania passa para quem está há mais tempo na equipe."
        : "Para voltar, vai precisar do código de novo.";
  pergunta(`Sair da equipe ${minha.equipe.nome ?? ""}?`, texto, "Sair da equipe", () => {
    void acao(
      () => chama("sair_equipe", {}),
      () => {
        aplicaMinha(null);
        esqueceRanking();
        return "Você saiu da equipe.";
      },
    );
  });
}

export const passar = ({ id, apelido }: Membro): void =>
  pergunta(
    `Passar a capitania para ${apelido}?`,
    `${apelido} passa a tirar membros, trocar o código e mudar a equipe.`,
    "Passar",
    () =>
      void acao(
        () => chama("passar_capitania", { p_para: id }),
        comEquipe(() => `A capitania agora é de ${apelido}.`),
      ),
  );

export const tirar = ({ id, apelido }: Membro): void =>
  pergunta(
    `Tirar ${apelido} da equipe?`,
    `${apelido} sai agora e não entra de novo nesta equipe.`,
    "Tirar da equipe",
    () =>
      void acao(
        () => chama("tirar_da_equipe", { p_quem: id }),
        comEquipe(() => `${apelido} saiu da equipe.`),
      ),
  );
