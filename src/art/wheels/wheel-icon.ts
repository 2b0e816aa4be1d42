import { arteDe } from "../art-records";
import { CACHE_PREV, guardaFoto } from "../previews";
import { canvasDe, emBranco, liberaCanvas } from "../../platform";
import { linha } from "../../core";
import { desenhoDe } from "./rim-designs";
import { rodaSprite } from "./wheel-sprite";

/** The car whose rear wheel the icons show. */
const MODELO = "fernao";
/** Turned a little, so that no spoke stands level. */
const QUADRO = 3;

const MEDIDAS: Readonly<Record<string, { esc: number; aro: number; diam: number }>> = {
  slick: { esc: 1.12, aro: 15, diam: 660 },
  tratorado: { esc: 1.16, aro: 15, diam: 760 },
  drag_radial: { esc: 1.05, aro: 14, diam: 600 },
};
const DA_RUA = { esc: 1, aro: 14, diam: 600 };

/** A rim with a tyre as an image address; "" while its art isn't loaded. */
export function iconeRoda(aro: string, pneu: string, bead = false): string {
  const chave = `ic|${aro}|${pneu}${bead ? "|bl" : ""}`;
  if (Object.hasOwn(CACHE_PREV, chave)) return CACHE_PREV[chave];
  const roda = arteDe(MODELO)?.wheels[0];
  if (!roda) return "";
  const desenho = aro === "aco" || desenhoDe(aro) ? aro : "estrela5";
  const medida = linha(MEDIDAS, pneu) ?? DA_RUA;
  const folha = rodaSprite(MODELO, { ...roda, ...medida, bead }, desenho, pneu, QUADRO);
  if (!folha) return "";
  const { c, D } = folha;
  const [icone, g] = canvasDe(D, D);
  g.drawImage(c, c.width - D, 0, D, D, 0, 0, D, D);
  const imagem = icone.toDataURL();
  if (!emBranco(icone) && !emBranco(c)) guardaFoto(chave, imagem);
  liberaCanvas(icone);
  return imagem;
}
