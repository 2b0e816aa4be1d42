/*
 * Adds the control for boost pressure: a pulley for small belt-driven compressors, a wastegate
 * screw for turbos. Both work on the tune's `parafuso`, each step being 0.1 bar on top of the
 * spring, and `e.turbo.mec` decides between them, so an engine gets at most one.
 */
import { escalaParafuso } from "../../../sim";
import { fmt1, fmt2, contado } from "../../../core";
import { nota } from "../../panels/notice";
import { fichaAtualiza } from "../window-state";
import { type AcertoOf, ajuste } from "./setting";

/** Pulley of a small belt-driven compressor. */
export function acertoCompressor(c: AcertoOf): void {
  const { e, add } = c;
  if (!e.turbo?.mec || e.turbo.grande) return;
  const centrifugo = e.turbo.tipo === "centr";
  // With a spring of 0.5 bar, three steps read 0.8 bar; step 0 is the spring alone.
  const bar = (v: number): string => `${fmt2(e.spring + 0.1 * v)} bar`;
  add(
    ajuste(
      c,
      "Polia do compressor",
      `${e.turbo.tipo === "blower" ? "Blower" : "Centrífugo"}: ${bar(0)} com a polia de série${centrifugo ? " (no limite do motor)" : ""}. Cada passo é uma polia menor no compressor: gira mais rápido e sopra 0,1 bar a mais.`,
      "parafuso",
      {
        ...escalaParafuso(e),
        fmt: (v) => `${v ? contado(v, "passo") : "série"} · ${bar(v)}`,
        // Looks `fichaAtualiza` up at each change, as it can be unset.
        mudou: () => fichaAtualiza?.(),
      },
    ),
  );
}

/** Screw of the wastegate. */
export function acertoWastegate(c: AcertoOf): void {
  const { e, add } = c;
  if (!e.turbo) return;
  if (e.turbo.mec) {
    add(nota("Compressor por correia não usa wastegate: a pressão vem da polia (em Turbo ou compressor)."));
    return;
  }
  add(
    ajuste(c, "Parafuso da wastegate", `Mola de ${fmt1(e.spring)} bar. Cada volta soma 0,1 bar.`, "parafuso", {
      ...escalaParafuso(e),
      fmt: (v) => `${contado(v, "volta")} · ${fmt1(e.spring + 0.1 * v)} bar`,
      mudou: () => fichaAtualiza?.(),
    }),
  );
}
