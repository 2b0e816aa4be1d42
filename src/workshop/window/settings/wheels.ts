/*
 * Offers the owner the wheel colour, the beadlock ring and the tyre of the free axle, and writes
 * the choices to the build. A default is stored as a missing field: the original colour, no ring
 * and the street tyre each delete their key. Those choices save and call refresh, while the rim
 * stepper saves and renews just the effect view. A customer's car gets nothing.
 */
import { ehAwd, medRuaDe, pneuDoEixo, POLEGADA } from "../../../catalogue";
import { clamp, ganchos } from "../../../core";
import { el } from "../../../platform";
import { CORES_RODA, temBeadlock } from "../../../art";
import { salvar } from "../../../save";
import { segmentado, stepper } from "../../../shell";
import { nota } from "../../panels/notice";
import { vistaEfeito } from "./effect-view";
import type { AcertoOf } from "./setting";

const salva = ({ refresh }: AcertoOf): void => {
  salvar();
  ganchos.somUi?.("ok");
  refresh();
};

function cores(c: AcertoOf): HTMLElement {
  const { b } = c;
  // A null id is the original colour; a missing or empty corRoda is turned into null so that its
  // button shows as pressed.
  const cor = (id: string | null, nome: string, tinta?: string): HTMLElement =>
    el("button", {
      type: "button",
      class: id ? "" : "sem-cor",
      title: nome,
      "aria-label": nome,
      "aria-pressed": String((b.corRoda || null) === id),
      style: { "--tinta": tinta ?? "" },
      onclick: () => {
        if (id) b.corRoda = id;
        else delete b.corRoda;
        salva(c);
      },
    });
  return el(
    "div",
    { class: "cores-peca" },
    cor(null, "cor original"),
    Object.entries(CORES_RODA).map(([id, tinta]) => cor(id, id, tinta)),
  );
}

function beadlock(c: AcertoOf): HTMLElement {
  const { b } = c;
  // On a wheel that cannot take the ring the box is unticked and disabled, but a b.bead set
  // earlier stays in the build.
  const pode = temBeadlock(b.roda);
  return el(
    "label",
    { class: "marca" },
    el("input", {
      type: "checkbox",
      checked: pode && !!b.bead,
      disabled: !pode,
      onchange: (e: Event) => {
        if ((e.target as HTMLInputElement).checked) b.bead = true;
        else delete b.bead;
        salva(c);
      },
    }),
    pode
      ? "Anel beadlock na roda de tração (aparafusado no aro, sem custo)"
      : "Anel beadlock: só nas rodas de arrancada do eixo de tração",
  );
}

/** The free axle's tyre on another rim: its sidewall keeps the height of the factory tyre. */
export function medidaNoAro(id: string, aro: number): { larg: number; perfil: number; aro: number } {
  const { larg, perfil, aro: deFabrica } = medRuaDe(id);
  // A factory 185/60 on a 14 inch rim stands 355.6 + 222 = 577.6 mm tall. On a 15 inch rim that
  // leaves 98.3 mm of sidewall, 53% of the width, which becomes 55. Profiles go in steps of 5, so
  // the height is kept only roughly, and less so where the clamp to 30–80 takes hold.
  const diam = POLEGADA * deFabrica + (2 * larg * perfil!) / 100;
  const novo = 5 * Math.round(((diam - POLEGADA * aro) / 2 / larg) * 20);
  return { larg, perfil: clamp(novo, 30, 80), aro };
}

function aroLivre({ id, b }: AcertoOf, efeito: () => void): HTMLElement {
  return stepper(
    "Aro do eixo livre",
    "O flanco se ajusta para manter a altura.",
    () => b.medL?.aro ?? medRuaDe(id).aro,
    (v) => {
      b.medL = medidaNoAro(id, v);
      salvar();
      efeito();
    },
    { min: 13, max: 17, step: 1, fmt: (v) => `${v}"` },
  );
}

export function acertoRodas(c: AcertoOf): void {
  const { b, cliente, add, refresh } = c;
  if (cliente) return;
  // Called first so that the effect view stands above the controls, and because the rim stepper
  // needs its renewer.
  const efeito = vistaEfeito(c);
  add(el("b", null, "Cor da roda (sem custo)"), cores(c), beadlock(c), el("b", null, "Pneu do eixo livre"));
  if (ehAwd(b)) {
    add(nota("No 4x4 o eixo livre também puxa: sem magrela. O pneu de cada eixo se escolhe em Pneus."));
  } else {
    add(
      segmentado(
        [
          ["rua", "Pneu de rua"],
          ["magrela", "Magrela (fino e leve)"],
        ],
        b.pneuL === "magrela" ? "magrela" : "rua",
        (pneu) => {
          if (pneu === "magrela") b.pneuL = pneu;
          else delete b.pneuL;
          salvar();
          refresh();
        },
      ),
    );
  }
  // The rim can be chosen only while the free axle runs a street tyre; the narrow one and other
  // compounds get no stepper.
  if (b.pneuL !== "magrela" && pneuDoEixo(b, "L") === "rua") add(aroLivre(c, efeito));
}
