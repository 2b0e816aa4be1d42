import { CARS } from "../../catalogue";
import { type Build, fmt1, modeloDe, S, type Tune } from "../../core";
import { jaOuDepois, menosPressaoEmPartes, mostraResposta, pecaQueAguentaEmPartes } from "../../dyno";
import { etapaEmCurso, INSCRICAO_CBA, MOLDES_CBA, temporadaSalva } from "../../events";
import { frase } from "../../i18n";
import { categoriaDe, CATS_CBA, degrauCat, type ObjetivoMissao, REGRAS } from "../../rules";
import { buildOf, chaveSim, lembraEmPartes, tuneOf, type Unidade } from "../../save";
import { copia } from "../../sim";
import { classeDoCarro, mesmaClasse } from "../../story";
import { derrotaPara } from "../post-race/defeats";
import { depoisDaDerrota } from "./after-defeat";
import { AS_PECAS, daPeca, emPecas, type Fala, limitaPressao, passoDoComecado, passoDoReforco } from "./car-step";
import { type ClasseAoAlcance, classeAoAlcance } from "./class-search";
import { passoDoPerigo } from "./danger-step";
import { passoDinheiro } from "./money-step";
import { comPressao, type Pressao } from "./more-boost";
import { outroDeClasse } from "./other-car";
import { comPorque } from "./part-step";
import { contraORegulamento } from "./rule-search";
import { passoDaRegra } from "./rule-step";
import { contas } from "./goal-time";
import type { Lugar } from "./quicker-car";
import { type Entrada, irMexer } from "./ways";
import { passoDaFrente } from "./wheelie-step";
import { comTudo } from "./whole-plan";

const daClasse = (cat: string): string => `${REGRAS[cat].nome} (tempo típico ${REGRAS[cat].tempo})`;

const PODIO = 3;

/** The class for the current car, and for such a place; undefined while it is being worked out. */
function procura(cats: readonly string[], pos = PODIO): ClasseAoAlcance | null | undefined {
  const id = S.cur;
  // A season brings its own drivers, and ends after its last stage.
  const etapas = cats.map((cat) => `${cat}${temporadaSalva(cat)?.etapa ?? 0}`);
  const chave = `classe|${chaveSim(id, buildOf(id), tuneOf(id))}|${etapas.join()}|${pos}|${S.nivel}`;
  return jaOuDepois(chave, () => lembraEmPartes(chave, () => classeAoAlcance(id, cats, pos)), mostraResposta);
}

/** Parts and ballast without which the inspection refuses the car; null when it has them. */
function oQueFalta({ cat, pecas, custo, tira, lastro, naFrente }: ClasseAoAlcance): Entrada | null | undefined {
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
  if (tira) return passoDaRegra(cat);
  return lastro
    ? {
        ...irMexer({ j: "oficina", sel: "peso", ajuste: "lastro" }),
        txt: naFrente
          ? `Para a ${daClasse(cat)} falta peso na frente: ponha ${lastro} kg de lastro ali, no Cofre.`
          : `Para a ${daClasse(cat)} falta peso: ponha ${lastro} kg de lastro no Cofre.`,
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
    // The drivers' times change with the season, and with the player's own starts.
    { lugar, para: `ritmo|${cat}` },
  );
}

const comMolde = (): string[] => CATS_CBA.filter((cat) => MOLDES_CBA[cat]?.b);

/** What keeps the current car out of these classes, or of all; null when nothing does, or nobody knows. */
export function entraNaClasse(cats: readonly string[] = comMolde()): Entrada | null {
  const c = procura(cats);
  return (c && oQueFalta(c)) ?? null;
}

/** Of these classes the one for the model in use whose rule the car breaks least. */
function classeDoModelo(cats: readonly string[]): string | undefined {
  const m = { b: buildOf(S.cur), t: tuneOf(S.cur) };
  const contra = (cat: string): number => contraORegulamento(cat, S.cur, m).length;
  return cats
    .filter((cat) => MOLDES_CBA[cat].carros.includes(modeloDe(S.cur)))
    .toSorted((x, y) => contra(x) - contra(y))[0];
}

/**
 * No part of its drivers makes the car one for these classes: something has to come off it, its engine wouldn't bear them,
 * or it is the wrong car.
 */
