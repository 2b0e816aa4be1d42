import type { Page } from "playwright-core";
import type { TelaFotografada } from "./screens";

/** A night of eight drivers after some heats that the player won. */
const chave = (nome: string, vitorias: number): TelaFotografada => ({
  nome,
  vai: async (page: Page) => {
    await page.evaluate(() => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      rq.iniciarElim(rq.deUmaVez(rq.defElimHistEmPartes("q7_elim")), 6);
    });
    await page.evaluate((n) => {
      const { rq } = window;
      for (let i = 0; i < n; i++) rq.registraLutaElim(rq.S.elim!, true);
      rq.esqueceCenas();
      rq.irModo("hub");
      rq.abrir("elim");
    }, vitorias);
    await page.waitForTimeout(600);
  },
});

/** A rolling start after the second horn. */
const rolando: TelaFotografada = {
  nome: "largada-rolando",
  vai: async (page) => {
    await page.evaluate(() => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      const rival = rq.rivalDe("rafa");
      rq.abrirCorrida({ tipo: "racha", local: "rua", titulo: "Racha rolando", rolando: true, noite: true, rival });
      rq.irRolando();
    });
    await page.waitForFunction(() => window.rq.race?.buzinas === 2);
  },
};

export const DAS_COMPETICOES: TelaFotografada[] = [chave("eliminatoria", 1), chave("eliminatoria-fim", 3), rolando];
