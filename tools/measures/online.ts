import type { Medida } from "../bench";
import type { Navegador } from "../browser";
import { mede } from "../load/load";
import { encheOClube, entraNoClube } from "../online-screens";

/** Until a position is on the other drivers' screens, ms, for 99 of 100; nothing else may get lost. */
async function atraso(pilotos: number, servidores: number): Promise<number> {
  const { p99, perdidas } = await mede(pilotos, servidores);
  if (perdidas) throw new Error(`${perdidas} mensagens se perderam`);
  return p99;
}

/** The longest that a phone's page stands still while the cars of a full club appear. */
async function clubeCheio(navegador: Navegador): Promise<number> {
  const { page, fecha } = await navegador.abre({ janela: "celular", online: true });
  await entraNoClube(page);
  const maior = await page.evaluateHandle(() => {
    const visto = { parada: 0, ultimo: performance.now() };
    const eco = new MessageChannel();
    eco.port1.onmessage = () => {
      const agora = performance.now();
      visto.parada = Math.max(visto.parada, agora - visto.ultimo);
      visto.ultimo = agora;
      eco.port2.postMessage(0);
    };
    eco.port2.postMessage(0);
    return visto;
  });
  await encheOClube(page);
  const parada = await maior.evaluate((visto) => visto.parada);
  await fecha();
  return parada;
}

export const medidas: Medida[] = [
  { nome: "1.000 pilotos em salas de 8", unidade: "ms", limite: 150, mede: () => atraso(1_000, 1) },
  { nome: "2.000 pilotos em dois servidores", unidade: "ms", limite: 150, mede: () => atraso(2_000, 2) },
  { nome: "parada enquanto o clube se enche", unidade: "ms", limite: 50, mede: clubeCheio },
];