function semClasse(cats: readonly string[]): Entrada | null {
  // Half built for one of them, an engine may not bear a run.
  for (const cat of cats)
    for (const para of [`classe|${cat}`, `ritmo|${cat}`]) {
      const resto = passoDoComecado(para, { local: "pista", regras: cat });
      if (resto) return resto;
    }
  const dele = classeDoModelo(cats);
  const passo = dele && (passoDaRegra(dele) ?? passoDoPerigo({ local: "pista", regras: dele }));
  return passo || outroDeClasse(cats);
}

interface MenosForca {
  menos: Pressao | null;
  mola: { id: string } | null;
}

/** The boost with which a car falls into one of these classes, or the spring that lets it fall so low. */
function* menosForca(id: Unidade, cats: readonly string[]): Generator<void, MenosForca> {
  const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
  const cabe = (nb: Build, nt: Tune): boolean => mesmaClasse(cats, categoriaDe(id, nb, nt)?.cod ?? "");
  const semModulo = (nt: Tune): Tune => comPressao(nt, { boostGear: nt.boostGear.map(() => 0) });
  const menos = yield* menosPressaoEmPartes(id, b, t, (nt) => cabe(b, nt));
  if (menos) return { menos, mola: null };
  return { menos, mola: yield* pecaQueAguentaEmPartes(id, b, t, "wg", (nb, nt) => cabe(nb, semModulo(nt))) };
}

/** The inspection lets the car in, and its power for its weight puts it into another class. */
function pelaForca(c: ClasseAoAlcance, quais: readonly string[]): Entrada | null {
  const id = S.cur;
  const cod = classeDoCarro(id);
  const cats = quais.map((cat) => REGRAS[cat].nome);
  if (!cod) return null;
  if (degrauCat(cod) < Math.min(...cats.map(degrauCat))) return maisRapido(c) ?? null;
  const chave = `forca|${cats.join()}|${chaveSim(id, buildOf(id), tuneOf(id))}|${S.nivel}`;
  const r = jaOuDepois(chave, () => lembraEmPartes(chave, () => menosForca(id, cats)), mostraResposta);
  const passo = r?.menos ? limitaPressao(r.menos) : r?.mola && daPeca({ cat: "wg", id: r.mola.id });
  return passo ? comPorque(`Com a potência de hoje o ${CARS[id].nome} está na ${cod}.`, passo) : null;
}

/** A car that belongs to one of these classes; null when nothing is missing, or nobody knows. */
export function passoDaCategoria({ cats }: Pick<ObjetivoMissao<"categoria">, "cats">): Entrada | null {
  if (mesmaClasse(cats, classeDoCarro(S.cur) ?? "")) return null;
  const quais = comMolde().filter((cat) => mesmaClasse(cats, REGRAS[cat].nome));
  if (!quais.length) {
    const regra = Object.keys(REGRAS).find((id) => mesmaClasse(cats, id));
    return regra ? passoDaRegra(regra) : null;
  }
  const c = procura(quais);
  if (c === undefined) return null;
  return c ? (oQueFalta(c) ?? pelaForca(c, quais)) : semClasse(quais);
}

/** The national series: the class within reach, what the car lacks for it, and what that costs. */
export function passoDaClasse({
  cats,
  pos,
  txt = "",
}: Pick<ObjetivoMissao<"cba">, "cats" | "pos" | "txt">): Entrada | null {
  if (etapaEmCurso()) return null;
  const quais = comMolde().filter((cat) => !cats || mesmaClasse(cats, REGRAS[cat].nome));
  const c = procura(quais, pos);
  if (c === undefined) return null;
  if (!c) return semClasse(quais);
  const { cat } = c;
  const taxa = INSCRICAO_CBA[cat];
  const derrota = derrotaPara(cat);
  const lugar = { local: "pista", regras: cat } as const;
  const antes = passoDoPerigo(lugar) ?? passoDaFrente(lugar) ?? oQueFalta(c) ?? maisRapido(c);
  // Nothing makes it quicker any more: then the driver has to.
  if (antes?.txt) return antes;
  if (S.money < taxa) return passoDinheiro(taxa, "a inscrição");
  const passa = `O seu carro passa na ${daClasse(cat)}`;
  const perdeu = derrota && depoisDaDerrota({ derrota, nome: REGRAS[cat].nome, classe: true, lugar, txt: passa });
  return perdeu ? { ...perdeu, perdeu: true } : { txt: frase("{0}. {1}.", txt, passa) };
}
