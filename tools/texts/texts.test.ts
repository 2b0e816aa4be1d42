/*
 * Holds the translation dictionaries against the texts found in the code, and tries the search for
 * such texts on a small sample. One call of `estado` at load serves the first two tests, while the
 * tests for each language read its dictionaries themselves. Offenders are collected and compared
 * with an empty list, so a failure names them together.
 */
import { gzipSync } from "node:zlib";
import { expect, test } from "vitest";
import { erroNa } from "./checks";
import { IDIOMAS_TRADUZIDOS, leIdioma, tabelaDe } from "./dictionary-files";
import { textosDoCodigo } from "./source-texts";
import { comNomes } from "./player-names";
import { estado } from "./work-lists";

const { faltam, textos } = estado();

test("every text of the game has its translations", () => {
  const nomes = [...faltam].flatMap(([idioma, textos]) =>
    textos.map((t) => `src/i18n/${idioma}/${t.dicionario}.json lacks ${JSON.stringify(t.chave)} (${t.arquivo})`),
  );
  expect(nomes).toEqual([]);
});

test.each(IDIOMAS_TRADUZIDOS)("no name of a player is translated into %s", (idioma) => {
  const tabela = tabelaDe(idioma);
  // Marking again must change nothing. Keys without an entry are left to the test above.
  const semMarca = [...textos.values()].filter(
    ({ chave, nomes }) => chave in tabela && tabela[chave] !== comNomes(tabela[chave], nomes),
  );
  // `npx tsx tools/texts/main.ts arrange` marks them.
  expect(semMarca.map(({ chave }) => chave)).toEqual([]);
});

test.each(IDIOMAS_TRADUZIDOS)("the dictionaries of %s can be used", (idioma) => {
  const erros = [...leIdioma(idioma)].flatMap(([nome, entradas]) =>
    [...entradas].flatMap(([chave, valor]) => {
      // An entry equal to its key is a text that stays as it is, so `erroNa` isn't asked.
      const erro = chave === valor ? null : erroNa(idioma, chave, valor);
      return erro ? `${nome}: ${JSON.stringify(chave)}: ${erro}` : [];
    }),
  );
  expect(erros).toEqual([]);
  // A translation that is also another Portuguese text would be translated again where it passes through twice.
  const tabela = tabelaDe(idioma);
  // With A → B and B → C, a second pass would turn A into C; B → B does no harm.
  const deNovo = Object.entries(tabela).filter(([, valor]) => Object.hasOwn(tabela, valor) && tabela[valor] !== valor);
  expect(deNovo).toEqual([]);
  // A phone loads it while the title stands. A third are the story's own words.
  expect(gzipSync(JSON.stringify(tabela)).length).toBeLessThan(480_000);
});

test("finds what a reader meets, and nothing else", () => {
  const codigo = `
    const COR = "#fff";
    const fala = { q: "bia", t: "Ponho onde?" };
    const onde = usado ? "no pátio" : "na loja";
    el("p", { class: "mut fila" }, \`Faltam \${n} dia\${n === 1 ? "" : "s"} \${onde}.\`);
    if (modo === "noite fria") toast("Chegou" + " tarde");
    throw new Error("Nobody reads this");
  `;
  const achados = textosDoCodigo("x.ts", codigo).map(({ chave, onde }) => `${chave} [${onde}]`);
  // Holes are numbered in order: the count is {0}, the plural ending {1}, `onde` {2}. Colour,
  // class, compared string and error message must be absent.
  expect(achados).toEqual([
    "Ponho onde? [bia:]",
    "no pátio [onde]",
    "na loja [onde]",
    "Faltam {0} dia{1} {2}. [el()]",
    "Chegou tarde [toast()]",
  ]);
});
