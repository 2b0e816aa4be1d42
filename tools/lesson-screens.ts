import type { Page } from "playwright-core";
import type { TelaFotografada } from "./screens";

type Aula = "enc_neide" | "enc_avelino";

/** A lesson's car on the bench, pulled as it came when `puxado`, with one of the windows that work on it. */
export const naBancada = (page: Page, enc: Aula, janela: string, puxado: boolean): Promise<void> =>
  page.evaluate(
    ([enc, janela, puxado]) => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      rq.S.mis = {};
      rq.S.flags["ato1"] = true;
      rq.poeLocal("oficina");
      rq.irModo("hub");
      rq.aceitarEnc(enc, rq.ENCOMENDAS[enc], false);
      const { car, b, t } = rq.S.cliente!;
      if (puxado) {
        rq.guardaPuxada(rq.carCtx(), rq.dynoSweep(car, b, t, rq.climaDinamometro()));
        rq.S.cliente!.leu = janela !== "dyno";
      }
      if (janela === "modulo") rq.poeEcuPag("inj");
      rq.abrir(janela, janela === "oficina" ? { sel: "alim" } : {});
    },
    [enc, janela, puxado] as const,
  );

const aula = (nome: string, ...o: [enc: Aula, janela: string, puxado: boolean]): TelaFotografada => ({
  nome: `aula-${nome}`,
  vai: async (page) => {
    await naBancada(page, ...o);
    await page.waitForTimeout(1500);
  },
});

/** The shop as the mission of the first turbo finds it. */
const listaDoZe: TelaFotografada = {
  nome: "lista-do-ze",
  vai: async (page) => {
    await page.evaluate(() => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      rq.S.mis = {};
      rq.ativarMissao("a1_turbo", true);
      rq.irModo("hub");
      rq.abrir("internet", { cat: "turbo" });
    });
    await page.waitForTimeout(2500);
  },
};

const acertoPago: TelaFotografada = {
  nome: "acerto-pago",
  vai: async (page) => {
    await page.evaluate(() => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      rq.S.flags["ato1"] = true;
      rq.irModo("hub");
      rq.abrir("quadro", { filtro: "servico" });
    });
    await page.waitForTimeout(2000);
  },
};

/** The mentor beside the player: the job on the bench, the shopping list, and a setup for money. */
export const DAS_AULAS: readonly TelaFotografada[] = [
  aula("chegou", "enc_neide", "dyno", false),
  aula("leitura", "enc_neide", "dyno", true),
  aula("gicleur", "enc_neide", "oficina", true),
  aula("modulo", "enc_avelino", "modulo", true),
  listaDoZe,
  acertoPago,
];
