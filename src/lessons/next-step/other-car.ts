import { CARS, defaultBuild } from "../../catalogue";
import { brl, modeloDe, S } from "../../core";
import { MOLDES_CBA } from "../../events";
import { frase } from "../../i18n";
import { type ObjetivoMissao, regraDe } from "../../rules";
import { foraDaDistancia } from "../../race";
import { buildOf, temModelo, textoVagas, tuneOf, type Unidade, vagasGaragem } from "../../save";
import { abrir } from "../../shell";
import { defaultTune } from "../../sim";
import { carroLiberado, impedeCorrer, precoCarro } from "../../workshop";
import { passoDinheiro } from "./money-step";
import type { Lugar } from "./quicker-car";
import { type Entrada, vaiPara } from "./ways";

/** One of the player's cars may enter a race there, as it stands or with another tune. */
export const podeEntrar = (id: Unidade, { local, regras, dist }: Lugar, t = tuneOf(id)): boolean =>
  !impedeCorrer(id) && !foraDaDistancia(id, dist, local, t) && !regraDe(regras).checa(buildOf(id), id, t).length;

/** The garage's cars; `sel`: the one that is shown. */
export const emMeusCarros = (sel?: Unidade): Entrada => ({
  local: "garagem",
  obj: "chaves",
  fn: vaiPara("garagem", () => abrir("carros", sel ? { sel } : {})),
});

export const semVaga = (): Entrada => ({
  txt: `Sem vaga na garagem (${textoVagas()}): venda um carro ou libere uma vaga com 💎 em Meus carros.`,
  ...emMeusCarros(),
});

/** What stands before a new car; null when it can be had. */
export function carro({ car }: Pick<ObjetivoMissao<"carro">, "car">): Entrada | null {
  if (temModelo(car)) return null;
  if (S.owned.length >= vagasGaragem()) return semVaga();
  const preco = precoCarro(car);
  return S.money < preco ? passoDinheiro(preco, frase("o {0}", CARS[car].nome)) : null;
}

export const trocaPelo = (car: Unidade): Entrada => ({
  txt: `Essa é com o ${CARS[car].nome}: troque de carro em Meus carros.`,
  ...emMeusCarros(car),
});

/** A car that the garage lacks, and the way to it. */
export const buscaCarro = (car: string): Entrada =>
  carro({ car }) ?? {
    txt: `Essa é com o ${CARS[car].nome}: a Concessionária tem um por ${brl(precoCarro(car))}.`,
    local: "garagem",
    obj: "chaves",
    fn: vaiPara("garagem", () => abrir("concessionaria", { modelo: car })),
  };

/** The models that a rule is made for; none when any car can be built for it. */
function modelosDa(regras: string): readonly string[] {
  if (MOLDES_CBA[regras]) return MOLDES_CBA[regras].carros;
  const { checa } = regraDe(regras);
  return Object.keys(CARS).filter((car) => {
    const b = defaultBuild(car);
    return !checa(b, car, defaultTune(car, b)).length;
  });
}

/** One of these models: of the garage, if it will do, or the cheapest of the dealer's. */
function umDeles(modelos: readonly string[], serve: (id: Unidade) => boolean = () => true): Entrada | null {
  const meu = S.owned.find((id: Unidade) => modelos.includes(modeloDe(id)) && serve(id));
  if (meu) return trocaPelo(meu);
  const [novo] = modelos.filter(carroLiberado).toSorted((x, y) => precoCarro(x) - precoCarro(y));
  return novo ? buscaCarro(novo) : null;
}

/** No part makes the car in use one for that rule: another one. Null when it will do. */
export function carroParaRegra(regras: string): Entrada | null {
  const servem = modelosDa(regras);
  return !servem.length || servem.includes(modeloDe(S.cur)) ? null : umDeles(servem);
}

const deOutroModelo = (modelos: readonly string[], serve?: (id: Unidade) => boolean): Entrada | null =>
  umDeles(
    modelos.filter((car) => car !== modeloDe(S.cur)),
    serve,
  );

/** A car of another model for that rule; `serve`: one of the garage can be made to keep it. */
export const outroParaRegra = (regras: string, serve: (id: Unidade) => boolean): Entrada | null =>
  deOutroModelo(modelosDa(regras), serve);

/** A car of another model for one of these national classes. */
export const outroDeClasse = (cats: readonly string[]): Entrada | null =>
  deOutroModelo(cats.flatMap((cat) => MOLDES_CBA[cat].carros));
