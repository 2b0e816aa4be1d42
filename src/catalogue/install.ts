/*
 * Finishes the shared catalogue tables in place, once per module load. The engine parts and their
 * shop section go in first, then car names replace the markers in the texts, so the added entries
 * are covered too.
 */
import { PINTURAS_V13 } from "./parts/paints";
import { ganchos, RQ_CONFIG } from "../core";
import { BLOCOS_A_MAIS, MOTORES_COMPLETOS } from "./block-parts";
import { BLOCOS } from "./blocks";
import { CARS, nomeiaCarros } from "./car-models";
import { MOTORES } from "./engine-families";
import { txtCarros } from "./engine-of-car";
import { CAT, CAT_NOME, LOJA, PARTS } from "./parts";
import { KITS_SWAP } from "./swap-kits";

/** The engine catalogue joins the part catalogue and the shop. */
function completaCatalogo(): void {
  PARTS.bloco.push(...BLOCOS_A_MAIS);
  // A family already set stays; a block that BLOCOS lacks falls back to "ap".
  for (const peca of PARTS.bloco) peca.motor ??= BLOCOS[peca.id]?.fam ?? "ap";
  PARTS.motor = MOTORES_COMPLETOS;

  CAT.push(["motor", "Motor completo"]);
  CAT_NOME.motor = "Motor completo";
  LOJA.splice(1, 0, {
    id: "motores",
    nome: "Motores completos",
    desc: "Motor inteiro para trocar (swap): AP, boxer, OHC, Família II (injetada e a carburador), C20XE, 250, 151, V8, EA888, K20, Fire, VHC, Modular de cinco cilindros e TC",
    cats: ["motor"],
  });
}

/** Car names take the place of their markers in every text of the catalogue. */
function escreveNomes(): void {
  for (const modelo of Object.values(CARS)) modelo.desc = txtCarros(modelo.desc);
  for (const familia of Object.values(MOTORES)) {
    familia.titulo = txtCarros(familia.titulo);
    familia.desc = txtCarros(familia.desc);
  }
  // Needs PARTS.motor, which completaCatalogo assigns. Markers with an unknown car id stay as
  // written.
  for (const peca of [...PARTS.bloco, ...PARTS.motor]) peca.ef = txtCarros(peca.ef);
  for (const doModelo of Object.values(KITS_SWAP))
    for (const kit of Object.values(doModelo)) kit[1] = txtCarros(kit[1]);
}

let instalado = false;

/** Completes the tables of the catalogue; read-only afterwards. */
export function instalaCatalogo(): void {
  if (instalado) return;
  // Set before the work, so a call after a failure returns early instead of pushing the blocks and
  // shop section twice.
  instalado = true;
  nomeiaCarros(RQ_CONFIG.nomesReais !== false);
  completaCatalogo();
  escreveNomes();
  ganchos.PINTURAS_V13 = PINTURAS_V13;
}
