import { S, brl } from "../../core";
import { climaDoDia } from "../../sim";

/** What Galego takes for wetting the avenue. */
export const CUSTO_PIPA = 300;

const PREVISAO = 90;

/** The next day with rain, today included; null when none is in sight. */
export function proximaChuva(): number | null {
  for (let dia = S.dia; dia < S.dia + PREVISAO; dia++) if (climaDoDia(dia).chuva) return dia;
  return null;
}

export function textoChuva(): string {
  const dia = proximaChuva();
  if (dia === S.dia) return "Hoje está chovendo: a pista já está molhada.";
  const faltam = (dia ?? 0) - S.dia;
  const previsao =
    dia === null
      ? "Sem chuva na previsão."
      : `Previsão do rádio: chuva no dia ${dia} (daqui a ${faltam} dia${faltam > 1 ? "s" : ""}).`;
  return `Hoje está seco. ${previsao} Ou o Galego molha a avenida com o caminhão-pipa por ${brl(CUSTO_PIPA)}.`;
}
