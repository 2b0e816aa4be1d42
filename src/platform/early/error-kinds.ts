import type { LugarDoErro } from "../../core/reporter";

/** One reported error. */
export interface ErroRelatado {
  nome: string;
  msg: string;
  /** Short source address. */
  arq: string;
  lin?: number;
  col?: number;
  /** Where it was caught: "script", "promessa" or the caller's text. */
  origem: string;
  pilha: string;
  /** The game's screen at that moment. */
  tela: string;
  quando: number;
}

/** Browser noise that no player can do anything about: refused playback, aborted requests, no network. */
var RUIDO = new RegExp(
  [
    "ResizeObserver loop",
    "^Script error\\.?$",
    "play\\(\\) request",
    "play\\(\\) failed",
    "request was interrupted",
    "user didn't interact",
    "user did not interact",
    "NotAllowedError",
    "AbortError",
    "The operation aborted",
    "The user aborted",
    "Failed to fetch",
    "NetworkError when attempting",
    "Load failed",
    "Network request failed",
    "The Internet connection appears to be offline",
  ].join("|"),
  "i",
);

var EXTENSAO =
  /chrome-extension:|moz-extension:|safari-extension:|safari-web-extension:|ms-browser-extension:|edge-extension:|webkit-masked-url:|^(?:chrome|resource|about):/i;

var NA_PILHA = /((?:https?|file):\/\/[^\s)]+?):(\d+):(\d+)/;

function texto(v: unknown): string {
  try {
    return String(v);
  } catch (_e) {
    return "?";
  }
}

/** Name, message and stack of whatever was thrown. */
export function partesDoErro(erro: unknown): { nome: string; msg: string; pilha: string } {
  if (typeof erro !== "object" || erro === null) return { nome: "Erro", msg: texto(erro), pilha: "" };
  var e = erro as { name?: unknown; message?: unknown; stack?: unknown };
  return {
    nome: e.name ? texto(e.name) : "Erro",
    msg: e.message === undefined || e.message === null ? "" : texto(e.message),
    pilha: e.stack ? texto(e.stack) : "",
  };
}

/** The place of the first line of a stack that names one. */
export function lugarNaPilha(pilha: string): LugarDoErro {
  var m = NA_PILHA.exec(pilha);
  return m ? { arq: m[1], lin: Number(m[2]), col: Number(m[3]) } : {};
}

function deFora(endereco: string, origem: string): boolean {
  if (!endereco) return false;
  if (EXTENSAO.test(endereco)) return true;
  if (/^file:/i.test(endereco)) return false;
  return /^[a-z][a-z0-9+.-]*:\/\//i.test(endereco) && endereco.indexOf(origem) !== 0;
}

/** Noise, extensions and scripts of other sites aren't the game's errors. */
export function ehDoJogo(nome: string, msg: string, pilha: string, endereco: string, origem: string): boolean {
  return !RUIDO.test(msg) && !RUIDO.test(nome) && !EXTENSAO.test(pilha) && !deFora(endereco, origem);
}

export function enderecoCurto(endereco: string, origem: string): string {
  var s = endereco.split(/[?#]/)[0];
  if (/^file:/i.test(s)) return s.split("/").slice(-2).join("/");
  if (origem && s.indexOf(origem) === 0) s = s.slice(origem.length);
  return s.charAt(0) === "/" ? s.slice(1) : s;
}

/** Errors whose messages differ only in their numbers are one kind. */
export function chaveDoErro(nome: string, msg: string, arq: string): string {
  return (nome + ": " + msg).replace(/\d+/g, "#").slice(0, 160) + " @ " + arq;
}

export function resumoDoErro(e: ErroRelatado): string {
  var onde = e.arq ? " (" + e.arq + (e.lin ? ":" + e.lin : "") + ")" : "";
  return e.nome + ": " + e.msg.slice(0, 140) + onde;
}

/** Device and browser, short enough for one line. */
export function aparelho(identificacao: string): string {
  var parenteses = /\(([^)]*)\)/.exec(identificacao);
  var maquina = parenteses ? parenteses[1].replace(/\s+Build\/[^;]*/g, "") : identificacao.slice(0, 60);
  var navegador = /(?:Chrome|CriOS|Firefox)\/[\d.]+/.exec(identificacao) || /Version\/[\d.]+/.exec(identificacao);
  return maquina + (navegador ? " · " + navegador[0] : "");
}
