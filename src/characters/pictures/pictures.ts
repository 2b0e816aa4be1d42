import { deUmaVez, ehRegistro, emFatias, S } from "../../core";
import { fazComTelas, liberaCanvas } from "../../platform";
import { ELENCO, idPersonagem, visualDoElenco } from "../cast/cast";
import type { VisualPersonagem } from "../hooks";
import { unificaTratamento } from "../look/look";
import { finaliza } from "../raster/outline";
import type { Quadro } from "../raster/tone-buffer";
import { NUMERO_PADRAO, type Numero, type Vista, vistaEmPartes } from "./draw-person";
import { guardadaEm, guardaDisco } from "./kept-pictures";

/** Pictures by what they show, the oldest first. */
const CACHE = new Map<string, string>();
const NO_CACHE = 160;

/** Pictures of the cast by "id|view"; whoever changes a look takes them out. */
export const ARTE_ELENCO = new Map<string, string>();

function lembra(chave: string, imagem: string): string {
  CACHE.set(chave, imagem);
  if (CACHE.size > NO_CACHE) CACHE.delete(CACHE.keys().next().value!);
  return imagem;
}

/** Null when the device had no memory for a canvas: a blank picture is kept nowhere. */
function imprime(Q: Quadro): string | null {
  const { v, inteiro } = fazComTelas(() => {
    const tela = finaliza(Q);
    const imagem = tela.toDataURL("image/png");
    liberaCanvas(tela);
    return imagem;
  });
  return inteiro ? v : null;
}

/** A picture kept from before comes with the first part. `lugar` names one that the device keeps until the next start. */
function* imagemEmPartes(
  dna: VisualPersonagem,
  vista: Vista,
  numero: Numero,
  lugar?: string,
): Generator<void, string | null> {
  const chave = `${vista}|${numero}|${JSON.stringify(dna)}`;
  const pronta = CACHE.get(chave);
  if (pronta) return pronta;
  const guardada = lugar ? guardadaEm(lugar, chave) : null;
  if (guardada) return lembra(chave, guardada);
  // An editor may change the look meanwhile.
  const copia = structuredClone(dna);
  yield;
  const nova = imprime(yield* vistaEmPartes(copia, vista, numero));
  if (!nova) return null;
  if (lugar) guardaDisco(lugar, chave, nova);
  return lembra(chave, nova);
}

/** Address of a look's picture. It fails when the device has no memory left to draw it. */
export function* urlEmPartes(
  dna: VisualPersonagem,
  vista: Vista = "corpo",
  numero: Numero = NUMERO_PADRAO,
  lugar?: string,
): Generator<void, string> {
  const imagem = yield* imagemEmPartes(dna, vista, numero, lugar);
  if (!imagem) throw new Error("sem memória para desenhar uma pessoa");
  return imagem;
}

export const url = (...de: Parameters<typeof urlEmPartes>): string => deUmaVez(urlEmPartes(...de));

/** A new player's look; the copy is free to change. */
export const padraoJogador = (): VisualPersonagem => structuredClone(ELENCO["jogador"]);

/** The player's look: the save's own record, which the editor changes in place. */
export function visualDoPiloto(): VisualPersonagem {
  const piloto = S?.piloto;
  if (!piloto) return ELENCO["jogador"];
  if (!ehRegistro(piloto.visual)) piloto.visual = padraoJogador();
  return unificaTratamento(piloto.visual);
}

function* doElenco(id: string, vista: Vista): Generator<void, string | null> {
  const lugar = `${id}|${vista}`;
  const pronta = ARTE_ELENCO.get(lugar);
  if (pronta) return pronta;
  const visual = visualDoElenco(id);
  if (!visual) return null;
  const imagem = yield* imagemEmPartes(visual, vista, visual.numeroPeito || NUMERO_PADRAO, lugar);
  if (imagem) ARTE_ELENCO.set(lugar, imagem);
  return imagem;
}

/** `arteGerada` in parts, so that no frame waits for it. A picture painted earlier comes with the first part. */
export function* arteEmPartes(quem: string, vista: Vista): Generator<void, string | null> {
  const id = idPersonagem(quem);
  try {
    if (id !== "voce" && id !== "jogador") return yield* doElenco(id, vista);
    return yield* imagemEmPartes(visualDoPiloto(), vista, S?.piloto?.numero ?? NUMERO_PADRAO, `jogador|${vista}`);
  } catch (e) {
    console.warn("personagem não gerado, usando o PNG", id, e);
    return null;
  }
}

/** Who waits for a picture that is being painted. */
const esperam = new Map<string, ((endereco: string | null) => void)[]>();

/**
 * The address that `arteGerada` gives, if its picture is kept. Else undefined: it is painted between the frames, and `pronta`
 * hears of it.
 */
export function arteAosPoucos(
  quem: string,
  vista: Vista,
  pronta?: (endereco: string | null) => void,
): string | null | undefined {
  const chave = `${idPersonagem(quem)}|${vista}`;
  const fila = esperam.get(chave);
  if (fila) {
    if (pronta) fila.push(pronta);
    return undefined;
  }
  const partes = arteEmPartes(quem, vista);
  const comeco = partes.next();
  if (comeco.done) return comeco.value;
  const ouvintes = pronta ? [pronta] : [];
  esperam.set(chave, ouvintes);
  const entrega = (endereco: string | null): void => {
    esperam.delete(chave);
    for (const ouve of ouvintes) ouve(endereco);
  };
  emFatias(partes, entrega, { aVista: true });
  return undefined;
}

/** Address of a character's picture; "voce" is the player. Null for who has no look, or can't be drawn now. */
export const arteGerada = (quem: string, vista: Vista): string | null => deUmaVez(arteEmPartes(quem, vista));
