import { atrasDaCortina, drawDynoRoom, cortina, fundoEmObra, drawGarage, LAMPADAS, type Lampada } from "../../city";
import { arteDe, buildPintado, drawCar, luzesCarroCen } from "../../art";
import { buildOf } from "../../save";
import { type CfgCenario, type EstadoCena, S } from "../../core";
import type { Contexto } from "../../platform";
import { ARVORE_Y, asfaltoMolhado } from "../../race";
import { ANCHOR, modo, poeANCHOR, PPM, VW } from "../../shell";
import { climaDoDia } from "../../sim";
import { CAMPEONATOS, ELIM_HIST, EVENTOS } from "../../events";
import {
  CENARIOS,
  drawTree,
  estadoCena,
  fotocelulasCorrida,
  type OpcoesDeFundo,
  drawDesmanche,
  drawPosto,
  trackBackground,
} from "../../venues";
import type { CarroEmCena, LinhaCena } from "../../characters";

export interface OpcoesDoFundo {
  /** Absent: the player's car; null: none. */
  carro?: CarroEmCena | null;
  /** Id of a venue. On the avenue, "capital" tells the other city's from Pedra Alta's. */
  cenario?: string;
  periodo?: LinhaCena["periodo"];
  /** Angle of the dyno's rollers, rad. */
  giro?: number;
  /** How far the stage is moved down, scene units. */
  oy?: number;
  /** How far the picture shakes sideways in this frame, scene units. */
  treme?: number;
}

/** The near lane, where a car stands at the start. */
const CHAO = 292;

/** Camera of the start line and of the avenue, m: there no lamp post cuts the names of the warehouses. */
const CAM_LARGADA = -2.5;
const CAM_AVENIDA = 38.5;
/** A stretch whose signs name no town. */
const CAM_CAPITAL = 70;

const carroDoJogador = (): CarroEmCena | null => (S ? { id: S.cur, b: buildOf(S.cur) } : null);

/** The car as the drawers take it: its ride height belongs to how it stands. */
const comAltura = (c: CarroEmCena | null): CarroEmCena | null => (c?.alt ? { ...c, st: { ...c.st, alt: c.alt } } : c);

/** What the story's races at a venue agree on, whatever the day is like. */
function combinado(cenario: string): { noite?: boolean; seco?: boolean } {
  const [primeira, ...resto] = [EVENTOS, CAMPEONATOS, ELIM_HIST].flatMap((t) =>
    Object.values(t).filter((p) => p.cenario === cenario),
  );
  if (!primeira) return {};
  const { noite } = primeira;
  return {
    ...(resto.every((p) => p.noite === noite) && { noite }),
    // Weather that a race brings along is dry.
    seco: [primeira, ...resto].every((p) => p.clima),
  };
}

/** The track's own venue, or another one that is no street, as its races or the day have it. */
function cenarioDaPista({ cenario: id, periodo }: OpcoesDoFundo): CfgCenario {
  const clima = S ? climaDoDia(S.dia) : null;
  const daPista = id !== undefined && Object.hasOwn(CENARIOS, id) && !CENARIOS[id].rua;
  const { noite = clima?.noite, seco } = daPista ? combinado(id) : {};
  return { id: daPista ? id : "pista", periodo: periodo ?? (noite ? "noite" : "dia"), chuva: !seco && !!clima?.chuva };
}

/** The camera shakes sideways, not the picture: that would leave a strip of the frame before at one edge. */
function fundoTremendo(g: Contexto, cam: number, local: string, treme: number, o: OpcoesDeFundo): EstadoCena | null {
  g.translate(-treme, 0);
  const est = trackBackground(g, cam - treme / PPM, local, o);
  g.translate(treme, 0);
  return est;
}

