import { compostoDe, massaEixos, peakPower, SEM_TEMPO } from "../../sim";
import {
  coresPiloto,
  coresPilotoRival,
  previewCarroEmPartes,
  previewLadoLaEmPartes,
  retratoDeCapaceteEmPartes,
  type TrajePiloto,
  revelaFoto,
} from "../../art";
import { CARS } from "../../catalogue";
import { type Build, clamp, type Tune, S, fmt1, fmt2, fmt3 } from "../../core";
import { comSentido } from "../../i18n";
import { el, type Filho } from "../../platform";
import { ajudaAcerto, puxadaConfere, soMudouOAr } from "../../save";
import { fotoDoRosto } from "../../characters";
import { CORRIDAS, ERRO_F, nomeNaLingua } from "../../rules";
import { etPrevisto, previsaoDaCorrida } from "../entry/predicted-run";
import { arEChaoDificil } from "../entry/prepare";
import type { DadosPre } from "./pre-race-data";
import type { Rival } from "../types";

/** One side of the versus area. */
interface Lado {
  titulo: string;
  /** Whose face it is; one without a character may bring a picture. */
  quem?: string;
  avatar?: string;
  /** How the race dresses the driver. */
  traje: TrajePiloto;
  nome: string;
  car: string;
  b: Build;
  cv: number;
  kg: number;
  /** What the car runs. */
  tempo: string;
  /** What that time doesn't say. */
  ressalva?: string | null;
  /** Nobody sits in it: a recorded run. */
  vulto?: boolean;
}

/** Bars are drawn against this power at least, cv, and this grip. */
const CV_MINIMO = 150;
const MU_CHEIO = 2;

const SEM_MARCA = "sem tempo marcado";

const potencia = (car: string, b: Build, t: Tune): number => Math.round(peakPower(car, b, t).cv);

const MAIS_LEVE: Record<string, number> = { p60: 60, p150: 150 };

function peso(car: string, b: Build, t: Tune): number {
  try {
    return Math.round(massaEixos(car, b, t).total);
  } catch {
    return CARS[car].massa + 80 - (MAIS_LEVE[b.peso] ?? 0);
  }
}

/** The last dyno pull of the car knows its power best, until the car is changed. */
function minhaPotencia({ car, b, t }: DadosPre): number {
  const puxada = S.puxada[car];
  const mudou = S.puxadaInfo?.[car] && !puxadaConfere(car, b, t, puxada) && !soMudouOAr(car, b, t, puxada);
  return puxada?.length && !mudou ? Math.round(Math.max(...puxada.map((p) => p.cv))) : potencia(car, b, t);
}

const melhorTempo = ({ c, R, car, longa }: DadosPre): number | undefined =>
  longa ? S.rec402?.[car] : R.rolando ? undefined : S.records[`${car}:${c.local}`];

function meuTempo(d: DadosPre): string {
  const { c, R, dist, previsao } = d;
  const melhor = melhorTempo(d);
  if (melhor) return `melhor ${fmt3(melhor)} s`;
  // The forecast stands still at the start.
  if (R.rolando) return SEM_MARCA;
  if (previsao.empFora && c.local === "pista") return "sem tempo: empina além do limite";
  const et = etPrevisto(previsao, dist);
  return ajudaAcerto() === "tudo" && et < SEM_TEMPO ? `previsto ${fmt2(et)} s` : SEM_MARCA;
}

/** Less than this the rain doesn't matter, s. */
const CHUVA_SENTIDA = 0.05;
/** So far from it the car of today isn't the one that ran the best time, s. */
const OUTRO_CARRO = 0.3;

/** What the player's car should run at the place of a race, s, about; null where the level tells nothing of it. */
export const estimativa = (et: number): string | null =>
  ajudaAcerto() === "nada" || et >= SEM_TEMPO ? null : fmt1(et);

/** What today's rain costs the car, and about what it should run when its best time here says nothing of today. */
function ressalva(d: DadosPre, tempo: string): string | null {
  const { c, R, car, b, t, dist, previsao } = d;
  if (R.rolando || ajudaAcerto() === "nada") return null;
  const seco = etPrevisto(previsao, dist);
  const dificil = arEChaoDificil(R);
  const hoje = dificil ? etPrevisto(previsaoDaCorrida(car, b, t, c.local, dist, dificil), dist) : seco;
  const faria = estimativa(hoje);
  if (tempo === SEM_MARCA) return faria && `(≈ ${faria} s aqui)`;
  const melhor = melhorTempo(d) ?? 0;
  // An old best time tells nothing of a car that is another one since, nor one with glue of a track without.
  const mudou = hoje < melhor - OUTRO_CARRO || seco > melhor + OUTRO_CARRO;
  if (faria && (c.noprep || mudou)) return `(hoje ≈ ${faria} s)`;
  // A best time no quicker than today's forecast was driven in the rain itself.
  const noSeco = melhor < hoje;
  return noSeco && hoje - seco > CHUVA_SENTIDA ? `(chuva + ${fmt2(hoje - seco)} s)` : null;
}

