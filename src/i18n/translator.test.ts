/*
 * Checks the translator through small tables written in place, and the three matchers it draws on
 * against regular expressions. The language in force is shared by every case: one call makes a
 * dictionary current, and the lookups after it answer from there until the next one. Most cases
 * therefore teach a table first and then compare whole lists of results. The last two tests feed
 * random and very repetitive texts, to hold the matchers to the result of lazy groups and the
 * lookup to a time limit.
 */
import { afterEach, expect, test } from "vitest";
import { Dicionario, type Tabela } from "./dictionary";
import { casaFala, casaMolde, casaMoldeDoFim, type Parte } from "./matching";
import { enumera, fala, frase, refaz, tr } from "./translator";

/**
 * Replaces the dictionary in force rather than adding to it, so entries from an earlier call no
 * longer count. The table needs no fetch, which keeps the cases synchronous.
 */
const ensina = (tabela: Tabela, codigo: "en" | "es" = "en"): void => fala(codigo, new Dicionario(codigo, tabela));

// The language outlives a test, so without this the next one would start with the last table still
// in force.
afterEach(() => fala("pt", null));

// Each row is a title for the %s, a table, and pairs of text and expected result. A pair with
// equal sides is a claim too: "garagem" alone must stay, though after "Xis: " the same small
// letter finds "Garagem" and gives "garage".
test.each<[string, Tabela, [string, string][]]>([
  [
    "pieces between separators",
    { Garagem: "Garage", "Dia {0}": "Day {0}" },
    [
      ["Dia 3 · Garagem", "Day 3 · Garage"],
      ["Dia 3\nGaragem · nada", "Day 3\nGarage · nada"],
      ["Xis: garagem", "Xis: garage"],
      ["garagem", "garagem"],
      ["  Garagem\n", "  Garage\n"],
      ["Dia Garagem", "Day Garage"],
      ["Dia 1 · 2", "Day 1 · 2"],
    ],
  ],
  [
    "templates: the most fixed text first, neighbours share, the value's own order",
    {
      "Carro {0}": "Car {0}",
      "Carro de {0} e {1}": "{1}'s and {0}'s car",
      "{0} instalado{1}{2}.": "{0} fitted{1}{2}.",
      "com o kit": "with the kit",
      "{0} cv": "{0} hp",
    },
    [
      ["Carro de Ana e Bia", "Bia's and Ana's car"],
      ["Carro novo", "Car novo"],
      ["Turbo instalado com o kit.", "Turbo fitted with the kit."],
      ["90 cv", "90 cv"],
    ],
  ],
  [
    "lines: the text's own word decides, names stay",
    {
      "Oi, {campeão|campeã} {apelido}!": "Hi, {champ|champion} {apelido}!",
      "{o piloto|o piloto} {nome:fernao} anda": "{a|b} {nome:fernao} runs",
      "Perua 3ª geração": "Wagon 3rd gen",
    },
    [
      ["Oi, campeã Zé da Silva!", "Hi, champion Zé da Silva!"],
      ["Oi, campeão !", "Hi, champ !"],
      ["Oi, {campeão|campeã} {apelido}!", "Hi, {champ|champion} {apelido}!"],
      ["o piloto Fernão anda", "a Fernão runs"],
      ["o piloto Perua 3ª geração anda", "a Wagon 3rd gen runs"],
    ],
  ],
  [
    "sentences behind each other, and remarks",
    {
      "Vale cabeça: não motor.": "Brains: not engine.",
      "Rival mais lento.": "Slower rival.",
      "{0} cil. {1}": "{0}-cyl. {1}",
      "4 cil.": "4 cylinders",
      Vermelho: "Red",
      "Perua 3ª geração 1.8": "Wagon 3rd gen 1.8",
    },
    [
      ["Vale cabeça: não motor. Rival mais lento.", "Brains: not engine. Slower rival."],
      ["Rival mais lento. Sei lá.", "Slower rival. Sei lá."],
      ["4 cil. em linha", "4-cyl. em linha"],
      ["Vermelho (R$ 400)", "Red (R$ 400)"],
      ["Vermelho 10/40", "Red 10/40"],
      ["2× Vermelho R$ 90", "2× Red R$ 90"],
      ["Perua 3ª geração 1.8 2002", "Wagon 3rd gen 1.8 2002"],
    ],
  ],
  [
    "a template never takes in half a quotation, nor where pieces with entries of their own meet",
    {
      "{0}. {1}Quer {2} cv.": "{0}. {1}Wants {2} cv.",
      "Sintoma: “{0}”": "Symptom: “{0}”",
      "Tosse em cima. Ferve.": "Coughs up top. Boils.",
      "{0} a troca.": "{0} the shift.",
      Marrento: "Cocky",
      "Erra a troca.": "Misses shifts.",
      "Serviço: {0}": "Job: {0}",
      "Troca{0}.": "Shifts{0}.",
      ", sem tirar o pé. Pede módulo": ", flat out. Wants an ECU",
      "Falta {0} ({1}).": "Missing: {0} ({1}).",
      "Biela (6 cil.)": "Rod (6 cyl.)",
      "Gire no cofre": "Turn it",
      "🏆 Ganhou: {0} (+{1})": "🏆 Won: {0} (+{1})",
      Serviço: "Service",
    },
    [
      [
        "Cometa 1.6. Sintoma: “Tosse em cima. Ferve.” Quer 80 cv.",
        "Cometa 1.6. Symptom: “Coughs up top. Boils.” Wants 80 cv.",
      ],
      ["Marrento: Erra a troca.", "Cocky: Misses shifts."],
      ["Serviço: marrento", "Job: cocky"],
      ["· Serviço: Ana", "· Job: Ana"],
      ["⚠ Serviço: Ana", "⚠ Job: Ana"],
      ["🏆 Ganhou: Marrento (+5)", "🏆 Won: Cocky (+5)"],
      ["Troca, sem tirar o pé. Pede módulo.", "Shifts, flat out. Wants an ECU."],
      ["Falta Biela (6 cil.) (R$ 90).", "Missing: Rod (6 cyl.) (R$ 90)."],
      ["Gire no cofre.", "Turn it."],
    ],
  ],
  [
    "a small first letter inside a longer text",
    { "Faltam: {0}": "Missing: {0}", Módulo: "ECU", "Peça nova": "New part", "Roda {0}": "{0} wheel" },
    [
      ["Faltam: módulo", "Missing: ECU"],
      ["Faltam: peça nova", "Missing: new part"],
      ["Faltam: roda Aro", "Missing: Aro wheel"],
    ],
  ],
  [
    "a leading sign",
    { "+ Turbo": "+ Boost", "constructor de": "x" },
    [
      ["Turbo", "Boost"],
      ["constructor", "constructor"],
    ],
  ],
])("%s", (_nome, tabela, casos) => {
  ensina(tabela);
  expect(casos.map(([texto]) => tr(texto))).toEqual(casos.map(([, t]) => t));
  // Without a dictionary the same inputs must come back untouched, also those that were translated
  // a moment ago.
  fala("pt", null);
  expect(casos.map(([texto]) => tr(texto))).toEqual(casos.map(([texto]) => texto));
});

