/*
 * Starts the server as a child process on one temporary folder and checks what survives kills, a
 * stop signal, a lost database and load. Each test puts its server into `filho` and waits for
 * `espera` before it sends requests through `pede`; `saida` runs a command in a second process on
 * the same folder. Folder and port are shared, so accounts and saves of one test are still there
 * in the next.
 */
import { type ChildProcess, spawn } from "node:child_process";
import { randomBytes } from "node:crypto";
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { createServer } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { afterAll, afterEach, beforeAll, expect, test } from "vitest";

// The server as it runs for players: a process of its own with a database in a folder. `VEZES=10` kills it ten times.
const VEZES = Number(process.env.VEZES ?? 2);
const pasta = mkdtempSync(join(tmpdir(), "ronquel-"));
let porta = 0;
let filho: ChildProcess;

// Port 0 makes the system choose a free port; it is released again so that the server can take it,
// and every restart uses the same number.
beforeAll(async () => {
  const s = createServer();
  await new Promise<void>((pronto) => s.listen(0, "127.0.0.1", pronto));
  porta = (s.address() as { port: number }).port;
  s.close();
});
// A test that failed halfway leaves its server running, and the next test needs the port and the
// folder.
afterEach(() => void filho?.kill("SIGKILL"));
afterAll(() => rmSync(pasta, { recursive: true, force: true }));

function comando(...args: string[]): ChildProcess {
  // The settings come after the spread, so they win over what the shell has set.
  const env = { ...process.env, DATA_DIR: pasta, PORT: String(porta), HOST: "127.0.0.1", GAME_DIR: "none" };
  return spawn(process.execPath, ["tools/run.mjs", "server", ...args], { env, stdio: ["ignore", "pipe", "pipe"] });
}
const liga = () => comando("serve");

async function saida(...args: string[]): Promise<string> {
  const p = comando(...args);
  let disse = "";
  p.stdout!.on("data", (d) => (disse += d));
  await fim(p);
  return disse.trim();
}

/**
 * Gives the exit code, or null when a signal ended the process: that is how a test tells an
 * orderly stop from a kill.
 */
const fim = (p: ChildProcess) => new Promise<number | null>((pronto) => p.once("exit", pronto));

async function pede(caminho: string, corpo: object, token?: string) {
  const r = await fetch(`http://127.0.0.1:${porta}/api/${caminho}`, {
    method: "POST",
    headers: {
      "content-type": "application/json",
      "content-encoding": "gzip",
      ...(token && { authorization: `Bearer ${token}` }),
    },
    body: gzipSync(JSON.stringify(corpo)),
  });
  // Throwing here, as `fetch` does on a lost connection, is what ends the endless write loops when
  // the server is killed.
  if (!r.ok) throw new Error(`${caminho}: ${r.status} ${await r.text()}`);
  return r.json();
}

/** Milliseconds until the service works. */
async function espera(): Promise<number> {
  const inicio = Date.now();
  // A refused connection becomes null and counts like a bad status: ask again in 50 ms.
  while (!(await fetch(`http://127.0.0.1:${porta}/saude`).catch(() => null))?.ok) {
    // A server that gave up by itself fails the test at once instead of using up its whole
    // timeout.
    if (filho.exitCode !== null) throw new Error("o servidor não ligou");
    await new Promise((pronto) => setTimeout(pronto, 50));
  }
  return Date.now() - inicio;
}

/**
 * `base` is the `atualizado_em` of the save that this one replaces, null for the first.
 */
const save = (dados: string, base: string | null) => ({
  p_saves: [{ slot: "save", dados, base, versao: "2.0.0", dispositivo: "x" }],
});

test("killed at any moment under writes, it keeps what it has answered", { timeout: 600_000 }, async () => {
  filho = liga();
  await espera();
  const pilotos = await Promise.all(
    Array.from({ length: 4 }, async () => ({
      token: (await pede("conta/convidado", { apelido: "Ana", numero: "1" })).acesso as string,
      base: null as string | null,
      certo: -1,
      enviado: -1,
    })),
  );
  const demoras: number[] = [];
  for (let vez = 0; vez < VEZES; vez++) {
    const escritas = pilotos.map(async (p) => {
      // Ends with the server.
      for (;;) {
        // Counted before the request, while `certo` follows only after the answer: a kill in
        // between leaves `enviado` one ahead.
        p.enviado++;
        // The number stands first and the filling is no digit, so `parseInt` gets it back:
        // "12xxx…" reads as 12.
        const [{ atualizado_em }] = await pede(
          "saves_grava",
          save(`${p.enviado}`.padEnd(50_000, "x"), p.base),
          p.token,
        );
        Object.assign(p, { certo: p.enviado, base: atualizado_em });
        await new Promise((pronto) => setTimeout(pronto, 60));
      }
    });
    // Between 300 and 1,200 ms, so that the kill falls on a different moment of the writing each
    // time.
    await new Promise((pronto) => setTimeout(pronto, 300 + Math.random() * 900));
    filho.kill("SIGKILL");
    // The loops end only by failing. Waiting for all four keeps a late answer from moving `certo`
    // during the comparison.
    await Promise.allSettled(escritas);
    filho = liga();
    demoras.push(await espera());
    for (const p of pilotos) {
      // On a busy machine the server may fall before the first save has reached it.
      const [guardado] = await pede("saves_le", { p_dados: true }, p.token);
      const qual = guardado ? Number.parseInt(guardado.dados, 10) : -1;
      // With `certo` 7 and `enviado` 8, both 7 and 8 are right, as the last write may have landed
      // without its answer; 6 would be a lost save.
      expect(qual).toBeGreaterThanOrEqual(p.certo);
      expect(qual).toBeLessThanOrEqual(p.enviado);
      // Goes on from what the database holds: an unanswered write that landed has changed the
      // stamp.
      p.base = guardado?.atualizado_em ?? null;
    }
  }
  console.log("de volta em ms:", demoras.join(" "));
});

