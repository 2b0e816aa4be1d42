import { musicaVol } from "../../audio";
import { $, el, fill, aplicarLetra, OPC, OPC_PADRAO, store } from "../../platform";
import { ganchos, type Opcoes } from "../../core";
import { abasDaJanela, ajustaTela, audioInit, barraDeAbas, guardaFoco, temToque, toast } from "../../shell";
import { abaConta, temOpcoesDaConta } from "./account-tab";
import { abaControles } from "./controls-tab";
import { abaJogo } from "./game-tab";
import { cancelaCaptura } from "./key-capture";
import { botao, guardaOpcoes } from "./option-rows";
import { abaTela } from "./screen-tab";

/** Rows under a title; without any row the title is left out too. Or a section that another room has built. */
export type Secao =
  { titulo: string; linhas: readonly (HTMLElement | null)[]; inteira?: undefined } | { inteira: HTMLElement | null };

/** What "Restaurar o padrão" puts back, by tab. */
const CFG_PADRAO = {
  jogo: ["cambio", "unidade", "hudModo", "fumaca", "tremor", "letra", "texto", "dicas"],
  controles: ["toque", "ctlToque", "acelToque", "tamToque", "teclas"],
  tela: ["som", "vol", "volMotor", "volUi", "volMusica"],
  conta: ["publicarRanking", "chat"],
} as const satisfies Record<string, readonly (keyof Opcoes)[]>;

interface Aba {
  id: keyof typeof CFG_PADRAO;
  nome: string;
  secoes(refaz: () => void, box: HTMLElement): Secao[];
  /** None of its options is on the screen. */
  semOpcoes?: () => boolean;
}

export const CFG_ABAS: readonly Aba[] = [
  {
    id: "jogo",
    nome: "Jogo",
    secoes: (refaz) => abaJogo(refaz),
  },
  {
    id: "controles",
    nome: "Controles",
    secoes: (refaz, box) => abaControles(refaz, box),
  },
  {
    id: "tela",
    nome: "Tela e som",
    secoes: (refaz) => abaTela(refaz),
  },
  {
    id: "conta",
    // Until there are accounts, all it holds is the saved game.
    get nome() {
      return temOpcoesDaConta() ? "Conta" : "Jogo salvo";
    },
    secoes: (refaz) => abaConta(refaz),
    semOpcoes: () => !temOpcoesDaConta(),
  },
];

const CHAVE = "cfg_aba";

/** The current tab's id; null until the stored one was read. */
let cfgAba: string | null = null;

export const abaAtual = (): Aba => {
  cfgAba ??= store.get<string>(CHAVE, CFG_ABAS[0].id);
  return CFG_ABAS.find(({ id }) => id === cfgAba) ?? CFG_ABAS[0];
};

/** The panel on the page, wherever it is shown. */
export const painelConfig = (): HTMLElement | null => $(".cfg");

export function abrirAbaConfig(id: string, box = painelConfig()): void {
  if (!CFG_ABAS.some((aba) => aba.id === id)) return;
  cancelaCaptura();
  cfgAba = id;
  store.set(CHAVE, id);
  if (!box) return;
  renderConfig(box);
  $(".cfg-lista", box)?.scrollTo(0, 0);
}

export function restaurarAbaConfig(box: HTMLElement): void {
  cancelaCaptura();
  Object.assign(OPC, Object.fromEntries(CFG_PADRAO[abaAtual().id].map((chave) => [chave, OPC_PADRAO[chave]])));
  OPC.teclas = { ...OPC.teclas };
  guardaOpcoes();
  aplicarLetra();
  ajustaTela();
  if (OPC.som) audioInit();
  musicaVol();
  toast("Padrão restaurado nesta aba", "ok");
  renderConfig(box);
}

function monta(secao: Secao): HTMLElement | null {
  if (secao.inteira !== undefined) return secao.inteira;
  if (!("linhas" in secao) || !secao.linhas.some(Boolean)) return null;
  return el("section", { class: "cfg-secao" }, el("h3", null, secao.titulo), secao.linhas);
}

/** Fills a container with the settings; again at every change. */
export function renderConfig(box: HTMLElement): HTMLElement {
  const atual = abaAtual();
  const devolveFoco = guardaFoco(box.closest(".janela") ?? box);
  const altura = $(".cfg-lista", box)?.scrollTop ?? 0;
  const refaz = (): void => {
    // An answer may come after the player has left.
    if (box.isConnected) renderConfig(box);
  };
  const comPadrao = !atual.semOpcoes?.();
  box.classList.add("cfg");
  const lista = el(
    "div",
    { class: "cfg-lista", role: "tabpanel", "aria-label": atual.nome },
    atual.secoes(refaz, box).map(monta),
    (comPadrao || !temToque()) &&
      el(
        "footer",
        { class: "fila cfg-pe" },
        !temToque() && el("small", { class: "mut", translate: "no" }, "PgUp · PgDn"),
        el("span", { class: "espaco" }),
        comPadrao && botao("Restaurar o padrão", () => restaurarAbaConfig(box), { id: "cfg-padrao" }),
      ),
  );
  const abas = barraDeAbas(
    CFG_ABAS.map(({ id, nome }) => [id, nome] as const),
    atual.id,
    (id) => {
      ganchos.somUi?.("mover");
      abrirAbaConfig(id, box);
    },
    { class: "abas cfg-abas", "aria-label": "Configurações" },
  );
  fill(box, abasDaJanela(box, abas), lista);
  lista.scrollTop = altura;
  devolveFoco();
  return box;
}
