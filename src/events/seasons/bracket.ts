import { rng, S } from "../../core";
import { difAtual } from "../../save";
import { etNaDistGc } from "./casts";
import { classificacaoGc, pilotoGc, SEM_TEMPO_GC } from "./field";
import { calculaPremiosGc } from "./prizes";
import { EU_GC, type EventoGc, type InscritoGc, type LutaGc, type TemposGc } from "./season-record";
import { defGc } from "./season-tables";

export const RODADAS_GC: Readonly<Record<number, readonly string[]>> = {
  16: ["Oitavas", "Quartas", "Semifinal", "Final"],
  8: ["Quartas", "Semifinal", "Final"],
  4: ["Semifinal", "Final"],
};

/** More passes than a bracket has rounds. */
const PASSOS = 8;

export const tamanhoDaChave = ({ id, seeds }: Pick<EventoGc, "id" | "seeds">): number =>
  seeds?.length ?? defGc(id)?.chave ?? 8;

export const nomeDaRodada = (ev: EventoGc, r = ev.r): string => RODADAS_GC[tamanhoDaChave(ev)]?.[r] ?? "Rodada";

/** Seed positions in bracket order: neighbours meet in the first round, and the best two in the final. */
export function ordemSeedsGc(n: number): number[] {
  let ordem = [1];
  while (ordem.length < n) ordem = ordem.flatMap((s) => [s, 2 * ordem.length + 1 - s]);
  return ordem;
}

const temEu = ({ a, b }: LutaGc): boolean => a === EU_GC || b === EU_GC;
const aberta = ({ v }: LutaGc): boolean => v === null;
const vazia = ({ a, b }: LutaGc): boolean => a === null || b === null;
const outroLado = ({ a, b }: LutaGc, v: InscritoGc | null | undefined): InscritoGc | null => (v === a ? b : a);

/** What a duel reads of its event. */
export type OndeDuelam = Pick<EventoGc, "ano" | "cat" | "indice" | "quali">;

/** The run of a driver in a duel as one number, the lower the better. */
function corre(ev: OndeDuelam, k: InscritoGc, r: () => number): number {
  const D = difAtual();
  if (r() < 0.035) return 99 + r();
  const p = pilotoGc(ev, k);
  if (!p) return 99;
  const q = ev.quali.find((t) => t.k === k)?.et || etNaDistGc(ev.cat, p);
  const et = q * (1 + (r() - 0.35) * p.cons * D.cons);
  if (ev.indice !== null && et < ev.indice) return 50 + et;
  const reacao = p.rt + D.rt + (r() - 0.5) * 0.06;
  return reacao + et + (r() < 0.03 ? 2 : 0);
}

/** The winner of a duel without the player; an empty place loses to anybody. */
export function lutaIAGc(
  ev: OndeDuelam,
  a: InscritoGc | null,
  b: InscritoGc | null,
  r: () => number,
): InscritoGc | null {
  if (a === null || b === null) return a ?? b;
  const deA = corre(ev, a, r);
  return deA <= corre(ev, b, r) ? a : b;
}

/** Decides a heat that the player isn't in. */
function decide(ev: EventoGc, l: LutaGc, r: () => number): void {
  if (l.a === null && l.b === null) delete l.v;
  else l.v = lutaIAGc(ev, l.a, l.b, r);
}

function sobem({ rod, r }: EventoGc): void {
  rod![r].forEach(({ v = null }, i) => {
    rod![r + 1][i >> 1][i % 2 ? "b" : "a"] = v;
  });
}

/** Settles everything that doesn't need the player, round by round. */
export function avancaGc(ev: EventoGc): void {
  const r = rng(S.dia * 7 + ev.r * 13 + ev.ano * 3 + ev.cat.length);
  for (let passo = 0; passo < PASSOS && ev.fase === "chave" && ev.rod; passo++) {
    const rodada = ev.rod[ev.r];
    for (const l of rodada) if (aberta(l) && !temEu(l)) decide(ev, l, r);
    for (const l of rodada) if (aberta(l) && vazia(l)) l.v = l.a ?? l.b;
    if (rodada.some(aberta)) return;
    if (ev.r === ev.rod.length - 1) fecharResultadoGc(ev);
    else {
      sobem(ev);
      ev.r++;
    }
  }
}

