/*
 * Holds the list of pictures for `npm run shots`: each entry says how the page is opened and how
 * it is driven to its screen. tools/shots.ts opens the game anew for every entry and window, runs
 * `vai`, then `assentada`, then takes the picture, so an entry can't count on what another one
 * did. Small builders make the entries that differ by a few values. Functions given to
 * `page.evaluate` run in the browser, where nothing of this module exists: they get outside values
 * as arguments and reach the game through `window.rq`. Where the game's state tells that a screen
 * is ready, `vai` waits for that; elsewhere it waits by the clock.
 */
import type { Lugar } from "../src/shell";
import type { Page } from "playwright-core";
import type { AbaPintura } from "../src/art";
import type { Abertura } from "./browser";
import { DOS_CAMPEONATOS } from "./championship-screens";
import { DAS_COMPETICOES } from "./competition-screens";
import { DA_CIDADE } from "./city-screens";
import { DO_DINO } from "./dyno-screens";
import { PRIMEIRA_NOITE } from "./evening-screens";
import { DA_CARREIRA } from "./career-screens";
import { DO_ONLINE } from "./online-screens";
import { DAS_AULAS } from "./lesson-screens";
import { DO_MERCADO } from "./market-screens";
import { DOS_MENUS } from "./menu-screens";
import { DA_ATUALIZACAO } from "./update-screens";
import { DO_MODULO } from "./module-screens";
import { DA_HISTORIA } from "./story-screens";
import { DA_OFICINA } from "./workshop-screens";

/** One picture of `npm run shots`: where the page opens, and how to get from there to the screen. */
export interface TelaFotografada {
  /**
   * Becomes the name of the picture's file, followed by the window's, so two entries of the same
   * name would overwrite each other. The filter of the command line looks for its text anywhere in
   * it.
   */
  nome: string;
  /**
   * Spread into the options that open the page; left out, it adds nothing. The window is put in
   * after it and wins over a `janela` given here.
   */
  abertura?: Abertura;
  /** Drives `window.rq` and waits until the screen stands still. */
  vai(page: Page): Promise<unknown>;
}

/** What a screen fills in between its frames is there; one that never rests is taken as it is. */
export const assentada = (page: Page): Promise<unknown> =>
  page.evaluate(async () => {
    // One limit for the three rounds together, in ms. When it runs out nothing is thrown: the
    // picture is taken of what is there.
    const LIMITE = 15_000;
    const tarde = performance.now() + LIMITE;
    // What comes into sight, or has just been worked out, asks for the next thing.
    for (let n = 0; n < 3 && performance.now() < tarde; n++) {
      // A frame goes by first, so that work asked for while drawing is already known when
      // `semTrabalhos` is called.
      await new Promise(requestAnimationFrame);
      await new Promise((pronto) => {
        // The timer and the game race to settle the promise, and the second call of `pronto` has
        // no effect. The timer gets only what is left: a round that begins 4 s in waits 11 s at
        // most.
        setTimeout(pronto, tarde - performance.now());
        // A page without `window.rq` has no work to ask about, so its round ends at once instead
        // of lasting until the timer.
        if (window.rq) window.rq.semTrabalhos(() => pronto(null));
        else pronto(null);
      });
    }
  });

const espera = (page: Page, ms: number): Promise<void> => page.waitForTimeout(ms);

/** Venues on one picture: each of them is a row of six lights. */
const CENARIOS_POR_FOTO = 6;

/**
 * Pictures count from 1 and venues from 0: picture 2 asks for `de` 6 and `ate` 12. The four
 * entries in `TELAS` thus go from 0 to 24.
 */
const cenarios = (foto: number): TelaFotografada => ({
  nome: "cenarios-" + foto,
  vai: (page) =>
    page.evaluate(
      ([de, ate]) => window.rq.mostraCenarios({ de, ate }),
      [CENARIOS_POR_FOTO * (foto - 1), CENARIOS_POR_FOTO * foto],
    ),
});

/**
 * Assigned as a string to an element's `style`, this replaces all its inline CSS. `contain` fits
 * the whole sheet into a window of any shape without stretching it.
 */
const NA_JANELA = "width:100vw;height:100vh;object-fit:contain;image-rendering:auto";

