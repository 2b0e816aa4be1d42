import { PARTS } from "../../catalogue";
import { type Build, S, type Tune, brl } from "../../core";
import { noCarrinho, precoItem } from "../../workshop";
import {
  type BuscaGicleur,
  type Diagnostico,
  ondeDaMistura,
  type Problema,
  toquesTxt,
  bicoQueResolveEmPartes,
  bicosQueServem,
  bombaDaContaEmPartes,
  bombaParaMisturaEmPartes,
  bombaQueResolveEmPartes,
  bombasMaiores,
  buscaGicleurEmPartes,
  buscaIgnEmPartes,
  buscaMapaEmPartes,
  buscaPontoCarbEmPartes,
} from "../../dyno";
import { conselhoEmPartes } from "../shopping-list/advisor";
import { passoDinheiro } from "./money-step";
import { irDormir, passoPeca, pedidoCom } from "./part-step";
import { type Entrada, irLoja, irMexer } from "./ways";
import { frase } from "../../i18n";

const DA_MISTURA = ["pobre", "rica", "pobreLeve"];
const DO_PONTO = ["detona", "atrasado", "adiantado"];

/** The right jet when the player has it, else the best of those in the box. */
export function gicleurDaCaixa({ bons, melhor, F }: BuscaGicleur): number | undefined {
  if (melhor !== null && S.gic.p.includes(melhor)) return melhor;
  const longe = ({ lam }: { lam: number }): number => Math.abs(lam - F.ideal);
  return bons.filter(({ g }) => S.gic.p.includes(g)).sort((x, y) => longe(x) - longe(y))[0]?.g;
}

export const trocaGicleur = ({ gic }: Tune, novo: number): string =>
  `Troque o gicleur principal ${gic} pelo ${novo} no Cofre, em Alimentação.`;

/** A jet of the player's own, else the way to the shop. */
function* gicleur(id: string, b: Build, t: Tune): Generator<void, Entrada | null> {
  const busca = yield* buscaGicleurEmPartes(id, b, t);
  const { melhor } = busca;
  if (melhor === null) return null;
  const novo = gicleurDaCaixa(busca);
  if (novo) return { txt: trocaGicleur(t, novo) };
  const peca = String(melhor);
  const vem = pedidoCom("gp", [peca]);
  if (vem)
    return {
      txt: `O gicleur ${peca} chega no dia ${vem.e.dia}: durma na garagem (ou pague o motoboy).`,
      ...irDormir(),
    };
  if (noCarrinho("gp", peca))
    return { txt: `O gicleur ${peca} está no carrinho: feche o pedido na Internet.`, ...irLoja({ carrinho: true }) };
  const preco = precoItem("gp", peca);
  if (S.money < preco) return passoDinheiro(preco, `o gicleur ${peca}`);
  return { txt: `Compre o gicleur principal ${peca} na Internet (${brl(preco)}).`, ...irLoja({ cat: "gp" }) };
}

/** With the right mixture the pump would run short: that comes first. */
function* bombaAntes(id: string, b: Build, t: Tune): Generator<void, Entrada | null> {
  const nova = yield* bombaParaMisturaEmPartes(id, b, t);
  const passo = nova && passoPeca({ tipo: "peca", cat: "bomba", ids: [nova.id] });
  return passo && { ...passo, txt: `Com a mistura certa, a bomba não dá conta. ${passo.txt}` };
}

function* mistura(id: string, b: Build, t: Tune, injecao: boolean): Generator<void, Entrada | null> {
  if (!injecao) return yield* gicleur(id, b, t);
  const k = (yield* buscaMapaEmPartes(id, b, t)).melhor?.k;
  return k ? { txt: `No Módulo, em INJEÇÃO → MAPA PRINCIPAL: TUDO ${toquesTxt(k)}.` } : null;
}

