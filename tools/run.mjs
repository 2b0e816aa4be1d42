// The project's commands. Each first installs what the machine still lacks, so that a fresh clone needs no other step.
import { spawn, spawnSync } from "node:child_process";
import { existsSync, lstatSync, statSync } from "node:fs";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { postgresPrograms, withPostgres } from "./postgres.mjs";

const root = join(dirname(fileURLToPath(import.meta.url)), "..");
process.chdir(root);
const bin = (name) => join(root, "node_modules", ".bin", name);

function run(cmd, args, options = {}) {
  const r = spawnSync(cmd, args, { stdio: "inherit", ...options });
  if (r.error) throw r.error;
  if (r.status !== 0) process.exit(r.status ?? 1);
}

function packages() {
  // Packages that belong to another folder are its business: installing through the link would empty them.
  if (lstatSync("node_modules", { throwIfNoEntry: false })?.isSymbolicLink()) return;
  const done = join("node_modules", ".package-lock.json");
  if (existsSync(done) && statSync(done).mtimeMs >= statSync("package-lock.json").mtimeMs) return;
  console.log("Instalando os pacotes do projeto...");
  run("npm", ["ci", "--no-audit", "--no-fund", "--loglevel=error"]);
}

const onPath = (name) => spawnSync("sh", ["-c", `command -v ${name}`]).status === 0;

/** Debian packages that a command needs. False: they can't be installed here. */
function debian(...names) {
  if (!onPath("apt-get") || process.getuid?.() !== 0) return false;
  console.log(`Instalando ${names.join(" e ")}...`);
  const env = { ...process.env, DEBIAN_FRONTEND: "noninteractive" };
  const apt = (...args) => spawnSync("apt-get", args, { stdio: ["ignore", "ignore", "inherit"], env }).status === 0;
  return apt("update", "-qq") && apt("install", "-y", "-qq", ...names);
}

const BROWSERS = ["chromium", "chromium-browser", "google-chrome"];
/** Opens a page for half the work: tests take it where there is one. */
const SHELL = "chromium-headless-shell";

function browser(wanted = BROWSERS) {
  if (process.env.CHROMIUM || wanted.some(onPath) || debian(wanted[0]) || BROWSERS.some(onPath)) return;
  console.error("Falta o Chromium: instale-o ou diga onde ele está na variável CHROMIUM.");
  process.exit(1);
}

/** What a server for many players runs on. */
function bigServer() {
  const missing = [!postgresPrograms() && "postgresql", !onPath("redis-server") && "redis-server"].filter(Boolean);
  if (missing.length && !debian(...missing))
    console.error(`Sem ${missing.join(" e ")}, parte das provas do servidor fica de fora.`);
}

/** Firefox, and WebKit with a screen for it. */
function otherBrowsers() {
  const programs = { "firefox-esr": "firefox-esr", WebKitWebDriver: "webkit2gtk-driver", Xvfb: "xvfb" };
  const missing = Object.keys(programs).filter((name) => !onPath(name));
  if (!missing.length || debian(...missing.map((name) => programs[name]))) return;
  console.error(`Falta instalar ${missing.join(" e ")}.`);
  process.exit(1);
}

const UNIT = ["run", "--project", "unit", "--project", "server"];
const unit = (args) => run(bin("vitest"), [...UNIT, ...args]);

/** All of them; what asks the server's database runs once more on PostgreSQL. */
async function everyUnit() {
  const programs = postgresPrograms();
  if (!programs) return unit([]);
  const status = await withPostgres(programs, (POSTGRES) => {
    const env = { ...process.env, POSTGRES };
    return spawnSync(bin("vitest"), [...UNIT, "--project", "server-postgres"], { stdio: "inherit", env }).status;
  });
  if (status !== 0) process.exit(1);
}

const buildArgs = (mode) => ["build", "--mode", mode, "--logLevel", "warn"];
const build = (mode) => run(bin("vite"), buildArgs(mode));

/** Builds while other commands run; the promise ends the process when the build failed. */
function buildBeside(mode) {
  const vite = spawn(bin("vite"), buildArgs(mode), { stdio: "inherit" });
  return new Promise((done) => {
    vite.once("exit", (status) => (status === 0 ? done() : process.exit(status ?? 1)));
  });
}

/** Loads a source file into this very process: stop signals reach it. */
const source = async (file) => {
  (await import("tsx/esm/api")).register();
  return import(join("..", file));
};
const tsx = (file, args) => run(bin("tsx"), [file, ...args]);

const check = () => {
  run(bin("tsc"), ["--noEmit"]);
  run(bin("tsc"), ["--noEmit", "-p", "tsconfig.rules.json"]);
  tsx("tools/house.ts", []);
  run(bin("biome"), ["check", "--error-on-warnings", "."]);
};

const commands = {
  async start() {
    // A new database takes seconds to make: it is ready when the game is.
    const database = spawn(process.execPath, [fileURLToPath(import.meta.url), "server", "prepare"], {
      stdio: "ignore",
    });
    const ready = new Promise((done) => database.once("exit", done));
    build("production");
    await ready;
    (await source("server/main.ts")).principal();
  },
  server: async (args) => (await source("server/commands.ts")).comando(args),
  // Bundled as the players get it: one by one the sources are over 2,000 requests at every reload.
  dev: (args) => run(bin("vite"), ["--experimentalBundle", ...args]),
  check,
  unit,
  async test(args) {
    browser([SHELL]);
    bigServer();
    check();
    const built = buildBeside("test");
    // Together: the server's tests mostly wait, for a process to die or a clock to pass.
    await everyUnit();
    await built;
    tsx("tools/house.ts", ["dist"]);
    run(bin("vitest"), ["run", "--project", "browser", ...args]);
  },
  shots(args) {
    browser();
    build("test");
    tsx("tools/shots.ts", args);
  },
  bench(args) {
    browser();
    bigServer();
    build("test");
    tsx("tools/bench.ts", args);
  },
  release(args) {
    if (args[0] !== "passeio") return tsx("tools/release/main.ts", args);
    otherBrowsers();
    build("test");
    tsx("tools/release/walk.ts", []);
  },
  art: (args) => tsx("tools/art/main.ts", args),
  music: (args) => tsx("tools/music/main.ts", args),
};

const [name, ...args] = process.argv.slice(2);
if (!Object.hasOwn(commands, name)) {
  console.error(`Comandos: ${Object.keys(commands).join(", ")}`);
  process.exit(2);
}
packages();
try {
  await commands[name](args);
} catch (e) {
  console.error(process.env.DEBUG ? e : e.message);
  process.exit(1);
}
