import { instalaRachas } from "./multiplayer";
import { instalaOnline } from "./online";

/** The rooms in which players meet: a script of their own, for whoever goes online. */
export function montaOnline(): void {
  instalaOnline();
  instalaRachas();
}
