/*
 * Turns the items of the daily board, and the story's bench jobs, into flyers. panfletoDoDia picks
 * the group by the item's kind, then sends bench jobs through bancada and races through corrida,
 * which joins the wording of one kind to the prize, fame, opponent and blocks that races share.
 * Both sorts of bench job go through servico, so they follow one rule about the bench. What a
 * flyer says is read from S when it is built, and its button acts only when pressed.
 */
import { deQuem } from "../../characters";
import { difAtual, type ItemQuadro } from "../../save";
import { CARS } from "../../catalogue";
import { ganchos, S, brl, fmt2 } from "../../core";
import { tr } from "../../i18n";
import type { EncomendaHistoria } from "../story-tables/client-cars";
import { ehBancada, type ItemDeBancada, type ItemDeCorrida } from "./board-items";
import { APERTO_QUADRO } from "./board-draws";
import { entrarBracket, entrarIndice, entrarNoPrep, entrarRacha } from "./board-races";
import { el } from "../../platform";
import { bloqueios } from "../../race";
import { climaDoDia } from "../../sim";
import { quadroAberto } from "./daily-board";
import { etJogador } from "../rivals/ladder-times";
import type { GrupoDoQuadro, Panfleto } from "./flyer";
import { cardRival } from "./rival-card";

type Corrida = Pick<Panfleto, "cls" | "tipo" | "titulo" | "texto" | "btnTxt"> & { entra: (it: ItemDeCorrida) => void };

/** Further apart than this two cars are no match, s. */
const PAREO = 1;

/** The board hangs all day: what it says of a driver is said to the car in use. */
export function contraOCarroDeHoje({ dificuldade, et = 0 }: Pick<ItemDeCorrida, "dificuldade" | "et">): string {
  // Positive when the player is the slower one. The rival's time is scaled by the difficulty
  // first: with a factor of 1, a player at 8.4 s against 8.0 s gives 0.4.
  const atras = etJogador("rua") - et * difAtual().et;
  // Tested before the rain, so an easy race keeps its promise of sure money in any weather.
  if (dificuldade === "facil")
    return atras < 0
      ? "Adversário mais lento que você. Dinheiro garantido, se largar bem."
      : "O carro dele anda mais, mas ele alivia o pé. Dinheiro garantido, se largar bem.";
  // Rain costs two cars unlike times; only the easy race's driver waits for the player in it.
  if (climaDoDia(S.dia).chuva && Math.abs(atras) < PAREO)
    return "Com chuva, o tempo do seco não diz quem anda mais. Prêmio maior.";
  // A rival counts as slower only beyond this margin; a smaller lead falls through to the text for
  // an even match.
  if (atras < -APERTO_QUADRO.facil) return "Adversário mais lento que você. Prêmio maior.";
  // A gap of 1.2 s is called much faster, one of 0.4 s on a dry day an even match. Exactly 1 s is
  // still even.
  return atras > PAREO
    ? "Adversário bem mais rápido que o seu carro de hoje. Prêmio maior."
    : "Adversário no seu nível ou mais rápido. Prêmio maior.";
}

/**
 * The one kind of race that sets `cls`, so the flyer's sheet carries the difficulty as a class,
 * and the one whose text depends on the car in use.
 */
const racha = ({ nome, dificuldade, et }: ItemDeCorrida): Corrida => ({
  cls: dificuldade,
  tipo: "RUA · RACHA",
  titulo: `Racha contra ${nome}`,
  texto: contraOCarroDeHoje({ dificuldade, et }),
  btnTxt: "Aceitar o racha",
  entra: entrarRacha,
});

const bracket = ({ nome }: ItemDeCorrida): Corrida => ({
  tipo: "PISTA · BRACKET (TEMPO CRAVADO)",
  titulo: `Bracket contra ${nome}`,
  texto:
    "Cada um crava o tempo que vai fazer. Quem cravou mais alto sai antes. Fazer abaixo do cravado (estourar) perde. " +
    "Vale constância, não só potência.",
  btnTxt: "Inscrever no bracket",
  entra: entrarBracket,
});

function indice({ nome, indice = 0 }: ItemDeCorrida): Corrida {
  // The heading drops empty decimals, so 12,00 reads 12 while 11,50 stays whole. The kind and the
  // rule text keep both decimals, as the limit is exact.
  const tempo = fmt2(indice);
  return {
    tipo: `PISTA · ÍNDICE ${tempo}`,
    titulo: `Índice ${tempo.replace(",00", "")} contra ${nome}`,
    texto:
      `Os dois saem juntos e ganha quem chegar primeiro, mas quem andar abaixo de ${tempo} s perde (quebra de índice). ` +
      "Acerte o carro para cravar perto do índice.",
    btnTxt: "Correr o índice",
    entra: entrarIndice,
  };
}

