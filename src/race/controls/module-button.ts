import { ganchos, type Race, S } from "../../core";
import { el } from "../../platform";
import { faixaPainel } from "../instrument-strip/instrument-strip";
import { janelaDaCena, porUmMomento } from "../scene/screen-margins";
import { race } from "../state";
import {
  type RetPainel,
  HUDV,
  type UltimaFaixa,
  ecuDaTela,
  ligaTelaModulo,
  moduloOriginal,
  telaModuloLigada,
} from "../../instruments";
import { escalaTela, modo, telaDe, UI } from "../../shell";

/** Space round the button, and from the cluster's corner when it stands inside, scene units. */
const VAO = 4;
const FOLGA = 2;
const CANTO = 3;

/** The button on the race screen, what it says and where it was put. */
let botao: { bt: HTMLButtonElement; dito: string; posto: string } | null = null;

const ecuDaCorrida = (R: Race | null): string => ecuDaTela(R?.s.E);

function aperta(e: Event): void {
  e.stopPropagation();
  botao?.bt.blur();
  const ecu = ecuDaCorrida(race);
  ligaTelaModulo(S.cur, !telaModuloLigada(S.cur, ecu), ecu);
  ganchos.somUi?.("mover");
}

const fica = (e: Event): void => e.stopPropagation();

function cria(): NonNullable<typeof botao> {
  const bt = el(
    "button",
    {
      id: "tela-mod",
      class: "tela-mod-bt",
      type: "button",
      tabindex: -1,
      onclick: aperta,
      onpointerdown: fica,
      ontouchstart: fica,
    },
    el("i", { "aria-hidden": "true" }),
    "MÓDULO",
  );
  return { bt, dito: "", posto: "" };
}

function fala(b: NonNullable<typeof botao>, ligada: boolean, original: boolean): void {
  const texto = ligada
    ? "Tela do Módulo ligada: toque para ver o painel do carro"
    : original
      ? "Módulo original: toque para ligar a tela do Módulo na frente do painel"
      : "Painel do carro à vista: toque para ligar a tela do Módulo";
  if (b.dito === texto) return;
  b.dito = texto;
  b.bt.setAttribute("aria-pressed", String(ligada));
  b.bt.setAttribute("aria-label", texto);
  b.bt.title = texto;
}

const toca = (a: RetPainel, b: RetPainel, folga: number): boolean =>
  a.x < b.x + b.w + folga && b.x < a.x + a.w + folga && a.y < b.y + b.h + folga && b.y < a.y + a.h + folga;

/** Where the button keeps clear of every instrument: beside them, behind the gear, or over the small gauges. */
function lugarLivre(u: UltimaFaixa, xr: number, yt: number, w: number, h: number): RetPainel | undefined {
  const { Rr, topo } = faixaPainel();
  const { regua, nitro, giro } = u;
  const { cx } = HUDV;
  const ocupados = [cx, nitro, giro && { x: giro.x0, y: giro.y, w: giro.w, h: giro.tam }];
  const lugares: RetPainel[] = [{ x: xr + VAO, y: yt, w, h }];
  if (cx) lugares.push({ x: cx.x + cx.w + VAO, y: yt, w, h });
  if (regua) lugares.push({ x: regua.x, y: regua.y - VAO - h, w, h });
  return lugares.find((l) => l.y >= topo && l.x + w <= Rr + FOLGA && !ocupados.some((o) => o && toca(l, o, FOLGA)));
}

/** In its short form where it only fits so; without any room in the cluster's corner. */
function poe(b: NonNullable<typeof botao>, u: UltimaFaixa, ligada: boolean): void {
  const { quadro, mod, moldura, regua, nitro } = u;
  const tela = ligada ? mod : null;
  const xr = Math.max(...[quadro, tela, moldura].map((p) => (p ? p.x + p.w : 0)));
  const yt = Math.min(quadro.y, tela?.y ?? quadro.y);
  // The window itself would lay the page out anew for its size, in every frame.
  const { w, h } = janelaDaCena();
  const lugar = JSON.stringify([quadro, xr, yt, w, h, ligada, HUDV.cx, regua, nitro]);
  if (b.posto === lugar) return;
  b.posto = lugar;

  const { bt } = b;
  const e = escalaTela();
  const livre = (): RetPainel | undefined => lugarLivre(u, xr, yt, bt.offsetWidth / e, bt.offsetHeight / e);
  bt.className = "tela-mod-bt";
  let onde = livre();
  if (!onde) {
    bt.classList.add("curto");
    onde = livre();
  }
  bt.classList.toggle("dentro", !onde);
  const [px, py] = onde ? telaDe(onde.x, onde.y) : telaDe(quadro.x + quadro.w - CANTO - bt.offsetWidth / e, yt + CANTO);
  Object.assign(bt.style, { left: Math.round(px) + "px", top: Math.round(py) + "px" });
}

function mostra(R: Race): boolean {
  if (R !== race || modo !== "corrida" || R.fase === "lobby" || R.fase === "fim") return false;
  return ecuDaCorrida(R) !== "none" && !!HUDV.ult?.quadro;
}

const posto = porUmMomento<void>();

/** Keeps the button that switches the engine-module screen, after each frame of the instruments. */
export function botaoTelaModulo(R: Race): void {
  if (!mostra(R)) {
    botao?.bt.remove();
    botao = null;
    return;
  }
  const ecu = ecuDaCorrida(R);
  const ligada = telaModuloLigada(S.cur, ecu);
  botao ??= cria();
  // The interface layer is emptied with every redraw.
  if (!botao.bt.isConnected) UI.append(botao.bt);
  fala(botao, ligada, moduloOriginal(S.cur, ecu));
  const b = botao;
  posto(() => poe(b, HUDV.ult!, ligada), b, ligada);
}
