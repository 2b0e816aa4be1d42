/*
 * Builds the workshop panel that lists the gearboxes for one car and can simulate them. Each
 * catalogue entry is first turned into a Linha by linhaDe, and the text and button functions then
 * read that record instead of working out its state again. Buttons either fit or release directly,
 * or hand over to confirmaCaixa, which asks first. The comparison below the list runs only on
 * demand and in slices, and fills its own result area without redrawing the panel.
 */
import { CAIXAS, caixaCambio, caixaFabrica, montagemCx, NIVEIS, PARTS, part } from "../../catalogue";
import { el, type Filho, fill } from "../../platform";
import { emFatias, ganchos, milhar, S, brl, fmt2 } from "../../core";
import { liberadaNv } from "../../save";
import { refresh } from "../../shell";
import { textoDaPassada } from "../../rules";
import { marchasDe, nmCaixa } from "../../sim";
import {
  type ContextoOficina,
  caixaDePainel,
  linhaDeAviso,
  paragrafo,
  type CaixaSimulada,
  comCaixa,
  melhorDasQueAguentam,
  simulaCaixasEmPartes,
  kitCaixa,
  kitPagoCx,
  motivoCaixa,
  NOME_TIPO_CX,
  nomeCaixaCurto,
  nomeCaixaNaFrase,
  nomeCarroCx,
  TXT_MONT,
  textoKitCx,
  iconeCaixa,
  instalarCaixa,
} from "../../powertrain";
import { FALTAS, resolverFalta } from "../garage/missing-items";
import { confirmaCaixa } from "./buy-gearbox";
import { maiuscula, tr } from "../../i18n";

type PecaCaixa = (typeof PARTS.caixa)[number];

/**
 * State of one row, worked out once per drawing. A change to the build, stock or level shows only
 * after a refresh has built new rows.
 */
interface Linha {
  ctx: ContextoOficina;
  peca: PecaCaixa;
  /** The gearbox that the row stands for: the factory one for "serie". */
  caixa: string;
  montada: boolean;
  /**
   * Why the gearbox doesn't fit this car; null when it does.
   */
  motivo: string | null;
  /**
   * The first matching unit in the stock; its condition is shown as a percentage.
   */
  noEstoque: { cond: number } | undefined;
  /**
   * Held back by the garage level. A fitted gearbox doesn't count as locked, whatever its level.
   */
  trancada: boolean;
}

const botao = (texto: string, faz: () => void, o: { pri?: boolean; parado?: boolean } = {}): HTMLElement =>
  el("button", { type: "button", class: o.pri ? "btn pri" : "btn", disabled: o.parado, onclick: faz }, texto);

function linhaDe(ctx: ContextoOficina, peca: PecaCaixa): Linha {
  const { id, b } = ctx;
  const atual = caixaCambio(b);
  const fabrica = caixaFabrica(id);
  // The build may name the original gearbox as "serie" or by its factory id, and both mark the
  // "serie" row. Other rows need their exact id.
  const nomeada = peca.id === "serie" ? atual === "serie" || atual === fabrica : atual === peca.id;
  // The build names a gearbox also while the car has none.
  const montada = nomeada && !b.falta?.includes("cambio");
  return {
    ctx,
    peca,
    caixa: peca.id === "serie" ? fabrica : peca.id,
    montada,
    motivo: motivoCaixa(id, peca.id),
    noEstoque: S.estoque.find((item) => item.cat === "caixa" && item.id === peca.id),
    trancada: !montada && !liberadaNv("caixa", peca),
  };
}

/**
 * When the original gearbox has a catalogue entry of its own, the "serie" row names it and borrows
 * its description.
 */
function descricao({ ctx, peca, caixa }: Linha): string | undefined {
  if (peca.id !== "serie" || caixa === "serie") return peca.ef;
  return `De fábrica, o ${nomeCarroCx(ctx.id)} vem com o ${nomeCaixaNaFrase(caixa)}. ${part("caixa", caixa)?.ef ?? ""}`;
}

function ficha(l: Linha): string {
  const { id, b, t } = l.ctx;
  const C = l.caixa === "serie" ? null : CAIXAS[l.caixa];
  // Gears and torque are taken from the build and tune as they would be with this row's gearbox,
  // not from the ones on the car now.
  const c = comCaixa(id, b, t, l.caixa);
  const partes = [
    NOME_TIPO_CX[C?.tipo ?? "manual"],
    `${marchasDe(id, c.b, c.t).length} marchas`,
    `aguenta ≈ ${milhar(nmCaixa(id, c.b))} Nm`,
  ];
  if (C?.kg) partes.push(`${C.kg > 0 ? "+" : "\u2212"}${Math.abs(C.kg)} kg`);
  if (l.noEstoque && !l.montada) partes.push(`no estoque (${Math.round(l.noEstoque.cond)}%)`);
  if (l.trancada) partes.push(`libera no nível de garagem “${NIVEIS[l.peca.nv]?.nome ?? l.peca.nv}”`);
  return partes.join(" · ");
}

/**
 * Says nothing about a kit where none is to be sold: the gearbox is fitted, doesn't fit, or is
 * plain "serie".
 */
function textoDoKit({ ctx, peca, caixa, montada, motivo }: Linha): string | null {
  if (montada || motivo || caixa === "serie") return null;
  if (kitPagoCx(ctx.b, peca.id)) return "Kit de adaptação já instalado neste carro.";
  const kit = kitCaixa(ctx.id, peca.id, ctx.b);
  return `Kit de adaptação ${brl(kit.preco)}: ${textoKitCx(kit)}.`;
}

/**
 * The order of the tests decides the button: fitted comes before refused, refused before locked,
 * so a gearbox that can't be used isn't offered for release.
 */
