import type { MensagemDeCorrida } from "../../contract";
import { arredonda } from "../../core";
import type { EstadoSala } from "../group/state";
import { agora, redesenha } from "../group/world";
import { resultadoDe } from "../live/results";
import { verificaTV } from "./decide";
import { faixaNova, novaTV, semPassada } from "./open";
import type { CorridaNaTV, Faixa } from "./state";

type Da<K extends MensagemDeCorrida["k"]> = Extract<MensagemDeCorrida, { k: K }>;

const KS_TV: readonly MensagemDeCorrida["k"][] = [
  "pista",
  "alinhado",
  "largada",
  "pos",
  "parcial",
  "fim",
  "sair",
  "rfora",
];
/** These show a race that nobody announced here. */
const ABREM: readonly MensagemDeCorrida["k"][] = ["pista", "pos", "parcial", "fim"];
const CABEM = { duelo: 2, solo: 1, rodada: 8 } as const;
/** End of the strip, and as far as a car may be, m. */
export const FIM_M = 201.17;
const LONGE = { de: -30, ate: 700 };

const entre = (v: unknown, de: number, ate: number): number | null =>
  typeof v === "number" && v >= de && v <= ate ? arredonda(v, 3) : null;

function tipoDe({ pista }: EstadoSala, d: string): CorridaNaTV["tipo"] {
  if (d.startsWith("R")) return "rodada";
  return pista && !pista.b && d === `F${pista.r}` ? "solo" : "duelo";
}

/** A racer whose phone slept may tell of a run that was decided long ago. */
const abre = (st: EstadoSala, d: string, m: MensagemDeCorrida): CorridaNaTV | undefined =>
  ABREM.includes(m.k) && "r" in m && !st.contados.has(`${d}:${m.r}`)
    ? novaTV(st, { d, tipo: tipoDe(st, d), r: m.r, quem: [] })
    : undefined;

/** The next run of a best of three. */
function novaPassada(st: EstadoSala, tv: CorridaNaTV, r: number): void {
  Object.assign(tv, { r, resultado: null, em: agora(st), saiuDaTela: false });
  for (const f of tv.faixas.values()) Object.assign(f, semPassada());
  redesenha(st);
}

function faixaDe(st: EstadoSala, tv: CorridaNaTV, id: string): Faixa | undefined {
  const achada = tv.faixas.get(id);
  if (achada || tv.faixas.size >= CABEM[tv.tipo]) return achada;
  const nova = faixaNova(st, id);
  tv.faixas.set(id, nova);
  redesenha(st);
  return nova;
}

function parcial(f: Faixa, m: Da<"parcial">): void {
  if (m.queimou) f.queimou = true;
  if (m.rt !== undefined) f.rt = entre(m.rt, -1, 5);
  if (m.t60 !== undefined) f.t60 = entre(m.t60, 0.5, 10);
}

/** The result of a run: only the first one counts. */
function fim(st: EstadoSala, tv: CorridaNaTV, f: Faixa, m: Parameters<typeof resultadoDe>[0]): void {
  if (f.fim) return;
  const r = resultadoDe(m);
  f.fim = r;
  f.rt = r.rt ?? f.rt;
  f.t60 = r.t60 ?? f.t60;
  f.et = r.et;
  f.queimou ||= r.queimou;
  if (r.et !== null) f.x = FIM_M;
  verificaTV(st, tv);
  redesenha(st);
}

function sair(st: EstadoSala, tv: CorridaNaTV, m: Da<"sair">): void {
  const f = tv.faixas.get(m.de);
  // Who leaves right after the finish takes the result along, in case it got lost.
  if (f && m.fim && m.fim.r === tv.r) fim(st, tv, f, m.fim);
  tv.sairam.add(m.de);
  if (f && !f.fim) {
    f.saiu = true;
    verificaTV(st, tv);
  }
  if (tv.tipo === "duelo" && tv.sairam.size >= 2) tv.encerrada = true;
  redesenha(st);
}

/** A heat starts with these. */
function largam(st: EstadoSala, tv: CorridaNaTV, quem: readonly string[]): void {
  for (const id of quem) if (id !== st.eu) faixaDe(st, tv, id);
  for (const f of tv.faixas.values()) f.fora = !quem.includes(f.id);
  tv.completa = true;
}

function mostra(st: EstadoSala, tv: CorridaNaTV, f: Faixa, m: MensagemDeCorrida): void {
  if (m.k === "fim") fim(st, tv, f, m);
  else if (m.k === "rfora") {
    f.fora = true;
    verificaTV(st, tv);
    redesenha(st);
  } else if (m.k === "largada" && m.quem) {
    largam(st, tv, m.quem);
    redesenha(st);
  } else {
    if (m.k === "pos") f.x = entre(m.x, LONGE.de, LONGE.ate) ?? f.x;
    else if (m.k === "parcial") parcial(f, m);
    st.mundo.moveFaixa(tv, f);
  }
}

/** A message of a race that the player isn't in. */
export function recebeNaTV(st: EstadoSala, m: MensagemDeCorrida): void {
  const { d } = m;
  if (!d || !KS_TV.includes(m.k) || st.minhas.has(d)) return;
  const tv = st.tvs.get(d) ?? abre(st, d, m);
  if (!tv || tv.encerrada) return;
  if (m.k === "sair") {
    sair(st, tv, m);
    return;
  }
  if ("r" in m && m.r !== tv.r) {
    if (m.r < tv.r) return;
    novaPassada(st, tv, m.r);
  }
  const f = faixaDe(st, tv, m.de);
  if (!f) return;
  tv.ultimo = agora(st);
  mostra(st, tv, f, m);
}
