/*
 * Narrows part lists to what fits the current car and to one group of categories, and builds the
 * bar with these choices. filtroPecas first applies the fit switch, then sorts and counts, and
 * only then cuts the list down to the chosen group, so the counts on the bar cover what the switch
 * lets through. The switch is a saved option shared by the lists, while the group is remembered
 * for each list in filtroCatPecas. Both controls change that state and then call redesenha, since
 * the bar doesn't update itself.
 */
import { CARS, CAT, type Peca } from "../../catalogue";
import { el, OPC, salvarOpc } from "../../platform";
import { ganchos, linha, S } from "../../core";
import { buildOf } from "../../save";
import { refresh } from "../../shell";
import { engineSpec } from "../../sim";
import { compativel } from "../fit";

export interface GrupoPeca {
  id: string;
  nome: string;
  cats: readonly string[];
}

/**
 * cats is split at single spaces, so a double space would add an empty category.
 */
const grupo = (id: string, nome: string, cats: string): GrupoPeca => ({ id, nome, cats: cats.split(" ") });

/** How part lists sort the categories. */
export const GRUPOS_PECA: readonly GrupoPeca[] = [
  grupo("motor", "Motor", "motor bloco cabecote internos comando tampa polias correia volante"),
  grupo("alim", "Alimentação", "alim coletor bomba bicos comb gp ga modDiesel avanco aguaMet"),
  grupo("turbo", "Turbo, compressor e escape", "turbo lata wg wgSaida ic press coletorEsc saida"),
  grupo("ign", "Ignição e módulo", "ign ampIgn step3 ecu"),
  grupo(
    "arref",
    "Arrefecimento e óleo",
    "radiador ventoinha liquido mangueiras bombaAgua oleo bombaOleo carter radOleo respiro",
  ),
  grupo("nitro", "Nitro", "nitro aqNitro"),
  grupo("trans", "Transmissão", "emb cambio dif tracao"),
  grupo("susp", "Suspensão e chassi", "suspF suspR barra caixaAr chassi freio peso engate"),
  grupo("rodas", "Rodas e pneus", "pneu roda estepe"),
  grupo("seg", "Segurança", "gaiola para kitSeg"),
  grupo("visual", "Visual e carroceria", "fibra visual tinta asa spoiler saia tomada"),
  grupo("painel", "Relógios do painel", "relTurbo relOleo relComb relLambda relGiro"),
];

/**
 * Takes the categories that no group names. It is kept out of GRUPOS_PECA, and its empty cats are
 * not a list to search.
 */
export const GRUPO_OUTRAS: GrupoPeca = { id: "outros", nome: "Outras", cats: [] };

/** Category → id of its group. */
const GRUPO_DA_CAT: Readonly<Record<string, string>> = Object.fromEntries(
  GRUPOS_PECA.flatMap(({ id, cats }) => cats.map((cat) => [cat, id])),
);

export const grupoDaCat = (cat: string): string => linha(GRUPO_DA_CAT, cat) ?? GRUPO_OUTRAS.id;

/** They fit every car. */
export const CATS_SEM_CARRO = ["gp", "ga", "tinta", "carretinha"];

/** Lists show only what fits the current car; on until the player turns it off. */
export const soServem = (): boolean => OPC.soServem !== false;

const JATOS = ["gp", "ga"];

/** Only a carburettor has jets. */
const servemJatos = (car: string): boolean => {
  const { injecao, diesel } = engineSpec(car, buildOf(car));
  return !injecao && !diesel;
};

/**
 * An item without a part record counts as fitting, so it isn't hidden. compativel answers with
 * something truthy when the part does not fit, hence the negation.
 */
export function servePeca(cat: string, peca: Peca | null | undefined, car: string = S.cur): boolean {
  // Has to come before the next test: the jet categories are in CATS_SEM_CARRO too and would pass
  // there for every car, injected and diesel ones included.
  if (JATOS.includes(cat)) return servemJatos(car);
  return CATS_SEM_CARRO.includes(cat) || !peca || !compativel(car, cat, peca);
}

export interface ItemFiltrado {
  cat: string;
  p?: Peca | null;
}

export type ListaFiltrada = "loja" | "estoque" | "desm";

const TODAS = "todas";

/** The group chosen in each list. */
export const filtroCatPecas: Record<ListaFiltrada, string> = { loja: TODAS, estoque: TODAS, desm: TODAS };

/**
 * Everything is optional: by default the whole workshop is redrawn, the order is kept and groups
 * are offered.
 */
export interface OpcoesFiltro {
  redesenha?: () => void;
  /** By group and workshop order. */
  ordena?: boolean;
  /** False: no choice of groups. */
  cats?: boolean;
  /** On light paper. */
  claro?: boolean;
}

export interface ListaComFiltro<T> {
  lista: T[];
  barra: HTMLElement;
  /** Items that fit the car, and those left out because they don't. */
  servem: number;
  /**
   * Counted only while the switch is on; with it off nothing is left out and this is 0.
   */
  fora: number;
  /**
   * The group really applied, which may differ from the remembered one.
   */
  grupo: string;
}

