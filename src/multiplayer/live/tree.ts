import type { Race } from "../../core";
import type { EstadoRacha } from "./state";

/** ms from the first amber to each lamp. */
const LAMPADAS = [0, 500, 1000, 1500] as const;

const nunca = (): number => Number.POSITIVE_INFINITY;

/**
 * The tree waits for the host, and then comes down at the announced instant. Until green it is set anew in every step:
 * a race whose frames take long has a clock that falls behind.
 */
export function cuidaDaArvore(st: EstadoRacha, R: Race): void {
  if (R.fase !== "tree" && R.fase !== "run") return;
  R.rpmArme = nunca;
  if (st.Tlocal === null || R.greenAt !== null || R.clock <= 0) return;
  const agora = st.mundo.pista.momento();
  const [a1, a2, a3, verde] = LAMPADAS.map((ms) => R.clock + (st.Tlocal! + ms - agora) / 1000);
  R.treeTimes = [a1, a2, a3, verde];
}
