import type { ArteDoCarro } from "../../catalogue";
import { type Build, ganchos } from "../../core";
import { type Contexto, canvasDe, hexRgb, K, LIDA, liberaCanvas, lumi, type Tela } from "../../platform";
import { escreve, largura, pxLarg, pxText, semAcento } from "../../shell";
import { corDaPintura } from "../art-records";
import { ehPrep, numeroDo } from "../car/body-key";
import { lugarDoNumero } from "./classic-wraps";
import { lugarNaLata, type MetalLiso, metalLiso, ocupa, semFrisos } from "./smooth-metal";
import { eComercial } from "./sponsor-logos";
import { type Bytes, opaco, pintaPixel } from "./sprite-paint";
import { type AdesivoDef, adesivoDe, LUGARES_ADESIVO, type LugarAdesivo } from "./sticker-table";
import { camadasDe, geoPlot } from "./wrap-layers";

type Desenho = (g: Contexto, w: number, h: number) => void;

/** Light on top, dark below and at the tail, which points back. */
const chama: Desenho = (g, w, h) => {
  const cores = ["#ffd27a", "#ff8c00", "#e2661f", "#b3262c"];
  for (let x = 0; x < w; x++) {
    const alt = Math.round(h * (0.35 + 0.65 * Math.abs(Math.sin(0.22 * x)) * (1 - x / w)));
    const topo = Math.round(h / 2 - alt / 2);
    for (let y = 0; y < alt; y++) {
      g.fillStyle = cores[Math.min(3, Math.floor((4 * y) / alt + (1.5 * x) / w))];
      g.fillRect(w - 1 - x, topo + y, 1, 1);
    }
  }
};

const xadrez: Desenho = (g, w, h) => {
  for (let y = 0; y < h; y += 4) {
    for (let x = 0; x < w; x += 4) {
      g.fillStyle = ((x + y) / 4) % 2 ? "#f2f0e8" : "#0b0a12";
      g.fillRect(x, y, 4, 4);
    }
  }
};

const raio: Desenho = (g) => {
  const poligono = (cor: string, pontos: readonly [number, number][]): void => {
    g.fillStyle = cor;
    g.beginPath();
    for (const [x, y] of pontos) g.lineTo(x, y);
    g.fill();
  };
  // biome-ignore format: corners in order.
  poligono("#0b0a12", [[2, 9], [22, 2], [18, 8], [38, 6], [14, 17], [19, 11]]);
  // biome-ignore format: corners in order.
  poligono("#ffd200", [[4, 9], [20, 3.5], [16.5, 9], [34, 7], [15, 15], [18.5, 10.5]]);
};

const DESENHOS = { chama, xadrez, raio };

/** A label's words, in its middle. */
function letreiro(g: Contexto, txt: string, cor: string, w: number, y: number): void {
  const [antes, depois] = txt.split("&");
  if (!depois) {
    pxText(g, txt, w / 2, y, cor, 1, "center");
    return;
  }
  const x = Math.round((w - pxLarg(antes) - pxLarg(depois)) / 2) - 4;
  const fim = x + pxLarg(antes);
  pxText(g, antes, x, y, cor);
  for (const [tom, ...onde] of eComercial(cor, fim + 2, y)) {
    g.fillStyle = tom;
    g.fillRect(...onde);
  }
  pxText(g, depois, fim + 8, y, cor);
}

function etiqueta(g: Contexto, { w, h, fundo = "", txt = "", cor = "", faixa }: AdesivoDef): void {
  const ret = (tom: string, x: number, y: number, lw: number, lh: number): void => {
    g.fillStyle = tom;
    g.fillRect(x, y, lw, lh);
  };
  ret("#0b0a12", 0, 0, w, h);
  ret(fundo, 1, 1, w - 2, h - 2);
  if (faixa) ret(faixa, 1, h - 3, w - 2, 2);
  letreiro(g, txt, cor, w, faixa ? 2 : 3);
}

/** A sticker at its size; null for an id that the table lacks and for a drawing that nobody draws. */
export function telaAdesivo(id: string): Tela | null {
  const d = adesivoDe(id);
  if (!d) return null;
  if (d.desenho === "zardel") return ganchos.telaAdesivoZardel?.(id) ?? null;
  const [c, g] = canvasDe(d.w, d.h, LIDA);
  if (d.desenho) DESENHOS[d.desenho](g, d.w, d.h);
  else etiqueta(g, d);
  return c;
}

