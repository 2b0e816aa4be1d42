import type { DynoPoint, Varredura } from "../../sim";

/** One point of a pull. The roller doesn't find the knock limit: a pull made by hand has none. */
export type PontoDino = Omit<DynoPoint, "kl" | "pontoClima"> & Partial<Pick<DynoPoint, "kl" | "pontoClima">>;

export type Puxada = PontoDino[] & {
  clima?: Varredura["clima"];
  /** Made by hand: its gear, and its number among all of them. */
  manual?: { g: number; n: number };
};

type ComCv = Pick<PontoDino, "cv">;

/** The first point of highest power. */
export const picoCv = <P extends ComCv>(pts: readonly P[]): P => pts.reduce((m, p) => (p.cv > m.cv ? p : m));

/** The first point of highest torque. */
export const picoT = (pts: readonly PontoDino[]): PontoDino => pts.reduce((m, p) => (p.T > m.T ? p : m));

export const kgfm = ({ T }: Pick<PontoDino, "T">): number => T / 9.81;

export const bate = ({ knock }: Pick<PontoDino, "knock">): boolean => knock > 0.3;
export const pobre = ({ lean }: Pick<PontoDino, "lean">): boolean => lean > 0.01;

/** Neither knock nor lean mixture. */
export const puxadaLimpa = (pts: readonly PontoDino[]): boolean => !pts.some((p) => bate(p) || pobre(p));

/** The last point at or below an engine speed. */
export const pontoEm = (pts: readonly PontoDino[], rpm: number): PontoDino =>
  pts.findLast((p) => p.rpm <= rpm) ?? pts[0];
