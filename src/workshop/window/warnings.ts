import { avisoCambio, picoDeTorque } from "../../powertrain";
import { modalRevisao, precisaRevisao, resumoDesgaste } from "../car-service";
import { motorDo } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { S, brl } from "../../core";
import { type CarroDaBancada, mapaDesatualizado } from "../../save";
import { abrir, refresh } from "../../shell";
import type { E } from "../../sim";
import { retificaMotor } from "../engine-repair";
import { faltaNoCarro, textoFalta } from "../garage/missing-items";
import { botao } from "../panels/notice";
import { mostraPane, mostraSistema } from "./navigation";
import { ofAba } from "./window-state";

/** A warning: what it is about, the words, and what can be done about it. On the phone a tap opens its words. */
function aviso(tom: "pe" | "al", titulo: string, texto: string, acao: HTMLElement): HTMLElement {
  return el(
    "div",
    { class: `aviso ${tom}` },
    el("span", { class: `chip ${tom}` }, titulo),
    el("span", { class: "linha-txt" }, texto),
    acao,
  );
}

function quebrado(id: string): Filho {
  if (!Object.hasOwn(S.quebrado, id)) return null;
  const { motivo, custo } = S.quebrado[id]!;
  const conserta = botao(`Retificar por ${brl(custo)}`, () => void (retificaMotor(id) && refresh()), {
    pri: true,
    parado: S.money < custo,
  });
  return aviso("pe", "Quebrado", motivo, conserta);
}

const desgaste = (id: string): Filho =>
  precisaRevisao(id) &&
  aviso(
    "al",
    "Desgaste",
    resumoDesgaste(id),
    botao("Revisão completa", () => modalRevisao(id)),
  );

const incompleto = (id: string): Filho =>
  ofAba !== "montar" &&
  faltaNoCarro(id).length > 0 &&
  aviso(
    "pe",
    "Incompleto",
    `${textoFalta(id)}. `,
    botao("Montar o carro", () => mostraPane("montar")),
  );

function torqueDemais({ id, b, t }: CarroDaBancada, { forca }: E): Filho {
  const nm = picoDeTorque(id, b, t);
  if (nm <= forca) return null;
  return aviso(
    "pe",
    "Torque demais",
    `${nm} Nm no pico: passa do que o ${motorDo(id, b).nome} aguenta com esses internos (≈ ${forca} Nm). Cada passada castiga biela e pistão: o motor gasta muito mais rápido e, quanto mais passa do limite, mais cedo quebra. `,
    botao("Ver pistões e bielas", () => mostraSistema("internos")),
  );
}

function mapaVelho({ id, b, t }: CarroDaBancada): Filho {
  if (!mapaDesatualizado(id, b, t)) return null;
  const acerta = botao("Acertar no Módulo", () => abrir("modulo"));
  acerta.title = "O Módulo completo, aberto no notebook";
  return aviso("al", "Mapa desatualizado", "Peças da injeção mudaram. ", acerta);
}

/** What the car on the bench needs. */
export const avisosDaOficina = (c: CarroDaBancada, e: E): Filho[] => [
  !c.cliente && [quebrado(c.id), desgaste(c.id), incompleto(c.id), torqueDemais(c, e), avisoCambio(c.id, c.b, c.t)],
  mapaVelho(c),
];
