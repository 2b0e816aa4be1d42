import { carroPronto } from "../../../art";
import { CARS, motorDeFam, podeReceber } from "../../../catalogue";
import { el, ganchos, S } from "../../../core";
import { falaMotorGiovani, fraseGiovani, linhaGiovani } from "../../../lessons";
import { condMotor, motoresTidos, nomeMotor, pagar, salvar, uidMotor } from "../../../save";
import { brl, refresh, toast } from "../../../shell";
import { botao, nota } from "../../panels/notice";
import { fotoDaPeca } from "../../shop/part-photo";
import { fichaMotorTxt, pecasDoMotor } from "../swap/engine-texts";
import type { MotorUsado } from "./offers";
import type { Patio } from "./yard";

/** Pays a used engine and puts it into the engine stock; its new id there, or null. */
export function levaMotorUsado(oferta: MotorUsado): string | null {
  if (oferta.vendido || !pagar(oferta.preco)) return null;
  const { preco, vendido: _, ...motor } = structuredClone(oferta);
  const uid = uidMotor();
  motoresTidos().push({ ...motor, uid, pago: preco });
  oferta.vendido = true;
  salvar();
  return uid;
}

export function comprarMotorUsado(oferta: MotorUsado): void {
  const uid = levaMotorUsado(oferta);
  if (!uid) return;
  ganchos.somUi?.("ok");
  toast(`${nomeMotor(oferta)} no estoque de motores. Giovani: “${fraseGiovani("compra", uid)}”`, "ok");
  refresh();
}

const cabeNo = (fam: string): string =>
  Object.keys(CARS)
    .filter((id) => carroPronto(id) && podeReceber(id, fam))
    .map((id) => CARS[id].nome)
    .join(", ") || "—";

function linha(m: MotorUsado, i: number): HTMLElement {
  const serve = podeReceber(S.cur, m.fam);
  const ficha = [
    fichaMotorTxt(motorDeFam(m.fam), m.cabecote),
    `condição ${condMotor(m)}%`,
    pecasDoMotor(m),
    m.quebrado && `retífica ≈ ${brl(m.quebrado.custo)}`,
  ];
  return el(
    "div",
    { class: m.vendido ? "linha usado vendido" : "linha usado" },
    el("span", { class: "linha-ic" }, fotoDaPeca("bloco", m.bloco, S.cur)),
    el(
      "span",
      { class: "linha-txt" },
      el("b", null, nomeMotor(m), m.quebrado && el("span", { class: "pe-txt" }, " · batendo")),
      el("small", null, ficha.filter(Boolean).join(" · ")),
      el("small", { class: serve ? "ok-txt" : "" }, `Cabe no: ${cabeNo(m.fam)}`),
      !m.vendido && linhaGiovani(falaMotorGiovani(m, i)),
    ),
    m.vendido
      ? el("span", { class: "chip" }, "Vendido")
      : botao(brl(m.preco), () => comprarMotorUsado(m), { pri: true, parado: S.money < m.preco }),
  );
}

/** The scrapyard's engines. */
export const renderMotoresDesmanche = (patio: Patio): HTMLElement =>
  el(
    "div",
    { class: "pilha" },
    nota(
      "Motor usado vem inteiro, com as peças que estiverem nele, e vai para o estoque de motores. Instale na Oficina, em “Troca de motor”. Motor de outra família pede o kit de adaptação do carro.",
    ),
    el("div", { class: "lista" }, patio.motores.map(linha)),
  );
