import { CARS } from "../../catalogue";
import { ganchos } from "../../core";

/** Seu Avelino's car, while he looks for somebody to drive it. */
const DO_AVELINO = { modelo: "imperial_cupe", missao: "a2_avelino", preco: 12_000 };

/** What the dealership asks for a new car. */
export const precoCarro = (modelo: string): number =>
  modelo === DO_AVELINO.modelo && ganchos.ativas?.().some(({ id }) => id === DO_AVELINO.missao)
    ? DO_AVELINO.preco
    : CARS[modelo].preco;
