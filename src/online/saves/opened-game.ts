import { mudouDesde, pronto, SLOTS, type Slot } from "./marks";
import type { Aparelho } from "./sync";

/**
 * Opening a game changes it: what an older one lacks is filled in. Until the player does something in it, it is still the
 * game that the cloud holds, and another device that goes on with that one is asked nothing.
 */
export class JogoAberto {
  private slot: Slot | null = null;

  constructor(private readonly aparelho: Pick<Aparelho, "le" | "marcas" | "poeMarcas">) {}

  /** This profile's game is about to be opened. */
  abre(perfil: string): void {
    const slot = SLOTS.find((s) => s === perfil);
    const texto = slot && this.aparelho.le(slot);
    const marca = slot && this.aparelho.marcas().slots?.[slot];
    this.slot = texto && marca && !mudouDesde(marca, texto) ? slot : null;
  }

  /** The player does something. */
  joga(): void {
    this.slot = null;
  }

  /** A profile was saved; true when nobody has played in it. */
  salvouSemJogar(perfil: string): boolean {
    const { slot, aparelho } = this;
    const m = aparelho.marcas();
    const marca = slot && m.slots?.[slot];
    if (!marca || slot !== perfil) return false;
    const { soma } = pronto(aparelho.le(slot)!);
    aparelho.poeMarcas({ ...m, slots: { ...m.slots, [slot]: { ...marca, soma } } });
    return true;
  }
}
