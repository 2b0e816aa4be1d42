/*
 * Publishes the street's functions on the shared hook object and passes pointer presses on `tela`
 * to the tags during free drive.
 */
import { ganchos } from "../../core";
import { race } from "../../race";
import { tela } from "../../shell";
import { desenha } from "./cars-drawing";
import { entrar, sair } from "./connection";
import { fechaAberto, ui } from "./interface";
import { NA_RUA } from "./state";
import { hud, toque } from "./tags";

/** Free drivers with an account share their avenue. */
export function instalaRua(): void {
  ganchos.RuaOnline = {
    // Read on each access, since a value copied at installation would go stale.
    get st() {
      return NA_RUA.st;
    },
    entrar,
    sair,
    ui,
    hud,
    fechaAberto,
    desenha,
  };
  if (typeof document === "undefined") return;
  document.addEventListener("pointerdown", (e) => {
    if (e.target === tela && race?.livre && toque(e)) e.preventDefault();
  });
}
