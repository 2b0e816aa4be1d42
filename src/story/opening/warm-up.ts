import { drawCar } from "../../art";
import { canvasDe } from "../../platform";
import { quandoFolgar } from "../../core";
import { charImg, img, modo } from "../../shell";
import { adiantaCenario } from "../../venues";
import { carroBlack } from "./boss";
import { buildAbertura } from "./opening-car";
import { PADRAO_ABERTURA } from "./opening-record";

const AVENIDA = { id: "avenida", periodo: "noite", chuva: false };

/** Paints the street, both cars and the boss while the new driver's form is still filled in: one thing an idle moment. */
export function aqueceAbertura(): void {
  const [, g] = canvasDe(1, 1);
  const { id, b } = carroBlack();
  const passos: (() => boolean)[] = [
    () => adiantaCenario(AVENIDA),
    () => drawCar(g, PADRAO_ABERTURA.base, buildAbertura(), 0, 0),
    () => drawCar(g, id, b, 0, 0),
    () => !!img(charImg("black:confiante")),
  ];
  const anda = (): void => {
    if (modo !== "novo") return;
    if (passos[0]()) passos.shift();
    if (passos.length) quandoFolgar(anda);
  };
  quandoFolgar(anda);
}
