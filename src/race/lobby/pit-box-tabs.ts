import { regulagem3Step, poliaSuperBox, boxPneuEixoL, prefixoEixoT } from "../../workshop";
import { avisoDiesel, controlesDiesel } from "../../powertrain";
import { condDe, salvar, calibrarPneu } from "../../save";
import { alimInj, CAIXAS, caixaCambio, caixaConv, medDe, part } from "../../catalogue";
import { type Build, ganchos, milhar, type Tune, S, fmt1, fmt2, contado } from "../../core";
import { el, type Filho, fill } from "../../platform";
import { refresh, segmentado, type stepper } from "../../shell";
import {
  BURN_MOD_MIN,
  compostoDe,
  type E,
  ESCALA,
  type Escala,
  escala2Step,
  escalaBurnMod,
  escalaLargada,
  escalaParafuso,
  escalaShift,
  type Limitador,
  passoCorte,
  tem2Step,
  temEscolhaCorte,
} from "../../sim";
import type { AbaBox } from "../types";
import { tr } from "../../i18n";

/** The car in the box, and how a setting is made there: a stepper that saves and renews the prediction. */
export interface AcertoNoBox {
  car: string;
  b: Build;
  t: Tune;
  E: E;
  passo: typeof stepper;
  /** Saves a change made otherwise. */
  mudou(): void;
}

const ehInjetado = ({ b }: AcertoNoBox): boolean => alimInj(b.alim) || (!!b.ecu && b.ecu !== "none");

/** The fuel tab is the engine-module editor, which tells its own effects. */
export const temEditorDeModulo = (a: AcertoNoBox): boolean => !a.E.diesel && ehInjetado(a);

/** Tabs with something to set for this car: the module has its own once the editor is there. */
export const abasDoBox = (a: AcertoNoBox): AbaBox[] =>
  temEditorDeModulo(a) && !ganchos.renderModulo ? ["pneu", "largada"] : ["pneu", "alim", "largada"];

export function nomeDaAba(aba: AbaBox, a: AcertoNoBox): string {
  if (aba === "pneu") return "Pneus";
  if (aba === "largada") return "Largada e câmbio";
  return a.E.diesel ? "Diesel" : ehInjetado(a) ? "Módulo" : "Carburador";
}

const nota = (...texto: Filho[]): HTMLElement => el("p", { class: "mut" }, texto);

// ── tyres ──

/** Heat that shows as 100 %. */
const QUENTE = 1.2;

function pneus({ car, b, t, passo }: AcertoNoBox): Filho {
  const vida = Math.round(condDe(car, "pneu"));
  const calor = Math.round(((S.temp[car] ?? 0) / QUENTE) * 100);
  return [
    nota(
      `${tr(prefixoEixoT(car, b))}${tr(part("pneu", b.pneu)?.nome ?? "")} ${medDe(car, b, "T").txt}. ` +
        tr(
          `Ideal ≈ ${compostoDe(b.pneu).ideal} psi: mais baixo agarra mais até certo ponto; baixo demais, o flanco torce.`,
        ),
    ),
    passo(
      "Calibragem",
      "Só aqui e na oficina: é o mesmo ajuste.",
      () => t.psi,
      (v) => {
        t.psi = v;
        calibrarPneu(car, true);
      },
      { ...ESCALA.psi, fmt: (v) => `${v} psi` },
    ),
    el(
      "div",
      { class: "aviso" },
      el("span", { class: "chip" }, "Pneu"),
      el("span", null, `Vida ${vida}% · temperatura ${calor}%. O burnout esquenta; esfria entre as passadas.`),
    ),
    boxPneuEixoL(car, b, t, passo),
  ];
}

// ── fuel ──

function diesel({ car, b, t, passo }: AcertoNoBox): Filho {
  const leitura = el("div");
  const le = (): void => void fill(leitura, avisoDiesel(car, b, t));
  le();
  const passoQueLe: typeof stepper = (nome, sub, get, set, o) =>
    passo(
      nome,
      sub,
      get,
      (v) => {
        set(v);
        le();
      },
      o,
    );
  return [
    nota(
      "Mais débito é mais torque enquanto sobra ar. Faltou ar: fumaça preta e escape quente. Mais pressão é mais ar.",
    ),
    controlesDiesel(car, b, t, passoQueLe),
    leitura,
  ];
}

function modulo({ mudou }: AcertoNoBox): Filho {
  const editor = el("div", { class: "ecu", onclick: mudou });
  ganchos.renderModulo?.(editor);
  return editor;
}

/** The pressure that a turbo or a mechanical supercharger gives: its base, and a tenth of a bar a step. */
function pressao({ t, E, passo }: AcertoNoBox): Filho {
  const T = E.turbo;
  if (!T) return null;
  if (T.grande) return poliaSuperBox(E, t, passo);
  const parafuso = (nome: string, sub: string, unidade: string, fmt: (v: number) => string): HTMLElement =>
    passo(
      nome,
      sub,
      () => t.parafuso,
      (v) => {
        t.parafuso = v;
      },
      { ...escalaParafuso(E), fmt: (v) => `${contado(v, unidade)} · ${fmt(E.spring + v * 0.1)} bar` },
    );
  return T.mec
    ? parafuso(
        "Polia do compressor",
        `${fmt2(E.spring)} bar com a polia de série; cada passo é uma polia menor (0,1 bar a mais).`,
        "passo",
        fmt2,
      )
    : parafuso("Parafuso da wastegate", `Mola de ${fmt1(E.spring)} bar.`, "volta", fmt1);
}

