/*
 * Gives the race its ghost functions and has the tick resend waiting runs while entrou holds.
 */
import { passosDoTique } from "../tick";
import { instalaFantasmas } from "./ghost-trace";
import { reenviarPendentes } from "./publish";

export function instalaPassadas(): void {
  instalaFantasmas();
  passosDoTique.pendentes = ({ agora, entrou }) => {
    if (entrou) void reenviarPendentes(agora);
  };
}
