import { part, PARTS } from "../../catalogue";
import { type Build, S, type Tune } from "../../core";
import { type AbaRef, ESTAGIOS, estagioDoCarro, simulaEstagio } from "../../dyno";
import { difAtual, REGRAS, RIVAIS, rivalDe, tempoNaturalEmPartes } from "../../events";
import { buildOf, liberadaNv, qtdEstoque, tuneOf, type Unidade } from "../../save";
import { abrir, brl, fmt2 } from "../../shell";
import { copia, type PrevisaoET, predictETEmPartes, reservBasta, reservNecessario, safeTune } from "../../sim";
import { doPlacar } from "../../story";
import { aplicaPeca, faltaSegPassada, noCarrinho, pecasDe, planoInstalar } from "../../workshop";
import { minuscula } from "../tutor/display-texts";
import { motorPara } from "../shopping-list/advisor";
import { chaveSim, lembraEmPartes, simAula } from "../tutor/pull-summary";
import { jaOuDepois, mostraResposta } from "../tutor/soon";
import { passoDinheiro } from "./money-step";
import { passoPeca, pedidoCom } from "./part-step";
import { type Entrada, vaiPara } from "./ways";

/** A race of the story as far as the cars decide it. */
export interface ProvaDoPasso {
  local: "pista" | "rua";
  regras: string;
  dist?: number;
  /** Keys of `RIVAIS` with their story times, in the order in which they come. */
  rivais: readonly (readonly [chave: string, et?: number])[];
}

interface Peca {
  cat: string;
  id: string;
}

/** A way to a quicker car. */
interface Reforco {
  /** What it is called, when one part alone won't do. */
  plano?: string;
  pecas: readonly Peca[];
  custo: number;
  /** s a real. */
  rende: number;
}

interface Contas {
  /** The rival's time and what passes him; without `reforcos` the car of today does. */
  dele: number;
  reforcos: readonly Reforco[] | null;
  /** The parts would do: the setup doesn't. */
  acerto?: true;
}

/** A part that takes off less isn't worth a word, s. */
const GANHO = 0.03;
/** Asked for a little more power than the sum says. */
const SOBRA = 1.03;

const preve = (b: Build, t: Tune, local: string): Generator<void, PrevisaoET> =>
  predictETEmPartes(S.cur, b, t, local, null, "assistido");

const tempoDe = ({ et, broke }: PrevisaoET): number => (broke ? Number.POSITIVE_INFINITY : et);

const pode = (regras: string, id: Unidade, b: Build, t: Tune): boolean =>
  !REGRAS[Object.hasOwn(REGRAS, regras) ? regras : "livre"].checa(b, id, t).length;

/** The stages that can be had and pass the rival. */
function* estagiosQuePassam(id: Unidade, { local, regras }: ProvaDoPasso, dele: number): Generator<void, Reforco[]> {
  const passam: Reforco[] = [];
  for (const est of ESTAGIOS) {
    const r = yield* simulaEstagio(id, estagioDoCarro(id, est));
    const pecas = r.itens.filter(({ preco, estoque }) => preco > 0 || estoque);
    if (r.trava || !pecas.length || !pode(regras, id, r.b, r.t)) continue;
    const et = tempoDe(yield* preve(r.b, r.t, local));
    if (et < dele) passam.push({ plano: `o ${r.est.nome}`, pecas, custo: r.custo, rende: 1 / (r.custo + 1) });
  }
  return passam;
}

/** The next better part of every kind, with what it takes off. */
function* pecasQueAjudam(id: Unidade, { local, regras }: ProvaDoPasso, agora: number): Generator<void, Reforco[]> {
  const ajudam: Reforco[] = [];
  const cats = new Set([...ESTAGIOS.flatMap((e) => e.pecas.map(([cat]) => cat)), "peso", "reserv"]);
  for (const cat of cats) {
    const atual = part(cat, pecasDe(buildOf(id))[cat])?.preco ?? 0;
    const p = PARTS[cat].find(
      (q) => q.preco > atual && !q.oculto && liberadaNv(cat, q) && !planoInstalar(id, cat, q.id).erro,
    );
    if (!p) continue;
    const { passos, compras, custo } = planoInstalar(id, cat, p.id);
    const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
    for (const passo of passos) aplicaPeca(id, b, t, passo.cat, passo.id, { simula: true });
    safeTune(id, b, t);
    if (!pode(regras, id, b, t)) continue;
    const et = tempoDe(yield* preve(b, t, local));
    const ganho = Math.min(agora, 99) - et;
    if (ganho > GANHO)
      ajudam.push({ pecas: compras.length ? compras : [{ cat, id: p.id }], custo, rende: ganho / (custo + 1) });
  }
  return ajudam;
}

