import { S } from "../../core";
import { jaOuDepois, mostraResposta } from "../../dyno";
import { regraDe } from "../../rules";
import { buildOf, chaveSim, lembraEmPartes, tuneOf, type Unidade } from "../../save";
import { daPeca, passoDoOutroCarro } from "./car-step";
import { carroQueChega } from "./next-car";
import { outroParaRegra } from "./other-car";
import { adequa, lastroPara, PESO_MINIMO, protecaoPara, oQuePesa } from "./rule-search";
import { type Entrada, irMexer } from "./ways";

/** What is set, not fitted, and where the workshop has it. */
const AJUSTES: readonly (readonly [falta: RegExp, cat: string])[] = [
  [/do peso atrás$/, "peso"],
  [/^pneu (?:até|de pelo menos|de \d)|^aro |^slick até /, "pneu"],
  [/^comando no ponto/, "comando"],
];

const ondeAjusta = (falta: string): string | undefined => AJUSTES.find(([quando]) => quando.test(falta))?.[1];

/** What one of the player's cars has to change for a rule; undefined while it is being worked out. */
function mudancas(regras: string, id: Unidade) {
  const m = { b: buildOf(id), t: tuneOf(id) };
  const { nivel, liberadas, estoque, entregas } = S;
  const chave = `regra|${regras}|${chaveSim(id, m.b, m.t)}|${JSON.stringify([nivel, liberadas, estoque, entregas])}`;
  return jaOuDepois(chave, () => lembraEmPartes(chave, () => adequa(regras, id, m)), mostraResposta);
}

/** Nothing stays that neither a part nor a setting puts right. */
const temJeito = (regras: string, id: Unidade): boolean => mudancas(regras, id)?.resta.every(ondeAjusta) ?? true;

/** A car that is built for a rule which no car of the dealer's keeps as it comes; null when there is none. */
function prontoParaRegra(regras: string): Entrada | null {
  const { cur, owned, nivel, liberadas, estoque, entregas } = S;
  const chave = `pronto|${regras}|${JSON.stringify([cur, owned, nivel, liberadas, estoque, entregas])}`;
  const lugar = { local: "pista", regras } as const;
  const c = jaOuDepois(chave, () => carroQueChega(lugar, Number.POSITIVE_INFINITY), mostraResposta);
  return c && c.car !== cur ? passoDoOutroCarro(c) : null;
}

/** Whatever no part of the shop puts right is set in the engine bay. */
const ajusta = (sel?: string): Entrada => ({
  txt: "Ajuste o carro no Cofre.",
  ...irMexer({ j: "oficina", sel }),
});

const poeLastro = (kg: number): Entrada => ({
  txt: `Ponha ${kg} kg de lastro no Cofre.`,
  ...irMexer({ j: "oficina", sel: "peso", ajuste: "lastro" }),
});

/**
 * What the car in use breaks of a rule, and the part or the setting that puts it right, or a car that will do where
 * neither does. Null when it breaks nothing.
 */
export function passoDaRegra(regras: string): Entrada | null {
  const m = { b: buildOf(S.cur), t: tuneOf(S.cur) };
  const { nome, checa } = regraDe(regras);
  const faltas = checa(m.b, S.cur, m.t);
  const [primeira] = faltas;
  if (!primeira) return null;
  const diz = (falta: string, passo: Entrada = {}): Entrada => {
    const { txt, ...caminho } = passo.txt ? passo : ajusta();
    return { ...caminho, txt: `Fora do regulamento ${nome}: ${falta}. ${txt}` };
  };
  const c = mudancas(regras, S.cur);
  if (!c) return diz(primeira);
  if (!temJeito(regras, S.cur))
    return outroParaRegra(regras, (id) => temJeito(regras, id)) ?? prontoParaRegra(regras) ?? diz(primeira);
  const [troca] = c.trocas;
  if (troca) return diz(troca.falta, daPeca(troca));
  const [resta] = c.resta;
  const cat = resta && ondeAjusta(resta);
  if (cat) return diz(resta, ajusta(cat));
  const [protecao] = protecaoPara(S.cur, m, faltas);
  if (protecao) return diz(protecao.texto, daPeca({ cat: protecao.cat, id: protecao.min }));
  const kg = lastroPara(S.cur, m, faltas);
  if (kg) return diz(primeira, poeLastro(kg));
  const pesa = PESO_MINIMO.test(primeira) && oQuePesa(S.cur, m);
  return diz(primeira, pesa ? daPeca(pesa) : ajusta("peso"));
}