function carburador(a: AcertoNoBox): Filho {
  const { t, passo } = a;
  const jatos = S.gic.p.map((j): [number, string] => [j, String(j)]);
  return [
    nota(
      "Gicleur maior = mistura mais rica (mais segura, menos forte). Ponto mais adiantado = mais força até detonar.",
    ),
    el("b", null, `Gicleur principal (instalado: ${t.gic})`),
    segmentado(jatos, t.gic, (j) => {
      t.gic = j;
      salvar();
      refresh();
    }),
    passo(
      "Ponto inicial",
      "O avanço sobe sozinho com a rotação.",
      () => t.ponto,
      (v) => {
        t.ponto = v;
      },
      { ...ESCALA.ponto, fmt: (v) => `${v}°` },
    ),
    pressao(a),
  ];
}

const alimentacao = (a: AcertoNoBox): Filho => (a.E.diesel ? diesel(a) : ehInjetado(a) ? modulo(a) : carburador(a));

// ── launch and gearbox ──

const rpm = (v: number): string => `${milhar(v)} rpm`;

type CampoRpm = "twostep" | "largada" | "shift";

/** Everything on the launch tab that is an engine speed of the tune. */
function giro(a: AcertoNoBox, campo: CampoRpm, nome: string, sub: string, escala: Escala): HTMLElement {
  return a.passo(
    nome,
    sub,
    () => a.t[campo],
    (v) => {
      a.t[campo] = v;
    },
    { ...escala, fmt: rpm },
  );
}

function corte({ t, E, passo }: AcertoNoBox, qual: Limitador, nome: string, sub: string): Filho {
  if (!temEscolhaCorte(E, qual)) return null;
  const { get, set, o } = passoCorte(E, t, qual);
  return passo(nome, sub, get, set, o);
}

function limiteDeBurnout({ t, passo }: AcertoNoBox): HTMLElement {
  const escala = escalaBurnMod(t);
  return passo(
    "Limitador de burnout",
    "Segura o giro do burnout. O pneu esquenta na medida entre 4.000 e 5.000 rpm.",
    () => (t.burnMod >= BURN_MOD_MIN ? t.burnMod : escala.min),
    (v) => {
      t.burnMod = v < BURN_MOD_MIN ? 0 : v;
    },
    { ...escala, fmt: (v) => (v < BURN_MOD_MIN ? "desligado" : rpm(v)) },
  );
}

function giroNaLinha(a: AcertoNoBox): Filho {
  const { t, b, E, passo } = a;
  if (E.modulo >= 2) return limiteDeBurnout(a);
  if (E.step3) return regulagem3Step(t, E, passo);
  if (!caixaConv(b)) {
    const sub = "A que você segura com o pé antes de soltar a embreagem.";
    return giro(a, "largada", "Rotação de largada", sub, escalaLargada(t));
  }
  const nome = CAIXAS[caixaCambio(b)]?.trava ? "Giro na trava (pé marcado)" : "Giro no freio (pé marcado)";
  const sub = "O giro em que você segura o motor com o carro preso. Acima do stall o conversor não deixa subir.";
  return giro(a, "largada", nome, sub, escalaLargada(t, true));
}

function largada(a: AcertoNoBox): Filho {
  const { t, b, E, passo } = a;
  const automatico = caixaConv(b);
  const preso = automatico ? "o carro preso" : "a embreagem apertada";
  return [
    tem2Step(E) &&
      giro(
        a,
        "twostep",
        "2-step (rotação de largada)",
        E.diesel
          ? `O módulo diesel segura o giro com ${preso} e enche a turbina, sem chama.`
          : `O módulo segura o giro com ${preso}.`,
        escala2Step(t),
      ),
    corte(
      a,
      "2s",
      "Corte do 2-step",
      "Ignição: estala, cospe fogo e enche a turbina. Injeção: o giro segura limpo e a turbina enche menos.",
    ),
    corte(
      a,
      "fim",
      "Corte final",
      "Só ignição: chama e estouro a cada batida no limitador. Ignição e injeção: só a queda de giro.",
    ),
    giroNaLinha(a),
    giro(
      a,
      "shift",
      "Shift light",
      automatico ? "Onde o automático troca em D (e a luz do modo manual)." : "Hora de trocar.",
      escalaShift(t),
    ),
    !automatico &&
      passo(
        "Regulagem da embreagem",
        "Quanto tempo ela patina na saída.",
        () => t.rampa,
        (v) => {
          t.rampa = v;
        },
        { ...ESCALA.rampa, fmt: (v) => `${fmt1(v / 10)} s` },
      ),
  ];
}

export const CONTEUDO_DA_ABA: Record<AbaBox, (a: AcertoNoBox) => Filho> = { pneu: pneus, alim: alimentacao, largada };
