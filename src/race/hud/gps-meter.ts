import { MSG_201, acimaDe201 } from "../entry/power-rules";
import { OPC } from "../../platform";
import { ganchos, type Race, S } from "../../core";
import { toast } from "../../shell";
import { LEN, LEN402, SIXTY, type Sim } from "../../sim";
import type { MarcaLivre, Marcas, Medicao } from "../free-drive/free-drive-record";
import { pop } from "./messages";

/** Where the speed of each distance mark is kept. */
export const VEL_MARCA = { t60: "v60", t201: "v201", t402: "v402" } as const;

export const LIVRE_MARCAS: readonly (readonly [keyof typeof VEL_MARCA, number])[] = [
  ["t60", SIXTY],
  ["t201", LEN],
  ["t402", LEN402],
];

/** The launch ends when the driver brakes after this many m, and after so many s. */
const FREOU = 0.5;
const DURA = 60;

const emMilhas = (): boolean => OPC.unidade === "mph";

/** Speed of the speed mark, m/s. */
const velMarca = (): number => (emMilhas() ? 60 / 2.23694 : 100 / 3.6);

export const ROT_MARCA: Readonly<Record<MarcaLivre, () => string>> = {
  t100: () => (emMilhas() ? "0-60" : "0-100"),
  t60: () => "60 PES",
  t201: () => "201 M",
  t402: () => "402 M",
};

export const medicaoNova = (x0: number): Medicao => ({
  x0,
  t0: null,
  d: 0,
  t: 0,
  v: 0,
  vmax: 0,
  fim: false,
  freou: false,
  sem201: false,
});

/** Where between two samples a value was reached, 0..1. */
const fracao = (alvo: number, antes: number, agora: number): number =>
  Math.min(1, Math.max(0, (alvo - antes) / Math.max(1e-9, agora - antes)));

function avisaForte(R: Race, m: Medicao): void {
  m.sem201 = true;
  const L = R.livre!;
  if (!L.aviso201) {
    L.aviso201 = true;
    toast(MSG_201, "al");
  }
  pop("201 M: SÓ ATÉ 3.500 CV", "#ff7b70");
}

function contaMissao(k: MarcaLivre, v: number): void {
  try {
    ganchos.progresso?.("livre", { k, v, car: S.cur });
  } catch (e) {
    console.warn("missão do modo livre", e);
  }
}

/** Keeps a time that beats the outing's best, with its speed; true when it beat an earlier one. */
function guardaMelhor(melhor: Marcas, m: Medicao, k: MarcaLivre, v: number): boolean {
  const antes = melhor[k];
  if (antes !== undefined && v >= antes) return false;
  melhor[k] = v;
  if (k !== "t100") melhor[VEL_MARCA[k]] = m[VEL_MARCA[k]];
  return antes !== undefined;
}

/** A mark was reached. */
export function marcaLivre(R: Race, k: MarcaLivre, v: number): void {
  const L = R.livre;
  const m = L?.med;
  if (!L || !m) return;
  if (k === "t201" && acimaDe201(S.cur)) {
    avisaForte(R, m);
    return;
  }
  contaMissao(k, v);
  const bateu = guardaMelhor(L.melhor, m, k, v);
  if (k === "t60") L.saidas++;
  pop(`${ROT_MARCA[k]()} ${v.toFixed(3)}${bateu ? " MELHOR!" : ""}`, bateu ? "#43f08a" : "#ffd27a");
}

/** The clock starts with the step in which the car first moves. */
function comecou(m: Medicao, s: Sim, d: number, dt: number): boolean {
  if (m.t0 !== null) return true;
  if (s.v < 0.05 && d < 0.002) return false;
  m.t0 = s.time - dt;
  return true;
}

/** Times one moving step; marks are placed between two samples. */
export function medeLivre(R: Race, s: Sim, dt: number, freando: boolean): void {
  const m = R.livre?.med;
  if (!m || m.fim) return;
  if (s.gear < 0) {
    if (m.t0 === null) m.x0 = s.x;
    return;
  }
  const d = s.x - m.x0;
  if (!comecou(m, s, d, dt)) return;
  const t = s.time - m.t0!;
  for (const [k, dist] of LIVRE_MARCAS) {
    if (m[k] !== undefined || d < dist) continue;
    const f = fracao(dist, m.d, d);
    m[k] = m.t + (t - m.t) * f;
    m[VEL_MARCA[k]] = m.v + (s.v - m.v) * f;
    marcaLivre(R, k, m[k]);
  }
  const alvo = velMarca();
  if (m.t100 === undefined && s.v >= alvo) {
    m.t100 = m.t + (t - m.t) * fracao(alvo, m.v, s.v);
    marcaLivre(R, "t100", m.t100);
  }
  Object.assign(m, { d, t, v: s.v, vmax: Math.max(m.vmax, s.v) });
  m.freou = freando && d > FREOU;
  m.fim = m.freou || (m.t402 !== undefined && m.t100 !== undefined) || t > DURA;
}
