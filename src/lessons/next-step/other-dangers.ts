import { caixaConv, part, PARTS } from "../../catalogue";
import { type Build, milhar, S, type Tune } from "../../core";
import { bicosQueServem, bombasMaiores, vazaoDe } from "../../dyno";
import { capacidadeCx, type Perigo, perigosDoAcerto, perigosDoCarro, picoDeTorque, QUEBRA } from "../../powertrain";
import { passadaNaPista } from "../../rules";
import { buildOf, liberadaNv, tuneOf, type Unidade } from "../../save";
import { engineSpec, escalaNitroRpm, nitroInicio, NOS, SEM_TEMPO } from "../../sim";
import { compativel, pecasDe, planoInstalar } from "../../workshop";
import { acertadoNaPistarra } from "../paid-tune/shop-tune";
import { acertoDaOficina, daPeca, RESERVA } from "./car-step";
import { type Montagem, montado, type Peca } from "./fitted-car";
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
    const corre = yield* passadaNaPista(id, novo.b, novo.t, { b, t });
    if (corre.broke && !hoje.broke) continue;
    // A front that rises too far with it has a remedy of its own.
    if (corre.et <= hoje.et + GANHO && (!corre.empina || hoje.empina)) return p;
    if (corre.et < et - MELHOROU) [maisRapido, et] = [p, corre.et];
  }
  return nm > QUEBRA * capacidadeCx(id, b) ? maisRapido : null;
}

const emPerigo = (id: Unidade, { b, t }: Montagem, qual: Perigo["k"]): boolean =>
  perigosDoAcerto(id, b, t).some(({ k }) => k === qual);

/** The bottle opens from a higher engine speed on, rpm, or gives less, cv. */
type AjusteDoNitro = { rpmMin: number } | { shot: number };

/** The least change of either setting that the engine bears; of two the one that leaves the car quicker. */
function* ajusteDoNitro(id: Unidade, { b, t }: Montagem): Generator<void, AjusteDoNitro | null> {
  const n = nitroInicio(id, b, t);
  if (!n) return null;
  const com = (ajuste: AjusteDoNitro): Tune => ({ ...t, nitro: { ...t.nitro, ...ajuste } });
  const { min, max, step } = escalaNitroRpm(t);
  const giros = Array.from({ length: (max - min) / step + 1 }, (_, i) => ({ rpmMin: min + i * step }));
  const tentativas: AjusteDoNitro[][] = [
    giros.filter(({ rpmMin }) => rpmMin > n.rpmMin),
    NOS.shots.flatMap((shot) => (shot < n.shot ? [{ shot }] : [])).toReversed(),
  ];
  let [melhor, et]: [AjusteDoNitro | null, number] = [null, Number.POSITIVE_INFINITY];
  for (const ajustes of tentativas)
    for (const ajuste of ajustes) {
      yield;
      if (emPerigo(id, { b, t: com(ajuste) }, "nitro")) continue;
      const corre = yield* passadaNaPista(id, b, com(ajuste), { b, t });
      if (!melhor || corre.et < et) [melhor, et] = [ajuste, corre.et];
      break;
    }
  return melhor;
}

/** What ends a danger that isn't the engine's own: a setup, fuel for the nitrous, or less of it. */
type CuraDosOutros = { acerto: true } | Peca | AjusteDoNitro | null;

export function* curaDosOutros(id: Unidade, m: Montagem): Generator<void, CuraDosOutros> {
  const qual = (["escape", "nitro"] as const).find((k) => emPerigo(id, m, k));
  if (!qual) return null;
  const acertado = function* ({ b, t }: Montagem): Generator<void, Montagem> {
    return { b, t: yield* acertadoNaPistarra(id, b, t) };
  };
  if (!emPerigo(id, yield* acertado(m), qual)) return { acerto: true };
  if (qual !== "nitro") return null;
  const { vazao } = engineSpec(id, m.b);
  const resolve = function* (cat: string, pecas: readonly { id: string }[]): Generator<void, Peca | null> {
    for (const { id: peca } of pecas) {
      if (!liberadaNv(cat, part(cat, peca)!) || planoInstalar(id, cat, peca, m.b).erro) continue;
      yield;
      const com = montado(id, m, { cat, id: peca });
      if (!emPerigo(id, com, "nitro") || !emPerigo(id, yield* acertado(com), "nitro")) return { cat, id: peca };
    }
    return null;
  };
  return (
    (yield* resolve("bomba", bombasMaiores(id, m.b))) ??
    (yield* resolve(
      "bicos",
      bicosQueServem(id, m.b).filter((p) => vazaoDe(p) > vazao),
    )) ??
    (yield* ajusteDoNitro(id, m)) ??
    (yield* resolve(
      "internos",
      PARTS["internos"].filter((p) => !p.oculto && p.preco > (part("internos", m.b.internos)?.preco ?? 0)),
    ))
  );
}

/** Where the workshop puts an end to a danger that says itself how. */
const ONDE: Partial<Readonly<Record<Perigo["k"], string>>> = {
  ...{ rotores: "turbo", escape: "alim", nitro: "nitro", garrafa: "nitro", agua: "radiador" },
};

/** What else the race's card will call a danger. */
export function passoDosOutros(
  id: Unidade,
  cambio: Peca | null | undefined,
  cura: CuraDosOutros | undefined,
): Entrada | null {
  const [b, t] = [buildOf(id), tuneOf(id)];
  const outros = perigosDoCarro(id, b, t);
  const dito = outros.find(({ k }) => ONDE[k]);
  if (dito && cura && (dito.k === "nitro" || dito.k === "escape")) {
    if ("acerto" in cura)
      return acertoDaOficina(
        dito.k === "nitro" ? "Com o nitro de hoje o motor pode quebrar" : "O motor pode quebrar com o acerto de agora",
      );
    if ("cat" in cura) return comPorque("Com o nitro de hoje o motor pode quebrar.", daPeca(cura));
    return {
      ...irMexer({ j: "oficina", sel: "nitro" }),
      txt:
        "shot" in cura
          ? `Com o nitro de hoje o motor pode quebrar: baixe o shot para ${cura.shot} cv, de graça, no Cofre.`
          : `Com o nitro de hoje o motor pode quebrar: suba o giro mínimo para ${milhar(cura.rpmMin)} rpm, de graça, no Cofre.`,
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
