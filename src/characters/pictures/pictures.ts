import { ehRegistro, S } from "../../core";
import { fazComTelas, liberaCanvas } from "../../platform";
import { ELENCO, idPersonagem, visualDoElenco } from "../cast/cast";
import type { VisualPersonagem } from "../hooks";
import { unificaTratamento } from "../look/look";
import { NUMERO_PADRAO, type Numero, renderiza, type Vista } from "./draw-person";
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
function desenha(dna: VisualPersonagem, vista: Vista, numero: Numero): string | null {
  const { v, inteiro } = fazComTelas(() => {
    const tela = renderiza(dna, vista, numero);
    const imagem = tela.toDataURL("image/png");
    liberaCanvas(tela);
    return imagem;
  });
  return inteiro ? v : null;
}

/** `lugar` names a picture that the device keeps until the next start. */
function imagemDe(dna: VisualPersonagem, vista: Vista, numero: Numero, lugar?: string): string | null {
  const chave = `${vista}|${numero}|${JSON.stringify(dna)}`;
  const pronta = CACHE.get(chave);
  if (pronta) return pronta;
  const guardada = lugar ? guardadaEm(lugar, chave) : null;
  if (guardada) return lembra(chave, guardada);
  const nova = desenha(dna, vista, numero);
  if (!nova) return null;
  if (lugar) guardaDisco(lugar, chave, nova);
  return lembra(chave, nova);
}

/** Address of a look's picture. It fails when the device has no memory left to draw it. */
export function url(dna: VisualPersonagem, vista: Vista = "corpo", numero: Numero = NUMERO_PADRAO): string {
  const imagem = imagemDe(dna, vista, numero);
  if (!imagem) throw new Error("sem memória para desenhar uma pessoa");
  return imagem;
}

/** A new player's look; the copy is free to change. */
export const padraoJogador = (): VisualPersonagem => structuredClone(ELENCO["jogador"]);

/** The player's look: the save's own record, which the editor changes in place. */
export function visualDoPiloto(): VisualPersonagem {
  const piloto = S?.piloto;
  if (!piloto) return ELENCO["jogador"];
  if (!ehRegistro(piloto.visual)) piloto.visual = padraoJogador();
  return unificaTratamento(piloto.visual);
}

function doElenco(id: string, vista: Vista): string | null {
  const lugar = `${id}|${vista}`;
  const pronta = ARTE_ELENCO.get(lugar);
  if (pronta) return pronta;
  const visual = visualDoElenco(id);
  if (!visual) return null;
  const imagem = imagemDe(visual, vista, visual.numeroPeito || NUMERO_PADRAO, lugar);
  if (imagem) ARTE_ELENCO.set(lugar, imagem);
  return imagem;
}

/** Address of a character's picture; "voce" is the player. Null for who has no look, or can't be drawn now. */
export function arteGerada(quem: string, vista: Vista): string | null {
  const id = idPersonagem(quem);
  try {
    if (id !== "voce" && id !== "jogador") return doElenco(id, vista);
    return imagemDe(visualDoPiloto(), vista, S?.piloto?.numero ?? NUMERO_PADRAO, `jogador|${vista}`);
  } catch (e) {
    console.warn("personagem não gerado, usando o PNG", id, e);
    return null;
  }
}
