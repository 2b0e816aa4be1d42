import { rng } from "../../src/core";
import { SalaVirtual, type Linha } from "./virtual-line";
import { PilotoVirtual } from "./virtual-racer";
import { RelogioVirtual, TempoVirtual } from "./virtual-time";

export interface SalaCorrida {
  pilotos: [PilotoVirtual, PilotoVirtual];
  /** Both have left, or wait for nobody. */
  acabou: boolean;
}

/** As bad as a line may be, but for its length. */
export const RUIM = { jitter: 20, perde: 0.05, entreQuedas: 30_000, queda: 4000 };

/** Two players meet in a room, race as often as they like, and leave. */
export async function umaSala(
  semente: number,
  linhas: [Linha, Linha],
  serie: 1 | 3,
  some = false,
): Promise<SalaCorrida> {
  const sorte = rng(semente * 7919 + 17);
  for (let i = 0; i < 8; i++) sorte();
  const tempo = new TempoVirtual();
  const canal = new SalaVirtual(tempo, sorte);
  const sala = { id: "sala", codigo: "K7M2Q", local: "pista", serie } as const;
  const piloto = (conta: string, linha: Linha): PilotoVirtual => {
    const relogio = new RelogioVirtual(tempo, 60_000 * 60 * sorte(), 100 * sorte() - 50);
    return new PilotoVirtual(conta, tempo, relogio, canal.liga(conta, linha), sorte);
  };
  const dono = piloto("a", linhas[0]);
  const convidado = piloto("b", linhas[1]);
  dono.entra(sala, "dono");
  tempo.em(500, () => convidado.entra(sala, "convidado"));
  if (some) tempo.em(5000 + 30_000 * sorte(), () => (sorte() < 0.5 ? dono : convidado).some());
  await tempo.corre(15 * 60_000);
  const livre = (p: PilotoVirtual): boolean => !p.st || (p.st.fase === "sala" && !p.st.op);
  return { pilotos: [dono, convidado], acabou: livre(dono) && livre(convidado) };
}
