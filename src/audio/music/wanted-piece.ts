/*
 * Names the piece of music that suits the moment, by its key in the track table. musTrilhaAlvo()
 * tries the title menus first, then the radio, then the race, scene or hub.
 */
import { local, janela, type Modo, modo } from "../../shell";
import { cenaAtual } from "../../story";
import { radioTrilha } from "../radio/radio";
import { MUS, MUS_FAIXAS } from "./music-state";

const DO_TITULO: readonly Modo[] = ["titulo", "novo", "creditos", "opcoes"];
/** Hub windows, places and scenes where hands are at work. */
const MUS_JAN_GARAGEM = ["oficina", "modulo", "dyno", "internet", "desmanche", "carros", "concessionaria", "visual"];
const LUGARES_GARAGEM: readonly string[] = ["garagem", "oficina", "desmanche"];
const CENAS_GARAGEM = ["garagem", "dyno", "desmanche"];

const musDoHub = (): string =>
  (janela && MUS_JAN_GARAGEM.includes(janela)) || LUGARES_GARAGEM.includes(local) ? "garagem" : "cidade";

/** The piece that this screen wants. */
export function musTrilhaAlvo(): string {
  if (DO_TITULO.includes(modo)) return "titulo";
  const radio = radioTrilha();
  if (radio) return radio;
  if (modo === "corrida") return "corrida";
  if (modo === "cena") return !cenaAtual || CENAS_GARAGEM.includes(cenaAtual.cena) ? "garagem" : "cidade";
  if (modo === "hub") return musDoHub();
  // Other modes keep the current piece if it is an own key of MUS_FAIXAS; inherited names such as
  // "constructor" fall back to the title.
  return MUS.atual && Object.hasOwn(MUS_FAIXAS, MUS.atual) ? MUS.atual : "titulo";
}
