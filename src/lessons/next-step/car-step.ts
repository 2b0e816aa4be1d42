import { part } from "../../catalogue";
import { brl, fmt2, S } from "../../core";
import { type AbaRef, jaOuDepois, minuscula, mostraResposta, peloModulo } from "../../dyno";
import { frase } from "../../i18n";
import { caixaPodeQuebrar } from "../../powertrain";
import { ajudaAcerto, buildOf, chaveSim, lembraEmPartes, qtdEstoque, tuneOf } from "../../save";
import { abrir } from "../../shell";
import { copia, engineSpec, pressaoPolia } from "../../sim";
import { noCarrinho, planoInstalar } from "../../workshop";
import { precoMecanico } from "../labour/mechanic-prices";
import { precoAcertoOficina } from "../paid-tune/shop-tune";
import { pedirAcertoVorara } from "../paid-tune/tune-offer";
import { passoDinheiro } from "./money-step";
import { comPressao, type Pressao, pressaoEmBar, pressaoSobe } from "./more-boost";
import { nomeDoCarro, type OutroCarro } from "./next-car";
import { buscaCarro, trocaPelo } from "./other-car";
import { comPorque, passoPeca, pedidoCom, precoDeTodas } from "./part-step";
import { com, fazBem, montado, motorEmPerigo, type Peca } from "./fitted-car";
import {
  CONFORME_A_PROVA,
  type Contas,
  deGraca,
  GANHO,
  type Lugar,
  type Melhora,
  tempoCom,
  tiraHoje,
} from "./quicker-car";
import { contraORegulamento } from "./rule-search";
import { type Compras, type Entrada, irMexer, vaiPara } from "./ways";
import {
  guardaPlano,
  jaChega,
  pedeAcerto,
  planoComecado,
  planoDe,
  planoFeito,
  retomaPlano,
  ultimoPlano,
  vaiCorrer,
} from "./begun-plan";

/** How a step speaks of the time to reach: somebody's, or a goal. */
export interface Fala {
  /** Said ahead of whatever costs money; ends with a full stop. */
  porque?: string;
  /** Opens the first step of several parts, `resta` reais still to be paid; ends with a full stop, or says nothing. */
  plano(r: Melhora, resta: number): string;
  /** What such parts are called after "faltam R$ 300 para". */
  paraQue(r: Melhora): string;
  ainda: string;
  comAcerto: string;
  /** Where no part helps; empty: then the player races all the same. */
  semSaida: string;
}

/** "o Estágio 1, R$ 900 em peças."; nothing once parts without a name are paid for. */
export function emPecas({ plano = "", acerto }: Pick<Melhora, "plano" | "acerto">, resta: number): string {
  if (!resta) return plano && `${plano}.`;
  if (acerto) return plano ? `${plano}, ${brl(resta)} com o acerto.` : `${brl(resta)} em peças e acerto.`;
  return plano ? `${plano}, ${brl(resta)} em peças.` : `${brl(resta)} em peças.`;
}

/** What the parts of a plan without a name are called after "faltam R$ 300 para". */
export const AS_PECAS = "as peças que faltam";

export const daPeca = ({ cat, id }: Peca, junto?: Compras): Entrada =>
  passoPeca({ tipo: "peca", cat, ids: [id], txt: "" }, junto);

const aComprar = ({ pecas }: Melhora): Peca[] => pecas.filter((p) => !guardada(p) && !pedidoCom(p.cat, [p.id]));

/** Still to be paid for, reais. */
const falta = (r: Melhora): number => precoDeTodas(S.cur, buildOf(S.cur), aComprar(r)) + (r.acerto ?? 0);

/** One way to the shop for all of the plan that comes by post. */
const comprasDo = (r: Melhora): Compras => ({
  pecas: aComprar(r).flatMap(({ cat, id }) => (part(cat, id)?.servico ? [] : `${cat}:${id}`)),
  ...(r.acerto && { para: `O plano do Seu Zé · depois, ${brl(r.acerto)} de acerto na Pistarra` }),
});

