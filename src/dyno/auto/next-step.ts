import { CAT_NOME, type Peca } from "../../catalogue";
import { type Build, deUmaVez, fmt1, ganchos, S, type Tune } from "../../core";
import { maiuscula } from "../../i18n";
import { pecaCurta } from "../../powertrain";
import { type CarroDaBancada, carCtx, chaveDoDia, faixaLam, simAula } from "../../save";
import { copia, engineSpec } from "../../sim";
import { GERA_MAPA } from "../tutor/diagnosis";
import {
  alemDaBomba,
  bombaParaMisturaEmPartes,
  bicoQueResolveEmPartes,
  bombaDaContaEmPartes,
  bombaQueResolveEmPartes,
} from "../tutor/fuel-hardware";
import {
  type BuscaGicleur,
  buscaGicleur,
  buscaGicleurEmPartes,
  buscaMapa,
  gicleurDe,
  temNoCaminho,
} from "../tutor/setup-searches";
import { comCura, curaDaMisturaEmPartes } from "../tutor/mixture-cure";
import { menosPressaoEmPartes, pecaQueAguentaEmPartes, peloModulo } from "../tutor/less-boost";
import { jaOuDepois, mostraResposta } from "../tutor/soon";
import { efeitoDaMudanca, soEsteAjuste } from "../reference/change-effect";
import { type LinhaRef, linhaDoPonto, refAcerto } from "../reference/reference-setup";
import { abreDaBancada, lugarDoAjuste } from "../reference/where-to-set";

/** The one change that helps most now, in plain words, and the way to it. */
export interface ProximoPasso {
  txt: string;
  /** What it brings, or what it protects the engine from. */
  efeito: readonly string[];
  /** The mixture has to become richer. */
  enriquece: boolean;
  /** What the button says when the way isn't the usual one. */
  botao?: string;
  vai(): void;
}

/** Main jets at hand: those of the bench too for a customer's car. */
const caixinha = ({ cliente }: CarroDaBancada): readonly number[] =>
  (cliente && ganchos.gicleursBancada?.(S.cliente)) || S.gic.p;

/** The best jet at hand: the very best one may still have to be bought. */
const gicleurCerto = (c: CarroDaBancada, busca: BuscaGicleur, melhor: number): number =>
  gicleurDe(busca, caixinha(c)) ?? melhor;

function* faltaEmPartes(c: CarroDaBancada): Generator<void, number | null> {
  const { injecao, diesel } = engineSpec(c.id, c.b);
  if (injecao || diesel || c.b.falta?.includes("motor")) return null;
  const busca = yield* buscaGicleurEmPartes(c.id, c.b, c.t);
  const { melhor, bons } = busca;
  if (melhor === null || [melhor, ...bons.map(({ g }) => g)].includes(c.t.gic)) return null;
  const certo = gicleurCerto(c, busca, melhor);
  return caixinha(c).includes(certo) ? null : certo;
}

/** The main jet that the car on the bench has to be bought; null when it needs none, or while that is worked out. */
export function gicleurQueFalta(): number | null {
  const c = carCtx();
  const chave = `gp|${chaveDoDia(c.id, c.b, c.t)}|${caixinha(c)}`;
  return jaOuDepois(chave, () => faltaEmPartes(c), mostraResposta) ?? null;
}

type Mudanca = Omit<ProximoPasso, "efeito" | "enriquece">;

/** From the box, or from the shop when it holds none that would do. */
function trocaGicleur(c: CarroDaBancada, l: LinhaRef, novo: number): Mudanca {
  const { gic } = c.t;
  const caixa = caixinha(c);
  const numeros = ganchos.zeDaNumero?.(c.cliente) ?? true;
  const qual = l.mais ? "maior" : "menor";
  if (numeros ? caixa.includes(novo) : temNoCaminho(gic, novo, caixa))
    return {
      txt: numeros
        ? `Troque o gicleur principal ${gic} pelo ${novo}.`
        : `Ponha um gicleur principal ${qual} e puxe de novo.`,
      vai: () => lugarDoAjuste(l.onde),
    };
  return {
    txt: numeros
      ? `Troque o gicleur principal ${gic} pelo ${novo}: ele se compra na Internet.`
      : `Falta um gicleur principal ${qual}: a sua caixinha não tem, compre um na Internet.`,
    botao: "Comprar gicleurs",
    vai: () => abreDaBancada("internet", { cat: "gp" }),
  };
}

