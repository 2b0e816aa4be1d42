import { NPC_APELIDOS, NPC_NOMES, nomeNPC, PERSONALIDADES, degrauVariado } from "../../rules";
import { rngDe, arredonda, clamp, pick, S } from "../../core";
import { mkBuild, PINTURAS, RODAS_VIS } from "../../catalogue";
import { type LocalCorrida, bloqueiaEntrada } from "../../race";
import { abrir } from "../../shell";
import { rivalDoTier, tierPara } from "../../story";
import {
  REVANCHES,
  degrauPara,
  escadaEmPartes,
  etCorridaEmPartes,
  montaElim,
  outraElim,
  type DefElim,
  type PilotoElim,
} from "../../events";

/** What an elimination needs of the offer that leads to it. */
export interface OfertaDeChave {
  id: string;
  nome: string;
  local: LocalCorrida;
  regras: string;
  dist: number;
  premio: number;
  fama: number;
  cenario?: string | null;
  /** What the player's car was expected to run over 201 m when the offer was made, s. */
  pet: number;
  /** The main rival; `rk` for somebody with a name. */
  rival: { rk?: string };
}

/** Distance of each driver from the player's time, s. */
const LEQUE = [-0.14, -0.05, 0.04, 0.12, 0.2, 0.3, 0.42];

type Piloto = Omit<PilotoElim, "etAlvo" | "etCorrida">;

function comNome(rk: string, local: LocalCorrida, t: number): Piloto {
  const { nome, car, b, pers } = rivalDoTier(rk, tierPara(local, t), local);
  return { nome, char: rk, car, b, pers };
}

/** Draws a driver: the order of the draws decides who comes. */
function inventado(r: () => number, usados: Set<string>, sem: string, local: LocalCorrida, t: number): Piloto {
  let nome: string;
  do {
    const primeiro = pick(r, NPC_NOMES);
    nome = nomeNPC(primeiro, pick(r, NPC_APELIDOS));
  } while (usados.has(nome));
  usados.add(nome);
  const passo = degrauVariado(degrauPara(t, local), r);
  const paint = pick(r, PINTURAS);
  const roda = pick(r, RODAS_VIS);
  const num = 2 + Math.floor(r() * 97);
  const b = mkBuild(passo.car, { ...passo.b, paint, roda, num, visual: "prep" });
  return { nome, char: null, sem, car: passo.car, b, pers: pick(r, Object.keys(PERSONALIDADES)) };
}

/** The seven drivers of an offer, the same ones every time, in parts. */
export function* pilotosElimAgenda({ id, local, dist, pet, rival }: OfertaDeChave): Generator<void, PilotoElim[]> {
  const r = rngDe(`elim|${id}|${S.criado || 0}`);
  yield* escadaEmPartes(local);
  const usados = new Set<string>();
  const pil: PilotoElim[] = [];
  for (const [i, longe] of LEQUE.entries()) {
    const etAlvo = arredonda(clamp(pet + longe, 4.6, 14), 2);
    const { rk } = rival;
    const p =
      i === 0 && rk && Object.hasOwn(REVANCHES, rk)
        ? comNome(rk, local, etAlvo)
        : inventado(r, usados, `elim|${id}|${i}`, local, etAlvo);
    usados.add(p.nome);
    pil.push({ ...p, etAlvo, etCorrida: yield* etCorridaEmPartes(p.car, p.b, etAlvo, local, dist) });
  }
  return pil;
}

function* defElimAgenda(e: OfertaDeChave): Generator<void, DefElim> {
  const { id, nome, local, regras, dist, premio, fama, cenario } = e;
  const rua = local === "rua";
  return {
    ...{ id: `ag:${id}`, titulo: nome, local, regras, dist, premio, origem: "agenda" as const, ofertaId: id },
    famaRua: rua ? fama : 0,
    famaPista: rua ? 0 : fama,
    ...(cenario && { cenario }),
    ...(rua && { noite: true }),
    pil: yield* pilotosElimAgenda(e),
  };
}

/** Enters the elimination of a chosen offer, whose fee is paid. */
export function entrarElimAgenda(e: OfertaDeChave): void {
  if (S.elim?.ofertaId === e.id) abrir("elim");
  else if (!outraElim() && !bloqueiaEntrada(e.regras, e.dist, e.local)) {
    montaElim(
      defElimAgenda(e),
      () => true,
      () => abrir("elim"),
    );
  }
}
