/*
 * Plays simulated races through the helpers of tools/live and checks the tallies that they return.
 * Pairs, broken lines and whole heats each get a bound on how many runs must count, so that zeros
 * can't come from races that never took place.
 */
import { describe, expect, it } from "vitest";
import { BOA, comparaSalas, RUIM, rodadasRompidas, salasRompidas, umaRodada } from "../../../tools/live/live-races";

// Thousands of them by hand: npx tsx tools/live/run.ts 5000
describe("live races between two devices", () => {
  it("name the same winner on both, and let nobody wait for ever, however bad the lines", async () => {
    // The steps of 37 modulo 91 spread the delays over 10 to 100: rooms 0 to 3 get 10, 47, 84 and
    // 30.
    const r = await comparaSalas(80, (i) => ({ ...RUIM, atraso: 10 + ((i * 37) % 91) }));
    expect(r.passadas).toBeGreaterThan(80);
    expect(r).toMatchObject({ discordam: 0, presos: 0 });
    expect(r.ganho).toBeLessThan(0.01);
  });

  it("never name two winners, however long a line is silent, and leave nobody waiting for who has gone", async () => {
    const r = await salasRompidas(100);
    expect(r.passadas).toBeGreaterThan(100);
    expect(r).toMatchObject({ doisVencedores: 0, duasSeries: 0, pagosDeNovo: 0, emVao: 0, presos: 0 });
  });

  it("name one winner of a heat on every device", async () => {
    for (let i = 1; i <= 16; i++) {
      // Racers of one heat get unequal delays: in heat 1 the first has 47 and the second 60.
      const linha = (k: number) => ({ ...RUIM, atraso: 10 + ((i * 37 + k * 13) % 91) });
      // Heats of 2 to 8 racers; heat 16 has 4.
      const pilotos = await umaRodada(
        i,
        Array.from({ length: 2 + (i % 7) }, (_, k) => linha(k)),
      );
      expect(pilotos.every((p) => !p.st && p.passadas.length === 1)).toBe(true);
      expect(new Set(pilotos.map((p) => p.passadas[0].vencedor)).size).toBe(1);
    }
    expect(await rodadasRompidas(20)).toEqual({ doisVencedores: 0, presos: 0 });
  });

  it("turn green on both devices at once", async () => {
    const r = await comparaSalas(40, () => BOA);
    expect(r.verdesJuntos).toBeGreaterThan(0.98);
  });
});
