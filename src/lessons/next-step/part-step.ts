import { CAT_NOME, part, PARTS, type Peca } from "../../catalogue";
import { dormir } from "../../city";
import { brl, type Build, milhar, S } from "../../core";
import { frase, tr } from "../../i18n";
import { buildOf, type Entrega, liberadaNv, qtdEstoque, tuneOf, type Unidade } from "../../save";
import { kitDevido } from "../../powertrain";
import type { ObjetivoMissao } from "../../rules";
import { ativas } from "../../story";
import { compativel, custoFrete, deltaCv, noCarrinho, pecasDe, planoInstalar } from "../../workshop";
import { minuscula } from "../../dyno";
import { montado } from "./fitted-car";
import { passoDinheiro } from "./money-step";
import { type Compras, type Entrada, irLoja, irMexer, vaiPara } from "./ways";

type ObjetivoPeca = ObjetivoMissao<"peca">;

/** "Bicos de 60 lb/h", "Duas bombas…". */
const PLURAL = /^(?!Paraquedas )\S+s /;

/** The first order on its way with one of these parts. */
export function pedidoCom(cat: string, ids: readonly string[]): { e: Entrega; it: Entrega["itens"][number] } | null {
  for (const e of S.entregas) {
    const it = e.itens.find((item) => item.cat === cat && ids.includes(String(item.id)));
    if (it) return { e, it };
  }
  return null;
}

/** What all of these parts cost on a car, reais, with what they can't be fitted without: the bought ones are paid. */
export function precoDeTodas(id: Unidade, b: Build, pecas: readonly { cat: string; id: string }[]): number {
  const compras = new Map<string, number>();
  for (const { cat, id: peca } of pecas) {
    const { erro, compras: junto } = planoInstalar(id, cat, peca, b);
    const proprias = erro ? [{ cat, id: peca, preco: part(cat, peca)?.preco ?? 0 }] : junto;
    for (const p of proprias) {
      // What the plan has a part of its own for isn't bought twice.
      const outra = p.cat !== cat && pecas.some((q) => q.cat === p.cat);
      if (!outra && !qtdEstoque(p.cat, p.id) && !pedidoCom(p.cat, [p.id])) compras.set(`${p.cat}:${p.id}`, p.preco);
    }
  }
  // The workshop makes a gearbox's kit for the car.
  const kit = pecas.reduce((soma, { cat, id: peca }) => soma + (cat === "caixa" ? kitDevido(id, peca, b) : 0), 0);
  return [...compras.values()].reduce((soma, preco) => soma + preco, kit);
}

/** Up to this share of his money nobody looks for the cheapest part. */
const FOLGA = 0.25;

/** Which of the parts to aim for: the nearest at hand, else the cheapest that may be bought; null when none fits. */
export function escolhaPeca(car: string, cat: string, ids: readonly string[]): Peca | null {
  const b = buildOf(car);
  const servem = ids.flatMap((id) => {
    const p = part(cat, id);
    return p && !compativel(car, cat, p, b) ? [p] : [];
  });
  // With all that it asks for: a ProMod body is cheap, and needs a whole chassis below it.
  const planos = servem.map((p) => ({ p, ...planoInstalar(car, cat, p.id) }));
  // What fits the model may still have no place in the car as it is.
  const cabem = planos.filter(({ erro }) => !erro);
  const quais = cabem.length ? cabem : planos;
  const liberadas = quais.filter(({ p }) => liberadaNv(cat, p)).toSorted((x, y) => x.custo - y.custo);
  const ganha = (x: (typeof planos)[number]): number => deltaCv(car, b, tuneOf(car), cat, x.p.id, x) ?? 0;
  /** Of several in the garage the one that makes the car strongest. */
  const guardada = (): (typeof planos)[number] | undefined => {
    const minhas = quais.filter(({ p }) => qtdEstoque(cat, p.id) > 0);
    return minhas.length > 1
      ? minhas.map((x) => ({ x, ganha: ganha(x) })).toSorted((x, y) => y.ganha - x.ganha)[0].x
      : minhas[0];
  };
  /** Whoever has money enough takes none that weakens the car, or the one that weakens it least. */
  const barata = (): (typeof planos)[number] | undefined => {
    const perde = (x: (typeof planos)[number]): number => Math.max(0, -ganha(x));
    const folgadas = liberadas.length > 1 ? liberadas.filter(({ custo }) => custo <= FOLGA * S.money) : [];
    return folgadas.map((x) => ({ x, perde: perde(x) })).toSorted((x, y) => x.perde - y.perde)[0]?.x ?? liberadas[0];
  };
  const escolhida =
    quais.find(({ p }) => pecasDe(b)[cat] === p.id) ??
    guardada() ??
    quais.find(({ p }) => pedidoCom(cat, [p.id])) ??
    quais.find(({ p }) => noCarrinho(cat, p.id) > 0) ??
    barata() ??
    quais[0];
  return escolhida?.p ?? null;
}

