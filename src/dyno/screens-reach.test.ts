/*
 * Moves the controls of the workshop, pit box and engine module at random, then checks that the
 * car's build and tune pass the game's own checks unchanged. The drawing layer is mocked: a screen
 * that opens leaves the arguments of its steppers in `naTela.passos`, and `mexeEmTudo` works their
 * getters and setters directly. A second test puts ready-made cars and tunes through some of the
 * same checks without opening a screen.
 */
import { beforeAll, expect, it, vi } from "vitest";
import { preparaArteNoNode } from "../../tools/art-in-node";
import { carroAoAcaso, mudaPecas } from "../../tools/random-car";
import { CARS, mkBuild, PARTS } from "../catalogue";
import { arredonda, clamp, rng, S } from "../core";
import { type AcertoNoBox, CONTEUDO_DA_ABA } from "../race/lobby/pit-box-tabs";
import { rivalTune } from "../rules";
import { buildOf, type CarroDaBancada, tuneOf } from "../save";
import type { stepper } from "../shell";
import { acertoDasTelas, defaultTune, engineSpec, limpaAcerto, montagemDasTelas, safeTune } from "../sim";
import { AJUSTE_BLACK, BUILD_BLACK, CARRO_BLACK } from "../story/opening/boss";
import { montavel } from "../workshop/buildable";
import { gerarCarrosUsados } from "../workshop/garage/junkyard/used-cars";
import { detalheSistema } from "../workshop/window/system-panel";
import { passoItem, passoMapa } from "./module/map-steps";
import { blocosDaPagina } from "./module/page-blocks";
import type { PaginaEcu } from "./module/module-state";
import { paginaModuloDados } from "./module/page-data";

/** CARROS=500 tries so many; DE=100 begins at that one. */
const CARROS = Number(process.env["CARROS"] ?? 5);
const DE = Number(process.env["DE"] ?? 0);

type Passo = Parameters<typeof stepper>;
/**
 * Hoisted because `vi.mock` factories run before the module's own constants are set.
 */
const naTela = vi.hoisted(() => ({ passos: [] as unknown[] }));

vi.mock("../shell/ui/toasts", () => ({ toast: () => {} }));
/** A screen of which only the controls are real. */
const coisa = vi.hoisted(() => (): unknown => {
  const eu: unknown = new Proxy(() => {}, {
    // Conversion to text or number needs a primitive; handing back the proxy there would throw a
    // TypeError.
    get: (_, nome) => (nome === Symbol.toPrimitive ? () => "" : nome === "isConnected" ? false : eu),
    // A `set` trap that doesn't return true throws in strict code.
    set: () => true,
    apply: () => eu,
  });
  return eu;
});
vi.mock("../shell/ui/stepper", () => ({
  stepper: (...o: unknown[]) => {
    naTela.passos.push(o);
    return coisa();
  },
}));
vi.mock("../platform/canvas/elements", async (original) => ({
  ...(await original<object>()),
  el: coisa,
  fill: () => {},
  canvasDe: () => [coisa(), coisa()],
}));

beforeAll(preparaArteNoNode);
beforeAll(() => {
  vi.stubGlobal("document", coisa());
  vi.stubGlobal("HTMLElement", class {});
  vi.stubGlobal("window", { innerWidth: 1280, innerHeight: 800 });
  // The callback is dropped, so animation loops don't start.
  vi.stubGlobal("requestAnimationFrame", () => 0);
  // What a screen works out afterwards has nobody to look at it.
  vi.useFakeTimers();
});

/** Presses "−" or "+" as often as the hand likes. */
function aperta(r: () => number, [, , get, set, o]: Passo): void {
  const sentido = r() < 0.5 ? -1 : 1;
  for (let n = Math.floor(r() * 60); n > 0; n--) {
    // The range is asked for again at each press, as it may depend on what was just set.
    const [min, max] = o.faixa?.() ?? [o.min, o.max];
    // An unset value starts from the minimum. At 10 with step 3 and maximum 12, the first press
    // gives 12 and later ones change nothing, so `set` isn't called again.
    const novo = arredonda(clamp((get() ?? min) + sentido * o.step, min, max), o.casas);
    if (Number.isFinite(novo) && novo !== get()) set(novo);
  }
}

const PAGINAS: readonly PaginaEcu[] = ["inj", "ign", "lam", "clima", "larg", "boost", "assist"];

