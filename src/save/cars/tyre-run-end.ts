import { condDe, setCond } from "./condition";
import { CAUSA_ESTOURO, EIXOS_PNEU, PNEU, type Sim } from "../../sim";
import { ehAwd } from "../../catalogue";
import { clamp, ganchos, S, brl } from "../../core";
import {
  desgasteDoEixo,
  guardaPsi,
  marcaPneu,
  perdeMais,
  pneuPerde,
  setArPneu,
  sincPsi,
  temPsiGuardado,
} from "./tyre-pressure";
import { DANO_PARA_LAMA, DANO_RODA } from "./tyre-service";

declare module "../records" {
  interface Estatisticas {
    pneusEstourados?: number;
  }
}

/** Writes the tyres of a run into the save. */
export function guardaPneu(id: string, s: Sim): void {
  const pn = s.pn;
  if (!pn) return;
  setArPneu(id, clamp(pn.ar, 0, 1.7));
  for (const e of EIXOS_PNEU) {
    const p = pn[e];
    if (p.estourado) {
      marcaPneu(id, e, "estourado");
      continue;
    }
    if (p.furado) marcaPneu(id, e, "furado");
    if (p.furado || temPsiGuardado(id, e)) guardaPsi(id, e, p.frio);
  }
  sincPsi(id);
}

/**
 * Books a run into the save and returns the texts to show. `k` is its weight: 1 for a race run, 0 when the tyre blew in
 * the burnout and there was none, the share of the distance in the free drive.
 */
export function pneuFimPassada(id: string, s: Sim, k: number, o: { quieto?: boolean } = {}): string[] {
  const pn = s.pn;
  if (!pn) return [];
  guardaPneu(id, s);
  const textos: string[] = [];
  for (const e of EIXOS_PNEU) {
    const p = pn[e];
    if (p.estourado || p.furado) continue;
    let perda = PNEU.perdaPassada * k * perdeMais(p.cond);
    const mole = p.comp === "slick" || p.comp === "drag_radial";
    const puxa = e === "T" || ehAwd(s.b);
    const { bead } = PNEU;
    if (k > 0 && puxa && mole && !p.bead && p.frio < bead.psi && s.t60 !== null && s.t60 < bead.t60) {
      perda += bead.perda * (1 + (bead.psi - p.frio) / bead.psi);
      if (e === "T" && !o.quieto) {
        textos.push("O aro girou dentro do pneu na largada: perdeu pressão. Roda com beadlock segura o pneu.");
      }
    }
    pneuPerde(id, e, perda, s.b);
    const cat = desgasteDoEixo(s.b, e);
    if (p.murcho > 0.02 && k > 0 && cat) {
      const gasta = ganchos.DESGASTE?.pneu[p.comp] ?? 0.5;
      setCond(id, cat, condDe(id, cat) - gasta * k * PNEU.murcho.gasta * p.murcho);
    }
  }
  textos.push(...contaEstouro(id, s));
  sincPsi(id);
  return textos;
}

/** A blow-out is booked once; with four driven wheels it often takes the tyres of both axles. */
function contaEstouro(id: string, s: Sim): string[] {
  const pn = s.pn!;
  const { estourou } = pn;
  if (!estourou || pn.contado) return [];
  pn.contado = true;
  for (const e of EIXOS_PNEU) {
    const cat = pn[e].estourado ? desgasteDoEixo(s.b, e) : null;
    if (cat) setCond(id, cat, 0);
  }
  const textos = ["Estourou o pneu: precisa de pneu novo (Revisão na Oficina)."];
  const { dano } = PNEU;
  const cond = S.cond[id];
  if (estourou.v * 3.6 >= dano.vel) {
    cond[DANO_PARA_LAMA] = 1;
    textos.push(`O pneu estourado amassou o para-lama: funilaria de ${brl(dano.paraLama)} na Revisão.`);
  }
  if (pn.rodaDano) {
    cond[DANO_RODA] = 1;
    textos.push(`Rodou no aro e estragou a roda: conserto de ${brl(dano.roda)} na Revisão.`);
  }
  if (S.stats) S.stats.pneusEstourados = (S.stats.pneusEstourados ?? 0) + 1;
  return textos;
}

/** Verdict of a run that a blow-out ended; empty without one. */
export function fraseEstouro(s: Sim): string {
  const causa = s.pn?.estourou?.causa;
  return causa ? `Estourou o pneu: ${CAUSA_ESTOURO[causa] ?? CAUSA_ESTOURO.gasto}. A passada não vale tempo.` : "";
}