/** A contact sheet, by the call of `window.rq` that paints it. */
const folha = (nome: string, pintura: string): TelaFotografada => ({
  nome,
  // Sent as text, because `pintura` is itself code with its parentheses and arguments, such as
  // `folhaDeCarros("serie")`. The call has to give the element itself, not a promise of it. The
  // sheet takes the place of everything in the body, the game's own screen included.
  vai: (page) =>
    page.evaluate(
      `document.body.replaceChildren(Object.assign(rq.${pintura}, { style: ${JSON.stringify(NA_JANELA)} }))`,
    ),
});

/** Instrument clusters; the first painting asks for their plates. */
const quadros = (n: number): TelaFotografada => {
  // The second painting and the name come from `folha`; only the painting that goes before is
  // added here.
  const { nome, vai } = folha("quadros-" + n, `folhaDeQuadros(${n})`);
  return {
    nome,
    vai: async (page) => {
      // `void` keeps the painted element from being handed back to Node. This sheet is thrown
      // away, and the one that is photographed is painted by `vai` below.
      await page.evaluate((n) => void window.rq.folhaDeQuadros(n), n);
      await page.waitForLoadState("networkidle");
      await vai(page);
    },
  };
};

/** A won race, just settled. */
const resultado = (page: Page) =>
  page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
    const [b, t] = [rq.buildOf("fernao"), rq.tuneOf("fernao")];
    const rival = { nome: "Juninho Turbina", car: "fernao", b, t };
    rq.abrirCorrida({ tipo: "evento", local: "pista", titulo: "Desafio", premio: 2000, aposta: 1000, rival });
    const R = rq.race!;
    // Nobody drives this run: its phase, times and speeds are written straight into the race. The
    // green at 2 and the start at 2.131 lie 0.131 s apart.
    Object.assign(R, { fase: "run", greenAt: 2, released: 2.131 });
    // The splits rise as in a real run, 2.41, 6.512 and 9.874, and `x` at 230 lies beyond the 201
    // m.
    Object.assign(R.s, { x: 230, v: 8, t60: 2.41, t100: 6.512, v100: 27, t201: 9.874, v201: 36, vmax: 36 });
    // Called in the same turn of the page as the lines above, so no frame of the game can move the
    // car between the made-up numbers and their settling.
    rq.fimDaPassada();
  });

/** The card before a street race. */
const antesDaCorrida = (page: Page): Promise<void> =>
  page.evaluate(() => {
    // Stops at the card. The pictures of the box, the burnout and the rain start from here too and
    // go on with `abrirBox`, `irBurnout` or `irStage`, so a change here shows in all of them.
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
    const car = "imperial_cupe";
    // The build comes first because the rival's tune is worked out from it.
    const b = rq.defaultBuild(car);
    const rival = { nome: "Rui Biela", car, b, t: rq.defaultTune(car, b) };
    rq.abrirCorrida({
      tipo: "racha",
      local: "rua",
      titulo: "Racha contra Rui Biela",
      premio: 800,
      apostaLivre: true,
      rival,
    });
  });

/** A new game in a place of the city. */
const lugar = (onde: Lugar): TelaFotografada => ({
  nome: "cidade-" + onde,
  vai: async (page) => {
    await page.evaluate((onde) => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      // The new game is put into the hub before the journey, and the place is entered from there.
      rq.irModo("hub");
      rq.viajar(onde);
    }, onde);
    await espera(page, 900);
  },
});

/** Both cars on the line of a pro start, the ambers burning. */
const largada = (quando: string, noite: boolean): TelaFotografada => ({
  nome: "corrida-largada-" + quando,
  vai: async (page) => {
    await page.evaluate((noite) => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      const car = "imperial_cupe";
      const b = rq.defaultBuild(car);
      const rival = { nome: "Rui Biela", car, b, t: rq.defaultTune(car, b) };
      // Day 1 gives the rest of the weather, while night and rain are set over it: the picture is
      // dry whatever that day holds.
      const clima = { ...rq.climaDoDia(1), noite, chuva: false };
      rq.abrirCorrida({ tipo: "evento", local: "pista", noite, clima, rival });
      rq.irStage();
    }, noite);
    // The tree is changed only once the race's clock is running, since the new times are counted
    // from it.
    await page.waitForFunction(() => window.rq.race!.clock > 1.5);
    await page.evaluate(() => {
      const R = window.rq.race!;
      // The first three times are already due and the fourth is a minute off, so the lights stop
      // just before it. A minute outlasts both the half second below and the 15 s that `assentada`
      // may take.
      Object.assign(R, { pro: true, treeTimes: [R.clock, R.clock, R.clock, R.clock + 60] });
    });
    await espera(page, 500);
  },
});

