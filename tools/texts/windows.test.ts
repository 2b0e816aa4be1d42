/*
 * Draws careers and cars, renders the windows and enters races on a page that is only a stub. The
 * replaced `el`, `fill`, `toast` and `modal` put the strings they are given into one shared set,
 * `ouvidos`. Afterwards each language translates that set, and what still reads as Portuguese
 * fails the test. The mocks stand before the game's modules load; the globals and the manifest
 * follow in `beforeAll`, before the first draw.
 */
import { readFileSync } from "node:fs";
import { beforeAll, expect, it, vi } from "vitest";
import { CARS, CAT, mkBuild, PARTS } from "../../src/catalogue";
import { type Build, type Manifesto, poeMAN, rng, S } from "../../src/core";
import { guardaPuxada, poeEcuPag } from "../../src/dyno";
import { entrarIndice, entrarRacha, gerarQuadro, type ItemDeCorrida } from "../../src/events";
import { Dicionario } from "../../src/i18n/dictionary";
import { registraNomes } from "../../src/i18n/language";
import { fala, tr } from "../../src/i18n/translator";
import { monta } from "../../src/montagem";
import { painelBox, painelPre, race } from "../../src/race";
import { DEGRAUS } from "../../src/rules";
import { novoJogo } from "../../src/save";
import { type ArgsJanela, JANELAS, poeJanela, poeJanelaArgs, poeModo } from "../../src/shell";
import { defaultTune, dynoSweep, engineSpec } from "../../src/sim";
import { terminaPassada } from "../played-moments";
import { semPagina } from "../without-page";
import { IDIOMAS_TRADUZIDOS, tabelaDe } from "./dictionary-files";
import { achaPortugues } from "./screen-texts";

/**
 * Made-up cars in every window, on the dyno and in a race: nothing that the game says about them is left in Portuguese.
 * With many more of them:
 *
 *     CARROS=100 npx vitest run --project unit tools/texts/windows.test.ts
 */
const CARROS = Number(process.env["CARROS"] ?? 2);

/** A page on which everything can be done, and that hears every text. */
const pagina = vi.hoisted(() => {
  // The target is a class because a proxy can be called and constructed only if its target can; on
  // a plain object the last two traps would never run.
  const tudo: object = new Proxy(class {}, {
    get: (_, nome) => {
      // Conversion to text or number needs a primitive here; getting the proxy back would throw a
      // TypeError.
      if (nome === Symbol.toPrimitive) return () => "";
      // Otherwise the truthy proxy would make every `instanceof` against a stubbed class true.
      if (nome === Symbol.hasInstance) return () => false;
      // Destructuring gets up to four usable elements, and a loop over the proxy ends.
      if (nome === Symbol.iterator) return () => [tudo, tudo, tudo, tudo][Symbol.iterator]();
      return nome === "length" ? 0 : tudo;
    },
    // A false result would make assignments throw in strict mode.
    set: () => true,
    apply: () => tudo,
    construct: () => tudo,
  });
  const ouvidos = new Set<string>();
  const ouve = (filho: unknown): void => {
    if (Array.isArray(filho)) filho.forEach(ouve);
    else if (typeof filho === "string") ouvidos.add(filho);
  };
  const el = (_tipo: string, atributos: Record<string, unknown> | null, ...filhos: unknown[]): object => {
    // Only the children are exempt: the attributes below are heard even with translate="no". An
    // element nested inside was heard already, since arguments are evaluated before the outer
    // call.
    if (atributos?.["translate"] !== "no") ouve(filhos);
    for (const nome of ["title", "aria-label", "placeholder", "alt"]) ouve(atributos?.[nome]);
    return tudo;
  };
  const fill = (_onde: unknown, ...filhos: unknown[]): object => {
    ouve(filhos);
    return tudo;
  };
  return { tudo, ouvidos, ouve, el, fill };
});

// Vitest lifts mocks above the imports, which is why `pagina` has to come from `vi.hoisted`.
vi.mock("../../src/platform/canvas/elements", () => ({
  el: pagina.el,
  fill: pagina.fill,
  foca() {},
  $: () => pagina.tudo,
}));
// The second promise never settles, so whatever waits for it goes no further.
vi.mock("../../src/later-scripts", () => ({ async chegamOsScripts() {}, chegaOOnline: () => new Promise(() => {}) }));
vi.mock("../../src/shell/ui/toasts", () => ({ toast: pagina.ouve }));
vi.mock("../../src/shell/ui/dialog", async (original) => ({
  ...(await original<object>()),
  modal: (titulo: string, corpo: unknown, botoes: { txt?: string }[] = []) =>
    pagina.ouve([titulo, corpo, botoes.map(({ txt }) => txt)]),
  modalAberto: () => false,
}));
vi.mock("../../src/shell/screens", async (original) =>
  (await import("../without-page")).telasSemPagina(await original()),
);

