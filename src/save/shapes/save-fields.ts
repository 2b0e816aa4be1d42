/*
 * Describes a whole stored game as one nested form, `SAVE`, and reads a parsed record through it.
 * `leSave` first tells a game from some other record, then lets `SAVE` mend it field by field, and
 * last repairs what one field says about another. After the reading, the fields of a new game are
 * there, filled by defaults where they were lost. The later ones are only there if they were
 * stored and could be read. The form works on the record it is given, so a caller that needs the
 * stored state unchanged must copy it first.
 */
import * as v from "valibot";
import type { Save } from "../../core";
import { LETRAS_DO_NOME } from "../profile-summary";
import { JATOS_INICIAIS, STATS_ZERADAS, TINTAS_INICIAIS } from "../new-save";
import type { AvisoDeCarga, Estatisticas, ItemDesmanche, ItemEstoque, ItemRecebido, Vars } from "../records";
import { acerto, desgaste, montagens, motorTido, motorUsado, pagos, pecas, quebra, comPecas, carro } from "./cars";
import { anteriores, infoDaPuxada, manuais, puxada } from "./pulls";
import {
  agenda,
  circ,
  derrota,
  elim,
  etapa,
  fantasma,
  gcamp,
  listaDaRua,
  patio,
  placar,
  prova,
  serie,
  temporada,
  zardel,
} from "./races";
import {
  ateLetras,
  conta,
  entre,
  feito,
  ficha,
  type Forma,
  completa,
  inteiro,
  le,
  lista,
  mapa,
  numero,
  ou,
  ouNada,
  registro,
  sim,
  tempo,
  texto,
  textoLongo,
  um,
} from "./reading";

/**
 * A map that falls back to an empty one. The default is a function so that each reading gets its
 * own object: later code writes into these maps, and a shared one would carry entries from one
 * game into another.
 */
const vazio = <T>(forma: Forma<T>): Forma<Record<string, T>> => ou(mapa(forma), () => ({}));
/**
 * The same for lists: what isn't a list reads as a new empty one, and a bad item leaves without
 * costing its neighbours.
 */
const nenhum = <T>(forma: Forma<T>): Forma<T[]> => ou(lista(forma), () => []);

/**
 * For days noted inside other records, where 0 can stand for one that is long past. The game's own
 * `dia` is read apart, rounded and from 1 on.
 */
const dia = entre(0, 1_000_000);
/**
 * Wider than the limit of 1e9 that race forms put on money.
 */
const dinheiro = entre(0, 1e12);
const cond = entre(0, 100);
/**
 * Cut first, then checked: a name that is too long is shortened and kept, while an empty one
 * counts as missing and gets the default of its field.
 */
const nome = v.pipe(ateLetras(LETRAS_DO_NOME), v.nonEmpty());
/**
 * Best times by key. The floor keeps a stored 0 or a negative from standing as a record: both read
 * as 0.1. What isn't a number leaves the map.
 */
const tempos = mapa(entre(0.1, 1000));
/**
 * For maps used as sets, where being there is the whole message: a key with `true` or 2 is
 * removed, not turned into 1.
 */
const sempreUm = v.literal(1);

/**
 * A part in stock always ends up with a condition, 100 if none can be read. A lost `pago` stays
 * missing, so it can't be mistaken for a price of 0.
 */
const item = ficha<ItemEstoque>({ cat: texto, id: texto, cond: ou(cond, 100) }, { pago: dinheiro });
/**
 * Here a missing `cond` stays missing, unlike in stock: whoever unpacks the delivery decides on
 * it.
 */
const recebido = ficha<ItemRecebido>({ cat: texto, id: texto }, { cond, pago: dinheiro });

/** Older offers have no condition. */
const usada = ficha<Omit<ItemDesmanche, "cond"> & Partial<ItemDesmanche>>(
  { cat: texto, pid: texto, preco: dinheiro },
  { cond, vendida: feito },
) as Forma<ItemDesmanche>;

