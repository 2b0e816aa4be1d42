/*
 * Names the first thing that keeps the player out of the club, and holds the notice shown for it.
 */
import { ganchos } from "../../core";
import { ESTADO, ligado } from "../account/cloud-state";

export type Acesso = "semOnline" | "semInternet" | "semConta" | "ok";

/** What the club can offer right now. */
export function acessoClube(): Acesso {
  // The order decides which notice wins: with neither network nor account the answer is
  // "semInternet", because signing in would need the network first.
  if (!ganchos.Online || !ligado()) return "semOnline";
  if (!navigator.onLine) return "semInternet";
  return ESTADO.usuario ? "ok" : "semConta";
}

/** Why half of the club is dark. */
export const AVISOS: Readonly<Record<Exclude<Acesso, "ok">, readonly [chip: string, texto: string]>> = {
  semOnline: [
    "Sem online",
    "Esta versão do jogo não tem o online. O prédio fica aberto: o resto da cidade funciona normalmente.",
  ],
  semInternet: [
    "Sem internet",
    "O Clube 201 está aberto, mas as salas, o ranking, os campeonatos e o chat precisam de conexão. A carreira continua sem ela.",
  ],
  semConta: [
    "Sem conta",
    "Para correr online, entrar no ranking e conversar, entre ou crie a sua conta. É de graça e guarda o seu save na nuvem.",
  ],
};
