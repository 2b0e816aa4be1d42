/*
 * Turns what one stretch of driving did to the engine into saved condition, and returns the
 * messages for the player. termoFimPassada takes the running record, saves its temperatures, then
 * books water, oil, bearing and rust wear, and finally restarts the counters. Booking has to come
 * before that restart, which clears the values it reads. The `disse` flags live in the running
 * record, so they outlast a stretch and keep warnings from repeating.
 */
import { linha, S, brl } from "../../core";
import { condDe, setCond, type Unidade } from "../../save";
import { type Sim, ARREF, LIQUIDO } from "../../sim";
import { type TermoRodando, termoRodando } from "./running-heat";
import { setAgua, termoDe } from "./saved-heat";

const gasta = (id: Unidade, cat: string, quanto: number): void => {
  // Zero or negative wear writes nothing, so a car can't gain condition here.
  if (quanto > 0) setCond(id, cat, condDe(id, cat) - quanto);
};

/** Rust still too small for the save, by car: the short stretches of free drive add up. */
const ferrugem = new Map<Unidade, number>();

function enferruja(id: Unidade, pontos: number): void {
  const soma = (ferrugem.get(id) ?? 0) + pontos;
  // Only whole tenths are booked: 0.07 carried plus 0.05 new books 0.1 and carries 0.02. The tiny
  // addend keeps a sum such as 2.9999999 tenths from being floored to 2.
  const inteiros = Math.floor(soma * 10 + 1e-6) / 10;
  ferrugem.set(id, soma - inteiros);
  gasta(id, "bloco", inteiros);
}

function guardaCalor(id: Unidade, r: TermoRodando): void {
  const t = termoDe(id);
  t.a = r.tAgua;
  t.o = r.tOleo;
  t.dia = S.dia;
  // An air-cooled engine has no hose or coolant level to save, so those saved values stay
  // untouched.
  if (r.ar) return;
  t.mang = r.mang;
  setAgua(id, r.nivel);
}

function contaAgua(r: TermoRodando): string | null {
  // Told once per outing; a burst hose takes precedence over boiling.
  if (r.disse.agua || !(r.estourou || r.ferveu)) return null;
  r.disse.agua = true;
  return r.estourou
    ? "A mangueira de borracha estourou: a água foi embora. A de silicone aguenta."
    : "O motor ferveu e jogou água fora: complete o reservatório antes da próxima.";
}

/** A strong engine spills oil through a factory breather. */
function cospeOleo(r: TermoRodando, oficial: boolean): string | null {
  r.vida = Math.max(0, r.vida - ARREF.respiroPerde);
  // The fine stops at the money in hand, so it can't push the balance below zero.
  const multa = oficial ? Math.min(S.money, ARREF.respiroMulta) : 0;
  S.money -= multa;
  // Official runs pass this check, since each spill there is fined again.
  if (r.disse.respiro && !oficial) return null;
  r.disse.respiro = true;
  return oficial
    ? `O motor jogou óleo pelo respiro e sujou a pista: multa de ${brl(ARREF.respiroMulta)}. O reservatório de respiro resolve.`
    : "O motor jogou óleo pelo respiro. O reservatório de respiro segura.";
}

function gastaOleo(id: Unidade, r: TermoRodando, k: number, oficial: boolean): string | null {
  const quente = r.oMax > 120 ? ARREF.vidaQuente : 0;
  const forte = r.kwTrecho > ARREF.forteKw ? ARREF.vidaForte : 0;
  r.vida = Math.max(0, r.vida - k * (ARREF.vida + quente + forte));
  const cospe = r.kwTrecho > ARREF.respiroKw && r.a.respiro !== "catch" && k > 0;
  const texto = cospe ? cospeOleo(r, oficial) : null;
  // Saved after cospeOleo, which lowers `vida` too.
  setCond(id, "oleo", r.vida);
  return texto;
}

function gastaBronzinas(id: Unidade, r: TermoRodando): string | null {
  // Shorter spells stay in the counter: 0.15 s twice is booked as 0.3 s the second time.
  if (!(r.oleoBaixoS > 0.2)) return null;
  const quanto = (r.oleoBaixoS * ARREF.bronzina) / r.prot;
  gasta(id, "internos", quanto);
  gasta(id, "bloco", quanto);
  if (r.disse.pressao) return null;
  r.disse.pressao = true;
  return r.surgeS > 0.2
    ? "A pressão do óleo caiu na largada (o óleo correu para trás do cárter): está gastando as bronzinas. O cárter com defletor segura."
    : "A pressão do óleo ficou baixa em giro alto: está gastando as bronzinas.";
}

/** What was booked doesn't count again at the next stop of the same outing. */
function comecaTrecho(r: TermoRodando): void {
  // Uses the same threshold as gastaBronzinas, so unbooked seconds are kept.
  if (r.oleoBaixoS > 0.2) r.oleoBaixoS = r.surgeS = 0;
  if (r.frio > 1) r.frio = 0;
  // Starts from the present oil temperature, so oil that is still hot counts in the next stretch.
  r.oMax = r.tOleo;
  r.kwTrecho = 0;
}

/** Books heat, water, oil and wear since the last call; what the player should know of it. `k`: share of one run. */
export function termoFimPassada(id: Unidade, s: Sim, k: number, o: { oficial?: boolean } = {}): string[] {
  const r = termoRodando(s);
  if (!r || !S) return [];
  guardaCalor(id, r);
  const textos = [contaAgua(r), gastaOleo(id, r, k, !!o.oficial), gastaBronzinas(id, r)];
  if (r.frio > 1) gasta(id, "internos", Math.min(1, r.frio / 5) * 0.3);
  if (!r.ar) enferruja(id, (linha(LIQUIDO, r.a.liquido)?.gasta ?? 0) * k);
  comecaTrecho(r);
  return textos.filter((texto) => texto !== null);
}
