/*
 * Plugs the championships into the game: view and trophies as a hook, a tab that draws the view,
 * and a reset when the account changes.
 */
import { ganchos } from "../../core";
import { fill } from "../../platform";
import { aoTrocarConta } from "../tick";
import { ABAS } from "../window/tabs";
import { esqueceCampeonatos } from "./panel";
import { trofeus } from "./trophies";
import { vista } from "./view";

export function instalaCampeonatosOnline(): void {
  ganchos.CampOnline = { vista, trofeus };
  ABAS.camp = { rotulo: () => "Campeonatos", desenha: (onde) => fill(onde, vista()) };
  aoTrocarConta.push(esqueceCampeonatos);
}
