import type { Save } from "../../core";
import { ehNumero, ehRegistro, ehTexto, type Registro } from "../../core/kinds";
import { JATOS_INICIAIS, STATS_ZERADAS, TINTAS_INICIAIS } from "../new-save";

const MAPAS = ["flags", "camp", "puxada", "vars"] as const;
/** Maps of numbers and maps of records: anything else in them is dropped. */
const MAPAS_DE_NUMEROS = ["temp", "records"] as const;
const MAPAS_DE_REGISTROS = ["builds", "tunes", "cond", "quebrado", "mis"] as const;
/** The same, made by their rooms on first use. */
const NUMEROS_TARDIOS = ["rec402"] as const;
const MAPAS_TARDIOS = ["obras", "cxQuebrado"] as const;
const LISTAS_DE_REGISTROS = ["estoque", "carrinho", "entregas"] as const;
const NUMEROS = ["money", "famaRua", "famaPista", "pedidos"] as const;

/** Readings of a dyno point that an older pull may lack. */
const LEITURAS = ["lam", "adv", "boost", "duty", "ms"] as const;

const so = <T>(v: unknown, serve: (x: unknown) => x is T): T[] => (Array.isArray(v) ? v.filter(serve) : []);

/** The map under a key, made when it is missing, with nothing in it but what serves. */
function mapaSo(campos: Record<string, unknown>, k: string, serve: (x: unknown) => boolean): void {
  const mapa = ehRegistro(campos[k]) ? campos[k] : (campos[k] = {});
  for (const id of Object.keys(mapa)) if (!serve(mapa[id])) delete mapa[id];
}

const ehPonto = (v: unknown): v is Registro => ehRegistro(v) && ehNumero(v["rpm"]) && ehNumero(v["cv"]);

/** Charts and advice take every number of a stored pull as it is. */
function completaPuxadas(puxada: Registro): void {
  for (const chave of Object.keys(puxada)) {
    const pontos = so(puxada[chave], ehPonto);
    for (const p of pontos) for (const k of LEITURAS) if (!ehNumero(p[k])) p[k] = 0;
    if (pontos.length) puxada[chave] = pontos;
    else delete puxada[chave];
  }
}

/**
 * The repairs and the screens count on every container of a new game. One that is missing or of another kind is made
 * anew, so that a single damaged field never costs the player the whole game.
 */
export function completaSave(s: Save): void {
  const campos = s as unknown as Record<string, unknown>;
  for (const k of MAPAS) if (!ehRegistro(campos[k])) campos[k] = {};
  for (const k of [...MAPAS_DE_NUMEROS, ...NUMEROS_TARDIOS.filter((k) => k in s)]) mapaSo(campos, k, ehNumero);
  for (const k of [...MAPAS_DE_REGISTROS, ...MAPAS_TARDIOS.filter((k) => k in s)]) mapaSo(campos, k, ehRegistro);
  for (const k of LISTAS_DE_REGISTROS) campos[k] = so(campos[k], ehRegistro);
  for (const entrega of s.entregas) entrega.itens = so(entrega.itens, ehRegistro) as unknown as typeof entrega.itens;
  for (const k of NUMEROS) if (!ehNumero(campos[k])) campos[k] = 0;

  completaPuxadas(s.puxada as Registro);
  if ("reacoes" in s) campos["reacoes"] = so(campos["reacoes"], ehNumero);

  s.owned = so(s.owned, ehTexto);
  s.tintas = Array.isArray(s.tintas) ? so(s.tintas, ehTexto) : TINTAS_INICIAIS();
  mapaSo(campos, "stats", ehNumero);
  s.stats = { ...STATS_ZERADAS(), ...s.stats };
  const jatos = JATOS_INICIAIS();
  s.gic = { p: so(s.gic?.p, ehNumero), a: so(s.gic?.a, ehNumero) };
  if (!s.gic.p.length) s.gic.p = jatos.p;
  if (!s.gic.a.length) s.gic.a = jatos.a;

  if (!ehRegistro(s.cliente) || !ehRegistro(s.cliente["b"]) || !ehRegistro(s.cliente["t"])) s.cliente = null;
  if (s.bancada !== "cliente" || !s.cliente) s.bancada = "meu";
  if (ehRegistro(s.desm)) s.desm.itens = so(s.desm.itens, ehRegistro) as unknown as typeof s.desm.itens;
  else s.desm = null;
  // An older save without rims gets them from its cars, further down the chain.
  if (!Array.isArray(s.rodas)) delete (s as Partial<Save>).rodas;
}
