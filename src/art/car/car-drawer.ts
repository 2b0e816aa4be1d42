import type { RodaDoCarro } from "../../catalogue";
import { type Build, clamp, type EstadoDesenho, ganchos } from "../../core";
import { canvasDe, type Contexto, K, type Tela } from "../../platform";
import { amassadoParaLama, rodaRalada } from "../wheels/wheel-damage";
import { type FolhaDeRoda, quadroRoda } from "../wheels/wheel-sprite";
import { poePOSE_CARRO } from "./drawn-car";
import { corDaPintura, dadosDrg } from "../art-records";
import { tem } from "./body-key";
import { type CarroEmCena, carroEmCena, type RodaEmCena, vivo } from "./car-pose";
import { cashVisivel } from "../bolt-ons/cash-place";
import { cashTankArte } from "../bolt-ons/cash-tank";
import { pilotoCockpit } from "../dragsters/dragster-cockpit";
import { desenhaMotorDrg } from "../dragsters/dragster-engine";
import { quadroPiloto } from "../driver/driver-frames";
import { dobradicaFunnyCar, FC_ABRE } from "../dragsters/funny-car";
import { chassiFunnyCar } from "../dragsters/funny-car-chassis";
import { desenhaBlowerCapo } from "../bolt-ons/hood-blower";
import { cavalete } from "./jack-stand";
import { chaveEmp, pousou, quedaEmpinada } from "./landing";
import { paraquedasAberto } from "../bolt-ons/parachute-open";
import { bolsaParaquedasArte } from "../bolt-ons/parachute-packs";
import { artParaCena, type PoseDoCorpo } from "../drawing/primitives";
import { barraAVista, wheelieBar } from "../bolt-ons/wheelie-bar";
import { ralaParaChoque } from "./wheelie-damage";
import { asaDesenho, corDaLata, desenhaAerofolio } from "../bolt-ons/wings";

/** What the caller of the car drawer gets back, scene units. */
export interface CarroDesenhado {
  /** Width of the art. */
  W: number;
  ws: RodaDoCarro[];
  ox: number;
  meta: CarroEmCena["meta"];
  tf: PoseDoCorpo;
}

const naGrade = (v: number): number => Math.round(v * K) / K;

/** Translucent blacks by their alpha in thousandths. */
const PRETOS: string[] = [];

function preto(alfa: number): string {
  const n = Math.round(1000 * alfa);
  return (PRETOS[n] ??= `rgba(0,0,0,${n / 1000})`);
}

/** Height and alpha of the layers that make the shadow soft. */
const PENUMBRA = [
  [9, 0.1],
  [6, 0.12],
  [3, 0.16],
] as const;

/** Shadow on the road: thinner and lighter under a raised front. */
function sombra(g: Contexto, { ox, chao, meta, tras, wb, tE, levW }: CarroEmCena): void {
  const cE = Math.cos(tE);
  const kS = 1 - Math.min(0.75, levW / 60);
  const eixo = ox + tras.roda.cx;
  const W = meta.size[0];
  const faixa = (x0: number, x1: number, y: number, h: number, alfa: number): void => {
    g.fillStyle = preto(alfa);
    g.fillRect(Math.round(x0), y, Math.round(x1 - x0), h);
  };
  for (const [h, alfa] of PENUMBRA) {
    faixa(Math.round(eixo), Math.round(eixo + wb * cE), chao - h, h, alfa * kS);
  }
  if (tE < 0.02) {
    faixa(ox + 8, ox + W - 8, chao - 1, 2, 0.42);
    faixa(ox + 14, ox + W - 14, chao + 1, 2, 0.2);
    return;
  }
  const x0 = eixo - (tras.roda.cx - 8) * cE;
  const x1 = eixo + (W - 8 - tras.roda.cx) * cE;
  const meio = eixo + 0.35 * wb * cE;
  faixa(x0, meio, chao - 1, 2, 0.42);
  faixa(meio, x1, chao - 1, 2, 0.42 * kS);
  faixa(x0 + 6, x1 - 6, chao + 1, 2, 0.2 * (0.5 + 0.5 * kS));
}

