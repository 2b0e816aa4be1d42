import { part, PARTS } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { bicosQueServem, vazaoDe } from "../../dyno";
import { bicosCheios, perigosDoAcerto } from "../../powertrain";
import { liberadaNv, simAula, type Unidade } from "../../save";
import { copia, engineSpec, reservBasta, reservNecessario, safeTune } from "../../sim";
import { aplicaPeca, pecasDe, planoInstalar } from "../../workshop";

export interface Peca {
  cat: string;
  id: string;
}

/** A car as it would be built and set. */
export interface Montagem {
  b: Build;
  t: Tune;
}

export function com(id: Unidade, antes: Montagem, { cat, id: peca }: Peca): Montagem {
  const [b, t] = [copia(antes.b), copia(antes.t)];
  for (const passo of planoInstalar(id, cat, peca, antes.b).passos)
    aplicaPeca(id, b, t, passo.cat, passo.id, { simula: true });
  return { b, t: safeTune(id, b, t) };
}

/** What may break the engine in the race, and a tuner, or more fuel, puts right. */
const CURAVEIS = ["mapa", "puxada", "bicos"];

export const motorEmPerigo = (id: Unidade, b: Build, t: Tune): boolean =>
  perigosDoAcerto(id, b, t).some(({ k }) => CURAVEIS.includes(k));

const temNaLoja = (
  id: Unidade,
  b: Build,
  cat: "bomba" | "bicos",
  p: Parameters<typeof liberadaNv>[1] & { id: string },
): boolean => liberadaNv(cat, p) && !planoInstalar(id, cat, p.id, b).erro;

/** Larger pumps that can be had for a build, the smallest first. */
export function bombasDepois(id: Unidade, b: Build): string[] {
  const atual = PARTS.bomba.find((p) => p.id === pecasDe(b)["bomba"])?.preco ?? 0;
  return PARTS.bomba.filter((p) => p.preco > atual && !p.oculto && temNaLoja(id, b, "bomba", p)).map((p) => p.id);
}

const bicosDepois = (id: Unidade, b: Build): string[] =>
  bicosQueServem(id, b)
    .filter((p) => vazaoDe(p) > engineSpec(id, b).vazao && temNaLoja(id, b, "bicos", p))
    .map((p) => p.id);

/** Pumps and injectors that are tried one after the other. */
const TENTATIVAS = 4;

interface Alimentado {
  m: Montagem;
  pecas: readonly Peca[];
  custo: number;
}

/** The fuel that an engine needs to live: the parts for it, none when it has enough; null when nothing helps. */
export function* alimenta(id: Unidade, montado: Montagem): Generator<void, Alimentado | null> {
  let m = montado;
  const pecas: Peca[] = [];
  for (let n = 0; motorEmPerigo(id, m.b, m.t); n++) {
    yield;
    const cat = engineSpec(id, m.b).injecao && bicosCheios(simAula(id, m.b, m.t).duty) ? "bicos" : "bomba";
    const [maior] = n < TENTATIVAS ? (cat === "bicos" ? bicosDepois : bombasDepois)(id, m.b) : [];
    if (!maior) return null;
    const antes = pecas.findIndex((p) => p.cat === cat);
    if (antes >= 0) pecas.splice(antes, 1);
    pecas.push({ cat, id: maior });
    m = com(id, m, { cat, id: maior });
  }
  return { m, pecas, custo: pecas.reduce((soma, p) => soma + (part(p.cat, p.id)?.preco ?? 0), 0) };
}

/** Where the tyres grip, fuel runs to the back of the tank: the part that keeps it at the pump, when it can be had. */
export function tanqueQueFalta(id: Unidade, { b, t }: Montagem): Peca | null {
  const tanque = reservNecessario(id, b, t);
  const p = reservBasta(b, tanque) ? null : part("reserv", tanque);
  return p && liberadaNv("reserv", p) && !planoInstalar(id, "reserv", tanque, b).erro
    ? { cat: "reserv", id: tanque }
    : null;
}
