import { carroCurto } from "../../catalogue";
import { tr } from "../../i18n/translator";

/** A first name, the short form that friends use, and whether she is a woman. */
type LinhaNome = readonly [nome: string, diminutivo: string, ela?: true];

// Drawn by index: the order decides who a driver is.
// biome-ignore format: one name a line reads as the table it is.
const TABELA_NOMES: readonly LinhaNome[] = [
  ["Diego", "Dieguinho"],
  ["Tiago", "Tiaguinho"],
  ["Rafael", "Rafinha"],
  ["Bruno", "Brunão"],
  ["Léo", "Leozinho"],
  ["Marcos", "Marcão"],
  ["Pedro", "Pedrão"],
  ["Caio", "Caiozinho"],
  ["Fábio", "Fabinho"],
  ["Renan", "Renanzinho"],
  ["Igor", "Igão"],
  ["Murilo", "Murilão"],
  ["Vini", "Vinizinho"],
  ["Gabi", "Gabizinha", true],
  ["Carla", "Carlinha", true],
  ["Paty", "Patyzinha", true],
  ["Sandra", "Sandrinha", true],
  ["Duda", "Dudinha", true],
  ["Lu", "Luzinha", true],
  ["Nanda", "Nandinha", true],
  ["Zeca", "Zequinha"],
  ["Tonho", "Tonhinho"],
  ["Luizão", "Luizinho"],
  ["Wesley", "Wesleyzinho"],
  ["Jéssica", "Jessiquinha", true],
];

export const NPC_NOMES: readonly string[] = TABELA_NOMES.map(([nome]) => nome);
export const NPC_DIM: ReadonlyMap<string, string> = new Map(TABELA_NOMES.map(([nome, dim]) => [nome, dim]));

const ELAS = TABELA_NOMES.filter(([, , ela]) => ela);
export const NPC_FEM: ReadonlySet<string> = new Set(ELAS.map(([nome]) => nome));
export const NPC_FEM_DIM: ReadonlySet<string> = new Set(ELAS.map(([, dim]) => dim));

/** The driver goes by the short form of the first name alone. */
const SO_NOME = "~";
/** The driver is known by the car, whose model id follows. */
const DO_CARRO = "car:";

/** Drawn by index too; an entry may repeat and is then drawn more often. */
export const NPC_APELIDOS: readonly string[] = [
  SO_NOME,
  "Borracheiro",
  DO_CARRO + "fernao",
  "da Biela",
  "do Guincho",
  DO_CARRO + "imperial_cupe",
  "Turbinado",
  SO_NOME,
  "da Retífica",
  DO_CARRO + "fusca",
  "Corta-Giro",
  "do Lava-Rápido",
  DO_CARRO + "chevette",
  "Pé de Chumbo",
  SO_NOME,
  "da Funilaria",
  DO_CARRO + "bravio",
  "Fumacê",
  "Eletricista",
  SO_NOME,
];

/** The nicknames that change with the driver's gender. */
export const APELIDO_FEM: ReadonlyMap<string, string> = new Map([
  ["Turbinado", "Turbinada"],
  ["Borracheiro", "Borracheira"],
]);

/** How a nickname reads after that first name. */
export function apelidoNPC(nome: string, apelido: string): string {
  if (!apelido.startsWith(DO_CARRO)) return (NPC_FEM.has(nome) && APELIDO_FEM.get(apelido)) || apelido;
  const id = apelido.slice(DO_CARRO.length);
  return "do " + carroCurto(id);
}

/** A driver's name as the boards show it. */
export const nomeNPC = (nome: string, apelido: string): string =>
  apelido === SO_NOME ? (NPC_DIM.get(nome) ?? nome) : `${nome} ${apelidoNPC(nome, apelido)}`;

/** Whether a generated driver is a woman, by the first word of the name. */
export function npcEla(nome: string): boolean {
  const [primeiro] = nome.split(" ");
  return NPC_FEM.has(primeiro) || NPC_FEM_DIM.has(primeiro);
}

/** Every driver with a nickname that can be made up. */
export const pilotosComApelido = (): { primeiro: string; apelido: string; ela: boolean }[] =>
  NPC_NOMES.flatMap((primeiro) =>
    NPC_APELIDOS.filter((apelido) => apelido !== SO_NOME).map((apelido) => ({
      primeiro,
      apelido: apelidoNPC(primeiro, apelido),
      ela: NPC_FEM.has(primeiro),
    })),
  );

/** The game's own people have names in every language; another player keeps his, live or in a recorded run. */
export const nomeNaLingua = (rival: { nome: string; gravado?: boolean; posAgora?: unknown }): string =>
  rival.gravado || rival.posAgora ? rival.nome : tr(rival.nome);
