import { el } from "../../platform";
import { linha } from "../../core";

/** A stroke of an icon on its grid of 24 × 24; a full one is filled too. */
export interface TracoRq {
  d: string;
  cheio?: true;
}

export const LADO_RQ = 24;
export const TRACO_RQ = 2.2;

/** Line icons of the module's pages. */
export const SVG_RQ: Readonly<Record<string, readonly TracoRq[]>> = {
  painel: [
    { d: "M12 3a9 9 0 1 0 0 18a9 9 0 1 0 0-18z" },
    { d: "M12 6.2v.6M6.2 12h.6M17.2 12h.6M7.9 7.9l.4.4" },
    { d: "M12 12l3.6-3.6" },
    { d: "M11.4 11.4h1.2v1.2h-1.2z", cheio: true },
  ],
  inj: [
    { d: "M9.5 2h5v3h-5z", cheio: true },
    { d: "M8 6h8v6H8z" },
    { d: "M10 12l.8 4h2.4l.8-4" },
    { d: "M12 19v3M8.2 18.6l-2 2.6M15.8 18.6l2 2.6" },
  ],
  ign: [{ d: "M13.5 2L5 13.2h6L10 22l9-11.8h-6.2z" }],
  lam: [{ d: "M6.5 3H10l7.8 18M11.8 8.6L6.4 21" }],
  larg: [
    { d: "M5 2v20" },
    { d: "M5 3.5h15v10H5" },
    { d: "M6 4h4.4v4.2H6zM15 4h4v4.2h-4zM10.6 8.6h4.2v4.2h-4.2z", cheio: true },
  ],
  boost: [
    { d: "M10 6a7.5 7.5 0 1 0 7.5 7.5" },
    { d: "M10 10a3.5 3.5 0 1 0 3.5 3.5c0-1.4-1.6-2-2.6-1.2" },
    { d: "M10 6h11M18 3l3 3-3 3" },
  ],
  bicos: [{ d: "M6 9h3V7h7v2h2l2 3h2v6h-2l-2 2H9l-3-3z" }, { d: "M12.5 7V4M9.5 4h6M3 10v6M3 13h3" }],
  clima: [
    { d: "M8 4.4a2.4 2.4 0 0 1 4.8 0v9.4a4.4 4.4 0 1 1-4.8 0z" },
    { d: "M10.4 10v7" },
    { d: "M17 6h3.5M17 10.5h3.5" },
  ],
  assist: [{ d: "M9 2l1.7 5.3L16 9l-5.3 1.7L9 16l-1.7-5.3L2 9l5.3-1.7z" }, { d: "M14.5 14.5l6.5 6.5" }],
  dino: [{ d: "M3 3v18h18" }, { d: "M6.5 17l3.6-5 3.4 2.4L20 5.5" }],
  malha: [{ d: "M19.6 11.4A7.8 7.8 0 0 0 5.6 7.6M4.4 12.6a7.8 7.8 0 0 0 14 3.8" }, { d: "M5 3v5h5M19 21v-5h-5" }],
};

export const tracosRq = (k: string): readonly TracoRq[] => linha(SVG_RQ, k) ?? [];

/** The same strokes as markup, in one colour. */
export function svgRq(k: string, cor: string, lado = LADO_RQ): string {
  const tracos = tracosRq(k).map(({ d, cheio }) => `<path d="${d}"${cheio ? ` fill="${cor}"` : ""}/>`);
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${lado}" height="${lado}" viewBox="0 0 ${LADO_RQ} ${LADO_RQ}" ` +
    `fill="none" stroke="${cor}" stroke-width="${TRACO_RQ}" stroke-linecap="square" stroke-linejoin="miter">` +
    `${tracos.join("")}</svg>`
  );
}

/** Icon of a page in the colour of the text beside it; empty for a page without one. */
export const iconeRq = (k: string): HTMLElement =>
  el("i", { class: "ecu-ic", "aria-hidden": "true", html: tracosRq(k).length ? svgRq(k, "currentColor") : "" });
