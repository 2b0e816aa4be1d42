import { ANIM_CENA, animSuave } from "./stage-animation";
import { clamp } from "../../core";
import type { Contexto } from "../../platform";
import { VH, VW, sprBrilho, sprCen } from "../../shell";
import { lugarNoPalco } from "./stage-cast";

/** Hands over feet, and how high the key is thrown, scene units. */
const MAO = 66;
const ARCO = 26;

const CORES: Readonly<Record<string, string>> = {
  "#": "#17141f",
  o: "#c9cfda",
  O: "#eef1f6",
  x: "#3b3547",
  l: "#dfe4ec",
};

const DESENHO = [
  " ####        ",
  "#oOo#########",
  "#O##o#xxlllll",
  "#o  o#xxlllll",
  "#o##o###l#l##",
  "#ooo#  #l#l# ",
  " ####   # #  ",
];

/** A car key: ring, black grip, blade with two teeth. */
export const chaveCena = () =>
  sprCen("chave", DESENHO[0].length, DESENHO.length, (g) => {
    for (const [y, linha] of DESENHO.entries()) {
      for (const [x, c] of [...linha].entries()) {
        if (!CORES[c]) continue;
        g.fillStyle = CORES[c];
        g.fillRect(x, y, 1, 1);
      }
    }
  });

/** Screen x of one end of the throw; null when whoever holds the key there has left the stage. */
function lugarDaChave(lugar: number, quem: string | undefined, palco: readonly string[]): number | null {
  if (!Number.isInteger(lugar)) return lugar * VW;
  const i = quem === undefined ? -1 : palco.indexOf(quem);
  return i < 0 ? null : lugarNoPalco(i, palco.length) * VW;
}

/** The key on its way from hand to hand, and in the hand where it landed for as long as that one is there. */
export function desenhaChave(g: Contexto, palco: readonly string[], pe: number): void {
  const c = ANIM_CENA.chave;
  if (!c) return;
  const ate = lugarDaChave(c.ate, c.quemPega, palco);
  if (ate === null) return;
  const de = lugarDaChave(c.de, c.quemDa, palco) ?? ate;
  const k = clamp((ANIM_CENA.t - c.t0) / c.dur, 0, 1);
  const x = Math.round(de + (ate - de) * animSuave(k));
  const y = Math.round(VH - pe - MAO - Math.sin(Math.PI * k) * ARCO);
  g.save();
  g.globalCompositeOperation = "lighter";
  g.globalAlpha = 0.5 + 0.3 * Math.sin(9 * ANIM_CENA.t);
  g.drawImage(sprBrilho("#fff2c4", 9), x - 9, y - 9);
  g.restore();
  g.drawImage(chaveCena(), x - 6, y - 3);
}
