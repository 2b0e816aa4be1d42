/*
 * Takes one account through quarantine and release. Ana's runs are published under a set clock,
 * SERVIDOR flags her account, and the test then checks what players and the administrator get at
 * each stage. The steps build on the rows and the clock left by those before them, so their order
 * can't be changed.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { SERVIDOR } from "../banco/banco.ts";
import { type BancoDeTeste, bancoDeTeste } from "../banco/testing.ts";
import { passada, poeRelogio } from "./samples.ts";

let b: BancoDeTeste;
beforeAll(async () => {
  b = await bancoDeTeste();
});
afterAll(() => b.fecha());

test("an edited game takes its account's runs off the board until an administrator lets them go", async () => {
  const [ana, bia, chefe] = [await b.piloto("Ana"), await b.piloto("Bia"), await b.piloto("Chefe")];
  await b.sql("insert into dados.papeis (conta, papel) values ($1, 'admin')", [chefe.conta]);
  const publica = (quem: typeof ana, et: number) => b.como(quem)("passada_publica", { p_passada: passada({ et }) });
  const lista = async (p_dias: number | null) =>
    (
      await b.como(ana)("ranking_categoria", {
        p_local: "pista",
        p_categoria: "ST-D",
        p_distancia: 201,
        p_dias,
        p_limite: 9,
      })
    ).map((l) => `${l.apelido} ${l.et}`);
  const marca = (p_motivo: string) =>
    b.banco.chama(SERVIDOR, "save_suspeito", {
      p_conta: ana.conta,
      p_motivo,
      p_detalhe: { dinheiro: 1e12, slot: "save" },
    });
  await poeRelogio(b, "2026-11-04T12:00:00Z");
  const { id } = await publica(ana, 9);
  await publica(ana, 9.2);
  await publica(bia, 9.1);
  await poeRelogio(b, "2026-11-11T12:00:00Z");

  // Flagged twice for the same reason on purpose: the administrator's list must still count one
  // pending account.
  await marca("editado");
  await marca("editado");
  expect(await lista(null)).toEqual(["Bia 9.1"]);
  expect(await b.como(bia)("passada_le", { p_id: id })).toBeNull();
  await expect(publica(ana, 8)).rejects.toMatchObject({ message: "Sua conta está em conferência.", code: "P0001" });

  // Without the admin role the answer is `ok: false`, not an error. One set of arguments serves
  // all three names, hence the cast.
  for (const nome of ["admin_contas_suspeitas", "admin_conta_quarentena", "admin_liberar_conta"] as const)
    expect(await b.como(ana)(nome, { p_limite: 9, p_user: ana.conta } as never)).toEqual({ ok: false });
  expect(await b.como(chefe)("admin_contas_suspeitas", { p_limite: 100 })).toMatchObject({
    pendentes: 1,
    contas: [{ apelido: "Ana", passadas: 2, liberada: false, detalhe: { dinheiro: 1e12 } }],
  });
  const presas = await b.como(chefe)("admin_conta_quarentena", { p_user: ana.conta, p_limite: 20 });
  expect(presas.ok && presas.passadas.map((p) => p.et)).toEqual([9, 9.2]);
  // A rule that came later makes one of them impossible.
  await b.sql("update dados.passadas set distancia = 402 where et = 9.2");
  // Two runs were held, but the 9.2 now has a distance its class doesn't drive, so one comes back.
  expect(await b.como(chefe)("admin_liberar_conta", { p_user: ana.conta })).toEqual({ ok: true, devolvidas: 1 });
  // The 9 was driven on 4 November and the clock stands in the following week, so it returns to
  // the all-time list alone.
  expect([await lista(null), await lista(7)]).toEqual([["Ana 9", "Bia 9.1"], []]);
  expect(await b.como(ana)("minha_conta_liberada", {})).toBe("2026-11-11T12:00:00+00:00");
  // A reason the administrator has already let go doesn't hold the account again; the new reason
  // below does.
  await marca("editado");
  await publica(ana, 8.9);
  expect(await lista(7)).toEqual(["Ana 8.9"]);
  await marca("dinheiro");
  expect(await lista(null)).toEqual(["Bia 9.1"]);
  expect(await b.como(chefe)("admin_contas_suspeitas", { p_limite: 100 })).toMatchObject({ pendentes: 1 });
});
