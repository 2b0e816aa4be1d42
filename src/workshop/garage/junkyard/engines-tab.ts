/*
 * Draws the scrapyard's engines and sells them into the engine stock, from where they are
 * installed separately. Each row shows condition, parts, the models it fits and, for unsold
 * engines that the current car takes, the effect of fitting it. A purchase copies the offer, marks
 * the original as sold and redraws, so the row stays in the list without its button.
 */
import { carroPronto } from "../../../art";
import { CARS, motorDeFam, podeReceber } from "../../../catalogue";
import { el } from "../../../platform";
import { ganchos, modeloDe, S, brl } from "../../../core";
import { enumera } from "../../../i18n";
import { falasDosMotores, fraseGiovani, linhaGiovani } from "../../portraits/junkyard-owner";
import { condMotor, motoresTidos, nomeMotor, pagar, salvar, uidMotor } from "../../../save";
import { refresh, textoCurto, toast } from "../../../shell";
import { botao } from "../../panels/notice";
import { fotoDaPeca } from "../../shop/part-photo";
import { contaEfeitos, efeitoDoMotor } from "../swap/engine-effect";
import { fichaMotorTxt, pecasDoMotor } from "../swap/engine-texts";
import type { MotorUsado } from "./offers";
import type { Patio } from "./yard";

/** Pays a used engine and puts it into the engine stock; its new id there, or null. */
export function levaMotorUsado(oferta: MotorUsado): string | null {
  // The sold mark is tested first, so that a repeated click never gets as far as payment.
  if (oferta.vendido || !pagar(oferta.preco)) return null;
  // Price and sold mark belong to the offer and are stripped from the copy; the price lives on as
  // `pago`. Being a deep copy, the stock engine shares no wear or breakage record with the offer.
  const { preco, vendido: _, ...motor } = structuredClone(oferta);
  const uid = uidMotor();
  motoresTidos().push({ ...motor, uid, pago: preco });
  oferta.vendido = true;
  salvar();
  return uid;
}

export function comprarMotorUsado(oferta: MotorUsado): void {
  // Null means that nothing was paid or moved, so there is no sound, notice or redraw.
  const uid = levaMotorUsado(oferta);
  if (!uid) return;
  ganchos.somUi?.("ok");
  toast(`${nomeMotor(oferta)} no estoque de motores. Giovani: “${fraseGiovani("compra", uid)}”`, "ok");
  refresh();
}

/** Every model that takes the engine, the current car first; cut to one line until it is tapped. */
function cabeNo(fam: string): HTMLElement {
  // S.cur names a car in the garage, so it is turned into its model before it is compared with the
  // catalogue's keys.
  const atual = modeloDe(S.cur);
  const modelos = Object.keys(CARS).filter((id) => carroPronto(id) && podeReceber(id, fam));
  const serve = modelos.includes(atual);
  // With models A, B, C and a current B the order is B, A, C; if the current one doesn't fit, the
  // catalogue's order stands.
  const nomes = [...(serve ? [atual] : []), ...modelos.filter((id) => id !== atual)].map((id) => CARS[id].nome);
  const linha = el(
    "small",
    { class: serve ? "cabe ok-txt" : "cabe", onclick: () => linha.classList.toggle("aberto") },
    `Cabe no: ${enumera(nomes) || "—"}`,
  );
  return linha;
}

function linha(m: MotorUsado, fala: string, efeito: HTMLElement | undefined): HTMLElement {
  // Entries that don't apply, such as the repair cost of a whole engine, are falsy and are
  // filtered out before joining.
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
      cabeNo(m.fam),
      efeito,
      !m.vendido && linhaGiovani(fala),
    ),
    m.vendido
      ? el("span", { class: "chip" }, "Vendido")
      : botao(brl(m.preco), () => comprarMotorUsado(m), { parado: S.money < m.preco }),
  );
}

/** The scrapyard's engines; those that the current car takes say what they would make of it. */
export function renderMotoresDesmanche({ motores }: Patio): HTMLElement {
  // Effects are prepared only for engines that can still be bought and that fit, so other rows get
  // undefined and show no effect.
  const servem = motores.filter((m) => !m.vendido && podeReceber(S.cur, m.fam));
  // Keyed by the offer object itself, so the rows must be built from these same objects to find
  // their effect.
  const efeitos = new Map(servem.map((m) => [m, efeitoDoMotor(S.cur, m, { hoje: true })]));
  const lista = el(
    "div",
    { class: "lista" },
    [...falasDosMotores(motores)].map(([m, fala]) => linha(m, fala, efeitos.get(m)?.linha)),
  );
  // Comes after the list is built, so the effect lines handed over already sit inside it.
  contaEfeitos([...efeitos.values()], lista);
  return el(
    "div",
    { class: "pilha" },
    textoCurto(
      "Motor usado vem inteiro, com as peças que estiverem nele, e vai para o estoque de motores. Instale na Oficina, em “Troca de motor”. Motor de outra família pede o kit de adaptação do carro.",
    ),
    lista,
  );
}
