/*
 * Generates the used cars that the scrapyard offers on a day, with wear, missing items, a possible
 * engine swap or damage, and a price. The day seeds one random stream that runs through all the
 * cars, so adding, removing or moving a draw changes what comes after it. A car is built up in
 * order: paint and state, wear, missing items, swap, extras and damage, and the price is worked
 * out from the result. The price has a floor, so that a car doesn't cost less than its parts
 * bring.
 */
import { carroPronto } from "../../../art";
import {
  CARS,
  CATS_DO_MOTOR,
  defaultBuild,
  famDe,
  kitSwap,
  MOTORES,
  motorDeFam,
  PINTURAS,
  PINTURAS_V13,
  part,
  RODAS_VIS,
  soPista,
} from "../../../catalogue";
import { liberaOk, novoMotor } from "../../../save";
import { arredonda, type Build, pick, S } from "../../../core";
import { ehDiesel } from "../../../sim";
import { trocaDeCombustivel } from "../../../powertrain";
import { pecasDe } from "../../fit";
import { motorDoBuild, pecasFabricaPagas, SUCATA_CARRO, tetoMotor, valorDaLata, valorSemMotor } from "../car-value";
import { FALTAS } from "../missing-items";
import { ANO_CARRO } from "../model-years";
import type { CarroUsado } from "./offers";
import { batendo, desgasta, rngDesm } from "./used-engines";

/** The story so far sells the model. */
export const carroLiberado = (modelo: string): boolean => modelo in CARS && liberaOk(CARS[modelo].libera, S);

type Sorte = () => number;

function condicoes(sorte: Sorte, estado: number): Record<string, number> {
  // State sets most of the wear and a draw adds up to 12: state 0.5 and draw 0.5 give 32 + 24 + 6
  // = 62. Tyres ignore the state and fall between 12 and 72.
  const cond = desgasta(sorte, ["bloco", "internos", "comando", "cabecote", "alim", "bomba"], estado, [32, 48]);
  cond["pneu"] = Math.round(12 + sorte() * 60);
  cond["emb"] = Math.round(18 + estado * 55 + sorte() * 15);
  return cond;
}

function oQueFalta(sorte: Sorte, b: Build, diesel: boolean): string[] {
  const falta: string[] = [];
  if (sorte() < 0.3) falta.push("motor");
  // Missing wheels take the tyres with them. Tyres alone are drawn only when the wheels stay, so
  // their real chance is 0.74 × 0.14, about 10%.
  if (sorte() < 0.26) falta.push("roda", "pneu");
  else if (sorte() < 0.14) falta.push("pneu");
  if (sorte() < 0.2) falta.push("cambio");
  // The draw is skipped when the engine is missing or the car has injection, but a diesel still
  // uses it up, because `!diesel` is tested afterwards. Reordering these tests would shift the
  // later draws.
  if (!falta.includes("motor") && b.alim !== "inj" && sorte() < 0.18 && !diesel) falta.push("alim");
  if (sorte() < 0.12 && !diesel) falta.push("ign");
  if (sorte() < 0.16) falta.push("bateria");
  if (sorte() < 0.1) falta.push("emb");
  return falta;
}

/** Somebody put another engine in. Only this build changes: nothing of the player's is touched. */
function trocaMotor(b: Build, fam: string, diesel: boolean): void {
  const m = novoMotor(fam) as unknown as Record<string, string>;
  Object.assign(b, { motor: fam, bloco: motorDeFam(fam).blocoPadrao, kits: [fam] });
  // The block was set just above, so it is skipped. A category that the new engine doesn't name
  // keeps the car's part.
  for (const cat of CATS_DO_MOTOR) if (cat !== "bloco" && m[cat]) pecasDe(b)[cat] = m[cat];
  delete b.correia;
  // `diesel` tells of the car before the swap, so a change of fuel is handled in both directions.
  if (diesel || motorDeFam(fam).diesel) trocaDeCombustivel(b, fam);
  // A turbo without a `fams` list stays. One that doesn't list the new family goes, together with
  // the `ic` and `coletorEsc` that went with it.
  const serveEm = part("turbo", b.turbo)?.fams;
  if (serveEm && !serveEm.includes(fam)) Object.assign(b, { turbo: "none", ic: "none", coletorEsc: "original" });
}

/** What the factory's loose parts bring in a sale. */
export const tetoPecasFabrica = (modelo: string, falta: readonly string[]): number =>
  0.4 * pecasFabricaPagas(modelo, falta).reduce((soma, { preco }) => soma + preco, 0);

