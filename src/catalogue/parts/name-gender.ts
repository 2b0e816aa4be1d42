import type { Peca } from "./record";

const palavras = (texto: string): ReadonlySet<string> => new Set(texto.split(" "));

/** First words of part names that aren't masculine and singular. */
const ELA = palavras(
  "Aba Asa Barra Beadlock Bomba Cabine Caixa Calota Capa Carcaça Carretinha Carroceria Central Chapa Coroa Correia Cruz " +
    "Dianteira Embreagem Esportiva Estrela Frente Gaiola Gasolina Gota Hélice Injeção Lata Malha Mola Polia Raiada Roda " +
    "Saia Saída Solda Sonda Suspensão Tampa Traseira Tração Turbina Ventoinha Wheelie Água",
);
const ELAS = palavras("Bobinas Borboletas Curvas Duas Mangueiras Pétalas Polias Relações");
const ELES = palavras("2 Bicos Canos Coletores Dois Freios Headers Pistões Raios Vidros");

/** "instalado", as the name of the part asks for it. */
export function instalado({ nome, fem }: Pick<Peca, "nome" | "fem">): string {
  const [palavra] = nome.split(" ");
  if (ELAS.has(palavra)) return "instaladas";
  if (ELES.has(palavra)) return "instalados";
  return fem || ELA.has(palavra) ? "instalada" : "instalado";
}
