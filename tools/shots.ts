// Takes a picture of every screen in every window: npm run shots -- [part of a screen's name] [window]
import { mkdirSync } from "node:fs";
import { availableParallelism, tmpdir } from "node:os";
import { join } from "node:path";
import { abreNavegador, JANELAS, type Janela, type Navegador } from "./browser";
import { assentada, TELAS } from "./screens";

const PASTA = join(tmpdir(), "ronquel-shots");

/** Browsers at work at the same time: each keeps two cores busy. */
const NAVEGADORES = Math.max(1, Math.min(6, Math.floor(availableParallelism() / 2)));

/** One screen in one window; returns what went wrong. */
async function foto(navegador: Navegador, tela: (typeof TELAS)[number], janela: Janela): Promise<number> {
  const jogo = await navegador.abre({ ...tela.abertura, janela });
  const arquivo = join(PASTA, `${tela.nome}-${janela}.png`);
  let falhas = 0;
  try {
    await tela.vai(jogo.page);
    await assentada(jogo.page);
    await jogo.page.screenshot({ path: arquivo });
    console.log(arquivo);
  } catch (e) {
    falhas++;
    console.error(`${tela.nome} (${janela}):`, e);
  }
  for (const erro of jogo.erros) console.error(`${tela.nome} (${janela}): ${erro}`);
  falhas += jogo.erros.length;
  await jogo.fecha();
  return falhas;
}

async function fotografa(filtro = "", janela?: string): Promise<number> {
  mkdirSync(PASTA, { recursive: true });
  const janelas = (Object.keys(JANELAS) as Janela[]).filter((j) => !janela || j === janela);
  const fila = TELAS.filter((t) => t.nome.includes(filtro)).flatMap((tela) => janelas.map((j) => [tela, j] as const));
  let falhas = 0;
  const trabalha = async (): Promise<void> => {
    const navegador = await abreNavegador();
    for (let vez = fila.shift(); vez; vez = fila.shift()) {
      falhas += await foto(navegador, ...vez).catch((e) => {
        console.error(e);
        return 1;
      });
    }
    await navegador.fecha();
  };
  await Promise.all(Array.from({ length: Math.min(NAVEGADORES, fila.length) }, trabalha));
  return falhas;
}

fotografa(...process.argv.slice(2)).then((falhas) => {
  process.exitCode = falhas ? 1 : 0;
});
