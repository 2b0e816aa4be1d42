/*
 * Builds the forms for stored race state: brackets, seasons, championship events, weekly offers,
 * scores and single challenges. Small forms at the top, such as a day or a bout, are put together
 * into the larger ones. `entre` bends an amount into its range, while `indice` refuses a number
 * outside it. A failure climbs from a required field to the record around it until `ou` or
 * `ouNada` puts a default there, a `lista` or `mapa` drops the entry, or an optional field is
 * deleted. Where others point into a list by position, `fileira` fails whole instead of closing
 * the gap.
 */
import * as v from "valibot";
import type { Save } from "../../core";
import { acerto, carro, comPecas, pecas } from "./cars";
import {
  completa,
  conta,
  entre,
  feito,
  ficha,
  type Forma,
  fileira,
  indice,
  inteiro,
  lista,
  mapa,
  numero,
  ou,
  ouNada,
  sim,
  tempo,
  texto,
  um,
} from "./reading";

// Whoever races somewhere is pointed at by a number: a bracket that lost one of its drivers, or names somebody who isn't
// there, can't be raced on.

const local = um("rua", "pista");
/**
 * Clamped but not rounded: −5 reads as 0, and 3.5 stays 3.5.
 */
const dia = entre(0, 1_000_000);
const dinheiro = entre(0, 1e9);
const fama = entre(0, 10_000);
/** −1 is the player. */
const quem = (ate: number): Forma<number> => indice(-1, ate);
/**
 * `ate` is the highest number an opponent can have. Each of the three fields falls back to null on
 * its own, so with `luta(6)` an `a` of 7 turns into null and the bout keeps its slot.
 */
const luta = (ate: number): Forma<{ a: number | null; b: number | null; v: number | null }> =>
  completa({ a: ouNada(quem(ate)), b: ouNada(quem(ate)), v: ouNada(quem(ate)) });

// ── the elimination of eight ──

type Elim = NonNullable<Save["elim"]>;
/**
 * Opponents 0 to 6 and the player at −1 make the eight.
 */
const lutaElim = luta(6);

/**
 * `pil` must keep exactly seven drivers, because seeds and bouts name them by position: dropping
 * one would shift the rest, so it costs the bracket. `resultado` has no default and must be there,
 * either null or with eight entries, while a missing `final` simply reads as null. A `dist` of 300
 * becomes 201.
 */
export const elim = ficha<Elim>(
  {
    id: texto,
    titulo: ou(texto, "Eliminatória de 8"),
    local,
    dist: ou(um(201, 402), 201),
    premio: ou(dinheiro, 0),
    origem: um("agenda", "historia"),
    pil: fileira(
      comPecas(
        ficha<Elim["pil"][number]>(
          { nome: ou(texto, "Piloto"), char: ouNada(texto), car: carro, b: pecas, etAlvo: tempo, etCorrida: tempo },
          { sem: texto, k: texto, pers: texto },
        ),
      ),
      7,
      7,
    ),
    seeds: fileira(quem(6), 8, 8),
    chave: fileira(lutaElim, 4, 4),
    semi: fileira(lutaElim, 0, 2),
    final: ouNada(lutaElim),
    rodada: indice(0, 2),
    eliminado: sim,
    resultado: v.nullable(fileira(quem(6), 8, 8)),
    luta: ouNada(completa({ rodada: indice(0, 2), op: quem(6) })),
    fechado: ou(sim, false),
    dia: ou(dia, 1),
  },
  {
    regras: texto,
    famaRua: fama,
    famaPista: fama,
    ofertaId: texto,
    vitoria: texto,
    derrota: texto,
    cenario: v.nullable(texto),
    noite: sim,
    noprep: sim,
    rolando: sim,
    falas: mapa(texto),
    clima: v.nullable(
      ficha({}, { temp: entre(-10, 60), umid: entre(0, 100), pressao: entre(800, 1100), preparo: entre(0, 3) }),
    ),
  },
);

// ── the national series ──

type Temporada = NonNullable<Save["temporada"]>[string];
type Etapa = NonNullable<Save["etapa"]>;

/** A driver without a car, or without a name, gets another one when the season is opened. */
const pilotoDaTemporada = ou(
  comPecas(
    ficha<Partial<Temporada["pilotos"][number]>>(
      {},
      { nome: texto, char: v.null(), car: carro, b: pecas, t: acerto, et: tempo, cons: entre(0, 1), reacao: tempo },
    ),
  ),
  () => ({}),
) as unknown as Forma<Temporada["pilotos"][number]>;

/**
 * A season can't do without a valid `etapa`; its other required fields fall back to empty ones. An
 * unreadable driver reads as `{}` and so keeps its position in `pilotos`, but an eighth driver
 * empties the list.
 */
