import { CARS } from "../../catalogue";
import type { PassoGuia } from "../../city";
import { S, brl } from "../../core";
import { irDormir } from "./part-step";
import { temTrabalho } from "./money-step";
import { vaiPara } from "./ways";

/** How to come by the money for a repair. */
export function semDinheiroPara(titulo: string, oQue: string, custo: number): PassoGuia {
  const custa = `${oQue} custa ${brl(custo)} (faltam ${brl(custo - S.money)})`;
  if (temTrabalho())
    return {
      titulo,
      txt: `${custa}: faça um serviço de bancada com o Vorara.`,
      local: "oficina",
      obj: "tedim",
    };
  if (S.owned.length > 1)
    return { titulo, txt: `${custa}: corra com outro carro enquanto isso.`, local: "garagem", obj: "chaves" };
  // Empty shelves have nothing to sell.
  if (!S.estoque.length)
    return { titulo, local: "garagem", ...irDormir(), txt: `${custa}: durma e veja os serviços do Vorara amanhã.` };
  return {
    titulo,
    txt: `${custa}: venda peças do estoque ou durma e veja os serviços do Vorara amanhã.`,
    local: "garagem",
    obj: "ferr",
  };
}

/** A broken engine: its repair, or the money for it; `conserta` opens the repair. */
export function passoQuebrado(conserta?: () => void): PassoGuia {
  const titulo = "Motor quebrado";
  const custo = S.quebrado[S.cur]?.custo ?? 0;
  if (S.money < custo) return semDinheiroPara(titulo, "A retífica", custo);
  return {
    titulo,
    txt: `Conserte o motor do ${CARS[S.cur].nome} no cofre`,
    local: "garagem",
    obj: "carro",
    ...(conserta && { fn: vaiPara("garagem", conserta) }),
  };
}
