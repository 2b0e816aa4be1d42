import { fmt1, modeloDe, S } from "../../core";
import { jaOuDepois, mostraResposta } from "../../dyno";
import { etapaEmCurso, INSCRICAO_CBA, MOLDES_CBA, temporadaSalva } from "../../events";
import { frase } from "../../i18n";
import { CATS_CBA, type ObjetivoMissao, REGRAS } from "../../rules";
import { buildOf, chaveSim, lembraEmPartes, tuneOf } from "../../save";
import { mesmaClasse } from "../../story";
import { derrotaPara } from "../post-race/defeats";
import { depoisDaDerrota } from "./after-defeat";
import { AS_PECAS, emPecas, type Fala, passoDoReforco } from "./car-step";
import { type ClasseAoAlcance, classeAoAlcance } from "./class-search";
import { passoDoPerigo } from "./danger-step";
import { passoDinheiro } from "./money-step";
import { outroDeClasse } from "./other-car";
import { contraORegulamento } from "./rule-search";
import { passoDaRegra } from "./rule-step";
import { contas } from "./goal-time";
import type { Lugar } from "./quicker-car";
import { type Entrada, irMexer } from "./ways";
import { passoDaFrente } from "./wheelie-step";
import { comTudo } from "./whole-plan";

const daClasse = (cat: string): string => `${REGRAS[cat].nome} (tempo típico ${REGRAS[cat].tempo})`;

/** The class for the current car; undefined while it is being worked out. */
function procura(cats: readonly string[]): ClasseAoAlcance | null | undefined {
  const id = S.cur;
  // A season ends after its last stage.
  const etapas = cats.map((cat) => `${cat}${temporadaSalva(cat)?.etapa ?? 1}`);
  const chave = `classe|${chaveSim(id, buildOf(id), tuneOf(id))}|${etapas.join()}|${S.nivel}`;
  return jaOuDepois(chave, () => lembraEmPartes(chave, () => classeAoAlcance(id, cats)), mostraResposta);
}

/** Parts and ballast without which the inspection refuses the car; null when it has them. */
function oQueFalta({ cat, pecas, custo, lastro }: ClasseAoAlcance): Entrada | null | undefined {
  if (pecas.length) {
    const fala: Fala = {
      plano: ({ acerto }, resta) =>
        resta ? `Ao seu alcance está a ${daClasse(cat)}: faltam ${emPecas({ acerto }, resta)}` : "",
      paraQue: () => `entrar na ${REGRAS[cat].nome}`,
      ainda: "",
      comAcerto: "",
      semSaida: "",
    };
    const lugar: Lugar = { local: "pista", regras: cat };
    const reforcos = [{ plano: cat, pecas, custo, rende: 1 }];
    return passoDoReforco(
      `classe|${cat}`,
      () => comTudo(lugar, { alvo: 0, agora: 1, reforcos }),
      () => fala,
      { lugar },
    );
  }
  return lastro
    ? {
        ...irMexer({ j: "oficina", sel: "peso" }),
        txt: `Para a ${daClasse(cat)} falta peso: ponha ${lastro} kg de lastro no Cofre.`,
      }
    : null;
}

/** The car may enter, and is slower than those that race there. */
function maisRapido({ cat, alvo }: ClasseAoAlcance): Entrada | null | undefined {
  const anda = `Na ${daClasse(cat)} o seu carro ainda fica para trás`;
  const lugar: Lugar = { local: "pista", regras: cat };
  return passoDoReforco(
    `ritmo|${cat}|${fmt1(alvo)}`,
    () => contas(lugar, alvo),
    () => ({
      plano: (r, resta) => {
        const pecas = emPecas(r, resta);
        return pecas && `${anda}: ${pecas}`;
      },
      paraQue: ({ plano }) => (plano ? `${plano}, que anda na ${REGRAS[cat].nome}` : AS_PECAS),
      ainda: anda,
      comAcerto: `O seu carro anda na ${REGRAS[cat].nome}`,
      semSaida: "",
    }),
    { lugar },
  );
}

const comMolde = (): string[] => CATS_CBA.filter((cat) => MOLDES_CBA[cat]?.b);

/** What keeps the current car out of these classes, or of all; null when nothing does, or nobody knows. */
export function entraNaClasse(cats: readonly string[] = comMolde()): Entrada | null {
  const c = procura(cats);
  return (c && oQueFalta(c)) ?? null;
}

/** No part of its drivers makes the car one for these classes: something has to come off it, or it is the wrong car. */
function semClasse(cats: readonly string[]): Entrada | null {
  const m = { b: buildOf(S.cur), t: tuneOf(S.cur) };
  const contra = (cat: string): number => contraORegulamento(cat, S.cur, m).length;
  const [dele] = cats
    .filter((cat) => MOLDES_CBA[cat].carros.includes(modeloDe(S.cur)))
    .toSorted((x, y) => contra(x) - contra(y));
  return (dele && passoDaRegra(dele)) || outroDeClasse(cats);
}

/** A car that belongs to one of these classes; null when nothing is missing, or nobody knows. */
export function passoDaCategoria({ cats }: Pick<ObjetivoMissao<"categoria">, "cats">): Entrada | null {
  const quais = comMolde().filter((cat) => mesmaClasse(cats, REGRAS[cat].nome));
  if (!quais.length) {
    const regra = Object.keys(REGRAS).find((id) => mesmaClasse(cats, id));
    return regra ? passoDaRegra(regra) : null;
  }
  const c = procura(quais);
  return c === undefined ? null : c ? (oQueFalta(c) ?? null) : semClasse(quais);
}

/** The national series: the class within reach, what the car lacks for it, and what that costs. */
export function passoDaClasse({ cats, txt = "" }: Pick<ObjetivoMissao<"cba">, "cats" | "txt">): Entrada | null {
  if (etapaEmCurso()) return null;
  const perigo = passoDoPerigo({ local: "pista", regras: "livre" });
  if (perigo) return perigo;
  const quais = comMolde().filter((cat) => !cats || mesmaClasse(cats, REGRAS[cat].nome));
  const c = procura(quais);
  if (c === undefined) return null;
  if (!c) return semClasse(quais);
  const { cat } = c;
  const taxa = INSCRICAO_CBA[cat];
  const derrota = derrotaPara(cat);
  const lugar = { local: "pista", regras: cat } as const;
  const antes = passoDaFrente(lugar) ?? oQueFalta(c) ?? maisRapido(c);
  // Nothing makes it quicker any more: then the driver has to.
  if (antes?.txt) return antes;
  if (S.money < taxa) return passoDinheiro(taxa, "a inscrição");
  const perdeu = derrota && depoisDaDerrota({ derrota, nome: REGRAS[cat].nome, classe: true, lugar, txt });
  return perdeu
    ? { ...perdeu, perdeu: true }
    : { txt: frase("{0}. {1}", txt, `O seu carro passa na ${daClasse(cat)}.`) };
}
