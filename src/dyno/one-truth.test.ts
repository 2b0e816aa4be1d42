/*
 * Checks on random cars that the game's separate judgements agree: the list of dangers, the report
 * on the pull and the supercharger reading. A car that none of them marks red is then driven for
 * up to ten simulated runs with wear carried over, and it must not break. Failures are collected
 * as text and compared once at the end, so one test run shows them all.
 */
import { beforeAll, expect, it, vi } from "vitest";
import { preparaArteNoNode } from "../../tools/art-in-node";
import { carroAoAcaso } from "../../tools/random-car";
import { fmt2, S } from "../core";
import {
  correiaFimPassada,
  nitroFimPassada,
  nitroPreparaCorrida,
  perigosDoCarro,
  recarregarGarrafa,
  riscoInicialCx,
  termoFimPassada,
} from "../powertrain";
import { gastaPassada } from "../race/run/run-wear";
import { buildOf, condDe, faixaLam, iniciaEmpinada, iniciaPneu, riscoInicial, simAula, tuneOf } from "../save";
import { carSim, climaDoDia, deveTrocar, LEN, ligaLenta, shiftUp, type Sim, stepCar, zera2s } from "../sim";
import { leituraSuperHoje } from "../workshop/window/boxes/large-supercharger";
import { type Conselho, conselhosDaPuxada } from "./auto/advice";
import type { VistaDino } from "./auto/dyno-view";
import { proximoPasso } from "./auto/next-step";
import { picoCv } from "./auto/pull-points";

vi.mock("../shell/ui/toasts", () => ({ toast: () => {} }));

/** CARROS=2000 tries so many; DE=1000 begins at that one. */
const CARROS = Number(process.env["CARROS"] ?? 30);
/**
 * Cars are numbered from here and each failure text starts with that number, so DE set to it with
 * CARROS=1 tries that car alone.
 */
const DE = Number(process.env["DE"] ?? 0);
const PASSADAS = 10;

beforeAll(preparaArteNoNode);

const DT = 1 / 600;
/**
 * Turns rad/s into rpm: 400 rad/s is about 3820 rpm.
 */
const RPM = 30 / Math.PI;

/** The player's car as it stands on the line today. */
function naLinha(id: string, dist: number): Sim {
  const clima = climaDoDia(S.dia);
  const cond = { condPneu: condDe(id, "pneu"), condPneuL: condDe(id, "pneuL"), condEmb: condDe(id, "emb") };
  const s = carSim(id, buildOf(id), tuneOf(id), {
    ...{ local: "pista", temp: 0.9, ...cond, condCx: condDe(id, "caixa") },
    ...{ risco: riscoInicial(id), riscoCx: riscoInicialCx(id), dens: clima.dens, clima, preparo: clima.preparo },
  });
  // `risco0` keeps the risk that the car starts with, so it is copied before any step is
  // simulated.
  Object.assign(s, { jogador: true, risco0: s.risk, dist });
  iniciaEmpinada(s, id);
  iniciaPneu(s, id, { local: "pista", temp: 0.9, semFuro: true });
  zera2s(s);
  ligaLenta(s);
  nitroPreparaCorrida(s, clima);
  return s;
}

/** Held on the line for a moment, then flat out; shifts at the light. */
function passada(id: string, dist: number): Sim {
  const s = naLinha(id, dist);
  const pedal = { throttle: 0, clutchPressed: true, dump: 0.09, brake: 0, trava: s.cx.trava };
  // 900 steps of 1/600 s hold the car for 1.5 s.
  for (let i = 0; i < 900; i++) {
    // With `step3` the throttle stays open throughout; otherwise it opens only below the launch
    // speed, or below 3800 rpm when none is set.
    const segura = s.E.step3 || s.we * RPM < (s.t.largada || 3800);
    // A converter without a lock gets no throttle while `empurra` is set.
    pedal.throttle = segura && !(s.cx.conv && !s.cx.trava && s.empurra) ? 1 : 0;
    stepCar(s, DT, pedal);
  }
  // A converter car may have crept during the hold; position and speeds go back to zero so that
  // the run starts from rest.
  if (s.cx.conv) Object.assign(s, { x: 0, v: 0, ww: 0, empurra: false });
  Object.assign(s, { launched: true });
  Object.assign(pedal, { clutchPressed: false, trava: false });
  // Ends at the distance, at a breakage or after 40 s, so a car that never arrives can't hang the
  // test.
  for (; s.x < dist && s.time < 40 && !s.broke; s.time += DT) {
    if (deveTrocar(s)) shiftUp(s);
    pedal.throttle = s.shifting > 0 ? 0 : 1;
    stepCar(s, DT, pedal);
  }
  return s;
}

