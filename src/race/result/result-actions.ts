/*
 * Builds the buttons under a finished run: offers of a rematch or an engine rebuild, and the
 * footer for running again, tuning or leaving. The footer's exits go through `saiPara`, which
 * closes the race, lets waiting scenes play and only then opens the next place. The practice
 * buttons keep the race and pass the entry check in `seCorre` first. The scene queue is shared
 * state: it decides both the label of the exit button and what happens when it is pressed.
 */
import { CORRIDAS } from "../../rules";
import { local, temJanela, abrir, renderUI } from "../../shell";
import { brl, ganchos } from "../../core";
import { el, type Filho } from "../../platform";
import { bloqueiaEntrada } from "../entry/entry-checks";
import { fila, tocarFila } from "../../characters";
import { ofertaRetifica } from "../blow-up/engine-rebuild";
import type { PassadaFeita } from "../run/finished-run";
import { destinoCorrida, fechaCorrida } from "../entry/leave";
import { abrirBox } from "../lobby/pit-box";
import { prepararCorrida } from "../entry/prepare";
import { corrida } from "../state";

const botao = (texto: string, aoTocar: () => void, classe = "btn"): HTMLButtonElement =>
  el("button", { class: classe, type: "button", onclick: aoTocar }, texto);

/** Plays the scenes that wait, then goes on. */
export function depoisDasCenas(vai: () => void): void {
  if (fila.length) tocarFila(vai);
  else vai();
}

/** Leaves the race for a place. */
function saiPara(vai: () => void): void {
  fechaCorrida();
  depoisDasCenas(vai);
}

function revanche({ c }: PassadaFeita): Filho {
  const { fase, slot } = c;
  // Compared with `undefined` rather than by truthiness, so a slot numbered 0 still gets its
  // button.
  if (!ganchos.entrarCircuito || fase === undefined || slot === undefined) return null;
  const insc = ganchos.FASES?.find((f) => f.id === fase)?.insc;
  return botao(insc ? `Revanche (${brl(insc)})` : "Revanche", () => {
    fechaCorrida();
    abrir("circuito");
    ganchos.entrarCircuito?.(fase, slot);
  });
}

/** What the result offers: another try at a lost career race, the engine rebuilt at once. */
export function ofertas(P: PassadaFeita): HTMLElement | null {
  const { s, c, venceu } = P;
  // A condition that fails leaves `false` or `null` in the array, and the filter keeps real nodes
  // only. `s.broke` parts the two offers: a lost circuit race with a sound car gives the rematch,
  // a broken one the rebuild.
  const lista = [c.tipo === "circuito" && !venceu && !s.broke && revanche(P), s.broke && ofertaRetifica(s.id)].filter(
    (o) => o instanceof Node,
  );
  return lista.length ? el("div", { class: "fila ofertas" }, lista) : null;
}

function textoVoltar({ c }: PassadaFeita): string {
  // Waiting scenes outrank every other label, because the button leads to them before any place.
  if (fila.length) return "Continuar ▶";
  if (c.voltarTxt) return c.voltarTxt;
  if (c.etapa) return "Voltar à etapa";
  const { janela } = CORRIDAS[c.tipo];
  if (janela) return janela.voltar;
  return local === "rua" ? "Voltar ao posto" : "Voltar ao autódromo";
}

/** Practice goes on only with a car that may enter it; else the player hears why not. */
const seCorre = (vai: () => void) => (): void => {
  // Read when the button is pressed, not when the footer is built, so the check sees the race as
  // it is then.
  const c = corrida!;
  if (bloqueiaEntrada(c.regras, c.dist, c.local)) return;
  ganchos.depoisDaAula?.(c);
  vai();
};

/**
 * `destinoCorrida(c)` runs while the footer is being built, so the way out is already settled
 * before `saiPara` closes the race.
 */
export function rodape(P: PassadaFeita): HTMLElement {
  const { s, c } = P;
  const repete = CORRIDAS[c.tipo].treino && !s.broke;
  return el(
    "footer",
    { class: "fila" },
    repete &&
      botao(
        "Nova passada",
        seCorre(() => {
          prepararCorrida("lobby");
          renderUI();
        }),
      ),
    repete &&
      botao(
        "Acerto no box",
        seCorre(() => abrirBox("alim")),
      ),
    temJanela("oficina") && botao("Ir para o Cofre", () => saiPara(() => abrir("oficina"))),
    botao(textoVoltar(P), () => saiPara(destinoCorrida(c)), "btn pri"),
  );
}
