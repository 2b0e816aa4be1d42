/*
 * Decides whether an objective is met. cumpre picks the entry of TESTES by the objective's kind
 * and passes it the objective, the event and the mission. Some entries need an event of the right
 * kind, others look at the saved game alone, so what the player already has can count at the next
 * event. Class codes are compared in a normalised form, and jobs are counted from a base kept in
 * the mission's own record.
 */
import { categoriaDe, type Missao, type ObjetivoMissao, type TipoObjetivo } from "../../rules";
import { buildOf, temModelo, tuneOf, unidadesDe } from "../../save";
import { CARS, famDe } from "../../catalogue";
import { ganchos, modeloDe, S } from "../../core";
import { faltaNoCarro, pecasDe } from "../../workshop";
import type { EventoDeProgresso } from "./progress-events";

/**
 * Merges two optional fields into the record type of the save; it has no effect at run time.
 */
declare module "../../save/records" {
  interface EstadoMissao {
    /** 1 once the bonus was given. */
    extra?: number;
    /** Jobs delivered when a mission that counts them began. */
    servBase?: number;
  }
}

type Teste<T extends TipoObjetivo> = (o: ObjetivoMissao<T>, ev: EventoDeProgresso, m: Missao) => boolean;

/**
 * Without a wanted model anything passes; a null unit falls back to the car in use.
 */
const ehModelo = (car: string | undefined, unidade: string | null): boolean =>
  !car || modeloDe(unidade ?? S.cur) === car;

/** "DT-B" and "dtb" name the same class. */
export const codigoDeClasse = (classe: string): string => classe.toLowerCase().replace(/[^a-z0-9]/g, "");

export const mesmaClasse = (cats: readonly string[], classe: string): boolean =>
  cats.some((cat) => codigoDeClasse(cat) === codigoDeClasse(classe));

/** Jobs delivered since the mission began. */
export function servicosDaMissao({ id }: Missao): number {
  const estado = S.mis[id];
  if (!estado) return 0;
  // The first call fixes the base, and ??= keeps it from then on, even when it is 0. With 12 jobs
  // delivered at that call the count is 0; at 15 it is 3.
  estado.servBase ??= S.stats.encomendas;
  return Math.max(0, S.stats.encomendas - estado.servBase);
}

const inteiro = (unidade: string): boolean => !faltaNoCarro(unidade).length;

/** The class of a car as it stands. */
export const classeDoCarro = (unidade: string): string | undefined =>
  categoriaDe(unidade, buildOf(unidade), tuneOf(unidade))?.cod;

/** Whether an event meets an objective. Those that look at the game alone are met by any event. */
const TESTES: { readonly [T in TipoObjetivo]: Teste<T> } = {
  // A client's car never counts. Without cv the minimum is 0, and a clean run is asked for only
  // when limpo is set.
  dyno: ({ cv = 0, limpo, car }, ev) =>
    ev.tipo === "dyno" && !ev.cliente && ev.cv >= cv && (!limpo || ev.limpo) && ehModelo(car, ev.car),
  // Putting back the same value is no adjustment.
  acerto: (_, ev) => ev.tipo === "acerto" && !ev.cliente && ev.de !== ev.para,
  peca: ({ cat, ids }) => ids.includes(String(pecasDe(buildOf(S.cur))[cat])),
  evento: (o, ev) => ev.tipo === "evento" && ev.ev === o.ev && ev.venceu,
  // The flag lets a championship from before the mission count too.
  camp: (o, ev) => (ev.tipo === "camp" && ev.camp === o.camp) || !!S.flags[`camp_${o.camp}`],
  elim: (o, ev) => ev.tipo === "elim" && ev.elim === o.elim && ev.venceu,
  encomenda: (o, ev) => ev.tipo === "encomenda" && ev.enc === o.enc,
  carro: ({ car }) => temModelo(car),
  // The reaction time must be strictly below the limit, and a null time fails before it is
  // compared. A rolling start has no et, so it doesn't pass.
  passada: ({ rt, local, car, dist }, ev) =>
    ev.tipo === "passada" &&
    !ev.foul &&
    !ev.broke &&
    ev.et !== null &&
    ev.rt !== null &&
    ev.rt < rt &&
    (!local || ev.local === local) &&
    (!dist || ev.dist === dist) &&
    ehModelo(car, ev.car),
  tempo({ et, local, car, dist }, ev) {
    if (ev.tipo !== "passada" || ev.foul || (local && ev.local !== local) || !ehModelo(car, ev.car)) return false;
    // Only a goal of 402 m reads the longer time; otherwise the 201 m time is used. Equalling the
    // limit is enough.
    const tempo = dist === 402 ? ev.et402 : ev.et;
    return tempo !== null && tempo <= et;
  },
  circuito: ({ fase, vit }) => (ganchos.vitoriasFase?.(fase) ?? 0) >= vit,
  chefe: ({ fase }) => !!ganchos.circFase?.(fase).chefe,
  cba({ cats, pos }, ev) {
    // With neither classes nor a place asked for, an earlier podium kept in the flag is enough;
    // otherwise the event itself must fit, with third as the default limit.
    if (!cats && !pos) return !!S.flags["cba_podio"];
    return ev.tipo === "cba" && ev.pos >= 1 && ev.pos <= (pos ?? 3) && (!cats || mesmaClasse(cats, ev.cat));
  },
  usado: () => !!S.flags["usado"],
  // The engine family must differ from the one the model came with, and the car must lack no part.
  swap: () => S.owned.some((id) => famDe(id, buildOf(id)) !== CARS[id].motor && inteiro(id)),
  teste: (o, ev) => ev.tipo === "teste" && ev.teste === o.teste,
  convite: ({ pts }) => (ganchos.agendaSave?.().convite ?? 0) >= pts,
  dinheiro: ({ valor }) => S.money >= valor,
  // The flag is set by the payment before it reports its event.
  compra: ({ id }) => !!S.flags[`compra_${id}`],
  servicos: ({ n = 1 }, _, m) => servicosDaMissao(m) >= n,
  categoria: ({ cats, car }) =>
    (car ? unidadesDe(car) : S.owned).some((id) => {
      // An incomplete car gives false here, so its class isn't worked out.
      const classe = inteiro(id) && classeDoCarro(id);
      return !!classe && mesmaClasse(cats, classe);
    }),
  completo: ({ car }) => unidadesDe(car).some(inteiro),
  flag: ({ flag }) => !!S.flags[flag],
  livre: ({ marca, max, car }, ev) => ev.tipo === "livre" && ev.k === marca && ev.v <= max && ehModelo(car, ev.car),
  online: (_, ev) => ev.tipo === "online" && ev.venceu,
};

/** The event meets that objective of the mission. What fails counts as not met. */
export function cumpre(m: Missao, o: ObjetivoMissao, ev: EventoDeProgresso): boolean {
  try {
    // The cast is needed because the compiler can't tie o.tipo to the matching entry. A kind
    // without an entry throws on the call and so ends as not met.
    return (TESTES[o.tipo] as Teste<TipoObjetivo>)(o, ev, m);
  } catch {
    return false;
  }
}
