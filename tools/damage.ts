import { gerarAgenda } from "../src/career";
import { S } from "../src/core";
import { guardaPuxada, varre } from "../src/dyno";
import { defGc, listaRua, montarEventoGc, temporadaDe } from "../src/events";
import { carCtx, preparaSave } from "../src/save";

type Registro = Record<string, unknown>;

/** What stands in place of a field; undefined: nothing does. */
const ERRADOS: readonly unknown[] = [
  ...[undefined, null, true, false, "", "x", "constructor", "__proto__", "fernao"],
  ...[-1, 0.5, 7, 1e9, 1e308, [], {}, [null], [1, 2], { a: 1 }, "x".repeat(100_000)],
];

/** The format decides whether a game is read at all, and the seal is made anew. */
const FORA = ["v", "selo", "seloEm", "seloV", "salvoEm"];

/** Puts a wrong value into a random place of a stored game; where, and what. */
export function estraga(s: Registro, r: () => number): string {
  const sorteia = <T>(lista: readonly T[]): T => lista[Math.floor(r() * lista.length)];
  let onde = s;
  const caminho = [sorteia(Object.keys(s).filter((k) => !FORA.includes(k)))];
  for (let k = caminho[0]; r() < 0.8; caminho.push(k)) {
    const dentro = onde[k];
    if (typeof dentro !== "object" || dentro === null || !Object.keys(dentro).length) break;
    onde = dentro as Registro;
    k = sorteia(Object.keys(dentro));
  }
  const k = caminho[caminho.length - 1];
  const errado = structuredClone(sorteia(ERRADOS));
  if (errado === undefined) delete onde[k];
  else onde[k] = errado;
  return `${caminho.join("/")} = ${JSON.stringify(errado)?.slice(0, 40)}`;
}

/** Fields that follow others: the day that a mission opened on, whose car the bench holds, a stake that goes back. */
const SEGUEM: Readonly<Record<string, readonly string[]>> = {
  ato: ["atoSalvo", "mis"],
  dia: ["mis"],
  flags: ["mis"],
  famaRua: ["mis"],
  famaPista: ["mis"],
  cliente: ["bancada"],
  naMesa: ["money"],
};

/** Damages a stored game once or twice, many times over; every time that more was lost than what was damaged. */
export function danosDemais(texto: string, vezes: number, r: () => number): string[] {
  const abre = (s: unknown): Registro | null => JSON.parse(JSON.stringify(preparaSave(s)));
  const inteiro = abre(JSON.parse(texto))!;
  const demais: string[] = [];
  for (let n = 0; n < vezes; n++) {
    const s = JSON.parse(texto) as Registro;
    const feitos = Array.from({ length: 1 + (n % 2) }, () => estraga(s, r));
    const campos = feitos.map((f) => f.split(/[/ ]/)[0]);
    const podem = new Set([...campos, ...campos.flatMap((k) => SEGUEM[k] ?? []), "editado", "editadoEm"]);
    const aberto = abre(s);
    const outros = Object.keys({ ...inteiro, ...aberto }).filter(
      (k) => !podem.has(k) && JSON.stringify(aberto?.[k]) !== JSON.stringify(inteiro[k]),
    );
    if (!aberto || outros.length) demais.push(`${feitos.join(" & ")}: ${aberto ? outros.join(" ") : "everything"}`);
  }
  return demais;
}

/** Adds to the loaded game what the story doesn't lead to. */
export function completaOJogo(): void {
  listaRua();
  temporadaDe("dtc");
  const prova = defGc("copa1")!;
  S.dia = 84 * Math.ceil(S.dia / 84) + prova.dia;
  montarEventoGc(Math.ceil(S.dia / 84), prova, "dtb", true, null);
  gerarAgenda();
  guardaPuxada(carCtx(), varre(carCtx()));
}
