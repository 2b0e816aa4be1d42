/*
 * Builds the pulley controls and the readout for blowers, centrifugal compressors and compound
 * turbos. `T.desloc` above zero marks a blower; in the workshop box `T.mec` then tells a
 * centrifugal compressor from a compound, which gets text instead of a control. The controls write
 * into the tune, and there `le` works out the reading again after a change. The pit box uses the
 * same controls with the caller's stepper and has no readout. `acertaPolias` must run before a
 * blower's controls are made, since they take both pulley sizes as present.
 */
import { type Build, clamp, milhar, type Tune, fmt1, fmt2 } from "../../../core";
import { el, type Filho, fill } from "../../../platform";
import { perigosDoAcerto } from "../../../powertrain";
import { type CarroDaBancada, simAula } from "../../../save";
import type { OpcoesStepper, stepper } from "../../../shell";
import {
  type E,
  escalaGiro,
  escalaParafuso,
  type LeituraSuper,
  leituraSuperGrande,
  OD_MAX,
  OD_MIN,
  odDasPolias,
  POLIA_BAIXO,
  POLIA_CIMA,
  poliasBlower,
  type Sobrealimentacao,
} from "../../../sim";
import { nota } from "../../panels/notice";
import { passoSalvo } from "../saved-stepper";
import { caixaDeAcerto, rpm, textoOd } from "./box-parts";

const MENOS = "\u2212";

const ehBlower = (T: Sobrealimentacao): boolean => T.desloc > 0;

/**
 * The small margin lets in a pair that lies exactly on `OD_MIN` or `OD_MAX` but comes out a hair
 * beyond it through floating-point rounding.
 */
const cabe = (cima: number, baixo: number): boolean => {
  const od = odDasPolias(cima, baixo);
  return od >= OD_MIN - 1e-9 && od <= OD_MAX + 1e-9;
};

/**
 * Each list holds the sizes of one pulley that keep the overdrive in range with the given size of
 * the other.
 */
const cimaPara = (baixo: number): number[] => POLIA_CIMA.filter((cima) => cabe(cima, baixo));
const baixoPara = (cima: number): number[] => POLIA_BAIXO.filter((baixo) => cabe(cima, baixo));

/** Pulleys that can't be driven are replaced by the blower's own. */
function acertaPolias(t: Tune, T: Sobrealimentacao): void {
  // The pair is worked out whole before either field is overwritten, so the second can't be
  // reckoned from a half-changed tune.
  [t.polCima, t.polBaixo] = poliasBlower(t, T);
}

/** The smallest and the largest of the sizes that the other pulley leaves. */
const limites = (tamanhos: () => number[]): Pick<OpcoesStepper, "min" | "max" | "faixa"> => {
  // Recounts the sizes at every call, because turning one pulley moves the range of the other;
  // `min` and `max` below are the values of the moment. An empty list would give Infinity and
  // -Infinity, so at least one size has to fit.
  const faixa = (): [number, number] => [Math.min(...tamanhos()), Math.max(...tamanhos())];
  const [min, max] = faixa();
  return { min, max, faixa };
};

/** How the two pulley controls read in the workshop and in the pit box. */
interface TextosDasPolias {
  cima: string;
  baixo: string;
  fmtCima(dentes: number): string;
  fmtBaixo(dentes: number): string;
}

/** Both pulleys; what one allows depends on the other. */
function controlesDasPolias(t: Tune, passo: typeof stepper, txt: TextosDasPolias): HTMLElement[] {
  // Getters rather than values, so that each range follows the other pulley as it is now. The `!`
  // rests on `acertaPolias` having filled both fields.
  const [cima, baixo] = [(): number => t.polCima!, (): number => t.polBaixo!];
  return [
    passo(
      "Polia de cima (no blower)",
      txt.cima,
      cima,
      (v) => {
        // Just the tune is written here; what follows a change, such as saving, is up to the
        // stepper passed in.
        t.polCima = v;
      },
      {
        ...limites(() => cimaPara(baixo())),
        step: 2,
        fmt: txt.fmtCima,
      },
    ),
    passo(
      "Polia de baixo (no virabrequim)",
      txt.baixo,
      baixo,
      (v) => {
        t.polBaixo = v;
      },
      {
        ...limites(() => baixoPara(cima())),
        step: 2,
        fmt: txt.fmtBaixo,
      },
    ),
  ];
}

const dentes = (n: number): string => `${n} dentes`;

