import { alimInj, ehAwd, ehTubular, instalado, part, turboNoBuild } from "../../catalogue";
import { type Build, ganchos, milhar, S, type Tune } from "../../core";
import {
  buildOf,
  type ItemEstoque,
  paraOEstoque,
  pneuNovo,
  rodasTidas,
  SERIE,
  salvar,
  setCond,
  tuneOf,
} from "../../save";
import { ecuAceita3Step, reservServe } from "../../sim";
import { toast } from "../../shell";
import { rodasProMod } from "../panels/pro-mod";
import { type AlvoPneu, instalarPneuEixo, tiraPneuEixoL } from "../panels/tyres-per-axle";
import { type Acerto, aplicaPeca, type OpcoesAplica } from "./apply-part";
import { trocaColetorEscEstoque } from "./exhaust-header";
import { bloqueioInstalar } from "./fitting-order";
import { pecasDe } from "./fit-question";
import { marcaPago } from "./paid-values";

export interface OpcoesInstala {
  quieto?: boolean;
  /** Only a stock unit of exactly this condition. */
  cond?: number;
  /** The part is a step of a plan, which tells the player what else was changed. */
  plano?: boolean;
  /** Axle of a tyre, with four-wheel drive. */
  eixo?: AlvoPneu;
}

/** The unit that cost most leaves the stock; null when there is none. A factory part is always at hand. */
function pegaDoEstoque(cat: string, id: string, cond?: number): Pick<ItemEstoque, "cond" | "pago"> | null {
  if (SERIE(cat, id)) return { cond: 100 };
  let melhor = -1;
  S.estoque.forEach((item, i) => {
    if (item.cat !== cat || item.id !== id || (cond !== undefined && item.cond !== cond)) return;
    if (melhor < 0 || (item.pago ?? 0) > (S.estoque[melhor].pago ?? 0)) melhor = i;
  });
  return melhor < 0 ? null : S.estoque.splice(melhor, 1)[0];
}

/** Bodywork is never undone, and what is used up leaves nothing. */
function guardaAVelha(car: string, cat: string, id: string | undefined): void {
  const velha = part(cat, id);
  if (velha && !velha.servico && !velha.consumivel) paraOEstoque(car, cat, velha.id);
}

/** Parts that the new one drives out go to the stock, before it is written into the build. */
function tiraOQueNaoFica(car: string, b: Build, t: Tune, cat: string, id: string, o: OpcoesInstala): void {
  const guarda = (outra: string, aviso?: (nome: string) => string, sempre = false): void => {
    const peca = part(outra, pecasDe(b)[outra]);
    if (!peca?.preco) return;
    paraOEstoque(car, outra, peca.id);
    setCond(car, outra, 100);
    if (aviso && !o.quieto && (sempre || !o.plano)) toast(aviso(peca.nome));
  };

  if (cat === "chassi" && (id === "tubular" || id === "promod") && !ehTubular(b)) guarda("gaiola");
  if (cat === "chassi" && id === "promod") guarda("fibra");
  if (cat === "alim" && !alimInj(id))
    guarda("bicos", (nome) => `${nome} foram para o estoque: carburado não usa bico.`, true);
  if (cat === "turbo" && !turboNoBuild({ ...b, turbo: id }))
    guarda("wgSaida", (nome) => `${nome} foi para o estoque: sem turbina não tem wastegate.`);
  if (cat === "turbo" && id === "none")
    guarda("ic", (nome) => `${nome} foi para o estoque: sem turbo nem compressor não tem o que resfriar.`);
  if (cat === "nitro" && id === "nao")
    guarda("aqNitro", (nome) => `${nome} foi para o estoque: é da garrafa de nitro.`);
  if (cat === "bomba" && !reservServe(b.reserv, { ...b, bomba: id }))
    guarda("reserv", (nome) => `${nome} foi para o estoque: não serve com esta bomba.`);
  if (cat === "ecu" && !ecuAceita3Step(id))
    guarda("step3", (nome) => `${nome} foi para o estoque: com módulo ele não serve.`);
  if (cat === "tracao" && id !== "awd") tiraPneuEixoL(car, b, t);
}

const ehRelogio = (cat: string): boolean => /^rel[A-Z]/.test(cat);

