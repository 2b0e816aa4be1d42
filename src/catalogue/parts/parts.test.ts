/*
 * Pins the part catalogue as data that other code leans on: order, row counts, ids and
 * cross-references. The size check compares the key order of PARTS with the literal list, so
 * adding or moving a part means editing that list too. The other checks walk the rows, probe the
 * lookup `part` with good and bad ids, and compare the shop tabs with the catalogue.
 */
import { describe, expect, it } from "vitest";
import { MOTORES } from "../engine-families";
import { CAT, CAT_NOME, LOJA, NIVEIS, PAINT_NAMES, PARTS, PINTURAS, part, RODAS_VIS } from ".";

/** Category and number of parts, in catalogue order. */
const LITERAIS = `
  bloco 6, cabecote 6, comando 4, alim 9, turbo 35, wg 8, saida 5, wgSaida 2, ic 5, coletorEsc 13, bomba 16, reserv 4,
  bicos 22, comb 5, nitro 4, aqNitro 2, ign 3, ampIgn 5, step3 2, ecu 4, emb 4, cambio 3, caixa 7, pneu 4, internos 11,
  dif 9, tracao 2, tampa 4, correia 3, polias 4, coletor 3, volante 2, barra 3, suspF 3, suspR 5, lata 2, caixaAr 3,
  chassi 5, para 3, kitSeg 4, volanteDir 3, painelInt 3, alivioCab 2, carroceria 3, gaiola 4, fibra 3, freio 3, roda 89,
  engate 2, estepe 2, carretinha 1, peso 3, visual 2, asa 9, spoiler 3, saia 2, farol 5, vidro 2, tomada 3, relTurbo 2,
  relOleo 2, relComb 2, relLambda 3, relGiro 4, modDiesel 4, avanco 3, press 3, radiador 4, ventoinha 3, liquido 4,
  mangueiras 2, bombaAgua 2, oleo 4, bombaOleo 2, carter 3, radOleo 2, respiro 2, aguaMet 3`
  .split(",")
  .map((s) => s.trim());

describe("part catalogue", () => {
  it("keeps the order and size that the junkyard draws from", () => {
    const categorias = Object.keys(PARTS);
    expect(categorias.slice(0, 78).map((c) => `${c} ${PARTS[c].length}`)).toEqual(LITERAIS);
    // These four follow the 78 literal categories, so a new category placed anywhere breaks one of
    // the two slices.
    expect(categorias.slice(78)).toEqual(["gp", "ga", "tinta", "motor"]);
    expect([PARTS.gp.length, PARTS.ga.length, PARTS.tinta.length]).toEqual([50, 10, 18]);
    expect(PARTS.tinta.map((p) => p.id)).toEqual(Object.keys(PAINT_NAMES));
  });

  it("has complete rows with an id of their own and no reference into the void", () => {
    const semFabrica: string[] = [];
    for (const [categoria, pecas] of Object.entries(PARTS)) {
      // A repeated id shrinks the set below the row count. The same id in two categories is fine.
      expect(new Set(pecas.map((p) => p.id)).size, categoria).toBe(pecas.length);
      // Collects categories without a free part, where a car can have nothing from the factory.
      if (pecas.every((p) => p.preco > 0)) semFabrica.push(categoria);
      for (const p of pecas) {
        const onde = `${categoria} ${p.id}`;
        expect(p.nome.trim() && p.ef.trim(), onde).toBeTruthy();
        expect(p.preco >= 0 && p.nv >= 1 && p.nv <= 4, onde).toBe(true);
        // hasOwn keeps an inherited name such as "constructor" from passing as an engine family.
        for (const fam of [...(p.fams ?? []), ...(p.nao ?? [])]) expect(Object.hasOwn(MOTORES, fam), onde).toBe(true);
      }
    }
    expect(semFabrica).toEqual(["carretinha", "press", "oleo", "gp", "ga", "tinta", "motor"]);
    // A twin kit without `coletor`, or with an unknown one, yields undefined here and fails as
    // well.
    for (const t of PARTS.turbo) if (t.tipo === "bi") expect(part("coletorEsc", t.coletor)?.bi, t.id).toBe(true);
    for (const roda of RODAS_VIS) expect(part("roda", roda), roda).toBeDefined();
    for (const cor of PINTURAS) expect(part("tinta", cor), cor).toBeDefined();
  });

  it("finds parts by their own ids only", () => {
    expect(part("gp", "105")?.gic).toBe(105);
    expect(part("gp", "320")).toMatchObject({ preco: 45, nv: 4 });
    // 245 and 310 lie between the valid 105 and 320: the lookup must not settle for a neighbour,
    // nor find names inherited from Object.prototype.
    for (const id of ["245", "310", "620", "constructor", "__proto__", null, undefined]) {
      expect(part("gp", id), String(id)).toBeUndefined();
    }
    for (const categoria of ["constructor", "__proto__", "toString", "nada"]) {
      expect(part(categoria, "serie"), categoria).toBeUndefined();
    }
  });

  it("sells every category in one tab", () => {
    const vendidas = LOJA.flatMap((aba) => aba.cats);
    // A category listed twice, in one tab or in two, makes the set smaller than the list.
    expect(new Set(vendidas).size).toBe(vendidas.length);
    expect(LOJA.find((aba) => aba.id === "visual")?.cats).toEqual(["roda", "visual", "asa", "farol", "vidro", "tinta"]);
    // Lists that no tab sells: the bodywork jobs are done in the workshop, the aero add-ons are out of the game.
    expect(CAT.map(([id]) => id).filter((id) => !vendidas.includes(id))).toEqual([
      ...["caixaAr", "lata", "chassi", "spoiler", "saia", "tomada"],
    ]);
    expect(vendidas.filter((id) => !Object.hasOwn(PARTS, id))).toEqual([]);
    expect(CAT_NOME.press).toBe("Pressurização");
    expect(NIVEIS[7].vagas).toBe(8);
  });
});
