/*
 * Turns one pull into the ordered advice of the report. `conselhosDaPuxada` works out the power
 * peak, the knocking points, the highest injector duty and, for a diesel, a separate reading;
 * helpers for each subject then return zero or more entries, which it appends in the order of
 * judging. Later steps depend on earlier ones: a lean mixture or a pump at its end silences advice
 * that would contradict it, and praise comes last, once the list holds no danger.
 */
import { part } from "../../catalogue";
import { ganchos, milhar, fmt2 } from "../../core";
import { avisoPonto, faixaLam } from "../../save";
import { DIESEL, type E, lamEquiv } from "../../sim";
import {
  bicosCheios,
  escapeQuente,
  type LeituraDiesel,
  leituraDiesel,
  maisAr,
  perigosDoAcerto,
  perigosDoCarro,
} from "../../powertrain";
import { refAcerto } from "../reference/reference-setup";
import type { VistaDino } from "./dyno-view";
import { misturaFica } from "./next-step";
import { alemDaBomba, bombasMaiores } from "../tutor/fuel-hardware";
import { bate, picoCv, type PontoDino, pobre } from "./pull-points";
import { frase } from "../../i18n";

/** What the report says about a pull, and how much it matters. */
export interface Conselho {
  chip: "Perigo" | "Atenção" | "Ok" | "Próximo ganho";
  txt: string;
  /** It asks for a leaner mixture, or for more advance: nothing for an engine that runs lean. */
  pedeRica?: true;
}

const perigo = (txt: string): Conselho => ({ chip: "Perigo", txt });
const atencao = (txt: string): Conselho => ({ chip: "Atenção", txt });
const ok = (txt: string): Conselho => ({ chip: "Ok", txt });

const inteiro = Math.round;
/**
 * Needs at least one point, so callers test the length first. The range it gives together with
 * `ultimo` runs from the first hit to the last; points in between may be fine.
 */
const primeiro = (pts: readonly PontoDino[]): number => pts[0].rpm;
const ultimo = (pts: readonly PontoDino[]): number => pts[pts.length - 1].rpm;

/** °C under the pistons' limit that leave fuel to be added. */
const FOLGA_EGT = 110;

/**
 * Exhaust heat and fuelling are judged apart, so up to two entries come out. Smoke is tested
 * before a cool exhaust: an engine with fuel left over must not be told to add more.
 */
function doDiesel(E: E, l: LeituraDiesel): Conselho[] {
  const lista: Conselho[] = [];
  const quente = escapeQuente(l, !!E.turbo);
  if (quente) lista.push(perigo(quente));
  else if (l.egt > l.lim - DIESEL.aviso)
    lista.push(
      atencao(
        `Escape a ≈ ${milhar(l.egt)} °C perto de ${milhar(l.rpm)} rpm: no limite dos pistões (≈ ${l.lim} °C). Numa passada inteira ele esquenta mais.`,
      ),
    );
  const lam = fmt2(l.lam);
  // With a limit of 800 °C, cool means under 690 °C; from there up, without smoke, nothing is said
  // about the fuelling.
  const frio = l.egt < l.lim - FOLGA_EGT;
  if (l.fumaca > 0.15) {
    const muita = l.fumaca > 0.6;
    const txt = `${muita ? "Muita fumaça preta" : "Fumaça preta"}: sobra diesel (lambda ${lam}). O torque ainda sobe um pouco, mas o escape esquenta; com mais ar (${maisAr(!!E.turbo)}) esse débito rende mais.`;
    lista.push(muita ? atencao(txt) : ok(txt));
  } else if (frio && l.debito < l.max)
    lista.push(
      atencao(
        `Ar sobrando (lambda ${lam}, escape a ≈ ${milhar(l.egt)} °C): dá para abrir mais o débito (está em ${l.debito}% e vai até ${l.max}%).`,
      ),
    );
  else if (frio) {
    const ganho =
      l.inj === "mec"
        ? "bomba injetora e bicos maiores"
        : E.diesel?.md
          ? "bomba de alta e bicos maiores, ou um módulo diesel mais forte"
          : "o módulo diesel";
    lista.push(atencao(`Ar sobrando e o débito no fim (${l.debito}%): o próximo ganho é ${ganho}.`));
  }
  return lista;
}

