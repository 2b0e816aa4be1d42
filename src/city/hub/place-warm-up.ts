import { quandoFolgar, S } from "../../core";
import { modo, local } from "../../shell";
import { climaDoDia } from "../../sim";
import { adiantaCenario, cenarioDaCorrida, cenarioPorLocal } from "../../venues";
import { adiantaFundos } from "../art";
import { fundoDoClube } from "../club";
import { fundoDaFachada, fundoDaSala } from "../dyno-shop";
import { fundoDaGaragem } from "../garage";
import { adiantaMapa } from "../map";
import { adiantaPessoas } from "../person";
import { quemEstaNoPosto } from "./place-drawing";
import { fundoDoDesmanche } from "../scrapyard";
import { fundoDoPosto } from "../station";

let naPista = false;

/** The avenue of free drive and most street races, and the strip of the Autódromo: they take long to paint. */
function adiantaPistas(): void {
  if (naPista) return;
  naPista = true;
  quandoFolgar(() => {
    naPista = false;
    if (modo !== "hub") return;
    const pistas = [cenarioDaCorrida({ tipo: "livre", local: "rua", cenario: "avenida" }), cenarioPorLocal("pista")];
    if (!pistas.every(adiantaCenario)) adiantaPistas();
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
  adiantaPistas();
}
