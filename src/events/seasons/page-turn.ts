import { $ } from "../../platform";
import { refresh } from "../../shell";
import { type AbaGc, poeAbaGc } from "./tabs";

/** A page begins at its top, or where something is to do. */
export function mostraOQueVem(): void {
  const corpo = $(".gcj > .jan-corpo");
  if (!corpo) return;
  corpo.scrollTop = 0;
  $(".vem", corpo)?.scrollIntoView({ block: "nearest", inline: "nearest" });
}

/** Turns the open window to a page. */
export function vaiPara(aba: AbaGc): void {
  poeAbaGc(aba);
  refresh();
  mostraOQueVem();
}
