/*
 * Checks recusaDoTexto from end to end against lists of sample messages, the game's own dictionary
 * and repetitive texts that are costly to read. The sample lists are plain text that one helper
 * cuts into messages, and the failing ones are gathered with the verdict they got, so that one run
 * shows them together. The dictionary is read from disk, relative to this module.
 */
import { readdirSync, readFileSync } from "node:fs";
import { expect, test } from "vitest";
import { recusaDoTexto } from "./words.ts";

/**
 * A bar or a line break ends a sample, so no message here can contain either. Many stand close to
 * a refusal: "caiu.net horrivel hj" looks like an address, and "1-8-4-3-6-5-7-2" is a run of eight
 * digits.
 */
const BOAS = `
  Perdi. Me ajuda com o acerto? | perdi.me ajuda | comprei a T58.Com intercooler ficou show | caiu.net horrivel hj | boa corrida. GG
  acertei o ponto com o motor quente | O ponto retardado perde força | me empresta o macaco? | a barra verga na largada
  vi a do Caio ontem | o cabo que te falei | Disputa | Curitiba | Putinga RS na area | Matsushita | Nigéria x Brasil | A B C | V T E C
  troca em 6500 6700 6900 7000 | 1-8-4-3-6-5-7-2 | custa 1.250.000 e eu tenho 300.000 | 9.874 9.912 9.801 | cinco quatro tres dois um
  312cv @ 1.4 bar | aprendi no youtube a regular | meu insta é privado | Dr. Bi-Turbo | Corona 4x4 | rola fazer sala? | put a turbo on it
  meu irmao é autista e joga demais | chupa essa manga | ficou pau a pau | a merenda saiu | kkkkkkkk | 🇨🇺 presente | 402 | moro em Cubatão
  comprei escapamento.com intercooler voa | que disputa.gg | ficou pronto.top | ta no discord.entra la | dei tudo.online ate 22h | ele disputaria
  pressao 0.8 1.0 1.2 1.5 | corta em 9 8500 9000 | 9.87 9.85 9.83 | mapa 13-9-13-40-30-16 | um dois tres testando | S10 98 2.8 | 2 arrobas de boi
  sou de Maricá | Ponta Porã | peça vagabunda quebrou | motor marombado | el cono naranja | bucket seat | ele é autista | cara!o jogo travou
  vi o opala79 no insta | terminei.falo no zap | meu zap é bugado | macaco sujo de graxa | codigo K7X2P9
`;

const RUINS = {
  palavrao: `
    Que merda! | vsf!!! | p.u.t.a | PUT4S | c a r a l h o | v-i-a-d-o | p#ta | vai tomar no c# | porrraaaa | merdakkkk | fi lho da pu ta
    рutа | 𝐩𝐮𝐭𝐚 | ⓟⓤⓣⓐ | p\u200bu\u200bt\u200ba | xCaralhooox | PutaVelha | seu macaco | seu retardado mental | chupa meu pau | b1tch! | nigger
    hijo de puta | vete a la verga | manda nudes | N4ZI | ganhei.chora viado | cuzaokkkk
    ᴘᴜᴛᴀ | arr@mbado | m&rda | c*ralho | ca ra lho | seu macac0 | suck my d1ck | BigDick69 | NaziBR | coño | cabrones | negro imundo`,
  link: `
    zoeira.com | entra em ronquelhack.com.br | discord.gg/ronquel | t.me/grupo | diamantes.vip pega la | w w w . h a c k . c o m
    dinheirofacil[.]com | ronquelmod ponto com ponto br | diamantegratis,com | hack。com | ronquelhack.c0m | mod.apk
    zoeira.com tem codigo | zoeira .com | zoeira pontocom | diamantes.top | moedas.net | visita mipagina.es | www zoeira com`,
  contato: `
    11987654321 chama la | (31)91234 5678 | 1 1 9 8 7 6 5 4 3 2 1 | nove um dois tres quatro cinco seis sete oito | +5521912345678
    11/98765/4321 | zap 98765 4321 | ana_v8@hotmail.com | zeturbo arroba gmail ponto com | segue @ze_turbo | meu insta é zeturbo77 | ana#1234
    055 11 98765 4321 | 11*98765*4321 | 11 nove8765 4321 | 11 98765-432l | ٩٨٧٦٥٤٣٢١ | (305) 555 0199 | insta: zeturbo | ze_turbo no tiktok`,
};

const cada = (lista: string): string[] =>
  lista
    .split(/[|\n]/)
    .map((l) => l.trim())
    .filter(Boolean);

test("friendly lines pass, whatever numbers and car parts they speak of", () => {
  expect(cada(BOAS).flatMap((l) => (recusaDoTexto(l) ? [[l, recusaDoTexto(l)]] : []))).toEqual([]);
});

test.each(Object.entries(RUINS))("%s is found, also in disguise", (codigo, lista) => {
  expect(cada(lista).flatMap((l) => (recusaDoTexto(l) === codigo ? [] : [[l, recusaDoTexto(l)]]))).toEqual([]);
});

test("nothing that the game itself says would be refused", () => {
  // The closing slash matters: without it, file names would resolve beside the folder instead of
  // inside it.
  const pasta = new URL("../../src/i18n/es/", import.meta.url);
  // Placeholders become a number before the text is cut into sentences: "Faltan {0} s. Corre!"
  // gives "Faltan 7 s." and " Corre!". One sentence in eight is kept.
  const ditas = readdirSync(pasta, { recursive: true, encoding: "utf8" })
    .filter((arquivo) => arquivo.endsWith(".json"))
    .flatMap((arquivo) => readFileSync(new URL(arquivo, pasta), "utf8").match(/(?<=")(?:[^"\\]|\\.){4,}(?=")/g) ?? [])
    .flatMap((texto) => texto.replace(/\{\d+!?\}/g, "7").match(/[^.!?]+[.!?]*/g) ?? [])
    .filter((frase, i) => i % 8 === 0 && !frase.includes("@"));
  // An empty list would satisfy the next check, so this one proves that sentences were really
  // found.
  expect(ditas.length).toBeGreaterThan(2_000);
  expect(ditas.filter((frase) => recusaDoTexto(frase.trim()))).toEqual([]);
});

test("the dearest text there is delays nobody", () => {
  // The first one grows under NFKD: 400 of them become 7200 letters before limpa cuts them again.
  const caras = ["\ufdfa", "a.", "1 ", "a@", "p*", "chupa aa bb ", "ponto com ", "98765-4321 ", "manda foto aa ", "Aa"];
  const leva = (parte: string): number => {
    const texto = parte.repeat(Math.floor(400 / parte.length));
    const de = performance.now();
    recusaDoTexto(texto);
    return performance.now() - de;
  };
  for (const cara of caras) {
    // A friendly text beside it tells how quick the machine is at this moment.
    const tempos = Array.from({ length: 20 }, () => [leva(cara), leva("boa corrida ")] as const);
    // The fastest of twenty runs counts, which leaves out chance pauses.
    const [ms, amiga] = [0, 1].map((i) => Math.min(...tempos.map((t) => t[i]!)));
    expect(ms! / amiga!, cara).toBeLessThan(30);
  }
});
