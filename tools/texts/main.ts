// The game's texts and their translations:
//   npx tsx tools/texts/main.ts                      names every text without a translation and every entry without a text
//   npx tsx tools/texts/main.ts lists FOLDER         writes what is missing into lists for translators
//   npx tsx tools/texts/main.ts take LIST ANSWERS    checks the answers to a list and takes them into the dictionaries
//   npx tsx tools/texts/main.ts arrange              sorts the dictionaries like the sources and drops what no text asks for
//   npx tsx tools/texts/main.ts script [en|es]       prints every spoken line of the story, act by act
//   npx tsx tools/texts/main.ts screens [en|es] [SCREEN…]
//                                                    names what screens of the built game still say in Portuguese, and
//                                                    which translations are cut or take a line more; with FOTOS=FOLDER
//                                                    it leaves a picture of each there
//   npx tsx tools/texts/main.ts read FOLDER [SCREEN…]
//                                                    writes the finished texts of the built game there, screen by screen,
//                                                    for somebody who reads them without the Portuguese
//   npx tsx tools/texts/main.ts played FILE          names what stays Portuguese of the texts that the browser tests wrote
//                                                    into FILE: TEXTOS=FILE npx vitest run --project browser
import { appendFileSync } from "node:fs";
import { IDIOMAS_TRADUZIDOS } from "./dictionary-files";
import { textosJogados } from "./played-texts";
import { leTelas, percorreTelas } from "./screen-texts";
import { escreveRoteiro } from "./story-script";
import { arruma, escreveListas, estado, recebe } from "./work-lists";

function conta(): boolean {
  const { faltam, sobram } = estado();
  for (const [idioma, textos] of faltam)
    for (const t of textos) console.log(`src/i18n/${idioma}/${t.dicionario}.json: falta ${JSON.stringify(t.chave)}`);
  for (const [idioma, chaves] of sobram)
    for (const chave of chaves) console.log(`src/i18n/${idioma}: sobra ${JSON.stringify(chave)}`);
  return [...faltam.values(), ...sobram.values()].every((l) => !l.length);
}

const [pedido, ...resto] = process.argv.slice(2);
if (pedido === "lists") escreveListas(resto[0]);
else if (pedido === "take") process.exitCode = recebe(resto[0], resto[1]) ? 0 : 1;
else if (pedido === "arrange") arruma(undefined, false);
else if (pedido === "played") textosJogados(resto[0], (...achado) => console.log(achado.join(" · ")));
else if (pedido === "script")
  await escreveRoteiro(
    console.log,
    IDIOMAS_TRADUZIDOS.find((codigo) => codigo === resto[0]),
  );
else if (pedido === "read") {
  const [pasta, ...telas] = resto;
  await leTelas(telas, (idioma, tela, textos) =>
    appendFileSync(`${pasta}/${idioma}.txt`, `\n# ${tela}\n${textos.join("\n")}\n`),
  );
} else if (pedido === "screens") {
  const soUm = IDIOMAS_TRADUZIDOS.filter((codigo) => resto.includes(codigo));
  const telas = resto.filter((pedaco) => !soUm.some((codigo) => codigo === pedaco));
  await percorreTelas(
    soUm.length ? soUm : IDIOMAS_TRADUZIDOS,
    telas,
    (...achado) => console.log(achado.join(" · ")),
    process.env["FOTOS"],
  );
} else process.exitCode = conta() ? 0 : 1;
