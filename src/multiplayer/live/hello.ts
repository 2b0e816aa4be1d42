import type { MensagemDeCorrida } from "../../contract";
import { sincroniza } from "./clock-sync";
import { notaAusente } from "./connection";
import { esperaOutro, oponenteSaiu, voltou } from "./opponent-left";
import { manda } from "./send";
import type { EstadoRacha, Oponente } from "./state";
import { incompatDe, protoDe } from "./versions";
import type { Mundo } from "./world";

/** ms between two hellos while none came back. */
const REPETE_OI = 2000;
/** A hello whose answer got lost comes again; it isn't answered for ever. */
const RESPOSTAS = 8;

export function mandaOi(st: EstadoRacha): void {
  st.ultOi = st.mundo.agora();
  manda(st, { k: "oi", ...st.mundo.meuOi(st) });
}

export const insisteNoOi = (st: EstadoRacha): void => {
  if (!st.op?.oi && st.mundo.agora() - st.ultOi >= REPETE_OI) mandaOi(st);
};

/** Somebody whose hello is still to come. */
export const oponenteNovo = (
  mundo: Mundo,
  quem: Pick<Oponente, "id" | "apelido" | "carro"> & Partial<Oponente>,
): Oponente => ({
  numero: 0,
  b: null,
  cv: null,
  visual: null,
  et: null,
  pr: 1,
  ver: null,
  incompat: null,
  oi: false,
  respostas: 0,
  ausenteDesde: null,
  naPista: null,
  vistoEm: mundo.agora(),
  oculto: false,
  velho: false,
  largou: null,
  ...quem,
});

/** A newcomer finds the room as if nobody had raced in it. */
function recebeNovato(st: EstadoRacha, op: Oponente): void {
  if (st.op && st.op.id !== op.id) esperaOutro(st);
  st.saiu = null;
  st.op = op;
}

/** Who is in the room, after every change. */
export function presenca(st: EstadoRacha, presentes: Readonly<Record<string, object>>): void {
  const id = Object.keys(presentes).find((conta) => conta !== st.eu);
  if (!id) {
    if (st.op) notaAusente(st, st.op, false);
  } else if (st.op?.id === id) {
    notaAusente(st, st.op, true);
    voltou(st, st.op);
  } else if (!st.op || st.fase === "sala") {
    recebeNovato(st, oponenteNovo(st.mundo, { id, ...st.mundo.leMarca(presentes[id]) }));
    mandaOi(st);
  }
  st.mundo.redesenha();
}

/** Who has raced here must have been greeted: a hello now comes from a page that was opened anew. */
const voltouDoZero = (st: EstadoRacha): boolean => st.fase !== "sala" && st.feitas > 0;

function aceitouDesafio(st: EstadoRacha, { id, apelido }: Oponente): void {
  if (!st.desafio || st.desafio.aceito || st.desafio.id !== id) return;
  st.desafio.aceito = true;
  st.mundo.avisa(`${apelido} aceitou o desafio!`, "ok");
}

/** The other driver introduces himself. */
export function recebeOi(st: EstadoRacha, m: Extract<MensagemDeCorrida, { k: "oi" }>): void {
  const mesmo = st.op?.id === m.de;
  if (st.op && !mesmo && st.fase !== "sala") return;
  if (mesmo && voltouDoZero(st)) {
    oponenteSaiu(st, "saiu");
    return;
  }
  const op = mesmo ? st.op! : oponenteNovo(st.mundo, { id: m.de, apelido: "", carro: "" });
  const primeiro = !op.oi;
  Object.assign(op, st.mundo.leOi(m), { pr: protoDe(m), incompat: incompatDe(m), oi: true, ausenteDesde: null });
  if (!mesmo || st.saiu) recebeNovato(st, op);
  if (primeiro || op.respostas++ < RESPOSTAS) mandaOi(st);
  aceitouDesafio(st, op);
  sincroniza(st);
  st.mundo.redesenha();
}
