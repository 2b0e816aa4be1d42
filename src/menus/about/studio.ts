/** Who makes the game; `id` also names the portrait. */
export const EQUIPE = [
  { id: "tarcisio", nome: "Tarcísio Lemos", papel: "Programação · Física dos carros · Som" },
  { id: "volnei", nome: "Volnei Prado", papel: "Arte em pixel · História · Pistas" },
] as const;