/** One run a day, every third over the quarter mile; what broke, or null. */
function anda(id: string): string | null {
  // Runs 3, 6 and 9 cover twice `LEN`. `S.dia` isn't reset, so each car starts on the day that the
  // previous one reached.
  for (let n = 1; n <= PASSADAS; n++, S.dia++) {
    const s = passada(id, n % 3 ? LEN : 2 * LEN);
    // A breakage flagged `quebrouCx` doesn't count as a failure, and the car goes on to its next
    // run.
    if (s.broke && !s.quebrouCx) return `run ${n}: ${s.broke}`;
    gastaPassada(s);
    correiaFimPassada(id, s, 1);
    termoFimPassada(id, s, 1);
    nitroFimPassada({} as never, s);
    recarregarGarrafa(id);
  }
  return null;
}

/** The peak as the chart shows it: leaner than the green band, and nothing on the page says so. */
function magroSemAviso(carro: VistaDino["carro"], relatorio: readonly Conselho[]): boolean {
  const { E, pts } = simAula(carro.id, carro.b, carro.t);
  const ate = faixaLam(E).verde[1] * E.fuel.k;
  // Compares the rounded texts, so 0.904 against 0.90 isn't leaner. Diesels, and cars whose next
  // step already enriches, are left out.
  if (E.diesel || fmt2(picoCv(pts).lam) <= fmt2(ate) || proximoPasso(carro)?.enriquece) return false;
  return !relatorio.some(({ txt }) => txt.includes("faixa verde"));
}

it("no screen calls fine what another calls dangerous, and what all call fine survives ten runs", () => {
  const falhas: string[] = [];
  let bons = 0;
  for (let n = DE; n < DE + CARROS; n++) {
    const id = carroAoAcaso(n);
    const [b, t] = [buildOf(id), tuneOf(id)];
    const perigos = perigosDoCarro(id, b, t);
    const { E, pts } = simAula(id, b, t);
    const carro = { id, b, t, cliente: false };
    const relatorio = conselhosDaPuxada({ E, pts: [...pts], carro });
    const vermelhas = {
      list: perigos.length > 0,
      report: relatorio.some(({ chip }) => chip === "Perigo"),
      boost: leituraSuperHoje(id, b, t)?.nivel === "pe",
    };
    const diz = (o: string): void => void falhas.push(`${n} ${id} ${JSON.stringify(perigos.map(({ k }) => k))}: ${o}`);
    if (!vermelhas.list && (vermelhas.report || vermelhas.boost)) diz(JSON.stringify(vermelhas));
    if (vermelhas.list && !vermelhas.report) diz("the report is silent");
    if (relatorio.some(({ chip }) => chip === "Ok") && vermelhas.list && !E.diesel) diz("the report calls it fine");
    // Cars with any red mark stop here; only those that all three call fine are driven.
    if (Object.values(vermelhas).some(Boolean)) continue;
    const semBomba = relatorio.some(({ txt }) => txt.includes("a bomba de combustível está no fim"));
    // A missing next step becomes the text "null", which the pattern accepts as well as one that
    // begins with "Bomba".
    if (semBomba && !/^Bomba|null/.test(`${proximoPasso(carro)?.txt ?? null}`))
      diz("a pump first, and something else first");
    if (magroSemAviso(carro, relatorio)) diz("lean beside the green band, and the report is silent");
    bons++;
    // Comes last for each car because the runs wear it, and the judgements above must see it as it
    // was.
    const quebrou = anda(id);
    if (quebrou) diz(quebrou);
  }
  if (CARROS > 30) console.log(`${CARROS} cars, ${bons} fine`);
  expect(falhas.join("\n")).toBe("");
  // Guards against passing with hardly any car driven: of 30 cars, at least 8 must be fine.
  expect(bons).toBeGreaterThan(CARROS / 4);
}, 7_200_000);
