import { type ArgsJanela, abrir, janela, janelaArgs } from "../../shell";
import type { LinhaRef } from "./reference-setup";

/** Opens a window for the car on the bench. Who comes from the rollers gets back to them by closing it. */
export function abreDaBancada(app: string, args: ArgsJanela = {}): void {
  const dosRolos = janela === "dyno" || janelaArgs["volta"] === "dyno";
  abrir(app, dosRolos ? { ...args, volta: "dyno" } : args);
}

/** Opens workshop or module where a setting is made. */
export function lugarDoAjuste(onde: LinhaRef["onde"]): void {
  if (onde.j === "oficina") {
    abreDaBancada("oficina", { sel: onde.sel });
    return;
  }
  abreDaBancada("modulo", { pag: onde.pag });
}
