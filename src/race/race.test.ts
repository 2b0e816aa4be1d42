import { semPagina } from "../../tools/without-page";
import { buildOf, tuneOf, condDe, novoJogo } from "../save";
import { type Corrida, type Race, S } from "../core";
import { beforeEach, describe, expect, it, vi } from "vitest";
import { instalaCatalogo } from "../catalogue";
import { OPC } from "../platform";
import { poeModo } from "../shell";
import { rivalTune } from "../rules";
import { autoRun, climaDoDia, LEN402 } from "../sim";
import {
  abrirCorrida,
  apostaDaCorrida,
  avancaCorrida,
  BURN,
  corrida,
  irBurnout,
  irStage,
  keys,
  marcaFim,
  melhorDaSemana,
  poeQuadroReal,
  prepararCorrida,
  race,
  relogioDoRival,
  semanaRanking,
  soltaPorFoco,
  soltaTeclas,
  teclaCorrida,
  tpsPedido,
  TPS,
  trocar,
} from ".";

let dialogo = false;
vi.mock("../shell/screens", async (original) =>
  (await import("../../tools/without-page")).telasSemPagina(await original()),
);
vi.mock("../shell/ui/dialog", async (original) => ({
  ...(await original<typeof import("../shell/ui/dialog")>()),
  modalAberto: () => dialogo,
}));

const TREINO: Corrida = { tipo: "treino", local: "pista", titulo: "Treino" };

/** A rival in the player's own car. */
const rival = () => ({ nome: "Rui", car: "fernao", b: buildOf("fernao"), t: tuneOf("fernao") });

beforeEach(() => {
  vi.useFakeTimers();
  semPagina();
  instalaCatalogo();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  dialogo = false;
  poeQuadroReal(null);
  soltaTeclas();
  poeModo("corrida");
});

function abre(c: Partial<Corrida> = {}): Race {
  abrirCorrida({ ...TREINO, ...c });
  return race!;
}

function alinha(c: Partial<Corrida> = {}): Race {
  abre(c);
  irStage();
  return race!;
}

/** On the stage with a tree that turns green at `verde`. */
function noStage(verde: number, c: Partial<Corrida> = {}): Race {
  const R = alinha(c);
  R.treeTimes = [verde - 1.5, verde - 1, verde - 0.5, verde];
  return R;
}

const anda = (s: number, dt = 1 / 60): void => {
  for (let t = 0; t < s - 1e-9; t += dt) avancaCorrida(dt);
};
const mensagens = (R: Race): string[] => R.pops.map((p) => p.txt);

