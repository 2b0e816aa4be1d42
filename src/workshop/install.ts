import { ganchos } from "../core";
import { obrasDoDia } from "./panels";

export function instalaOficina(): void {
  Object.assign(ganchos, { obrasDoDia } satisfies Partial<typeof ganchos>);
}
