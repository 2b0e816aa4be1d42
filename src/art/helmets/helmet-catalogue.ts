/** How a helmet is painted: colours "#rrggbb" of shell and pattern. */
export interface LivreaCapacete {
  c?: string;
  f?: string;
  g?: string;
  t?: "listras" | "xadrez" | "camu" | "arco" | "veloz" | "fogo" | "ouro";
  visor?: "espelho" | "ouro";
}

export interface Capacete extends LivreaCapacete {
  id: string;
  nome: string;
  /** Game money, 0 free; null: earned in the story, never sold. */
  preco: number | null;
}

// biome-ignore format: one helmet a line.
export const CAPACETES: readonly Capacete[] = [
  { id: "vermelho", nome: "Vermelho", preco: 0, c: "#c8201a", f: "#f2f0e8" },
  { id: "azul", nome: "Azul", preco: 0, c: "#1f60c8", f: "#f2f0e8" },
  { id: "verde", nome: "Verde", preco: 0, c: "#2f8a55", f: "#f2f0e8" },
  { id: "amarelo", nome: "Amarelo", preco: 0, c: "#e8b820", f: "#14131c" },
  { id: "laranja", nome: "Laranja", preco: 0, c: "#ff8c00", f: "#14131c" },
  { id: "roxo", nome: "Roxo", preco: 0, c: "#7a3aa8", f: "#f2f0e8" },
  { id: "rosa", nome: "Rosa", preco: 0, c: "#e86aa8", f: "#f2f0e8" },
  { id: "branco", nome: "Branco", preco: 0, c: "#f2f0e8", f: "#c8201a" },
  { id: "prata", nome: "Prata", preco: 0, c: "#b8bec8", f: "#14131c" },
  { id: "marinho", nome: "Marinho", preco: 0, c: "#24345a", f: "#e0b02a" },
  { id: "verde_limao", nome: "Verde-limão", preco: 0, c: "#9ad42a", f: "#14131c" },
  { id: "turquesa", nome: "Turquesa", preco: 0, c: "#2aa0a8", f: "#f2f0e8" },
  { id: "preto", nome: "Preto do Fantasma", preco: null, c: "#1b1b22", f: "#62656f", visor: "espelho" },
  { id: "listrado", nome: "Listrado", preco: 400, t: "listras", c: "#c8201a", f: "#f2f0e8" },
  { id: "xadrez", nome: "Xadrez", preco: 500, t: "xadrez", c: "#f2f0e8", f: "#14131c" },
  { id: "camuflado", nome: "Camuflado", preco: 500, t: "camu", c: "#5d6b3a", f: "#39432a", g: "#8c8a58" },
  { id: "multicolorido", nome: "Multicolorido", preco: 600, t: "arco" },
  { id: "velocidade", nome: "Velocidade", preco: 600, t: "veloz", c: "#f2f0e8", f: "#c8201a", g: "#1f60c8" },
  { id: "fogo", nome: "Fogo", preco: 700, t: "fogo", c: "#16141a", f: "#ff6a10", g: "#ffd23a" },
  { id: "dourado", nome: "Dourado", preco: 900, t: "ouro", c: "#d6a21e", f: "#14131c", visor: "ouro" },
];

export const CAPACETE_DE: ReadonlyMap<string, Capacete> = new Map(CAPACETES.map((c) => [c.id, c]));

/** The free helmets. */
export const CAP_LIVRES: readonly string[] = CAPACETES.filter((c) => c.preco === 0).map((c) => c.id);

/** Colours that a look is compared with, by free helmet. */
export const COR_CAPACETE: ReadonlyMap<string, string> = new Map(
  CAP_LIVRES.map((id) => [id, id === "amarelo" ? "#e0b02a" : CAPACETE_DE.get(id)!.c!]),
);

/** The helmet that is earned in the story, and the flag that unlocks it. */
export const CAP_HISTORIA = "preto";
export const MARCA_CAP_HISTORIA = "h30_capacete";
