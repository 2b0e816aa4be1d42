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
  menus: ["(atual)"],
  race: ["embreagem", "acelerador", "pedal", "freio", "reduz", "paraquedas"],
  story_content: ["Prólogo"],
  workshop: ["grafite", "bege", "escondidas", "branco", "preto", "vermelho", "laranja", "amarelo", "verde", "azul"],
  art: ["azul claro", "roxo", "rosa", "prata", "dourado"],
};
