/** The notice along the bottom of the screen. It lives above the game and owes nothing to its styles or scripts. */
export interface FaixaDeErro {
  /**
   * May be called before the page has a body. The first call builds the banner; while it stays
   * open, later calls only replace its two lines of text.
   */
  mostra(resumo: string, aparelho: string): void;
  /**
   * Runs the owner's closing callback even when no banner is showing.
   */
  fecha(): void;
}

/**
 * Every selector starts at #rq-erro and the sheet is a child of the banner, so it styles nothing
 * of the game and goes away with the banner.
 */
var ESTILO =
  "#rq-erro{position:fixed;left:0;right:0;bottom:0;z-index:2147483000;box-sizing:border-box;max-height:70%;" +
  "overflow:auto;padding:10px 48px 12px 14px;background:#232036;color:#f3eee2;border-top:3px solid #e0433a;" +
  "font:14px/1.45 var(--f-texto,sans-serif);-webkit-user-select:text;user-select:text;cursor:auto}" +
  "#rq-erro p{margin:0 0 4px}#rq-erro .quieto{color:#aaa3c0;font-size:13px;white-space:pre-wrap;word-break:break-word}" +
  "#rq-erro button{min-height:40px;padding:0 16px;border:0;background:#ffb43a;color:#1a1206;font:inherit;" +
  "font-weight:700;cursor:pointer}#rq-erro button.fecha{position:absolute;right:4px;top:4px;min-width:40px;padding:0;" +
  "background:none;color:#f3eee2}#rq-erro output{margin-left:12px;color:#f3eee2}" +
  "#rq-erro textarea{display:block;box-sizing:border-box;width:100%;height:120px;margin-top:8px;background:#0e0d15;" +
  "color:#f3eee2;border:1px solid #3d3859;font:12px monospace}";

/** Input on the banner never reaches the game below. */
var BARRADOS = ["pointerdown", "pointerup", "touchstart", "touchend", "mousedown", "click", "keydown"];

/**
 * The text goes in as a text node, so an error message that contains markup is shown and not
 * parsed. Returns the new child, so that callers can fill it or listen on it.
 */
function junta(d: Document, pai: Element, tipo: string, texto: string, classe?: string): HTMLElement {
  var e = d.createElement(tipo);
  e.appendChild(d.createTextNode(texto));
  if (classe) e.className = classe;
  pai.appendChild(e);
  return e;
}

/** Older engines copy only what is selected in a text box. */
function copiaSelecao(d: Document, texto: string): boolean {
  // The copy command works on the current selection, so the box has to be in the document while it
  // runs. It is transparent meanwhile, and the finally block removes it whether the copy worked,
  // was refused or threw.
  var caixa = d.createElement("textarea");
  caixa.value = texto;
  caixa.readOnly = true;
  caixa.style.cssText = "position:fixed;left:0;top:0;opacity:0";
  d.body.appendChild(caixa);
  try {
    caixa.select();
    caixa.setSelectionRange(0, texto.length);
    return d.execCommand("copy");
  } catch (_e) {
    return false;
  } finally {
    d.body.removeChild(caixa);
  }
}

/**
 * `relato` is asked again at each press of the copy button, so the text is as fresh as the press.
 */
export function criaFaixa(w: Window, relato: () => string, aoFechar: () => void): FaixaDeErro {
  var d = w.document;
  // Null while there is no banner. `monta` fills the three elements declared next, so they may be
  // touched only once this is set.
  var faixa: HTMLElement | null = null;
  var linhaResumo: HTMLElement;
  var linhaAparelho: HTMLElement;
  var estado: HTMLElement;
  var caixaDoTexto: HTMLTextAreaElement | null = null;

  function copiado(): void {
    // The clipboard answers later, and the banner may have been closed by then.
    if (faixa) estado.textContent = "Copiado! Agora é só colar na mensagem.";
  }

  function copiaAntiga(texto: string): void {
    if (!faixa) return;
    if (copiaSelecao(d, texto)) {
      copiado();
      return;
    }
    estado.textContent = "Segure no texto abaixo e copie.";
    // Further presses reuse the box. `fecha` forgets it, because it belongs to the banner that was
    // removed.
    if (!caixaDoTexto) {
      caixaDoTexto = d.createElement("textarea");
      caixaDoTexto.readOnly = true;
      faixa.appendChild(caixaDoTexto);
    }
    caixaDoTexto.value = texto;
    caixaDoTexto.focus();
    caixaDoTexto.select();
  }

  function copia(): void {
    var texto = relato();
    var area = w.navigator.clipboard;
    if (!area || !area.writeText || w.isSecureContext === false) {
      copiaAntiga(texto);
      return;
    }
    try {
      // The clipboard can fail in two ways, by a rejected promise or by throwing at once, and both
      // lead to the older way of copying.
      area.writeText(texto).then(copiado, () => {
        copiaAntiga(texto);
      });
    } catch (_e) {
      copiaAntiga(texto);
    }
  }

  function fecha(): void {
    // There is no parent yet if the banner is closed before the body exists. Clearing `faixa` also
    // makes a waiting DOMContentLoaded listener do nothing.
    if (faixa?.parentNode) faixa.parentNode.removeChild(faixa);
    faixa = null;
    caixaDoTexto = null;
    aoFechar();
  }

  function monta(): HTMLElement {
    var f = d.createElement("div");
    f.id = "rq-erro";
    f.setAttribute("role", "alert");
    junta(d, f, "style", ESTILO);
    var pedido = junta(d, f, "p", "");
    junta(d, pedido, "b", "Deu um erro no jogo.");
    pedido.appendChild(d.createTextNode(" Toque em "));
    junta(d, pedido, "b", "Copiar erro");
    pedido.appendChild(d.createTextNode(" e mande o texto para a equipe."));
    linhaResumo = junta(d, f, "p", "", "quieto");
    linhaAparelho = junta(d, f, "p", "", "quieto");
    junta(d, f, "button", "Copiar erro").addEventListener("click", copia);
    estado = junta(d, f, "output", "");
    estado.setAttribute("aria-live", "polite");
    var x = junta(d, f, "button", "✕", "fecha");
    x.setAttribute("aria-label", "Fechar o aviso do erro");
    x.addEventListener("click", fecha);
    // These listeners sit on the banner itself and run as the event bubbles up, so its own buttons
    // have already had the click when it stops here.
    BARRADOS.forEach((evento) => {
      f.addEventListener(evento, (e) => {
        e.stopPropagation();
      });
    });
    return f;
  }

  return {
    mostra: (resumo, aparelho) => {
      if (!faixa) faixa = monta();
      linhaResumo.textContent = resumo;
      linhaAparelho.textContent = aparelho;
      if (faixa.parentNode) return;
      if (d.body) d.body.appendChild(faixa);
      else
        d.addEventListener("DOMContentLoaded", () => {
          // Several errors before the body exists leave several listeners; the first one attaches
          // the banner and the others find it in place.
          if (faixa && !faixa.parentNode) d.body.appendChild(faixa);
        });
    },
    fecha: fecha,
  };
}
