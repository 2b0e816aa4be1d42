/*
 * Lets the champion stake the prize on one extra run against a rival made from the fastest driver
 * of the class. The dialog checks the right to it, `comMoldes` gets the cars ready, and `corre`
 * then opens the run.
 */
import { brl } from "../../core";
import { modal } from "../../shell";
import { abreMarcada, ctxGc, rivalCorridaGc } from "./race-ticket";
import { comMoldes } from "./event-actions";
import { anoCatGc, EU_GC, eventoEmCurso, type EventoGc, type PilotoGc } from "./season-record";
import { defGc, ehJuizo } from "./season-tables";

/** Share of the cast's best time that the Judge runs. */
const DO_JUIZ = 0.985;

/** The champion of the Juízo Final may still stake the prize, once. */
export function podeTudoOuNada(ev: EventoGc): boolean {
  // `tudo` stays null until the stake is settled, which is what limits it to once; a champion
  // without prize money has nothing to stake.
  const d = defGc(ev.id);
  return !!d && ehJuizo(d) && ev.resultado?.[0] === EU_GC && ev.tudo === null && !!ev.premios?.eu;
}

/**
 * Needs a cast that isn't empty, as `reduce` has no starting value; on a tie the earlier driver
 * stays.
 */
const maisRapido = (elenco: readonly PilotoGc[]): PilotoGc => elenco.reduce((a, b) => (b.et < a.et ? b : a));

function corre(ev: EventoGc): void {
  // The rival keeps the best driver's car and overrides his looks and time: a best of 9.000 s
  // becomes 8.865 s.
  const melhor = maisRapido(anoCatGc(ev.ano, ev.cat).pilotos!);
  const juiz: PilotoGc = {
    ...melhor,
    nome: "O Juiz",
    av: `gc|juiz|${ev.ano}`,
    pers: "cascudo",
    paint: "preto",
    roda: "beadlock",
    num: 1,
  };
  abreMarcada(
    ev,
    { tipo: "tudo" },
    ctxGc(ev, "gc_tudo", {
      titulo: "Juízo Final · tudo ou nada contra O Juiz",
      rival: rivalCorridaGc(ev, juiz, melhor.et * DO_JUIZ),
      avisoSair: ["Desistir do tudo ou nada?", "Desistir conta como derrota.", "Desistir"],
    }),
  );
}

export function tudoOuNadaGc(): void {
  const ev = eventoEmCurso();
  if (!ev || !podeTudoOuNada(ev)) return;
  const dobro = brl(2 * ev.premios!.eu);
  modal(
    "Tudo ou nada",
    `Uma passada contra o Juiz, o tempo mais rápido do fim de semana. Ganhou, leva ${dobro}. ` +
      "Perdeu, sai sem o prêmio (o troféu e a fama ficam).",
    [{ t: "Agora não" }, { t: "Topar", pri: true, fn: () => comMoldes(ev, "O Juiz está alinhando…", () => corre(ev)) }],
  );
}
