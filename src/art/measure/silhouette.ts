import { opacos, type Pixels, type RodaPx, topoDasColunas } from "./pixels";

/** The outline of a side art, seen from above. */
export interface Perfil {
  W: number;
  H: number;
  /** 1 for every opaque pixel of the unpainted art: kept for each model that was seen. */
  cheio: Uint8Array;
  /** First opaque row of every column; H for an empty one. */
  top: Int16Array;
}

export type Ponto = [x: number, y: number];

/** What a catalogue fixes by hand for a model. */
export interface AncorasFixas {
  para?: [x: number, y: number, recuo: number];
  tras?: [topo: number, baixo: number];
  hatch?: boolean;
  piloto?: Ponto;
}

/** Fixed points of a body, art pixels: rear at small x, front at large x. */
export interface Ancoras {
  /** Rearmost point beside the rear wheel, and how far behind it brackets stand. */
  para: [x: number, y: number, recuo: number];
  /** On the boot lid, just clear of the rear bumper. */
  tampa: Ponto;
  /** Rear end of the roof. */
  teto: Ponto;
  /** Centre of the driver's head. */
  piloto: Ponto;
  /** Hatchback or estate: the outline climbs steeply behind the lid. */
  hatch: boolean;
  /** Height band of the rear face. */
  tras: [topo: number, baixo: number];
  /** Rear edge of the body at a row. */
  borda: (y: number) => number;
  W: number;
  H: number;
  top: Int16Array;
}

/** The driver sits this share of the wheelbase ahead of the rear axle. */
export const ASSENTO_ENTRE_EIXOS = 0.47;

export const perfilDosPixels = (arte: Pixels): Perfil => ({
  W: arte.w,
  H: arte.h,
  cheio: opacos(arte),
  top: topoDasColunas(arte),
});

/** Last opaque row of every column; -1 for an empty one. */
export function fundoDoPerfil({ W, H, cheio }: Perfil): Int16Array {
  const fundo = new Int16Array(W);
  for (let x = 0; x < W; x++) {
    let y = H - 1;
    while (y >= 0 && !cheio[y * W + x]) y--;
    fundo[x] = y;
  }
  return fundo;
}

/** First opaque column of a row before `ate`; `ate` when there is none. */
function primeiraColuna({ W, cheio }: Perfil, y: number, ate: number): number {
  let x = 0;
  while (x < ate && !cheio[y * W + x]) x++;
  return x;
}

function pontoDeTras(perfil: Perfil, { cy, r }: RodaPx): [number, number, number] {
  let x = perfil.W;
  let y = Math.round(cy - r);
  const fim = Math.min(perfil.H, Math.round(cy + 0.5 * r));
  for (let linha = Math.max(0, Math.round(cy - 1.8 * r)); linha < fim; linha++) {
    const borda = primeiraColuna(perfil, linha, x);
    if (borda < x) {
      x = borda;
      y = linha;
    }
  }
  return [x, y, 10];
}

function tampaDeTras({ W, top }: Perfil, para: readonly number[]): Ponto {
  let x = 0;
  while (x < W - 1 && top[x] >= para[1] - 12) x++;
  x = Math.min(W - 1, x + 6);
  return [x, top[x]];
}

function fimDoTeto({ W, top }: Perfil, tras: RodaPx, frente: RodaPx): Ponto {
  const alto = Math.min(...top.subarray(Math.round(tras.cx), Math.round(frente.cx) + 1));
  let x = 0;
  while (x < W - 1 && top[x] > alto + 6) x++;
  return [x, top[x]];
}

/** Lowest opaque row of the first columns of the tail. */
function baixoDeTras({ W, H, cheio }: Perfil, x0: number, y0: number): number {
  let baixo = y0;
  for (let y = y0 + 1; y < H; y++) {
    for (let x = x0; x <= Math.min(W - 1, x0 + 10); x++) if (cheio[y * W + x]) baixo = y;
  }
  return baixo;
}

/** Measures a body. `tras` is the rear wheel at the height where the art shows it. */
export function medeAncoras(perfil: Perfil, tras: RodaPx, frente: RodaPx, fixas: AncorasFixas = {}): Ancoras {
  const { W, H, top } = perfil;
  const medido = pontoDeTras(perfil, tras);
  const tampa = tampaDeTras(perfil, medido);
  const x2 = Math.min(W - 1, tampa[0] + 30);
  const inclina = (top[x2] - tampa[1]) / Math.max(1, x2 - tampa[0]);
  const xp = Math.round(tras.cx + ASSENTO_ENTRE_EIXOS * (frente.cx - tras.cx));
  const para = fixas.para ?? medido;
  return {
    para,
    tampa,
    teto: fimDoTeto(perfil, tras, frente),
    piloto: fixas.piloto ?? [xp, top[xp] + 30],
    hatch: fixas.hatch ?? inclina < -0.45,
    tras: fixas.tras ?? [Math.min(tampa[1], para[1] - 8), baixoDeTras(perfil, para[0], para[1])],
    borda: (y) => {
      const x = primeiraColuna(perfil, Math.max(0, Math.min(H - 1, Math.round(y))), W);
      return x < W ? x : para[0];
    },
    W,
    H,
    top,
  };
}
