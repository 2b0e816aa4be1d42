/*
 * Registers two windows in the shell's table, each with its title, renderer and class, under the
 * key that opens it.
 */
import { JANELAS } from "../../shell";
import { renderPintura } from "./paint-shop";
import { renderFoto } from "./photo-window";

/** The windows of this room. */
export function instalaPintura(): void {
  JANELAS["pintura"] = { tit: "Oficina de pintura", render: renderPintura, cls: "pintj" };
  JANELAS["foto"] = { tit: "Foto do carro", render: renderFoto, cls: "fotoj" };
}
