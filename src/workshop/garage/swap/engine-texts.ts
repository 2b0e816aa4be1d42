import { type Familia, motorDeFam, part } from "../../../catalogue";
import type { MotorTido } from "../../../save";
import { enumera } from "../../../i18n";

/** Heads that make a multi-valve engine: valves per cylinder, added kg, and the title. */
const CABECOTES_MULTI: Readonly<Record<string, { valv: number; kg: number; titulo: string }>> = {
  v16: { valv: 4, kg: 8, titulo: "AP 16V" },
  v20: { valv: 5, kg: 10, titulo: "AP 20V" },
};

const multi = (cabecote: string | undefined) =>
  cabecote && Object.hasOwn(CABECOTES_MULTI, cabecote) ? CABECOTES_MULTI[cabecote] : null;

const LAYOUT: Readonly<Record<Familia["layout"], string>> = {
  linha: "em linha",
  v: "em V a 90°",
  boxer: "contrapostos",
};

/** "4 cil. em linha · 16 válvulas · DOHC · refrigerado a água · 133 kg". */
export function fichaMotorTxt(familia: Familia, cabecote?: string): string {
  const m = multi(cabecote);
  return [
    `${familia.cil} cil. ${LAYOUT[familia.layout]}`,
    `${(m?.valv ?? familia.valv) * familia.cil} válvulas`,
    m ? "DOHC" : familia.comando,
    `refrigerado a ${familia.refrig === "ar" ? "ar" : "água"}`,
    `${familia.massa + (m?.kg ?? 0)} kg`,
  ].join(" · ");
}

export const tituloMotor = (fam: string, cabecote?: string): string =>
  (fam === "ap" && multi(cabecote)?.titulo) || motorDeFam(fam).titulo;

/** Head, cam and internals that aren't the factory's. */
export const pecasDoMotor = (m: MotorTido): string =>
  enumera(
    (["cabecote", "comando", "internos"] as const).flatMap((cat) =>
      m[cat] === "serie" ? [] : (part(cat, m[cat])?.nome ?? []),
    ),
  );
