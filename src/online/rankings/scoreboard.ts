/*
 * Keeps the account's race totals in one module variable and draws them in the profile. Drawing
 * shows the numbers at hand, or dashes, and schedules a request when they are over a minute old or
 * of another account; the answer redraws the account tab.
 */
import type { RespostaDe } from "../../contract";
import { fmt3 } from "../../core";
import { el, type Filho } from "../../platform";
import { ESTADO } from "../account/cloud-state";
import { chama } from "../account/connection";
import { bt } from "../window/pieces";
import { aba, redesenha } from "../window/window";
import { abreRachas } from "./modes";

type Placar = RespostaDe<"meu_placar">;

/** The account's races, and when they were last asked for, ms. */
let placar: { uid: string; em: number; d: Placar | null } | null = null;

const VELHO_MS = 60_000;

/** A race has just been won or lost. */
export function placarVelho(): void {
  // The numbers stay visible; just their age changes, so the next drawing asks again.
  if (placar) placar.em = Number.NEGATIVE_INFINITY;
}

export const esquecePlacar = (): void => void (placar = null);

async function carregarPlacar(): Promise<void> {
  const uid = ESTADO.usuario?.id;
  if (!uid) return;
  // The time is set before the request, so a second timer finds nothing due and a failure isn't
  // retried for a minute. Old numbers are carried over only within the same account.
  placar = { uid, em: performance.now(), d: placar?.uid === uid ? placar.d : null };
  const r = await chama("meu_placar", {});
  // An answer is dropped if the account changed or the scoreboard was forgotten while it was on
  // its way.
  if (!r.data || ESTADO.usuario?.id !== uid || !placar) return;
  placar.d = r.data;
  if (aba === "conta") redesenha();
}

const precisa = (): boolean => placar?.uid !== ESTADO.usuario?.id || performance.now() - placar!.em > VELHO_MS;

const numero = (nome: string, valor: Filho): HTMLElement =>
  el("div", { class: "caixa" }, el("small", { class: "mut" }, nome), el("b", { class: "num" }, valor));

/** The account's scoreboard in the profile. */
export function blocoDoPlacar(): Filho {
  if (precisa()) setTimeout(() => precisa() && void carregarPlacar());
  const d = placar?.d;
  return [
    el("h3", null, "Placar online"),
    el(
      "div",
      { class: "rk-placar" },
      numero("Vitórias", d?.vitorias ?? "—"),
      numero("Derrotas", d?.derrotas ?? "—"),
      numero("Rachas", d?.rachas ?? "—"),
      numero("Melhor", typeof d?.melhor_et === "number" ? `${fmt3(d.melhor_et)} s` : "—"),
    ),
    bt("Histórico e ranking de rachas", abreRachas),
  ];
}
