import { S } from "../src/core";
import { OPC } from "../src/platform";
import {
  avancaCorrida,
  BURN,
  irBurnout,
  irStage,
  keys,
  luzPedeTroca,
  naoFrita,
  nitroAperta,
  race,
  rpmDe,
  soltaTeclas,
  trocar,
} from "../src/race";
import { semTirarPe } from "../src/sim";

/** How somebody drives: the whole race runs, pedal by pedal. */
export interface Habitos {
  /** From the green to the clutch, s. */
  reacao: number;
  /** Shifts so far under the light, rpm. */
  cedo: number;
  /** Shifts so long after the light, s. */
  tarde?: number;
  burnout: boolean;
  /** His hands never get better: he only does what is a choice. */
  teimoso?: boolean;
  /** Frames a second of his device. */
  fps?: number;
}

/** Somebody does as he is told, as well as he can: a habit gives way slowly. */
const CEDE = 0.85;
const REACAO_MELHOR = 0.3;
const CEDO_MELHOR = 300;

/** Hears what the card or the mentor says. */
export function ouve(h: Habitos, txt: string): void {
  if (/burnout antes de alinhar/.test(txt)) h.burnout = true;
  if (/câmbio Assistido/.test(txt)) OPC.cambio = "auto";
  if (h.teimoso) return;
  if (/verde acender/.test(txt)) h.reacao = Math.min(h.reacao, Math.max(REACAO_MELHOR, CEDE * h.reacao));
  if (/shift light acender|espere ele agarrar/.test(txt))
    h.cedo = Math.min(h.cedo, Math.max(CEDO_MELHOR, CEDE * h.cedo));
}

/** No race takes longer, s. */
const PRAZO = 150;
/** The foot is off the pedal for so long at a shift, s. */
const ALIVIA = 0.1;

function anda(quadro: number, ate: () => boolean): void {
  for (let t = 0; !ate(); t += quadro) {
    if (t > PRAZO) throw new Error(`the race hangs in "${race?.fase}"`);
    avancaCorrida(quadro);
  }
}

function esquentaPneu(quadro: number): void {
  irBurnout();
  anda(quadro, () => race!.bf === "agua");
  keys.throttle = true;
  anda(
    quadro,
    () => (S.temp[S.cur] ?? 0) > BURN.tempIdeal[0] + 0.1 || naoFrita(race!) || race!.alinhando || race!.done,
  );
  keys.throttle = false;
  anda(quadro, () => race!.fase !== "burnout" || race!.done);
}

/** Drives the open race from its lobby to where the car stands again. */
export function dirigePassada({ reacao, cedo, tarde = 0, burnout, fps = 60 }: Habitos): void {
  const quadro = 1 / fps;
  if (burnout) esquentaPneu(quadro);
  else irStage();
  // Purges the line, as the card asks, or the game does by itself.
  nitroAperta(true);
  nitroAperta(false);
  keys.throttle = true;
  anda(
    quadro,
    () => race!.done || race!.fase !== "tree" || (race!.greenAt !== null && race!.clock >= race!.greenAt + reacao),
  );
  keys.clutch = false;
  keys.brake = false;
  let alivia = 0;
  let acesa = 0;
  anda(quadro, () => {
    const R = race!;
    const { s } = R;
    alivia -= quadro;
    const apressado = cedo > 0 && s.shifting <= 0 && rpmDe(s) > s.t.shift - cedo;
    acesa = luzPedeTroca(R) ? acesa + quadro : 0;
    if (!R.auto && (apressado || acesa > tarde)) {
      if (!semTirarPe(s)) {
        keys.throttle = false;
        alivia = ALIVIA;
      }
      trocar();
    }
    if (alivia <= 0) keys.throttle = s.x < R.dist;
    if (s.x >= R.dist) keys.brake = true;
    return R.done;
  });
  soltaTeclas();
}
