/*
 * Holds one record per venue id: a name, a few sky settings and a monta function that fills a
 * scenery record when it is called. The two street rows call builders of their own, while the
 * track rows all go through cenarioDePista and one shared builder, so that tracks differ in data
 * alone. The Festa object of a row travels through the closure into montaAutodromo, which picks
 * the landscape, stands, tent, bunting and boards from it. The table is built once, when the
 * module loads, but a track is drawn only when its monta is called and the result is run through.
 */
import type { Cenario, Festa } from "./scenery-records";
import { montaAvenida, montaPosto } from "./street/street-venues";
import { montaAutodromo } from "./track/track-venue";

/** A row of this table for a track; championships and stories make theirs with it too. */
export const cenarioDePista = (
  nome: string,
  festa: Festa | null = null,
  ar?: Cenario["ar"],
  astro?: number,
): Cenario => ({
  nome,
  ar,
  astro,
  // Calling this only creates a generator; no layer is pushed until somebody runs it through. With
  // null the builder draws the plain strip: hills, no bunting and no event board. An object is
  // kept by the closure and also stored in C.festa, so one object serves each visit to the venue
  // and must not be changed while drawing. Leaving varal out still hangs bunting, as the builder
  // tests for false, and a fundo that PAISAGENS lacks falls back to the hills without an error.
  // The length of texto feeds the seeds: "SERRA FRIA" has 10 characters, so its clouds use 7 + 10
  // = 17 and its paddock 46 + 17 = 63.
  monta: (C, Pal) => montaAutodromo(C, Pal, festa),
});

/**
 * Shared by brasileiro and superfinal, so a change here repaints both events: the stripe on the
 * wall, the bunting and the list of colours below, and for superfinal the roof too. These
 * constants must stand above the table, since its rows read them while the module loads.
 */
const AMARELO = "#f2d21b";
/**
 * Roof colour of brasileiro besides its place in both buntings; superfinal has a yellow roof
 * instead.
 */
const VERDE = "#1f8a3a";
/**
 * Used in the bunting and in the list below, not as a stripe or a roof.
 */
const AZUL = "#2050c0";

/**
 * Repeated entries carry weight: yellow and green stand twice among the eight, the other four
 * once, so an even draw gives yellow 2 times in 8. Two venues hold this same array, so sorting or
 * editing it in place at one would change the other.
 */
const CORES_DO_BRASIL = [AMARELO, VERDE, AZUL, AMARELO, VERDE, "#e8e8e8", "#c8201a", "#1a1a1e"];
/**
 * Eight entries again, with the light grey three times, green and orange twice and the near black
 * once. The green equals the corFaixa of interior, the one row that uses this list, so change both
 * together.
 */
const CORES_DO_INTERIOR = ["#2f8a55", "#e8e8e8", "#e2661f", "#2f8a55", "#e8e8e8", "#e2661f", "#1a1a1e", "#e8e8e8"];

