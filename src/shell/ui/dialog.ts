import { $, el, fill, foca } from "../../platform/canvas/elements";
import { guardaFoco } from "./kept-focus";
import { ignoraToques } from "./press-guard";

export interface BotaoModal {
  t: string;
  /** What it costs, on a line of its own. */
  valor?: string;
  /** The action that matters most: drawn in the accent colour and focused first. */
  pri?: boolean;
  fn?: () => void;
}

let aoDispensar: (() => void) | null = null;

/** Had the keyboard before the dialog took it, and how to find who stands there now. */
let deQuem: HTMLElement | null = null;
let devolveFoco: (() => void) | null = null;

export const modalAberto = (): boolean => $("#modal")?.hidden === false;

/** While the dialog is there, the keyboard stays in it too. */
function mostra(aberto: boolean): void {
  const [modal, jogo] = [$("#modal"), $("#app")];
  if (modal) modal.hidden = !aberto;
  if (jogo) jogo.inert = aberto;
  ignoraToques();
}

/** Hides the dialog and gives back its on-dismiss callback, which is forgotten. */
function esconde(): (() => void) | null {
  mostra(false);
  if (deQuem?.isConnected) foca(deQuem);
  else devolveFoco?.();
  deQuem = devolveFoco = null;
  const fn = aoDispensar;
  aoDispensar = null;
  return fn;
}

/** The back action: closes the open dialog as "dismissed". */
export const dispensaModal = (): void => esconde()?.();

type Dialogo = [
  titulo: string,
  corpo: string | Element,
  botoes: readonly BotaoModal[],
  dispensado?: (() => void) | null,
];

/** The one dialog of the page. A second call while it is open replaces it. */
export function modal(...dialogo: Dialogo): void {
  const fila = abre(...dialogo);
  setTimeout(() => foca($(".pri", fila) ?? $("button", fila)));
}

/** One that nobody asked for. The keyboard goes to its box: the next key was meant for something else. */
export function modalSemPedido(...dialogo: Dialogo): void {
  const caixa = abre(...dialogo).parentElement!;
  caixa.tabIndex = -1;
  setTimeout(() => caixa.focus());
}

function abre(...[titulo, corpo, botoes, dispensado]: Dialogo): HTMLElement {
  fill($("#modal-tit")!, titulo);
  const texto = fill($("#modal-txt")!, typeof corpo === "string" ? el("p", { style: { margin: "0" } }, corpo) : corpo);
  const fila = fill(
    $("#modal-btns")!,
    botoes.map((b) =>
      el(
        "button",
        {
          class: b.pri ? "btn pri" : "btn",
          type: "button",
          // The action comes last: it may open the next dialog, which must stay open.
          onclick: () => {
            esconde();
            b.fn?.();
          },
        },
        b.t,
        b.valor && [el("i", null, " · "), el("b", { class: "num" }, b.valor)],
      ),
    ),
  );
  aoDispensar = dispensado ?? null;
  const jogo = $("#ui");
  if (!modalAberto()) {
    deQuem = document.activeElement as HTMLElement | null;
    devolveFoco = jogo && guardaFoco(jogo);
  }
  mostra(true);
  // The box keeps how far the dialog before was scrolled.
  texto.scrollTop = 0;
  return fila;
}
