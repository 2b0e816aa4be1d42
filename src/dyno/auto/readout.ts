/*
 * Keeps a row of five read-outs up to date. The boxes are built once; each call of `mostra` works
 * out the five texts for the current phase and writes only those that differ, so the elements stay
 * the same throughout.
 */
import { el } from "../../platform";
import { milhar, fmt1, fmt2 } from "../../core";
import { uVel, vel } from "../../shell";
import { dyno, type FaseDino } from "../live-state";
import { type VistaDino, velocidadeEm } from "./dyno-view";
import { kgfm, type PontoDino, pobre } from "./pull-points";

type Cela = readonly [nome: string, valor: string, unidade: string, ruim?: boolean];

/** What the row shows: "fim" is a finished pull, "parado" none at all. */
export type FaseDaLeitura = FaseDino | "fim" | "parado";

const VAZIO = "—";

function celas(v: VistaDino, p: PontoDino | null, rpm: number, fase: FaseDaLeitura, pt: PontoDino | null): Cela[] {
  const gira = fase === "puxando" || fase === "alivio";
  const alivia = fase === "alivio";
  // A dash stands for a value that can't be read: there is no point, or the car is coasting down.
  const se = (texto: (q: PontoDino) => string, q = p): string => (q && !alivia ? texto(q) : VAZIO);
  // The last cell depends on the engine: boost with a turbo, exhaust heat for a diesel or a point
  // that has it, otherwise timing. Boost alone is still read while coasting, from the live state.
  const ultima: Cela = v.E.turbo
    ? ["Pressão", alivia ? fmt2(dyno.boost) : se((q) => fmt2(q.boost)), "bar"]
    : p?.egt !== undefined || v.E.diesel
      ? ["Escape", se((q) => `${milhar(Math.round(q.egt ?? 0))} °C`), ""]
      : ["Ponto", se((q) => `${Math.round(q.adv)}°`), ""];
  return [
    ["RPM", rpm ? milhar(Math.round(rpm)) : VAZIO, ""],
    gira
      ? ["Veloc.", String(Math.round(vel(velocidadeEm(v, rpm)))), uVel()]
      : ["Na roda", se((q) => String(Math.round(q.cv * v.ef))), "cv"],
    ["Torque", gira ? "···" : se((q) => fmt1(kgfm(q)), pt), "kgfm"],
    ["Lambda", se((q) => fmt2(q.lam)), "", !!p && !alivia && pobre(p)],
    ultima,
  ];
}

export interface Leitura {
  linha: HTMLElement;
  /** `pt`: the point of the torque, when it is another one. */
  mostra(p: PontoDino | null, rpm: number, fase: FaseDaLeitura, pt?: PontoDino | null): void;
}

/** The row of read-outs over the dock's buttons. */
export function leitura(v: VistaDino): Leitura {
  // Must match the number of cells `celas` returns: each finds its box by index.
  const caixas = Array.from({ length: 5 }, () => {
    const [nome, valor, un] = [el("small", null), el("b", null), el("i", null)];
    return { caixa: el("div", { class: "dino-cela" }, nome, el("span", null, valor, un)), textos: [nome, valor, un] };
  });
  return {
    linha: el("div", { class: "dino-leitura" }, ...caixas.map(({ caixa }) => caixa)),
    mostra(p, rpm, fase, pt = p) {
      celas(v, p, rpm, fase, pt).forEach(([nome, valor, un, ruim], i) => {
        const { caixa, textos } = caixas[i];
        // A dash takes no unit.
        [nome, valor, valor === VAZIO ? "" : un].forEach((t, n) => {
          if (textos[n].textContent !== t) textos[n].textContent = t;
        });
        caixa.classList.toggle("ruim", !!ruim);
      });
    },
  };
}