/** Two turbocharged cars on their launch limiters, their pipes where `saida` says. */
const fogo = (quando: string, noite: boolean, saida: string): TelaFotografada => ({
  nome: "corrida-fogo-" + quando,
  vai: async (page) => {
    await page.evaluate(
      ([noite, saida]) => {
        const { rq } = window;
        rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
        const car = rq.S.cur;
        // `Object.assign` changes the stored build and returns that same object, so the tune below
        // is worked out with the turbo and the other parts in place.
        const b = Object.assign(rq.S.builds[car], { turbo: "t58", ecu: "m3", pneu: "slick", saida });
        const t = rq.defaultTune(car, b);
        rq.S.tunes[car] = t;
        const clima = { ...rq.climaDoDia(1), noite, chuva: false };
        // The rival gets the very build and tune of the player's car, so one set of parts puts
        // both on the limiter.
        rq.abrirCorrida({ tipo: "evento", local: "pista", noite, clima, rival: { nome: "Rui Biela", car, b, t } });
        rq.irStage();
        // With clutch and throttle both held the engine revs while the car stays on the line.
        // Nothing lets them go again, so the scene lasts until the picture is taken.
        rq.keys.clutch = rq.keys.throttle = true;
      },
      [noite, saida] as const,
    );
    await page.waitForFunction(() => window.rq.race!.s.f2s === 1);
  },
});

/** A tab of the paint shop, for a car with the drag-strip kit. */
const pintura = (aba: AbaPintura): TelaFotografada => ({
  nome: "pintura-" + aba,
  vai: async (page) => {
    await page.evaluate((aba) => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      // This is the car's own build, not a copy: the kit set on it below is there when the paint
      // scheme is applied.
      const b = rq.buildOf(rq.S.cur);
      b.visual = "prep";
      rq.aplicaModeloPlot(rq.S.cur, b, "patrocinado");
      // The tab is chosen before the screen opens, so that the first drawing already shows it.
      rq.poePintAba(aba);
      rq.abrir("pintura");
    }, aba);
    await espera(page, 300);
  },
});

/** Down a wet street at night, with the engine whole or just blown. */
const naChuva = (nome: string, quebra: boolean): TelaFotografada => ({
  nome,
  vai: async (page) => {
    await antesDaCorrida(page);
    await page.evaluate(() => {
      const { rq } = window;
      // Written into the race that the card announced, before `irStage` puts it on the track.
      // Night is set twice, for the race and its weather each have their own.
      Object.assign(rq.corrida!, {
        noite: true,
        clima: { ...rq.climaDoDia(1), noite: true, chuva: true, chuvaInt: 1 },
      });
      rq.irStage();
      rq.keys.throttle = true;
    });
    // The throttle is held from the line on, and 6 is the state of the tree in which the car may
    // go.
    await page.waitForFunction(() => window.rq.race!.tree === 6);
    await page.evaluate(() => {
      window.rq.keys.clutch = false;
    });
    // Twelve metres on, the car is well away from the line. It is still moving when the picture
    // without a breakage is taken.
    await page.waitForFunction(() => window.rq.race!.s.x > 12);
    if (!quebra) return;
    await page.evaluate(() => {
      // The breakage is written into the running car rather than provoked, so it comes at the same
      // spot each time; the wait below gives its effects time to show.
      window.rq.race!.s.broke = "Biela";
    });
    await espera(page, 700);
  },
});

/** The player's car on the line, after `prepara` changed it. */
const naLinhaCom = (nome: string, prepara: () => void): TelaFotografada => ({
  nome,
  vai: async (page) => {
    await page.evaluate(() => {
      window.rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
    });
    // `prepara` is sent to the page by itself and may use only `window.rq` and what it declares.
    // It runs after the new game, which would undo its changes, and before the race, which is
    // opened with the car as it left it.
    await page.evaluate(prepara);
    await page.evaluate(() => {
      window.rq.abrirCorrida({ tipo: "treino", local: "pista" });
      window.rq.irStage();
    });
    await espera(page, 900);
  },
});

