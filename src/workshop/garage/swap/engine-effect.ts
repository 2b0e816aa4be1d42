import { CARS, kitPago, kitSwap, podeReceber } from "../../../catalogue";
import { brl, emFatias } from "../../../core";
import { el, fill } from "../../../platform";
import { buildOf, type MotorTido, tuneOf, type Unidade } from "../../../save";
import { peakPower } from "../../../sim";
import { cvComMotor } from "./predicted-engine";

/** The kit that an engine still needs in this car; null when none is due. */
export const kitDevido = (car: Unidade, fam: string): { preco: number; desc: string } | null =>
  kitPago(car, fam, buildOf(car)) ? null : kitSwap(car, fam);

/** What an engine would make of a car, and what it still costs there. */
export interface EfeitoDoMotor {
  linha: HTMLElement;
  /** Fills in the power. */
  conta: () => void;
}

/** `hoje`: beside what the car makes today, where no other line tells it. */
export function efeitoDoMotor(car: Unidade, m: MotorTido, { hoje = false } = {}): EfeitoDoMotor {
  if (!podeReceber(car, m.fam))
    return { linha: el("small", { class: "pe-txt" }, `Não cabe no ${CARS[car].nome}.`), conta: () => {} };
  const kit = kitDevido(car, m.fam);
  const anda = hoje && !buildOf(car).falta?.includes("motor");
  // As long while the figures are being worked out: the list below stays where it is.
  const diz = (cv: number | string | null, agora: number | string): string =>
    [
      cv !== null && `Neste carro ≈ ${cv} cv`,
      anda && `hoje ele faz ${agora}`,
      kit && `kit de adaptação ${brl(kit.preco)}: ${kit.desc}`,
    ]
      .filter(Boolean)
      .join(" · ");
  const linha = el("small", null, diz("…", "…"));
  const conta = (): void => {
    const agora = anda ? Math.round(peakPower(car, buildOf(car), tuneOf(car)).cv) : "";
    fill(linha, diz(cvComMotor(car, m), agora));
  };
  return { linha, conta };
}

function* umPorUm(efeitos: readonly EfeitoDoMotor[]): Generator<void, void> {
  for (const { conta } of efeitos) {
    conta();
    yield;
  }
}

/** Works them out between the frames, for as long as the list is on the page. */
export const contaEfeitos = (efeitos: readonly EfeitoDoMotor[], lista: HTMLElement): void =>
  void emFatias(umPorUm(efeitos), () => {}, { espera: () => lista.isConnected });
