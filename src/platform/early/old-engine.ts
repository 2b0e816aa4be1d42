/*
 * Judges from the user agent and a few feature probes whether the engine can run the game, and if
 * not covers the page with a notice in Portuguese. avisaMotorVelho drives it: it publishes the
 * verdict on window.RQ_COMPAT in either case, then chooses the texts, builds the layer detached
 * from the page and attaches it once a body exists. The player can dismiss the layer.
 */
import type { RelatorDeErros } from "../../core";

/** Oldest Chrome or Chromium that runs the game. */
export var CHROME_BASE = 70;

var WEBVIEW_NA_LOJA = "https://play.google.com/store/apps/details?id=com.google.android.webview";
var CHROME_NA_LOJA = "https://play.google.com/store/apps/details?id=com.android.chrome";

/** Major version of Chrome or Chromium, 0 when the browser names none. */
export function versaoDoChrome(identificacao: string): number {
  // Digits stop at the first dot, so "Chrome/69.0.3497.100" gives 69.
  var m = /Chrom(?:e|ium)\/(\d+)/.exec(identificacao);
  return m ? Number(m[1]) : 0;
}

export function motorVelho(identificacao: string, temOBasico: boolean): boolean {
  var chrome = versaoDoChrome(identificacao);
  // A version of 0 says nothing about age, so such browsers are judged by the other two tests.
  // "Edge/" belongs to the old Edge engine; the Chromium one writes "Edg/" and is judged by its
  // Chrome number.
  return (chrome > 0 && chrome < CHROME_BASE) || /Edge\/\d|MSIE |Trident\//.test(identificacao) || !temOBasico;
}

export function temOBasico(w: Window): boolean {
  // Reading through a plain record turns a missing global into undefined, where naming it directly
  // would throw.
  var g = w as unknown as Record<string, unknown>;
  return (
    typeof g["Promise"] === "function" &&
    typeof (Object as { assign?: unknown }).assign === "function" &&
    typeof g["fetch"] === "function" &&
    typeof (Array.prototype as { includes?: unknown }).includes === "function" &&
    typeof g["Symbol"] === "function"
  );
}

type Trecho = string | { forte: string };

interface TextosDoAviso {
  titulo: string;
  paragrafos: Trecho[][];
  lojas: boolean;
}

/**
 * A chrome of 0 drops the parenthesis about the current version. In the app with 66, the sentence
 * ends "na versão 70 ou mais nova (neste celular está na 66)."
 */
export function textosDoAviso(noApp: boolean, chrome: number): TextosDoAviso {
  if (noApp)
    return {
      titulo: "Atualize o Android System WebView",
      paragrafos: [
        [
          "O Ronquel BR precisa do ",
          { forte: "Android System WebView" },
          " na versão " +
            CHROME_BASE +
            " ou mais nova" +
            (chrome ? " (neste celular está na " + chrome + ")" : "") +
            ".",
        ],
        [
          "Abra a Play Store, procure ",
          { forte: "Android System WebView" },
          " e toque em ",
          { forte: "Atualizar" },
          ". Atualize também o Google Chrome. Depois feche o jogo e abra de novo.",
        ],
      ],
      lojas: true,
    };
  return {
    titulo: "Navegador desatualizado",
    paragrafos: [
      [
        "Este navegador" +
          (chrome ? " (Chrome " + chrome + ")" : "") +
          " é antigo demais para o Ronquel BR. Atualize o navegador (Chrome " +
          CHROME_BASE +
          " ou mais novo, Firefox, Safari 15 ou mais novo) e abra o jogo de novo.",
      ],
    ],
    lojas: false,
  };
}

var CAMADA =
  "position:fixed;left:0;top:0;right:0;bottom:0;z-index:2147483647;overflow:auto;box-sizing:border-box;padding:24px;" +
  "background:#0e0d15;color:#f3eee2;font:17px/1.5 sans-serif;text-align:center";
var BOTAO =
  "display:inline-block;margin:8px;padding:12px 18px;border:0;background:#ffb43a;color:#1a1206;font:inherit;" +
  "font-weight:bold;text-decoration:none;cursor:pointer";

function monta(d: Document, textos: TextosDoAviso): HTMLElement {
  // Text goes in as a text node, so it is never parsed as markup. The new element is returned for
  // the caller to style or fill.
  function junta(pai: HTMLElement, tipo: string, texto: string): HTMLElement {
    var e = d.createElement(tipo);
    e.appendChild(d.createTextNode(texto));
    pai.appendChild(e);
    return e;
  }
  // Uses miolo, which is assigned further down, so call it only after that.
  function liga(texto: string, endereco: string): void {
    var a = junta(miolo, "a", texto) as HTMLAnchorElement;
    a.href = endereco;
    a.style.cssText = BOTAO;
  }
  var camada = d.createElement("div");
  camada.id = "rq-velho";
  camada.setAttribute("role", "alertdialog");
  camada.setAttribute("aria-label", textos.titulo);
  camada.style.cssText = CAMADA;
  var miolo = junta(camada, "div", "");
  miolo.style.cssText = "max-width:640px;margin:0 auto";
  junta(miolo, "h1", textos.titulo).style.cssText = "font-size:24px;color:#ffb43a";
  textos.paragrafos.forEach((trechos) => {
    var p = junta(miolo, "p", "");
    trechos.forEach((t) => {
      if (typeof t === "string") p.appendChild(d.createTextNode(t));
      else junta(p, "b", t.forte);
    });
  });
  if (textos.lojas) {
    liga("Abrir o Android System WebView na Play Store", WEBVIEW_NA_LOJA);
    liga("Abrir o Google Chrome na Play Store", CHROME_NA_LOJA);
  }
  var abre = junta(miolo, "button", "Tentar abrir mesmo assim");
  abre.style.cssText = BOTAO + ";background:#3d3859;color:#f3eee2";
  abre.onclick = () => {
    // The parent check keeps a second press from throwing once the layer is gone.
    if (camada.parentNode) camada.parentNode.removeChild(camada);
  };
  return camada;
}

/** On an engine too old for the game the player learns what to update; the scripts go on loading underneath. */
export function avisaMotorVelho(w: Window, relator: RelatorDeErros | undefined): void {
  var identificacao = w.navigator.userAgent;
  var chrome = versaoDoChrome(identificacao);
  var velho = motorVelho(identificacao, temOBasico(w));
  // Set before the early return, so current engines get a record too.
  w.RQ_COMPAT = { base: CHROME_BASE, chrome: chrome, velho: velho };
  if (!velho) return;
  if (relator) relator.desligar();
  // Android's WebView marks its user agent with "; wv)"; the phone bridge on the window also
  // counts as the app.
  var aviso = monta(w.document, textosDoAviso(/; wv\)/.test(identificacao) || !!w.rqCelular, chrome));
  // The script may run before the body is parsed, so this tries again every 30 ms until there is
  // one.
  (function mostra() {
    if (w.document.body) w.document.body.appendChild(aviso);
    else setTimeout(mostra, 30);
  })();
}
