import { part, PARTS } from "../../catalogue";
import { brl, type Build, milhar, S, type Tune } from "../../core";
import { jaOuDepois, menosPressaoEmPartes, mostraResposta, pecaQueAguentaEmPartes, peloModulo } from "../../dyno";
import { frase } from "../../i18n";
import { avisosDoDesgaste } from "../../race";
import { buildOf, chaveDoDia, lembraEmPartes, liberadaNv, qtdEstoque, simAula, tuneOf, type Unidade } from "../../save";
import { avisosReserv, copia, corteSeguro, engineSpec, predictETEmPartes, safeTune } from "../../sim";
import { custoRevisao, modalRevisao, planoInstalar } from "../../workshop";
import { acertadoNaPistarra, precoAcertoOficina } from "../paid-tune/shop-tune";
import { acertoDaOficina, daPeca, RESERVA, restoDoPlano } from "./car-step";
import { alimenta, bateNoCalor, com, type Montagem, motorEmPerigo, type Peca, tanqueQueFalta } from "./fitted-car";
import { type Pressao, pressaoEmBar } from "./more-boost";
import { cambioQueAguenta, passoDosOutros, pressaoQueOCambioAguenta } from "./other-dangers";
import { comPorque, pedidoCom } from "./part-step";
import { curaDoNitro } from "./nitrous-step";
import type { Lugar } from "./quicker-car";
import { novaGuardada, passoDoGuardado } from "./stored-parts";
import { type Entrada, irMexer, vaiPara } from "./ways";

/**
 * A setting, or the parts that the engine lacks, the first one first; `menos`: the boost that it bears as it is; `corte`:
 * the limiter that its belt takes, rpm.
 */
type Cura = { acerto: true } | { pecas: readonly Peca[]; menos: Pressao | null; corte?: number } | null;

/** The list of dangers speaks for the dyno: some engines only give up on the track. */
function* quebra(id: Unidade, b: Build, t: Tune): Generator<void, boolean> {
  return motorEmPerigo(id, b, t) || !!(yield* predictETEmPartes(id, b, t, "pista", null, "assistido")).broke;
}

/** Neither fuel nor a setting keeps an engine alive whose wastegate opens too late: the strongest spring that does. */
function* molaQueAguenta(id: Unidade, { b, t }: Montagem): Generator<void, Peca[]> {
  const mola = yield* pecaQueAguentaEmPartes(id, b, t, "wg", (nb, nt) => !motorEmPerigo(id, nb, safeTune(id, nb, nt)));
  return mola ? [{ cat: "wg", id: mola.id }] : [];
}

/** Nothing that can be had feeds it with the fuel in the tank: the one that leaves it strongest. */
function* outroCombustivel(id: Unidade, m: Montagem): Generator<void, Peca[]> {
  let [melhor, forca]: [Peca[], number] = [[], 0];
  for (const p of PARTS["comb"]) {
    if (p.id === m.b.comb || p.oculto || !liberadaNv("comb", p) || planoInstalar(id, "comb", p.id, m.b).erro) continue;
    yield;
    const { b, t } = com(id, m, { cat: "comb", id: p.id });
    const { cv } = simAula(id, b, t);
    if (cv > forca && !motorEmPerigo(id, b, t)) [melhor, forca] = [[{ cat: "comb", id: p.id }], cv];
  }
  return melhor;
}

/** What ends a danger of today. */
function* cura(id: Unidade): Generator<void, Cura> {
  const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
  if (!(yield* quebra(id, b, t))) return null;
  const acertado = yield* acertadoNaPistarra(id, b, t);
  if (!(yield* quebra(id, b, acertado))) return { acerto: true };
  const m = { b, t: acertado };
  if (!motorEmPerigo(id, b, acertado)) {
    const tanque = tanqueQueFalta(id, m);
    return { pecas: tanque ? [tanque] : [], menos: null };
  }
  const comida = (yield* alimenta(id, m, true))?.pecas ?? [];
  const corte = corteSeguro(id, b, t.limiter);
  const pecas = comida.length ? comida : yield* molaQueAguenta(id, m);
  const menos = yield* menosPressaoEmPartes(id, b, t, (menor) => !motorEmPerigo(id, b, menor));
  return {
    pecas: pecas.length || menos || corte < t.limiter ? pecas : yield* outroCombustivel(id, m),
    menos,
    ...(corte < t.limiter && { corte }),
  };
}

/** What the card before a race warns of, or will on a hot day, though the engine bears a run of today. */
function* avisado(id: Unidade): Generator<void, { tanque: Peca | null; calor: boolean }> {
  const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
  yield;
  const tanque = avisosReserv(id, b, t).length ? tanqueQueFalta(id, { b, t }) : null;
  yield;
  const acertado = yield* acertadoNaPistarra(id, b, t);
  const resolve = !bateNoCalor(id, b, acertado) && !motorEmPerigo(id, b, acertado);
  return { tanque, calor: resolve && bateNoCalor(id, b, t) };
}

const PORQUE: Readonly<Record<string, (passo: string) => string>> = {
  bomba: (passo) => `A bomba não dá conta do motor. ${passo}`,
  bicos: (passo) => `Os bicos não dão conta do motor. ${passo}`,
  reserv: (passo) => `Na largada o combustível foge da bomba. ${passo}`,
  internos: (passo) => `Pistões e bielas não aguentam essa força. ${passo}`,
  wg: (passo) => `O motor não aguenta essa pressão. ${passo}`,
  comb: (passo) => `Bomba e bicos não dão conta desse combustível. ${passo}`,
  correia: (passo) => `A correia dentada não aguenta o corte de giro de agora. ${passo}`,
};

