import { CORRIDAS } from "../../rules";
import { preparaTermo } from "../../powertrain";
import { impedeCorrer } from "../../workshop";
import { salvar, arPneu, setArPneu } from "../../save";
import { corridaAberta, poeLocal, irModo, modo, toast } from "../../shell";
import { type Corrida, extensivel, ganchos, type Save, S } from "../../core";
import { LEN, LEN402 } from "../../sim";
import { geloDoDia } from "./day-ice";
import { soltaTeclas, TPS } from "../input";
import { prepararCorrida } from "./prepare";
import { poeCorrida } from "../state";

declare module "../../core/records" {
  interface Save {
    /** Stake of a race that stands in its lobby. */
    naMesa?: number;
  }
}

/** Length of the run, m. The street always runs the eighth mile. */
export const distDe = (c: Corrida | null): number => (c?.dist === 402 && c.local !== "rua" ? LEN402 : LEN);

/** Places a stake on a race, giving an earlier one back first; returns what is held now. */
export function apostaDaCorrida(c: Corrida | null, valor: number): number {
  if (!c) return 0;
  S.money += c.aposta ?? 0;
  const pedida = Number.isFinite(valor) ? Math.round(valor) : 0;
  c.aposta = Math.max(0, Math.min(pedida, S.money));
  S.money -= c.aposta;
  S.naMesa = c.aposta;
  return c.aposta;
}

/** The race leaves its lobby: from here on the stake is at risk, whatever becomes of the page. */
export function valeAposta(): void {
  if (!S.naMesa) return;
  delete S.naMesa;
  salvar();
}

/** The page was closed in the lobby, and the race is gone: its stake goes back. */
export function devolveDaMesa(s: Save): void {
  if (Number.isFinite(s.naMesa)) s.money += Math.max(0, s.naMesa!);
  delete s.naMesa;
}

/** Gives the stake back. */
export const devolveAposta = (c: Corrida | null): number => apostaDaCorrida(c, 0);

/** The stake that a scene left for the next race; races that hold none drop it. */
function cobraAposta(c: Corrida): void {
  const pendente = S.vars["aposta"];
  const semAposta = CORRIDAS[c.tipo].treino || c.etapa || c.serie;
  if (!semAposta && !c.aposta && typeof pendente === "number") apostaDaCorrida(c, pendente);
  S.vars["aposta"] = 0;
}

/** The way to the track, and what the car gets there before its first run of the day. */
function preparaDia(c: Corrida): void {
  const aula = !!c.aula;
  poeLocal(c.local === "rua" ? "rua" : "autodromo");
  if (c.local === "pista") ganchos.viagemDoDia?.("pista", { aula });
  if (!aula) geloDoDia();
  if (arPneu(S.cur) > 0) setArPneu(S.cur, 0);
  if (!aula) preparaTermo(S.cur);
}

/** Opens a race in its lobby. One that stands already goes on: this one comes late. */
export const abrirCorrida = extensivel((c: Corrida): void => {
  if (corridaAberta()) return;
  const motivo = impedeCorrer(S.cur);
  if (motivo) {
    S.vars["aposta"] = 0;
    toast(motivo, "pe");
    if (modo === "cena") irModo("hub");
    return;
  }
  cobraAposta(c);
  preparaDia(c);
  poeCorrida(c);
  TPS.limite = 1;
  soltaTeclas();
  prepararCorrida("lobby");
  irModo("corrida");
});
