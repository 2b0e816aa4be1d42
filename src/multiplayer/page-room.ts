/*
 * Ties the group room to this page: one object tells the room about the account, the game and the
 * car, and carries its wishes to the online window, the channel and the race. The open room sits
 * in that object's st and is read anew at each call, so nothing here holds on to an earlier one.
 * Most members pass straight through; those with rules of their own judge whether the player may
 * race and whether something else keeps him busy.
 */
import { modeloDe, S } from "../core";
import {
  aberta,
  abrirOnline,
  apelido,
  balao,
  barraFrases,
  chama,
  conectar,
  ESTADO,
  FRASES,
  meuEt,
  meuNivel,
  numero,
  redesenha,
  resumoBuild,
  temJogo,
  travaFrases,
} from "../online";
import { corrida, motivo201 } from "../race";
import { buildOf } from "../save";
import { corridaAberta, ocupado as estaOcupado, terminaGesto } from "../shell";
import { impedeCorrer } from "../workshop";
import { V_PRESENCA } from "./group/drivers";
import { frase } from "./group/phrases";
import type { MeuCarro, MundoDaSala } from "./group/world";
import { contaSegundos, mostraConvite } from "./group_screen/invitation";
import { moveFaixa } from "./group_screen/tv-view";
import { PROTO } from "./live/versions";
import { MUNDO } from "./page-world";
import { ocupado, poeOcupado } from "./room/busy";
import { meuCv, meuOi } from "./room/own-hello";
import { entrar } from "./room/rooms";

const PINTURA_MAX = 40;

function meuCarro(): MeuCarro {
  const b = buildOf(S.cur);
  // The paint is cut at PINTURA_MAX, and a missing or empty one becomes null, so the room sees a
  // single form of "no paint".
  return { carro: modeloDe(S.cur), build: resumoBuild(S.cur, b), pintura: b.paint?.slice(0, PINTURA_MAX) || null };
}

/** The group room of this page. */
export const SALA: MundoDaSala = {
  st: null,
  // An imported binding can be read but not assigned from here, so the setter has to go through
  // poeOcupado.
  get ocupado() {
    return ocupado;
  },
  set ocupado(texto: string) {
    poeOcupado(texto);
  },
  corridas: MUNDO,

  chama,
  canal: async (nome) => (await conectar())?.canal(nome) ?? null,

  conta: () => ESTADO.usuario?.id ?? null,
  temJogo,
  eu: () => ({ apelido: apelido(), numero: numero(), nivel: meuNivel() }),
  et: meuEt,
  meuCarro,
  marca: (local) => {
    const { apelido: nome, numero: n, nivel } = SALA.eu();
    const comum = { v: V_PRESENCA, pr: PROTO, apelido: nome, numero: n, nivel };
    return { ...comum, ...meuCarro(), et: meuEt(local), cv: meuCv() };
  },
  oi: meuOi,
  impede(forca) {
    if (!temJogo()) return "Comece um jogo para ter um carro.";
    // A reason from impedeCorrer wins; motivo201 is asked only if there is none and forca is set.
    return impedeCorrer(S.cur) ?? (forca ? motivo201(S.cur) : null);
  },
  entretido() {
    // Somebody else has signed in since, and the room is about to be left.
    if (ESTADO.usuario?.id !== SALA.st?.eu) return "outro";
    // With an online race in corrida the answer is null even while the shell is busy, so such a
    // race doesn't count as a distraction.
    if (!estaOcupado() || corrida?.online) return null;
    return corridaAberta() ? "corrida" : "outro";
  },
  terminaGesto,
  janelaAberta: aberta,

  abreJanela: () => abrirOnline("racha"),
  mostraSala: () => redesenha(true),
  entraNoRacha: (codigo) => void entrar(codigo),
  mostraConvite,
  contaSegundos,
  balao(nome, i, lado) {
    balao(nome, FRASES[i], lado);
    if (lado === "eu") travaFrases();
  },
  barraFrases: () => barraFrases((i) => SALA.st && frase(SALA.st, i)),
  moveFaixa,
};
