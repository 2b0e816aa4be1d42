/*
 * Two generators fill the layer list of a scene, one for the fuel station and one for the
 * industrial avenue. They push the backdrop from the farthest layer to the pavement, with the
 * first number of cam_ rising from 0.012 to 1, then the things that stand on the street, and last
 * hand the whole scene to the ground and foreground painters. They yield between steps, so the
 * caller can spread the work and must run them to the end for a complete scene.
 */
import { calcadaCen } from "./pavement";
import { nuvensCen } from "../horizon/clouds";
import { conteinersCen } from "./containers";
import { guindastesCen } from "../horizon/cranes";
import { alambradoCen } from "../track/fence";
import { frenteCen } from "../ground/foreground-band";
import { postoCen } from "./fuel-station";
import { chaoCen } from "../ground/ground-surface";
import { morrosCen } from "../horizon/hills";
import { industriaCen } from "../horizon/industrial-skyline";
import { casasBairroCen } from "./neighbourhood";
import type { PaletaCena } from "../../shell";
import { carrosParadosArteCen, carrosParadosCen, preparaEstacionados } from "./parked-cars";
import { sobradosCen } from "./row-houses";
import { cam_, marco_ } from "../scenery";
import type { CenarioMontado, Marco, OpcoesMarco } from "../scenery-records";
import { cidadeCen, predinhosCen } from "../horizon/skylines";
import { galeraCen } from "../people/standing-crowd";
import { placaPareCen } from "./stop-sign";
import { postesRuaCen } from "./street-poles";
import { galpoesCen } from "./warehouses";
import { LEN } from "../../sim";

/** A dry night is clear. */
const comNuvens = (Pal: PaletaCena): boolean => Pal.periodo !== "noite" || Pal.chuva;

/** People at xm metres. */
function galera(Pal: PaletaCena, seed: number, n: number, larg: number, xm: number, extra: OpcoesMarco = {}): Marco {
  const { quadros, luzes } = galeraCen(Pal, seed, n, larg);
  // The first frame serves as the still picture, so there must be at least one. The extras are
  // spread last and win over the defaults.
  return marco_(1, xm, 0, 76, quadros[0], { quadros, luzes, fps: 3, so: "marcos", ...extra });
}

/** The fuel station in a hillside neighbourhood. */
export function* montaPosto(C: CenarioMontado, Pal: PaletaCena): Generator {
  const { camadas } = C;
  // The inner yield* passes on the painter's own pauses and gives back its finished layer; the
  // outer yield pauses again after the push. On a dry night nothing is pushed here, so the later
  // layers sit one place earlier: don't rely on a fixed index.
  if (comNuvens(Pal)) yield camadas.push(cam_(0.012, -100, yield* nuvensCen(Pal, 3, 5), { deriva: 2 }));
  const morros = yield* morrosCen(Pal, 21, {
    h: 116,
    favela: 0.85,
    cor1: "#5a6a8a",
    cor2: "#4a5a6a",
    topo: "#6a7a8a",
    base1: 64,
    amp1: 20,
    base2: 46,
    amp2: 18,
  });
  yield camadas.push(cam_(0.025, 60, morros));
  const cidade = yield* cidadeCen(Pal, 33, {
    h: 176,
    wMin: 12,
    wMax: 34,
    hMin: 30,
    hMax: 150,
    exp: 2.1,
    gap: 4,
    cores: ["#6a7088", "#5a6078", "#7a7a90", "#565a70", "#8088a0"],
    acesas: 0.32,
    nev: [0.4, 0.55],
  });
  yield camadas.push(cam_(0.05, 0, cidade));
  yield camadas.push(cam_(0.11, 68, yield* predinhosCen(Pal, 45)));
  yield camadas.push(cam_(0.24, 106, yield* sobradosCen(Pal, 52)));
  yield camadas.push(cam_(0.5, 22, yield* casasBairroCen(Pal, 64), { dx: -14 }));
  // This painter is no generator: the station is made in one go, and its lights travel with the
  // picture.
  const posto = postoCen(Pal);
  yield camadas.push(marco_(0.58, -1.5, -222, 58, posto.c, { luzes: posto.luzes }));
  yield camadas.push(cam_(0.8, 18, yield* postesRuaCen(Pal, 71)));
  yield camadas.push(cam_(1, 162, yield* calcadaCen(Pal, 81)));
  yield camadas.push(galera(Pal, 91, 9, 210, -6.2));
  yield camadas.push(galera(Pal, 93, 5, 130, LEN + 2.5, { naChegada: true }));
  camadas.push(marco_(1, LEN + 1.2, 0, 84, placaPareCen(Pal), { so: "marcos", naChegada: true }));

  yield* chaoCen(C, Pal, "rua");
  yield* frenteCen(C, Pal, "rua");
  // Set after the ground and the foreground have run, so neither sees this value while it paints.
  C.faixaPedestre = 30;
}

/** Cars at the kerb: the game's own, or plain ones while their art isn't there. */
function carrosParados(Pal: PaletaCena): Marco {
  // One missing car is enough to make the art painter throw, and then all three are replaced: own
  // and plain cars never mix. Any other error in there ends in the plain cars too.
  try {
    const { c, luzes, esc } = carrosParadosArteCen(Pal);
    return marco_(1, -12, 0, 86, c, { luzes, esc, so: "marcos" });
  } catch {
    const { c, luzes } = carrosParadosCen(Pal, 97);
    // The plain cars have their ground at row 94 and the others at 96, hence 88 here and 86 above:
    // both add up to 182, and the wheels stand on the same line.
    return marco_(1, -12, 0, 88, c, { luzes, so: "marcos" });
  }
}

/** The industrial avenue under sodium lights. */
export function* montaAvenida(C: CenarioMontado, Pal: PaletaCena): Generator {
  const { camadas } = C;
  if (comNuvens(Pal)) yield camadas.push(cam_(0.012, -100, yield* nuvensCen(Pal, 5, 5), { deriva: 2 }));
  const morros = yield* morrosCen(Pal, 23, {
    h: 80,
    cor1: "#4a5268",
    cor2: "#3a4258",
    topo: "#4a5468",
    base1: 40,
    amp1: 12,
    base2: 28,
    amp2: 10,
    nev: 0.5,
  });
  yield camadas.push(cam_(0.02, 96, morros));
  yield camadas.push(cam_(0.045, 8, yield* industriaCen(Pal, 35)));
  yield camadas.push(cam_(0.1, 0, yield* guindastesCen(Pal, 47)));
  yield camadas.push(cam_(0.26, 60, yield* galpoesCen(Pal, 55)));
  yield camadas.push(cam_(0.5, 108, yield* conteinersCen(Pal, 66)));
  yield camadas.push(cam_(0.82, 14, yield* alambradoCen(Pal, 73), { dx: -4 }));
  // The last argument asks for the broken pavement, with its holes and more weeds.
  yield camadas.push(cam_(1, 162, yield* calcadaCen(Pal, 83, true)));
  // Has to come before the cars are placed: it goes through their parts in small steps, while the
  // next line paints all three without a pause.
  yield* preparaEstacionados();
  yield camadas.push(carrosParados(Pal));
  yield camadas.push(galera(Pal, 95, 8, 196, 1.8));
  yield camadas.push(galera(Pal, 99, 5, 130, LEN + 2.5, { naChegada: true }));

  yield* chaoCen(C, Pal, "avenida");
  yield* frenteCen(C, Pal, "avenida");
}
