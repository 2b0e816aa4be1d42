/** Colours of wraps, for paint and lettering. */
export const CORES_PLOT = {
  branco: "#f2f0e8",
  preto: "#16151c",
  vermelho: "#c8201a",
  laranja: "#ff8c00",
  amarelo: "#ffd200",
  verde: "#2f8a55",
  azul: "#1f60c8",
  azul_claro: "#4ab8ff",
  roxo: "#7a3aa8",
  rosa: "#e04a8a",
  prata: "#b8bec8",
  dourado: "#d6a72e",
} as const;

/** Every kind of layer but the whole classic pattern. The compact form counts them in this order. */
export const TIPOS_PLOT = [
  "faixa",
  "faixa2",
  "chama",
  "quadriculado",
  "degrade",
  "forma",
  "numero",
  "texto",
  "logo",
] as const;

export const NOME_TIPO_PLOT = {
  faixa: "Faixa reta",
  faixa2: "Faixa dupla",
  chama: "Chama",
  quadriculado: "Quadriculado",
  degrade: "Degradê",
  forma: "Forma",
  numero: "Número",
  texto: "Texto",
  logo: "Patrocinador",
  classico: "Plotagem clássica",
} as const;

export const FORMAS_PLOT = { circulo: "Círculo", estrela: "Estrela", raio: "Raio", triangulo: "Triângulo" } as const;

export const ESTILOS_NUM_PLOT = { livre: "Contorno", disco: "Disco", painel: "Painel" } as const;

/** Near side, which races show, and far side, where the driver sits. */
export const LADOS_PLOT = { ambos: "Os dois lados", ca: "Lado de cá", la: "Lado de lá" } as const;

/** The classic patterns; a car's number picks one by this order. */
export const MODELOS_PLOT = {
  faixas: "Faixas",
  chamas: "Chamas",
  numeros: "Números",
  degrade: "Degradê",
  quadriculado: "Quadriculado",
} as const;

/** Classic patterns that have a direction. */
export const PLOT_ESPELHA: readonly ModeloPlot[] = ["chamas", "degrade", "quadriculado"];

/** Place in sprite pixels, size in %, rotation in degrees. */
export const PLOT_LIM = { x: [-420, 420], y: [-80, 300], s: [25, 300], r: [-180, 180] } as const;

export const PLOT_MAX = 8;
export const PLOT_SLOTS = 6;
export const PLOT_TXT_MAX = 12;

export type CorPlot = keyof typeof CORES_PLOT;
export type TipoPlot = (typeof TIPOS_PLOT)[number];
export type FormaPlot = keyof typeof FORMAS_PLOT;
export type EstiloNumPlot = keyof typeof ESTILOS_NUM_PLOT;
export type LadoPlot = keyof typeof LADOS_PLOT;
export type ModeloPlot = keyof typeof MODELOS_PLOT;
