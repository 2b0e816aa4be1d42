/*
 * Words the advice for getting a car's mixture right, as a short and a long Portuguese text. The
 * exported entry point takes the state worked out for the job, answers at once when the mixture is
 * already right, uses number-free wording when the state's `num` is off, and otherwise passes
 * control to one builder for pump, injectors, jet or map. The builders read that state and the job
 * without changing either. In the pump, injector and map texts, a sentence that does not apply is
 * an empty string, filtered out before joining so that no stray spaces remain.
 */
import { capBomba, type PecaBicos, type PecaBomba, part } from "../../catalogue";
import { fmt2 } from "../../core";
import { frase } from "../../i18n";
import type { Encomenda, FaixaLam } from "../../save";
import { naComb } from "../../workshop";
import { faixaRpm, minuscula, piorLam, rpmTxt, toquesTxt, capBicosCv } from "../../dyno";
import { type EstadoMistura, lamAlvoComPressao } from "./mixture-and-timing";
import type { EstadoServico } from "./service-steps";

/** The mentor's two texts of a step: the short one for cards, the long one for lessons. */
export interface TextoPasso {
  curto: string;
  longo: string;
}

/**
 * For advice that has no longer form: cards and lessons then show the same sentence.
 */
export const igual = (texto: string): TextoPasso => ({ curto: texto, longo: texto });

export const verdeTxt = ({ verde }: FaixaLam): string => `${fmt2(verde[0])}–${fmt2(verde[1])}`;
/**
 * Expects a fraction, not a percentage: 0.853 prints as 85%.
 */
export const dutyTxt = (duty: number): string => `${Math.round(duty * 100)}%`;

/**
 * Narrows the failed states to one kind `K`, so a builder can read the fields that belong to its
 * kind, such as `p` for a part, `g` for the jet search or `m` for the map search, without testing
 * for them.
 */
type Errada<K> = Extract<EstadoMistura, { ok: false; k: K }>;

/**
 * Gives direction and place but no target value, for a player who has to find the setting by
 * pulling again. The injector text still quotes the duty, which is a reading and not a setting to
 * copy.
 */
function semNumeros(mis: Extract<EstadoMistura, { ok: false }>): string {
  const { ln, lamPk, duty } = mis.s;
  // Lean points anywhere in the pull outrank a rich peak: the advice is to go leaner only if `ln`
  // is empty and the peak lies below `F.lo`.
  const rica = !ln.length && lamPk < mis.F.lo;
  switch (mis.k) {
    case "bomba":
      return "A bomba não dá conta: troque por uma maior no Cofre (o cliente paga) e puxe de novo.";
    case "bicos":
      return `Bicos no limite (duty ${dutyTxt(duty)}): troque por bicos maiores no Cofre (o cliente paga) e puxe de novo.`;
    case "gic":
      return rica
        ? "Mistura rica na puxada: ponha um gicleur menor no Cofre, em Alimentação, e puxe de novo."
        : "Mistura pobre na puxada: ponha um gicleur maior no Cofre, em Alimentação, e puxe de novo.";
    case "mapa":
      if (mis.lamErrada)
        return "Mistura pobre na puxada e a lambda alvo está pobre demais para esse motor: corrija a lambda alvo no Módulo, enriqueça o mapa principal e puxe de novo.";
      return rica
        ? "Mistura rica na puxada: empobreça o mapa principal no Módulo (TUDO −) e puxe de novo."
        : "Mistura pobre na puxada: enriqueça o mapa principal no Módulo (TUDO +) e puxe de novo.";
  }
}

