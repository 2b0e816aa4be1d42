/*
 * Sells extra garage slots for diamonds, through a dialog, a page of tiles and the notice of a
 * full garage. The price depends on how many extras the player already has, and they are bought
 * strictly in order. `comprarVaga` shows the offer and `libera` carries it out, spending through a
 * hook before the count in `S` goes up. Without that hook nothing can be bought.
 */
import { NIVEIS } from "../../../catalogue";
import { el } from "../../../platform";
import { ganchos, S } from "../../../core";
import { salvar, textoVagas, vagasGaragem } from "../../../save";
import { frase } from "../../../i18n";
import { abrir, type BotaoModal, modal, refresh, toast } from "../../../shell";
import { botao, nota } from "../../panels/notice";
import { nVagas, precoVaga, precoVagaExtra, textoExtras, vagasExtra, vagasNivel } from "./extra-slots";

const AGORA_NAO: BotaoModal = { t: "Agora não" };

/**
 * No wallet hook counts as an empty wallet.
 */
const diamantes = (): number => ganchos.diamantes?.() ?? 0;

function libera(vaga: number, preco: number): void {
  // The price agreed in the dialog must still be the current one, or nothing is spent. The
  // spending hook comes last, and a missing hook or a refusal stops before the slot is given.
  if (precoVagaExtra() !== preco || !ganchos.gastarDiamantes?.(preco)) return;
  S.vagasExtra = vagasExtra() + 1;
  salvar();
  ganchos.somUi?.("vitoria");
  toast(`Vaga ${vaga} liberada: a garagem tem ${textoVagas()}`, "ok");
  refresh();
}

/** Offers the next extra slot; without enough diamonds, the way to earn them. */
export function comprarVaga(): void {
  if (!S) return;
  const preco = precoVagaExtra();
  if (preco === null) {
    toast("A garagem já tem vagas demais", "al");
    return;
  }
  // Numbered among all the slots, those of the level included: with 5 in the garage, the offer is
  // for slot 6.
  const vaga = vagasGaragem() + 1;
  // Positive when diamonds are short: a price of 30 with 20 in hand leaves 10. Zero or less offers
  // the purchase.
  const falta = preco - diamantes();
  const corpo = el(
    "div",
    { class: "pilha" },
    el(
      "p",
      null,
      `Por ${preco} 💎 a garagem ganha a vaga ${vaga}. Ela fica para sempre neste jogo e soma com as vagas que o nível da oficina dá.`,
    ),
    el(
      "div",
      { class: "fila" },
      el("span", { class: falta > 0 ? "chip pe" : "chip ok" }, `Você tem ${diamantes()} 💎`),
      el("span", { class: "chip" }, `Vagas extras: ${vagasExtra()}`),
    ),
    nota(`A vaga extra seguinte custa ${precoVaga(vagasExtra() + 1)} 💎.`),
  );
  // Chosen once, when the dialog opens: the button either leads to the page on earning diamonds or
  // buys at the price shown.
  const faz: BotaoModal =
    falta > 0
      ? { t: `Faltam ${falta} 💎 · como ganhar`, pri: true, fn: () => abrir("premium", { aba: "ganhar" }) }
      : { t: `Liberar · ${preco} 💎`, pri: true, fn: () => libera(vaga, preco) };
  modal(`Liberar a vaga ${vaga}?`, corpo, [AGORA_NAO, faz]);
}

/** Every slot is taken: no car can be bought. */
export function semVagaGaragem(): void {
  // Null drops both the sentence about buying a slot and its button, leaving the sale of a car as
  // the way out.
  const preco = vagasAVenda();
  const ou = preco === null ? "" : ` ou libere mais uma vaga por ${preco} 💎`;
  modal("Garagem cheia", `A garagem está com ${textoVagas()}. Venda um carro em Meus carros${ou}.`, [
    AGORA_NAO,
    { t: "Meus carros", fn: () => abrir("carros") },
    ...(preco === null ? [] : [{ t: `Liberar vaga · ${preco} 💎`, pri: true, fn: comprarVaga }]),
  ]);
}

/** Diamonds for the next slot; null when there is none, or no wallet to pay from. */
export const vagasAVenda = (): number | null => (ganchos.gastarDiamantes ? precoVagaExtra() : null);

const LADRILHOS = 4;

function ladrilho(i: number): HTMLElement {
  const tidas = vagasExtra();
  // `i` counts from 0: with 2 extras, tiles 0 and 1 are owned, tile 2 has the button, and later
  // ones wait for it.
  const estado =
    i < tidas
      ? el("span", { class: "chip ok" }, "Liberada")
      : i === tidas
        ? botao("Liberar", comprarVaga, { pri: true })
        : el("span", { class: "chip" }, "Depois da anterior");
  return el(
    "div",
    { class: "cartao vaga-extra" },
    el("b", null, `Vaga extra ${i + 1}`),
    el("span", { class: "num" }, `${precoVaga(i)} 💎`),
    estado,
  );
}

/** The slots' page of the diamond window. */
export function painelVagasPremium(): HTMLElement {
  const tidas = vagasExtra();
  const antes = Math.min(tidas, LADRILHOS);
  // Up to 4 owned tiles come before the next one. With 2 extras the page shows tiles 0 to 5; with
  // 6 it shows 2 to 8, so the window moves along and the one for sale stays in view.
  const depois = tidas < LADRILHOS ? LADRILHOS : LADRILHOS - 1;
  const extras = textoExtras();
  return el(
    "div",
    { class: "pilha" },
    el("h3", null, `Garagem: ${textoVagas()}`),
    nota(
      frase(
        "{0}: {1} do nível{2}. Cada nível novo da oficina dá mais uma vaga; as extras ficam para sempre neste jogo e somam com as do nível.",
        NIVEIS[S.nivel].nome,
        nVagas(vagasNivel()),
        extras && ` + ${extras}`,
      ),
    ),
    el(
      "div",
      { class: "grade" },
      Array.from({ length: antes + depois }, (_, i) => ladrilho(tidas - antes + i)),
    ),
    el(
      "div",
      { class: "fila" },
      botao("Ver a garagem", () => abrir("carros")),
      nota("O preço sobe a cada vaga."),
    ),
  );
}
