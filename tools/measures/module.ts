/*
 * Times the module's fuel page in two ways, each in a phone's window with a car that has the
 * module. One draws the page straight onto a canvas of its own from a made-up engine state; the
 * other opens the module's window and changes a map through `ecuAtivo`. Both sort their times and
 * return the middle one, so a few disturbed samples don't move the result.
 */
import type { Medida } from "../bench";
import type { Navegador } from "../browser";
import { carroComModulo } from "../module-screens";

/** Script time of the middle one of many frames of the fuel page in the dashboard. */
async function pagina(navegador: Navegador): Promise<number> {
  const jogo = await navegador.abre({ janela: "celular" });
  await carroComModulo(jogo.page);
  const ms = await jogo.page.evaluate(async () => {
    const { rq } = window;
    const { fernao: b } = rq.S.builds;
    const { fernao: t } = rq.S.tunes;
    const s = Object.assign(rq.carSim("fernao", b, t), { we: 440, cargaMotor: 1, boost: 0.9 });
    const [w, h] = [198, 128];
    const host = {
      id: "fernao",
      b,
      t,
      s,
      E: s.E,
      ligado: true,
      marcha: 3,
      layQ: { W: w, H: h, mod: { x: 0, y: 0, w, h } },
    };
    const d = {
      ecu: "m3",
      turbo: true,
      marcha: "3",
      marchaN: 3,
      vel: 90,
      rpm: 4200,
      max: 8000,
      lim: 6800,
      shift: 6500,
    };
    const [, g] = rq.canvasDe(2 * w, 2 * h);
    // The canvas has twice the pixels each way, and the drawing still works in 198 by 128 units.
    g.scale(2, 2);
    rq.modRolo.pag = "inj";
    const tempos: number[] = [];
    const juntos = 8;
    for (let i = 0; i < 60; i++) {
      await new Promise(requestAnimationFrame);
      const inicio = performance.now();
      // Eight draws share one reading of the clock: 4 ms for them count as 0.5 ms each. Every draw
      // gets an empty `flags` of its own, so nothing added to it reaches the next.
      for (let n = 0; n < juntos; n++) rq.desenhaModuloRolo(g, 0, 0, w, h, { ...d, flags: [] }, host);
      tempos.push((performance.now() - inicio) / juntos);
    }
    return tempos.sort((a, b) => a - b)[tempos.length >> 1];
  });
  await jogo.fecha();
  return ms;
}

/** From a press of "+" to the changed map, saved. */
async function passo(navegador: Navegador): Promise<number> {
  const jogo = await navegador.abre({ janela: "celular" });
  await carroComModulo(jogo.page);
  const ms = await jogo.page.evaluate(async () => {
    const { rq } = window;
    rq.poeEcuPag("inj");
    rq.abrir("modulo");
    await new Promise((pronto) => setTimeout(pronto, 200));
    const tempos: number[] = [];
    for (let i = 0; i < 40; i++) {
      const inicio = performance.now();
      // Down and up in turn, 20 times each, so the steps cancel out instead of pushing the map one
      // way.
      rq.ecuAtivo!.mexe(i % 2 ? 1 : -1);
      tempos.push(performance.now() - inicio);
    }
    return tempos.sort((a, b) => a - b)[tempos.length >> 1];
  });
  await jogo.fecha();
  return ms;
}

export const medidas: Medida[] = [
  { nome: "módulo no painel, um quadro", unidade: "ms", limite: 1.5, mede: pagina },
  { nome: "módulo, um passo de um mapa", unidade: "ms", limite: 8, mede: passo },
];
