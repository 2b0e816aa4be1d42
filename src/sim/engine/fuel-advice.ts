import { alimInj } from "../../catalogue";
import { type Build, linha, type Tune } from "../../core";
import { tr } from "../../i18n/translator";
import { RESERV_ORDEM, reservConta } from "./fuel-reservoir";
import { reservNecessario } from "./needed-reservoir";

export const RESERV_CURTO: Record<string, string> = {
  cash: "cash tank",
  surge: "surge tank",
  surge2: "surge tank duplo",
};

export const nivelReserv = (id: string | null | undefined): number => Math.max(0, RESERV_ORDEM.indexOf(id ?? ""));

export function nomeReservCurto(id: string): string {
  const nome = linha(RESERV_CURTO, id) ?? RESERV_CURTO.cash;
  return tr(nome);
}

/** Whether a reservoir makes any difference to this build. */
export const reservVale = (b: Build): boolean => reservConta(b);

export function reservServe(id: string | null | undefined, b: Build): boolean {
  if (!id || id === "serie") return true;
  if (!reservVale(b)) return false;
  switch (id) {
    case "cash":
      return b.bomba !== "serie" || alimInj(b.alim);
    case "surge":
      return ["alta", "dupla", "hp_fab", "hp_maior"].includes(b.bomba);
    default:
      return b.bomba === "dupla";
  }
}

/** The highest reservoir that fits, up to the one asked for. */
export function reservQueCabe(pedido: string, b: Build): string {
  for (let i = nivelReserv(pedido); i > 0; i--) if (reservServe(RESERV_ORDEM[i], b)) return RESERV_ORDEM[i];
  return "serie";
}

/** The reservoir that the launch asks for; null when none matters or the launch could not be simulated. */
export function reservPedido(car: string, b: Build, t?: Tune): string | null {
  if (!reservVale(b)) return null;
  try {
    const pede = reservNecessario(car, b, t);
    return RESERV_ORDEM.includes(pede) ? pede : null;
  } catch {
    return null;
  }
}

/** Warnings for the pre-race card, each [kind, text]. */
export function avisosReserv(car: string, b: Build, t?: Tune): ["al", string][] {
  const pede = reservPedido(car, b, t);
  if (!pede || nivelReserv(pede) <= nivelReserv(b.reserv)) return [];
  const txt = `Vai faltar combustível na largada: monte o ${nomeReservCurto(pede)} (Oficina, Alimentação, Reservatório de combustível).`;
  return [["al", txt]];
}

/** A guess from pump and tyres alone. */
export function reservProvisorio(b: Build): string {
  if (!reservVale(b)) return "serie";
  const gruda = b.pneu === "slick" || b.pneu === "drag_radial";
  switch (b.bomba) {
    case "dupla":
      return "surge2";
    case "alta":
    case "hp_maior":
      return gruda ? "surge" : "cash";
    case "eletrica":
    case "hp_fab":
      return gruda ? "cash" : "serie";
    default:
      return "serie";
  }
}

/** The reservoir of an AI driver's car: never below the one that it has. */
export function reservDeRival(car: string, b: Build, t?: Tune): string {
  const cabe = reservQueCabe(reservPedido(car, b, t) ?? reservProvisorio(b), b);
  const tem = b.reserv || "serie";
  return nivelReserv(tem) >= nivelReserv(cabe) ? tem : cabe;
}
