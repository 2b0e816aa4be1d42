export { classifica } from "./live/heat-finish";
export { duelo, presencaGrupo, recebeGrupo, rodada, solo } from "./live/group-race";
export * from "./hooks";
export * from "./install";
export type { SalaDaCorrida } from "./live/state";
export { MUNDO } from "./page-world";
export { SALA } from "./page-room";
export { NA_RUA } from "./street/state";
