/*
 * Draws the street panel and keeps it current. Mounting creates the section once, forces a fill
 * and then places it; later calls compare a key of everything but the exact distances and either
 * rewrite one line of text per driver or rebuild the whole content. The buttons change the shared
 * state or call other modules, then force a fill so that the panel shows the result. The key is
 * shared by the module, while the panel element is looked up by its id each time.
 */
import { ganchos } from "../../core";
import { aceitaDesafios, barraFrases, nomeCarro, poeAceitaDesafios } from "../../online";
import { $, el, type Filho, fill } from "../../platform";
import { ladosToque, posicionaLivre } from "../../race";
import { segurando, temToque, UI } from "../../shell";
import { cancelarChamado, chamar } from "./calls";
import { retrack } from "./connection";
import { distancia, distTxt, ondeEsta, porDistancia } from "./distance";
import { fechaPainel } from "./interface";
import { frase } from "./phrases";
import { type EstadoRua, type Motorista, NA_RUA } from "./state";

/** m from which the own car can be taken to another. */
const LONGE = 15;
/** px. */
const LARGURA = 368;
const VAO = 6;

/** What the panel was filled with: distances alone are written over. */
let desenhado = "";

/**
 * The button that takes the car to another driver needs a car at rest with free drive's own
 * `desligado` unset.
 */
const parado = ({ R }: EstadoRua): boolean => !!R.livre?.parado && !R.livre.mod.desligado;

/**
 * Names what a rebuild depends on. The drivers come sorted by distance, so one overtaking another
 * changes the key, as does crossing the 15 m limit, which adds or removes a button. Metres and
 * speeds stay out; otherwise nearly every step would rebuild the buttons.
 */
const chaveDe = (st: EstadoRua, pilotos: readonly Motorista[]): string =>
  JSON.stringify([
    ...[st.n, st.entrou, st.caiuEm !== null, pilotos.map((p) => [p.id, p.racha, longe(st, p)]), st.chamando?.com],
    ...[!!st.convite || !!st.esperaSala, NA_RUA.foco, parado(st), NA_RUA.mudo, aceitaDesafios()],
  ]);

/**
 * A driver without a position counts as 0 m away, hence not far, so no button offers a trip to an
 * unknown place.
 */
const longe = (st: EstadoRua, p: Motorista): boolean => Math.abs(distancia(st, p) ?? 0) > LONGE;

function situacao(st: EstadoRua): HTMLElement {
  if (st.caiuEm !== null) return el("span", { class: "pe-txt" }, "Sem conexão: reconectando…");
  if (!st.entrou) return el("span", { class: "mut" }, "Conectando…");
  const n = st.pilotos.size + 1;
  return el("span", { class: "ok-txt" }, `Rua ${st.n} · ${n} piloto${n > 1 ? "s" : ""}`);
}

const botao = (texto: string, title: string, off: boolean, faz: () => void): HTMLElement =>
  el("button", { class: "btn", type: "button", title, disabled: off, onclick: faz }, texto);

/**
 * Does nothing when the position is unknown or the move is turned down. After a move the fill is
 * forced, because the driver is now near and the button has to go.
 */
function irAte(st: EstadoRua, p: Motorista): void {
  const x = ondeEsta(p);
  if (x === null || !posicionaLivre(st.R, x)) return;
  ganchos.somUi?.("engate");
  enchePainel(st, true);
}

/**
 * The driver being called gets the countdown and a cancel button; the others get the race button
 * and, if the car can be moved and they are far, the trip.
 */
function acoes(st: EstadoRua, p: Motorista): Filho {
  if (st.chamando?.com === p.id)
    return [
      el("span", { class: "al-txt rua-chamando" }, "Chamando… ", el("b", { id: "rua-conta" })),
      botao("Cancelar", "", false, cancelarChamado),
    ];
  // One call at a time: an own call, a received one or the wait for a room blocks the race button
  // on every row, and so does not being admitted.
  const ocupado = !!(st.chamando || st.convite || st.esperaSala) || !st.entrou;
  const title = p.racha
    ? `Chamar ${p.apelido} para um racha 1x1 na rua`
    : `${p.apelido} não recebe chamados para racha`;
  return [
    botao("Racha", title, !p.racha || ocupado, () => chamar(p.id)),
    parado(st) &&
      longe(st, p) &&
      botao("Ir até", `Levar o seu carro parado para o lado de ${p.apelido}`, false, () => irAte(st, p)),
  ];
}

const sobre = (st: EstadoRua, p: Motorista): string => `${nomeCarro(p.carro)} · ${distTxt(st, p)}`;

const linhaDe = (st: EstadoRua, p: Motorista): HTMLElement =>
  el(
    "div",
    { class: p.id === NA_RUA.foco ? "linha sel" : "linha", "data-id": p.id, style: { "--dono": p.cor } },
    el(
      "div",
      { class: "linha-txt" },
      el("b", { translate: "no" }, `${p.apelido} #${p.numero}`),
      el("small", null, sobre(st, p)),
    ),
    acoes(st, p),
  );

