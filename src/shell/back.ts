import { ganchos } from "../core";
import { $, Plataforma } from "../platform";
import { janela, modo, refresh, sairDaJanela, UI } from "./screens";
import { dispensaModal, modalAberto } from "./ui";

const FASES_QUE_DESISTEM = ["lobby", "burnout", "rolando", "tree"];

/** The finished run: its banner opens the result, the result's main button leaves it. */
function voltaDoFim(comFaixa: boolean): void {
  if (comFaixa) {
    $(".faixa-fim", UI)?.click();
    return;
  }
  const rodape = $(".result footer", UI);
  const botao =
    rodape && ($<HTMLButtonElement>("#onl-sair-sala", rodape) ?? $<HTMLButtonElement>("button.pri", rodape));
  if (botao && !botao.disabled) botao.click();
}

function voltaDaCorrida(): void {
  const c = ganchos.estadoCorrida?.();
  if (!c) return;
  if (c.livre) ganchos.sairLivre?.();
  else if (c.box) ganchos.fecharBox?.();
  else if (FASES_QUE_DESISTEM.includes(c.fase)) ganchos.desistir?.();
  else if (c.fase === "fim") voltaDoFim(c.faixa);
}

function voltaDoHub(): void {
  if (janela === null) {
    ganchos.menuJogo?.();
    return;
  }
  if (ganchos.carrinhoAberto?.()) {
    ganchos.fecharCarrinho?.();
    refresh();
    return;
  }
  const relatorio = janela === "dyno" ? ganchos.fechaRelatorioDino?.() : null;
  if (relatorio) relatorio.click();
  else sairDaJanela();
}

/** The phone's back button and Escape: closes what lies on top, one thing at a time. */
export function voltar(): void {
  const dica = $(".ensina");
  if (modalAberto()) dispensaModal();
  else if (dica) dica.click();
  else if (modo === "hub") voltaDoHub();
  else if (modo === "corrida") voltaDaCorrida();
  else if (modo === "novo" || modo === "creditos" || modo === "opcoes" || modo === "online") ganchos.abrirTitulo?.();
}

function teclaEscape(e: KeyboardEvent): void {
  // The online area answers Escape itself; the settings may be waiting for a key to bind.
  if (e.key !== "Escape" || e.defaultPrevented || modo === "online" || ganchos.esperandoTecla?.()) return;
  e.preventDefault();
  if (!e.repeat) voltar();
}

const GUARDA = "ronquel";

/** In a browser the phone's back button, or a thumb that slips in from the edge, would leave the page, race and all. */
function voltaDoNavegador(): void {
  const guarda = (): void => {
    if (modo !== "titulo" && history.state !== GUARDA) history.pushState(GUARDA, "");
  };
  // Browsers pass over entries that nobody's press stands behind.
  window.addEventListener("pointerup", guarda, true);
  window.addEventListener("popstate", () => {
    if (modo === "titulo" && !modalAberto()) return;
    voltar();
    guarda();
  });
}

export function instalaVoltar(): void {
  Plataforma.voltar = voltar;
  window.addEventListener("keydown", teclaEscape);
  if (!Plataforma.nativo && !Plataforma.desktop) voltaDoNavegador();
}
