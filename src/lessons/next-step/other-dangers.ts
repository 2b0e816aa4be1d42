import { PARTS } from "../../catalogue";
import { type Build, S } from "../../core";
import { bicosQueServem, bombasMaiores, vazaoDe } from "../../dyno";
import {
  capacidadeCx,
  comCaixa,
  type Perigo,
  perigosDoAcerto,
  perigosDoCarro,
  picoDeTorque,
  QUEBRA,
} from "../../powertrain";
import { passadaNaPista } from "../../rules";
import { buildOf, liberadaNv, tuneOf, type Unidade } from "../../save";
import { engineSpec, nitroInicio, NOS, SEM_TEMPO } from "../../sim";
import { compativel, pecasDe, planoInstalar } from "../../workshop";
import { acertadoNaPistarra } from "../paid-tune/shop-tune";
import { acertoDaOficina, daPeca, RESERVA } from "./car-step";
import { com, type Montagem, montado, type Peca } from "./fitted-car";
import { compraDe, comPorque } from "./part-step";
import { GANHO, MELHOROU } from "./quicker-car";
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

/** Torque that soon breaks every gearbox that can be had, and that the car didn't have before. */
export function quebraTodoCambio(id: Unidade, { b, t }: Montagem, antes: Montagem): boolean {
  const nm = picoDeTorque(id, b, t);
  if (nm <= QUEBRA * capacidadeCx(id, b, NOVA) || nm <= picoDeTorque(id, antes.b, antes.t)) return false;
  return cambiosQueHa(id, b).every((p) => nm > QUEBRA * capacidadeCx(id, { ...b, [p.cat]: p.id }, NOVA));
}

/**
 * A gearbox, or other gears in it, for the engine's torque: the cheapest that costs no time. Where each does, a quick one,
 * and only for who may lose his own in the next run.
 */
export function* cambioQueAguenta(id: Unidade, { b, t }: Montagem): Generator<void, Peca | null> {
  if (b.falta?.length) return null;
  const nm = picoDeTorque(id, b, t);
  if (nm <= capacidadeCx(id, b)) return null;
  const servem = cambiosQueHa(id, b)
    .filter((p) => capacidadeCx(id, { ...b, [p.cat]: p.id }, NOVA) >= nm)
    .map((p) => ({ ...p, custo: compraDe({ cat: p.cat, ids: [p.id] })?.custo ?? Number.POSITIVE_INFINITY }));
  // The one on the car is only worn.
  if (servem.some((p) => pecasDe(b)[p.cat] === p.id)) return null;
  const hoje = yield* passadaNaPista(id, b, t);
  let [maisRapido, et]: [Peca | null, number] = [null, Math.min(hoje.et, SEM_TEMPO) + CUSTA];
  for (const p of servem.toSorted((x, y) => x.custo - y.custo)) {
    const novo = montado(id, { b, t }, p);
    if (p.cat === "caixa") Object.assign(novo, comCaixa(id, b, t, p.id));
    const corre = yield* passadaNaPista(id, novo.b, novo.t, { b, t });
    if (corre.broke && !hoje.broke) continue;
    // A front that rises too far with it has a remedy of its own.
    if (corre.et <= hoje.et + GANHO && (!corre.empina || hoje.empina)) return p;
    if (corre.et < et - MELHOROU) [maisRapido, et] = [p, corre.et];
  }
  return nm > QUEBRA * capacidadeCx(id, b) ? maisRapido : null;
}

const nitroDemais = (id: Unidade, { b, t }: Montagem): boolean =>
  perigosDoAcerto(id, b, t).some(({ k }) => k === "nitro");

/** What keeps an engine alive with the bottle open: a setup, fuel, or the largest shot that it bears, cv. */
type CuraDoNitro = { acerto: true } | Peca | { shot: number } | null;

export function* curaDoNitro(id: Unidade, m: Montagem): Generator<void, CuraDoNitro> {
  if (!nitroDemais(id, m)) return null;
  if (!nitroDemais(id, { b: m.b, t: yield* acertadoNaPistarra(id, m.b, m.t) })) return { acerto: true };
  const { vazao } = engineSpec(id, m.b);
  const maiores = {
    bomba: bombasMaiores(id, m.b),
    bicos: bicosQueServem(id, m.b).filter((p) => vazaoDe(p) > vazao),
  };
  for (const [cat, pecas] of Object.entries(maiores))
    for (const p of pecas.filter((q) => liberadaNv(cat, q) && !planoInstalar(id, cat, q.id, m.b).erro)) {
      yield;
      if (!nitroDemais(id, com(id, m, { cat, id: p.id }))) return { cat, id: p.id };
    }
  const n = nitroInicio(id, m.b, m.t);
  for (const shot of NOS.shots.toReversed()) {
    if (!n || !m.t.nitro || shot >= n.shot) continue;
    yield;
    if (!nitroDemais(id, { b: m.b, t: { ...m.t, nitro: { ...m.t.nitro, shot } } })) return { shot };
  }
  return null;
}

/** Where the workshop puts an end to a danger that says itself how. */
const ONDE: Partial<Readonly<Record<Perigo["k"], string>>> = {
  ...{ rotores: "turbo", escape: "alim", nitro: "nitro", garrafa: "nitro", agua: "radiador" },
};

/** What else the race's card will call a danger. */
export function passoDosOutros(
  id: Unidade,
  cambio: Peca | null | undefined,
  doNitro: CuraDoNitro | undefined,
): Entrada | null {
  const [b, t] = [buildOf(id), tuneOf(id)];
  const outros = perigosDoCarro(id, b, t);
  const dito = outros.find(({ k }) => ONDE[k]);
  if (dito?.k === "nitro" && doNitro) {
    if ("acerto" in doNitro) return acertoDaOficina("Com o nitro de hoje o motor pode quebrar");
    if (!("shot" in doNitro)) return comPorque(dito.txt, daPeca(doNitro));
    return {
      ...irMexer({ j: "oficina", sel: "nitro" }),
      txt: `Com o nitro de hoje o motor pode quebrar: baixe o shot para ${doNitro.shot} cv, de graça, no Cofre.`,
    };
  }
  if (dito) {
    const sel = dito.k === "nitro" && b.comb === "nitrometano" ? "comb" : ONDE[dito.k];
    return { txt: dito.txt, ...irMexer({ j: "oficina", sel }) };
  }
  const custo = cambio && compraDe({ cat: cambio.cat, ids: [cambio.id] })?.custo;
  return cambio && custo !== undefined && custo !== null && custo + RESERVA <= S.money
    ? comPorque("O câmbio não aguenta essa força.", daPeca(cambio))
    : null;
}