describe("start", () => {
  it("counts a release at its own moment inside the frame", () => {
    const R = noStage(4.2);
    R.clock = 4.183;
    vi.setSystemTime(0);
    vi.spyOn(performance, "now").mockReturnValue(1032);
    keys.clutch = false;
    poeQuadroReal({ ini: 1000, fim: 1050 });
    avancaCorrida(0.05);
    expect(R.greenAt).toBeCloseTo(4.183 + 11 * (0.05 / 30), 9);
    expect(R.released).toBeCloseTo(4.183 + 20 * (0.05 / 30), 9);
    expect(mensagens(R)).toEqual(["REACAO PERFEITA"]);
    expect(R.fase).toBe("run");
  });

  it.each([
    [0.15, "BOA LARGADA"],
    [0.3, "LARGOU DORMINDO"],
    [-0.1, "QUEIMOU A LARGADA"],
  ])("judges a release %f s after green", (depois, texto) => {
    const R = noStage(2);
    anda(2 + depois, 0.01);
    keys.clutch = false;
    anda(0.01, 0.01);
    expect(mensagens(R)).toEqual([texto]);
    expect(R.foul).toBe(depois < 0);
    anda(1);
    expect(R.tree).toBe(depois < 0 ? 7 : 6);
    expect(R.greenAt).toBeCloseTo(2, 2);
  });

  it("arms an engine that is held ready, and lets a sleeper go six seconds after green", () => {
    const R = alinha();
    keys.throttle = true;
    anda(3);
    expect(mensagens(R)).toEqual(["ARMADO"]);
    const [a1, a2, a3, verde] = R.treeTimes!;
    expect([a2 - a1, a3 - a2, verde - a3]).toEqual([0.5, 0.5, 0.5].map((v) => expect.closeTo(v, 9)));
    expect(a1 - R.armadoEm!).toBeGreaterThanOrEqual(0.4);
    expect(a1 - R.armadoEm!).toBeLessThan(1.2);
    anda(verde + 6.1 - R.clock);
    expect(R).toMatchObject({ fase: "run", foul: false });
  });

  it("never launches by itself: while it rolls in, after a lost focus, after a dialog", () => {
    const R = alinha();
    anda(0.6);
    keys.clutch = false;
    anda(2);
    expect(R.released).toBeNull();

    soltaPorFoco();
    anda(1);
    expect(R.released).toBeNull();

    dialogo = true;
    expect(avancaCorrida(0.016)).toBe(false);
    keys.clutch = false;
    dialogo = false;
    anda(1);
    expect(R.clock).toBeCloseTo(4.6, 1);
    expect(R.released).toBeNull();
  });

  it("waits in a lesson for the driver's own hold, also where the game works the throttle", () => {
    OPC.cambio = "auto";
    const R = alinha({ aula: true });
    anda(4);
    expect([R.treeTimes, R.released]).toEqual([null, null]);
    keys.clutch = true;
    anda(3);
    expect(mensagens(R)).toEqual(["ARMADO"]);
    OPC.cambio = "manual";
  });

  it("lets the slower dial leave first, on a tree of its own", () => {
    const bracket = { dial: 8, rival: 10 };
    const R = abre({ tipo: "bracket", bracket, rival: rival() });
    expect(R.rival!.rt).toBeCloseTo(R.rival!.reacao - 2, 9);
    irStage();
    keys.throttle = true;
    anda(3);
    const { treeTimes, treeTimesRival, armadoEm } = race!;
    expect(treeTimes![3] - treeTimesRival![3]).toBeCloseTo(2, 9);
    expect(treeTimesRival![0]).toBeGreaterThanOrEqual(armadoEm! + 0.4);
    race!.clock = treeTimesRival![3] + R.rival!.reacao + 1;
    expect(relogioDoRival(race!)).toBeCloseTo(1, 9);
    expect(race!.greenAt).toBeNull();
  });
});

describe("run", () => {
  it("reaches the line, slows down and ends once", () => {
    const aoTerminar = vi.fn();
    const R = noStage(1.6, { aoTerminar });
    R.auto = true;
    anda(1.7);
    keys.clutch = false;
    anda(60);
    expect(R.s.t201).toBeGreaterThan(8);
    expect(R.s.t201).toBeLessThan(14);
    expect(R.log.length).toBeGreaterThan(300);
    expect(R.done).toBe(true);
    vi.advanceTimersByTime(1000);
    expect(aoTerminar).toHaveBeenCalledOnce();
  });

  it("ends only itself: a race opened meanwhile goes on", () => {
    const aoTerminar = vi.fn();
    marcaFim(abre({ aoTerminar }));
    abre({ aoTerminar });
    vi.advanceTimersByTime(1000);
    expect(aoTerminar).not.toHaveBeenCalled();
  });

  it.each([
    [6950, 6950, "TROCOU NO CORTE"],
    [6700, 6700, "TROCA PERFEITA"],
    [6200, 6200, "TROCOU CEDO"],
    [6800, 6100, "PATINANDO: TROCOU CEDO"],
  ])("judges an upshift at %i rpm with the wheels at %i", (rpm, rodas, texto) => {
    const R = abre();
    const { s } = R;
    R.fase = "run";
    Object.assign(s.t, { limiter: 7000, shift: 6500 });
    s.we = (rpm * 2 * Math.PI) / 60;
    s.v = (((rodas * 2 * Math.PI) / 60) * s.r) / (s.gears[0] * s.final);
    trocar();
    expect(mensagens(R)).toEqual([texto]);
    expect(R.trocas[0].perf).toBe(texto === "TROCA PERFEITA");
  });

  it("lights the lamp of a strong car, whose tyres never stop slipping, before the assisted driver shifts", () => {
    const b = { bloco: "2.0", comando: "c290", alim: "inj", turbo: "t58", bicos: "b80", bomba: "dupla", ecu: "m3" };
    Object.assign(buildOf("fernao"), b, { pneu: "slick", suspF: "drag", peso: "p150" });
    Object.assign(tuneOf("fernao"), rivalTune("fernao", buildOf("fernao")));
    const R = noStage(1.6);
    R.auto = true;
    anda(1.7);
    keys.clutch = false;
    anda(12);
    expect(R.trocas.map(({ luz }) => luz)).toEqual([true, true, true]);
  });

  it("makes the driver lift for a shift", () => {
    const R = abre();
    R.fase = "run";
    keys.throttle = true;
    for (const _ of [1, 2]) {
      R.s.shifting = 0;
      trocar();
    }
    expect(mensagens(R).filter((m) => m === "TIRE O PE NA TROCA")).toHaveLength(1);
    expect(condDe("fernao", "emb")).toBe(98.8);
  });
});