/** The player's pending heat, and who stands across. */
export function proximaLutaGc(ev: EventoGc): { luta: LutaGc; op: InscritoGc } | null {
  if (ev.fase !== "chave" || ev.eliminado) return null;
  const luta = ev.rod?.[ev.r].find((l) => aberta(l) && temEu(l));
  const op = luta && outroLado(luta, EU_GC);
  return luta && op != null ? { luta, op } : null;
}

/** Runs the rest of the bracket without the player. */
export function simulaRestoGc(ev: EventoGc): void {
  const r = rng(S.dia * 5 + ev.r * 3 + 11);
  for (let passo = 0; passo < PASSOS && !ev.resultado && ev.rod; passo++) {
    for (const l of ev.rod[ev.r]) {
      if (!aberta(l)) continue;
      if (temEu(l)) l.v = outroLado(l, EU_GC);
      else decide(ev, l, r);
    }
    avancaGc(ev);
  }
}

/** Books the player's heat and plays on as far as that goes. */
export function registraLutaGc(ev: EventoGc, venceu: boolean, obs?: string, tempos?: TemposGc): void {
  ev.emCurso = null;
  const proxima = proximaLutaGc(ev);
  if (!proxima) return;
  const { luta, op } = proxima;
  luta.v = venceu ? EU_GC : op;
  if (obs) luta.obs = obs;
  if (tempos) luta.eu = tempos;
  if (!venceu) ev.eliminado = true;
  avancaGc(ev);
  if (ev.eliminado && !ev.resultado) simulaRestoGc(ev);
}

/** Draws the bracket from the qualifying. */
export function montaChaveGc(ev: EventoGc): void {
  const n = defGc(ev.id)?.chave ?? 8;
  const tabela = classificacaoGc(ev);
  ev.ordemQuali = tabela.map(({ k }) => k);
  const passam = tabela.filter(({ et, eu }) => eu || et < SEM_TEMPO_GC).slice(0, n);
  const seeds = Array.from({ length: n }, (_, i) => passam[i]?.k ?? null);
  ev.seeds = seeds;
  const ordem = ordemSeedsGc(n).map((s) => seeds[s - 1]);
  const luta = (a: InscritoGc | null, b: InscritoGc | null): LutaGc => ({ a, b, v: null });
  ev.rod = [Array.from({ length: n / 2 }, (_, i) => luta(ordem[2 * i], ordem[2 * i + 1]))];
  for (let m = n / 4; m >= 1; m /= 2) ev.rod.push(Array.from({ length: m }, () => luta(null, null)));
  ev.r = 0;
  ev.fase = "chave";
  ev.eliminado = !seeds.includes(EU_GC);
  avancaGc(ev);
}

/** Who lost in a round, the better qualified first. */
function caidos(ev: EventoGc, rodada: readonly LutaGc[]): (InscritoGc | null)[] {
  const lugar = (k: InscritoGc | null): number => {
    const i = k === null ? -1 : ev.ordemQuali!.indexOf(k);
    return i < 0 ? 99 : i;
  };
  return rodada.map((l) => outroLado(l, l.v)).sort((x, y) => lugar(x) - lugar(y));
}

/** Puts everybody in the final order, and works the prizes out. */
export function fecharResultadoGc(ev: EventoGc): void {
  const rod = ev.rod!;
  const campeao = rod.at(-1)![0].v ?? null;
  const naChave = [campeao, ...[...rod].reverse().flatMap((rodada) => caidos(ev, rodada))].filter((k) => k !== null);
  ev.resultado = [...new Set([...naChave, ...ev.ordemQuali!])];
  ev.fase = "fim";
  ev.premios = calculaPremiosGc(ev);
}