/** Draws in the body's frame: scene units, the art's top-left corner at the origin. */
function noCorpo(g: Contexto, { ax, ay, rot, tras }: CarroEmCena, desenha: () => void): void {
  const { cx, cy } = tras.roda;
  const [cos, sen] = [Math.cos(rot), Math.sin(rot)];
  g.save();
  g.transform(cos, sen, -sen, cos, ax - cx * cos + cy * sen, ay - cx * sen - cy * cos);
  desenha();
  g.restore();
}

/** The same frame in art pixels. */
function emPixelsDaArte(g: Contexto, desenha: () => void): void {
  g.save();
  g.scale(1 / K, 1 / K);
  desenha();
  g.restore();
}

const porInteiro = (g: Contexto, c: CanvasImageSource & { width: number; height: number }): void =>
  g.drawImage(c, 0, 0, c.width / K, c.height / K);

/** A body in the colour of its outline. */
const VULTOS = new WeakMap<Tela, Tela>();

/** Turned pixels lose the thin line round a body: it is drawn again, under them. */
function contornoGirado(g: Contexto, lata: Tela): void {
  let vulto = VULTOS.get(lata);
  if (!vulto) {
    const [c, p] = canvasDe(lata.width, lata.height);
    p.drawImage(lata, 0, 0);
    p.globalCompositeOperation = "source-in";
    p.fillStyle = "#0b0a10";
    p.fillRect(0, 0, c.width, c.height);
    VULTOS.set(lata, (vulto = c));
  }
  for (const [dx, dy] of [
    [1, 0],
    [-1, 0],
    [0, 1],
    [0, -1],
  ]) {
    g.drawImage(vulto, dx / K, dy / K, vulto.width / K, vulto.height / K);
  }
}

/** How far a one-piece body stands open. */
const abertura = ({ corpo, st }: CarroEmCena): number => (corpo._fc ? clamp(st.fcAberta ?? 0, 0, 1) : 0);

function atrasDoCorpo(g: Contexto, c: CarroEmCena): void {
  const { arteId, b, st, meta, corpo, tras, hR } = c;
  if (!corpo._fc && cashVisivel(b)) {
    noCorpo(g, c, () => emPixelsDaArte(g, () => cashTankArte(g, arteId, b, (meta.ground + hR) * K, tras.folha.Rt)));
  }
  if (barraAVista(b)) {
    const { ox: x, chao, rot, wb, barraFwd: fwd } = c;
    wheelieBar(g, { id: arteId, b, st, x, chao, roda: tras.roda, folha: tras.folha, rot, wb, fwd });
  }
  const aberta = abertura(c);
  if (!aberta) {
    noCorpo(g, c, () => porInteiro(g, c.caixa));
    return;
  }
  // Level and on whole pixels: turned by half a degree its tubes would blur.
  g.save();
  g.translate(naGrade(c.ax - tras.roda.cx), naGrade(c.ay - tras.roda.cy));
  emPixelsDaArte(g, () => chassiFunnyCar(g, arteId, b, meta, aberta));
  g.restore();
}

/** Lean, squash and shift of a front wheel on a bent (1) or broken (2) suspension. */
const TORTA = [
  { ang: 0, achata: 1, avanca: 0 },
  { ang: 0.04, achata: 0.94, avanca: 1 },
  { ang: 0.1, achata: 0.82, avanca: 2.5 },
] as const;

/** One wheel in this frame: its frame of the sheet and where it stands. */
interface Giro {
  ang: number;
  quadro: number;
  x: number;
  /** How high the tyre hangs over the road. */
  sobe: number;
}

function giroDa({ ox, st, trasAlt, levW, dxF }: CarroEmCena, { roda, folha }: RodaEmCena): Giro {
  const gira = roda.driven || (roda.puxa && !st.rolo);
  const ang = (gira ? st.wheelAng : (st.frontAng ?? st.wheelAng)) ?? 0;
  const quadro = st.estatico ? 0 : quadroRoda(folha, ang);
  const daFrente = roda.pos === "f";
  return { ang, quadro, x: ox + roda.cx + (daFrente ? dxF : 0), sobe: daFrente ? levW : trasAlt };
}

