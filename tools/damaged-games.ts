// Damages games at random, opens each one and walks through it: npx tsx tools/damaged-games.ts [games] [part of a screen's name]
// The games are those that the pictures of the screens are taken of. Build the game for tests first.
import type { Page } from "playwright-core";
import { abreNavegador, type JogoAberto } from "./browser";
import { estraga } from "./damage";
import { TELAS } from "./screens";

const [VEZES = "200", FILTRO = ""] = process.argv.slice(2);
const PAGINAS = 3;
const PRAZO = 60_000;

const navegador = await abreNavegador();

/**
 * Runs the same worker three times side by side. The workers share one list or counter and take
 * from it until it is used up; a take has no await in it, so two workers can't get the same item.
 */
const emParalelo = (trabalha: () => Promise<void>): Promise<unknown> =>
  Promise.all(Array.from({ length: PAGINAS }, trabalha));

async function jogosDasTelas(): Promise<string[]> {
  const jogos: string[] = [];
  const telas = TELAS.filter((t) => t.nome.includes(FILTRO));
  await emParalelo(async () => {
    for (let tela = telas.pop(); tela; tela = telas.pop()) {
      const { page, fecha } = await navegador.abre(tela.abertura);
      // A screen that can't be reached only gives a warning; whatever game the page holds by then
      // is still collected.
      await tela.vai(page).catch((e) => console.warn(`${tela?.nome}: ${e}`));
      const jogo = await page.evaluate(() => window.rq.S && JSON.stringify(window.rq.S)).catch(() => null);
      if (jogo) jogos.push(jogo);
      await fecha();
    }
  });
  return jogos;
}

/** Takes the game from its file, visits the title and some windows, lets two days pass, and races. */
const passeia = (page: Page, texto: string): Promise<string[]> =>
  page.evaluate(async (texto) => {
    const { rq } = window;
    const falhas: string[] = [];
    const { error } = console;
    // An error is cut to the first three lines of its stack, on one line. The text is later the
    // key under which equal failures are counted.
    const conta = (onde: string, e: unknown): void =>
      void falhas.push(`${onde}: ${(e instanceof Error && e.stack?.split("\n").slice(0, 3).join(" ")) || e}`);
    const vai = async (onde: string, faz: () => unknown): Promise<void> => {
      // Errors that are logged instead of thrown count too, under the name of the step. The
      // handler stays through the 20 ms after the step, so that what goes wrong a little later
      // still gets that name.
      console.error = (e) => conta(onde, e);
      rq.zeraRelogioDoLoop();
      try {
        await faz();
        await new Promise((f) => setTimeout(f, 20));
      } catch (e) {
        conta(onde, e);
      }
    };
    const exige = (certo: unknown, falta: string): void => {
      if (!certo) throw new Error(falta);
    };
    await vai("file", () => exige(rq.importarSaveLocal(texto), "refused"));
    await vai("title", () => {
      rq.abrirTitulo();
      exige(document.querySelector("#m-continuar"), "no menu");
    });
    await vai("hub", () => {
      rq.entrarJogo();
      rq.esqueceCenas();
      rq.irModo("hub");
    });
    for (const app of Object.keys(rq.JANELAS)) if (Math.random() < 0.4) await vai(app, () => rq.abrir(app));
    await vai("days", () => {
      rq.fecharJanela();
      rq.passarDia();
      rq.passarDia();
    });
    await vai("race", () => {
      rq.abrirCorrida({ tipo: "treino", titulo: "Treino", local: "pista", regras: "livre", rival: null });
      if (!rq.race) return;
      // The run isn't driven: its figures are filled in by hand, with released 0.1 after greenAt,
      // so that its end can be called at once.
      Object.assign(rq.race, { fase: "run", greenAt: 2, released: 2.1 });
      Object.assign(rq.race.s, { x: 230, v: 8, t60: 2.4, t100: 6.5, v100: 27, t201: 9.8, v201: 36, vmax: 36 });
      rq.fimDaPassada();
    });
    await vai("next visit", () => {
      rq.fechaCorrida();
      rq.irModo("hub");
      exige(rq.salvar() && rq.carregar(), "doesn't open again");
    });
    console.error = error;
    return falhas;
  }, texto);

const jogos = await jogosDasTelas();
const vistas = new Map<string, number>();
let restam = Number(VEZES);

await emParalelo(async () => {
  let jogo: JogoAberto | null = null;
  while (restam-- > 0) {
    jogo ??= await navegador.abre();
    // Parsing makes a fresh copy for each round, so the damage doesn't reach the collected games.
    const s = JSON.parse(jogos[Math.floor(Math.random() * jogos.length)]) as Record<string, unknown>;
    const feitos = [estraga(s, Math.random), estraga(s, Math.random)].join(" & ");
    // A page stuck in a loop can't answer, so after 60 s this answer wins and the worker goes on.
    const parou = new Promise<string[]>((f) => setTimeout(() => f(["the page hangs"]), PRAZO));
    const falhas = await Promise.race([passeia(jogo.page, JSON.stringify(s)), parou]).catch((e) => [String(e)]);
    for (const falha of falhas) {
      if (!vistas.has(falha)) console.log(`${feitos}\n    ${falha}`);
      vistas.set(falha, (vistas.get(falha) ?? 0) + 1);
    }
    // A page is kept for the next round as long as nothing fails; after a failure the next round
    // opens a new one.
    if (!falhas.length) continue;
    await jogo.fecha();
    jogo = null;
  }
});
console.log(`${VEZES} jogos estragados de ${jogos.length}: ${vistas.size} falhas diferentes.`);
await navegador.fecha();
// Exits with 1 if there was any failure. Exiting outright also drops the 60 s timers that are
// still pending.
process.exit(vistas.size ? 1 : 0);
