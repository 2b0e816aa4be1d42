/*
 * Describes the editor's tabs as data: for a look record it lists the rows to show, each with its
 * choices, the present value and, where needed, its own way of storing a choice. Rows read from
 * the normalised look, so gaps in the record are filled, but write to the record itself. Rows that
 * depend on another choice yield false and are filtered out. Nothing here touches the page, and
 * the list has to be asked for again after each change.
 */
import { hexDe, rgbDe } from "../colours/colour";
import type { VisualPersonagem } from "../hooks";
import { ehMacacao, normaliza, pronomeDoTraco, type Visual } from "../look/look";
import { type CampoDeOpcao, OPCOES } from "../look/options";
import {
  CABELOS,
  type Cor,
  type CorDeCabelo,
  CORES,
  CORES_CALCA,
  CORES_PROTETOR,
  CORES_SAPATO,
  NOMES_PELE,
  OLHOS,
  TONS_DE_PELE,
} from "../look/palettes";
import { comSentido } from "../../i18n";

export type OpcaoVisual = readonly [valor: string | number | boolean | null, titulo: string, amostra?: string];

/** One part of the look with its choices. */
export interface LinhaVisual {
  /**
   * Identity of the row within its tab, by which the editor keeps its element. Without poe it must
   * also be the name of the field to write.
   */
  k: string;
  rot: string;
  ops: readonly OpcaoVisual[];
  /**
   * Matched against the choices as text and regardless of case; a value that matches none is shown
   * as a custom one.
   */
  val: unknown;
  /** Shows the colour of the choice. */
  cor?: boolean;
  nota?: string;
  /** Takes a choice over; without it the choice is the field's new value. */
  poe?: (valor: unknown) => void;
}

/**
 * Their order is the order on the page. AbaVisual is derived from the ids, so a tab added here
 * also demands an entry in LINHAS.
 */
export const ABAS_VISUAL = [
  ["corpo", "Corpo"],
  ["rosto", "Rosto"],
  ["cabelo", "Cabelo"],
  ["roupa", "Roupa"],
  ["extras", "Acessórios"],
] as const;
export type AbaVisual = (typeof ABAS_VISUAL)[number][0];

const SIM_NAO_VISUAL: readonly OpcaoVisual[] = [
  [false, "Não"],
  [true, "Sim"],
];

/** What the second colour is on a garment. */
const DETALHE_ROUPA: Partial<Record<Visual["roupa"], string>> = {
  camiseta: "Número e faixa do tênis",
  regata: "Cor do número",
  jaqueta: "Camiseta por baixo",
  cardiga: "Blusa por baixo",
  colete: "Cor do colete",
  macacao_corrida: "Faixas do macacão",
};

/**
 * A colour without its own cor is shown by the third entry of its r.
 */
const amostraDe = ({ cor, r }: CorDeCabelo): string | undefined => cor ?? r?.[2];

const coresDeCabelo = (): OpcaoVisual[] => Object.entries(CABELOS).map(([id, c]) => [id, c.nome, amostraDe(c)]);

/** Words that mean something else in the rest of the game. */
const SENTIDOS = new Map([
  ["Cheia", "Cheia (barba)"],
  ["Ponto", "Ponto (brinco)"],
  ["Coroa", "Coroa (idade)"],
]);
/**
 * Looks words up by the title shown, not by id: "Coroa" goes through comSentido as "Coroa
 * (idade)", other titles pass unchanged.
 */
function ditas(ops: LinhaVisual["ops"]): LinhaVisual["ops"] {
  return ops.map(([id, nome, ...cor]) => {
    const outro = SENTIDOS.get(nome);
    return [id, outro ? comSentido(outro) : nome, ...cor];
  });
}

/**
 * The key serves twice, for the list in OPCOES and for the field of the look, so both must carry
 * the same name.
 */
const opcoes = (k: CampoDeOpcao, rot: string, D: Visual): LinhaVisual => ({ k, rot, ops: ditas(OPCOES[k]), val: D[k] });

/**
 * The colour is both the stored value and the sample, and a stored colour outside the palette
 * stays valid.
 */
const cores = (k: keyof Visual, rot: string, D: Visual, paleta: readonly Cor[]): LinhaVisual => ({
  k,
  rot,
  ops: paleta.map(([cor, nome]) => [cor, nome, cor]),
  val: D[k],
  cor: true,
});

/**
 * Forced to a boolean because a missing value would match neither "Não" nor "Sim".
 */
const simNao = (k: keyof Visual, rot: string, D: Visual): LinhaVisual => ({
  k,
  rot,
  ops: SIM_NAO_VISUAL,
  val: !!D[k],
});

/**
 * Builds a new array instead of changing the old one, which another look may share. A missing list
 * counts as empty, adding something already there changes nothing, and removing takes out repeated
 * entries too.
 */
function poeExtra(dna: VisualPersonagem, extra: string, com: boolean): void {
  const outros = (Array.isArray(dna.extras) ? dna.extras : []).filter((e) => e !== extra);
  if (!com) dna.extras = outros;
  else if (!dna.extras?.includes(extra)) dna.extras = [...outros, extra];
}

/**
 * The prefix keeps the key apart from real fields: "extra-relogio" stands for membership in the
 * extras list, so the row needs poe to store it.
 */
const extra = (id: string, rot: string, D: Visual, dna: VisualPersonagem): LinhaVisual => ({
  k: "extra-" + id,
  rot,
  ops: SIM_NAO_VISUAL,
  val: D.extras.includes(id),
  poe: (v) => poeExtra(dna, id, v === true),
});

