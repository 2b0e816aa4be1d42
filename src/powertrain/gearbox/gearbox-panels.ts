/*
 * Builds the workshop panels about the gearbox, choosing them by the parts category that is open.
 * The gearbox category gets the full report: one simulation of the car feeds the texts on gears
 * and shift time and also the converter panel, while the torque margin and the service offer read
 * the condition directly. The clutch and gear set categories only get notes or ratios that the
 * fitted gearbox changes. Servicing pays, restores the condition, saves and redraws, in that
 * order.
 */
import { CAIXAS, CARS, caixaCambio, caixaConv, caixaOriginal, nivelDoModulo } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { ganchos, milhar, S, brl, fmt2 } from "../../core";
import { type CarroDaBancada, condDe, pagar, salvar, setCond, climaDinamometro } from "../../save";
import { refresh, toast, uVel } from "../../shell";
import { carSim, marchasDe, nmCaixa, type Sim } from "../../sim";
import { caixaDePainel, linhaDeAviso, paragrafo, subtitulo } from "../panel-rows";
import { caixaConversor } from "./converter-panel";
import { steppersRelCx, textoMarchas, velMarchasCx } from "./gear-ratios";
import { capacidadeCx, picoDeTorque } from "./gearbox-capacity";
import { NOME_TIPO_CX, nomeCaixaNaFrase } from "./gearbox-fit";
import { custoConsertoCaixa } from "./gearbox-repair";
import { frase, maiuscula } from "../../i18n";

/** Condition from which a gearbox needs no service, %. */
const REVISA = 85;
/** Share of the repair price that the service costs. */
const REVISAO = 0.4;
/** Share of its capacity from which a gearbox is close to its limit. */
const PERTO = 0.88;

const semEmbreagem = (): HTMLElement =>
  caixaDePainel(
    "",
    paragrafo(
      "Com o câmbio automático não tem embreagem: quem liga o motor às rodas é o conversor de torque. A embreagem instalada fica parada (não patina nem gasta).",
    ),
  );

/**
 * The factory box adds nothing here. Any other box that isn't manual brings its own ratios, so the
 * player is told that the gear sets listed above have no effect on it.
 */
function relacoes(ctx: CarroDaBancada): HTMLElement[] {
  const k = caixaCambio(ctx.b);
  if (k === "serie") return [];
  const C = CAIXAS[k];
  if (C.tipo !== "manual") {
    const onde = C.ajustavel ? ", ajustáveis em Câmbio" : "";
    return [
      caixaDePainel(
        "",
        paragrafo(`O ${nomeCaixaNaFrase(k)} tem as relações dele${onde}: as de cima não mudam nada nele.`),
      ),
    ];
  }
  // A manual box shows steppers only with the "competicao" gear set; with another set its ratios
  // are shown as text.
  return [
    caixaDePainel(
      `Relações do ${nomeCaixaNaFrase(k)}`,
      ctx.b.cambio === "competicao" ? steppersRelCx(ctx, k) : paragrafo(textoMarchas(marchasDe(ctx.id, ctx.b, ctx.t))),
    ),
  ];
}

/**
 * The speeds come from the same s.gears as the ratios, so index i means the same gear in both. A
 * final drive of 0 or none in the tune falls back to the car's own.
 */
function textoDasMarchas({ id, b, t }: CarroDaBancada, s: Sim): string {
  const k = caixaCambio(b);
  const tipo = NOME_TIPO_CX[k === "serie" ? "manual" : CAIXAS[k].tipo];
  const velocidades = velMarchasCx(id, b, t, s.gears);
  const marchas = s.gears.map((r, i) => `${i + 1}ª ${fmt2(r)} (até ≈ ${velocidades[i]} ${uVel()})`).join(" · ");
  const coroa = fmt2(t.final || CARS[id].final);
  return frase("{0}, {1} marchas: {2}. Coroa {3}.", maiuscula(tipo), s.gears.length, marchas, coroa);
}

/**
 * The order of the cases matters: a converter is settled first, then the full cut, which needs
 * both a quick-shifting box and module level 3. The cases after that name the half that is
 * lacking, and the last one is a box with neither.
 */
function textoDaTroca({ b }: CarroDaBancada, s: Sim): string {
  const m3 = nivelDoModulo(b.ecu) === 3;
  const como = s.cx.conv
    ? ", com o motor puxando (o automático não corta o motor)."
    : s.cx.rapido && m3
      ? ", sem tirar o pé: o Módulo 3 faz o corte na troca (de pé cravado, sem embreagem e com o giro em cima)."
      : s.cx.tipo === "dog"
        ? ", sem tirar o pé. O corte na troca precisa do Módulo 3."
        : m3
          ? ", sem tirar o pé. O corte na troca precisa de câmbio de engate rápido."
          : ": tire o pé na troca.";
  return `Troca em ≈ ${fmt2(s.tTroca)} s${como}`;
}

