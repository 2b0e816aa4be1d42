import { createHash } from "node:crypto";
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { Plugin } from "vite";

const FONTES = join(import.meta.dirname, "../src/characters");

/**
 * Tells the built game by which sources its people are drawn: pictures that a player's device kept from other sources
 * are drawn anew. Served sources change at any time, so nothing is kept there.
 */
export function estampaDasPessoas(): Plugin {
  return {
    name: "estampa-das-pessoas",
    apply: "build",
    config() {
      const soma = createHash("sha256");
      const fontes = readdirSync(FONTES, { recursive: true, encoding: "utf8" }).filter((f) =>
        /(?<!\.test)\.ts$/.test(f),
      );
      for (const arquivo of fontes.sort()) soma.update(readFileSync(join(FONTES, arquivo)));
      return { define: { __RQ_PESSOAS__: JSON.stringify(soma.digest("hex")) } };
    },
  };
}
