import { arteDe, carroDaArte, type EscapeDaArte, type PontoEscape } from "../../art";
import { saidaDoEscape } from "../../catalogue";
import { type Build, porBuild } from "../../core";
import { K } from "../../platform";
import { CANO_ESCAPE, raioCanoTurbina, type TipoCano, wgSaidaDe } from "./pipe-kinds";
import { eixoDoMotor, pontaLateral, posLateralDe, vaoDaRoda } from "./side-exit";
import { geomLateral } from "./side-silhouette";

type Ponto = [x: number, y: number];

/** Course of a pipe, art pixels from the body's top-left corner; angles in rad, 0 towards the front, −π/2 up. */
export interface GeomCano {
  /** The mouth. */
  x: number;
  y: number;
  ang: number;
  /** Radius of the mouth; the factory's tailpipe tells none. */
  r?: number;
  /** From the base to the mouth. */
  cano: Ponto[];
  /** Flush with the side: seen end-on. */
  reto?: boolean;
  /** Slope of the bonnet under a stack. */
  inc?: number;
}

/** One pipe of a build. */
export interface TuboEscape {
  /** Null for the factory's tailpipe, which the art shows. */
  tipo: TipoCano | null;
  /** Exhaust gas, or what the wastegate lets go. */
  boca: "escape" | "wg";
  /** Names pipe and place. */
  chave: string;
  e: GeomCano;
}

/** The model's own exhaust points; null without any. */
export const infoEscape = (id: string): EscapeDaArte | null => carroDaArte(id)?.esc ?? null;

function daTraseira({ traseira }: EscapeDaArte): TuboEscape[] {
  return traseira ? [{ tipo: null, boca: "escape", chave: "traseira", e: traseira }] : [];
}

function daLateral(id: string, b: Build): TuboEscape | null {
  const ponto = posLateralDe(id, b);
  if (!ponto) return null;
  const { z: tipo, x, y } = ponto;
  const { raio: r, alto } = CANO_ESCAPE[tipo];
  const base: Ponto = [x + 0.5, y + 0.5];
  const ponta = pontaLateral(b);
  const tubo = { tipo, boca: "escape", chave: `${tipo}|${x},${y}|${ponta}` } as const;
  if (ponta === "reto") {
    return { ...tubo, e: { x: base[0], y: base[1], ang: Math.PI + 0.35, r, reto: true, cano: [base, base] } };
  }
  const tomba = (ponta * Math.PI) / 180;
  const L = r + alto;
  const boca: Ponto = [base[0] - L * Math.sin(tomba), base[1] - L * Math.cos(tomba)];
  return { ...tubo, e: { x: boca[0], y: boca[1], ang: -Math.PI / 2 - tomba, r, cano: [base, boca] } };
}

const LUGARES = ["tampa", "tras", "meio", "frente"] as const;
/** Between the two stacks on a bonnet, art pixels. */
const ENTRE_CANOS = 6.5;

/** A stack through the bonnet, and beside it the small one of the wastegate. */
function doCapo(id: string, b: Build, capo: NonNullable<EscapeDaArte["capo"]>): TuboEscape[] {
  const lugar = LUGARES.find((l) => capo[l]);
  if (!lugar) return [];
  const P = capo[lugar] as PontoEscape;
  const [bx, by] = P.cano[0];
  const [fx, fy] = P.cano[P.cano.length - 1];
  const comprimento = Math.hypot(fx - bx, fy - by) || 1;
  const u: Ponto = [(fx - bx) / comprimento, (fy - by) / comprimento];
  const cano = (tipo: "capo" | "wgcapo", base: Ponto, r: number): TuboEscape => {
    const { alto } = CANO_ESCAPE[tipo];
    const boca: Ponto = [base[0] + alto * u[0], base[1] + alto * u[1]];
    return {
      tipo,
      boca: tipo === "capo" ? "escape" : "wg",
      chave: `${tipo}|${lugar}|${Math.round(base[0])},${Math.round(base[1])}`,
      e: { x: boca[0], y: boca[1], ang: P.ang, r, inc: P.inc, cano: [base, boca] },
    };
  };
  const r = raioCanoTurbina(b) || CANO_ESCAPE.capo.raio;
  const canos = [cano("capo", [bx, by], r)];
  if (wgSaidaDe(b) !== "junto") return canos;

  const rWg = CANO_ESCAPE.wgcapo.raio;
  const d = (r + rWg + ENTRE_CANOS) * (lugar === "tampa" ? -1 : 1);
  const inc = P.inc ?? 0;
  const base: Ponto = [bx + d * Math.cos(inc), by + d * Math.sin(inc)];
  const cima = geomLateral(id, arteDe(id, b))?.cima;
  const [de, ate] = [cima?.[Math.round(bx)] ?? -1, cima?.[Math.round(base[0])] ?? -1];
  if (de >= 0 && ate >= 0) base[1] = by + ate - de;
  canos.push(cano("wgcapo", base, rWg));
  return canos;
}

