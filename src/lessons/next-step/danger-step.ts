import { type Build, S, type Tune } from "../../core";
import { buildOf, chaveSim, lembraEmPartes, tuneOf, type Unidade } from "../../save";
import { copia, predictETEmPartes, safeTune } from "../../sim";
import { jaOuDepois, mostraResposta } from "../../dyno";
import { acertoDaOficina, daPeca } from "./car-step";
import { bombasDepois, motorEmPerigo } from "./fitted-car";
import type { Entrada } from "./ways";

type Cura = { acerto: true } | { bomba: string } | null;

/** The list of dangers speaks for the dyno: some engines only give up on the track. */
function* quebra(id: Unidade, b: Build, t: Tune): Generator<void, boolean> {
  return motorEmPerigo(id, b, t) || !!(yield* predictETEmPartes(id, b, t, "pista", null, "assistido")).broke;
}

function* cura(id: Unidade): Generator<void, Cura> {
  const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
  if (!(yield* quebra(id, b, t))) return null;
  if (!(yield* quebra(id, b, safeTune(id, b, copia(t))))) return { acerto: true };
  for (const bomba of bombasDepois(id, b)) {
    yield;
    const com = { ...b, bomba };
    if (!motorEmPerigo(id, com, safeTune(id, com, copia(t)))) return { bomba };
  }
  return null;
}

/** Before a race: the engine as it is set would suffer, and what ends that; null when nothing is wrong. */
export function passoDoPerigo(): Entrada | null {
  const id = S.cur;
  const chave = `perigo|${chaveSim(id, buildOf(id), tuneOf(id))}|${S.nivel}`;
  const c = jaOuDepois(chave, () => lembraEmPartes(chave, () => cura(id)), mostraResposta);
  if (!c) return null;
  if ("acerto" in c) return acertoDaOficina("O motor pode quebrar com o acerto de agora");
  const passo = daPeca({ cat: "bomba", id: c.bomba });
  return passo.txt ? { ...passo, txt: `A bomba não dá conta do motor. ${passo.txt}` } : null;
}
