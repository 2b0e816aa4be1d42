import type { ServidorDeTeste } from "../server/testing";
import type { Abertura, JogoAberto, Navegador } from "./browser";
import { type Mao, MAOS } from "./driver";

/** Somebody at play: a page, and a hand on it. */
export interface Piloto extends JogoAberto, Mao {}

export interface Entrada extends Abertura {
  mao?: keyof typeof MAOS;
  numero?: number;
  /** The account, as the server answered it; without it a new guest. */
  conta?: object;
}

/**
 * A driver signed in on a server, at the title of a page with nothing else in it. Several of them meet there; their time
 * is the server's, so none can run ahead (`quando`).
 *
 *     const servidor = await servidorDeTeste({ GAME_DIR: process.env["DIST"] ?? "dist" });
 *     const ana = await entra(navegador, servidor, "Ana", { janela: "celular", mao: "toque" });
 *     const bia = await entra(navegador, servidor, "Bia");
 */
export async function entra(
  navegador: Navegador,
  servidor: ServidorDeTeste,
  apelido: string,
  { mao = "mouse", numero = 7, conta, antes, ...abertura }: Entrada = {},
): Promise<Piloto> {
  const sessao = conta ?? (await servidor.pede("conta/convidado", { apelido, numero: String(numero) })).corpo;
  const jogo = await navegador.abre({
    ...abertura,
    endereco: servidor.endereco,
    async antes(page) {
      await antes?.(page);
      await page.addInitScript((s) => localStorage.setItem("rq2_sb_sessao", s), JSON.stringify(sessao));
    },
  });
  await jogo.page.waitForFunction(() => window.rq.ESTADO.usuario);
  return { ...jogo, ...(await MAOS[mao](jogo.page)) };
}
