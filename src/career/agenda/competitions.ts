/*
 * Holds the tables that the weekly draw works from. The draw keeps the competitions whose act,
 * level, condition and car demands are met, picks up to three, and joins each with a format, a
 * level of rival and a rival for its side. Fields left out of a competition get defaults there:
 * act 2, level 1, class "livre", and 201 m unless the format is "q402". Picks are made by seeded
 * numbers from filtered lists, so adding, removing or moving an entry can change what a given week
 * offers.
 */
import { missaoFeita } from "../../events";
import type { ProvaDaAgenda } from "../../story";

/** A way to race, what its chip says, and what it does to the prize. */
export interface FormatoAgenda {
  /**
   * Printed in capitals above the offer's title, after it has gone through tr.
   */
  nome: string;
  /**
   * Stands on a chip while the longer name stands above the title, so a change of distance or
   * rules has to reach both texts.
   */
  curto: string;
  /**
   * Multiplies the base prize of 900 + 600 per tier before it is rounded to 50. At tier 2 the base
   * is 2100: a factor of 1.5 pays 3150, and 2.6 gives 5460, rounded to 5450. The entry fee is a
   * share of the prize, so a higher factor makes entering dearer too.
   */
  mult: number;
}

/**
 * The keys are what a competition names as its formato. Prize and card read the row without a
 * fallback, so a missing key throws when such an offer is made. Some keys also steer other code:
 * "q402" sets the distance to 402 m, "elim8" raises the entry share from 7 to 12 percent, and
 * "indice" adds an index to the offer.
 */
export const FORMATOS_AG: Readonly<Record<string, FormatoAgenda>> = {
  racha: { nome: "Racha de uma passada", curto: "201 m · uma passada", mult: 1 },
  rolando: { nome: "Racha rolando", curto: "Rolando · largada na buzina", mult: 1.15 },
  pista: { nome: "Prova de uma passada", curto: "201 m · uma passada", mult: 1.1 },
  q402: { nome: "Quarto de milha", curto: "402 m · uma passada", mult: 1.5 },
  indice: { nome: "Tempo marcado (índice)", curto: "Índice · sem andar abaixo", mult: 1.25 },
  bracket: { nome: "Bracket", curto: "Tempo cravado", mult: 1.15 },
  elim8: { nome: "Eliminatória de 8", curto: "Chave de 8 · três baterias", mult: 2.6 },
};

/** Those where the quicker car doesn't win by itself. */
export const SO_PILOTO: readonly string[] = ["bracket", "indice", "rolando"];

/** How far the main rival's time lies from the player's, s, and what the card says of it. */
export const NIVEIS_AG = [
  { desvio: 0.26, nivel: "facil", nivelTxt: "Rival mais lento: boa para somar." },
  { desvio: 0.08, nivel: "medio", nivelTxt: "Rival no seu nível." },
  { desvio: -0.1, nivel: "dificil", nivelTxt: "Rival um pouco mais rápido: prêmio maior." },
] as const;

/** Rivals with a name who may be the main one, by side. */
export const NOMES_RUA_AG = ["rafa", "juninho", "pacoca", "tati", "pipoca", "marta", "farol", "lazaro"] as const;
/**
 * Being listed only makes a rival eligible: the draw keeps a name when REVANCHES has a row for it
 * and the mission in that row's apos is done. The filtered list can be empty, and the rival is
 * then an anonymous one.
 */
export const NOMES_PISTA_AG = ["galego", "kelly", "marcao", "bia", "valdir"] as const;

