import { canvasDe, type Contexto, fazComTelas, liberaCanvas, type Tela } from "../platform";

/** Fills one rectangle of an icon. */
export type Ret = (cor: string, x: number, y: number, w: number, h: number) => void;

const LADO = 32;

function enderecoDe(c: Tela): string {
  const imagem = c.toDataURL();
  liberaCanvas(c);
  return imagem;
}

/** The picture of a 32 × 32 icon as an image address, enlarged by whole pixels; "" where nothing can be drawn. */
export function pintaIcone(desenha: (ret: Ret, g: Contexto) => void, escala = 1): string {
  if (typeof document === "undefined") return "";
  const { v, inteiro } = fazComTelas(() => {
    const [c, g] = canvasDe(LADO, LADO);
    desenha((cor, x, y, w, h) => {
      g.fillStyle = cor;
      g.fillRect(x, y, w, h);
    }, g);
    if (escala === 1) return enderecoDe(c);
    const [grande, gg] = canvasDe(LADO * escala, LADO * escala);
    gg.drawImage(c, 0, 0, LADO * escala, LADO * escala);
    liberaCanvas(c);
    return enderecoDe(grande);
  });
  return inteiro ? v : "";
}

/** Paints an icon once; one that could not be drawn is tried again. */
export function iconeGuardado(guarda: Map<string, string>, chave: string, pinta: () => string): string {
  const pronto = guarda.get(chave);
  if (pronto) return pronto;
  const imagem = pinta();
  if (imagem) guarda.set(chave, imagem);
  return imagem;
}
