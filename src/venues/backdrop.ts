import type { CfgCenario, EstadoCena } from "../core";
import { type Contexto, emBranco, type Tela } from "../platform";
import { LEN } from "../sim";
import { ANCHOR, g0, PPM, VW, modP, sprBrilho, type PaletaCena, CEN, retCen } from "../shell";
import { nivelBorrao, preparaBorroesCen } from "./painting/blur";
import { fogosCen, holofotesCen } from "./horizon/festival-lights";
import { blitChaoCen, chaoVivoCen } from "./ground/ground-strip";
import { luzesAVista, type NaTela } from "./painting/hidden-lights";
import { cronoVivoCen, placarVivoCen, telaoVivoCen } from "./track/live-boards";
import { cenarioDaTela, cenarioPronto } from "./scenery";
import type { Camada, CenarioMontado, LuzCena, Marco } from "./scenery-records";
import { CEU_ACIMA, sprAstro } from "./horizon/sky";
import { blitNoCalor, haCalor } from "./race-effects/start-heat";
import { bandeiraVivaCen } from "./track/waving-flag";

/** A fresh scene state: defaults with `o` laid over them. */
export function estadoCena(o: Partial<EstadoCena> = {}): EstadoCena {
  return {
    t: performance.now() / 1000,
    v: 0,
    dpx: 0,
    kVel: 0,
    marcos: true,
    calor: 0,
    luzesVis: [],
    astro: null,
    corrida: null,
    ...o,
  };
}

/** The light towers: at night the searchlights of a festival stand behind them. */
const F_TORRES = 0.32;
/** The layers are arranged for a start line on this column; on wider screens they move along with it. */
const LARGADA_X = 410;
/** Lights are gathered this far beyond the edges of the screen, landmarks drawn this far. */
const MARGEM_LUZ = 70;
const MARGEM_MARCO = 20;

/** A picture made once has to be complete; the screen, drawn in every frame, may wait for its scenery. */
const cenarioPara = (g: Contexto, cfg: CfgCenario): CenarioMontado =>
  g === g0 ? cenarioDaTela(cfg) : cenarioPronto(cfg);

/** What the later steps of the frame read; they wait for a scenery that is still being built. */
function anota(est: EstadoCena, C: CenarioMontado): void {
  est.pal = C.pal;
  est.C = C.ms === undefined ? undefined : C;
  est.luzesVis = [];
}

/** The whole backdrop with the camera at `cam` metres. */
export function desenhaCenarioFundo(g: Contexto, cam: number, cfg: CfgCenario, est: EstadoCena): void {
  const C = cenarioPara(g, cfg);
  const completo = C.ms !== undefined;
  if (est.corrida && completo) preparaBorroesCen(C);
  anota(est, C);
  CEN.ultimo = est;

  const festaDeNoite = !!C.festa && C.pal.ehNoite;
  const longe = (L: Camada | Marco): boolean => L.f < 1;
  const noChao = (L: Camada | Marco): boolean => L.so === "equipe";
  const naTela: NaTela[] = [];
  const desvio = Math.round(ANCHOR) - LARGADA_X;
  const desenha = (L: Camada | Marco): void => {
    if ((L.so && !est.marcos) || (L.so === "equipe" && est.semEquipe)) return;
    if (L.marco) {
      naTela.push({ f: L.f, x: desenhaMarcoCen(g, L, cam, est), y: L.y, c: L.c, esc: L.esc });
      return;
    }
    if (festaDeNoite && L.f === F_TORRES) holofotesCen(g, cam, L, est);
    naTela.push({ f: L.f, x: blitCamadaCen(g, L, cam, est, desvio), y: L.y, c: L.c, P: L.P });
  };

  const subida = Math.max(0, est.subida ?? 0);
  g.translate(0, subida);
  ceuVivoCen(g, C, est);
  if (festaDeNoite) fogosCen(g, est);
  for (const L of C.camadas) if (longe(L)) desenha(L);
  g.translate(0, -subida);
  for (const L of C.camadas) if (!longe(L) && !noChao(L)) desenha(L);

  if (completo) est.luzesVis = luzesAVista(est.luzesVis, naTela);
  luzesVivasCen(g, est);
  if (completo) chaoVivoCen(g, cam, C, est);
  else blitChaoCen(g, C.chao.c, 0, 0, VW);
  for (const L of C.camadas) if (noChao(L)) desenha(L);
}