/** Every venue by its id. Championships and stories add theirs. */
export const CENARIOS: Record<string, Cenario> = {
  posto: { rua: true, nome: "Posto Brasil", astro: -155, monta: (C, Pal) => montaPosto(C, Pal) },
  avenida: { rua: true, nome: "Avenida Industrial", astro: -45, monta: (C, Pal) => montaAvenida(C, Pal) },
  pista: cenarioDePista("Autódromo", null, undefined, 8),

  festival: cenarioDePista(
    "Festival da Arrancada",
    {
      texto: "FESTIVAL DA ARRANCADA",
      corFaixa: "#e2661f",
      fundo: "feira",
      setores: [
        [8, 250],
        [640, 1000],
      ],
      cobertura: "lona",
      corTeto: "#e2661f",
    },
    { anoitecer: "#ff7ab0", noite: "#5a2a78" },
  ),

  brasileiro: cenarioDePista("Brasileiro de Arrancada", {
    texto: "BRASILEIRO DE ARRANCADA",
    corFaixa: AMARELO,
    bandeirao: true,
    cores: CORES_DO_BRASIL,
    fundo: "esplanada",
    setores: [
      [8, 280],
      [660, 1000],
    ],
    corTeto: VERDE,
    varal: [VERDE, AMARELO, AZUL],
  }),

  lenda: cenarioDePista(
    "Lenda do 201",
    {
      texto: "LENDA DO 201",
      corFaixa: "#7a3aa8",
      cadeira: "#3a2050",
      semTenda: true,
      fundo: "aerodromo",
      patio: "velho",
      setores: [
        [8, 200],
        [700, 980],
      ],
      cobertura: "arcos",
      corTeto: "#8a80a0",
      varal: false,
    },
    { dia: "#c8b4e0", anoitecer: "#a850c8", noite: "#5a2488" },
  ),

  quarto: cenarioDePista(
    "Quarto de Milha de Pedra Alta",
    {
      texto: "QUARTO DE MILHA 402 M",
      corFaixa: "#39b8c8",
      fundo: "pedra",
      setores: [[600, 1010]],
      espelho: true,
      cobertura: "arcos",
      varal: false,
    },
    { anoitecer: "#ffa070" },
  ),

  brasa: cenarioDePista(
    "Autódromo de Ribeirão Brasa",
    {
      texto: "RIBEIRAO BRASA",
      corFaixa: "#d8481c",
      fundo: "canavial",
      patio: "terra",
      setores: [
        [8, 260],
        [640, 980],
      ],
      cobertura: "zinco",
      degrau: "#a87a4a",
      varal: false,
    },
    { dia: "#ffdca0", anoitecer: "#ff7428", noite: "#7a2c18" },
    -100,
  ),

  ronco: cenarioDePista(
    "Autódromo do Vale do Ronco",
    {
      texto: "VALE DO RONCO",
      corFaixa: "#3a8a3a",
      cadeira: "#20402a",
      fundo: "vale",
      patio: "grama",
      setores: [[590, 1000]],
      espelho: true,
      alta: false,
      cobertura: "aberta",
      degrau: "#5a8a44",
      varal: false,
    },
    { dia: "#c4ecd4", anoitecer: "#d89a68", noite: "#1c4a4c" },
  ),

  faisca: cenarioDePista(
    "Autódromo de Vila Faísca",
    {
      texto: "VILA FAISCA",
      corFaixa: "#e0b02a",
      semTenda: true,
      fundo: "represa",
      patio: "asfalto",
      setores: [
        [8, 220],
        [700, 1000],
      ],
      corTeto: "#e0b02a",
      varal: false,
    },
    { dia: "#ccd8e8", anoitecer: "#7a68d0", noite: "#24408c" },
  ),

  chapadao: cenarioDePista(
    "Autódromo do Chapadão",
    {
      texto: "CHAPADAO DO VENTO",
      corFaixa: "#b8742a",
      fundo: "chapada",
      patio: "terra",
      setores: [
        [8, 250],
        [660, 900],
      ],
      alta: false,
      cobertura: "aberta",
      degrau: "#c0804a",
      varal: false,
    },
    { dia: "#ffeccc", anoitecer: "#ff9048", noite: "#402858" },
  ),

  interior: cenarioDePista(
    "Final do Circuito do Interior",
    {
      texto: "CIRCUITO DO INTERIOR",
      corFaixa: "#2f8a55",
      bandeirao: true,
      cores: CORES_DO_INTERIOR,
      fundo: "roca",
      patio: "grama",
      setores: [[620, 1010]],
      espelho: true,
      cobertura: "zinco",
      corTeto: "#b8603c",
      degrau: "#a87a4a",
    },
    { dia: "#e0f0d0", anoitecer: "#ffb458" },
  ),

  serra: cenarioDePista(
    "Autódromo de Serra Fria",
    {
      texto: "SERRA FRIA",
      corFaixa: "#5a8ac8",
      cadeira: "#24345a",
      semTenda: true,
      fundo: "frio",
      patio: "neve",
      setores: [
        [8, 230],
        [700, 920],
      ],
      alta: false,
      cobertura: "zinco",
      corTeto: "#5a6a80",
      varal: false,
    },
    { dia: "#e8eef6", anoitecer: "#c8a0c8", noite: "#34508c" },
  ),

  porto: cenarioDePista(
    "Pista do Porto Maresia",
    {
      texto: "PORTO MARESIA 402 M",
      corFaixa: "#2aa0a8",
      fundo: "mar",
      patio: "areia",
      setores: [[610, 1010]],
      espelho: true,
      cobertura: "lona",
      corTeto: "#2aa0a8",
      varal: false,
    },
    { dia: "#b0f0e8", anoitecer: "#ff8c78", noite: "#144c6c" },
    -60,
  ),

  capital: cenarioDePista(
    "Autódromo da Capital",
    {
      texto: "AUTODROMO DA CAPITAL",
      corFaixa: "#24345a",
      corTexto: "#f2f0e8",
      cadeira: "#1a2440",
      semTenda: true,
      fundo: "metropole",
      patio: "ladrilho",
      setores: [
        [8, 260],
        [660, 1000],
      ],
      cobertura: "arcos",
      corTeto: "#c8ccd8",
      varal: false,
    },
    { dia: "#f0e4dc", anoitecer: "#d87858", noite: "#7a4458" },
  ),

  promod: cenarioDePista(
    "Desafio ProMod",
    {
      texto: "DESAFIO PROMOD",
      corFaixa: "#c8201a",
      cadeira: "#3a1a1a",
      fundo: "refinaria",
      patio: "asfalto",
      setores: [
        [8, 250],
        [640, 1000],
      ],
      corTeto: "#c8201a",
      varal: false,
    },
    { dia: "#f0dcc0", anoitecer: "#e85028", noite: "#702018" },
  ),

  superfinal: cenarioDePista(
    "Super Final Brasil",
    {
      texto: "SUPER FINAL BRASIL",
      corFaixa: AMARELO,
      bandeirao: true,
      cores: CORES_DO_BRASIL,
      fundo: "arena",
      patio: "calcadao",
      setores: [[640, 1010]],
      espelho: true,
      cobertura: "lona",
      corTeto: AMARELO,
      varal: [VERDE, AMARELO, AZUL, "#f2f0e8"],
    },
    { dia: "#a8e4ff", anoitecer: "#ff6890", noite: "#38308c" },
    -60,
  ),
};
