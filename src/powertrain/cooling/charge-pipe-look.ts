import { CORES_PECA } from "../../art";
import { part } from "../../catalogue";
import type { Build } from "../../core";

declare module "../../core/records" {
  interface Build {
    /** Colours of the charge pipes and of their couplers; null where the kind has none to choose. */
    pressCor?: string | null;
    luvaCor?: string | null;
    /** The way that the charge pipe takes through the engine bay. */
    pressCaminho?: string;
  }
}

/** Pipes and couplers of a car that names none. */
const PADRAO_PRESS = { press: "aluminio", luvaCor: "azul" } as const;
/** Colour of a new pipe, by its kind. Aluminium is polished. */
const COR_DO_CANO: Record<string, string> = { silicone: "preto", pintado: "vermelho" };

const corOu = (cor: string | null | undefined, padrao: string): string =>
  cor && Object.hasOwn(CORES_PECA, cor) ? cor : padrao;

/** Looks of the pipes between compressor, intercooler and engine. */
export function pressDe(b: Build): { press: string; pressCor: string | null; luvaCor: string | null } {
  const press = b.press || PADRAO_PRESS.press;
  return {
    press,
    pressCor: press === PADRAO_PRESS.press ? null : corOu(b.pressCor, COR_DO_CANO[press] ?? "vermelho"),
    luvaCor: press === "silicone" ? null : corOu(b.luvaCor, PADRAO_PRESS.luvaCor),
  };
}

export function padraoPress(b: Build): Build {
  if (!part("press", b.press)) b.press = PADRAO_PRESS.press;
  const { pressCor, luvaCor } = pressDe(b);
  if (b.pressCor !== pressCor) b.pressCor = pressCor;
  if (b.luvaCor !== luvaCor) b.luvaCor = luvaCor;
  return b;
}
