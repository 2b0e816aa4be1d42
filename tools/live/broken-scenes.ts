import type { Page } from "playwright-core";
import type { ServidorDeTeste } from "../../server/testing";
import type { Navegador } from "../browser";
import { botao } from "../driver";
import { entra, type Piloto } from "../online-driver";
import { type LinhaQuebrada, linhaPara, type Queda } from "./broken-line";

declare global {
  interface Window {
    /** Wins that this page has paid for. */
    pagas?: number;
  }
}

/** A race in which lines break: whose, for how long, s, and so long after green, s. */
export interface Cena {
  nome: string;
  quem: "dono" | "convidado" | "os dois";
  como: Queda;
  dura: number;
  depois: number;
  serie: 1 | 3;
}

const DURAM = [3, 8, 12, 15, 20, 40];

export const cenas = (): Cena[] =>
  DURAM.flatMap((dura, i) =>
    (["dono", "convidado", "os dois"] as const).map((quem, k): Cena => {
      const como = (i + k) % 2 ? "para" : "fecha";
      const serie = k === 1 ? 1 : 3;
      // From the launch to past the finish.
      const depois = (i * 5 + k * 3) % 9;
      return { nome: `${dura} s, ${quem}, ${como}, +${depois}`, quem, como, dura, depois, serie };
    }),
  );

const ESPERA = 120_000;
const ate = (page: Page, condicao: () => unknown): Promise<unknown> =>
  page.waitForFunction(condicao, null, { polling: 100, timeout: ESPERA });

export interface Corredor extends Piloto {
  linha: LinhaQuebrada;
}

/** A signed-in driver with a quick car, on a line of their own. */
export async function corredor(n: Navegador, s: ServidorDeTeste, nome: string, atraso: number): Promise<Corredor> {
  const linha = await linhaPara(s.endereco, atraso);
  const eu = await entra(n, { ...s, endereco: linha.endereco }, nome, { janela: "notebook" });
  await eu.page.evaluate((apelido) => {
    const { rq } = window;
    rq.novoJogo({ nome: apelido, apelido, numero: 7, visual: {} });
    Object.assign(rq.OPC, { cambio: "auto", som: false, fumaca: false });
    const { progresso } = rq.ganchos;
    rq.ganchos.progresso = (...o: Parameters<NonNullable<typeof progresso>>) => {
      if (o[0] === "online") window.pagas!++;
      return progresso?.(...o);
    };
    // Nobody looks: what the pages draw would only keep them from the race.
    const { prototype: tela } = CanvasRenderingContext2D;
    for (const faz of ["drawImage", "fillRect", "fill", "stroke", "fillText"] as const) tela[faz] = () => {};
    rq.S.builds["fernao"] = rq.mkBuild("fernao", { peso: "p150", pneu: "slick", turbo: "t50", alim: "inj", ecu: "m2" });
  }, nome);
  return { ...eu, linha };
}

async function larga({ page, escolhe, segura }: Piloto): Promise<void> {
  await escolhe(botao(page, /^Alinhar no stage/));
  await ate(page, () => window.rq.race?.fase === "tree");
  await segura("embreagem", true);
  await segura("acelerador", true);
  await ate(page, () => window.rq.race!.tree === 6);
  await segura("embreagem", false);
}

async function freia({ page, segura }: Piloto): Promise<void> {
  // Whose line is down for too long before the start has left the race.
  await ate(page, () => !window.rq.race || window.rq.race.s.x > window.rq.race.dist);
  await segura("acelerador", false);
  await segura("freio", true);
  await ate(page, () => !window.rq.race || document.querySelector(".res-online"));
  await segura("freio", false);
}

/** What one page says of the race, and for how many wins its player was paid. */
const visto = ({ page }: Piloto): Promise<{ titulo: string; venceu: boolean; pagas: number }> =>
  page.evaluate(() => {
    const { st } = window.rq.MUNDO;
    const r = st?.resultado;
    const tela = document.querySelector(".res-online h2") ?? document.querySelector("#toasts");
    return { titulo: tela?.textContent ?? "", venceu: !!r && r.vencedor === st!.eu, pagas: window.pagas! };
  });

/** Whoever presses for the next run is soon on the track, or reads that nobody comes. */
async function segue(pilotos: readonly Piloto[]): Promise<boolean> {
  for (let i = 0; i < 70; i++) {
    const estados = await Promise.all(
      pilotos.map(({ page }) =>
        page.evaluate(() => {
          const { st } = window.rq.MUNDO;
          const botao = document.querySelector<HTMLButtonElement>(".res-rodape .btn.pri");
          if (st?.fase === "resultado" && botao && !botao.disabled) botao.click();
          return st?.fase === "resultado" && st.revanche.eu ? "espera" : (st?.fase ?? "fora");
        }),
      ),
    );
    if (estados.every((e) => e === "pista") || (estados.includes("fora") && !estados.includes("espera"))) return true;
    await new Promise((pronto) => setTimeout(pronto, 1000));
  }
  return false;
}

/** Back to the list of rooms, whatever the last race has left behind. */
const recomeca = ({ page }: Piloto): Promise<void> =>
  page.evaluate(() => {
    const { rq } = window;
    rq.ganchos.RachaOnline!.encerrar();
    rq.fechaCorrida();
    window.pagas = 0;
    rq.abrirOnline("racha");
  });

export async function corre([ana, bia]: [Corredor, Corredor], c: Cena): Promise<{ ok: boolean; texto: string }> {
  await Promise.all([ana, bia].map(recomeca));
  const { serie } = c;
  await ana.page.evaluate(
    (s) => void window.rq.ganchos.RachaOnline!.criar({ local: "pista", publica: false, serie: s }),
    serie,
  );
  await ate(ana.page, () => window.rq.MUNDO.st?.canal?.state === "joined");
  const codigo = await ana.page.evaluate(() => window.rq.MUNDO.st!.sala.codigo);
  await bia.page.evaluate((sala) => void window.rq.ganchos.RachaOnline!.entrar(sala), codigo);
  for (const p of [ana, bia]) await p.escolhe(botao(p.page, /^Pronto ▶/));
  await Promise.all([ana, bia].map(larga));
  const caem = c.quem === "dono" ? [ana] : c.quem === "convidado" ? [bia] : [ana, bia];
  const queda = new Promise((pronto) => setTimeout(pronto, c.depois * 1000)).then(() =>
    Promise.all(caem.map(({ linha }) => linha.cai(c.como, c.dura * 1000))),
  );
  await Promise.all([ana, bia].map(freia));
  const [deAna, deBia] = await Promise.all([ana, bia].map(visto));
  await queda;
  const segueu = await segue([ana, bia]);
  const viu = (nome: string, { titulo, pagas }: typeof deAna): string => `${nome}: ${titulo}${pagas ? " (paid)" : ""}`;
  return {
    ok: !(deAna.venceu && deBia.venceu) && deAna.pagas + deBia.pagas < 2 && segueu,
    texto: `${viu("Ana", deAna)} · ${viu("Bia", deBia)}${segueu ? "" : " · somebody waits"}`,
  };
}
