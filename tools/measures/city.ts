/*
 * Travels twice through a fixed list of places and times each arrival. For each stop it notes how
 * long the picture took to be complete and the longest pause of the main thread. The first round
 * shows the cost of places not yet painted, the second that of places already visited; the two
 * measures at the end take the worst value of one round each.
 */
import type { Medida } from "../bench";
import type { Navegador } from "../browser";

/** A round through the town, with the background that each place waits for; "dyno" is the room behind the shop's front. */
const VOLTA = [
  ["mapa"],
  ["autodromo"],
  ["mapa"],
  ["rua", "posto"],
  ["mapa"],
  ["desmanche", "desmanche"],
  ["mapa"],
  ["oficina", "fachada"],
  ["dyno", "oficina"],
  ["mapa"],
  ["garagem", "garagem"],
] as const;

interface Entrada {
  /** From the tap to the complete picture. */
  ms: number;
  /** The longest that the page stood still meanwhile. */
  parada: number;
}

/** Goes around twice; nothing was painted ahead of the first round. */
async function daAVolta(navegador: Navegador): Promise<[primeira: Entrada[], segunda: Entrada[]]> {
  const jogo = await navegador.abre({ janela: "celular" });
  const voltas = await jogo.page.evaluate(async (volta) => {
    // Callbacks handed over for idle time never run, so the page can't use them to paint places in
    // advance and flatter the first round.
    window.requestIdleCallback = () => 0;
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 77, visual: rq.padraoJogador() });
    rq.irModo("hub");
    const espera = (ms: number) => new Promise((pronto) => setTimeout(pronto, ms));
    const quadro = () => new Promise((pronto) => requestAnimationFrame(pronto));
    await espera(1500);

    let [parada, ultimo] = [0, 0];
    const eco = new MessageChannel();
    // A message bounces between the two ports without end. It can only be delivered when the main
    // thread is free, so the gap between two deliveries shows how long something blocked it.
    eco.port1.onmessage = () => {
      const agora = performance.now();
      parada = Math.max(parada, agora - ultimo);
      ultimo = agora;
      eco.port2.postMessage(0);
    };
    eco.port2.postMessage(0);

    const entra = async ([onde, fundo]: readonly string[]): Promise<Entrada> => {
      const inicio = performance.now();
      // `ultimo` starts at the tap, so blocking inside `abrir` or `viajar` counts from its first
      // moment and nothing carries over from the stop before.
      [parada, ultimo] = [0, inicio];
      if (onde === "dyno") rq.abrir(onde);
      else rq.viajar(onde as Parameters<typeof rq.viajar>[0]);
      // Waits for at least one frame; a stop without a named background goes on after that one.
      do await quadro();
      while (fundo && rq.fundoEmObra(fundo));
      // One more frame, so that the finished background can get into the picture before the time
      // is taken.
      await quadro();
      const ms = performance.now() - inicio;
      // The arrival time is already fixed, but `parada` is read after this wait, so a freeze
      // within the next 400 ms still counts.
      await espera(400);
      return { ms, parada };
    };
    const voltas: Entrada[][] = [];
    for (let n = 0; n < 2; n++) {
      const entradas: Entrada[] = [];
      for (const onde of volta) entradas.push(await entra(onde));
      voltas.push(entradas);
    }
    return voltas as [Entrada[], Entrada[]];
  }, VOLTA);
  await jogo.fecha();
  return voltas;
}

export const medidas: Medida[] = [
  {
    nome: "entrar num lugar já visitado",
    unidade: "ms",
    limite: 150,
    // Index 1 is the second round, in which each place has been entered before.
    mede: async (navegador) => Math.max(...(await daAVolta(navegador))[1].map(({ ms }) => ms)),
  },
  {
    nome: "parada ao entrar pela primeira vez",
    unidade: "ms",
    limite: 50,
    mede: async (navegador) => Math.max(...(await daAVolta(navegador))[0].map(({ parada }) => parada)),
  },
];
