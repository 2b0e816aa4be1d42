import { part } from "../../catalogue";
import { S } from "../../core";
import { ESTAGIOS, estagioDoCarro, simulaEstagio } from "../../dyno";
import { buildOf, tuneOf, type Unidade } from "../../save";
import { copia, safeTune } from "../../sim";
import { frase } from "../../i18n";
import { com, type Montagem } from "./fitted-car";
import { comPressao } from "./more-boost";
import { cadaVezMais, semSobra } from "./more-parts";
import {
  type Contas,
  deGraca,
  type Lugar,
  type Melhora,
  MELHOROU,
  motorMaisForte,
  pecaPronta,
  pedidas,
  pode,
  tempoAcertado,
  tempoCom,
} from "./quicker-car";
import { carroQueChega } from "./next-car";
import { suspensaoAcertada } from "./suspension-tune";
import { comTudo } from "./whole-plan";

/** Up to this much over the goal the driver can do it. */
const AO_ALCANCE = 1.015;

/** A setup that takes off so much, s, costs less than any part, and comes before them: they are chosen for a car with it. */
const ACERTO_VALE = 0.2;

/** The stages that can be had and get there. */
function* estagiosQueChegam(id: Unidade, hoje: Montagem, lugar: Lugar, alvo: number): Generator<void, Melhora[]> {
  const chegam: Melhora[] = [];
  for (const est of ESTAGIOS) {
    const r = yield* simulaEstagio(id, estagioDoCarro(id, est));
    const pecas = r.itens.filter(({ preco, estoque }) => preco > 0 || estoque);
    if (r.trava || !pecas.length || !pode(lugar, id, r.b, r.t)) continue;
    const et = yield* tempoCom(r.b, r.t, lugar);
    if (et >= alvo) continue;
    const inteiro = { m: { b: r.b, t: r.t }, et, pecas, custo: r.custo };
    const { pecas: uteis } = yield* semSobra(id, hoje, inteiro, lugar, alvo);
    const sobram = pecas.filter((p) => !uteis.includes(p) && !p.estoque);
    const custo = sobram.reduce((resto, { preco }) => resto - preco, r.custo);
    const plano = uteis.length < pecas.length ? "" : frase("o {0}", r.est.nome);
    chegam.push({ plano, pecas: uteis, custo, rende: 1 / (custo + 1) });
  }
  return chegam;
}

/** All the parts that help, and a stronger engine: whoever buys only the ones is asked for the other afterwards. */
function* motorETudoMais(
  id: Unidade,
  antes: Montagem,
  lugar: Lugar,
  alvo: number,
  agora: number,
  todas?: Melhora,
): Generator<void, Melhora[]> {
  if (!todas?.tira || !Number.isFinite(agora)) return [];
  const { b, t } = todas.pecas.reduce((m, p) => com(id, m, p), antes);
  const m: Montagem = { b, t: safeTune(id, b, comPressao(t, todas.pressao)) };
  const motor = yield* motorMaisForte(id, m, lugar, alvo, agora - todas.tira);
  return motor
    .filter(({ chega }) => chega)
    .map((r) => {
      const pecas = [...todas.pecas.filter(({ cat }) => !r.pecas.some((p) => p.cat === cat)), ...r.pecas];
      const custo = pecas.reduce((soma, p) => soma + (part(p.cat, p.id)?.preco ?? 0), 0);
      return { ...r, pecas, custo, rende: 1 / custo };
    });
}

/**
 * What takes the player to a time, with all that belongs to it: the current car, or where its parts only come nearer, the
 * cheapest that gets there. Nobody pays for tenths on the way to nowhere.
 */
export function* contas(lugar: Lugar, alvo: number): Generator<void, Contas> {
  const c = yield* comTudo(lugar, yield* oQueLeva(lugar, alvo));
  if (!c.reforcos || c.acerto || c.reforcos.some(({ chega }) => chega !== false)) return c;
  const comTodas = c.agora - Math.max(0, ...c.reforcos.map(({ tira = 0 }) => tira));
  // A good start brings the rest.
  if (comTodas <= alvo * AO_ALCANCE) return c;
  const carro = yield* carroQueChega(lugar, alvo);
  return carro ? { ...c, carro } : c;
}

/** Part by part, or else a whole stage. */
function* oQueLeva(lugar: Lugar, alvo: number): Generator<void, Contas> {
  const id = S.cur;
  const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
  const agora = yield* tempoCom(b, t, lugar);
  if (agora <= alvo) return { alvo, agora, reforcos: null };
  const ajuste = yield* deGraca({ b, t }, lugar, agora);
  if (ajuste) return { alvo, agora, reforcos: [ajuste] };
  const suspensao = yield* suspensaoAcertada(id, { b, t }, lugar, agora);
  if (suspensao) return { alvo, agora, reforcos: [suspensao] };
  const acertado = yield* tempoAcertado({ b, t }, lugar);
  if (acertado <= alvo) return { alvo, agora, reforcos: [], acerto: true };
  // Parts are compared on a car that is set up.
  safeTune(id, b, t);
  const pronta = yield* pecaPronta(id, { b, t }, lugar, Math.min(agora, acertado));
  if (pronta) return { alvo, agora, reforcos: [pronta] };
  if (acertado < agora - ACERTO_VALE) return { alvo, agora, reforcos: [], acerto: true, longe: true };
  const vem = pedidas(id, { b, t });
  const logo = vem.reduce((m, p) => com(id, m, p), { b, t });
  const melhor = Math.min(agora, acertado, vem.length ? yield* tempoCom(logo.b, logo.t, lugar) : agora);
  const queVem: Melhora = { pecas: vem, custo: 0, rende: 1 };
  if (vem.length && melhor <= alvo) return { alvo, agora, reforcos: [queVem] };
  const pecas = yield* cadaVezMais(id, logo, melhor, lugar, alvo);
  const chegam = pecas.filter(({ chega }) => chega);
  if (chegam.length) return { alvo, agora, reforcos: chegam };
  const hoje = { b: copia(buildOf(id)), t: copia(tuneOf(id)) };
  const motor = yield* motorMaisForte(id, hoje, lugar, alvo, melhor);
  const inteiros = [...motor.filter(({ chega }) => chega), ...(yield* estagiosQueChegam(id, hoje, lugar, alvo))];
  if (!inteiros.length) inteiros.push(...(yield* motorETudoMais(id, logo, lugar, alvo, melhor, pecas.at(-1))));
  if (inteiros.length) return { alvo, agora, reforcos: inteiros };
  const reforcos = [...pecas, ...motor.map((r) => ({ ...r, rende: r.tira ?? 0 }))].filter(
    ({ tira = 0 }) => tira >= MELHOROU,
  );
  if (!reforcos.length && vem.length) return { alvo, agora, reforcos: [queVem] };
  // No part is left, and so little is missing that a good start brings it.
  return { alvo, agora, reforcos: reforcos.length || agora > alvo * AO_ALCANCE ? reforcos : null };
}
