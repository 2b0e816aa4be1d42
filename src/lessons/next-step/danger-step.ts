import { PARTS } from "../../catalogue";
import { type Build, S, type Tune } from "../../core";
import { perigosDoAcerto } from "../../powertrain";
import { buildOf, chaveSim, lembraEmPartes, liberadaNv, tuneOf, type Unidade } from "../../save";
import { copia, safeTune } from "../../sim";
import { pecasDe, planoInstalar } from "../../workshop";
import { jaOuDepois, mostraResposta } from "../../dyno";
import { acertoDaOficina, daPeca } from "./car-step";
import type { Entrada } from "./ways";

/** What may break the engine in the race, and a tuner, or a pump, puts right. */
const CURAVEIS = ["mapa", "puxada", "bicos"];

export const motorEmPerigo = (id: Unidade, b: Build, t: Tune): boolean =>
  perigosDoAcerto(id, b, t).some(({ k }) => CURAVEIS.includes(k));

/** Larger pumps that can be had for a build, the smallest first. */
export function bombasDepois(id: Unidade, b: Build): string[] {
  const atual = PARTS.bomba.find((p) => p.id === pecasDe(b)["bomba"])?.preco ?? 0;
  return PARTS.bomba
    .filter((p) => p.preco > atual && !p.oculto && liberadaNv("bomba", p) && !planoInstalar(id, "bomba", p.id, b).erro)
    .map((p) => p.id);
}

type Cura = { acerto: true } | { bomba: string } | null;

function* cura(id: Unidade): Generator<void, Cura> {
  const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
  if (!motorEmPerigo(id, b, t)) return null;
  yield;
  if (!motorEmPerigo(id, b, safeTune(id, b, copia(t)))) return { acerto: true };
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
