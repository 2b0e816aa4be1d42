import { type Build, milhar, S } from "../../core";
import { frase } from "../../i18n";
import { acertoSeguroDiesel, copia, engineSpec, safeTune } from "../../sim";
import { baixaCorte, buildOf, pagar, salvar, tuneOf } from "../../save";
import { faltaNoCarro } from "../../workshop";

declare module "../../core/records" {
  interface Save {
    /** Setups that the dyno shop was paid for. */
    acertosOficina?: number;
  }
}

/** Reais: carburettor and timing, the same under boost, the maps of a module. */
const PRECO_VORARA = 350;
const PRECO_VORARA_TURBO = 500;
const PRECO_BIA = 700;

export const precisaModulo = (id: string, b: Build): boolean =>
  engineSpec(id, b).injecao || (!!b.ecu && b.ecu !== "none");

export function precoAcertoOficina(id: string, b: Build): number {
  if (precisaModulo(id, b)) return PRECO_BIA;
  return engineSpec(id, b).turbo ? PRECO_VORARA_TURBO : PRECO_VORARA;
}

/** Why the shop won't touch a car, or null. */
export function impedeAcertoOficina(id: string): string | null {
  if (!S.owned.includes(id)) return "O carro não é seu.";
  if (faltaNoCarro(id).includes("motor")) return "O carro está sem motor.";
  return S.quebrado[id] ? "O motor está quebrado: primeiro a retífica." : null;
}

export type AcertoFeito = {
  preco: number;
  /** The limiter was lowered to this, rpm: the belt takes no more. */
  corte?: number;
} & (
  | { k: "modulo" }
  | { k: "carb"; gic: number; ar: number; ponto: number }
  | { k: "diesel"; debito: number; avanco: number }
);

const junta = (jatos: number[], jato: number): void => {
  if (!jatos.includes(jato)) jatos.push(jato);
  jatos.sort((a, b) => a - b);
};

function acerta(id: string): AcertoFeito {
  const [b, t] = [buildOf(id), tuneOf(id)];
  const preco = precoAcertoOficina(id, b);
  const E = engineSpec(id, b);
  if (E.diesel) {
    const { debito = 100, avancoD = 0 } = acertoSeguroDiesel(id, b, t, E);
    return { k: "diesel", preco, debito, avanco: avancoD };
  }
  const modulo = precisaModulo(id, b);
  if (modulo) safeTune(id, b, t);
  else {
    const { gic, ar, ponto } = safeTune(id, b, copia(t));
    Object.assign(t, { gic, ar, ponto });
  }
  // A module may set the spark of a carburetted engine: its jets are the player's too.
  if (!E.injecao) {
    junta(S.gic.p, t.gic);
    junta(S.gic.a, t.ar);
  }
  return modulo ? { k: "modulo", preco } : { k: "carb", preco, gic: t.gic, ar: t.ar, ponto: t.ponto };
}

/** Sets the player's car up for money: the result, or why not. */
export function aplicarAcertoOficina(id: string): AcertoFeito | { motivo: string } {
  const motivo = impedeAcertoOficina(id);
  if (motivo) return { motivo };
  if (!pagar(precoAcertoOficina(id, buildOf(id)))) return { motivo: "Dinheiro insuficiente." };
  const feito = acerta(id);
  const corte = baixaCorte(id, buildOf(id), tuneOf(id));
  if (corte) feito.corte = corte;
  S.acertosOficina = (S.acertosOficina ?? 0) + 1;
  salvar();
  return feito;
}

export function resumoAcerto(r: AcertoFeito): string {
  const feito = oQueFez(r);
  return r.corte
    ? frase(
        "{0} {1}",
        feito,
        `Corte de giro em ${milhar(r.corte)} rpm, que é o que a correia dentada aguenta: com uma melhor ele volta a subir.`,
      )
    : feito;
}

function oQueFez(r: AcertoFeito): string {
  switch (r.k) {
    case "modulo":
      return "Mapa de combustível e de ignição refeitos, com margem.";
    case "carb":
      return `Gicleur ${r.gic}, corretor ${r.ar} e ponto em ${r.ponto}°.`;
    case "diesel":
      return `Débito em ${r.debito}% e avanço da bomba em ${r.avanco}°.`;
  }
}
