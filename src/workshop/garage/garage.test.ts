/*
 * Checks engine prices, swaps, the race gate and the supply of missing items, against a fresh game
 * and the car "fernao". Before each test the catalogue is installed, storage is stubbed, money is
 * set to 50,000 and the captured notices are cleared. Notices land in an array instead of on the
 * screen, so the tests can compare their words and order. The swap tests first put an engine into
 * the stock, then install it by its uid.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";
import { S } from "../../core";
import { impedeCorrer, instalarMotor, resolverFalta, tirarMotor } from "..";
import {
  buildOf,
  type MotorTido,
  motoresTidos,
  novoMotor,
  precoMotorNovo,
  tuneOf,
  valorMotor,
  condDe,
  novoJogo,
  receberItem,
} from "../../save";
import { CATS_DO_MOTOR, instalaCatalogo } from "../../catalogue";
import { compativel } from "../fit/suitability";

// With spy the real functions still run, so fit rules stay real except where a test overrides
// compativel.
vi.mock("../fit/suitability", { spy: true });

const avisos: string[] = [];
// The mock is hoisted above the array, which works because toast touches `avisos` only when it is
// called.
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));

beforeEach(() => {
  instalaCatalogo();
  vi.stubGlobal("localStorage", { getItem: () => null, setItem() {}, removeItem() {} });
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  S.money = 50_000;
  avisos.length = 0;
});

/**
 * A received engine is appended to the stock, so the last entry is the new one and carries the uid
 * the tests need.
 */
const naLoja = (id: string): MotorTido => {
  receberItem({ cat: "motor", id, pago: 5000 });
  return motoresTidos().at(-1)!;
};

describe("value of an engine", () => {
  // Against 2000 for a new engine, breakage leaves half, 1000, and a block at 0% leaves 35%, 700.
  it.each<[string, Partial<MotorTido>, number]>([
    ["new", {}, 2000],
    ["broken", { quebrado: { motivo: "x", custo: 1 } }, 1000],
    ["worn out block", { cond: { bloco: 0 } }, 700],
  ])("AP 1.8, %s", (_caso, pecas, valor) => {
    expect(valorMotor(novoMotor("ap", { pecas }))).toBe(valor);
  });

  it("prices blocks that no complete engine has", () => {
    expect(precoMotorNovo(novoMotor("ap", { bloco: "2.1r" }))).toBe(4400 + 14000 - 3500);
    expect(precoMotorNovo(novoMotor("boxer", { bloco: "bx2.3r" }))).toBe(3200 + 9800);
  });
});

