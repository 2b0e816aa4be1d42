import { mkBuild, PINTURAS, RODAS_VIS } from "../../catalogue";
import { arredonda, ganchos, pick } from "../../core";
import type { LocalCorrida } from "../../race";
import { peakPower } from "../../sim";
import { ANONIMOS, DEGRAUS, tuneDegrau } from "../../rules";
import type { ItemQuadro } from "../../save";
import type { ItemDeBancada, ItemDeCorrida } from "./board-items";
import { etDegrau, etJogador } from "../rivals/ladder-times";
import { etNoDia } from "../rivals/rival-day-time";

// One generator draws the whole board: a draw more or less changes everything behind it.

type Gera = () => number;

/** A step of the rival ladder and the time of its car at the place of the race, s. */
interface Passo {
  i: number;
  et: number;
}

/** The easy street rival is slower than the player by more than this, the hard one is to be quicker by this, s. */
export const APERTO_QUADRO = { facil: 0.08, dificil: 0.32 };

/** The indexes of the index race, s. */
export const INDICES = [10.5, 9.5, 8.5, 7.5, 6.9, 6.3, 5.9, 5.4, 4.9];

const CLIENTES = [
  "Seu Jair",
  "Dona Lurdes",
  "Thiago do Aplicativo",
  "Pastelaria do Kenji",
  "Professor Ademar",
  "Cláudia Enfermeira",
  "Beto Frete",
  "Ritinha",
];

/** A car that takes longer than this doesn't race, s. */
const LENTO_DEMAIS = 40;
/** A player's car that never arrives counts as one that takes this long, s. */
const TETO_JOGADOR = 30;

const tempoDoJogador = (local: LocalCorrida): number => Math.min(etJogador(local), TETO_JOGADOR);

const passosEm = (local: LocalCorrida): Passo[] =>
  DEGRAUS.map((_, i) => ({ i, et: etDegrau(i, local) })).filter(({ et }) => et < LENTO_DEMAIS);

/** The step whose time is nearest to the aim; of two equally near ones the first. */
const maisPerto = (passos: readonly Passo[], alvo: number): Passo | undefined =>
  passos.reduce<Passo | undefined>(
    (melhor, p) => (!melhor || Math.abs(p.et - alvo) < Math.abs(melhor.et - alvo) ? p : melhor),
    undefined,
  );

/** Prizes are whole fifties. */
const premio = (base: number, porPasso: number, { i }: Passo): number => arredonda((base + porPasso * i) / 50) * 50;

/** How the rival's car looks. */
const pinta = (gera: Gera): Pick<ItemDeCorrida, "paint" | "roda"> => ({
  paint: pick(gera, PINTURAS),
  roda: pick(gera, RODAS_VIS),
});

// ── street ──

/** One of the two quickest among the slower ones; the slowest of all when nobody is slower. */
function passoFacil(gera: Gera, passos: readonly Passo[], eu: number): Passo | undefined {
  const lentos = passos.filter(({ et }) => et > eu + APERTO_QUADRO.facil);
  return lentos.length ? lentos[Math.min(lentos.length - 1, Math.floor(gera() * 2))] : passos.at(-1);
}

/** A match for the player; where the ladder has none, whoever comes nearest to one. */
function passoDificil(passos: readonly Passo[], eu: number): Passo | undefined {
  const alvo = eu - APERTO_QUADRO.dificil;
  const parelhos = passos.filter(({ et }) => et >= eu - 0.9 && et <= eu + 0.02);
  return maisPerto(parelhos.length ? parelhos : passos, alvo);
}

function rachas(gera: Gera, dia: number): ItemDeCorrida[] {
  const eu = tempoDoJogador("rua");
  const passos = passosEm("rua").sort((a, b) => a.et - b.et);
  const facil = passoFacil(gera, passos, eu);
  const dificil = passoDificil(passos, eu);

  const usados = new Set<string>();
  const racha = (dificuldade: "facil" | "dificil", passo: Passo | undefined): ItemDeCorrida[] => {
    if (!passo) return [];
    let [nome, char] = pick(gera, ANONIMOS);
    while (usados.has(nome) && usados.size < ANONIMOS.length) [nome, char] = pick(gera, ANONIMOS);
    usados.add(nome);
    return [
      {
        tipo: "racha",
        id: `r${dia}${dificuldade}`,
        nome,
        char,
        degrau: passo.i,
        ...pinta(gera),
        visual: gera() < 0.5 ? "prep" : "serie",
        ...(dificuldade === "facil"
          ? { premio: premio(500, 160, passo), fama: 3 }
          : { premio: premio(900, 320, passo), fama: 6 }),
        dificuldade,
        et: passo.et,
      },
    ];
  };
  return [...racha("facil", facil), ...racha("dificil", dificil)];
}

