import { clamp } from "../../core/numbers";
import { cromo, luzRoda, type PixelDaRoda, setorRoda, tom } from "./metal-light";
import { pixelRodaNova } from "./modern-rims";
import { ACAB, type Cor, type DesenhoDeRoda } from "./rim-designs";
import { beiraDoAro, comBrilho, corDoAcabamento, luzEm, nosPontos, type PontoDoAro, pontoDoAro } from "./rim-point";

const VOLTA = 2 * Math.PI;
const PARAFUSOS = 18;

/** The face where it is flat: chrome of a strength, or paint. */
function chapado(p: PontoDoAro, noCromo: number, naTinta: number): Cor {
  const tinta = corDoAcabamento(p, p.d.face);
  if (tinta) return tom(tinta, naTinta);
  const v = cromo(p.vy) * noCromo;
  return [v, v + 3, v + 8];
}

/** Black ring with bolt heads that is part of the design itself. */
function anelParafusado(p: PontoDoAro): Cor {
  const { Ri, rho, vx, vy, cor } = p;
  if (nosPontos(p, PARAFUSOS, 0.9 * Ri, 1.2)) return [212, 214, 220];
  const k = rho > 0.93 ? 0.75 : 1 + 0.5 * Math.max(0, luzRoda(vx, vy));
  return tom(cor ?? ACAB.preto, k);
}

function cubo(p: PontoDoAro): Cor {
  const { rho, Ri, vy } = p;
  if (rho < 0.06) return [60, 62, 66];
  if (rho < 0.13) {
    const v = 0.9 * cromo(vy);
    return [v, v + 2, v + 6];
  }
  return nosPontos(p, 5, 0.2 * Ri, Math.max(1.2, 0.045 * Ri)) ? [230, 230, 236] : chapado(p, 0.85, 1.05);
}

/** A round spoke: one flank catches the light, the other loses it. `lado` runs from -1 to 1 across it. */
function raio(p: PontoDoAro, lado: number): Cor {
  const luz = luzEm(p, Math.sign(lado), 0) * 0.5 * Math.abs(lado);
  const tinta = corDoAcabamento(p, p.d.face);
  if (tinta) {
    const [r, g, b] = comBrilho(p, tom(tinta, 1 + 0.8 * luz));
    // On black paint a share of its own tone is no light at all.
    const aresta = p.d.face === "preto" ? 90 * Math.max(0, luz) : 0;
    return [r + aresta, g + aresta, b + aresta];
  }
  const v = clamp(cromo(p.vy) * (1 + 0.6 * luz), 40, 250);
  return [v, v + 3, v + 8];
}

/** Between hub and lip; null where one sees through. */
function corpo(p: PontoDoAro): Cor | null {
  const { d, Ri, r, rho, a } = p;
  const arco = setorRoda(a, VOLTA / d.n) * r;
  const daqui = (meia: number, eixo = 0): Cor | null =>
    Math.abs(arco - eixo) <= meia ? raio(p, (arco - eixo) / meia) : null;

  switch (d.tipo) {
    case "chapa": {
      if (nosPontos(p, d.n, 0.56 * Ri, 0.13 * Ri)) return null;
      // The stamped edge of each hole is a darker line.
      if (nosPontos(p, d.n, 0.56 * Ri, 0.13 * Ri + 0.9)) return chapado(p, 0.62, 0.66);
      const k = rho > 0.74 ? 0.8 : 1 + 0.16 * luzRoda(p.vx, p.vy);
      return chapado(p, k, k);
    }
    case "estrela":
      return daqui(Ri * (0.2 - 0.1 * rho));
    case "largo": {
      const meia = Ri * (0.3 - 0.06 * rho);
      if (Math.abs(arco) < 0.42 * meia && rho > 0.36 && rho < 0.76) {
        const tinta = corDoAcabamento(p, d.face);
        return tinta ? tom(tinta, 0.62) : [80, 84, 92];
      }
      return daqui(meia);
    }
    case "fino":
      return daqui(Math.max(0.75, Ri * (d.finissimo ? 0.035 : 0.06 - 0.015 * rho)));
    case "duplo": {
      const eixo = Ri * (0.07 + 0.09 * rho);
      return daqui(Math.max(0.9, 0.045 * Ri), arco < 0 ? -eixo : eixo);
    }
    default:
      return chapado(p, 1, 1);
  }
}

/** One pixel of a painted rim, or null outside it and where one sees through. `rot` turns clockwise. */
export function pixelRoda(d: DesenhoDeRoda, cor: Cor | null, onde: PixelDaRoda, Ri: number, rot: number): Cor | null {
  if (d.nova) return pixelRodaNova(d, cor, onde, Ri, rot);
  const p = pontoDoAro(d, cor, onde, Ri, rot);
  if (p.rho > 1) return null;
  if (d.bead && p.rho >= 0.84 && p.rho <= 0.955) return anelParafusado(p);
  const beira = beiraDoAro(p);
  if (beira) return beira;
  if (p.rho > 0.82) return [24, 24, 30];
  return p.rho < 0.27 ? cubo(p) : corpo(p);
}
