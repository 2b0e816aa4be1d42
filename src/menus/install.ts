import { ganchos } from "../core";
import { renderNovo } from "./new-driver";
import { abrirTitulo, ouveTeclasDoTitulo, renderTitulo } from "./title";
import { fundoTitulo } from "./title-backdrop";

export function instalaMenus(): void {
  Object.assign(ganchos, { abrirTitulo, fundoTitulo, renderNovo, renderTitulo } satisfies Partial<typeof ganchos>);
}

export const instalaMenusNaPagina = (): void => ouveTeclasDoTitulo();
