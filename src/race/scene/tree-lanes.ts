import type { Race } from "../../core";
import { linhaDoTraco } from "../rival/rival-trace";
import { luzDaArvore } from "../run/tree-times";
import { relogioDoRival } from "../rival/rival-clock";
import { type LuzesArvore, type LuzesDeFaixa, luzesFaixa } from "../../venues";

/** m past the line at which a car leaves the pre-stage and the stage beam. */
const SAI_PRE = 0.12;
const SAI_STAGE = 0.28;

const VERDE = 6;

/** A lane's code. Before its tree runs, the cars can only light the stage bulbs. */
const codigo = (R: Race, tempos: Race["treeTimes"]): number =>
  tempos ? luzDaArvore(tempos, R.clock, R.pro) : Math.min(R.tree || 0, 2);

/** Code of the player's lane. */
export const contagemArvore = (R: Race): number => codigo(R, R.treeTimes);

/** Code of the far lane, which runs on times of its own where the dials are apart. */
const contagemDoRival = (R: Race): number => codigo(R, R.treeTimesRival ?? R.treeTimes);

/** Speed on the far lane's display, m/s; null without a rival whose run is known. */
export function velRivalArv(R: Race): number | null {
  const { rival } = R;
  if (!rival) return null;
  if (contagemDoRival(R) !== VERDE) return 0;
  if (rival.posAgora || !rival.tr?.length) return null;
  const t = relogioDoRival(R);
  return t > 0 ? rival.tr[linhaDoTraco(rival.tr, t)][2] || 0 : 0;
}

/** A lane by its code and by what stands in it. */
function faixa(n: number, x: number, temCarro: boolean, queimou: boolean, vel: number | null): LuzesDeFaixa {
  const c = luzesFaixa(n);
  return {
    pre: temCarro && c.pre && x <= SAI_PRE,
    stage: temCarro && c.stage && x <= SAI_STAGE,
    am: c.am,
    verde: c.verde && !queimou,
    verm: queimou,
    vel,
  };
}

/** The lamps of a race, with the player's car at `x` m and `v` m/s. */
export function faixasArvore(R: Race | null, s: { x?: number; v?: number }): LuzesArvore {
  if (!R || R.fase === "burnout" || R.fase === "lobby") return { perto: luzesFaixa(), la: luzesFaixa(), azul: false };
  const perto = contagemArvore(R);
  const la = contagemDoRival(R);
  const xRival = la === VERDE ? (R.rival?.x ?? 0) : 0;
  return {
    perto: faixa(perto, s.x ?? 0, true, R.foul, s.v ?? 0),
    la: faixa(la, xRival, !!R.rival, false, velRivalArv(R)),
    azul: !!R.treeTimes && (perto !== VERDE || la !== VERDE),
  };
}
