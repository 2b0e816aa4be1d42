/*
 * Shows the races of the room as strips on a TV, both while they run and for a while after the
 * result. telao picks the races worth showing and builds them in full; moveFaixa then updates a
 * single strip in place as positions arrive. The two meet through the attributes data-tv and
 * data-piloto and through numeros and andou, which both use, so the markup of a strip and the
 * lookups in moveFaixa must change together.
 */
import { CARS } from "../../catalogue";
import { fmt3, ganchos, linha } from "../../core";
import { $, el, type Filho } from "../../platform";
import { agora } from "../group/world";
import type { EstadoSala } from "../group/state";
import type { Resultado } from "../live/state";
import { placarRodada } from "../result/heat-standings";
import { motivoSemSoma, soma } from "../result/sum-line";
import { TV_RES_MS } from "../tv/age";
import { tvViva, vejoDeLonge } from "../tv/alive";
import { FIM_M } from "../tv/feed";
import type { CorridaNaTV, Faixa, ResultadoNaTV } from "../tv/state";

/** Races on the screen at a time. */
const MOSTRA = 3;

/**
 * With a result, a race stays for TV_RES_MS counted from fimEm; before that tvViva decides. The
 * check for strips also matters to titulo and doSolo, which read the first driver.
 */
const aparece = (st: EstadoSala, tv: CorridaNaTV): boolean =>
  !tv.encerrada && tv.faixas.size > 0 && (tv.resultado ? agora(st) - tv.fimEm < TV_RES_MS : tvViva(st, tv));

const tempo = (t: number | null): string => (t === null ? "—" : fmt3(t));

/** What stands under "Reação", "60 pés" and "201 m". */
const numeros = (f: Faixa): [string, string, string] => [
  f.queimou ? "QUEIMOU" : tempo(f.rt),
  tempo(f.t60),
  f.fim ? (f.fim.quebrou ? "QUEBROU" : tempo(f.et)) : f.saiu ? "SAIU" : f.fora ? "FORA" : "—",
];

/**
 * Held between 0 and 100, so a car before the line or past the finish doesn't draw the bar outside
 * its frame. Half of FIM_M gives "50.0%".
 */
const andou = ({ x }: Faixa): string => `${Math.min(100, Math.max(0, (100 * x) / FIM_M)).toFixed(1)}%`;

const classeDa = (f: Faixa, venceu: boolean): string =>
  ["tv-faixa", f.queimou && "queimou", f.fim && "fim", (f.saiu || f.fora) && "fora", venceu && "venceu"]
    .filter(Boolean)
    .join(" ");

const curto = (carro: string | null): string => linha(CARS, carro)?.curto ?? "—";

/**
 * From afar the strip has no progress bar, and moveFaixa has to allow for that.
 */
const faixa = (f: Faixa, tv: CorridaNaTV, longe: boolean): HTMLElement =>
  el(
    "div",
    { class: classeDa(f, tv.resultado?.vencedor === f.id), "data-piloto": f.id },
    el(
      "span",
      { class: "tv-quem" },
      ganchos.Equipes?.tagDe(f.id),
      el("b", { translate: "no" }, `${f.apelido} #${f.numero}`),
      el("small", { class: "mut" }, curto(f.carro)),
    ),
    numeros(f).map((n) => el("span", { class: "num" }, n)),
    !longe && el("span", { class: "tv-barra" }, el("i", { style: { width: andou(f) } })),
  );

function titulo(tv: CorridaNaTV): string {
  const todas = [...tv.faixas.values()];
  // Drivers marked fora keep their strip but aren't counted: 5 strips with one of them out read "4
  // pilotos".
  if (tv.tipo === "rodada") return `Rodada da sala · ${todas.filter((f) => !f.fora).length} pilotos`;
  if (tv.tipo === "solo") return `${todas[0].apelido} contra o relógio`;
  return todas.map((f) => f.apelido).join(" x ");
}

const rotulo = ({ d, tipo, serie }: CorridaNaTV): string => {
  if (tipo === "rodada") return "Rodada";
  // Runs from the queue are told apart by the F at the start of their id. Heats are handled
  // before, so their id doesn't matter.
  if (d.startsWith("F")) return "Puxada da fila";
  return serie === 3 ? "Desafio · melhor de 3" : "Desafio";
};