function polias(t: Tune, T: Sobrealimentacao, passo: typeof stepper): Filho {
  // Comes before the controls, which would otherwise read missing or unfit sizes.
  acertaPolias(t, T);
  return [
    nota(
      `A de cima fica no blower e a de baixo no virabrequim, ligadas pela correia dentada. Polia de cima menor ou de baixo maior = mais overdrive: o blower gira mais rápido que o motor, sopra mais e toma mais força. De ${textoOd(OD_MIN)} a ${textoOd(OD_MAX)}. Trocar as polias não cobra nada.`,
    ),
    controlesDasPolias(t, passo, {
      cima: "Menor = mais overdrive",
      baixo: "Maior = mais overdrive",
      fmtCima: dentes,
      fmtBaixo: dentes,
    }),
  ];
}

/** The pulley screw of a centrifugal compressor, kept within what the fitted one takes. */
function poliaCentrifuga(
  e: E,
  t: Tune,
  passo: typeof stepper,
  dica: string,
  fmt: (passos: number) => string,
): HTMLElement {
  // The range comes from the fitted compressor, while the tune may hold a step from another one.
  // The getter rounds and clamps what is shown without writing it back. The label adds 0.1 bar a
  // step to the spring pressure: 0.6 bar with 3 steps reads as 0.9 bar.
  const escala = escalaParafuso(e);
  return passo(
    "Polia do compressor",
    dica,
    () => clamp(Math.round(t.parafuso), escala.min, escala.max),
    (v) => {
      t.parafuso = v;
    },
    { ...escala, fmt: (v) => `${fmt(v)} · ${fmt2(e.spring + 0.1 * v)} bar` },
  );
}

/**
 * Zero is the standard pulley, and one step takes the singular: -1 gives "−1 passo", 3 gives "+3
 * passos".
 */
function textoDosPassos(v: number): string {
  if (!v) return "série";
  const n = Math.abs(v);
  return `${v > 0 ? "+" : MENOS}${n} ${n === 1 ? "passo" : "passos"}`;
}

function textoCompound({ vd }: E, { rotor, rotorB, s0, s0B, prA }: Sobrealimentacao): string {
  // Rounded to whole hundreds, as the text says "perto de": 3,460 rpm is shown as 3,500.
  const enche = (s: number): string => rpm(Math.round((s * escalaGiro(vd) * 0.97) / 100) * 100);
  return `A turbina de alta (${rotor} mm) enche perto de ${enche(s0)} e dá até ≈ ${fmt1(prA)} bar sozinha; a de baixa (${rotorB} mm) entra perto de ${enche(s0B)} e as duas relações se multiplicam. A pressão vem da wastegate (e do Módulo, por marcha). Pressão acima do que a de alta dá sozinha espera a grande: largue no 2-step e acima do giro em que a pequena enche.`;
}

/**
 * The keys double as class names for the notice and its chip in `linhasLeituraSuper`.
 */
const NIVEL = { ok: "Seguro", al: "No limite", pe: "Vai quebrar" } as const;

/**
 * The mechanical kinds show `pressao`; a compound shows `pico`, the pressure at the peak.
 */
function linhaDePressao(T: Sobrealimentacao, { od, pressao, pico }: LeituraSuper): string {
  if (ehBlower(T)) return `Overdrive ${textoOd(od)} · ≈ ${fmt2(pressao)} bar em quase todo o giro.`;
  return T.mec
    ? `≈ ${fmt2(pressao)} bar no limite do motor (pouca embaixo: cresce com o giro).`
    : `Pressão no pico ≈ ${fmt2(pico)} bar.`;
}

/**
 * Gives an empty string when nothing threatens, and the callers test for that. `torque` is a share
 * of what the bottom end bears: 1.2 is reported as 120%, while exactly 1 is no risk yet.
 */
function riscos({ torque, giro, detona, pobre }: LeituraSuper): string {
  return [
    torque > 1 && `torque ${Math.round(torque * 100)}% do que o fundo do motor aguenta (biela)`,
    giro && "corte de giro acima do que os rotores aguentam com essas polias",
    detona && "detona no pico (menos pressão, mais octanagem ou menos ponto)",
    pobre && "mistura pobre em cima (bomba, bicos ou mapa)",
  ]
    .filter(Boolean)
    .join("; ");
}

