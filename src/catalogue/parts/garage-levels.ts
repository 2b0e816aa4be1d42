/**
 * Describes the stages a garage grows through, with the car slots and the two texts shown for
 * each. NIVEIS is keyed by the level number from 1 to 7, so a number outside that range finds
 * nothing although the Record type suggests otherwise.
 */
export interface NivelGaragem {
  /**
   * Slots don't simply equal the level: level 6 has 6, but level 7 has 8.
   */
  nome: string;
  /** Car slots. */
  vagas: number;
  desc: string;
}

/** Garage levels. */
export const NIVEIS: Record<number, NivelGaragem> = {
  1: { nome: "Garagem de quintal", vagas: 1, desc: "Chave de boca, macaco e muita vontade." },
  2: { nome: "Oficina de bairro", vagas: 2, desc: "Elevador usado, solda e espaço para dois carros." },
  3: { nome: "Oficina de preparação", vagas: 3, desc: "Bancada de cabeçote, notebook de acerto, peças de injeção." },
  4: { nome: "Equipe de pista", vagas: 4, desc: "Carreta, box no autódromo e peças de competição." },
  5: { nome: "Equipe de estrada", vagas: 5, desc: "Carreta própria, aprendiz na oficina e o Circuito do Interior." },
  6: { nome: "Equipe nacional", vagas: 6, desc: "Box nas provas do país inteiro e a Força Livre Nacional." },
  7: { nome: "Equipe profissional", vagas: 8, desc: "Dois carros, piloto da equipe e o ProMod na Super Final." },
};
