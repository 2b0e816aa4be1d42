import { NIVEIS, type Peca } from "../../catalogue";
import { S } from "../../core";
import { el } from "../../platform";
import { salvar } from "../../save";
import { modal, refresh, toast } from "../../shell";
import { caminhoDoNivel } from "../../story";
import { gastarDiamantes } from "./diamonds";

/**
 * Floor for the price in diamonds, which otherwise goes in steps of 5: a part of R$ 12.000 costs 5
 * × 6 = 30, while one of R$ 1.000 works out at 5 and is raised to 10.
 */
const MINIMO = 10;

/** Diamonds that release a part ahead of the garage level. */
export const diamantesLiberar = ({ preco }: { preco: number }): number =>
  Math.max(MINIMO, 5 * Math.round(preco / 2000));

type PecaTravada = Pick<Peca, "id" | "nome" | "preco" | "nv">;

function libera(cat: string, peca: PecaTravada): void {
  const chave = `${cat}:${peca.id}`;
  // The order matters: a part already released returns before any diamonds are spent. When the
  // balance is short, gastarDiamantes tells the player itself, so nothing more is said here.
  if (S.liberadas?.includes(chave) || !gastarDiamantes(diamantesLiberar(peca))) return;
  (S.liberadas ??= []).push(chave);
  // gastarDiamantes saved before the key was in the list, so this second save is what keeps the
  // release.
  salvar();
  toast("Peça liberada", "ok");
  refresh();
}

/** Offers to release a part; it is still bought with money. */
export function liberarComDiamantes(cat: string, peca: PecaTravada): void {
  const n = diamantesLiberar(peca);
  const nivel = NIVEIS[peca.nv]?.nome;
  // Without a path to that garage level, both its paragraph and the button to the missions are
  // left out.
  const caminho = caminhoDoNivel(peca.nv);
  modal(
    `Liberar ${peca.nome}?`,
    el(
      "div",
      { class: "pilha" },
      el(
        "p",
        null,
        `Ela só aparece na loja quando a garagem chegar em “${nivel}”. ` +
          `Com ${n} 💎 ela fica liberada agora (você ainda paga a peça em dinheiro).`,
      ),
      caminho && el("p", null, caminho.txt),
    ),
    [
      { t: "Agora não" },
      ...(caminho ? [{ t: "Ver as missões", fn: caminho.vai }] : []),
      { t: "Liberar", valor: `${n} 💎`, pri: true, fn: () => libera(cat, peca) },
    ],
  );
}
