/*
 * Drives the workshop with real catalogue data and checks it in two ways. The first test plans a
 * sample of parts on each car and demands either a readable refusal or a finished installation.
 * The second performs random deeds and keeps a ledger: patrimonio counts units and money before
 * and after, acaso says what the deed should have changed, and the two must agree. Both work on
 * the one shared state S, so a new game is set up before each test and the order of reading and
 * acting matters.
 */
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { aeroOculto, CARS, CATS_DO_MOTOR, ehTubular, PARTS, part, podeReceber } from "../catalogue";
import { levaPecaUsada } from "./garage/junkyard/junkyard-window";
import { type Build, modeloDe, rng, S } from "../core";
import { preparaArteNoNode } from "../../tools/art-in-node";
import { ArmazemDeTeste } from "../platform/storage/fixtures/storage";
import {
  buildOf,
  carregar,
  type MotorTido,
  motoresTidos,
  novaUnidade,
  novoJogo,
  passarDia,
  receberItem,
  salvar,
  tuneOf,
} from "../save";
import {
  colocarRoda,
  compraEInstala,
  executarPlano,
  instalarMotor,
  levaCarroNovo,
  levaCarroUsado,
  levaMotorUsado,
  patioDesmanche,
  pecasDe,
  pedeParaAmanha,
  planoInstalar,
  resolverFalta,
  tirarMotor,
  valorDaPeca,
  vendeCarro,
  vendePeca,
} from ".";

// Vitest lifts this above the imports, so the workshop modules already get the silent toast when
// they load.
vi.mock("../shell/ui/toasts", () => ({ toast: () => {} }));

/** TUDO=1 tries every part on every car, and rows a hundred times as long. */
const TUDO = !!process.env["TUDO"];

beforeAll(preparaArteNoNode);
// S and the storage outlive a test, so both are replaced here; otherwise the second test would
// start with the cars and stock that the first one left.
beforeEach(() => {
  vi.stubGlobal("localStorage", new ArmazemDeTeste());
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  // So much money that a refusal in the first test doesn't come from an empty purse.
  Object.assign(S, { money: 1e9, nivel: 7 });
});

/**
 * A capital first, and a full stop, exclamation mark, question mark or closing bracket last. The s
 * flag lets the dot cross line breaks. "Falta o motor." passes, "falta o motor" fails twice over.
 */
const FRASE = /^[A-ZÀ-Ú].*[.!?)]$/s;
/**
 * Categories that the ledger doesn't count by unit; the first test leaves them out as well.
 */
const SOLTAS = ["motor", "roda", "tinta", "gp", "ga", "carretinha"];
/**
 * Pairs each part with its category, because an id is looked up together with its category. Hidden
 * parts are dropped, as a player couldn't choose them.
 */
const catalogo = Object.entries(PARTS).flatMap(([cat, pecas]) =>
  SOLTAS.includes(cat) ? [] : pecas.filter((p) => !p.oculto && !aeroOculto(cat, p.id)).map((p) => ({ cat, p })),
);

it("any part on any car goes on, or is refused in one sentence", () => {
  // With a step of 23, car 0 tries parts 0, 23, 46 and car 1 tries 1, 24, 47, so that neighbouring
  // cars cover different parts; car 23 begins at 0 again. With a step of 1 the offset is 0 and
  // nothing is skipped.
  const passo = TUDO ? 1 : 23;
  let montadas = 0;
  Object.keys(CARS).forEach((car, c) => {
    S.owned = [car];
    S.cur = car;
    for (let i = c % passo; i < catalogo.length; i += passo) {
      const { cat, p } = catalogo[i];
      const caso = `${cat} ${p.id} on ${car}`;
      // Wipes what the previous case fitted, bought or wore, so that a part from the last turn can
      // neither help nor block this one.
      Object.assign(S, { builds: {}, tunes: {}, estoque: [], cond: {}, pagos: {}, obras: {} });
      const plano = planoInstalar(car, cat, p.id);
      if (plano.erro) {
        expect(plano.erro, caso).toMatch(FRASE);
        continue;
      }
      expect(executarPlano(car, plano), caso).toBe(true);
      // A plan may hold several steps, so the part asked for must still be the one in place after
      // the last of them.
      expect(pecasDe(buildOf(car))[cat], caso).toBe(p.id);
      // JSON writes NaN and Infinity as null, so this text betrays a tune value that was computed
      // from something absent.
      expect(JSON.stringify(tuneOf(car)), caso).not.toContain("null,");
      montadas++;
    }
  });
  // Without a floor the test would pass even if each plan were refused.
  expect(montadas).toBeGreaterThan(TUDO ? 9000 : 300);
});

