import type { Medida } from "../bench";
import type { Navegador } from "../browser";

/**
 * Script time (ms) of everything that flies around two cars on their launch limiters, each with a burst tyre, by day:
 * the middle frame in the best of many short runs, since other programs slow the others down.
 */
async function efeitosDeDoisCarros(navegador: Navegador): Promise<number> {
  const jogo = await navegador.abre({ janela: "celular" });
  const ms = await jogo.page.evaluate(async () => {
    const { canvasDe, carSim, chamasEscape, defaultBuild, defaultTune, desenhaPneuFx, pontaEscape } = window.rq;
    const id = "fernao";
    const b = { ...defaultBuild(id), turbo: "t58", wgSaida: "baixo" };
    const boca = pontaEscape(id, b);
    const [tela, g] = canvasDe(1558, 720);
    document.body.append(tela);
    g.scale(2, 2);
    const carros = [0, 1].map((n) => {
      const s = carSim(id, b, defaultTune(id, b));
      return { s: Object.assign(s, { flame: 1, em2s: true, f2s: 1, wgAbre: 1, boost: 2 }), x: 200, y: 100 + 60 * n };
    });
    const rodas = [
      { pos: "r", x: 240, Rt: 17, Ri: 10 },
      { pos: "f", x: 390, Rt: 17, Ri: 10 },
    ] as const;
    const medianas: number[] = [];
    let tempos: number[] = [];
    for (let i = 0; i < 600; i++) {
      await new Promise(requestAnimationFrame);
      const t = i / 60;
      const pneus = { r: { estourado: t % 2 > 1, gira: true }, f: { furado: true, cheio: 0.8 } };
      const inicio = performance.now();
      for (const { s, x, y } of carros) {
        chamasEscape(g, x, y, boca, { dono: s, tipo: "2step", forca: 1.6, chao: 70, agora: t });
        desenhaPneuFx(g, s, pneus, [...rodas], y + 70, 30, t);
      }
      tempos.push(performance.now() - inicio);
      if (tempos.length < 30) continue;
      medianas.push(tempos.sort((a, b) => a - b)[15]);
      tempos = [];
    }
    return Math.min(...medianas);
  });
  await jogo.fecha();
  return ms;
}

export const medidas: Medida[] = [
  { nome: "script do fogo e dos pneus de dois carros", unidade: "ms", limite: 1, mede: efeitosDeDoisCarros },
];