/**
 * Grades peak torque against the capacity at today's condition, not that of a new box. With 500 Nm
 * new and a condition of 50%, today's capacity is 500 × 0.8 = 400: a peak of 350 is "ok", 360 is
 * "al" because it passes 0.88 × 400 = 352, and 401 is "pe". Without an engine the peak is 0, which
 * gives "ok", and the sentence about the engine is left out.
 */
function folgaDeTorque({ id, b, t }: CarroDaBancada): HTMLElement {
  const hoje = capacidadeCx(id, b);
  const novo = nmCaixa(id, b);
  const pico = picoDeTorque(id, b, t);
  const nivel = pico > hoje ? "pe" : pico > PERTO * hoje ? "al" : "ok";
  const diz = {
    pe: "Passa do que a caixa aguenta: cada passada castiga as engrenagens e, passando muito, quebra.",
    al: "Perto do limite: mais pressão e a caixa começa a sofrer.",
    ok: "Folga boa.",
  };
  return linhaDeAviso(
    `Aguenta ≈ ${milhar(hoje)} Nm`,
    nivel,
    !b.falta?.includes("motor") && `O motor faz ${pico} Nm no pico. `,
    hoje < novo &&
      `Novo aguentaria ≈ ${milhar(novo)} Nm: a condição (${Math.round(condDe(id, "caixa"))}%) tira um pouco. `,
    diz[nivel],
  );
}

/** What renewing a worn gearbox that still runs costs. */
export const custoRevisaoCaixa = (...carro: Parameters<typeof custoConsertoCaixa>): number =>
  Math.round((REVISAO * custoConsertoCaixa(...carro)) / 50) * 50;

/**
 * Offers the service only below 85% and never for a broken box, which has to go through the repair
 * and its higher price. The price is rounded to steps of 50: a repair of 900 gives 360, which
 * becomes 350.
 */
function revisao({ id, b }: CarroDaBancada): Filho {
  const cond = condDe(id, "caixa");
  if (cond >= REVISA || S.cxQuebrado?.[id]) return null;
  const preco = custoRevisaoCaixa(id, b);
  // Payment comes first, and a refusal leaves the condition untouched. The redraw then removes
  // this row, since 100 is above the threshold.
  const revisa = (): void => {
    if (!pagar(preco)) return;
    setCond(id, "caixa", 100);
    salvar();
    ganchos.somUi?.("ok");
    toast("Câmbio revisado", "ok");
    refresh();
  };
  return el(
    "div",
    { class: "fila" },
    el("span", null, `Condição ${Math.round(cond)}%.`),
    el(
      "button",
      { type: "button", class: "btn", disabled: S.money < preco, onclick: revisa },
      `Revisar o câmbio · ${brl(preco)}`,
    ),
  );
}

/**
 * The table holds a difference from the factory box, so the sign picks "mais" or "menos" and a
 * difference of 0 gives no line.
 */
function pesoDaCaixa(k: string): Filho {
  const kg = k === "serie" ? 0 : CAIXAS[k].kg;
  return kg !== 0 && paragrafo(`Pesa ≈ ${Math.abs(kg)} kg a ${kg > 0 ? "mais" : "menos"} que o câmbio de série.`);
}

function comoEsta(ctx: CarroDaBancada): HTMLElement {
  const { id, b, t } = ctx;
  // A car without a gearbox stops here, before anything is simulated or priced for it.
  if (b.falta?.includes("cambio")) return caixaDePainel("Como está o câmbio", paragrafo("O carro está sem câmbio."));
  const k = caixaCambio(b);
  // The simulation gets the gearbox's present condition and the dyno's climate, and its result is
  // shared by the texts and the converter panel below.
  const s = carSim(id, b, t, { condCx: condDe(id, "caixa"), clima: climaDinamometro() });
  return caixaDePainel(
    "Como está o câmbio",
    paragrafo(textoDasMarchas(ctx, s)),
    paragrafo(textoDaTroca(ctx, s)),
    folgaDeTorque(ctx),
    !caixaOriginal(id, b) && pesoDaCaixa(k),
    revisao(ctx),
    k !== "serie" && CAIXAS[k].ajustavel && [subtitulo("Relações de marcha"), steppersRelCx(ctx, k)],
    caixaConversor(ctx, s),
  );
}

/** What the workshop shows of the gearbox beside the clutch, the gear set and the gearbox itself. */
export function caixasCambio(ctx: CarroDaBancada, cat: string): HTMLElement[] {
  // A client's car gets none of these panels, whatever the category.
  if (ctx.cliente) return [];
  if (cat === "emb") return caixaConv(ctx.b) ? [semEmbreagem()] : [];
  if (cat === "cambio") return relacoes(ctx);
  return cat === "caixa" ? [comoEsta(ctx)] : [];
}
