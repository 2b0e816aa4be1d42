/*
 * Draws the name tags of other drivers and finds the one that was pressed. Once per call, hud
 * takes the drivers without a place on the screen, sorts them by distance and stacks the nearest
 * at the left or right edge. Each tag drawn there is also pushed to the street's list of plates,
 * which toque searches later, so drawing has to come before a press can hit. The lowest position
 * of the stacks is measured from the page's controls and kept until the layout changes.
 */
import type { Race } from "../../core";
import { type Contexto, K } from "../../platform";
import { janelaDaCena, margensCanvas, naPagina, race } from "../../race";
import { largura, pxCaixa, pxLarg, pxNomeVivo, pxTextVivo, VH, VW } from "../../shell";
import { agora } from "./clock";
import { distancia } from "./distance";
import { abrePainel } from "./interface";
import { type EstadoRua, type Motorista, type Placa, NA_RUA } from "./state";

export const ALTURA = 16;
const FUNDO = "rgba(11, 10, 18, 0.82)";
const CLARO = "#f4f1e8";
const QUIETO = "#aaa3c0";
/** Tags on each side of the screen, and the lowest they stand, scene units. */
const NA_BORDA = 3;
const BASE = 196;

const textoDe = (p: Motorista): string => `${p.apelido} ${p.numero}`;
const falando = (p: Motorista): boolean => agora() < p.falou;

/**
 * The 12 covers the space around the text, and the further 14 the speech mark that placa draws at
 * the right end; the two must change together.
 */
export const larguraDaPlaca = (p: Motorista): number => largura(textoDe(p), 2) + 12 + (falando(p) ? 14 : 0);

function seta(g: Contexto, x: number, y: number, lado: "esq" | "dir"): void {
  // Five columns, 1, 3, 5, 7 and 9 high, make a triangle centred on y, with its tip at the outer
  // side.
  for (let i = 0; i < 5; i++) g.fillRect(lado === "esq" ? x + i : x + 4 - i, y - i, 1, 2 * i + 1);
}

/** Who this is, how far away and on which side when he can't be seen, and whether he speaks. */
export function placa(g: Contexto, { x, y, w, h }: Placa, p: Motorista, lado?: "esq" | "dir", longe = ""): void {
  pxCaixa(g, x, y, w, h, FUNDO, p.cor);
  g.fillStyle = p.cor;
  if (lado) seta(g, lado === "esq" ? x + 4 : x + w - 9, y + 8, lado);
  else g.fillRect(x, y, 3, h);
  // On the left side the text starts after the arrow; on the right side the arrow sits behind the
  // text, so the normal inset is enough.
  let cx = x + (lado === "esq" ? 13 : 6);
  for (const [texto, cor] of [
    [p.apelido, CLARO],
    [String(p.numero), p.cor],
  ] as const) {
    pxNomeVivo(g, texto, cx, y + 3, cor, 2);
    cx += largura(`${texto} `, 2);
  }
  if (longe) pxTextVivo(g, longe, cx, y + 3, QUIETO, 2);
  // Tags at the edge never show the speech mark, since their width keeps no room for it.
  if (lado || !falando(p)) return;
  g.fillStyle = CLARO;
  g.fillRect(x + w - 14, y + 4, 9, 6);
  g.fillRect(x + w - 12, y + 10, 2, 2);
}

// ── at the screen's edges ──

let medidos: { chave: string; esq: number; dir: number } | null = null;

/** How low the tags may stand on either side: above thumbs and keys, scene units. */
function limitesBorda(): { esq: number; dir: number } {
  const { w, h, e, y0 } = janelaDaCena();
  const toque = naPagina(".toque");
  const rodape = naPagina("#rodape-c");
  // The page is measured again only when one of these values changes, which spares a layout query
  // on every frame.
  const chave = [w, h, toque?.dataset["tam"], !!rodape].join(":");
  if (medidos?.chave === chave) return medidos;
  const lados = { esq: BASE, dir: BASE };
  for (const filho of [...(toque?.children ?? []), ...(rodape ? [rodape] : [])]) {
    const r = filho.getBoundingClientRect();
    // A hidden control has no height and must not push the tags up.
    if (!r.height) continue;
    const lado = r.left + r.width / 2 < w / 2 ? "esq" : "dir";
    // Turns page pixels into scene units and leaves a gap of 4. With a top of 380, y0 of 20 and e
    // of 2 the limit is 180 - 4 = 176, which replaces the 196 of BASE.
    lados[lado] = Math.min(lados[lado], Math.floor((r.top - y0) / e) - 4);
  }
  medidos = { chave, ...lados };
  return medidos;
}

function naBorda(g: Contexto, st: EstadoRua, lado: "esq" | "dir", fora: readonly Motorista[]): void {
  const limite = limitesBorda()[lado];
  const { l, r } = margensCanvas();
  fora.slice(0, NA_BORDA).forEach((p, i) => {
    // With five drivers on one side three tags are drawn, and the third ends in +2.
    const mais = i === NA_BORDA - 1 && fora.length > NA_BORDA ? ` +${fora.length - NA_BORDA}` : "";
    const longe = `${Math.round(Math.abs(distancia(st, p)!))} M${mais}`;
    const w = pxLarg(`${textoDe(p)} ${longe}`, 2) + 20;
    const x = lado === "esq" ? l : VW - r - w;
    // The stack grows upwards, nearest driver lowest: from a limit of 196 the tops are at 178, 160
    // and 142.
    const caixa = { x, y: limite - 18 * (i + 1), w, h: ALTURA, id: p.id };
    placa(g, caixa, p, lado, longe);
    st.placas.push(caixa);
  });
}

/** Over the instruments: who is too far ahead or behind to be seen. */
export function hud(R: Race, g: Contexto): void {
  const { st } = NA_RUA;
  if (!st || st.R !== R || R.fase === "fim" || !st.pilotos.size) return;
  // Drivers without a known distance are dropped here, which is what the non-null assertions
  // further down rely on.
  const fora = [...st.pilotos.values()]
    .filter((p) => !p.tela && distancia(st, p) !== null)
    .sort((a, b) => Math.abs(distancia(st, a)!) - Math.abs(distancia(st, b)!));
  if (!fora.length) return;
  g.save();
  g.setTransform(K, 0, 0, K, 0, 0);
  const atras = (p: Motorista): boolean => distancia(st, p)! < 0;
  naBorda(g, st, "esq", fora.filter(atras));
  naBorda(
    g,
    st,
    "dir",
    fora.filter((p) => !atras(p)),
  );
  g.restore();
}

/** A press on a tag opens the panel on its driver; true when it hit one. */
export function toque({ clientX, clientY }: { clientX: number; clientY: number }): boolean {
  const { st } = NA_RUA;
  if (!st || race !== st.R) return false;
  const { e, x0, y0 } = janelaDaCena();
  const [x, y] = [(clientX - x0) / e, (clientY - y0) / e];
  // The tag's area is widened by 4 units sideways and 6 up and down, to make it easier to hit; the
  // first match in the list wins.
  const alvo = st.placas.find((p) => x >= p.x - 4 && x <= p.x + p.w + 4 && y >= p.y - 6 && y <= p.y + p.h + 6);
  if (!alvo || y > VH) return false;
  NA_RUA.foco = alvo.id;
  abrePainel();
  return true;
}
