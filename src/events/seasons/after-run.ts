import { arredonda, type Corrida, type Race, fmt3 } from "../../core";
import { salvar } from "../../save";
import { modo } from "../../shell";
import { passadaOficial } from "../../workshop";
import { registraLutaGc } from "./bracket";
import { MAX_TREINOS } from "./event-actions";
import { classificacaoGc } from "./field";
import { eventoEmCurso, type EventoGc, type PassadaGc, type TemposGc } from "./season-record";
import type { TipoGc } from "./race-ticket";

/** Under the index by less than this a run stands on it, s. */
const EXATO = 1e-9;

/** A finished run as the championship books it. */
interface Feita {
  C: Corrida;
  R: Race;
  venceu: boolean;
  tempos: TemposGc | null;
}

function treino(ev: EventoGc, { R, tempos }: Feita): string[] {
  if (ev.fase !== "treino" || ev.treinos.length >= MAX_TREINOS)
    return ["Treino livre: esta passada fica fora da conta"];
  ev.treinos.push(tempos && !R.foul && !R.s.broke ? tempos : { motivo: R.foul ? "queimou" : "quebrou" });
  return [`Treino livre ${ev.treinos.length}/${MAX_TREINOS}`];
}

/** Why a qualifying run doesn't count; null when it does. */
function naoConta(ev: EventoGc, { C, R, tempos }: Feita): string | null {
  if (R.foul) return "Queimou: não conta.";
  if (R.s.broke) return "Quebrou: não conta.";
  if (passadaOficial(C)) {
    if (R.segFalta?.length) return "Desclassificada na vistoria de segurança.";
    if (R.empFora) return "Empinou além do limite sem wheelie bar: não conta.";
  }
  if (!tempos) return "Passada incompleta.";
  return ev.indice !== null && tempos.et < ev.indice - EXATO ? "Quebrou o índice: não conta." : null;
}

function tomada(ev: EventoGc, feita: Feita): string[] {
  ev.emCurso = null;
  const motivo = naoConta(ev, feita);
  const passada: PassadaGc = motivo === null ? feita.tempos! : { motivo };
  ev.tomadas.push(passada);
  if ("motivo" in passada) return ["Tomada de tempo: a passada não conta"];
  const lugar = classificacaoGc(ev).findIndex(({ eu }) => eu) + 1;
  return [`Tomada de tempo: ${fmt3(passada.et)} s · ${lugar}º na classificação parcial`];
}

function bateria(ev: EventoGc, { venceu, tempos }: Feita): string[] {
  registraLutaGc(ev, venceu, undefined, tempos ?? undefined);
  return [venceu ? "Passou de fase na chave" : "Fora da chave"];
}

function tudoOuNada(ev: EventoGc, { venceu }: Feita): string[] {
  ev.emCurso = null;
  ev.tudo = venceu ? "ganhou" : "perdeu";
  return [venceu ? "TUDO OU NADA: prêmio dobrado!" : "Tudo ou nada: o Juiz levou o prêmio."];
}

const ANOTA: Readonly<Record<TipoGc, (ev: EventoGc, feita: Feita) => string[]>> = {
  treino,
  gc_tomada: tomada,
  gc_chave: bateria,
  gc_tudo: tudoOuNada,
};

/** Books a run of the event under way; the lines that it adds to the slip. */
export function passadaGc(C: Corrida, R: Race, venceu: boolean, rt: number | null, et: number | null): string[] {
  const ev = eventoEmCurso();
  if (!ev || C.gc?.k !== ev.k || !Object.hasOwn(ANOTA, C.gc.tipo)) return [];
  const tempos = et === null ? null : { et: arredonda(et, 3), rt: rt === null ? null : arredonda(rt, 3) };
  const linhas = ANOTA[C.gc.tipo as TipoGc](ev, { C, R, venceu, tempos });
  salvar();
  return linhas;
}

/** Settles a run that was opened and never booked: whoever left it, or closed the page, gave it up. */
export function resolveEmCursoGc(): void {
  const ev = eventoEmCurso();
  const emCurso = ev?.emCurso;
  if (!ev || !emCurso || modo === "corrida") return;
  ev.emCurso = null;
  if (emCurso.tipo === "tomada") ev.tomadas.push({ motivo: "Desistiu: não conta." });
  else if (emCurso.tipo === "chave") registraLutaGc(ev, false, "W.O.");
  else ev.tudo = "perdeu";
  salvar();
}