/** Lean mixture: a pump that falls short is named instead of the map. */
function daMistura(E: E, pts: readonly PontoDino[], duty: number, { id, b }: VistaDino["carro"]): Conselho[] {
  // A point can be lean, short of pump, or both. `pior` is empty when none is lean, which drops
  // the lambda from the pump's text.
  const magros = pts.filter(pobre);
  const curtos = pts.filter((p) => p.bomba);
  const pior = magros.length ? fmt2(Math.max(...magros.map((p) => p.lam))) : "";
  if (curtos.length) {
    const bomba = part("bomba", E.bomba)?.nome ?? "A bomba";
    // The pump's capacity is in petrol horsepower; dividing by the fuel's `mult` converts it. A
    // capacity of 420 with a `mult` of 1.4 adds ≈ 300 for that fuel, and a `mult` of 1 adds
    // nothing.
    const { mult, nome } = E.fuel;
    const noComb = mult === 1 ? "" : ` ${frase("(≈ {0} no {1})", inteiro(E.bombaCap / mult), nome)}`;
    const falta = `A bomba de combustível não dá conta a partir de ${primeiro(curtos)} rpm: falta combustível e a mistura empobrece${pior && ` (lambda até ${pior})`}.`;
    const cv = inteiro(E.bombaCap);
    return [
      perigo(
        frase(
          "{0} {1}",
          falta,
          E.turbo && !bombasMaiores(id, b).length
            ? `${bomba} sustenta ≈ ${cv} cv na gasolina${noComb}, e não há maior: baixe a pressão.`
            : `${bomba} sustenta ≈ ${cv} cv na gasolina${noComb}: troque por uma bomba maior.`,
        ),
      ),
    ];
  }
  if (!magros.length) return [];
  const remedio = E.injecao
    ? `Enriqueça o mapa${duty > 0.88 ? ", ou bicos maiores" : ""}`
    : "Gicleur principal maior ou corretor de ar menor";
  return [perigo(`Mistura pobre de ${primeiro(magros)} a ${ultimo(magros)} rpm (lambda até ${pior}). ${remedio}.`)];
}

/**
 * The text from `bicosCheios` wins over the milder warning, so at most one entry comes out. At
 * 0.85, if that call gives no text, the report shows 85%; at exactly 0.82 it says nothing.
 */
function doDuty(duty: number): Conselho[] {
  const cheios = bicosCheios(duty);
  if (cheios) return [perigo(cheios)];
  return duty > 0.82 ? [atencao(`Duty dos bicos em ${inteiro(duty * 100)}%: perto do limite.`)] : [];
}

/** What the pull itself doesn't tell, and breaks the engine all the same. */
function foraDaPuxada({ id, b, t, cliente }: VistaDino["carro"], jaDisse: boolean): Conselho[] {
  // Exhaust and injectors are left to the checks on the pull itself; `puxada` is dropped only when
  // knock or a lean mixture was reported, so the same danger isn't listed twice.
  const daPuxada = ["escape", "bicos", ...(jaDisse ? ["puxada"] : [])];
  const perigos = cliente ? perigosDoAcerto(id, b, t) : perigosDoCarro(id, b, t);
  return perigos.filter(({ k }) => !daPuxada.includes(k)).map(({ txt }) => perigo(txt));
}

const misturaNoLugar = (carro: VistaDino["carro"]): boolean =>
  refAcerto(carro.id, carro.b, carro.t).linhas.some((l) => l.k === "mistura" && misturaFica(carro, l));

/** One jet feeds every rpm: where the mentor keeps it, a rich spot down there is no reason for another. */
const gicleurNoLugar = (E: E, carro: VistaDino["carro"]): boolean => !E.injecao && misturaNoLugar(carro);

/** The green band of the chart, as it is written there. */
const faixaVerde = (E: E): string[] => faixaLam(E).verde.map((lam) => fmt2(lam * E.fuel.k));

/** The engine runs leaner than anybody wants, and no setting helps. */
function bombaNoFim(E: E, pk: PontoDino, { id, b, t }: VistaDino["carro"]): Conselho[] {
  if (lamEquiv(E, pk.lam) <= faixaLam(E).hi || !alemDaBomba(id, b, t)) return [];
  const [de, ate] = faixaVerde(E);
  return [
    atencao(
      `Lambda ${fmt2(pk.lam)} no pico, mais pobre que a faixa verde (${de} a ${ate}): a bomba de combustível está no fim. Antes de mais avanço ou pressão, ponha uma bomba maior.`,
    ),
  ];
}

/** The chart shows the peak beside the green band, and the mentor leaves the mixture as it is: he says why. */
function foraDoVerde(E: E, pk: PontoDino, carro: VistaDino["carro"]): Conselho[] {
  // Compares the written figures, so a lambda that reads the same as an edge of the band counts as
  // inside. Text order matches number order as long as each has the same count of digits before
  // the separator.
  const [de, ate] = faixaVerde(E);
  const lam = fmt2(pk.lam);
  if ((lam >= de && lam <= ate) || !misturaNoLugar(carro)) return [];
  return [ok(`Lambda ${lam} no pico, a faixa verde é ${de} a ${ate}: passa por pouco, sem risco para o motor.`)];
}

/** Judged as on petrol: nitromethane burns at half of its lambda. */
function daRica(E: E, pts: readonly PontoDino[], pk: PontoDino): Conselho[] {
  const rico = pts.find((p) => lamEquiv(E, p.lam) < 0.76);
  if (rico)
    return [{ ...atencao(`Mistura rica demais perto de ${rico.rpm} rpm: potência sobrando na mesa.`), pedeRica: true }];
  // The milder test leaves out turbo engines, and also a pull with any lean point: a leaner map or
  // a smaller jet would make that point worse.
  if (E.turbo || pts.some(pobre) || lamEquiv(E, pk.lam) >= faixaLam(E).lo) return [];
  const remedio = E.injecao ? "um mapa mais magro" : "um gicleur menor";
  return [
    {
      ...atencao(`Mistura um pouco rica no pico (lambda ${fmt2(pk.lam)}): ${remedio} devolve força.`),
      pedeRica: true,
    },
  ];
}

