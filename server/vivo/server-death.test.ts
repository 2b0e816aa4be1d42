/*
 * Kills the server that one of two drivers is connected to while the other keeps sending, then
 * checks that the first is soon joined again, has missed nothing and was never seen to leave. It
 * needs the Postgres programs and is skipped without them.
 */
import { expect, it, vi } from "vitest";
import { canalDe, type MensagemDeSala } from "../../src/contract/index.ts";
import { comServidores } from "../../tools/load/house.ts";
import { postgresPrograms } from "../../tools/postgres.mjs";
import { jogador, linha } from "./testing.ts";

const meta = { v: 3, apelido: "x", em: 1 };

it.skipIf(!postgresPrograms())("a server is killed under a race: a pause, not an end", { timeout: 60_000 }, () =>
  comServidores(2, 2, 2, async ({ servidores, pilotos }) => {
    const [a, b] = servidores;
    const fio = await linha(a.url, b.url);
    const entra = async (i: number, url: string) => {
      const { conta, token, sala } = pilotos[i];
      const { canal, fecha } = ((j) => ({ canal: j.canal<"sala">(canalDe.sala(sala)), fecha: j.fecha }))(
        jogador(url, token),
      );
      const ouviu: number[] = [];
      const juntos: number[] = [];
      canal.aoReceber((m) => "r" in m && ouviu.push(m.r)).aoMudarPresenca((p) => juntos.push(Object.keys(p).length));
      void canal.marca(meta);
      canal.entra(() => {});
      await vi.waitFor(() => expect(canal.state).toBe("joined"), 8_000);
      const diz = (r: number) => canal.envia({ k: "pista", de: conta, r } satisfies MensagemDeSala);
      return { canal, fecha, ouviu, juntos, diz };
    };
    const ana = await entra(0, fio.url);
    const bia = await entra(1, b.url);
    await vi.waitFor(() => expect(ana.juntos.at(-1)).toBe(2));
    const antes = bia.juntos.length;

    await bia.diz(1);
    await vi.waitFor(() => expect(ana.ouviu).toEqual([1]));
    a.processo.kill("SIGKILL");
    fio.muda();
    const morreu = Date.now();
    // Sent while ana is cut off. The check on what she heard wants these four after the 1, in
    // order and once each.
    for (let r = 2; r <= 5; r++) await bia.diz(r);
    await vi.waitFor(() => expect(ana.canal.state).toBe("joined"), 8_000);
    // By the times in the Redis memory a dead server's key lasts about 7 to 10 s more, so a return
    // within 4 s comes before any cleaning up.
    expect(Date.now() - morreu).toBeLessThan(4_000);
    expect(await ana.diz(9)).toBe("ok");
    // Only the 9, as a sender doesn't hear their own messages.
    await vi.waitFor(() => expect(bia.ouviu).toEqual([9]));
    expect(ana.ouviu).toEqual([1, 2, 3, 4, 5]);
    // Nobody was seen to leave, with VEZES set not even once the dead server has been cleaned up after.
    if (process.env.VEZES) await new Promise((r) => setTimeout(r, 14_000));
    // Starting one before `antes` takes in the last count from before the kill, so the set holds a
    // 2 even if no news came since. A count of 1 in between would add a second member.
    expect(new Set(bia.juntos.slice(antes - 1))).toEqual(new Set([2]));
    for (const p of [ana, bia]) p.fecha();
    fio.fecha();
  }),
);
