import { buildOf, SLOT } from "../save";
import { CARS } from "../catalogue";
import { canvasDe, K, el, store } from "../platform";
import { emFatias, ganchos, S } from "../core";
import { protege, RQPalco, UI } from "../shell";
import { jogoInteiro } from "./whole-game";

/** A car whose side art is `ref` art pixels long is drawn across `larg` of the stage, from a canvas `vezes` its size. */
export const T2_CARRO = { ref: 260, larg: 0.5, vezes: 3 } as const;

/** Windows up to so many device pixels get the small pictures. */
const ATE_PEQUENA = 1300;

const pequena = (): boolean =>
  Math.max(window.innerWidth, window.innerHeight) * (window.devicePixelRatio || 1) <= ATE_PEQUENA;

const arteDoFundo = (comCarro: boolean): string =>
  `assets/v2/titulo/garagem${comCarro ? "_vazia" : ""}${pequena() ? "_p" : ""}.jpg`;

/** The largest picture of the start travels together with the others. */
export function pedeFundoDoTitulo(): void {
  new Image().src = arteDoFundo(store.tem(SLOT));
}

/** The picture without smoothing and larger than it is ever shown, so that scaling it down keeps its pixels crisp. */
function ampliada(imagem: HTMLImageElement): HTMLCanvasElement {
  const [c, g] = canvasDe(imagem.naturalWidth * T2_CARRO.vezes, imagem.naturalHeight * T2_CARRO.vezes);
  g.drawImage(imagem, 0, 0, c.width, c.height);
  return c as HTMLCanvasElement;
}

/** A light that runs over a car's own shape only. */
function brilho(contorno: string): HTMLElement {
  const luz = el("i", { class: "t2-brilho" });
  Object.assign(luz.style, { maskImage: `url(${contorno})`, webkitMaskImage: `url(${contorno})` });
  return luz;
}

function estaciona(caixa: HTMLElement, endereco: string): void {
  const imagem = new Image();
  imagem.onload = () => {
    caixa.append(el("i", { class: "t2-sombra" }), ampliada(imagem), brilho(endereco));
    caixa.dataset["cw"] = ((imagem.naturalWidth / K / T2_CARRO.ref) * T2_CARRO.larg).toFixed(4);
    caixa.hidden = false;
    RQPalco.todos();
  };
  imagem.src = endereco;
}

/** The player's car on its shadow; without a picture of it the garage stays empty. */
export function carroTitulo(): HTMLElement {
  const caixa = el("div", { class: "t2-carro", hidden: true });
  const foto = S && ganchos.previewCarroEmPartes?.(S.cur, buildOf(S.cur));
  if (foto)
    emFatias(foto, (endereco) => endereco && estaciona(caixa, endereco), {
      aVista: true,
      espera: () => caixa.isConnected,
    });
  return caixa;
}

/** The car drives in once it can be drawn. */
export function completaFundo(): void {
  if (S) UI.querySelector(".t2-carro")?.replaceWith(protege("título: carro", carroTitulo) ?? "");
}

/** The painted workshop behind the title, with the player's own car in it when there is one. */
export function fundoTitulo(o: { desfoca?: boolean; semCarro?: boolean } = {}): HTMLElement {
  const comCarro = !o.semCarro && (S ? S.cur in CARS : !jogoInteiro && store.tem(SLOT));
  return el(
    "div",
    { class: o.desfoca ? "t2-fundo desfoca" : "t2-fundo", "aria-hidden": "true" },
    el(
      "div",
      { class: "t2-palco" },
      el("img", { class: "t2-arte", src: arteDoFundo(comCarro), alt: "", draggable: "false" }),
      el("div", { class: "t2-ceu" }, el("i", { class: "t2-nuvem" }), el("i", { class: "t2-nuvem" })),
      el("i", { class: "t2-sol" }),
      (comCarro && protege("título: carro", carroTitulo)) || brilho("assets/v2/titulo/carro.png"),
    ),
    el("div", { class: "t2-veu" }),
  );
}
