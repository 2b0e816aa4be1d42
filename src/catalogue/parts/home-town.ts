/**
 * Keeps one place name, which index.ts passes on to importers.
 */
export const CIDADE = "Pedra Alta";