function acao({ ctx, peca, montada, motivo, noEstoque, trancada }: Linha): Filho {
  if (montada) return el("span", { class: "chip ok" }, "Instalado");
  if (motivo) return botao("Não serve", () => {}, { parado: true });
  if (trancada) {
    const { diamantesLiberar, liberarComDiamantes } = ganchos;
    // Without both hooks there is no button; the level needed still stands in the row's facts.
    if (!diamantesLiberar || !liberarComDiamantes) return null;
    return botao(`Liberar 💎 ${diamantesLiberar(peca)}`, () => liberarComDiamantes("caixa", peca));
  }
  // A car without a gearbox can't simply go back to the original: it has to be bought as a missing
  // item. This test must precede the next one, which would otherwise catch the same row.
  if (peca.id === "serie" && ctx.b.falta?.includes("cambio"))
    return botao(brl(FALTAS["cambio"].preco!), () => void (resolverFalta(ctx.id, "cambio") && refresh()), {
      pri: true,
    });
  if (peca.id === "serie") {
    return botao("Voltar ao original", () => {
      if (!instalarCaixa(ctx.id, "serie")) return;
      ganchos.somUi?.("ok");
      refresh();
    });
  }
  // A kit already paid counts as 0. With a gearbox of 3000 and a kit of 500, the button shows 3500
  // when nothing is in stock, "Instalar" with the kit's 500 when a unit is there, and plain
  // "Instalar" once the kit is paid too.
  const kit = kitPagoCx(ctx.b, peca.id) ? 0 : kitCaixa(ctx.id, peca.id, ctx.b).preco;
  const texto = noEstoque ? (kit > 0 ? `Instalar · kit ${brl(kit)}` : "Instalar") : brl(peca.preco + kit);
  return botao(texto, () => confirmaCaixa(ctx.id, peca.id), { pri: true });
}

const desenhaLinha = (l: Linha): HTMLElement =>
  el(
    "div",
    { class: l.montada ? "linha sel" : "linha", "data-peca": l.peca.id },
    el("div", { class: "linha-ic" }, el("img", { src: iconeCaixa(l.peca.id), alt: "" })),
    el(
      "div",
      { class: "linha-txt" },
      el("b", null, l.peca.nome),
      el("small", null, descricao(l)),
      el("small", null, el("b", null, ficha(l))),
      l.motivo && el("small", null, el("span", { class: "pe-txt" }, l.motivo)),
      el("small", null, textoDoKit(l)),
    ),
    acao(l),
  );

function nomeNaPrevisao(id: string): string {
  // Drops one bracketed addition at the end, with the space before it: "abc (x)" becomes "abc".
  // Brackets elsewhere stay.
  const nome = nomeCaixaCurto(id).replace(/ \([^)]*\)$/, "");
  return maiuscula(nome);
}

function previsao(linhas: readonly CaixaSimulada[], montada?: string): Filho {
  // The best row is recognised by identity below, so this has to be one of the objects in linhas,
  // not a copy.
  const melhor = melhorDasQueAguentam(linhas);
  return [
    paragrafo("Previsão no autódromo com o acerto de agora (cada câmbio acertado pelo mecânico)"),
    linhas.map((l) =>
      linhaDeAviso(
        nomeNaPrevisao(l.k),
        l === melhor ? "ok" : "",
        textoDaPassada(l),
        !l.broke && ` · troca ${fmt2(l.troca)} s`,
        l === melhor && " ← melhor",
        l.k === montada && ` ${tr("(instalado)")}`,
      ),
    ),
  ];
}

function comparacao({ id, b, t }: ContextoOficina, montada?: string): HTMLElement[] {
  // Without an engine there is nothing to simulate, so the button isn't offered at all.
  if (b.falta?.includes("motor"))
    return [paragrafo("O carro está sem motor: com um motor dá para simular os câmbios.")];
  const resultado = el("div", { class: "pilha", role: "status" });
  const simula = el("button", { type: "button", class: "btn" }, "Simular os câmbios que servem");
  simula.addEventListener("click", () => {
    // Blocks a second run while this one is still being worked through; the callback releases the
    // button again.
    simula.disabled = true;
    fill(resultado, paragrafo("Simulando…"));
    // The work is cut into slices so that the page can respond in between. isConnected turns false
    // once the result area has left the page, for example after a redraw.
    emFatias(
      simulaCaixasEmPartes(id, b, t),
      (linhas) => {
        simula.disabled = false;
        fill(resultado, previsao(linhas, montada));
      },
      { espera: () => resultado.isConnected },
    );
  });
  return [el("div", { class: "fila" }, simula), resultado];
}

/** Every gearbox of the catalogue, for this car: what it is, whether it fits, what it costs. */
export function listaCaixas(ctx: ContextoOficina): HTMLElement {
  const fabrica = caixaFabrica(ctx.id);
  // The factory gearbox is left out under its own id because the "serie" row stands for it;
  // otherwise it would be listed twice.
  const linhas = PARTS.caixa.filter((p) => p.id === "serie" || p.id !== fabrica).map((p) => linhaDe(ctx, p));
  return caixaDePainel(
    "Troca de câmbio",
    paragrafo(
      `O ${nomeCarroCx(ctx.id)} tem ${TXT_MONT[montagemCx(ctx.id)]}. Câmbio de outro carro ou de competição pede o kit de adaptação (capa seca, coxim, semi-eixos ou cardã), pago uma vez por carro. O que sai vai para o estoque.`,
    ),
    el("div", { class: "lista" }, linhas.map(desenhaLinha)),
    comparacao(ctx, linhas.find((l) => l.montada)?.peca.id),
  );
}
