import { quandoFolgar, S } from "../../core";
import { modo, local } from "../../shell";
import { climaDoDia } from "../../sim";
import { adiantaCenario, cenarioDaCorrida } from "../../venues";
import { adiantaFundos } from "../art";
import { fundoDoClube } from "../club";
import { fundoDaFachada, fundoDaSala } from "../dyno-shop";
import { fundoDaGaragem } from "../garage";
import { adiantaMapa } from "../map";
import { adiantaPessoas } from "../person";
import { quemEstaNoPosto } from "./place-drawing";
import { fundoDoDesmanche } from "../scrapyard";
import { fundoDoPosto } from "../station";

let naAvenida = false;

/** Free drive and most street races go there: it takes longer to paint than anybody likes to wait. */
function adiantaAvenida(): void {
  if (naAvenida) return;
  naAvenida = true;
  quandoFolgar(() => {
    naAvenida = false;
    if (modo !== "hub") return;
    if (!adiantaCenario(cenarioDaCorrida({ tipo: "livre", local: "rua", cenario: "avenida" }))) adiantaAvenida();
  });
}

/** Paints the places one can go to from here while the player looks around. */
export function aqueceLugares(): void {
  const { noite } = climaDoDia(S.dia);
  if (local !== "mapa") adiantaMapa();
  quandoFolgar(() => {
    if (modo !== "corrida") adiantaPessoas(["tedim", ...quemEstaNoPosto()]);
  });
  const daqui = local === "oficina" ? [fundoDaSala(noite)] : [];
  adiantaFundos([
    ...daqui,
    fundoDaFachada(noite),
    fundoDoPosto(),
    fundoDoDesmanche(),
    fundoDaGaragem(S.nivel, S.piloto.numero, noite),
    fundoDoClube(),
  ]);
  adiantaAvenida();
}
