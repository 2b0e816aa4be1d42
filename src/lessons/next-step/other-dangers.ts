import { caixaConv, PARTS, part } from "../../catalogue";
import { type Build, S } from "../../core";
import { menosPressaoEmPartes } from "../../dyno";
import {
  caixaPodeQuebrar,
  capacidadeCx,
  type Perigo,
  perigosDoCarro,
  picoDeTorque,
  QUEBRA,
  termoGuardado,
} from "../../powertrain";
import { passadaNaPista } from "../../rules";
import { buildOf, liberadaNv, tuneOf, type Unidade } from "../../save";
import { arrefDe, SEM_TEMPO } from "../../sim";
import { compativel, pecasDe } from "../../workshop";
import { acertoDaOficina, daPeca, limitaPressao, RESERVA } from "./car-step";
import { type Montagem, montado, motorEmPerigo, type Peca } from "./fitted-car";
import type { Pressao } from "./more-boost";
import { type CuraDoNitro, passoDoNitro } from "./nitrous-step";
import { compraDe, comPorque } from "./part-step";
import { GANHO, MELHOROU } from "./quicker-car";
import { naRegra } from "./rule-search";
import { type Entrada, irMexer } from "./ways";

/** A gearbox that costs more time than this, s, lacks something else first: a clutch, mostly. */
const CUSTA = 0.3;

/** Condition of a part from the shop, %. */
const NOVA = 100;

/** Gearboxes, and gears for them, that can be had for a car. */
const cambiosQueHa = (id: Unidade, b: Build): Peca[] =>
  ["cambio", "caixa"].flatMap((cat) =>
    PARTS[cat]
      .filter((p) => p.preco > 0 && !p.oculto && liberadaNv(cat, p) && !compativel(id, cat, p, b))
      .map((p) => ({ cat, id: p.id })),
  );

/** Another setup or a colder day brings a little more torque than a plan is worked out with. */
const POR_POUCO = 0.95;

/**
 * Torque that soon breaks every gearbox that can be had, and that the car didn't have before. Off the line no other kind
 * makes up for a converter.
 */
export function quebraTodoCambio(id: Unidade, { b, t }: Montagem, antes: Montagem): boolean {
  const nm = picoDeTorque(id, b, t);
  const quebra = (com: Build): boolean => nm > POR_POUCO * QUEBRA * capacidadeCx(id, com, NOVA);
  if (!quebra(b) || nm <= picoDeTorque(id, antes.b, antes.t)) return false;
  return cambiosQueHa(id, b).every((p) => {
    const com = { ...b, [p.cat]: p.id };
    return quebra(com) || (caixaConv(b) && !caixaConv(com));
  });
}

/**
 * A gearbox, or other gears in it, for the engine's torque: the cheapest that costs no time. Where each does, a quick one,
 * and only for who may lose his own in the next run.
 */
export function* cambioQueAguenta(id: Unidade, { b, t }: Montagem, regras = "livre"): Generator<void, Peca | null> {
  if (b.falta?.length) return null;
  const nm = picoDeTorque(id, b, t);
  if (nm <= capacidadeCx(id, b)) return null;
  const servem = cambiosQueHa(id, b)
    .filter((p) => capacidadeCx(id, { ...b, [p.cat]: p.id }, NOVA) >= nm && naRegra(regras, id, { b, t }, p))
    .map((p) => ({ ...p, custo: compraDe({ cat: p.cat, ids: [p.id] })?.custo ?? Number.POSITIVE_INFINITY }));
  // The one on the car is only worn.
  if (servem.some((p) => pecasDe(b)[p.cat] === p.id)) return null;
  const hoje = yield* passadaNaPista(id, b, t);
  let [maisRapido, et]: [Peca | null, number] = [null, Math.min(hoje.et, SEM_TEMPO) + CUSTA];
  for (const p of servem.toSorted((x, y) => x.custo - y.custo)) {
    const novo = montado(id, { b, t }, p);
    const corre = yield* passadaNaPista(id, novo.b, novo.t, { b, t });
    if (corre.broke && !hoje.broke) continue;
    // A front that rises too far with it has a remedy of its own.
    if (corre.et <= hoje.et + GANHO && (!corre.empina || hoje.empina)) return p;
    if (corre.et < et - MELHOROU) [maisRapido, et] = [p, corre.et];
  }
  return caixaPodeQuebrar(id, b, t) ? maisRapido : null;
}

/** Less boost, where the gearbox may break in the next run and that spares it; null where it lasts, or no boost is the cause. */
export function* pressaoQueOCambioAguenta(id: Unidade, { b, t }: Montagem): Generator<void, Pressao | null> {
  if (b.falta?.length || !caixaPodeQuebrar(id, b, t)) return null;
  return yield* menosPressaoEmPartes(
    id,
    b,
    t,
    (menos) => !caixaPodeQuebrar(id, b, menos) && !motorEmPerigo(id, b, menos),
  );
}

/** Where the workshop puts an end to a danger that says itself how. */
const ONDE: Partial<Readonly<Record<Perigo["k"], string>>> = {
  ...{ rotores: "turbo", escape: "alim", nitro: "nitro", garrafa: "nitro", agua: "radiador" },
};

/** The next larger radiator for an engine that boils its water away: filled up alone it boils again. */
function radiadorMaior(id: Unidade, b: Build): Peca | null {
  const atual = part("radiador", arrefDe(id, b).radiador);
  if (termoGuardado(id)?.mang || !atual || atual.id === "nenhum") return null;
  const maior = PARTS["radiador"].find((p) => p.preco > atual.preco && liberadaNv("radiador", p));
  return maior && maior.preco + RESERVA <= S.money ? { cat: "radiador", id: maior.id } : null;
}

/** What else the race's card will call a danger. */
export function passoDosOutros(
  id: Unidade,
  cambio: Peca | null | undefined,
  doNitro: CuraDoNitro | undefined,
  menos: Pressao | null | undefined,
): Entrada | null {
  const [b, t] = [buildOf(id), tuneOf(id)];
  const outros = perigosDoCarro(id, b, t);
  const dito = outros.find(({ k }) => ONDE[k]);
  // A pump that gives less cools it.
  if (dito?.k === "escape") return acertoDaOficina("O motor pode quebrar com o acerto de agora");
  const semPerigo = dito?.k === "nitro" && passoDoNitro(doNitro);
  if (semPerigo) return semPerigo;
  const radiador = dito?.k === "agua" && radiadorMaior(id, b);
  if (radiador) return comPorque("O motor ferve e joga água fora.", daPeca(radiador));
  if (dito) {
    const sel = dito.k === "nitro" && b.comb === "nitrometano" ? "comb" : ONDE[dito.k];
    return { txt: dito.txt, ...irMexer({ j: "oficina", sel }) };
  }
  const porque = "O câmbio não aguenta essa força.";
  const custo = cambio && compraDe({ cat: cambio.cat, ids: [cambio.id] })?.custo;
  if (cambio && custo !== undefined && custo !== null && custo + RESERVA <= S.money)
    return comPorque(porque, daPeca(cambio));
  if (menos) return comPorque(porque, limitaPressao(menos));
  // Nobody saves for what only wears.
  return cambio && caixaPodeQuebrar(id, b, t) ? comPorque(porque, daPeca(cambio)) : null;
}
