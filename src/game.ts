/*
 * The entrance is set up before comeca, whose result isn't awaited.
 */
import { montaEntrada } from "./entrance-setup";
import { comeca } from "./start";

export function joga(): void {
  montaEntrada();
  void comeca();
}
