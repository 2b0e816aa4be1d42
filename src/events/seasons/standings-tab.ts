/*
 * Draws the championship standings page for one class in the current year: the class picker, a
 * chip for each stage, the champion if there is one, the points table and a footer with the
 * scoring. vistaClassificacaoGc derives year, class and season once and hands them to the helpers,
 * which only read the save. The shown class is shared module state in the tabs module: a picker
 * button stores it and then calls refresh, and the next drawing reads it back through classeVista.
 */
import { el } from "../../platform";
import { ganchos, S, brl } from "../../core";
import { refresh } from "../../shell";
import { comoNome } from "../player-name";
import { aviso_, chipGc } from "./notice";
import { PONTO_TOMADA_GC, PONTOS_GC, premioTituloGc } from "./prizes";
import { absGc, anoGc, catGcDoCarro } from "./season-days";
import { CHAVE_EU, EU_GC, gcSave, type TemporadaGc } from "./season-record";
import { type CatGc, type EventoDoAno, nomeCatGc, ORDEM_CATS_GC } from "./season-tables";
import { ETAPAS_GC, type LinhaPontos, nomeNaTemporada, tabelaGc } from "./season-title";
import { catVistaGc, poeCatVistaGc } from "./tabs";

/** The season of a class, without making one. */
function temporada(ano: number, cat: CatGc): TemporadaGc | undefined {
  return gcSave()!.anos[ano]?.cats[cat];
}

/**
 * The first known answer wins: the class picked by hand, that of the event in the save, that of
 * the current car, then the first class in ORDEM_CATS_GC whose season has drivers, and "dtb" when
 * none of these exists.
 */
function classeVista(ano: number): CatGc {
  const comElenco = ORDEM_CATS_GC.find((cat) => temporada(ano, cat)?.pilotos);
  return catVistaGc ?? gcSave()!.ev?.cat ?? catGcDoCarro() ?? comElenco ?? "dtb";
}

const seletor = (atual: CatGc): HTMLElement =>
  el(
    "div",
    { class: "seg gc-classes", role: "group", "aria-label": "Categoria" },
    ORDEM_CATS_GC.map((cat) =>
      el(
        "button",
        {
          type: "button",
          "aria-pressed": String(cat === atual),
          // The choice has to be stored before refresh, because the redraw asks classeVista which
          // season to show.
          onclick: () => {
            poeCatVistaGc(cat);
            ganchos.somUi?.("mover");
            refresh();
          },
        },
        nomeCatGc(cat).split(" (")[0],
      ),
    ),
  );

function etapa(ano: number, d: EventoDoAno, { etapas }: TemporadaGc): HTMLElement {
  const feita = Object.hasOwn(etapas, d.id) ? etapas[d.id] : null;
  const curto = d.titulo.replace("Sprintol Cup · ", "");
  // A stage with no result shows its day, one the player missed shows "sem você", and any other
  // shows the player's place: voce 3 gives "3º".
  const como = !feita ? `dia ${absGc(ano, d)}` : feita.faltou ? "sem você" : `${feita.voce}º`;
  // A stage's winner is compared with EU_GC, whereas table rows and the champion are compared with
  // CHAVE_EU.
  return chipGc(`${curto}: ${como}`, feita?.vencedor === EU_GC ? "ok" : "");
}

const linha = ({ chave, nome, pontos }: LinhaPontos): HTMLElement =>
  el(
    "li",
    { class: chave === CHAVE_EU && "eu" },
    el("span", comoNome(chave === CHAVE_EU), nome),
    el("b", null, `${pontos} pts`),
  );

function tabela(ano: number, cat: CatGc, T: TemporadaGc): HTMLElement {
  const linhas = tabelaGc(ano, cat, T);
  return linhas.length
    ? el("ol", { class: "gc-lista gc-pontos" }, linhas.map(linha))
    : el("p", { class: "mut" }, "Ninguém pontuou ainda.");
}

function campeao(ano: number, cat: CatGc, { campeao }: TemporadaGc): HTMLElement | null {
  if (campeao === null) return null;
  const nome = nomeNaTemporada(ano, cat, campeao);
  const tom = campeao === CHAVE_EU ? "ok" : "";
  return aviso_("Campeão", tom, `Título da temporada ${ano} na ${nomeCatGc(cat)}: ${nome}.`);
}

/** The season of a class: its stages and its table of points. */
export function vistaClassificacaoGc(): HTMLElement {
  const ano = anoGc(S.dia);
  const cat = classeVista(ano);
  const T = temporada(ano, cat);
  // A missing season and a season without drivers both end in the notice, so the three helpers
  // below can rely on a T that exists.
  const corpo = T?.pilotos
    ? [
        el(
          "div",
          { class: "gc-etapas" },
          ETAPAS_GC.map((d) => etapa(ano, d, T)),
        ),
        campeao(ano, cat, T),
        tabela(ano, cat, T),
      ]
    : aviso_(
        "Sem pontos",
        "",
        `Ninguém pontuou na ${nomeCatGc(cat)} com você neste ano. A tabela aparece quando você corre a primeira etapa nela.`,
      );
  return el(
    "div",
    { class: "pilha" },
    el("h3", null, `Sprintol Cup · temporada ${ano}`),
    seletor(cat),
    corpo,
    el(
      "p",
      { class: "mut gc-pe" },
      `Pontos: ${PONTOS_GC.slice(0, 8).join(", ")} e ${PONTOS_GC[8]} para quem cai nas oitavas; ${PONTO_TOMADA_GC} para ` +
        `quem fez a tomada e ficou fora da chave. Super Final em dobro. Título: ${brl(premioTituloGc(cat))}.`,
    ),
  );
}
