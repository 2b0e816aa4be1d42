import { salvar } from "../../save";
import { stepper } from "../../shell";
import { fichaAtualiza } from "./window-state";

/** Steppers that save every change; `mostra` and the car's figures follow it. */
export const passoSalvo =
  (mostra: (v: number, antes: number | null | undefined) => void): typeof stepper =>
  (nome, dica, get, set, o) =>
    stepper(
      nome,
      dica,
      get,
      (v) => {
        const antes = get();
        set(v);
        salvar();
        mostra(v, antes);
        fichaAtualiza?.();
      },
      o,
    );
