import type { Page } from "playwright-core";
import type { Abertura } from "./browser";

/** One picture of `npm run shots`: where the page opens, and how to get from there to the screen. */
export interface TelaFotografada {
  nome: string;
  abertura?: Abertura;
  /** Drives `window.rq` and waits until the screen stands still. */
  vai(page: Page): Promise<unknown>;
}

const espera = (page: Page, ms: number): Promise<void> => page.waitForTimeout(ms);

export const TELAS: TelaFotografada[] = [
  {
    nome: "abertura-luzes",
    abertura: { busca: "?splash=1", semEsperar: true },
    vai: (page) => page.waitForSelector("#splash.verde"),
  },
  {
    nome: "abertura-carga",
    abertura: {
      busca: "?splash=1",
      semEsperar: true,
      // Held back, so that the bar stands still half way.
      antes: (page) => page.route("**/manifest.json", () => new Promise(() => {})),
    },
    vai: async (page) => {
      await page.waitForSelector("#splash-carga:not([hidden])");
      await espera(page, 600);
    },
  },
  { nome: "titulo", vai: (page) => espera(page, 300) },
];
