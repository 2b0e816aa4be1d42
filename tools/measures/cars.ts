/*
 * Draws eight cars in 300 animation frames and reports two things from the same run: the script
 * time per frame and how far the canvas caches exceed their ceiling. Both measures at the end call
 * `oitoCarros` separately, so each opens and closes its own page and uses one half of the result.
 */
import type { Medida } from "../bench";
import type { Navegador } from "../browser";

/**
 * Eight different cars on a canvas that is shown: script time of the middle frame in the best of many short runs (other
 * programs slow the others down), and cache overruns.
 */
async function oitoCarros(navegador: Navegador): Promise<{ ms: number; passou: number }> {
  const jogo = await navegador.abre();
  const medido = await jogo.page.evaluate(async () => {
    const { CACHES_CV, canvasDe, defaultBuild, desenhaCarro, MODELOS } = window.rq;
    const [tela, g] = canvasDe(1280, 720);
    document.body.append(tela);
    const carros = MODELOS.slice(0, 8).map((id) => ({ id, b: defaultBuild(id) }));
    const medianas: number[] = [];
    let tempos: number[] = [];
    for (let i = 0; i < 300; i++) {
      await new Promise(requestAnimationFrame);
      const inicio = performance.now();
      // Time and wheel angle advance with the frame number, not with the clock, so each run draws
      // the same sequence of states.
      const st = { v: 20, t: i / 60, wheelAng: i / 7, pitch: 0.5, vib: 0.4 };
      carros.forEach(({ id, b }, n) => {
        // A car that isn't drawn would make the frame look cheap, so it ends the measurement
        // instead.
        if (!desenhaCarro(g, id, b, 40 * n, 80 + 30 * n, st)) throw new Error(`${id} não foi desenhado`);
      });
      tempos.push(performance.now() - inicio);
      if (tempos.length < 30) continue;
      // The 300 frames make ten runs of 30. Index 15 of the sorted run is its middle, which
      // ignores single slow frames; the smallest of the ten middles is returned.
      medianas.push(tempos.sort((a, b) => a - b)[15]);
      tempos = [];
    }
    // A cache counts only when it holds more entries than `minimo`. With `mpx` at 70 and `teto` at
    // 64 it adds 6; at or below the minimum it gives 0.
    return {
      ms: Math.min(...medianas),
      passou: Math.max(...CACHES_CV.map((c) => (c.m.size > c.minimo ? c.mpx - c.teto : 0))),
    };
  });
  await jogo.fecha();
  return medido;
}

export const medidas: Medida[] = [
  {
    nome: "script de oito carros na tela",
    unidade: "ms",
    limite: 2,
    mede: async (navegador) => (await oitoCarros(navegador)).ms,
  },
  {
    nome: "telas guardadas acima do teto",
    unidade: "Mpx",
    limite: 0,
    mede: async (navegador) => (await oitoCarros(navegador)).passou,
  },
];
