import { POSE_CARRO } from "../car/drawn-car";
import type { ArteDoCarro } from "../../catalogue";
import { type Build, modeloDe } from "../../core";
import { type Contexto, canvasDe, emBranco, K, type Tela, tabelaDeArte, vazioVelho } from "../../platform";
import { luzTrocaCarcara } from "../../instruments";
import { pxDisco, movReduzidoArv, sprBrilho } from "../../shell";
import { dadosVisuais } from "../anchors";
import { assentoDe, CACHE_VIDROS, painelDxPx, type Vidros } from "../car/glass";
import { artParaCena } from "../drawing/primitives";

/** The lamp in the cabin: flashes a second at the shift point and at the limiter, lit colour and bright core. */
export const SHIFT_CARRO = { troca: 2.2, corte: 2.8, cor: "#ffd21a", miolo: "#fff7c8" };

/** Engine speeds that the lamp in the cabin answers to, rpm. */
export interface LeituraDeTroca {
  rpm: number;
  /** Speed that lights the lamp; the wheels' while they spin. */
  rpmLuz?: number;
  lim: number;
  shift: number;
}

export interface LuzDeTroca {
  /** 0 off, 1 shift point, 2 limiter. */
  est: 0 | 1 | 2;
  acesa: boolean;
  hz: number;
}

/** What each owner's lamp said last, and when it came on, ms. */
const PISCANDO = new WeakMap<object, { est: number; desde: number }>();

/** The lamp at `agora` ms; its blinking belongs to `dono` and always begins lit. */
export function shiftCarroEstado(
  leitura: LeituraDeTroca | null,
  agora: number,
  dono: object = SHIFT_CARRO,
): LuzDeTroca {
  const est = leitura ? luzTrocaCarcara(leitura) : 0;
  const antes = PISCANDO.get(dono);
  const desde = antes?.est ? antes.desde : agora;
  PISCANDO.set(dono, { est, desde });
  if (est === 0) return { est, acesa: false, hz: 0 };
  if (movReduzidoArv()) return { est, acesa: true, hz: 0 };
  const hz = est === 2 ? SHIFT_CARRO.corte : SHIFT_CARRO.troca;
  return { est, acesa: Math.floor((agora - desde) / (500 / hz)) % 2 === 0, hz };
}

/** The lamp of a model, art pixels. */
interface LampadaNoPainel {
  W: number;
  H: number;
  lx: number;
  ly: number;
  /** Driver scale. */
  e: number;
  /** Its light on the car's glass. */
  clarao: Tela;
  noVidro: boolean;
  /** Its lens, dark and lit, once it was seen so. */
  lentes: { apagada?: Tela; acesa?: Tela };
}

/** The lamp, or `semCabine` for a body whose windows show no seat. */
export type GeoDoShift = LampadaNoPainel | { W: number; H: number; semCabine: true };

const CACHE_SHIFT_CARRO = tabelaDeArte<GeoDoShift>("luz de troca");

/** The nearest glass to a point within `alcance`; null when there is none. */
function vidroMaisPerto({ vidro, W, H }: Vidros, x0: number, y0: number, alcance: number): [number, number] | null {
  let perto: [number, number] | null = null;
  let menor = Infinity;
  for (let y = Math.max(0, y0 - alcance); y <= Math.min(H - 1, y0 + alcance); y++) {
    for (let x = Math.max(0, x0 - alcance); x <= Math.min(W - 1, x0 + alcance); x++) {
      const d = (x - x0) ** 2 + (y - y0) ** 2;
      if (vidro[y * W + x] && d < menor) {
        menor = d;
        perto = [x, y];
      }
    }
  }
  return perto;
}

/** The lamp's light on all the glass: faint everywhere, strong beside it. */
function claraoNoVidro({ vidro, W, H, x0, x1, y0, y1 }: Vidros, lx: number, ly: number, e: number): Tela {
  const [c, g] = canvasDe(W, H);
  const imagem = g.createImageData(W, H);
  const alcance = 0.9 * Math.max(x1 - x0, 80 * e);
  for (let y = y0; y <= y1; y++) {
    for (let x = x0; x <= x1; x++) {
      if (!vidro[y * W + x]) continue;
      const k = Math.max(0, 1 - Math.hypot(x - lx, 1.25 * (y - ly)) / alcance);
      imagem.data.set([255, 206, 40, Math.round(255 * (0.2 + 0.6 * k * k))], (y * W + x) * 4);
    }
  }
  g.putImageData(imagem, 0, 0);
  return c;
}

