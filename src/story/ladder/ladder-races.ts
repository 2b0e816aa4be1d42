/*
 * Turns each row of ZARDEL into what the game's tables need: a class rule, a race and an optional
 * mission. The three are tied by keys, as the race names its rule through chaveRegraZd and the
 * mission names its race by the member's id. A mission opens once the act in the member's abre is
 * closed, and points to the next member, so the order of ZARDEL is the order of the ladder.
 */
import { seOnline, type Save } from "../../core";
import { txtCarros } from "../../catalogue";
import { type Regra, categoriaDe, type Missao } from "../../rules";
import { type EventoHistoria, type FalasEntrePassadas, missaoFeita } from "../../events";
import { codigoDeClasse } from "../missions/objectives";
import { type DegrauZardel, ZARDEL, ZARDEL_NOME } from "./ladder-table";

// ── the class of each race ──

export const chaveRegraZd = (cod: string): string => `zd_${codigoDeClasse(cod)}`;

const regra = (cod: string): Regra => ({
  nome: `${ZARDEL_NOME} · ${cod}`,
  // A getter, so seOnline is asked each time the text is read and not once when the rule is made.
  get desc() {
    const doRanking = seOnline(", a mesma do ranking");
    return `Só carro da categoria ${cod}: a categoria automática do carro${doRanking} (ela aparece na ficha da Oficina).`;
  },
  // Returns the reasons against a car, so an empty list lets it in; with no car id there is
  // nothing to object to. For a rule of FLT, an FLD car gets "o carro precisa ser da categoria FLT
  // (este é FLD)".
  checa(b, id, t) {
    const dele = id && categoriaDe(id, b, t)?.cod;
    if (!id || dele === cod) return [];
    return [`o carro precisa ser da categoria ${cod}${dele ? ` (este é ${dele})` : ""}`];
  },
});

/**
 * Members of the same class share one key, and the last of their identical rules stays.
 */
export const regrasZardel = (): Record<string, Regra> =>
  Object.fromEntries(ZARDEL.map(({ cat }) => [chaveRegraZd(cat), regra(cat)]));

// ── when a step opens ──

const ULTIMO_ATO = 35;

/** The mission that ends each act. */
const FIM_ATO_ZD: Readonly<Record<number, string>> = {
  7: "a7_final",
  21: "a21_valdir",
  28: "a28_conta",
  [ULTIMO_ATO]: "a35_chave",
};

/** The end of an act was reached. Nothing follows the last one that could tell it by its number. */
export function atoFechadoZd(s: Save | null, n: number): boolean {
  if (!s) return false;
  // For act 7 either a finished a7_final or a save already in act 8 will do. For act 35 the act
  // number isn't asked; the flag zerou35 takes its place.
  return missaoFeita(s, FIM_ATO_ZD[n]) || (n >= ULTIMO_ATO ? !!s.flags["zerou35"] : s.ato > n);
}

/**
 * 7 gives "Libera no fim do Ato 7", 35 gives "Libera depois da Super Final (Ato 35)".
 */
const requerTxtZd = (n: number): string =>
  n < ULTIMO_ATO ? `Libera no fim do Ato ${n}` : `Libera depois da Super Final (Ato ${n})`;

// ── races and missions ──

/** What the mission says of each member. */
const DESC_ZD: Readonly<Record<string, string>> = {
  zd_nivel1: "Caio, o mais novo, alinha o {car:imperial_cupe} que ele mesmo lava. Um racha nos 201 m, só carro FLT.",
  zd_nivel2: "Duda larga o {car:fernao} preto e culpa a embreagem pelo resto. Um racha nos 201 m, só carro FLD.",
  zd_nivel3:
    "Otto enxuga a louça e repara em todo mundo. O {car:polux} dele puxa nas quatro. Um racha nos 201 m, só carro AWD.",
  zd_nivel4: "Renato corre de {car:cometa_picape}, com a mesa do jantar na caçamba. Um racha nos 201 m, só carro FLT.",
  zd_sublider:
    "Ícaro escolhe quem corre. Hoje escolheu o próprio {car:imperial_cupe}. Melhor de três nos 402 m, só PRO MOD.",
  zd_lider: "Augusto, o líder, traz o {car:bravio} e a família inteira. Melhor de três nos 402 m, só PRO MOD.",
};