// ── the ledger ──

/** What is used up, cut or painted on is gone when it is replaced; what isn't counted by the piece stands apart. */
const some = (cat: string, id: string | undefined): boolean => {
  // True means "don't count". An id without a catalogue entry and a part without a price end here
  // too, so standard equipment never enters the ledger.
  const p = part(cat, id);
  return SOLTAS.includes(cat) || !p?.preco || !!p.servico || !!p.consumivel;
};

/**
 * Units by "cat:id". An expected count may drop to 0 when something is sold, which is why lista
 * filters zeros before comparing.
 */
type Conta = Map<string, number>;

/** An engine with its exhaust on the other side exchanges the side exit for the one through the bonnet. */
function soma(conta: Conta, peca: string, n: number): void {
  // Both sides of the comparison pass through here, so the exchange of one exit for the other
  // leaves the count level.
  const nome = peca === "saida:lateral" ? "saida:capo" : peca;
  conta.set(nome, (conta.get(nome) ?? 0) + n);
}

type PecaNoCarro = readonly [cat: string, id: string | undefined];

const noMotor = (m: MotorTido): PecaNoCarro[] =>
  CATS_DO_MOTOR.map((cat) => [cat, (m as unknown as Record<string, string>)[cat]]);

/** A part that a used car lacks still stands in its build, and comes off it when another takes its place. */
function noCarro(b: Build): PecaNoCarro[] {
  // With the engine out, the build's engine categories are skipped: the engine is counted among
  // motoresTidos, and counting both would double its parts.
  const fora = b.falta?.includes("motor") ? CATS_DO_MOTOR : [];
  const pecas = Object.keys(PARTS).flatMap((cat) => (fora.includes(cat) ? [] : [[cat, pecasDe(b)[cat]] as const]));
  // The second tyre is a unit of the same category, so a car can add two to "pneu".
  return b.pneuL && b.pneuL !== "magrela" ? [...pecas, ["pneu", b.pneuL]] : pecas;
}

const somaPagos = (pagos: Record<string, { v: number }> = {}): number =>
  Object.values(pagos).reduce((total, p) => total + p.v, 0);

/**
 * What was paid for the parts, plus the car's own cost, kept as body and engine; a car without a
 * recorded cost adds nothing for it.
 */
function pagoNoCarro(car: string): number {
  const custo = S.custoCarro?.[car];
  return somaPagos(S.pagos?.[car]) + (custo ? custo.lata + custo.motor : 0);
}

const pagoNoMotor = (m: MotorTido): number => (m.pago ?? 0) + somaPagos(m.pagos);

const chaves = (pecas: readonly PecaNoCarro[], sinal = ""): string[] =>
  pecas.map(([cat, id]) => `${sinal}${cat}:${id}`);

/** Units of every priced part in stock, on the road, on the cars and on the engines, and what was paid for them all. */
function patrimonio(): { unidades: Conta; pago: number } {
  // Reading a build may take parts off it.
  S.owned.forEach(buildOf);
  const unidades: Conta = new Map();
  const conta = (cat: string, id: string | undefined): void => {
    if (!some(cat, id)) soma(unidades, `${cat}:${id}`, 1);
  };
  // Ordered items count from the moment of the order, so that a night's sleep, which delivers
  // them, changes nothing in the ledger.
  const soltas = [...S.estoque, ...S.entregas.flatMap(({ itens }) => itens)];
  soltas.forEach(({ cat, id }) => {
    conta(cat, id);
  });
  for (const car of S.owned) noCarro(buildOf(car)).forEach(([cat, id]) => void conta(cat, id));
  for (const m of motoresTidos()) noMotor(m).forEach(([cat, id]) => void conta(cat, id));

  const pago =
    soltas.reduce((total, item) => total + (item.pago ?? 0), 0) +
    S.owned.reduce((total, car) => total + pagoNoCarro(car), 0) +
    motoresTidos().reduce((total, m) => total + pagoNoMotor(m), 0);
  return { unidades, pago };
}

/** Parts that a plan's steps bring along without being bought. */
function brindes(b: Build, passos: readonly { cat: string; id: string }[]): string[] {
  // The build must be the one before the purchase: the cage comes only to a car that isn't tubular
  // yet, so afterwards the answer would be different.
  const ids = passos.filter(({ cat, id }) => cat === "chassi" && ehTubular({ chassi: id })).map(({ id }) => id);
  return [...(ids.length && !ehTubular(b) ? ["gaiola:b"] : []), ...(ids.includes("promod") ? ["fibra:frente"] : [])];
}

