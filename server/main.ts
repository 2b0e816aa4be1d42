import { networkInterfaces } from "node:os";
import { abreBancoDoServidor } from "./banco/open.ts";
import { faz } from "./commands.ts";
import { log as escreve, motivoDe } from "./log.ts";
import type { Servidor } from "./serve.ts";
import { type Ajustes, leAjustes } from "./settings.ts";

function diz(porta: number, anfitriao: string | null): void {
  console.log(`\n  Ronquel BR  http://localhost:${porta}/`);
  if (["::", "0.0.0.0"].includes(anfitriao ?? "::"))
    for (const rede of Object.values(networkInterfaces()).flat())
      if (rede && rede.family === "IPv4" && !rede.internal)
        console.log(`  Para quem está na mesma rede  http://${rede.address}:${porta}/`);
  console.log("");
}

/** Whoever stops the server gets it stopped, whatever hangs, ms. */
const PARADA = 30_000;

/** Opens the database of the settings and serves. */
export async function liga(a: Ajustes): Promise<Servidor> {
  // Both take a second or more: the database opens in its own thread while the rest is read.
  const resto = import("./serve.ts");
  const banco = await abreBancoDoServidor({
    pasta: a.pasta,
    endereco: a.banco,
    log: escreve,
    comando: (pedido) => faz(banco, pedido),
    aoMorrer: (e) => {
      escreve("banco_caiu", { motivo: e.message });
      process.exit(1);
    },
  });
  return (await resto).serve(a, banco);
}

/** What a call forgot to catch costs that call, not everybody's game: at home nobody starts the server again. */
function seguraFalhas(): void {
  // A log that nobody reads any more is such a failure too, and would write itself down for ever.
  process.stdout.on("error", () => {});
  for (const falha of ["uncaughtException", "unhandledRejection"] as const)
    process.on(falha, (e: unknown) => {
      const onde = e instanceof Error ? e.stack?.split("\n")[1]?.trim() : undefined;
      escreve("falhou", { rota: falha, ...motivoDe(e), onde });
    });
}

/** Runs the server until a stop signal; a second one doesn't wait. */
export async function principal(): Promise<void> {
  const ajustes = leAjustes(process.env);
  const servidor = await liga(ajustes);
  seguraFalhas();
  diz(servidor.porta, ajustes.anfitriao);
  // The rules and physics that runs are held against: whoever publishes the first one shouldn't wait for them.
  void import("./runs/run-check.ts");
  let parando = false;
  for (const sinal of ["SIGINT", "SIGTERM"] as const)
    process.on(sinal, () => {
      if (parando) process.exit(1);
      parando = true;
      setTimeout(() => process.exit(1), PARADA).unref();
      servidor.fecha().then(
        () => process.exit(0),
        () => process.exit(1),
      );
    });
}
