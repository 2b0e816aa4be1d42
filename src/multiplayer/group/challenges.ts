/*
 * Carries a one-to-one challenge in a group room from the question to the start of the race. The
 * asking side keeps it in st.desafio; the asked side holds it in st.convite and, after a yes, in
 * st.aceitando, and temPedido counts any of the three as busy. A yes makes the challenger fetch
 * the run number and send "duelo", which starts the race for the challenged driver and opens a TV
 * for third drivers. venceDesafios has to be called regularly, because the deadlines are plain
 * timestamps that do nothing by themselves.
 */
import type { Serie } from "../../contract";
import { etValido, modeloDeFora } from "../../online";
import { duelo } from "../live/group-race";
import { solta } from "../park/track-channel";
import { pistaOcupada } from "../park/track-busy";
import { novaTV } from "../tv/open";
import { livre, nome, pilotoDe } from "./drivers";
import { opDe } from "./opponents";
import { trackPresenca } from "./presence";
import { envia } from "./send";
import type { EstadoSala, Recebida } from "./state";
import { abreAPista, chamaPraPista, SEM_PISTA, vaiPraPista } from "./to-track";
import { agora, avisa, correndo, ehAtual, impedeAgora, redesenha } from "./world";

/** How long a challenge waits for its answer, and the answer for its race, ms. */
const CONVITE_MS = 30_000;
const ACEITO_MS = 12_000;
/** ms between two challenges of one driver. */
const FREIO_MS = 3000;

/**
 * "D" and 4 to 12 lowercase letters or digits: "Dabc" is too short, "Dabcd" passes. The ids of
 * idNovo have eight, well inside the range.
 */
const ID = /^D[a-z0-9]{4,12}$/;
/**
 * The padding matters for numbers with few digits: 0.5 is "0.i" in base 36, which leaves "i" and
 * gives "Di0000000".
 */
const idNovo = (): string => `D${Math.random().toString(36).slice(2).padEnd(8, "0").slice(0, 8)}`;

/** Something between the player and another driver is under way. */
export const temPedido = (st: EstadoSala): boolean => !!(st.desafio || st.aceitando || st.convite);

/**
 * Sends nothing, so whoever owes the challenger an answer must follow it with diz, as recusar and
 * aceitar do.
 */
export function fechaConvite(st: EstadoSala): void {
  st.convite = null;
  st.mundo.mostraConvite(null, st);
}

// ── the challenger ──

function porQueNao(st: EstadoSala, id: string): [texto: string, tipo?: "pe"] | null {
  const p = pilotoDe(st, id);
  // A driver who isn't in the room, is absent, is racing or publishes an older presence record
  // gets the same refusal.
  if (!p || !livre(p)) return ["Esse piloto não pode correr agora."];
  if (temPedido(st) || st.mundo.corridas.st) return ["Termine o desafio que está aberto antes."];
  if (pistaOcupada(st)) return ["A pista está ocupada. Espere a corrida acabar ou entre na fila."];
  const carro = st.mundo.impede(true);
  return carro ? [carro, "pe"] : null;
}

/** Asks another driver of the room to a race. */
export function desafiar(st: EstadoSala, id: string): void {
  if (id === st.eu) return;
  const motivo = porQueNao(st, id);
  if (motivo) {
    avisa(st, ...motivo);
    return;
  }
  // The assertion holds because porQueNao has just found this driver and nothing is awaited in
  // between.
  const { apelido, numero } = pilotoDe(st, id)!;
  const serie = st.serieDesafio;
  const desafio = { id: idNovo(), para: id, apelido, numero, serie, ate: agora(st) + CONVITE_MS, aceito: false };
  st.desafio = desafio;
  envia(st, { k: "desafio", id: desafio.id, para: id, serie, oi: st.mundo.oi(st.sala.local) });
  avisa(st, `Desafio enviado para ${apelido}.`, "ok");
  redesenha(st);
}

/**
 * Also works after the other said yes: comecaDuelo finds st.desafio changed when its wait ends,
 * and gives up.
 */
