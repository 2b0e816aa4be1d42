import { buildOf } from "./build-access";
import { pagar } from "../money";
import { salvar } from "../persist";
import { type EixoPneu, EIXOS_PNEU, fatorAr, PNEU } from "../../sim";
import { CARS, pneuSeparado } from "../../catalogue";
import { ganchos, S } from "../../core";
import { refresh, toast } from "../../shell";
import {
  arPneu,
  condDoEixo,
  guardaPsi,
  perdeMais,
  pneuEstourado,
  pneuFurado,
  pneuNovo,
  pneuPerde,
  psiPedido,
  setArPneu,
  sincPsi,
  tapaFuro,
} from "./tyre-pressure";

/** Marks of a blow-out in the car's condition record. */
export const DANO_PARA_LAMA = "danoPL";
export const DANO_RODA = "danoRoda";

/** Sets the pressure now to the one asked for, in all four tyres, for free; returns whether any was set. */
export function calibrarPneu(id: string, quieto?: boolean): boolean {
  if (!PNEU.ligado) return false;
  let algum = false;
  for (const e of EIXOS_PNEU) {
    if (pneuFurado(id, e) || pneuEstourado(id, e)) continue;
    guardaPsi(id, e, psiPedido(id, e) / fatorAr(arPneu(id), e));
    algum = true;
  }
  if (algum && !quieto) {
    salvar();
    ganchos.somUi?.("ok");
  }
  return algum;
}

/** Enough tread left to be worth a patch. */
export const pneuPresta = (id: string, eixo: EixoPneu): boolean =>
  condDoEixo(id, buildOf(id), eixo) >= PNEU.furo.presta;

const remendaveis = (id: string): EixoPneu[] =>
  EIXOS_PNEU.filter((e) => pneuFurado(id, e) && !pneuEstourado(id, e) && pneuPresta(id, e));

export const custoRemendo = (id: string): number => remendaveis(id).length * PNEU.furo.remendo;

export function remendarPneu(id: string): boolean {
  const eixos = remendaveis(id);
  if (!eixos.length || !pagar(custoRemendo(id))) return false;
  for (const e of eixos) tapaFuro(id, e);
  salvar();
  toast("Furo remendado e pneu calibrado.", "ok");
  refresh();
  return true;
}

export function danoPneu(id: string): { paraLama: boolean; roda: boolean } {
  const cond = S?.cond?.[id];
  return { paraLama: cond?.[DANO_PARA_LAMA] === 1, roda: cond?.[DANO_RODA] === 1 };
}

/** What the car service asks for tyres, fender and wheel. */
export function custoDanoPneu(id: string): number {
  const { paraLama, roda } = danoPneu(id);
  const { dano } = PNEU;
  // A free axle has no wear of its own, so nothing else charges its tyre.
  const livre = pneuEstourado(id, "L") && !pneuSeparado(buildOf(id)) ? dano.pneuLivre : 0;
  return (paraLama ? dano.paraLama : 0) + (roda ? dano.roda : 0) + custoRemendo(id) + livre;
}

/** The car service renewed tyres, fender and wheel. */
export function pneuRevisado(id: string): void {
  pneuNovo(id);
  const cond = S.cond[id];
  delete cond[DANO_PARA_LAMA];
  delete cond[DANO_RODA];
}

/** Why the car may not race, or null. */
export function motivoPneu(id: string): string | null {
  if (!PNEU.ligado) return null;
  if (EIXOS_PNEU.some((e) => pneuEstourado(id, e))) {
    return "Pneu estourado: faça a Revisão na Oficina ou monte um pneu novo.";
  }
  const furados = EIXOS_PNEU.filter((e) => pneuFurado(id, e));
  if (!furados.length) return null;
  return furados.every((e) => pneuPresta(id, e))
    ? "Pneu furado: remende na Oficina, em Rodas e pneus."
    : "Pneu furado e gasto demais para remendar: faça a Revisão ou monte um pneu novo.";
}

/** A day passes: the tyres cool down and lose some air. */
export function pneuDia(id: string): void {
  if (!PNEU.ligado || !CARS[id]) return;
  const b = buildOf(id);
  if (b.falta?.includes("pneu")) return;
  setArPneu(id, 0);
  for (const e of EIXOS_PNEU) pneuPerde(id, e, PNEU.perdaDia * perdeMais(condDoEixo(id, b, e)), b);
  sincPsi(id);
}
