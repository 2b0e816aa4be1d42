import { type Race, fmt2, fmt3 } from "../../core";
import { ajudaAcerto } from "../../save";
import { erroDeTroca, etPrevisto, podeFazer } from "../../race";
import type { Sim } from "../../sim";
import { correuFrio, REACAO_BOA, REACAO_IDEAL, SAIDA_RUIM } from "./driver-faults";

const REACAO_MEDIA = 0.2;
/** Behind the prediction by more than this the driver left time on the track, s. */
const SOBROU = 0.25;

const TROCA = {
  corte: "Troca no corte de giro: troque quando o shift light acender.",
  cedo: "Troca cedo demais: espere o shift light.",
  pe: "Troca com o pé cravado: alivie o pé na troca.",
};

/** What lost time in a run: the launch, then the first fault of its shifts. */
export function diagnosticoPassada(R: Pick<Race, "trocas" | "auto">, s: Sim, t60Carro: number): string[] {
  const linhas: string[] = [];
  if (s.t60 && t60Carro && s.t60 > t60Carro + SAIDA_RUIM)
    linhas.push(
      correuFrio(s)
        ? "Patinou na saída com o pneu frio: faça o burnout antes de alinhar."
        : "Saída fraca: patinou ou o giro caiu. Confira a calibragem, a regulagem da embreagem e o giro de largada.",
    );
  // The assisted gearbox's shifts are nobody's fault.
  const erro = R.auto ? null : erroDeTroca(R, s);
  if (erro) linhas.push(TROCA[erro]);
  return linhas.length
    ? linhas
    : [
        "A passada deixou tempo na pista: patinou ou trocou fora do ponto. Burnout, calibragem e trocar no shift light.",
      ];
}

/** How much stronger the rival's car is, % of power for its weight. */
function faltaForca(meu: number, dele: number, comNumeros: boolean): string {
  const falta = Math.round(((meu / dele) ** 3 - 1) * 100);
  const tempo = fmt2(dele);
  if (comNumeros)
    return `Mesmo perfeito, o seu carro anda ${fmt2(meu)} s e ele ${tempo} s. Falta uns ${falta}% de potência por peso (ou mais tração).`;
  if (falta <= 8)
    return `Mesmo com a passada limpa, o carro rival (${tempo} s) anda um pouco mais que o seu. Falta pouca potência por peso (ou mais tração).`;
  if (falta <= 25)
    return `Mesmo com a passada limpa, o carro rival (${tempo} s) anda mais que o seu. Falta potência por peso (ou mais tração).`;
  return `Mesmo com a passada limpa, o carro rival (${tempo} s) anda bem mais que o seu. Falta muita potência por peso: é hora de peça.`;
}

/** Why a race was lost, line by line; null without a rival or a time. */
export function oQueFaltou(R: Race, s: Sim, rt: number | null, et: number | null): string[] | null {
  const { rival } = R;
  if (!rival || et === null) return null;
  const p = podeFazer(s, R);
  const prev = etPrevisto(p, R.dist);
  const comNumeros = ajudaAcerto() === "tudo";
  const linhas: string[] = [];
  if (rt && rt > REACAO_BOA)
    linhas.push(`Reação de ${fmt3(rt)} s: só ela custou ${fmt2(rt - REACAO_IDEAL)} s. Solte no verde, não depois.`);
  if (et > prev + SOBROU)
    linhas.push(
      ...(comNumeros
        ? [
            `O carro pode fazer ${fmt2(prev)} s e fez ${fmt2(et)} s: patinou ou trocou fora do ponto. Burnout, calibragem e trocar no shift light.`,
          ]
        : diagnosticoPassada(R, s, p.t60)),
    );
  if (prev > rival.et + 0.05) linhas.push(faltaForca(prev, rival.et, comNumeros));
  const atras = et + (rt || REACAO_MEDIA) - rival.et - Math.max(0, rival.rt ?? 0);
  // After a jumped start the quicker car lost too: its verdict says why.
  if (!linhas.length && atras > 0) linhas.push(`Foi por pouco: ${fmt3(atras)} s. Mais uma tentativa costuma resolver.`);
  return linhas;
}
