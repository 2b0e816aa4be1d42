import { part, type Peca, bicoServe, bombaServe, pecasFabricaDiesel } from "../../catalogue";
import type { Build } from "../../core";
import { paraOEstoque, SERIE, setCond, type Unidade } from "../../save";
import { famDiesel } from "../../sim";

interface PecaQueSai {
  cat: string;
  id: string;
}

/**
 * Makes a build suit the fuel of another engine family, and gives what came off, in this order. It books nothing: cars
 * on offer are changed by it too.
 */
export function trocaDeCombustivel(b: Build, fam: string): PecaQueSai[] {
  const pecas = b as unknown as Record<string, string | undefined>;
  const sairam: PecaQueSai[] = [];
  const poe = (cat: string, id: string): void => {
    const antes = pecas[cat];
    if (!antes || antes === id || !part(cat, antes)) return;
    sairam.push({ cat, id: antes });
    pecas[cat] = id;
  };
  const tira = (cat: string, id: string, sai: (peca: Peca) => boolean): void => {
    const peca = part(cat, pecas[cat]) as Peca | undefined;
    if (peca && sai(peca)) poe(cat, id);
  };
  if (famDiesel(fam)) paraDiesel(b, fam, poe, tira);
  else paraGasolina(b, poe, tira);
  return sairam;
}

type Poe = (cat: string, id: string) => void;
type Tira = (cat: string, id: string, sai: (peca: Peca) => boolean) => void;

function paraDiesel(b: Build, fam: string, poe: Poe, tira: Tira): void {
  const fabrica = pecasFabricaDiesel(fam);
  poe("ecu", "none");
  poe("ampIgn", "nao");
  poe("step3", "nao");
  poe("nitro", "nao");
  poe("aqNitro", "nao");
  poe("coletor", "original");
  poe("reserv", "serie");
  poe("alim", fabrica.alim);
  if (!bicoServe(b.bicos)) poe("bicos", fabrica.bicos);
  if (!bombaServe(b.bomba, fam)) poe("bomba", fabrica.bomba);
  poe("ign", fabrica.ign);
  poe("comb", fabrica.comb);
  // An older save may hold nothing there that could be replaced.
  Object.assign(b, { alim: fabrica.alim, ign: fabrica.ign, comb: fabrica.comb });
  delete b.nmPct;
  tira("relGiro", "nao", (peca) => peca.id !== "nao" && !peca.diesel);
  tira("relLambda", "nao", (peca) => !!peca.hall);
  if (fabrica.bomba === "cra_fab") poe("avanco", "serie");
  else poe("modDiesel", "nao");
}

function paraGasolina(b: Build, poe: Poe, tira: Tira): void {
  poe("modDiesel", "nao");
  poe("avanco", "serie");
  poe("aguaMet", "nao");
  if (b.alim === "dz") {
    poe("bicos", "nenhum");
    poe("bomba", "serie");
    Object.assign(b, { alim: "carb", bicos: "nenhum", bomba: "serie" });
  }
  if (b.ign === "nenhuma") b.ign = "cabos";
  if (b.comb === "diesel") b.comb = "gas";
  tira("relGiro", "nao", (peca) => !!peca.diesel);
  tira("internos", "serie", (peca) => !!peca.diesel);
}

/** Makes one of the player's cars suit its new engine; the names of the parts that went to the stock. */
export function acertaDieselNaTroca(car: Unidade, b: Build, fam: string): string[] {
  const nomes: string[] = [];
  for (const { cat, id } of trocaDeCombustivel(b, fam)) {
    paraOEstoque(car, cat, id);
    setCond(car, cat, 100);
    if (!SERIE(cat, id)) nomes.push((part(cat, id) as Peca).nome);
  }
  return nomes;
}