describe("engine swap", () => {
  it("moves engines, wear and breakage, and pays a kit once", () => {
    const b = buildOf("fernao");
    // A block at 40% and a broken rod mark the old engine, so it can be recognised in the stock
    // and again once it is back in the car.
    S.cond.fernao = { bloco: 40 };
    S.quebrado.fernao = { motivo: "biela", custo: 900 };
    const novo = naLoja("f2.0");
    expect(novo).toMatchObject({ fam: "fam2", bloco: "f2.0", origem: "loja", pago: 5000 });

    expect(instalarMotor("fernao", novo.uid)).toBe(true);
    // Only the kit, 5200, is charged, which leaves 44,800; the 5000 recorded as paid for the
    // engine plays no part here.
    expect(S.money).toBe(50_000 - 5200);
    expect(b).toMatchObject({ motor: "fam2", bloco: "f2.0", kits: ["fam2"] });
    expect(S.quebrado.fernao).toBeUndefined();
    // The old block's 40 must not pass to the new engine.
    expect(CATS_DO_MOTOR.map((cat) => condDe("fernao", cat))).toEqual(CATS_DO_MOTOR.map(() => 100));
    const t = tuneOf("fernao");
    expect(t.shift).toBe(t.limiter - 300);
    expect(S.gic.p).toContain(t.gic);
    expect(S.gic.a).toContain(t.ar);
    expect(avisos.at(-1)).toMatch(
      /^Família II 2\.0 instalado no Fernão 1\.6\. Acerto base feito: corte em \d\.\d{3} rpm\.$/,
    );

    const [velho] = motoresTidos();
    expect(motoresTidos()).toHaveLength(1);
    expect(velho).toMatchObject({
      fam: "ap",
      bloco: "1.6",
      cond: { bloco: 40 },
      quebrado: { motivo: "biela" },
      de: "fernao",
    });
    expect(instalarMotor("fernao", velho.uid)).toBe(true);
    expect(S.quebrado.fernao).toMatchObject({ motivo: "biela" });
    expect(condDe("fernao", "bloco")).toBe(40);
    // This is the second time fam2 goes in: its kit is already in b.kits, so the money stays at
    // 44,800.
    expect(instalarMotor("fernao", motoresTidos()[0].uid)).toBe(true);
    expect(S.money).toBe(50_000 - 5200);
  });

  it("changes nothing when it refuses", () => {
    const v8 = naLoja("v8_5.0");
    const outro = naLoja("xe2.0");
    S.money = 100;
    // The tune is read before the snapshot, so that whatever a first read sets up can't show as a
    // difference.
    tuneOf("fernao");
    const antes = structuredClone(S);
    // One uid for each refusal, in the order of the notices below: a family that doesn't fit, a
    // kit that 100 can't pay, and a uid that isn't in the stock.
    expect([v8.uid, outro.uid, "sumiu"].map((uid) => instalarMotor("fernao", uid))).toEqual([false, false, false]);
    expect(S).toEqual(antes);
    expect(avisos).toEqual([
      "O V8 5.0 não cabe no Fernão 1.6",
      "Dinheiro insuficiente",
      "Esse motor não está no estoque",
    ]);
  });

  it("sends what doesn't suit the new engine to the stock", () => {
    Object.assign(buildOf("fernao"), { turbo: "t50", coletorEsc: "turbo_ferro" });
    // Only the turbo is refused, so the outcome doesn't hang on the catalogue's own fit rules.
    vi.mocked(compativel).mockImplementation((_car, cat) => (cat === "turbo" ? "Não cabe no motor." : null));
    expect(instalarMotor("fernao", naLoja("f2.0").uid)).toBe(true);
    vi.mocked(compativel).mockReset();
    // The turbo header goes too, although compativel accepts it; the stock below still lists the
    // turbo alone.
    expect(buildOf("fernao")).toMatchObject({ turbo: "none", coletorEsc: "original" });
    expect(S.estoque).toMatchObject([{ cat: "turbo", id: "t50", cond: 100 }]);
    expect(avisos[0]).toMatch(/^No estoque: .+ \(não cabe no motor\)\.$/);
  });
});

describe("race gate", () => {
  it("gives the first reason, and lets a whole car run", () => {
    expect(impedeCorrer("fernao")).toBeNull();
    tirarMotor("fernao");
    // The second removal finds "motor" already in `falta` and returns null.
    expect(tirarMotor("fernao")).toBeNull();
    buildOf("fernao").falta!.push("roda");
    expect(impedeCorrer("fernao")).toBe("Carro incompleto (falta motor, rodas): monte na Oficina.");
    // Engine and wheels are still missing here, so this shows that breakage is reported ahead of
    // missing items.
    S.quebrado.fernao = { motivo: "x", custo: 1 };
    expect(impedeCorrer("fernao")).toBe("Motor quebrado: conserte no Cofre do motor.");
  });

  it("sells the stock item in place of a missing one", () => {
    const b = Object.assign(buildOf("fernao"), { falta: ["motor", "bateria", "ign", "emb"], ign: "bobinas" });
    // "constructor" is a name that plain objects inherit, so it must be refused like an unknown
    // item; "motor" can't be supplied this way either.
    expect(["motor", "constructor", "bateria", "ign"].map((k) => resolverFalta("fernao", k))).toEqual([
      ...[false, false],
      ...[true, true],
    ]);
    expect(S.money).toBe(50_000 - 320 - 260);
    expect(b).toMatchObject({ ign: "cabos", falta: ["motor", "emb"] });
    // The coils were fitted while "ign" was listed as missing; they go to the stock and the cables
    // take their place.
    expect(S.estoque).toEqual([{ cat: "ign", id: "bobinas", cond: 100 }]);
    S.money = 449;
    expect(resolverFalta("fernao", "emb")).toBe(false);
    expect(b.falta).toEqual(["motor", "emb"]);
  });
});
