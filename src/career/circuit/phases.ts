import type { LocalCorrida } from "../../race";

/** Who has to be beaten last: a race of the story, one of its championships, or a driver made up for the phase. */
export type ChefeDaFase = { nome: string } & (
  | { ev: string; missao: string }
  | { camp: string; missao?: string }
  /** `et`: what the driver runs over 201 m, s. */
  | { gerado: true; et: number }
);

interface FaseComum {
  id: string;
  nome: string;
  sub: string;
  dica: string;
  /** What opens the phase besides the one before it; blocks of the story may add to these. */
  minAto?: number;
  missao?: string;
  flag?: string;
}

export interface FaseDeCorrida extends FaseComum {
  tipo?: undefined;
  local: LocalCorrida;
  dist?: 402;
  /** Times of the five rivals over 201 m, from the first to the last, s; so too where the race is longer. */
  faixa: readonly [lenta: number, rapida: number];
  premio: number;
  /** Entry fee. */
  insc: number;
  fama: { rua?: number; pista?: number };
  /** Everybody comes with a turbo or a supercharger. */
  soprados?: true;
  /** Steps of the rival ladder that their cars come from. */
  degraus: readonly [de: number, ate: number];
  /** Their cars come from the best of the story instead. */
  fl?: true;
  chefe: ChefeDaFase;
}

/** The national series, which is not raced here: a podium there counts as this phase's boss. */
export interface FaseDoBrasileiro extends FaseComum {
  tipo: "cba";
}

export type FaseCircuito = FaseDeCorrida | FaseDoBrasileiro;

/** Races of a phase, besides its boss. */
export const CIRC_SLOTS = 5;

export const FASES: FaseCircuito[] = [
  {
    id: "f1",
    nome: "Posto Brasil",
    sub: "Racha de rua nos fins de semana",
    local: "rua",
    faixa: [12.9, 12],
    premio: 500,
    insc: 0,
    fama: { rua: 3 },
    degraus: [0, 2],
    chefe: { nome: "Juninho do Escape", ev: "racha_juninho", missao: "a1_juninho" },
    dica: "Carburador duplo, comando 270 e um bom acerto de gicleur já ganham daqui.",
  },
  {
    id: "f2",
    nome: "Avenida Industrial",
    sub: "Racha à meia-noite entre os galpões",
    local: "rua",
    faixa: [12, 10.6],
    premio: 900,
    insc: 100,
    fama: { rua: 5 },
    degraus: [2, 5],
    chefe: { nome: "Rafa Turbina", ev: "racha_rafa", missao: "a1_rafa" },
    dica: "Uma turbina pequena, drag radial e embreagem reforçada.",
  },
  {
    id: "f3",
    nome: "Copa Street",
    sub: "Autódromo, pista preparada",
    local: "pista",
    faixa: [11.2, 9.8],
    premio: 1400,
    insc: 200,
    fama: { pista: 4 },
    degraus: [3, 6],
    chefe: { nome: "Copa Street", camp: "copa_street", missao: "a2_copa" },
    dica: "Na pista cola o pneu: drag radial e acerto de suspensão rendem muito. Slick não vale na Copa Street.",
  },
  {
    id: "f4",
    nome: "Noite do Turbo",
    sub: "Só carro soprado",
    soprados: true,
    local: "pista",
    faixa: [9.8, 8.5],
    premio: 2200,
    insc: 300,
    fama: { pista: 6 },
    degraus: [5, 8],
    chefe: { nome: "Bia Lambda", ev: "desafio_bia", missao: "a3_bia" },
    dica: "Injeção com módulo: mapa limpo, 2-step e pressão por marcha.",
  },
  {
    id: "f5",
    nome: "Copa Turbo",
    sub: "Três baterias, só turbo",
    local: "pista",
    faixa: [8.7, 7.8],
    premio: 3200,
    insc: 500,
    fama: { pista: 8 },
    degraus: [7, 9],
    chefe: { nome: "Copa Turbo Pedra Alta", camp: "copa_turbo" },
    dica: "Turbina grande pede bico, combustível e intercooler à altura.",
  },
  {
    id: "f6",
    nome: "Festival da Arrancada",
    sub: "A maior noite de Pedra Alta",
    local: "pista",
    faixa: [7.9, 7.1],
    premio: 4500,
    insc: 800,
    fama: { pista: 10 },
    degraus: [8, 10],
    chefe: { nome: "Doutor Valdir", ev: "final_valdir", missao: "a4_final" },
    dica: "Slick, ladder bar no carro de tração traseira, câmbio de competição e Módulo 3.",
  },
  {
    id: "f7",
    nome: "Brasileiro de Arrancada",
    sub: "Etapas oficiais com vistoria",
    tipo: "cba",
    dica: "Escolha a categoria em que seu carro passa na vistoria.",
  },
  {
    id: "f8",
    nome: "Lenda do 201",
    sub: "Força Livre: só os mais rápidos do país",
    local: "pista",
    faixa: [7, 5.5],
    premio: 8000,
    insc: 1500,
    fama: { pista: 15 },
    degraus: [10, 11],
    chefe: { nome: "O Fantasma de Pedra Alta", gerado: true, et: 5.35 },
    dica: "Força Livre: tudo que o regulamento deixar, e muito acerto.",
  },
  {
    id: "f9",
    nome: "Circuito do Interior",
    sub: "Cinco cidades e a final em Pedra Alta",
    local: "pista",
    faixa: [6.4, 5.5],
    premio: 10_000,
    insc: 2000,
    fama: { pista: 16 },
    degraus: [10, 11],
    fl: true,
    minAto: 8,
    chefe: { nome: "Campeão do Interior", gerado: true, et: 5.45 },
    dica: "Pista quente e asfalto de cidade pequena: nitro, gaiola A, paraquedas e Módulo que compensa o calor.",
  },
  {
    id: "f10",
    nome: "Força Livre Nacional",
    sub: "Os campeões de cada região",
    local: "pista",
    faixa: [5.6, 4.9],
    premio: 16_000,
    insc: 3000,
    fama: { pista: 18 },
    degraus: [10, 11],
    fl: true,
    minAto: 14,
    chefe: { nome: "Campeão da Força Livre", gerado: true, et: 4.85 },
    dica: "Turbina grande, bi-turbo ou blower, nitrometano e paraquedas duplo: a faixa 4 de segurança.",
  },
  {
    id: "f11",
    nome: "ProMod",
    sub: "Chassi tubular e carroceria de fibra",
    local: "pista",
    faixa: [4.9, 4.3],
    premio: 25_000,
    insc: 5000,
    fama: { pista: 20 },
    degraus: [10, 11],
    fl: true,
    minAto: 21,
    chefe: { nome: "Rei do ProMod", gerado: true, et: 4.25 },
    dica: "Pacote ProMod, slick largo, 4 links e câmbio de competição que aguente o torque.",
  },
  {
    id: "f12",
    nome: "Super Final Brasil",
    sub: "A noite que fecha o ano, nos 402 m",
    local: "pista",
    dist: 402,
    faixa: [4.4, 3.8],
    premio: 35_000,
    insc: 8000,
    fama: { pista: 25 },
    degraus: [10, 11],
    fl: true,
    minAto: 27,
    chefe: { nome: "Campeão da Super Final", gerado: true, et: 3.75 },
    dica: "Três mil cavalos no rolo, compound e o melhor acerto da sua vida.",
  },
];

export const faseDe = (id: string | null | undefined): FaseCircuito | undefined => FASES.find((f) => f.id === id);