function daBomba({ s, F, p, aoEnriquecer }: Errada<"bomba">, { b }: Encomenda): TextoPasso {
  const { E } = s;
  // Turns the pump's capacity into the power it can feed, by dividing by the fuel's multiplier: a
  // capacity of 300 with a multiplier of 1.5 reads as 200 cv. It also accepts undefined, for a car
  // whose pump is not found in the catalogue.
  const capaz = (bomba: PecaBomba | undefined): string =>
    `≈ ${Math.round(capBomba(bomba, E.cil) / E.fuel.mult)} cv ${naComb(E)}`;
  const atual = part("bomba", b.bomba) as PecaBomba | undefined;
  // The two causes need different proof. With `aoEnriquecer` the shortage is described against the
  // green range; otherwise the text names the rpm where it begins, so `s.bo` must hold at least
  // one point there.
  const porque = aoEnriquecer
    ? `Para chegar na faixa verde (${verdeTxt(F)}) o motor pede mais combustível do que a bomba manda.`
    : `A bomba não dá conta a partir de ${rpmTxt(s.bo[0].rpm)} rpm: o combustível acaba no caminho e a mistura empobrece.`;
  const nada = E.injecao ? "Mapa nenhum resolve isso." : "Gicleur nenhum resolve isso.";
  const agora = `No carro tem ${minuscula(atual?.nome ?? "a de série")}, que segura ${capaz(atual)}.`;
  // `p` is the suggested pump. Without one this sentence drops out and the short text asks for
  // "uma maior" instead.
  const troca = p
    ? `Ponha ${p.nome}, que segura ${capaz(p)}: no Cofre, em Bomba de combustível. O cliente paga. Depois a gente acerta a mistura.`
    : "";
  return {
    curto: `A bomba não dá conta: troque por ${p?.nome ?? "uma maior"} no Cofre (o cliente paga).`,
    longo: [porque, nada, agora, troca].filter(Boolean).join(" "),
  };
}

function dosBicos({ s, p }: Errada<"bicos">): TextoPasso {
  const { E, duty } = s;
  // Called without an argument it rates the injectors as described by `E`; with a part it rates
  // the suggested set.
  const capaz = (bicos?: PecaBicos): string => `≈ ${capBicosCv(E, bicos)} cv ${naComb(E)}`;
  const porque = `Duty de ${dutyTxt(duty)}: o bico fica aberto o tempo todo e ainda falta. Lá em cima empobrece, mesmo com o mapa certo.`;
  // `bicoN` counts per cylinder, so 2 on a four-cylinder engine is shown as 8 injectors.
  const agora = `São ${E.bicoN * E.cil} bicos de ${E.bicoLbh} lb/h, para ${capaz()}.`;
  const troca = p
    ? `Ponha ${p.nome}, que dão ${capaz(p)}: no Cofre, em Bicos injetores. O módulo refaz o mapa para eles, e o cliente paga.`
    : "";
  return {
    curto: `Bicos no limite (duty ${dutyTxt(duty)}): troque por ${p?.nome ?? "bicos maiores"} no Cofre (o cliente paga).`,
    longo: [porque, agora, troca].filter(Boolean).join(" "),
  };
}

function doGicleur({ g, F }: Errada<"gic">, { t }: Encomenda): TextoPasso {
  const { melhor, tab, bons } = g;
  // Looks a jet up in the table of simulated results and gives null when it has no row. The text
  // for the car's own jet then just names its size, without a lambda.
  const lam = (gic: number): string | null => {
    const linha = tab.find((l) => l.g === gic);
    return linha ? `λ ${fmt2(linha.lam)} no pico${linha.limpo ? "" : ", pobre em cima"}` : null;
  };
  const oQueE =
    "Gicleur é o furinho calibrado por onde passa o combustível: maior deixa mais rico, menor deixa mais pobre.";
  const doCarro = lam(t.gic);
  const agora = doCarro ? `Com o ${t.gic} do carro dá ${doCarro}.` : `No carro tem um ${t.gic}.`;
  // With no best jet there is no number to recommend, so the text explains the principle and gives
  // the green range as the goal.
  if (melhor === null)
    return {
      curto: "Acerte o gicleur no Cofre, em Alimentação.",
      longo: `${oQueE} ${agora} O certo é um número no meio, para a faixa verde (${verdeTxt(F)}).`,
    };
  // Names at most two alternatives, leaving out the best jet itself: with good jets 120, 125 and
  // 130 and 125 as the best, the sentence offers 120 or 130.
  const [um, dois] = bons.filter((l) => l.g !== melhor).map((l) => l.g);
  const serve = um ? (dois ? ` Também serve ${um} ou ${dois}.` : ` Também serve ${um}.`) : "";
  // The non-null assertion relies on the best jet having a row in `tab`; a search that returned
  // one from outside the table would throw here.
  const noPico = fmt2(tab.find((l) => l.g === melhor)!.lam);
  return {
    curto: `Troque o gicleur ${t.gic} pelo ${melhor} (λ ≈ ${noPico} no pico) no Cofre, em Alimentação.`,
    longo: frase(
      "{0} {1} Com o {2} dá λ ≈ {3}, na faixa verde ({4}).{5} Toque no {6} na fileira de gicleurs do Cofre, em Alimentação (ele pisca), e volte para puxar.",
      ...[oQueE, agora, melhor, noPico, verdeTxt(F), serve, melhor],
    ),
  };
}

