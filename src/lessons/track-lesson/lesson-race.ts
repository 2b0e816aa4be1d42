import { ganharDiamantes } from "../../career";
import { type Corrida, S } from "../../core";
import { treinoLivre } from "../../events";
import { abrirCorrida, race } from "../../race";
import { salvar } from "../../save";
import { frase } from "../../i18n";

const PREMIO = 500;
const DIAMANTES = 5;

/** Practice at the track with the mentor, who leaves shifting and braking to the driver. */
export function entrarAula(): void {
  abrirCorrida({
    tipo: "treino",
    titulo: "Aula de pista com o Seu Zé",
    local: "pista",
    regras: "livre",
    rival: null,
    premio: 0,
    aula: true,
  });
  if (race) race.auto = false;
}

/** Another run after a lesson is plain practice; a start that didn't count is learned again from the first step. */
export function depoisDaAula(c: Corrida): void {
  if (!c.aula) return;
  c.passo = 0;
  if (!race?.foul && !race?.pneuFora) Object.assign(c, treinoLivre(), { aula: false });
}

/** The first lesson that comes to its end pays; the opening only borrows its steps. */
export function aulaFim({ aula }: Corrida): string[] {
  if (!aula || S.flags["aula"] || S.abertura) return [];
  S.flags["aula"] = true;
  S.money += PREMIO;
  ganharDiamantes(DIAMANTES, "(aula de pista)", true);
  salvar();
  return [`Aula de pista completa: + R$ ${PREMIO} ${frase("e {0} 💎", DIAMANTES)}`];
}
