/** What a radiator gives: heat exchange and thermal capacity against the factory one, change of mass in kg. */
export const RADIADOR: Record<string, { k: number; kg: number; cap: number }> = {
  serie: { k: 1, kg: 0, cap: 1 },
  aluminio: { k: 1.6, kg: 0, cap: 1 },
  pista: { k: 2.4, kg: 0, cap: 1 },
  nenhum: { k: 0, kg: -9, cap: 0.85 },
};

/** A fan: wind while it runs, more of it per 6000 rpm, factor on the power, share of the heat left at the next start. */
export const VENTOINHA: Record<string, { ar: number; giro: number; pot: number; espera: number }> = {
  helice: { ar: 0.25, giro: 0.45, pot: 0.985, espera: 0.5 },
  eletrica: { ar: 0.5, giro: 0, pot: 1, espera: 0.3 },
  dupla: { ar: 0.9, giro: 0, pot: 1, espera: 0.2 },
};

/** A coolant: heat exchange, boiling point in °C, rust that one run leaves on the block in %. */
export const LIQUIDO: Record<string, { troca: number; ferve: number; gasta: number; gelada?: true }> = {
  agua: { troca: 1, ferve: 108, gasta: 0.15 },
  aditivo: { troca: 0.95, ferve: 118, gasta: 0 },
  pista: { troca: 1.12, ferve: 116, gasta: 0 },
  gelada: { troca: 1, ferve: 108, gasta: 0, gelada: true },
};

/** A water pump; `parada`: it turns with the engine off. */
export const BOMBA_AGUA: Record<string, { pot: number; parada?: true }> = {
  serie: { pot: 1 },
  eletrica: { pot: 1.01, parada: true },
};

/** An oil: factors on power, protection and pressure. */
export const OLEO_TIPO: Record<string, { atrito: number; prot: number; visc: number }> = {
  mineral: { atrito: 0.995, prot: 0.9, visc: 1.05 },
  semi: { atrito: 1, prot: 1, visc: 1 },
  sintetico: { atrito: 1.005, prot: 1.15, visc: 0.98 },
  competicao: { atrito: 1.012, prot: 0.8, visc: 0.9 },
};

/** A sump: how much of the oil runs away from the pump at the launch, factor on the power. */
export const CARTER: Record<string, { surge: number; pot: number }> = {
  serie: { surge: 1, pot: 1 },
  defletor: { surge: 0.4, pot: 1 },
  seco: { surge: 0, pot: 1.015 },
};

export const CATS_ARREF = ["radiador", "ventoinha", "liquido", "mangueiras", "bombaAgua"] as const;
export const CATS_OLEO = ["oleo", "bombaOleo", "carter", "radOleo", "respiro"] as const;
/** Categories that only a water-cooled engine has. */
export const CATS_SO_AGUA: readonly string[] = CATS_ARREF;

/** The fan has no fixed default: it is the engine's own. */
export const PADRAO_ARREF = {
  radiador: "serie",
  liquido: "aditivo",
  mangueiras: "borracha",
  corMangueira: "preto",
  bombaAgua: "serie",
  oleo: "semi",
  bombaOleo: "serie",
  carter: "serie",
  radOleo: "nao",
  respiro: "serie",
};

/** The model of heat and oil: °C, kW, kJ, seconds, bar and % unless said. */
export const ARREF = {
  /** Where the thermostat starts to open, and the span to fully open; engines start a day at the first. */
  termostato: 84,
  abre: 6,
  /** An engine is cold under the one, hot over the other. */
  fria: 70,
  quente: 105,
  /** Heat in the coolant per kW at the crankshaft. */
  kQ: 0.8,
  /** Thermal capacity of an engine, and per litre of it, kJ/°C. */
  cap0: 30,
  capL: 22,
  /** Over the air by this much, at `v0` m/s, the factory radiator takes away the heat of the factory engine. */
  dT0: 70,
  v0: 25,
  /** Wind through the radiator of a car that stands. */
  arParado: 0.12,
  /** The fan blows above this. */
  vento: 90,
  /** Power that a launch limiter turns into heat, as a share of what the air allows. */
  corte2s: 0.7,
  /** Heat at idle. */
  lenta: 2.5,
  /** Boiling: level lost per second with 50 kW too many, risk per second, and when it is almost dry. */
  ferveNivel: 0.035,
  ferveRisco: 5,
  secoRisco: 15,
  nivelMin: 0.15,
  /** A rubber hose bursts after this many seconds above this temperature, and then leaks this share per second. */
  mangT: 112,
  mangS: 5,
  mangVaza: 0.25,
  /** Share of the heat left at the next start: factor with an electric pump, and the share without a radiator. */
  esperaBomba: 0.6,
  esperaSemRad: 0.85,
  /** Start temperature with iced water, and the ice of a day, R$. */
  gelada: 66,
  geloDia: 30,

  /** Air-cooled engines: as `dT0`; cylinder heads take harm above the other. */
  arDT0: 70,
  arRisco: 124,

  /** Oil over coolant, without load and how much more with all of it; how fast it follows. */
  oleoSobre: 6,
  oleoCarga: 14,
  oleoTau: 12,
  /** What an oil cooler takes. */
  radOleo: 12,
  /** Above this the oil thins, by this share per °C. */
  oleoQuente: 110,
  oleoVisc: 0.02,
  /** From this rpm on the factory pump loses pressure, per 1000 rpm. */
  bombaGiro: 7000,
  bombaCai: 0.12,
  bombaVol: 1.18,
  /** The oil leaves the pump from this acceleration on (g), all of it so much later, with this share of the pressure. */
  surgeG: 0.7,
  surgeFaixa: 0.8,
  surgeMax: 0.7,
  /** Least healthy pressure: fixed, and per 1000 rpm. */
  pMin: 0.35,
  pMinGiro: 0.5,
  /** Low pressure costs risk only above this rpm; risk and bearing wear per second. */
  giroRisco: 4500,
  oleoRisco: 6,
  bronzina: 1,
  /** Oil life that a run takes, with very hot oil, and with a strong engine. */
  vida: 4,
  vidaQuente: 2,
  vidaForte: 2,
  forteKw: 220,
  /** Life under which the oil counts as old. */
  velho: 30,
  /** Above this power a factory breather spills oil: life lost, and the fine at the track, R$. */
  respiroKw: 260,
  respiroPerde: 3,
  respiroMulta: 150,
  /** Oil filter, R$. */
  filtro: 40,
};