/** It is there, or costs nothing. */
const guardada = ({ cat, id }: Peca): boolean => qtdEstoque(cat, id) > 0 || part(cat, id)?.preco === 0;

/** Nothing else has to go on before it that isn't there; a gearbox has a bench of its own. */
const cabe = ({ cat, id }: Peca): boolean => {
  if (cat === "caixa") return true;
  const { erro, compras } = planoInstalar(S.cur, cat, id);
  return !erro && !compras.length;
};

/**
 * The car is no slower with the part, also before the rest of its plan is there; so is taken to be until that is known.
 * Without `folga`, s, it never goes on in place of one that `pecaPronta` would put back.
 */
export function naoAtrasa(p: Peca, lugar: Lugar, folga = 0): boolean {
  const id = S.cur;
  const chave = `t|${chaveSim(id, buildOf(id), tuneOf(id))}|${p.cat}:${p.id}|${lugar.local}|${lugar.dist}`;
  const tira = jaOuDepois(chave, () => lembraEmPartes(chave, () => tiraHoje(id, p, lugar)), mostraResposta);
  return tira === undefined || tira >= -folga;
}

/** On the shelf, and good for the car without the rest of its plan. */
const jaEntra = (p: Peca, lugar: Lugar): boolean => guardada(p) && cabe(p) && fazBem(p) && naoAtrasa(p, lugar, GANHO);

/**
 * What was bought is fitted at once; the rest is ordered together, and travels while the player races. What only pays with
 * the rest waits for it.
 */
const daVez = (pecas: readonly Peca[], lugar: Lugar): Peca =>
  pecas.find((p) => jaEntra(p, lugar)) ??
  pecas.find((p) => !guardada(p) && !pedidoCom(p.cat, [p.id]) && !noCarrinho(p.cat, p.id)) ??
  pecas.find(({ cat, id }) => noCarrinho(cat, id) > 0) ??
  pecas.find((p) => !guardada(p)) ??
  pecas.find(cabe) ??
  pecas[0];

/** A part of this price, reais, isn't bought on the way to a better one that costs up to twice as much. */
const CARA = 2000;

/** What to buy or fit first: of each kind the best that can be paid for, or is worth saving for; else the nearest. */
function escolhe(reforcos: readonly Melhora[]): Melhora | undefined {
  const cabe = (r: Melhora): boolean => falta(r) <= S.money;
  const vale = (r: Melhora, melhor: Melhora): boolean =>
    cabe(melhor) || (r.custo >= CARA && melhor.custo <= 2 * r.custo);
  const servem = reforcos.filter(
    (r, i) => !reforcos.some((outro, j) => j > i && !!r.tipo && outro.tipo === r.tipo && vale(r, outro)),
  );
  const pagas = servem.filter(cabe);
  return pagas.length
    ? pagas.toSorted((x, y) => y.rende - x.rende)[0]
    : servem.toSorted((x, y) => falta(x) - falta(y) || y.rende - x.rende)[0];
}

const referencia = (aba: AbaRef): Entrada => ({
  local: "garagem",
  obj: "carro",
  fn: vaiPara("garagem", () => abrir("referencia", { aba })),
});

/** What the boost waits for: another turbo or spring, a gearbox that takes its torque. */
const ANTES_DA_PRESSAO = ["turbo", "wg", "caixa", "cambio"];

/** What costs nothing comes before the parts: with it fewer of them may do. */
function pressaoDeGraca(r: Melhora, lugar: Lugar): boolean {
  const [b, t] = [buildOf(S.cur), tuneOf(S.cur)];
  const { turbo } = engineSpec(S.cur, b);
  if (!turbo || turbo.mec || r.pecas.some(({ cat }) => ANTES_DA_PRESSAO.includes(cat))) return false;
  if (!pressaoSobe(S.cur, b, t, r.pressao) || caixaPodeQuebrar(S.cur, b, comPressao(t, r.pressao))) return false;
  return !pedeAcerto(r, lugar);
}

