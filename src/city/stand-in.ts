import type { Contexto, Tela } from "../core";
import { type Braco, paletaCen, pessoaAltaCen, rngCen, sprCen } from "../venues";

/** Height of a figure at scale 1, scene units, and the room for its arms. */
const ALTURA = 76;
const LARGURA = 0.6;
const BRACOS: readonly Braco[] = [0, 0, 4];

const semente = (id: string): number => [...id].reduce((n, c) => Math.imul(n, 31) + c.charCodeAt(0), 7);

function boneco(id: string, alt: number): Tela {
  const w = Math.round(alt * LARGURA);
  return sprCen(`figurante|${id}|${alt}`, w, Math.round(alt * 1.25), (g, c) => {
    const n = semente(id);
    const braco = BRACOS[Math.abs(n) % BRACOS.length];
    pessoaAltaCen(g, Math.round(w * 0.3), c.height, paletaCen("dia", false), rngCen(n), 0, braco, alt);
  });
}

/** Someone from the crowd, always the same for one id, in the place of a character whose own picture is missing. */
export function figurante(g: Contexto, id: string, x: number, baseY: number, escala: number): void {
  const c = boneco(id, Math.round(ALTURA * escala));
  g.drawImage(c, Math.round(x - c.width / 2), baseY - c.height);
}
