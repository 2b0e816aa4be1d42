import type { Contexto } from "../../platform";
import { ganchos, S } from "../../core";
import { img, pxDisco, pxText, ready } from "../../shell";
import { brilhoEm, caixaHD, pxR } from "../art";
import { sprCaixaPeca, sprTrofeu } from "./props";

// What follows the save or the clock, drawn over the garage's background in every frame. `t` in ms.

/** The computer shows the shop that it is used for. */
export function telaDoComputador(g: Contexto, t: number, noite: boolean): void {
  const brilho = 0.75 + 0.25 * Math.sin(t / 400);
  pxR(g, 112, 123, 36, 25, "#0d1a2a");
  pxR(g, 112, 123, 36, 25, `rgba(70,160,255,${(0.28 * brilho).toFixed(2)})`);
  pxText(g, "PECA", 130, 125, "#ffb27a", 1, "center");
  pxText(g, "FACIL", 130, 132, "#ffb27a", 1, "center");
  pxR(g, 116, 140, 28, 2.5, "#ff8c00");
  pxR(g, 116, 144, 18, 1, "#9fd0ff");
  for (let y = 123; y <= 147; y++) pxR(g, 112, y, 36, 0.5, "rgba(255,255,255,.08)");
  if (noite) brilhoEm(g, 130, 136, "#5aa0ff", 34, 0.35);
}

const DE_CORRIDA = ["evento", "camp", "passada", "tempo"];

/** Some mission waits for a race. */
const faltaCorrida = (): boolean =>
  !!S &&
  !!ganchos.ativas?.().some(({ id, obj }) => {
    const feitos = S.mis[id]?.obj;
    return obj.some((o, i) => !feitos?.[i] && DE_CORRIDA.includes(o.tipo));
  });

/** Today's cell, and a red dot while a race waits. */
export function marcasNoCalendario(g: Contexto): void {
  const dia = S ? S.dia % 20 : 3;
  pxR(g, 205.5 + 6.5 * (dia % 5), 85.5 + 6.5 * Math.floor(dia / 5), 6, 6, "#ff8c00");
  if (faltaCorrida() || ganchos.agendaHoje?.()) pxDisco(g, 238, 72, 3, "#ff0000");
}

const MAX_TROFEUS = 5;

/** One for each story championship and for the festival, and one for every five wins. */
export function quantosTrofeus(): number {
  if (!S) return 0;
  const titulos = Object.keys(S.flags).filter((f) => f.startsWith("camp_")).length;
  const vitorias = Math.floor((S.stats.vitorias || 0) / 5);
  return Math.min(MAX_TROFEUS, titulos + (S.flags["zerou"] ? 1 : 0) + vitorias);
}

export function trofeusNaPrateleira(g: Contexto, noite: boolean): void {
  for (let i = 0; i < quantosTrofeus(); i++) g.drawImage(sprTrofeu(i, noite), 256 + 17 * i, 100, 16, 21);
}

/** Hangs there as long as the pass runs. */
export function placaVip(g: Contexto): void {
  if (!S?.vip || !ganchos.vipAtivo?.()) return;
  const placa = img("assets/v2/loja/b_placa.png");
  if (ready(placa)) g.drawImage(placa, 345, 84, 16, 16);
}

const GANCHOS_POR_FILA = 4;

/** A key for every car: more than one row full, they hang shorter, in two rows. */
export function chavesDosCarros(g: Contexto, noite: boolean): void {
  const chaves = S ? S.owned.length : 1;
  const duas = chaves > GANCHOS_POR_FILA;
  for (let i = 0; i < (duas ? 2 : 1) * GANCHOS_POR_FILA; i++) {
    const x = 351 + 6 * (i % GANCHOS_POR_FILA);
    const y = duas ? 127 + 10 * Math.floor(i / GANCHOS_POR_FILA) : 128;
    pxR(g, x + 1, y, 1, 2, "#c9ced6");
    if (i >= chaves) continue;
    caixaHD(g, x, y + 2, 3, duas ? 4 : 8, noite ? "#92815e" : "#e0b02a");
    caixaHD(g, x - 0.5, duas ? y + 5 : 137, 4, duas ? 4 : 6, "#2a2a30");
  }
}

const MAX_CAIXAS = 6;

/** Parts in stock stand by the desk, three on the floor and three on them. */
export function caixasDoEstoque(g: Contexto, noite: boolean): void {
  const n = Math.min(MAX_CAIXAS, S ? S.estoque.length : 0);
  for (let i = 0; i < n; i++) {
    g.drawImage(sprCaixaPeca(i % 3, noite), 155 + 14 * (i % 3), 184 - 12 * Math.floor(i / 3), 15, 15);
  }
}

/** Bar meter on the laptop. */
export function telaDoNotebook(g: Contexto, t: number): void {
  pxR(g, 506, 152, 30, 16, "#05080c");
  for (let i = 0; i < 7; i++) {
    const h = 3 + ((7 * i + Math.floor(t / 500)) % 9);
    pxR(g, 509 + 3.5 * i, 166 - h, 2, h, i < 4 ? "#39ff14" : "#ff8c00");
  }
}
