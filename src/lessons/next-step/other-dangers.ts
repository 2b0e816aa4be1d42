import { PARTS } from "../../catalogue";
import { S } from "../../core";
import { capacidadeCx, comCaixa, type Perigo, perigosDoCarro, picoDeTorque } from "../../powertrain";
import { passadaNaPista } from "../../rules";
import { buildOf, liberadaNv, tuneOf, type Unidade } from "../../save";
import { compativel, pecasDe } from "../../workshop";
import { daPeca, RESERVA } from "./car-step";
import { type Montagem, montado, type Peca } from "./fitted-car";
import { compraDe, comPorque } from "./part-step";
import { GANHO } from "./quicker-car";
import { type Entrada, irMexer } from "./ways";

/** Condition of a part from the shop, %. */
const NOVA = 100;

/** A gearbox, or other gears in it, for the engine's torque: the cheapest that costs no time. */
export function* cambioQueAguenta(id: Unidade, { b, t }: Montagem): Generator<void, Peca | null> {
  if (b.falta?.length) return null;
  const nm = picoDeTorque(id, b, t);
  if (nm <= capacidadeCx(id, b)) return null;
  const servem = ["cambio", "caixa"].flatMap((cat) =>
    PARTS[cat]
      .filter((p) => p.preco > 0 && !p.oculto && liberadaNv(cat, p) && !compativel(id, cat, p, b))
      .filter((p) => capacidadeCx(id, { ...b, [cat]: p.id }, NOVA) >= nm)
      .map((p) => ({ cat, id: p.id, custo: compraDe({ cat, ids: [p.id] })?.custo ?? Number.POSITIVE_INFINITY })),
  );
  // The one on the car is only worn.
  if (servem.some((p) => pecasDe(b)[p.cat] === p.id)) return null;
  const { et } = yield* passadaNaPista(id, b, t);
  for (const p of servem.toSorted((x, y) => x.custo - y.custo)) {
    const com = montado(id, { b, t }, p);
    if (p.cat === "caixa") Object.assign(com, comCaixa(id, b, t, p.id));
    if ((yield* passadaNaPista(id, com.b, com.t, { b, t })).et <= et + GANHO) return p;
  }
  return null;
}

/** Where the workshop puts an end to a danger that says itself how. */
const ONDE: Partial<Readonly<Record<Perigo["k"], string>>> = {
  ...{ rotores: "turbo", escape: "alim", nitro: "nitro", garrafa: "nitro", agua: "radiador" },
};

/** What else the race's card will call a danger. */
export function passoDosOutros(id: Unidade, cambio: Peca | null | undefined): Entrada | null {
  const [b, t] = [buildOf(id), tuneOf(id)];
  const outros = perigosDoCarro(id, b, t);
  const dito = outros.find(({ k }) => ONDE[k]);
  if (dito) {
    const sel = dito.k === "nitro" && b.comb === "nitrometano" ? "comb" : ONDE[dito.k];
    return { txt: dito.txt, ...irMexer({ j: "oficina", sel }) };
  }
  const custo = cambio && compraDe({ cat: cambio.cat, ids: [cambio.id] })?.custo;
  return cambio && custo !== undefined && custo !== null && custo + RESERVA <= S.money
    ? comPorque("O câmbio não aguenta essa força.", daPeca(cambio))
    : null;
}
