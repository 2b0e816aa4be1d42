import { salvar } from "../../save";
import { arredonda, type Corrida, S, fmt2, fmt3 } from "../../core";
import { _passarDiaBase, dialInicial } from "../../events";
import { bloqueiaEntrada, abrirCorrida } from "../../race";
import { climaDoDia } from "../../sim";
import { missaoComObj, tocaAberturaPendente } from "../missions/deferred-scene";
import { progresso } from "../missions/missions";
import { fazerVistoria } from "./inspection";

/** Three runs alike, and three runs right above the time that the driver called. */
export type ProvaDeCarteira = "constancia" | "indice";

declare module "../../core/records" {
  interface Save {
    /** The licence test under way. */
    prova?: {
      id: ProvaDeCarteira;
      /** Times of the valid runs in a row, or how far above the dial they were, s. */
      seq: number[];
      /** The last dial, s. */
      dial?: number;
    } | null;
  }
}

const PASSADAS = 3;
/** Largest difference between three times, and largest distance above the dial, s. Both are shown with three decimals. */
const DIFERENCA_MAX = 0.15;
const MARGEM_MAX = 0.1;

const RECOMECA = "A sequência recomeça";
const INVALIDA = `Carteira: passada inválida (queimou ou quebrou). ${RECOMECA}.`;

const TITULO: Readonly<Record<ProvaDeCarteira, string>> = {
  constancia: "Carteira de piloto · teste de constância",
  indice: "Carteira de piloto · índice",
};

/** The test under way, when it is that one. */
const provaDe = (id: string | undefined) => (S.prova && S.prova.id === id ? S.prova : null);

const diferenca = (seq: readonly number[]): number =>
  seq.length > 1 ? arredonda(Math.max(...seq) - Math.min(...seq), 3) : 0;

/** Enters a licence test, or the inspection. */
export function entrarProva(id: ProvaDeCarteira | "vistoria"): void {
  const m = missaoComObj("teste", "teste", id);
  if (!m || tocaAberturaPendente(m, () => entrarProva(id))) return;
  if (id === "vistoria") {
    fazerVistoria();
    return;
  }
  if (bloqueiaEntrada("livre")) return;
  const prova = provaDe(id) ?? { id, seq: [] };
  S.prova = prova;
  const c: Corrida = {
    tipo: "prova",
    prova: id,
    semDia: true,
    titulo: TITULO[id],
    local: "pista",
    regras: "livre",
    rival: null,
    premio: 0,
    avisoSair: ["Deixar o teste?", "A sequência fica guardada: volte quando quiser. O teste não custa nada."],
    ...(id === "indice" && { bracket: { dial: prova.dial ?? dialInicial("pista", climaDoDia(S.dia)), rival: null } }),
  };
  salvar();
  abrirCorrida(c);
}

/** Ends a passed test; the line that says so. */
export function aprovarProva(id: string, txt: string): string {
  S.prova = null;
  progresso("teste", { teste: id });
  _passarDiaBase();
  salvar();
  return txt;
}

function constancia(seq: number[], et: number): string {
  seq.push(arredonda(et, 3));
  if (seq.length > PASSADAS) seq.shift();
  const d = diferenca(seq);
  if (seq.length === PASSADAS && d <= DIFERENCA_MAX)
    return aprovarProva("constancia", `Constância aprovada: três passadas com ${fmt3(d)} s de diferença.`);
  return `Carteira: ${seq.length} de 3 passadas · diferença ${fmt3(d)} s (máximo 0,150 s).`;
}

function indice(seq: number[], et: number, dial: number): string {
  const margem = arredonda(et - dial, 3);
  if (margem < 0 || margem > MARGEM_MAX) {
    seq.length = 0;
    if (margem < 0)
      return (
        `Quebrou o índice: ${fmt3(-margem)} s abaixo do cravado. ${RECOMECA}: ` +
        "crave um tempo mais alto na tela da largada."
      );
    const melhor = Math.floor(arredonda((et - 0.03) * 100, 4)) / 100;
    return (
      `Ficou ${fmt3(margem)} s acima do cravado (máximo 0,100 s). ${RECOMECA}: ` +
      `na tela da largada, crave perto de ${fmt2(melhor)} s.`
    );
  }
  seq.push(margem);
  if (seq.length === PASSADAS)
    return aprovarProva("indice", "Índice aprovado: três passadas entre 0 e 0,100 s acima do cravado.");
  return `Carteira: ${seq.length} de 3 passadas no índice (${fmt3(margem)} s acima do cravado).`;
}

/** Scores a run of a test; its result lines. */
export function passadaProva(c: Corrida, et: number | null, valida: boolean): string[] {
  const prova = provaDe(c.prova);
  if (!prova) return [];
  const { seq } = prova;
  const dial = c.bracket?.dial;
  if (dial !== undefined) prova.dial = dial;
  if (et === null || !valida) {
    seq.length = 0;
    salvar();
    return [INVALIDA];
  }
  const linha = prova.id === "constancia" ? constancia(seq, et) : indice(seq, et, dial!);
  salvar();
  return [linha];
}

/** How far the player is with a test, for its card. */
export function textoProva(id: string): string {
  const { seq = [], dial } = provaDe(id) ?? {};
  const conta = `Sequência: ${seq.length} de 3`;
  if (id === "indice") return dial === undefined ? conta : `${conta} · cravado ${fmt2(dial)} s`;
  return seq.length > 1 ? `${conta} · diferença ${fmt3(diferenca(seq))} s` : conta;
}

/** Some runs of it count already. */
export const provaComecada = (id: string): boolean => !!provaDe(id)?.seq.length;
