import type { EstadoSala } from "../group/state";
import { agora, redesenha } from "../group/world";
import { vejoDeLonge } from "./alive";
import { verificaTV } from "./decide";
import type { CorridaNaTV } from "./state";

/** ms that a racer may be away, and that a race may be silent: one whose cars are seen, and one told from afar. */
const AUSENTE_MS = 6000;
const SILENCIO_MS = 18_000;
const SILENCIO_LONGE_MS = 170_000;
/** ms that a result stays on the TV. */
export const TV_RES_MS = 40_000;

function envelhece(st: EstadoSala, tv: CorridaNaTV): void {
  let foi = false;
  for (const f of tv.faixas.values()) {
    if (f.ausenteDesde === null || f.fim || f.saiu || agora(st) - f.ausenteDesde <= AUSENTE_MS) continue;
    f.saiu = true;
    foi = true;
  }
  if (foi) {
    verificaTV(st, tv);
    redesenha(st);
  }
  if (tv.resultado || agora(st) - tv.ultimo <= (vejoDeLonge(st) ? SILENCIO_LONGE_MS : SILENCIO_MS)) return;
  verificaTV(st, tv, true);
  if (!tv.resultado) tv.encerrada = true;
  redesenha(st);
}

/** For longer than this, ms, nothing is kept for a device that sleeps. */
const PERDEU_MS = 70_000;

/** The device slept for so long: what it has missed is still on its way, or will never come. */
export function acordaTV(st: EstadoSala, ms: number): void {
  for (const tv of st.tvs.values()) {
    tv.ultimo = agora(st);
    if (ms > PERDEU_MS && !tv.resultado) tv.encerrada = true;
    for (const f of tv.faixas.values()) if (f.ausenteDesde !== null) f.ausenteDesde = agora(st);
  }
}

/** Once a second: no race stays on the TV for ever. */
export function cuidaDaTV(st: EstadoSala): void {
  for (const tv of st.tvs.values()) {
    if (tv.encerrada) continue;
    if (!tv.resultado) envelhece(st, tv);
    else if (!tv.saiuDaTela && agora(st) - tv.fimEm > TV_RES_MS) {
      tv.saiuDaTela = true;
      redesenha(st);
    }
  }
}
