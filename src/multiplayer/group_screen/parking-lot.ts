/*
 * Draws the room as a grid of slots laid over a painted picture of a car park. estacionamento
 * picks the columns from the slot count and window width, takes the matching picture from patio,
 * and places the slots in percent so that they scale with it. Slots are filled in the order of the
 * list of drivers, and the rest are shown as free.
 */
import { ganchos } from "../../core";
import { nomeCarro } from "../../online";
import { el, type Filho } from "../../platform";
import type { EstadoSala, Piloto } from "../group/state";
import { esqueceFotos, fotoCarro } from "./car-photos";
import { alturaDoPatio, CORREDOR, MURO, patio, VAGA } from "./parking-picture";

/** Window widths, px, from which a big and a small lot stand in longer rows. */
const LARGA = { grande: 720, pequena: 560 };

/** How many slots stand side by side. */
export function colunas(vagas: number, largura: number): number {
  // With 16 slots, a window of 800 px gives 2 rows of 8 and one of 500 px gives 4 rows of 4.
  // Below, 6 slots at 400 px give 3 columns, while 4 or fewer stay in one row at any width.
  if (vagas > 8) return Math.ceil(vagas / (largura >= LARGA.grande ? 2 : 4));
  return largura >= LARGA.pequena || vagas <= 4 ? vagas : Math.ceil(vagas / 2);
}

const porCento = (parte: number, todo: number): string => `${((100 * parte) / todo).toFixed(3)}%`;

function carro(st: EstadoSala, p: Piloto): Filho {
  // A driver counts as away by his own state or by being one of the pair on the track, so either
  // one is enough to empty the slot.
  if (p.sit === "correndo" || st.pista?.a === p.id || st.pista?.b === p.id)
    return el("span", { class: "patio-fora" }, "na pista");
  // Has to come before fotoCarro, which builds other drivers' pictures on the assumption that
  // carro is set.
  if (!p.carro) return el("span", { class: "mut" }, "sem carro");
  return el("span", { class: "patio-carro" }, fotoCarro(p), el("i", { class: "patio-espera" }, "…"));
}

function ocupada(st: EstadoSala, p: Piloto): Filho {
  // findIndex gives -1 for a driver outside the queue, so 0 here means no badge and 1 is the first
  // place.
  const naFila = st.fila.findIndex((f) => f.id === p.id) + 1;
  return [
    el(
      "div",
      { class: "patio-nome" },
      el("b", { translate: "no" }, ganchos.Equipes?.tagDe(p.id), el("span", null, p.apelido)),
      naFila > 0 && el("span", { class: "selo", title: "Lugar na fila das puxadas" }, `${naFila}º`),
    ),
    carro(st, p),
  ];
}

function dica({ apelido, numero, carro }: Piloto): string {
  const quem = `${apelido} #${numero}`;
  return carro ? `${quem} · ${nomeCarro(carro)}` : quem;
}

/** The room as a car park: everybody's car on a slot of its own. */
export function estacionamento(st: EstadoSala, pilotos: readonly Piloto[]): HTMLElement {
  // Drops the pictures of those who left before new ones are asked for, so the cache stays within
  // this list.
  esqueceFotos(pilotos);
  const vagas = st.sala.vagas || 8;
  const cols = colunas(vagas, innerWidth);
  const linhas = Math.ceil(vagas / cols);
  const H = alturaDoPatio(linhas);
  // Uses the same measures as the painted picture. With 8 slots in 4 columns H is 105, and slot 5
  // lands at left 25.000% and top (12 + 50) / 105 = 59.048%.
  const lugar = (i: number) => ({
    left: porCento(i % cols, cols),
    top: porCento(MURO + Math.floor(i / cols) * (VAGA.h + CORREDOR), H),
    width: porCento(1, cols),
    height: porCento(VAGA.h, H),
  });
  const vaga = (i: number): HTMLElement => {
    const p = pilotos[i];
    const classe = ["patio-vaga", p?.eu && "eu", p && !p.presente && "longe"].filter(Boolean).join(" ");
    return el(
      "li",
      { class: classe, style: lugar(i), title: p && dica(p) },
      p ? ocupada(st, p) : el("span", { class: "patio-livre" }, "livre"),
    );
  };
  return el(
    "ul",
    {
      class: "patio",
      "aria-label": `Estacionamento da sala: ${pilotos.length} de ${vagas} vagas ocupadas`,
      style: { backgroundImage: `url(${patio(cols, linhas)})`, aspectRatio: `${cols * VAGA.w} / ${H}` },
    },
    Array.from({ length: vagas }, (_, i) => vaga(i)),
  );
}
