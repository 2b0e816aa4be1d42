import { vi } from "vitest";

/**
 * Runs before each file of the unit tests. One process takes many of them, which spares it to read the whole game every
 * time; here it forgets what the former file left: modules with their state, stubs, globals, and timers that still wait.
 */
const PROCESSO = Symbol.for("process of many test files");

const mundo = globalThis as typeof globalThis & { [PROCESSO]?: ReturnType<typeof comecaProcesso> };

function comecaProcesso() {
  const timers = new Set<unknown>();
  const anota = <F extends typeof setTimeout | typeof setInterval | typeof setImmediate>(marca: F): F =>
    new Proxy(marca, {
      apply(f, _, pedido: Parameters<F>) {
        const timer: unknown = Reflect.apply(f, mundo, pedido);
        timers.add(timer);
        return timer;
      },
    });
  mundo.setTimeout = anota(setTimeout);
  mundo.setInterval = anota(setInterval);
  mundo.setImmediate = anota(setImmediate);
  return { timers, globais: new Set(Object.keys(mundo)) };
}

vi.useRealTimers();
vi.unstubAllGlobals();
vi.unstubAllEnvs();
const { timers, globais } = (mundo[PROCESSO] ??= comecaProcesso());
for (const timer of timers) {
  clearTimeout(timer as NodeJS.Timeout);
  clearImmediate(timer as NodeJS.Immediate);
}
timers.clear();
for (const nome of Object.keys(mundo)) if (!globais.has(nome)) Reflect.deleteProperty(mundo, nome);
vi.resetModules();