export const temporada = ficha<Temporada>(
  {
    etapa: indice(1, 7),
    pontos: ou(mapa(conta), () => ({})),
    pilotos: ou(fileira(pilotoDaTemporada, 0, 7), () => []),
    historico: ou(lista(completa({ etapa: indice(1, 7), vencedor: texto, voce: ouNada(indice(1, 8)) })), () => []),
  },
  { campeao: texto },
);

const lutaCBA = luta(6);
/**
 * The union of `tomadas` tries its forms in order: a record with a readable `motivo` is taken as
 * the first, and otherwise it needs a `total`. No item can match `v.never()`, so `log` comes out
 * empty after each load. The optional brackets are deleted when they have the wrong length, and
 * the stage itself stays.
 */
export const etapa = ficha<Etapa>(
  {
    cat: texto,
    num: indice(1, 7),
    fase: um("tomada", "chave", "fim"),
    tomadas: ou(
      lista(v.union([completa({ motivo: texto }), completa({ rt: ouNada(tempo), et: ouNada(tempo), total: tempo })])),
      () => [],
    ),
    quali: fileira(completa({ i: quem(6), total: tempo }), 0, 8),
    chave: v.nullable(fileira(lutaCBA, 4, 4)),
    rodada: indice(0, 2),
    eliminado: sim,
    log: ou(lista(v.never()), () => []),
  },
  {
    seeds: fileira(quem(6), 8, 8),
    semi: fileira(lutaCBA, 2, 2),
    final: lutaCBA,
    terc: lutaCBA,
    lutaAtual: completa({ rodada: indice(0, 2), terceiro: sim }),
    resultado: fileira(texto, 8, 8),
  },
);

type Lista = NonNullable<Save["lista"]>;
/**
 * A driver that can't be read may leave without harm to the others, because the place stands in
 * `pos` and not in the order of the list. `minha` has no default: a 12 costs the whole list.
 */
export const listaDaRua = completa<Lista>({
  pilotos: lista(
    comPecas(completa<Lista["pilotos"][number]>({ nome: texto, car: carro, b: pecas, t: acerto, pos: indice(1, 11) })),
  ),
  minha: indice(1, 11),
  ultimoDesafio: ou(dia, 1),
});

// ── the yearly championships ──

type GCamp = Required<NonNullable<Save["gcamp"]>>;
type Evento = NonNullable<GCamp["ev"]>;
type TemporadaGc = GCamp["anos"][string]["cats"][string];
const tudo = um("ganhou", "perdeu");
/**
 * Entrants of a championship are numbered 0 to 99, with −1 for the player as elsewhere.
 */
const inscrito = quem(99);
/**
 * Unlike in the stage above, `et` can't be null here: without it and without a `motivo` the run
 * leaves its list. A lost `rt` only becomes null.
 */
const passada = v.union([completa({ motivo: texto }), completa({ et: tempo, rt: ouNada(tempo) })]);

/**
 * In `seeds` and `rod` a stored null is an empty slot and stays, while a wrong number such as 120
 * costs the list. As those fields have no default, the event is then lost with them. `premios`,
 * `emCurso` and `tudo` fall back to null instead, and `emCurso` needs its `r` only when `tipo` is
 * "chave". The cast on `cat` means that any text gets through, whatever the type says.
 */
const evento = completa<Evento>({
  k: texto,
  id: texto,
  ano: indice(0, 100_000),
  cat: texto as unknown as Forma<Evento["cat"]>,
  dist: um(201, 402),
  adere: sim,
  taxa: ou(dinheiro, 0),
  indice: ouNada(tempo),
  fase: um("vistoria", "treino", "tomada", "chave", "fim"),
  treinos: ou(lista(passada), () => []),
  tomadas: ou(lista(passada), () => []),
  quali: fileira(completa({ k: indice(0, 99), et: tempo })),
  rivais: fileira(indice(0, 99)),
  cidades: ouNada(fileira(texto)),
  seeds: v.nullable(fileira(v.nullable(inscrito))),
  ordemQuali: v.nullable(fileira(inscrito)),
  rod: v.nullable(
    fileira(
      fileira(
        ficha<NonNullable<Evento["rod"]>[number][number]>(
          { a: v.nullable(inscrito), b: v.nullable(inscrito) },
          { v: v.nullable(inscrito), obs: texto, eu: completa({ et: tempo, rt: ouNada(tempo) }) },
        ),
      ),
    ),
  ),
  r: indice(0, 9),
  eliminado: sim,
  resultado: v.nullable(fileira(inscrito)),
  premios: ouNada(
    ficha<NonNullable<Evento["premios"]>>(
      { pote: dinheiro, eu: dinheiro, linhas: lista(texto) },
      { ganhador: v.nullable(inscrito) },
    ),
  ),
  emCurso: ouNada(
    v.union([completa({ tipo: um("chave"), r: indice(0, 9) }), completa({ tipo: um("tomada", "tudo") })]),
  ),
  tudo: ouNada(tudo),
});

