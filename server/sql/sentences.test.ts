import { readdirSync, readFileSync } from "node:fs";
import { expect, test } from "vitest";
import { NOTAS, RECUSAS } from "../../src/contract/checks.ts";

test("whatever the database says to players stands where the translations find it", () => {
  const pasta = new URL("procedures/", import.meta.url);
  const sql = readdirSync(pasta)
    .map((arquivo) => readFileSync(new URL(arquivo, pasta), "utf8"))
    .join("\n");
  const frases = [...sql.matchAll(/recusa\('([^']+)'(?:, '(\w+)')?/g)].filter(([, , code = "P0001"]) =>
    code.startsWith("P0"),
  );
  const conhecidas = new Set<string>(Object.values(RECUSAS));
  expect(frases.map(([, frase]) => frase).filter((f) => !conhecidas.has(f))).toEqual([]);
  for (const nota of Object.values(NOTAS)) expect(sql).toContain(`'${nota}'`);
});