describe("rival", () => {
  it("runs its target time over 201 m, and the rest of the run shrinks alike", () => {
    const clima = climaDoDia(S.dia);
    const r = rival();
    const solto = autoRun(r.car, r.b, r.t, {
      local: "pista",
      burn: true,
      feather: true,
      dens: clima.dens,
      clima,
      preparo: clima.preparo,
      dist: LEN402,
    });
    const f = 6 / solto.s.t201!;
    const { rival: R } = abre({ dist: 402, rival: { ...r, etAlvo: 6 } });
    expect(R!.et201).toBeCloseTo(6, 9);
    expect(R!.et).toBeCloseTo(solto.s.tFim! * f, 9);
    expect(R!.vmax).toBeCloseTo(solto.s.vmax / f, 9);
    expect(R!.tr![100].slice(0, 3)).toEqual([solto.tr[100][0] * f, solto.tr[100][1], solto.tr[100][2] / f]);
  });

  it("keeps its dial for the ticket's life, and its run until the next lobby", () => {
    const bracket: Corrida["bracket"] = { dial: 9 };
    const R = abre({ tipo: "bracket", bracket, rival: rival() });
    const { et } = R.rival!;
    const cravado = bracket!.rival!;
    expect(Math.abs(cravado - et)).toBeLessThan(0.08);
    irStage();
    expect(race!.rival).toBe(R.rival);
    bracket!.dial = 8.5;
    prepararCorrida("lobby");
    expect(bracket!.rival).toBe(cravado);
    expect(race!.rival!.rt).toBeCloseTo(race!.rival!.reacao + 8.5 - cravado, 9);
  });
});

describe("burnout", () => {
  /** Five seconds of full frying on a slick, in the frames of a screen. */
  it.each([
    [5000, 3],
    [6250, 3.7],
  ])("wears a slick at %i rpm by %f points", (rpm, pontos) => {
    buildOf("fernao").pneu = "slick";
    abre();
    irBurnout();
    const R = race!;
    avancaCorrida(1 / 60);
    R.bf = "agua";
    R.x0 = BURN.agua;
    keys.throttle = true;
    // An engine too heavy to change its speed.
    R.s.E.inertia = 1e9;
    R.s.t.limiter = 9000;
    R.bm!.rpm = rpm;
    anda(5);
    keys.throttle = false;
    R.s.E.inertia = 0.2;
    for (let i = 0; i < 3600 && race!.fase === "burnout"; i++) avancaCorrida(1 / 60);
    expect(race!.fase).toBe("tree");
    expect(100 - condDe("fernao", "pneu")).toBeCloseTo(pontos, 1);
  });

  it("drives past the line on dry tyres, backs up and stages hot", () => {
    abre();
    irBurnout();
    anda(6);
    expect(race!.bf).toBe("agua");
    keys.throttle = true;
    anda(8);
    expect(race!.burnSeco).toBe(true);
    keys.throttle = false;
    anda(0.1);
    expect(race!.alinhando).toBe(false);
    anda(0.1);
    expect(race!.xPara).toBeGreaterThanOrEqual(BURN.para);
    const fases = new Set<string>();
    for (let i = 0; i < 3600 && race!.fase === "burnout"; i++) {
      fases.add(race!.bf);
      avancaCorrida(1 / 60);
    }
    expect([...fases]).toEqual(["parando", "re"]);
    expect(race!.fase).toBe("tree");
    expect(S.temp["fernao"]).toBeGreaterThan(0.8);
  });
});

