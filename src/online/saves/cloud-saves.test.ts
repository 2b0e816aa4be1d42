/*
 * Checks what happens to a game between this device and the cloud: how it is slimmed down and
 * completed again, whether its seal survives, how versions compare and when uploads are sent. The
 * tests of the cloud form work on texts alone, so a trip is `textoDaNuvem` followed by
 * `juntaLocal`. The upload schedule runs on a fake clock with a fake sync.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { type Save, S } from "../../core";
import { monta } from "../../montagem";
import { seloConfere } from "../../platform";
import { ArmazemDeTeste } from "../../platform/storage/fixtures/storage";
import { novoJogo, preparaSave } from "../../save";
import { juntaLocal, leRegistro, textoDaNuvem, conteudo } from "./cloud-form";
import type { Sincronia } from "./sync";
import { AgendaDeEnvio } from "./upload-schedule";
import { cmpVersao } from "./versions";

let armazem: ArmazemDeTeste;
beforeEach(() => {
  armazem = new ArmazemDeTeste();
  // The storage has to be in place before the new game is made, because the tests read that game
  // back from it.
  vi.stubGlobal("localStorage", armazem);
  monta();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
});

const guardado = (): string => armazem.getItem("rq2_save")!;
const lido = (texto: string): Save => leRegistro(texto) as unknown as Save;

const piloto = (nome: string, mais: object) => ({ nome, car: "fernao", et: 7, cons: 0.5, reacao: 0.1, ...mais });

/** A stored game with everything that stays at home. */
function comPeso(): string {
  const temporada = {
    dtc: {
      etapa: 2,
      pontos: { Rui: 3 },
      historico: [],
      pilotos: [piloto("Rui", { b: { paint: "azul" }, t: { gic: 1 } })],
    },
  };
  // Changes the game in memory and returns its text; the stored copy stays as `novoJogo` left it.
  Object.assign(S, { fantasma: { "fernao:pista": { et: 7 } }, puxada: { fernao: [] }, temporada });
  return JSON.stringify(S);
}

it("travels without what only this device needs, and finds it again here", () => {
  const texto = comPeso();
  const leve = textoDaNuvem(texto);
  expect(leRegistro(leve)).toMatchObject({
    leve: 1,
    puxada: {},
    temporadaRes: { dtc: { pilotos: [{ nome: "Rui", paint: "azul" }] } },
  });
  expect(leve).not.toMatch(/fantasma|"gic":1\}/);
  const volta = leRegistro(juntaLocal(leve, texto))!;
  // The driver's build and tune didn't travel. They come back from the local text, because name
  // and car match at the same position.
  expect(volta).toMatchObject({ fantasma: S.fantasma, temporada: S.temporada });
  expect(volta["leve"]).toBeUndefined();
  // Another game in the same profile lends nothing.
  const outro = JSON.stringify({ ...lido(texto), criado: 1 });
  // A different `criado` makes it another game, so there is no ghost, `puxada` is empty and the
  // driver keeps just the paint that travelled with him.
  const semNada = leRegistro(juntaLocal(leve, outro))!;
  expect([semNada["fantasma"], semNada["puxada"]]).toEqual([undefined, {}]);
  expect(semNada["temporada"]).toMatchObject({ dtc: { pilotos: [{ nome: "Rui", paint: "azul" }] } });
});

it("a genuine game stays genuine on its way, a changed one is found out", () => {
  const leve = textoDaNuvem(guardado());
  expect(seloConfere(lido(leve))).toBe(true);
  const volta = juntaLocal(leve, null);
  expect([seloConfere(lido(volta)), preparaSave(lido(volta))!.editado]).toEqual([true, undefined]);
  // The money changes but the seal stays, so the two no longer fit. The trip must not cover that
  // up with a fresh seal.
  const rico = guardado().replace(/"money":\d+/, '"money":999999');
  expect(preparaSave(lido(juntaLocal(textoDaNuvem(rico), null)))!.editado).toBe(true);
});

it("coming and going changes nothing: the same game isn't sent twice", () => {
  const leve = textoDaNuvem(guardado());
  // Compared by content, since the time stamps and seal of the two texts may differ.
  expect(conteudo(textoDaNuvem(juntaLocal(leve, null)))).toBe(conteudo(leve));
  expect(textoDaNuvem("isto não é um jogo")).toBe("isto não é um jogo");
});

it("versions are compared number by number", () => {
  // A leading v and a word at the end don't count, and missing parts are zero. 1.10 beats 1.9.9
  // because 10 is more than 9, and an empty version equals any other here.
  const casos: [string, string, number][] = [
    ["v2.0", "2.0.0", 0],
    ["1.10", "1.9.9", 1],
    ["1.9.9 Beta", "1.10", -1],
    ["", "9", 0],
    ["2.0.0.1", "2", 1],
  ];
  for (const [a, b, certo] of casos) expect(cmpVersao(a, b), `${a} ${b}`).toBe(certo);
});

it("saves close to each other go up once, five minutes after the last upload; leaving the page sends them at once", () => {
  vi.useFakeTimers({ now: 1_000_000 });
  const subir = vi.fn(async () => true);
  const agenda = new AgendaDeEnvio(() => ({ ultimoEnvio: 1_000_000, subir, salvou: () => {} }) as unknown as Sincronia);
  vi.advanceTimersByTime(120_000);
  for (let i = 0; i < 3; i++) {
    agenda.agenda("save", 1);
    vi.advanceTimersByTime(1_000);
  }
  // 120,000 + 3 × 1,000 + 176,999 = 299,999 ms since the last upload, one short of five minutes.
  vi.advanceTimersByTime(176_999);
  expect(subir).toHaveBeenCalledTimes(0);
  vi.advanceTimersByTime(1);
  expect(subir.mock.calls).toEqual([[["save"]]]);
  agenda.agenda("save_2", 1);
  void agenda.descarrega();
  // The second call finds nothing left to send, so the total stays at two uploads.
  void agenda.descarrega();
  expect(subir).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});
