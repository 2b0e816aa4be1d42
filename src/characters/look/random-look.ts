/*
 * Draws a random look field by field from a generator of numbers from 0 up to 1. Traits and age
 * come first, because they decide which hair, hair colours and beards are possible. The result is
 * a loose look that may still hold pairs such as overalls with shorts, which `normaliza` settles
 * later.
 */
import { pick } from "../../core";
import type { VisualPersonagem } from "../hooks";
import { type CampoDeOpcao, type Opcao, OPCOES } from "./options";
import { type Cor, CORES, CORES_CALCA, CORES_PROTETOR, CORES_SAPATO, NATURAIS } from "./palettes";

const CABELOS_FEM = [
  "comprido",
  "volumoso",
  "rabo",
  "coque",
  "cacheado",
  "blackpower",
  "trancas",
  "curto",
  "maquina",
  "degrade_curto",
  "para_tras",
] as const;
/**
 * "curto" stands twice to double its chance: 2 in 14, or 2 in 16 for the old, who also get "calvo"
 * twice.
 */
const CABELOS_MASC = [
  "careca",
  "maquina",
  "curto",
  "curto",
  "topete",
  "espetado",
  "cacheado",
  "blackpower",
  "moicano",
  "trancas",
  "degrade_curto",
  "degrade_medio",
  "degrade_grande",
  "para_tras",
] as const;
const TINGIDOS = ["platinado", "azul", "verde", "rosa", "roxo", "vermelho"] as const;

/**
 * A random look. A seeded generator gives the same person every time, so the order of the draws is sealed; `tracos`
 * can be asked for.
 */
export function sortear(r: () => number = Math.random, fixo: { tracos?: string } = {}): VisualPersonagem {
  const um = <T>(lista: readonly T[]): T => pick(r, lista);
  const opcao = <C extends CampoDeOpcao>(campo: C): Opcao<C> => um<readonly [Opcao<C>, string]>(OPCOES[campo])[0];
  /** The first of the list so often, else one of the others. */
  const raro = <C extends CampoDeOpcao>(campo: C, semNada: number): Opcao<C> => {
    const [nada, ...outros]: readonly (readonly [Opcao<C>, string])[] = OPCOES[campo];
    return r() < semNada ? nada[0] : um(outros)[0];
  };
  const cor = (lista: readonly Cor[]): string => um(lista)[0];

  // Drawn even when `fixo` settles the matter, so the numbers after it keep their places.
  const sorteado = r() < 0.4 ? "fem" : "masc";
  const tracos = fixo.tracos === "fem" || fixo.tracos === "masc" ? fixo.tracos : sorteado;
  const fem = tracos === "fem";
  // The second number is drawn only if the first did not give "idoso": 15% are old, about 38%
  // young and 47% adult.
  const idade = r() < 0.15 ? "idoso" : r() < 0.45 ? "jovem" : "adulto";
  const idoso = idade === "idoso";
  const cabelo = um<string>(fem ? CABELOS_FEM : [...CABELOS_MASC, ...(idoso ? ["calvo", "calvo"] : [])]);
  // Only the old use up a number here, and those who turn grey skip the draw between natural and
  // dyed.
  const branco = idoso && r() < 0.75;
  const corCabelo = um<string>(branco ? ["grisalho", "branco"] : r() < 0.86 ? NATURAIS : TINGIDOS);
  const roupa = opcao("roupa");
  const calca = opcao("calca");
  // Fields are evaluated from top to bottom, so moving one changes every seeded person.
  const v = {
    corpo: opcao("corpo"),
    altura: opcao("altura"),
    tracos,
    idade,
    pele: Math.floor(8 * r()),
    rosto: opcao("rosto"),
    olhos: opcao("olhos"),
    corOlhos: r() < 0.75 ? um(["castanho", "castanho", "escuro"]) : opcao("corOlhos"),
    sobrancelha: opcao("sobrancelha"),
    expressao: opcao("expressao"),
    cabelo,
    corCabelo,
    barba: fem ? "nenhuma" : raro("barba", 0.45),
    chapeu: raro("chapeu", 0.55),
    corChapeu: cor(CORES),
    oculos: raro("oculos", 0.72),
    roupa,
    corRoupa: cor(CORES),
    corRoupa2: cor(CORES),
    numero: r() < 0.7,
    calca,
    corCalca: cor(CORES_CALCA),
    sapato: opcao("sapato"),
    corSapato: cor(CORES_SAPATO),
    mao: raro("mao", 0.55),
    pose: opcao("pose"),
    protetor: r() < 0.08,
    corProtetor: cor(CORES_PROTETOR),
    extras: ["corrente", "relogio", "brinco"].filter((extra) => r() < (extra === "brinco" && fem ? 0.45 : 0.18)),
    brinco: opcao("brinco"),
    brincoLados: opcao("brincoLados"),
  };
  // Costs an extra number only when both colours are equal. Standing last, it shifts no other
  // field.
  if (v.corRoupa2 === v.corRoupa) v.corRoupa2 = cor(CORES.filter(([c]) => c !== v.corRoupa));
  return v;
}
