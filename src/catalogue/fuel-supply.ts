import { type Build, ganchos, type Tune } from "../core";
import { RESERV_ORDEM as ORDEM_RESERV, reservConta, reservNecessario } from "../sim";
import { alimInj } from "./car-kind";
import { PARTS, type PecaBomba, part } from "./parts";

export { RESERV_BOMBAS_COMP as BOMBAS_COMPETICAO, RESERV_ORDEM as ORDEM_RESERV } from "../sim";

/** Pump that each injector kit comes with. */
export const BOMBA_DO_KIT: Record<string, string> = {
  b24: "serie",
  b36: "eletrica",
  b60: "alta",
  b8x60: "dupla",
  b8x80: "mec",
  b8x120: "mec",
  b8x160: "eng",
  b16x160: "eng",
};

export const RESERV_CURTO: Record<string, string> = {
  cash: "cash tank",
  surge: "surge tank",
  surge2: "surge tank duplo",
};

/** cv of engine power on petrol that the pump feeds. */
export function capBomba(bomba: PecaBomba | null | undefined, cil: number): number {
  if (bomba?.cap) return bomba.cap;
  return cil >= 8 ? 380 : cil >= 6 ? 270 : 170;
}

/** lb/h that the injectors ask of the pump; 0 for a kit without injectors. */
function pedidoDosBicos(bicos: string, cil: number): number {
  const kit = part("bicos", bicos === "b16x160" ? "b720" : bicos);
  return kit?.n ? 1.6 * kit.lbh * kit.n * cil : 0;
}

/** The pump that suits the build's injector kit: the first in the catalogue that is strong enough. */
export function bombaDoKit(b: Partial<Build>, cil = 4): string {
  const bicos = b.bicos ?? "";
  const conhecido = Object.hasOwn(BOMBA_DO_KIT, bicos);
  const doKit = conhecido ? BOMBA_DO_KIT[bicos] : "serie";
  if (!alimInj(b.alim)) return doKit;

  const precisa = Math.max(pedidoDosBicos(bicos, cil), capBomba(part("bomba", doKit), cil));
  const candidatas = PARTS.bomba.filter((p) => !conhecido || (p.id !== "promod" && p.id !== "dragster"));
  return (candidatas.find((p) => capBomba(p, cil) >= precisa) ?? candidatas[candidatas.length - 1]).id;
}

export const nivelReserv = (id: string | null | undefined): number => Math.max(0, ORDEM_RESERV.indexOf(id ?? ""));

export function nomeReservCurto(id: string): string {
  const nome = Object.hasOwn(RESERV_CURTO, id) ? RESERV_CURTO[id] : RESERV_CURTO.cash;
  return ganchos.tr?.(nome) ?? nome;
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
  for (let i = nivelReserv(pedido); i > 0; i--) if (reservServe(ORDEM_RESERV[i], b)) return ORDEM_RESERV[i];
  return "serie";
}

/** The reservoir that the launch asks for; null when none matters or the launch could not be simulated. */
export function reservPedido(car: string, b: Build, t?: Tune): string | null {
  if (!reservVale(b)) return null;
  try {
    const pede = reservNecessario(car, b, t);
    return ORDEM_RESERV.includes(pede) ? pede : null;
  } catch {
    return null;
  }
}

/** Warnings for the pre-race card, each [kind, text]. */
export function avisosReserv(car: string, b: Build, t?: Tune): ["al", string][] {
  const pede = reservPedido(car, b, t);
  if (!pede || nivelReserv(pede) <= nivelReserv(b.reserv)) return [];
  const txt = `Vai faltar combustível na largada: monte o ${nomeReservCurto(pede)} (Oficina, Motor, Reservatório de combustível).`;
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
