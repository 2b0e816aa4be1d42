// A PostgreSQL server for the tests: on this machine alone, empty, gone afterwards.
import { execFileSync } from "node:child_process";
import { chownSync, existsSync, mkdtempSync, readdirSync, rmSync } from "node:fs";
import { createServer } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";

const DEBIAN = "/usr/lib/postgresql";

/** Folder of the newest installed version's programs, or null. */
export function postgresPrograms() {
  if (!existsSync(DEBIAN)) return null;
  const versions = readdirSync(DEBIAN).filter((v) => existsSync(join(DEBIAN, v, "bin", "initdb")));
  return versions.length ? join(DEBIAN, versions.sort((a, b) => b - a)[0], "bin") : null;
}

const freePort = () =>
  new Promise((found) => {
    const s = createServer().listen(0, "127.0.0.1", () => {
      const { port } = s.address();
      s.close(() => found(port));
    });
  });

/** Runs `fn` with the address of a new server, and gives its answer. */
export async function withPostgres(programs, fn) {
  const folder = mkdtempSync(join(tmpdir(), "postgres-"));
  const port = await freePort();
  // It refuses to run as root; Debian has a user for it.
  const asRoot = process.getuid() === 0;
  const user = (flag) => Number(execFileSync("id", [flag, "postgres"]));
  if (asRoot) chownSync(folder, user("-u"), user("-g"));
  const run = (name, ...args) => {
    const command = [join(programs, name), "-D", join(folder, "data"), ...args];
    const [program, ...rest] = asRoot ? ["runuser", "-u", "postgres", "--", ...command] : command;
    execFileSync(program, rest, { stdio: ["ignore", "ignore", "inherit"], cwd: folder });
  };
  const options = `-p ${port} -k ${folder} -c listen_addresses=127.0.0.1 -c fsync=off -c max_connections=200`;
  try {
    run("initdb", "-U", "tests", "-A", "trust", "-E", "UTF8", "--locale=C", "--no-sync");
    run("pg_ctl", "-l", join(folder, "log"), "-w", "-o", options, "start");
    return await fn(`postgres://tests@127.0.0.1:${port}/postgres`);
  } finally {
    try {
      run("pg_ctl", "-m", "immediate", "stop");
    } catch {
      // It never started.
    }
    rmSync(folder, { recursive: true, force: true });
  }
}
