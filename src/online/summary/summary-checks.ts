import { CORES_PECA } from "../../art";
import type { TamanhoEscolhido } from "../../catalogue";
import { ehNumero, ehRegistro, type Registro } from "../../core/kinds";
import { CORES_MANGUEIRA } from "../../powertrain";

/** A car as it travels to other players: ids, colours and sizes in one flat record. */
export type ResumoBuild = Registro;

/** Part categories that travel. A game that lacks one of them leaves it out. */
export const CATS_RESUMO = (
  "bloco cabecote internos comando alim coletor coletorEsc turbo wg ic bomba bicos comb ign ecu emb cambio dif pneu " +
  "roda suspF suspR para gaiola fibra freio peso visual volante barra tampa polias saida tracao cinto banco extintor " +
  "chave modDiesel avanco aguaMet caixa carroceria ampIgn correia lata relGiro radiador ventoinha liquido mangueiras " +
  "bombaAgua oleo bombaOleo carter radOleo respiro press"
).split(" ");

export const CORES_RESUMO = ["corMangueira", "pressCor", "luvaCor"] as const;
type CampoDeCor = (typeof CORES_RESUMO)[number];

/** Sizes that tyres have: whatever is mixed of them leaves a sidewall over. mm, %, inches, inches. */
const MEDIDAS = { larg: [100, 500], perfil: [20, 100], aro: [10, 20], diam: [21, 40] } as const;

/** A tyre size that exists; what it leaves out comes from the factory. */
export const medOk = (m: unknown): m is TamanhoEscolhido =>
  ehRegistro(m) &&
  Object.entries(MEDIDAS).every(([campo, [min, max]]) => {
    const v = m[campo];
    return v === undefined || v === null || (ehNumero(v) && v >= min && v <= max);
  });

/** Angle of a side exit's tip, or nothing. */
export function pontaDoResumo(v: unknown): "reto" | number | undefined {
  if (v === "reto") return v;
  const graus = typeof v === "string" && /^\d{1,2}$/.test(v) ? Number(v) : v;
  return ehNumero(graus) && graus >= 0 && graus <= 45 ? Math.round(graus) : undefined;
}

export function corDoResumo(campo: CampoDeCor, v: unknown): v is string {
  if (typeof v !== "string" || v.length > 32) return false;
  return campo === "corMangueira" ? (CORES_MANGUEIRA as readonly string[]).includes(v) : Object.hasOwn(CORES_PECA, v);
}
