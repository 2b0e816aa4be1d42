/**
 * Splits packed colour numbers into channels.
 */
export type Rgb = readonly [red: number, green: number, blue: number];

/**
 * 0xd2342e gives 210, 52, 46.
 */
export const rgb = (hex: number): Rgb => [hex >> 16, (hex >> 8) & 255, hex & 255];
