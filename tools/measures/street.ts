import type { Medida } from "../bench";
import type { Navegador } from "../browser";
import { motoristas } from "../live/street-drivers";
import { entraNaRua } from "../online-screens";

const DT = 1000 / 60;
const QUADROS = 300;

/** Script times (ms) of the frames of a free drive with four other cars beside the own one; the shortest first. */
async function cincoNaRua(navegador: Navegador): Promise<number[]> {
  const jogo = await navegador.abre({ janela: "celular", online: true });
  const { page } = jogo;
  await page.evaluate(async () => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 77, visual: {} });
    rq.OPC.cambio = "auto";
    rq.S.flags["ato1"] = true;
    rq.esqueceCenas();
    rq.irModo("hub");
    await rq.entrarConvidado({ apelido: "Ana", numero: 77 });
  });
  await entraNaRua(page);
  const outros = await motoristas(new URL(page.url()).origin, 4, (i, s) => ({ x: 241 + i + 2 * Math.sin(s), v: 2 }));
  await page.waitForFunction(() => [...window.rq.NA_RUA.st!.pilotos.values()].filter((p) => p.tela).length === 4);
  // Pictures load, and the cars' layers are painted.
  await page.waitForTimeout(3000);
  const tempos = await page.evaluate(
    async ([DT, QUADROS]) => {
      const { rq } = window;
      const quadro = window.requestAnimationFrame.bind(window);
      window.requestAnimationFrame = () => 0;
      const tempos: number[] = [];
      let agora = performance.now();
      for (let i = 0; i < QUADROS; i++) {
        await new Promise(quadro);
        const inicio = performance.now();
        rq.quadro((agora += DT));
        tempos.push(performance.now() - inicio);
      }
      return tempos;
    },
    [DT, QUADROS],
  );
  for (const o of outros) o.fecha();
  await jogo.fecha();
  return tempos.sort((a, b) => a - b);
}

/** The limits of a race's frames hold here too. */
export const medidas: Medida[] = [
  {
    nome: "script de um quadro com cinco na rua",
    unidade: "ms",
    limite: 4,
    mede: async (navegador) => (await cincoNaRua(navegador))[QUADROS / 2],
  },
  {
    nome: "script dos quadros mais lentos com cinco na rua",
    unidade: "ms",
    limite: 8,
    mede: async (navegador) => (await cincoNaRua(navegador))[Math.floor(QUADROS * 0.99)],
  },
];
