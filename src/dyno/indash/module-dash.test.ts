/*
 * Tests the module's dashboard pages without a browser: real builds, tunes and simulated cars go
 * in, and actions are sent straight to acaoRolo as a tap would send them. The first group checks
 * which pages exist, where the mark starts and what the actions change or report. The second draws
 * frames on a Node canvas and judges them by the touch areas they leave in modRolo.hits, not by
 * their pixels. Both work on the shared modRolo and S, so the order of actions within a test
 * matters.
 */
import { createCanvas } from "@napi-rs/canvas";
import { beforeAll, beforeEach, describe, expect, it } from "vitest";
import { instalaCatalogo, mkBuild } from "../../catalogue";
import { type Build, poeS, S } from "../../core";
import { type Contexto, type Tela, usaFabricaDeTela } from "../../platform";
import { telaRqDe } from "../../instruments";
import { carSim, defaultTune } from "../../sim";
import type { HospedeModulo } from "../hooks";
import { paginaModuloDados } from "../module/page-data";
import { assinaturaPuxada } from "../../save";
import { acaoRolo } from "./module-dash-actions";
import { celulaAgoraRolo, dadosRolo, paginasRolo, selRolo } from "./module-dash-data";
import { layoutInteira } from "./module-dash-full-layout";
import { desenhaPaginasModulo } from "./module-dash-screen";
import { modRolo, zeraModRolo } from "./module-dash-state";

beforeAll(() => {
  instalaCatalogo();
  // Node has no Image, so an empty class stands in for it; canvases come from the Node library
  // through the factory set below.
  Object.assign(globalThis, { Image: class {} });
  usaFabricaDeTela((w, h) => createCanvas(w, h) as unknown as Tela);
});
// Closes the page and drops mark and scroll position. The map number, the hits and the menu's
// paging are not reset by it.
beforeEach(zeraModRolo);

interface Host extends HospedeModulo {
  avisos: string[];
  ajustes: number;
}

/**
 * A car with every page by default; pecas replaces single parts. The host counts adjustments and
 * collects messages, so tests can tell an accepted action from a refused one.
 */
function host(pecas: Partial<Build> = {}): Host {
  const b = mkBuild("fernao", { alim: "inj", ecu: "m3", ign: "bobinas", turbo: "t50", bicos: "b60", ...pecas });
  const t = defaultTune("fernao", b);
  // Replaces the whole state, so no stored pull is carried over from an earlier host.
  poeS({ cur: "fernao", bancada: "meu", cliente: null, puxada: {}, dia: 1 } as never);
  const s = carSim("fernao", b, t);
  const mod = { x: 0, y: 0, w: 198, h: 128 };
  const eu: Host = {
    ...{ id: "fernao", b, t, s, E: s.E, ligado: true, marcha: 2, livre: true, avisos: [], ajustes: 0 },
    layQ: { W: 198, H: 128, mod },
    aviso: (texto) => void eu.avisos.push(texto),
    aposAjuste: () => void eu.ajustes++,
  };
  return eu;
}

/** Draws one frame and returns what can be touched in it. */
function desenha(h: Host, W = 396, H = 256, o = { minF: 15, minB: 54 }): string[] {
  // desenhaPaginasModulo only adds areas; emptying the list is left to its caller, which is this
  // helper here.
  modRolo.hits = [];
  const g = createCanvas(W, H).getContext("2d") as unknown as Contexto;
  const d = {
    ecu: h.b.ecu,
    turbo: true,
    marcha: "2",
    marchaN: 2,
    vel: 0,
    rpm: 0,
    max: 8000,
    lim: 6800,
    shift: 6500,
    flags: [],
  };
  desenhaPaginasModulo(g, 0, 0, W, H, d, h, o);
  return modRolo.hits.map((x) => x.acao);
}

