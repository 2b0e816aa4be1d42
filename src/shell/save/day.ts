import { extensivel } from "../../core";
import type { ItemRecebido } from "./records";
import { S } from "./state";

/** Puts one bought, won or delivered item where it belongs. */
export function receberItem(_item: ItemRecebido): void {}

/** The next game day. */
export const passarDia = extensivel((): void => {
  S.dia++;
});