export function cancelarDesafio(st: EstadoSala): void {
  if (!st.desafio) return;
  const { id, para } = st.desafio;
  envia(st, { k: "cancela", id, para });
  st.desafio = null;
  redesenha(st);
}

export function recebeResposta(st: EstadoSala, m: Recebida<"resposta">): void {
  const { desafio } = st;
  // The answer must come from the driver who was asked and carry the open id. The aceito test
  // makes a repeated yes harmless; without it a second comecaDuelo would start.
  if (!desafio || desafio.aceito || m.para !== st.eu || m.id !== desafio.id || m.de !== desafio.para) return;
  if (m.aceita) {
    // Set before the wait for the run number, so that venceDesafios no longer expires the
    // challenge. It stays in st.desafio meanwhile, which keeps the player busy for others.
    desafio.aceito = true;
    void comecaDuelo(st, m);
    return;
  }
  st.desafio = null;
  avisa(
    st,
    m.motivo === "ocupado" ? `${desafio.apelido} está ocupado agora.` : `${desafio.apelido} recusou o desafio.`,
  );
  redesenha(st);
}

/** The other said yes: the server gives the run its number, and both go to the track. */
async function comecaDuelo(st: EstadoSala, { oi }: Recebida<"resposta">): Promise<void> {
  const desafio = st.desafio!;
  const { id, para, serie } = desafio;
  const [r, pista] = await chamaPraPista(st);
  // Compares the object itself: a cancel leaves null there and a newer challenge another object.
  // Nothing is sent, since cancelarDesafio has already told the other driver.
  if (!ehAtual(st) || st.desafio !== desafio) return;
  st.desafio = null;
  const { corridas } = st.mundo;
  // The player may have begun something else during the wait, so his state is tested again. The
  // other driver is still waiting and needs the "cancela".
  if (r === null || !pista || corridas.st || st.mundo.entretido()) {
    envia(st, { k: "cancela", id, para });
    if (!correndo(st)) solta(st, "corre");
    if (!corridas.st) avisa(st, pista ? "Não deu para começar o desafio." : SEM_PISTA, "pe");
    redesenha(st);
    return;
  }
  envia(st, { k: "duelo", id, r, a: st.eu, b: para, serie });
  const op = opDe(st, para, oi ?? null);
  duelo(corridas, st.g, { d: id, r, papel: "dono", hostId: st.eu, op, serie });
  trackPresenca(st, true);
}

// ── the challenged ──

const ocupado = (st: EstadoSala): boolean => {
  const { mundo } = st;
  return !!mundo.corridas.st || temPedido(st) || !!impedeAgora(st) || pistaOcupada(st);
};

export function recebeDesafio(st: EstadoSala, m: Recebida<"desafio">): void {
  if (m.para !== st.eu || !ID.test(m.id)) return;
  const ultimo = st.freioDe.get(m.de);
  // A challenge inside the brake is dropped unanswered and doesn't renew the mark: of three sent
  // at 0, 2000 and 3500 ms, the second is lost and the third counts.
  if (ultimo !== undefined && agora(st) - ultimo < FREIO_MS) return;
  // Marked before the busy test, so that challenges answered with "ocupado" are braked as well.
  st.freioDe.set(m.de, agora(st));
  const p = pilotoDe(st, m.de);
  if (!p) return;
  if (ocupado(st)) {
    envia(st, { k: "resposta", id: m.id, para: m.de, aceita: false, motivo: "ocupado" });
    return;
  }
  const oi = m.oi ?? null;
  st.convite = {
    id: m.id,
    de: m.de,
    apelido: p.apelido,
    numero: p.numero,
    carro: modeloDeFora(oi?.carro) ?? p.carro,
    et: oi ? etValido(oi.et) : p.et,
    serie: m.serie,
    oi,
    ate: agora(st) + CONVITE_MS,
  };
  st.mundo.mostraConvite(st.convite, st);
}

/**
 * No motivo means yes. That answer carries the player's own oi, from which the challenger builds
 * his opponent.
 */
function diz(st: EstadoSala, c: { id: string; de: string }, motivo: "ocupado" | "recusou" | null): void {
  const resposta = { k: "resposta", id: c.id, para: c.de } as const;
  if (motivo) envia(st, { ...resposta, aceita: false, motivo });
  else envia(st, { ...resposta, aceita: true, oi: st.mundo.oi(st.sala.local) });
}