const noprep = ({ nome }: ItemDeCorrida): Corrida => ({
  tipo: "PISTA · NO-PREP",
  titulo: `No-prep contra ${nome}`,
  texto:
    "Autódromo sem cola: a aderência cai quase pela metade. Ganha quem esquenta o pneu e pisa aos poucos na saída.",
  btnTxt: "Correr no-prep",
  entra: entrarNoPrep,
});

/**
 * The keys must match the `tipo` of the race items, because corrida looks the maker up by it.
 */
const CORRIDAS = { racha, bracket, indice, noprep } as const;

function corrida(it: ItemDeCorrida): Panfleto {
  // `entra` is taken out here because it expects the item, while a flyer's `fn` is called for the
  // button; the rest can be spread as it is.
  const { entra, ...dizeres } = CORRIDAS[it.tipo](it);
  const onde = it.tipo === "racha" ? "rua" : "pista";
  return {
    ...dizeres,
    det: [`Prêmio ${brl(it.premio)}`, `+${it.fama} fama na ${onde}`],
    rivalEl: cardRival(it),
    bloq: bloqueios("livre"),
    fn: () => entra(it),
  };
}

/** What every bench job says: the daily board's and the story's. */
function servico(
  chave: string,
  e: Pick<ItemDeBancada, "cliente" | "alvo" | "premio"> & { sintoma?: string },
  carro: string,
  aceita: () => void,
): Panfleto {
  // The bench holds one job. If it is this one, the button leads back to it; if it is another, the
  // flyer is blocked; if the bench is empty, the job can be accepted.
  const naBancada = S.cliente?.key === chave;
  const sintoma = e.sintoma ? `Sintoma: “${e.sintoma}” ` : "";
  return {
    tipo: "SERVIÇO DE BANCADA",
    titulo: `Carro ${deQuem(e.cliente)}`,
    texto: `${carro}. ${sintoma}Quer ${e.alvo.cv} cv sem detonação e sem mistura pobre.`,
    det: [`Pagamento ${brl(e.premio)}`],
    bloq: S.cliente && !naBancada ? ["Termine o serviço que já está na bancada."] : [],
    btnTxt: naBancada ? "Ir para a bancada" : "Aceitar serviço",
    fn: naBancada ? () => ganchos.irBancada?.() : aceita,
  };
}

/**
 * Returns the button's action. The hook is looked up at the press, not when the flyer is built,
 * and without a hook the press does nothing. `gerada` tells the daily board's jobs from the
 * story's.
 */
const aceita = (chave: string, e: ItemDeBancada | EncomendaHistoria, gerada: boolean) => (): void =>
  ganchos.aceitarEnc?.(chave, e, gerada);

const bancada = (it: ItemDeBancada): Panfleto =>
  servico(
    it.id,
    it,
    CARS[it.car].nome + tr(it.build.ecu === "none" ? ", carburado" : ", com módulo"),
    aceita(it.id, it, true),
  );

/** The story's customers have a face. */
export const servicoDaHistoria = (chave: string, e: EncomendaHistoria): Panfleto => ({
  ...servico(chave, e, CARS[e.car].nome, aceita(chave, e, false)),
  cls: "historia",
  tipo: "HISTÓRIA · SERVIÇO DE BANCADA",
  rivalEl:
    e.char &&
    cardRival({
      nome: e.cliente,
      char: e.char,
      car: e.car,
      b: { ...e.build, num: " ", ...(e.paint && { paint: e.paint }) },
    }),
  pri: true,
});

/**
 * Typed over every kind of item, so a new kind without a group fails to compile.
 */
const GRUPO_DE: Readonly<Record<ItemQuadro["tipo"], GrupoDoQuadro>> = {
  racha: "rua",
  bracket: "pista",
  indice: "pista",
  noprep: "pista",
  enc: "servico",
};

/** Papers that keep the places of today's offers while these are worked out. */
export const lugaresDoDia = (): [GrupoDoQuadro, Panfleto][] =>
  (quadroAberto() ? (["pista", "pista", "pista", "rua", "rua"] as const) : (["servico"] as const)).map((grupo) => [
    grupo,
    {
      cls: "em-branco",
      tipo: "\u00a0",
      titulo: "\u00a0",
      rival: el("div", { class: "pf-rival" }, el("div", { class: "pf-carro" }), el("div", { class: "pf-rosto" })),
      botao: "\u00a0",
    },
  ]);

/** The flyer of one item of the daily board. */
export const panfletoDoDia = (it: ItemQuadro): [GrupoDoQuadro, Panfleto] => [
  GRUPO_DE[it.tipo],
  ehBancada(it) ? bancada(it) : corrida(it as ItemDeCorrida),
];
