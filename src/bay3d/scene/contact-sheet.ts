import { CARS, famDe, mkBuild, MOTORES } from "../../catalogue";
import type { Build } from "../../core";
import { canvasDe, OPACA, type Tela } from "../../platform";
import { pxText } from "../../shell";
import { famArte } from "../engines/family/family-rules";
import { cofreRender } from "./bay-picture";
import { motorCanvas } from "./engine-picture";

// Engines and bays side by side, to be looked at while drawing them. Only development builds carry them.

/** A car with a build, and what is written under its picture. */
export interface Exemplo3 {
  id: string;
  b: Build;
  nome: string;
}

/** Cars that only run at the track show their engine in a tube frame: others come first. */
const carroDa = (fam: string): string => {
  const ids = Object.keys(CARS).filter((id) => !CARS[id].soPista);
  return ids.find((id) => CARS[id].motor === fam) ?? ids.find((id) => CARS[id].swaps.includes(fam)) ?? "fernao";
};

/** A car with an engine of that family, and the given parts. */
export function exemploDe(fam: string, pecas: Partial<Build> = {}): Exemplo3 {
  const id = carroDa(fam);
  const { blocoPadrao, cabecotes, diesel } = MOTORES[fam];
  const alim = diesel ? "dz" : "carb";
  const trocado: Partial<Build> =
    CARS[id].motor === fam
      ? {}
      : { motor: fam, bloco: blocoPadrao, cabecote: cabecotes[0], alim, ign: diesel ? "nenhuma" : "cabos" };
  return { id, b: mkBuild(id, { ...trocado, ...pecas }), nome: fam };
}

export const exemploDoCarro = (id: string, pecas: Partial<Build> = {}): Exemplo3 => {
  const b = mkBuild(id, pecas);
  return { id, b, nome: `${id} ${famDe(id, b)}` };
};

/** Pictures of these examples in rows: the engines alone, or in their bays. */
export function folhaDeMotores3(exemplos: readonly Exemplo3[], noCofre: boolean, colunas = 5): Tela {
  const [w, h] = noCofre ? [300, 222] : [220, 182];
  const [folha, g] = canvasDe(colunas * w, Math.ceil(exemplos.length / colunas) * h, OPACA);
  g.fillStyle = "#4a5060";
  g.fillRect(0, 0, folha.width, folha.height);
  exemplos.forEach(({ id, b, nome }, i) => {
    const [x, y] = [(i % colunas) * w, Math.floor(i / colunas) * h];
    g.drawImage(noCofre ? cofreRender(id, b).c : motorCanvas(id, b), x, y);
    pxText(g, `${nome} ${famArte(id, b) === nome ? id : ""}`, x + 4, y + h - 10, "#f3eee2");
  });
  return folha;
}

/** All engine families with the given parts. */
export const folhaDeFamilias = (pecas: Partial<Build> = {}, noCofre = false): Tela =>
  folhaDeMotores3(
    Object.keys(MOTORES).map((fam) => exemploDe(fam, pecas)),
    noCofre,
  );

/** The bays of some cars, or of all. */
export const folhaDeCofres = (pecas: Partial<Build> = {}, ids = Object.keys(CARS)): Tela =>
  folhaDeMotores3(
    ids.map((id) => exemploDoCarro(id, pecas)),
    true,
    6,
  );
