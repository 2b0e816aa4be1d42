import { instalaCatalogo } from "./catalogue";
import { instalaEntrada } from "./entrance";
import { instalaMemoriaDeTela, instalaPlataforma } from "./platform";
import { instalaSave, ouveOutrasAbas } from "./save";
import {
  instalaEstadoNaPagina,
  instalaMaos,
  instalaGuardaDeToques,
  instalaPalco,
  instalaSom,
  instalaTela,
  instalaTelaCheia,
  instalaTelas,
  instalaVoltar,
} from "./shell";

let montada = false;

/** The rooms that the title needs; `monta` begins with them where they aren't set up yet. */
export function montaEntrada(): void {
  if (montada) return;
  montada = true;

  // First of all: every room reads its stored values under the prefix that this sets.
  instalaSave();
  // Completes the tables that everything below reads.
  instalaCatalogo();
  if (typeof document !== "undefined") montaPagina();
  instalaEntrada();
}

/** The page's canvas, layers and listeners; tests and tools run without them. */
function montaPagina(): void {
  instalaEstadoNaPagina();
  instalaMemoriaDeTela();
  instalaPlataforma();
  instalaTela();
  instalaTelas();
  instalaPalco();
  instalaGuardaDeToques();
  instalaMaos();
  instalaVoltar();
  ouveOutrasAbas();
  instalaTelaCheia();
  instalaSom();
}
