import { part, PARTS } from "../../catalogue";
import { type Build, S, type Tune } from "../../core";
import { bicosQueServem, vazaoDe } from "../../dyno";
import { bicosCheios, comCaixa, perigosDoAcerto } from "../../powertrain";
import { BATE, buildOf, liberadaNv, qtdEstoque, simAula, tuneOf, type Unidade } from "../../save";
import {
  climaDoDia,
  copia,
  type DynoPoint,
  dynoSweep,
  engineSpec,
  mapaBase,
  reservBasta,
  reservNecessario,
  safeTune,
} from "../../sim";
import { aplicaPeca, deltaCv, pecasDe, planoInstalar } from "../../workshop";

export interface Peca {
  cat: string;
  id: string;
}

/** A car as it would be built and set. */
export interface Montagem {
  b: Build;
  t: Tune;
}

/** With a part fitted, and the setup that this leaves. */
export function montado(id: Unidade, antes: Montagem, { cat, id: peca }: Peca): Montagem {
  // It has a bench of its own, and brings its gears.
  if (cat === "caixa") return comCaixa(id, antes.b, antes.t, peca);
  const [b, t] = [copia(antes.b), copia(antes.t)];
  for (const passo of planoInstalar(id, cat, peca, antes.b).passos)
    aplicaPeca(id, b, t, passo.cat, passo.id, { simula: true });
  return { b, t };
}

/** The same once somebody has set it up. */
export function com(id: Unidade, antes: Montagem, peca: Peca): Montagem {
  const { b, t } = montado(id, antes, peca);
  return { b, t: safeTune(id, b, t) };
}

/** The shop marks it as a loss for the player's car as it stands: no advice to fit it can be right. */
export function perdeNaLoja({ cat, id: peca }: Peca): boolean {
  const id = S.cur;
  return (deltaCv(id, buildOf(id), tuneOf(id), cat, peca, planoInstalar(id, cat, peca)) ?? 0) < 0;
}

/** Built and set like that, the player's car has a danger that today's doesn't, or its engine's are still there. */
export function arrisca({ b, t }: Montagem): boolean {
  const ja = perigosDoAcerto(S.cur, buildOf(S.cur), tuneOf(S.cur)).map(({ k }) => k);
  return motorEmPerigo(S.cur, b, t) || perigosDoAcerto(S.cur, b, t).some(({ k }) => !ja.includes(k));
}

/** Fitted to the player's car it neither endangers the engine nor costs power. */
export const fazBem = (peca: Peca): boolean =>
  !arrisca(montado(S.cur, { b: buildOf(S.cur), t: tuneOf(S.cur) }, peca)) && !perdeNaLoja(peca);

/** Of parts that were chosen one after another those that are on the car in the end, each once. */
export const asDoCarro = <P extends Peca>(b: Build, pecas: readonly P[]): P[] =>
  pecas.filter((p, i) => pecasDe(b)[p.cat] === p.id && pecas.findIndex((q) => q.cat === p.cat && q.id === p.id) === i);

/** What may break the engine in the race, and a tuner, more fuel, stronger pistons or a better belt put right. */
const CURAVEIS = ["mapa", "puxada", "bicos", "torque", "correia"];

export const motorEmPerigo = (id: Unidade, b: Build, t: Tune): boolean =>
  perigosDoAcerto(id, b, t).some(({ k }) => CURAVEIS.includes(k));

/** How long a setup should last, days. */
const DIAS_A_FRENTE = 14;

/** A pull on the hottest of the coming days; `bate`: it knocks. */
export function puxadaNoCalor(id: Unidade, b: Build, t: Tune): { pts: readonly DynoPoint[]; bate: boolean } {
  const dias = Array.from({ length: DIAS_A_FRENTE }, (_, n) => climaDoDia(S.dia + n));
  const quente = dias.reduce((x, y) => (y.temp > x.temp ? y : x));
  const pts = dynoSweep(id, b, t, quente);
  return { pts, bate: pts.some(({ knock }) => knock > BATE) };
}

/** Boost that today's air forgives knocks then. */
export function bateNoCalor(id: Unidade, b: Build, t: Tune): boolean {
  const { turbo } = engineSpec(id, b);
  if (!turbo || turbo.mec || !(t.parafuso || t.boostGear.some((bar) => bar > 0))) return false;
  return puxadaNoCalor(id, b, t).bate;
}

/** What an engine in danger lacks; null where it only knocks: that is for who sets it up. */
function oQueFalta(id: Unidade, { b, t }: Montagem): "correia" | "internos" | "bicos" | "bomba" | null {
  const perigos = perigosDoAcerto(id, b, t).flatMap(({ k }) => (CURAVEIS.includes(k) ? k : []));
  const { bo, ln, duty } = simAula(id, b, t);
  const soBate = !bo.length && !ln.length && !perigos.includes("mapa") && !perigos.includes("bicos");
  if (perigos.includes("correia")) return "correia";
  if (soBate) return perigos.includes("torque") ? "internos" : null;
  return engineSpec(id, b).injecao && bicosCheios(duty) ? "bicos" : "bomba";
}

