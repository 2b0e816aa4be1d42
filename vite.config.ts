import { availableParallelism } from "node:os";
import { defineConfig } from "vitest/config";
import { pacoteDeArte } from "./tools/art-pack.ts";
import { ajustesDaCompilacao } from "./tools/build-settings.ts";
import { dicionarios } from "./tools/dictionaries.ts";
import { scriptDeAbertura } from "./tools/early-script.ts";
import { jogoAdiantado, salasDepoisDoTitulo } from "./tools/game-preload.ts";
import { licencasDosPacotes } from "./tools/package-licences.ts";
import { scriptSemRede } from "./tools/offline-script.ts";
import { scriptDaVoz } from "./tools/voice-script.ts";
import { estampaDasPessoas } from "./tools/people-stamp.ts";
import { exportsLigeiros } from "./tools/quick-exports.ts";

/** Whoever publishes shares the machine: there a missed moment gets a second look. Elsewhere it is a fault to find. */
const retry = process.env["CI"] ? 1 : 0;

const provasDoServidor = (name: string, include: string[], env = {}) => ({
  plugins: [exportsLigeiros()],
  test: { name, include, env, retry, environment: "node", testTimeout: 30_000, hookTimeout: 60_000 } as const,
});

/** Whoever starts a PostgreSQL server for the tests, as `tools/run.mjs` does, names its address here. */
const POSTGRES = process.env["POSTGRES"];

// Three test projects: rules and tables in Node, the server, and the game itself in a real browser.
export default defineConfig({
  base: "./",
  plugins: [
    ajustesDaCompilacao(),
    scriptDeAbertura(),
    scriptDaVoz(),
    licencasDosPacotes(),
    estampaDasPessoas(),
    pacoteDeArte(),
    dicionarios(),
    jogoAdiantado(),
    scriptSemRede(),
  ],
  build: {
    target: "chrome70",
    // Safari knows some properties only with its prefix, and a target of Chrome alone takes them out.
    cssTarget: ["chrome70", "safari15", "ios15"],
    outDir: "dist",
    // public/assets holds the game's art under assets/: the bundler writes beside it.
    assetsDir: "build",
    chunkSizeWarningLimit: 4000,
    // Vite's own minifier makes a function that is called from one place anew at every call: the simulation and the
    // drawing would run a fifth slower, and leave garbage at every step.
    minify: "esbuild",
    rolldownOptions: { output: { codeSplitting: salasDepoisDoTitulo } },
  },
  server: { host: "127.0.0.1", port: 5173 },
  preview: { host: "127.0.0.1", port: 4173 },
  test: {
    projects: [
      {
        extends: true,
        plugins: [exportsLigeiros()],
        test: {
          name: "unit",
          retry,
          include: ["src/**/*.test.ts", "tools/**/*.test.ts"],
          // To start anew costs a file more than most of them need for their tests.
          isolate: false,
          setupFiles: ["tools/fresh-file.ts"],
          environment: "node",
          testTimeout: 30_000,
          // Some ask a database, which the first of them has to make.
          hookTimeout: 60_000,
        },
      },
      provasDoServidor("server", ["server/**/*.test.ts"]),
      ...(POSTGRES
        ? [
            provasDoServidor("server-postgres", ["server/{sql,http}/**/*.test.ts", "server/runs/again.test.ts"], {
              BANCO_DE_TESTE: POSTGRES,
            }),
          ]
        : []),
      {
        extends: true,
        test: {
          name: "browser",
          retry,
          include: ["e2e/**/*.test.ts"],
          environment: "node",
          // A minute of play on a quick machine: a slow one that does other things as well takes several.
          testTimeout: 300_000,
          hookTimeout: 120_000,
          // Each keeps a browser, with one to four pages at work: more than the cores can feed only make each other late.
          maxWorkers: Math.max(1, Math.min(6, Math.floor(availableParallelism() / 2))),
        },
      },
    ],
  },
});
