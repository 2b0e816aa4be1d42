import { avancaCorrida, chamadaDoBotao, keys, race, soltaTeclas, textoDica, TPS, trocar } from "../src/race";

/** From what the eye sees to what the thumb does, s. */
const REACAO = 0.25;
const QUADRO = 1 / 60;
/** No race takes longer, s. */
const PRAZO = 150;

/** Throttle of a thumb on the middle of the pedal: there it goes until somebody says that the floor is further up. */
const NO_MEIO = 0.85;

const PEDAIS = { "t-emb": "clutch", "t-freio": "brake" } as const;
const BOTOES = ["t-emb", "t-freio", "t-acel", "t-sobe"] as const;

/**
 * Somebody who knows nothing about cars drives the open race: his thumbs do what the words over the lit controls say, a
 * moment after they appear, and nothing else. Returns the tips that stood over the race, in their order.
 */
export function segueOsBotoes(acesos: () => readonly string[]): string[] {
  const dicas: string[] = [];
  const lidas = new Map<string, string>();
  let pisa = NO_MEIO;
  const depois: { quando: number; faz(): void }[] = [];
  for (let t = 0; !race!.done; t += QUADRO) {
    if (t > PRAZO) throw new Error(`nothing on the screen leads on from "${race!.fase}": ${dicas.join(" | ")}`);
    const dica = textoDica(race!);
    if (dica && dica !== dicas.at(-1)) dicas.push(dica);
    if (/espere/.test(dica) && chamadaDoBotao("t-sobe", race!) === "TROQUE!")
      throw new Error(`the lever says "shift", the tip "${dica}"`);
    const botoes = acesos();
    for (const botao of BOTOES) {
      const chamada = botoes.includes(botao) ? chamadaDoBotao(botao, race!) : "";
      if (lidas.get(botao) === chamada) continue;
      lidas.set(botao, chamada);
      const faz = (): void => {
        if (chamada === "NO ALTO") pisa = 1;
        if (botao === "t-sobe") trocar();
        else if (botao === "t-acel") TPS.toque = chamada === "SOLTE!" ? 0 : pisa;
        else keys[PEDAIS[botao]] = chamada !== "SOLTE!";
      };
      if (chamada) depois.push({ quando: t + REACAO, faz });
    }
    while (depois.length && depois[0].quando <= t) depois.shift()!.faz();
    avancaCorrida(QUADRO);
  }
  soltaTeclas();
  return dicas;
}
