import { PARTS } from "../../catalogue";
import { type Build, deUmaVez, S, type Tune, brl } from "../../core";
import { noCarrinho, precoItem } from "../../workshop";
import {
  type BuscaGicleur,
  type CuraMistura,
  type Diagnostico,
  type Problema,
  toquesTxt,
  bicoQueResolveEmPartes,
  bicosQueServem,
  bombaQueResolveEmPartes,
  bombasMaiores,
  buscaIgnEmPartes,
  buscaPontoCarbEmPartes,
  janelaPontoEmPartes,
  menosPressaoEmPartes,
  pecaQueAguentaEmPartes,
  gicleurDe,
  temNoCaminho,
} from "../../dyno";
import { conselhoEmPartes } from "../shopping-list/advisor";
import { baixaPressao } from "./danger-step";
import { passoDinheiro } from "./money-step";
import { irDormir, passoPeca, pedidoCom } from "./part-step";
import { type Entrada, irLoja, irMexer } from "./ways";
import { frase } from "../../i18n";

type CuraDoGicleur = Extract<CuraMistura, { k: "gicleur" }>;

const DO_PONTO = ["detona", "atrasado", "adiantado"];

/** The right jet when the player has it, else the best of those in the box. */
export const gicleurDaCaixa = (busca: BuscaGicleur): number | undefined => gicleurDe(busca, S.gic.p);

export const trocaGicleur = ({ gic }: Tune, novo: number): string =>
  `Troque o gicleur principal ${gic} pelo ${novo} no Cofre, em Alimentação.`;

/** A jet of the player's own, else the way to the shop. */
function gicleur(t: Tune, { busca, novo: melhor }: CuraDoGicleur): Entrada {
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

/** Without numbers: the box has no jet on the way to the right one. */
function semGicleur({ gic }: Tune, { novo, mais }: CuraDoGicleur): Entrada | null {
  if (temNoCaminho(gic, novo, S.gic.p)) return null;
  const qual = mais ? "maior" : "menor";
  return {
    txt: `Gicleur ${qual}: a sua caixinha não tem, compre um na Internet.`,
    ...irLoja({ cat: "gp" }),
  };
}

/** With the right mixture the pump would run short: that comes first. */
function bombaAntes(bomba: string): Entrada {
  const passo = passoPeca({ tipo: "peca", cat: "bomba", ids: [bomba] });
  return { ...passo, txt: `Com a mistura certa, a bomba não dá conta. ${passo.txt}` };
}

function mistura(t: Tune, cura: CuraMistura, num: boolean): Entrada | null {
  switch (cura.k) {
    case "toques":
      return num ? { txt: `No Módulo, em INJEÇÃO → MAPA PRINCIPAL: TUDO ${toquesTxt(cura.n)}.` } : null;
    case "gicleur":
      return num ? gicleur(t, cura) : semGicleur(t, cura);
    case "bomba":
      return bombaAntes(cura.id);
    case "base":
      return null;
  }
}

/** It knocks at every timing: less boost, or a part that spares the engine. */
function* semPonto(id: string, b: Build, t: Tune): Generator<void, Entrada | null> {
  const aguenta = (nb: Build, nt: Tune): boolean => !!deUmaVez(janelaPontoEmPartes(id, nb, nt, nb.ecu !== "none"));
  const menos = yield* menosPressaoEmPartes(id, b, t, (nt) => aguenta(b, nt));
  if (menos) return baixaPressao(menos);
  for (const cat of ["wg", "ecu"] as const) {
    const p = yield* pecaQueAguentaEmPartes(id, b, t, cat, aguenta);
    if (p) return passoPeca({ tipo: "peca", cat, ids: [p.id] });
  }
  return null;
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
  const com = (a: Entrada | null): Entrada | null => a && { ...irMexer(p.onde), ...a };
  if (p.cura) return com(mistura(t, p.cura, num));
  if (p.k === "detona" && !(yield* janelaPontoEmPartes(id, b, t, E.ecu !== "none"))) return yield* semPonto(id, b, t);
  if (num && DO_PONTO.includes(p.k)) return com(yield* ponto(id, b, t, E.ecu !== "none"));
  return PEDE_PECA.includes(p.k) ? yield* peca(id, b, t, p) : null;
}
