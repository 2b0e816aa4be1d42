import type { Page } from "playwright-core";
import { abreNavegador, type JogoAberto } from "../browser";
import { TELAS, type TelaFotografada } from "../screens";
import { tabelaDe, type Traduzido } from "./dictionary-files";

const NAVEGADORES = 2;

const palavras = (texto: string): string[] => texto.toLowerCase().match(/[a-z\u00df-\u00ff]{2,}/g) ?? [];

/** Words of the game's texts that none of their translations has. */
function soDoPortugues(idioma: Traduzido): Set<string> {
  const tabela = tabelaDe(idioma);
  const dele = new Set(Object.values(tabela).flatMap(palavras));
  return new Set(
    Object.keys(tabela)
      .flatMap(palavras)
      .filter((palavra) => !dele.has(palavra)),
  );
}

/** What the screen says in the language, on its canvases too. */
async function ditos(page: Page, idioma: Traduzido): Promise<string[]> {
  // The first time the game still holds texts that it put together in Portuguese.
  for (const _ of ["junta", "diz"]) {
    await page.evaluate((idioma) => window.rq.Idioma.trocar(idioma), idioma);
    await page.waitForTimeout(400);
  }
  return page.evaluate(() => {
    const { textosPedidos, tr } = window.rq;
    // A sheet for developers takes the game's place.
    return document.getElementById("ui") ? textosPedidos().map(tr) : [];
  });
}

async function visita(
  navegador: Awaited<ReturnType<typeof abreNavegador>>,
  { nome, abertura, vai }: TelaFotografada,
  idioma: Traduzido,
): Promise<string[]> {
  let jogo: JogoAberto | undefined;
  try {
    jogo = await navegador.abre(abertura);
    await vai(jogo.page);
    // Before the game is there, its first lights speak.
    if (!(await jogo.page.evaluate(() => "rq" in window))) return [];
    return await ditos(jogo.page, idioma);
  } catch (e) {
    console.error(`${nome}:`, e);
    return [];
  } finally {
    await jogo?.fecha();
  }
}

/** Goes through the screens of `npm run shots` and hands over what still has Portuguese words there. */
export async function percorreTelas(
  idioma: Traduzido,
  filtro: string,
  acha: (texto: string, tela: string) => void,
): Promise<void> {
  const portugues = soDoPortugues(idioma);
  const vistos = new Set<string>();
  const fila = TELAS.filter(({ nome }) => nome.includes(filtro));
  const trabalha = async (): Promise<void> => {
    const navegador = await abreNavegador();
    for (let tela = fila.shift(); tela; tela = fila.shift())
      for (const texto of await visita(navegador, tela, idioma)) {
        if (vistos.has(texto)) continue;
        vistos.add(texto);
        if (palavras(texto).some((palavra) => portugues.has(palavra))) acha(texto, tela.nome);
      }
    await navegador.fecha();
  };
  await Promise.all(Array.from({ length: Math.min(NAVEGADORES, fila.length) }, trabalha));
}