/** Buys or sells a car, or takes something home from the scrapyard. */
function negocio(tira: <T>(lista: readonly T[]) => T): { feito: string; entram?: string[]; gasto?: number } {
  const antes = S.money;
  // Above five cars one is sold, which keeps the garage from growing through a long row.
  if (S.owned.length > 5) {
    const car = tira(S.owned);
    // Read before the sale, while the car still has a build and payments to read.
    const [sai, pago] = [chaves(noCarro(buildOf(car)), "-"), pagoNoCarro(car)];
    // Sells the same car twice. S.money is read after both calls, so a second payment would show
    // even though the second call returns null.
    expect([vendeCarro(car), vendeCarro(car)]).toEqual([S.money - antes, null]);
    // The ledger loses what was once paid, not the price received.
    return { feito: `sell ${car}`, entram: sai, gasto: -pago };
  }
  const { carros, motores, itens } = patioDesmanche();
  const usado = carros.find(({ vendido }) => !vendido);
  const motor = motores.find(({ vendido }) => !vendido);
  const peca = itens.find(({ vendida, cat }) => !vendida && !SOLTAS.includes(cat));
  // Each offer is a function, so only the drawn one is carried out; offers that don't exist today
  // fall away in the flatMap. Only car purchases return an id, the others give null.
  const compras = [
    usado && (() => levaCarroUsado(usado)),
    motor && (() => levaMotorUsado(motor) && null),
    peca && (() => levaPecaUsada(peca) && null),
    () => levaCarroNovo(tira(Object.keys(CARS))),
  ].flatMap((compra) => compra ?? []);
  // A longer stock afterwards tells a used part from a used engine.
  const guardadas = S.estoque.length;
  const id = tira(compras)();
  const gasto = antes - S.money;
  if (id) tuneOf(id);
  if (id) return { feito: `buy ${id}`, entram: chaves(noCarro(buildOf(id))), gasto };
  if (S.estoque.length > guardadas) return { feito: `used ${peca?.pid}`, entram: [`${peca?.cat}:${peca?.pid}`], gasto };
  return { feito: `used ${motor?.fam}`, entram: chaves(noMotor(motoresTidos().at(-1)!)), gasto };
}

/** One random deed; what it buys (units and money), and whether something of it is used up. */
function acaso(sorte: () => number): {
  feito: string;
  entram?: string[];
  gasto?: number;
  perde?: boolean;
} {
  const tira = <T>(lista: readonly T[]): T => lista[Math.floor(sorte() * lista.length)];
  const car = S.cur;
  // The limits are cumulative: 8 % trade cars or scrap, 54 % fit or order a part, 10 % sell one, 8
  // % sleep, then 5, 7, 3 and 5 % for the rest. A dado of 0.7 sells.
  const dado = sorte();
  if (dado < 0.08) return negocio(tira);
  if (dado < 0.62) {
    const { cat, p } = tira(catalogo);
    const plano = planoInstalar(car, cat, p.id);
    const b = buildOf(car);
    const feito = `${cat} ${p.id} on ${car}`;
    // Nothing may change in either case, so no units and no cost are reported.
    if (plano.erro || pecasDe(b)[cat] === p.id) return { feito: `refused ${feito}` };
    const entram = [...plano.compras.filter((x) => !some(x.cat, x.id)).map((x) => `${x.cat}:${x.id}`)];
    if (sorte() < 0.2) {
      expect(pedeParaAmanha(plano), feito).toBe(true);
      // A job or a can that waits in the stock isn't counted, its price is.
      return { feito: `order ${feito}`, entram, gasto: plano.custo };
    }
    // A working copy that follows the plan step by step, so that a second step in a category sees
    // the part the first one put there.
    const montadas: Record<string, string | undefined> = { ...pecasDe(b) };
    const perde = plano.passos.some((x) => {
      const velha = part(x.cat, montadas[x.cat]);
      montadas[x.cat] = x.id;
      return !!velha?.preco && some(x.cat, velha.id);
    });
    // Must come before the purchase, which changes the car. An order skips it, as the gifts come
    // with the fitting.
    entram.push(...brindes(b, plano.passos));
    expect(compraEInstala(car, cat, p.id, plano), feito).toBe(true);
    return { feito, entram, gasto: plano.custo, perde };
  }
  if (dado < 0.72) {
    if (!S.estoque.length) return { feito: "nothing to sell" };
    const item = tira(S.estoque);
    const [antes, valor] = [S.money, valorDaPeca(item)];
    expect(vendePeca(item)).toBe(true);
    // The money is compared before the second sale is tried, which must be refused.
    expect([S.money - antes, vendePeca(item)]).toEqual([valor, false]);
    return { feito: `sell ${item.cat} ${item.id}`, entram: [`-${item.cat}:${item.id}`], gasto: -(item.pago ?? 0) };
  }
  if (dado < 0.8) {
    passarDia();
    return { feito: "sleep" };
  }
  if (dado < 0.85) {
    const motor = tira(PARTS.motor.filter((m) => podeReceber(car, m.motor)));
    // Handed over without a payment; the ledger grows because the price is recorded as pago.
    receberItem({ cat: "motor", id: motor.id, pago: motor.preco });
    return { feito: `engine ${motor.id}`, entram: [`bloco:${motor.bloco}`], gasto: motor.preco };
  }
  if (dado < 0.92) {
    const m = motoresTidos().find(({ fam }) => podeReceber(car, fam));
    // Whatever the swap costs is measured here, and must turn up in what was paid.
    const antes = S.money;
    if (m) expect(instalarMotor(car, m.uid)).toBe(true);
    if (m) return { feito: `swap ${m.fam} into ${car}`, gasto: antes - S.money };
    tirarMotor(car);
    return { feito: `engine out of ${car}` };
  }
  if (dado < 0.95) {
    const roda = tira(PARTS.roda);
    // Wheels aren't counted and carry no pago here, so the ledger must stand still.
    receberItem({ cat: "roda", id: roda.id });
    expect(colocarRoda(car, roda.id, tira(["T", "L", "ambos"] as const))).toBe(true);
    return { feito: `wheels ${roda.id}` };
  }
  for (const falta of buildOf(car).falta ?? []) resolverFalta(car, falta);
  S.cur = tira(S.owned);
  return { feito: `drive ${S.cur}` };
}

