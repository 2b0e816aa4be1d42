import { part } from "../../catalogue";
import { type Build, emFatias, ganchos, milhar, S, type Tune, brl, fmt1, fmt2 } from "../../core";
import { tr } from "../../i18n";
import { el, fill } from "../../platform";
import { soCorre402 } from "../../rules";
import { climaDinamometro, salvar, simAula } from "../../save";
import { refresh, segmentado, toast } from "../../shell";
import {
  autoRunEmPartes,
  combNitrometano,
  type DynoPoint,
  dynoSweep,
  type E,
  engineSpec,
  FUEL,
  LEN402,
  NM,
  type OpcoesCorridaAuto,
  precoLitroNm,
  safeTune,
} from "../../sim";
import type { ContextoOficina } from "../workshop-context";
import { caixaDePainel, type Linha, linhaDeAviso, paragrafo } from "../panel-rows";
import { caixaNitrometanoExplica } from "./explanations";
import { picoDe } from "./simulated-gain";

/** Litres of a run with its burnout and the wait on the line, for each litre of the run itself. */
export const NITRO_BURN_L = 1.4;

/** Share of nitromethane in the tank, %. */
export const pctNoTanque = (b: Build): number => Math.round(b.nmPct || NM.pctPad);

/** Share that the fuel setup was made for, %. Older setups only have it in what their maps were made for. */
export const pctDoAcerto = (b: Build, t: Tune): number =>
  t.nmPct ?? (Number(/nitrometano(\d+)/.exec(t.sig ?? "")?.[1]) || pctNoTanque(b));

/** Carries the player's setup over to the blend that is in the tank. */
export function acertaNitrometano(car: string, b: Build, t: Tune): void {
  const antes = { ...b, nmPct: pctDoAcerto(b, t) };
  const refez = ganchos.recalibra?.(car, antes, b, t, {});
  const pct = pctNoTanque(b);
  t.nmPct = pct;
  salvar();
  ganchos.somUi?.("ok");
  toast(
    refez === "mapa"
      ? `Mapa refeito para ${pct}% de nitrometano.`
      : `Gicleur ${t.gic} e ponto ${t.ponto}° para ${pct}% de nitrometano.`,
    "ok",
  );
}

/** Lambda against what the blend asks for: above it the pistons melt, below it liquid stays in the cylinder. */
const POBRE = 0.96;
const RICA = 0.7;
const DETONA = 0.3;
const NO_LIMITE = 0.9;

/** What is wrong with the setup for the blend in the tank. */
export function problemasDoNitrometano(b: Build, t: Tune, e: E, pontos: readonly DynoPoint[]): Linha[] {
  const linhas: Linha[] = [];
  const ruim = (rotulo: string, texto: string, nivel: "pe" | "al" = "pe"): void =>
    void linhas.push([rotulo, nivel, texto]);
  const relativa = picoDe(pontos).lam / e.fuel.k;
  const detona = Math.max(0, ...pontos.map((p) => p.knock));
  const duty = Math.max(0, ...pontos.map((p) => p.duty));
  if (pontos.some((p) => p.bomba)) {
    const bomba = tr(part("bomba", b.bomba)?.nome ?? "bomba").toLowerCase();
    ruim("Bomba", `A ${bomba} não dá conta de ${e.fuel.pct}% de nitrometano: troque por uma maior.`);
  }
  if (e.injecao && duty > NO_LIMITE) {
    ruim("Bicos", `Bicos no limite (duty ${Math.round(100 * duty)}%): pobre em alta. Bicos maiores.`);
  }
  if (relativa > POBRE) {
    ruim("Mistura", "Pobre: o pistão derrete. Acerte a mistura (ou bomba e bicos maiores).");
  } else if (relativa < RICA) ruim("Mistura", "Rica demais: sobra líquido no cilindro (calço hidráulico).");
  if (detona > DETONA) {
    const remedio = e.ecu === "none" ? "tire ponto inicial" : "refaça o mapa de ignição";
    ruim("Ponto", `Detona (${fmt1(detona)}° além do limite): ${remedio}.`);
  }
  if (!e.injecao && !S.gic.p.includes(t.gic)) ruim("Gicleur", `Você não tem o gicleur ${t.gic} na caixinha.`, "al");
  return linhas;
}

