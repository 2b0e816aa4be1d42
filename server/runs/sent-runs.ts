import { RECUSAS } from "../../src/contract/checks.ts";
import type { NomeDeProcedimento } from "../../src/contract/index.ts";
import type { Limites } from "../accounts/limits.ts";
import { Recusa } from "../accounts/refusals.ts";
import { type Banco, ErroDoBanco, type Json, type Quem } from "../banco/banco.ts";
import type { Fiscal } from "./again.ts";
import type { CorridaComEntradas } from "./inputs.ts";
import type { Corrida } from "./run-check.ts";

type Args = Record<string, Json>;
type Conta = Quem & { papel: "conta" };
type Enviada = Corrida & Partial<CorridaComEntradas>;

/** Who publishes a run waits no longer for it to be driven again: the week's podiums ask for that anyway. ms. */
const PUBLICA = 8_000;

interface Mesa {
  banco: Banco;
  limites: Limites;
  fiscal: Fiscal;
}

const recusa = (motivo: keyof typeof RECUSAS) => new ErroDoBanco("P0001", RECUSAS[motivo]);

async function gasta({ limites }: Mesa, qual: "corridas" | "refeitas", conta: string): Promise<void> {
  if (!(await limites.gasta(qual, conta))) throw new Recusa(429, { code: "P0001", message: RECUSAS.tentativas });
}

/** A run with its trace; a championship also hears of those that ended before the line. */
export const temFantasma = (passada: Json | undefined): boolean =>
  typeof passada === "object" && passada !== null && "fantasma" in passada;

/** The run as the server drove it, for the database to keep. */
const com = (args: Args, r: object): Args => ({ ...args, p_passada: { ...(args.p_passada as object), ...r } });

/** In a championship a run counts at once: before that it is driven again, for those who take part. */
async function noCampeonato(m: Mesa, quem: Conta, nome: NomeDeProcedimento, args: Args, c: Enviada): Promise<Args> {
  const { p_edicao = null, p_confronto = null } = args;
  await m.banco.chama(quem, "camp_pode_correr", { p_edicao, p_confronto });
  if (!c.entradas) throw recusa("campPedeAtualizar");
  await gasta(m, "refeitas", quem.conta);
  const vistoria = nome === "camp_tomada";
  const r = await m.fiscal.refaz({ ...c, vistoria } as CorridaComEntradas, { fila: "campeonato", conta: quem.conta });
  if (!r) throw recusa("tracoNaoConfere");
  return com(args, r);
}

/** The ranking also keeps runs of older games, and of such that drive otherwise; they win no prize. */
async function noRanking({ fiscal }: Mesa, quem: Conta, args: Args, c: Enviada): Promise<Args> {
  if (!c.entradas) return args;
  const pedido = { fila: "ranking", conta: quem.conta, espera: PUBLICA } as const;
  const r = await fiscal.refaz({ ...c, vistoria: true } as CorridaComEntradas, pedido).catch(() => undefined);
  return r === undefined ? args : com(args, { ...r, confere: !!r });
}

/**
 * Runs for rankings and championships have to be such as the game's own physics allows. What comes back is what the
 * database gets: the ghost is the one that the server drove.
 */
export async function confereEnviada(m: Mesa, quem: Conta, nome: NomeDeProcedimento, args: Args): Promise<Args> {
  const c = args.p_passada as unknown as Enviada;
  await gasta(m, "corridas", quem.conta);
  const { confereCorrida } = await import("./run-check.ts");
  const motivo = confereCorrida(c);
  if (motivo) throw recusa(motivo);
  return nome === "passada_publica" ? noRanking(m, quem, args, c) : noCampeonato(m, quem, nome, args, c);
}