/**
 * Every field has a fallback, so any record passes as a season. A stage result without a valid
 * `vencedor` leaves `etapas` alone, but one bad driver turns all of `pilotos` into null.
 */
const temporadaGc = completa<TemporadaGc>({
  pontos: ou(mapa(conta), () => ({})),
  etapas: ou(
    mapa(ficha<TemporadaGc["etapas"][string]>({ voce: ouNada(indice(1, 99)), vencedor: inscrito }, { faltou: feito })),
    () => ({}),
  ),
  // Without them the year's drivers are drawn once more: the same ones.
  pilotos: ouNada(
    fileira(
      completa<NonNullable<TemporadaGc["pilotos"]>[number]>({
        k: indice(0, 99),
        nome: texto,
        av: texto,
        m: indice(0, 99),
        et: tempo,
        cons: entre(0, 10),
        rt: tempo,
        pers: texto,
        paint: texto,
        roda: texto,
        num: indice(0, 999),
        adere: sim,
      }),
    ),
  ),
  campeao: ouNada(texto),
});

/**
 * Nothing is required, so damage to one part leaves the others: a broken `ev` is deleted while
 * trophies and seasons stay. `anos` nests two maps, first by year and then by category, and a bad
 * entry leaves only the map it is in.
 */
export const gcamp = ficha<NonNullable<Save["gcamp"]>>(
  {},
  {
    anos: mapa(completa({ cats: mapa(temporadaGc) })),
    trofeus: lista(
      ficha<GCamp["trofeus"][number]>(
        {
          ano: conta,
          id: texto,
          titulo: texto,
          cat: texto,
          pos: indice(1, 99),
          premio: ou(dinheiro, 0),
          dia: ou(dia, 1),
        },
        { tudo: v.nullable(tudo) },
      ),
    ),
    ev: v.nullable(evento),
    feitos: mapa(
      ficha<GCamp["feitos"][string]>({ pos: indice(0, 99), cat: texto, premio: ou(dinheiro, 0) }, { desistiu: feito }),
    ),
  },
);

// ── the week's agenda ──

type Agenda = NonNullable<Save["agenda"]>;
type Oferta = Agenda["ofertas"][number];
type Escolha = NonNullable<Agenda["escolha"]>;

/**
 * Kept as plain fields, not as a finished form, so that `escolha` can spread them and add its own.
 * A rival without `rk` fails the first form of the union at its first field and goes on to the
 * second, which needs `degrau`. There `v.undefined()` makes `leCampo` delete any `rk` that is
 * still present.
 */
const oferta = {
  id: texto,
  comp: texto,
  nome: texto,
  formato: texto,
  local,
  regras: texto,
  dist: um(201, 402),
  dia,
  inscricao: dinheiro,
  premio: dinheiro,
  fama,
  pontos: conta,
  pet: tempo,
  alvo: tempo,
  tier: indice(0, 20),
  nivel: texto,
  nivelTxt: texto,
  porque: texto,
  cenario: ouNada(texto),
  rival: v.union([
    completa({ rk: texto, nome: texto, char: texto, car: carro, tier: indice(0, 20) }),
    ficha<Extract<Oferta["rival"], { degrau: number }>>(
      {
        nome: texto,
        degrau: indice(0, 20),
        car: carro,
        paint: texto,
        roda: texto,
        visual: um("prep"),
        sem: texto,
        pers: texto,
      },
      { rk: v.undefined() as unknown as Forma<never> },
    ),
  ]) as Forma<Oferta["rival"]>,
};
const comIndice = { indice: tempo, alvoIndice: tempo };
/**
 * A chosen offer is whole or null: a `local` that isn't one of the two places is enough to lose
 * it.
 */
const escolha = ouNada(ficha<Escolha>({ ...oferta, feita: ou(sim, false), venceu: ouNada(sim) }, comIndice));

/**
 * Every field has a fallback, so the agenda outlives damage to any of them. A `lado` of 3 reads as
 * two zeros, and `{ rua: 2 }` gets `pista: 0` beside its 2.
 */
