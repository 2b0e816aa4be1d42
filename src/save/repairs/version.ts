import { ganchos, type Save } from "../../core";
import { PAINT_NAMES } from "../../catalogue";
import { ehNumero, ehRegistro } from "../../core/kinds";
import { JATOS_INICIAIS } from "../new-save";
import type { ItemEstoque } from "../records";
import { confereSelo } from "../../platform";
import { SAVE_V } from "../../core/loaded-game";

/** What version 3 kept instead of the stock and the conditions: loose parts and wear by car and category. */
interface CamposV3 {
  /** "car:category" → part ids. */
  inv?: Record<string, string[]>;
  /** Car → category → wear, 0 new to 100 worn out. */
  desg?: Record<string, Record<string, number>>;
  /** "car:category:part" → wear. */
  desgInv?: Record<string, number>;
}

const FRENTE_DAS_PECAS = ["internos", "dif", "freio"] as const;

const condicao = (desgaste: unknown): number => 100 - (ehNumero(desgaste) ? desgaste : 0);

function estoqueDoInventario(s: Save, { inv, desgInv }: CamposV3): ItemEstoque[] {
  return Object.entries(inv ?? {}).flatMap(([lugar, ids]) => {
    const [carro, cat] = lugar.split(":");
    const montada = (s.builds[carro] as unknown as Record<string, unknown> | undefined)?.[cat];
    return (Array.isArray(ids) ? ids : [])
      .filter((id) => id !== montada)
      .map((id) => ({ cat, id, cond: condicao(desgInv?.[`${lugar}:${id}`]) }));
  });
}

function daVersao3(s: Save): void {
  const antigo = s as CamposV3;
  s.estoque = estoqueDoInventario(s, antigo);
  s.cond = {};
  for (const [carro, porCategoria] of Object.entries(antigo.desg ?? {})) {
    s.cond[carro] = {};
    for (const [cat, desgaste] of Object.entries(porCategoria ?? {})) s.cond[carro][cat] = condicao(desgaste);
  }
  for (const b of Object.values(s.builds).filter(ehRegistro)) for (const cat of FRENTE_DAS_PECAS) b[cat] ||= "serie";
  for (const t of Object.values(s.tunes ?? {}).filter(ehRegistro)) {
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

/** Checks the seal and brings the record to the present format. Null for a format that this version can't read. */
export function migrar(s: Save | null | undefined): Save | null {
  if (!s) return null;
  confereSelo(s);
  if (s.v === 3) daVersao3(s);
  return s.v === SAVE_V ? s : null;
}
