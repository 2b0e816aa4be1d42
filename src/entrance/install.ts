import { ganchos } from "../core";
import { leServidorDaPagina } from "./server";
import { abrirTitulo, ouveTeclasDoTitulo, renderTitulo } from "./title";
import { fundoTitulo } from "./title-backdrop";

/** The title offers what the server's page brings: it is read first. */
export function instalaEntrada(): void {
  leServidorDaPagina();
  Object.assign(ganchos, { abrirTitulo, fundoTitulo, renderTitulo } satisfies Partial<typeof ganchos>);
  if (typeof document !== "undefined") ouveTeclasDoTitulo();
}
