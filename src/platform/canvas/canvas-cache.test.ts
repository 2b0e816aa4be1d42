/*
 * Checks what leaves the canvas caches, and in what order: over one cache's ceiling, over the
 * common one, under memory pressure, with age and after a lost context. Plain objects with a width
 * and a height stand for canvases, and a width of 0 shows that one was freed. The list of caches,
 * the reset steps, the use counter and the canvas factory belong to the modules, so they carry
 * over from test to test; that is why each cache here has its own name.
 */
import { afterEach, expect, test, vi } from "vitest";
import { aoRefazerArtes, contaPerdasDe, gerArte, refazArtes, tabelaDeArte } from "./art-reset";
import { canvasDe, fazComTelas, type Tela, usaFabricaDeTela } from "./canvas";
import { abreLugar, cacheCanvas, liberaCanvas, memCanvas, podaCaches } from "./canvas-cache";

/**
 * The default size is exactly 1 megapixel, so the totals below read as numbers of canvases.
 */
const tela = (w = 1000, h = 1000): Tela => ({ width: w, height: h }) as Tela;

afterEach(() => vi.useRealTimers());

test("the canvas used longest ago goes when the area is over the ceiling", () => {
  const cache = cacheCanvas("teto", 3, 2);
  const [a, b, c, d] = [tela(), tela(), tela(), tela()];
  cache.guarda("a", a);
  cache.guarda("b", b);
  cache.guarda("c", c);
  cache.pega("a");
  // Using "a" moved it behind "c", so the order is now b, c, a, d. The total of 4 passes the
  // ceiling of 3, and dropping "b" is enough.
  cache.guarda("d", d);
  expect([...cache.m.keys()]).toEqual(["c", "a", "d"]);
  expect(b.width).toBe(0);
  // Sheets hung on a stored canvas count once the cache measures again.
  a._arcos = new Map([["x", { corpo: tela(), caixa: tela() }]]);
  // With its two sheets "a" counts 3, which makes 1 + 3 + 1 = 5. Dropping "c" leaves 4, still over
  // 3, but the minimum of two entries ends the pruning.
  cache.reconta();
  expect([...cache.m.keys()]).toEqual(["a", "d"]);
  expect(cache.mpx).toBe(4);
});

test("the minimum stays however large it is, and a value stored again isn't freed", () => {
  const cache = cacheCanvas("mínimo", 1, 2);
  const [a, b] = [tela(3000), tela(3000)];
  cache.guarda("a", a);
  cache.guarda("b", b);
  cache.guarda("a", a);
  expect([a.width, b.width, cache.mpx]).toEqual([3000, 3000, 6]);
  const nova = tela();
  cache.guarda("a", nova);
  expect([a.width, nova.width]).toEqual([0, 1000]);
});

test("under memory pressure every cache keeps its two newest, or fewer", () => {
  const muitos = cacheCanvas("muitos", 50, 24);
  const um = cacheCanvas("um", 50, 1);
  for (const chave of ["a", "b", "c", "d"]) {
    muitos.guarda(chave, tela());
    um.guarda(chave, tela());
  }
  // What stays is the smaller of 2 and the cache's own minimum: two of "muitos", whose minimum is
  // 24, and one of "um".
  podaCaches();
  expect([[...muitos.m.keys()], [...um.m.keys()]]).toEqual([["c", "d"], ["d"]]);
  expect(memCanvas()).toContainEqual({ nome: "um", n: 1, mpx: 1, teto: 50 });
});