type Centro = [x: number, y: number];

/** Middle of every place, sprite pixels. */
export function centrosDosAdesivos({ wheels: [rr, ff] }: ArteDoCarro): Record<LugarAdesivo, Centro> {
  const meio = (rr.cx + ff.cx) / 2;
  return {
    pd: [K * ff.cx - 2, K * (ff.cy - 1.25 * ff.r)],
    porta: [K * (meio - 22), K * (rr.cy - 0.95 * rr.r)],
    pt: [K * rr.cx + 4, K * (rr.cy - 1.3 * rr.r)],
    saia: [K * meio, K * (rr.cy + 0.05 * rr.r)],
  };
}

/** Pastes a picture about a centre, on painted metal only, in the light of what lies under it. */
function cola(p: Bytes, { m, luz }: MetalLiso, W: number, H: number, c: Tela, [cx, cy]: Centro): void {
  const { width: w, height: h } = c;
  if (!w || !h) return;
  const tinta = c.getContext("2d")!.getImageData(0, 0, w, h).data;
  const x0 = Math.round(cx - w / 2);
  const y0 = Math.round(cy - h / 2);
  for (let y = Math.max(0, -y0); y < Math.min(h, H - y0); y++) {
    for (let x = Math.max(0, -x0); x < Math.min(w, W - x0); x++) {
      const j = (y * w + x) * 4;
      const i = ((y0 + y) * W + x0 + x) * 4;
      if (opaco(tinta, j) && opaco(m, i)) pintaPixel(p, luz, i, tinta[j], tinta[j + 1], tinta[j + 2]);
    }
  }
}

const LETRAS_DO_NOME = 14;
/** Bare metal around the name, pixels. */
const FOLGA_DO_NOME = 3;

function telaDoNome(nome: string, pintura: string | undefined): Tela {
  const txt = semAcento(nome).slice(0, LETRAS_DO_NOME);
  const clara = lumi(...hexRgb(corDaPintura(pintura))) > 140;
  const [c, g] = canvasDe(largura(txt) + 2, 7, LIDA);
  escreve(g, txt, 1, 1, clara ? "#14131c" : "#f2f0e8");
  return c;
}

const ehLugar = (lugar: string): lugar is LugarAdesivo => Object.hasOwn(LUGARES_ADESIVO, lugar);

/**
 * Pastes a build's stickers on its body sprite, in the order in which their places were first chosen, and letters
 * `nome` on the door. `m` is the paint mask.
 */
export function adesivosNoCarro(c: Tela, g: Contexto, m: Bytes, meta: ArteDoCarro, b: Build, nome: string): void {
  const { width: W, height: H } = c;
  const lata = g.getImageData(0, 0, W, H);
  const centros = centrosDosAdesivos(meta);
  const liso = metalLiso(m, lata.data, meta, W, H);
  if (ehPrep(b)) {
    for (const L of camadasDe(b, corDaPintura(b.paint), numeroDo(b))) {
      const numero = L.t === "classico" && L.l !== "la" && lugarDoNumero(liso.m, geoPlot(meta, W, H), L);
      // Stickers and names keep off it.
      if (numero) ocupa(liso.m, W, numero.w + 4, numero.h + 4, [numero.x, numero.y]);
    }
  }
  /** Pastes it where the car has paint nearest to the usual place; false where it has no room. */
  const poe = (tela: Tela, [x, y]: Centro, metal = liso.m, folga = 0): boolean => {
    const { width: w, height: h } = tela;
    const onde = lugarNaLata(metal, W, H, w + 2 * folga, h + folga, x, y);
    if (onde) {
      cola(lata.data, liso, W, H, tela, onde);
      ocupa(liso.m, W, w, h, onde);
    }
    liberaCanvas(tela);
    return !!onde;
  };
  for (const [lugar, id] of Object.entries(b.adesivos ?? {})) {
    if (!ehLugar(lugar)) continue;
    [id, adesivoDe(id)?.junto].some((um) => {
      const tela = um && telaAdesivo(um);
      return tela && poe(tela, centros[lugar]);
    });
  }
  if (b.nomePorta && nome) {
    const [x, y] = centros.porta;
    poe(telaDoNome(nome, b.paint), [x + 26, y - 16], semFrisos(liso.m, m), FOLGA_DO_NOME);
  }
  g.putImageData(lata, 0, 0);
}