/** More boost by the module's page alone. */
export const sobeNoModulo = (bar: string): Entrada => ({
  ...irMexer({ j: "modulo", pag: "boost" }),
  txt: `Suba a pressão alvo para ${bar} bar em todas as marchas, de graça, no módulo.`,
});

/** Another pulley for a belt-driven compressor. */
export const trocaPolia = (bar: number): Entrada => ({
  ...irMexer({ j: "oficina", sel: "turbo", ajuste: "parafuso" }),
  txt: `Ponha no compressor a polia de ${fmt2(bar)} bar, de graça, no Cofre.`,
});

/** Less boost: by the compressor's pulley, by the module's page where that sets it, else by the screw. */
export function limitaPressao(menos: Pressao): Entrada {
  const e = engineSpec(S.cur, buildOf(S.cur));
  if (e.turbo?.mec) return trocaPolia(pressaoPolia(e, comPressao(tuneOf(S.cur), menos)));
  return peloModulo(e)
    ? {
        ...irMexer({ j: "modulo", pag: "boost" }),
        txt: `Baixe a pressão alvo para no máximo ${pressaoEmBar(menos)} bar.`,
      }
    : {
        ...irMexer({ j: "oficina", sel: "wg", ajuste: "parafuso" }),
        txt: `Baixe o parafuso da wastegate para ${menos.parafuso}.`,
      };
}

/** More boost, and what it costs when the setup of today doesn't bear it. */
function sobePressao(r: Melhora, lugar: Lugar): Entrada {
  const { parafuso = 0, boostGear = [] } = r.pressao ?? {};
  const b = buildOf(S.cur);
  const preco = precoAcertoOficina(S.cur, b);
  const acerta = pedeAcerto(r, lugar);
  // Boost without the setup that it asks for breaks the engine.
  if (acerta && S.money < preco) return passoDinheiro(preco, "o acerto na Pistarra");
  if (peloModulo(engineSpec(S.cur, b))) {
    const bar = pressaoEmBar({ parafuso, boostGear });
    const passo = sobeNoModulo(bar);
    return acerta
      ? {
          ...passo,
          txt: `Suba a pressão alvo para ${bar} bar em todas as marchas, no módulo, e acerte o motor para a pressão nova: na Pistarra fazem por ${brl(preco)}.`,
        }
      : passo;
  }
  const txt = acerta
    ? `Suba o parafuso da wastegate para ${parafuso} voltas, no Cofre, e acerte o motor para a pressão nova: na Pistarra fazem por ${brl(preco)}.`
    : `Suba o parafuso da wastegate para ${parafuso} voltas, de graça, no Cofre.`;
  return { ...irMexer({ j: "oficina", sel: "wg", ajuste: "parafuso" }), txt };
}

/** The tyres' page names the pressure that suits them, and forecasts the track alone. */
const calibra = (psi: number, onde: string): Entrada => ({
  ...irMexer({ j: "oficina", sel: "pneu", ajuste: "psi" }),
  txt:
    ajudaAcerto() === "tudo"
      ? frase(
          "Calibragem {0} → {1} psi no Cofre, em Pneus: é de graça e ganha tempo {2}.",
          tuneOf(S.cur).psi,
          psi,
          onde,
        )
      : tuneOf(S.cur).psi > psi
        ? frase(
            "Calibragem alta demais para esses pneus: baixe até o ideal, no Cofre, em Pneus. É de graça e ganha tempo {0}.",
            onde,
          )
        : frase(
            "Calibragem baixa demais para esses pneus: suba até o ideal, no Cofre, em Pneus. É de graça e ganha tempo {0}.",
            onde,
          ),
});

const tiraLastro = (): Entrada => ({
  ...irMexer({ j: "oficina", sel: "peso", ajuste: "lastro" }),
  txt: "Tire o lastro no Cofre: aqui o regulamento não pede, e sem ele o carro anda mais.",
});

const semCusto = ({ psi, onde }: Melhora): Entrada =>
  psi ? calibra(psi, onde === "rua" ? "na rua" : "na pista") : tiraLastro();