export function recusar(st: EstadoSala): void {
  const { convite } = st;
  if (!convite) return;
  fechaConvite(st);
  diz(st, convite, "recusou");
}

export function aceitar(st: EstadoSala): void {
  const { convite, mundo } = st;
  if (!convite) return;
  fechaConvite(st);
  const motivo = impedeAgora(st);
  if (motivo) avisa(st, motivo, "pe");
  if (motivo || mundo.corridas.st) {
    diz(st, convite, "ocupado");
    return;
  }
  // The deadline starts afresh: a yes at 50 000 ms waits until 62 000, whatever was left of the
  // invitation. It is stored before the answer goes out, so that the "duelo" that follows finds
  // it.
  st.aceitando = { ...convite, ate: agora(st) + ACEITO_MS };
  diz(st, convite, null);
  // The track takes a moment to open: it does so while the challenger gets a number.
  void abreAPista(st).then(() => {
    // If the wait ended without a race while the track was opening, nobody needs it any more and
    // it is let go.
    if (ehAtual(st) && !mundo.corridas.st && !st.aceitando) solta(st, "corre");
  });
  if (mundo.janelaAberta()) redesenha(st);
  else mundo.abreJanela();
}

export function recebeCancela(st: EstadoSala, m: Recebida<"cancela">): void {
  // Both id and sender must match, so one driver can't call off the challenge of another.
  const eDele = (c: { id: string; de: string } | null): boolean => c?.id === m.id && c.de === m.de;
  if (eDele(st.convite)) {
    fechaConvite(st);
    avisa(st, `${nome(st, m.de)} cancelou o desafio.`);
  } else if (eDele(st.aceitando)) naoComecou(st);
}

function naoComecou(st: EstadoSala): void {
  st.aceitando = null;
  avisa(st, "O desafio não começou.");
  redesenha(st);
}

/** Two drivers of the room race: the player and his challenger, or two others. */
export async function recebeDuelo(st: EstadoSala, { de, id, r, a, b, serie }: Recebida<"duelo">): Promise<void> {
  // Only the challenger announces a duel, so the sender has to be its first racer.
  if (a !== de) return;
  const aceito = st.aceitando;
  if (aceito?.id === id && aceito.de === de && b === st.eu) {
    // Cleared before the wait, so that the deadline can't strike on the way to the track. A second
    // copy of the message then matches nothing and is ignored.
    st.aceitando = null;
    if (!(await vaiPraPista(st))) return;
    const op = opDe(st, a, aceito.oi);
    // A 3 in the message wins; any other value leaves the serie that the player accepted.
    const daSerie: Serie = serie === 3 ? 3 : aceito.serie;
    duelo(st.mundo.corridas, st.g, { d: id, r, papel: "convidado", hostId: a, op, serie: daSerie });
    trackPresenca(st, true);
  } else if (b !== st.eu) novaTV(st, { d: id, tipo: "duelo", r, serie, quem: [a, b] });
}

// ── both ──

/** The track calls: whatever was agreed or asked is off. */
export function esquecePedidos(st: EstadoSala): void {
  // The first two calls tell the other driver. Dropping aceitando sends nothing; a "duelo" that
  // still arrives for it is ignored.
  recusar(st);
  cancelarDesafio(st);
  st.aceitando = null;
}

/** Once a second: nothing waits for ever. */
export function venceDesafios(st: EstadoSala): void {
  const { desafio, convite, aceitando } = st;
  if (desafio && !desafio.aceito && agora(st) > desafio.ate) {
    avisa(st, `${desafio.apelido} não respondeu ao desafio.`);
    cancelarDesafio(st);
  }
  if (aceitando && agora(st) > aceitando.ate) naoComecou(st);
  if (convite && agora(st) > convite.ate) {
    fechaConvite(st);
    avisa(st, "O desafio expirou.");
  }
  // Reads the state again, because the steps above may just have cleared what was taken at the
  // top.
  if (st.desafio || st.convite) st.mundo.contaSegundos(st);
}
