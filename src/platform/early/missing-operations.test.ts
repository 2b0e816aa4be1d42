/*
 * Bundles the replacements for ES5 and runs them in a context whose newer operations were deleted.
 * Each expression must then give the same JSON there as in an untouched context. `structuredClone`
 * is checked by its own expected result and not by comparison.
 */
import { createContext, runInContext } from "node:vm";
import { build } from "esbuild";
import { expect, it } from "vitest";

/** Written out for the engine without them, and for the one that has them. */
const CONTAS = [
  "[1,2,3].at(-1)",
  "'abc'.at(-2)",
  "new Uint8Array([4,5]).at(-1)",
  "[1,2,3].findLast(n => n < 3)",
  "[1,2,3].findLastIndex(n => n > 5)",
  "[3,1,2].toSorted((a, b) => b - a)",
  "[1,2,3].toReversed()",
  "[1,2,3,4].toSpliced(1, 2, 9)",
  "[1,2,3].with(-1, 7)",
  "'a.b.c'.replaceAll('.', '$')",
  "'a1b22'.replaceAll(/\\d+/g, n => n.length)",
  "[...'a1b22'.matchAll(/([a-z])(\\d*)/g)].map(m => [m.index, m[1], m[2]])",
  "[...'ab'.matchAll(/x*/g)].length",
  "(() => { try { 'aa'.matchAll(/a/); } catch (e) { return e instanceof TypeError; } })()",
  "[Object.hasOwn({ a: 1 }, 'a'), Object.hasOwn({}, 'toString')]",
  "Object.fromEntries(new Map([['a', 1], ['b', 2]]))",
];

/**
 * Has to run before the bundle, since a name that still exists is never replaced. The prototype
 * above Int8Array's is shared by all typed arrays, so one deletion covers them all.
 */
const TIRA = `
  for (const k of ["at", "findLast", "findLastIndex", "toSorted", "toReversed", "toSpliced", "with"]) {
    delete Array.prototype[k];
    delete Object.getPrototypeOf(Int8Array.prototype)[k];
  }
  for (const k of ["at", "replaceAll", "matchAll"]) delete String.prototype[k];
  for (const k of ["hasOwn", "fromEntries"]) delete Object[k];
  delete Promise.allSettled;`;

it("an older engine gets what it lacks, and it does what the others do", async () => {
  // The entry is a string without a place on disk, so `resolveDir` tells where its relative import
  // starts.
  const { outputFiles } = await build({
    stdin: {
      contents: 'import { completaOperacoes } from "./missing-operations"; completaOperacoes(globalThis);',
      resolveDir: import.meta.dirname,
    },
    ...{ bundle: true, write: false, format: "iife", target: "es5" },
  });
  const velho = createContext({});
  runInContext(TIRA, velho);
  runInContext(outputFiles[0].text, velho);
  const novo = createContext({});
  for (const conta of CONTAS) {
    // Turned into text inside the context, because objects from two contexts have different
    // prototypes and wouldn't compare cleanly.
    const feita = (onde: object): string => runInContext(`JSON.stringify(${conta})`, onde) as string;
    expect(feita(velho), conta).toBe(feita(novo));
  }
  // The object contains itself, so a copy that didn't remember what it had visited would never
  // end. The nested object must be a new one and the date must keep its time.
  const copia =
    "(() => { const a = { d: new Date(5), l: [1, { b: 2 }] }; a.eu = a; const c = structuredClone(a); return c !== a && c.eu === c && c.d.getTime() === 5 && c.l[1] !== a.l[1] && c.l[1].b === 2; })()";
  expect(runInContext(copia, velho)).toBe(true);
  const fim = "Promise.allSettled([1, Promise.reject(2)]).then(JSON.stringify)";
  expect(await runInContext(fim, velho)).toBe(await runInContext(fim, novo));
});
