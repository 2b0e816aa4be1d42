import type { Cenario, Festa } from "./scenery-records";
import { montaAvenida, montaPosto } from "./street-venues";
import { montaAutodromo } from "./track-venue";

const autodromo = (nome: string, festa: Festa | null = null): Cenario => ({
  nome,
  monta: (C, Pal) => montaAutodromo(C, Pal, festa),
});

const CORES_DO_BRASIL = ["#f2d21b", "#1f8a3a", "#2050c0", "#f2d21b", "#1f8a3a", "#e8e8e8", "#c8201a", "#1a1a1e"];
const CORES_DO_INTERIOR = ["#2f8a55", "#e8e8e8", "#e2661f", "#2f8a55", "#e8e8e8", "#e2661f", "#1a1a1e", "#e8e8e8"];

/** Every venue by its id. Championships and stories add theirs. */
export const CENARIOS: Record<string, Cenario> = {
  posto: { rua: true, nome: "Posto Brasil", monta: montaPosto },
  avenida: { rua: true, nome: "Avenida Industrial", monta: montaAvenida },
  pista: autodromo("Autódromo"),
  festival: autodromo("Festival da Arrancada", {
    texto: "FESTIVAL DA ARRANCADA",
    corFaixa: "#e2661f",
    fundo: "feira",
    setores: [
      [8, 250],
      [640, 1000],
    ],
    cobertura: "lona",
    corTeto: "#e2661f",
  }),
  brasileiro: autodromo("Brasileiro de Arrancada", {
    texto: "BRASILEIRO DE ARRANCADA",
    corFaixa: "#f2d21b",
    bandeirao: true,
    cores: CORES_DO_BRASIL,
    fundo: "esplanada",
    setores: [
      [8, 300],
      [660, 1000],
    ],
    corTeto: "#1f8a3a",
    varal: ["#1f8a3a", "#f2d21b", "#2050c0"],
  }),
  lenda: autodromo("Lenda do 201", {
    texto: "LENDA DO 201",
    corFaixa: "#7a3aa8",
    cadeira: "#3a2050",
    fundo: "aerodromo",
    setores: [
      [8, 200],
      [700, 980],
    ],
    cobertura: "arcos",
    corTeto: "#8a80a0",
    varal: false,
  }),
  quarto: autodromo("Quarto de Milha de Pedra Alta", {
    texto: "QUARTO DE MILHA 402 M",
    corFaixa: "#39b8c8",
    fundo: "pedra",
    setores: [
      [8, 210],
      [680, 1000],
    ],
    cobertura: "arcos",
    varal: false,
  }),
  brasa: autodromo("Autódromo de Ribeirão Brasa", {
    texto: "RIBEIRAO BRASA",
    corFaixa: "#d8481c",
    fundo: "canavial",
    setores: [
      [8, 260],
      [640, 980],
    ],
    cobertura: "zinco",
    degrau: "#a87a4a",
    varal: false,
  }),
  ronco: autodromo("Autódromo do Vale do Ronco", {
    texto: "VALE DO RONCO",
    corFaixa: "#3a8a3a",
    cadeira: "#20402a",
    fundo: "vale",
    setores: [
      [8, 230],
      [690, 1000],
    ],
    cobertura: "aberta",
    degrau: "#5a8a44",
    varal: false,
  }),
  faisca: autodromo("Autódromo de Vila Faísca", {
    texto: "VILA FAISCA",
    corFaixa: "#e0b02a",
    fundo: "represa",
    setores: [
      [8, 220],
      [700, 1000],
    ],
    cobertura: "reta",
    corTeto: "#e0b02a",
    varal: false,
  }),
  chapadao: autodromo("Autódromo do Chapadão", {
    texto: "CHAPADAO DO VENTO",
    corFaixa: "#b8742a",
    fundo: "chapada",
    setores: [
      [8, 240],
      [650, 980],
    ],
    cobertura: "aberta",
    degrau: "#c0804a",
    varal: false,
  }),
  interior: autodromo("Final do Circuito do Interior", {
    texto: "CIRCUITO DO INTERIOR",
    corFaixa: "#2f8a55",
    bandeirao: true,
    cores: CORES_DO_INTERIOR,
    fundo: "roca",
    setores: [
      [8, 230],
      [740, 1000],
    ],
    cobertura: "zinco",
    degrau: "#a87a4a",
    corTeto: "#b8603c",
  }),
  serra: autodromo("Autódromo de Serra Fria", {
    texto: "SERRA FRIA",
    corFaixa: "#5a8ac8",
    cadeira: "#24345a",
    fundo: "frio",
    setores: [
      [8, 220],
      [720, 1000],
    ],
    cobertura: "zinco",
    corTeto: "#5a6a80",
    varal: false,
  }),
  porto: autodromo("Pista do Porto Maresia", {
    texto: "PORTO MARESIA 402 M",
    corFaixa: "#2aa0a8",
    fundo: "mar",
    setores: [
      [8, 190],
      [640, 980],
    ],
    cobertura: "lona",
    corTeto: "#2aa0a8",
    varal: false,
  }),
  capital: autodromo("Autódromo da Capital", {
    texto: "AUTODROMO DA CAPITAL",
    corFaixa: "#24345a",
    cadeira: "#1a2440",
    fundo: "metropole",
    setores: [
      [8, 260],
      [660, 1000],
    ],
    cobertura: "arcos",
    corTeto: "#c8ccd8",
    varal: false,
  }),
  promod: autodromo("Desafio ProMod", {
    texto: "DESAFIO PROMOD",
    corFaixa: "#c8201a",
    cadeira: "#3a1a1a",
    fundo: "refinaria",
    setores: [
      [8, 250],
      [640, 1000],
    ],
    cobertura: "reta",
    corTeto: "#c8201a",
    varal: false,
  }),
  superfinal: autodromo("Super Final Brasil", {
    texto: "SUPER FINAL BRASIL",
    corFaixa: "#f2d21b",
    bandeirao: true,
    cores: CORES_DO_BRASIL,
    fundo: "arena",
    setores: [
      [8, 210],
      [700, 1000],
    ],
    cobertura: "lona",
    corTeto: "#f2d21b",
    varal: ["#1f8a3a", "#f2d21b", "#2050c0", "#f2f0e8"],
  }),
};
