import { join } from "node:path";
import type { Page } from "playwright-core";
import { CARS, CAT } from "../../src/catalogue";
import { NOMES_GC } from "../../src/events/seasons/casts";
import { abreNavegador, type Janela, type JogoAberto } from "../browser";
import { assentada, TELAS, type TelaFotografada } from "../screens";
import { IDIOMAS_TRADUZIDOS, tabelaDe, type Traduzido } from "./dictionary-files";
import { comparaMedidas, type Medida, medeTextos } from "./screen-layout";

const NAS_JANELAS: readonly Janela[] = ["celular", "notebook"];

/** Who plays on the screens. A trap in the dictionary shows where one of these names is looked up there. */
const NOMES = [
  ...["Ana Faísca", "Ana Souza", "Ana", "Bia Turbo", "Comandante Trovoada", "Vó Marlene", "Tatu Sereno"],
  ...["Juca Pé-de-Chumbo", "Gil", "Nanda V8"],
];
const ARMADILHA = "‹nome›";

const PALAVRA = /(?<![\p{L}\d.@])\p{L}{2,}/gu;
/** "Gabi do Imperial" */
const LIGA_NOMES = /(?<=\p{Lu}\S* )d[aeo]s? (?=\p{Lu})/gu;
/** A small word so much rarer in the translations stands there in a name or a quotation alone. */
const SO_EM_NOMES = 60;

function conta(textos: readonly string[]): Map<string, number> {
  const vezes = new Map<string, number>();
  for (const palavra of textos.flatMap((texto) => texto.toLowerCase().match(PALAVRA) ?? []))
    vezes.set(palavra, (vezes.get(palavra) ?? 0) + 1);
  return vezes;
}

/** Whether a text on the screen has words that only the Portuguese ones have. */
export function achaPortugues(idioma: Traduzido): (texto: string) => boolean {
  const tabela = tabelaDe(idioma);
  const [aqui, la] = [conta(Object.keys(tabela)), conta(Object.values(tabela))];
  // "Luzinha" is what Lu's friends call her.
  const proprios = [...NOMES, ...NOMES_GC, "Luzinha", ...Object.values(CARS).map(({ nome }) => nome)].sort(
    (a, b) => b.length - a.length,
  );
  const portuguesa = (palavra: string): boolean => {
    const [n, m] = [aqui, la].map((vezes) => vezes.get(palavra.toLowerCase()) ?? 0);
    return n > 0 && (m === 0 || (n >= SO_EM_NOMES * m && palavra === palavra.toLowerCase()));
  };
  return (texto) =>
    (
      proprios
        .reduce((t, nome) => t.replaceAll(nome, ""), texto)
        .replace(LIGA_NOMES, "")
        .match(PALAVRA) ?? []
    ).some(portuguesa);
}

/** A screen and what else can be seen from there, one after the other. */
interface Passeio extends TelaFotografada {
  paradas?: readonly { nome: string; vai(page: Page): Promise<unknown> }[];
}

/** Each part category in one of the windows that list it. */
const prateleiras = (janela: "internet" | "oficina", campo: "cat" | "sel"): Passeio => ({
  nome: `prateleiras-${janela}`,
  vai: (page) =>
    page.evaluate(() => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      Object.assign(rq.S, { money: 48_250, nivel: 4 });
      rq.irModo("hub");
    }),
  paradas: CAT.map(([id]) => ({
    nome: id,
    vai: (page) =>
      page.evaluate(([janela, campo, id]) => window.rq.abrir(janela, { [campo]: id }), [janela, campo, id] as const),
  })),
});

const PASSEIOS: readonly Passeio[] = [...TELAS, prateleiras("internet", "cat"), prateleiras("oficina", "sel")];

async function fala(page: Page, idioma: Traduzido | "pt"): Promise<void> {
  // The first time the game still holds texts that it put together in the language before.
  for (const _ of ["junta", "diz"]) {
    await page.evaluate((idioma) => window.rq.Idioma.trocar(idioma), idioma);
    await page.waitForTimeout(300);
  }
}

async function armaNomes(page: Page): Promise<void> {
  await page.route("**/i18n/*.json", async (rota) => {
    const resposta = await rota.fetch();
    const tabela = (await resposta.json()) as Record<string, string>;
    for (const nome of NOMES) tabela[nome] = ARMADILHA;
    await rota.fulfill({ response: resposta, json: tabela });
  });
}

/** Every text that the screen showed in the language, on its canvases too. */
const ditos = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const { textosPedidos, tr } = window.rq;
    // An address on the page of the shop is none.
    return textosPedidos()
      .filter((texto) => !texto.startsWith("/"))
      .map(tr);
  });

type Achado = (idioma: Traduzido, tela: string, oque: string) => void;

/** One screen in every language, the Portuguese first; `fotografa` gets to see each translated one. */
async function visita(
  page: Page,
  { nome, paradas }: Passeio,
  idiomas: readonly Traduzido[],
  fotografa: (tela: string, idioma: Traduzido) => Promise<unknown>,
) {
  const achados: { idioma: Traduzido; tela: string; textos: string[]; apertos: string[] }[] = [];
  const originais = new Map<string, Medida[]>();
  // Cards further down have no real size before they are scrolled to.
  await page.addStyleTag({ content: "* { content-visibility: visible !important }" });
  for (const idioma of ["pt", ...idiomas] as const) {
    await fala(page, idioma);
    for (const parada of paradas ?? [null]) {
      await parada?.vai(page);
      await assentada(page);
      const tela = parada ? `${nome}/${parada.nome}` : nome;
      const medidas = await medeTextos(page);
      if (idioma === "pt") originais.set(tela, medidas);
      else {
        const apertos = comparaMedidas(originais.get(tela)!, medidas);
        achados.push({ idioma, tela, textos: await ditos(page), apertos });
        await fotografa(tela, idioma);
      }
    }
  }
  return achados;
}

