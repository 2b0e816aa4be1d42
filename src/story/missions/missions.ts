import { liberadaNv, salvar } from "../../save";
import { NIVEIS, part } from "../../catalogue";
import { extensivel, ganchos, S, brl } from "../../core";
import { toast } from "../../shell";
import { ATOS, MISSOES } from "../../events";
import type { Missao, RecompensaMissao } from "../../rules";
import { missaoDef } from "../assembly/add-block";
import { fila } from "../../characters";
import { cumpre } from "./objectives";
import type { DadosDeProgresso, EventoDeProgresso, TipoDeProgresso } from "./progress-events";
import { tocaQuandoDer } from "./waiting-scenes";

type Estado = NonNullable<(typeof S.mis)[string]>;

/** How the player stands in a mission; ids come from saves too. */
export const estadoDe = (id: string): Estado | null => (S && Object.hasOwn(S.mis, id) ? S.mis[id] : null);

export const ativa = (id: string): boolean => estadoDe(id)?.estado === "ativa";

/** The missions under way, in the order of the story. */
export const ativas = (): Missao[] => (S ? MISSOES.filter(({ id }) => ativa(id)) : []);

/** What a mission waits for is there. A test that fails counts as not met. */
export function requisitoOk(m: Missao): boolean {
  try {
    return !m.requer || m.requer(S);
  } catch {
    return false;
  }
}

/** It waits for what the player can't bring about: no list names it before it opens. */
export const caladaAinda = (m: Missao): boolean =>
  !!m.requer && !m.requerTxt && (estadoDe(m.id)?.estado ?? "espera") === "espera";

function poeFlags(flags: readonly string[] = []): void {
  for (const flag of flags) S.flags[flag] = true;
}

const semMarcas = (m: Missao): boolean[] => m.obj.map(() => false);

/** Its opening scene plays at once, or when the player enters the mission's race. */
function chamaAbertura(m: Missao, estado: Estado, depois: boolean): void {
  if (!m.inicio) return;
  if (depois) estado.intro = 1;
  else fila.push(m.inicio);
}

/** Opens a mission; silently, its opening scene isn't queued. */
export function ativarMissao(id: string, silencioso = false): void {
  const m = missaoDef(id);
  if (!m || estadoDe(id)) return;
  const aberta = requisitoOk(m);
  const estado: Estado = { estado: aberta ? "ativa" : "espera", obj: semMarcas(m), dia: S.dia };
  S.mis[id] = estado;
  if (!aberta) return;
  poeFlags(m.flags);
  if (!silencioso) chamaAbertura(m, estado, !!m.adiar);
  progresso("estado", {});
}

/** Pays what a mission earns; what it brought, in words. */
function paga({ dinheiro, famaRua, famaPista, nivel, flags }: RecompensaMissao): string[] {
  const ganhos: string[] = [];
  if (dinheiro) {
    S.money += dinheiro;
    ganhos.push(`+ ${brl(dinheiro)}`);
  }
  if (famaRua) {
    S.famaRua += famaRua;
    ganhos.push(`+${famaRua} fama na rua`);
  }
  if (famaPista) {
    S.famaPista += famaPista;
    ganhos.push(`+${famaPista} fama na pista`);
  }
  if (nivel && nivel > S.nivel) {
    S.nivel = nivel;
    ganhos.push(NIVEIS[nivel].nome);
  }
  poeFlags(flags);
  return ganhos;
}

/** The mission whose end is the end of the festival, and the trophy that hangs in the garage for it. */
const FINAL_DO_FESTIVAL = "a4_final";
const TROFEU = "zerou";

/** Completes a mission: its reward, its end scene, the card of a new act, and the missions that follow. */
export function concluirMissao(m: Missao): void {
  const estado = estadoDe(m.id);
  if (!estado || estado.estado === "feita") return;
  estado.estado = "feita";
  if (m.fim) fila.push(m.fim);
  const ganhos = paga(m.rec ?? {});
  poeFlags(m.flags);
  if (m.id === FINAL_DO_FESTIVAL) S.flags[TROFEU] = true;
  toast([`Missão concluída: ${m.titulo}`, ...ganhos].join(" · "), "ok");
  if (m.ato_fim !== undefined && m.ato_fim > S.ato) {
    S.ato = m.ato_fim;
    poeCartaoDoAto();
  }
  for (const id of m.prox ?? []) ativarMissao(id);
  salvar();
}

/** Queues the card of the act that the story has reached. */
export function poeCartaoDoAto(): void {
  const cartao = ATOS[S.ato];
  if (cartao) fila.push({ cartao });
}

/** Marks what an event meets of a mission; true when something was. */
function marca(m: Missao, estado: Estado, ev: EventoDeProgresso): boolean {
  if (estado.obj.length !== m.obj.length) estado.obj = m.obj.map((_, i) => !!estado.obj[i]);
  let mudou = false;
  for (const [i, o] of m.obj.entries()) {
    if (estado.obj[i]) continue;
    if (cumpre(m, o, ev)) estado.obj[i] = mudou = true;
    else if (m.seq) break;
  }
  return mudou;
}

/** Tells the missions under way what the player just did. Those that open meanwhile get only the event of their opening. */
export const progresso = extensivel(<T extends TipoDeProgresso>(tipo: T, dados: DadosDeProgresso[T]): void => {
  if (!S) return;
  const ev = { ...dados, tipo } as unknown as EventoDeProgresso;
  let mudou = false;
  for (const m of ativas()) {
    const estado = estadoDe(m.id);
    // An earlier one of the list may have led to its end.
    if (estado?.estado !== "ativa") continue;
    mudou = marca(m, estado, ev) || mudou;
    if (estado.obj.every(Boolean)) concluirMissao(m);
  }
  if (mudou) salvar();
  posProgresso();
  tocaQuandoDer();
});

let soltando = false;

/** Opens the missions that waited for what is there now, and gives the bonuses still due. */
export function posProgresso(): void {
  if (!S || soltando) return;
  soltando = true;
  try {
    if (MISSOES.filter(solta).length) salvar();
  } finally {
    soltando = false;
  }
}

function solta(m: Missao): boolean {
  const estado = estadoDe(m.id);
  if (estado?.estado === "espera" && requisitoOk(m)) {
    estado.estado = "ativa";
    estado.dia = S.dia;
    poeFlags(m.flags);
    chamaAbertura(m, estado, !!(m.adiar || estado.novo));
    toast(`Nova missão: ${m.titulo}`, "ok");
    progresso("estado", {});
    return true;
  }
  // Without a wallet the bonus stays due.
  if (estado?.estado !== "feita" || !m.extra || estado.extra || !ganchos.ganharDiamantes) return false;
  estado.extra = 1;
  darExtra(m.extra, m.titulo);
  return true;
}

export const darExtra = ({ diamantes }: { diamantes: number }, titulo: string): void =>
  ganchos.ganharDiamantes?.(diamantes, `(${titulo})`);

/** Releases a part ahead of the garage level. */
export function liberaPeca(cat: string, id: string): void {
  const peca = part(cat, id);
  if (peca && !liberadaNv(cat, peca)) (S.liberadas ??= []).push(`${cat}:${id}`);
}