export const irDormir = (): Entrada => ({ local: "garagem", obj: "casa", fn: vaiPara("garagem", dormir) });

const montada = ({ cat, ids }: ObjetivoPeca): boolean => ids.includes(String(pecasDe(buildOf(S.cur))[cat]));

/** One of them lies in the garage with all that it asks for: what goes on first. */
function noEstoque({ cat, ids }: Pick<ObjetivoPeca, "cat" | "ids">): { cat: string; id: string } | undefined {
  const minhas = ids.filter((id) => qtdEstoque(cat, id) > 0);
  const alvo = minhas.length > 1 ? escolhaPeca(S.cur, cat, minhas)?.id : undefined;
  for (const id of minhas.toSorted((x, y) => Number(y === alvo) - Number(x === alvo))) {
    const { erro, compras, passos } = planoInstalar(S.cur, cat, id);
    if (!erro && !compras.length) return passos.find((p) => qtdEstoque(p.cat, p.id) > 0);
  }
  return undefined;
}

/** Another part that the same mission wants and nobody has ordered yet. */
function outraPeca(o: ObjetivoPeca): ObjetivoPeca | undefined {
  const m = ativas().find(({ obj }) => obj.some((dela) => dela === o));
  return m?.obj.find(
    (outra, i): outra is ObjetivoPeca =>
      outra.tipo === "peca" &&
      outra !== o &&
      !S.mis[m.id].obj[i] &&
      !montada(outra) &&
      !noEstoque(outra) &&
      !pedidoCom(outra.cat, outra.ids),
  );
}

interface CompraDePeca {
  custo: number;
  nomes: string;
  /** Cut and welded into the car, not sent by post. */
  obra: boolean;
  /** What is to be bought, as "category:part". */
  pecas: string[];
}

/** A gearbox comes with a kit that the workshop makes for the car. */
function compraDoCambio({ id, nome, preco }: Peca): CompraDePeca {
  const paga = qtdEstoque("caixa", id) > 0 || !!pedidoCom("caixa", [id]);
  return { custo: (paga ? 0 : preco) + kitDevido(S.cur, id, buildOf(S.cur)), nomes: nome, obra: true, pecas: [] };
}

/** What the part to aim for costs with all that must be bought for it; null when none fits. */
export function compraDe({ cat, ids }: Pick<ObjetivoPeca, "cat" | "ids">): CompraDePeca | null {
  const alvo = escolhaPeca(S.cur, cat, ids);
  if (!alvo) return null;
  if (cat === "caixa") return compraDoCambio(alvo);
  const { erro, compras: todas } = planoInstalar(S.cur, cat, alvo.id);
  if (erro) return null;
  // What is on its way needn't be bought again.
  const compras = todas.filter((p) => !pedidoCom(p.cat, [p.id]));
  const custo = compras.reduce((soma, { preco }) => soma + preco, 0);
  const obra = !!alvo.servico;
  if (!compras.length) return { custo, nomes: alvo.nome, obra, pecas: [`${cat}:${alvo.id}`] };
  const pecas = compras.map((p) => `${p.cat}:${p.id}`);
  return { custo, nomes: compras.map(({ nome }) => tr(nome)).join(" + "), obra, pecas };
}

/** The part of a "category:part" lies in the garage: nobody buys it once more. */
function temGuardada(peca: string): boolean {
  const [cat, id] = peca.split(":");
  return qtdEstoque(cat, id) > 0;
}

/** The part of a "category:part" that still has to be bought. */
function aComprar(peca: string): Peca[] {
  const [cat, id] = peca.split(":");
  const p = part(cat, id);
  return p && !temGuardada(peca) && !pedidoCom(cat, [id]) && !noCarrinho(cat, id) ? [p] : [];
}

/** What other parts may have to wait for. */
const ANTES = ["turbo", "alim", "nitro"];

/** Nothing of it can go on the car as it stands: why, and what has to go on first. */
function semLugar({ cat, ids }: ObjetivoPeca): Entrada {
  const alvo = escolhaPeca(S.cur, cat, ids);
  const erro = alvo && planoInstalar(S.cur, cat, alvo.id).erro;
  if (!erro) return {};
  const hoje = { b: buildOf(S.cur), t: tuneOf(S.cur) };
  const abre = (antes: string, id: string): boolean =>
    !planoInstalar(S.cur, antes, id).erro &&
    !planoInstalar(S.cur, cat, alvo.id, montado(S.cur, hoje, { cat: antes, id }).b).erro;
  for (const antes of ANTES) {
    const abrem = PARTS[antes]
      .filter(({ id, preco, oculto }) => preco > 0 && !oculto && abre(antes, id))
      .map(({ id }) => id);
    if (abrem.length && compraDe({ cat: antes, ids: abrem }))
      return comPorque(erro, passoPeca({ tipo: "peca", cat: antes, ids: abrem, txt: "" }));
  }
  return { txt: erro, ...irMexer({ j: "oficina", sel: cat, peca: alvo.id }) };
}

