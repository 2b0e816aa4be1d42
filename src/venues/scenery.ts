import type { CfgCenario } from "../core";
import { canvasDe, type Tela } from "../platform";
import { gerArte, tabelaDeArte } from "../platform/canvas/art-reset";
import { erroQuadro, VW, type PaletaCena, paletaCen, canvasOpacoCen, fazComSprites, retCen } from "../shell";
import { CEN_CHAO_H, CEN_CHAO_P } from "./ground/ground-rows";
import { corChaoCen } from "./ground/ground-surface";
import type {
  Camada,
  CamadaPintada,
  CenarioMontado,
  ChaoCena,
  Marco,
  OpcoesCamada,
  OpcoesMarco,
  PecaPintada,
} from "./scenery-records";
import { ceuCen } from "./horizon/sky";
import { CENARIOS } from "./venue-table";

/** From this parallax on a layer passes fast enough to blur. */
const BORRA_DESDE = 0.7;
/** Built sceneries kept. */
const GUARDADOS = 3;
/** Share of a frame that building may take before the frame is shown, ms. */
const POR_QUADRO_MS = 12;
/** A scenery with blank parts is built again after this long, ms. */
const REFAZ_MS = 2000;

/** A tiling layer with its top at row y. */
export const cam_ = (f: number, y: number, obj: CamadaPintada | PecaPintada, extra: OpcoesCamada = {}): Camada => ({
  f,
  y,
  P: obj.c.width,
  c: obj.c,
  luzes: obj.luzes ?? [],
  borra: f >= BORRA_DESDE && !extra.quadros,
  ordem: 0,
  ...extra,
});

/** A landmark at xm metres from the start line, dx px beside it. */
export const marco_ = (f: number, xm: number, dx: number, y: number, c: Tela, extra: OpcoesMarco = {}): Marco => ({
  marco: true,
  f,
  xm,
  dx,
  y,
  c,
  luzes: [],
  ordem: 0,
  ...extra,
});

/** Built sceneries, the one used longest ago first. */
export const MONTADOS = tabelaDeArte<CenarioMontado>("cenários");

const chaveDe = (cfg: CfgCenario): string => `${cfg.id}|${cfg.periodo ?? "noite"}|${cfg.chuva ? 1 : 0}`;

/** A scenery being built, piece by piece. */
interface Obra {
  chave: string;
  /** Generation of the art that it belongs to. */
  ger: number;
  C: CenarioMontado;
  passos: Iterator<unknown>;
  /** Spent so far. */
  ms: number;
}

/** Sceneries that a screen is waiting for, the newest last: one may lie over another. */
const obras = new Map<string, Obra>();
const OBRAS_MAX = 2;

/** The scenery of a choice as far as it is built. */
function obraDe(cfg: CfgCenario): Obra {
  const chave = chaveDe(cfg);
  const andando = obras.get(chave);
  if (andando?.ger === gerArte()) return andando;
  const nova = comecaObra(cfg);
  obras.delete(chave);
  obras.set(chave, nova);
  for (const velha of obras.keys()) if (obras.size > OBRAS_MAX) obras.delete(velha);
  return nova;
}

/** Plain asphalt, until the venue has painted its own ground. */
function chaoLiso(pal: PaletaCena): ChaoCena {
  const [c, g] = canvasOpacoCen(CEN_CHAO_P, CEN_CHAO_H);
  retCen(g, corChaoCen("rua", pal), 0, 0, CEN_CHAO_P, CEN_CHAO_H);
  return { c, borracha: canvasDe(1, 1)[0] };
}

function comecaObra(cfg: CfgCenario): Obra {
  const inicio = performance.now();
  if (!Object.hasOwn(CENARIOS, cfg.id)) throw new Error("cenário desconhecido: " + cfg.id);
  const pal = paletaCen(cfg.periodo ?? "noite", !!cfg.chuva, CENARIOS[cfg.id].ar);
  const { v: C, inteiro } = fazComSprites((): CenarioMontado => {
    const { c: ceu, pisca } = ceuCen(pal, VW);
    const { periodo, chuva } = pal;
    return { id: cfg.id, periodo, chuva, W: VW, pal, ceu, pisca, camadas: [], chao: chaoLiso(pal) };
  });
  if (!inteiro) C.falhouEm = Date.now();
  const passos = CENARIOS[cfg.id].monta(C, pal)[Symbol.iterator]();
  return { chave: chaveDe(cfg), ger: gerArte(), C, passos, ms: performance.now() - inicio };
}