function autodromo(g: Contexto, carro: CarroEmCena | null, o: OpcoesDoFundo): EstadoCena | null {
  poeANCHOR(VW * 0.62);
  const cfg = cenarioDaPista(o);
  // In the hub the race office stands where the crew would.
  const estado = estadoCena({ astro: [VW * 0.74, -18], semEquipe: modo === "hub" });
  const est = fundoTremendo(g, CAM_LARGADA, "pista", o.treme ?? 0, { cfg, est: estado });
  // The curtain hides whatever stands before a scenery that is still being built.
  if (!est?.C) return est;
  if (cfg.chuva) asfaltoMolhado(g, CAM_LARGADA, climaDoDia(S.dia).chuvaInt);
  drawTree(g, ANCHOR - CAM_LARGADA * PPM + 26, ARVORE_Y, 0);
  fotocelulasCorrida(g, CAM_LARGADA, est, "meio");
  fotocelulasCorrida(g, CAM_LARGADA, est, "perto");
  if (!carro) return est;
  const x = Math.round(VW * 0.2);
  drawCar(g, carro.id, carro.b, x, CHAO, carro.st);
  const arte = arteDe(carro.id, carro.b);
  if (arte) luzesCarroCen(g, x, CHAO, arte, est, false);
  return est;
}

/** The moon over the avenue: clear of lamps and cranes, and on the screen however low the camera looks. */
const LUA = { x: -300, y: 34 } as const;

function avenida(g: Contexto, { cenario, periodo = "noite", oy = 0, treme = 0 }: OpcoesDoFundo): EstadoCena | null {
  poeANCHOR(VW * 0.62);
  const cfg = { id: "avenida", periodo, chuva: false };
  const cam = cenario === "capital" ? CAM_CAPITAL : CAM_AVENIDA;
  return fundoTremendo(g, cam, "rua", treme, { cfg, marcos: false, astro: [ANCHOR + LUA.x, LUA.y - oy] });
}

/** The lamp over the people of a backdrop; none by day, and in rooms that are lit throughout. */
export function lampadaDaCena(cena: string, o: OpcoesDoFundo): Lampada | null {
  if (cena === "dyno") return null;
  if (cena === "posto" || cena === "desmanche") return LAMPADAS[cena];
  if (cena === "garagem") {
    const noite = o.periodo ? o.periodo === "noite" : !!S && climaDoDia(S.dia).noite;
    return noite ? LAMPADAS.garagem : null;
  }
  const naPista = cena === "autodromo";
  const periodo = naPista ? cenarioDaPista(o).periodo : (o.periodo ?? "noite");
  return periodo === "noite" ? LAMPADAS[naPista ? "autodromo" : "avenida"] : null;
}

/** The places that are painted over several frames, with their backgrounds. */
const FUNDOS: ReadonlyMap<string, string> = new Map([
  ["garagem", "garagem"],
  ["posto", "posto"],
  ["dyno", "oficina"],
  ["desmanche", "desmanche"],
]);

/** A picture with edges; the ground and the sky of a track or an avenue go on beyond the screen. */
export const ehSala = (cena: string): boolean => FUNDOS.has(cena);

/** A scenery that is still being built stays behind the curtain, as the places of the town do. */
const cortinaDoCenario = (g: Contexto, est: EstadoCena | null, espera = false): void =>
  cortina(g, "cenario", !est?.C || espera);

/** Draws a backdrop with its car. Any name that is no place stands for the avenue, whose light falls on the actors. */
export function desenhaFundo(g: Contexto, cena: string, o: OpcoesDoFundo): EstadoCena | null {
  const pedido = comAltura(o.carro === undefined ? carroDoJogador() : o.carro);
  const b = pedido && buildPintado(g, pedido.id, pedido.b);
  const carro = b && { ...pedido, b };
  // A curtain that is shut waits for the car too; an open one doesn't fall again.
  const espera = !!pedido && !carro && atrasDaCortina();
  const { oy = 0 } = o;
  if (cena === "garagem") drawGarage(g, S?.nivel ?? 1, carro, o.periodo && o.periodo === "noite");
  else if (cena === "posto") drawPosto(g, carro, oy);
  else if (cena === "dyno") drawDynoRoom(g, carro, o.giro ?? 0);
  else if (cena === "desmanche") drawDesmanche(g, oy);
  else if (cena === "autodromo") cortinaDoCenario(g, autodromo(g, carro, o), espera);
  else {
    const est = avenida(g, o);
    cortinaDoCenario(g, est);
    return est;
  }
  const fundo = FUNDOS.get(cena);
  if (fundo) cortina(g, fundo, fundoEmObra(fundo) || espera);
  return null;
}
