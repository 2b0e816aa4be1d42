import type { Lugar } from "../../shell";
import { ganchos, S } from "../../core";
import { entrarLivre } from "../../race";
import { diaDeEncontro, estadoPatio, irAoPatio } from "../meet";

/** What the map shows besides: windows and outings. */
export type ChaveNoMapa = Exclude<Lugar, "mapa"> | "concessionaria" | "pecafacil" | "avenida" | "clube" | "patio";

/** x, y, width, height. */
export type Caixa = readonly [x: number, y: number, w: number, h: number];

/** Where a step is done, as its card says it. */
export const ONDE: Readonly<Partial<Record<Lugar, string>>> = {
  garagem: "na garagem",
  oficina: "na Pistarra do Vorara",
  autodromo: "no Autódromo",
  rua: "no Posto Brasil",
  desmanche: "no Desmanche",
};

/** Height of the sign that hangs under a place on the map. */
export const ALTURA_ROTULO = 16;

/** The street racers at the fuel station: feet x and line, scale as everywhere, and the box to press. */
export const POSTO_GALERA = { x: [388, 430, 472], chao: 268, box: [364, 158, 132, 112] as Caixa } as const;

/** A place on the map. Without `janela` and `fn` it is travelled to. */
export interface LugarNoMapa {
  nome: string;
  /** Anchor of the label. */
  x: number;
  y: number;
  box: Caixa;
  cor: string;
  readonly desc: string;
  /** The window that it opens. */
  janela?: string;
  fn?: () => void;
  /** The label opens downwards: above is the place's name. */
  tagBaixo?: boolean;
}

/** In the order in which the map lists them. x on the 640 px stage, y on the screen. */
export const LUGARES: Readonly<Record<ChaveNoMapa, LugarNoMapa>> = {
  garagem: {
    nome: "Garagem",
    x: 100,
    y: 304,
    box: [70, 282, 62, 40],
    cor: "#e2661f",
    desc: "Sua garagem: carro, loja, desafios",
  },
  oficina: {
    nome: "Pistarra do Vorara",
    x: 258,
    y: 176,
    box: [228, 150, 70, 42],
    cor: "#e0b02a",
    desc: "Dinamômetro, acerto e serviços de bancada",
  },
  autodromo: {
    nome: "Autódromo",
    x: 548,
    y: 62,
    box: [456, 18, 184, 92],
    cor: "#3aa3b8",
    desc: "Treino, campeonatos e provas",
  },
  rua: {
    nome: "Posto Brasil",
    x: 343,
    y: 217,
    box: [308, 198, 70, 38],
    cor: "#1f8a3a",
    desc: "Rachas de rua na Av. Industrial",
  },
  desmanche: {
    nome: "Desmanche",
    x: 548,
    y: 190,
    box: [506, 162, 84, 46],
    cor: "#8a8270",
    desc: "Peças, motores e carros usados",
  },
  concessionaria: {
    nome: "Concessionária",
    x: 337,
    y: 304,
    box: [302, 284, 72, 40],
    cor: "#3f86e8",
    desc: "Carros revisados de fábrica",
    janela: "concessionaria",
  },
  pecafacil: {
    nome: "Peça Fácil",
    x: 236,
    y: 304,
    box: [206, 290, 60, 34],
    cor: "#c94a0d",
    desc: "A loja de peças da Internet",
    janela: "internet",
  },
  avenida: {
    nome: "Av. Industrial",
    x: 238,
    y: 261,
    box: [186, 248, 104, 26],
    cor: "#e0b02a",
    desc: "Dar uma volta: modo livre, sem corrida",
    fn: () => entrarLivre(),
  },
  clube: {
    nome: "Clube 201 (modo online)",
    x: 334,
    y: 58,
    box: [296, 38, 76, 40],
    cor: "#3f86e8",
    desc: "Online: salas, ranking, campeonatos e equipes",
    fn: () => ganchos.irAoClube?.(),
    tagBaixo: true,
  },
  patio: {
    nome: "Pátio",
    x: 405,
    y: 218,
    box: [384, 200, 42, 36],
    cor: "#b8792a",
    get desc() {
      return diaDeEncontro(S.dia) && !estadoPatio().fim
        ? "Hoje tem encontro: capô aberto e o carro da noite"
        : "Pátio do Posto Brasil: encontro de carros";
    },
    fn: () => irAoPatio(),
  },
};
