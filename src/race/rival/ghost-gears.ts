import { arredonda, type Build, type Race } from "../../core";
import type { TraceRow } from "../../sim";
import type { LinhaLog } from "../types";

/** Gear changes of a published run: [time in s, gear]. */
export type MarchasDoFantasma = [t: number, g: number][];

/** What the published runs of the online area carry for the driver. */
export interface FantasmaOnline {
  g?: MarchasDoFantasma;
}

const MAXIMO = 16;
const ATE = 120;

const ehMarcha = (g: unknown): g is number => Number.isInteger(g) && (g as number) >= 1 && (g as number) <= 9;

export function marchasDoLog(log: readonly Pick<LinhaLog, "t" | "g">[]): MarchasDoFantasma {
  const marchas: MarchasDoFantasma = [];
  for (const { t, g } of log) {
    if (!ehMarcha(g) || !Number.isFinite(t) || g === marchas.at(-1)?.[1]) continue;
    marchas.push([marchas.length ? arredonda(Math.max(0, t), 2) : 0, g]);
    if (marchas.length === MAXIMO) break;
  }
  return marchas;
}

/** Whether a list from outside is one that `marchasDoLog` could have made. */
export function marchasValidas(G: unknown): G is MarchasDoFantasma {
  if (!Array.isArray(G) || !G.length || G.length > MAXIMO) return false;
  return G.every((par: unknown, i) => {
    if (!Array.isArray(par) || par.length !== 2) return false;
    const [t, g] = par as [unknown, unknown];
    if (typeof t !== "number" || !(t >= 0 && t < ATE) || arredonda(t, 2) !== t || !ehMarcha(g)) return false;
    return i === 0 ? t === 0 : g !== (G[i - 1] as unknown[])[1];
  });
}

/** The gear at a time of the run. */
export function marchaNoTempo(G: MarchasDoFantasma, t: number): number {
  let marcha = G[0][1];
  for (const [quando, g] of G) if (quando <= t) marcha = g;
  return marcha;
}

/** The online area's maker and reader of published runs. */
export interface FantasmasDoOnline {
  tracoDaPassada?(R: Race): FantasmaOnline | null;
  tracoRival?(f: FantasmaOnline, carro: string, b: Build): TraceRow[] | null;
  _pilotoFantasma?: boolean;
}

/** Published runs learn the gears, so that their drivers shift where the recorded one did; once. */
export function pilotoNoFantasma(O: FantasmasDoOnline | null | undefined): boolean {
  const { tracoDaPassada, tracoRival } = O ?? {};
  if (!O || !tracoDaPassada || !tracoRival || O._pilotoFantasma) return false;
  O._pilotoFantasma = true;
  O.tracoDaPassada = (R) => {
    const f = tracoDaPassada.call(O, R);
    const g = marchasDoLog(R.log);
    if (f && g.length) f.g = g;
    return f;
  };
  O.tracoRival = (f, carro, b) => {
    const tr = tracoRival.call(O, f, carro, b);
    if (tr && marchasValidas(f.g)) for (const linha of tr) linha[12] = marchaNoTempo(f.g, linha[0]);
    return tr;
  };
  return true;
}
