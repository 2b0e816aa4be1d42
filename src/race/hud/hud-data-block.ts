/*
 * Shows a small table of engine and tyre figures. linhas builds label, value and colour for each
 * row, and the engine rows depend on the fuel system; blocoDeDados draws the cached box with its
 * labels and then writes the changing values over it.
 */
import { DIESEL, debitoDe } from "../../sim";
import { condDe } from "../../save";
import { clamp, type Race, S } from "../../core";
import { type Contexto, K, type Tela } from "../../platform";
import { arteCache, faixaEgt, novoCanvas } from "../../instruments";
import { pxCaixa, pxText } from "../../shell";

type Linha = readonly [rotulo: string, valor: string, cor: string];

const NORMAL = "#e8e8e8";
const ATENCAO = "#ffc94a";
const PERIGO = "#ff5a4a";

const LARGURA = 104;
const H_LINHA = 8;

const porCento = (v: number): string => `${Math.round(100 * v)}%`;

function doMotor({ s }: Race): Linha[] {
  const { E, t } = s;
  if (E.diesel) {
    const egt = s.egt ?? 0;
    // faixaEgt's result is used as an index, so it has to stay within 0 to 2, from normal to
    // danger.
    const cor = [NORMAL, ATENCAO, PERIGO][faixaEgt(egt, E.diesel.egtLim, DIESEL.aviso)];
    return [
      ["DEBITO", porCento(debitoDe(E, t)), NORMAL],
      ["EGT", `${Math.round(egt)} C`, cor],
    ];
  }
  // Injected petrol engines add no row here, which leaves the table with three rows instead of
  // four.
  return E.injecao ? [] : [["GICLEUR", `${t.gic}/${t.ar}`, NORMAL]];
}

function linhas(R: Race): Linha[] {
  const { s } = R;
  const patina = clamp(s.slip, 0, 1.5);
  // A car without a stored temperature counts as 0. The figure is relative to 1.2, so 1.2 reads
  // 100%, and the red above 1.25 begins at about 104%.
  const pneu = S.temp[s.id] ?? 0;
  const risco = Math.min(100, Math.round(s.risk));
  return [
    ...doMotor(R),
    ["PATINACAO", porCento(patina), patina > 0.25 ? ATENCAO : NORMAL],
    ["PNEU TEMP/VIDA", `${porCento(pneu / 1.2)}/${Math.round(condDe(s.id, "pneu"))}`, pneu > 1.25 ? PERIGO : NORMAL],
    ["RISCO MOTOR", `${risco}%`, risco > 60 ? PERIGO : risco > 30 ? ATENCAO : NORMAL],
  ];
}

/** Box and labels. */
const caixa = (rotulos: readonly string[], h: number): Tela =>
  arteCache(["dados", ...rotulos].join(":"), () => {
    // The canvas is K times larger and its context is scaled to match, so drawing code keeps scene
    // units. The height needn't be in the key, as it follows from the number of labels.
    const [c, g] = novoCanvas(LARGURA * K, h * K);
    g.scale(K, K);
    pxCaixa(g, 0, 0, LARGURA, h, "rgba(8,8,14,.85)", "#2a2d36");
    rotulos.forEach((rotulo, i) => {
      pxText(g, rotulo, 4, 4 + i * H_LINHA, "#7f8796");
    });
    return c;
  });

/** Figures for whoever wants them, at the left under the tip. */
export function blocoDeDados(g: Contexto, x: number, y: number, R: Race): void {
  const ls = linhas(R);
  // Four rows give 8 * 4 + 6 = 38.
  const h = H_LINHA * ls.length + 6;
  const rotulos = ls.map(([rotulo]) => rotulo);
  g.drawImage(caixa(rotulos, h), x, y, LARGURA, h);
  ls.forEach(([, valor, cor], i) => {
    pxText(g, valor, x + 100, y + 4 + i * H_LINHA, cor, 1, "right");
  });
}
