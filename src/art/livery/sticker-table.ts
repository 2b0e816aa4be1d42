export interface AdesivoDef {
  nome: string;
  /** Size, art pixels. */
  w: number;
  h: number;
  /** A lettered label: its box, its words, their colour and a stripe below them. */
  fundo?: string;
  txt?: string;
  cor?: string;
  faixa?: string;
  /** A drawing in place of the label; "zardel" is the story's. */
  desenho?: "chama" | "xadrez" | "raio" | "zardel";
  /** Price in diamonds. */
  dia?: number;
  /** Won, never sold. */
  premio?: boolean;
  /** Whoever owns that sticker owns this one too; where this one has no room, that one takes its place. */
  junto?: string;
}

/** Every sticker by its id. The story adds its own. */
// biome-ignore format: a table with one sticker a line.
export const ADESIVOS: Record<string, AdesivoDef> = {
  pecafacil: { nome: "Peça Fácil", w: 44, h: 11, fundo: "#e0b02a", txt: "PECA FACIL", cor: "#14131c" },
  graxa: { nome: "Graxa & Cia", w: 42, h: 11, fundo: "#b3262c", txt: "GRAXA&CIA", cor: "#f2f0e8" },
  posto: { nome: "Posto Brasil", w: 54, h: 11, fundo: "#1f9a4a", txt: "POSTO BRASIL", cor: "#f2d21a" },
  ronquel: { nome: "Ronquel", w: 38, h: 11, fundo: "#e2661f", txt: "RONQUEL", cor: "#0b0a12" },
  retifica: { nome: "Retífica Pedra Alta", w: 46, h: 11, fundo: "#1d1d22", txt: "RETIFICA PA", cor: "#ff8c00" },
  turbo: { nome: "Turbo", w: 26, h: 11, fundo: "#0b0a12", txt: "TURBO", cor: "#4ab8ff" },
  br: { nome: "Brasil", w: 22, h: 11, fundo: "#2f8a55", txt: "BR", cor: "#e0b02a", faixa: "#e0b02a" },
  chama: { nome: "Chamas", w: 70, h: 20, desenho: "chama", dia: 15 },
  xadrez: { nome: "Faixa xadrez", w: 70, h: 8, desenho: "xadrez", dia: 10 },
  raio: { nome: "Raio", w: 40, h: 18, desenho: "raio", dia: 10 },
  podio1: { nome: "Campeão da semana", w: 38, h: 11, fundo: "#e0b02a", txt: "CAMPEAO", cor: "#14131c", faixa: "#fff1a8", premio: true },
  podio2: { nome: "Pódio da semana, 2º", w: 36, h: 11, fundo: "#b9c0c8", txt: "PODIO 2", cor: "#14131c", premio: true },
  podio3: { nome: "Pódio da semana, 3º", w: 36, h: 11, fundo: "#b0703a", txt: "PODIO 3", cor: "#f2f0e8", premio: true },
  destaque: { nome: "Destaque da semana", w: 44, h: 11, fundo: "#6a2fbf", txt: "DESTAQUE", cor: "#f2d21a", faixa: "#f2d21a", premio: true },
};

/** Where a car's side takes stickers. */
export const LUGARES_ADESIVO = {
  pd: "Para-lama dianteiro",
  porta: "Porta",
  pt: "Para-lama traseiro",
  saia: "Saia lateral",
} as const;

export type LugarAdesivo = keyof typeof LUGARES_ADESIVO;

export const adesivoDe = (id: unknown): AdesivoDef | undefined =>
  typeof id === "string" && Object.hasOwn(ADESIVOS, id) ? ADESIVOS[id] : undefined;