/** A step with what has to be known before it; `porque` ends with a full stop. */
export const comPorque = (porque: string, passo: Entrada): Entrada =>
  passo.txt ? { ...passo, txt: frase("{0} {1}", porque, passo.txt) } : passo;

/** On the way to a part that a mission wants in the current car; `junto`: what else is bought on that way to the shop. */
export function passoPeca(o: ObjetivoPeca, junto?: Compras): Entrada {
  const { cat, ids } = o;
  if (montada(o)) return {};
  const nome = (id: string): string => part(cat, id)?.nome ?? id;

  const guardada = noEstoque(o);
  if (guardada) {
    const txt = `${part(guardada.cat, guardada.id)?.nome} no estoque: instale no Cofre, em ${CAT_NOME[guardada.cat]}.`;
    // What only goes on for the sake of another part says so.
    const alvo = guardada.cat === cat ? undefined : ids.find((id) => qtdEstoque(cat, id) > 0);
    return {
      txt: alvo ? frase("Para montar {0}, que está no estoque: {1}", nome(alvo), minuscula(txt)) : txt,
      ...irMexer({ j: "oficina", sel: guardada.cat, peca: guardada.id }),
    };
  }

  const pedido = pedidoCom(cat, ids);
  if (pedido) {
    const outra = outraPeca(o);
    const antes = outra && passoPeca(outra);
    if (antes?.txt) return { ...antes, txt: `Antes de dormir: ${minuscula(antes.txt)}` };
    const qual = nome(String(pedido.it.id));
    const { dia } = pedido.e;
    return {
      txt: PLURAL.test(qual)
        ? `${qual} chegam no dia ${dia}: durma na garagem (ou pague o motoboy).`
        : `${qual} chega no dia ${dia}: durma na garagem (ou pague o motoboy).`,
      ...irDormir(),
    };
  }

  const escolhida = ids.find((id) => noCarrinho(cat, id) > 0);
  if (escolhida)
    return { txt: `${nome(escolhida)} está no carrinho: feche o pedido na Internet.`, ...irLoja({ carrinho: true }) };

  const compra = compraDe(o);
  if (!compra) return semLugar(o);
  const naPeca = (): Entrada => irMexer({ j: "oficina", sel: cat, peca: escolhaPeca(S.cur, cat, ids)?.id });
  if (!compra.custo) return { txt: `De graça no Cofre, em ${CAT_NOME[cat]}: ${compra.nomes}.`, ...naPeca() };
  const { custo, nomes, obra, pecas } = compra;
  // What is built in here comes by courier.
  const comFrete = custo + custoFrete(obra ? "expresso" : "normal", custo);
  if (S.money < comFrete) return passoDinheiro(comFrete, nomes);
  if (obra) return { txt: `Na Oficina, em ${CAT_NOME[cat]}: ${nomes} (${brl(custo)}).`, ...naPeca() };
  const guardadaEm = ids.find((id) => qtdEstoque(cat, id) > 0 && !pecas.includes(`${cat}:${id}`));
  const aMais = (junto?.pecas ?? []).filter((peca) => !temGuardada(peca));
  const levadas = [...new Set([...pecas, ...aMais])];
  // A plan has told what all of it costs: then the price is that of the next part.
  const tambem = junto?.para ? [] : levadas.filter((peca) => !pecas.includes(peca)).flatMap(aComprar);
  const tudo = tambem.reduce((soma, { preco }) => soma + preco, custo);
  // Names end in brackets too: the currency tells the price from them.
  // The turbo may lie in the garage already, and lack its intercooler.
  const onde = pecas.some((peca) => peca.startsWith(`${cat}:`)) ? cat : pecas[0].split(":")[0];
  const outras = tambem.map((p) => tr(p.nome));
  // The shop lists them all.
  const quais =
    outras.length > 1 ? frase("{0} e mais {1} peças", nomes, outras.length) : [nomes, ...outras].join(" + ");
  const txt = `Na Internet, em ${CAT_NOME[onde]}: ${quais} (R$ ${milhar(tudo)}).`;
  return {
    txt: guardadaEm ? frase("Para montar {0}, que está no estoque: {1}", nome(guardadaEm), minuscula(txt)) : txt,
    ...irLoja({ ...junto, cat: onde, pecas: levadas }),
  };
}
