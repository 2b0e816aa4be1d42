import type { Medida } from "../bench";
import type { Navegador } from "../browser";
import { motoristas } from "../live/street-drivers";
import { entraNaRua } from "../online-screens";

const DT = 1000 / 60;
/** Frames of a short run; of many of them the best counts, for other programs slow the others down. */
const QUADROS = 60;
const VEZES = 12;

/** Script time (ms) that a part of the frames keeps within, in a free drive with four other cars beside the own one. */
async function cincoNaRua(navegador: Navegador, parte: number): Promise<number> {
  const jogo = await navegador.abre({ janela: "celular", online: true });
  const { page } = jogo;
  await page.evaluate(async () => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 77, visual: {} });
    rq.OPC.cambio = "auto";
    rq.S.flags["ato1"] = true;
    rq.esqueceCenas();
    rq.irModo("hub");
    await rq.trazOnline();
    await rq.entrarConvidado({ apelido: "Ana", numero: 77 });
  });
  await entraNaRua(page);
  const outros = await motoristas(new URL(page.url()).origin, 4, (i, s) => ({ x: 241 + i + 2 * Math.sin(s), v: 2 }));
  await page.waitForFunction(() => [...window.rq.NA_RUA.st!.pilotos.values()].filter((p) => p.tela).length === 4);
  // Pictures load, and the cars' layers are painted.
  await page.waitForTimeout(3000);
  const tempos = await page.evaluate(
    async ([DT, QUADROS, VEZES]) => {
      const { rq } = window;
      const quadro = window.requestAnimationFrame.bind(window);
      window.requestAnimationFrame = () => 0;
      const tempos: number[] = [];
      let agora = performance.now();
      for (let i = 0; i < QUADROS * VEZES; i++) {
        await new Promise(quadro);
        const inicio = performance.now();
        rq.quadro((agora += DT));
        tempos.push(performance.now() - inicio);
      }
      return tempos;
    },
    [DT, QUADROS, VEZES],
  );
  for (const o of outros) o.fecha();
  await jogo.fecha();
  const vezes = Array.from({ length: VEZES }, (_, i) => tempos.slice(i * QUADROS, (i + 1) * QUADROS));
  return Math.min(...vezes.map((vez) => vez.sort((a, b) => a - b)[Math.floor(QUADROS * parte)]));
}

/** The limits of a race's frames hold here too. */
export const medidas: Medida[] = [
  {
    nome: "script de um quadro com cinco na rua",
    unidade: "ms",
    limite: 4,
    mede: (navegador) => cincoNaRua(navegador, 0.5),
  },
  {
    nome: "script dos quadros mais lentos com cinco na rua",
    unidade: "ms",
    limite: 8,
    mede: (navegador) => cincoNaRua(navegador, 0.97),
  },
];
