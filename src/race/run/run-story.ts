/*
 * Carries the outcome of a run into the story: the win is noted first, then a story event or a
 * championship heat reacts, and a breakdown scene comes last. Scenes travel through the shared
 * queue `fila`, where those of the outcome go to the front and the breakdown goes to the end.
 */
import { salvar } from "../../save";
import { ganchos, S, brl } from "../../core";
import { fila, oa } from "../../characters";
import { type PassadaFeita, tenta } from "./finished-run";
import { anotaVitoria } from "./how-won";

const naFrente = (cena: string | undefined): void => {
  if (cena) fila.unshift(cena);
};

function evento({ c, venceu }: PassadaFeita): void {
  tenta(() => ganchos.progresso?.("evento", { ev: c.ev, venceu }));
  naFrente(venceu ? c.vitoria : c.derrota);
}

/** One heat of a story championship. */
function campeonato({ c, venceu, ganhos }: PassadaFeita): void {
  const id = c.camp;
  const camp = id && ganchos.CAMPEONATOS?.[id];
  if (!camp) return;
  const estado = (S.camp[id] ??= { round: 0, campea: false });
  if (!venceu) {
    // The paid entry ends with it.
    S.camp[id] = { round: 0, campea: estado.campea };
    naFrente(camp.derrota);
    return;
  }
  // `round` counts the heats won so far. With three rounds, the second win makes it 2, which is
  // below 3, so heat 3 is announced; the third win falls through to the prize.
  estado.round++;
  if (estado.round < camp.rounds.length) {
    ganhos.push(`Passou para a bateria ${estado.round + 1}`);
    return;
  }
  S.camp[id] = { round: 0, campea: true };
  const premio = c.premioFinal ?? 0;
  const fama = c.famaFinal ?? 0;
  S.money += premio;
  S.stats.ganhos += premio;
  S.famaPista += fama;
  ganhos.push(`${oa("Campeão", "Campeã")}! + ${brl(premio)} · +${fama} fama na pista`);
  tenta(() => ganchos.progresso?.("camp", { camp: id }));
  const flag = `camp_${id}`;
  // Tested before the flag is set, so a repeated title pays again but queues no second scene.
  if (!S.flags[flag]) naFrente(camp.vitoria);
  S.flags[flag] = true;
}

/** Story events and championships react, and scenes queue up. */
export function contaHistoria(P: PassadaFeita): void {
  const { tipo } = P.c;
  anotaVitoria(P);
  if (tipo === "evento") evento(P);
  else if (tipo === "camp") {
    campeonato(P);
    salvar();
  }
  if (P.s.broke) fila.push("quebra");
}
