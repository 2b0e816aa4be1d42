import type { Build } from "../../core";
import { K, type Tela } from "../../platform";
import { wheelSet } from "../../catalogue";
import { fundoLata } from "../wheels/body-underside";
import { arteDe } from "../art-records";
import { corpoCarro } from "./body-sprite";
import { type Batente, medeBatente } from "../measure/bump-stop";

export type { Batente } from "../measure/bump-stop";

/** How far a broken front end drops, scene units, and the lowest art pixel of the nose. */
export interface FrenteArriada {
  desce: number;
  x: number;
  y: number;
}

const batentes = new WeakMap<Tela, Map<string, Batente>>();
const frentes = new WeakMap<Tela, FrenteArriada>();

/**
 * Pitch at which the rear bumper meets the road, with the rear of the body raised by `sobe`. Whoever already has a
 * sprite of the car hands it in: the driver doesn't change the outline.
 */
export function batenteEmpinada(id: string, b: Build, sobe: number, corpo = corpoCarro(id, b)): Batente {
  const meta = arteDe(id, b);
  const roda = wheelSet(id, b)[0];
  if (!corpo || !meta || !roda) return { ang: 35, x: 0, y: 0 };
  const meio = Math.round(sobe * 2) / 2;
  const chave = `${roda.cx}|${roda.cy}|${meio}`;
  let doCorpo = batentes.get(corpo);
  if (!doCorpo) batentes.set(corpo, (doCorpo = new Map()));
  let batente = doCorpo.get(chave);
  if (!batente) {
    const eixo = { x: roda.cx * K, y: roda.cy * K };
    batente = medeBatente(fundoLata(corpo), eixo, (meta.ground - roda.cy + meio) * K);
    doCorpo.set(chave, batente);
  }
  return batente;
}

/** How far the nose can drop on a broken suspension before it lies on the road. */
export function arriaFrente(id: string, b: Build, corpo = corpoCarro(id, b)): FrenteArriada {
  const meta = arteDe(id, b);
  const roda = wheelSet(id, b)[1];
  if (!corpo || !meta || !roda) return { desce: 6, x: 0, y: 0 };
  let frente = frentes.get(corpo);
  if (!frente) {
    const fundo = fundoLata(corpo);
    let x = Math.round(roda.cx * K);
    for (let c = x + 1; c < fundo.length; c++) if (fundo[c] > fundo[x]) x = c;
    const y = fundo[x];
    frente = { desce: Math.max(0, meta.ground - (y + 1) / K - 0.5), x, y };
    frentes.set(corpo, frente);
  }
  return frente;
}
