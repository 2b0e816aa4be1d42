import { S } from "../core";
import { modal } from "../shell";
import { impedeCorrer } from "../workshop";
import { regraDe } from "../rules";
import { bloqueios } from "../race";

/** Where a competition under way races. */
export interface OndeCorre {
  regras?: string;
  dist?: number;
  local?: string;
}

/**
 * A competition under way whose car may not race any more: says why, and offers the way out, so that nobody is stuck in
 * it. False when the car may race.
 */
export function foraDaProva({ regras = "livre", dist, local }: OndeCorre, saida: string, sai: () => void): boolean {
  const [motivo] = bloqueios(regras, dist, local);
  if (!motivo) return false;
  const parado = impedeCorrer(S.cur);
  const conserta = `Acerte o carro na Oficina, ou troque para um que passe na ${regraDe(regras).nome}, para correr.`;
  modal(parado ? "Carro parado" : "Fora do regulamento", parado ?? `${motivo} ${conserta}`, [
    { t: "Voltar", pri: true },
    { t: saida, fn: sai },
  ]);
  return true;
}
