/*
 * Describes the map editors of one module page as plain data: title, axis labels, the tune's own
 * array, and the options for drawing, formatting and stepping its cells. `mapasDaPagina` chooses a
 * builder by page and returns an empty list when the engine or the module's level has no such map.
 * Each `arr` is the tune's array itself and not a copy, so whoever writes a cell changes the tune.
 * Readings come from the last pull in `px`; without one, the builders leave out the lines under
 * the map.
 */
import { nivelDoModulo } from "../../catalogue";
import { arredonda, type Build, clamp, type Tune, comCasas, fmt1, fmt2 } from "../../core";
import { type PontoPuxada, puxadaAtual, climaDinamometro } from "../../save";
import {
  CLIMA_PADRAO,
  COMP_T,
  COMP_T_PADRAO,
  type E,
  ESCALA,
  type Escala,
  escalaLambda,
  lamEquiv,
  MAP_PTS,
  type RecursosModulo,
  RPM_BANDS,
} from "../../sim";
import { lidoPorMap, lidoPorRpm, type SugestaoAcerto } from "./auto-tune";
import { EPS_MAPA, passoDaInjecao, type PassoDoMapa, passoBar } from "./map-steps";
import { comMais, fmtMap } from "./module-formats";
import type { PaginaEcu } from "./module-state";

/** The numeric tables of a tune that have a map editor. */
export type TabelaEcu = "injMap" | "injRpm" | "ignRpm" | "ignMap" | "ignGear" | "lamAlvo" | "boostGear" | "compTemp";

/** A line under the map: what the last pull read at each cell. */
export type LinhaLida = readonly [nome: string, textos: readonly (string | null)[]];

/**
 * Later spreads win where the builders assemble these options, so a builder's own fields must stay
 * after the shared ones that they override.
 */
export interface OpcoesMapaEcu extends PassoDoMapa {
  /** Cells shown and edited; all of them when absent. */
  n?: number;
  /** Ends of the chart's scale where the values don't set them. */
  min0?: number;
  max0?: number;
  /** Text on the bar, and in full. */
  fmt(v: number): string;
  /**
   * When present it replaces `fmt` and `un` together in the full text, so it must write its own
   * unit.
   */
  fmtInfo?(v: number): string;
  un?: string;
  /** Name of the axis. */
  eixo: string;
  /** Lambda that the probe read at each cell, as petrol shows it. */
  lido?: readonly (number | null)[];
  turbo?: boolean;
  /** Cell that is marked first. */
  inicio?: number;
  /** New value of a cell when all are stepped at once. */
  tudo?(v: number, k: 1 | -1): number;
  /** Height of the bar of a stored value. */
  vis?(v: number): number;
  linhas?: readonly LinhaLida[];
}

export interface MapaEcu {
  /** The part before the first " · " names its tab. */
  titulo: string;
  tab: TabelaEcu;
  /** The tune's own table. */
  arr: number[];
  /**
   * Labels may outnumber the cells in use: pressure maps keep every label even when `n` is 2.
   */
  xs: readonly string[];
  o: OpcoesMapaEcu;
}

interface Contexto {
  pag: PaginaEcu;
  b: Build;
  t: Tune;
  E: E;
  R: RecursosModulo | null;
  px: PontoPuxada[] | null;
  sug: SugestaoAcerto | null;
  marchas: number;
}

/**
 * "MAPA PRINCIPAL · ms × bar" gives "MAPA PRINCIPAL"; a title without the separator comes back
 * whole.
 */
export const nomeDoMapa = (m: MapaEcu): string => m.titulo.split(" · ")[0];

/** How a cell's value is written in full. */
export const valorPorExtenso = ({ fmt, fmtInfo, un = "" }: OpcoesMapaEcu, v: number): string =>
  fmtInfo ? fmtInfo(v) : fmt(v) + un;

export type FaixaLida = "rico" | "ideal" | "pobre";

/** What a probe's reading means under full load. */
export function faixaLida(lam: number, turbo: boolean | undefined): FaixaLida {
  // Both limits are strict, so a reading exactly on one is still "ideal". A reading of 0.95 is
  // "pobre" with a turbo, whose limit is 0.9, but "ideal" without one, where it is 0.98.
  if (lam > (turbo ? 0.9 : 0.98)) return "pobre";
  return lam < (turbo ? 0.74 : 0.82) ? "rico" : "ideal";
}

const inteiro = comCasas(0);
const comSinal = (v: number): string => comMais(v, String(v));
const pressoes = (): string[] => MAP_PTS.map(fmtMap);
/**
 * Labels are in thousands to match the axis name: 6500 becomes "6.5".
 */
const giros = (): string[] => RPM_BANDS.map((rpm) => String(rpm / 1000));

/** All cells go one step at once. */
const soma = (escala: Escala) => ({ ...escala, tudo: (v: number, k: 1 | -1) => v + k * escala.step });

