import type { Medida } from "../bench";
import type { Navegador } from "../browser";

/** Metres a frame, and the state of the scene, at full speed. */
const NO_LIMITE = { v: 75, dpx: 75, kVel: 1 };

/** The screen stands still for so long, ms, while a venue is built at night, when it has most lights. */
async function maiorParada(navegador: Navegador): Promise<number> {
  const jogo = await navegador.abre();
  const pior = await jogo.page.evaluate(() => {
    const { cenarioDaTela, CENARIOS } = window.rq;
    let maior = 0;
    for (const id of Object.keys(CENARIOS)) {
      for (let pronto = false; !pronto; ) {
        const inicio = performance.now();
        pronto = cenarioDaTela({ id, periodo: "noite", chuva: false }).ms !== undefined;
        maior = Math.max(maior, performance.now() - inicio);
      }
    }
    return maior;
  });
  await jogo.fecha();
  return pior;
}

/** Script time of the middle one of many frames, ms, in the venue where it is longest. */
async function piorQuadro(navegador: Navegador): Promise<number> {
  const jogo = await navegador.abre();
  const pior = await jogo.page.evaluate(async (est) => {
    const { rq } = window;
    // The measure draws the frames. The browser gets its turn after each: many in one go would wait for their painting.
    const quadro = window.requestAnimationFrame.bind(window);
    window.requestAnimationFrame = () => 0;
    let maior = 0;
    for (const id of Object.keys(rq.CENARIOS)) {
      const cfg = { id, periodo: "noite", chuva: false };
      rq.preparaBorroesCen(rq.cenarioPronto(cfg));
      const tempos: number[] = [];
      for (let i = 0; i < 60; i++) {
        await new Promise(quadro);
        const inicio = performance.now();
        const cena = rq.estadoCena({ ...est, t: i / 60 });
        const cam = i * 1.25;
        rq.desenhaCenarioFundo(rq.g0, cam, cfg, cena);
        rq.riscosVelocidadeCen(rq.g0, cam, cena, false);
        rq.desenhaCenarioFrente(rq.g0, cam, cfg, cena);
        rq.poeiraCen(rq.g0, cam, cena, true);
        rq.riscosVelocidadeCen(rq.g0, cam, cena, true);
        tempos.push(performance.now() - inicio);
      }
      maior = Math.max(maior, tempos.sort((a, b) => a - b)[tempos.length >> 1]);
    }
    return maior;
  }, NO_LIMITE);
  await jogo.fecha();
  return pior;
}

/** Other programs slow single frames down: the better of two says more about the game. */
const melhor = async (mede: () => Promise<number>): Promise<number> => Math.min(await mede(), await mede());

export const medidas: Medida[] = [
  {
    nome: "maior parada ao montar um cenário",
    unidade: "ms",
    limite: 50,
    mede: (navegador) => melhor(() => maiorParada(navegador)),
  },
  {
    nome: "script de um quadro do cenário a 270 km/h",
    unidade: "ms",
    limite: 2,
    mede: (navegador) => melhor(() => piorQuadro(navegador)),
  },
];
