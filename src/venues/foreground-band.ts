import { camadaCen } from "./layers";
import type { PaletaCena } from "./palettes";
import type { CenarioMontado } from "./scenery-records";

export type TipoDeFrente = "rua" | "avenida" | "pista" | "festa";

/** Gives the scenery the strip that passes in front of the cars. */
export function frenteCen(C: CenarioMontado, _Pal: PaletaCena, _tipo: TipoDeFrente): void {
  C.frente = { f: 1.45, y: 352, U: 2400, banda: camadaCen(720, 52, []), objs: [] };
}