/** What costs nothing and makes the car of today quicker; undefined while that is worked out. */
export function passoDeGraca(lugar: Lugar): Entrada | null | undefined {
  const m = { b: copia(buildOf(S.cur)), t: copia(tuneOf(S.cur)) };
  const chave = `g|${chaveSim(S.cur, m.b, m.t)}|${JSON.stringify(lugar)}`;
  const partes = function* (): Generator<void, Melhora | null> {
    return yield* deGraca(m, lugar, yield* tempoCom(m.b, m.t, lugar));
  };
  const ajuste = jaOuDepois(chave, () => lembraEmPartes(chave, partes), mostraResposta);
  return ajuste && semCusto(ajuste);
}

/** The mechanic's hours are named with what they bring. */
function acertaSuspensao({ suspensao, custo, tira = 0, onde }: Melhora): Entrada {
  if (S.money < custo) return passoDinheiro(custo, "o acerto da suspensão");
  const ganha = fmt2(tira);
  return {
    ...irMexer({ j: "oficina", sel: suspensao, ajuste: "mecanico" }),
    txt:
      onde === "rua"
        ? `A suspensão está sem acerto: o mecânico do Cofre faz por ${brl(custo)}, e na rua o carro ganha ≈ ${ganha} s.`
        : `A suspensão está sem acerto: o mecânico do Cofre faz por ${brl(custo)}, e na pista o carro ganha ≈ ${ganha} s.`,
  };
}

/** What was bought goes on, also where only the rest of its plan makes it worth having. */
const doEstoque = (peca: Peca, passo: Entrada, lugar: Lugar): Entrada =>
  cabe(peca) && !jaEntra(peca, lugar) ? comPorque("Essa peça só rende com o próximo passo do plano.", passo) : passo;

/**
 * The parts of a plan lie on the shelf, and with all of them the engine doesn't suffer from what it suffers half built:
 * nobody pays for that before they are on.
 */
export function restoDoPlano(lugar: Lugar): Entrada | null {
  const { pecas } = ultimoPlano(lugar)?.r ?? {};
  if (!pecas?.every(guardada)) return null;
  const peca = daVez(pecas, lugar);
  const { b, t } = pecas.reduce((m, p) => com(S.cur, m, p), { b: buildOf(S.cur), t: tuneOf(S.cur) });
  return cabe(peca) && !motorEmPerigo(S.cur, b, t) ? doEstoque(peca, daPeca(peca), lugar) : null;
}

function passoDaMelhora(r: Melhora, fala: Fala, lugar: Lugar): Entrada {
  if (r.psi || r.semLastro) return semCusto(r);
  if (r.suspensao) return acertaSuspensao(r);
  if (!r.pecas.length || pressaoDeGraca(r, lugar)) return sobePressao(r, lugar);
  const resta = falta(r);
  const explica = (txt: string): string => (resta && fala.porque ? frase("{0} {1}", fala.porque, txt) : txt);
  if (resta > S.money && r.plano !== undefined) {
    const passo = passoDinheiro(resta, fala.paraQue(r));
    return { ...passo, txt: explica(passo.txt!) };
  }
  const peca = daVez(r.pecas, lugar);
  const passo = daPeca(peca, r.plano === undefined ? undefined : comprasDo(r));
  // What suits this run may be what came off the car for another one.
  if (CONFORME_A_PROVA.includes(peca.cat) && !resta)
    return comPorque(
      peca.cat === "dif"
        ? "Nesta prova o carro anda mais com outra relação."
        : "Nesta prova o carro anda mais com outra tração.",
      passo,
    );
  // What it is for was said when it was bought.
  if (guardada(peca)) return doEstoque(peca, passo, lugar);
  if (pedidoCom(peca.cat, [peca.id])) return passo;
  const txt =
    r.plano !== undefined
      ? explica(`${fala.plano(r, resta)} ${passo.txt}`.trim())
      : `${fala.ainda}. O que mais ajuda agora: ${minuscula(passo.txt ?? "")}`;
  return { ...passo, txt };
}

