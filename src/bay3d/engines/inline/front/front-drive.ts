import { cil3, type MarcasSolido } from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { acessorios } from "./accessories";
import { comandoAberto } from "./open-drive";
import { capaDoComando } from "./timing-covers";

/** Camshaft drive and accessories. */
export function constroiFrente(o: ObraLinha): void {
  if (o.F.polCopo && o.acion === "correia") coneDoComando(o);
  if (o.aberta) comandoAberto(o);
  else o.zCapa = o.zf + capaDoComando(o);
  acessorios(o);
}

/** A stepped cone between the head and the camshaft pulley; closed, its disc hides the belt. */
function coneDoComando({ add, F, L, zf, cmd, rCam, cabMat, aberta }: ObraLinha): void {
  const frente = F.frenteZ ?? 0;
  const m: MarcasSolido = { cat: "cabecote", grupo: "coneCmd" };
  const [x, y] = cmd[0];
  const zs = [L - 0.2, L + 0.6 + 0.35 * frente, L + 1.1 + 0.7 * frente, zf + (aberta ? 0.1 : 0.45)];
  const raios = aberta ? [0.5 * rCam, 0.64 * rCam, 0.78 * rCam] : [0.66 * rCam, 0.86 * rCam, rCam + 0.7];
  add(raios.map((r, k) => cil3([x, y, zs[k]], [x, y, zs[k + 1]], r, cabMat, m)));
}