/** A pipe that points at the road behind the wheel beside the engine; `comOutro` leaves room for the wastegate's. */
export function pontoBaixo(id: string, b: Build, tipo: "aberto" | "wgbaixo", comOutro = false): TuboEscape | null {
  const meta = arteDe(id, b);
  const s = geomLateral(id, meta);
  if (!meta || !s) return null;
  const roda = vaoDaRoda(id, b, meta, eixoDoMotor(id));
  const { raio, alto, ang = Math.PI / 2 } = CANO_ESCAPE[tipo];
  const r = (tipo === "aberto" && raioCanoTurbina(b)) || raio;
  let x = Math.round(roda.cx - roda.arco - r - 3);
  if (comOutro) x -= Math.round(2 * CANO_ESCAPE.wgbaixo.raio + 5);
  if (x < 2 || !(s.baixo[x] >= 0)) return null;
  const y = s.baixo[x] - 1;
  const chao = meta.ground * K;
  let L = alto;
  while (L > 3 && y + L * Math.sin(ang) + r > chao - 2) L--;
  const boca: Ponto = [x + 0.5 + L * Math.cos(ang), y + L * Math.sin(ang)];
  return {
    tipo,
    boca: tipo === "aberto" ? "escape" : "wg",
    chave: `${tipo}|${x},${y},${L}`,
    e: { x: boca[0], y: boca[1], ang, r, cano: [[x + 0.5, y - 1], boca] },
  };
}

function daSaida(id: string, b: Build, info: EscapeDaArte): TuboEscape[] {
  switch (saidaDoEscape(b).fim) {
    case "zoomies":
      return [];
    case "lateral": {
      const cano = daLateral(id, b);
      return cano ? [cano] : daTraseira(info);
    }
    case "capo": {
      const canos = doCapo(id, b, info.capo ?? {});
      return canos.length ? canos : daTraseira(info);
    }
    case "baixo": {
      const cano = pontoBaixo(id, b, "aberto", wgSaidaDe(b) === "baixo");
      return cano ? [cano] : daTraseira(info);
    }
    case "traseira":
      return daTraseira(info);
  }
}

/** An engine in the open has no body to lead a pipe through: the gas leaves beside it. */
function aoLadoDoMotor([{ x, y, mx, my, ang = ZOOMIES.ang, r }]: Zoomie[]): TuboEscape {
  const cano: Ponto[] = [
    [x, y],
    [mx, my],
  ];
  return { tipo: null, boca: "escape", chave: "motor", e: { x: mx, y: my, ang, r, cano } };
}

/** Every pipe that a build shows or blows through, but for the zoomies. */
export const canosEscape = porBuild((id, b): TuboEscape[] => {
  const info = infoEscape(id);
  if (!info) return [];
  const abertos = saidaDoEscape(b).fim !== "zoomies" && zoomiesDaArte(id);
  if (abertos) return [aoLadoDoMotor(abertos)];
  const canos = daSaida(id, b, info);
  const wg = wgSaidaDe(b) === "baixo" ? pontoBaixo(id, b, "wgbaixo") : null;
  return wg ? [...canos, wg] : canos;
});

/** Four short pipes under the door: steps between them, radius, length and direction. */
export const ZOOMIES = { n: 4, passo: 11, raio: 4.2, L: 15, ang: Math.PI / 2 + 0.6 };

/** One of them: its root and its mouth. Those of an open car have their own direction and radius. */
export interface Zoomie {
  x: number;
  y: number;
  mx: number;
  my: number;
  ang?: number;
  r?: number;
  livre?: true;
}

/** Those of an engine in the open, as its art places them. */
function zoomiesDaArte(id: string): Zoomie[] | null {
  const { zoom, zoomAng: ang = ZOOMIES.ang, zoomL: L = ZOOMIES.L, zoomR: r = ZOOMIES.raio } = carroDaArte(id) ?? {};
  if (!zoom?.length) return null;
  return zoom.map(([x, y]) => ({ x, y, mx: x + L * Math.cos(ang), my: y + L * Math.sin(ang), ang, r, livre: true }));
}

/** The zoomies of a car, the rearmost first; null where none fit. */
export function geomZoomies(id: string, b: Build): Zoomie[] | null {
  const daArte = zoomiesDaArte(id);
  if (daArte) return daArte;
  const meta = arteDe(id, b);
  const s = geomLateral(id, meta);
  if (!meta || !s) return null;
  const { ang, n, passo, raio } = ZOOMIES;
  const frente = vaoDaRoda(id, b, meta, "f");
  const chao = meta.ground * K;
  const canos: Zoomie[] = [];
  for (let i = n - 1; i >= 0; i--) {
    const x = Math.round(frente.cx - frente.arco - 7 - passo * i);
    const y = (s.baixo[x] ?? -1) - 2;
    if (y < 0) return null;
    let L = ZOOMIES.L;
    while (L > 5 && y + L * Math.sin(ang) + raio > chao - 3) L--;
    canos.push({ x, y, mx: x + L * Math.cos(ang), my: y + L * Math.sin(ang) });
  }
  return canos;
}