export const agenda = completa<Agenda>({
  semana: ou(indice(-1, 200_000), -1),
  ofertas: ou(lista(ficha<Oferta>(oferta, comIndice)), () => []),
  escolha,
  pendente: escolha,
  recusou: ou(sim, false),
  convite: conta,
  lado: ou(completa({ rua: conta, pista: conta }), () => ({ rua: 0, pista: 0 })),
  hist: ou(
    lista(
      ficha<Agenda["hist"][number]>(
        { semana: conta, nome: texto, res: um("venceu", "perdeu", "faltou", "recusou") },
        { local, pts: numero },
      ),
    ),
    () => [],
  ),
});

// ── the circuit, the rivals and what the story races ──

export const circ = completa<NonNullable<Save["circ"]>>({
  dd: ou(entre(-1, 1), 0),
  fases: ou(
    mapa(
      ficha<NonNullable<Save["circ"]>["fases"][string]>(
        {
          est: fileira(inteiro(0, 3), 5, 5),
          tent: ou(fileira(conta, 5, 5), () => [0, 0, 0, 0, 0]),
          chefe: ou(sim, false),
        },
        { todas: sim },
      ),
    ),
    () => ({}),
  ),
});

type Placar = NonNullable<Save["rivais"]>[string];
/**
 * The counts don't depend on the last meeting: an `ult` whose `r` is neither "v" nor "d" is
 * deleted, and `v` and `d` stay.
 */
export const placar = ficha<Placar>(
  { v: conta, d: conta },
  {
    ult: ficha<NonNullable<Placar["ult"]>>(
      { r: um("v", "d"), dia: ouNada(dia), onde: ou(texto, "") },
      { m: v.nullable(tempo), placar: v.nullable(texto) },
    ),
    prox: dia,
    rev: conta,
  },
);

type Derrota = NonNullable<Save["derrotas"]>[string];
/**
 * A reason that isn't in this list is deleted and the defeat stays, but without a number in
 * `podia` the record is lost.
 */
export const derrota = ficha<Derrota>(
  { n: conta, falta: ouNada(numero), podia: tempo },
  {
    erro: um(
      ...(["patinando", "corte", "cedo", "pe", "queimou", "atrasou", "frio", "saida"] as const),
      ...(["antesDaBuzina", "depoisDaBuzina", "estourou", "folgou"] as const),
    ),
    custou: v.nullable(tempo),
    aoTodo: tempo,
    trocas: tempo,
  },
);

export const zardel = ficha<NonNullable<Save["zardel"]>>(
  { venc: ou(mapa(dia), () => ({})), tent: ou(mapa(conta), () => ({})) },
  { adesivo: dia },
);

type Serie = NonNullable<Save["serie"]>;
const item = completa({ cat: texto, id: texto, cond: ou(entre(0, 100), 100) });
/**
 * `alvo` starts at 1, so a stored 0 costs the series, while scores may be 0. A bet needs `dele` or
 * becomes null; `minha` is read as money first, then as an item, and is null when it is neither.
 */
export const serie = ficha<Serie>(
  {
    ev: texto,
    alvo: indice(1, 9),
    eu: indice(0, 9),
    ele: indice(0, 9),
    n: indice(0, 99),
    molhada: ou(sim, false),
    dia: ou(dia, 1),
    aposta: ouNada(
      completa<NonNullable<Serie["aposta"]>>({ minha: ouNada(v.union([completa({ dinheiro }), item])), dele: item }),
    ),
  },
  { apostaDin: dinheiro, largou: v.nullable(indice(0, 99)) },
);

/**
 * A time that can't be read leaves `seq`, which closes up around it; an unknown `id` costs the
 * record.
 */
export const prova = ficha<NonNullable<Save["prova"]>>(
  { id: um("constancia", "indice"), seq: ou(lista(tempo), () => []) },
  { dial: tempo },
);

/**
 * One bad pair costs the whole ghost, though `pts` may be empty. `v.tuple` builds new pairs and
 * drops what follows the second number, so `[1, 2, 3]` reads as `[1, 2]`.
 */
export const fantasma = completa<NonNullable<Save["fantasma"]>[string]>({
  rt: tempo,
  et: tempo,
  pts: fileira(v.tuple([numero, numero])) as unknown as Forma<[number, number][]>,
});

/**
 * A broken `fim` is deleted without touching the counts; inside it only `minha` may be lost, and
 * it then reads as null.
 */
export const patio = ficha<NonNullable<Save["patio"]>>(
  { idas: conta, vit: conta },
  {
    dia,
    chegou: sim,
    carro: v.nullable(texto),
    capo: sim,
    fim: v.nullable(
      completa<NonNullable<NonNullable<Save["patio"]>["fim"]>>({
        vaga: indice(0, 99),
        eu: sim,
        nome: texto,
        car: carro,
        nota: numero,
        minha: ouNada(numero),
        lugar: indice(0, 99),
        de: indice(0, 99),
        fama,
      }),
    ),
  },
);
