import type { Contexto } from "../../platform";
import type { EstadoCena, Race } from "../../core";
import { pxCaixa, pxDisco, pxLinha, VW, type PaletaCena, rngCen, sprBrilho, sprCen } from "../../shell";
import { pessoaAltaCen } from "../../venues";
import type { LuzArvore } from "../types";

/** Height of the person who starts street races, px. */
export const LARGADOR_ALT = 103;
/** Ground under the starter and under the lamp. */
const CHAO = 272;

const APAGADA = "#2e2c38";
const LAMPADA: Partial<Record<LuzArvore, string>> = {
  3: "#ffab1f",
  4: "#ffab1f",
  5: "#ffab1f",
  6: "#43f08a",
  7: "#ff3b30",
};

const BRILHO = 30;

const modo = (pal: PaletaCena): 0 | 2 => (pal.ehNoite ? 2 : 0);

function figura(g: Contexto, x: number, verde: boolean, pal: PaletaCena): void {
  const spr = sprCen(`largador|${pal.periodo}|${pal.chuva}|${verde}`, 44, 138, (p) => {
    pessoaAltaCen(p, 10, 136, pal, rngCen(4321), modo(pal), verde ? 3 : 4, LARGADOR_ALT, "colete");
  });
  g.drawImage(spr, x + 13, CHAO - 136);
}

/** Middle of the lamp and its row in the picture of the stand. */
const MEIO = 16;
const LAMPADA_Y = 13;
const PE = CHAO - 186;

/** Tripod, box and lamp; `faixa` is its amber band in the light of the place. */
function pintaTripe(g: Contexto, cor: string | undefined, faixa: string): void {
  for (const lado of [-1, 1]) pxLinha(g, MEIO, 38, MEIO + lado * 14, PE, "#14131c", 2);
  pxLinha(g, MEIO, 38, MEIO + 2, PE - 2, "#24232c");
  g.fillStyle = "#14131c";
  g.fillRect(MEIO - 1, 28, 3, 14);
  pxCaixa(g, MEIO - 10, 0, 21, 28, "#1b1a24", "#08070c", "#2a2936");
  g.fillStyle = faixa;
  g.fillRect(MEIO - 9, 24, 19, 2);
  pxDisco(g, MEIO, LAMPADA_Y, 7, cor ?? APAGADA);
  if (!cor) return;
  g.fillStyle = "rgba(255,255,255,0.69)";
  g.fillRect(MEIO - 3, LAMPADA_Y - 3, 3, 2);
}

/** The person with the lamp who starts a street race, standing at screen x. */
export function largadorRua(g: Contexto, x: number, R: Race, est: EstadoCena): void {
  const { pal } = est;
  if (!pal || x < -60 || x > VW + BRILHO) return;
  const cor = LAMPADA[R.tree];
  figura(g, x, R.tree === 6, pal);
  const tripe = sprCen(`tripe|${pal.periodo}|${pal.chuva}|${cor}`, 32, PE + 1, (p) =>
    pintaTripe(p, cor, pal.c("#e0b02a", modo(pal))),
  );
  const topo = CHAO - PE;
  g.drawImage(tripe, x - MEIO, topo);
  if (!cor) return;
  g.globalCompositeOperation = "lighter";
  g.drawImage(sprBrilho(cor, BRILHO), x - BRILHO, topo + LAMPADA_Y - BRILHO);
  g.globalCompositeOperation = "source-over";
}
