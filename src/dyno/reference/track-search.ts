import { nivelDoModulo } from "../../catalogue";
import { arredonda, type Build, emFatias, type Tune } from "../../core";
import { type PassadaNaPista, passadaNaPista } from "../../rules";
import { copia, engineSpec, largadaTurbo, peakPower } from "../../sim";
import { chaveRef, REF } from "./reference-cache";

/** The shift and launch rpm of the quickest predicted run; what breaks the engine even so, a part falls short. */
export interface PistaRef extends Pick<PassadaNaPista, "dist" | "et" | "broke" | "empina"> {
  shift: number;
  /** Null where the module holds the launch. */
  largada: number | null;
  tFinal: Tune;
}

const de = (ini: number, fim: number, passo: number): number[] => {
  const lista: number[] = [];
  for (let v = ini; v <= fim; v += passo) lista.push(arredonda(v, -2));
  return lista;
};

function* procura(id: string, b: Build, tR: Tune): Generator<void, PistaRef> {
  const E = engineSpec(id, b);
  const lim = tR.limiter || E.lim;
  const pico = peakPower(id, b, tR).rpm;
  const comLargada = nivelDoModulo(b.ecu) < 2;
  const melhor = copia(tR);
  const corre = (t: Tune): Generator<void, PassadaNaPista> => passadaNaPista(id, b, t, { b, t: tR });

  function* testa(campo: "shift" | "largada", candidatos: readonly number[]): Generator<void, void> {
    let et = Number.POSITIVE_INFINITY;
    let escolhido = tR[campo];
    for (const v of candidatos) {
      const r = yield* corre({ ...melhor, [campo]: v });
      if (r.broke || r.et >= et) continue;
      et = r.et;
      escolhido = v;
    }
    melhor[campo] = escolhido;
  }

  yield* testa("shift", de(Math.max(3500, pico - 400), Math.min(lim - 50, pico + 1200), 200));
  if (comLargada) yield* testa("largada", de(Math.max(2500, largadaTurbo(E, tR) ?? 0), Math.min(lim - 300, 7000), 500));
  const { dist, et, broke, empina } = yield* corre(melhor);
  return { shift: melhor.shift, largada: comLargada ? melhor.largada : null, tFinal: melhor, dist, et, broke, empina };
}

/** Looks for the best shift and launch of a tune while the page goes on; nothing comes once nobody waits. */
export function refPista(
  id: string,
  b: Build,
  tR: Tune,
  pronto: (r: PistaRef) => void,
  espera: () => boolean = () => true,
): void {
  const chave = chaveRef("p", id, b, tR);
  const pronta = REF.cache.get(chave) as PistaRef | undefined;
  if (pronta) {
    pronto(pronta);
    return;
  }
  const fim = (r: PistaRef): void => {
    REF.cache.set(chave, r);
    pronto(r);
  };
  emFatias(procura(id, copia(b), copia(tR)), fim, { espera });
}
