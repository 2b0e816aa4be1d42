/*
 * Fills the story tables of `events` once, then makes them ready for use: the act installers run
 * first, a pass over the texts puts car names in, and the tables are hung on `ganchos` for other
 * rooms. The tables are shared objects changed in place.
 */
import { instalaAto5 } from "./act-5/install";
import { instalaAto6 } from "./act-6/install";
import { instalaAto7 } from "./act-7/install";
import { instalaAtos0a4 } from "./acts-0-4/install";
import { instalaAtos15a21 } from "./acts-15-21/install";
import { instalaAtos22a28 } from "./acts-22-28/install";
import { instalaAtos29a35 } from "./acts-29-35/install";
import { instalaAtos8a14 } from "./acts-8-14/install";
import { txtCarros } from "../catalogue";
import { ganchos } from "../core";
import { ATOS, CAMPEONATOS, CENAS, ELIM_HIST, ENCOMENDAS, EVENTOS, MISSOES } from "../events";

/** Car names take the place of their markers, except in scenes, which write them when they are shown. */
function escreveNomes(): void {
  for (const m of MISSOES) {
    m.titulo = txtCarros(m.titulo);
    m.desc = txtCarros(m.desc);
    // `&&=` leaves a missing or empty text as it is.
    m.requerTxt &&= txtCarros(m.requerTxt);
    for (const o of m.obj) {
      o.txt &&= txtCarros(o.txt);
      if (o.tipo !== "compra") continue;
      o.titulo &&= txtCarros(o.titulo);
      o.desc &&= txtCarros(o.desc);
    }
  }
  for (const prova of [EVENTOS, CAMPEONATOS, ELIM_HIST].flatMap((tabela) => Object.values(tabela))) {
    prova.titulo = txtCarros(prova.titulo);
    prova.desc = txtCarros(prova.desc);
  }
  for (const e of Object.values(ENCOMENDAS)) e.sintoma &&= txtCarros(e.sintoma);
}

let instalado = false;

/** Fills the story's tables, block by block: each may change what stands there already. */
export function instalaConteudo(): void {
  if (instalado) return;
  // Set before the installers run, so a second call returns at once, even after one of them has
  // thrown.
  instalado = true;
  instalaAtos0a4();
  instalaAto5();
  instalaAto6();
  instalaAto7();
  instalaAtos8a14();
  instalaAtos15a21();
  instalaAtos22a28();
  instalaAtos29a35();
  // Has to follow every block: a text added after this pass would keep its markers.
  escreveNomes();
  // Hung by reference, so scenes that trazCenas adds to CENAS later show up here too.
  if (ATOS.length) Object.assign(ganchos, { ATOS, CAMPEONATOS, CENAS, ELIM_HIST, ENCOMENDAS, EVENTOS, MISSOES });
}
