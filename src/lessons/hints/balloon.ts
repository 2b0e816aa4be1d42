/*
 * Shows a hint balloon over the page and keeps it beside its target. mostraBalao builds a layer
 * with a frame and the balloon, then measures the target once a frame and moves both when
 * something has changed. The owner supplies the target and is told when it is gone or the player
 * closes the hint; taking the layer away is left to the owner, through remove.
 */
import { el } from "../../platform";
import { S } from "../../core";
import { fotoDoRosto } from "../../characters";
import { foraDaTela, lugarDoBalao, quadroDe } from "./balloon-place";

export interface Balao {
  remove(): void;
}

interface Dono {
  botao: string;
  alvo(): Element | null;
  /** Asked once a frame. */
  sumiu(): boolean;
  /**
   * Called once at most, as the frame loop ends with it.
   */
  aoSumir(): void;
  aoFechar(): void;
}

/** The mentor's balloon beside a framed target; a tap anywhere closes it and does nothing else. */
export function mostraBalao({ titulo, texto }: { titulo: string; texto: string }, dono: Dono): Balao {
  const botao = el("button", { class: "btn pri", type: "button", onclick: dono.aoFechar }, dono.botao);
  const balao = el(
    "div",
    { class: "ensina-balao painel moldura", role: "dialog", "aria-label": titulo },
    // The player meets the mentor after the opening, whose boss speaks until then.
    fotoDoRosto(S?.abertura ? "black" : "seu_ze"),
    el("div", null, el("b", null, titulo), el("p", null, texto), botao),
  );
  const foco = el("div", { class: "ensina-foco", hidden: true });
  const camada = el(
    "div",
    {
      class: "ensina",
      onclick: (e: MouseEvent) => {
        // A click on the button bubbles up to here as well; without this check aoFechar would run
        // twice.
        if (!balao.contains(e.target as Node)) dono.aoFechar();
      },
      // Keys belong to the hint; only the way back goes on.
      onkeydown: (e: KeyboardEvent) => {
        if (e.key !== "Escape") e.stopPropagation();
        if (e.key === "Tab") e.preventDefault();
      },
    },
    foco,
    balao,
  );

  // The last placement, or "meio" for a balloon without a visible target. It spares the styles a
  // write on frames where nothing moved.
  let antes = "";
  const posiciona = (): void => {
    const janela = [window.innerWidth, window.innerHeight] as const;
    const r = dono.alvo()?.getBoundingClientRect();
    if (!r || foraDaTela(r, janela)) {
      if (antes === "meio") return;
      antes = "meio";
      foco.hidden = true;
      camada.classList.add("meio");
      Object.assign(balao.style, { left: "", top: "" });
      return;
    }
    const q = quadroDe(r, janela);
    const tamanho = [balao.offsetWidth, balao.offsetHeight] as const;
    // The balloon's own size belongs to the key, so it is placed anew when its content grows.
    const chave = [q.left, q.top, q.right, q.bottom, ...janela, ...tamanho].map(Math.round).join(" ");
    if (chave === antes) return;
    antes = chave;
    foco.hidden = false;
    camada.classList.remove("meio");
    Object.assign(foco.style, {
      left: `${q.left}px`,
      top: `${q.top}px`,
      width: `${q.right - q.left}px`,
      height: `${q.bottom - q.top}px`,
    });
    const [x, y] = lugarDoBalao(q, janela, tamanho);
    Object.assign(balao.style, { left: `${x}px`, top: `${y}px` });
  };

  const segue = (): void => {
    // Ends the loop after remove. For the same reason the layer has to be in the document before
    // the first call.
    if (!camada.isConnected) return;
    if (dono.sumiu()) {
      dono.aoSumir();
      return;
    }
    posiciona();
    requestAnimationFrame(segue);
  };

  dono.alvo()?.scrollIntoView({ block: "nearest", inline: "nearest" });
  const deQuem = document.activeElement as HTMLElement | null;
  document.body.append(camada);
  segue();
  botao.focus({ preventScroll: true });
  return {
    remove() {
      // Asked before the layer goes, since focus is lost along with it.
      const tinhaFoco = camada.contains(document.activeElement);
      camada.remove();
      if (tinhaFoco && deQuem?.isConnected) deQuem.focus({ preventScroll: true });
    },
  };
}
