/*
 * Turns the words of a command line into one action and prints its answer. `comando` goes from the
 * cheapest way to the dearest: `serve` and `restore` need no open database, then a server already
 * running is asked, and only if none answers does this process open the database itself. `faz`
 * works on an open database and returns its text instead of printing it.
 */
import { existsSync } from "node:fs";
import { resolve } from "node:path";
import { SERVIDOR } from "./banco/banco.ts";
import { mandaComando } from "./banco/folder.ts";
import { abreBancoDoServidor, type BancoDoServidor, pastaDoBanco } from "./banco/open.ts";
import { leAjustes } from "./settings.ts";

const USO = `Comandos:
  npm run server -- serve                              liga o servidor com o jogo já montado
  npm run server -- accounts                           contas que jogaram por último
  npm run server -- grant admin|beta CONTA             dá um papel a uma conta (id, ou e-mail já confirmado)
  npm run server -- revoke admin|beta CONTA            tira o papel
  npm run server -- dump                               guarda agora uma cópia do banco embutido
  npm run server -- restore ARQUIVO.sql.gz             refaz o banco embutido a partir de uma cópia`;

interface ContaRecente {
  id: string;
  apelido: string;
  numero: number;
  usada_em: string;
  papeis: string[];
}

/** Does one command in an open database and answers what to print. */
export async function faz(banco: BancoDoServidor, [comando, ...args]: string[]): Promise<string> {
  if (comando === "accounts") {
    const contas = (await banco.chama(SERVIDOR, "contas_recentes")) as unknown as ContaRecente[];
    return contas
      .map((c) => [c.id, c.usada_em.slice(0, 16), `${c.apelido} #${c.numero}`, ...c.papeis].join("  "))
      .join("\n");
  }
  if (comando === "dump") return banco.copia ? banco.copia() : "O PostgreSQL tem a própria ferramenta: pg_dump.";
  const [papel, quem] = args;
  // Whatever isn't complete ends here before the database is touched: `grant admin` without an
  // account gets the usage text, and so does an unknown command.
  if ((comando !== "grant" && comando !== "revoke") || !["admin", "beta"].includes(papel) || !quem) return USO;
  const p_liga = comando === "grant";
  const conta = await banco.chama(SERVIDOR, "papel_muda", { p_quem: quem, p_papel: papel, p_liga });
  if (!conta) return "Não achei essa conta. Um e-mail só serve depois de confirmado; use o id da conta.";
  return `${conta}: ${papel} ${p_liga ? "ligado" : "desligado"}`;
}

async function restaura(pasta: string, arquivo: string): Promise<string> {
  const destino = pastaDoBanco(pasta);
  if (!existsSync(arquivo)) return `Não achei ${arquivo}.`;
  // Checked before the dump is read, so a restore never writes into a folder that already holds a
  // database.
  if (existsSync(destino)) return `Já há um banco em ${destino}: pare o servidor e tire-o de lá antes.`;
  await (await import("./banco/dump.ts")).leCopia(arquivo, destino);
  return "O banco está de volta. Ligue o servidor.";
}

/** From the command line: the running server does it, or else this process. */
export async function comando(args: string[]): Promise<void> {
  if (args[0] === "serve") return (await import("./main.ts")).principal();
  const { pasta, banco: endereco } = leAjustes(process.env);
  // Has to come before the opening below, which would take the very folder that `restaura` wants
  // absent. Without a file name, `restore` falls through and ends at the usage text.
  if (args[0] === "restore" && args[1]) return console.log(await restaura(pasta, resolve(args[1])));
  // Null means that nobody has done it yet; an empty answer still counts as done.
  const feito = endereco ? null : await mandaComando(pasta, args);
  if (feito !== null) return console.log(feito);
  const nada = () => {};
  const banco = await abreBancoDoServidor({ pasta, endereco, log: nada, comando: async () => "", aoMorrer: nada });
  // Opening it has made what was missing.
  if (args[0] !== "prepare") console.log(await faz(banco, args));
  // Only after `faz` has answered: closing aborts a dump that is still being written.
  await banco.fecha();
}
