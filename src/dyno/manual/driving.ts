import { ganchos, S } from "../../core";
import { Plataforma } from "../../platform";
import { condDe, setCond } from "../../save";
import { estadoTroca, semTirarPe, shiftDown, shiftUp, type Sim } from "../../sim";
import { impedeCorrer } from "../../workshop";
import { dinoAviso, dinoFala } from "./operator";
import { type DinoMan, dinoMan } from "./run-record";
import { dinoAtualizaUi } from "./screen-refresh";
import { fechaTrechoAberto } from "./stretch";

const RAD_POR_RPM = (2 * Math.PI) / 60;
/** The roller stands below this, m/s. */
const PARADO = 2;
/** s in which the clutch bites, on a standing roller and on a turning one. */
const ENGATE = { parado: 0.45, rodando: 0.25 };
/** A shift with the foot down: s that it takes longer, and clutch points that it costs. */
const FLARE = { t: 0.1, emb: 0.3 };

/** Starts the engine, or switches it off. */
export function dinoLigaMotor(v: boolean): void {
  const D = dinoMan;
  if (!D) return;
  if (v) {
    const recusa = D.cliente
      ? null
      : S.quebrado[D.id]
        ? "Motor quebrado não liga: a retífica é no Cofre."
        : impedeCorrer(D.id);
    if (recusa) {
      dinoAviso(recusa);
      return;
    }
    D.s.we = 900 * RAD_POR_RPM;
    D.s.broke = null;
    ganchos.somUi?.("engate");
  } else {
    D.marcha = 0;
    fechaTrechoAberto(D);
    ganchos.somUi?.("mover");
  }
  D.ligado = v;
  dinoAtualizaUi(true);
}

/** Engine speed that a gear would give on the roller as it turns now. */
const giroNaMarcha = ({ v, r, gears, final }: Sim, g: number): number =>
  ((v / r) * gears[g] * final * 60) / (2 * Math.PI);

/** Out of neutral: the lowest gear that the roller's speed allows. */
function engata(D: DinoMan): void {
  const { s } = D;
  let g = 0;
  if (s.v > PARADO) while (g < s.gears.length - 1 && giroNaMarcha(s, g) > D.t.shift) g++;
  s.gear = g;
  s.shifting = 0;
  s.clutch = 0;
  D.marcha = g + 1;
  D.dump = s.v < PARADO ? ENGATE.parado : ENGATE.rodando;
  s.sinceLaunch = 99;
  D.trocas.push({ t: D.tempo, baixo: false });
  ganchos.somUi?.("engate");
}

function comOPe(D: DinoMan): void {
  const { s } = D;
  s.flare = true;
  s.shifting += FLARE.t;
  if (!D.cliente) setCond(D.id, "emb", condDe(D.id, "emb") - FLARE.emb);
}

function sobe(D: DinoMan): void {
  const { s } = D;
  if (!shiftUp(s)) return;
  D.marcha = s.gear + 1;
  D.trocas.push({ t: D.tempo, baixo: false });
  const { fogo, estalo } = estadoTroca(s);
  if (fogo) ganchos.motorParam?.({ tipo: "corte", dur: Math.max(0.15, s.tTroca + 0.08) });
  else if (estalo) ganchos.motorParam?.({ tipo: "estalo" });
  else if (D.tps > 0.5 && !semTirarPe(s)) comOPe(D);
  ganchos.somUi?.("engate");
  Plataforma.vibra("leve");
}

function desce(D: DinoMan): void {
  const { s } = D;
  if (D.marcha === 1) {
    D.marcha = 0;
    ganchos.somUi?.("mover");
    return;
  }
  const { risk } = s;
  if (!shiftDown(s)) return;
  D.marcha = s.gear + 1;
  D.trocas.push({ t: D.tempo, baixo: true });
  if (s.risk - risk > 1) dinoFala("reduziu");
  ganchos.somUi?.("engate");
}

/** One gear up, or down to neutral. */
export function dinoMarcha(d: number): void {
  const D = dinoMan;
  if (!D || D.quebrou) return;
  if (d > 0) {
    if (D.marcha === 0) engata(D);
    else sobe(D);
  } else if (D.marcha > 0) desce(D);
  dinoAtualizaUi(true);
}
