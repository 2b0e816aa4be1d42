/*
 * Answers which single part has to go on or come off before a refused part can be fitted.
 * passoPrevio asks saidaPara for a way out, which is either an exact part or a list of candidates,
 * and lets escolhe pick from a list. Only the next need is named: the caller applies it to the
 * build and asks again until nothing is missing. Nothing is changed here, so the answer depends on
 * the build that is passed in.
 */
import { alimInj, cabFluxoCruzado, ehITB, ehTubular, part, pneusTracao } from "../../catalogue";
import { type Build, linha } from "../../core";
import { liberadaNv, suspRProMod, temPeca } from "../../save";
import { compoundNoBuild, reservServe } from "../../sim";
import { CABECOTES_DE_PONTA, naoCabeNoCofre, temModulo, temSobre } from "./fitting-order";
import type { PecaPedida } from "./fit-question";
import { compativel } from "./suitability";

/** A part that goes on first; the factory part of a category takes the fitted one off. */
export interface PecaAntes {
  cat: string;
  /**
   * Removal is written as a fitting too, such as turbo "none" or nitro "nao".
   */
  id: string;
}

interface Pedido {
  /**
   * The car's id; the id of the asked part is p.id.
   */
  id: string;
  cat: string;
  p: PecaPedida;
  b: Build;
}

/** One of several parts that would do, or exactly this one. */
type Saida = { cat: string; entre: readonly string[] } | PecaAntes | null | undefined | false;

const SEM_TURBO: PecaAntes = { cat: "turbo", id: "none" };
/**
 * Given as a list of one, so that escolhe still checks that it suits the car and can be had. An
 * exact part such as SEM_TURBO skips those checks.
 */
const INJECAO: Saida = { cat: "alim", entre: ["inj"] };
/**
 * The order counts when the player has several of these pumps: the first one listed is taken,
 * whatever the prices.
 */
const BOMBAS_DO_RESERVATORIO: Readonly<Record<string, readonly string[]>> = {
  cash: ["eletrica", "alta", "dupla"],
  surge: ["alta", "dupla"],
};

const dupla = (p: { tipo?: string } | undefined): boolean => p?.tipo === "bi" || p?.tipo === "comp";
const semIC = (b: Build): boolean => !b.ic || b.ic === "none";

function doTurbo({ id, p, b }: Pedido): Saida {
  // Taking the turbo off needs nothing first.
  if (p.id === "none") return null;
  if (ehITB(b.alim)) return INJECAO;
  if (naoCabeNoCofre(id, p, b)) return { cat: "lata", entre: ["cortada"] };
  return dupla(p) && semIC(b) && { cat: "ic", entre: ["front"] };
}

function doCabecote({ p, b }: Pedido): Saida {
  // The c310 camshaft stays only with the heads in CABECOTES_DE_PONTA. Going to another head, it
  // has to give way to a milder one first; the comando rule below covers the opposite direction.
  if (!CABECOTES_DE_PONTA.includes(p.id) && b.comando === "c310")
    return { cat: "comando", entre: ["c290", "c270", "serie"] };
  return cabFluxoCruzado(p.id) && b.coletor === "cruzado" && { cat: "coletor", entre: ["plenum", "original"] };
}

function daAdmissao({ p, b }: Pedido): Saida {
  if (ehITB(p.id) && temSobre(b)) return SEM_TURBO;
  // Any intake other than "inj" needs the original manifold, so a different one comes off first.
  if (p.id !== "inj" && b.coletor && b.coletor !== "original") return { cat: "coletor", id: "original" };
  // Dry nitro depends on injection, so it leaves before the car goes to a feed without it.
  return !alimInj(p.id) && part("nitro", b.nitro)?.seco && { cat: "nitro", id: "nao" };
}

/**
 * Returns the first gap only. A ProMod on a car without tubs gets the tubs; asked again with those
 * in the build, it gets the tubular chassis, then front suspension, rear suspension and slicks.
 */
