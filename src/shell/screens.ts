export type Modo = "titulo" | "novo" | "creditos" | "opcoes" | "online" | "cena" | "hub" | "corrida";

/** The arguments a hub window was opened with; every window reads its own keys. */
export type ArgsJanela = Record<string, unknown>;

/** The current screen. */
export let modo: Modo = "titulo";
export const poeModo = (m: Modo): void => {
  modo = m;
};

/** Id of the open hub window. */
export let janela: string | null = null;
export const poeJanela = (id: string | null): void => {
  janela = id;
};

export let janelaArgs: ArgsJanela = {};
export const poeJanelaArgs = (a: ArgsJanela): void => {
  janelaArgs = a;
};

/** The interface layer, emptied and refilled by `renderUI`; rooms append their overlays to it. */
export const UI: HTMLElement = null!;

/** The screen that the settings return to. */
export let voltaOpcoes: Modo = "titulo";
export const poeVoltaOpcoes = (m: Modo): void => {
  voltaOpcoes = m;
};

/** Switches to a screen; an open hub window survives only a switch to the hub. */
export function irModo(_m: Modo): void {}

/** Opens a hub window. */
export function abrir(_app: string, _args: ArgsJanela = {}): void {}

export function fecharJanela(): void {}

/** Rebuilds the whole interface layer for the current screen. */
export function renderUI(): void {}

/** Like `renderUI`, but scrolled areas stay where they were. */
export function refresh(): void {}