/** Sky and the layers up to parallax `fMax`, over a band of ground: the hub puts its places before it. */
export function desenhaCeuCidadeCen(g: Contexto, cam: number, cfg: CfgCenario, est: EstadoCena, fMax: number): void {
  const C = cenarioPara(g, cfg);
  anota(est, C);
  ceuVivoCen(g, C, est);
  for (const L of C.camadas) if (!L.marco && L.f <= fMax) blitCamadaCen(g, L, cam, est);
  luzesVivasCen(g, est);
  retCen(g, C.pal.c("#3a3644"), 0, 175, VW, 30);
  retCen(g, "rgba(0,0,0,0.3)", 0, 175, VW, 2);
}

const quadroDe = (L: Camada | Marco, t: number): Tela | undefined =>
  L.quadros?.[Math.floor(t * (L.fps ?? 2)) % L.quadros.length];

function blitPartes(g: Contexto, c: Tela, x: number, { y, partes }: Camada): void {
  if (!partes) {
    g.drawImage(c, x, y);
    return;
  }
  for (const p of partes) {
    if (x + p.x < VW && x + p.x + p.w > 0) g.drawImage(c, p.x, p.y, p.w, p.h, x + p.x, y + p.y, p.w, p.h);
  }
}

/** Draws a tiling layer `desvio` px further right and returns the x of its first tile. */
export function blitCamadaCen(g: Contexto, L: Camada, cam: number, est: EstadoCena, desvio = 0): number {
  const x0 = -modP(Math.round(cam * PPM * L.f + est.t * (L.deriva ?? 0)) - (L.dx ?? 0) - desvio, L.P);
  const nivel = L.bs ? nivelBorrao(est.dpx * L.f) : 0;
  const c = (nivel && L.bs?.[nivel - 1]) || quadroDe(L, est.t) || L.c;
  // What stands right behind the track is seen through the hot air over the start.
  if (L.f === 1 && haCalor(est)) for (let x = x0 - L.P; x < VW + L.P; x += L.P) blitNoCalor(g, c, x, L.y, est);
  else for (let x = x0; x < VW; x += L.P) blitPartes(g, c, x, L);

  if (!L.luzes.length) return x0;
  for (let x = x0 - L.P; x < VW + MARGEM_LUZ; x += L.P) {
    for (const luz of L.luzes) {
      const lx = x + luz.x;
      if (lx > -MARGEM_LUZ && lx < VW + MARGEM_LUZ) est.luzesVis.push([lx, L.y + luz.y, luz, L.f]);
    }
  }
  return x0;
}

function xDoMarco(L: Marco, cam: number, est: EstadoCena): number {
  const xm = L.naChegada && est.corrida?.dist ? L.xm - LEN + est.corrida.dist : L.xm;
  return Math.round(ANCHOR + (xm - cam) * PPM * L.f + L.dx);
}

/** Draws a landmark, if it is on the screen, and returns its x there. */
export function desenhaMarcoCen(g: Contexto, L: Marco, cam: number, est: EstadoCena): number {
  const x = xDoMarco(L, cam, est);
  const c = quadroDe(L, est.t) ?? L.c;
  const esc = L.esc ?? 1;
  if (x > VW + MARGEM_MARCO || x + c.width * esc < -MARGEM_MARCO) return x;
  if (esc === 1) g.drawImage(c, x, L.y);
  else g.drawImage(c, x, L.y, c.width * esc, c.height * esc);
  for (const luz of L.luzes) est.luzesVis.push([x + luz.x, L.y + luz.y, luz, L.f]);
  if (L.crono) cronoVivoCen(g, x, L.y, est);
  if (L.placar) placarVivoCen(g, x, L.y, est);
  if (L.telao !== undefined) telaoVivoCen(g, x, L.y, est, L.telao);
  return x;
}