function doChassi({ id, p, b }: Pedido): Saida {
  if (p.id !== "tubular" && p.id !== "promod") return null;
  if (b.caixaAr !== "tubs") return { cat: "caixaAr", entre: ["tubs"] };
  if (p.id === "tubular") return null;
  if (!ehTubular(b)) return { cat: "chassi", entre: ["tubular"] };
  if (b.suspF !== "regulavel") return { cat: "suspF", entre: ["regulavel"] };
  if (b.suspR !== suspRProMod(id)) return { cat: "suspR", entre: [suspRProMod(id)] };
  return pneusTracao(b).some((pneu) => pneu !== "slick") && { cat: "pneu", entre: ["slick"] };
}

const POR_CATEGORIA: Readonly<Record<string, (q: Pedido) => Saida>> = {
  // A reservoir that is not in the table falls back to the "dupla" pump.
  reserv: ({ p, b }) =>
    !reservServe(p.id, b) && {
      cat: "bomba",
      entre: linha(BOMBAS_DO_RESERVATORIO, p.id) ?? ["dupla"],
    },
  turbo: doTurbo,
  // Only removing the intercooler is a problem, and only with a double turbo or a compound setup,
  // which cannot run without it; the turbo goes first.
  ic: ({ p, b }) => p.id === "none" && (part("turbo", b.turbo)?.tipo === "bi" || compoundNoBuild(b)) && SEM_TURBO,
  alim: daAdmissao,
  // Injection needs its module, so removing the module means going back to the carburettor first.
  ecu: ({ p, b }) => p.id === "none" && alimInj(b.alim) && { cat: "alim", id: "carb" },
  bicos: ({ p, b }) => p.id !== "nenhum" && !alimInj(b.alim) && INJECAO,
  comando: ({ p, b }) =>
    p.id === "c310" && !CABECOTES_DE_PONTA.includes(b.cabecote) && { cat: "cabecote", entre: CABECOTES_DE_PONTA },
  cabecote: doCabecote,
  tracao: ({ p, b }) => p.id === "awd" && !!b.barra && b.barra !== "nao" && { cat: "barra", id: "nao" },
  chassi: doChassi,
  nitro: ({ p, b }) => p.seco && !alimInj(b.alim) && INJECAO,
};

function saidaPara(q: Pedido): Saida {
  // What the part itself demands is met before its category's rule is asked; that rule gets its
  // turn on a later call, once the demand is met.
  if (q.p.req === "ecu" && !temModulo(q.b)) return { cat: "ecu", entre: ["m1", "m2", "m3"] };
  if (q.p.req === "inj" && q.b.alim !== "inj") return INJECAO;
  return Object.hasOwn(POR_CATEGORIA, q.cat) && POR_CATEGORIA[q.cat](q);
}

/** What the player has comes first, in the order given; otherwise the cheapest that he may buy. */
function escolhe(id: string, cat: string, entre: readonly string[]): PecaAntes | null {
  // Candidates that the catalogue lacks or that do not suit the car drop out before stock or price
  // is looked at.
  const servem = entre.flatMap((outra) => {
    const peca = part(cat, outra);
    return peca && !compativel(id, cat, peca) ? [peca] : [];
  });
  const tida = servem.find((peca) => temPeca(cat, peca.id));
  if (tida) return { cat, id: tida.id };
  // filter yields a new array, so sorting leaves servem in its given order. With nothing in stock
  // and prices of 900 and 700, the one at 700 is taken.
  const [barata] = servem.filter((peca) => liberadaNv(cat, peca)).sort((a, b) => a.preco - b.preco);
  // With no candidate left the answer is null, and the planner then reports the original refusal.
  return barata ? { cat, id: barata.id } : null;
}

/** The part that must go on or come off before this one, when there is such a way; null otherwise. */
export function passoPrevio(id: string, cat: string, peca: PecaPedida, b: Build): PecaAntes | null {
  const saida = saidaPara({ id, cat, p: peca, b });
  if (!saida) return null;
  return "entre" in saida ? escolhe(id, saida.cat, saida.entre) : saida;
}
