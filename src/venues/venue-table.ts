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
  festival: autodromo("Festival da Arrancada", { texto: "FESTIVAL DA ARRANCADA", corFaixa: "#e2661f" }),
  brasileiro: autodromo("Brasileiro de Arrancada", {
    texto: "BRASILEIRO DE ARRANCADA",
    corFaixa: "#f2d21b",
    bandeirao: true,
    cores: CORES_DO_BRASIL,
  }),
  lenda: autodromo("Lenda do 201", { texto: "LENDA DO 201", corFaixa: "#7a3aa8", cadeira: "#3a2050" }),
  quarto: autodromo("Quarto de Milha de Pedra Alta", { texto: "QUARTO DE MILHA 402 M", corFaixa: "#39b8c8" }),
  brasa: autodromo("Autódromo de Ribeirão Brasa", { texto: "RIBEIRAO BRASA", corFaixa: "#d8481c" }),
  ronco: autodromo("Autódromo do Vale do Ronco", {
    texto: "VALE DO RONCO",
    corFaixa: "#3a8a3a",
    cadeira: "#20402a",
  }),
  faisca: autodromo("Autódromo de Vila Faísca", { texto: "VILA FAISCA", corFaixa: "#e0b02a" }),
  chapadao: autodromo("Autódromo do Chapadão", { texto: "CHAPADAO DO VENTO", corFaixa: "#b8742a" }),
  interior: autodromo("Final do Circuito do Interior", {
    texto: "CIRCUITO DO INTERIOR",
    corFaixa: "#2f8a55",
    bandeirao: true,
    cores: CORES_DO_INTERIOR,
  }),
  serra: autodromo("Autódromo de Serra Fria", {
    texto: "SERRA FRIA",
    corFaixa: "#5a8ac8",
    cadeira: "#24345a",
    fundo: "frio",
  }),
  porto: autodromo("Pista do Porto Maresia", { texto: "PORTO MARESIA 402 M", corFaixa: "#2aa0a8", fundo: "mar" }),
  capital: autodromo("Autódromo da Capital", {
    texto: "AUTODROMO DA CAPITAL",
    corFaixa: "#24345a",
    cadeira: "#1a2440",
  }),
  promod: autodromo("Desafio ProMod", { texto: "DESAFIO PROMOD", corFaixa: "#c8201a", cadeira: "#3a1a1a" }),
  superfinal: autodromo("Super Final Brasil", {
    texto: "SUPER FINAL BRASIL",
    corFaixa: "#f2d21b",
    bandeirao: true,
    cores: CORES_DO_BRASIL,
  }),
};
