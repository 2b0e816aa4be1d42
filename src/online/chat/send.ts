/*
 * Sends what was typed to the channel shown. enviar checks the text and the pace on the device,
 * asks the server, and then either explains the refusal under the field or stores the returned
 * message and clears the draft.
 */
import { TEXTO_CHAT_MAX } from "../../contract";
import { linha } from "../../core";
import { $, el } from "../../platform";
import { chama, semFuncao } from "../account/connection";
import { CH, recebe } from "./chat";
import { dizNoChat } from "./message-list";

/**
 * The keys are the server's error codes; some also serve the checks made here.
 */
const ERROS = {
  rapido: "Calma: espere um pouquinho para mandar outra.",
  repetida: "Essa mensagem acabou de ir.",
  link: "O chat não aceita links.",
  contato: "Por segurança, nada de e-mail, telefone ou @ de rede social no chat.",
  palavrao: "Essa mensagem tem palavra que o chat não aceita.",
  longo: "Até 200 caracteres.",
  vazio: "Escreva alguma coisa.",
  canal: "Você não está mais nesse canal.",
  sem_conta: "Entre na sua conta para usar o chat.",
} as const;

/** Between the starts of two messages, ms. */
const FREIO_MS = 2_000;

let enviando = false;
/**
 * Lets the first message through, however soon after the page's start.
 */
let mandouEm = Number.NEGATIVE_INFINITY;

const nega = (texto: string): false => {
  dizNoChat(texto, "pe");
  return false;
};

/** When a mute ends: day and time. */
const quando = (ate: string | null | undefined): string =>
  new Date(ate ?? Number.NaN).toLocaleString("pt-BR", {
    day: "2-digit",
    month: "2-digit",
    hour: "2-digit",
    minute: "2-digit",
  });

export const campo = (): HTMLInputElement | null => $<HTMLInputElement>("#chat-campo");

/** What was sent leaves the field; what was typed since stays. */
function tiraDoCampo(enviado: string): void {
  // If "oi" was sent and the draft has become "oi tudo bem", "tudo bem" stays. A draft that no
  // longer starts with the sent text is left whole.
  const resto = CH.rascunho.startsWith(enviado) ? CH.rascunho.slice(enviado.length).trimStart() : CH.rascunho;
  CH.rascunho = resto;
  const c = campo();
  // Written only when different, since setting the value can move the cursor.
  if (c && c.value !== resto) c.value = resto;
  contaLetras();
}

/** How much of a message is used, and when little is left. */
const CHEIA = 180;

export const letras = (): HTMLElement =>
  el(
    "span",
    { id: "chat-conta", class: CH.rascunho.length > CHEIA ? "al-txt" : "mut" },
    `${CH.rascunho.length}/${TEXTO_CHAT_MAX}`,
  );

export const contaLetras = (): void => $("#chat-conta")?.replaceWith(letras());

/** Sends a text to the channel shown; true when it went. */
export async function enviar(bruto: string): Promise<boolean> {
  // Line breaks and runs of spaces become one space before the length is measured.
  const texto = bruto.replace(/\s+/g, " ").trim();
  if (!texto) return nega(ERROS.vazio);
  if (texto.length > TEXTO_CHAT_MAX) return nega(ERROS.longo);
  if (enviando) return false;
  const agora = performance.now();
  if (agora - mandouEm < FREIO_MS) return nega(ERROS.rapido);
  // Noted before the wait, during which the player may change channel or account.
  const { canal, uid } = CH;
  enviando = true;
  mandouEm = agora;
  const r = await chama("chat_enviar", { p_canal: canal, p_texto: texto });
  enviando = false;
  // The answer belongs to an account that is no longer there, so nothing of it is shown.
  if (CH.uid !== uid) return false;
  if (!r.data) return nega(semFuncao(r) ? "O servidor ainda não tem o chat." : (r.erro ?? ""));
  if (!r.data.ok) {
    const { erro, ate } = r.data;
    if (erro === "silenciado") return nega(`Você está sem falar no chat até ${quando(ate)} (denúncias).`);
    return nega(linha(ERROS, erro) ?? "Não deu para mandar agora.");
  }
  dizNoChat("");
  // The message may also arrive over the channel; guarda recognises its id and keeps one.
  recebe(canal, r.data.mensagem);
  // The draft holds the text as typed, so the raw one is compared and not the tidied one.
  tiraDoCampo(bruto);
  return true;
}
