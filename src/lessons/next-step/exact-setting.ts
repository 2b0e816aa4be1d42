import { type Build, S, type Tune } from "../../core";
import { brl } from "../../shell";
import { noCarrinho, precoItem } from "../../workshop";
import { bombaParaMisturaEmPartes } from "../bench/mixture-and-timing";
import { type Diagnostico, ondeDaMistura } from "../tutor/diagnosis";
import { toquesTxt } from "../tutor/display-texts";
import { bicoQueResolveEmPartes, bombaDaContaEmPartes, bombaQueResolveEmPartes } from "../tutor/fuel-hardware";
import {
  buscaGicleurEmPartes,
  buscaIgnEmPartes,
  buscaMapaEmPartes,
  buscaPontoCarbEmPartes,
} from "../tutor/setup-searches";
import { passoDinheiro } from "./money-step";
import { irDormir, passoPeca, pedidoCom } from "./part-step";
import { type Entrada, irLoja, irMexer } from "./ways";

const DA_MISTURA = ["pobre", "rica", "pobreLeve"];
const DO_PONTO = ["detona", "atrasado", "adiantado"];

/** The right jet when the player has it; else the best of those in the box, else the way to the shop. */
function* gicleur(id: string, b: Build, t: Tune): Generator<void, Entrada | null> {
  const { bons, melhor, F } = yield* buscaGicleurEmPartes(id, b, t);
  if (melhor === null) return null;
  const longe = ({ lam }: { lam: number }): number => Math.abs(lam - F.ideal);
  const meu = bons.filter(({ g }) => S.gic.p.includes(g)).sort((x, y) => longe(x) - longe(y))[0];
  const novo = S.gic.p.includes(melhor) ? melhor : meu?.g;
  if (novo) return { txt: `Troque o gicleur principal ${t.gic} pelo ${novo} no Cofre, em Alimentação.` };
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
  const janela = j.lo === j.hi ? `${j.lo}°` : `${j.lo}° a ${j.hi}°`;
  return { txt: `Ponto inicial: de ${t.ponto}° para ${janela}, no Cofre, em Ignição.` };
}

/** What exactly to set for the first problem of the player's car, in numbers; null when words must do. */
export function* ajusteExatoEmPartes(
  id: string,
  b: Build,
  t: Tune,
  { s: { E }, problemas: [p] }: Diagnostico,
): Generator<void, Entrada | null> {
  if (E.diesel) return null;
  const com = (a: Entrada | null, onde = p.onde): Entrada | null => a && { ...irMexer(onde), ...a };
  const soRica = p.k === "bomba" && (yield* bombaDaContaEmPartes(id, b, t));
  if (soRica || DA_MISTURA.includes(p.k))
    return com((yield* mistura(id, b, t, E.injecao)) ?? (yield* bombaAntes(id, b, t)), ondeDaMistura({ E }));
  if (DO_PONTO.includes(p.k)) return com(yield* ponto(id, b, t, E.ecu !== "none"));
  if (p.k !== "bomba" && p.k !== "bicos") return null;
  const nova = yield* p.k === "bomba" ? bombaQueResolveEmPartes(id, b, t) : bicoQueResolveEmPartes(id, b, t);
  return nova && passoPeca({ tipo: "peca", cat: p.k, ids: [nova.id] });
}
