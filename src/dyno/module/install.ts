/*
 * Puts the module's functions into the shared hook table, through which other code can reach them
 * without importing this folder. The keys are installed by a separate call.
 */
import { ganchos } from "../../core";
import { zeraModRolo } from "../indash/module-dash-state";
import { renderModulo } from "./editor";
import { ecuAtivo } from "./module-state";
import { abreModuloExp, fechaModuloExp, moduloExpAberto, refazModuloExp } from "./pop-out";
import { ecuRefZera } from "./reference-copies";
import { instalaTeclasEcu } from "./side-keys";

/** The engine module can be opened. */
export function instalaModulo(): void {
  Object.assign(ganchos, {
    renderModulo,
    ecuRefZera,
    abreModuloExp,
    fechaModuloExp,
    moduloExpAberto,
    refazModuloExp,
    zeraModRolo,
    mexeEcu: (passo: 1 | -1): boolean => {
      ecuAtivo?.mexe(passo);
      // Reports whether an editor was active, not whether the step changed a value.
      return ecuAtivo !== null;
    },
  } satisfies Partial<typeof ganchos>);
}

export const instalaModuloNaPagina = (): void => instalaTeclasEcu();
