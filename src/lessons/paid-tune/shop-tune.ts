import { arredonda, type Build, deUmaVez, milhar, S, type Tune } from "../../core";
import { gicleurs, ignComToques } from "../../dyno";
import { frase } from "../../i18n";
import { pecaCurta, perigosDoAcerto } from "../../powertrain";
import { passadaNaPista, valeTempo } from "../../rules";
import { acertoSeguroDiesel, copia, type E, engineSpec, MAP_PTS, safeTune } from "../../sim";
import { baixaCorte, buildOf, pagar, salvar, simAula, tuneOf } from "../../save";
import { faltaNoCarro } from "../../workshop";
import { bateNoCalor, puxadaNoCalor } from "../next-step/fitted-car";
import { comNitroAberto } from "./nitrous-tune";

declare module "../../core/records" {
  interface Save {
    /** Setups that the dyno shop was paid for. */
    acertosOficina?: number;
  }
}

/** Reais: carburettor and timing, the same under boost, the maps of a module. */
const PRECO_VORARA = 350;
const PRECO_VORARA_TURBO = 500;
const PRECO_BIA = 700;

export const precisaModulo = (id: string, b: Build): boolean =>
  engineSpec(id, b).injecao || (!!b.ecu && b.ecu !== "none");

export function precoAcertoOficina(id: string, b: Build): number {
  if (precisaModulo(id, b)) return PRECO_BIA;
  return engineSpec(id, b).turbo ? PRECO_VORARA_TURBO : PRECO_VORARA;
}

/** Why the shop won't touch a car, or null. */
export function impedeAcertoOficina(id: string): string | null {
  if (!S.owned.includes(id)) return "O carro não é seu.";
  if (faltaNoCarro(id).includes("motor")) return "O carro está sem motor.";
  return S.quebrado[id] ? "O motor está quebrado: primeiro a retífica." : null;
}

export type AcertoFeito = {
  preco: number;
  /** The limiter was lowered to this, rpm: the belt takes no more. */
  corte?: number;
  /** The nitrous kit was set too. */
  nitro?: true;
} & (
  | { k: "modulo" }
  | { k: "carb"; gic: number; ar: number; ponto: number }
  | { k: "diesel"; debito: number; avanco: number }
);

const junta = (jatos: number[], jato: number): void => {
  if (!jatos.includes(jato)) jatos.push(jato);
  jatos.sort((a, b) => a - b);
};

/** Degrees that a careful timing gives way at most. */
const RECUA = 12;

/** Jets that are tried where no timing is low enough: more fuel cools. */
const MAIORES = 6;

/** Less of the careful timing where even that knocks, and more where the car came with more and is stronger for it. */
function* noPonto(id: string, b: Build, cuidado: Tune, antes: Tune): Generator<void, Tune> {
  const comGraus = (graus: number): Tune =>
    b.ecu === "none" ? { ...cuidado, ponto: Math.max(0, cuidado.ponto + graus) } : ignComToques(cuidado, graus);
  const puxa = (t: Tune): { t: Tune; bate: boolean; forca: number } => {
    const { pts, bate } = puxadaNoCalor(id, b, t);
    return { t, bate: bate || simAula(id, b, t).kn.length > 0, forca: pts.reduce((soma, { cv }) => soma + cv, 0) };
  };
  let graus = 0;
  let feito = puxa(cuidado);
  while (feito.bate && graus > -RECUA) {
    yield;
    feito = puxa(comGraus(--graus));
  }
  const jatos = b.ecu === "none" && feito.bate ? gicleurs().filter((gic) => gic > cuidado.gic) : [];
  for (const gic of jatos.slice(0, MAIORES)) {
    yield;
    const rico = puxa({ ...feito.t, gic });
    if (!rico.bate) return rico.t;
  }
  const margem = b.ecu === "none" ? antes.ponto - feito.t.ponto : 0;
  for (let n = 0; n < margem; n++) {
    yield;
    const mais = puxa(comGraus(++graus));
    if (mais.bate || mais.forca <= feito.forca) break;
    feito = mais;
  }
  return feito.t;
}

/** More fuel in a cell of the map, and how often. */
const MAIS = 1.04;
const VEZES = 15;

/**
 * The maps have a value each thousand rpm: where the boost comes in between two of them, all cells of that pressure get
 * more fuel.
 */
