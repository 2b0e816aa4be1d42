import { part } from "../../catalogue";
import { type Build, S, type Tune } from "../../core";
import { jaOuDepois, mostraResposta } from "../../dyno";
import { buildOf, chaveSim, lembraEmPartes, qtdEstoque, tuneOf, type Unidade } from "../../save";
import { copia, predictETEmPartes, safeTune } from "../../sim";
import { acertoDaOficina, daPeca } from "./car-step";
import { alimenta, motorEmPerigo, type Peca, tanqueQueFalta } from "./fitted-car";
import { type Entrada, irMexer } from "./ways";

/** A setting, or the first part that the engine lacks; `parafuso`: turns of the wastegate's screw that it bears as it is. */
type Cura = { acerto: true } | { peca: Peca | null; parafuso: number | null } | null;

/** The list of dangers speaks for the dyno: some engines only give up on the track. */
function* quebra(id: Unidade, b: Build, t: Tune): Generator<void, boolean> {
  return motorEmPerigo(id, b, t) || !!(yield* predictETEmPartes(id, b, t, "pista", null, "assistido")).broke;
}

function menosPressao(id: Unidade, b: Build, t: Tune): number | null {
  for (let parafuso = (t.parafuso || 0) - 1; parafuso >= 0; parafuso--)
    if (!motorEmPerigo(id, b, { ...t, parafuso })) return parafuso;
  return null;
}

function* cura(id: Unidade): Generator<void, Cura> {
  const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
  if (!(yield* quebra(id, b, t))) return null;
  const acertado = safeTune(id, b, copia(t));
  if (!(yield* quebra(id, b, acertado))) return { acerto: true };
  const m = { b, t: acertado };
  if (!motorEmPerigo(id, b, acertado)) return { peca: tanqueQueFalta(id, m), parafuso: null };
  const pecas = (yield* alimenta(id, m))?.pecas ?? [];
  return { peca: pecas[0] ?? null, parafuso: menosPressao(id, b, t) };
}

const PORQUE: Readonly<Record<string, (passo: string) => string>> = {
  bomba: (passo) => `A bomba não dá conta do motor. ${passo}`,
  bicos: (passo) => `Os bicos não dão conta do motor. ${passo}`,
  reserv: (passo) => `Na largada o combustível foge da bomba. ${passo}`,
  internos: (passo) => `Pistões e bielas não aguentam essa força. ${passo}`,
};

const podeTer = ({ cat, id }: Peca): boolean => qtdEstoque(cat, id) > 0 || (part(cat, id)?.preco ?? 0) <= S.money;

/** Before a race: the engine as it is set would suffer, and what ends that; null when nothing is wrong. */
export function passoDoPerigo(): Entrada | null {
  const id = S.cur;
  const chave = `perigo|${chaveSim(id, buildOf(id), tuneOf(id))}|${S.nivel}`;
  const c = jaOuDepois(chave, () => lembraEmPartes(chave, () => cura(id)), mostraResposta);
  if (!c) return null;
  if ("acerto" in c) return acertoDaOficina("O motor pode quebrar com o acerto de agora");
  const { peca, parafuso } = c;
  if (parafuso !== null && !(peca && podeTer(peca)))
    return {
      ...irMexer({ j: "oficina", sel: "wg" }),
      txt: `O motor não aguenta essa pressão: baixe o parafuso da wastegate para ${parafuso}, de graça, no Cofre.`,
    };
  const passo = peca && daPeca(peca);
  return passo?.txt ? { ...passo, txt: PORQUE[peca!.cat](passo.txt) } : null;
}