/** What the engine lacks lies on the shelf. */
export function faltaEGuardada(id: Unidade, m: Montagem): Peca | undefined {
  const falta = motorEmPerigo(id, m.b, m.t) && oQueFalta(id, m);
  if (!falta) return undefined;
  const atual = part(falta, pecasDe(m.b)[falta])?.preco ?? 0;
  const maiores = S.estoque.filter(
    ({ cat, id: peca }) =>
      cat === falta && (part(cat, peca)?.preco ?? 0) > atual && !planoInstalar(id, cat, peca, m.b).erro,
  );
  const basta = (p: Peca): boolean => {
    const { b, t } = com(id, m, p);
    return !motorEmPerigo(id, b, t);
  };
  return maiores.find(basta) ?? maiores.at(-1);
}

const temNaLoja = (
  id: Unidade,
  b: Build,
  cat: "bomba" | "bicos" | "internos" | "correia",
  p: Parameters<typeof liberadaNv>[1] & { id: string },
): boolean => liberadaNv(cat, p) && !planoInstalar(id, cat, p.id, b).erro;

/** Larger pumps, or stronger pistons, rods and belts, that can be had for a build, the next one first. */
function depoisDe(id: Unidade, b: Build, cat: "bomba" | "internos" | "correia"): string[] {
  const atual = part(cat, pecasDe(b)[cat])?.preco ?? 0;
  return PARTS[cat].filter((p) => p.preco > atual && !p.oculto && temNaLoja(id, b, cat, p)).map((p) => p.id);
}

const bicosDepois = (id: Unidade, b: Build): string[] =>
  bicosQueServem(id, b)
    .filter((p) => vazaoDe(p) > engineSpec(id, b).vazao && temNaLoja(id, b, "bicos", p))
    .map((p) => p.id);

/** Parts that are tried one after the other. */
const TENTATIVAS = 6;

interface Alimentado {
  m: Montagem;
  pecas: readonly Peca[];
  custo: number;
}

/** Set up, or as it leaves the workshop: richer then, the same engine drinks more. */
const dePartida = (id: Unidade, { b, t }: Montagem): Montagem | undefined =>
  [t, mapaBase(id, b, copia(t))].map((acerto) => ({ b, t: acerto })).find((m) => motorEmPerigo(id, m.b, m.t));

/**
 * The fuel and the pistons that an engine needs to live: none when it has enough; null when nothing helps. `acerta`: what
 * then still knocks is set up with more care.
 */
export function* alimenta(id: Unidade, montado: Montagem, acerta = false): Generator<void, Alimentado | null> {
  let m = montado;
  const pecas: Peca[] = [];
  for (let n = 0, sofre = dePartida(id, m); sofre; sofre = dePartida(id, m), n++) {
    yield;
    const cat = oQueFalta(id, sofre);
    if (!cat) {
      if (acerta) break;
      return null;
    }
    const maiores = n < TENTATIVAS ? (cat === "bicos" ? bicosDepois(id, m.b) : depoisDe(id, m.b, cat)) : [];
    const basta = (outra: string): boolean => !dePartida(id, com(id, m, { cat, id: outra }));
    // What lies in the garage costs nothing, and may be far too large.
    const maior = maiores.find((outra) => qtdEstoque(cat, outra) > 0 && basta(outra)) ?? maiores.at(0);
    if (!maior) return null;
    const antes = pecas.findIndex((p) => p.cat === cat);
    if (antes >= 0) pecas.splice(antes, 1);
    pecas.push({ cat, id: maior });
    m = com(id, m, { cat, id: maior });
  }
  return { m, pecas, custo: pecas.reduce((soma, p) => soma + (part(p.cat, p.id)?.preco ?? 0), 0) };
}

/** What goes on with a part takes a larger pump off: a tank may ask for an electric one. */
export const tiraBombaMaior = (b: Build, { extras }: Pick<ReturnType<typeof planoInstalar>, "extras">): boolean =>
  extras.some(({ cat, preco }) => cat === "bomba" && preco < (part(cat, pecasDe(b)[cat])?.preco ?? 0));

/** Where the tyres grip, fuel runs to the back of the tank: the part that keeps it at the pump, when it can be had. */
export function tanqueQueFalta(id: Unidade, { b, t }: Montagem): Peca | null {
  const tanque = reservNecessario(id, b, t);
  const p = reservBasta(b, tanque) ? null : part("reserv", tanque);
  if (!p || !liberadaNv("reserv", p)) return null;
  const plano = planoInstalar(id, "reserv", tanque, b);
  return plano.erro || tiraBombaMaior(b, plano) ? null : { cat: "reserv", id: tanque };
}
