/*
 * Puts the race tab into the window and keeps its room list fresh: a tick asks again after six
 * seconds, and a change of account empties it.
 */
import { aoTrocarConta, passosDoTique } from "../tick";
import { ABAS } from "../window/tabs";
import { carregarSalas, haQuantoPediu, RC } from "./open-rooms";
import { vistaRacha } from "./race-tab";

const SALAS_MS = 6_000;

export function instalaAbaDoRacha(): void {
  ABAS.racha = { rotulo: () => "Racha online", desenha: vistaRacha };
  aoTrocarConta.push(() => {
    RC.salas = null;
  });
  passosDoTique.salas = ({ agora, entrou, aba, sala }) => {
    if (entrou && aba === "racha" && !sala && haQuantoPediu(agora) > SALAS_MS && RC.insiste.pode(agora))
      void carregarSalas();
  };
}
