import { arquivoCapacete, capaceteDaSemente, imgCapacete } from "../helmets/helmets";
import { canvasDe, fazComTelas, liberaCanvas } from "../../platform";
import { ready } from "../../shell";

const LADO = 32;
const FUNDO = "#16151d";
const RISCO = "#2a2836";
const ENTRE_RISCOS = 4;

/** Finished portraits by seed, as image addresses. */
const CACHE_AVATAR = new Map<string, string>();

function pinta(capacete: HTMLImageElement): string {
  const [c, g] = canvasDe(LADO, LADO);
  g.fillStyle = FUNDO;
  g.fillRect(0, 0, LADO, LADO);
  g.fillStyle = RISCO;
  for (let y = 0; y < LADO; y += ENTRE_RISCOS) g.fillRect(0, y, LADO, 1);
  g.drawImage(capacete, 0, 1);
  const imagem = c.toDataURL("image/png");
  liberaCanvas(c);
  return imagem;
}

/** The portrait of an anonymous driver: a helmet that follows from the seed. */
export function avatarNPC(semente: string): string {
  const pronto = CACHE_AVATAR.get(semente);
  if (pronto) return pronto;
  const id = capaceteDaSemente("av" + semente);
  const capacete = imgCapacete(id);
  if (!ready(capacete)) return arquivoCapacete(id);
  const { v, inteiro } = fazComTelas(() => pinta(capacete));
  // Without memory for a canvas the helmet's own file has to do.
  if (!inteiro) return arquivoCapacete(id);
  CACHE_AVATAR.set(semente, v);
  return v;
}