/**
 * The `t` of a notice picks the form to read it by, and an unknown `t` loses the notice. These are
 * Valibot's own objects, not `ficha`: one wrong field, or one wrong text in `carros`, costs the
 * notice instead of being mended. `looseObject` keeps fields not named here, which `object` would
 * strip.
 */
const saiu = v.variant("t", [
  v.looseObject({ t: v.literal("troca"), velho: texto, vira: carro, din: dinheiro }),
  v.looseObject({ t: v.literal("venda"), velho: texto, din: dinheiro }),
  v.looseObject({ t: v.literal("roupa"), din: dinheiro }),
  v.looseObject({ t: v.literal("kit"), din: dinheiro, carros: v.array(texto) }),
]) as unknown as Forma<AvisoDeCarga>;

/**
 * Only checks that there is a record; what is in it passes unread, and the cast hides that from
 * the type checker. Anything else becomes an empty record.
 */
const visual = ou(registro, () => ({})) as unknown as Forma<Save["piloto"]["visual"]>;

/**
 * Shared by `abertura` and `aberturaCarro`, so that both read the chosen car alike: without `base`
 * or `paint` the choice is lost.
 */
const escolhaDaAbertura = { base: carro, paint: texto };
/**
 * The optional half of that choice; a `corRoda` of null is a stored value and stays, a wrong one
 * is deleted.
 */
const daAbertura = { roda: texto, corRoda: v.nullable(texto) };

/** Older games lack these, and the repairs further down know what to put there. */
type Tardios = "rodas" | "usouObj" | "kits19" | "criado";
/**
 * `ficha` sorts fields by whether their type allows undefined. Making these four optional moves
 * them to its second argument, where a missing one stays missing for the repairs to find, instead
 * of costing the whole game.
 */
type SaveLido = Omit<Save, Tardios> & Partial<Pick<Save, Tardios>>;

/**
 * Every field of a saved game: first those of a new one, in the order in which they are stored, then those that rooms
 * add when they first need them. The type of a field, and what it is for, stand beside the code that uses it.
 */
