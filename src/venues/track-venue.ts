/*
 * Fills `camadas` of the record it is given with painted layers and placed objects, from the
 * clouds to the scoreboard, then passes the same record to the ground and foreground builders.
 * Nothing is returned, so the caller reads the outcome from that record, which stays partial until
 * the generator has run to its end. An event picks the hills, moves the grandstand and light
 * towers, and adds bunting and a big screen.
 */
import { LEN } from "../sim";
import { bandeirinhasCen } from "./bunting";
import { nuvensCen } from "./clouds";
import { frenteCen } from "./foreground-band";
import { arquibancadaCen } from "./grandstand";
import { chaoCen } from "./ground-surface";
import { morrosCen, type OpcoesMorros } from "./hills";
import { serraCen } from "./lettered-hills";
import { torresLuzCen } from "./light-towers";
import { boxesCen } from "./paddock";
import type { PaletaCena } from "./palettes";
import { cam_, marco_ } from "./scenery";
import type { CenarioMontado, Festa } from "./scenery-records";
import { marCen } from "./sea";
import { tendaPatrocinioCen } from "./sponsor-tent";
import { equipePistaCen } from "./start-crew";
import { torreCronoCen } from "./timing-tower";
import { placarCen, telaoCen } from "./track-boards";
import { muroPistaCen } from "./track-wall";
import { arvoredoCen } from "./tree-line";

/**
 * The whole entry goes to `morrosCen`, while `y` also places the layer. For the two land backdrops
 * `y + h` comes to 176 (40 + 136 and 86 + 90); by the sea it is 46, close to the 44 at which the
 * sea layer is placed.
 */
const MORROS: Readonly<Record<"mar" | "frio" | "comum", OpcoesMorros & { y: number }>> = {
  mar: { y: 6, h: 40, cor1: "#8aa2ae", cor2: "#7894a0", topo: "#8eaab0", base1: 14, amp1: 9, base2: 8, amp2: 6 },
  frio: {
    y: 40,
    h: 136,
    cor1: "#8aa0bc",
    cor2: "#64788e",
    topo: "#e8eef6",
    base1: 86,
    amp1: 34,
    base2: 58,
    amp2: 26,
    nev: 0.3,
  },
  comum: { y: 86, h: 90, cor1: "#5f8a98", cor2: "#3f7a4c", topo: "#5a9a58", base1: 46, amp1: 18, base2: 30, amp2: 13 },
};

/**
 * A drag strip, piece by piece; `festa` dresses it for an event. The result has to be run through: the scenery engine
 * does so over several frames.
 */
export function* montaAutodromo(C: CenarioMontado, Pal: PaletaCena, festa: Festa | null = null): Generator {
  const { camadas } = C;
  const dia = Pal.periodo === "dia";
  // A dry night gets no cloud layer; rain brings one at any hour.
  if (dia || Pal.periodo === "anoitecer" || Pal.chuva)
    yield camadas.push(cam_(0.012, -100, nuvensCen(Pal, 7, dia ? 9 : 6), { deriva: 3 }));
  const fundo = festa?.fundo ?? "comum";
  const morros = MORROS[fundo];
  yield camadas.push(cam_(0.025, morros.y, morrosCen(Pal, 27, morros)));
  yield camadas.push(fundo === "mar" ? cam_(0.045, 44, marCen(Pal, 31)) : cam_(0.045, 30, serraCen(Pal, 29)));
  yield camadas.push(cam_(0.1, 104, arvoredoCen(Pal, 41)));
  yield camadas.push(cam_(0.22, 96, boxesCen(Pal, 53, !!festa)));
  yield camadas.push(cam_(0.32, 0, torresLuzCen(Pal, 59, festa ? [140, 470, 820] : [150, 660])));

  // `festa` is spread last, so its own fields win over the defaults written before it.
  const arq = festa
    ? arquibancadaCen(Pal, 63, { alta: true, dens: 0.88, bandeiras: 0.05, mastros: true, ...festa })
    : arquibancadaCen(Pal, 61);
  yield camadas.push(cam_(0.5, festa ? 66 : 88, arq, { quadros: arq.quadros, fps: 3 }));

  if (festa) {
    yield camadas.push(cam_(0.62, 44, bandeirinhasCen(Pal, 67)));
    const telao = telaoCen(Pal);
    // The screen, the timing tower and the tent are built in one step, since the next yield comes
    // only with the tent.
    camadas.push(marco_(0.7, 1, 40, 46, telao.c, { luzes: telao.luzes, telao: festa.texto ?? "" }));
    C.festa = festa;
  }
  const torre = torreCronoCen(Pal);
  camadas.push(marco_(0.72, 5, 30, 88, torre.c, { luzes: torre.luzes }));
  const tenda = tendaPatrocinioCen(Pal);
  yield camadas.push(marco_(0.3, -4, -100, 88, tenda.c, { luzes: tenda.luzes }));
  yield camadas.push(cam_(1, 104, muroPistaCen(Pal, 79)));
  const { quadros } = equipePistaCen(Pal);
  camadas.push(marco_(1, -9.5, 0, 96, quadros[0], { quadros, fps: 2, so: "marcos" }));
  yield camadas.push(marco_(1, LEN, 26, 66, placarCen(Pal).c, { placar: true, so: "marcos", naChegada: true }));

  yield chaoCen(C, Pal, "pista");
  // This runs only when the generator is resumed after its last yield.
  frenteCen(C, Pal, festa ? "festa" : "pista");
}
