const CAMBIOS = [
  "original do carro",
  "de 6 marchas do Kensei",
  "automático de 6 marchas do Varsa",
  "automático de 8 marchas da Jaguatirica",
  "forjado de engate reto",
  "forjado de engate reto de 6 marchas",
  "Estilingue de 2 marchas",
];

/** A gearbox inside a sentence carries its remark along; in a list it stands without its first word. */
const NA_FRASE = CAMBIOS.map((nome) => {
  if (nome.startsWith("forjado")) return `câmbio ${nome} (dog box)`;
  return `câmbio ${nome}${nome.startsWith("Estilingue") ? " (planetário de arrancada)" : ""}`;
});

const CLIMAS = { Dia: ["frio", "ameno"], Noite: ["fria", "amena"] };

/** Texts that no source holds in one piece, or that look like names of the code, by the room that shows them. */
export const COMPOSTOS: Readonly<Record<string, readonly string[]>> = {
  sim: Object.entries(CLIMAS).flatMap(([quando, como]) =>
    [...como, "de calor", "de garoa", "de chuva forte"].map((c) => `${quando} ${c}`),
  ),
  characters: ["ele", "ela"],
  city: ["livre"],
  dyno: [
    "MAPA PRINCIPAL",
    "CORREÇÃO POR ROTAÇÃO",
    "PONTO POR ROTAÇÃO",
    "ATRASO POR PRESSÃO",
    "CORREÇÃO POR MARCHA",
    "PRESSÃO ALVO POR MARCHA",
    "COMPENSAÇÃO PELA TEMPERATURA DO AR",
    "agora",
    "liberado",
    "desligado",
  ],
  events: ["1ª etapa", "2ª etapa", "3ª etapa", "4ª etapa"],
  lessons: ["e", "ou", "aperte", "(esquerda)", "(direita)", "Entrega normal chega amanhã"],
  menus: ["(atual)"],
  powertrain: [...CAMBIOS, ...NA_FRASE, "com o kit de adaptação ({0}); o {1} foi para o estoque"],
  race: ["embreagem", "acelerador", "pedal", "freio", "reduz", "paraquedas"],
  story_content: ["Prólogo"],
  workshop: [
    "{0} cil. {1}",
    "o {0} foi para o estoque",
    "grafite",
    "bege",
    "escondidas",
    "branco",
    "preto",
    "vermelho",
    "laranja",
    "amarelo",
    "verde",
    "azul",
  ],
  art: ["azul claro", "roxo", "rosa", "prata", "dourado"],
};
