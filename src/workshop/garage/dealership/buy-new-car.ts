/*
 * Sells a new car: comprarCarroNovo asks the player in a dialog, and levaCarroNovo does the
 * purchase without any window, so other code can call it directly. The purchase pays, puts the
 * factory build into the garage, books the cost, makes the car the current one and saves. Those
 * steps depend on their order, since the booking reads the build that was just stored.
 */
import { miniaturaDoCarro } from "../../../art";
import { precoCarro } from "../new-car-price";
import { CARS, defaultBuild, part } from "../../../catalogue";
import { type Build, ganchos, S, brl } from "../../../core";
import { el } from "../../../platform";
import { pagar, salvar, type Unidade, unidadesDe } from "../../../save";
import { type BotaoModal, modal, toast } from "../../../shell";
import { nota } from "../../panels/notice";
import { depoisDaCompra, entraNaGaragem, ganhaRodas, notaDeUso, registraCompraCarro } from "../car-purchase";
import { garagemCheia } from "../junkyard/buy-used-car";
import { semVagaGaragem } from "../slots/buy-slot";

/** Pays a new car and takes it home. Null when no slot is free or the money is short. */
export function levaCarroNovo(modelo: string, carroceria?: string): Unidade | null {
  const preco = precoCarro(modelo);
  // The garage is checked first, so that a full one returns before any money is taken.
  if (garagemCheia() || !pagar(preco)) return null;
  // Without a chosen body nothing is spread in, and the factory one stays.
  const b: Build = { ...defaultBuild(modelo), ...(carroceria && { carroceria }) };
  const id = entraNaGaragem(modelo, b);
  ganhaRodas(...[b.roda, b.rodaL].filter((roda) => roda !== "aco"));
  // Needs the build that entraNaGaragem has put into S.builds, and splits the price by its parts.
  registraCompraCarro(id, preco);
  S.cur = id;
  salvar();
  return id;
}

/** "fibra" of "Carroceria de fibra (leve)": how a button names a body. */
const nomeCurto = (corpo: string): string => corpo.replace(/^Carroceria /, "").split(" (")[0];

/** Asks before a new car is bought, and which body it shall wear. */
export function comprarCarroNovo(modelo: string): void {
  if (garagemCheia()) {
    semVagaGaragem();
    return;
  }
  const { nome, carrocerias } = CARS[modelo];
  const tidos = unidadesDe(modelo).length;
  const quantos = tidos === 1 ? "Você já tem um" : `Você já tem ${tidos}`;
  const compra = (carroceria?: string): void => {
    // Slots and money are checked again on the click; a refused purchase stops here, before
    // progress and toast.
    if (!levaCarroNovo(modelo, carroceria)) return;
    ganchos.progresso?.("carro", {});
    toast(`${nome} na garagem`, "ok");
    // Comes after progress is reported, because it looks at the queue of scenes to decide between
    // playing them and a plain redraw.
    depoisDaCompra("carros");
  };
  const corpos = (carrocerias ?? []).map((id) => ({ id, peca: part("carroceria", id)?.nome ?? id }));
  const corpo = el(
    "div",
    { class: "pilha" },
    el("p", null, `Por ${brl(precoCarro(modelo))}. Revisado, completo e com o motor de fábrica.`),
    tidos > 0 && nota(`${quantos}: este vem de série, com montagem e acerto próprios, numa vaga só dele.`),
    notaDeUso(),
    corpos.length > 0 && [
      nota("Escolha a carroceria: as duas vão no mesmo chassi e andam igual. A outra você compra depois, na Oficina."),
      el(
        "div",
        { class: "grade conc-corpos" },
        corpos.map(({ id, peca }) =>
          el(
            "figure",
            null,
            miniaturaDoCarro(modelo, { ...defaultBuild(modelo), carroceria: id }),
            el("figcaption", null, peca),
          ),
        ),
      ),
    ],
  );
  // A model with several bodies gets one buy button for each, the first of them highlighted;
  // otherwise a single button buys the factory body.
  const botoes: BotaoModal[] = corpos.length
    ? corpos.map(({ id, peca }, i) => ({ t: `Comprar com a ${nomeCurto(peca)}`, pri: i === 0, fn: () => compra(id) }))
    : [{ t: "Comprar", pri: true, fn: () => compra() }];
  modal(tidos ? `Comprar outro ${nome}?` : `Comprar o ${nome}?`, corpo, [{ t: "Cancelar" }, ...botoes]);
}