// The mark in {0!} sits in the translation, not in the key: that value is put in as it came, while
// a plain {1} is looked up first.
test("a name that somebody chose stays, also where it is a word of the game", () => {
  ensina({ Motor: "Engine", "{0} saiu da {1}.": "{0!} left the {1}.", sala: "room", "{0} de {1}": "{1}'s {0!}" });
  expect(tr("Motor saiu da sala.")).toBe("Motor left the room.");
  // Next to a # and a number the word counts as a name on either side of it; the last Motor,
  // behind a separator of its own, is still translated.
  expect(tr("Motor #77\n#7 Motor · Motor")).toBe("Motor #77\n#7 Motor · Engine");
  expect(frase("{0} de {1}", "Motor", "sala")).toBe("room's Motor");
});

test("places read as English, alone and inside a text", () => {
  ensina({ "{0} lugar": "{0} place", Você: "You" });
  // The last digit picks the ending, yet 11 takes "th": 22º gives 22nd and 11º gives 11th. The ª
  // form ends up the same as º.
  expect(["1º", "2ª", "22º lugar", "Você: 3º", "11º 50 💎 · 2º 30 💎"].map(tr)).toEqual([
    ...["1st", "2nd", "22nd place", "You: 3rd", "11th 50 💎 · 2nd 30 💎"],
  ]);
});

test("English dates name the month, and a score is no date", () => {
  ensina({ "até {0}": "until {0}", "sáb., {0}": "Sat, {0}", "{0} missões": "{0} missions" });
  // The day comes first, so 01/12/2026 is Dec 1. Without a year, 02/01 is read as a date here
  // between a weekday and a time, while a bare 10/12 stays as it is.
  expect(["01/12/2026", "até 05/11/2026, 18:05", "até sáb., 02/01, 17:00", "10/12", "10/12 missões"].map(tr)).toEqual([
    ...["Dec 1, 2026", "until Nov 5, 2026, 18:05", "until Sat, Jan 2, 17:00", "10/12", "10/12 missions"],
  ]);
});

