/*
 * Works out the figures that the guide's text quotes, so that they follow the simulation and the
 * catalogue. numerosDoGuia builds one reference engine from a car's default build, asks the
 * simulation for its advance and knock limits, and adds catalogue figures for injectors, pumps,
 * garage and phases. Small helpers round and format, so much of the result is text ready to print.
 * The catalogue has to be mounted first, as the guide's test does with monta.
 */
import { capBomba, defaultBuild, MOTORES, NIVEIS, part, PARTS } from "../../catalogue";
import { FASES } from "../../career";
import { milhar, fmt1, fmt2 } from "../../core";
import { tr } from "../../i18n";
import { defaultTune, DUTY_MAX, type E, EMPINA, engineSpec, engineTorque, FUEL, knockLimit, mbtAdv } from "../../sim";
import { VAGAS_EXTRA_INICIO } from "../../workshop";
import { faixaLam } from "../../save";

const CARRO = "fernao";
/**
 * Knock limit and best advance are both taken at this speed, so they can be compared. The guide's
 * text spells out "5.000 rpm" by itself and has to change along with it.
 */
const RPM = 5000;
/** Power that a pound of petrol an hour feeds. */
const CV_POR_LBH = 1.6;

const graus = (v: number): string => `${Math.round(v)}°`;

/**
 * What counts is whether turbo is truthy: null gives the range without a turbo, "0,85–0,90", and
 * an empty object the one with it, "0,76–0,82".
 */
const faixa = (turbo: unknown): string => {
  const { verde } = faixaLam({ turbo });
  return verde.map(fmt2).join("–");
};

/** The knock limit of the first car's engine on another fuel and under pressure. */
function detona(e: E, pressao: number, bonus: number): string {
  // Copies the petrol entry and swaps its oct, so the shared FUEL table stays untouched and the
  // fuels compared here differ in that value alone.
  return graus(knockLimit({ ...e, fuel: { ...FUEL["gas"], oct: bonus } }, RPM, pressao, 0.87));
}

/** Names keep their capitals: "AP", "ProMod". */
const minuscula = (nome: string): string =>
  nome.replace(/^\p{Lu}(?=\p{Ll}+(?!\p{L}))/u, (letra) => letra.toLowerCase());

const bombas = (): string =>
  PARTS["bomba"]
    .filter((p) => !p.diesel && !p.oculto)
    .map((p) => `${minuscula(tr(p.nome.split(" + ")[0]))} ≈ ${milhar(capBomba(p, 4))} cv`)
    .join("; ");

/** What four of the middle injectors feed, on each fuel. */
function exemploDeBico(): { lbh: number; gasolina: number; etanol: number; metanol: number } | null {
  const lbh = part("bicos", "b60")?.lbh;
  if (!lbh) return null;
  // With 60 lb/h: 4 × 60 × 1.6 = 384 cv on petrol; a fuel with a larger mult gets less out of the
  // same flow.
  const cv = 4 * lbh * CV_POR_LBH;
  const com = (combustivel: string): number => Math.round(cv / FUEL[combustivel].mult);
  return { lbh, gasolina: com("gas"), etanol: com("etanol"), metanol: com("metanol") };
}

/** The figures that the guide names, as simulation and catalogue have them. */
export function numerosDoGuia() {
  const b = defaultBuild(CARRO);
  const e: E = { ...engineSpec(CARRO, b), ic: false };
  // With the initial timing at zero, adv is just what the distributor adds by itself: 8° at 2000
  // rpm and 20° at 6000. The total then puts 12° on top, which makes 32°.
  const t = { ...defaultTune(CARRO), ponto: 0 };
  const avanco = (rpm: number): number => engineTorque(e, t, rpm, 1, 0).adv;
  // Phases of type "cba" give no time range here, yet they still count in the number of phases
  // returned below.
  const fases = FASES.flatMap((f) => (f.tipo === "cba" ? [] : [f.faixa]));
  return {
    aspirado: faixa(null),
    turbo: faixa({}),
    empina: EMPINA.limite,
    avanco: { baixo: graus(avanco(2000)), alto: graus(avanco(6000)), total: graus(12 + avanco(6000)) },
    melhor: graus(mbtAdv(RPM, 0)),
    melhorPorBar: fmt1(mbtAdv(RPM, 0) - mbtAdv(RPM, 1)),
    detona: {
      gasolina: detona(e, 0, FUEL["gas"].oct),
      comPressao: detona(e, 1, FUEL["gas"].oct),
      etanol: detona(e, 0, FUEL["etanol"].oct),
      metanol: detona(e, 0, FUEL["metanol"].oct),
    },
    bico: exemploDeBico(),
    duty: Math.round(DUTY_MAX * 100),
    bombas: bombas(),
    tempos: { primeiro: fmt1(Math.max(...fases.flat())), ultimo: fmt1(Math.min(...fases.flat())) },
    fases: FASES.length,
    niveis: Object.keys(NIVEIS).length,
    vagas: Math.max(...Object.values(NIVEIS).map(({ vagas }) => vagas)),
    vagasExtra: VAGAS_EXTRA_INICIO.join(", "),
    familias: Object.keys(MOTORES).length,
    /** What stock internals take, Nm. */
    forca: Object.values(MOTORES)
      .filter(({ diesel }) => !diesel)
      .map(({ nome, forca }) => `${nome} ${Math.round(forca)}`)
      .join("; "),
  };
}
