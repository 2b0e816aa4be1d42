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

interface Cena {
  tempo: TempoVirtual;
  sorte: () => number;
  piloto(conta: string, linha: Linha): PilotoVirtual;
}

function cena(semente: number): Cena {
  const sorte = rng(semente * 7919 + 17);
  for (let i = 0; i < 8; i++) sorte();
  const tempo = new TempoVirtual();
  const canal = new SalaVirtual(tempo, sorte);
  const piloto = (conta: string, linha: Linha): PilotoVirtual => {
    const relogio = new RelogioVirtual(tempo, 60_000 * 60 * sorte(), 100 * sorte() - 50);
    return new PilotoVirtual(conta, tempo, relogio, canal.liga(conta, linha), sorte);
  };
  return { tempo, sorte, piloto };
}

/** Several start on one tree. */
export async function umaRodada(semente: number, linhas: readonly Linha[]): Promise<PilotoVirtual[]> {
  const { tempo, piloto } = cena(semente);
  const contas = linhas.map((_, i) => `p${i}`);
  const pilotos = linhas.map((linha, i) => piloto(contas[i], linha));
  for (const [i, p] of pilotos.entries())
    tempo.em(i * 100, () => p.correRodada({ id: "sala", codigo: "K7M2Q", local: "pista" }, "p0", contas));
  await tempo.corre(5 * 60_000);
  return pilotos;
}

/** Two players meet in a room, race as often as they like, and leave. */
export async function umaSala(
  semente: number,
  linhas: [Linha, Linha],
  serie: 1 | 3,
  some = false,
): Promise<SalaCorrida> {
  const { tempo, sorte, piloto } = cena(semente);
  const sala = { id: "sala", codigo: "K7M2Q", local: "pista", serie } as const;
  const dono = piloto("a", linhas[0]);
  const convidado = piloto("b", linhas[1]);
  dono.entra(sala, "dono");
  tempo.em(500, () => convidado.entra(sala, "convidado"));
  if (some) tempo.em(5000 + 30_000 * sorte(), () => (sorte() < 0.5 ? dono : convidado).some());
  await tempo.corre(15 * 60_000);
  const livre = (p: PilotoVirtual): boolean => !p.st || (p.st.fase === "sala" && !p.st.op);
  return { pilotos: [dono, convidado], acabou: livre(dono) && livre(convidado) };
}

/** 80 ms from one to the other, give or take 20. */
export const BOA: Linha = { atraso: 40, jitter: 10, perde: 0.05, entreQuedas: 0, queda: 0 };

/** Greens so close together, ms, are one. */
const JUNTOS = 15;

export interface Comparacao {
  passadas: number;
  /** Runs whose winner isn't the same on both devices; rooms in which somebody waits for ever. */
  discordam: number;
  presos: number;
  /** Share of the runs with one green, and the middle and the hundredth worst difference, ms. */
  verdesJuntos: number;
  verdes: [meio: number, pior: number];
  /** s by which one in a hundred reactions, or more, looks better than it was. */
  ganho: number;
}

const parte = (v: readonly number[], q: number): number => v[Math.floor(v.length * q)] ?? 0;

/** Many rooms, each seen from both devices. */
export async function comparaSalas(salas: number, linha: (i: number) => Linha): Promise<Comparacao> {
  const difs: number[] = [];
  const ganhos: number[] = [];
  const r = { passadas: 0, discordam: 0, presos: 0 };
  for (let i = 1; i <= salas; i++) {
    const sala = await umaSala(i, [linha(i), linha(i + 1)], i % 2 ? 1 : 3, i % 7 === 0);
    const [a, b] = sala.pilotos;
    if (!sala.acabou) r.presos++;
    for (const p of [...a.passadas, ...b.passadas]) if (p.rt && p.rtReal) ganhos.push(p.rtReal - p.rt);
    for (const p of a.passadas) {
      const q = b.passadas.find((outra) => outra.rodada === p.rodada);
      if (!q) continue;
      r.passadas++;
      if (p.vencedor !== q.vencedor) r.discordam++;
      if (p.verde !== null && q.verde !== null) difs.push(Math.abs(p.verde - q.verde));
    }
  }
  difs.sort((x, y) => x - y);
  ganhos.sort((x, y) => x - y);
  return {
    ...r,
    verdesJuntos: difs.filter((d) => d <= JUNTOS).length / difs.length,
    verdes: [parte(difs, 0.5), parte(difs, 0.99)],
    ganho: parte(ganhos, 0.99),
  };
}
