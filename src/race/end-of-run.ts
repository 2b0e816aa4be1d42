import { renderUI } from "../shell";
import { soltaTeclas } from "./input";
import { race } from "./state";

/** Settles a finished run and shows its result. */
export function fimDaPassada(): void {
  if (!race) return;
  race.fase = "fim";
  soltaTeclas();
  renderUI();
}
