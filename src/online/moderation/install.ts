/*
 * Adds the moderation tab to the window's tab table, present while `ehAdmin` holds, and checks the
 * rights again when the window opens or an administrator's account changes.
 */
import { fill } from "../../platform";
import { aoTrocarConta } from "../tick";
import { ABAS } from "../window/tabs";
import { aoAbrirOnline } from "../window/window";
import { AdminOnline, confere, ehAdmin, rotulo } from "./admin";
import { vista } from "./view";

export function instalaModeracao(): void {
  ABAS.admin = {
    rotulo,
    existe: ehAdmin,
    desenha: (onde) => fill(onde, vista()),
  };
  aoAbrirOnline.push(confere);
  // Its tab leaves with the administrator.
  aoTrocarConta.push(() => AdminOnline.admin && confere());
}