/** A stronger engine, with all that feeds and holds it. */
function* motorMaisForte(
  id: Unidade,
  { local, regras }: ProvaDoPasso,
  dele: number,
  agora: number,
): Generator<void, Reforco[]> {
  const [b0, t0] = [copia(buildOf(id)), copia(tuneOf(id))];
  const { cv } = simAula(id, b0, t0);
  // Power goes with the third power of speed; an engine that breaks only lacks what it drinks.
  const falta = Number.isFinite(agora) ? (agora / dele) ** 3 : 1;
  const { b, t } = yield* motorPara(id, b0, t0, Math.round(SOBRA * cv * falta));
  const tanque = reservNecessario(id, b, t);
  if (!reservBasta(b, tanque)) b.reserv = tanque;
  const pecas = Object.entries(pecasDe(b)).flatMap(([cat, novo]) =>
    novo && novo !== pecasDe(b0)[cat] && (part(cat, novo)?.preco ?? 0) > 0 ? [{ cat, id: novo }] : [],
  );
  if (!pecas.length || !pode(regras, id, b, t) || tempoDe(yield* preve(b, t, local)) > agora - GANHO) return [];
  const custo = pecas.reduce((soma, { cat, id: novo }) => soma + part(cat, novo)!.preco, 0);
  return [{ plano: "um motor mais forte", pecas, custo, rende: 1 / custo }];
}

function* contas(prova: ProvaDoPasso, [rival, alvo]: ProvaDoPasso["rivais"][number]): Generator<void, Contas> {
  const id = S.cur;
  const { local } = prova;
  const dele = (alvo ?? (yield* tempoNaturalEmPartes(rivalDe(rival), { local }))) * difAtual().et;
  const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
  const agora = tempoDe(yield* preve(b, t, local));
  if (agora <= dele) return { dele, reforcos: null };
  const acertado = tempoDe(yield* preve(b, safeTune(id, b, t), local));
  if (acertado <= dele) return { dele, reforcos: [], acerto: true };
  const estagios = yield* estagiosQuePassam(id, prova, dele);
  if (estagios.length) return { dele, reforcos: estagios };
  const melhor = Math.min(agora, acertado);
  const pecas = yield* pecasQueAjudam(id, prova, melhor);
  return { dele, reforcos: pecas.length ? pecas : yield* motorMaisForte(id, prova, dele, melhor) };
}

const daPeca = ({ cat, id }: Peca): Entrada => passoPeca({ tipo: "peca", cat, ids: [id], txt: "" });

/** Still to be paid for, reais. */
const falta = ({ pecas }: Reforco): number =>
  pecas
    .filter(({ cat, id }) => !qtdEstoque(cat, id) && !pedidoCom(cat, [id]))
    .reduce((soma, { cat, id }) => soma + (part(cat, id)?.preco ?? 0), 0);

/** What is to be bought comes first, in one order: it travels while the player fits the rest. */
const daVez = ({ pecas }: Reforco): Peca =>
  pecas.find(({ cat, id }) => !qtdEstoque(cat, id) && !pedidoCom(cat, [id]) && !noCarrinho(cat, id)) ??
  pecas.find(({ cat, id }) => noCarrinho(cat, id) > 0) ??
  pecas.find(({ cat, id }) => qtdEstoque(cat, id) > 0) ??
  pecas[0];

/** Who beat the player last time, and would again: what takes the car past him. */
export function passoDoRival(prova: ProvaDoPasso): Entrada | null {
  const rival = prova.rivais.findLast(([chave]) => {
    const { char } = RIVAIS[chave];
    return !!char && doPlacar(char)?.ult?.r === "d";
  });
  if (!rival) return null;
  const id = S.cur;
  const resto = [prova, rival, S.nivel, S.dificuldade, S.liberadas, S.estoque.map((p) => p.cat + p.id)];
  const chave = `r|${chaveSim(id, buildOf(id), tuneOf(id))}|${JSON.stringify(resto)}`;
  const c = jaOuDepois(chave, () => lembraEmPartes(chave, () => contas(prova, rival)), mostraResposta);
  if (!c?.reforcos) return null;

  const quem = `${RIVAIS[rival[0]].nome} (≈ ${fmt2(c.dele)} s)`;
  const referencia = (aba: AbaRef): Entrada => ({
    local: "garagem",
    obj: "carro",
    fn: vaiPara("garagem", () => abrir("referencia", { aba })),
  });
  if (c.acerto)
    return {
      txt: `O seu carro passa ${quem} com o acerto no ponto: veja a Referência do Seu Zé.`,
      ...referencia("acerto"),
    };
  const cabe = (r: Reforco): number => Number(falta(r) <= S.money);
  const [r] = c.reforcos.toSorted((x, y) => cabe(y) - cabe(x) || y.rende - x.rende);
  if (!r)
    return {
      txt: `O carro de ${quem} anda mais que o seu: falta potência ou tração.`,
      ...referencia("preparo"),
    };
  if (!cabe(r) && r.plano) return passoDinheiro(falta(r), `${r.plano}, que vence ${quem}`);
  const passo = daPeca(daVez(r));
  const resta = falta(r);
  const oQue = r.plano
    ? `Para vencer ${quem}: ${r.plano}${resta ? `, ${brl(resta)} em peças` : ""}.`
    : `${quem} anda mais que o seu carro. O que mais ajuda agora:`;
  return { ...passo, txt: `${oQue} ${r.plano ? passo.txt : minuscula(passo.txt ?? "")}` };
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
