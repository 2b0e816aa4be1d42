/*
 * Starts the change to a ready version and covers the page meanwhile. The cover's element in the
 * page is the only state: it is there exactly while the cover shows.
 */
import { $, el } from "../../platform";
import { ganchos } from "../../core";
import { toast } from "../../shell";
import { arvore } from "./tree";

const ID = "ota-troca";

export const trocaNaTela = (): boolean => $(`#${ID}`) !== null;

/** Covers everything until the page opens anew. */
export function mostrarTroca(): void {
  // A second call keeps the cover that is there, so its id stays unique.
  if (trocaNaTela()) return;
  const { versao } = ganchos.Atualizacao!.situacao();
  document.body.append(
    el(
      "div",
      { id: ID, role: "status" },
      arvore("g", { fase: "pronta" }),
      el("b", null, `Trocando para a versão ${versao || "nova"}`),
      el("p", null, "O jogo foi salvo. Ele abre de novo em alguns segundos."),
    ),
  );
}

export const esconderTroca = (): void => $(`#${ID}`)?.remove();

function ficou(): void {
  esconderTroca();
  toast("O jogo não foi salvo, por isso a versão nova espera. Nada se perdeu: continue jogando.", "pe");
}

/** The player wants the ready version. True when the switch started. */
export function trocar(): boolean {
  const { Atualizacao } = ganchos;
  if (!Atualizacao?.podeTrocar()) return false;
  // Refused with a hint before the cover goes up, so the player can go on.
  if (!Atualizacao.livre()) {
    toast("Termine o que está fazendo: a versão nova entra quando voltar ao menu.", "al");
    return false;
  }
  mostrarTroca();
  // A false answer and a rejection both end in ficou, which uncovers the game; after true the
  // cover stays.
  Atualizacao.trocarAgora().then((foi) => foi || ficou(), ficou);
  return true;
}
