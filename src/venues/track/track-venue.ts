import { LEN } from "../../sim";
import { bandeirinhasCen } from "./bunting";
import { nuvensCen } from "../horizon/clouds";
import { frenteCen } from "../ground/foreground-band";
import { adiantaChao } from "../ground/ground-strip";
import { arquibancadaEmPartes } from "./grandstand";
import { morrosCen, type OpcoesMorros } from "../horizon/hills";
import { PAISAGENS } from "../landscapes";
import { serraCen } from "../horizon/lettered-hills";
import { torresLuzCen } from "../horizon/light-towers";
import { boxesCen } from "./paddock";
import type { PaletaCena } from "../../shell";
import { cam_, marco_ } from "../scenery";
import type { Camada, CenarioMontado, Festa } from "../scenery-records";
import { tendaPatrocinioCen } from "./sponsor-tent";
import { equipePistaCen } from "../people/start-crew";
import { torreCronoCen } from "./timing-tower";
import { placarCen, telaoCen } from "./track-boards";
import { chaoPistaCen } from "./track-surface";
import { muroPistaCen } from "./track-wall";
import { arvoredoCen } from "../horizon/tree-line";
import { corpoArvore } from "../start-tree/tree-body";

const MORROS: OpcoesMorros = {
  h: 90,
  cor1: "#5f8a98",
  cor2: "#3f7a4c",
  topo: "#5a9a58",
  base1: 46,
  amp1: 18,
  base2: 30,
  amp2: 13,
};

/** Green hills with the sponsor's letters, and a line of trees. */
function* colinas(Pal: PaletaCena): Generator<Camada | null> {
  yield cam_(0.025, 86, yield* morrosCen(Pal, 27, MORROS));
  yield cam_(0.045, 30, yield* serraCen(Pal, 29));
  yield cam_(0.1, 104, yield* arvoredoCen(Pal, 41));
}

/**
 * Where the sponsor's tent stands: in a gap of the stands, or behind them, so that an event's landscape stays open. Low
 * stands wouldn't hide it.
 */
function lugarDaTenda(festa: Festa | null): [f: number, dx: number, y: number] {
  if (!festa) return [0.5, 12, 76];
  if (festa.espelho) return [0.3, 160, 90];
  if (festa.semTenda) return [0.3, -340, 76];
  return [0.3, festa.alta === false ? -75 : -248, 76];
}

/**
 * A drag strip, piece by piece; `festa` dresses it for an event. The result has to be run through: the scenery engine
 * does so over several frames.
 */
export function* montaAutodromo(C: CenarioMontado, Pal: PaletaCena, festa: Festa | null = null): Generator {
  const { camadas } = C;
  const dia = Pal.periodo === "dia";
  // Every place has clouds of its own.
  const nuvens = 7 + (festa?.texto?.length ?? 0);
  if (dia || Pal.periodo === "anoitecer" || Pal.chuva)
    yield camadas.push(cam_(0.012, -100, yield* nuvensCen(Pal, nuvens, dia ? 9 : 6), { deriva: 3 }));
  const fundo = festa?.fundo ?? "";
  const paisagem = Object.hasOwn(PAISAGENS, fundo) ? PAISAGENS[fundo] : colinas;
  for (const camada of paisagem(Pal)) yield camada && camadas.push(camada);
  yield camadas.push(cam_(0.22, 96, yield* boxesCen(Pal, 46 + nuvens, !!festa && festa.varal !== false)));
  yield camadas.push(cam_(0.32, 0, yield* torresLuzCen(Pal, 59, festa ? [140, 470, 820] : [150, 660])));

  const tenda = tendaPatrocinioCen(Pal);
  const [fTenda, dxTenda, yTenda] = lugarDaTenda(festa);
  yield camadas.push(marco_(fTenda, -4, dxTenda, yTenda, tenda.c, { luzes: tenda.luzes }));

  const arq = festa
    ? yield* arquibancadaEmPartes(Pal, 63, { alta: true, dens: 0.88, bandeiras: 0.05, mastros: true, ...festa })
    : yield* arquibancadaEmPartes(Pal, 61);
  yield camadas.push(cam_(0.5, (festa ? 186 : 180) - arq.h, arq, { quadros: arq.quadros, fps: 3 }));

  if (festa) {
    if (festa.varal !== false) yield camadas.push(cam_(0.62, 35, yield* bandeirinhasCen(Pal, 67, festa.varal)));
    // Low enough to be read under the race's buttons, or right of its clock.
    const telao = telaoCen(Pal);
    camadas.push(
      marco_(0.7, 1, festa.espelho ? -225 : 18, 88, telao.c, { luzes: telao.luzes, telao: festa.texto ?? "" }),
    );
    C.festa = festa;
  }
  const torre = torreCronoCen(Pal);
  camadas.push(marco_(0.72, 5, 30, 88, torre.c, { luzes: torre.luzes, crono: true }));
  // Behind the wall, so that its posts cut no board.
  camadas.push(marco_(1, LEN, 26, 64, placarCen(Pal).c, { placar: true, so: "marcos", naChegada: true }));
  // The start tree stands before the gap between two boards.
  yield camadas.push(cam_(1, 104, yield* muroPistaCen(Pal, 79, festa?.corFaixa), { dx: 288 }));
  const { quadros } = equipePistaCen(Pal);
  yield camadas.push(marco_(1, -9.5, 0, 96, quadros[0], { quadros, fps: 2, so: "equipe" }));
  // The tree itself is drawn with the cars, as soon as the place stands.
  yield corpoArvore(Pal);

  yield* chaoPistaCen(C, Pal);
  yield* frenteCen(C, Pal, festa ? "festa" : "pista");
  yield* adiantaChao(C, LEN);
}
