import type { Build, Tune } from "../../core";
import { ignComToques } from "../../dyno";
import { problemasDoNitro } from "../../powertrain";
import { copia, type E, ESCALA, ESCALA_NITRO, nitroCfg, nitroInicio } from "../../sim";

/** Degrees that the engine's own timing gives way at most. */
const RECUA = 12;

/** A setup after so many steps of one setting; null where its scale ends. */
type Mexida = (t: Tune, e: E, passos: number) => Tune | null;

const maisDe =
  (qual: "comb" | "retardo"): Mexida =>
  (t, e, passos) => {
    const { max, step } = ESCALA_NITRO[qual];
    const valor = nitroCfg(t, e)[qual] + passos * step;
    return valor > max ? null : { ...copia(t), nitro: { ...t.nitro, [qual]: valor } };
  };

/** Less timing also with the bottle closed, where a module has taken back all that it can for the open one. */
const menosPonto: Mexida = (t, { ecu }, passos) => {
  if (passos > RECUA) return null;
  if (ecu !== "none") return ignComToques({ ...t, nitro: { ...t.nitro, retardo: ESCALA_NITRO.retardo.max } }, -passos);
  return t.ponto - passos < ESCALA.ponto.min ? null : { ...copia(t), ponto: t.ponto - passos };
};

/** A setup that the engine also bears with the bottle open, as far as fuel and timing do it: the kit's own come first. */
export function* comNitroAberto(id: string, b: Build, t: Tune, e: E): Generator<void, Tune> {
  if (!nitroInicio(id, b, t, null, e)) return t;
  const quantos = (x: Tune): number => problemasDoNitro(id, b, x, e).length;
  let [feito, restam] = [t, quantos(t)];
  // Without a module nothing takes timing back while the bottle is open.
  for (const mexida of [maisDe("comb"), ...(e.ecu === "none" ? [] : [maisDe("retardo")]), menosPonto]) {
    const antes = feito;
    for (let [n, novo] = [1, mexida(antes, e, 1)]; restam && novo; novo = mexida(antes, e, ++n)) {
      yield;
      const depois = quantos(novo);
      if (depois >= restam) continue;
      [feito, restam] = [novo, depois];
      break;
    }
  }
  return feito;
}