test("when all canvases together are over their ceiling, the pictures used longest ago give way in every cache", () => {
  // Living canvases are counted through weak references; this array holds them so that garbage
  // collection can't lower the count.
  const cenario: Tela[] = [];
  usaFabricaDeTela(
    (width, height) => Object.assign(tela(width, height), { getContext: () => ({}) }) as unknown as Tela,
  );
  const pinta = (): Tela => canvasDe(1000, 1000)[0];
  const [corpos, rodas] = [cacheCanvas("corpos", 50, 2), cacheCanvas("rodas", 50, 1)];
  for (const chave of ["a", "b", "c", "d"]) {
    corpos.guarda(chave, pinta());
    rodas.guarda(chave, pinta());
  }
  corpos.pega("a");
  expect(abreLugar()).toBe(true);
  expect([corpos.m.size, rodas.m.size]).toEqual([4, 4]);
  // Nobody's cache holds a painted place.
  while (cenario.length < 19) cenario.push(pinta());
  // 8 cached and 19 held canvases make 27, three over the common ceiling of 24. By last use, "a"
  // of rodas goes first, then "b" of corpos, then "b" of rodas; "a" of corpos was used again and
  // stays.
  expect(abreLugar()).toBe(true);
  expect([[...corpos.m.keys()], [...rodas.m.keys()]]).toEqual([
    ["c", "d", "a"],
    ["c", "d"],
  ]);
  while (cenario.length < 30) cenario.push(pinta());
  // Now 24 + 11 = 35. The cache passed in is spared, and corpos can give only "c" before it
  // reaches its minimum of two.
  expect(abreLugar(rodas)).toBe(false);
  expect([[...corpos.m.keys()], [...rodas.m.keys()]]).toEqual([
    ["d", "a"],
    ["c", "d"],
  ]);
});

test("blank pictures are tried again after two seconds", () => {
  vi.useFakeTimers();
  const cache = cacheCanvas("brancas", 9);
  const branca = Object.assign(tela(), { __vazio: {} });
  cache.guarda("branca", branca as unknown as Tela);
  cache.guarda("feita de uma branca", tela(), false);
  cache.guarda("inteira", tela());
  const achadas = (): string[] => ["branca", "feita de uma branca", "inteira"].filter((k) => cache.pega(k));
  // What is made with them isn't whole either.
  expect(["branca", "feita de uma branca", "inteira"].map((k) => fazComTelas(() => cache.pega(k)).inteiro)).toEqual([
    false,
    false,
    true,
  ]);
  vi.advanceTimersByTime(2000);
  expect(achadas()).toHaveLength(3);
  // The age must exceed 2000 ms, so the entries still served at exactly 2000. Being read doesn't
  // renew their time.
  vi.advanceTimersByTime(1);
  expect(achadas()).toEqual(["inteira"]);
});

test("a canvas is freed with all that hangs on it, also inside a record", () => {
  const folhas = [tela(), tela(), tela()];
  const c = Object.assign(tela(), {
    _arcos: new Map([["a", { corpo: folhas[0], caixa: folhas[1] }]]),
    _oleo: new Map([["3", folhas[2]]]),
  });
  liberaCanvas({ c });
  expect([c, ...folhas].map((f) => f.width)).toEqual([0, 0, 0, 0]);
  expect(() => [null, undefined, 7, {}].forEach(liberaCanvas)).not.toThrow();
});

test("a lost context empties every cache and table, also after one that fails", () => {
  const guarda = { perdas: 0 };
  contaPerdasDe(guarda);
  const cache = cacheCanvas("refeita", 9);
  const tabela = tabelaDeArte<number>("números");
  aoRefazerArtes("falha", () => {
    throw new Error("x");
  });
  // Steps run in the order they were registered, so this table is emptied only if the reset goes
  // on past the failing one.
  const depois = tabelaDeArte<number>("depois da falha");
  const c = cache.guarda("c", tela());
  tabela.set("a", 1);
  depois.set("b", 2);
  const aviso = vi.spyOn(console, "warn").mockImplementation(() => {});
  guarda.perdas++;
  refazArtes();
  expect([c.width, cache.m.size, tabela.size, depois.size, gerArte()]).toEqual([0, 0, 0, 0, 1]);
  expect(aviso).toHaveBeenCalledOnce();
  aviso.mockRestore();
  // The registry outlives the test; the same name replaces the failing step.
  aoRefazerArtes("falha", () => {});
});