/**
 * Judges the timing at the power peak alone. Only the late case carries `pedeRica`, since only it
 * asks for more advance.
 */
function doPonto(pk: PontoDino, cliente: boolean): Conselho[] {
  const aviso = avisoPonto(pk);
  if (!aviso) return [];
  // Without the hook the best advance is written out; when the hook returns false the text gives
  // only the current one.
  const comNumero = ganchos.zeDaNumero?.(cliente) ?? true;
  const adv = inteiro(pk.adv);
  if (aviso.k === "atrasado") {
    const txt = comNumero
      ? `Ponto atrasado: ${adv}° no pico de potência. Dá para adiantar até perto de ${inteiro(aviso.bom)}° sem detonar.`
      : `Ponto atrasado: ${adv}° no pico de potência. Tem margem para adiantar: vá aos poucos e puxe de novo.`;
    return [{ ...atencao(txt), pedeRica: true }];
  }
  return [
    atencao(
      comNumero
        ? `Ponto passou do melhor: ${adv}° no pico, e o melhor fica perto de ${inteiro(aviso.mbt)}°. Mais avanço aí não dá força, só esquenta.`
        : `Ponto passou do melhor: ${adv}° no pico. Mais avanço aí não dá força, só esquenta.`,
    ),
  ];
}

export const preocupa = ({ chip }: Conselho): boolean => chip === "Perigo" || chip === "Atenção";

/** What to change next, in the order in which the pull is judged. */
export function conselhosDaPuxada({ E, pts, carro }: Pick<VistaDino, "E" | "pts" | "carro">): Conselho[] {
  const { id, b, t, cliente } = carro;
  const pk = picoCv(pts);
  const batem = pts.filter(bate);
  const duty = Math.max(0, ...pts.map((p) => p.duty || 0));
  // Stays null unless the engine is a diesel; a reading also switches off the checks on rich
  // mixture, timing and intake below.
  const diesel = E.diesel ? leituraDiesel(id, b, t) : null;
  const lista: Conselho[] = [];
  if (batem.length)
    lista.push(
      perigo(
        `Detonação de ${primeiro(batem)} a ${ultimo(batem)} rpm. Tire avanço nessa faixa ou use combustível com mais octanagem.`,
      ),
    );
  if (diesel) lista.push(...doDiesel(E, diesel));
  lista.push(...daMistura(E, pts, duty, carro));
  if (pts.some((p) => p.misfire))
    lista.push(
      atencao(
        E.coils
          ? "Faísca falhando com pressão alta: passou do que as bobinas seguram sozinhas. O amplificador de centelha Faísca Pro resolve."
          : "Faísca falhando com pressão alta. Bobinas individuais resolvem.",
      ),
    );
  lista.push(...doDuty(duty));
  if (!diesel && !gicleurNoLugar(E, carro)) lista.push(...daRica(E, pts, pk));
  const magra = pts.some((p) => pobre(p) || p.bomba);
  const noFim = diesel || magra ? [] : bombaNoFim(E, pk, carro);
  lista.push(...noFim);
  // Knock already asks for less advance, so timing is skipped then. With the pump at its end the
  // late-timing advice is dropped, because more advance is nothing for an engine that runs lean.
  if (!diesel && !batem.length) lista.push(...doPonto(pk, cliente).filter((c) => !(noFim.length && c.pedeRica)));
  const preso = diesel ? undefined : pts.find((p) => p.restr < 0.85);
  if (preso)
    lista.push(
      atencao(`A alimentação estrangula o motor acima de ${preso.rpm} rpm. Um carburador ou corpo maior libera.`),
    );

  lista.push(...foraDaPuxada(carro, batem.length > 0 || magra));
  // Nothing is called fine beside a danger.
  const limpa = !magra && !noFim.length && !pts.some((p) => p.misfire) && !lista.some(({ chip }) => chip === "Perigo");
  if (!limpa) return lista;
  // Taken before the praise is added. An engine that got this far with a mere warning still gets
  // the clean-curve line, unless it is a diesel, which gets it only without one.
  const semAviso = !lista.some(preocupa);
  if (diesel && semAviso) lista.push(ok("Curva limpa: escape frio e sem fumaça."));
  else if (!diesel) lista.push(ok("Curva limpa: sem detonação e sem mistura pobre."), ...foraDoVerde(E, pk, carro));
  // A single warning, or a customer's car, holds back the advice to buy parts: the present setup
  // comes first.
  if (semAviso && !cliente)
    lista.push({
      chip: "Próximo ganho",
      txt: "O acerto está no lugar. Para andar mais, vêm as peças: a Referência do Seu Zé mostra os estágios de preparação com custo, cavalos e tempo.",
    });
  return lista;
}