describe("the module's pages in the dashboard", () => {
  it("are those that engine and module have", () => {
    const ids = (pecas: Partial<Build>) =>
      paginasRolo(host(pecas))
        .map((p) => p.id)
        .join(" ");
    // The parts decide: "m1" loses lambda and boost, a blower loses only boost, and a carburettor
    // without turbo keeps just ignition and launch.
    expect(ids({})).toBe("inj ign lam larg boost");
    expect(ids({ ecu: "m1" })).toBe("inj ign larg");
    expect(ids({ turbo: "blower" })).toBe("inj ign lam larg");
    expect(ids({ turbo: "none", alim: "carb2" })).toBe("ign larg");
  });

  it("open on the cell in which the engine runs", () => {
    const h = host();
    const mapa = (pag: "inj" | "ign" | "boost", i = 0) => paginaModuloDados(pag, h.id, h.b, h.t).mapas[i];
    // The speed is in rad/s: 4500 rpm times π/30. Fractions are places between two cells; the
    // boost map goes by gear, so gear 2 is cell 1.
    Object.assign(h.s, { cargaMotor: 0.3, boost: 0, we: (4500 * Math.PI) / 30 });
    expect(celulaAgoraRolo(h, mapa("inj"))).toBeCloseTo(0.3, 10);
    expect(celulaAgoraRolo(h, mapa("ign"))).toBeCloseTo(3.5, 10);
    expect(celulaAgoraRolo(h, mapa("boost"))).toBe(1);
    Object.assign(h.s, { cargaMotor: 1, boost: 1.1 });
    expect(celulaAgoraRolo(h, mapa("inj"))).toBeCloseTo(5.4, 10);
    // A boost far beyond the map still yields 13, a whole cell.
    h.s.boost = 9;
    expect(celulaAgoraRolo(h, mapa("inj"))).toBe(13);
    // The boost is still 9, yet at a load of 0.3 the mark falls on cell 0, the rounded 0.3. With
    // the engine off, the page opens on cell 1 instead.
    h.s.cargaMotor = 0.3;
    acaoRolo("pag:inj", h);
    expect(selRolo(h, dadosRolo(h)!)).toBe(0);
    Object.assign(h, { ligado: false });
    acaoRolo("pag:inj", h);
    expect(selRolo(h, dadosRolo(h)!)).toBe(1);
  });

  it("step, save and tell the host", () => {
    const h = host();
    acaoRolo("pag:inj", h);
    acaoRolo("cel:4", h);
    // A copy is needed, since the steps below change the tune's own map.
    const antes = [...h.t.injMap];
    acaoRolo("mais", h);
    // One decimal of precision accepts a step between 0.05 and 0.15.
    expect(h.t.injMap[4]).toBeCloseTo(antes[4] + 0.1, 1);
    acaoRolo("tudoMais", h);
    expect(h.t.injMap.every((v, i) => v > antes[i])).toBe(true);
    expect(h.ajustes).toBe(2);
    acaoRolo("pag:boost", h);
    acaoRolo("tudoMais", h);
    // Still two adjustments: raising all gears at once has no effect on the boost page, and its
    // five values stay 0.
    expect([h.ajustes, ...h.t.boostGear]).toEqual([2, 0, 0, 0, 0, 0]);
    acaoRolo("pag:ign", h);
    const mapas = [1, 2, 3].map(() => {
      acaoRolo("mapa", h);
      return modRolo.mapa;
    });
    // Three ignition maps, starting at 0; the third press wraps around.
    expect(mapas).toEqual([1, 2, 0]);
    acaoRolo("pag:painel", h);
    acaoRolo("mais", h);
    expect(telaRqDe("fernao", true, false).topo).toBe("tps");
    acaoRolo("painel", h);
    expect(modRolo.pag).toBeNull();
  });

  it("take over what the probe read, once the pull fits the map", () => {
    const h = host();
    acaoRolo("pag:lam", h);
    acaoRolo("auto", h);
    const p = {
      rpm: 4000,
      cv: 90,
      lam: 1,
      adv: 20,
      boost: 0.5,
      kn: false,
      lean: 0,
      duty: 0.4,
      ms: 8,
      bomba: false,
      malha: 0,
    };
    S.puxada.fernao = [p];
    S.puxadaInfo = { fernao: { dia: 1, clima: null, assin: "outro" } };
    acaoRolo("auto", h);
    // Three attempts in order: no pull, a pull whose signature differs, then one signed with the
    // present build and tune. Only the last counts as an adjustment.
    S.puxadaInfo.fernao.assin = assinaturaPuxada(h.b, h.t);
    acaoRolo("auto", h);
    expect(h.avisos.map((a) => a.slice(0, 22))).toEqual([
      ...["Sem puxada gravada: fa", "O mapa mudou depois da", "Auto-acerto: 1 faixa(s"],
    ]);
    expect(h.ajustes).toBe(1);
  });
});

describe("the drawing", () => {
  it("keeps every button as large as a thumb: two columns of keys, or the small layout", () => {
    const tamanhos = { minF: 15, minB: 54 };
    expect(layoutInteira(396, 256, 7, tamanhos)?.colunas).toBe(2);
    expect(layoutInteira(660, 480, 7, tamanhos)?.colunas).toBe(1);
    // null means that the full layout does not fit, so the small one is drawn. The loop below
    // draws at these same three sizes to cover every case.
    expect(layoutInteira(240, 160, 7, tamanhos)).toBeNull();
    const h = host();
    for (const pag of ["inj", "ign", "lam", "larg", "boost", "painel"]) {
      acaoRolo("pag:" + pag, h);
      for (const [W, H] of [
        [396, 256],
        [660, 480],
        [240, 160],
      ]) {
        const toques = desenha(h, W, H);
        expect(toques).toEqual(expect.arrayContaining(["mais", "menos", "menu", "painel"]));
        expect(toques.some((t) => t.startsWith("cel:"))).toBe(true);
        // Both sides are measured: a key must reach minB, 54, in height as well as in width.
        for (const t of modRolo.hits.filter((x) => x.acao === "mais" || x.acao === "menos"))
          expect(Math.min(t.w, t.h)).toBeGreaterThanOrEqual(54);
      }
    }
  });

  it("pages a menu that has no room for all its tiles", () => {
    const h = host();
    acaoRolo("menu", h);
    expect(desenha(h)).toEqual([
      ...["painel", "pag:painel", "pag:inj", "pag:ign", "pag:lam", "pag:larg", "pag:boost", "malha"],
    ]);
    const folhas = [1, 2, 3, 4, 5].map(() => {
      // slice(1) drops the close button, which is drawn first. Seven tiles at two a sheet make
      // four sheets, the last with "malha" alone, and the fifth drawing shows the first sheet
      // again.
      const folha = desenha(h, 200, 130).slice(1).join(" ");
      acaoRolo("maisPags", h);
      return folha;
    });
    expect(folhas).toEqual([
      "pag:painel pag:inj maisPags",
      "pag:ign pag:lam maisPags",
      "pag:larg pag:boost maisPags",
      "malha maisPags",
      "pag:painel pag:inj maisPags",
    ]);
  });
});