function pintaQuadro(g: Contexto, { c, D }: FolhaDeRoda, quadro: number, x: number, y: number): void {
  g.drawImage(c, quadro * D, 0, D, D, x, y, D / K, D / K);
}

/** The wheel's frame about a point, turned and stretched. */
function pintaTorta(
  g: Contexto,
  { folha }: RodaEmCena,
  quadro: number,
  x: number,
  y: number,
  ang: number,
  e: [number, number],
) {
  const meio = folha.D / K / 2;
  g.save();
  g.translate(naGrade(x), naGrade(y));
  g.rotate(ang);
  g.scale(...e);
  pintaQuadro(g, folha, quadro, -meio, -meio);
  g.restore();
}

/** The tyre as its pressure and the launch leave it; answers the hub's row. */
function pintaPneu(g: Contexto, { st, chao }: CarroEmCena, r: RodaEmCena, { ang, quadro, x, sobe }: Giro): number {
  const { roda, folha, pneu, forma } = r;
  const solo = chao - sobe;
  if (forma?.est && pneu && ganchos.desenhaPneuEstourado) {
    return ganchos.desenhaPneuEstourado(g, folha, quadro, x, solo, pneu, ang);
  }
  const ruga = roda.driven && ganchos.PNEU_MOLE?.[roda.tire] ? (st.pneuDef ?? 0) : 0;
  if ((ruga > 0.02 || forma?.senta || forma?.sobe) && ganchos.desenhaPneuDeformado) {
    return ganchos.desenhaPneuDeformado(g, folha, quadro, x, solo, ruga, forma, ang);
  }
  const cubo = solo - folha.Rt;
  const meio = folha.D / K / 2;
  pintaQuadro(g, folha, quadro, naGrade(x - meio), naGrade(cubo - meio));
  return cubo;
}

function umaRoda(g: Contexto, c: CarroEmCena, r: RodaEmCena): void {
  const { b, chao, dano, danoPneu, amassa } = c;
  const { roda, folha } = r;
  const giro = giroDa(c, r);
  const { ang, quadro, x, sobe } = giro;
  const daFrente = roda.pos === "f";
  const { espelhado } = c.st;
  if (espelhado) {
    g.save();
    g.translate(2 * x, 0);
    g.scale(-1, 1);
  }
  if (b.falta?.includes("roda")) {
    cavalete(g, x, chao - folha.Rt - sobe, chao, folha.Rt);
  } else if (daFrente && dano?.susp) {
    const { ang: torto, achata, avanca } = TORTA[dano.susp];
    pintaTorta(g, r, quadro, x + avanca, chao - folha.Rt * achata - sobe, torto, [1, achata]);
  } else if (daFrente && amassa > 0.04 && sobe < 0.5) {
    const achata = 1 - 0.13 * amassa;
    pintaTorta(g, r, quadro, x, chao - folha.Rt * achata, 0, [1 + 0.05 * amassa, achata]);
  } else {
    const cubo = pintaPneu(g, c, r, giro);
    if (danoPneu?.roda && danoPneu.lado === roda.pos) rodaRalada(g, folha, x, cubo, ang);
  }
  if (espelhado) g.restore();
}

/** Parts on the painted body, over it, in art pixels. */
function pecasNaLata(g: Contexto, { arteId, b, st, corpo }: CarroEmCena): void {
  if (tem(asaDesenho(b)) && !corpo._fc) {
    desenhaAerofolio(g, arteId, b, corDaLata(corpo, arteId) ?? corDaPintura(b.paint));
  }
  if (tem(b.para)) bolsaParaquedasArte(g, arteId, b, st.chute ?? 0);
}

function danosNaLata(g: Contexto, c: CarroEmCena): void {
  const { arteId, b, st, lata, tras, frente, danoPneu } = c;
  if (st.oleo) {
    const oleo = ganchos.oleoNaLata?.(arteId, b, lata, st.oleo);
    if (oleo) porInteiro(g, oleo);
  }
  if (c.corpo._fc) return;
  if (c.dano?.pc) porInteiro(g, ralaParaChoque(lata, tras.roda.cx * K));
  if (!danoPneu?.paraLama) return;
  const { roda, folha } = danoPneu.lado === "f" ? frente : tras;
  porInteiro(g, amassadoParaLama(lata, roda.cx * K, roda.cy * K, folha.Rt * K));
}