/** The parts shop on the garage's computer, on one of its pages. */
const loja = (nome: string, cat: string, carrinho: boolean): TelaFotografada => ({
  nome,
  vai: async (page) => {
    await page.evaluate(
      ([cat, carrinho]) => {
        const { rq } = window;
        rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
        // A fixed purse and level, so that the shop's page doesn't hang on what a new game begins
        // with.
        Object.assign(rq.S, { money: 9480, nivel: 3 });
        // Without `carrinho` the cart stays as the new game left it; the line below sets in both
        // cases whether it stands open.
        if (carrinho) rq.S.carrinho = [{ cat: "alim", id: "weber", qtd: 1 }];
        rq.poeCarrinhoAberto(carrinho);
        rq.abrir("internet", { cat });
      },
      [cat, carrinho] as const,
    );
    await espera(page, 400);
  },
});

/**
 * Browsers take entries from one queue in this order but work side by side, so pictures may finish
 * in another. A filter takes every name that contains it: `titulo` also brings `titulo-com-jogo`.
 */
export const TELAS: TelaFotografada[] = [
  {
    nome: "abertura-luzes",
    abertura: { busca: "?splash=1", semEsperar: true },
    vai: (page) => page.waitForSelector("#splash.verde"),
  },
  {
    nome: "abertura-carga",
    abertura: {
      busca: "?splash=1",
      semEsperar: true,
      // Held back, so that the bar stands still half way.
      antes: (page) => page.route("**/manifest.json", () => new Promise(() => {})),
    },
    vai: async (page) => {
      // The bar has to be in sight before the clock starts; the wait then lets it reach the point
      // where the held request stops it.
      await page.waitForSelector("#splash-carga:not([hidden])");
      await espera(page, 600);
    },
  },
  { nome: "titulo", vai: (page) => espera(page, 300) },
  {
    nome: "titulo-com-jogo",
    vai: async (page) => {
      await page.evaluate(() => {
        // The order matters: the paint is changed before `salvar`, and the title opens after it,
        // so that it finds the stored game with the red car.
        const { abrirTitulo, buildOf, novoJogo, salvar } = window.rq;
        novoJogo({ nome: "Ana Souza", apelido: "Ana Faísca", numero: 77, visual: {} });
        buildOf("fernao").paint = "vermelho";
        salvar();
        abrirTitulo();
      });
      await espera(page, 300);
    },
  },
  {
    nome: "novo-piloto",
    vai: async (page) => {
      // No waits are written here, because Playwright's clicks and fills wait by themselves for
      // each element to be ready.
      await page.locator("#m-novo").click();
      await page.locator("#n-nome").fill("Ana Souza");
      await page.locator("#n-numero").fill("77");
      await page.getByRole("button", { name: "Laranja" }).click();
    },
  },
  ...DOS_MENUS,
  ...DO_ONLINE,
  ...DA_ATUALIZACAO,
  loja("loja-inicio", "inicio", false),
  loja("loja-pecas", "turbo", false),
  loja("loja-carrinho", "alim", true),
  pintura("cor"),
  pintura("acab"),
  pintura("plot"),
  {
    nome: "foto-do-carro",
    vai: async (page) => {
      await page.evaluate(() => {
        const { rq } = window;
        rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
        rq.abrirFotoCarro(rq.S.cur);
      });
      await espera(page, 300);
    },
  },
  ...DO_DINO,
  ...DAS_COMPETICOES,
  ...DOS_CAMPEONATOS,
  ...DO_MODULO,
  ...DA_OFICINA,
  ...DA_HISTORIA,
  ...DA_CARREIRA,
  ...DO_MERCADO,
  ...DAS_AULAS,
  ...PRIMEIRA_NOITE,
  ...DA_CIDADE,
  lugar("garagem"),
  lugar("mapa"),
  lugar("autodromo"),
  lugar("oficina"),
  lugar("rua"),
  lugar("desmanche"),
  cenarios(1),
  cenarios(2),
  cenarios(3),
  cenarios(4),
  folha("carros-serie", 'folhaDeCarros("serie")'),
  folha("carros-maiores", 'folhaDeCarros("maiores")'),
  folha("carros-menores", 'folhaDeCarros("menores")'),
  folha("acessorios", "folhaDeAcessorios()"),
  ...[0, 11, 22, 33].map((de) => folha(`escapes-${1 + de / 11}`, `folhaDeEscapes(${de}, ${de + 11})`)),
  folha("chamas", "folhaDeChamas()"),
  folha("pilotos", "folhaDePilotos()"),
  folha("capacetes", "folhaDeCapacetes()"),
  folha("plotagens", "folhaDePlotagens()"),
  folha("pessoas", "folhaDePessoas()"),
  folha("pessoas-retratos", 'folhaDePessoas("retrato")'),
  folha("pessoas-cabelos", 'folhaDeOpcoes("cabelo", "retrato")'),
  folha("pessoas-humores", 'folhaDeOpcoes("expressao", "retrato")'),
  folha("pessoas-roupas", 'folhaDeOpcoes("roupa")'),
  folha("pessoas-poses", 'folhaDeOpcoes("pose")'),
  folha("pessoas-itens", 'folhaDeOpcoes("mao")'),
  {
    nome: "visual-do-piloto",
    vai: async (page) => {
      await page.evaluate(() => {
        const { rq } = window;
        // The look is given in full here, not as `{}`, since it is what this screen shows and
        // edits.
        rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: rq.padraoJogador() });
        rq.abrir("visual");
      });
      await espera(page, 900);
    },
  },
  folha("garagens", "folhaDeGaragens()"),
  folha("lugares", "folhaDeLugares()"),
  folha("lugares-estreitos", "folhaDeLugares(480)"),
  folha("instrumentos", "folhaDeInstrumentos()"),
  folha("motores", "folhaDeFamilias()"),
  folha("motores-turbo", 'folhaDeFamilias({ turbo: "t58", ic: "front", alim: "inj" })'),
  folha("cofres", "folhaDeCofres()"),
  ...[1, 2, 3, 4, 5].map((n) => folha("vozes-" + n, `folhaDeVozes(${n})`)),
  quadros(1),
  quadros(2),
  quadros(3),
  quadros(4),
  { nome: "corrida-cartao", vai: antesDaCorrida },
  { nome: "corrida-box", vai: (page) => antesDaCorrida(page).then(() => page.evaluate(() => window.rq.abrirBox())) },
  {
    nome: "corrida-burnout",
    vai: async (page) => {
      await antesDaCorrida(page);
      await page.evaluate(() => window.rq.irBurnout());
      // `race` may not be there yet right after `irBurnout`; `?.` then gives undefined and the
      // condition is simply asked again.
      await page.waitForFunction(() => window.rq.race?.bf === "agua");
    },
  },
  naChuva("corrida-chuva", false),
  naChuva("corrida-motor-quebrado", true),
  largada("dia", false),
  largada("noite", true),
  fogo("dia", false, "traseira"),
  fogo("noite", true, "capo"),
  naLinhaCom("corrida-nitro", () => {
    const { rq } = window;
    const b = rq.buildOf(rq.S.cur);
    // A copy, since `b` is changed in place on the next line. Without it `antes` would be the same
    // object and already say "umido", and the installation would see no difference.
    const antes = { ...b };
    b.nitro = "umido";
    rq.nitroAoInstalar(rq.S.cur, b, rq.tuneOf(rq.S.cur), "nitro", "umido", antes);
  }),
  naLinhaCom("corrida-automatico", () => {
    const { rq } = window;
    // Both fields change together, because the current car has to be one of those owned.
    Object.assign(rq.S, { owned: ["varsa"], cur: "varsa" });
  }),
  { nome: "resultado-faixa", vai: (page) => resultado(page).then(() => espera(page, 1200)) },
  { nome: "resultado-cupom", vai: (page) => resultado(page).then(() => espera(page, 2800)) },
  {
    nome: "quadro",
    vai: async (page) => {
      await page.evaluate(() => {
        window.rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
        window.rq.abrir("quadro");
      });
      await espera(page, 300);
    },
  },
  {
    nome: "cena-escolha",
    vai: async (page) => {
      await page.evaluate(() => {
        const { rq } = window;
        rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
        const escolha = [{ t: "R$ 1.000. Abate da bicicleta." }, { t: "Só a revanche." }];
        // Queueing a scene doesn't show it yet; `tocarFila` starts the queue. The scene ends in
        // two answers, and nobody picks one.
        rq.enfileiraCena([{ cena: "posto", q: "juninho", t: "Vale mil ou vale só a revanche?!", escolha }]);
        rq.tocarFila();
      });
      await espera(page, 300);
    },
  },
  {
    nome: "modo-livre",
    vai: async (page) => {
      await page.evaluate(() => {
        window.rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
        window.rq.entrarLivre();
      });
      // A real key press, where other entries write to `rq.keys`. It is never let go: the car
      // keeps running until the page closes.
      await page.keyboard.down("w");
      // Stays falsy until a first `t60` has been made, so the picture shows a result and not an
      // empty table.
      await page.waitForFunction(() => window.rq.race?.livre?.melhor.t60);
    },
  },
];