/** Builds the next piece; true when there is none left. One that fails is the last: the race runs before what stands. */
function proximaPeca({ C, passos }: Obra): boolean {
  try {
    const { v, inteiro } = fazComSprites(() => passos.next());
    if (!inteiro) C.falhouEm = Date.now();
    return !!v.done;
  } catch (e) {
    erroQuadro(e, "cenário " + C.id);
    return true;
  }
}

/** Goes on building until the time is up, for one piece at least; true when the scenery is complete. */
function avancaObra(obra: Obra, prazoMs: number): boolean {
  const inicio = performance.now();
  let fim = false;
  do fim = proximaPeca(obra);
  while (!fim && performance.now() - inicio < prazoMs);
  obra.ms += performance.now() - inicio;
  if (!fim) return false;
  const { C } = obra;
  C.camadas.forEach((L, i) => {
    L.ordem = i;
  });
  C.camadas.sort((a, b) => a.f - b.f || a.ordem - b.ordem);
  C.ms = Math.round(obra.ms);
  return true;
}

/** A new scenery, built in one go. */
export function montaCenario(cfg: CfgCenario): CenarioMontado {
  const obra = comecaObra(cfg);
  avancaObra(obra, Number.POSITIVE_INFINITY);
  return obra.C;
}

function guarda(C: CenarioMontado): CenarioMontado {
  MONTADOS.set(`${chaveDe(C)}|${C.W}`, C);
  for (const chave of MONTADOS.keys()) {
    if (MONTADOS.size <= GUARDADOS) break;
    MONTADOS.delete(chave);
  }
  return C;
}

/** The scenery asked for last: a race asks for the same one all the time. */
let ultimo: { chave: string; C: CenarioMontado } | null = null;

const ehO = ({ id, periodo, chuva, W }: CenarioMontado, cfg: CfgCenario): boolean =>
  id === cfg.id && periodo === (cfg.periodo ?? "noite") && !!chuva === !!cfg.chuva && W === VW;

/** The stored scenery of a choice. After a change of width only its sky is painted anew. */
export function cenarioGuardado(cfg: CfgCenario): CenarioMontado | null {
  if (ultimo && ehO(ultimo.C, cfg) && MONTADOS.get(ultimo.chave) === ultimo.C) return ultimo.C;
  const base = chaveDe(cfg) + "|";
  const chave = base + VW;
  const exato = MONTADOS.get(chave);
  if (exato) {
    MONTADOS.delete(chave);
    MONTADOS.set(chave, exato);
    ultimo = { chave, C: exato };
    return exato;
  }
  for (const [chave, C] of MONTADOS) {
    if (!chave.startsWith(base)) continue;
    const { v: ceu, inteiro } = fazComSprites(() => ceuCen(C.pal, VW));
    MONTADOS.delete(chave);
    return guarda({ ...C, W: VW, ceu: ceu.c, pisca: ceu.pisca, falhouEm: inteiro ? C.falhouEm : Date.now() });
  }
  return null;
}

const serve = (C: CenarioMontado | null): C is CenarioMontado =>
  !!C && !(C.falhouEm && Date.now() - C.falhouEm > REFAZ_MS);

/** The complete scenery of a choice at the current screen width. */
export function cenarioPronto(cfg: CfgCenario): CenarioMontado {
  const pronto = cenarioGuardado(cfg);
  if (serve(pronto)) return pronto;
  const obra = obraDe(cfg);
  obras.delete(obra.chave);
  avancaObra(obra, Number.POSITIVE_INFINITY);
  return guarda(obra.C);
}

/**
 * The scenery for a screen that is drawn again in every frame: a new one is built over several of them, so that the
 * game never stands still, and shows what is there so far.
 */
export function cenarioDaTela(cfg: CfgCenario): CenarioMontado {
  const pronto = cenarioGuardado(cfg);
  if (serve(pronto)) return pronto;
  const nova = !obras.has(chaveDe(cfg));
  const obra = obraDe(cfg);
  const { C } = obra;
  // Its sky is enough for the first frame.
  if (nova || !avancaObra(obra, POR_QUADRO_MS)) return pronto ?? C;
  obras.delete(obra.chave);
  return guarda(C);
}

/** Goes on building the scenery of a choice without showing it; true once it stands. */
export const adiantaCenario = (cfg: CfgCenario): boolean =>
  [...MONTADOS.keys()].some((chave) => chave.startsWith(chaveDe(cfg) + "|")) || cenarioDaTela(cfg).ms !== undefined;
