import { CORREIA_DENTADA } from "../../catalogue";
import { S } from "../../core";
import { condDe, setCond } from "../../save";
import { type Passo, type Sim, giroCorreia, temCorreia } from "../../sim";

declare module "../../sim/car/record" {
  interface EstadoCorreia {
    /** Engine speed that the belt takes, rpm; without a belt no speed is too high. */
    giro: number;
    /** Life left, %; the save keeps it rounded. */
    vida: number;
  }
}

/** Under this speed a worn-out belt still holds, rpm. */
const SOSSEGADO = 2500;

const QUEBROU = "A correia dentada arrebentou: as válvulas bateram nos pistões.";

function comeca(s: Sim): NonNullable<Sim["cor"]> {
  const giro = temCorreia(s.id, s.b) ? giroCorreia(s.id, s.b) : Number.POSITIVE_INFINITY;
  return { giro, vida: S ? condDe(s.id, "correia") : 100 };
}

/** One step of the belt: it wears above its speed, and worn to nothing it snaps. */
export function correiaDepois(s: Sim, { dt, rpm }: Pick<Passo, "dt" | "rpm">): void {
  s.cor ??= comeca(s);
  const { cor } = s;
  if (s.broke || cor.giro === Number.POSITIVE_INFINITY) return;
  const { taxa, passo, tol } = CORREIA_DENTADA;
  const excesso = rpm - cor.giro - tol;
  if (excesso > 0) {
    const k = 1 + excesso / passo;
    cor.vida -= dt * taxa * k * k;
  }
  if (cor.vida > 0 || rpm <= SOSSEGADO) return;
  cor.vida = 0;
  s.quebrouCorreia = true;
  s.broke = QUEBROU;
}

/** Books the wear of a run; `k` is its share of a full one. The rebuild after a snapped belt brings a new one. */
export function correiaFimPassada(car: string, { cor, quebrouCorreia }: Sim, k = 1): void {
  if (!cor || cor.giro === Number.POSITIVE_INFINITY) return;
  if (!quebrouCorreia) cor.vida = Math.max(0, cor.vida - CORREIA_DENTADA.base * k);
  setCond(car, "correia", quebrouCorreia ? 100 : cor.vida);
}
