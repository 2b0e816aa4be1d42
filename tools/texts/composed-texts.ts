import { PARTS } from "../../src/catalogue";
import { FUEL } from "../../src/sim";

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

/** What happens to a part, in the gender and number of its name. */
const INSTALADOS = ["instalado", "instalada", "instalados", "instaladas"].flatMap((posta) => [
  `{0} ${posta}`,
  `{0} ${posta}: o módulo gerou um mapa base.`,
  `{0} ${posta}. O módulo recalculou o mapa e manteve o seu ajuste fino.`,
  `{0} ${posta}. Gicleur {1} e ponto {2}° acertados para a peça nova.`,
]);

/** What a pump or injectors feed, on each fuel. */
const NO_COMBUSTIVEL = Object.values(FUEL).flatMap(({ nome }) => {
  const onde = `${nome === "gasolina" ? "na" : "no"} ${nome}`;
  return [onde, `≈ {0} cv ${onde}`, `≈ {0} cv ${onde}.`];
});

/** Two turbines, beside each other or in a row. */
const DUAS_TURBINAS = [
  "carburado (mufla)",
  "injetado, plenum",
  "injetado, coletor por cima da tampa",
  "com injeção direta",
].flatMap((como) => [`bi-turbo ${como}`, `compound ${como}`]);

/** Dates come from the browser: "sáb., 02/01, 17:00". */
const DIAS = ["dom.", "seg.", "ter.", "qua.", "qui.", "sex.", "sáb."].map((dia) => `${dia}, {0}`);

/** Texts that no source holds in one piece, or that look like names of the code, by the room that shows them. */
export const COMPOSTOS: Readonly<Record<string, readonly string[]>> = {
  sim: Object.entries(CLIMAS).flatMap(([quando, como]) =>
    [...como, "de calor", "de garoa", "de chuva forte"].map((c) => `${quando} ${c}`),
  ),
  characters: ["ele", "ela", "da {0}", "do {0}"],
  city: ["livre"],
  career: ["playboy", "patricinha"],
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
    "{0}% de combustível",
    "comb. {0}",
    "detona {0}",
    "o motor detona {0}",
    "{0}, mola {1} bar",
    "desligado",
    // The ECU's page of a gear.
    "Marcha {0}ª",
  ],
  events: ["Super Final", "1ª etapa", "2ª etapa", "3ª etapa", "4ª etapa"],
  lessons: [
    // The guide leaves out what comes with a pump.
    ...PARTS["bomba"].map(({ nome }) => nome.split(" + ")[0]),
    "e",
    "ou",
    "aperte",
    "(esquerda)",
    "(direita)",
    "Entrega normal chega amanhã",
  ],
  catalogue: ["{0} cil.", "{0} a ar"],
  menus: ["(atual)"],
  // The server names its championships.
  online: ["Juízo Final Online", ...DIAS],
  multiplayer: ["dono", "correndo", "assistindo"],
  powertrain: [...CAMBIOS, ...NA_FRASE, "com o kit de adaptação ({0}); o {1} foi para o estoque"],
  race: [
    "Vistoria de segurança: {0} falta {1}. {2}",
    "Vistoria de segurança: {0} faltam {1}. {2}",
    "Para {0} s falta {1}. Vale no treino e na rua; em evento desclassifica{2}.",
    "Para {0} s faltam {1}. Vale no treino e na rua; em evento desclassifica{2}.",
    "embreagem",
    "acelerador",
    "pedal",
    "freio",
    "reduz",
    "paraquedas",
  ],
  story_content: ["Prólogo"],
  story: ["o nível {0}", "o sublíder", "o líder", "melhor de três", "Venceu por {0} s", "Perdeu por {0} s"],
  workshop: [
    ...NO_COMBUSTIVEL,
    "carroceria do funny car",
    ...INSTALADOS,
    ...DUAS_TURBINAS,
    "carburado",
    "injetado",
    "incompleto",
    "quebra",
    "REVANCHE",
    "{0} cil. {1}",
    "em V a 90°",
    "contrapostos",
    "o {0} foi para o estoque",
    "grafite",
    "bronze",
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