test("a plural that stays glued gets its Spanish verb, and lists are joined after their words", () => {
  ensina({ "Faltam {0} dia{1}": "Faltam {0} día{1}", Roda: "Rueda", Motor: "Motor", e: "y" }, "es");
  // The table itself keeps "Faltam", with {1} taking the plural "s", so the Spanish "Faltan" has
  // to come from the translator.
  expect(tr("Faltam 3 dias")).toBe("Faltan 3 días");
  // The given order is kept, each word is looked up by itself, and so is the joining word: "e"
  // becomes "y". Without one, a comma joins.
  expect([enumera(["Roda", "Motor"]), enumera(["Motor", "Roda"], "e")]).toEqual(["Rueda, Motor", "Motor y Rueda"]);
});

test("whoever is spoken of by a title gets the Spanish article, and no place has two", () => {
  ensina(
    {
      "Você venceu {0}!": "¡Le ganaste a {0}!",
      "{0} venceu": "{0} ganó",
      "{0}, boa noite.": "{0}, buenas noches.",
      "foi até {0} com {1}": "fue a {0} con {1}",
      "Senhor BLACK": "Señor BLACK",
      "Doutor Valdir": "Doctor Valdir",
      "o Autódromo": "el Autódromo",
      "O {0} vence o {1} do {2}.": "El {0} le gana al {1} del {2}.",
    },
    "es",
  );
  // The article appears where the title is part of the sentence, and "a" with "el" shrinks to
  // "al". Before a comma, where the person is addressed, and alone, there is none.
  const ditos = ["Você venceu Senhor BLACK!", "Doutor Valdir venceu", "Senhor BLACK, boa noite.", "Senhor BLACK"];
  expect([...ditos, "foi até o Autódromo com Doutor Valdir"].map(tr)).toEqual([
    ...["¡Le ganaste al Señor BLACK!", "El Doctor Valdir ganó", "Señor BLACK, buenas noches.", "Señor BLACK"],
    "fue al Autódromo con el Doctor Valdir",
  ]);
  // The template is written with masculine articles; the car's name filled in turns "El" into "La"
  // and "al" into "a la", while "del" stays before Fernão 1.6.
  expect(tr("O Tropeira 4.0 vence o Fernão Picape 1.8 do Fernão 1.6.")).toBe(
    "La Tropeira 4.0 le gana a la Fernão Picape 1.8 del Fernão 1.6.",
  );
});

test("a text that passes through again stays, unless it is Portuguese as well", () => {
  ensina({ "Aula do Seu Zé": "Seu Zé's lesson", "Seu {0}": "Your {0}", Desligar: "Apagar", Apagar: "Borrar" }, "es");
  // The English result begins with "Seu " and would fit "Seu {0}" on the second pass; it must be
  // known as a result already given.
  expect(tr(tr("Aula do Seu Zé"))).toBe("Seu Zé's lesson");
  // The first shows that this template does work on a fresh text. "Apagar" is a result as well,
  // but has an entry of its own, so the second pass goes on to "Borrar".
  expect([tr("Seu Besouro"), tr(tr("Desligar"))]).toEqual(["Your Besouro", "Borrar"]);
});

test("a text that was put together follows every change of the language", () => {
  fala("pt", null);
  const dito = frase("{0} de {1}", enumera(["Roda", "Motor"]), "sala");
  expect(dito).toBe("Roda, Motor de sala");
  ensina({ "{0} de {1}": "{1}'s {0}", Roda: "Wheel", Motor: "Engine", sala: "room" });
  // Fed with the Portuguese result, then with the English one: each language is built from the
  // template and its values, not from the words on show. Translating the Spanish again changes
  // nothing.
  const ingles = tr(dito);
  ensina({ "{0} de {1}": "{0} de la {1}", Roda: "Rueda", sala: "pieza" }, "es");
  const espanhol = tr(ingles);
  expect([ingles, espanhol, tr(espanhol)]).toEqual([
    "room's Wheel, Engine",
    ...Array(2).fill("Rueda, Motor de la pieza"),
  ]);
  fala("pt", null);
  expect([refaz(espanhol), refaz(ingles)]).toEqual([dito, dito]);
  ensina({ "o {0}": "{0}" });
  // Here the sentence comes out equal to the bare name in it. The name alone must not turn into
  // "el Fernão" in Spanish afterwards.
  expect(frase("o {0}", "Fernão")).toBe("Fernão");
  ensina({ "o {0}": "el {0}" }, "es");
  const dela = frase("o {0}", "Fernão Perua");
  expect([tr("Fernão"), dela]).toEqual(["Fernão", "la Fernão Perua"]);
  ensina({ "o {0}": "{0}" });
  expect(tr(dela)).toBe("Fernão Perua");
  fala("pt", null);
  // A result that equals its own value can't be told from the plain name, so nothing is made anew
  // from it; the one with the article leads back to its template.
  expect([refaz("Fernão Perua"), refaz(dela)]).toEqual([null, "o Fernão Perua"]);
});

