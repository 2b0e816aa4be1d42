import { part } from "../../catalogue";
import { type Build, S, type Tune, brl, fmt2 } from "../../core";
import { type AbaRef, minuscula, jaOuDepois, mostraResposta } from "../../dyno";
import { ajudaAcerto, difAtual, buildOf, qtdEstoque, tuneOf, type Unidade, chaveSim, lembraEmPartes } from "../../save";
import { RIVAIS, rivalDe, tempoNaturalEmPartes } from "../../rules";
import { abrir } from "../../shell";
import { copia, predictETEmPartes } from "../../sim";
import { doPlacar } from "../../story";
import { faltaSegPassada, noCarrinho, pecasDe } from "../../workshop";
import { passoDinheiro } from "./money-step";
import { passoPeca, pedidoCom } from "./part-step";
import { type Contas, contas, type Lugar, type Peca, type Melhora } from "./quicker-car";
import { type Entrada, vaiPara } from "./ways";

/** A race of the story as far as the cars decide it. */
export interface ProvaDoPasso extends Lugar {
  /** Keys of `RIVAIS` with their story times, in the order in which they come. */
  rivais: readonly (readonly [chave: string, et?: number])[];
}

/** How a step speaks of the time to reach: somebody's, or a goal. */
interface Fala {
  /** "Para vencer Kelly Nitro (≈ 8,93 s)". */
  para: string;
  /** After the name of what is to be paid for. */
  que: string;
  ainda: string;
  comAcerto: string;
  semSaida: string;
}

const daPeca = ({ cat, id }: Peca): Entrada => passoPeca({ tipo: "peca", cat, ids: [id], txt: "" });

/** Still to be paid for, reais. */
const falta = ({ pecas }: Melhora): number =>
  pecas
    .filter(({ cat, id }) => !qtdEstoque(cat, id) && !pedidoCom(cat, [id]))
    .reduce((soma, { cat, id }) => soma + (part(cat, id)?.preco ?? 0), 0);

/** What is to be bought comes first, in one order: it travels while the player fits the rest. */
const daVez = ({ pecas }: Melhora): Peca =>
  pecas.find(({ cat, id }) => !qtdEstoque(cat, id) && !pedidoCom(cat, [id]) && !noCarrinho(cat, id)) ??
  pecas.find(({ cat, id }) => noCarrinho(cat, id) > 0) ??
  pecas.find(({ cat, id }) => qtdEstoque(cat, id) > 0) ??
  pecas[0];

/** What to buy or fit first: of each kind the best that can be paid for. */
function escolhe(reforcos: readonly Melhora[]): Melhora | undefined {
  const cabe = (r: Melhora): number => Number(falta(r) <= S.money);
  const servem = reforcos.filter(
    (r, i) => !reforcos.some((outro, j) => j > i && !!r.tipo && outro.tipo === r.tipo && cabe(outro)),
  );
  return servem.toSorted((x, y) => cabe(y) - cabe(x) || y.rende - x.rende)[0];
}

interface PlanoComecado {
  c: Contas;
  r: Melhora;
}

/** Plans by car and goal. With half of the parts bought the sums would name others: who began one ends it. */
const PLANOS = new Map<string, PlanoComecado>();

/** On the car, or something better in its place. */
const montada = ({ cat, id }: Peca): boolean => {
  const posta = pecasDe(buildOf(S.cur))[cat];
  return posta === id || (part(cat, posta)?.preco ?? 0) > (part(cat, id)?.preco ?? 0);
};

/** The plan of which the player has a part already, and still lacks another on the car. */
function planoComecado(chave: string): PlanoComecado | null {
  const plano = PLANOS.get(chave);
  if (!plano) return null;
  const { pecas } = plano.r;
  const temAlguma = pecas.some((p) => montada(p) || qtdEstoque(p.cat, p.id) > 0 || !!pedidoCom(p.cat, [p.id]));
  const faltam = pecas.filter((p) => !montada(p));
  if (!temAlguma || !faltam.length || !faltam.every((p) => daPeca(p).txt)) return null;
  return { ...plano, r: { ...plano.r, pecas: faltam } };
}

const referencia = (aba: AbaRef): Entrada => ({
  local: "garagem",
  obj: "carro",
  fn: vaiPara("garagem", () => abrir("referencia", { aba })),
});

function passoDaMelhora(r: Melhora, fala: Fala): Entrada {
  const resta = falta(r);
  if (resta > S.money && r.plano) return passoDinheiro(resta, `${r.plano}, que ${fala.que}`);
  const passo = daPeca(daVez(r));
  const txt = r.plano
    ? `${fala.para}: ${r.plano}${resta ? `, ${brl(resta)} em peças` : ""}. ${passo.txt}`
    : `${fala.ainda}. O que mais ajuda agora: ${minuscula(passo.txt ?? "")}`;
  return { ...passo, txt };
}

