/*
 * Follows a pull through the whole chain on the installed catalogue and simulation: a sweep is
 * made, stored, turned into advice and a next step, and described in the notes. The save `S` is
 * shared by everything under test and made new before each case, while cars are built apart from
 * it and handed over. Many expected figures are exact results of the simulation, so a change in
 * the catalogue or the engine model moves them.
 */
import { beforeAll, beforeEach, describe, expect, it } from "vitest";
import { CARS, CAT, instalaCatalogo, mkBuild, PARTS } from "../../catalogue";
import { type Build, ganchos, poeS, S, type Tune } from "../../core";
import { puxadaConfere, type CarroDaBancada, type Encomenda, saveNovo } from "../../save";
import { instalaMecanica } from "../../powertrain";
import { defaultTune, dynoSweep, engineSpec, efRoda, mapaBase, perdaRoda } from "../../sim";
import { aplicaPeca } from "../../workshop";
import { conselhosDaPuxada } from "./advice";
import { buscaGicleur } from "../tutor/setup-searches";
import { servicoAprovado } from "./bench-job";
import { gicleurQueFalta, proximoPasso } from "./next-step";
import { notaClimaPuxada, notaMedicao } from "./pull-notes";
import { picoCv, type Puxada } from "./pull-points";
import { esquecePuxadas, guardaPuxada, puxadasAnteriores } from "./stored-pulls";

beforeAll(() => {
  instalaCatalogo();
  instalaMecanica();
});
// Stored pulls, owned jets and the customer's job all live in the save, so a new one keeps a case
// from seeing what another left. The hooks in `ganchos` aren't part of it.
beforeEach(() => {
  poeS(saveNovo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} }));
});

/**
 * The build comes first because the default tune is worked out from it; the overrides in `t` are
 * laid over that tune last.
 */
const carro = (id: string, b: Partial<Build> = {}, t: Partial<Tune> = {}): CarroDaBancada => {
  const build = mkBuild(id, b);
  return { id, b: build, t: { ...defaultTune(id, build), ...t }, cliente: false };
};
const puxa = ({ id, b, t }: CarroDaBancada): Puxada => dynoSweep(id, b, t);
/**
 * Points may be handed in to judge altered readings against the same car and tune.
 */
const conselhos = (c: CarroDaBancada, pts = puxa(c)) => conselhosDaPuxada({ E: engineSpec(c.id, c.b), pts, carro: c });

