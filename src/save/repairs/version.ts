import { ganchos, type Save } from "../../core";
import { PAINT_NAMES } from "../../catalogue";
import { ehNumero, ehRegistro, type Registro } from "../../core/kinds";
import { JATOS_INICIAIS } from "../new-save";
import type { ItemEstoque } from "../records";
import { leSave } from "../shapes/save-fields";
import { confereSelo } from "../../platform";
import { SAVE_V } from "../../core/loaded-game";

/** What version 3 kept instead of the stock and the conditions: loose parts and wear by car and category. */
interface CamposV3 {
  /** "car:category" → part ids. */
  inv?: unknown;
  /** Car → category → wear, 0 new to 100 worn out. */
  desg?: unknown;
  /** "car:category:part" → wear. */
  desgInv?: unknown;
}

const mapa = (v: unknown): Registro => (ehRegistro(v) ? v : {});

const FRENTE_DAS_PECAS = ["internos", "dif", "freio"] as const;

const condicao = (desgaste: unknown): number => 100 - (ehNumero(desgaste) ? desgaste : 0);

function estoqueDoInventario(s: Save, { inv, desgInv }: CamposV3): ItemEstoque[] {
  return Object.entries(mapa(inv)).flatMap(([lugar, ids]) => {
    const [carro, cat] = lugar.split(":");
    const montada = mapa(mapa(s.builds)[carro])[cat];
    return (Array.isArray(ids) ? ids : [])
      .filter((id) => id !== montada)
      .map((id) => ({ cat, id, cond: condicao(mapa(desgInv)[`${lugar}:${id}`]) }));
  });
}

/** The other fields are read only after this: it takes them as they come. */
function daVersao3(s: Save): void {
  const antigo = s as CamposV3;
  s.estoque = estoqueDoInventario(s, antigo);
  s.cond = {};
  for (const [carro, porCategoria] of Object.entries(mapa(antigo.desg))) {
    s.cond[carro] = {};
    for (const [cat, desgaste] of Object.entries(mapa(porCategoria))) s.cond[carro][cat] = condicao(desgaste);
  }
  for (const b of Object.values(mapa(s.builds)).map(mapa)) for (const cat of FRENTE_DAS_PECAS) b[cat] ||= "serie";
  for (const t of Object.values(mapa(s.tunes)).map(mapa)) {
    t["ar"] ||= 180;
    t["ignGear"] ??= [0, 0, 0, 0, 0];
    t["rampaBoost"] ??= 0;
  }
  s.entregas = [];
  s.gic = JATOS_INICIAIS();
  s.tintas = Object.keys(PAINT_NAMES).filter((tinta) => !Object.hasOwn(ganchos.PINTURAS_EXCL ?? {}, tinta));
  s.carrinho = [];
  s.temp = {};
  if (ehRegistro(s.stats)) s.stats["gastos"] ??= 0;
  s.pedidos = 0;
  delete antigo.inv;
  delete antigo.desg;
  delete antigo.desgInv;
  s.v = SAVE_V;
}

/**
 * Checks the seal and brings the record into the present format, every known field in its shape. Null for a format that
 * this version can't read, and for what is no game.
 */
export function migrar(s: Save | null | undefined): Save | null {
  if (!s) return null;
  confereSelo(s);
  if (!ehNumero(s.v)) s.v = "inv" in s ? 3 : SAVE_V;
  if (s.v !== 3 && s.v !== SAVE_V) return null;
  if (s.v === 3) daVersao3(s);
  return leSave(s);
}
