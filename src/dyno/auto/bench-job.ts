/*
 * Builds the box for a customer's job on the dyno: two targets, the buttons that end it and a line
 * saying what is missing. The targets are ticked from the shown points, but delivery hangs on
 * `servicoAprovado`, which compares the car with its stored pull, so a change of setup after a
 * passing pull locks the button again even if `c.ok` is still set.
 */
import { el } from "../../platform";
import { ganchos, linha, S, brl } from "../../core";
import { puxadaConfere, type Encomenda } from "../../save";
import type { VistaDino } from "./dyno-view";
import { picoCv, puxadaLimpa } from "./pull-points";

/** The last pull met the target, and nothing was set since. */
export function servicoAprovado(c: Encomenda | null): boolean {
  if (!c?.ok) return false;
  const chave = `cliente:${c.key}`;
  const px = linha(S.puxada, chave);
  // With no stored pull to compare, `c.ok` alone decides.
  return !px || puxadaConfere(c.car, c.b, c.t, px);
}

const alvo = (feito: boolean, texto: string): HTMLElement =>
  el("li", { class: feito && "ok-txt" }, feito ? "✓ " : "○ ", texto);

/** What the customer wants, and the buttons that end the job. */
export function blocoDoCliente({ pts, ef, carro, gravada }: VistaDino): HTMLElement | null {
  const c = S.cliente;
  if (!carro.cliente || !c) return null;
  const { cv } = picoCv(pts);
  // The points may be only a forecast, so nothing is ticked until a pull is stored or the job was
  // passed before.
  const vale = !!gravada || c.ok;
  const aprovado = servicoAprovado(c);
  const falta = c.ok
    ? "O acerto mudou depois da puxada aprovada: puxe de novo para conferir."
    : gravada
      ? "Ainda não chegou lá. Ajuste e puxe de novo."
      : "Faça uma puxada para conferir.";
  // A hook that isn't set leaves its button out.
  const { entregarEnc, desistirEnc } = ganchos;
  return el(
    "section",
    { class: "dino-servico caixa" },
    el("h3", null, c.revisao ? "Aula de acerto (revisão)" : `Serviço: ${c.nome}`),
    el(
      "ul",
      null,
      alvo(
        vale && cv >= c.alvo.cv,
        `${Math.round(c.alvo.cv)} cv no motor ou mais (agora ≈ ${Math.round(cv)}; ${Math.round(cv * ef)} na roda)`,
      ),
      alvo(vale && puxadaLimpa(pts), "Sem detonação e sem mistura pobre"),
    ),
    el(
      "div",
      { class: "fila" },
      entregarEnc &&
        el(
          "button",
          { class: "btn pri", type: "button", disabled: !aprovado, onclick: () => entregarEnc() },
          c.revisao ? "Concluir a aula" : `Entregar e receber ${brl(c.premio)}`,
        ),
      desistirEnc &&
        el(
          "button",
          { class: "btn", type: "button", onclick: () => desistirEnc() },
          c.revisao ? "Encerrar a aula" : "Devolver sem acertar",
        ),
    ),
    !aprovado && el("p", { class: "mut" }, falta),
  );
}