function frenteDoCorpo(g: Contexto, c: CarroEmCena): void {
  const { arteId, b, st, meta, lata, tras } = c;
  const aberta = abertura(c);
  const dragster = dadosDrg(arteId);
  noCorpo(g, c, () => {
    if (aberta > 0) {
      const [x, y] = dobradicaFunnyCar(arteId, meta);
      g.translate(x / K, y / K);
      g.rotate(-FC_ABRE * aberta);
      g.translate(-x / K, -y / K);
      contornoGirado(g, lata);
    }
    if (dragster) pilotoCockpit(g, arteId, b, st, 0, 0);
    porInteiro(g, lata);
    if (dragster) desenhaMotorDrg(g, arteId, b, st, 0, 0, tras.folha.Rt);
    const quadro = quadroPiloto(arteId, b, st.piloto, st.pil, st.pilJa);
    if (quadro?._rec) {
      const { x, y, w, h } = quadro._rec;
      g.drawImage(quadro, x / K, y / K, w / K, h / K);
    }
    if (!aberta) {
      ganchos.desenhaSaidaEscape?.(g, arteId, b, 0, 0);
      desenhaBlowerCapo(g, arteId, b, 0, 0);
    }
    danosNaLata(g, c);
    if (tem(b.para) || tem(asaDesenho(b))) emPixelsDaArte(g, () => pecasNaLata(g, c));
  });
}

/** Sparks of what drags on the road, and dust of a landing. */
function efeitosNoChao(g: Contexto, c: CarroEmCena, tf: PoseDoCorpo): void {
  const { b, st, chao, batente, arriada, raspa, ox, frente } = c;
  const { v = 0, t: agora } = st;
  const raspando = (nome: "pc" | "frente", onde: { x: number; y: number } | null, forca: number): void => {
    const dono = chaveEmp(b, nome);
    if (!onde && !ganchos.FAISCA_ESTADOS?.get(dono)?.ps.length) return;
    const x = onde ? artParaCena(tf, onde.x, onde.y)[0] : ox;
    ganchos.faiscasRaspando?.(g, dono, x, chao, forca, { v, agora });
  };
  raspando("pc", batente, raspa && v > 0.5 ? 0.9 : 0);
  raspando("frente", arriada, arriada && v > 1 ? Math.min(1, 0.4 + v / 30) : 0);
  quedaEmpinada(g, b, ox + frente.roda.cx + c.dxF, chao, pousou(st), st.empina?.pancada, { v, agora });
}

/**
 * Draws a whole car in side view: `x` is the left edge of its art, `chao` the road. Nothing at all is drawn, and the
 * answer is false, while body or wheels aren't loaded. The pose stays in `POSE_CARRO` for lights and flames.
 */
export function desenhaCarro(
  g: Contexto,
  id: string,
  b: Build,
  x: number,
  chao: number,
  st: EstadoDesenho = {},
): CarroDesenhado | false {
  const c = carroEmCena(id, b, x, chao, st);
  if (!c) return false;
  const { meta, tras, frente, corpo, arteId } = c;
  const tf: PoseDoCorpo = { ax: c.ax, ay: c.ay, rot: c.rot, cx: tras.roda.cx, cy: tras.roda.cy };
  sombra(g, c);
  atrasDoCorpo(g, c);
  umaRoda(g, c, tras);
  umaRoda(g, c, frente);
  frenteDoCorpo(g, c);
  poePOSE_CARRO({
    x,
    groundY: chao,
    tf,
    meta,
    fc: !!corpo._fc,
    b,
    emp: { ang: c.tE, lev: c.levW, dx: c.dxF, raspa: c.raspa },
  });
  if (vivo(st)) efeitosNoChao(g, c, tf);
  if (tem(b.para) && st.chute) paraquedasAberto(g, arteId, b, st, tf);
  return { W: meta.size[0], ws: [tras.roda, frente.roda], ox: x, meta, tf };
}
