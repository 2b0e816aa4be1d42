import { clamp, ehRegistro } from "../../core";
import { CAMPOS_DE_OPCAO, type Opcao, OPCOES, valido } from "./options";
import { CABELOS } from "./palettes";

/** A whole look, as it is drawn. Colours are "#rrggbb"; hair colours may also be a key of `CABELOS`. */
export interface Visual {
  corpo: Opcao<"corpo">;
  altura: Opcao<"altura">;
  /** Also says how the story speaks of the player. */
  tracos: Opcao<"tracos">;
  idade: Opcao<"idade">;
  /** Row of the skin tones, 0 to 7. */
  pele: number;
  rosto: Opcao<"rosto">;
  olhos: Opcao<"olhos">;
  corOlhos: Opcao<"corOlhos">;
  sobrancelha: Opcao<"sobrancelha">;
  expressao: Opcao<"expressao">;
  cabelo: Opcao<"cabelo">;
  corCabelo: string;
  /** Of the beard and of the shaved parts; null: as the hair. */
  corBarba: string | null;
  corLados: string | null;
  barba: Opcao<"barba">;
  chapeu: Opcao<"chapeu">;
  corChapeu: string;
  /** A cap has a light patch on its front. */
  logoChapeu: boolean;
  oculos: Opcao<"oculos">;
  corOculos: string;
  roupa: Opcao<"roupa">;
  corRoupa: string;
  /** Number, collar, stripes, the shirt under a jacket, the vest. */
  corRoupa2: string;
  /** The racing number stands on the chest. */
  numero: boolean;
  calca: Opcao<"calca">;
  corCalca: string;
  sapato: Opcao<"sapato">;
  corSapato: string;
  /** Held by the hand on the picture's right, and by the other one. */
  mao: Opcao<"mao">;
  mao2: Opcao<"mao">;
  pose: Opcao<"pose">;
  /** Ear protectors. */
  protetor: boolean;
  corProtetor: string;
  /** "corrente", "relogio", "brinco", "flanela" */
  extras: readonly string[];
  brinco: Opcao<"brinco">;
  brincoLados: Opcao<"brincoLados">;

  // What only people of the cast have.
  barriga?: boolean;
  /** The dyno shop's shirt. */
  estampa?: "altapista";
  /** A shirt that is usually tucked in hangs out. */
  praFora?: boolean;
  /** False: no leather belt. */
  cinto?: boolean;
  corCinto?: string;
  /** Other sleeves than the garment's own. */
  manga?: Manga;
  pingente?: "cruz";
  corrente?: "cubana";
  /** Beads of two metals in the braids. */
  contas?: "misto";
  tranca?: "curta";
  tatuagem?: boolean;
  /** The number that this one races with. */
  numeroPeito?: number;
}

export type Manga = "curta" | "dobrada" | "longa" | "nenhuma";

/** What a look has that nothing else is said about. The order of the fields is part of every picture's key. */
export const PADRAO: Readonly<Visual> = {
  corpo: "medio",
  altura: "media",
  tracos: "masc",
  idade: "adulto",
  pele: 3,
  rosto: "oval",
  olhos: "normal",
  corOlhos: "castanho",
  sobrancelha: "reta",
  expressao: "sorriso",
  cabelo: "curto",
  corCabelo: "castanho_escuro",
  corBarba: null,
  corLados: null,
  barba: "nenhuma",
  chapeu: "nenhum",
  corChapeu: "#e2661f",
  logoChapeu: true,
  oculos: "nenhum",
  corOculos: "#2a2430",
  roupa: "camiseta",
  corRoupa: "#1d1d22",
  corRoupa2: "#e2661f",
  numero: false,
  calca: "jeans",
  corCalca: "#3c5f9a",
  sapato: "tenis",
  corSapato: "#f2f0e8",
  mao: "nenhum",
  mao2: "nenhum",
  pose: "relaxado",
  protetor: false,
  corProtetor: "#e0b02a",
  extras: [],
  brinco: "ponto",
  brincoLados: 1,
};

const CAMPOS_DE_COR = [
  "corRoupa",
  "corRoupa2",
  "corCalca",
  "corSapato",
  "corChapeu",
  "corProtetor",
  "corOculos",
] as const;

const ehCor = (v: unknown): boolean => typeof v === "string" && /^#[0-9a-f]{3,6}$/i.test(v);

/** One piece that clothes the legs too. */
export const ehMacacao = ({ roupa }: Pick<Visual, "roupa">): boolean =>
  roupa === "macacao_corrida" || roupa === "macacao_mecanico";

/** Older looks say how the player is spoken to instead of what he or she looks like. */
export function unificaTratamento<T>(v: T): T {
  if (!ehRegistro(v) || !("trat" in v)) return v;
  const { trat } = v;
  if (trat === "a" || trat === "o") Object.assign(v, { tracos: trat === "a" ? "fem" : "masc" });
  delete v["trat"];
  return v;
}

const ULTIMA_PELE = 7;
const daPele = (v: unknown): number => clamp(Math.floor((Number(v) || 0) + 0.5), 0, ULTIMA_PELE);

/** A whole look from any record, also one that came from outside: what is missing or unknown takes the default. */
export function normaliza(dna?: object | null): Visual {
  const v: Record<string, unknown> = unificaTratamento({ ...PADRAO, ...dna });
  const padrao: Readonly<Record<string, unknown>> = { ...PADRAO };
  for (const campo of CAMPOS_DE_OPCAO) if (!valido(campo, v[campo])) v[campo] = padrao[campo];
  if (!OPCOES.mao.some(([id]) => id === v["mao2"])) v["mao2"] = PADRAO.mao2;
  v["pele"] = daPele(v["pele"]);
  const { corCabelo } = v;
  if (!ehCor(corCabelo) && !(typeof corCabelo === "string" && Object.hasOwn(CABELOS, corCabelo)))
    v["corCabelo"] = PADRAO.corCabelo;
  if (!Array.isArray(v["extras"])) v["extras"] = [];
  for (const campo of CAMPOS_DE_COR) if (!ehCor(v[campo])) v[campo] = PADRAO[campo];
  const pronto = v as unknown as Visual;
  if (ehMacacao(pronto) && pronto.calca === "bermuda") pronto.calca = PADRAO.calca;
  return pronto;
}

/** How the story speaks of the player. */
export const pronomeDoTraco = (tracos: unknown): { ela: boolean; pron: string; sob: string } =>
  tracos === "fem" ? { ela: true, pron: "ela", sob: "a sobrinha" } : { ela: false, pron: "ele", sob: "o sobrinho" };