/** Where a car's lamp is; null until its body was painted once. */
export function shiftCarroGeo(id: string): GeoDoShift | null {
  const v = CACHE_VIDROS.get(modeloDe(id));
  const dados = dadosVisuais(id);
  if (!v || !dados) return null;
  const { W, H } = v;
  const pronta = CACHE_SHIFT_CARRO.get(id);
  if (pronta?.W === W && pronta.H === H) return pronta;

  const { e, vol, padrao } = assentoDe(dados, v);
  if (padrao) {
    const sem = { W, H, semCabine: true } as const;
    if (dados.procurouAssento) CACHE_SHIFT_CARRO.set(id, sem);
    return sem;
  }
  // On the dashboard, ahead of the steering wheel and above it.
  let lx = Math.round(vol[0] + painelDxPx(v, vol[0], e, vol[1]) + 8 * e);
  let ly = Math.round(vol[1] - 7 * e);
  if (!v.vidro[ly * W + lx]) [lx, ly] = vidroMaisPerto(v, lx, ly, Math.round(26 * e)) ?? [lx, ly];
  const clarao = claraoNoVidro(v, lx, ly, e);
  const geo = { W, H, lx, ly, e, clarao, noVidro: !!v.vidro[ly * W + lx], lentes: {} };
  if (!emBranco(clarao)) CACHE_SHIFT_CARRO.set(id, geo);
  return geo;
}

/** The light that the lamp throws, added to what is there. */
function brilha(g: Contexto, { W, H, lx, ly, clarao }: LampadaNoPainel, noite: boolean): void {
  const halo = (cor: string, r: number, forca: number): void =>
    g.drawImage(sprBrilho(cor, r, forca), Math.round(lx / K - r), Math.round(ly / K - r));
  g.globalCompositeOperation = "lighter";
  g.globalAlpha = noite ? 1 : 0.78;
  g.drawImage(clarao, 0, 0, W / K, H / K);
  g.globalAlpha = 1;
  if (noite) halo(SHIFT_CARRO.cor, 40, 0.6);
  else halo(SHIFT_CARRO.cor, 30, 0.42);
  halo(SHIFT_CARRO.miolo, 11, 0.95);
  g.globalCompositeOperation = "source-over";
}

/** The lens from its middle to the picture's edge, art pixels. */
const meiaLente = (r: number): number => Math.round((r + 0.8) * K);

function pintaLente(r: number, acesa: boolean): Tela {
  const meio = meiaLente(r);
  const [c, g] = canvasDe(2 * meio + 1, 2 * meio + 1);
  const disco = (raio: number, cor: string, d = 0): void =>
    pxDisco(g, Math.round(meio - d * K), Math.round(meio - d * K), Math.round(raio * K), cor);
  disco(r + 0.8, "#17120c");
  disco(r, acesa ? "#ffd21a" : "#6b4a12");
  if (acesa) disco(0.62 * r, "#fffbe6", 0.2 * r);
  else disco(0.35 * r, "#8a6420", 0.2 * r);
  return c;
}

function lente(g: Contexto, { lx, ly, lentes }: LampadaNoPainel, r: number, acesa: boolean): void {
  const qual = acesa ? "acesa" : "apagada";
  let c = lentes[qual];
  if (!c || vazioVelho(c)) c = lentes[qual] = pintaLente(r, acesa);
  const meio = meiaLente(r);
  g.drawImage(c, (lx - meio) / K, (ly - meio) / K, c.width / K, c.height / K);
}

/** Where a lamp was drawn, scene units. */
export interface LuzDeTrocaVista extends LuzDeTroca {
  noite: boolean;
  x: number;
  y: number;
  r: number;
  noVidro: boolean;
}

/** Draws the lamp in the car drawn last; nothing when that was another one. */
export function desenhaShiftCarro(
  g: Contexto,
  id: string,
  _b: Build,
  meta: ArteDoCarro,
  luz: LuzDeTroca,
  noite: boolean,
): LuzDeTrocaVista | null {
  const pose = POSE_CARRO;
  if (!pose || pose.meta !== meta || pose.fc) return null;
  const geo = shiftCarroGeo(id);
  if (!geo || "semCabine" in geo) return null;
  const { ax, ay, rot, cx, cy } = pose.tf;
  const r = Math.max(2.2, 2.6 * geo.e);
  g.save();
  g.translate(ax, ay);
  g.rotate(rot);
  g.translate(-cx, -cy);
  if (luz.acesa) brilha(g, geo, noite);
  lente(g, geo, r, luz.acesa);
  g.restore();
  const [x, y] = artParaCena(pose.tf, geo.lx, geo.ly);
  return { ...luz, noite, x, y, r, noVidro: geo.noVidro };
}