const semEspacos = (texto: string): string => texto.replace(/\s+/g, " ").trim();

/** The finished texts of a screen as they stand there, and behind them what is drawn or waits under a finger. */
async function leTela(page: Page): Promise<string[]> {
  const escrito = await page.locator("body").innerText();
  const linhas = escrito.split("\n").map(semEspacos).filter(Boolean);
  const tudo = semEspacos(escrito);
  const outros = (await ditos(page)).map(semEspacos).filter((texto) => !/[{}]/.test(texto) && !tudo.includes(texto));
  return [...linhas, ...new Set(outros.map((texto) => `  ${texto}`))];
}

const escolhe = (filtros: readonly string[]): Passeio[] =>
  PASSEIOS.filter(({ nome }) => !filtros.length || filtros.some((pedaco) => nome.includes(pedaco)));

/**
 * Goes through the screens in one window. Starting the game takes longer than a screen: one page serves for all that ask
 * for nothing of its own.
 */
async function anda(
  janela: Janela,
  passeios: readonly Passeio[],
  olha: (page: Page, passeio: Passeio) => Promise<void>,
) {
  const navegador = await abreNavegador();
  let aberto: JogoAberto | null = null;
  const fecha = async (): Promise<void> => {
    await aberto?.fecha();
    aberto = null;
  };
  const chega = async ({ abertura, vai }: Passeio): Promise<Page> => {
    if (aberto && !abertura)
      try {
        await fala(aberto.page, "pt");
        await aberto.page.evaluate(() => window.rq.irModo("titulo"));
        await vai(aberto.page);
        return aberto.page;
      } catch {
        // What the last screen left behind was in the way.
      }
    await fecha();
    aberto = await navegador.abre({ ...abertura, janela });
    await armaNomes(aberto.page);
    await vai(aberto.page);
    aberto.page.setDefaultTimeout(20_000);
    return aberto.page;
  };
  for (const passeio of passeios) {
    let serve = !passeio.abertura;
    try {
      const page = await chega(passeio);
      // Before the game is there, its first lights speak; a sheet for developers takes its place.
      if (await page.evaluate(() => !!window.rq && !!document.getElementById("ui"))) await olha(page, passeio);
      else serve = false;
      // An open race, a dialog or a sheet would lie on all that follows.
      serve &&= await page.evaluate(
        () =>
          !window.rq.race &&
          !!document.querySelector("#modal[hidden]") &&
          !document.querySelector("#girar ~ div:not([id])"),
      );
    } catch (e) {
      console.error(`${passeio.nome} (${janela}):`, e);
      serve = false;
    }
    if (!serve) await fecha();
  }
  await fecha();
  await navegador.fecha();
}

/** Every screen as somebody reads it who knows nothing but one language. What stood on an earlier one isn't repeated. */
export async function leTelas(
  filtros: readonly string[],
  escreve: (idioma: Traduzido, tela: string, textos: readonly string[]) => void,
): Promise<void> {
  const lidos = new Set<string>();
  await anda("notebook", escolhe(filtros), async (page, { nome, paradas }) => {
    for (const idioma of IDIOMAS_TRADUZIDOS) {
      await fala(page, idioma);
      for (const parada of paradas ?? [null]) {
        await parada?.vai(page);
        await assentada(page);
        const novos = (await leTela(page)).filter((texto) => !lidos.has(idioma + texto));
        for (const texto of novos) lidos.add(idioma + texto);
        if (novos.length) escreve(idioma, parada ? `${nome}/${parada.nome}` : nome, novos);
      }
    }
  });
}

/**
 * Goes through the screens of `npm run shots` and all shelves of parts, and hands over what still has Portuguese words
 * there, players' names that were translated, and what takes more room than the Portuguese text has. Pictures of all that
 * go into the folder, if there is one.
 */
export async function percorreTelas(
  idiomas: readonly Traduzido[],
  filtros: readonly string[],
  acha: Achado,
  pasta?: string,
): Promise<void> {
  const portugues = new Map(idiomas.map((idioma) => [idioma, achaPortugues(idioma)]));
  const vistos = new Set<string>();
  const umaVez = (idioma: Traduzido, tela: string, oque: string): void => {
    if (!vistos.has(idioma + oque)) acha(idioma, tela, oque);
    vistos.add(idioma + oque);
  };
  const olhaEm = (janela: Janela) => async (page: Page, passeio: Passeio) => {
    const fotografa = async (tela: string, idioma: Traduzido): Promise<unknown> =>
      pasta && page.screenshot({ path: join(pasta, `${tela.replace("/", "-")}-${janela}-${idioma}.jpeg`) });
    for (const { idioma, tela, textos, apertos } of await visita(page, passeio, idiomas, fotografa)) {
      for (const texto of textos) {
        if (texto.includes(ARMADILHA)) umaVez(idioma, tela, `nome traduzido: ${JSON.stringify(texto)}`);
        if (portugues.get(idioma)!(texto)) umaVez(idioma, tela, `em português: ${JSON.stringify(texto)}`);
      }
      for (const aperto of apertos) umaVez(idioma, `${tela} (${janela})`, aperto);
    }
  };
  await Promise.all(NAS_JANELAS.map((janela) => anda(janela, escolhe(filtros), olhaEm(janela))));
}