const podeTer = ({ cat, id }: Peca, resta = 0): boolean =>
  qtdEstoque(cat, id) > 0 || (part(cat, id)?.preco ?? 0) + resta <= S.money;

/** Of parts that belong together those that the money buys at once. */
export function ateOndeDa(pecas: readonly Peca[]): readonly Peca[] {
  let resta = 0;
  return pecas.filter((p) => {
    if (!podeTer(p, resta)) return false;
    resta += qtdEstoque(p.cat, p.id) ? 0 : (part(p.cat, p.id)?.preco ?? 0);
    return true;
  });
}

/** What else the engine lacks is bought on the same way. */
function passoDaPeca(peca: Peca, todas: readonly Peca[] = []): Entrada | null {
  const passo = daPeca(peca, { pecas: todas.map(({ cat, id }) => `${cat}:${id}`) });
  return passo.txt ? { ...passo, txt: PORQUE[peca.cat](passo.txt) } : null;
}

export function baixaPressao(menos: Pressao): Entrada {
  return peloModulo(engineSpec(S.cur, buildOf(S.cur)))
    ? {
        ...irMexer({ j: "modulo", pag: "boost" }),
        txt: `O motor não aguenta essa pressão: baixe a pressão alvo para no máximo ${pressaoEmBar(menos)} bar, de graça, no módulo.`,
      }
    : {
        ...irMexer({ j: "oficina", sel: "wg" }),
        txt: `O motor não aguenta essa pressão: baixe o parafuso da wastegate para ${menos.parafuso}, de graça, no Cofre.`,
      };
}

function passoDaCura(c: NonNullable<Cura>): Entrada | null {
  if ("acerto" in c) return acertoDaOficina("O motor pode quebrar com o acerto de agora");
  const { pecas, menos, corte } = c;
  const peca = pecas.find(({ cat, id }) => !pedidoCom(cat, [id])) ?? pecas.at(0);
  if (corte && !(peca && podeTer(peca)))
    return {
      ...irMexer(buildOf(S.cur).ecu === "none" ? { j: "oficina", sel: "ign" } : { j: "modulo", pag: "larg" }),
      txt: `A correia dentada não aguenta o corte de giro de agora: baixe para ${milhar(corte)} rpm, de graça, até ter uma melhor.`,
    };
  if (menos && !(peca && podeTer(peca))) return baixaPressao(menos);
  if (!peca) return null;
  return passoDaPeca(peca, ateOndeDa([peca, ...pecas.filter((p) => p !== peca)]));
}

/** Worn parts that the race will feel, and their service. */
function passoDoDesgaste(id: Unidade): Entrada | null {
  const [gasto] = avisosDoDesgaste({ car: id, b: buildOf(id) });
  const custo = custoRevisao(id);
  if (!gasto || custo + RESERVA > S.money) return null;
  return {
    txt: frase("{0} {1}", gasto[1], `A revisão completa sai por ${brl(custo)}.`),
    local: "garagem",
    obj: "carro",
    fn: vaiPara("garagem", () => modalRevisao(id)),
  };
}

/**
 * Before a race: the engine as it is set would suffer, today or soon, and what ends that, or what was bought for it lies
 * in the garage; null when nothing is wrong.
 */
export function passoDoPerigo(lugar: Lugar): Entrada | null {
  const id = S.cur;
  const [b, t] = [buildOf(id), tuneOf(id)];
  const pergunta = <T>(qual: string, partes: () => Generator<void, T>): T | undefined => {
    const chave = `${qual}|${chaveDoDia(id, b, t)}|${S.nivel}`;
    return jaOuDepois(chave, () => lembraEmPartes(chave, partes), mostraResposta);
  };
  const c = pergunta("perigo", () => cura(id));
  // What ends it and lies in the garage goes on, whatever time it costs, before anybody pays.
  const nova = c && novaGuardada();
  const doEstoque = nova && comPorque("O motor pode quebrar com o acerto de agora.", daPeca(nova));
  const curado = c && (restoDoPlano(lugar) ?? doEstoque ?? passoDaCura(c));
  if (curado) return curado;
  const guardado = passoDoGuardado(lugar);
  if (guardado) return guardado;
  const aviso = c !== undefined && pergunta("aviso", () => avisado(id));
  if (!aviso) return null;
  // Nobody waits for these, nor spends the last money on them.
  const { tanque, calor } = aviso;
  if (tanque && podeTer(tanque, RESERVA) && !pedidoCom(tanque.cat, [tanque.id])) return passoDaPeca(tanque);
  return calor && precoAcertoOficina(id, b) + RESERVA <= S.money
    ? acertoDaOficina("Em dia quente o motor pode quebrar com o acerto de agora")
    : (passoDoDesgaste(id) ??
        passoDosOutros(
          id,
          pergunta(`cambio|${lugar.regras}`, () => cambioQueAguenta(id, { b: copia(b), t: copia(t) }, lugar.regras)),
          pergunta("nitro", () => curaDoNitro(id, { b: copia(b), t: copia(t) })),
          pergunta("menos", () => pressaoQueOCambioAguenta(id, { b: copia(b), t: copia(t) })),
        ));
}
