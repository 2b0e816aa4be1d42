import { acabouEspera, SEM_LINHA, semEm, verificaFim } from "./finish";
import { decide, resultadoDe } from "./results";
import type { EstadoRacha, Oponente, Participante, Resultado } from "./state";
import { PROTO_PALAVRA } from "./versions";
import { ehAtual } from "./world";

/**
 * Two devices that can't hear each other both hear the server. It takes the results of a run until the run is closed:
 * by the last of them, or by whoever has waited long enough. Nobody wins but by this list.
 */
export interface Palavra {
  fechada: boolean;
  /** Account that didn't wait any longer. */
  fechou: string | null;
  fins: Record<string, Resultado>;
}

export interface Pergunta {
  /** The run, and who starts in it: the same on every device. */
  corrida: string;
  quem: string[];
  fim: Resultado | null;
  /** No more results. */
  fecha: boolean;
}

/** ms between two questions: while others still drive, once all have finished, and without an answer. */
const DEVAGAR = 2500;
const DEPRESSA = 600;
const SEM_RESPOSTA = 4000;

/** The last question: when, ms; whether it closed the run; since when only the answer is missing; unanswered. */
export interface Perguntou {
  em: number;
  fecha: boolean;
  ultimaDesde: number | null;
  espera: boolean;
}

type Outro = Pick<Participante, "id" | "pr" | "fim" | "vistoEm"> & { saiu: boolean };

const contra = (st: EstadoRacha, op: Oponente): Outro => ({ ...op, fim: st.fimEle, saiu: st.saiu !== null });

const outros = (st: EstadoRacha): Outro[] =>
  st.modo === "rodada"
    ? st.quem.flatMap((id) => (id === st.eu ? [] : (st.part.get(id) ?? [])))
    : st.op
      ? [contra(st, st.op)]
      : [];

/** Racers with an older game tell the server nothing. */
const fala = ({ pr }: { pr: number }): boolean => pr >= PROTO_PALAVRA;

function guarda(st: EstadoRacha, r: Palavra): void {
  const fins = Object.entries(r.fins).map(([id, fim]) => [id, resultadoDe(fim)] as const);
  if (!st.palavra?.fechada) st.palavra = { ...r, fins: Object.fromEntries(fins) };
}

/** Hands in the own result and asks for the others'; a word that got lost is asked for again. */
function pergunta(st: EstadoRacha, quem: string[], fecha: boolean, completa: boolean): void {
  const { mundo, fimEu, perguntou: antes } = st;
  const agora = mundo.agora();
  const ultima = fecha || completa;
  const nova = !antes || (fecha && !antes.fecha) || (ultima && antes.ultimaDesde === null);
  const pausa = antes?.espera ? SEM_RESPOSTA : ultima ? DEPRESSA : DEVAGAR;
  if (!nova && agora - antes.em < pausa) return;
  const ultimaDesde = ultima ? (antes?.ultimaDesde ?? agora) : null;
  const esta = { em: agora, fecha: fecha || !!antes?.fecha, ultimaDesde, espera: true };
  st.perguntou = esta;
  void mundo.julga(st.sala.id, { corrida: st.corrida!, quem, fim: semEm(fimEu!), fecha }).then((r) => {
    esta.espera = false;
    if (!r || !ehAtual(st) || st.fimEu !== fimEu) return;
    guarda(st, r);
    verificaFim(st);
  });
}

/** Nothing has been missing for longer than that but the server's word. */
const soFaltaPalavra = ({ perguntou, mundo }: EstadoRacha, ms: number): boolean =>
  !!perguntou && perguntou.ultimaDesde !== null && mundo.agora() - perguntou.ultimaDesde > ms;

/** The server has the own result, if the other's game speaks with it at all. */
export const sabida = (st: EstadoRacha): boolean => st.eu in (st.palavra?.fins ?? {}) || !outros(st).some(fala);

/**
 * Between two, what came over the channel is enough once the server has the own result: the other can't close the run
 * without it. A lost run needs no word at all when the line is down.
 */
function bastaOuvir(st: EstadoRacha): boolean {
  if (st.modo === "rodada" || !st.fimEle || st.perguntou?.fecha) return false;
  return sabida(st) || (st.caiuEm !== null && decide(st.fimEu, st.fimEle) !== "eu");
}

const porConta = (lista: readonly Outro[]): Record<string, Resultado> =>
  Object.fromEntries(lista.flatMap(({ id, fim }) => (fim ? [[id, fim]] : [])));

/**
 * The results that count, by account, as soon as they are certain: without the own one the run went on without this
 * player. "conexao": this device will never know.
 */
export function contam(st: EstadoRacha): Record<string, Resultado> | "conexao" | null {
  const todos = outros(st);
  const faltam = todos.filter((o) => !o.fim && !o.saiu);
  const espera = acabouEspera(st, faltam);
  if (espera === "conexao") return espera;
  const [falam, calam] = [todos.filter(fala), todos.filter((o) => !fala(o))];
  const ouvidos = !!espera || !faltam.some((o) => !fala(o));
  const eu = { [st.eu]: semEm(st.fimEu!) };
  if (!falam.length) return ouvidos ? { ...porConta(calam), ...eu } : null;
  // A car that broke before the start: there is no run yet to speak of.
  if (st.Tlocal === null) return st.saiu === "saiu" ? eu : espera && "conexao";
  const { palavra } = st;
  if (palavra?.fechada) return ouvidos ? { ...porConta(calam), ...palavra.fins } : null;
  if (bastaOuvir(st)) return { ...porConta(todos), ...eu };
  if (soFaltaPalavra(st, SEM_LINHA)) return "conexao";
  const foram = falam.every((o) => o.id in (palavra?.fins ?? {}) || (o.saiu && !o.fim));
  // Somebody told the others of a result that never reaches the server.
  const fecha = espera === "prazo" || foram || soFaltaPalavra(st, SEM_RESPOSTA);
  pergunta(st, [st.eu, ...falam.map((o) => o.id)], fecha, !faltam.length);
  return null;
}

/** How often the word on a series is asked for. */
const VEZES = 5;

/** A series whose opponent has gone belongs to the first of the two who says so (`toma`); null: nobody's yet. */
export async function donoDaSerie(st: EstadoRacha, toma: boolean): Promise<string | null> {
  const { mundo, sala, corrida, eu, op } = st;
  if (!op || !fala(op)) return toma ? eu : null;
  const pedido = { corrida: `${corrida}:serie`, quem: [eu, op.id], fim: null, fecha: toma };
  for (let vez = 0; vez < VEZES; vez++) {
    const r = await mundo.julga(sala.id, pedido);
    if (r) return r.fechou;
    await new Promise<void>((pronto) => mundo.depois(DEVAGAR, pronto));
  }
  return null;
}
