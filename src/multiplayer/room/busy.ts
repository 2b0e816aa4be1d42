import { redesenha } from "../../online";

/** What a room operation is doing; "" when none is under way. */
export let ocupado = "";

export function poeOcupado(texto: string): void {
  ocupado = texto;
  redesenha();
}
