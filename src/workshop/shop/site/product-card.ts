import { CARS, NIVEIS } from "../../../catalogue";
import { el, type Filho } from "../../../platform";
import { brl, ganchos, linha, MAN, S } from "../../../core";
import { buildOf, liberadaNv, qtdEstoque } from "../../../save";
import { compativel, pecasDe } from "../../fit";
import { abrir } from "../../../shell";
import { aCaminho } from "../orders";
import { fotoDaPeca } from "../part-photo";
import { soServem } from "../part-filter";
import { textoGanho } from "../power-gain";
import { addCarrinho, jaTem, noCarrinho, UNICOS_LOJA } from "./cart";
import { nomeDaCat, type Produto } from "./shop-state";

const semCarro = (cat: string): boolean => cat === "gp" || cat === "ga" || cat === "tinta";

/** Picture of a product: a paint is a swatch of its colour. */
export function fotoDoProduto(cat: string, id: string): HTMLElement {
  if (cat === "tinta") {
    const cores = MAN?.paints ?? {};
    const cor = linha(cores, id) ?? "#888";
    return el("span", { class: "produto-foto tinta", style: { backgroundColor: cor } });
  }
  return el("span", { class: "produto-foto" }, fotoDaPeca(cat, id, S.cur));
}

/** What the shop knows of a product for the current car. */
function fatosDe({ cat, p }: Produto) {
  const tem = jaTem(cat, p.id);
  const recusa = semCarro(cat) ? null : compativel(S.cur, cat, p);
  return {
    tem,
    vem: !tem && aCaminho(cat, p.id),
    estoque: semCarro(cat) ? 0 : qtdEstoque(cat, p.id),
    recusa,
    semSaida: cat === "saida" && !!recusa,
    trancada: !liberadaNv(cat, p),
    montada: pecasDe(buildOf(S.cur))[cat] === p.id,
    quantos: noCarrinho(cat, p.id),
  };
}

type Fatos = ReturnType<typeof fatosDe>;

const selo = (texto: string, tom = ""): HTMLElement => el("span", { class: `produto-selo ${tom}`.trim() }, texto);

function selos({ cat, p }: Produto, f: Fatos, doZe: string | undefined): Filho[] {
  const carro = CARS[S.cur].nome;
  // On a list that only holds what fits, every card would say so.
  const serve = !f.recusa && !semCarro(cat) && !soServem();
  return [
    doZe && selo(doZe, "ze"),
    f.trancada && el("button", { class: "produto-selo", type: "button" }, `Libera em: ${NIVEIS[p.nv]?.nome ?? p.nv}`),
    f.recusa ? selo(`Não serve no ${carro}`, "pe") : serve && selo(`Serve no ${carro}`),
    f.montada && selo("Instalado", "ok"),
    f.estoque > 0 && selo(`No estoque: ${f.estoque}`, "ok"),
    f.tem && selo("Você já tem", "ok"),
    f.vem && selo("Pedido a caminho", "ok"),
    f.quantos > 0 && selo(`No carrinho: ${f.quantos}`, "al"),
  ];
}

/** What the shop says of a product besides itself. */
interface Comentario {
  ganho?: number | null;
  /** What a part without a gain does for this car today. */
  hoje?: readonly string[];
  /** The mentor's seal. */
  doZe?: string;
  /** What the car itself asks for: it needs no second one. */
  umaBasta?: boolean;
  /** It is the one thing to do here. */
  chama?: boolean;
}

/** Why nobody needs to buy it again; what is sold by the piece may be bought for another car. */
function jaTratado({ cat }: Produto, f: Fatos, umaBasta: boolean): string | null {
  if (f.tem || (umaBasta && (f.montada || f.estoque > 0))) return "Já tem";
  if (f.vem && (umaBasta || UNICOS_LOJA.includes(cat))) return "A caminho";
  return umaBasta && f.quantos > 0 ? "No carrinho" : null;
}

/** A product as the shop shows it. */
export function cartaoDoProduto(
  produto: Produto,
  { ganho, hoje = [], doZe, umaBasta = false, chama = false }: Comentario,
): HTMLElement {
  const { cat, p } = produto;
  const f = fatosDe(produto);
  const tratado = jaTratado(produto, f, umaBasta);
  const texto = textoGanho(ganho);
  const marcas = selos(produto, f, doZe).filter(Boolean);
  return el(
    "article",
    {
      class: ["produto", doZe && "da-lista", marcas.length > 0 && "com-selo", f.trancada && "trancado"]
        .filter(Boolean)
        .join(" "),
      // Wherever a locked part is touched it says what it waits for; another one opens its whole text.
      onclick:
        f.trancada && !f.estoque
          ? () => ganchos.liberarComDiamantes?.(cat, p)
          : (e: Event) => {
              const { target, currentTarget } = e as Event & Record<"target" | "currentTarget", Element>;
              if (!target.closest("button")) currentTarget.classList.toggle("aberto");
            },
    },
    fotoDoProduto(cat, p.id),
    el(
      "div",
      { class: "produto-txt" },
      el("small", { class: "produto-cat" }, nomeDaCat(cat)),
      el("b", null, p.nome),
      el("p", null, p.ef),
      (f.semSaida || (cat === "step3" && f.recusa)) && el("p", { class: "pe-txt" }, f.recusa),
      !f.montada && hoje.map((txt) => el("p", { class: "produto-hoje" }, txt)),
      el("div", { class: "produto-selos" }, marcas),
      // Wheels are owned for good, not kept in the stock.
      (f.estoque > 0 || (cat === "roda" && f.tem)) &&
        !f.montada &&
        !f.recusa &&
        el(
          "button",
          { class: "btn produto-monta", type: "button", onclick: () => abrir("oficina", { sel: cat, peca: p.id }) },
          "Instalar na Oficina",
        ),
    ),
    el(
      "div",
      { class: "produto-preco" },
      el("b", { class: "num" }, brl(p.preco)),
      texto && el("small", { class: (ganho ?? 0) > 0 ? "num ok-txt" : "num pe-txt" }, texto),
    ),
    el(
      "button",
      {
        class: chama && !tratado ? "btn pri" : "btn",
        type: "button",
        disabled: !!tratado || f.semSaida || f.trancada,
        onclick: () => addCarrinho(cat, p.id),
      },
      tratado ?? (f.semSaida ? "Não serve" : "Adicionar"),
    ),
  );
}
