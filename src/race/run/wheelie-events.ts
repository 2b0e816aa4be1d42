/*
 * Turns the wheelie state of the simulation into messages, sounds and shaking. Queued warnings are
 * shown first, then come the repeating scrape of the bar, the refresh of the live tip and the
 * scrape of the bumper. The timers live on the `Emp` record itself, so they carry over from one
 * call to the next.
 */
import { atualizaDica } from "../controls/live-tip";
import { pop } from "../hud/messages";
import { ganchos, type Race } from "../../core";
import { Plataforma, OPC } from "../../platform";
import { toast } from "../../shell";
import { type AvisoEmpinada, type Emp, EMPINA, type Sim } from "../../sim";

declare module "../../sim/car/record" {
  interface Emp {
    /** s to the next scrape of the wheelie bar and of the bumper. */
    barraT?: number;
    raspaT?: number;
    /** The front was over the wheelie height on the last call. */
    noAr?: boolean;
  }
}

const RASPA_BARRA = 0.28;
const RASPA_PARA_CHOQUE = 0.3;

const treme = (R: Race | null, s: number): void => {
  if (R && OPC.tremor) R.tremor = Math.max(R.tremor, s);
};

function pouso(R: Race | null, { pancada }: Emp): void {
  const { pouso } = EMPINA;
  // The harder sound starts at the ratio of the two `EMPINA.pouso` values. A `pancada` of 0.5
  // shakes by 0.12 + 0.2 = 0.32 and vibrates lightly.
  ganchos.somUi?.(pancada >= pouso.pancada / pouso.quebra ? "empPancada" : "empPouso");
  treme(R, 0.12 + 0.4 * pancada);
  if (pancada > 0.3) Plataforma.vibra(pancada > 0.9 ? "forte" : "leve");
}

const MOSTRA: Record<AvisoEmpinada, (R: Race | null, s: Sim, emp: Emp) => void> = {
  raspa: (_R, s) => {
    ganchos.somUi?.("empRaspa");
    if (s.jogador) toast("O para-choque traseiro raspou no asfalto!", "pe");
  },
  pouso: (R, _s, emp) => pouso(R, emp),
  empenou: () => {
    toast("A queda empenou a suspensão dianteira: o carro ficou desalinhado.", "pe");
    pop("EMPENOU", "#ffb020");
  },
  quebrou: () => {
    ganchos.somUi?.("empQuebra");
    pop("QUEBROU A SUSPENSAO", "#ff3b30");
    atualizaDica();
  },
};

/** Shows and sounds the wheelie of one step of the race. */
export function empinadaNaTela(R: Race | null, s: Sim, dt = 0.016): void {
  const emp = s.emp;
  if (!emp) return;
  if (emp.avisos.length) for (const aviso of emp.avisos.splice(0)) MOSTRA[aviso](R, s, emp);

  if (R && s.barra && s.barHit > 0.3 && s.v > 1) {
    // An unset timer counts as 0, so the first contact sounds at once. It runs down only during
    // contact.
    emp.barraT = (emp.barraT ?? 0) - dt;
    if (emp.barraT <= 0) {
      emp.barraT = RASPA_BARRA;
      ganchos.somUi?.("barraRaspa");
    }
  }

  const noAr = emp.ang > 0;
  // The tip is refreshed only when the front rises or lands, not at every step; an unset `noAr`
  // counts as down.
  if (noAr !== !!emp.noAr) {
    emp.noAr = noAr;
    atualizaDica();
  }

  if (!R || !emp.raspa || s.v <= 2) return;
  emp.raspaT = (emp.raspaT ?? 0) - dt;
  if (emp.raspaT <= 0) {
    emp.raspaT = RASPA_PARA_CHOQUE;
    ganchos.somUi?.("empRaspa");
  }
  treme(R, 0.08);
}
