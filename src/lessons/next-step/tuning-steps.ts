import type { ObjetivoMissao } from "../../rules";
import { part } from "../../catalogue";
import { type Build, linha, S, type Tune } from "../../core";
import { buildOf, tuneOf, puxadaConfere, simAula, soMudouOAr } from "../../save";
import { copia, engineSpec, escalaParafuso, pressaoPolia, safeTune } from "../../sim";
import { ajusteFinoEmPartes } from "../bench/fine-settings";
import { estadoPontoEmPartes } from "../bench/mixture-and-timing";
import { zeDaNumero } from "../bench/service-steps";
import {
  type AlvoAula,
  type Diagnostico,
  diagnosticoEmPartes,
  jaOuDepois,
  mostraResposta,
  peloModulo,
  retratoDoJogador,
} from "../../dyno";
import { ajusteExatoEmPartes } from "./exact-setting";
import { conselhoAgora, conselhoEmPartes } from "../shopping-list/advisor";
import { estadoItemLista } from "../shopping-list/list-items";
import { deltaCv, planoInstalar } from "../../workshop";
import { alimenta, com, faltaEGuardada, type Peca } from "./fitted-car";
import { sobeNoModulo, trocaPolia } from "./car-step";
import { comPressao, maisPressao, pressaoEmBar } from "./more-boost";
import { compraDe, comPorque, escolhaPeca, passoPeca } from "./part-step";
import { alimentaMais, novaGuardada } from "./stored-parts";
import { type Compras, type Entrada, irDyno, irMexer } from "./ways";
import { maiuscula } from "../../i18n";

/** More boost that costs nothing, the most first: smaller pulleys of a belt-driven compressor, else what the wastegate holds. */
function semPagar(id: string, b: Build, t: Tune): Tune[] {
  const e = engineSpec(id, b);
  if (!e.turbo?.mec) return maisPressao(id, b, t);
  const { max } = escalaParafuso(e);
  return Array.from({ length: max - (t.parafuso || 0) }, (_, n) => comPressao(t, { parafuso: max - n }));
}

/** Of that the least that reaches a power cleanly, or what brings most; null when nothing does. */
function pressaoQueRende(id: string, b: Build, t: Tune, cv: number): Tune | null {
  const provas = semPagar(id, b, t)
    .map((mais) => ({ mais, s: simAula(id, b, safeTune(id, b, copia(mais))) }))
    .filter(({ s }) => s.limpo);
  const basta = provas.findLast(({ s }) => s.cv >= cv);
  const melhor = basta ?? provas.toSorted((x, y) => y.s.cv - x.s.cv).at(0);
  return melhor && melhor.s.cv > RENDE * simAula(id, b, safeTune(id, b, copia(t))).cv ? melhor.mais : null;
}

/** Less than this is no reason to touch the boost, share of the power. */
const RENDE = 1.01;

/** What has to be bought besides, as far as the money goes: each order costs a day. */
function noMesmoPedido(pecas: readonly Peca[], sobra: number): Compras {
  const junto = pecas.filter(({ cat, id }) => {
    if (estadoItemLista(cat, id) !== "comprar") return false;
    sobra -= part(cat, id)!.preco;
    return sobra >= 0;
  });
  return { pecas: junto.map(({ cat, id }) => `${cat}:${id}`) };
}

/** More power: out of the last degree and the last jet first, then out of the part that the mentor would buy. */
function* faltaForcaEmPartes(
  id: string,
  b: Build,
  t: Tune,
  alvo: AlvoAula,
  { s, problemas: [p] }: Diagnostico,
): Generator<void, Entrada | null> {
  if (s.E.diesel) return null;
  const fino = yield* ajusteFinoEmPartes(id, b, t, s, yield* estadoPontoEmPartes(id, b, t));
  const com = fino && simAula(id, b, fino.t);
  if (com?.limpo && com.cv >= (alvo.cv ?? 0)) {
    const txt = zeDaNumero(false) ? `Chegue no melhor: ${fino!.fino}.` : `${maiuscula(fino!.leitura)}.`;
    return { ...irMexer(fino!.onde), txt };
  }
  const { turbo } = s.E;
  // A large blower has two pulleys, counted in teeth: the player finds the pair.
  if (p.k === "pressao" && turbo?.desloc) return null;
  const mais = pressaoQueRende(id, b, t, alvo.cv ?? 0);
  if (mais && turbo?.mec) return trocaPolia(pressaoPolia(s.E, mais));
  if (mais && peloModulo(s.E)) return sobeNoModulo(pressaoEmBar(mais));
  const conselho = p.k === "pecas" || !mais ? yield* conselhoEmPartes() : null;
  if (!conselho) return null;
  const { sug, cv2, meta } = conselho;
  if (cv2 < meta.cv!)
    return {
      txt: "Com as peças que já liberaram esse carro não chega lá: acerte outro, ou corra para subir de nível.",
      ...{ local: "garagem", obj: S.owned.length > 1 ? "chaves" : "cal" },
    };
  const passos = sug
    .toSorted((x, y) => Number(!!y.forca) - Number(!!x.forca))
    .map(({ cat, id: peca }) => ({ tipo: "peca" as const, cat, ids: [peca] }));
  const custo = (o: (typeof passos)[number]): number => compraDe(o)?.custo ?? Infinity;
  const cabe = passos.find((o) => custo(o) <= S.money) ?? passos[0];
  const outras = sug.filter(({ cat }) => cat !== cabe?.cat);
  const passo = cabe && passoPeca({ ...cabe, txt: "" }, noMesmoPedido(outras, S.money - custo(cabe)));
  return passo?.txt ? passo : null;
}