/** The first pressure that the last pull reached with all it had. */
function celaDaPuxada({ px }: Contexto, n: number): number {
  // Without a pull the second cell is marked, the same one that the search below starts from.
  if (!px) return 1;
  const maior = Math.max(...px.map((p) => p.boost));
  // The 0.01 of slack absorbs small differences in the reading: a peak of 1.004 bar still picks a
  // point at 1.0 instead of the next one up. The first point is skipped.
  const i = MAP_PTS.findIndex((p, i) => i > 0 && p >= maior - 0.01);
  // A peak above the last point gives -1 and falls back to the last cell shown. The minimum keeps
  // the mark inside the cells in use, so with `n` at 2 it can't pass index 1.
  return i < 0 ? n - 1 : Math.min(i, n - 1);
}

function injecao(c: Contexto, porPressao: Partial<OpcoesMapaEcu>): MapaEcu[] {
  const { b, t, E, px, sug } = c;
  const turbo = !!E.turbo;
  const noMap = MAP_PTS.map((_, i) => lidoPorMap(px, i)?.lam ?? null);
  const noGiro = RPM_BANDS.map((rpm) => lidoPorRpm(px, rpm));
  // Converted for `lido`, which is judged on petrol's scale, while the text line made by `lida`
  // shows the reading as it was taken.
  const sonda = (lam: number | null | undefined): number | null => (lam == null ? null : lamEquiv(E, lam));
  const lida = (lam: number | null | undefined): string | null => (lam == null ? null : fmt2(lam));
  // A suggestion is shown only for the bands listed in `mudou`, and only while `puxadaAtual`
  // accepts the present build and tune; the other cells stay empty.
  const sugerido = RPM_BANDS.map((_, i) =>
    sug?.mudou.includes(i) && puxadaAtual(b, t) ? comSinal(sug.injRpm[i]) + "%" : null,
  );
  return [
    {
      titulo: "MAPA PRINCIPAL · ms × bar",
      tab: "injMap",
      arr: t.injMap,
      xs: pressoes(),
      o: {
        ...porPressao,
        ...ESCALA.injMap,
        fmt: fmt1,
        un: " ms",
        eixo: "Pressão",
        inicio: celaDaPuxada(c, porPressao.n ?? MAP_PTS.length),
        tudo: passoDaInjecao,
        turbo,
        lido: noMap.map(sonda),
        linhas: px ? [["λ lida", noMap.map(lida)]] : [],
      },
    },
    {
      titulo: "CORREÇÃO POR ROTAÇÃO · %",
      tab: "injRpm",
      arr: t.injRpm,
      xs: giros(),
      o: {
        ...soma(ESCALA.injRpm),
        min0: -20,
        max0: 20,
        fmt: comSinal,
        un: "%",
        eixo: "Rotação (mil rpm)",
        turbo,
        lido: noGiro.map((p) => sonda(p?.lam)),
        linhas: px
          ? [
              ["λ lida", noGiro.map((p) => lida(p?.lam))],
              ["Duty", noGiro.map((p) => p && Math.round(100 * p.duty) + "%")],
              ["sugerido", sugerido],
            ]
          : [],
      },
    },
  ];
}

/**
 * The map by engine speed is there for any engine, the one by pressure needs a turbo, and the one
 * by gear needs a module above level 1.
 */
function ignicao(c: Contexto, porPressao: Partial<OpcoesMapaEcu>, xsMarcha: readonly string[]): MapaEcu[] {
  const { b, t, E, px } = c;
  const graus = { fmt: inteiro, un: "°" };
  const noGiro = RPM_BANDS.map((rpm) => lidoPorRpm(px, rpm));
  const mapas: MapaEcu[] = [
    {
      titulo: "PONTO POR ROTAÇÃO · graus",
      tab: "ignRpm",
      arr: t.ignRpm,
      xs: giros(),
      o: {
        ...graus,
        ...soma(ESCALA.ignRpm),
        max0: 40,
        eixo: "Rotação (mil rpm)",
        linhas: px
          ? [
              ["Detonação", noGiro.map((p) => p && (p.kn ? "SIM" : "não"))],
              ["Ponto total", noGiro.map((p) => p && Math.round(p.adv) + "°")],
            ]
          : [],
      },
    },
  ];
  if (E.turbo) {
    const lidos = MAP_PTS.map((_, i) => lidoPorMap(px, i));
    mapas.push({
      titulo: "ATRASO POR PRESSÃO · graus",
      tab: "ignMap",
      arr: t.ignMap,
      xs: pressoes(),
      o: {
        ...porPressao,
        ...graus,
        ...soma(ESCALA.ignMap),
        min0: -20,
        max0: 5,
        eixo: "Pressão",
        inicio: celaDaPuxada(c, porPressao.n ?? MAP_PTS.length),
        linhas: px ? [["Detonação", lidos.map((l) => l && (l.knock ? "SIM" : "não"))]] : [],
      },
    });
  }
  if (nivelDoModulo(b.ecu) > 1) {
    mapas.push({
      titulo: "CORREÇÃO POR MARCHA · graus",
      tab: "ignGear",
      arr: t.ignGear,
      xs: xsMarcha,
      o: { ...graus, ...soma(ESCALA.ignGear), n: xsMarcha.length, min0: -8, max0: 3, eixo: "Marcha" },
    });
  }
  return mapas;
}

