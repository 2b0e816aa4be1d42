import { part, PARTS } from "../../catalogue";
import { milhar, S, type Tune } from "../../core";
import { bicosQueServem, bombasMaiores, vazaoDe } from "../../dyno";
import { perigosDoAcerto } from "../../powertrain";
import { passadaNaPista } from "../../rules";
import { buildOf, liberadaNv, type Unidade } from "../../save";
import { engineSpec, escalaNitroRpm, nitroInicio, NOS } from "../../sim";
import { pecasDe, planoInstalar } from "../../workshop";
import { acertadoNaPistarra, precoAcertoOficina } from "../paid-tune/shop-tune";
import { acertoDaOficina, daPeca } from "./car-step";
import { type Montagem, montado, type Peca } from "./fitted-car";
import { compraDe, comPorque } from "./part-step";
import { type Entrada, irMexer } from "./ways";

const emPerigo = (id: Unidade, { b, t }: Montagem): boolean => perigosDoAcerto(id, b, t).some(({ k }) => k === "nitro");

/** The bottle opens from a higher engine speed on, rpm, or gives less, cv. */
type Ajuste = { rpmMin: number } | { shot: number };

/** The least change of either setting that the engine bears; of two the one that leaves the car quicker. */
function* ajusteQueBasta(id: Unidade, { b, t }: Montagem): Generator<void, Ajuste | null> {
  const n = nitroInicio(id, b, t);
  if (!n) return null;
  const com = (ajuste: Ajuste): Tune => ({ ...t, nitro: { ...t.nitro, ...ajuste } });
  const { min, max, step } = escalaNitroRpm(t);
  const giros = Array.from({ length: (max - min) / step + 1 }, (_, i) => ({ rpmMin: min + i * step }));
  const tentativas: Ajuste[][] = [
    giros.filter(({ rpmMin }) => rpmMin > n.rpmMin),
    NOS.shots.flatMap((shot) => (shot < n.shot ? [{ shot }] : [])).toReversed(),
  ];
  let [melhor, et]: [Ajuste | null, number] = [null, Number.POSITIVE_INFINITY];
  for (const ajustes of tentativas)
    for (const ajuste of ajustes) {
      yield;
      if (emPerigo(id, { b, t: com(ajuste) })) continue;
      const corre = yield* passadaNaPista(id, b, com(ajuste), { b, t });
      if (!melhor || corre.et < et) [melhor, et] = [ajuste, corre.et];
      break;
    }
  return melhor;
}

/** More fuel, or stronger pistons, with which the engine bears the bottle, now or once it is set up. */
function* pecaQueBasta(id: Unidade, m: Montagem): Generator<void, Peca | null> {
  const { vazao } = engineSpec(id, m.b);
  const maiores = {
    bomba: bombasMaiores(id, m.b),
    bicos: bicosQueServem(id, m.b).filter((p) => vazaoDe(p) > vazao),
    internos: PARTS["internos"],
  };
  for (const [cat, pecas] of Object.entries(maiores))
    for (const p of pecas) {
      const menor = p.oculto || p.preco <= (part(cat, pecasDe(m.b)[cat])?.preco ?? 0);
      if (menor || !liberadaNv(cat, p) || planoInstalar(id, cat, p.id, m.b).erro) continue;
      yield;
      const com = montado(id, m, { cat, id: p.id });
      if (!emPerigo(id, com) || !emPerigo(id, { b: com.b, t: yield* acertadoNaPistarra(id, com.b, com.t) }))
        return { cat, id: p.id };
    }
  return null;
}

/** What keeps an engine alive with the bottle open; null where it is in no danger. */
export type CuraDoNitro = { acerto: boolean; ajuste: Ajuste | null; peca: Peca | null } | null;

export function* curaDoNitro(id: Unidade, m: Montagem): Generator<void, CuraDoNitro> {
  if (!emPerigo(id, m)) return null;
  const acerto = !emPerigo(id, { b: m.b, t: yield* acertadoNaPistarra(id, m.b, m.t) });
  return { acerto, ajuste: yield* ajusteQueBasta(id, m), peca: acerto ? null : yield* pecaQueBasta(id, m) };
}

/** Nobody pays more than this for a shot that can also be made smaller, reais. */
const CARA = 2000;

/** What is worth its money first, then what costs nothing; null when nobody knows a remedy. */
export function passoDoNitro(cura: CuraDoNitro | undefined): Entrada | null {
  if (!cura) return null;
  const { acerto, ajuste, peca } = cura;
  const custo = acerto
    ? precoAcertoOficina(S.cur, buildOf(S.cur))
    : ((peca && compraDe({ cat: peca.cat, ids: [peca.id] })?.custo) ?? Number.POSITIVE_INFINITY);
  if (ajuste && custo > Math.min(CARA, S.money))
    return {
      ...irMexer({ j: "oficina", sel: "nitro" }),
      txt:
        "shot" in ajuste
          ? `Com o nitro de hoje o motor pode quebrar: baixe o shot para ${ajuste.shot} cv, de graça, no Cofre.`
          : `Com o nitro de hoje o motor pode quebrar: suba o giro mínimo para ${milhar(ajuste.rpmMin)} rpm, de graça, no Cofre.`,
    };
  if (acerto) return acertoDaOficina("Com o nitro de hoje o motor pode quebrar");
  return peca && comPorque("Com o nitro de hoje o motor pode quebrar.", daPeca(peca));
}
