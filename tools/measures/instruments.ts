/*
 * Times the drawing of the race instruments at their fullest, once for each of two sets of parts.
 * The race is put by hand into a state in the middle of a run, the page's own frame loop is
 * stopped, and the instruments are then drawn over and over from that same state.
 */
import type { Medida } from "../bench";
import type { Navegador } from "../browser";

const RELOGIOS = { turbo: "t58", relTurbo: "pardal", relOleo: "pardal", relComb: "pardal", relGiro: "c8" };

/** Script time of the middle one of many frames of the race's instruments, every lamp lit. */
async function painel(navegador: Navegador, pecas: Record<string, string>): Promise<number> {
  const jogo = await navegador.abre({ janela: "celular" });
  const ms = await jogo.page.evaluate(
    async (pecas) => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
      rq.OPC.hudModo = "completo";
      Object.assign(rq.buildOf("fernao"), pecas);
      rq.abrirCorrida({ tipo: "treino", local: "pista", noite: true });
      rq.prepararCorrida("tree");
      const R = rq.race!;
      const { s } = R;
      Object.assign(R, { fase: "run", greenAt: 1, released: 1.1 });
      // Turns the limiter's revolutions per minute into radians per second: 6500 would give about
      // 681.
      Object.assign(s, {
        we: (s.t.limiter * Math.PI) / 30,
        v: 40,
        x: 120,
        ww: 140,
        gear: 2,
        knockFlash: 9,
        misfire: true,
      });
      // The real function is kept before it is replaced. From then on the game's loop can't
      // schedule another frame, so it neither changes the state nor draws in between, while the
      // measure still waits for real frames.
      const quadro = window.requestAnimationFrame.bind(window);
      window.requestAnimationFrame = () => 0;
      const tempos: number[] = [];
      // A few frames at a time: the page's clock is too coarse for one.
      const juntos = 8;
      for (let i = 0; i < 60; i++) {
        await new Promise(quadro);
        const inicio = performance.now();
        for (let n = 0; n < juntos; n++) rq.desenhaHud();
        // Eight drawings that take 4 ms together count as 0.5 ms each.
        tempos.push((performance.now() - inicio) / juntos);
      }
      return tempos.sort((a, b) => a - b)[tempos.length >> 1];
    },
    { ...RELOGIOS, ...pecas },
  );
  await jogo.fecha();
  return ms;
}

export const medidas: Medida[] = [
  {
    nome: "script do painel mais cheio, com 3-step",
    unidade: "ms",
    limite: 1,
    mede: (navegador) => painel(navegador, { relLambda: "hall", step3: "fx3" }),
  },
  {
    nome: "script do painel mais cheio, com módulo",
    unidade: "ms",
    limite: 1,
    mede: (navegador) => painel(navegador, { relLambda: "zero", ecu: "m3", alim: "inj" }),
  },
];
