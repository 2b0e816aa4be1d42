import { S, brl } from "../../core";
import { quadroAberto } from "../../events";
import { ativas } from "../../story";
import type { Entrada } from "./ways";

/** Today's board holds a customer's car, as far as anybody has looked. Before the first act one turns up in need. */
function temNoQuadro(): boolean {
  const deHoje = S.quadro?.dia === S.dia ? S.quadro.itens : null;
  if (!deHoje || (!quadroAberto() && !deHoje.length)) return true;
  return deHoje.some((it) => it.tipo === "enc" && !it.feito);
}

/** A customer waits for somebody to take his car. */
export const temTrabalho = (): boolean =>
  !S.cliente &&
  (temNoQuadro() || ativas().some(({ id, obj }) => obj.some((o, i) => o.tipo === "encomenda" && !S.mis[id].obj[i])));

/** How to earn what is missing. Takes the place of whatever the step led to. */
export function passoDinheiro(valor: number, oQue: string): Entrada {
  const faltam = brl(valor - S.money);
  return temTrabalho()
    ? {
        txt: `Faltam ${faltam} para ${oQue}: pegue um serviço de bancada com o Vorara.`,
        local: "oficina",
        obj: "tedim",
        fn: undefined,
      }
    : {
        txt: `Faltam ${faltam} para ${oQue}: ganhe nos desafios do Calendário ou no Circuito.`,
        local: "garagem",
        obj: "cal",
        fn: undefined,
      };
}
