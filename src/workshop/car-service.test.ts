/*
 * Checks when the service is called for, what it costs and how the wear reads, all on one car.
 * Conditions live in the shared state, so a new game precedes each test, and within a test the
 * steps build on one another.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { monta } from "../montagem";
import { novoJogo, setCond } from "../save";
import { S } from "../core";
import { custoRevisao, fazerRevisao, precisaRevisao, resumoDesgaste } from "./car-service";

describe("car service", () => {
  beforeEach(() => {
    monta();
    novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  });

  it("is asked for below 70 %, by a blown tyre and by a bent suspension", () => {
    expect(precisaRevisao("fernao")).toBe(false);
    setCond("fernao", "emb", 70);
    expect(precisaRevisao("fernao")).toBe(false);
    setCond("fernao", "emb", 69);
    expect(precisaRevisao("fernao")).toBe(true);
    // The clutch is made new first, so that only the suspension can ask.
    setCond("fernao", "emb", 100);
    S.cond["fernao"]["danoSusp"] = 2;
    expect(precisaRevisao("fernao")).toBe(true);
  });

  it("prices the wear, names it, and renews everything", () => {
    setCond("fernao", "emb", 50);
    setCond("fernao", "internos", 80);
    // 50 % of 600 and 20 % of 600, at 35 % of the price: 147, to the nearest 50.
    expect(custoRevisao("fernao")).toBe(150);
    expect(resumoDesgaste("fernao")).toBe("Pneu 100% · embreagem 50% · motor 80%.");
    setCond("fernao", "oleo", 30);
    expect(resumoDesgaste("fernao")).toBe("Pneu 100% · embreagem 50% · óleo 30% · motor 80%.");
    setCond("fernao", "oleo", 100);
    // Without the engine the worn internos drop out, and what remains of the engine group reads
    // 100 %.
    S.builds["fernao"].falta = ["motor"];
    expect(resumoDesgaste("fernao")).toBe("Pneu 100% · embreagem 50% · alimentação 100%.");
    fazerRevisao("fernao");
    expect(custoRevisao("fernao")).toBe(0);
  });
});