function comNumeros(l: LinhaRef): string {
  return l.passos === null ? `Ponto inicial: de ${l.seu} para ${l.ref}.` : `${l.nome}: ${l.ref}.`;
}

function semNumeros(l: LinhaRef): string {
  if (l.k === "ponto") return `${l.mais ? "Adiante" : "Atrase"} o ponto aos poucos e puxe de novo.`;
  return l.mais
    ? "Enriqueça o mapa de injeção (um toque em TUDO +) e puxe de novo."
    : "Empobreça o mapa de injeção (um toque em TUDO −) e puxe de novo.";
}

const NAO_DA_CONTA = "O que está montado não dá conta, e nenhum acerto resolve.";

/** Another part in the place of the fitted one. */
function poe(cat: string, nova: Peca | null, porque = NAO_DA_CONTA): ProximoPasso | null {
  if (!nova) return null;
  const { id, nome } = nova;
  const botao = CAT_NOME[cat];
  return {
    txt: `${botao}: troque por ${nome}.`,
    efeito: [porque],
    enriquece: porque === NAO_DA_CONTA,
    botao,
    vai: () => abreDaBancada("oficina", { sel: cat, peca: id }),
  };
}

const trocaPeca = ({ id, b, t }: CarroDaBancada, cat: "bomba" | "bicos"): ProximoPasso | null =>
  poe(cat, deUmaVez<Peca | null>((cat === "bomba" ? bombaQueResolveEmPartes : bicoQueResolveEmPartes)(id, b, t)));

const SEM_PECA = "Protege o motor: não há peça que alimente mais do que isso.";

/** Where the largest part on sale gives too little, the engine gets less air. */
function baixaPressao(
  { id, b, t }: CarroDaBancada,
  aguenta: (menos: Tune) => boolean,
  porque = SEM_PECA,
): ProximoPasso | null {
  const menos = deUmaVez(menosPressaoEmPartes(id, b, t, aguenta));
  if (!menos) return null;
  const efeito = [porque];
  return peloModulo(engineSpec(id, b))
    ? {
        txt: `Baixe a pressão alvo para no máximo ${fmt1(Math.max(...menos.boostGear))} bar.`,
        ...{ efeito, enriquece: false, vai: () => lugarDoAjuste({ j: "modulo", pag: "boost" }) },
      }
    : {
        txt: `Baixe o parafuso da wastegate para ${menos.parafuso}.`,
        ...{ efeito, enriquece: false, vai: () => lugarDoAjuste({ j: "oficina", sel: "wg" }, "parafuso") },
      };
}

/** Pump or injectors that fall short come before any setting. */
function trocaPecaCurta(c: CarroDaBancada): ProximoPasso | null {
  const { id, b, t } = c;
  const cat = pecaCurta(simAula(id, b, t));
  // A pump that only a mixture too rich wears out is strong enough.
  if (!cat || (cat === "bomba" && deUmaVez(bombaDaContaEmPartes(id, b, t)))) return null;
  return trocaPeca(c, cat) ?? baixaPressao(c, (menos) => !pecaCurta(simAula(id, b, menos)));
}

/** A lean engine whose pump has no more to give gets a pump before it gets more advance. */
function trocaBombaNoFim(c: CarroDaBancada): ProximoPasso | null {
  const { E, lamPk } = simAula(c.id, c.b, c.t);
  const t = lamPk > faixaLam(E).hi && alemDaBomba(c.id, c.b, c.t);
  return t ? trocaPeca({ ...c, t }, "bomba") : null;
}

/** Lean as it is, and short of fuel as soon as it is richer: no jet and no map is right for such a pump. */
function semMistura(c: CarroDaBancada): ProximoPasso | null {
  const { id, b, t } = c;
  const { E, ln } = simAula(id, b, t);
  if (E.diesel || !ln.length) return null;
  const temAcerto = (x: Tune): boolean => (E.injecao ? buscaMapa : buscaGicleur)(id, b, x).melhor !== null;
  if (temAcerto(t)) return null;
  return poe("bomba", deUmaVez(bombaParaMisturaEmPartes(id, b, t))) ?? baixaPressao(c, temAcerto);
}

