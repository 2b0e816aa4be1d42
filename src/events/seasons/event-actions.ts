/*
 * Moves the event in progress through its phases: inspection, practice, qualifying and bracket,
 * and also out of it when the player gives up. Most actions ask `naFase` for the event first and
 * do nothing in another phase, which makes a late or repeated click harmless. Runs are opened
 * through a ticket, while changes made here to the event end in `guarda`, which saves before it
 * redraws. Races against a rival wait for the cars of the class first.
 */
import { emFatias, ganchos } from "../../core";
import { salvar } from "../../save";
import { daqui, modal, refresh, semDedo, toast } from "../../shell";
import { abreBilhete } from "../story/story-ticket";
import { montaChaveGc, nomeDaRodada, proximaLutaGc, registraLutaGc, tamanhoDaChave } from "./bracket";
import { nomePilotoGc, pilotoGc } from "./field";
import { falhaNaVistoria, foraDoEventoGc } from "./inspection";
import { moldesEmPartes, temMoldes } from "./moulds";
import { avisaEnquanto } from "./notice";
import { abreMarcada, ctxGc, noIndice, rivalCorridaGc } from "./race-ticket";
import { eventoEmCurso, type EventoGc, type FaseGc, gcSave } from "./season-record";
import { defGc, nomeCatGc } from "./season-tables";
import { poeAbaGc } from "./tabs";

export const MAX_TREINOS = 2;
export const MAX_TOMADAS = 3;

const naFase = (fase: FaseGc): EventoGc | null => {
  const ev = eventoEmCurso();
  return ev?.fase === fase ? ev : null;
};

function guarda(): void {
  salvar();
  refresh();
}

export function passarVistoriaGc(): void {
  const ev = naFase("vistoria");
  if (!ev) return;
  // A text means failure and is shown to the player; the phase moves on only when there is none.
  const falha = falhaNaVistoria(ev);
  if (falha) {
    toast(`A vistoria ainda não passa: ${falha}`, "pe");
    return;
  }
  ev.fase = "treino";
  ganchos.somUi?.("ok");
  guarda();
}

/**
 * An event whose id is no longer in the table is called by that id.
 */
export const tituloDoEvento = ({ id }: EventoGc): string => defGc(id)?.titulo ?? id;
export const tituloComClasse = (ev: EventoGc): string => `${tituloDoEvento(ev)} · ${nomeCatGc(ev.cat)}`;

export function correrTreinoGc(): void {
  const ev = naFase("treino");
  if (!ev) return;
  // The count of finished runs is both the limit and the number in the title: with one done, the
  // next is "2/2", and with two done none is opened.
  if (ev.treinos.length >= MAX_TREINOS) {
    toast(`O treino livre é de ${MAX_TREINOS} passadas.`, "al");
    return;
  }
  if (foraDoEventoGc(ev)) return;
  const titulo = `${tituloDoEvento(ev)} · treino livre ${ev.treinos.length + 1}/${MAX_TREINOS}`;
  abreBilhete(ctxGc(ev, "treino", { titulo, ...noIndice(ev) }));
}

export function irTomadaGc(): void {
  const ev = eventoEmCurso();
  if (!ev) return;
  ev.fase = "tomada";
  guarda();
}

export function correrTomadaGc(): void {
  const ev = naFase("tomada");
  // When the car no longer fits the event, the run isn't opened; the label and `fecharTomadaGc`
  // are passed along as the way on with the times already made.
  if (!ev || ev.tomadas.length >= MAX_TOMADAS || foraDoEventoGc(ev, "Encerrar a tomada", fecharTomadaGc)) return;
  abreMarcada(
    ev,
    { tipo: "tomada" },
    ctxGc(ev, "gc_tomada", {
      titulo: `${tituloComClasse(ev)} · tomada de tempo ${ev.tomadas.length + 1}/${MAX_TOMADAS}`,
      avisoSair: ["Sair da tomada?", "A passada não conta.", "Sair"],
    }),
  );
}

/** Ends the qualifying and draws the bracket. */
export function fecharTomadaGc(): void {
  const ev = naFase("tomada");
  if (!ev) return;
  // Also sets `eliminado` and settles the heats that don't need the player, so the test below must
  // come after it. For a player who missed the cut, the whole bracket may be over by now.
  montaChaveGc(ev);
  if (ev.eliminado) toast(`Ficou fora dos ${tamanhoDaChave(ev)} melhores tempos.`, "pe");
  guarda();
}

/** Works the cars of the class out while the game goes on, then goes on; `espera` is said when that takes time. */
export function comMoldes(ev: EventoGc, espera: string, vai: () => void): void {
  // With the cars ready, `vai` runs at once and within the same call; otherwise it runs later, or
  // not at all if the work fails or the player has left.
  if (temMoldes(ev.cat)) {
    vai();
    return;
  }
  const aqui = daqui();
  const para = avisaEnquanto(espera);
  emFatias(
    moldesEmPartes(ev.cat),
    () => {
      // The notice goes first, whether or not the player is still here to race.
      para();
      // Meanwhile the player may have gone elsewhere.
      semDedo(() => aqui() && eventoEmCurso() === ev && vai());
    },
    { falhou: para, pressa: () => true },
  );
}

/**
 * Looks up the event and the opponent anew, as time may have passed in `comMoldes`. The test is
 * `op != null` because the first driver of a cast has number 0, which a plain truth test would
 * take for nobody.
 */
function correLuta(): void {
  const ev = naFase("chave");
  const op = ev && proximaLutaGc(ev)?.op;
  const p = ev && op != null ? pilotoGc(ev, op) : undefined;
  if (!ev || !p) return;
  const nome = nomePilotoGc(ev, p.k);
  abreMarcada(
    ev,
    { tipo: "chave", r: ev.r },
    ctxGc(ev, "gc_chave", {
      titulo: `${tituloComClasse(ev)} · ${nomeDaRodada(ev).toLowerCase()} contra ${nome}`,
      rival: { ...rivalCorridaGc(ev, p), nome },
      avisoSair: ["Desistir da bateria?", "Quem não corre perde por W.O.", "Desistir (W.O.)"],
      ...noIndice(ev),
    }),
  );
}

/** Races the player's pending heat. */
export function correrChaveGc(): void {
  const ev = naFase("chave");
  const luta = ev && proximaLutaGc(ev);
  if (!ev || !luta) return;
  // Books a loss with the note "W.O."; `registraLutaGc` then marks the player as eliminated and
  // plays the bracket to its end, so one save covers it all.
  const perde = (): void => {
    registraLutaGc(ev, false, "W.O.");
    guarda();
  };
  if (foraDoEventoGc(ev, "Perder a bateria (W.O.)", perde)) return;
  comMoldes(ev, `${nomePilotoGc(ev, luta.op)} está alinhando…`, correLuta);
}

function desiste(ev: EventoGc): void {
  const gc = gcSave();
  // The dialog may outlive its event, so only the very object it was opened for can be given up.
  if (gc?.ev !== ev) return;
  // The entry goes into `feitos` before `ev` is cleared; it is what the calendar later reads to
  // show that the player gave up.
  gc.feitos[ev.k] = { pos: 0, cat: ev.cat, premio: 0, desistiu: true };
  gc.ev = null;
  poeAbaGc("calendario");
  guarda();
}

export function desistirEventoGc(): void {
  const ev = eventoEmCurso();
  if (!ev) return;
  modal("Desistir do evento?", "A taxa e a adesão não voltam. Conta como falta (sem pontos).", [
    { t: "Ficar" },
    { t: "Desistir", pri: true, fn: () => desiste(ev) },
  ]);
}
