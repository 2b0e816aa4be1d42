import { clamp, ganchos, type Save } from "../../core";
import { CARS, NIVEIS } from "../../catalogue";
import { ehNumero, ehRegistro, ehTexto } from "../../core/kinds";
import type { Piloto } from "../records";

const ATO_MAX = 1000;
const DIA_MAX = 1_000_000;

const inteiro = (v: unknown, min: number, max: number, padrao: number): number =>
  ehNumero(v) ? clamp(Math.round(v), min, max) : padrao;

/** Numbers, driver and car list as every screen expects them, whatever the save came with. */
export function saneiaSave(s: Save): void {
  const ultimoAto = ganchos.ATOS ? ganchos.ATOS.length - 1 : ATO_MAX;
  const ato = inteiro(s.ato, 0, ATO_MAX, 0);
  // A save from a later version keeps its place in the story for when this device catches up.
  if (ato > ultimoAto) s.atoSalvo = Math.max(s.atoSalvo ?? 0, ato);
  s.ato = inteiro(s.ato, 0, ultimoAto, 0);
  s.nivel = inteiro(s.nivel, 1, Math.max(...Object.keys(NIVEIS).map(Number)), 1);
  s.dia = inteiro(s.dia, 1, DIA_MAX, 1);

  if (!ehRegistro(s.piloto)) s.piloto = {} as Piloto;
  if (!ehTexto(s.piloto.nome)) s.piloto.nome = "Piloto";
  if (!ehTexto(s.piloto.apelido)) s.piloto.apelido = "Piloto";
  s.piloto.numero = inteiro(s.piloto.numero, 0, 999, 1);

  s.owned = s.owned.filter((id) => id in CARS);
  if (!(s.cur in CARS)) s.cur = s.owned[0] ?? "fernao";
  if (!s.owned.includes(s.cur)) s.owned.unshift(s.cur);
}
