/*
 * Checks at which page addresses other logins are offered once the server names its own site: that
 * exact origin, or a local address.
 */
import { afterEach, expect, it, vi } from "vitest";
import { RQ_CONFIG } from "../../core";
import { oauthAqui } from "./providers";

afterEach(() => vi.unstubAllGlobals());

it.each([
  ["https://jogo.com.br/", true],
  ["http://localhost:4173/", true],
  ["https://www.jogo.com.br/", false],
  ["https://jogo.com.br.outro.com/", false],
  ["http://jogo.com.br/", false],
])("a game at %s, whose server names https://jogo.com.br as its site, offers other logins: %s", (endereco, sim) => {
  vi.stubGlobal("location", new URL(endereco));
  // A window that is its own top counts as unframed; otherwise each address would give false.
  const janela = {} as { top: unknown };
  janela.top = janela;
  vi.stubGlobal("window", janela);
  const antes = RQ_CONFIG.backend;
  RQ_CONFIG.backend = { url: "https://jogo.com.br", chave: "jogo", site: "https://jogo.com.br" };
  expect(oauthAqui()).toBe(sim);
  RQ_CONFIG.backend = antes;
});
