import { coresPilotoRival, drawCar, estadoPilotoTracoVis, luzesCarroCen, pecasDoCarro, posePiloto } from "../../art";
import { carMetaKey, clamp, type EstadoDesenho, type EstadoCena, MAN, type Race } from "../../core";
import type { Contexto } from "../../platform";
import { CHAO_LA, FOLGA_NARIZ, OYC, PERSP_LA, perspectivaLa } from "../../race";
import { ANCHOR, PPM, VW } from "../../shell";
import { leve } from "../replay/frame-time";
import { quadro } from "../replay/remote-car";
import { extras } from "../replay/remote-effects";
import { silencia, somRival } from "../replay/remote-voice";
import { type EstadoRua, type Motorista, type Placa, NA_RUA } from "./state";
import { ALTURA, larguraDaPlaca, placa } from "./tags";

/** Each car further away is drawn smaller and higher, down to the third; px. */
const DEGRAU = { escala: 0.03, chao: 4, max: 3 };
/** px beyond the screen's edges within which a car is still drawn. */
const FORA = 30;
/** ms of a frame that newcomers' cars may take. */
const PINTA_MS = 3;
/** m within which an engine is heard. */
const VOZ_M = 80;
/** Steps by which tags make room for each other. */
const SOBE = 18;
const SOBE_MAX = 6;

interface Visto {
  p: Motorista;
  longe: number;
  st: EstadoDesenho;
}

/** Makes a newcomer's car piece by piece, so that no frame takes long; true once it can be shown. */
function pintado(p: Motorista, ate: number): boolean {
  p.pil ??= coresPilotoRival(p.apelido || p.carro, null, true);
  p.obra ??= p.obra === undefined ? pecasDoCarro(p.carro, p.b, { piloto: p.pil }) : null;
  while (p.obra && performance.now() < ate) if (p.obra.next().done) p.obra = null;
  return p.obra === null;
}

/** Where a driver's car is in this frame; null when it can't be seen. */
function poe(p: Motorista, R: Race, cam: number, ate: number): Visto | null {
  p.tela = null;
  if (!pintado(p, ate) || !p.T.A.length) return null;
  const q = quadro(p.T, p.op, true);
  const meta = MAN?.cars?.[carMetaKey(p.carro, p.b)];
  if (!p.T.ult || !meta) return null;
  p.xAgora = q.x;
  const [w] = meta.size;
  const rxp = Math.round((q.x - cam) * PPM + ANCHOR - w + FOLGA_NARIZ);
  if (rxp <= -w - FORA || rxp >= VW + FORA) return null;
  p.tela = { rxp, meta, esc: PERSP_LA, chao: CHAO_LA };
  return { p, longe: Math.abs(q.x - R.s.x), st: q.st };
}

function sentaPiloto({ p, st }: Visto, R: Race): void {
  const { vs } = p.T.ult!;
  const t = vs > 0.5 ? R.clock : -1;
  st.piloto = p.pil!;
  st.pil = posePiloto(p, estadoPilotoTracoVis(p.carro, p.b, { ...st, v: vs }, null, t), t);
}

function desenhaCarro(g: Contexto, visto: Visto, R: Race, cam: number, fx: EstadoCena): void {
  const { p, st } = visto;
  const { rxp, meta, esc, chao } = p.tela!;
  const ult = p.T.ult!;
  sentaPiloto(visto, R);
  const o = { rxp, meta, cam, fx, R, rx: p.xAgora!, v: ult.vs };
  g.save();
  g.translate(0, chao - CHAO_LA);
  const faz = (): void => {
    extras(p.T, g, "atras", o);
    drawCar(g, p.carro, p.b, rxp, CHAO_LA, st);
    extras(p.T, g, "frente", o);
    luzesCarroCen(g, rxp, CHAO_LA, meta, fx, !!st.freio);
  };
  perspectivaLa(g, rxp + meta.size[0] - FOLGA_NARIZ, CHAO_LA, faz, esc);
  g.restore();
}

const batem = (a: Placa, b: Placa): boolean =>
  a.x - 2 < b.x + b.w && a.x + a.w + 2 > b.x && a.y - 2 < b.y + b.h && a.y + a.h + 2 > b.y;

/** Over the middle of its car, higher while another tag stands there. */
function lugarDaPlaca({ id, tela }: Motorista, w: number, postas: readonly Placa[]): Placa {
  const { rxp, meta, esc, chao } = tela!;
  const [largura, altura] = meta.size;
  const meio = rxp + largura - FOLGA_NARIZ - (largura / 2 - FOLGA_NARIZ) * esc;
  const x = Math.round(clamp(meio - w / 2, 2, VW - 2 - w));
  const caixa = { x, y: Math.round(chao - altura * esc - 20), w, h: ALTURA, id };
  for (let i = 0; i < SOBE_MAX && postas.some((outra) => batem(caixa, outra)); i++) caixa.y -= SOBE;
  return caixa;
}

/** Only the nearest engine is heard. */
function voz(st: EstadoRua, perto: Visto | undefined): void {
  const som = perto && perto.longe < VOZ_M ? perto.p.T.geo?.som : null;
  if (som) somRival(perto!.p.T.ult, som, !leve, clamp(1 - perto!.longe / VOZ_M, 0.2, 1));
  else if (st.voz) silencia();
  st.voz = som ? perto!.p.id : null;
}

/** The other drivers' cars on the far lane, the farthest first. */
export function desenha(g: Contexto, cam: number, fx: EstadoCena, R: Race): void {
  const { st } = NA_RUA;
  if (!st) return;
  st.placas = [];
  if (st.R !== R || !st.pilotos.size) {
    voz(st, undefined);
    return;
  }
  const ate = performance.now() + PINTA_MS;
  const vistos = [...st.pilotos.values()].flatMap((p) => poe(p, R, cam, ate) ?? []).sort((a, b) => b.longe - a.longe);
  for (const [i, { p }] of vistos.entries()) {
    const k = Math.min(DEGRAU.max, vistos.length - 1 - i);
    Object.assign(p.tela!, { esc: PERSP_LA - DEGRAU.escala * k, chao: CHAO_LA - DEGRAU.chao * k });
  }
  for (const v of vistos) desenhaCarro(g, v, R, cam, fx);

  const caixas: Placa[] = [];
  for (const { p } of [...vistos].reverse()) caixas.push(lugarDaPlaca(p, larguraDaPlaca(p), caixas));
  caixas.reverse();
  for (const c of caixas) {
    placa(g, c, st.pilotos.get(c.id)!);
    st.placas.push({ ...c, y: c.y + OYC });
  }
  voz(st, vistos.at(-1));
}