/**
 * Needs both times set. doSolo makes sure of it by asking motivoSemSoma first, and resumo calls it
 * just for the winner of a duel.
 */
const conta = (r: Resultado): string => `${fmt3(r.rt!)} + ${fmt3(r.et!)} = ${soma(r)} s`;

function doSolo({ lista: [{ apelido, fim }] }: ResultadoNaTV): Filho {
  // The order matters: no fim means that the driver left, and the named causes come before the
  // general case of a run without a sum.
  if (!fim) return `${apelido} saiu da puxada`;
  if (fim.queimou) return `${apelido} queimou a largada`;
  if (fim.quebrou) return `${apelido} quebrou`;
  if (motivoSemSoma(fim)) return `${apelido} não completou`;
  return [el("span", { translate: "no" }, apelido), ` · ${conta(fim)}`];
}

function resumo(st: EstadoSala, { tipo, resultado: r }: CorridaNaTV): Filho {
  if (!r) return null;
  // Undefined when there is no winner in the list, which leads to the "Ninguém venceu" texts.
  const quem = r.lista.find((l) => l.id === r.vencedor);
  if (tipo === "solo") return el("p", null, doSolo(r));
  if (tipo === "duelo") return el("p", null, quem ? `${quem.apelido} venceu · ${conta(quem.fim!)}` : "Ninguém venceu");
  return [
    el("p", null, quem ? `${quem.apelido} venceu a rodada` : "Ninguém venceu a rodada"),
    placarRodada(r.lista, st.eu, r.vencedor),
  ];
}

function corrida(st: EstadoSala, tv: CorridaNaTV): HTMLElement {
  const longe = vejoDeLonge(st);
  // A result goes before the other two labels; "ao vivo" is kept for viewers who get the moving
  // bars.
  const onde = tv.resultado ? "resultado" : longe ? "na pista" : "ao vivo";
  return el(
    "section",
    { class: "tv-corrida", "data-tv": tv.d },
    el(
      "header",
      null,
      el(
        "span",
        { class: "tv-titulo" },
        el("span", { class: tv.resultado ? "chip ok" : "chip pe" }, rotulo(tv)),
        el("b", null, titulo(tv)),
        el("small", { class: tv.resultado ? "mut" : "pe-txt" }, onde),
      ),
      ["Reação", "60 pés", "201 m"].map((t) => el("small", { class: "mut tv-rotulo" }, t)),
    ),
    [...tv.faixas.values()].map((f) => faixa(f, tv, longe)),
    resumo(st, tv),
  );
}

/** What happens on the track; nothing while nobody races. */
export function telao(st: EstadoSala): Filho {
  // The latest races come first and just the first MOSTRA of them are built. filter gives a new
  // array, so sorting leaves st.tvs as it is.
  const todas = [...st.tvs.values()].filter((tv) => aparece(st, tv)).sort((a, b) => b.em - a.em);
  return todas.length > 0 && todas.slice(0, MOSTRA).map((tv) => corrida(st, tv));
}

/** Moves one strip where it stands: positions come several times a second. */
export function moveFaixa(tv: CorridaNaTV, f: Faixa): void {
  // Both ids are compared, since a driver may have a strip in an old result and another in a new
  // race. The race id is read from the direct parent, so strips must stay direct children of the
  // section.
  const e = [...document.querySelectorAll<HTMLElement>(".tv-faixa")].find(
    ({ dataset, parentElement }) => dataset["piloto"] === f.id && parentElement!.dataset["tv"] === tv.d,
  );
  // The race may not be on the screen, for example when it isn't among the first three.
  if (!e) return;
  const barra = $(".tv-barra > i", e);
  if (barra) barra.style.width = andou(f);
  const casas = e.querySelectorAll(":scope > .num");
  // The cells stand in the order of numeros, so the index pairs them. Text is written only where
  // it differs, which spares the page needless changes at this rate.
  for (const [i, n] of numeros(f).entries()) if (casas[i].textContent !== n) casas[i].textContent = n;
  // A false start can come while the strip stands, so its class is switched here as well as in
  // classeDa.
  e.classList.toggle("queimou", f.queimou);
}
