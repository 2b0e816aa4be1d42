/**
 * Every optional operation of the game. Each room declares its own in its `hooks.ts`:
 *
 *     declare module "../core/hooks" { interface Ganchos { musicaVinheta?(tipo: "vitoria" | "derrota"): boolean } }
 */
export interface Ganchos {}

/**
 * Calls towards rooms that the caller may not import, or that may be missing: `ganchos.somUi?.("ok")`.
 * The owner fills its own operations in its `instala()`.
 */
export const ganchos: Ganchos = {};
