import { type Build, brl, fmt1 } from "../../core";
import { el } from "../../platform";
import { type EixoPneu, EIXOS_PNEU, PNEU } from "../../sim";
import { refresh, toast } from "../../shell";
import {
  arPneu,
  pneuBaixo,
  pneuEstourado,
  pneuFurado,
  psiAgora,
  psiIdeal,
  psiPedido,
  calibrarPneu,
  custoRemendo,
  danoPneu,
  motivoPneu,
  remendarPneu,
} from "../../save";
import { temPedido } from "../shop/part-rows";
import { botao, caixa, nota, type Tom } from "./notice";

/** psi between what is asked for and what the tyre likes best, from which on nothing is called good. */
const LONGE_DO_IDEAL = 2;

const NOME_EIXO: Record<EixoPneu, string> = { T: "Tração", L: "Outro eixo" };

export const fmtPsi = (psi: number): string => `${fmt1(psi)} psi`;

function estadoDoEixo(id: string, eixo: EixoPneu): [tom: Tom, texto: string] {
  if (pneuEstourado(id, eixo)) return ["pe", "Estourado"];
  if (pneuFurado(id, eixo)) return ["pe", "Furado"];
  if (pneuBaixo(id, eixo)) return ["al", "Baixo"];
  const sobra = psiAgora(id, eixo) - psiPedido(id, eixo);
  if (sobra > 0.5) return ["al", "Acima do pedido"];
  // Above the ideal nobody is told to pump more: the requested pressure is what is wrong.
  if (sobra < -0.5) return ["", psiAgora(id, eixo) > psiIdeal(id, eixo) ? "Abaixo do pedido" : "Um pouco baixo"];
  // As the owner asked, which isn't yet what suits the tyre.
  const longe = Math.abs(psiPedido(id, eixo) - psiIdeal(id, eixo)) > LONGE_DO_IDEAL;
  return [longe ? "" : "ok", "Calibrado"];
}

function linhaDoEixo(id: string, eixo: EixoPneu): HTMLElement {
  const [tom, texto] = estadoDoEixo(id, eixo);
  const pressao = pneuEstourado(id, eixo)
    ? "0 psi"
    : `${fmtPsi(psiAgora(id, eixo))} (pedido ${fmtPsi(psiPedido(id, eixo))})`;
  return el(
    "div",
    { class: "linha" },
    el("div", { class: "linha-txt" }, el("b", null, NOME_EIXO[eixo]), el("small", null, pressao)),
    el("span", { class: `chip ${tom}` }, texto),
  );
}

const foraDoPedido = (id: string, eixo: EixoPneu): boolean =>
  !pneuFurado(id, eixo) && !pneuEstourado(id, eixo) && Math.abs(psiAgora(id, eixo) - psiPedido(id, eixo)) > 0.05;

/** Sets both axles and redraws what shows their pressure. */
function calibra(id: string, depois: () => void): void {
  calibrarPneu(id);
  toast("Pneus calibrados.", "ok");
  depois();
}

function avisoDeDano(id: string): HTMLElement | null {
  const { paraLama, roda } = danoPneu(id);
  if (!paraLama && !roda) return null;
  const danos = [
    paraLama && `Para-lama amassado pelo pneu estourado (${brl(PNEU.dano.paraLama)}).`,
    roda && `Roda estragada por rodar no aro (${brl(PNEU.dano.roda)}).`,
  ];
  return caixa("pe", "Dano", `${danos.filter(Boolean).join(" ")} O conserto entra na Revisão.`);
}

/** The air in the tyres, with free calibration and paid patching; null while tyres hold no air of their own. */
export function caixaPneu({ id, b }: { id: string; b: Build }): HTMLElement | null {
  if (!PNEU.ligado) return null;
  const remendo = custoRemendo(id);
  const remenda =
    remendo > 0 && botao(`Remendar o furo (${brl(remendo)})`, () => remendarPneu(id), { id: "btn-remendo" });
  if (remenda) remenda.dataset["ajuste"] = "remendo";
  const calibravel = EIXOS_PNEU.some((e) => foraDoPedido(id, e));
  // Who was sent for another pressure sets that: this button only brings the old one back.
  const chama = calibravel && !temPedido("pneu", { b });
  return el(
    "div",
    { id: "caixa-pneu", class: "pilha" },
    el("b", null, "Pressão que está no pneu"),
    EIXOS_PNEU.map((e) => linhaDoEixo(id, e)),
    arPneu(id) > 0.05 &&
      nota("Pneu quente do burnout: o ar dilata e a pressão sobe. Parado, ele esfria e a pressão volta."),
    nota(
      "O pneu perde ar com os dias e as passadas. Calibre antes de correr: é de graça e deixa a pressão igual à do acerto.",
    ),
    el(
      "div",
      { class: "fila" },
      botao("Calibrar", () => calibra(id, refresh), { id: "btn-calibrar", pri: chama, parado: !calibravel }),
      remenda,
    ),
    avisoDeDano(id),
  );
}

/** What the pre-race card says about the tyres. */
export function avisosPneu(id: string, _b: Build): [tom: "pe" | "al", texto: string | HTMLElement][] {
  if (!PNEU.ligado) return [];
  const motivo = motivoPneu(id);
  if (motivo) return [["pe", motivo]];
  const baixo = EIXOS_PNEU.find((e) => pneuBaixo(id, e));
  if (!baixo) return [];
  const texto = `${baixo === "T" ? "Pneu de tração" : "Pneu do outro eixo"} baixo: ${fmtPsi(psiAgora(id, baixo))} no pneu, e o acerto pede ${fmtPsi(psiPedido(id, baixo))}. `;
  return [
    [
      "al",
      el(
        "span",
        null,
        texto,
        botao("Calibrar", () => calibra(id, refresh), { pri: true }),
      ),
    ],
  ];
}