/** What the matching has to find: lazy groups between both ends. */
function comoExpressao(partes: readonly Parte[], texto: string): string[] | null {
  // Fixed words must match letter by letter, so signs such as "." or "(" are escaped.
  const literal = (t: string): string => t.replace(/[.*+?^${}()|[\]\\]/g, "\\$&");
  // One group for each piece keeps the groups in step with the pieces. The class takes line breaks
  // too, which a dot would not.
  const grupos = partes.map((p) =>
    p === null ? "([\\s\\S]*?)" : `(${(typeof p === "string" ? [p] : p).map(literal).join("|")})`,
  );
  return new RegExp(`^${grupos.join("")}$`).exec(texto)?.slice(1) ?? null;
}

test("matches as lazy groups do, whatever the text", () => {
  let semente = 7;
  // A fixed seed makes every run draw the same cases. The first draw is 7 × 48271 = 337897, and
  // its remainder by 9 makes the first text one character long.
  const sorteia = (n: number): number => (semente = (semente * 48271) % 2147483647) % n;
  // Three letters and pieces of zero to two characters make repeats, overlaps and empty pieces
  // common.
  const pedaco = (): string => Array.from({ length: sorteia(3) }, () => "ab "[sorteia(3)]).join("");
  for (let vez = 0; vez < Number(process.env["CASOS"] ?? 20_000); vez++) {
    const texto = Array.from({ length: sorteia(9) }, () => "ab "[sorteia(3)]).join("");
    // At least two pieces, since the matchers take the first and the last as the two ends.
    const fixos = Array.from({ length: 2 + sorteia(4) }, pedaco);
    const molde = fixos.flatMap((f, i): Parte[] => (i ? [null, f] : [f]));
    const esperado = comoExpressao(molde, texto);
    // Fixed pieces stand at even places and placeholders at odd ones; the matcher returns only the
    // latter.
    expect(casaMolde(fixos, texto), JSON.stringify([fixos, texto])).toEqual(esperado?.filter((_, i) => i % 2) ?? null);
    // From the end only the finding is compared, as the split may differ: "aba" around an inner
    // "a" gives "" and "ba" forwards, but "ab" and "" backwards.
    expect(casaMoldeDoFim(fixos, texto) === null, JSON.stringify([fixos, texto])).toBe(esperado === null);
    // About half of the fixed pieces get a second word, which may be empty or equal to the first.
    const linha = molde.map((p): Parte => (typeof p === "string" && sorteia(2) ? [p, pedaco()] : p));
    expect(casaFala(linha, texto), JSON.stringify([linha, texto])).toEqual(comoExpressao(linha, texto));
  }
});

test("a stranger's text made to cost time costs none", () => {
  ensina({
    "{0}{1}{2} de {3} cv{4}.": "{0}{1}{2} of {3} cv{4}.",
    "{apelido} de {nome} de {carro} de {aposta} cv {a|b}.": "{apelido} {nome} {carro} {aposta} {a|b}.",
  });
  // Whatever is done only at the first lookup stays out of the measured times.
  tr("aquece de 1 cv.");
  for (const texto of [
    " de  cv".repeat(28),
    " de ".repeat(49),
    "a: b / ".repeat(28),
    "· · a".repeat(40),
    " de ".repeat(5000),
  ]) {
    // Other programs may take the processor away once, never every time.
    const ms = [1, 2, 3].map((n) => {
      const antes = performance.now();
      // The number makes each of the three texts different, so a remembered result can't stand in
      // for the work.
      tr(texto + n);
      return performance.now() - antes;
    });
    // The quickest of three runs counts. The first four texts have at most 200 characters and get
    // 5 ms; the last, with 20,000, gets 50.
    expect(Math.min(...ms), texto.slice(0, 20)).toBeLessThan(texto.length > 200 ? 50 : 5);
  }
});