function recado(cat: string, id: string, velha: string | undefined, t: Tune, acerto: Acerto): string {
  const peca = part(cat, id);
  const nome = peca?.nome ?? id;
  const posta = peca ? instalado(peca) : "instalado";
  if (acerto === "base") {
    return cat === "ecu"
      ? "Módulo instalado com mapa base. Dá para refinar no Módulo."
      : `${nome} ${posta}: o módulo gerou um mapa base.`;
  }
  if (acerto === "mapa") return `${nome} ${posta}. O módulo recalculou o mapa e manteve o seu ajuste fino.`;
  if (acerto === "carb") return `${nome} ${posta}. Gicleur ${t.gic} e ponto ${t.ponto}° acertados para a peça nova.`;
  if (ehRelogio(cat) && SERIE(cat, id)) {
    const antigo = part(cat, velha);
    return antigo?.preco ? `${antigo.nome} saiu do painel e foi para o estoque.` : "Relógio retirado.";
  }
  return `${nome} ${posta}`;
}

function contaRegulagens({ largadaNova, preStage }: OpcoesAplica, t: Tune): void {
  if (largadaNova) {
    toast(
      `Rotação de largada ajustada para ${milhar(largadaNova)} rpm: sem 2-step, o turbo precisa de giro para encher.`,
      "ok",
    );
  }
  if (preStage) {
    toast(
      `3-step regulado: PRE-STAGE em ${milhar(preStage)} rpm e BURN-OUT em ${milhar(t.burn3 ?? 0)} rpm. Dá para mudar no Cofre, em Ignição.`,
      "ok",
    );
  }
}

/** Fits one part of the stock to one of the player's cars. False when it was refused, and nothing changed. */
export function instalarPeca(car: string, cat: string, id: string, o: OpcoesInstala = {}): boolean {
  const b = buildOf(car);
  const t = tuneOf(car);
  const era4x4 = ehAwd(b);
  if (cat === "pneu" && era4x4) return instalarPneuEixo(car, id, o);

  const recusa = bloqueioInstalar(car, cat, part(cat, id) ?? { id }, b, { comIc: o.plano });
  if (recusa) {
    toast(recusa, "pe");
    return false;
  }
  const unidade = part(cat, id) ? pegaDoEstoque(cat, id, o.cond) : null;
  if (!unidade) {
    toast("Essa peça não está no estoque", "pe");
    return false;
  }

  const velha = pecasDe(b)[cat];
  guardaAVelha(car, cat, velha);
  tiraOQueNaoFica(car, b, t, cat, id, o);
  const feito: OpcoesAplica = {};
  const acerto = aplicaPeca(car, b, t, cat, id, feito);
  setCond(car, cat, unidade.cond);
  marcaPago(car, cat, id, unidade.pago ?? 0);
  trocaColetorEscEstoque(car, feito.coletorEscTroca, o.quieto || o.plano);
  if (b.falta?.includes(cat)) b.falta = b.falta.filter((item) => item !== cat);

  if (cat === "pneu") {
    S.temp[car] = 0;
    pneuNovo(car, "T");
  }
  // The axle that the kit binds or sets free gets other tyres.
  if (ehAwd(b) !== era4x4) pneuNovo(car, "L");
  if (cat === "chassi" && id === "promod") rodasProMod(car, b);
  ganchos.conquistaEvento?.("peca", { cat, id });
  if (!o.quieto) {
    toast(recado(cat, id, velha, t, acerto));
    contaRegulagens(feito, t);
  }
  salvar();
  ganchos.progresso?.("estado", {});
  return true;
}

/** Fits an owned wheel design to the driven axle ("T"), the other one ("L") or both; any number of cars may wear it. */
export function colocarRoda(car: string, roda: string, eixo: AlvoPneu = "ambos"): boolean {
  if (!rodasTidas().includes(roda)) {
    toast("Você ainda não tem essa roda", "pe");
    return false;
  }
  const b = buildOf(car);
  if (eixo === "T") {
    b.rodaL ??= b.roda;
    b.roda = roda;
  } else if (eixo === "L") b.rodaL = roda;
  else b.roda = b.rodaL = roda;
  if (b.rodaL === b.roda) delete b.rodaL;
  if (b.falta?.includes("roda")) b.falta = b.falta.filter((item) => item !== "roda");
  ganchos.conquistaEvento?.("peca", { cat: "roda", id: roda });
  salvar();
  return true;
}