function tracos(D: Visual): LinhaVisual {
  const { pron, sob } = pronomeDoTraco(D.tracos);
  return { ...opcoes("tracos", "Traço", D), nota: `Na história: “${pron}”, ${sob}` };
}

/**
 * The stored value is an index. NOMES_PELE and TONS_DE_PELE must therefore keep the same order,
 * and reordering them would change the skin of stored looks.
 */
const pele = (D: Visual): LinhaVisual => ({
  k: "pele",
  rot: "Pele",
  ops: NOMES_PELE.map((nome, i) => [i, nome, hexDe(rgbDe(TONS_DE_PELE[i][2]))]),
  val: D.pele,
  cor: true,
});

const corDosOlhos = (D: Visual): LinhaVisual => ({
  k: "corOlhos",
  rot: "Cor dos olhos",
  ops: OPCOES.corOlhos.map(([id, nome]) => [id, nome, OLHOS[id]]),
  val: D.corOlhos,
  cor: true,
});

/**
 * The hair colour may be a listed id or a colour of its own, hence the lookup before taking a
 * sample. Choosing null lets the beard follow the hair, also when the hair changes later.
 */
function corDaBarba(D: Visual): LinhaVisual {
  const cabelo = Object.hasOwn(CABELOS, D.corCabelo) ? amostraDe(CABELOS[D.corCabelo]) : D.corCabelo;
  return {
    k: "corBarba",
    rot: "Cor da barba",
    ops: [[null, "Igual ao cabelo", cabelo], ...coresDeCabelo()],
    val: D.corBarba || null,
    cor: true,
  };
}

/**
 * Exists only as a choice in this row and is never stored, so it must differ from the ids in
 * OPCOES.brinco.
 */
const SEM_BRINCO = "nao";

/**
 * Merges two facts into one row: whether "brinco" is among the extras, and which kind it is.
 */
const brinco = (D: Visual, dna: VisualPersonagem): LinhaVisual => ({
  k: "brinco",
  rot: "Brinco",
  ops: [[SEM_BRINCO, "Sem brinco"], ...ditas(OPCOES.brinco)],
  val: D.extras.includes("brinco") ? D.brinco : SEM_BRINCO,
  // Taking the earring off leaves dna.brinco as it was; only membership in the extras decides
  // whether it counts.
  poe: (v) => {
    poeExtra(dna, "brinco", v !== SEM_BRINCO);
    if (v !== SEM_BRINCO) dna.brinco = String(v);
  },
});

const ROUPA_COM_NUMERO: readonly Visual["roupa"][] = ["camiseta", "regata"];

/**
 * Each function gets the normalised look to read and, where rows store in their own way, the
 * record to write. A row that drops out leaves its field alone: with no beard, corBarba stays and
 * shows again with the next beard.
 */
const LINHAS: Readonly<Record<AbaVisual, (D: Visual, dna: VisualPersonagem) => (LinhaVisual | false)[]>> = {
  corpo: (D) => [
    opcoes("corpo", "Corpo", D),
    opcoes("altura", "Altura", D),
    tracos(D),
    opcoes("idade", "Idade", D),
    pele(D),
    opcoes("pose", "Pose", D),
  ],
  rosto: (D) => [
    opcoes("rosto", "Rosto", D),
    opcoes("olhos", "Olhos", D),
    corDosOlhos(D),
    opcoes("sobrancelha", "Sobrancelha", D),
    opcoes("expressao", "Expressão", D),
    opcoes("barba", "Barba", D),
    D.barba !== "nenhuma" && corDaBarba(D),
  ],
  cabelo: (D) => [
    opcoes("cabelo", "Cabelo", D),
    { k: "corCabelo", rot: "Cor do cabelo", ops: coresDeCabelo(), val: D.corCabelo, cor: true },
  ],
  roupa: (D) => [
    opcoes("roupa", "Parte de cima", D),
    cores("corRoupa", "Cor da roupa", D, CORES),
    cores("corRoupa2", DETALHE_ROUPA[D.roupa] ?? "Cor dos detalhes", D, CORES),
    ROUPA_COM_NUMERO.includes(D.roupa) && simNao("numero", "Número no peito", D),
    !ehMacacao(D) && opcoes("calca", "Calça", D),
    !ehMacacao(D) && cores("corCalca", "Cor da calça", D, CORES_CALCA),
    opcoes("sapato", "Calçado", D),
    cores("corSapato", "Cor do calçado", D, CORES_SAPATO),
  ],
  extras: (D, dna) => [
    opcoes("chapeu", "Na cabeça", D),
    D.chapeu !== "nenhum" && cores("corChapeu", "Cor do chapéu", D, CORES),
    opcoes("oculos", "Óculos", D),
    opcoes("mao", "Na mão", D),
    simNao("protetor", "Protetor de ouvido", D),
    D.protetor === true && cores("corProtetor", "Cor do protetor", D, CORES_PROTETOR),
    extra("corrente", "Corrente", D, dna),
    extra("relogio", "Relógio", D, dna),
    brinco(D, dna),
    D.extras.includes("brinco") && opcoes("brincoLados", "Brinco em", D),
    extra("flanela", "Flanela no bolso", D, dna),
  ],
};

/** The rows of a tab for a look as it is now. Choices go to the record itself. */
export const linhasVisual = (aba: AbaVisual, dna: VisualPersonagem): LinhaVisual[] =>
  LINHAS[aba](normaliza(dna), dna).filter((l): l is LinhaVisual => l !== false);
