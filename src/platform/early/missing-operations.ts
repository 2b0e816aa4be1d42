/**
 * Operations of the language and the page that the game uses and that engines since Chrome 70 may lack. Syntax is the
 * bundler's care.
 */
type Lista = { length: number; [i: number]: unknown };

/**
 * Leaves alone whatever the engine has, inherited names included, and skips a target that doesn't
 * exist. Defined this way the property isn't enumerable, so a for-in over an array doesn't meet
 * it.
 */
function poe(alvo: object | undefined, nome: string, valor: unknown): void {
  if (!alvo || nome in alvo) return;
  Object.defineProperty(alvo, nome, { value: valor, writable: true, configurable: true });
}

/**
 * Serves arrays, typed arrays and strings. On three items, -1 reads index 2, -5 reads index -2 and
 * so gives undefined, and an index that isn't a number counts as 0.
 */
function em(this: Lista | string, i: number): unknown {
  var n = Math.trunc(i) || 0;
  return this[n < 0 ? n + this.length : n];
}

/**
 * Walks from the end and gives -1 when nothing matches; `findLast` then reads index -1, which is
 * undefined.
 */
function achaUltimo(lista: Lista, teste: (v: unknown, i: number, l: Lista) => unknown): number {
  for (var i = lista.length - 1; i >= 0; i--) if (teste(lista[i], i, lista)) return i;
  return -1;
}

function copia(l: ArrayLike<unknown>): unknown[] {
  return Array.prototype.slice.call(l);
}

function listas(): void {
  var p = Array.prototype as object;
  // The second target is the prototype that all typed arrays share.
  [p, Object.getPrototypeOf(Int8Array.prototype) as object].forEach((alvo) => {
    poe(alvo, "at", em);
    poe(alvo, "findLast", function (this: Lista, teste: () => unknown) {
      return this[achaUltimo(this, teste)];
    });
    poe(alvo, "findLastIndex", function (this: Lista, teste: () => unknown) {
      return achaUltimo(this, teste);
    });
  });
  poe(p, "toSorted", function (this: unknown[], compara?: (a: unknown, b: unknown) => number) {
    // Sorting works in place, so it is done on a copy and the caller's list keeps its order.
    return copia(this).sort(compara);
  });
  poe(p, "toReversed", function (this: unknown[]) {
    return copia(this).reverse();
  });
  poe(p, "toSpliced", function (this: unknown[]) {
    var c = copia(this);
    // The arguments are passed on as they came, because splice treats a missing count differently
    // from an undefined one. On [1,2,3,4], (1, 2, 9) gives [1,9,4].
    Array.prototype.splice.apply(c, copia(arguments) as [number, number]);
    return c;
  });
  poe(p, "with", function (this: unknown[], i: number, v: unknown) {
    var c = copia(this);
    c[i < 0 ? i + c.length : i] = v;
    return c;
  });
}

function textos(): void {
  var p = String.prototype as object;
  poe(p, "at", em);
  poe(p, "replaceAll", function (this: string, de: string | RegExp, para: string) {
    if (de instanceof RegExp) return this.replace(de, para);
    // Plain text becomes a global pattern, so its special characters are escaped first. Without
    // that "." would match every character; with it 'a.b.c' and '$' give 'a$b$c'.
    return this.replace(new RegExp(de.replace(/[\\^$.*+?()[\]{}|]/g, "\\$&"), "g"), para);
  });
  poe(p, "matchAll", function (this: string, er: RegExp) {
    if (er.flags.indexOf("g") < 0) throw new TypeError("matchAll needs the g flag");
    // A copy of the pattern starts at 0 and leaves the caller's `lastIndex` untouched.
    var r = new RegExp(er.source, er.flags);
    var achados: RegExpExecArray[] = [];
    for (var m = r.exec(this); m; m = r.exec(this)) {
      achados.push(m);
      if (m[0] === "") r.lastIndex++;
    }
    return achados[Symbol.iterator]();
  });
}

/**
 * `vistos` leads from each container to its copy. The copy is recorded before its contents are
 * cloned, so cycles end and an object reached twice stays one object.
 */
function clona(v: unknown, vistos: Map<object, unknown>): unknown {
  if (typeof v !== "object" || v === null) return v;
  if (vistos.has(v)) return vistos.get(v);
  if (v instanceof Date) return new Date(v.getTime());
  if (ArrayBuffer.isView(v)) return (v as Uint8Array).slice();
  if (v instanceof Map) {
    var m = new Map();
    vistos.set(v, m);
    v.forEach((valor, chave) => {
      m.set(clona(chave, vistos), clona(valor, vistos));
    });
    return m;
  }
  if (v instanceof Set) {
    var s = new Set();
    vistos.set(v, s);
    v.forEach((valor) => {
      s.add(clona(valor, vistos));
    });
    return s;
  }
  var c: Record<string, unknown> = Array.isArray(v) ? ([] as unknown as Record<string, unknown>) : {};
  vistos.set(v, c);
  // Only own enumerable keys are copied, so an instance of a class comes out as a plain object.
  Object.keys(v).forEach((k) => {
    c[k] = clona((v as Record<string, unknown>)[k], vistos);
  });
  return c;
}

function objetos(global: object | undefined): void {
  // No hasOwnProperty here: the linter turns it into the very operation that is missing.
  poe(Object, "hasOwn", (o: object, k: string) => Object.getOwnPropertyDescriptor(o, k) !== undefined);
  // Array.from accepts a Map as well as a list of pairs. Of two pairs with the same key the later
  // one stays.
  poe(Object, "fromEntries", (pares: Iterable<[string, unknown]>) => {
    var o: Record<string, unknown> = {};
    Array.from(pares).forEach((par) => {
      o[par[0]] = par[1];
    });
    return o;
  });
  poe(global, "structuredClone", (v: unknown) => clona(v, new Map()));
}

function promessas(global: object | undefined): void {
  // Both outcomes are turned into a value, so none of the inner promises rejects and Promise.all
  // waits for every one, in the order of the input.
  poe(Promise, "allSettled", (lista: Iterable<unknown>) =>
    Promise.all(
      Array.from(lista).map((p) =>
        Promise.resolve(p).then(
          (value) => ({ status: "fulfilled", value: value }),
          (reason) => ({ status: "rejected", reason: reason }),
        ),
      ),
    ),
  );
  poe(global, "queueMicrotask", (fn: () => void) => {
    Promise.resolve().then(fn);
  });
}

function pagina(): void {
  // A thread beside the page may have no Element; the target is then undefined and `poe` skips it.
  poe(typeof Element === "function" ? Element.prototype : undefined, "replaceChildren", function (this: Element) {
    this.textContent = "";
    this.append.apply(this, copia(arguments) as Node[]);
  });
  poe(typeof Blob === "function" ? Blob.prototype : undefined, "text", function (this: Blob) {
    // Response already knows how to read a blob and gives back a promise, as the missing method
    // would.
    return new Response(this).text();
  });
  poe(typeof Blob === "function" ? Blob.prototype : undefined, "arrayBuffer", function (this: Blob) {
    return new Response(this).arrayBuffer();
  });
}

/** The language alone: threads beside the page lack the same. The audio thread has no name for its global object. */
export function completaLinguagem(global?: object): void {
  // Without a global object, `globalThis`, `structuredClone` and `queueMicrotask` are skipped,
  // while the built-in types are still completed.
  poe(global, "globalThis", global);
  listas();
  textos();
  objetos(global);
  promessas(global);
}

export function completaOperacoes(w: Window): void {
  completaLinguagem(w);
  pagina();
}