function meuLado(d: DadosPre): Lado {
  const tempo = meuTempo(d);
  return {
    titulo: "Você",
    quem: "jogador",
    traje: coresPiloto(false),
    nome: `${S.piloto.apelido} #${S.piloto.numero}`,
    car: d.car,
    b: d.b,
    cv: minhaPotencia(d),
    kg: peso(d.car, d.b, d.t),
    tempo,
    ressalva: ressalva(d, tempo),
  };
}

/** What the rival mostly runs: nobody knows beforehand of the shift that he will miss today. */
const costumaFazer = ({ et, erra }: Pick<Rival, "et" | "erra">): string =>
  et < SEM_TEMPO ? `costuma fazer ${fmt2(erra ? et / ERRO_F : et)} s` : SEM_MARCA;

const ladoDoRival = ({ nome, char, avatar, car, b, t, gravado, ...r }: Rival): Lado => ({
  titulo: "Rival",
  quem: char,
  avatar,
  traje: coresPilotoRival(nome || car, char, false),
  nome: nomeNaLingua({ nome, gravado, ...r }),
  car,
  b,
  cv: potencia(car, b, t),
  kg: peso(car, b, t),
  tempo: costumaFazer(r),
  vulto: gravado,
});

/** The driver's face; one that nobody draws, or that doesn't load, stays in its helmet. */
function retrato({ quem, avatar, traje, b }: Lado): HTMLElement {
  const img = quem ? fotoDoRosto(quem, "retrato") : el("img", { class: "retrato", alt: "", src: avatar });
  const poeCapacete = (): void => {
    img.classList.add("capacete");
    revelaFoto(img, () => retratoDeCapaceteEmPartes(traje, b));
  };
  img.addEventListener("error", poeCapacete, { once: true });
  if (!quem && !avatar) poeCapacete();
  return img;
}

function barra(nome: string, parte: number): HTMLElement {
  const cheia = Math.round(clamp(parte, 0.04, 1) * 100);
  return el(
    "div",
    { class: "vs-barra" },
    el("span", null, nome),
    el("div", { class: "barra" }, el("i", { style: { width: `${cheia}%` } })),
  );
}

/** The rival comes from the right: the other side of the car, on which letters and numbers read as they should. */
export function fotoDoLado(car: string, b: Build, deLa: boolean): HTMLImageElement {
  const foto = el("img", { class: "vs-carro", alt: "" });
  revelaFoto(foto, () => (deLa ? previewLadoLaEmPartes(car, { ...b, catFixa: "" }) : previewCarroEmPartes(car, b)));
  return foto;
}

function lado(l: Lado, classe: string, escala: number): HTMLElement {
  const { titulo, nome, car, b, cv, kg, tempo, ressalva } = l;
  return el(
    "div",
    { class: l.vulto ? `vs-lado ${classe} vulto` : `vs-lado ${classe}` },
    el(
      "div",
      { class: "vs-quem" },
      retrato(l),
      el("div", null, el("small", null, titulo), el("b", { translate: "no" }, nome), el("span", null, CARS[car].nome)),
    ),
    fotoDoLado(car, b, classe === "rival"),
    el(
      "div",
      { class: "vs-dados" },
      el("span", null, `≈ ${cv} cv`),
      el("span", null, `${kg} kg`),
      el("span", null, tempo, ressalva && el("small", { class: "vs-ressalva" }, ressalva)),
    ),
    el(
      "div",
      { class: "vs-barras" },
      barra("Potência", cv / escala),
      barra(comSentido("Tração (aderência)"), compostoDe(b.pneu).mu / MU_CHEIO),
    ),
  );
}

/** Nobody in the other lane: practice, or a run that is timed for something. */
const faixaVazia = (treino: boolean): HTMLElement =>
  el(
    "div",
    { class: "vs-lado rival treino" },
    treino && el("small", null, "Treino"),
    el("b", null, "Pista livre"),
    el("p", null, treino ? "Teste largada, relação, pressão e burnout. Não passa o dia." : "Só você e o relógio."),
  );

/** Who runs against whom, and what their cars can do. */
export function versus(d: DadosPre): HTMLElement {
  const { rival } = d.R;
  const eu = meuLado(d);
  const ele = rival && ladoDoRival(rival);
  const escala = 1.1 * Math.max(eu.cv, ele?.cv ?? 0, CV_MINIMO);
  const outro: Filho = ele ? lado(ele, "rival", escala) : faixaVazia(!!CORRIDAS[d.c.tipo].treino);
  return el("div", { class: "vs" }, lado(eu, "eu", escala), el("b", { class: "vs-x" }, "VS"), outro);
}
