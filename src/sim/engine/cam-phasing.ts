import { type Build, clamp } from "../../core";
import { type Familia, famDe, motorDeFam, turboNoBuild, valvDoCabecote } from "../../catalogue";

/** Largest step of an adjustable cam pulley, and the lowest rpm at which a module may switch a variable cam. */
export const CMD_MAX = 6;
export const VTEC_MIN = 4000;

/** What the adjustable cam pulleys make of the cam. */
export interface ComandoAjustado {
  /** An adjustable pulley is fitted. */
  reg: boolean;
  /** Intake and exhaust have a camshaft each. */
  dois: boolean;
  /** Steps −6..+6, positive advances. */
  adm: number;
  esc: number;
  /** Change of the overlap. */
  cruz: number;
  ativo: boolean;
  /** Shift of the efficiency peak, rpm. */
  dPk: number;
  wF: number;
  veF: number;
  /** Low-end gain per bell width below the peak. */
  tilt: number;
  /** Degrees on the knock limit. */
  knock: number;
}

export const poliaComandoReg = (b: Build): boolean => b.polias === "cmd_reg" || b.polias === "regulavel";

export const doisComandos = (M: Familia, b: Build): boolean =>
  M.comando === "DOHC" || (M === motorDeFam("ap") && !!valvDoCabecote(b.cabecote));

const passos = (v: number | undefined): number => clamp(Math.round(v || 0), -CMD_MAX, CMD_MAX) + 0;

export function comandoDe(id: string, b: Build, M: Familia = motorDeFam(famDe(id, b))): ComandoAjustado {
  const reg = poliaComandoReg(b);
  const dois = doisComandos(M, b);
  const adm = reg ? passos(b.cmdAdm) : 0;
  const esc = dois ? (reg ? passos(b.cmdEsc) : 0) : adm;
  const cruz = dois ? adm - esc : 0;
  const desvio = dois ? (adm * adm + esc * esc) / 2 : adm * adm;
  return {
    reg,
    dois,
    adm,
    esc,
    cruz,
    ativo: adm !== 0 || esc !== 0,
    dPk: 0 - Math.round(55 * adm + 25 * esc),
    wF: 1 - 0.012 * cruz,
    veF: (1 - 0.00035 * desvio) * (1 + cruz * (turboNoBuild(b) ? -0.004 : 0.003)),
    tilt: 0.006 * (dois ? 0.7 * adm + 0.3 * esc : adm),
    knock: 0 - 0.25 * adm,
  };
}