it("over long random rows nothing is lost or doubled, and the game loads back the same", () => {
  for (let semente = 1; semente <= (TUDO ? 60 : 6); semente++) {
    // A fixed seed for each row, so a failure comes back with the same deeds.
    const sorte = rng(semente * 7919);
    novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    Object.assign(S, { money: 1e9, nivel: 7, ato: 5, vagasExtra: 9 });
    const modelos = Object.keys(CARS);
    for (let i = 0; i < 3; i++) S.owned.push(novaUnidade(modelos[Math.floor(sorte() * modelos.length)]));
    // First reads may settle a build, so they happen before the first count.
    S.owned.forEach((car) => {
      buildOf(car);
      tuneOf(car);
    });
    const historia: string[] = [];
    for (let n = 0; n < (TUDO ? 600 : 60); n++) {
      const antes = patrimonio();
      const { feito, entram = [], gasto = 0, perde } = acaso(sorte);
      historia.push(feito);
      const onde = `row ${semente}: ${historia.slice(-6).join(" → ")}`;
      const depois = patrimonio();
      expect(S.money, onde).toBeGreaterThan(0);
      // Turns the earlier count into the expected one: "-pneu:x" takes one away, "pneu:x" adds
      // one. Uncounted parts are sifted out here, since chaves lists them too.
      for (const chave of entram) {
        const [sinal, nome] = chave.startsWith("-") ? [-1, chave.slice(1)] : [1, chave];
        const [cat, id] = nome.split(":");
        if (!some(cat, id)) soma(antes.unidades, nome, sinal);
      }
      const lista = (conta: Conta): string[] =>
        [...conta]
          .filter(([, k]) => k)
          .map(([nome, k]) => `${nome} ${k}`)
          .sort();
      expect(lista(depois.unidades), onde).toEqual(lista(antes.unidades));
      // A used-up part takes its payment with it, so the total may fall short; otherwise it must
      // match exactly.
      if (perde) expect(depois.pago, onde).toBeLessThanOrEqual(antes.pago + gasto);
      else expect(depois.pago, onde).toBe(antes.pago + gasto);
    }
    S.owned.forEach((car) => {
      expect(Object.hasOwn(CARS, modeloDe(car))).toBe(true);
    });
    salvar();
    const texto = JSON.stringify(S);
    expect(carregar()).toBe(true);
    S.owned.forEach((car) => {
      buildOf(car);
      tuneOf(car);
    });
    // Both sides go through JSON, so fields that are undefined don't count as a difference.
    expect(JSON.parse(JSON.stringify(S))).toEqual(JSON.parse(texto));
  }
});
