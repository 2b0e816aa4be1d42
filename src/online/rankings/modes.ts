import { ganchos } from "../../core";
import { barraDeAbas } from "../../shell";
import { irAba, redesenha } from "../window/window";
import { RK } from "./times";

/** Times of single runs, or races won against others. */
export const modos = (): HTMLElement =>
  barraDeAbas(
    [
      ["tempos", "Tempos nos 201 m"],
      ["rachas", "Rachas online"],
    ] as const,
    RK.modo,
    (modo) => {
      ganchos.somUi?.("mover");
      RK.modo = modo;
      redesenha(true);
    },
  );

/** The ranking tab, with the races in front. */
export function abreRachas(): void {
  RK.modo = "rachas";
  irAba("ranking");
}