/** Every control of the workshop, the pit box and the engine module, each moved by chance. */
function mexeEmTudo(r: () => number, id: string): Set<string> {
  const [b, t] = [buildOf(id), tuneOf(id)];
  const c: CarroDaBancada = { id, b, t, cliente: false };
  const nomes = new Set<string>();
  const mexe = (abre: () => unknown): void => {
    naTela.passos = [];
    abre();
    for (const passo of naTela.passos as Passo[]) {
      nomes.add(passo[0]);
      aperta(r, passo);
    }
  };
  for (const cat of Object.keys(PARTS)) mexe(() => detalheSistema(c, cat));
  // Worked out after the workshop's controls have moved, so the pit box gets the spec of the build
  // as it now stands.
  const E = engineSpec(id, b);
  const box = {
    ...{ car: id, b, t, E, mudou() {} },
    // The pit box draws through its own `passo`, which feeds the same list as the mocked stepper.
    passo: (...o: Passo) => void naTela.passos.push(o),
  } as unknown as AcertoNoBox;
  for (const aba of Object.values(CONTEUDO_DA_ABA)) mexe(() => aba(box));
  if (b.ecu === "none") return nomes;
  for (const pag of PAGINAS) {
    const dados = paginaModuloDados(pag, id, b, t);
    mexe(() => blocosDaPagina(pag, c, dados));
    for (const item of dados.itens) for (let n = Math.floor(r() * 30); n > 0; n--) passoItem(item, r() < 0.5 ? -1 : 1);
    // Seven presses in ten go up, so 60 of them drift about 24 steps upward in total, spread over
    // random cells.
    for (const { arr, o } of dados.mapas)
      for (let n = 0; n < 60; n++) passoMapa(arr, Math.floor(r() * (o.n ?? arr.length)), r() < 0.3 ? -1 : 1, o);
  }
  return nomes;
}

it("whatever the workshop builds and any screen sets is raced as it is", { timeout: 30_000 + 5_000 * CARROS }, () => {
  const nomes = new Set<string>();
  for (let n = DE; n < DE + CARROS; n++) {
    const id = carroAoAcaso(n);
    // The seed hangs on `n` alone, so the number in a failure message can be run again with DE set
    // to it and CARROS=1.
    const r = rng(n * 104_729 + 7);
    // From the second round on, parts change under settings made for the earlier ones.
    for (let vez = 0; vez < 3; vez++) {
      mudaPecas(r, id, 12);
      for (const nome of mexeEmTudo(r, id)) nomes.add(nome);
    }
    const [b, t] = [buildOf(id), tuneOf(id)];
    expect(montavel(id, b), `${n} ${id}`).toBe(true);
    expect(montagemDasTelas(id, b), `${n} ${id}`).toEqual(b);
    expect(acertoDasTelas(id, b, t), `${n} ${id}`).toEqual(t);
    // Works on a clone, so a repair can't touch the tune itself; null means that nothing needed
    // one.
    expect(limpaAcerto(id, b, structuredClone(t)), `${n} ${id}: what the next load repairs`).toBeNull();
  }
  // Without this the test would still pass if the mocks caught no controls at all.
  expect(nomes.size).toBeGreaterThan(25);
});

it("so are cars as they come, as the mechanic sets them, from the scrapyard, and the one that the story gives", () => {
  for (const id of Object.keys(CARS)) {
    S.cur = id;
    const b = mkBuild(id);
    for (const t of [defaultTune(id, b), safeTune(id, b, defaultTune(id, b)), rivalTune(id, b)]) {
      expect(montavel(id, b), id).toBe(true);
      // `toBe` asks for the very same object, not just an equal one.
      expect(acertoDasTelas(id, b, t), id).toBe(t);
    }
  }
  const dele = mkBuild(CARRO_BLACK, BUILD_BLACK);
  const doBlack = rivalTune(CARRO_BLACK, dele, AJUSTE_BLACK);
  expect([montavel(CARRO_BLACK, dele), acertoDasTelas(CARRO_BLACK, dele, doBlack)]).toEqual([true, doBlack]);
  for (let dia = 1; dia <= 60; dia++)
    for (const { id, b } of gerarCarrosUsados(dia)) expect(montavel(id, b), `${id} ${b.motor}`).toBe(true);
});
