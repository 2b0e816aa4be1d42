import { S, type Tune } from "../core";
import { CARS } from "../catalogue";
import { toast } from "../shell";
import { salvar } from "./persist";
import { enumera, frase } from "../i18n";

const todosEles = (nomes: string[]): string =>
  nomes.length < 2 ? enumera(nomes) : frase("{0} e {1}", enumera(nomes.slice(0, -1)), nomes[nomes.length - 1]);

/** Tells the player what was mended in the tune of one of his cars, and saves it. */
export function avisaReparo(car: string, t: Tune, nomes: string[]): void {
  if (!S || !Object.hasOwn(S.tunes, car) || S.tunes[car] !== t) return;
  console.warn("[acerto] " + car + ": " + nomes.join(", "));
  const carro = CARS[car].nome;
  setTimeout(() => {
    try {
      toast(
        `${carro}: achamos um valor inválido em ${todosEles(nomes)}, que voltou ao padrão de fábrica (como o modo de segurança de um módulo de verdade). Confira no Cofre antes de correr.`,
        "al",
      );
    } catch {
      // The repair stands without its notice.
    }
  }, 600);
  setTimeout(() => {
    try {
      salvar();
    } catch {
      // The next save of the game writes it.
    }
  }, 700);
}
