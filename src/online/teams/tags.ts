import { ESTADO } from "../account/cloud-state";
import { chama, semFuncao } from "../account/connection";
import { ehConta } from "../window/drivers-times";
import { redesenha } from "../window/window";
import { type Equipe, limpa, tag } from "./chip";
import { EQ } from "./own-team";

/** Teams by account; `eq` null: it has none. */
const siglas = new Map<string, { eq: Equipe | null; em: number }>();

const TTL_SIGLA = 180_000;
/** A failed look-up is made again after this, ms. */
const FALHOU_MS = 20_000;
const LOTE = 200;
const JUNTA_MS = 60;

const fila = new Set<string>();
/** The next look-up is on its way. */
let juntando = false;

export function guarda(conta: unknown, equipe: unknown): void {
  if (ehConta(conta)) siglas.set(conta.toLowerCase(), { eq: limpa(equipe), em: performance.now() });
}

/** The team as far as it is known: nobody is asked. */
export const equipeDe = (conta: string): Equipe | null => siglas.get(conta.toLowerCase())?.eq ?? null;

function pede(conta: string): void {
  if (EQ.semServidor) return;
  fila.add(conta);
  agenda();
}

function agenda(): void {
  if (juntando) return;
  juntando = true;
  setTimeout(() => void procura(), JUNTA_MS);
}

async function procura(): Promise<void> {
  juntando = false;
  const ids = [...fila].slice(0, LOTE);
  for (const id of ids) fila.delete(id);
  if (!ids.length || !ESTADO.cliente) return;
  const r = await chama("equipes_de", { p_users: ids });
  if (!r.data) {
    if (semFuncao(r)) EQ.semServidor = true;
    for (const id of ids) siglas.set(id, { eq: null, em: performance.now() - TTL_SIGLA + FALHOU_MS });
  } else {
    const antes = ids.map(equipeDe);
    for (const id of ids) guarda(id, null);
    for (const linha of r.data) if (limpa(linha)) guarda(linha.user_id, linha);
    const mudou = ids.some((id, i) => equipeDe(id)?.sigla !== antes[i]?.sigla);
    if (mudou) redesenha();
  }
  if (fila.size) agenda();
}

/** The chip before a driver's name; nothing for who has no team, or whose team isn't known yet. */
export function tagDe(conta: string, classe = ""): HTMLElement | null {
  if (!ehConta(conta)) return null;
  const id = conta.toLowerCase();
  if (EQ.minha && id === EQ.uid) return tag(EQ.minha.equipe, classe);
  const guardada = siglas.get(id);
  if (!guardada || performance.now() - guardada.em > TTL_SIGLA) pede(id);
  return guardada?.eq ? tag(guardada.eq, classe) : null;
}

export function comSigla(conta: string, apelido: string): string {
  const eq = equipeDe(conta);
  return eq ? `${apelido} [${eq.sigla}]` : apelido;
}