/** The next thing to do for a quicker car; null when it is quick enough, or as long as nobody knows. */
function passoDoReforco(
  quais: string,
  partes: () => Generator<void, Contas>,
  diz: (c: Contas) => Fala,
): Entrada | null {
  const id = S.cur;
  const doPlano = `${id}|${quais}`;
  const comecado = planoComecado(doPlano);
  if (comecado) return passoDaMelhora(comecado.r, diz(comecado.c));

  const resto = [S.nivel, S.dificuldade, S.liberadas, S.estoque.map((p) => p.cat + p.id), S.entregas];
  const chave = `r|${chaveSim(id, buildOf(id), tuneOf(id))}|${quais}|${JSON.stringify(resto)}`;
  const c = jaOuDepois(chave, () => lembraEmPartes(chave, partes), mostraResposta);
  if (!c?.reforcos) return null;

  const fala = diz(c);
  if (c.acerto)
    return { txt: `${fala.comAcerto} com o acerto no ponto: veja a Referência do Seu Zé.`, ...referencia("acerto") };
  const r = escolhe(c.reforcos);
  if (!r) return { txt: fala.semSaida, ...referencia("preparo") };
  if (r.plano) PLANOS.set(doPlano, { c, r });
  return passoDaMelhora(r, fala);
}

/** As quick as the rival is not enough: a worn tyre and the player's start cost this share of the time. */
const FOLGA = 0.99;

/** Who beat the player last time, and would again: what takes the car past him. */
export function passoDoRival(prova: ProvaDoPasso): Entrada | null {
  const rival = prova.rivais.findLast(([chave]) => {
    const { char } = RIVAIS[chave];
    return !!char && doPlacar(char)?.ult?.r === "d";
  });
  if (!rival) return null;
  const [chave, et] = rival;
  const partes = function* (): Generator<void, Contas> {
    const natural = et ?? (yield* tempoNaturalEmPartes(rivalDe(chave), { local: prova.local }));
    const { local, regras } = prova;
    // The story's times are those over 201 m, also in longer races.
    return yield* contas({ local, regras }, natural * difAtual().et * FOLGA);
  };
  return passoDoReforco(JSON.stringify([prova, rival]), partes, ({ alvo }) => {
    const quem = `${RIVAIS[chave].nome} (≈ ${fmt2(alvo / FOLGA)} s)`;
    return {
      para: `Para vencer ${quem}`,
      que: `vence ${quem}`,
      ainda: `${quem} anda mais que o seu carro`,
      comAcerto: `O seu carro passa ${quem}`,
      semSaida: `O carro de ${quem} anda mais que o seu: falta potência ou tração.`,
    };
  });
}

/** A time that a mission asks for. */
export function passoDoTempo(meta: number, lugar: Lugar): Entrada | null {
  const tempo = `${fmt2(meta)} s`;
  return passoDoReforco(
    JSON.stringify([meta, lugar]),
    () => contas(lugar, meta),
    ({ agora }) => {
      const ainda =
        ajudaAcerto() === "tudo" && Number.isFinite(agora)
          ? `O carro faz ≈ ${fmt2(agora)} s e a meta é ${tempo}`
          : `Pelas contas do Seu Zé, o carro ainda não chega na meta de ${tempo}`;
      return {
        para: `Para fazer ${tempo}`,
        que: `faz ${tempo}`,
        ainda,
        comAcerto: `O seu carro faz ${tempo}`,
        semSaida: `${ainda}. Com as peças que já liberaram ele não chega lá: acerte outro, ou corra para subir de nível.`,
      };
    },
  );
}

/** How quick the car is over the race's distance: s, and km/h at its end; null when it doesn't survive the run. */
function* ritmo(
  id: Unidade,
  b: Build,
  t: Tune,
  { local, dist }: ProvaDoPasso,
): Generator<void, { et: number; kmh: number } | null> {
  const p = yield* predictETEmPartes(id, copia(b), t, local, dist, "assistido");
  if (p.broke) return null;
  return dist === 402 ? { et: p.etFim, kmh: p.vFim * 3.6 } : { et: p.et, kmh: p.vmax * 3.6 };
}

/** A win that the inspection would take back: the car is too quick for its safety parts. */
export function passoDaVistoria(prova: ProvaDoPasso): Entrada | null {
  const id = S.cur;
  const [b, t] = [buildOf(id), tuneOf(id)];
  const chave = `v|${chaveSim(id, b, t)}|${prova.local}|${prova.dist}`;
  const r = jaOuDepois(chave, () => lembraEmPartes(chave, () => ritmo(id, b, t, prova)), mostraResposta);
  const [item] = r ? faltaSegPassada(b, r.et, r.kmh, prova.dist) : [];
  if (!item) return null;
  const { txt, ...passo } = daPeca({ cat: item.cat, id: item.min });
  return txt
    ? { ...passo, txt: `A vistoria desclassifica: o carro anda demais para a segurança que tem. ${txt}` }
    : null;
}