/** Sky, twinkling stars and the sun or the moon. */
export function ceuVivoCen(g: Contexto, C: CenarioMontado, est: EstadoCena): void {
  g.drawImage(C.ceu, 0, -CEU_ACIMA);
  C.pisca.forEach(([x, y, fase], i) => {
    const k = Math.sin(est.t * (1.3 + (i % 3) * 0.7) + fase);
    if (k <= 0.55) return;
    if (k > 0.93) {
      g.fillStyle = "rgba(200,205,255,0.6)";
      g.fillRect(x - 1, y, 3, 1);
      g.fillRect(x, y - 1, 1, 3);
    }
    retCen(g, "#ffffff", x, y, 1, 1);
  });
  if (C.pal.astro) desenhaAstroCen(g, C.pal, est);
}

const BRILHO_DO_ASTRO = {
  lua: { cor: "#8a90d8", r: 34, alfa: 0.55 },
  sol: { cor: "#fff0b8", r: 48, alfa: 0.8 },
  poente: { cor: "#ff8a50", r: 70, alfa: 0.9 },
} as const;

/** The setting sun sits on the horizon, wherever the caller places it. */
const POENTE = { x: -30, y: 120, brilhoY: 150 } as const;

export function desenhaAstroCen(g: Contexto, Pal: PaletaCena, est: EstadoCena): void {
  if (!Pal.astro) return;
  const [x, y] = est.astro ?? [Math.round(VW * 0.42), 56];
  const poente = Pal.astro === "poente";
  const { cor, r, alfa } = BRILHO_DO_ASTRO[Pal.astro];
  g.globalCompositeOperation = "lighter";
  g.globalAlpha = alfa;
  g.drawImage(sprBrilho(cor, r), x - r, (poente ? POENTE.brilhoY : y) - r);
  g.globalAlpha = 1;
  g.globalCompositeOperation = "source-over";
  const s = sprAstro(Pal.astro);
  if (poente) g.drawImage(s, x + POENTE.x, POENTE.y);
  else g.drawImage(s, x - Math.floor(s.width / 2), y - Math.floor(s.height / 2));
}

const acesa = (luz: LuzCena, t: number): boolean =>
  luz.tipo === "glow" || (luz.tipo === "pisca" && Math.sin(t * 2.6 + (luz.fase ?? 0)) > 0.35);

function brilhoDe(luz: LuzCena, r: number): Tela {
  if (luz.brilho) return luz.brilho;
  const c = sprBrilho(luz.cor, r);
  if (!emBranco(c)) luz.brilho = c;
  return c;
}

/** The lights gathered while the layers were drawn. */
export function luzesVivasCen(g: Contexto, est: EstadoCena): void {
  const { luzesVis, t, pal } = est;
  if (est.subida) for (const luz of luzesVis) if (luz[3] < 1) luz[1] += est.subida;

  g.globalCompositeOperation = "lighter";
  for (const [x, y, luz] of luzesVis) {
    if (!acesa(luz, t)) continue;
    const r = luz.r ?? 0;
    g.drawImage(brilhoDe(luz, r), Math.round(x - r), Math.round(y - r));
  }
  g.globalCompositeOperation = "source-over";

  for (const [x, y, luz] of luzesVis) {
    if (luz.tipo === "glow") continue;
    if (luz.tipo === "pisca" && acesa(luz, t)) {
      retCen(g, "#ff4030", Math.round(x), Math.round(y), 1, 1);
    } else if (luz.tipo === "bandeira" && pal) bandeiraVivaCen(g, Math.round(x), Math.round(y), luz, t, pal);
  }
}
