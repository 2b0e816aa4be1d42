/*
 * Paints the club's hall and puts each frame of it on the screen. The still picture comes from a
 * generator that pauses between its parts, so it can be spread over time or run through at once.
 * Frames fetch it from a cache under a key made of all that shapes it, then add the moving signs
 * and the curtain. Doors and network state decide whether rooms or shutters are shown.
 */
import { ganchos } from "../../core";
import type { Contexto, Tela } from "../../platform";
import { movReduzidoArv, oxC, VH, VW } from "../../shell";
import {
  brilhoEm,
  cacheHub,
  comecaFundo,
  cortina,
  type FundoDoHub,
  type Pintura,
  pintaTudo,
  pxR,
  pxRets,
} from "../art";
import { LUZ_DA_PORTA } from "./colours";
import { portaFechada, sala } from "./doors";
import { luzNoChao, reflexo, resina, vagas } from "./floor";
import { dupla } from "./people";
import { LARGO, plantaDoClube, portasDoClube, type PortaDoClube } from "./plan";
import { vitrine } from "./showcase";
import { letreiroDoClube, sinaisVivos, sinalDaPorta } from "./signs";
import { paredeDeChapa, telhado, varal } from "./walls";

/** A warm lamp that hangs low on its cable. */
function pendente(g: Contexto, x: number): void {
  pxR(g, x, 30, 0.5, 23, "#4a5a86");
  // Before the shade, which would otherwise be washed out by the added light.
  brilhoEm(g, x, 58, "#ffb45a", 22, 0.8);
  pxRets(g, [
    [x - 2, 52, 4, 2, "#2a2018"],
    [x - 4.5, 54, 9, 2, "#5a3a20"],
    [x - 6, 56, 12, 1.5, "#8a5a30"],
    [x - 4.5, 57.5, 9, 1, "#fff2cf"],
  ]);
}

function* pecasDoClube(g: Contexto, portas: readonly PortaDoClube[], aberto: boolean): Generator<void> {
  // Read once, so that all parts share one width even if the screen changes during a pause.
  const W = VW;
  g.translate(-oxC(), 0);
  const planta = plantaDoClube(W, portas);
  telhado(g, W);
  paredeDeChapa(g, W);
  yield;
  for (const [i, area] of planta.portas.entries()) {
    if (aberto) {
      sala(g, portas[i], area);
      sinalDaPorta(g, portas[i], area);
    } else portaFechada(g, area);
    yield;
  }
  vitrine(g, planta.mural);
  yield;
  resina(g, W);
  // Copies the wall from the canvas itself: doors and showcase must be painted by now, and the
  // resin must lie below the mirrored rows.
  yield* reflexo(g, W);
  const luzes = [
    ...planta.portas.map((a, i) => [a, LUZ_DA_PORTA[portas[i]]] as const),
    [planta.mural, "#ff9a3a"] as const,
  ];
  // The showcase comes last in the list, so a closed club keeps just its light.
  luzNoChao(g, W, aberto ? luzes : luzes.slice(-1));
  yield;
  vagas(g, planta.vagas);
  yield;
  // On a phone a door has no room beside its words.
  if (aberto && W < LARGO)
    for (const [i, { x }] of planta.portas.entries())
      if (i > 2) dupla(g, x - 3, i, [LUZ_DA_PORTA[portas[i - 1]], LUZ_DA_PORTA[portas[i]]]);
  // Middle of the whole row of doors: a first `x` of 10 and a last door at 200, 80 wide, give 145.
  // At least one door is needed.
  const meio = (planta.portas[0].x + planta.portas.at(-1)!.x + planta.portas.at(-1)!.w) / 2;
  varal(g, W);
  letreiroDoClube(g, Math.round(meio));
  pendente(g, Math.round(meio - W * 0.24));
  pendente(g, Math.round(meio + W * 0.24));
}

const pintura = (portas: readonly PortaDoClube[], aberto: boolean): Pintura =>
  comecaFundo(VH, 0, (g) => pecasDoClube(g, portas, aberto));

/** The hall of Clube 201, as wide as the screen; without a line to the world its shutters are down. */
export const fundoClubeHub = (aberto = true, portas: readonly PortaDoClube[] = portasDoClube()): Tela =>
  pintaTudo(pintura(portas, aberto));

/** Without a server, or a line to it, the shutters stay down. */
const temRede = (): boolean => !!ganchos.Online && globalThis.navigator?.onLine !== false;

export function fundoDoClube(): FundoDoHub {
  const [portas, aberto] = [portasDoClube(), temRede()];
  // The list joins with commas, as in "480|racha,chat|true"; another width, set of doors or
  // network state therefore asks for a new picture.
  return ["clube", `${VW}|${portas}|${aberto}`, () => pintura(portas, aberto)];
}

/** One frame of the club, under its window. */
export function desenhaClube(g: Contexto): void {
  const fundo = cacheHub(...fundoDoClube());
  if (fundo) g.drawImage(fundo, 0, 0, VW, VH);
  // Independent of the backdrop, which may not be there yet.
  if (temRede() && !movReduzidoArv()) {
    const portas = portasDoClube();
    const { portas: areas } = plantaDoClube(VW, portas);
    sinaisVivos(
      g,
      performance.now() / 1000,
      portas.map((p, i) => [p, areas[i]]),
    );
  }
  cortina(g, "clube");
}
