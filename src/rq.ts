/** In builds for development and tests the page carries `window.rq`: every export of the game under its own name. */
export function exponeRq(): void {
  const rq: Record<string, unknown> = {};
  const modulos = import.meta.glob<Record<string, unknown>>(
    ["./**/*.ts", "!./**/*.test.ts", "!./main.ts", "!./rq.ts"],
    { eager: true },
  );
  for (const modulo of Object.values(modulos)) {
    for (const nome of Object.keys(modulo)) {
      if (!Object.hasOwn(rq, nome)) Object.defineProperty(rq, nome, { get: () => modulo[nome], enumerable: true });
    }
  }
  Object.assign(window, { rq });
}
