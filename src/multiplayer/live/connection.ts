import { voltaParaSala } from "./leave";
import { confereSerie } from "./opponent-left";
import { mandaFila } from "./send";
import { tentaLargar } from "./start";
import type { EstadoRacha } from "./state";

/** How long a race does without a line, ms. */
export const PRAZOS = { pista: 8000, sala: 20_000, fim: 8000 } as const;
/** The return of a shorter break isn't worth a word, ms. */
const CURTA = 1500;
/** ms that somebody may be away. */
export const GRACA = 6000;

function voltou(st: EstadoRacha): void {
  const { mundo } = st;
  const fora = mundo.agora() - st.caiuEm!;
  st.caiuEm = null;
  st.voltouEm = mundo.agora();
  mandaFila(st);
  if (fora > CURTA) mundo.avisa("A conexão voltou.");
  mundo.redesenhaResultado(st);
  mundo.redesenha();
  confereSerie(st);
  tentaLargar(st);
}

function caiu(st: EstadoRacha): void {
  st.caiuEm = st.mundo.agora();
  st.mundo.redesenhaResultado(st);
  st.mundo.redesenha();
}

function desiste(st: EstadoRacha): void {
  const { grupo } = st;
  if (st.fase === "pista") {
    const texto = grupo
      ? "A conexão caiu antes da largada. Voltando para a sala."
      : "A conexão caiu antes da largada e você saiu da sala do racha. Confira a internet e entre de novo.";
    voltaParaSala(st, texto, "pe");
    return;
  }
  const texto = grupo ? "Sem conexão: você voltou para a sala." : "A conexão caiu e você saiu da sala do racha online.";
  voltaParaSala(st, texto, "pe");
}

/** How long the race may go on like this, ms; a run under way always ends. */
function prazo(st: EstadoRacha): number {
  if (st.fase !== "pista") return PRAZOS.sala;
  return st.Tlocal === null && !st.fimEu ? PRAZOS.pista : Number.POSITIVE_INFINITY;
}

/** Watches the own line, first thing in every step. */
export function vigia(st: EstadoRacha): void {
  const { mundo } = st;
  const agora = mundo.agora();
  if (st.faseVista !== st.fase) {
    st.faseVista = st.fase;
    st.faseDesde = agora;
  }
  if (mundo.canalOk(st.canal)) {
    if (st.caiuEm !== null) voltou(st);
    return;
  }
  if (st.caiuEm === null) caiu(st);
  else if (agora - Math.max(st.caiuEm, st.faseDesde) > prazo(st)) desiste(st);
}

/** Away for longer than is forgiven; while the own line is down nobody can tell. */
export const sumiu = (st: EstadoRacha, o: { ausenteDesde: number | null; vistoEm: number }): boolean =>
  o.ausenteDesde !== null &&
  st.caiuEm === null &&
  st.mundo.agora() - Math.max(o.ausenteDesde, o.vistoEm, st.voltouEm) > GRACA;

/** Marks who of these is away. */
export function notaAusente(st: EstadoRacha, o: { ausenteDesde: number | null }, presente: boolean): void {
  if (presente) o.ausenteDesde = null;
  else o.ausenteDesde ??= st.mundo.agora();
}