function doMapa({ s, F, m, lamErrada }: Errada<"mapa">, { t }: Encomenda): TextoPasso {
  const { E, ln, lamPk, duty } = s;
  // Checked in order of weight: lean stretches first, with their rpm range and worst lambda, then
  // a peak below `F.lo`, then neutral wording for whatever else put the map in this state.
  const estado = ln.length
    ? `Pobre de ${faixaRpm(ln)}, com λ até ${fmt2(piorLam(ln))}.`
    : lamPk < F.lo
      ? `Rica: λ ${fmt2(lamPk)} no pico.`
      : `Fora da faixa: λ ${fmt2(lamPk)} no pico.`;
  const alvo = E.turbo
    ? `Com pressão, o alvo é de ${fmt2(F.lo)} a ${fmt2(F.hi)}.`
    : `Sem turbo, o alvo é de ${fmt2(F.lo)} a ${fmt2(F.hi)}.`;
  const pecas = `Os bicos (duty ${dutyTxt(duty)}) e a bomba estão bem: é o mapa.`;
  // The target comes before the automatic correction in this sentence because that correction
  // follows it: run against a wrong target, it would move the map the wrong way again.
  const errada = lamErrada
    ? `A lambda alvo com pressão está em ${fmt2(lamAlvoComPressao(E, t))}: com alvo errado, o AUTO-ACERTO empobrece o mapa. Na página LAMBDA, ponha ${fmt2(F.ideal)} com pressão; depois puxe e use AUTO-ACERTO, ou acerte o mapa na mão.`
    : "";
  // No map correction was found, so no key presses can be named; the reading, the range and any
  // lambda target advice are still given.
  const { melhor } = m;
  if (!melhor)
    return {
      curto: "Acerte o mapa de injeção no Módulo.",
      longo: [estado, alvo, pecas, errada].filter(Boolean).join(" "),
    };
  const toques = toquesTxt(melhor.k);
  const noPico = fmt2(melhor.lam);
  const mexe = `Em INJEÇÃO → MAPA PRINCIPAL, aperte TUDO ${toques} (cada toque é 2%): fica em λ ≈ ${noPico} no pico.`;
  return {
    curto: `Mapa principal: TUDO ${toques} (λ ≈ ${noPico} no pico).${lamErrada ? " E corrija a lambda alvo." : ""}`,
    longo: [estado, alvo, pecas, mexe, errada].filter(Boolean).join(" "),
  };
}

/** What to do about the mixture. */
export function textoMistura(c: Encomenda, { mis, num }: EstadoServico): TextoPasso {
  const noPico = `Mistura no lugar: λ ${fmt2(mis.s.lamPk)} no pico`;
  if (mis.ok) return { curto: `${noPico}.`, longo: `${noPico} (alvo ${verdeTxt(mis.F)}).` };
  // Tested after `ok` and before the kinds, so a player without numbers is still told the measured
  // lambda once the mixture is right.
  if (!num) return igual(semNumeros(mis));
  // There is no default case: a new kind of mixture fault needs a branch here and in `semNumeros`,
  // or no text is returned for it.
  switch (mis.k) {
    case "bomba":
      return daBomba(mis, c);
    case "bicos":
      return dosBicos(mis);
    case "gic":
      return doGicleur(mis, c);
    case "mapa":
      return doMapa(mis, c);
  }
}
