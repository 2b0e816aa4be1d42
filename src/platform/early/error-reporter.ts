/*
 * Turns whatever was thrown into entries, shows them on the banner and writes the text that the
 * player copies. `ouveErros` passes uncaught errors and rejections to `relatar`, which drops what
 * isn't the game's and what was already told, then adds to `lista` and refreshes the banner.
 * `vistos` is mirrored in the session's storage and outlives a reload, while `lista` lasts only
 * until the banner closes. Creating the reporter also starts the crash trail, whose finding goes
 * into the copied text without opening the banner.
 */
import type { LugarDoErro, RelatorDeErros } from "../../core/reporter";
import { segueTrilha } from "./crash-trail";
import { criaFaixa } from "./error-banner";
import {
  aparelho,
  chaveDoErro,
  type ErroRelatado,
  ehDoJogo,
  enderecoCurto,
  lugarNaPilha,
  partesDoErro,
  resumoDoErro,
} from "./error-kinds";

var CHAVE_VISTOS = "rq_erros_vistos";
/** Kinds of error told in one visit. */
var MAX_SESSAO = 6;

function leVistos(w: Window): Record<string, number> {
  // Without a prototype, only the stored keys can count as seen.
  var vistos: Record<string, number> = Object.create(null);
  try {
    var guardados = JSON.parse(w.sessionStorage.getItem(CHAVE_VISTOS) || "{}") as Record<string, number>;
    Object.keys(guardados).forEach((k) => {
      vistos[k] = 1;
    });
  } catch (_e) {
    // Unreadable counts as nothing seen.
  }
  return vistos;
}

/** Runs ahead of everything else, so whatever it touches of the game may not exist yet. */
export function criaRelator(w: Window): RelatorDeErros {
  var vistos = leVistos(w);
  var lista: ErroRelatado[] = [];
  var desligado = false;
  var origemDaPagina = w.location.origin;

  function tela(): string {
    try {
      return w.rqJogo ? w.rqJogo.tela() : "?";
    } catch (_e) {
      return "?";
    }
  }
  function versao(): string {
    return w.rqJogo ? w.rqJogo.versao : "?";
  }

  // Has to run once per opening: it reads the previous trail and then overwrites it with this
  // one's.
  var queda = segueTrilha(w, tela);
  var faixa = criaFaixa(
    w,
    () => {
      // `relator` is assigned further down, which works because this runs only at a press of the
      // button. The text is kept so that others can see what was last copied.
      relator.copiado = relator.texto();
      return relator.copiado;
    },
    () => {
      // Only the list is emptied. The kinds stay in `vistos`, so a closed error doesn't bring the
      // banner back.
      lista = [];
    },
  );

  function mostra(): void {
    // The line keeps to the first error and counts the rest: three entries give "(+2 outros
    // erros)".
    var outros = lista.length - 1;
    faixa.mostra(
      resumoDoErro(lista[0]) +
        (outros > 0 ? "  (+" + outros + (outros === 1 ? " outro erro" : " outros erros") + ")" : ""),
      "Versão " + versao() + " · " + aparelho(w.navigator.userAgent),
    );
  }

  function relata(erro: unknown, origem?: string, lugar?: LugarDoErro): boolean {
    if (desligado) return false;
    var p = partesDoErro(erro);
    // A place given by the caller wins if it has an address; otherwise the first address in the
    // stack is used. With neither, the address is empty and doesn't count as foreign.
    var onde = lugar?.arq ? lugar : lugarNaPilha(p.pilha);
    if (!ehDoJogo(p.nome, p.msg, p.pilha, onde.arq || "", origemDaPagina)) return false;
    var arq = enderecoCurto(onde.arq || "", origemDaPagina);
    var chave = chaveDoErro(p.nome, p.msg, arq);
    // The limit counts kinds and includes those restored from before a reload: with six known, a
    // seventh is refused.
    if (vistos[chave] || Object.keys(vistos).length >= MAX_SESSAO) return false;
    vistos[chave] = 1;
    try {
      w.sessionStorage.setItem(CHAVE_VISTOS, JSON.stringify(vistos));
    } catch (_e) {
      // Then they are remembered until the next reload.
    }
    lista.push({
      nome: p.nome,
      msg: p.msg,
      arq: arq,
      lin: onde.lin,
      col: onde.col,
      origem: origem || "script",
      pilha: p.pilha,
      tela: tela(),
      quando: Date.now(),
    });
    mostra();
    return true;
  }

  function celular(): boolean {
    try {
      return !!w.rqCelular?.nativo();
    } catch (_e) {
      return false;
    }
  }

  var relator: RelatorDeErros = {
    copiado: null,
    relatar: (erro, origem, lugar) => {
      // A failure in here must never become the game's.
      try {
        return relata(erro, origem, lugar);
      } catch (_e) {
        return false;
      }
    },
    texto: () => {
      var linhas = [
        "Ronquel BR " + versao() + " · relato de erro",
        "Aparelho: " + w.navigator.userAgent,
        "Tela: " +
          w.innerWidth +
          "×" +
          w.innerHeight +
          " · " +
          (celular() ? "app" : "navegador") +
          " · " +
          new Date().toISOString(),
        "",
      ];
      lista.forEach((e, i) => {
        linhas.push(i + 1 + ") " + resumoDoErro(e) + " · em: " + e.origem + " · tela do jogo: " + e.tela);
        // The first six lines of the stack are enough for the place and keep the text short.
        if (e.pilha) linhas.push(e.pilha.split("\n").slice(0, 6).join("\n"));
        linhas.push("");
      });
      // Comes after the current errors, and is still there when closing the banner has emptied the
      // list.
      if (queda) linhas.push("Antes disso: " + resumoDoErro(queda) + " · em: trilha", queda.pilha);
      return linhas.join("\n");
    },
    desligar: () => {
      // Nothing turns it on again. Closing the banner also empties the list through its callback.
      desligado = true;
      faixa.fecha();
    },
  };
  return relator;
}

/** Uncaught errors and promises that nobody handled. */
export function ouveErros(w: Window, relator: RelatorDeErros): void {
  w.addEventListener("error", (e) => {
    // A picture that failed to load reports itself as an event on its element.
    if (e.target && e.target !== w && (e.target as Node).nodeType) return;
    // Some error events carry only a message; the object made here gives `partesDoErro` the same
    // shape as a real error.
    relator.relatar(e.error || { name: "Erro", message: e.message }, "script", {
      arq: e.filename,
      lin: e.lineno,
      col: e.colno,
    });
  });
  w.addEventListener("unhandledrejection", (e) => {
    var motivo: unknown = e.reason;
    if (motivo === undefined || motivo === null) return;
    // A rejection with a plain value gets a name that tells it from a thrown one. No place is
    // passed, so it can come only from the stack.
    relator.relatar(
      typeof motivo === "object" ? motivo : { name: "Promessa rejeitada", message: String(motivo) },
      "promessa",
    );
  });
}
