import type { RodaDoCarro } from "../../catalogue";
import {
  cacheCanvas,
  canvasDe,
  CEL_MEM,
  type Contexto,
  fazComTelas,
  hexRgb,
  liberaCanvas,
  type Tela,
} from "../../platform";
import { clamp, linha } from "../../core";
import { img, ready } from "../../shell";
import { ANEL, pixelBeadlock } from "./beadlock-ring";
import { pixelRoda } from "./classic-rims";
import { type PixelDaRoda, pixelEm } from "./metal-light";
import { type ArteDeRoda, aroSerie, falhou, rodaPintada, rodaTingida } from "./rim-colour";
import { type Cor, type DesenhoDeRoda, desenhoDe, PASTA_RODAS, RODAS_ARTE, temBeadlock } from "./rim-designs";
import { desenhaArteRoda, girada, recortaDisco, suaviza } from "./rim-picture";
import { CORES_RODA, LETREIRO, QUADROS_RODA, RODA_PINTADA, simetriaDeSerie } from "./stock-wheels";
import { letreiroDoPneu, pixelPneu, pneuGira } from "./tyre-painter";

/** The frames of a turning wheel with its tyre, side by side on one sheet. */
export interface FolhaDeRoda {
  c: Tela;
  /** Side of a frame, art pixels, and how many there are. */
  D: number;
  N: number;
  /** Radius of tyre and rim, scene units. */
  Rt: number;
  Ri: number;
  /** Angle after which the wheel looks the same, rad. */
  per: number;
  /** Depth of the tread lugs, art pixels. */
  garra: number;
}

/** What a sheet needs to know of a wheel. */
export type RodaPedida = Pick<RodaDoCarro, "pos" | "r"> &
  Partial<Pick<RodaDoCarro, "esc" | "aro" | "diam" | "cor" | "pintura" | "bead">>;

const VOLTA = 2 * Math.PI;

/** Wheel sheets, by everything that changes them. */
export const RODAS_CV = cacheCanvas<FolhaDeRoda>("roda", CEL_MEM ? 8 : 16, 6);

/** Rim edge in the picture of a factory wheel, as a share of the wheel's radius. */
const ARO_DA_ARTE = 0.66;

/** What the pictures of a rim give; without a picture its design is painted. */
interface ArteDoAro {
  desenho: DesenhoDeRoda;
  /** Of a rim that was bought. */
  foto?: ArteDeRoda;
  /** Of the car's own wheel: tyre and steel rim, and the hubcap on it. */
  serie?: ArteDeRoda;
  calota?: ArteDeRoda;
}

/** Stands in for a picture that will never come. */
const FERRO: DesenhoDeRoda = { nome: "Aço", tipo: "chapa", face: "prata", labio: "prata", n: 8 };

function arteDeSerie(modelo: string, pintura: string | null): ArteDoAro | null {
  const orig = img(`${PASTA_RODAS}orig_${modelo}.png`);
  if (!ready(orig) && !falhou(orig)) return null;
  const serie = ready(orig) ? (pintura ? rodaPintada(modelo, orig, pintura) : orig) : undefined;
  const calota = aroSerie(modelo, pintura);
  return serie === null || calota === false ? null : { desenho: FERRO, serie, calota: calota ?? undefined };
}

/** Null while a picture loads. */
function arteDoAro(modelo: string, aro: string, cor: string | null, pintura: string | null): ArteDoAro | null {
  if (aro === "aco") return arteDeSerie(modelo, pintura);
  const desenho = desenhoDe(aro) ?? FERRO;
  const caminho = desenho.img ?? desenho.arte;
  if (!caminho) return { desenho };
  const arte = img(caminho);
  if (falhou(arte)) return { desenho: desenho.img ? FERRO : desenho };
  const foto = ready(arte) && (desenho.img ? arte : rodaTingida(aro, cor));
  return foto ? { desenho, foto } : null;
}

/** A sheet while it is painted; lengths in art pixels. */
interface Obra {
  N: number;
  D: number;
  Rt: number;
  Ri: number;
  quadros: readonly number[];
  /** Canvas pixels that the last frame ends at. */
  largura: number;
}

/** Colour of a pixel in a frame turned by `rot`; null leaves it transparent. */
type Pintor = (onde: PixelDaRoda, rot: number) => Cor | null;

