/*
 * Lays out the window with the driver's full figure, portrait and look editor. The editor changes
 * the driver's record directly; each change redraws both pictures and postpones the save. Undo
 * restores the state noted at opening, and the final button saves at once and closes.
 */
import { $, el } from "../../platform";
import { S } from "../../core";
import { salvar } from "../../save";
import { abasDaJanela, charImg, charRet, fecharJanela, janelaArgs, refresh } from "../../shell";
import type { VisualPersonagem } from "../hooks";
import { url, visualDoPiloto } from "../pictures/pictures";
import { editorVisual, trocaVisual } from "./look-editor";

/** A burst of changes is written once. */
const ANTES_DE_SALVAR = 250;

/**
 * Checks S at the moment of saving, because the timer can fire after the state at opening has
 * gone.
 */
const salva = (): void => {
  if (S) salvar();
};

/** The hub window in which the player changes how the driver looks. */
export function renderVisualPiloto(corpo: HTMLElement): void {
  const visual = visualDoPiloto();
  const { apelido, nome, numero } = S.piloto;
  // Kept as text because the record itself is changed in place. The ??= keeps the first note when
  // refresh renders the window again, so undo still leads back to the opening state.
  janelaArgs["visAntes"] ??= JSON.stringify(visual);
  const inteiro = el("img", { class: "vj-corpo", alt: "Seu piloto de corpo inteiro", draggable: "false" });
  const retrato = el("img", { class: "vj-retrato", alt: "Retrato do seu piloto", draggable: "false" });
  let espera = 0;

  // Each call restarts the timer: changes at 0, 100 and 200 ms lead to one save at 450. If drawing
  // throws, the stock pictures stand in and the save is still planned.
  function redesenha(): void {
    try {
      inteiro.src = url(visual, "corpo", numero);
      retrato.src = url(visual, "retrato", numero);
    } catch {
      inteiro.src = charImg("voce");
      retrato.src = charRet("voce");
    }
    clearTimeout(espera);
    espera = window.setTimeout(salva, ANTES_DE_SALVAR);
  }

  function desfaz(): void {
    // Fills the same object again, since other holders of the record would miss a replacement.
    trocaVisual(visual, JSON.parse(String(janelaArgs["visAntes"])) as VisualPersonagem);
    salva();
    refresh();
  }

  function pronto(): void {
    salva();
    fecharJanela();
  }

  const editor = editorVisual(visual, { aoMudar: redesenha });
  // Relies on editorVisual giving its tab list the class "abas".
  abasDaJanela(corpo, $(".abas", editor)!);
  corpo.append(
    el(
      "div",
      { class: "vj" },
      el(
        "section",
        { class: "vj-palco" },
        el("div", { class: "vj-chao" }, inteiro),
        el(
          "div",
          { class: "vj-pe" },
          el(
            "div",
            { class: "vj-placa", translate: "no" },
            retrato,
            el("div", null, el("b", null, apelido), el("small", null, `${nome} · #${numero}`)),
          ),
          el(
            "button",
            { class: "btn", type: "button", title: "Volta ao visual de quando a janela abriu", onclick: desfaz },
            "Desfazer",
          ),
          el("button", { class: "btn pri", type: "button", onclick: pronto }, "Pronto"),
        ),
      ),
      editor,
    ),
  );
  // Fills the two pictures for the first time, as they start without a source.
  redesenha();
}
