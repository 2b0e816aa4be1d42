/*
 * Keeps the player's own team in EQ and reads it again from the server about once a minute.
 * `carregar` decides whether to ask and sorts the outcome, `aplicaMinha` checks the answer and
 * stores it, and `membrosDe` cleans the member rows. The tag of each member goes to the shared tag
 * store along the way. `EQ.uid` must be set before `aplicaMinha` runs, as an answer without a team
 * clears the tag of that account.
 */
import { CARS } from "../../catalogue";
import { MEMBROS_EQUIPE, type RespostaDe } from "../../contract";
import { linha, modeloDe } from "../../core";
import { ESTADO } from "../account/cloud-state";
import { chama, semFuncao } from "../account/connection";
import { limpaApelido, limpaNumero } from "../account/typed-texts";
import { ehConta, etValido } from "../window/drivers-times";
import { Insistencia } from "../window/retry";
import { redesenha } from "../window/window";
import { type Equipe, limpa } from "./chip";
import { guarda } from "./tags";
import { fechaCanal } from "./team-channel";

type Linhas = RespostaDe<"criar_equipe">["membros"];

export interface Membro {
  id: string;
  apelido: string;
  numero: number;
  capitao: boolean;
  /** Best published time on the 201 m of the track, with its car and class. */
  et: number | null;
  carro: string | null;
  categoria: string | null;
}

export interface MinhaEquipe {
  equipe: Equipe & { capitao: string | null; codigo: string | null };
  membros: Membro[];
}

export const EQ = {
  minha: null as MinhaEquipe | null,
  /** The account that `minha` belongs to. */
  uid: null as string | null,
  carregando: false,
  /** The last answer, ms. */
  em: Number.NEGATIVE_INFINITY,
  erro: "",
  /** This server is older than the teams. */
  semServidor: false,
  editando: false,
  insiste: new Insistencia(),
};

const VELHA_MS = 60_000;

/**
 * Rows without a valid account id are filtered out before the cut, so they take no place in the
 * limit.
 */
export function membrosDe(linhas: Linhas, capitao: string | null): Membro[] {
  return linhas
    .filter((l) => ehConta(l.user_id))
    .slice(0, MEMBROS_EQUIPE)
    .map((l) => ({
      id: l.user_id,
      apelido: limpaApelido(l.apelido),
      numero: limpaNumero(l.numero),
      capitao: l.user_id === capitao || l.capitao === true,
      et: etValido(l.et),
      carro: l.carro && linha(CARS, modeloDe(l.carro)) ? l.carro : null,
      categoria: l.categoria?.slice(0, 8) ?? null,
    }));
}

/** Takes the own team as the server tells it; null: there is none. */
export function aplicaMinha(r: RespostaDe<"minha_equipe">): void {
  const eq = limpa(r?.equipe);
  if (!r || !eq) {
    EQ.minha = null;
    EQ.editando = false;
    if (EQ.uid) guarda(EQ.uid, null);
    fechaCanal();
    return;
  }
  // A captain or code of the wrong form becomes null, while the team itself still counts.
  const capitao = ehConta(r.equipe.capitao) ? r.equipe.capitao : null;
  const codigo = /^[A-Z0-9]{6}$/.test(r.equipe.codigo) ? r.equipe.codigo : null;
  const membros = membrosDe(r.membros, capitao);
  EQ.minha = { equipe: { ...eq, capitao, codigo }, membros };
  for (const m of membros) guarda(m.id, eq);
}

/** Reads the own team, once a minute unless it is asked for. */
export async function carregar(forcar = false): Promise<void> {
  const conta = ESTADO.usuario?.id;
  if (!conta || EQ.carregando) return;
  const agora = performance.now();
  // An unforced read needs data that is of another account or at least 60 s old, and also leave
  // from `insiste`. A failure doesn't renew `em`, so for old data `insiste` alone then sets the
  // pace.
  if (!forcar && ((EQ.uid === conta && agora - EQ.em < VELHA_MS) || !EQ.insiste.pode(agora))) return;
  EQ.carregando = true;
  const r = await chama("minha_equipe", {});
  EQ.carregando = false;
  // The flag is already down here, so the new account can load although this answer is thrown
  // away.
  if (ESTADO.usuario?.id !== conta) return;
  EQ.insiste.anota(r.erro === undefined);
  // `em` stays out of the snapshot: it changes with each success and would redraw the window every
  // minute for nothing.
  const antes = JSON.stringify([EQ.uid, EQ.minha, EQ.erro, EQ.semServidor]);
  EQ.uid = conta;
  if (semFuncao(r)) EQ.semServidor = true;
  if (r.erro === undefined) {
    EQ.em = performance.now();
    EQ.erro = "";
    aplicaMinha(r.data);
  } else EQ.erro = EQ.semServidor ? "" : r.erro;
  if (antes !== JSON.stringify([EQ.uid, EQ.minha, EQ.erro, EQ.semServidor])) redesenha();
}

/** Another account, or none. The tags of others stay. */
export function esqueceMinha(): void {
  Object.assign(EQ, { minha: null, uid: null, em: Number.NEGATIVE_INFINITY, erro: "", editando: false });
  EQ.insiste.zera();
  fechaCanal();
}