export const SAVE = ficha<SaveLido>(
  {
    v: numero,
    piloto: ou(
      ficha<Save["piloto"]>(
        { nome: ou(nome, "Piloto"), apelido: ou(nome, "Piloto"), numero: ou(inteiro(0, 999), 1), visual },
        { capacete: texto },
      ),
      () => ({ nome: "Piloto", apelido: "Piloto", numero: 1, visual: {} }),
    ),
    dia: ou(inteiro(1, 1_000_000), 1),
    money: ou(entre(-1e12, 1e12), 0),
    famaRua: ou(numero, 0),
    famaPista: ou(numero, 0),
    nivel: ou(inteiro(1, 99), 1),
    ato: ou(inteiro(0, 1000), 0),
    owned: nenhum(texto),
    cur: ou(texto, ""),
    builds: ou(montagens, () => ({})),
    tunes: vazio(acerto),
    cond: vazio(desgaste),
    temp: vazio(entre(0, 2)),
    estoque: nenhum(item),
    entregas: nenhum(completa({ dia: ou(dia, 0), itens: nenhum(recebido), n: conta })),
    gic: ou(
      completa({
        p: ou(v.pipe(lista(entre(10, 2000)), v.minLength(1)), () => JATOS_INICIAIS().p),
        a: ou(v.pipe(lista(entre(10, 2000)), v.minLength(1)), () => JATOS_INICIAIS().a),
      }),
      JATOS_INICIAIS,
    ),
    tintas: ou(lista(texto), TINTAS_INICIAIS),
    carrinho: nenhum(completa({ cat: texto, id: texto, qtd: ou(inteiro(1, 999), 1) })),
    quebrado: vazio(quebra),
    records: ou(tempos, () => ({})),
    // Only whether one is set counts.
    flags: vazio(v.unknown() as Forma<true>),
    mis: vazio(
      ficha<Save["mis"][string]>(
        { estado: um("espera", "ativa", "feita"), obj: nenhum(ou(sim, false)), dia: ou(dia, 1) },
        { novo: numero, intro: numero, extra: numero, servBase: numero },
      ),
    ),
    camp: vazio(
      ficha<Save["camp"][string]>({ round: ou(inteiro(0, 9), 0), campea: ou(sim, false) }, { inscrito: sim }),
    ),
    cliente: ouNada(
      comPecas(
        ficha<NonNullable<Save["cliente"]>>(
          {
            key: texto,
            nome: ou(texto, "Cliente"),
            char: ou(texto, ""),
            car: texto,
            b: pecas,
            t: acerto,
            alvo: completa({ cv: entre(0, 20_000), limpo: ou(sim, false) }),
            premio: ou(dinheiro, 0),
            gerada: ou(sim, false),
            ok: ou(sim, false),
          },
          { defeito: v.nullable(texto), sintoma: v.nullable(texto), leu: sim, revisao: sim },
        ),
      ),
    ),
    bancada: ou(um("meu", "cliente"), "meu"),
    desm: ouNada(
      ficha<NonNullable<Save["desm"]>>(
        {
          dia,
          itens: nenhum(usada),
        },
        {
          motores: lista(motorUsado),
          carros: lista(
            ficha<NonNullable<NonNullable<Save["desm"]>["carros"]>[number]>(
              {
                id: carro,
                b: pecas,
                cond: ou(desgaste, () => ({})),
                falta: nenhum(texto),
                km: conta,
                swap: ouNada(texto),
                quebrado: ouNada(quebra),
                ano: numero,
                preco: dinheiro,
              },
              { vendido: feito },
            ),
          ),
        },
      ),
    ),
    // Built anew after every load.
    quadro: ouNada(v.never()),
    puxada: vazio(puxada),
    stats: ou(
      ficha<Estatisticas>(
        {
          corridas: conta,
          vitorias: conta,
          quebras: conta,
          ganhos: ou(numero, 0),
          encomendas: conta,
          gastos: ou(numero, 0),
        },
        { vitDificil: numero, vitLenda: numero, suspQuebradas: numero, pneusEstourados: numero },
      ),
      STATS_ZERADAS,
    ),
    vars: ou(ficha<Pick<Vars, "carrosSairam">>({}, { carrosSairam: lista(saiu) }), () => ({})) as Forma<Vars>,
    pedidos: conta,
  },
  {
    rodas: lista(texto),
    usouObj: mapa(sempreUm),
    kits19: numero,
    criado: numero,

    // ── the stored record itself ──
    salvoEm: numero,
    selo: texto,
    seloEm: numero,
    seloV: numero,
    idJogo: texto,
    relogioMax: numero,
    editado: feito,
    editadoEm: numero,
    desmarcadoBeta: numero,
    direitos: ficha<NonNullable<Save["direitos"]>>({ aplicados: nenhum(numero) }, { ligando: lista(numero) }),

    // ── notices of a load ──
    atoSalvo: numero,
    avisoFC: numero,
    avisosAero: lista(texto),
    reservDado: numero,
    avisosReal: lista(completa({ id: texto, saiu: nenhum(texto) })),

    // ── the garage ──
    vagasExtra: conta,
    liberadas: lista(texto),
    carretinha: texto,
    motores: lista(motorTido),
    custoCarro: mapa(completa({ lata: ou(dinheiro, 0), motor: ou(dinheiro, 0) })),
    pagos: mapa(pagos),
    cxQuebrado: mapa(quebra),
    obras: mapa(completa({ ate: dia, nome: ou(texto, "Obra"), custo: ou(dinheiro, 0) })),
    nitro: mapa(completa({ kit: texto, kg: entre(0, 100), cap: entre(0, 100) })),
    termo: mapa(
      ficha<NonNullable<Save["termo"]>[string]>(
        { a: ouNada(entre(-20, 300)), o: ouNada(entre(-20, 300)), dia: ouNada(dia), mang: ou(sim, false) },
        { gelo: dia, semGelo: dia },
      ),
    ),
    gelo: completa({ dia, carros: ou(mapa(um(0, 1)), () => ({})) }),
    adesivos: lista(texto),
    capacetes: lista(texto),
    premiosVistos: lista(texto),
    plotSlots: v.array(v.unknown()) as unknown as Forma<NonNullable<Save["plotSlots"]>>,
    viagem: completa({ dia, foi: ou(mapa(um("carreta", "reboque", "rodando")), () => ({})) }),
    reboque: ficha<NonNullable<Save["reboque"]>>({}, { rodando: sim, passeio: v.nullable(texto) }),
    patio,

    // ── the dyno and the module ──
    puxadaInfo: mapa(infoDaPuxada),
    puxHist: mapa(anteriores),
    dinoLog: mapa(manuais),
    dinoSeq: conta,
    lastDyno: completa({ cv: numero, limpo: ou(sim, false) }),
    dinoNorma: texto,
    telaMod: mapa(sim),
    telaRq: mapa(registro) as unknown as Forma<NonNullable<Save["telaRq"]>>,

    // ── races ──
    naMesa: dinheiro,
    seq: conta,
    reacoes: lista(tempo),
    deixados: lista(tempo),
    rec402: tempos,
    recCat: tempos,
    recSemana: completa({ semana: texto, t: tempos }),
    fantasma: mapa(fantasma),
    dificuldade: texto,
    difTroca: dia,
    circ,
    agenda,
    elim: v.nullable(elim),
    temporada: mapa(temporada),
    etapa: v.nullable(etapa),
    lista: listaDaRua,
    gcamp,

    // ── the story ──
    serie: v.nullable(serie),
    prova: v.nullable(prova),
    rivais: mapa(placar),
    zardel,
    derrotas: mapa(derrota),
    misVistas: lista(texto),
    vistas: mapa(sempreUm),
    acertosOficina: conta,
    abertura: ficha<NonNullable<Save["abertura"]>>(
      { ...escolhaDaAbertura, snap: textoLongo, fase: um("cena", "monte", "racha", "derrota") },
      { ...daAbertura, venceu: sim },
    ),
    aberturaCarro: ficha<NonNullable<Save["aberturaCarro"]>>(escolhaDaAbertura, daAbertura),

    // ── career ──
    diamantes: conta,
    xp: conta,
    conq: mapa(dia),
    patro: v.nullable(texto),
    patroDia: dia,
    patroVit: conta,
    patroVitDe: texto,
    ads: completa({ dia: texto, n: conta }),
    login: completa({ ultimo: texto, seq: conta }),
    diario: completa({
      dia,
      ids: nenhum(texto),
      prog: ou(mapa(conta), () => ({})),
      feito: ou(mapa(feito), () => ({})),
    }),
    vip: v.nullable(v.union([completa({ fim: numero }), completa({ ate: numero })])),
  },
);

