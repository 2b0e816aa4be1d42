/*
 * Times the dynamometer screens: the script of a driven frame, the gap between driven frames, and
 * the drawing of a pull's chart. Each measure opens a game of its own, collects one time per frame
 * inside the page, closes the game and returns the middle time, so that a few slow frames don't
 * decide the result.
 */
import type { Medida } from "../bench";
import type { Navegador } from "../browser";
import { noDinamometro, noRolo } from "../dyno-screens";

/**
 * Sorts the caller's array in place. With an even count it takes the upper of the two middle
 * values: index 45 of 90.
 */
const mediana = (v: number[]): number => v.sort((a, b) => a - b)[v.length >> 1];

/** Script time of the middle frame while a strong car is driven: roller, instruments and big screen. */
async function quadroManual(navegador: Navegador): Promise<number> {
  const jogo = await navegador.abre({ janela: "celular" });
  await noRolo(jogo.page, 5);
  const tempos = await jogo.page.evaluate(async () => {
    const { rq } = window;
    const tempos: number[] = [];
    for (let i = 0; i < 90; i++) {
      // The wait for the frame stays outside the timed span; only the script below it counts.
      await new Promise(requestAnimationFrame);
      const D = rq.dinoMan!;
      const inicio = performance.now();
      // The step is a fixed 1/60 s however long the real frame took.
      rq.passoDino(1 / 60);
      rq.desenhaTelaoDino(D.ui!.cv, D);
      rq.desenhaQuadroDino(D.ui!.cq, D);
      rq.dinoAtualizaUi();
      tempos.push(performance.now() - inicio);
    }
    return tempos;
  });
  await jogo.fecha();
  return mediana(tempos);
}

/** Frames a second that the driven car reaches. */
async function atrasoManual(navegador: Navegador): Promise<number> {
  const jogo = await navegador.abre({ janela: "celular" });
  await noRolo(jogo.page, 5);
  const ms = await jogo.page.evaluate(async () => {
    const tempos: number[] = [];
    let antes = performance.now();
    for (let i = 0; i < 120; i++) {
      await new Promise(requestAnimationFrame);
      const agora = performance.now();
      // Frame to frame, so everything that delays a frame counts, not just script. At 60 Hz the
      // gap is about 16.7 ms, just below the limit of 17.
      tempos.push(agora - antes);
      antes = agora;
    }
    return tempos;
  });
  await jogo.fecha();
  return mediana(ms);
}

/** The chart of a finished pull, as it grows in every frame. */
async function curva(navegador: Navegador): Promise<number> {
  const jogo = await navegador.abre({ janela: "notebook" });
  await noDinamometro(jogo.page);
  const tempos = await jogo.page.evaluate(async () => {
    const { rq } = window;
    const cv = document.querySelector<HTMLCanvasElement>(".dino-telao")!;
    const { id, b, t } = rq.carCtx();
    // Worked out once before the loop, so the sweep's own cost isn't in the times.
    const pts = rq.dynoSweep(id, b, t);
    const antes = [{ pts }, { pts }];
    const E = rq.engineSpec(id, b);
    const tempos: number[] = [];
    for (let i = 0; i < 60; i++) {
      await new Promise(requestAnimationFrame);
      const inicio = performance.now();
      // The third argument grows from 1500 to 6810 over the 60 frames, so the times cover short
      // and long stretches of the curve.
      rq.drawDyno(cv, pts, 1500 + i * 90, antes, E, 0.87);
      tempos.push(performance.now() - inicio);
    }
    return tempos;
  });
  await jogo.fecha();
  return mediana(tempos);
}

export const medidas: Medida[] = [
  { nome: "dinamômetro manual, script de um quadro", unidade: "ms", limite: 3, mede: quadroManual },
  { nome: "dinamômetro manual, entre dois quadros", unidade: "ms", limite: 17, mede: atrasoManual },
  { nome: "dinamômetro, curva de uma puxada", unidade: "ms", limite: 3, mede: curva },
];