// ── bench ──

/** Highest ladder step whose car a customer may bring, by garage level: engine modules come from level 3 on. */
const passoMaximo = (nivel: number): number => (nivel >= 3 ? 11 : nivel === 2 ? 7 : 5);

function servico(gera: Gera, nivel: number): Omit<ItemDeBancada, "id" | "cliente"> | null {
  const passo = DEGRAUS[Math.floor(gera() * (passoMaximo(nivel) + 1))];
  const { car } = passo;
  const build = mkBuild(car, { ...passo.b, ...pinta(gera) });
  if (!ganchos.gerarServico) return null;
  const boa = tuneDegrau(passo, build);
  const { cv } = peakPower(car, build, boa);
  const feito = ganchos.gerarServico(passo, build, boa);
  return feito && { tipo: "enc", car, build, premio: arredonda((500 + 7 * cv) / 50) * 50, ...feito };
}

// ── track ──

/** The smallest index that the player stays above. */
const indiceDe = (eu: number): number => INDICES.findLast((indice) => indice > eu + 0.05) ?? INDICES[0];

/** A rival stays above the index by at least this, s. */
const FOLGA_INDICE = 0.03;
/** Neither wheels nor weather make a car of the ladder quicker than predicted by this much, s. */
const ERRO_PREVISTO = 0.35;

/**
 * The step nearest to the index among those whose car stays above it: as it comes to the line, in that day's air. One
 * that is quicker loses by itself, day after day, and hands out its prize.
 */
function* passoDoIndice(
  passos: readonly Passo[],
  prova: ItemDeCorrida,
  dia: number,
): Generator<void, Passo | undefined> {
  const indice = prova.indice!;
  const longe = ({ et }: Passo): number => Math.abs(et - indice - 0.1);
  for (const passo of passos.filter(({ et }) => et > indice).sort((a, b) => longe(a) - longe(b))) {
    if (passo.et > indice + ERRO_PREVISTO) return passo;
    if ((yield* etNoDia({ ...prova, degrau: passo.i }, dia)) > indice + FOLGA_INDICE) return passo;
  }
  return undefined;
}

function* provas(gera: Gera, dia: number): Generator<void, ItemDeCorrida[]> {
  const eu = tempoDoJogador("pista");
  const longe = ({ et }: Passo): number => Math.abs(et - eu);
  const passos = passosEm("pista").sort((a, b) => longe(a) - longe(b));
  if (!passos.length) return [];
  const umDos = (n: number): Passo => passos[Math.floor(gera() * Math.min(n, passos.length))];
  const quem = (passo: Passo): Omit<ItemDeCorrida, "tipo" | "id" | "premio" | "fama"> => {
    const [nome, char] = pick(gera, ANONIMOS);
    return { nome, char, degrau: passo.i, ...pinta(gera), visual: "prep" };
  };

  const doBracket = umDos(3);
  const bracket: ItemDeCorrida = {
    tipo: "bracket",
    id: `b${dia}`,
    ...quem(doBracket),
    premio: premio(700, 260, doBracket),
    fama: 4,
    et: doBracket.et,
  };

  const indice = indiceDe(eu);
  const prova: ItemDeCorrida = {
    tipo: "indice",
    id: `i${dia}`,
    ...quem(doBracket),
    premio: 0,
    fama: 5,
    indice,
  };
  const doIndice = (yield* passoDoIndice(passos, prova, dia)) ?? doBracket;
  const deIndice: ItemDeCorrida = { ...prova, degrau: doIndice.i, premio: premio(900, 300, doIndice) };

  const doNoPrep = umDos(4);
  const noprep: ItemDeCorrida = {
    tipo: "noprep",
    id: `n${dia}`,
    ...quem(doNoPrep),
    premio: premio(800, 280, doNoPrep),
    fama: 5,
  };
  return [bracket, deIndice, noprep];
}

/** Everything that the board offers on a day, in the order in which it hangs there. */
export function* itensDoDia(gera: Gera, dia: number, nivel: number): Generator<void, ItemQuadro[]> {
  const daRua = rachas(gera, dia);
  yield;
  const daBancada = servico(gera, nivel);
  yield;
  const daPista = yield* provas(gera, dia);
  const enc: ItemDeBancada[] = daBancada ? [{ ...daBancada, id: `e${dia}`, cliente: pick(gera, CLIENTES) }] : [];
  return [...daRua, ...daPista, ...enc];
}
