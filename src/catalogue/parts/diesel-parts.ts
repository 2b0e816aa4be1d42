// biome-ignore-all format: each part is one row of facts and one of text.
import { comIcone } from "./icon";
import type { PecaAguaMet, PecaAvanco, PecaModDiesel } from "./record";

/**
 * The values in md carry no names, so their order matters: a multiplier on fuel delivery, the
 * extra bar, whether timing can be adjusted, the extra rpm and, on the last row, the 2-step. For a
 * stock delivery of 100, md1 allows up to 120, md2 160 and mdp 300. The multiplier is a ceiling,
 * since the text of md2 still asks for a larger pump and injectors. The stock row has no md, so a
 * reader must allow for its absence.
 */
export const modDiesel: PecaModDiesel[] = comIcone("ecu", [
  { id: "nao", nome: "Central de fábrica", preco: 0, nv: 1, diesel: true,
    ef: "Trava o débito no original, não importa a bomba e os bicos que você montar." },
  { id: "md1", nome: "Módulo diesel Stage 1 (chip de potência)", preco: 2800, nv: 2, diesel: true, rail: true, md: [1.2, 0.2, false, 0],
    ef: "Liga entre a central e o tubo: até 20% mais débito e 0,2 bar a mais. Instala no almoço. Só common rail." },
  { id: "md2", nome: "Módulo diesel Stage 2 (remapeamento)", preco: 5200, nv: 3, diesel: true, rail: true, md: [1.6, 0.4, true, 0],
    ef: "Mapa refeito: até 60% mais débito, 0,4 bar a mais e avanço regulável de −2° a +8°. Pede bomba e bicos maiores para chegar lá. Só common rail." },
  { id: "mdp", nome: "Módulo diesel de pista (central programável)", preco: 11500, nv: 4, diesel: true, rail: true, md: [3, 0.6, true, 700, true],
    ef: "Até 3 vezes o débito, 0,6 bar e 700 rpm a mais, avanço regulável e 2-step: enche a turbina parado, com fumaça e sem fogo. Só common rail." },
]);

/**
 * Here av holds the lowest and highest timing in degrees. The shim of av_fixo has 4 at both ends,
 * so there is nothing left to adjust, while av_reg runs from −2 to 8. Both paid rows carry mec
 * because they turn a mechanical pump, whereas the paid rows of modDiesel carry rail. The stock
 * row has no av and stands for a fixed 0°.
 */
export const avanco: PecaAvanco[] = comIcone("polia", [
  { id: "serie", nome: "Avanço de fábrica", preco: 0, nv: 1, diesel: true,
    ef: "A bomba injeta no ponto original, fixo em 0°." },
  { id: "av_fixo", nome: "Avanço da bomba adiantado (calço de 4°)", preco: 450, nv: 1, diesel: true, mec: true, av: [4, 4],
    ef: "Um calço gira a bomba 4° e pronto: ≈ 3% mais força e escape mais frio. Barato e sem volta no botão. Só bomba mecânica." },
  { id: "av_reg", nome: "Variador de avanço regulável", preco: 1900, nv: 2, diesel: true, mec: true, av: [-2, 8],
    ef: "Flange com escala: de −2° a +8°. Mais avanço esfria o escape e rende em alta; demais, martela os pistões. Só bomba mecânica." },
]);

/**
 * The pair in am is degrees Celsius taken off the exhaust, then the torque gain as a fraction, not
 * a percentage: 0.03 is the 3% of the text, so 300 Nm becomes about 309. The 0.3 bar at which the
 * jet opens appears only in the text. Neither rail nor mec is set on these rows.
 */
export const aguaMet: PecaAguaMet[] = comIcone("galao", [
  { id: "nao", nome: "Sem injeção de água e metanol", preco: 0, nv: 1, diesel: true,
    ef: "Só o intercooler cuida do calor." },
  { id: "am1", nome: "Injeção de água e metanol (um bico)", preco: 2600, nv: 2, diesel: true, am: [70, 0.03],
    ef: "Um jato fino na admissão quando a pressão passa de 0,3 bar: escape ≈ 70 °C mais frio e ≈ 3% mais torque." },
  { id: "am2", nome: "Injeção de água e metanol de dois estágios", preco: 4900, nv: 3, diesel: true, am: [120, 0.05],
    ef: "O segundo bico abre com a pressão alta: escape ≈ 120 °C mais frio e ≈ 5% mais torque. Salva pistão de diesel aberto." },
]);
