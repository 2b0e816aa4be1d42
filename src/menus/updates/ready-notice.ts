import { $, daVisita, el, naVisita } from "../../platform";
import { ganchos } from "../../core";
import { estaLivre, ignoraToques, modo } from "../../shell";
import { fraseDe } from "./phrases";
import { trocar } from "./switch";
import { arvore } from "./tree";

const ID = "ota-aviso";
/** The version whose notice this visit has seen. */
const CHAVE = "rq_ota_avisou";
const TENTA_MS = 2000;
const VIDA_MS = 15_000;

let tentativa = 0;

/** Says once a visit that a version is ready, as soon as nothing is interrupted by it. */
export function avisaPronta(): void {
  const { Atualizacao } = ganchos;
  const s = Atualizacao?.situacao();
  if (!Atualizacao || s?.fase !== "pronta" || s.trocando) return;
  // The title has its plaque, and who searched from the settings reads it there.
  if (modo === "titulo" || $("#ota-secao")) return;
  const versao = s.versao || "?";
  if (daVisita(CHAVE) === versao) return;
  if (!Atualizacao.livre() || !estaLivre()) {
    clearTimeout(tentativa);
    tentativa = window.setTimeout(avisaPronta, TENTA_MS);
    return;
  }
  naVisita(CHAVE, versao);
  $(`#${ID}`)?.remove();
  const aviso = el(
    "div",
    { id: ID, class: "painel moldura", role: "status" },
    arvore("i", s),
    el("span", { class: "ota-frase" }, fraseDe(s)),
    el(
      "button",
      {
        class: "btn pri ota-pequeno",
        type: "button",
        onclick: () => {
          aviso.remove();
          trocar();
        },
      },
      "ATUALIZAR",
    ),
    el("button", { class: "btn ota-pequeno", type: "button", onclick: () => aviso.remove() }, "depois"),
  );
  document.body.append(aviso);
  // It may have come where something else was about to be pressed.
  ignoraToques();
  setTimeout(() => aviso.remove(), VIDA_MS);
}
