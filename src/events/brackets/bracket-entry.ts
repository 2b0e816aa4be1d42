import { emFatias } from "../../core";
import { abrir, daqui, semDedo, toast } from "../../shell";
import { iniciarElim, meuTempoEmPartes } from "./bracket-draw";
import { type DefElim, elimEmCurso } from "./bracket-record";

/** Another elimination still has heats to run: says so, and shows it. */
export function outraElim(): boolean {
  if (!elimEmCurso()) return false;
  toast("Termine antes a eliminatória que está em andamento.", "pe");
  abrir("elim");
  return true;
}

let montando = false;

function* comMeuTempo(def: Generator<void, DefElim>): Generator<void, { def: DefElim; eu: number }> {
  const pronta = yield* def;
  return { def: pronta, eu: yield* meuTempoEmPartes(pronta) };
}

/**
 * Works the field of an elimination out while the game goes on, then draws it. `paga` comes last and may refuse: nobody
 * pays for a night that doesn't take place.
 */
export function montaElim(def: Generator<void, DefElim>, paga: () => boolean, depois: () => void): void {
  if (montando) return;
  montando = true;
  toast("Montando a chave…");
  const aqui = daqui();
  emFatias(
    comMeuTempo(def),
    (r) =>
      semDedo(() => {
        montando = false;
        // Meanwhile the player may have gone elsewhere, or entered another one.
        if (!aqui() || elimEmCurso() || !paga()) return;
        iniciarElim(r.def, r.eu);
        depois();
      }),
    {
      falhou: () => {
        montando = false;
      },
      pressa: () => true,
    },
  );
}