const MELHORIAS = ["cabecote", "internos", "comando", "tampa", "polias", "coletor"];

type SemPreco = Omit<CarroUsado, "km" | "ano" | "preco">;

function precoUsado({ id, b, falta, swap, quebrado }: SemPreco, estado: number): number {
  const comMotor = !falta.includes("motor");
  const fabrica = pecasDe(defaultBuild(id));
  let preco = valorDaLata(id, estado);
  // A missing gearbox takes off 0.7 × 1400 = 980; missing wheels and tyres take off 0.7 × (600 +
  // 520) = 784.
  for (const k of falta) preco -= k === "motor" ? valorSemMotor(id) : 0.7 * (FALTAS[k].preco ?? 0);
  if (swap) preco += 0.45 * MOTORES[swap].preco + 0.35 * kitSwap(id, swap).preco;
  if (comMotor)
    for (const cat of MELHORIAS) {
      const peca = pecasDe(b)[cat];
      // Only parts that differ from the factory build add value, at 45% of their price, and only
      // while the car has its engine.
      if (peca !== fabrica[cat]) preco += 0.45 * (part(cat, peca)?.preco ?? 0);
    }
  if (quebrado) preco -= 0.6 * quebrado.custo;
  // Never less than its parts would bring one by one.
  const motor = comMotor ? tetoMotor(motorDoBuild(id, b, {}, quebrado)) : 0;
  // The floor is 10% above scrap value, loose factory parts and engine together, so taking the car
  // apart for sale doesn't pay.
  const piso = 1.1 * (SUCATA_CARRO + tetoPecasFabrica(id, falta) + motor);
  // The larger of price and floor goes to the nearest 50, so 3130 becomes 3150, and never under
  // 700.
  return Math.max(700, Math.round(Math.max(preco, piso) / 50) * 50);
}

function carroUsado(sorte: Sorte, id: string, pinturas: readonly string[]): CarroUsado {
  const b = defaultBuild(id);
  b.paint = pick(sorte, pinturas);
  const estado = sorte();
  b.estado = arredonda(estado, 3);
  const cond = condicoes(sorte, estado);
  const diesel = ehDiesel(id, b);
  const falta = oQueFalta(sorte, b, diesel);
  const comMotor = !falta.includes("motor");

  const { swaps } = CARS[id];
  const swap = comMotor && swaps.length && sorte() < 0.2 ? pick(sorte, swaps) : null;
  if (swap) trocaMotor(b, swap, diesel);
  // Asked again because the swap may have changed the fuel since `diesel` was read.
  if (comMotor && sorte() < 0.25 && !ehDiesel(id, b)) b.comando = "c270";
  if (!falta.includes("roda") && sorte() < 0.22) b.roda = pick(sorte, RODAS_VIS);
  if (sorte() < 0.25) b.suspF = b.suspR = "serie";
  // The family is read after the swap, so the repair is priced for the engine now in the car: a V8
  // without turbo costs 1900.
  const quebrado = comMotor && sorte() < 0.12 ? batendo(famDe(id, b), b) : null;

  const carro = { id, b, cond, falta, swap, quebrado };
  const preco = precoUsado(carro, estado);
  const km = 60 + Math.floor(sorte() * 340);
  // The year runs from two before the model year to three after: 1993 to 1998 for "soberano".
  // Neither year nor mileage affects the price.
  return { ...carro, km, ano: (ANO_CARRO[id] ?? 1985) + Math.floor(sorte() * 6) - 2, preco };
}

/** The cars of the yard that came on a day, out of the models that the player may buy. */
export function gerarCarrosUsados(dia: number): CarroUsado[] {
  const sorte = rngDesm(dia * 7919 + 13);
  // The list depends on the story, so the same day can bring other cars once more models are open.
  const modelos = Object.keys(CARS).filter((id) => carroPronto(id) && carroLiberado(id) && !soPista(id));
  const quantos = Math.min(modelos.length, 3 + (sorte() < 0.5 ? 1 : 0));
  const pinturas = [...PINTURAS, ...Object.keys(PINTURAS_V13)];
  return Array.from({ length: quantos }, () => {
    // `splice` takes the model out, so none comes twice in a yard; `quantos` never exceeds the
    // list, so it can't run dry.
    const [id] = modelos.splice(Math.floor(sorte() * modelos.length), 1);
    return carroUsado(sorte, id, pinturas);
  });
}
