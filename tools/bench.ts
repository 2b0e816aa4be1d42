// Prints the game's speed figures: npm run bench -- [part of a figure's name]
import { readdirSync } from "node:fs";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { abreNavegador, type Navegador } from "./browser";

/** Each file of `tools/measures` exports a list of these as `medidas`. */
export interface Medida {
  nome: string;
  unidade: string;
  /** More than this is too slow. */
  limite: number;
  mede(navegador: Navegador): Promise<number>;
}

/** What else runs on the machine can slow a measure: one over its limit is taken again, and the smallest figure counts. */
const TENTATIVAS = 5;
const PAUSA_MS = 2000;

async function menorDe(m: Medida, navegador: Navegador): Promise<{ valor: number; tentativas: number }> {
  let valor = await m.mede(navegador);
  let tentativas = 1;
  for (; valor > m.limite && tentativas < TENTATIVAS; tentativas++) {
    await new Promise((pronto) => setTimeout(pronto, PAUSA_MS));
    valor = Math.min(valor, await m.mede(navegador));
  }
  return { valor, tentativas };
}

async function mede(filtro = ""): Promise<number> {
  const pasta = join(import.meta.dirname, "measures");
  const navegador = await abreNavegador();
  let lentas = 0;
  for (const arquivo of readdirSync(pasta).sort()) {
    const { medidas } = (await import(pathToFileURL(join(pasta, arquivo)).href)) as { medidas: Medida[] };
    for (const m of medidas.filter((m) => m.nome.includes(filtro))) {
      const { valor, tentativas } = await menorDe(m, navegador);
      const lenta = valor > m.limite;
      if (lenta) lentas++;
      console.log(
        `${lenta ? "LENTO" : "  ok "} ${m.nome.padEnd(40)} ${valor.toFixed(2).padStart(9)} ${m.unidade} (até ${m.limite})` +
          (tentativas > 1 ? `, ${tentativas} medidas` : ""),
      );
    }
  }
  await navegador.fecha();
  return lentas;
}

mede(...process.argv.slice(2)).then((lentas) => {
  process.exitCode = lentas ? 1 : 0;
});
