import { type ArgsJanela, abrir, janela, janelaArgs } from "../../shell";
import type { LinhaRef } from "./reference-setup";

/** Opens a window for the car on the bench. Who comes from the rollers gets back to them by closing it. */
export function abreDaBancada(app: string, args: ArgsJanela = {}): void {
  const dosRolos = janela === "dyno" || janelaArgs["volta"] === "dyno";
  abrir(app, dosRolos ? { ...args, volta: "dyno" } : args);
}

/** Opens workshop or module where a setting is made; `ajuste`: the field of the tune that it is about. */
export function lugarDoAjuste(onde: LinhaRef["onde"], ajuste?: string): void {
  if (onde.j === "oficina") {
    abreDaBancada("oficina", { sel: onde.sel, ajuste });
    return;
  }
  abreDaBancada("modulo", { pag: onde.pag });
}