/**
 * Its step and limits come from `escalaLambda`, because they depend on the engine, unlike the
 * fixed entries of `ESCALA`.
 */
function lambda({ t, E }: Contexto, porPressao: Partial<OpcoesMapaEcu>): MapaEcu {
  return {
    titulo: "LAMBDA ALVO POR PRESSÃO",
    tab: "lamAlvo",
    arr: t.lamAlvo,
    xs: pressoes(),
    o: {
      ...porPressao,
      ...soma(escalaLambda(E)),
      min0: 0,
      max0: 1.1,
      fmt: fmt2,
      un: " λ",
      eixo: "Pressão",
    },
  };
}

function pressao({ t, E }: Contexto, xsMarcha: readonly string[]): MapaEcu {
  // Pressure that the spring holds by itself, raised by 0.1 for each unit of `parafuso`: a spring
  // of 0.5 with 3 units gives 0.8 bar.
  const mola = arredonda(E.spring + 0.1 * t.parafuso, 2);
  // A target counts only when it is above the spring by more than the tolerance; the text, the
  // stored value and the bar's height all use this one test.
  const acima = (v: number): boolean => v > mola + EPS_MAPA;
  return {
    titulo: "PRESSÃO ALVO POR MARCHA · bar",
    tab: "boostGear",
    arr: t.boostGear,
    xs: xsMarcha,
    o: {
      n: xsMarcha.length,
      ...ESCALA.boostGear,
      min0: ESCALA.boostGear.min,
      max0: ESCALA.boostGear.max,
      fmt: (v) => (acima(v) ? fmt1(v) : "MOLA"),
      fmtInfo: (v) => (acima(v) ? fmt1(v) + " bar" : `MOLA (${fmt2(mola)} bar)`),
      eixo: "Marcha",
      passo: (v, d) => passoBar(v, d, mola),
      // A target that the spring already covers becomes 0. With the spring at 0.8, a 0.7 turns
      // into 0 and reads "MOLA", and its bar is drawn at 0.8.
      ajusta: (v) => (acima(v) ? v : 0),
      vis: (v) => (acima(v) ? v : mola),
    },
  };
}

function compensacao({ t }: Contexto): MapaEcu {
  // A missing table, or one of another length, is replaced in the tune before `arr` takes it, so
  // merely building the page can change the tune. The spread makes a copy; otherwise edits would
  // write into the shared defaults.
  if (t.compTemp?.length !== COMP_T.length) t.compTemp = [...COMP_T_PADRAO];
  // The temperature chooses the first marked cell: 27° gives round(2.7) = 3. That index suits a
  // table that starts at 0° and goes up in tens, and the clamp holds colder or hotter air at the
  // ends.
  const { temp } = climaDinamometro() ?? CLIMA_PADRAO;
  return {
    titulo: "COMPENSAÇÃO PELA TEMPERATURA DO AR · %",
    tab: "compTemp",
    arr: t.compTemp,
    xs: COMP_T.map((graus) => graus + "°"),
    o: {
      ...soma(ESCALA.compTemp),
      min0: -12,
      max0: 12,
      fmt: (v) => comMais(v, fmt1(v)),
      un: "% de combustível",
      eixo: "Ar a",
      inicio: clamp(Math.round(temp / 10), 0, COMP_T.length - 1),
    },
  };
}

/** The maps of a page that this engine and module have. */
export function mapasDaPagina(c: Contexto): MapaEcu[] {
  const { pag, b, E, R } = c;
  // Without forced induction the manifold never passes the second point: the other cells rest.
  const porPressao = { n: E.turbo ? MAP_PTS.length : 2 };
  const marchas = Array.from({ length: c.marchas }, (_, i) => `${i + 1}ª`);
  switch (pag) {
    case "inj":
      return E.injecao ? injecao(c, porPressao) : [];
    case "ign":
      return ignicao(c, porPressao, marchas);
    case "lam":
      return E.injecao ? [lambda(c, porPressao)] : [];
    case "boost":
      // A turbo flagged `mec` has no target to set here, and neither does a module of level 1.
      return E.turbo && !E.turbo.mec && nivelDoModulo(b.ecu) > 1 ? [pressao(c, marchas)] : [];
    case "clima":
      return E.injecao && R?.compTemp === "tabela" ? [compensacao(c)] : [];
    default:
      return [];
  }
}
