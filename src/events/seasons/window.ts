/*
 * Draws the championships window: a row of tabs and the page chosen among them. Each drawing first
 * settles the event under way and updates the seasons, then picks the tab, so that tabs and page
 * show the settled state. The chosen tab and class live in the tabs module and survive redraws,
 * while the window's arguments are used once.
 */
import { el, fill } from "../../platform";
import { ganchos, S, RQErro } from "../../core";
import { abasDaJanela, mostraCaixa, type ArgsJanela, janelaArgs, poeJanelaArgs, toast } from "../../shell";
import { resolveEmCursoGc } from "./after-run";
import { vistaCalendarioGc } from "./calendar-tab";
import { vistaEventoGc } from "./event-tab";
import { aviso_ } from "./notice";
import { mostraOQueVem, vaiPara } from "./page-turn";
import { eventoEmCurso } from "./season-record";
import { ehCatGc } from "./season-tables";
import { atualizaTemporadasGc } from "./season-title";
import { vistaClassificacaoGc } from "./standings-tab";
import { ABAS_GC, type AbaGc, abaGc, ehAbaGc, poeAbaGc, poeCatVistaGc } from "./tabs";
import { vistaTrofeusGc } from "./trophies-tab";

/** Pages that the window offers now. */
const abasDeAgora = (): AbaGc[] =>
  (Object.keys(ABAS_GC) as AbaGc[]).filter(
    (aba) => (aba !== "evento" || eventoEmCurso()) && (aba !== "online" || ganchos.CampOnline),
  );

const VISTAS: Readonly<Record<AbaGc, () => HTMLElement | null>> = {
  // The assertion holds because abasDeAgora offers this tab only while an event is under way, and
  // escolheAba never returns a tab that is not offered.
  evento: () => vistaEventoGc(eventoEmCurso()!),
  calendario: vistaCalendarioGc,
  classificacao: vistaClassificacaoGc,
  trofeus: vistaTrofeusGc,
  online: () => ganchos.CampOnline?.vista() ?? null,
};

/** The page that was asked for, then the one shown last, then what matters most. */
function escolheAba(): AbaGc {
  // Tab and class are taken out of the arguments and the rest is put back. Left in, they would
  // override the player's own choice at every redraw.
  const { aba, cat, ...resto } = janelaArgs;
  if (ehAbaGc(aba)) poeAbaGc(aba);
  if (ehCatGc(cat)) poeCatVistaGc(cat);
  poeJanelaArgs(resto);
  const pedida = abaGc ?? "evento";
  // A stored "evento" whose event has ended falls back to the calendar, and the fallback is then
  // stored as the current tab.
  const escolhida = abasDeAgora().includes(pedida) ? pedida : "calendario";
  poeAbaGc(escolhida);
  return escolhida;
}

const abas = (atual: AbaGc): HTMLElement =>
  el(
    "nav",
    { class: "abas gc-abas", "aria-label": "Campeonatos" },
    abasDeAgora().map((aba) =>
      el(
        "button",
        {
          id: `gc-aba-${aba}`,
          class: aba === atual && "sel",
          type: "button",
          "aria-pressed": String(aba === atual),
          onclick: () => {
            ganchos.somUi?.("mover");
            vaiPara(aba);
          },
        },
        ABAS_GC[aba],
      ),
    ),
  );

/**
 * A page that throws is reported and replaced by a notice, so the tabs around it still work.
 */
function pagina(aba: AbaGc): HTMLElement | null {
  try {
    return VISTAS[aba]();
  } catch (e) {
    RQErro.relatar(e, `campeonatos: ${aba}`);
    return aviso_("Erro", "pe", "Não deu para mostrar esta parte agora.");
  }
}

/** Arguments of the last drawing: a window that opens brings new ones. */
let vistos: ArgsJanela | null = null;

/** The yearly championships: the event under way, the calendar, the tables and the shelf. */
export function renderCampeonatos(corpo: HTMLElement): void {
  if (!S) return;
  // Compared by identity, and before escolheAba, which replaces the arguments and would make every
  // redraw look like an opening.
  const abriu = janelaArgs !== vistos;
  resolveEmCursoGc();
  for (const { texto, seu } of atualizaTemporadasGc()) toast(texto, seu ? "ok" : "");
  const aba = escolheAba();
  mostraCaixa();
  fill(corpo, abasDaJanela(corpo, abas(aba)), el("div", { class: `gc-pagina ${aba}` }, pagina(aba)));
  if (abriu) mostraOQueVem();
  // Read again here, because the object to remember is the one that escolheAba put back, not the
  // one the window opened with.
  vistos = janelaArgs;
}
