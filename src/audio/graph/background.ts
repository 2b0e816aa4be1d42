/*
 * Fades the sound out and suspends its context when the game goes to the background, and brings it
 * back when it returns. The shell keeps the pending timer and the flag for a sound put to sleep;
 * each change clears that timer first.
 */
import { OPC } from "../../platform";
import {
  AC,
  acChama,
  poeSomApp,
  poeSomDorme,
  poeSomDormiu,
  SAIDA_G,
  SAIDA_NIVEL,
  somDorme,
  somDormiu,
  somFora,
} from "../../shell";
import { MUS } from "../music/music-state";
import { largaE } from "./levels";

/** The sound fades before its context sleeps. */
const ADORMECE_EM = 120;

function adormece(): void {
  if (SAIDA_G) largaE(SAIDA_G.gain, 0, 0.012);
  if (MUS.bus) largaE(MUS.bus.gain, 0, 0.05);
  poeSomDorme(
    setTimeout(() => {
      if (!somFora()) return;
      poeSomDormiu(true);
      acChama("suspend");
    }, ADORMECE_EM),
  );
}

function acorda(): void {
  if (SAIDA_G) {
    const { gain } = SAIDA_G;
    const parado = somDormiu || AC!.state !== "running";
    gain.cancelScheduledValues(AC!.currentTime);
    // A stopped context starts again from silence; one still fading turns back from the level it
    // has reached.
    if (parado) gain.setValueAtTime(0, AC!.currentTime);
    gain.setTargetAtTime(SAIDA_NIVEL, AC!.currentTime, 0.04);
  }
  poeSomDormiu(false);
  if (OPC.som) acChama("resume");
}

/** `origem` "aba": the page itself; otherwise the phone app around it. */
export function somSegundoPlano(fora: boolean, origem?: "aba"): void {
  if (origem !== "aba") poeSomApp(fora);
  if (!AC || AC.state === "closed") return;
  clearTimeout(somDorme);
  if (fora) adormece();
  else if (!somFora()) acorda();
}
