import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Janela, type Navegador, pulaCenas } from "../tools/browser";
import { Dedos } from "../tools/fingers";

/** With INTEIRO=1 all three heats are driven, to the cup. */
const BATERIAS = process.env["INTEIRO"] ? 3 : 1;
/** Pictures of the way go there. */
const FOTOS = process.env["FOTOS"];

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

type Controle = "embreagem" | "acelerador" | "freio" | "marcha";
type Segura = (controle: Controle, sim: boolean) => Promise<void>;

const TECLAS: Record<Controle, string> = { embreagem: "Space", acelerador: "w", freio: "s", marcha: "d" };
const PEDAIS: Record<Controle, string> = {
  embreagem: ".t-emb",
  acelerador: ".t-acel .tb-trilho",
  freio: ".t-freio",
  marcha: ".t-sobe",
};

async function maos(page: Page, janela: Janela): Promise<Segura> {
  if (janela !== "celular") return (c, sim) => page.keyboard[sim ? "down" : "up"](TECLAS[c]);
  const dedos = await Dedos.de(page);
  const ids = Object.keys(PEDAIS);
  return (c, sim) => (sim ? dedos.poe(ids.indexOf(c), PEDAIS[c], 0.9) : dedos.tira(ids.indexOf(c)));
}

const quando = (page: Page, condicao: () => unknown) =>
  page.waitForFunction(condicao, null, { polling: "raf", timeout: 60_000 });

const botao = (page: Page, nome: string | RegExp) => page.getByRole("button", { name: nome }).first();

/** From the launch to the slip. */
async function corre(page: Page, segura: Segura): Promise<void> {
  for (;;) {
    await quando(page, () => {
      const { s, dist } = window.rq.race!;
      return s.x > dist || (s.shifting <= 0 && window.rq.rpmDe(s) > s.t.shift);
    });
    if (await page.evaluate(() => window.rq.race!.s.x > window.rq.race!.dist)) break;
    await segura("acelerador", false);
    await segura("marcha", true);
    await segura("marcha", false);
    await segura("acelerador", true);
  }
  await segura("acelerador", false);
  await segura("freio", true);
  await quando(page, () => window.rq.race!.fase === "fim");
  await segura("freio", false);
}

test.concurrent.each<{ janela: Janela }>([{ janela: "celular" }, { janela: "notebook" }])(
  "a rolling start and a night of eight are driven on $janela",
  async ({ janela }) => {
    const { page, erros, fecha } = await navegador.abre({ janela });
    const segura = await maos(page, janela);
    const foto = async (nome: string) => FOTOS && page.screenshot({ path: `${FOTOS}/${janela}-${nome}.png` });
    await page.evaluate(() => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
      Object.assign(rq.S, { ato: 7, money: 5000 });
      Object.assign(rq.S.flags, { ato1: true, aula: true });
      // A stock car has to win here.
      rq.EVENTOS["q7_lazaro"].et = 15;
      rq.ELIM_HIST["q7_elim"].pilotos = rq.ELIM_HIST["q7_elim"].pilotos.map(([k]) => [k, 15]);
      for (const id of ["a7_rolando", "a7_elim"]) rq.ativarMissao(id, true);
      rq.esqueceCenas();
      rq.abrir("quadro", { filtro: "historia" });
    });

    await page.locator(".panfleto", { hasText: "Três buzinas" }).getByRole("button", { name: "Correr" }).click();
    await pulaCenas(page);
    await foto("1-cartao");
    await botao(page, "Manual").click();
    await botao(page, "Sair rolando").click();
    await quando(page, () => window.rq.race!.buzinas === 2);
    await foto("2-rolando");
    await quando(page, () => window.rq.race!.buzinas === 3);
    await segura("acelerador", true);
    await quando(page, () => window.rq.race!.fase === "run");
    await foto("3-saida");
    const largada = await page.evaluate(() => {
      const { foul, released, greenAt, s } = window.rq.race!;
      return { foul, rt: released! - greenAt!, marcha: s.gear };
    });
    expect(largada).toMatchObject({ foul: false, marcha: 1 });
    expect(largada.rt).toBeLessThan(0.6);
    await corre(page, segura);
    await page.getByText("VITÓRIA!").waitFor();
    await page.locator(".timeslip").waitFor();
    await page.getByText("Reação na buzina").waitFor();
    await foto("4-cupom");
    await botao(page, /^(Continuar|Voltar)/).click();
    await pulaCenas(page);

    await page.evaluate(() => {
      window.rq.esqueceCenas();
      window.rq.abrir("quadro", { filtro: "historia" });
    });
    const dia = await page.evaluate(() => window.rq.S.dia);
    await page.locator(".panfleto", { hasText: "Eliminatória de Pedra Alta" }).getByRole("button").click();
    await pulaCenas(page);
    await page.locator("#modal-btns .pri").click();
    await quando(page, () => window.rq.S.elim);
    await pulaCenas(page);
    for (let n = 1; n <= BATERIAS; n++) {
      await foto(`5-chave-${n}`);
      await botao(page, /^Correr contra/).click();
      await pulaCenas(page);
      await botao(page, "Manual").click();
      await botao(page, "Alinhar direto").click();
      await quando(page, () => window.rq.race?.tree === 2);
      await segura("embreagem", true);
      await segura("acelerador", true);
      await quando(page, () => window.rq.race!.tree === 6);
      await segura("embreagem", false);
      await corre(page, segura);
      await page.getByText("VITÓRIA!").waitFor();
      await page.locator(".timeslip").waitFor();
      await foto(`6-cupom-${n}`);
      await botao(page, /^(Continuar|Ver a chave)/).click();
      await pulaCenas(page);
    }
    await foto("7-chave");
    const noFim = await page.evaluate(() => ({ dia: window.rq.S.dia, rodada: window.rq.S.elim!.rodada }));
    expect(noFim).toEqual({ dia: dia + (BATERIAS === 3 ? 1 : 0), rodada: Math.min(BATERIAS, 2) });
    if (BATERIAS === 3) await page.getByText("Você venceu as três baterias.").waitFor();
    expect(erros).toEqual([]);
    await fecha();
  },
  300_000,
);
