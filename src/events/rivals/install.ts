import { txtCarros } from "../../catalogue";
import { ganchos } from "../../core";
import { REGRAS, fazRivais, pilotosComApelido } from "../../rules";

let instalado = false;

/** Completes the race classes and the rivals' cars, which need the whole catalogue. */
export function instalaAdversarios(): void {
  if (instalado) return;
  instalado = true;
  for (const regra of Object.values(REGRAS)) regra.desc = txtCarros(regra.desc);
  fazRivais();
  ganchos.pilotosComApelido = pilotosComApelido;
}
