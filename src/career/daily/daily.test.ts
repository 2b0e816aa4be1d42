/*
 * Tests the game clock, the login calendar and the day's challenges on a faked clock and an empty
 * storage, with a new game for each test. The page is stubbed while the clock installs its
 * listener, and that listener is kept so that a test can play the page's return. Save and storage
 * start anew each time, but the server's time lives in a module and has to be cleared after each
 * test.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { poeS, S } from "../../core";
import { monta } from "../../montagem";
import { ArmazemDeTeste } from "../../platform/storage/fixtures/storage";
import { novoJogo } from "../../save";
import { DESAFIOS, desafiosDoDia, diarioEvento, type PassadaDoDia } from "./challenges";
import { hojeReal, instalaRelogioNaPagina, notaHoraServidor, relogioJogo } from "./game-clock";
import { loginLiberado, loginPendente, proximoLogin } from "./login-calendar";

/**
 * Local time, as no zone is given, which matches the local dates of textoData. The day must have
 * one digit, because the 0 before it is fixed.
 */
const as = (hora: string, dia = 5): number => new Date(`2026-11-0${dia}T${hora}:00`).getTime();

let voltaAFrente = (): void => {};

beforeEach(() => {
  vi.useFakeTimers({ now: as("12:00") });
  vi.stubGlobal("localStorage", new ArmazemDeTeste());
  vi.stubGlobal("document", { hidden: false, addEventListener: (_: string, fn: () => void) => (voltaAFrente = fn) });
  instalaRelogioNaPagina();
  vi.stubGlobal("document", undefined);
  monta();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
});
afterEach(() => {
  // The listener reads document.hidden, so a page has to exist again before it is called; it then
  // forgets the server's time, which would otherwise reach the next test.
  vi.stubGlobal("document", { hidden: false });
  voltaAFrente();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

/**
 * Without storage and save there is no remembered maximum, so just the device's clock and the
 * server's time decide.
 */
const aparelho = (hora: string): number => {
  vi.stubGlobal("localStorage", new ArmazemDeTeste());
  poeS(null);
  vi.setSystemTime(as(hora));
  return relogioJogo();
};

it("never runs backwards, nor far ahead of the server", () => {
  expect(relogioJogo()).toBe(as("12:00"));
  vi.setSystemTime(as("12:00", 4));
  expect([relogioJogo(), hojeReal()]).toEqual([as("12:00"), "2026-11-5"]);
  // While the server's time is unknown nothing limits a jump forward, so three days ahead are
  // accepted and remembered.
  vi.setSystemTime(as("12:00", 8));
  expect(hojeReal()).toBe("2026-11-8");

  // A remembered time from the future comes back with the server's.
  vi.setSystemTime(as("12:00"));
  // Text that is no date parses to NaN and changes nothing: the 8th stays.
  notaHoraServidor("nada");
  expect(hojeReal()).toBe("2026-11-8");
  notaHoraServidor(new Date(as("12:00")).toISOString());
  expect([relogioJogo(), S.relogioMax, localStorage.getItem("rq2_relogio_max")]).toEqual([
    as("12:00"),
    as("12:00"),
    String(as("12:00")),
  ]);
  // With the server at 12:00, 13:00 is within the two hours of slack and stands; 15:00 is three
  // hours ahead and falls back to 12:00.
  expect([aparelho("13:00"), aparelho("15:00")]).toEqual([as("13:00"), as("12:00")]);
  // The page slept: what it knew of the server's time is worth nothing.
  vi.stubGlobal("document", { hidden: false });
  voltaAFrente();
  expect(aparelho("15:00")).toBe(as("15:00"));
});

it("counts the calendar of real days", () => {
  expect([loginPendente(), loginLiberado(), proximoLogin()]).toEqual([true, false, 0]);
  // The game was created today, so the finished first mission alone releases the prize.
  S.mis["p1"] = { estado: "feita", obj: [], dia: 1 };
  expect(loginLiberado()).toBe(true);
  S.login = { ultimo: hojeReal(), seq: 6 };
  expect(loginPendente()).toBe(false);
  // One minute past midnight is enough: dates are compared, not hours passed. Yesterday's seq of 6
  // gives index 6, the seventh prize.
  vi.setSystemTime(as("00:01", 6));
  expect([loginPendente(), proximoLogin()]).toEqual([true, 6]);
  S.login = { ultimo: hojeReal(), seq: 7 };
  // After the seventh prize the calendar wraps: 7 % 7 is 0.
  vi.setSystemTime(as("00:01", 7));
  expect(proximoLogin()).toBe(0);
  vi.setSystemTime(as("00:01", 9));
  expect(proximoLogin()).toBe(0);
});

const PASSADA: PassadaDoDia = {
  rt: 0.2,
  foul: false,
  trocasPerf: 0,
  venceu: false,
  local: "pista",
  recorde: false,
  limpa: false,
  venceuFantasma: false,
};

it("asks for two wins in a day only when there are championships", () => {
  S.ato = 1;
  expect(desafiosDoDia(5).ids).toEqual(["trocas3", "dino", "reacao08"]);
  // The day's draw is kept in the save; it has to go before the same day can be drawn for another
  // act.
  delete S.diario;
  S.ato = 2;
  expect(desafiosDoDia(5).ids).toEqual(["trocas3", "vitorias2", "dino"]);
});

it("scores a run on its own day, and pays each challenge once", () => {
  expect([1, 2, 3, 10].map((dia) => desafiosDoDia(dia).ids)).toEqual([
    ["passadas4", "limpa", "trocas3"],
    ["racha1", "limpa", "reacao08"],
    ["reacao15", "recorde", "fantasma"],
    ["reacao08", "limpa", "passadas4"],
  ]);
  const { money } = S;
  diarioEvento("passada", { ...PASSADA, trocasPerf: 2, limpa: true }, 1);
  diarioEvento("dyno", {}, 1);
  expect(desafiosDoDia(1)).toMatchObject({ prog: { passadas4: 1, limpa: 1, trocas3: 2 }, feito: { limpa: true } });
  expect([S.money - money, S.diamantes, S.xp]).toEqual([DESAFIOS["limpa"].premio, 1, 150]);
  // The first run left passadas4 at 1, so the third of these completes it. The clean launch was
  // already paid and adds nothing more.
  for (let i = 0; i < 4; i++) diarioEvento("passada", { ...PASSADA, trocasPerf: 4, limpa: true }, 1);
  // All three: 700 + 600 + 800 and the bonus; the experience also reached the second level.
  expect([S.money - money, S.diamantes, S.xp]).toEqual([2100 + 2000 + 1000, 3 + 3 + 5, 750]);
  S.dia = 2;
  expect(desafiosDoDia()).toMatchObject({ dia: 2, prog: {}, feito: {} });
});
