import { tr } from "./translator";

let feito = false;

/** Texts drawn with the browser's own fonts. Nobody pays for it before another language was chosen. */
export function traduzTelas(): void {
  if (feito || typeof CanvasRenderingContext2D === "undefined") return;
  feito = true;
  const { fillText, strokeText, measureText } = CanvasRenderingContext2D.prototype;
  Object.assign(CanvasRenderingContext2D.prototype, {
    fillText(this: CanvasRenderingContext2D, texto: string, ...onde: [number, number]) {
      fillText.call(this, tr(texto), ...onde);
    },
    strokeText(this: CanvasRenderingContext2D, texto: string, ...onde: [number, number]) {
      strokeText.call(this, tr(texto), ...onde);
    },
    measureText(this: CanvasRenderingContext2D, texto: string) {
      return measureText.call(this, tr(texto));
    },
  });
}