/** What a run burns today over the length that the car races, l; one that breaks on the way is set up first. In parts. */
export function* litrosDaPassada(car: string, b: Build, t: Tune): Generator<void, number> {
  const clima = climaDinamometro();
  const opts: OpcoesCorridaAuto = {
    ...{ local: "pista", burn: true, feather: true },
    piloto: "assistido",
    ...(soCorre402(car, b, t) && { dist: LEN402 }),
    ...(clima && { dens: clima.dens, clima, preparo: clima.preparo }),
  };
  const { s } = yield* autoRunEmPartes(car, b, structuredClone(t), opts);
  const inteira = s.broke ? (yield* autoRunEmPartes(car, b, safeTune(car, b, structuredClone(t)), opts)).s : s;
  return inteira.litros * NITRO_BURN_L;
}

/** What the blend does with this setup, and what a run costs; with pauses. */
export function* efeitoNitrometano(car: string, b: Build, t: Tune, e: E): Generator<void, HTMLElement[]> {
  const pontos = dynoSweep(car, b, t);
  const pico = picoDe(pontos);
  const ruins = problemasDoNitrometano(b, t, e, simAula(car, b, t).pts).map((l) => linhaDeAviso(...l));
  yield;
  const litros = yield* litrosDaPassada(car, b, t);
  const fracao = e.fuel.nm ?? 0;
  return [
    linhaDeAviso(
      "Dinamômetro",
      "tb",
      `${Math.round(pico.cv)} cv a ${milhar(pico.rpm)} rpm, lambda ${fmt2(pico.lam)} (pede ${fmt2(e.fuel.lamReq ?? 0.88)}).`,
    ),
    ...(ruins.length ? ruins : [linhaDeAviso("Acerto", "ok", "Mistura, bomba e ponto no lugar.")]),
    linhaDeAviso(
      "Custo",
      "al",
      soCorre402(car, b, t)
        ? `≈ ${fmt1(litros)} L por passada de 402 m com burnout: ≈ ${brl(litros * precoLitroNm(fracao))}. Gasta vela e junta ≈ ${Math.round(1 + 4 * fracao)}× mais rápido.`
        : `≈ ${fmt1(litros)} L por passada com burnout: ≈ ${brl(litros * precoLitroNm(fracao))}. Gasta vela e junta ≈ ${Math.round(1 + 4 * fracao)}× mais rápido.`,
    ),
  ];
}

function avisoDoAcerto({ id, b, t }: ContextoOficina, pct: number, feito: number): HTMLElement {
  const oQue = pct > feito ? "a mistura fica pobre: derrete pistão" : "a mistura fica rica demais: calço hidráulico";
  return linhaDeAviso(
    "Acerto",
    "pe",
    `O acerto está feito para ${feito}%. Com ${pct}% ${oQue} logo na primeira passada. `,
    el(
      "button",
      {
        type: "button",
        class: "btn pri",
        onclick: () => {
          acertaNitrometano(id, b, t);
          refresh();
        },
      },
      `Acertar a mistura para ${pct}%`,
    ),
  );
}

/** The blend in the tank: its choice, what it asks for and what it does. */
export function caixaNitrometano(ctx: ContextoOficina): HTMLElement[] {
  const { id, b, t } = ctx;
  const pct = pctNoTanque(b);
  const feito = pctDoAcerto(b, t);
  const F = combNitrometano(pct);
  const fracao = F.nm ?? 0;
  const efeito = el("div", { class: "pilha", role: "status" }, paragrafo("Simulando…"));
  setTimeout(() => {
    if (!efeito.isConnected) return;
    emFatias(efeitoNitrometano(id, b, t, engineSpec(id, b)), (linhas) => void fill(efeito, linhas), {
      espera: () => efeito.isConnected,
    });
  });
  return [
    caixaDePainel(
      "Mistura no tanque",
      paragrafo("Porcentagem de nitrometano no metanol. Trocar a % muda tudo: refaça o acerto antes de correr."),
      segmentado(
        NM.pcts.map((p) => [p, `${p}%`] as const),
        pct,
        (p) => {
          b.nmPct = p;
          salvar();
          refresh();
        },
      ),
      feito !== pct && avisoDoAcerto(ctx, pct, feito),
      linhaDeAviso(
        `${pct}%`,
        "tb",
        `Lambda pedida ≈ ${fmt2(F.lamReq ?? 0.88)} · ponto ≈ ${Math.round(NM.mbt * fracao)}° menor · ${fmt1(F.mult / FUEL.metanol.mult)}× o combustível do metanol · R$ ${precoLitroNm(fracao)} o litro.`,
      ),
      efeito,
    ),
    caixaNitrometanoExplica(),
  ];
}