function* ponto(id: string, b: Build, t: Tune, ecu: boolean): Generator<void, Entrada | null> {
  if (ecu) {
    const j = yield* buscaIgnEmPartes(id, b, t);
    return j?.alvoD ? { txt: `No Módulo, em IGNIÇÃO → PONTO POR ROTAÇÃO: TUDO ${toquesTxt(j.alvoD)}.` } : null;
  }
  const j = yield* buscaPontoCarbEmPartes(id, b, t);
  if (!j) return null;
  const janela = j.lo === j.hi ? `${j.lo}°` : frase("{0} a {1}", `${j.lo}°`, `${j.hi}°`);
  return { txt: `Ponto inicial: de ${t.ponto}° para ${janela}, no Cofre, em Ignição.` };
}

const MAIS_MAGRO = { gicleur: "Gicleur menor no Cofre.", mapa: "Empobreça o mapa no Módulo." };

/** Pumps or injectors that end a shortfall: from the one that the mission's goal needs on, or else today's power. */
function* alimentacao(id: string, b: Build, t: Tune, cat: "bomba" | "bicos"): Generator<void, string[]> {
  const todas = cat === "bomba" ? bombasMaiores(id, b) : bicosQueServem(id, b);
  const agora = yield* cat === "bomba" ? bombaQueResolveEmPartes(id, b, t) : bicoQueResolveEmPartes(id, b, t);
  const daMeta = (yield* conselhoEmPartes())?.sug.find((s) => s.cat === cat)?.id;
  const de = Math.max(...[agora?.id, daMeta].map((qual) => todas.findIndex((p) => p.id === qual)));
  return de < 0 ? [] : todas.slice(de).map((p) => p.id);
}

/** The part that the first problem asks for, and how to get it. */
function* peca(id: string, b: Build, t: Tune, { k, onde }: Problema): Generator<void, Entrada | null> {
  const cat = onde.j === "oficina" && onde.sel;
  if (!cat) return null;
  const ids =
    k === "bomba" || k === "bicos"
      ? yield* alimentacao(id, b, t, k)
      : PARTS[cat].filter((p) => p.preco > 0 && (cat !== "ign" || p.id === "bobinas")).map((p) => p.id);
  const passo = passoPeca({ tipo: "peca", cat, ids });
  return passo.txt ? passo : null;
}

/** Without numbers: the box has no jet in the direction that the mixture wants. */
function semGicleur({ gic }: Tune, k: string): Entrada | null {
  const menor = k === "rica";
  if (S.gic.p.some((g) => (menor ? g < gic : g > gic))) return null;
  const qual = menor ? "menor" : "maior";
  return {
    txt: `Gicleur ${qual}: a sua caixinha não tem, compre um na Internet.`,
    ...irLoja({ cat: "gp" }),
  };
}

const PEDE_PECA = ["bomba", "bicos", "falha"];

/** What exactly to do about the first problem of the player's car; settings in numbers only when `num`, else null. */
export function* ajusteExatoEmPartes(
  id: string,
  b: Build,
  t: Tune,
  { s: { E }, problemas: [p] }: Diagnostico,
  num: boolean,
): Generator<void, Entrada | null> {
  if (E.diesel) return null;
  if (!num && !E.injecao && DA_MISTURA.includes(p.k)) return semGicleur(t, p.k);
  if (!num && !PEDE_PECA.includes(p.k)) return null;
  const com = (a: Entrada | null, onde = p.onde): Entrada | null => a && { ...irMexer(onde), ...a };
  const soRica = p.k === "bomba" && (yield* bombaDaContaEmPartes(id, b, t));
  if (soRica && !num) return com({ txt: MAIS_MAGRO[E.injecao ? "mapa" : "gicleur"] }, ondeDaMistura({ E }));
  if (soRica || DA_MISTURA.includes(p.k))
    return com((yield* mistura(id, b, t, E.injecao)) ?? (yield* bombaAntes(id, b, t)), ondeDaMistura({ E }));
  if (DO_PONTO.includes(p.k)) return com(yield* ponto(id, b, t, E.ecu !== "none"));
  return PEDE_PECA.includes(p.k) ? yield* peca(id, b, t, p) : null;
}
