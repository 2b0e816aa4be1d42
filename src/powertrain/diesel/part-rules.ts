/*
 * Decides which parts a diesel engine accepts and which categories the workshop shows.
 * `motivoDiesel` looks the part up and passes it to the rule of its category in `REGRAS`, which
 * answers with a text for the player or null. `catEscondida` judges whole categories and serves
 * petrol cars as well. Both depend on whether the injection is common rail or mechanical, and
 * neither changes the build.
 */
import { temCorreia, CATS_SO_AGUA, motorAr } from "../../sim";
import {
  CARS,
  catFora199,
  type Familia,
  motorDo,
  part,
  type Peca,
  bicoServe,
  CATS_SEM_DIESEL,
  CATS_SO_DIESEL,
} from "../../catalogue";
import type { Build } from "../../core";

/**
 * Gives the refusal shown to the player, or null when the part suits; `rail` is true for common
 * rail.
 */
type Regra = (peca: Peca, rail: boolean) => string | null;

/** Everything but the part that a diesel leaves in its place is refused. */
const so =
  (id: string, texto: string): Regra =>
  (peca) =>
    peca.id === id ? null : texto;

function combustivel({ id }: Peca): string | null {
  if (id === "diesel") return null;
  return id === "metanol"
    ? "Metanol puro não queima por compressão: no diesel ele só entra pela injeção de água e metanol."
    : "Motor a diesel só anda com diesel: etanol e nitrometano não queimam por compressão.";
}

function bomba({ id }: Peca, rail: boolean): string | null {
  // The fuel is checked before the kind of injection. A petrol pump would fail the second test
  // too, but with a text about common rail that misses the point.
  const peca = part("bomba", id);
  if (!peca?.diesel) return "Bomba de gasolina não serve no diesel: ele usa bomba injetora ou bomba de alta.";
  if (peca.dz?.[0] === (rail ? "rail" : "mec")) return null;
  return rail
    ? "Esse motor é common rail: usa bomba de alta, não bomba injetora mecânica."
    : "Esse motor tem bomba injetora mecânica: a bomba de alta é do common rail.";
}

const SEM_NITRO = so(
  "nao",
  "O kit de nitro é para motor de faísca: no diesel, o caminho é débito, turbina e água e metanol.",
);

/**
 * Keyed by category. A category without an entry, such as the turbo, has nothing to refuse on a
 * diesel.
 */
const REGRAS: Record<string, Regra> = {
  alim: ({ diesel }) =>
    diesel
      ? null
      : "Motor a diesel não usa carburador nem injeção de gasolina: o diesel entra pela bomba injetora e pelos bicos dele.",
  comb: combustivel,
  ign: so(
    "nenhuma",
    "Motor a diesel não tem ignição: o diesel queima pela compressão, sem vela, bobina nem distribuidor.",
  ),
  ampIgn: so("nao", "Motor a diesel não tem ignição: não tem faísca para amplificar."),
  step3: so("nao", "O 3-step corta a ignição, e o diesel não tem ignição."),
  // The text depends on the injection, so the rule is built anew on each call; `so` itself ignores
  // `rail`.
  ecu: (peca, rail) =>
    so(
      "none",
      rail
        ? "Esse módulo comanda bico de gasolina e faísca. No diesel common rail, use o módulo diesel."
        : "Esse módulo comanda bico de gasolina e faísca. Na bomba mecânica, o acerto é no parafuso do débito e no avanço.",
    )(peca, rail),
  nitro: SEM_NITRO,
  aqNitro: SEM_NITRO,
  bicos: ({ id }) =>
    bicoServe(id)
      ? null
      : "Bico de gasolina não serve: o do diesel injeta dentro da câmara, com pressão muito mais alta.",
  bomba,
  // Factory internals pass by their id, without needing the diesel mark.
  internos: ({ id, diesel }) =>
    id === "serie" || diesel ? null : "Pistões e bielas de motor a gasolina não servem: use os forjados para diesel.",
  comando: so("serie", "Esses comandos são de motor a gasolina: o diesel não ganha com comando bravo."),
  coletor: so("original", "Coletor de admissão de injeção a gasolina: não serve no diesel."),
  reserv: so("serie", "O diesel puxa do tanque pela bomba injetora: não usa cash tank nem surge tank."),
  relLambda: ({ hall }) =>
    hall
      ? "O hallmeter é para motor de faísca. No diesel, que anda com ar sobrando, o relógio é o pirômetro, que já vem com o carro."
      : null,
  // This rule and the next mirror each other: a part marked `rail` is refused on a mechanical
  // pump, one marked `mec` on common rail. A part with neither mark passes on both.
  modDiesel: (peca, rail) =>
    peca.rail && !rail
      ? "O módulo diesel é para o common rail. Na bomba mecânica, o acerto é no parafuso do débito e no avanço."
      : null,
  avanco: (peca, rail) =>
    peca.mec && rail
      ? "O avanço da bomba é da bomba injetora mecânica. No common rail, o avanço vem com o módulo diesel Stage 2 ou de pista."
      : null,
};

/** Why a part doesn't suit a diesel engine; null when it does. */
export function motivoDiesel(
  id: string,
  cat: string,
  { id: qual }: { id: string },
  _b: Build,
  M: Familia,
): string | null {
  // An id that the catalogue doesn't know gets no reason, the same answer as a part that fits.
  const peca = part(cat, qual) as Peca | undefined;
  if (!peca) return null;
  const modelo = CARS[id];
  // Drive is judged by the car, not the engine: the one refusal is going back to "serie" on a
  // model that is all-wheel drive from the factory.
  if (cat === "tracao") {
    return qual === "serie" && modelo?.serie?.tracao === "awd"
      ? `${modelo.curto || "Esse carro"} é 4x4 de fábrica: a tração integral não sai.`
      : null;
  }
  // `hasOwn` keeps inherited names such as "toString" from being taken for a rule. The family
  // isn't tested for being a diesel, so the caller has to ask only about diesel engines.
  return Object.hasOwn(REGRAS, cat) ? REGRAS[cat](peca, M.diesel?.inj === "rail") : null;
}

/** The workshop doesn't list the category for this build. */
export function catEscondida(id: string, b: Build, cat: string): boolean {
  if (catFora199(id, b, cat)) return true;
  if (cat === "correia" && !temCorreia(id, b)) return true;
  // A missing turbo may be an unset field or "none"; either way there is no boost to set.
  if (cat === "press" && (!b.turbo || b.turbo === "none")) return true;
  if (CATS_SO_AGUA.includes(cat) && motorAr(id, b)) return true;
  const { diesel } = motorDo(id, b);
  // The checks above hold for both fuels. From here a petrol engine loses the categories meant for
  // diesels, and the return leaves `diesel` defined for the next line.
  if (!diesel) return CATS_SO_DIESEL.includes(cat);
  // Each kind of injection hides the other's tuning category: common rail loses "avanco", a
  // mechanical pump loses "modDiesel".
  return CATS_SEM_DIESEL.includes(cat) || cat === (diesel.inj === "rail" ? "avanco" : "modDiesel");
}