const SEM_DETONAR = "Protege o motor: assim ele não detona.";

/** With its best mixture it knocks at every timing: less boost, or a part that spares it. */
function semPonto(c: CarroDaBancada): ProximoPasso | null {
  const { id, b, t } = c;
  const tem = (k: LinhaRef["k"], nb: Build, nt: Tune): boolean => refAcerto(id, nb, nt).linhas.some((l) => l.k === k);
  if (!tem("mistura", b, t) || tem("ponto", b, t)) return null;
  const aguenta = (nb: Build, nt: Tune): boolean => tem("mistura", nb, nt) && tem("ponto", nb, nt);
  const monta = (cat: "wg" | "ecu"): ProximoPasso | null =>
    poe(cat, deUmaVez(pecaQueAguentaEmPartes(id, b, t, cat, aguenta)), SEM_DETONAR);
  return baixaPressao(c, (nt) => aguenta(b, nt), SEM_DETONAR) ?? monta("wg") ?? monta("ecu");
}

/**
 * The mixture stays as it is: a good jet, if not the best, or one press from the best map and in the green already. That
 * press would ask for another timing, and the timing for the press back.
 */
export function misturaFica({ id, b, t }: CarroDaBancada, { ok, passos }: LinhaRef): boolean {
  if (ok) return true;
  if (passos === null || Math.abs(passos) > 1) return false;
  const { E, lamPk, limpo } = simAula(id, b, t);
  const { lo, hi } = faixaLam(E);
  return limpo && lamPk >= lo && lamPk <= hi;
}

/** No press that moves all cells of the map brings the mixture into place, and a new map does. */
function mapaNovo(c: CarroDaBancada): ProximoPasso | null {
  const { id, b, t } = c;
  const { E, ln, lamPk } = simAula(id, b, t);
  const cura = E.diesel ? null : deUmaVez(curaDaMisturaEmPartes(id, b, t));
  if (cura?.k !== "base") return null;
  return {
    txt: `${maiuscula(GERA_MAPA)}.`,
    efeito: efeitoDaMudanca(c, comCura(id, b, t, cura)),
    enriquece: ln.length > 0 || lamPk > faixaLam(E).hi,
    vai: () => lugarDoAjuste({ j: "modulo", pag: "assist" }),
  };
}

/** What falls short first, then mixture, then timing; null when all is right. */
export function proximoPasso(c: CarroDaBancada): ProximoPasso | null {
  const curta = mapaNovo(c) ?? trocaPecaCurta(c) ?? semMistura(c) ?? semPonto(c);
  if (curta) return curta;
  const { linhas, motor } = refAcerto(c.id, c.b, c.t);
  if (!motor) return null;
  const mistura = linhas.find(({ k }) => k === "mistura");
  const fica = !!mistura && misturaFica(c, mistura);
  // The timing is then that of the mixture as it is.
  const tR = fica ? copia(c.t) : motor.tR;
  const l = fica ? linhaDoPonto(c.id, c.b, tR) : (mistura ?? linhas.find(({ k }) => k === "ponto"));
  if (!l || l.ok) return null;
  const bomba = l.mais && trocaBombaNoFim(c);
  if (bomba) return bomba;
  const enriquece = l.k === "mistura" && l.mais;
  if (l.k === "mistura" && l.passos === null) {
    const novo = gicleurCerto(c, buscaGicleur(c.id, c.b, c.t), Number(l.ref));
    return { ...trocaGicleur(c, l, novo), efeito: efeitoDaMudanca(c, { ...c.t, gic: novo }), enriquece };
  }
  const numeros = ganchos.zeDaNumero?.(c.cliente) ?? true;
  return {
    txt: numeros ? comNumeros(l) : semNumeros(l),
    efeito: efeitoDaMudanca(c, soEsteAjuste(c.t, l, tR)),
    enriquece,
    vai: () => lugarDoAjuste(l.onde),
  };
}