/** Two of these may be lost; a record without more of them is something else. */
const DE_TODO_JOGO = ["piloto", "owned", "builds", "mis", "stats"];

/**
 * The record with every known field in its shape, changed in place. Null for what is no game, and for one without any
 * car: it must never take the place of a good one.
 */
export function leSave(registro: Save): Save | null {
  // Has to come before the reading, which fills lost fields with defaults and would make any
  // record look like a game. Only the presence of a name counts, not its value: `owned: 3` is
  // still one of the five. With three names the record goes on, with two it is refused.
  if (DE_TODO_JOGO.filter((k) => k in registro).length < 3) return null;
  // `v` must be a number by now. It is the one field of a new game without a default, so without
  // it `le` gives undefined and the cast would not hold.
  const s = le(SAVE, registro) as Save;
  // The list of cars is lost: whatever has parts in it was the player's.
  if (!s.owned.length) s.owned = Object.keys(s.builds);
  // The last resort, when the builds name no car either: with `cur` at "fernao" the list becomes
  // `["fernao"]`. An empty `cur` adds nothing, and the game is then refused below.
  if (!s.owned.length && s.cur) s.owned = [s.cur];
  // Must follow the reading, since that may just have turned a damaged `cliente` into null. The
  // bench would otherwise point at a customer who isn't there.
  if (s.bancada === "cliente" && !s.cliente) s.bancada = "meu";
  return s.owned.length ? s : null;
}
