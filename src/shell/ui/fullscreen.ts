import { $, el, Plataforma } from "../../platform";
import { ajustaTela, telaPronta } from "../surface";
import { type Modo, modo, refresh } from "../screens";
import { semDedo } from "../whereabouts";
import { toast } from "./toasts";

/** By this class the change handler finds every fullscreen button. */
const CLASSE = "btn-cheia";
const AVISO_ID = "tc-caiu";

/** The window's size settles after the change, ms. */
const ASSENTA_MS = 120;
const AVISO_MS = 8000;

/** Rebuilding these screens would lose the run, the line and its choices, or the typed name. */
const SEM_REFAZER: readonly Modo[] = ["corrida", "cena", "novo"];

function mostraEstado(botao: Element): void {
  const ativa = Plataforma.telaCheia.ativa();
  const nome = ativa ? "Sair da tela cheia" : "Tela cheia";
  botao.textContent = ativa ? "⤡" : "⛶";
  botao.setAttribute("title", nome);
  botao.setAttribute("aria-label", nome);
  botao.setAttribute("aria-pressed", String(ativa));
}

/** The small fullscreen button; null where there is no fullscreen to offer. */
export function btnTelaCheia(cls = ""): HTMLButtonElement | null {
  if (!Plataforma.telaCheia.tem()) return null;
  const classes = new Set(["btn", "icone", CLASSE, ...cls.split(" ").filter(Boolean)]);
  const botao = el("button", { class: [...classes].join(" "), type: "button", onclick: () => void alternaTelaCheia() });
  mostraEstado(botao);
  return botao;
}

export async function alternaTelaCheia(): Promise<void> {
  const { telaCheia } = Plataforma;
  const recusou = await telaCheia.alternar().then(
    (r) => r === false && telaCheia.modo() === "api",
    () => true,
  );
  if (recusou) toast("O navegador não deixou entrar em tela cheia", "pe");
}

/** Tells that the browser dropped fullscreen on its own, and offers the way back. */
export function avisoTelaCheiaCaiu(): void {
  $("#" + AVISO_ID)?.remove();
  const aviso = el(
    "div",
    { id: AVISO_ID, class: "painel moldura", role: "status" },
    el(
      "span",
      null,
      el("b", null, "Saiu da tela cheia."),
      " No navegador o Esc sempre tira dela; para fechar janelas, use o ✕.",
    ),
    el(
      "button",
      {
        class: "btn pri",
        type: "button",
        onclick: () => {
          aviso.remove();
          void Plataforma.telaCheia.entrar();
        },
      },
      "⛶ Voltar",
    ),
    el(
      "button",
      { class: "btn icone", type: "button", "aria-label": "Fechar o aviso", onclick: () => aviso.remove() },
      "✕",
    ),
  );
  document.body.append(aviso);
  setTimeout(() => aviso.remove(), AVISO_MS);
}

function aoAssentar(): void {
  if (!telaPronta) return;
  ajustaTela();
  if (SEM_REFAZER.includes(modo)) document.querySelectorAll("." + CLASSE).forEach(mostraEstado);
  else semDedo(refresh);
}

export function instalaTelaCheia(): void {
  Plataforma.telaCheia.aoMudar((ativa, caiu) => {
    setTimeout(aoAssentar, ASSENTA_MS);
    if (caiu) avisoTelaCheiaCaiu();
    else if (ativa) $("#" + AVISO_ID)?.remove();
  });
}
