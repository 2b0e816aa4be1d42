/*
 * Steps a fuel map twelve times, by 4 and -3 in turn, and times two redraws of the card for each
 * step: one at once, one when `servicoAgora` has something to give.
 */
import type { Medida } from "../bench";
import type { Navegador } from "../browser";
import { naBancada } from "../lesson-screens";

/** The longest redraw of the bench card while somebody steps the module's fuel map: every step asks for new searches. */
async function cartao(navegador: Navegador): Promise<number> {
  const jogo = await navegador.abre({ janela: "celular" });
  await naBancada(jogo.page, "enc_avelino", "dyno", true);
  await jogo.page.waitForTimeout(1500);
  const ms = await jogo.page.evaluate(async () => {
    const { rq } = window;
    const c = rq.S.cliente!;
    const { E } = rq.simAula(c.car, c.b, c.t);
    const tempos: number[] = [];
    const desenha = (): void => {
      const inicio = performance.now();
      rq.cartaoServico("dyno");
      tempos.push(performance.now() - inicio);
    };
    for (let n = 0; n < 12; n++) {
      c.t.injMap = rq.mapaComToques(E, c.t, n % 2 ? -3 : 4).injMap;
      desenha();
      while (!rq.servicoAgora(c)) await new Promise((pronto) => setTimeout(pronto, 20));
      desenha();
    }
    // Twelve steps leave 24 times. The first four, from two steps, are left out, and the worst of
    // the other 20 counts.
    return Math.max(...tempos.slice(4));
  });
  await jogo.fecha();
  return ms;
}

export const medidas: Medida[] = [
  { nome: "aula, cartão da bancada redesenhado", unidade: "ms", limite: 8, mede: cartao },
];