/** What the supercharger does to the engine as it is set, and what may break; `outros`: dangers that it has no part in. */
export function linhasLeituraSuper(
  T: Sobrealimentacao,
  l: LeituraSuper,
  t: Tune,
  outros: readonly string[] = [],
): HTMLElement {
  const risco = riscos(l);
  const { nivel } = l;
  return el(
    "div",
    { class: `aviso ${nivel}` },
    el("span", { class: `chip ${nivel}` }, NIVEL[nivel]),
    el(
      "div",
      { class: "linha-txt" },
      el("div", null, linhaDePressao(T, l)),
      el(
        "div",
        null,
        `Pico: ${l.cv} cv a ${rpm(l.rpm)} · torque ${milhar(l.T)} Nm de ${milhar(l.forca)} Nm que o fundo do motor aguenta (${Math.round(l.torque * 100)}%).`,
      ),
      T.mec && el("div", null, `O compressor toma ≈ ${l.perda} cv do motor no pico.`),
      ehBlower(T) &&
        el(
          "div",
          null,
          `Rotores: com essas polias o motor pode girar até ${rpm(l.giroMax)} (corte em ${rpm(t.limiter)}).`,
        ),
      risco && el("div", null, el("b", null, "Risco: "), `${risco}.`),
      outros.map((txt) => el("div", null, txt)),
    ),
  );
}

/** The readout in today's air, no safer and no worse than every other screen says. */
export function leituraSuperHoje(id: string, b: Build, t: Tune): LeituraSuper | null {
  const l = leituraSuperGrande(id, b, t);
  if (!l) return null;
  const { kn, ln, bo } = simAula(id, b, t);
  // Detonation and lean mixture are replaced by what `simAula` finds; the other figures stay as
  // they were read. The copy leaves the first reading unchanged.
  const hoje = { ...l, detona: kn.length > 0, pobre: ln.length > 0 || bo.length > 0 };
  // The level when no danger remains today. A reading of "pe" that came from detonation drops to
  // "al", not to "ok", if today's run doesn't detonate.
  const perto = l.nivel === "ok" ? "ok" : "al";
  // The `||` binds before the `?`, so either a risk of the supercharger or a danger elsewhere in
  // the tune gives "pe".
  return { ...hoje, nivel: riscos(hoje) || perigosDoAcerto(id, b, t).length ? "pe" : perto };
}

/** Pulleys of a large supercharger, or what a compound turbo does, with what comes of it. */
export function caixaSuperGrande({ id, b, t }: CarroDaBancada, e: E): HTMLElement | null {
  const T = e.turbo;
  if (!T) return null;
  const leitura = el("div");
  const le = (): void => {
    let l: LeituraSuper | null = null;
    // If the forecast throws, `l` stays null and the error goes no further, so the controls can
    // still be used.
    try {
      l = leituraSuperHoje(id, b, t);
    } catch {
      // The controls go on without their readout.
    }
    // Other dangers are listed when the supercharger has no risk of its own. They too raise the
    // level to "pe", and without their text the notice would give no cause.
    const outros = l && !riscos(l) ? perigosDoAcerto(id, b, t).map(({ txt }) => txt) : [];
    fill(leitura, l && linhasLeituraSuper(T, l, t, outros));
  };
  const passo = passoSalvo(le);
  const [titulo, ...controles]: [string, ...Filho[]] = ehBlower(T)
    ? ["Polias do blower", polias(t, T, passo)]
    : T.mec
      ? [
          "Polia / relação do centrífugo",
          poliaCentrifuga(
            e,
            t,
            passo,
            `${fmt2(e.spring)} bar no limite do motor com a de série. Cada passo é 0,1 bar: polia menor (+) gira o rotor mais rápido; maior (${MENOS}) sopra menos.`,
            textoDosPassos,
          ),
        ]
      : ["Compound: dois estágios em série", nota(textoCompound(e, T))];
  // Runs after the controls are made, because making a blower's controls may correct the pulleys,
  // and the first reading must be of the corrected pair.
  le();
  return caixaDeAcerto(titulo, controles, leitura);
}

/** The pulleys of a large supercharger in the pit box. */
export function poliaSuperBox(e: E, t: Tune, passo: typeof stepper): Filho {
  const T = e.turbo;
  if (!T) return null;
  if (!ehBlower(T)) {
    return poliaCentrifuga(
      e,
      t,
      passo,
      `${fmt2(e.spring)} bar com a de série; 0,1 bar por passo.`,
      (v) => `${v > 0 ? "+" : v < 0 ? MENOS : ""}${Math.abs(v)}`,
    );
  }
  // Needed before the texts as well: the upper pulley's hint works out the overdrive from both
  // sizes straight away.
  acertaPolias(t, T);
  return controlesDasPolias(t, passo, {
    cima: `Overdrive ${textoOd(odDasPolias(t.polCima!, t.polBaixo!))}: menor = mais pressão.`,
    baixo: "Maior = mais pressão.",
    // Each label pairs its own size with the other pulley's present one, so the percentage shown
    // is that of the pair.
    fmtCima: (v) => `${dentes(v)} · ${textoOd(odDasPolias(v, t.polBaixo!))}`,
    fmtBaixo: (v) => `${dentes(v)} · ${textoOd(odDasPolias(t.polCima!, v))}`,
  });
}
