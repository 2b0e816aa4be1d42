import { part } from "../../catalogue";
import { S } from "../../core";
import { buildOf, tuneOf, type Unidade } from "../../save";
import { avisosReserv, copia, predictETEmPartes, safeTune } from "../../sim";
import { faltaSegPassada, planoInstalar } from "../../workshop";
import { caixaPodeQuebrar } from "../../powertrain";
import { precoAcertoOficina } from "../paid-tune/shop-tune";
import { arrisca, asDoCarro, bateNoCalor, com, montado, type Montagem, type Peca, tanqueQueFalta } from "./fitted-car";
import { comPressao, pressaoSobe } from "./more-boost";
import { cambioQueAguenta } from "./other-dangers";
import { type Contas, GANHO, type Lugar, type Melhora, tempoAcertado } from "./quicker-car";

/** The best run of a car takes this share of the predicted time. */
const BOA_PASSADA = 0.98;

/** What the inspection would miss after a good run; nothing on a car that doesn't survive it. */
export function* faltaNaVistoria({ b, t }: Montagem, { local, dist }: Lugar): Generator<void, Peca[]> {
  const p = yield* predictETEmPartes(S.cur, copia(b), copia(t), local, dist, "assistido");
  if (p.broke) return [];
  const [et, v] = dist === 402 ? [p.etFim, p.vFim] : [p.et, p.vmax];
  const falta = faltaSegPassada(b, et * BOA_PASSADA, (v * 3.6) / BOA_PASSADA, dist);
  return falta.map(({ cat, min }) => ({ cat, id: min }));
}

/** Parts for a car with all that they ask for: injectors an injection, a double turbo its intercooler. */
export function comOQuePedem(id: Unidade, antes: Montagem, pecas: readonly Peca[]): Peca[] {
  let m = antes;
  const todas = pecas.flatMap((p) => {
    const { erro, passos } = planoInstalar(id, p.cat, p.id, m.b);
    m = montado(id, m, p);
    const pagas = passos.filter((q) => q.id !== p.id && (part(q.cat, q.id)?.preco ?? 0) > 0);
    return erro ? [p] : [...pagas.map(({ cat, id: peca }) => ({ cat, id: peca })), p];
  });
  return asDoCarro(m.b, todas);
}

/** A plan with what its parts make necessary: the tank that they ask for, safety parts, a setup for more boost. */
function* inteira(lugar: Lugar, pedida: Melhora): Generator<void, Melhora> {
  if (pedida.plano === undefined) return pedida;
  const id = S.cur;
  const r = { ...pedida, pecas: comOQuePedem(id, { b: buildOf(id), t: tuneOf(id) }, pedida.pecas) };
  const { b, t } = r.pecas.reduce((m, p) => com(id, m, p), { b: copia(buildOf(id)), t: copia(tuneOf(id)) });
  const subido = comPressao(t, r.pressao);
  const pronto = { b, t: safeTune(id, b, copia(subido)) };
  yield;
  const tanque = avisosReserv(id, b, pronto.t).length ? tanqueQueFalta(id, pronto) : null;
  // Only races with rules are inspected.
  const seguranca = lugar.regras === "livre" ? [] : yield* faltaNaVistoria(pronto, lugar);
  // What may break in the first run is no part of a plan.
  const cambio = caixaPodeQuebrar(id, b, pronto.t) ? yield* cambioQueAguenta(id, pronto, lugar.regras) : null;
  const mais = [...(tanque ? [tanque] : []), ...(cambio ? [cambio] : []), ...seguranca].filter(
    (p) => !r.pecas.some(({ cat }) => cat === p.cat),
  );
  // As it leaves the workshop, and once more with the boost that only then goes up.
  const { t: deSaida } = r.pecas.reduce((m, p) => montado(id, m, p), { b: copia(buildOf(id)), t: copia(tuneOf(id)) });
  const antes = arrisca({ b, t: deSaida });
  const comMais = pressaoSobe(id, b, tuneOf(id), r.pressao)
    ? [subido, ...(antes ? [] : [comPressao(deSaida, r.pressao)])]
    : [];
  const depois = comMais.some((x) => arrisca({ b, t: x }) || bateNoCalor(id, b, x));
  const acerto = (Number(antes) + Number(depois)) * precoAcertoOficina(id, b);
  const custo = mais.reduce((soma, p) => soma + (part(p.cat, p.id)?.preco ?? 0), r.custo + acerto);
  return { ...r, pecas: [...r.pecas, ...mais], custo, acerto };
}

/** More boost is all of it, and breaks the gearbox, or the car is no quicker with it, also once the dyno shop has set it up. */
function* soPressaoAToa(lugar: Lugar, { agora }: Contas, { pecas, pressao }: Melhora): Generator<void, boolean> {
  if (pecas.length || !pressao) return false;
  const m = { b: copia(buildOf(S.cur)), t: comPressao(tuneOf(S.cur), pressao) };
  if (caixaPodeQuebrar(S.cur, m.b, m.t)) return true;
  return (yield* tempoAcertado(m, lugar)) > agora - GANHO;
}

/** Whoever has paid for a plan has paid for all of it. */
export function* comTudo(lugar: Lugar, c: Contas): Generator<void, Contas> {
  if (!c.reforcos) return c;
  const reforcos: Melhora[] = [];
  for (const r of c.reforcos) {
    const toda = yield* inteira(lugar, r);
    if (!(yield* soPressaoAToa(lugar, c, toda))) reforcos.push(toda);
  }
  return { ...c, reforcos };
}