/** Paints every frame pixel by pixel. Where nothing turns, by the pixel's radius, the first frame serves for all. */
function porPixel({ D, N, quadros, largura }: Obra, pintor: Pintor, gira: (r: number) => boolean): [Tela, Contexto] {
  const [c, g] = canvasDe(largura, D);
  const imagem = g.createImageData(D, D);
  const p = imagem.data;
  const todos = Array.from({ length: D * D }, (_, i) => ({
    i: i * 4,
    onde: pixelEm((i % D) + 0.5 - D / 2, Math.floor(i / D) + 0.5 - D / 2),
  }));
  const queGiram = todos.filter(({ onde }) => gira(onde.r));
  for (const f of quadros) {
    for (const { i, onde } of f === quadros[0] ? todos : queGiram) {
      const cor = pintor(onde, (f / N) * VOLTA);
      p[i + 3] = cor ? 255 : 0;
      if (!cor) continue;
      p[i] = cor[0];
      p[i + 1] = cor[1];
      p[i + 2] = cor[2];
    }
    g.putImageData(imagem, f * D, 0);
  }
  return [c, g];
}

/** The dark inside of the wheel behind its spokes, with the edge of the brake drum. */
function interior({ r, vy }: PixelDaRoda, Ri: number): Cor {
  const rho = r / Ri;
  const v = 14 + (rho > 0.5 && rho < 0.62 ? 18 : 0) + 10 * Math.max(0, -vy * rho);
  return [v, v, v + 4];
}

/** The factory wheel as the car's art shows it. */
function pintaDeFabrica(o: Obra, serie: ArteDeRoda, calota: [ArteDeRoda, string, number] | null, sim: number): Tela {
  const { D, N } = o;
  const [c, g] = canvasDe(o.largura, D);
  suaviza(g);
  for (const f of o.quadros) {
    const [cx, cy] = [f * D + D / 2, D / 2];
    const ang = ((f / N) * VOLTA) / sim;
    girada(g, serie, cx, cy, serie.width, serie.height, 0);
    if (ang) {
      // The tyre's edge stays as drawn: turned, it would fray.
      g.save();
      recortaDisco(g, cx, cy, serie.width / 2 - 1.5);
      girada(g, serie, cx, cy, serie.width, serie.height, ang);
      g.restore();
    }
    if (!calota) continue;
    const [arte, nome, tamanho] = calota;
    const ra = (tamanho * serie.width) / 2;
    g.fillStyle = "#121216";
    g.beginPath();
    g.arc(cx, cy, ra + 0.5, 0, VOLTA);
    g.fill();
    desenhaArteRoda(g, arte, cx, cy, ra, ang, RODAS_ARTE.paradas["serie_" + nome]);
  }
  return c;
}

interface Montada {
  aro: string;
  pneu: string;
  arte: ArteDoAro;
  cor: Cor | null;
  bead: boolean;
  /** Radius of the stock wheel, and name of its hubcap. */
  r: number;
  calota: string | undefined;
}

/** Draws a rim's picture into every frame. */
function poeFoto(g: Contexto, { D, N, Ri, quadros }: Obra, { arte, aro, calota, r }: Montada, foto: ArteDeRoda): void {
  const paradas = RODAS_ARTE.paradas[arte.foto ? aro : "serie_" + calota];
  for (const f of quadros) {
    const [cx, cy, rot] = [f * D + D / 2, D / 2, (f / N) * VOLTA];
    if (foto !== arte.serie) {
      desenhaArteRoda(g, foto, cx, cy, Ri, rot, paradas);
      continue;
    }
    const lado = (foto.width * 2 * Ri) / (2 * ARO_DA_ARTE * r);
    g.save();
    suaviza(g);
    recortaDisco(g, cx, cy, Ri);
    girada(g, foto, cx, cy, lado, lado, rot);
    g.restore();
  }
}

/** A painted tyre with the rim in it, as picture or painted, and the beadlock ring over both. */
function pintaMontada(o: Obra, m: Montada): Tela {
  const { Rt, Ri } = o;
  const { desenho } = m.arte;
  const foto = m.arte.foto ?? m.arte.calota ?? m.arte.serie;
  const letreiro = letreiroDoPneu(linha(LETREIRO, m.pneu) ?? "", Rt, Ri);
  const [c, g] = porPixel(
    o,
    (onde, rot) => {
      if (onde.r > Ri) return pixelPneu(m.pneu, onde, Rt, Ri, rot, letreiro);
      if (foto) return [18, 18, 22];
      return pixelRoda(desenho, m.cor, onde, Ri, rot) ?? interior(onde, Ri);
    },
    (r) => (r > Ri ? pneuGira(m.pneu, r, Rt, letreiro) : !foto),
  );
  if (foto) poeFoto(g, o, m, foto);
  if (m.bead) {
    const [aneis] = porPixel(
      o,
      (onde, rot) => pixelBeadlock(onde, Ri, rot),
      (r) => r > ANEL.de * Ri && r < ANEL.ate * Ri,
    );
    g.drawImage(aneis, 0, 0);
    liberaCanvas(aneis);
  }
  return c;
}

