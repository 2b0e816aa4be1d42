/*
 * Lists the pictures of the engine module, as a window with one page open and as a panel in the
 * dashboard. Both start from `carroComModulo`, which saves a car, its tune and a finished pull in
 * the game's state, so the pages have data to show. The dashboard picture draws its panels by hand
 * onto canvases laid over the game.
 */
import type { Page } from "playwright-core";
import type { PaginaEcu } from "../src/dyno";
import type { TelaFotografada } from "./screens";

/** A turbo car with the big module and a pull in it, on the bench. */
export const carroComModulo = (page: Page): Promise<void> =>
  page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
    const b = rq.buildOf("fernao");
    const pecas = { alim: "inj", ecu: "m3", ign: "bobinas", bomba: "alta", turbo: "t50", wg: "m10", ic: "front" };
    Object.assign(b, pecas, { bicos: "b60" });
    // `t` is the same object that is saved, so the two changes below reach the saved tune as well.
    // They must come before the sweep and the signature, which both describe the changed tune.
    const t = (rq.S.tunes.fernao = rq.defaultTune("fernao", b));
    t.injRpm[3] += 9;
    t.injRpm[5] -= 14;
    const clima = rq.climaDinamometro();
    // A point is marked when its knock is above 0.3, then every second one is kept, beginning with
    // the first.
    rq.S.puxada.fernao = rq
      .dynoSweep("fernao", b, t, clima)
      .map((p) => ({ ...p, kn: p.knock > 0.3 }))
      .filter((_, i) => i % 2 === 0);
    rq.S.puxadaInfo = { fernao: { dia: 1, clima, assin: rq.assinaturaPuxada(b, t) } };
  });

const modulo = (nome: string, pag: PaginaEcu): TelaFotografada => ({
  nome: "modulo-" + nome,
  vai: async (page) => {
    await carroComModulo(page);
    await page.evaluate((pag) => {
      const { rq } = window;
      rq.poeEcuPag(pag);
      rq.abrir("modulo");
    }, pag);
    await page.waitForTimeout(100);
    // Waits until the running animations are over; one that repeats forever would hold the picture
    // up.
    await page.evaluate(() => Promise.all(document.getAnimations().map((a) => a.finished)));
    await page.evaluate((pag) => {
      if (pag !== "inj") return;
      // Three steps up and two down leave the value one step higher, with the changes made through
      // the module itself.
      for (const d of [1, 1, 1, -1, -1] as const) window.rq.ecuAtivo?.mexe(d);
    }, pag);
  },
});

/** Every page that the module shows in the dashboard, on panels of three sizes. */
const noPainel: TelaFotografada = {
  nome: "modulo-no-painel",
  vai: async (page) => {
    await carroComModulo(page);
    await page.evaluate(async () => {
      const { rq } = window;
      const { fernao: b } = rq.S.builds;
      const { fernao: t } = rq.S.tunes;
      const s = Object.assign(rq.carSim("fernao", b, t), { we: 440, cargaMotor: 1, boost: 0.92, adv: 21, lam: 0.79 });
      const folha = document.createElement("div");
      folha.style.cssText = "position:fixed;inset:0;overflow:auto;background:#444054;z-index:99";
      document.body.append(folha);
      const desenha = (w: number, h: number, pag: typeof rq.modRolo.pag): void => {
        const host = {
          ...{ id: "fernao", b, t, s, E: s.E, ligado: true, marcha: 3, livre: true },
          layQ: { W: w, H: h, mod: { x: 0, y: 0, w, h } },
        };
        const d = { ecu: "m3", turbo: true, marcha: "3", marchaN: 3, vel: 90, rpm: 4200, flags: [] };
        // Twice the pixels for a sharp picture: a panel 198 wide gets a canvas of 396, shown at
        // 297 CSS pixels. The scale below lets the drawing go on in panel units.
        const [tela, g] = rq.canvasDe(w * 2, h * 2);
        tela.style.cssText = `width:${w * 1.5}px;margin:4px`;
        folha.append(tela);
        g.scale(2, 2);
        // The panels share one state, so it is reset before the page is chosen, not after.
        rq.zeraModRolo();
        rq.modRolo.pag = pag;
        rq.desenhaModuloRolo(g, 0, 0, w, h, { ...d, max: 8000, lim: 6800, shift: 6500 }, host);
      };
      // The second pass has the icons.
      for (let i = 0; i < 2; i++) {
        // Removes the first pass, so 24 panels stay: eight pages, counting `null`, in three sizes.
        folha.replaceChildren();
        for (const [w, h] of [
          [198, 128],
          [300, 170],
          [120, 80],
        ])
          for (const pag of [null, "menu", "painel", "inj", "ign", "lam", "larg", "boost"] as const) desenha(w, h, pag);
        await new Promise((pronto) => setTimeout(pronto, 300));
      }
    });
  },
};

export const DO_MODULO: readonly TelaFotografada[] = [
  modulo("menu", "home"),
  modulo("injecao", "inj"),
  modulo("ignicao", "ign"),
  modulo("lambda", "lam"),
  modulo("arrancada", "larg"),
  modulo("pressao", "boost"),
  modulo("motor", "bicos"),
  modulo("clima", "clima"),
  modulo("mapa-base", "assist"),
  modulo("tela", "painel"),
  noPainel,
];
