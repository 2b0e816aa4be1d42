/** Every room's door, so that browser tests and tools are checked like the game itself. */
type Rq = typeof import("./art") &
  typeof import("./audio") &
  typeof import("./bay3d") &
  typeof import("./career") &
  typeof import("./catalogue") &
  typeof import("./characters") &
  typeof import("./city") &
  typeof import("./core") &
  typeof import("./dyno") &
  typeof import("./entrance") &
  typeof import("./events") &
  typeof import("./exhaust_wheels") &
  typeof import("./i18n") &
  typeof import("./instruments") &
  typeof import("./lessons") &
  typeof import("./menus") &
  typeof import("./multiplayer") &
  typeof import("./online") &
  typeof import("./online/doors") &
  typeof import("./platform") &
  typeof import("./powertrain") &
  typeof import("./race") &
  typeof import("./rules") &
  typeof import("./save") &
  typeof import("./shell") &
  typeof import("./sim") &
  typeof import("./story") &
  typeof import("./story_content") &
  typeof import("./venues") &
  typeof import("./workshop");

declare global {
  interface Window {
    rq: Rq;
  }
}

/** In builds for development and tests the page carries `window.rq`: every export of the game under its own name. */
export function exponeRq(): void {
  const rq: Record<string, unknown> = {};
  const modulos = import.meta.glob<Record<string, unknown>>(
    [
      "./**/*.ts",
      "!./**/*.test.ts",
      "!./{main,game,early,rq}.ts",
      "!./audio/voice/worklet.ts",
      "!./platform/offline/cache-worker.ts",
    ],
    { eager: true },
  );
  // What a room's door hands out has its name before what stays inside of other rooms.
  const portas = Object.keys(modulos).filter((caminho) => /^\.\/[^/]+\/index\.ts$/.test(caminho));
  for (const modulo of new Set([...portas, ...Object.keys(modulos)].map((caminho) => modulos[caminho]))) {
    for (const nome of Object.keys(modulo)) {
      if (!Object.hasOwn(rq, nome)) Object.defineProperty(rq, nome, { get: () => modulo[nome], enumerable: true });
    }
  }
  Object.assign(window, { rq });
}