/** The car in use was chosen to be built for that race: nobody changes back half way to one that may enter today. */
export function passoDaObra(lugar: Lugar): Entrada | null {
  const plano = ultimoPlano(lugar);
  if (!plano?.comprado) return null;
  const { r } = plano;
  const pronto = r.pecas.reduce((m, p) => montado(S.cur, m, p), { b: buildOf(S.cur), t: tuneOf(S.cur) });
  return contraORegulamento(lugar.regras, S.cur, pronto).length ? null : passoDaMelhora(r, plano.fala(), lugar);
}

/** What lies in the garage of a plan that the car in use was begun for; null when nothing does. */
export function passoDoComecado(para: string, lugar: Lugar): Entrada | null {
  const comecado = planoComecado(`${S.cur}|${para}`, lugar);
  return comecado?.r.pecas.some(guardada) ? passoDaMelhora(comecado.r, comecado.fala(), lugar) : null;
}

/** The dyno shop sets the car up, for money; `porque` has no full stop. */
export function acertoDaOficina(porque: string): Entrada {
  const preco = precoAcertoOficina(S.cur, buildOf(S.cur));
  if (S.money < preco) return passoDinheiro(preco, "o acerto na Pistarra");
  return {
    txt: `${porque}: na Pistarra do Vorara acertam por ${brl(preco)}.`,
    local: "oficina",
    obj: "tedim",
    fn: vaiPara("oficina", () => pedirAcertoVorara()),
  };
}

/** One plan at a time against somebody, whoever named it. */
export const planoContra = (nome: string, { local, regras, rolando }: Lugar): string =>
  JSON.stringify([nome, local, regras, !!rolando]);

/** The way to another car, and to the money for all of it. */
export function passoDoOutroCarro(c: OutroCarro): Entrada {
  const porque = "Nesse carro não tem mais peça que chegue lá.";
  const [nome, et] = [nomeDoCarro(c), fmt2(c.et)];
  if (c.custo + RESERVA > S.money)
    return comPorque(porque, passoDinheiro(c.custo + RESERVA, frase("o {0} de arrancada, que faz ≈ {1} s", nome, et)));
  if (S.owned.includes(c.car)) return trocaPelo(c.car);
  const tudo = `Um ${nome} de arrancada faz ≈ ${et} s e sai por ${brl(c.custo)}, com as peças.`;
  return comPorque(porque, comPorque(tudo, buscaCarro(c.car)));
}

/** What the next thing to do depends on. */
export interface Condicoes {
  lugar: Lugar;
  /** What a plan is for: who began one ends it, whatever was asked since. */
  para?: string;
  /** Nobody has to: only what gets there and leaves money over. */
  seSobra?: boolean;
  /** Only what a car without any chance needs. */
  soSemChance?: boolean;
  /** There is something else to do while the parts travel. */
  semEsperar?: boolean;
  /** How often the player has lost the race that it is for, where it is for a race. */
  derrotas?: number;
}

/** Kept for entry fees and repairs, reais. */
export const RESERVA = 1000;

/** Nobody spends more than this share of his money on a car that isn't the quicker one all the same. */
const POUCO = 0.25;

/** Before the first defeat: what gets there and leaves money over; else what costs little. */
function antesDePerder(reforcos: readonly Melhora[], sobra: (custo: number) => boolean): readonly Melhora[] {
  const cabem = reforcos.filter((r) => sobra(falta(r)));
  const chegam = cabem.filter(({ chega }) => chega !== false);
  return chegam.length ? chegam : cabem.filter((r) => falta(r) <= POUCO * S.money);
}

const aCaminho = (r: Melhora, lugar: Lugar): boolean => {
  const p = r.pecas.length ? daVez(r.pecas, lugar) : null;
  return !!p && !qtdEstoque(p.cat, p.id) && !!pedidoCom(p.cat, [p.id]);
};

