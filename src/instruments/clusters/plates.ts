import { V2 } from "../../core";
import { img, ready } from "../../shell";
import { PLACAS } from "./plate-table";
import { QUADROS } from "./style-table";

/** Those that have arrived: every frame of a race asks. */
const chegadas = new Map<string, HTMLImageElement>();

/** The loaded plate picture of a style, or null. The first request starts its load. */
export function placaDoQuadro(est: string): HTMLImageElement | null {
  const pronta = chegadas.get(est);
  if (pronta) return pronta;
  const chave = Object.hasOwn(QUADROS, est) ? est : "padrao";
  if (!QUADROS[chave].placa) return null;
  const foto = img(`${V2}painel/q_${chave}.png`);
  if (!ready(foto)) return null;
  chegadas.set(est, foto);
  return foto;
}

/** Gives the styles their plates. Such a cluster takes the plate's proportions as soon as the picture is there. */
export function instalaPlacas(): void {
  for (const [chave, placa] of Object.entries(PLACAS)) {
    const estilo = QUADROS[chave];
    const { asp } = estilo;
    estilo.placa = placa;
    Object.defineProperty(estilo, "asp", { get: () => (placaDoQuadro(chave) ? placa.asp : asp), enumerable: true });
  }
}
