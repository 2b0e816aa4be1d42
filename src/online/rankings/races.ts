import type { RespostaDe } from "../../contract";
import { ESTADO } from "../account/cloud-state";
import { chama } from "../account/connection";
import { aba, redesenha } from "../window/window";

/** One of the player's races; a heat of a room has no `oponente`, but drivers and a place. */
export type RachaFeito = RespostaDe<"meus_rachas">[number];

/** The week's ranking of races won, and the player's last ones. */
export const RR = {
  dados: null as RespostaDe<"ranking_rachas"> | null,
  /** Null while it hasn't come, or couldn't. */
  hist: null as RachaFeito[] | null,
  erro: "",
  carregando: false,
  em: Number.NEGATIVE_INFINITY,
  /** Whose it is; "" of nobody. */
  uid: "",
};

const VELHO_MS = 60_000;

const contaDeAgora = (): string => ESTADO.usuario?.id ?? "";

export function precisaCarregarRachas(): boolean {
  if (RR.carregando) return false;
  return RR.uid !== contaDeAgora() || performance.now() - RR.em > VELHO_MS;
}

/** The next drawing asks again. */
export const rachasVelhos = (): void => void (RR.em = Number.NEGATIVE_INFINITY);

export function esqueceRachas(): void {
  rachasVelhos();
  Object.assign(RR, { dados: null, hist: null, erro: "" });
}

export async function carregarRachas(): Promise<void> {
  const uid = contaDeAgora();
  if (RR.uid !== uid) esqueceRachas();
  Object.assign(RR, { uid, carregando: true, erro: "" });
  const [ranking, hist] = await Promise.all([
    chama("ranking_rachas", { p_dias: 7, p_limite: 20 }),
    uid ? chama("meus_rachas", { p_limite: 10 }) : null,
  ]);
  RR.carregando = false;
  if (contaDeAgora() !== uid) {
    if (aba === "ranking") redesenha();
    return;
  }
  RR.em = performance.now();
  // Rows that are there stay when a later request fails.
  if (ranking.data) RR.dados = ranking.data;
  else if (!RR.dados) RR.erro = ranking.erro ?? "";
  if (hist) RR.hist = hist.data ?? null;
  if (aba === "ranking") redesenha();
}
