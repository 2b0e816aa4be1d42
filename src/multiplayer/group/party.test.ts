import { expect, it } from "vitest";
import { festa } from "../../../tools/live/party";

// A whole hour by hand: npx tsx tools/live/party-run.ts 60 16
it.each([8, 16] as const)(
  "a party in a room of %i: phones sleep, drivers come and go, and the races go on",
  async (vagas) => {
    const r = await festa(vagas, vagas === 8 ? 3 : 5, vagas);
    expect(r.passadas).toBeGreaterThan(0);
    expect(r).toMatchObject({ discordam: 0, presos: 0 });
    expect(r.viram).toBeGreaterThan(0.95);
    // Somebody who was called and doesn't come holds the track for a while.
    expect(r.filaParada).toBeLessThan(170);
  },
  90_000,
);
