import { type Contexto, canvasDe, fazComTelas, type Tela } from "../platform";
import { tabelaDeArte } from "../platform/canvas/art-reset";
import { claCor, paletaCen } from "../shell";

/** A lamp over somebody at night: its colour, on which side it hangs, and how much of the dark it drives off. */
export interface Lampada {
  cor: string;
  lado: -1 | 1;
  claro: number;
}

/** By backdrop, where the night has lamps of its own. */
export const LAMPADAS = {
  posto: { cor: "#e8f0ff", lado: -1, claro: 0.66 },
  desmanche: { cor: "#fff0c8", lado: 1, claro: 0.5 },
  garagem: { cor: "#cfe0ff", lado: -1, claro: 0.5 },
  oficina: { cor: "#ffdca0", lado: 1, claro: 0.42 },
  avenida: { cor: "#ffb066", lado: -1, claro: 0.42 },
  autodromo: { cor: "#fff4dc", lado: -1, claro: 0.6 },
} as const satisfies Record<string, Lampada>;

/** The night's tone over people: faces and clothes are still told apart. */
const tomDaNoite = ({ claro }: Lampada): string => claCor(paletaCen("noite", false).c("#ffffff"), claro);
const BORDA = 0.75;

/** Each picture in the light that it was last seen in. */
const NA_LUZ = tabelaDeArte<{ luz: Lampada; tela: Tela }, HTMLImageElement>("pessoas na luz");

const copia = (foto: HTMLImageElement, pinta: (g: Contexto) => void): Tela => {
  const [tela, g] = canvasDe(foto.naturalWidth, foto.naturalHeight);
  g.drawImage(foto, 0, 0);
  pinta(g);
  return tela;
};

/** The pixels whose neighbour towards the lamp is empty, in the lamp's colour. */
const borda = (foto: HTMLImageElement, { cor, lado }: Lampada): Tela =>
  copia(foto, (g) => {
    g.globalCompositeOperation = "destination-out";
    g.drawImage(foto, -lado, 1);
    g.globalCompositeOperation = "source-in";
    g.fillStyle = cor;
    g.fillRect(0, 0, foto.naturalWidth, foto.naturalHeight);
  });

/** A loaded picture of a person as the night and a lamp show it. */
export function naLuz(foto: HTMLImageElement, luz: Lampada): Tela {
  const pronta = NA_LUZ.get(foto);
  if (pronta?.luz === luz) return pronta.tela;
  const { v: tela, inteiro } = fazComTelas(() =>
    copia(foto, (g) => {
      g.globalCompositeOperation = "multiply";
      g.fillStyle = tomDaNoite(luz);
      g.fillRect(0, 0, foto.naturalWidth, foto.naturalHeight);
      g.globalCompositeOperation = "destination-in";
      g.drawImage(foto, 0, 0);
      g.globalCompositeOperation = "source-over";
      g.globalAlpha = BORDA;
      g.drawImage(borda(foto, luz), 0, 0);
    }),
  );
  if (inteiro) NA_LUZ.set(foto, { luz, tela });
  return tela;
}