beforeAll(() => {
  monta();
  semPagina();
  for (const nome of ["document", "getComputedStyle", "matchMedia", "Image", "Node", "Element", "HTMLElement"])
    vi.stubGlobal(nome, pagina.tudo);
  for (const nome of ["IntersectionObserver", "ResizeObserver"]) vi.stubGlobal(nome, pagina.tudo);
  vi.stubGlobal("window", globalThis);
  // The callback is never called, so no frame loop runs.
  vi.stubGlobal("requestAnimationFrame", () => 0);
  poeMAN(JSON.parse(readFileSync("public/assets/manifest.json", "utf8")) as Manifesto);
});

const PAGINAS = ["home", "painel", "inj", "ign", "lam", "larg", "bicos", "clima", "assist", "boost"] as const;

/** Some car, more or less changed and more or less well tuned, at some point of a career. */
function sorteiaCarro(r: () => number): void {
  const um = <T>(lista: readonly T[]): T => lista[Math.floor(r() * lista.length)];
  novoJogo({ nome: "Zyx", apelido: "Qwy", numero: 77, visual: {} });
  poeModo("hub");
  const dificuldade = um(["facil", "normal", "dificil"] as const);
  Object.assign(S, {
    dia: 1 + Math.floor(r() * 300),
    money: um([0, 4000, 900_000]),
    nivel: um([1, 3, 7]),
    dificuldade,
  });
  Object.assign(S, { ato: Math.floor(r() * 35), flags: { ...S.flags, ato1: true } });
  const degrau = um(DEGRAUS);
  const id = r() < 0.5 ? degrau.car : um(Object.keys(CARS));
  const b: Build = mkBuild(id, id === degrau.car ? { ...degrau.b } : {});
  for (const [cat] of CAT) {
    // `r()` stands first, so each category uses up a number even when it is skipped. About one in
    // five gets past it.
    if (r() > 0.2 || !PARTS[cat]?.length || !(cat in b)) continue;
    // The part is tried in a copy; if `engineSpec` throws, `b` keeps what it had.
    const com = { ...b, [cat]: um(PARTS[cat]).id };
    try {
      engineSpec(id, com);
      Object.assign(b, com);
    } catch {
      // The two don't go together.
    }
  }
  const t = defaultTune(id, b);
  // The jet becomes a multiple of 5 at roughly 0.8 to 1.3 times its default: from 120 with a draw
  // of 0.5, 120 × 0.21 = 25.2, rounded to 25, gives 125.
  if (r() < 0.7) Object.assign(t, { gic: 5 * Math.round(t.gic * (0.16 + 0.1 * r())), ponto: Math.floor(r() * 28) });
  Object.assign(S, { owned: [id], cur: id });
  S.builds[id] = b;
  S.tunes[id] = t;
  guardaPuxada({ id, b, t, cliente: false }, dynoSweep(id, b, t));
}

function olhaTudo(r: () => number): void {
  const abre = (nome: string, args: ArgsJanela = {}): void => {
    poeJanela(nome);
    // Window and arguments are set before `render`, which is handed only the container.
    poeJanelaArgs(args);
    JANELAS[nome].render(pagina.tudo as HTMLElement);
  };
  for (const nome of Object.keys(JANELAS)) abre(nome);
  for (const [cat] of CAT) if (r() < 0.3) for (const nome of ["oficina", "internet"]) abre(nome, { cat, sel: cat });
  for (const pag of PAGINAS) {
    poeEcuPag(pag);
    abre("modulo");
  }
  const corridas = gerarQuadro().itens.filter((it): it is ItemDeCorrida => it.tipo === "racha" || it.tipo === "indice");
  for (const it of corridas.slice(0, 2)) {
    (it.tipo === "racha" ? entrarRacha : entrarIndice)(it);
    // An import is a live binding, so this sees the state after the entry call; without a race
    // there are no panels to draw.
    if (!race) continue;
    painelPre();
    painelBox();
    terminaPassada(r() < 0.5);
  }
}

it.each(IDIOMAS_TRADUZIDOS)(
  "whatever the car, nothing is said about it in Portuguese: %s",
  { timeout: 3_600_000 },
  (idioma) => {
    const dicionario = new Dicionario(idioma, tabelaDe(idioma));
    registraNomes(idioma, dicionario);
    fala(idioma, dicionario);
    // The set is shared by all languages and would still hold what the one before heard.
    pagina.ouvidos.clear();
    // The same seed for each language, so its draws start from the same point.
    const r = rng(7);
    for (let n = 0; n < CARROS; n++) {
      sorteiaCarro(r);
      olhaTudo(r);
    }
    const portugues = achaPortugues(idioma);
    // Has to run before the language is set back below, because `tr` translates into the current
    // one.
    const ficou = [...pagina.ouvidos].filter((texto) => !texto.startsWith("/") && portugues(tr(texto)));
    fala("pt", null);
    // Had the stubs heard nothing, the list of leftovers would be empty too and the test would
    // pass for no reason.
    expect(pagina.ouvidos.size).toBeGreaterThan(1000);
    expect(ficou).toEqual([]);
  },
);
