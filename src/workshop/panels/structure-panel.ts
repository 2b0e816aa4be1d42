/*
 * Explains a car's wheel wells or its chassis and shows the figures that follow from the fitted
 * parts. The category chooses between the two, and each gets a fixed explanation beside a box of
 * limits or structure values. The figures are worked out anew from the build whenever the panel is
 * drawn, and the build itself isn't changed here.
 */
import { CARS, ehProMod, ehTubular, fmtPol, POLEGADA } from "../../catalogue";
import { fmt1 } from "../../core";
import { pesoChassi, caixaDe, diamMaxPneu, faixaAltura, faixaMedDe, rigidezChassi } from "../../sim";
import { avisoObra } from "./bodywork-boxes";
import { caixa, nota } from "./notice";
import type { ContextoPainel } from "../../powertrain";

const TXT_CAIXA_AR =
  "A caixa de ar, as torres e as caixas de roda de fábrica decidem o quanto o carro baixa: abaixo disso a carroceria bate e o pneu de tração raspa. O recorte com reforço abre espaço; os tubs refazem a caixa de roda do eixo de tração em chapa, para o slick largo e o chassi tubular. É obra de funilaria: não se desfaz e o carro fica uns dias na oficina.";

const TXT_CHASSI =
  "O monobloco torce na largada e parte da transferência de peso se perde no caminho até o pneu. Solda de costura e barras deixam ele mais rígido (com um pouco de peso); o chassi tubular troca o monobloco por tubos, perde muito peso, não torce e já traz a gaiola B. O ProMod vai além: carroceria inteira de fibra com a cara do carro, mais baixa, 4 links (tração traseira), slick largo e roda de arrancada, sem nunca mudar a tração do carro.";

const TXT_PROMOD =
  "Segurança: a gaiola B vem no chassi; o paraquedas segue as faixas de tempo da vistoria (o ProMod costuma passar dos 240 km/h e pedir o duplo).";

function limitesDaCaixa({ id, b }: ContextoPainel): string {
  // Counted in centimetres, with `folga` in millimetres: rear drive with a `folga` of 20 has 9 + 2
  // = 11, shown below as −110 mm. A ProMod adds 3 more.
  const livre = (CARS[id].kind === "rwd" ? 9 : 10) + caixaDe(b).folga / 10 + (ehProMod(b) ? 3 : 0);
  const { diam, larg } = faixaMedDe(id, b);
  // The largest slick is named only when slicks are fitted and the range has a diameter; index 1
  // is the upper end of each range.
  const slick = b.pneu === "slick" && diam ? ` (slick até ${fmtPol(diam[1])}" × ${fmtPol(larg[1] / POLEGADA)}")` : "";
  return `Rosca até ${faixaAltura(b, "F")[0]} mm na frente e ${faixaAltura(b, "R")[0]} mm atrás · o pneu de tração raspa abaixo de −${Math.round(10 * livre)} mm · pneu até ${Math.round(diamMaxPneu(id, b))} mm de altura${slick}.`;
}

function estrutura({ id, b }: ContextoPainel): string {
  const { f, r } = pesoChassi(CARS[id], b);
  // Rounded before the sign is chosen, so a gain of 0.4 kg reads "0 kg" and not "+0 kg"; a loss
  // brings its own minus.
  const kg = Math.round(f + r);
  return (
    `Rigidez ${fmt1(rigidezChassi(b))} (gaiola + chassi) · ${kg > 0 ? "+" : ""}${kg} kg de estrutura` +
    (ehTubular(b) ? " · gaiola B integrada" : "") +
    (ehProMod(b) ? " · carroceria de fibra · categoria PRO MOD" : "") +
    "."
  );
}

/** Wheel wells or chassis of the car. */
export function painelEstrutura(c: ContextoPainel): void {
  c.add(avisoObra(c.id, c.refresh));
  if (c.cat === "caixaAr") c.add(nota(TXT_CAIXA_AR), caixa("", "Limites", limitesDaCaixa(c)));
  else c.add(nota(TXT_CHASSI), caixa("", "Estrutura", estrutura(c)), ehProMod(c.b) && nota(TXT_PROMOD));
  c.vistaEfeito();
}