describe("stored pulls", () => {
  it("a stock car: what is kept, and of how many", () => {
    const c = carro("fernao");
    const pts = puxa(c);
    const ef = efRoda(c.id, c.b);
    // The sweep has a point each 100 rpm from 1500 to 6800, hence 54. The engine's 68.6 cv times
    // 0.87 is 59.7, rounded to 60 at the wheel.
    expect([pts.length, Math.round(picoCv(pts).cv * ef), perdaRoda(ef)]).toEqual([54, 60, 13]);
    expect(guardaPuxada(c, pts)).toEqual({ chave: "fernao", antes: null, cena: false });
    // Every second of 54 points makes 27 and every third makes 18; the last point falls on neither
    // step and is added, which gives 28 and 19.
    expect([S.puxada["fernao"].length, puxadasAnteriores()[0].pts.length]).toEqual([28, 19]);
    expect(S.puxada["fernao"].at(-1)?.rpm).toBe(6800);
    expect(puxadaConfere(c.id, c.b, c.t, S.puxada["fernao"])).toBe(true);
    expect(S.lastDyno).toEqual({ cv: 69, limpo: true });

    // `antes` is the peak of the pull stored just before, so the answers lag one behind: the stock
    // 68.6 first, then 60 and 70. The history holds three curves, which pushes the stock one out.
    const cvs = [60, 70, 80].map((cv) => {
      const antes = guardaPuxada(c, pts.map((p) => ({ ...p, cv })) as Puxada).antes;
      return antes;
    });
    expect(cvs).toEqual([68.6, 60, 70]);
    expect(puxadasAnteriores().map((h) => h.pts[0].cv)).toEqual([80, 70, 60]);
  });

  it("the last point stays, wherever the limiter is", () => {
    // A limiter at 6050 ends the sweep at 6000, the 46th point. Every second point misses it and
    // it is added, 23 + 1 = 24; every third lands on it, so it must not appear twice.
    const c = carro("fernao", {}, { limiter: 6050 });
    guardaPuxada(c, puxa(c));
    expect(S.puxada["fernao"].length).toBe(24);
    expect(
      puxadasAnteriores()[0]
        .pts.map((p) => p.rpm)
        .slice(-2),
    ).toEqual([5700, 6000]);
  });

  it("a customer's car: approved by what was pulled, by the roller as well, until it is set anew", () => {
    // The customer's job and the car on the bench share the same `b` and `t` objects, so the
    // change of jet further down reaches both.
    const { b, t } = carro("fernao");
    const alvo = { cv: 60, limpo: true };
    S.cliente = { key: "c1", nome: "Zuleco", car: "fernao", b, t, alvo, premio: 500, ok: false } as Encomenda;
    S.bancada = "cliente";
    const c = { id: "fernao", b, t, cliente: true };
    const pts = puxa(c);
    guardaPuxada(c, pts);
    expect([S.cliente.ok, servicoAprovado(S.cliente)]).toEqual([true, true]);
    // A customer's pull is kept under the key of the job, not of the car, so it can't mix with the
    // player's own car of the same model.
    expect(Object.keys(S.puxada)).toEqual(["cliente:c1"]);

    // The roller's points are its own.
    guardaPuxada(c, Object.assign(pts.slice(7, 40), { clima: pts.clima, manual: { g: 4, n: 1 } }));
    // This pull has only 33 points, from 2200 to 5400 rpm, and replaced the full sweep in the
    // store; the approval holds with these as well.
    expect(servicoAprovado(S.cliente)).toBe(true);
    // Approval goes with the tune that was pulled: changing the jet ends it at once, without
    // another pull.
    t.gic = 135;
    expect(servicoAprovado(S.cliente)).toBe(false);
    // No pull of this car comes near 300 cv, so storing one has to take back the `ok` given
    // earlier.
    S.cliente.alvo.cv = 300;
    guardaPuxada(c, pts);
    expect([S.cliente.ok, servicoAprovado(S.cliente)]).toEqual([false, false]);

    // The same job may come again: nothing of this car is left.
    S.dinoLog = { "cliente:c1": [], fernao: [] };
    // Only the entry of this key may go: the log of the other car is still there afterwards.
    esquecePuxadas("cliente:c1");
    expect([S.puxada, S.puxHist, S.puxadaInfo, S.dinoLog]).toEqual([{}, {}, {}, { fernao: [] }]);
  });

  it("losses follow the driveline", () => {
    // Four decimals keep floating-point dust out of the exact comparisons.
    const ef = (id: string, b: Partial<Build> = {}) => Number(efRoda(id, mkBuild(id, b)).toFixed(4));
    expect([ef("fernao"), ef("fusca"), ef("imperial_cupe")]).toEqual([0.87, 0.86, 0.83]);
    // A racing gearbox and slick tyres leave the loss as it was; the conversion to four-wheel
    // drive and the automatic gearbox below raise it.
    expect(ef("fernao", { cambio: "competicao", pneu: "slick" })).toBe(0.87);
    expect(ef("fernao", { tracao: "awd" })).toBe(0.81);
    expect(ef("imperial_cupe", { caixa: "auto6" })).toBeLessThan(0.81);
  });
});

