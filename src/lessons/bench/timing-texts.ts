/*
 * Turns the timing state of a pull into advice, as a short and a long text. textoPonto is the way
 * in and settles the cases in order: timing that is fine, no usable window, a player who gets no
 * figures, and last the full advice with degrees. That last step splits by ecu, since a module is
 * set through its ignition map and a distributor by its base timing.
 */
import type { Tune } from "../../core";
import type { Encomenda } from "../../save";
import { bandInterp } from "../../sim";
import { faixaRpm, grau, toquesTxt, type Janela, type JanelaIgn } from "../../dyno";
import { igual, type TextoPasso } from "./mixture-texts";
import type { EstadoPonto } from "./mixture-and-timing";
import type { EstadoServico } from "./service-steps";
import { frase } from "../../i18n";

/**
 * Knock is tested first, so a setting below lo that still knocks is never told to advance. What is
 * left, neither knocking nor below lo, counts as past the best.
 */
function semNumeros({ s, j, ecu, atual }: EstadoPonto, lo: number): string {
  if (s.kn.length)
    return ecu
      ? "Detonou na puxada: tire avanço no mapa de ignição do Módulo (TUDO −) e puxe de novo."
      : "Detonou na puxada: atrase o ponto no Cofre, em Ignição, e puxe de novo.";
  if (j && atual < lo)
    return ecu
      ? "Ponto atrasado: tem margem. Ponha avanço aos poucos no mapa de ignição do Módulo (TUDO +) e puxe de novo; se detonar, volte."
      : "Ponto atrasado: tem margem. Adiante aos poucos no Cofre, em Ignição, e puxe de novo; se detonar, volte.";
  return ecu
    ? "O ponto passou do melhor: tire um pouco de avanço no mapa de ignição do Módulo (TUDO −) e puxe de novo."
    : "O ponto passou do melhor: atrase um pouco no Cofre, em Ignição, e puxe de novo.";
}

/** Where the distributor belongs, as a sentence goes on after "it is". */
export const faixaDoPonto = ({ lo, hi }: Pick<Janela, "lo" | "hi">): string =>
  lo === hi ? frase("em {0}", `${lo}°`) : `entre ${lo}° e ${hi}°`;

/**
 * Two different angles appear here: atual is what is set on the distributor, while s.advPk is the
 * spark at the peak with the automatic advance on top. The window is in set degrees, so lo 10 and
 * hi 12 read as "10° a 12°", and equal ends as one figure.
 */
function doDistribuidor({ s, atual }: EstadoPonto, j: Janela): TextoPasso {
  const { lo, hi, best } = j;
  const janela = lo === hi ? `${lo}°` : frase("{0} a {1}", `${lo}°`, `${hi}°`);
  const entre = faixaDoPonto(j);
  const bate = s.kn.length ? ` ${frase("e detona de {0}", faixaRpm(s.kn))}` : "";
  return {
    curto: `Ponto ${atual}° → ${janela} no Cofre, em Ignição.`,
    longo: `Ponto é a hora da faísca: adiantar dá força até detonar, atrasar deixa limpo e fraco. O ponto inicial soma com o avanço automático: com ${atual}°, no pico a faísca sai a ${grau(s.advPk)}${bate}. O melhor sem detonar fica ${entre} (≈ ${Math.round(best)} cv). No Cofre, em Ignição, use + e − do Ponto inicial (ele pisca) até ficar ${entre} e volte para puxar.`,
  };
}

/** Bars this far from the spark, degrees, are worth a word. */
const LONGE_DAS_BARRAS = 2;

/** The map's bars stand above the spark where boost takes advance back. */
function nasBarras({ ignRpm }: Tune, { s }: EstadoPonto, { alvoD, advAlvo }: JanelaIgn): string {
  // With 20° interpolated from the map at the peak and alvoD 3, the bars would show 23°. If
  // advAlvo is 18°, the gap of 5° earns the extra sentence; a gap of exactly 2° does too.
  const barra = bandInterp(ignRpm, s.pk.rpm) + alvoD;
  return barra - advAlvo < LONGE_DAS_BARRAS ? "" : ` Nas barras, ${grau(barra)}: a pressão atrasa o resto.`;
}

/**
 * alvoD is a change to the map and advAlvo the spark that results from it. Without knock, the sign
 * of alvoD tells late timing from timing past the best; zero falls in with the latter.
 */
function doMapa(t: Tune, pon: EstadoPonto, ign: JanelaIgn): TextoPasso {
  const { s } = pon;
  const { alvoD, advAlvo } = ign;
  const estado = s.kn.length
    ? `detona de ${faixaRpm(s.kn)}`
    : alvoD > 0
      ? "atrasado, deixando força na mesa"
      : "passou do melhor ponto (não dá força e esquenta)";
  const toques = toquesTxt(alvoD);
  return {
    curto: `Mapa de ignição: TUDO ${toques} (≈ ${grau(advAlvo)} no pico).${nasBarras(t, pon, ign)}`,
    longo: `No pico a faísca sai a ${grau(s.advPk)}: ${estado}. Em IGNIÇÃO → PONTO POR ROTAÇÃO, aperte TUDO ${toques} (cada toque é 1°): fica em ≈ ${grau(advAlvo)} no pico, sem detonar.`,
  };
}

/** What to do about the ignition timing. */
export function textoPonto({ t }: Encomenda, { pon, num }: EstadoServico): TextoPasso {
  const { s, j, ecu } = pon;
  if (pon.ok) {
    const noPico = `Ponto no lugar: ${grau(s.advPk)} no pico`;
    return { curto: `${noPico}, sem detonar.`, longo: `${noPico}, sem detonação.` };
  }
  // Must stay ahead of the lines below, which read j.lo and hand j on as a window.
  if (!j)
    return {
      curto: "Detona em qualquer ponto: baixe a pressão.",
      longo:
        "Detona até com o ponto todo atrasado: baixe a pressão (parafuso ou mola da wastegate) ou use combustível com mais octanagem.",
    };
  if (!num) return igual(semNumeros(pon, j.lo));
  // The cast rests on ecu being true only with a JanelaIgn; the compiler doesn't check that link.
  return ecu ? doMapa(t, pon, j as JanelaIgn) : doDistribuidor(pon, j);
}
