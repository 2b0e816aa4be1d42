import { type Race, ganchos } from "../../core";
import { $, el } from "../../platform";
import { race } from "../../race";
import { UI } from "../../shell";
import { recusar } from "./calls";
import { agora } from "./clock";
import { mostraCartao } from "./invitation";
import { enchePainel, montaPainel } from "./panel";
import { type EstadoRua, NA_RUA } from "./state";

const naRua = (st: EstadoRua | null): st is EstadoRua => !!st && race === st.R && st.R.fase !== "fim";

// ── the button ──

function textoBotao(st: EstadoRua): string {
  if (st.caiuEm !== null) return "RUA SEM SINAL";
  return st.entrou ? `RUA ${st.pilotos.size + 1}` : "RUA …";
}

function nomeDito(st: EstadoRua): string {
  const n = st.pilotos.size + 1;
  return st.entrou ? `Rua online ${st.n}: ${n} piloto${n > 1 ? "s" : ""} na rua` : "Rua online: conectando";
}

function botaoNovo(barra: Element): HTMLElement {
  const botao = el("button", {
    id: "btn-rua",
    class: "btn",
    type: "button",
    tabindex: -1,
    title: "Rua online: quem está na rua, frases rápidas e racha 1x1",
    onclick: () => {
      // Space is the clutch: it must not press the button again.
      botao.blur();
      if (NA_RUA.painel) fechaPainel();
      else abrePainel();
    },
  });
  barra.insertBefore(botao, $("#btn-cambio-livre", barra) ?? barra.firstChild);
  return botao;
}

/** In the action bar from the first admission on; a lost signal only changes what it says. */
function atualizaBotao(): void {
  const { st } = NA_RUA;
  const antes = $("#btn-rua", UI);
  if (!naRua(st) || (!st.entrou && st.caiuEm === null && !antes)) {
    antes?.remove();
    return;
  }
  const barra = $(".acoes-c", UI);
  const botao = antes ?? (barra && botaoNovo(barra));
  if (!botao) return;
  const texto = textoBotao(st);
  if (botao.textContent !== texto) botao.textContent = texto;
  botao.dataset["n"] = String(st.pilotos.size);
  botao.classList.toggle("caiu", st.caiuEm !== null || !st.entrou);
  botao.setAttribute("aria-pressed", String(NA_RUA.painel));
  botao.setAttribute("aria-label", nomeDito(st));
}

// ── the panel ──

export function abrePainel(soDesenha = false): void {
  const { st } = NA_RUA;
  if (!naRua(st)) return;
  NA_RUA.painel = true;
  montaPainel(st);
  atualizaBotao();
  if (!soDesenha) ganchos.somUi?.("mover");
}

/** `quieto`: the player didn't close it himself. */
export function fechaPainel(quieto = false): void {
  NA_RUA.painel = false;
  $("#rua-painel")?.remove();
  atualizaBotao();
  if (!quieto) NA_RUA.foco = null;
}

export function contaNoPainel(segundos: string): void {
  const conta = $("#rua-conta");
  if (conta && conta.textContent !== segundos) conta.textContent = segundos;
}

/** `forcado`: more has changed than distances. */
export function atualizaUi(forcado = false): void {
  const { st } = NA_RUA;
  if (st) st.uiEm = agora();
  atualizaBotao();
  if (st && NA_RUA.painel) enchePainel(st, forcado);
}

/** Free drive has built its interface anew. */
export function ui(R: Race): void {
  const { st } = NA_RUA;
  if (!naRua(st) || st.R !== R) {
    fechaPainel(true);
    return;
  }
  atualizaBotao();
  if (NA_RUA.painel) abrePainel(true);
  if (st.convite || st.esperaSala) mostraCartao(st);
}

export function uiDeNovo(): void {
  if (race) ui(race);
}

/** One step back: an invitation is refused, then the panel closes. False when there was neither. */
export function fechaAberto(): boolean {
  if (NA_RUA.st?.convite) recusar();
  else if (NA_RUA.painel) fechaPainel();
  else return false;
  return true;
}
