import {
  aceitaFunnyCar,
  arteDe,
  barraAVista,
  cenaParaArte,
  desenhaCarro,
  ehFunnyCar,
  FC_ESTICA,
  type PoseDoCorpo,
} from "../../art";
import { saidaDoEscape } from "../../catalogue";
import type { Build } from "../../core";
import { el, K, type Tela } from "../../platform";
import { type CarroDaBancada, salvar } from "../../save";
import { pontoNoDesenho } from "./drawing-box";
import { hotChassi } from "./hotspots";
import { umaVezPorQuadro } from "./live-figures";
import { mostraSistema } from "./navigation";
import { mudaSaidaXY, pegaSaida } from "./side-exit";
import { abasDoCarro } from "./systems";
import { poePalcoRedesenha } from "./window-state";

/** Room beside the car, under its wheels, and over it while its one-piece body stands open; scene units. */
const LADO = 20;
/** Room behind a car with a wheelie bar, or under whose tail an open body turns. */
const ATRAS = 44;
const CHAO = 14;
const FOLGA = 24;
const FC_ABERTO = 84;

/** The car's art is still on its way: it is looked for again, ms. */
const ESPERA_ARTE = 150;

const COR_CHAO = "#3d3859";
const COR_BORDA = "#5d5588";
const COR_MARCA = "#ffb43a";
const COR_CONTORNO = "#24140a";

interface Medidas {
  W: number;
  H: number;
  /** Ground line, and the top left corner of the art. */
  chao: number;
  x: number;
  y: number;
  /** The one-piece body stands open. */
  aberto: boolean;
}

function medidas(id: string, b: Build, sel: string): Medidas | null {
  const meta = arteDe(id, b);
  if (!meta) return null;
  const fc = ehFunnyCar(b) && aceitaFunnyCar(id);
  const aberto = fc && sel === "carroceria";
  const [w] = meta.size;
  const H = Math.ceil(meta.ground) + FOLGA + (aberto ? FC_ABERTO : 0);
  const atras = aberto || barraAVista(b) ? ATRAS : LADO;
  const W = atras + Math.ceil(w) + LADO + (fc ? Math.ceil(w * FC_ESTICA) + 4 : 0);
  return { W, H, chao: H - CHAO, x: atras, y: H - CHAO - meta.ground, aberto };
}

function marca(g: CanvasRenderingContext2D, x: number, y: number): void {
  g.beginPath();
  g.arc(x, y, 7, 0, 2 * Math.PI);
  for (const [cor, largura] of [
    [COR_CONTORNO, 4],
    [COR_MARCA, 2],
  ] as const) {
    g.strokeStyle = cor;
    g.lineWidth = largura;
    g.stroke();
  }
  g.fillStyle = COR_MARCA;
  g.fillRect(x - 1, y - 1, 2, 2);
}

/** The car from the side: a touch selects what is nearest, and the side exit is dragged to its place. */
export function palcoCarro(c: CarroDaBancada, sel: string): HTMLElement {
  const { id, b, cliente } = c;
  const m = medidas(id, b, sel);
  const tela: Tela = el("canvas", {
    width: (m?.W ?? 160) * K,
    height: (m?.H ?? 60) * K,
    role: "img",
    "aria-label": "Carro de lado: toque numa parte",
  });
  const foto = el("div", { class: "ofx-foto carro" }, tela);
  if (!m) return foto;
  const g = tela.getContext("2d")!;
  let pose: PoseDoCorpo | null = null;
  const [w, h] = arteDe(id, b)!.size;

  const redesenha = (): void => {
    g.setTransform(K, 0, 0, K, 0, 0);
    g.imageSmoothingEnabled = false;
    g.clearRect(0, 0, m.W, m.H);
    g.fillStyle = COR_CHAO;
    g.fillRect(0, m.chao, m.W, CHAO);
    g.fillStyle = COR_BORDA;
    g.fillRect(0, m.chao, m.W, 1);
    const desenhado = desenhaCarro(g, id, b, m.x, m.chao, { estatico: true, fcAberta: m.aberto ? 1 : 0 });
    if (desenhado) pose = desenhado.tf;
    else setTimeout(() => tela.isConnected && redesenha(), ESPERA_ARTE);
    const ponto = hotChassi(id, b).find(([cat]) => cat === sel);
    if (ponto) marca(g, m.x + (ponto[1] / 100) * w, m.y + (ponto[2] / 100) * h);
  };
  redesenha();
  poePalcoRedesenha(umaVezPorQuadro(redesenha));

  /** Art pixel under the pointer, also on a tilted body. */
  const naArte = (e: MouseEvent): [x: number, y: number] => {
    const [x, y] = pontoNoDesenho(tela, e).map((v) => v / K);
    return pose ? cenaParaArte(pose, x, y) : [(x - m.x) * K, (y - m.y) * K];
  };

  const arrasta = !cliente && saidaDoEscape(b).fim === "lateral" && sel === "saida";
  let pegou = false;
  if (arrasta) {
    tela.style.touchAction = "none";
    tela.addEventListener("pointerdown", (e) => {
      const ponto = naArte(e);
      pegou = pegaSaida(id, b, ponto);
      if (!pegou) return;
      mudaSaidaXY(id, b, ponto);
      const move = (ev: PointerEvent): void => mudaSaidaXY(id, b, naArte(ev));
      const solta = (): void => {
        tela.removeEventListener("pointermove", move);
        for (const fim of ["pointerup", "pointercancel"] as const) tela.removeEventListener(fim, solta);
        salvar();
      };
      tela.addEventListener("pointermove", move);
      for (const fim of ["pointerup", "pointercancel"] as const) tela.addEventListener(fim, solta);
      try {
        tela.setPointerCapture(e.pointerId);
      } catch {
        // The pointer is already gone.
      }
    });
  }

  tela.addEventListener("click", (e) => {
    if (pegou) return;
    const [x, y] = naArte(e).map((v) => v / K);
    const sistemas = new Set(abasDoCarro(c).flatMap(({ cats }) => cats));
    const longe = ([, px, py]: [string, number, number]): number => Math.hypot((px / 100) * w - x, (py / 100) * h - y);
    const [perto] = hotChassi(id, b)
      .filter(([cat]) => sistemas.has(cat))
      .sort((a, z) => longe(a) - longe(z));
    if (perto) mostraSistema(perto[0]);
  });
  return foto;
}
