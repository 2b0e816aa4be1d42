import { el } from "../../platform/canvas/elements";

/** How bad a condition of 0 to 100 is. */
export const tomCond = (v: number): "pe" | "al" | "ok" => (v < 35 ? "pe" : v < 65 ? "al" : "ok");

/** A condition as a small bar. */
export const barraCond = (v: number): HTMLElement =>
  el(
    "div",
    { class: `barra ${tomCond(v)}`, style: { width: "4.5rem" }, title: `${Math.round(v)}%` },
    el("i", { style: { width: `${v}%` } }),
  );
