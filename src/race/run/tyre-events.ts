/*
 * Turns the warnings queued in `pn.avisos` into messages, sounds and shaking, then repeats the rim
 * noise while a car with a burst tyre keeps rolling.
 */
import { atualizaDica } from "../controls/live-tip";
import { pop } from "../hud/messages";
import { clamp, ganchos, type Race } from "../../core";
import { Plataforma, OPC } from "../../platform";
import { toast } from "../../shell";
import type { AvisoPneu, Sim } from "../../sim";

const ARO_BATE = 0.28;

const treme = (R: Race | null, s: number): void => {
  // The larger value stays, so a weak shake can't cut a strong one short.
  if (R && OPC.tremor) R.tremor = Math.max(R.tremor, s);
};

const MOSTRA: Record<AvisoPneu, (R: Race | null, s: Sim) => void> = {
  estouro: (R, s) => {
    if (s.pn) s.pn.estourouT = s.time;
    pop("ESTOUROU O PNEU", "#ff3b30");
    ganchos.somUi?.("pneuEstouro");
    Plataforma.vibra("forte");
    treme(R, 0.45);
    atualizaDica();
  },
  furo: () => {
    toast("Pneu furado: está murchando. Tire o pé e encoste.", "pe");
    ganchos.somUi?.("pneuVaza");
  },
  roda: () => toast("Rodando no aro: a roda estragou.", "pe"),
  vai: () => {
    toast("O pneu vai estourar: solte o acelerador!", "pe");
    pop("VAI ESTOURAR", "#ff3b30");
  },
};

/** Shows and sounds the tyres of one step of the race. */
export function pneuNaTela(R: Race | null, s: Sim, dt = 0.016): void {
  const pn = s.pn;
  if (!pn) return;
  // `splice(0)` empties the queue as it hands it over, so a warning shows once.
  if (pn.avisos.length) for (const aviso of pn.avisos.splice(0)) MOSTRA[aviso](R, s);
  if (!R || !pn.estourou || s.v <= 2) return;
  treme(R, 0.1 + 0.1 * clamp(s.v / 40, 0, 1));
  // The countdown starts again at 0.28 s, so steps of 0.016 s give a knock about every 18 steps.
  pn.som -= dt;
  if (pn.som > 0) return;
  pn.som = ARO_BATE;
  ganchos.somUi?.("pneuAro");
}
