import { createHash } from "node:crypto";
import { readdirSync, readFileSync } from "node:fs";
import { join, sep } from "node:path";
import { META_SERVIDOR, type ServidorDaPagina } from "../../src/contract/index.ts";

const soma = (b: Buffer | string) => createHash("sha256").update(b).digest("hex");

const paraAtributo = (s: string) => s.replaceAll("&", "&amp;").replaceAll('"', "&quot;").replaceAll("<", "&lt;");

/** All files of a build. They stay as they are while the server runs, whatever is built meanwhile. */
function leBuild(pasta: string): Map<string, Buffer> {
  const nomes = readdirSync(pasta, { recursive: true, withFileTypes: true }).filter((e) => e.isFile());
  return new Map(
    nomes.map((e) => {
      const caminho = join(e.parentPath, e.name);
      return [caminho.slice(pasta.length + 1).replaceAll(sep, "/"), readFileSync(caminho)];
    }),
  );
}

/**
 * The game's files, with the page telling the game that this server is its own. The cache worker refuses files that aren't
 * those of its list, so the list learns of the changed page.
 */
export function arquivosDoJogo(pasta: string, servidor: ServidorDaPagina): Map<string, Buffer> {
  const arquivos = leBuild(pasta);
  const pagina = arquivos.get("index.html");
  if (!pagina) throw new Error(`Não achei o jogo em ${pasta}: faltou montar?`);
  const meta = `<meta name="${META_SERVIDOR}" content="${paraAtributo(JSON.stringify(servidor))}" />`;
  const nova = Buffer.from(pagina.toString().replace("</title>", `</title>\n    ${meta}`));
  arquivos.set("index.html", nova);
  const semRede = arquivos.get("sw.js")?.toString();
  if (semRede) {
    const [velha, desta] = [soma(pagina).slice(0, 20), soma(nova).slice(0, 20)];
    const item = `"index.html","${velha}"`;
    // The list's name is that of its cache: under the old one pages would keep the files that they have.
    const [nome, versao, id] = /\bid:"([^"]*)-([0-9a-f]{12})"/.exec(semRede) ?? [];
    if (!nome || !semRede.includes(item)) throw new Error("O sw.js não é o deste index.html: monte o jogo de novo.");
    const listado = semRede
      .replace(item, `"index.html","${desta}"`)
      .replace(nome, () => `id:"${versao}-${soma(id + desta).slice(0, 12)}"`);
    arquivos.set("sw.js", Buffer.from(listado));
  }
  return arquivos;
}

/** Scripts that stand in the page itself, as the security policy names them. */
export const scriptsDaPagina = (pagina: string): string[] =>
  [...pagina.matchAll(/<script>([\s\S]*?)<\/script>/g)].map(
    ([, script]) => `'sha256-${createHash("sha256").update(script).digest("base64")}'`,
  );