/** What keeps the last pull of the current car from its target; null when nothing does. */
function* correcaoEmPartes(alvo: AlvoAula): Generator<void, Entrada | null> {
  const id = S.cur;
  const [b, t] = [{ ...buildOf(id) }, copia(tuneOf(id))];
  const d = yield* diagnosticoEmPartes(id, b, t, alvo);
  if (d.ok || !d.problemas.length) return null;
  const [p] = d.problemas;
  if (p.k === "pecas" || p.k === "pressao") {
    const melhor = yield* faltaForcaEmPartes(id, b, t, alvo, d);
    if (melhor) return { ...melhor, txt: `Última puxada: ${p.txt}. ${melhor.txt}` };
  }
  const exato = yield* ajusteExatoEmPartes(id, b, t, d, zeDaNumero(false));
  return { ...irMexer(p.onde), ...exato, txt: `Última puxada: ${p.txt}. ${exato?.txt ?? `${maiuscula(p.acao)}.`}` };
}

/** On the way to a pull that a mission wants of the current car. */
export function passoDyno({ txt, cv, limpo }: ObjetivoMissao<"dyno">): Entrada {
  const id = S.cur;
  const px = linha(S.puxada, id);
  const puxa = { txt, ...irDyno() };
  const [b, t] = [buildOf(id), tuneOf(id)];
  /** Without it the next pull could only say so. */
  const monta = (): Entrada | null => {
    const falta = faltaEGuardada(id, { b, t });
    const guardada = falta && alimentaMais(id, { b, t }, falta) ? falta : novaGuardada();
    return guardada ? passoPeca({ tipo: "peca", cat: guardada.cat, ids: [guardada.id], txt }) : null;
  };
  if (!px?.length) return monta() ?? puxa;
  const vale = puxadaConfere(id, b, t, px);
  const soOAr = !vale && soMudouOAr(id, b, t, px);
  // What was wrong yesterday still is: a part that arrived overnight goes in first.
  const correcao =
    vale || soOAr
      ? jaOuDepois(
          `d|${cv}|${limpo}|${zeDaNumero(false)}|${retratoDoJogador()}`,
          () => correcaoEmPartes({ cv, limpo }),
          mostraResposta,
        )
      : null;
  if (correcao || vale) return correcao ?? puxa;
  const antes = soOAr ? null : monta();
  if (antes) return antes;
  const meta = cv ? ` (meta: ${cv} cv${limpo ? " limpos" : ""})` : "";
  return {
    ...puxa,
    txt: soOAr
      ? `O ar mudou desde a última puxada: puxe de novo${meta}.`
      : `O acerto mudou desde a última puxada: puxe de novo${meta}.`,
  };
}

/** What feeds an engine. */
const ALIMENTAM = ["bomba", "bicos"];

/** What a part makes of the car in use. */
interface ComEla {
  /** Power that it costs, cv. */
  tira: number;
  /** What the engine can't do without then. */
  pede: readonly Peca[];
}

function* comEla(peca: Peca): Generator<void, ComEla> {
  const id = S.cur;
  const m = { b: copia(buildOf(id)), t: copia(tuneOf(id)) };
  const plano = planoInstalar(id, peca.cat, peca.id);
  if (plano.erro || m.b.falta?.length) return { tira: 0, pede: [] };
  yield;
  const pede = (yield* alimenta(id, com(id, m, peca)))?.pecas ?? [];
  return { tira: -(deltaCv(id, m.b, m.t, peca.cat, peca.id, plano) ?? 0), pede };
}

/** A loss that is worth a word, cv. */
const PERDE = 3;

/**
 * Where the mission then asks for a power, only the part that gets there is bought, once there is money for it: the cheapest
 * of them would be bought in vain.
 */
function comForca(o: ObjetivoMissao<"peca">): ObjetivoMissao<"peca"> {
  if (o.ids.some((id) => estadoItemLista(o.cat, id) !== "comprar")) return o;
  const forte = conselhoAgora()?.sug.find(({ cat, id, forca }) => forca && cat === o.cat && o.ids.includes(id));
  const so = forte && { ...o, ids: [forte.id] };
  return so && (compraDe(so)?.custo ?? Infinity) <= S.money ? so : o;
}

/**
 * On the way to a part that the mission wants, also one that the car is worse with. What the engine can't do without then
 * is bought on the same way: the injectors that come with an injection kit starve a turbo.
 */
export function passoPecaDaMissao(pedida: ObjetivoMissao<"peca">): Entrada {
  const o = comForca(pedida);
  const alvo = escolhaPeca(S.cur, o.cat, o.ids);
  const peca = alvo && { cat: o.cat, id: alvo.id };
  const muda = peca && jaOuDepois(`m|${peca.id}|${retratoDoJogador()}`, () => comEla(peca), mostraResposta);
  const doPlano = (conselhoAgora()?.sug ?? []).filter(({ cat }) => ALIMENTAM.includes(cat));
  const pede = (muda?.pede ?? []).filter(({ cat }) => !doPlano.some((p) => p.cat === cat));
  const passo = passoPeca(o, noMesmoPedido([...doPlano, ...pede], S.money - (compraDe(o)?.custo ?? 0)));
  return muda && muda.tira > PERDE
    ? comPorque(`É para a missão: hoje essa peça tira ≈ ${muda.tira} cv do carro.`, passo)
    : passo;
}

export const passoAcerto = ({ txt }: ObjetivoMissao<"acerto">): Entrada => ({
  txt: `${txt}.`,
  ...irMexer({ j: "oficina", sel: "alim" }),
});