function* semBuraco(id: string, b: Build, t: Tune): Generator<void, Tune> {
  let feito = t;
  for (let n = 0; n < VEZES; n++) {
    const { bo, ln, duty } = simAula(id, b, feito);
    if (!ln.length || pecaCurta({ bo, ln, duty })) break;
    yield;
    const pobre = (i: number): boolean =>
      ln.some(({ boost }) => boost > (MAP_PTS[i - 1] ?? -1) && boost < (MAP_PTS[i + 1] ?? Number.POSITIVE_INFINITY));
    feito = { ...copia(feito), injMap: feito.injMap.map((ms, i) => (pobre(i) ? arredonda(ms * MAIS, 2) : ms)) };
  }
  return feito;
}

/** The careful setting of jets and timing, of a module's maps, or of a diesel's pump. */
function* comMargem(id: string, b: Build, t: Tune, E: E): Generator<void, Tune> {
  if (E.diesel) return acertoSeguroDiesel(id, b, copia(t), E);
  const cuidado = safeTune(id, b, copia(t));
  const { gic, ar, ponto } = cuidado;
  const novo = precisaModulo(id, b) ? cuidado : { ...copia(t), gic, ar, ponto };
  return yield* noPonto(id, b, E.injecao ? yield* semBuraco(id, b, novo) : novo, t);
}

/**
 * What the dyno shop makes of a setup. One that was sound before and runs quicker than that stays as it is: nobody pays for
 * a slower car.
 */
export function* acertadoNaPistarra(id: string, b: Build, t: Tune): Generator<void, Tune> {
  const e = engineSpec(id, b);
  const novo = yield* comNitroAberto(id, b, yield* comMargem(id, b, t, e), e);
  yield;
  if (perigosDoAcerto(id, b, t).length || bateNoCalor(id, b, t)) return novo;
  if (perigosDoAcerto(id, b, novo).length) return copia(t);
  const [antes, depois] = [yield* passadaNaPista(id, b, t), yield* passadaNaPista(id, b, novo)];
  return valeTempo(antes) && !(valeTempo(depois) && depois.et <= antes.et) ? copia(t) : novo;
}

function acerta(id: string): AcertoFeito {
  const [b, t] = [buildOf(id), tuneOf(id)];
  const preco = precoAcertoOficina(id, b);
  const E = engineSpec(id, b);
  const kit = JSON.stringify(t.nitro);
  Object.assign(t, deUmaVez(acertadoNaPistarra(id, b, t)));
  if (E.diesel) return { k: "diesel", preco, debito: t.debito ?? 100, avanco: t.avancoD ?? 0 };
  const nitro = JSON.stringify(t.nitro) !== kit && ({ nitro: true } as const);
  const modulo = precisaModulo(id, b);
  // A module may set the spark of a carburetted engine: its jets are the player's too.
  if (!E.injecao) {
    junta(S.gic.p, t.gic);
    junta(S.gic.a, t.ar);
  }
  return modulo
    ? { k: "modulo", preco, ...nitro }
    : { k: "carb", preco, gic: t.gic, ar: t.ar, ponto: t.ponto, ...nitro };
}

/** Sets the player's car up for money: the result, or why not. */
export function aplicarAcertoOficina(id: string): AcertoFeito | { motivo: string } {
  const motivo = impedeAcertoOficina(id);
  if (motivo) return { motivo };
  if (!pagar(precoAcertoOficina(id, buildOf(id)))) return { motivo: "Dinheiro insuficiente." };
  const feito = acerta(id);
  const corte = baixaCorte(id, buildOf(id), tuneOf(id));
  if (corte) feito.corte = corte;
  S.acertosOficina = (S.acertosOficina ?? 0) + 1;
  salvar();
  return feito;
}

export function resumoAcerto(r: AcertoFeito): string {
  const partes = [oQueFez(r)];
  if (r.nitro) partes.push("O nitro ganhou mais combustível ou menos ponto, para não quebrar o motor.");
  if (r.corte)
    partes.push(
      `Corte de giro em ${milhar(r.corte)} rpm, que é o que a correia dentada aguenta: com uma melhor ele volta a subir.`,
    );
  return partes.reduce((antes, parte) => frase("{0} {1}", antes, parte));
}

function oQueFez(r: AcertoFeito): string {
  switch (r.k) {
    case "modulo":
      return "Mapa de combustível e de ignição refeitos, com margem.";
    case "carb":
      return `Gicleur ${r.gic}, corretor ${r.ar} e ponto em ${r.ponto}°.`;
    case "diesel":
      return `Débito em ${r.debito}% e avanço da bomba em ${r.avanco}°.`;
  }
}
