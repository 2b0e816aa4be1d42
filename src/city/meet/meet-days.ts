/** The car meet behind the fuel station. */
export const PATIO = {
  /** Weekdays of the meet, 0 to 6. */
  dias: [4, 5],
  /** City cars at every meet. */
  npcs: 7,
  /** Slots in a row. */
  cols: 4,
  /** The player's slot: front row, second from the left. */
  vagaEu: 5,
  /** At least so many city cars show their engine. */
  capoMin: 3,
  /** Street fame for coming, for an open hood when the night closes, for the car of the night. */
  fama: { chegar: 1, capo: 1, noite: 3 },
  /** What each part of the score brings at most. */
  nota: { motor: 40, visual: 30, capricho: 20, nome: 10 },
} as const;

const SEMANA = 7;
const diaDaSemana = (dia: number): number => ((dia || 1) - 1) % SEMANA;

export const diaDeEncontro = (dia: number): boolean => PATIO.dias.some((d) => d === diaDaSemana(dia));

/** The first meet day from `dia` on. */
export function proximoEncontro(dia: number): number {
  for (let d = dia; d <= dia + SEMANA; d++) if (diaDeEncontro(d)) return d;
  return dia;
}

/** The meet days of the game week that `dia` is in. */
export function diasDeEncontroDaSemana(dia: number): [number, number] {
  const segunda = Math.floor((dia - 1) / SEMANA) * SEMANA + 1;
  return [segunda + PATIO.dias[0], segunda + PATIO.dias[1]];
}
