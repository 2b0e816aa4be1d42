import { ganchos, type Save } from "../core";
import { modo, toast } from "../shell";
import { saveNovo } from "./new-save";
import { preparando, preparaSave } from "./prepare";
import { lerSlotAtivo, poeSlot, SLOT, slotDoJogador } from "./profiles";
import type { Piloto } from "./records";
import { poeS, S } from "../core/loaded-game";
import { seguraJogos, store } from "../platform";

/** When a game was last saved from a title, where nobody plays it: other tabs want to know. */
export const DO_TITULO = "salvo_no_titulo";

/** The last write failed: what happened since then lives in memory alone. */
let semGravar = false;

/** While true, reading the profile again would throw the session away. */
export const progressoSemGravar = (): boolean => !!S && semGravar;

/** The active profile holds a game that this version couldn't open. */
export const jogoIlegivel = (): boolean => !S && store.tem(SLOT);

/** Writes the game into the active profile. False when nothing was written: the game goes on in memory. */
export const salvar = (): boolean => grava(false);

/** The same for what the account brings by itself, also at a title. */
export const salvarDaConta = (): boolean => grava(modo === "titulo");

function grava(semJogar: boolean): boolean {
  if (!S || preparando) return false;
  ganchos.normQuebraCambio?.(S);
  S.salvoEm = Date.now();
  if (semJogar) store.set(DO_TITULO, S.salvoEm);
  const gravou = store.set(SLOT, S);
  if (gravou) {
    store.set("nuvem_local_em", S.salvoEm);
    seguraJogos();
  } else if (!semGravar)
    toast("O jogo não está sendo salvo: o armazenamento está cheio ou bloqueado. Baixe um backup.", "pe");
  semGravar = !gravou;
  ganchos.atualizaHud?.();
  if (gravou) ganchos.Nuvem?.agendar?.();
  return gravou;
}

/** Loads the active profile. False when it holds no game that this version can play; the stored text stays. */
export function carregar(): boolean {
  const s = preparaSave(store.get<unknown>(SLOT, null));
  poeS(s);
  semGravar = false;
  return s !== null;
}

/**
 * Back on the title: the active profile as it is stored. A session that couldn't be written stays loaded, together with
 * its profile, or the next save would land in another one.
 */
export function recarregarPerfil(): void {
  if (progressoSemGravar()) return;
  const antes = SLOT;
  lerSlotAtivo();
  carregar();
  // Another tab may have chosen another profile.
  if (SLOT !== antes) esqueceJogoAnterior();
}

/** Scenes and hints that wait belong to the game that queued them. */
function esqueceJogoAnterior(): void {
  ganchos.esqueceCenas?.();
  ganchos.esqueceDicas?.();
}

/** Makes a profile the active one and loads its game. */
export function setSlotAtivo(chave: string): boolean {
  const outro = slotDoJogador(chave) !== SLOT;
  poeSlot(chave);
  const carregou = carregar();
  if (outro) esqueceJogoAnterior();
  return carregou;
}

/**
 * Puts a prepared game in the place of the active profile's. When the device refuses the write, the former game is
 * intact in memory and in the store.
 */
export function adotaSave(novo: Save): boolean {
  if (!store.set(SLOT, novo)) return false;
  poeS(novo);
  esqueceJogoAnterior();
  salvar();
  return true;
}

/** Starts a game in the active profile, over the one stored there. */
export function novoJogo(piloto: Piloto): void {
  esqueceJogoAnterior();
  poeS(saveNovo(piloto));
  ganchos.migrarAgenda?.(S);
  ganchos.ativarMissao?.("p1", true);
  salvar();
}

/** Erases the active profile's game. */
export function apagarProgresso(): void {
  store.del(SLOT);
  poeS(null);
  esqueceJogoAnterior();
}
