/** What an engine module can do. */
export interface RecursosModulo {
  nome: string;
  /** Fuel by air temperature: a fixed table, or the owner's. */
  compTemp: "fixa" | "tabela";
  compPressao: boolean;
  /** Closed-loop correction, share of the fuel either way. */
  malha: number;
  /** The auto-tune suggests, or writes the maps. */
  auto: "sugere" | "aplica";
  /** Corrects spark for the climate. */
  pontoClima: boolean;
  ignGear: boolean;
  boostGear: boolean;
  twostep: boolean;
}

const COMPLETO = { compTemp: "tabela", compPressao: true, auto: "aplica", pontoClima: true } as const;
const POR_MARCHA = { ignGear: true, boostGear: true, twostep: true };

/** Engine modules by part id. */
export const MODULOS: Record<"m1" | "m2" | "m3", RecursosModulo> = {
  m1: {
    nome: "Módulo 1",
    compTemp: "fixa",
    compPressao: false,
    malha: 0,
    auto: "sugere",
    pontoClima: false,
    ignGear: false,
    boostGear: false,
    twostep: false,
  },
  m2: { nome: "Módulo 2 PRO", malha: 0.06, ...COMPLETO, ...POR_MARCHA },
  m3: { nome: "Módulo 3 RACE", malha: 0.15, ...COMPLETO, ...POR_MARCHA },
};

export const recursosModulo = (id: string | null | undefined): RecursosModulo | null =>
  id === "m1" || id === "m2" || id === "m3" ? MODULOS[id] : null;
