import { emFatias, S } from "../../core";
import { janela, refresh, semDedo } from "../../shell";

/** What is being worked out, by window and key. */
const emAndamento = new Set<string>();

/**
 * Works out what an open window still lacks while the game goes on, then draws the window again. Asked twice, it is done
 * once.
 */
export function medeParaJanela(id: string, chave: string, partes: () => Generator<void, unknown>): void {
  const nome = `${id}|${chave}`;
  if (emAndamento.has(nome)) return;
  emAndamento.add(nome);
  const jogo = S;
  emFatias(
    partes(),
    () => {
      emAndamento.delete(nome);
      semDedo(() => S === jogo && janela === id && refresh());
    },
    {
      falhou: () => emAndamento.delete(nome),
      // Another game, or none, has nothing to wait for.
      espera: () => S === jogo || !emAndamento.delete(nome),
      pressa: () => janela === id,
    },
  );
}