describe("ticket", () => {
  it("holds a stake that the money covers, and gives the old one back first", () => {
    S.money = 3200;
    const c: Corrida = { tipo: "racha", local: "rua" };
    expect([apostaDaCorrida(c, 5000), S.money]).toEqual([3200, 0]);
    expect([apostaDaCorrida(c, 500), S.money]).toEqual([500, 2700]);
    expect([apostaDaCorrida(c, Number.NaN), S.money]).toEqual([0, 3200]);
  });

  it("takes a scene's stake for a race, drops it for practice, and runs 201 m on the street", () => {
    S.vars["aposta"] = 1000;
    abre();
    expect([corrida!.aposta, S.vars["aposta"], S.money]).toEqual([undefined, 0, 3000]);
    S.vars["aposta"] = 1000;
    abre({ tipo: "racha", local: "rua", dist: 402 });
    expect([corrida!.aposta, S.vars["aposta"], S.money]).toEqual([1000, 0, 2000]);
    expect(race!.dist).toBe(201.17);
  });

  it("buys ice once a day for a car that needs it", () => {
    Object.assign(buildOf("fernao"), { ic: "aragua", turbo: "t50" });
    abre();
    abre();
    expect([S.money, S.gelo]).toEqual([2980, { dia: 1, carros: { fernao: 1 } }]);
    S.dia++;
    S.money = 5;
    abre();
    expect([S.money, tuneOf("fernao").semGelo]).toEqual([5, true]);
    buildOf("fernao").ic = "none";
    abre();
    expect(tuneOf("fernao").semGelo).toBeUndefined();
  });

  it("turns the ranking week on Sunday at 03:00 UTC", () => {
    const domingo = Date.UTC(2024, 5, 16, 3);
    expect([semanaRanking(domingo - 1), semanaRanking(domingo)]).toEqual(["2024-06-09", "2024-06-16"]);
    const tempo = (t: number) => melhorDaSemana("fernao:pista", buildOf("fernao"), tuneOf("fernao"), t);
    expect([10, 10.0004, 9.998, 0].map(tempo)).toEqual([true, false, true, false]);
  });
});

describe("keys", () => {
  it("caps the key, never the finger", () => {
    abre();
    irStage();
    for (const k of ["4", "w"]) expect(teclaCorrida(k, true)).toBe(true);
    TPS.toque = 0.7;
    expect(tpsPedido()).toBe(0.7);
    TPS.toque = 0;
    expect(tpsPedido()).toBe(0.4);
    expect(race!.pops.map((p) => p.txt)).toEqual(["PEDAL 40%"]);
    teclaCorrida("0", true);
    teclaCorrida("+", true);
    expect([TPS.limite, race!.pops.length]).toEqual([1, 2]);
    teclaCorrida("W", false);
    expect(tpsPedido()).toBe(0);
  });

  it("leaves every key to the page in the lobby", () => {
    abre();
    expect(["w", " ", "7", "p"].map((k) => teclaCorrida(k, true))).toEqual([false, false, false, false]);
  });
});
