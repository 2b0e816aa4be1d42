import type { Plugin } from "vite";
import { ssrModuleExportsKey } from "vite/module-runner";

/**
 * In tests a module's exports are an object of getters, which V8 keeps as a table to be searched at every call from one
 * file into another. Once it is somebody's prototype, it is as quick to read as any other: the simulation takes two thirds
 * of the time.
 */
export function exportsLigeiros(): Plugin {
  return {
    name: "exports-ligeiros",
    transform: (codigo, id) =>
      /\.ts(\?|$)/.test(id) ? { code: `${codigo}\n;Object.create(${ssrModuleExportsKey});`, map: null } : null,
  };
}