/** What the agenda chooses from: the order decides what a week draws. The story adds its own. */
export const COMPETICOES: ProvaDaAgenda[] = [
  {
    id: "racha_galpoes",
    nome: "Racha dos Galpões",
    formato: "racha",
    local: "rua",
    cenario: "avenida",
    pontos: 1,
    porque: "Dinheiro rápido e fama na rua. Uma passada, asfalto sem cola.",
  },
  {
    id: "rolando_avenida",
    nome: "Racha rolando da Avenida",
    formato: "rolando",
    local: "rua",
    cenario: "avenida",
    pontos: 1,
    porque: "Sem árvore e sem burnout: ganha quem reage à buzina e tem fôlego em cima.",
  },
  {
    id: "elim_posto",
    nome: "Eliminatória do Posto Brasil",
    formato: "elim8",
    local: "rua",
    cenario: "posto",
    pontos: 2,
    porque: "Oito carros e três baterias na mesma noite. Prêmio grande para quem aguentar.",
  },
  {
    id: "noite_street",
    nome: "Noite Street no autódromo",
    formato: "pista",
    local: "pista",
    regras: "street",
    pontos: 2,
    porque: "Pista preparada e regra de entrada: boa para quem ainda anda de pneu de rua.",
  },
  {
    id: "indice_secretaria",
    nome: "Prova de índice da secretaria",
    formato: "indice",
    local: "pista",
    pontos: 2,
    porque: "Vale cabeça, não motor: chegue perto do índice sem passar dele.",
  },
  {
    id: "quarto_aberto",
    nome: "Quarto de milha aberto",
    formato: "q402",
    local: "pista",
    pontos: 3,
    porque: "Pista estendida, 402 m. Carro com fôlego em cima ganha aqui.",
  },
  {
    id: "elim_autodromo",
    nome: "Eliminatória de 8 do autódromo",
    formato: "elim8",
    local: "pista",
    minAto: 3,
    minNivel: 2,
    pontos: 3,
    porque: "Chave de oito no autódromo: três vitórias e o maior prêmio da semana.",
  },
  {
    id: "bracket_domingo",
    nome: "Bracket de domingo",
    formato: "bracket",
    local: "pista",
    minAto: 3,
    pontos: 2,
    porque: "Cada um crava o seu tempo. Constância vale mais que potência.",
  },
  {
    id: "copa_aspirado",
    nome: "Copa Aspirado",
    formato: "pista",
    local: "pista",
    regras: "aspirado",
    minAto: 3,
    pontos: 2,
    porque: "Sem turbo: vale comando, cabeçote e acerto fino.",
  },
  {
    id: "turbo_402",
    nome: "Turbo 402",
    formato: "q402",
    local: "pista",
    regras: "turbo",
    minAto: 4,
    minNivel: 3,
    pontos: 3,
    porque: "Só carro soprado, nos 402 m. Turbina grande tem tempo de encher.",
  },
  {
    id: "rolando_madrugada",
    nome: "Rolando na madrugada",
    formato: "rolando",
    local: "rua",
    minAto: 3,
    cenario: "avenida",
    // Asked after the act and the level, and before the cars are looked at. The answer counts at
    // the moment of the draw, so finishing this mission midweek doesn't change offers already
    // made.
    req: (s) => missaoFeita(s, "rm2_tati"),
    pontos: 1,
    porque: "A turma da madrugada larga andando. Reflexo puro, valendo respeito.",
  },
  {
    id: "chave_402",
    nome: "Chave dos 402",
    formato: "elim8",
    local: "pista",
    dist: 402,
    minAto: 5,
    minNivel: 4,
    pontos: 4,
    porque: "Eliminatória de oito nos 402 m. O prêmio mais alto da agenda.",
  },
  {
    id: "copa_interior",
    nome: "Copa do Interior",
    formato: "pista",
    local: "pista",
    minAto: 8,
    minNivel: 4,
    cenario: "interior",
    pontos: 3,
    porque: "A cidade do lado também tem autódromo. Prêmio de estrada e fama fora de Pedra Alta.",
  },
  {
    id: "noite_nitro",
    nome: "Noite do Nitro",
    formato: "pista",
    local: "pista",
    regras: "nitro",
    minAto: 10,
    minNivel: 4,
    cenario: "ronco",
    pontos: 3,
    porque: "Só carro com garrafa: shot, atraso e giro mínimo decidem.",
  },
  {
    id: "desafio_4x4",
    nome: "Desafio 4x4",
    formato: "pista",
    local: "pista",
    regras: "awd",
    minAto: 13,
    minNivel: 4,
    cenario: "chapadao",
    pontos: 3,
    porque: "Só carro de tração integral: quatro rodas puxando desde a largada.",
  },
  {
    id: "serra_402",
    nome: "Serra 402",
    formato: "q402",
    local: "pista",
    minAto: 15,
    minNivel: 5,
    cenario: "serra",
    pontos: 4,
    porque: "Quarto de milha no ar frio da serra: motor anda mais, até detonar.",
  },
  {
    id: "noite_blower",
    nome: "Noite do Blower",
    formato: "rolando",
    local: "rua",
    minAto: 20,
    minNivel: 5,
    cenario: "avenida",
    pontos: 2,
    porque: "A madrugada do assobio: compressor por correia e largada na buzina.",
  },
  {
    id: "noite_tubular",
    nome: "Noite do Tubular",
    formato: "q402",
    local: "pista",
    minAto: 22,
    minNivel: 6,
    cenario: "capital",
    pontos: 4,
    porque: "Chassi tubular e paraquedas duplo: os 402 m dos carros de estrutura.",
  },
  {
    id: "chave_promod",
    nome: "Chave ProMod",
    formato: "elim8",
    local: "pista",
    regras: "promod",
    dist: 402,
    minAto: 23,
    minNivel: 6,
    cenario: "promod",
    pontos: 5,
    porque: "Oito ProMods nos 402 m na mesma noite. O maior prêmio da agenda.",
  },
];
