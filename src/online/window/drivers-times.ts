import { CARS } from "../../catalogue";
import { ET_MAX, ET_MIN, type Lugar } from "../../contract";
import { arredonda, fmt2, modeloDe, S } from "../../core";
import { linha } from "../../core/kinds";
import { el } from "../../platform";

/** A time that counts, in s and ms; null for any other value. */
export function etValido(v: unknown): number | null {
  const t = v === null || v === "" ? Number.NaN : Number(v);
  const ms = arredonda(t, 3);
  return ms >= ET_MIN && ms <= ET_MAX ? ms : null;
}

export const temJogo = (): boolean => !!S?.piloto;

/** The player's best time with the current car. */
export const meuEt = (local: Lugar): number | null =>
  temJogo() && S.records ? etValido(S.records[`${S.cur}:${local === "rua" ? "rua" : "pista"}`]) : null;

/** How a time stands beside the player's own; nothing without one of them. */
export function difEt(et: number | null, meu: number | null): HTMLElement | null {
  if (et === null || meu === null) return null;
  const d = et - meu;
  const quanto = fmt2(Math.abs(d));
  const texto =
    Math.abs(d) < 0.05
      ? "igual ao seu"
      : d < 0
        ? `${quanto} s mais rápido que o seu`
        : `${quanto} s mais lento que o seu`;
  return el("small", { class: "mut" }, texto);
}

/** The car as everybody calls it; ids come from other players too. */
export const nomeCarro = (id: string | null | undefined): string =>
  linha(CARS, id ? modeloDe(id) : null)?.nome ?? (id || "—");

const UUID = /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i;

/** An account's id, whoever named it. */
export const ehConta = (v: unknown): v is string => typeof v === "string" && UUID.test(v);