/** What the card says of each race. */
const CARTAO_ZD: Readonly<Record<string, string>> = {
  zd_nivel1: "Um racha nos 201 m contra o mais novo da família. Só carro FLT.",
  zd_nivel2: "Um racha nos 201 m contra quem larga melhor na família. Só carro FLD.",
  zd_nivel3: "Um racha nos 201 m contra quem puxa com as quatro rodas. Só carro AWD.",
  zd_nivel4: "Um racha nos 201 m contra quem faz o jantar da família. Só carro FLT.",
  zd_sublider: "Melhor de três nos 402 m contra quem escala a equipe. Só PRO MOD.",
  zd_lider: "Melhor de três nos 402 m, valendo o adesivo da equipe. Só PRO MOD.",
};

const titulo = ({ papelTxt }: DegrauZardel): string => `Equipe ${ZARDEL_NOME} · ${papelTxt}`;

/**
 * The member's id serves as rival, as key of the lines between runs and as stem of the scene
 * names, such as zd_lider_vitoria, so renaming one means renaming them all. Spreading false adds
 * nothing: a race that isn't over 402 m has no dist at all, and one that isn't a series has no
 * formato.
 */
const evento = (d: DegrauZardel): EventoHistoria => ({
  titulo: titulo(d),
  desc: CARTAO_ZD[d.id],
  local: "pista",
  rival: d.id,
  et: d.et,
  inscricao: 0,
  premio: d.premio,
  famaPista: d.fama,
  regras: chaveRegraZd(d.cat),
  zardel: true,
  vitoria: `${d.id}_vitoria`,
  derrota: `${d.id}_derrota`,
  ...(d.dist === 402 && { dist: 402 }),
  ...(d.serie && { formato: "serie", vitorias: 2, entre: d.id }),
});

export const eventosZardel = (): Record<string, EventoHistoria> =>
  Object.fromEntries(ZARDEL.map((d) => [d.id, evento(d)]));

/**
 * The index finds the next member for prox; the last one has none, so the field is left out.
 */
const missao = (d: DegrauZardel, i: number): Missao => ({
  id: d.id,
  opcional: true,
  grupo: `Equipe ${ZARDEL_NOME}`,
  titulo: titulo(d),
  desc: txtCarros(DESC_ZD[d.id]),
  obj: [
    {
      tipo: "evento",
      ev: d.id,
      txt: `Vença ${d.nome}, ${d.papelTxt.toLowerCase()} da equipe${d.serie ? ", na melhor de três" : ""}`,
    },
  ],
  inicio: `${d.id}_antes`,
  adiar: true,
  requer: (s) => atoFechadoZd(s, d.abre),
  requerTxt: requerTxtZd(d.abre),
  rec: {},
  ...(ZARDEL[i + 1] && { prox: [ZARDEL[i + 1].id] }),
});

export const missoesZardel = (): Missao[] => ZARDEL.map(missao);

/**
 * Lines by score, under the id that the race gives as entre. Two wins end the series, so 1x0, 0x1
 * and 1x1 are the scores after which another run can follow.
 */
export const ENTRE_ZARDEL: Readonly<Record<string, FalasEntrePassadas>> = {
  zd_sublider: {
    "1x0": "Vou me substituir. Não, não tem ninguém.",
    "0x1": "Eu falei que daqui não passava. Quer água?",
    "1x1": "O meu irmão ficou de pé pra ver a última.",
  },
  zd_lider: {
    "1x0": "O Caio ainda tá com a minha chave. Acho que não devolve mais.",
    "0x1": "Essa você não me deu, deu?",
    "1x1": "O Renato desligou o forno pra ver.",
  },
};
