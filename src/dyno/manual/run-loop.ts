import { pintaMarcha, soltaTeclas } from "../../race";
import { janela, modo } from "../../shell";
import { desenhaQuadroDino } from "./dash-drawing";
import { desenhaTelaoDino } from "./live-big-screen";
import { dinoMan } from "./run-record";
import { dinoAtualizaUi } from "./screen-refresh";
import { dinoModo, encerraDino } from "./session";
import { passoDino } from "./step";

/** Longest frame, s: after a stall the car goes on, it doesn't jump. */
const QUADRO_MAX = 0.05;

/** Frame request of the running loop; 0: none runs. */
let dinoLaco = 0;

const naSala = (): boolean => modo === "hub" && janela === "dyno";

/** Drives and draws the car on the roller in every frame, for as long as its window is open. */
export function iniciaLacoDino(): void {
  if (dinoLaco) return;
  let antes = performance.now();
  let quadros = 0;
  const quadro = (agora: number): void => {
    const D = dinoMan;
    if (!D || dinoModo !== "manual" || !naSala()) {
      dinoLaco = 0;
      if (D && !naSala()) {
        encerraDino();
        soltaTeclas();
      }
      return;
    }
    dinoLaco = requestAnimationFrame(quadro);
    const dt = Math.min(QUADRO_MAX, Math.max(0, (agora - antes) / 1000));
    antes = agora;
    const { ui } = D;
    // The page is laid out in the first frame, and the first picture of each screen takes one of its own.
    quadros++;
    if (quadros > 3) passoDino(dt);
    if (!ui?.vivo.isConnected || quadros === 1) return;
    if (quadros !== 3) desenhaTelaoDino(ui.cv, D);
    if (quadros === 2) return;
    desenhaQuadroDino(ui.cq, D);
    dinoAtualizaUi();
    pintaMarcha(D.marcha, D.marcha ? String(D.marcha) : "N");
  };
  dinoLaco = requestAnimationFrame(quadro);
}
