const LARGURA = 1920;
const ALTURA = 1084;
/** The player's car stands here, as a fraction of the stage's width... */
const CENTRO_DO_CARRO = 0.61;
/** ...unless a narrow window would cut it closer than this to its edge. */
const FOLGA = 0.015;
/** Share of the overflow that is cut at the top. */
const CORTE_EM_CIMA = 0.8;

export interface EncaixeDoPalco {
  largura: number;
  altura: number;
  topo: number;
  carro: { largura: number; esquerda: number } | null;
}

/** The stage covers a box of w × h; `cw` is the car's width as a fraction of the stage's. */
export function medePalco(w: number, h: number, cw: number): EncaixeDoPalco {
  const k = Math.max(w / LARGURA, h / ALTURA);
  const largura = LARGURA * k;
  const altura = ALTURA * k;
  const cx = Math.min(CENTRO_DO_CARRO, w / largura - cw / 2 - FOLGA);
  return {
    largura,
    altura,
    topo: (h - altura) * CORTE_EM_CIMA,
    carro: cw > 0 ? { largura: cw * largura, esquerda: (cx - cw / 2) * largura } : null,
  };
}

/** The title's painted backdrop: a stage of 1920 × 1084 art units that always covers its box. */
export const RQPalco = {
  encaixa(palco: HTMLElement): void {
    const pai = palco.parentElement;
    const carro = palco.querySelector<HTMLElement>(".t2-carro");
    const m = medePalco(
      pai?.clientWidth || window.innerWidth,
      pai?.clientHeight || window.innerHeight,
      Number(carro?.dataset["cw"]) || 0,
    );
    Object.assign(palco.style, {
      width: m.largura.toFixed(1) + "px",
      height: m.altura.toFixed(1) + "px",
      left: "0px",
      top: m.topo.toFixed(1) + "px",
    });
    if (carro && m.carro)
      Object.assign(carro.style, {
        width: m.carro.largura.toFixed(1) + "px",
        left: m.carro.esquerda.toFixed(1) + "px",
      });
  },

  todos(): void {
    for (const palco of document.querySelectorAll<HTMLElement>(".t2-palco")) RQPalco.encaixa(palco);
  },
};

export const instalaPalco = (): void => window.addEventListener("resize", RQPalco.todos);
