/*
 * Feeds two blocks through the shared tables, the first of which throws midway, and checks that
 * entries already there win, that new ones join, and that the failure stops neither the second
 * block nor the list of missions. The tables are module state, so they are seeded before the call
 * and compared after it.
 */
import { expect, it, vi } from "vitest";
import { ELENCO } from "../../characters";
import { ganchos, MAN, type Manifesto, poeMAN } from "../../core";
import { CEN_FASE, CENARIOS } from "../../venues";
import { LINHA_EXTRA } from "../missions/main-mission";
import { GANCHOS_HIST } from "./add-block";
import { aplicaGanchosHist } from "./block-hooks";
import type { GanchosDoBloco } from "./content-hooks";

it("adds what other rooms lack, and goes on after a block that fails", () => {
  const erro = vi.spyOn(console, "error").mockReturnValue();
  const fases = [{ id: "f1", nome: "Posto", missao: "a1" }];
  ganchos.FASES = fases;
  ELENCO["zoe"] = { corpo: "forte" };
  const quebrado: GanchosDoBloco = {
    linha: ["m1"],
    // Read in the last step of the merge, so the throw lands in the catch there; `linha` is
    // gathered in a separate loop, and this block's "m1" still counts.
    get regras(): never {
      throw new Error("regras");
    },
  };
  GANCHOS_HIST.push(quebrado, {
    linha: ["m1", "m2"],
    elenco: { zoe: { corpo: "magro" }, caio: { corpo: "medio" } },
    fases: { f1: { missao: "b1" }, f90: { nome: "Lua" }, f91: { missao: "b2" } },
    cenFase: { f1: "lua", f90: "lua" },
    cenarios: { lua: { nome: "Lua cheia" } },
    chars: [{ id: "caio", name: "Caio", role: "", bio: "" }],
  });
  aplicaGanchosHist();

  expect(erro).toHaveBeenCalledExactlyOnceWith("[história] ganchos de um bloco", expect.any(Error));
  expect(LINHA_EXTRA).toEqual(["m1", "m2"]);
  expect([ELENCO["zoe"], ELENCO["caio"]]).toEqual([{ corpo: "forte" }, { corpo: "medio" }]);
  // f1 keeps its own `missao`; f91 matches no phase and has no name, so it is dropped.
  expect(fases).toEqual([
    { id: "f1", nome: "Posto", missao: "a1" },
    { id: "f90", nome: "Lua" },
  ]);
  expect([CEN_FASE["f1"], CEN_FASE["f90"], CENARIOS["lua"].nome]).toEqual(["posto", "lua", "Lua cheia"]);

  // The manifest comes later.
  poeMAN({ chars: [], paints: {} } as unknown as Manifesto);
  ganchos.aplicarExclusivos?.();
  // The second call finds "caio" by id and adds no duplicate.
  ganchos.aplicarExclusivos?.();
  expect(MAN?.chars.map(({ id }) => id)).toEqual(["caio"]);
});
