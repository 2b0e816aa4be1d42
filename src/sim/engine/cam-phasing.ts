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