/**
 * All that is left to do is to fit one part, and today's car is the quicker one without: what suits the run alone, or what
 * only helps once a mechanic has set the car up whom nobody can pay.
 */
function trocaAToa({ pecas }: Melhora, lugar: Lugar): boolean {
  const [p, ...outras] = pecas;
  if (!p || outras.length || naoAtrasa(p, lugar)) return false;
  const semMecanico = S.money < precoMecanico("susp", S.cur, buildOf(S.cur), tuneOf(S.cur));
  return CONFORME_A_PROVA.includes(p.cat) || (guardada(p) && semMecanico);
}

/** The next thing to do for a quicker car; null when it is quick enough, undefined as long as nobody knows. */
export function passoDoReforco(
  quais: string,
  partes: () => Generator<void, Contas>,
  diz: (c: Contas) => Fala,
  condicoes: Condicoes,
): Entrada | null | undefined {
  const { lugar, para = quais, semEsperar, derrotas } = condicoes;
  let { seSobra } = condicoes;
  const id = S.cur;
  const doPlano = `${id}|${para}`;
  const passo = (r: Melhora, fala: Fala): Entrada | null =>
    (semEsperar && aCaminho(r, lugar)) || (seSobra && falta(r) > S.money) || trocaAToa(r, lugar)
      ? null
      : passoDaMelhora(r, fala, lugar);
  const comecado = planoComecado(doPlano, lugar);
  // What was bought is fitted; nothing more is, once the car is quick enough.
  if (comecado && (comecado.r.pecas.some(guardada) || !jaChega(comecado.alvo, lugar))) {
    retomaPlano(doPlano);
    return passo(comecado.r, comecado.fala());
  }
  const antes = planoDe(doPlano);
  const feito = !!antes && planoFeito(antes, lugar);
  const corre = feito && vaiCorrer(antes, condicoes);
  if (corre !== false) return corre && passoDeGraca(lugar);

  const pecas = S.estoque.map((p) => p.cat + p.id);
  const resto = [S.nivel, S.dificuldade, S.liberadas, pecas, S.entregas, S.owned];
  const chave = `r|${chaveSim(id, buildOf(id), tuneOf(id))}|${quais}|${JSON.stringify(resto)}`;
  const c = jaOuDepois(chave, () => lembraEmPartes(chave, partes), mostraResposta);
  if (c?.troca) return trocaPelo(c.troca);
  if (c?.semChance && !semEsperar) seSobra = false;
  const outro = c?.carro;
  if (outro && (!seSobra || outro.custo + RESERVA <= S.money)) {
    const r: Melhora = { plano: "", pecas: outro.pecas, custo: outro.custo, rende: 1, chega: true };
    // Its plan waits for the car.
    if (outro.custo + RESERVA <= S.money)
      guardaPlano(`${outro.car}|${para}`, { r, derrotas, fala: () => diz(c), alvo: c.alvo, comprado: true });
    return outro.car === id ? passo(r, diz(c)) : passoDoOutroCarro(outro);
  }
  if (!c?.reforcos) return c && null;

  const fala = diz(c);
  const sobra = (custo: number): boolean => !seSobra || !custo || custo + RESERVA <= S.money;
  if (c.acerto)
    return sobra(precoAcertoOficina(id, buildOf(id)))
      ? acertoDaOficina(frase("{0} com o acerto no ponto", c.longe ? "O seu carro anda mais" : fala.comAcerto))
      : null;
  const melhor = escolhe(seSobra ? antesDePerder(c.reforcos, sobra) : c.reforcos);
  if (!melhor) return seSobra || !fala.semSaida ? null : { txt: fala.semSaida, ...referencia("preparo") };
  const r: Melhora = feito || antes?.r.outra ? { ...melhor, outra: true } : melhor;
  // Without parts it is no plan: it binds nobody.
  if (r.custo && r.pecas.length) guardaPlano(doPlano, { r, derrotas, fala: () => diz(c), alvo: c.alvo });
  return passo(r, fala);
}