test("one folder, one server; a stop signal lets an upload end", { timeout: 120_000 }, async () => {
  filho = liga();
  await espera();
  const segundo = liga();
  let disse = "";
  segundo.stderr!.on("data", (d) => (disse += d));
  expect(await fim(segundo)).toBe(1);
  // The exit code alone would say little, since the second server was also given the same port.
  expect(disse).toContain("Outro servidor já usa a pasta");
  const { acesso } = await pede("conta/convidado", { apelido: "Ana", numero: "1" });
  // Random bytes as hex are 600,000 characters that gzip can only about halve, so the upload stays
  // big.
  const subindo = pede("saves_grava", save(randomBytes(300_000).toString("hex"), null), acesso);
  await new Promise((pronto) => setTimeout(pronto, 30));
  filho.kill("SIGTERM");
  expect(await subindo).toMatchObject([{ slot: "save" }]);
  // `principal` exits with 0 only when closing has worked; running out of time or a second signal
  // gives 1.
  expect(await fim(filho)).toBe(0);
});

test("commands reach the running server, and a dump brings a lost database back", { timeout: 120_000 }, async () => {
  filho = liga();
  await espera();
  const { acesso, usuario } = await pede("conta/convidado", { apelido: "Zé", numero: "42" });
  // Quote, line break and backslash are what a dump has to escape to bring the text back
  // unchanged.
  await pede("saves_grava", save("it's a\n\\ 'save'", null), acesso);
  expect(await saida("grant", "admin", usuario.id)).toBe(`${usuario.id}: admin ligado`);
  const arquivo = await saida("dump");
  filho.kill("SIGTERM");
  await fim(filho);
  // The server must have ended before its database is taken away. The dump's text output is the
  // argument of `restore`.
  rmSync(join(pasta, "database"), { recursive: true });
  expect(await saida("restore", arquivo)).toContain("O banco está de volta");
  filho = liga();
  await espera();
  // The token is from before the loss, so the account and its access must have come back too, not
  // just the save.
  expect(await pede("saves_le", { p_dados: true }, acesso)).toMatchObject([{ dados: "it's a\n\\ 'save'" }]);
  expect(await pede("sou_admin", {}, acesso)).toBe(true);
});

/** Processor time that the process has used, with all its threads, ms. */
const cpu = () => {
  // Cutting after ") " skips the process name, which may hold spaces. The rest begins at field 3,
  // so 11 and 12 are fields 14 and 15: user and system time in ticks of 10 ms.
  const partes = readFileSync(`/proc/${filho.pid}/stat`, "utf8").split(") ")[1].split(" ");
  return (Number(partes[11]) + Number(partes[12])) * 10;
};

test.runIf(process.platform === "linux")(
  "one core takes 500 saves of 400 KB a minute",
  { timeout: 120_000 },
  async () => {
    filho = liga();
    await espera();
    const VEZES_SAVE = 25;
    const corpo = JSON.stringify(
      Array.from({ length: 9_000 }, (_, i) => ({ id: i, peca: `peca_${i % 97}`, km: Math.round(Math.sin(i) * 1e6) })),
    ).slice(0, 400_000);
    const { acesso } = await pede("conta/convidado", { apelido: "Ana", numero: "1" });
    let base: string | null = null;
    // Read after the start and the account, so that neither counts towards the saves.
    const antes = cpu();
    for (let i = 0; i < VEZES_SAVE; i++) {
      [{ atualizado_em: base }] = await pede("saves_grava", save(`${i}${corpo}`, base), acesso);
      // An account may call twenty times a second.
      await new Promise((segue) => setTimeout(segue, 60));
    }
    const cada = (cpu() - antes) / VEZES_SAVE;
    console.log("ms de processador por save:", cada);
    // 60,000 ms shared by 500 saves leaves 120 ms of processor time for each.
    expect(cada).toBeLessThan(60_000 / 500);
  },
);
