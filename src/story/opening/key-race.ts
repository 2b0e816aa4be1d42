import { $, el, fill } from "../../platform";
import { type Corrida, S } from "../../core";
import { rivalDe } from "../../rules";
import { abrirCorrida, corrida, fechaCorrida, type ResultadoCorrida } from "../../race";
import { irModo } from "../../shell";
import { fila, tocarFila } from "../../characters";
import { ET_BLACK, ET_BLACK_LIMITE } from "./boss";
import { entregaAChave } from "./opening";
import { montaCarroAbertura } from "./opening-car";
import { TITULO_ABERTURA } from "./opening-scenes";

/** The race for the key; `limite`: he has lost one, and holds nothing back. */
export function correrAbertura(limite: boolean): void {
  if (!S?.abertura) return;
  // A car that broke in the last one is whole again.
  montaCarroAbertura();
  const c: Corrida = {
    tipo: "abertura",
    abertura: true,
    titulo: TITULO_ABERTURA,
    local: "rua",
    regras: "livre",
    premio: 0,
    noite: true,
    cenario: "avenida",
    rival: {
      ...rivalDe("black"),
      pers: "cascudo",
      hist: true,
      queimaFixa: false,
      etAlvo: limite ? ET_BLACK_LIMITE : ET_BLACK,
    },
    aula: true,
    aulaQuem: "black",
    aulaRot: "Senhor BLACK · primeira vez na rua",
    voltarTxt: "Continuar ▶",
    avisoSair: [
      "Desistir do racha?",
      "Na rua, quem desiste perde do mesmo jeito: a chave fica com o Senhor BLACK.",
      "Entregar a chave",
    ],
    destino: destinoAbertura,
    aoResultado: resultadoAbertura,
  };
  abrirCorrida(c);
  if (corrida === c) c.rivalQueima = false;
  // Whatever kept it from opening, the night goes on.
  else entregaAChave();
}

/** The race on the screen belongs to the opening. */
export const corridaDaAbertura = (): boolean => !!corrida?.abertura;

export const primeiroRacha = (): void => correrAbertura(false);
const rachaNoLimite = (): void => correrAbertura(true);

/** The result of that night offers nothing and pays nothing: it only leads on. */
export function resultadoAbertura({ venceu, corpo, foot }: ResultadoCorrida): void {
  if (!S.abertura) return;
  S.abertura.venceu = venceu;
  // A blown engine queued its own scene.
  fila.length = 0;
  $(".ofertas", corpo)?.remove();
  $(".ganhos", corpo)?.remove();
  const dica = $(".objetivo > .tit", corpo);
  if (dica) dica.textContent = "Dica";
  const segue = (): void => {
    fechaCorrida();
    destinoAbertura();
  };
  fill(foot, el("button", { id: "ab-continuar", class: "btn pri", type: "button", onclick: segue }, "Continuar ▶"));
}

/** After a win comes the same race against a quicker boss; all else costs the key. */
export function destinoAbertura(): void {
  const { abertura } = S;
  if (!abertura) {
    irModo("hub");
    return;
  }
  if (!abertura.venceu) {
    entregaAChave();
    return;
  }
  delete abertura.venceu;
  fila.push("ab_black_limite");
  tocarFila(rachaNoLimite);
}
