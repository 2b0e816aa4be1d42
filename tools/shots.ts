// Takes a picture of every screen in every window: npm run shots -- [part of a screen's name] [window]
import { mkdirSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { abreNavegador, JANELAS, type Janela } from "./browser";
import { TELAS } from "./screens";

const PASTA = join(tmpdir(), "ronquel-shots");

async function fotografa(filtro = "", janela?: string): Promise<number> {
  mkdirSync(PASTA, { recursive: true });
  const navegador = await abreNavegador();
  const janelas = (Object.keys(JANELAS) as Janela[]).filter((j) => !janela || j === janela);
  let falhas = 0;
  for (const tela of TELAS.filter((t) => t.nome.includes(filtro))) {
    for (const j of janelas) {
      const jogo = await navegador.abre({ ...tela.abertura, janela: j });
      const arquivo = join(PASTA, `${tela.nome}-${j}.png`);
      try {
        await tela.vai(jogo.page);
        await jogo.page.screenshot({ path: arquivo });
        console.log(arquivo);
      } catch (e) {
        falhas++;
        console.error(`${tela.nome} (${j}):`, e);
      }
      for (const erro of jogo.erros) console.error(`${tela.nome} (${j}): ${erro}`);
      falhas += jogo.erros.length;
      await jogo.fecha();
    }
  }
  await navegador.fecha();
  return falhas;
}

fotografa(...process.argv.slice(2)).then((falhas) => {
  process.exitCode = falhas ? 1 : 0;
});