/** Place of a category in grouped lists. */
function lugarNaOrdem(cat: string): number {
  const doGrupo = GRUPOS_PECA.findIndex(({ cats }) => cats.includes(cat));
  // The group weighs 1000 per place, so the place in CAT decides only within a group, as long as
  // CAT has fewer than 1000 entries. "turbo" is in the third group and gets 2000 plus its place in
  // CAT. A category without a group starts from 99000 and comes last.
  return (doGrupo < 0 ? 99 : doGrupo) * 1000 + CAT.findIndex(([id]) => id === cat);
}

function chaveServem(fora: number, redesenha: () => void): HTMLElement[] {
  const ligada = soServem();
  const carro = CARS[S.cur].nome;
  const chave = el(
    "button",
    {
      class: "chave",
      type: "button",
      role: "switch",
      "aria-checked": String(ligada),
      title: ligada ? "Mostrando só as peças que servem no carro em uso" : "Mostrando todas as peças",
      onclick: () => {
        // Sets the opposite of the state that was drawn, not of the current one, so the switch
        // needs the redraw below before it can be turned back.
        OPC.soServem = !ligada;
        salvarOpc();
        ganchos.somUi?.("ok");
        redesenha();
      },
    },
    el("i"),
    `Só as que servem no ${carro}`,
  );
  // The note appears only when something is hidden: of 12 items with 9 that fit, it reads "3
  // escondidas".
  if (!ligada || !fora) return [chave];
  const quantas = fora === 1 ? "1 peça desta lista não serve" : `${fora} peças desta lista não servem`;
  return [
    chave,
    el(
      "small",
      { class: "mut", title: `${quantas} no ${carro}: desligue a chave para ver` },
      `${fora} ${fora === 1 ? "escondida" : "escondidas"}`,
    ),
  ];
}

type GrupoContado = readonly [id: string, nome: string, n: number];

/** The same choice twice: buttons where there is room, a selection box where there isn't. */
function escolhaDeGrupo(grupos: readonly GrupoContado[], atual: string, escolhe: (id: string) => void): HTMLElement[] {
  return [
    el(
      "div",
      { class: "filtro-grupos", role: "group", "aria-label": "Categoria das peças" },
      grupos.map(([id, nome, n]) =>
        el(
          "button",
          { class: "rq-chip", type: "button", "aria-pressed": String(id === atual), onclick: () => escolhe(id) },
          nome,
          el("small", null, n),
        ),
      ),
    ),
    el(
      "select",
      {
        class: "filtro-caixa",
        "aria-label": "Categoria",
        // The option values are the group ids, so the box and the buttons pass the same thing to
        // escolhe.
        onchange: (e: Event) => escolhe((e.target as HTMLSelectElement).value),
      },
      grupos.map(([id, nome, n]) => el("option", { value: id, selected: id === atual }, `${nome} (${n})`)),
    ),
  ];
}

/** Filters a part list and builds the bar above it: only what fits the car, one group or all. */
export function filtroPecas<T extends ItemFiltrado>(
  nome: ListaFiltrada,
  itens: readonly T[],
  { redesenha = refresh, ordena, cats = true, claro }: OpcoesFiltro = {},
): ListaComFiltro<T> {
  // The list is copied even when nothing is filtered, because the sort below works in place and
  // would reorder the caller's array.
  const ficam = soServem() ? itens.filter(({ cat, p }) => servePeca(cat, p)) : [...itens];
  const fora = itens.length - ficam.length;
  if (ordena) {
    // Places are looked up once per category instead of at each comparison. The map is built from
    // the same items that are sorted, so every lookup finds an entry. Items of one category keep
    // their order.
    const lugares = new Map(ficam.map(({ cat }) => [cat, lugarNaOrdem(cat)]));
    ficam.sort((a, b) => lugares.get(a.cat)! - lugares.get(b.cat)!);
  }

  const quantas = new Map<string, number>();
  for (const { cat } of ficam) quantas.set(grupoDaCat(cat), (quantas.get(grupoDaCat(cat)) ?? 0) + 1);
  // Groups follow the fixed order, with the others last, and empty ones are dropped.
  const contados = [...GRUPOS_PECA, GRUPO_OUTRAS]
    .map(({ id, nome }): GrupoContado => [id, nome, quantas.get(id) ?? 0])
    .filter(([, , n]) => n);
  const lembrado = filtroCatPecas[nome];
  // A remembered group with no items now falls back to all, so the list isn't empty for a choice
  // the bar doesn't show. The memory itself is left alone, and the group applies again once it has
  // items.
  const atual = cats && contados.some(([id]) => id === lembrado) ? lembrado : TODAS;
  const escolhe = (id: string): void => {
    filtroCatPecas[nome] = id;
    ganchos.somUi?.("mover");
    redesenha();
  };

  // servem counts before the group is applied, so it can be larger than the length of lista.
  return {
    lista: atual === TODAS ? ficam : ficam.filter(({ cat }) => grupoDaCat(cat) === atual),
    barra: el(
      "div",
      { class: claro ? "filtro-pecas claro" : "filtro-pecas" },
      chaveServem(fora, redesenha),
      cats && contados.length > 1 && escolhaDeGrupo([[TODAS, "Todas", ficam.length], ...contados], atual, escolhe),
    ),
    servem: ficam.length,
    fora,
    grupo: atual,
  };
}
