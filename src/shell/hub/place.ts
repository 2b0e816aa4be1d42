/** A place of the city that the hub can be set in. */
export type Lugar = "garagem" | "oficina" | "autodromo" | "rua" | "desmanche" | "mapa";

/** Where the player is. */
export let local: Lugar = "garagem";

/** The last place other than the map: on the map, where it was entered from. */
export let localAnt: Lugar = "garagem";

export const poeLocal = (lugar: Lugar, antes = lugar): void => {
  local = lugar;
  localAnt = antes;
};

/** Place names at the top of the hub. */
export const NOME_LOCAL: Readonly<Record<Lugar, string>> = {
  garagem: "Garagem",
  oficina: "Pistarra · Oficina do Vorara",
  autodromo: "Autódromo",
  rua: "Av. Industrial · Posto Brasil",
  desmanche: "Desmanche do Giovani",
  mapa: "Mapa da cidade",
};

export const ehLugar = (v: unknown): v is Lugar => typeof v === "string" && Object.hasOwn(NOME_LOCAL, v);
