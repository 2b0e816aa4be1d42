/** Titles of the acts, from the prologue to the last one. Also acts that this build lacks are announced by them. */
export const TITULOS_HIST: readonly string[] = [
  "Uma semana",
  "Barulho no posto",
  "O carro do Seu Avelino",
  "Os números da Bia",
  "A maior noite da cidade",
  "O bilhete no para-brisa",
  "A conta de 94",
  "Quarto de milha",
  "O aprendiz e a carreta",
  "Estrada do interior",
  "A garrafa da Kelly",
  "O item 6",
  "O Soberano preto",
  "Pista sem cola",
  "Final em casa",
  "Seis graus",
  "Sal e vento",
  "Seis contra seis",
  "O galão do professor",
  "A proposta",
  "A noite do assobio",
  "A Capital",
  "O chassi",
  "Casca de fibra",
  "O câmbio do Seu Hélio",
  "Quase três mil",
  "Dois carros",
  "O desafio da Capital",
  "A final que foi embora",
  "A vaquinha",
  "O Fantasma corre de novo",
  "A escola do Zé",
  "Classificatória da Super Final",
  "A última madrugada",
  "A chave da Super Final",
  "Super Final Brasil",
];

export interface Ato {
  n: number;
  nome: string;
  titulo: string;
}

export const atoNumero = (n: number): Ato => ({ n, nome: n ? `Ato ${n}` : "Prólogo", titulo: TITULOS_HIST[n] });