/** What a sheet is made from, and its key. */
interface Pedido {
  modelo: string;
  aro: string;
  pneu: string;
  parado: number | undefined;
  /** Size of the wheel against the stock one, and of the rim against the tyre. */
  esc: number;
  aroF: number;
  cor: string | null;
  pintura: string | null;
  bead: boolean;
  chave: string;
}

/** What was asked for last, by the wheel's record: a car that is drawn in every frame brings the same one. */
const PEDIDOS = new WeakMap<RodaPedida, Pedido>();

function pedidoDe(modelo: string, roda: RodaPedida, aro: string, pneu: string, parado: number | undefined): Pedido {
  const antes = PEDIDOS.get(roda);
  if (antes?.modelo === modelo && antes.aro === aro && antes.pneu === pneu && antes.parado === parado) return antes;
  const { esc = 1, diam = 575 } = roda;
  const aroF = roda.aro ? (roda.aro * 25.4) / diam : 0.57;
  const cor = roda.cor ? (linha(CORES_RODA, roda.cor) ?? roda.cor) : null;
  const pintura = aro === "aco" && RODA_PINTADA.includes(modelo) ? (roda.pintura ?? null) : null;
  const bead = !!roda.bead && temBeadlock(aro);

  const chave =
    [modelo, roda.pos, aro, pneu, esc.toFixed(3), aroF.toFixed(3), cor ?? ""].join("|") +
    (pintura ? `|p${pintura}` : "") +
    (bead ? "|bl" : "") +
    (parado === undefined ? "" : `|q${parado}`);
  const pedido = { modelo, aro, pneu, parado, esc, aroF, cor, pintura, bead, chave };
  PEDIDOS.set(roda, pedido);
  return pedido;
}

/**
 * The sheet of one wheel of a car's art; null while a picture that it needs is loading. With `parado` only that frame
 * is drawn, for still pictures.
 */
export function rodaSprite(
  modelo: string,
  roda: RodaPedida,
  aro: string,
  pneu: string,
  parado?: number,
): FolhaDeRoda | null {
  const { esc, aroF, cor, pintura, bead, chave } = pedidoDe(modelo, roda, aro, pneu, parado);
  const pronta = RODAS_CV.pega(chave);
  if (pronta) return pronta;

  const arte = arteDoAro(modelo, aro, cor, pintura);
  if (!arte) return null;

  const r = roda.r * 2;
  const Rt = Math.round(r * esc * 2) / 2;
  const D = Math.ceil(2 * Rt + 2);
  const Ri = clamp(Rt * aroF * 1.04, 0.4 * r, Rt - 3);
  const { serie, calota, desenho } = arte;
  const deFabrica = serie && pneu === "rua" && Math.abs(esc - 1) < 0.02 && !cor ? serie : null;
  const N = deFabrica && !calota ? 8 : bead ? 64 : (desenho.quadros ?? QUADROS_RODA);
  const sim = deFabrica && !calota ? simetriaDeSerie(modelo) : 1;

  const so = parado === undefined ? null : parado % N;
  const quadros = so === null ? Array.from({ length: N }, (_, f) => f) : [so];
  const obra: Obra = { N, D, Rt, Ri, quadros, largura: D * (so === null ? N : so + 1) };
  const [nome, tamanho] = (calota && RODAS_ARTE.serie[modelo]) || [];
  const { v: c, inteiro } = fazComTelas(() =>
    deFabrica
      ? pintaDeFabrica(obra, deFabrica, calota && nome && tamanho ? [calota, nome, tamanho] : null, sim)
      : pintaMontada(obra, { aro, pneu, arte, cor: cor ? hexRgb(cor) : null, bead, r, calota: nome }),
  );
  const folha = { c, D, N, Rt: Rt / 2, Ri: Ri / 2, per: VOLTA / sim, garra: pneu === "tratorado" ? 3 : 0 };
  return RODAS_CV.guarda(chave, folha, inteiro);
}

/** Frame of a sheet for a wheel's angle, which may have any sign and size. */
export function quadroRoda({ per, N }: FolhaDeRoda, ang: number): number {
  const volta = ((ang % per) + per) % per;
  return Math.floor((volta / per) * N) % N;
}