function rodape(st: EstadoRua): HTMLElement {
  const cala = botao(NA_RUA.mudo ? "Mostrar as frases da rua" : "Silenciar a rua", "", false, () => {
    NA_RUA.mudo = !NA_RUA.mudo;
    enchePainel(st, true);
  });
  cala.setAttribute("aria-pressed", String(NA_RUA.mudo));
  const caixa = el("input", {
    type: "checkbox",
    checked: aceitaDesafios(),
    // The setting is stored first, because the fill builds a new checkbox that reads it again.
    onchange: () => {
      poeAceitaDesafios(caixa.checked);
      retrack();
      enchePainel(st, true);
    },
  });
  return el(
    "footer",
    null,
    cala,
    el("label", { class: "marca" }, caixa, el("span", null, "Aceitar chamados para racha")),
  );
}

function frases(st: EstadoRua): HTMLElement {
  const barra = barraFrases((i) => frase(i));
  // With nobody to hear them, or before admission, the phrases stay visible but can't be pressed.
  if (!st.entrou || !st.pilotos.size) for (const b of barra.querySelectorAll("button")) b.disabled = true;
  return barra;
}

const miolo = (st: EstadoRua, pilotos: readonly Motorista[]): Filho => [
  el(
    "header",
    null,
    el("h2", null, "Rua online"),
    situacao(st),
    el(
      "button",
      { class: "btn icone", type: "button", "aria-label": "Fechar o painel da rua", onclick: () => fechaPainel() },
      "✕",
    ),
  ),
  el(
    "div",
    { class: "rua-rola" },
    el("h3", null, "Na rua"),
    pilotos.length > 0
      ? el(
          "div",
          { class: "lista" },
          pilotos.map((p) => linhaDe(st, p)),
        )
      : el("p", { class: "mut" }, "Só você nesta rua agora. Quem abrir o modo livre com a conta aparece aqui."),
    el(
      "p",
      { class: "mut rua-regra" },
      "Racha 1x1 pela sala do racha online: vence quem somar menos reação + tempo nos 201 m. Na rua, nada paga nem conta recorde.",
    ),
  ),
  frases(st),
  rodape(st),
];

/** Fills the panel; between two changes only the distances are written anew. */
export function enchePainel(st: EstadoRua, forcado: boolean): void {
  const painel = $("#rua-painel");
  if (!painel) return;
  const pilotos = porDistancia(st);
  const chave = chaveDe(st, pilotos);
  if (!forcado && chave === desenhado) {
    // Only the small text is touched, so buttons, scroll position and a press in progress survive.
    for (const p of pilotos) {
      const texto = $(`[data-id="${p.id}"] small`, painel);
      if (texto) texto.textContent = sobre(st, p);
    }
    return;
  }
  // A press that has begun ends on the button that it was meant for.
  if (!forcado && segurando()) return;
  // Noted only once the rebuild goes ahead: when a held press puts it off, the old key stays and
  // the next call tries again.
  desenhado = chave;
  // The rebuild makes a new scroll box that starts at the top, so the offset is read before it and
  // put back after it.
  const topo = $(".rua-rola", painel)?.scrollTop ?? 0;
  fill(painel, miolo(st, pilotos));
  $(".rua-rola", painel)!.scrollTop = topo;
  // Comes after the offset is restored, which would otherwise undo it; "nearest" doesn't move a
  // row that is already in view.
  $(".sel", painel)?.scrollIntoView({ block: "nearest" });
}

/** Under the action bar, and clear of the thumbs. */
function posPainel(painel: HTMLElement): void {
  const topo = ($(".acoes-c", UI)?.getBoundingClientRect().bottom ?? 50) + VAO;
  // With the bar ending at 50 px the top is 56 px, and a window 400 px high leaves 336 px; a low
  // window still gets 160 px.
  const estilo = { top: `${topo}px`, maxHeight: `${Math.max(160, innerHeight - topo - 8)}px`, right: "", width: "" };
  const lado = temToque() ? ladosToque()?.r : undefined;
  // `lado` is the edge that the panel keeps clear of on touch screens. At 300 in a window 800 px
  // wide, the right offset is 506 px and the width 280 px; from 388 on, the width stays at 368 px.
  if (lado !== undefined && Number.isFinite(lado)) {
    estilo.right = `${innerWidth - lado + VAO}px`;
    estilo.width = `${Math.min(LARGURA, lado - 20)}px`;
  }
  Object.assign(painel.style, estilo);
}

export function montaPainel(st: EstadoRua): void {
  let painel = $("#rua-painel");
  if (!painel?.isConnected) {
    painel = el("section", { id: "rua-painel", class: "painel moldura", role: "dialog", "aria-label": "Rua online" });
    // The keys belong to the car: Space would press the button once more.
    painel.addEventListener("click", () => (document.activeElement as HTMLElement | null)?.blur());
    UI.append(painel);
  }
  // Forced, because a section just created is empty while the key may still match what an earlier
  // one held.
  enchePainel(st, true);
  posPainel(painel);
}