describe("what the report says", () => {
  // Cuts each text at its first full stop or colon, so that only the headline is compared and the
  // wording after it may change.
  const chips = (c: CarroDaBancada) => conselhos(c).map(({ chip, txt }) => `${chip}: ${txt.split(/[.:]/)[0]}`);

  it("a car in tune is told that parts come next, a customer's isn't", () => {
    const c = carro("fernao");
    expect(chips(c)).toEqual(["Ok: Curva limpa", "Próximo ganho: O acerto está no lugar"]);
    expect(chips({ ...c, cliente: true })).toEqual(["Ok: Curva limpa"]);
    expect(proximoPasso(c)).toBeNull();
  });

  it("names the fault, and the change that mends it", () => {
    const magro = carro("fernao", {}, { gic: 115 });
    expect(chips(magro)[0]).toMatch(/^Perigo: Mistura pobre de \d+ a 6800/);
    expect(proximoPasso(magro)?.txt).toBe("Troque o gicleur principal 115 pelo 130.");
    // The same car is mended in place with the jet just advised, which proves that the advice
    // leads to a clean curve.
    magro.t.gic = 130;
    expect(chips(magro)[0]).toBe("Ok: Curva limpa");

    const adiantado = carro("fernao", {}, { ponto: 22 });
    expect(chips(adiantado)[0]).toMatch(/^Perigo: Detonação/);
    expect(proximoPasso(adiantado)?.txt).toBe("Ponto inicial: de 22° para 10° a 15°.");

    // With 115 and 135 in the box, the step names 135 where it named 130 before: it goes by the
    // jets at hand. The tune is copied here, so `magro` keeps its mended jet.
    S.gic.p = [115, 135];
    expect(proximoPasso({ ...magro, t: { ...magro.t, gic: 115 } })?.txt).toMatch(/pelo 135\.$/);
    // A turbo a little lean: richer costs power, and the report says what for.
    const turbo = carro("fernao", { turbo: "t47", wg: "m05", coletorEsc: "turbo_ferro", alim: "carb2" }, { gic: 150 });
    S.gic.p = [150];
    expect(proximoPasso(turbo)?.efeito.join(" ")).toMatch(/^Protege o motor: .* Custa ≈ \d+ cv\.$/);
    // `gicleurQueFalta` takes no car, so the turbo has to be the current one in the save before it
    // can be asked for the missing jet.
    S.cur = "fernao";
    Object.assign(S.builds, { fernao: turbo.b });
    Object.assign(S.tunes, { fernao: turbo.t });
    expect(proximoPasso(turbo)?.txt).toContain(`pelo ${gicleurQueFalta()}: ele se compra`);
    // With this hook answering false the advice gives directions without figures: "aos poucos"
    // instead of a range in degrees.
    ganchos.zeDaNumero = () => false;
    expect(proximoPasso(adiantado)?.txt).toBe("Atrase o ponto aos poucos e puxe de novo.");
    expect(proximoPasso(adiantado)?.efeito[0]).toBe("Protege o motor: assim ele não detona.");
    const atrasado = proximoPasso(carro("fernao", {}, { ponto: 3 }));
    expect(atrasado?.txt).toBe("Adiante o ponto aos poucos e puxe de novo.");
    expect(atrasado?.efeito).toEqual([expect.stringMatching(/^Rende ≈ \d+ cv\.$/)]);
    // Making the save new doesn't reset the hooks, so this one has to be taken out or later cases
    // would get advice without figures.
    delete ganchos.zeDaNumero;
  });

  it("a peak just outside the green band is explained, not corrected", () => {
    const c = carro("fernao", { turbo: "t47", wg: "m05", coletorEsc: "turbo_ferro", alim: "carb2", bomba: "eletrica" });
    // The whole curve gets one lambda, while knock, timing and power stay as simulated. The sweep
    // runs at each call, so it uses the jet and timing set on `c.t` below.
    const naCurva = (lam: number) => puxa(c).map((p) => ({ ...p, lam })) as Puxada;
    const { melhor } = buscaGicleur(c.id, c.b, c.t);
    Object.assign(c.t, { gic: melhor, ponto: 6 });
    const diz = (lam: number): boolean => conselhos(c, naCurva(lam)).some(({ txt }) => txt.startsWith("Lambda 0,84"));
    expect([diz(0.84), diz(0.8)]).toEqual([true, false]);
  });

  it("a pump that falls short is named instead of the map, a diesel by its exhaust, nitromethane not as too rich", () => {
    const forte = { alim: "inj", ecu: "m2", turbo: "t67", wg: "m14", ic: "front", bicos: "b120", comb: "etanol" };
    const txt = conselhos(carro("fernao", { ...forte, bomba: "serie", internos: "forj4" }))[0].txt;
    expect(txt).toMatch(/^A bomba de combustível não dá conta a partir de \d+ rpm: .* no etanol\): troque/);
    expect(proximoPasso(carro("fernao", { ...forte, bomba: "serie" }))?.txt).toMatch(
      /^Bomba de combustível: troque por /,
    );
    // The same engine with smaller injectors and another pump: now the injectors are the step
    // named first.
    const semBico = carro("fernao", { ...forte, bomba: "mec", bicos: "b36" });
    expect(proximoPasso(semBico)?.txt).toMatch(/^Bicos injetores: troque por /);
    const diesel = Object.keys(CARS).filter((id) => engineSpec(id, mkBuild(id)).diesel);
    // Without this the loop below would pass on an empty list and prove nothing.
    expect(diesel.length).toBeGreaterThan(2);
    for (const id of diesel)
      for (const { txt: t } of conselhos(carro(id))) expect(t).toMatch(/escape|fumaça|débito|parafuso|peças/i);
    const nitro = carro("flecha");
    const naMistura = puxa(nitro).map((p) => ({ ...p, lam: 0.56 })) as Puxada;
    expect(conselhos(nitro, naMistura).map(({ chip }) => chip)).not.toContain("Atenção");
  });

  it("a map lean at one end and rich at the other is made anew, once", () => {
    const c = carro("fernao", { alim: "inj", ecu: "m1", bicos: "b24" });
    // Three low cells go down by 25 and the others up by 30, so no single shift of the whole map
    // could mend both ends.
    c.t.injRpm = c.t.injRpm.map((v, i) => v + (i < 3 ? -25 : 30));
    const passo = proximoPasso(c);
    expect(passo?.txt).toBe("No Módulo, em MAPA BASE, aperte GERAR MAPA BASE.");
    expect(passo?.efeito[0]).toBe("Protege o motor: mistura pobre fura pistão.");
    // Does what the step asked for; asking for it again afterwards would send the player round in
    // circles.
    mapaBase(c.id, c.b, c.t);
    expect(proximoPasso(c)?.txt).not.toMatch(/MAPA BASE/);
  });

  it("no part is sold that the next step replaces, and what knocks at every timing gets a softer spring", () => {
    // Buys whatever part the next step names, fits it and asks again, until the step is no
    // purchase. The list shows the order of buying, and a category in it twice would mean a part
    // sold only to be replaced.
    const compra = (c: CarroDaBancada): string[] => {
      const [, onde, nome] = /^(.+): troque por (.+)\.$/.exec(proximoPasso(c)?.txt ?? "") ?? [];
      const [cat] = CAT.find((q) => q[1] === onde) ?? [];
      // Advice that isn't a purchase doesn't match the pattern, so no category is found and the
      // chain ends here.
      if (!cat) return [];
      aplicaPeca(c.id, c.b, c.t, cat, PARTS[cat].find((p) => p.nome === nome)!.id, { simula: true });
      return [cat, ...compra(c)];
    };
    const turbo = { coletorEsc: "turbo_ferro", turbo: "t58" };
    expect(compra(carro("marola_perua", { ...turbo, alim: "inj", ecu: "m1", bicos: "b24" }))).toEqual([
      "bicos",
      "bomba",
    ]);
    expect(compra(carro("carijo", { ...turbo, turbo: "t47", wg: "m20", bomba: "alta" }))).toEqual(["wg"]);
  });

  it("the notes tell how and in which air", () => {
    const c = carro("fernao");
    const pts = puxa(c);
    const v = { pts, ef: 0.87, carro: c };
    expect(notaMedicao(v)).toMatch(/\(tração dianteira: ≈ 13% de perda até o motor\)\.$/);
    // Skipping ten points of 100 rpm moves the start from 1500 to 2500 rpm, the figure the note
    // has to show.
    const aMao = Object.assign(pts.slice(10), { manual: { g: 3, n: 1 } });
    expect(notaMedicao({ ...v, pts: aMao })).toMatch(/^Puxada manual em 3ª, pé no fundo, de 2\.500 a 6\.800 rpm/);
    expect(notaClimaPuxada(pts)).toMatch(/1\.013 hPa\)\.$/);
    // Hot air at low pressure makes less power than the standard day, so the note has to carry a
    // loss, written with a true minus sign.
    const quente = dynoSweep("fernao", c.b, c.t, { temp: 34, umid: 60, pressao: 1005 });
    expect(notaClimaPuxada(quente)).toMatch(/: hoje o motor faz ≈ −\d,\d% na pista\.$/);
    // Spreading copies the points but not the `clima` set on the array, so the air counts as
    // unknown.
    expect(notaClimaPuxada([...pts])).toBe("");
  });
});
