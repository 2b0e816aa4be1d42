/*
 * Picks the hints that fit the open window and what it shows at that moment, and passes them to
 * the hint queue. A table maps a window's name to a function that builds its candidate hints from
 * the current state. The shop's function follows the shopping list from the category to the part,
 * the cart, the delivery and the fitting. A candidate goes on only if its selector finds an
 * element in the interface, so the builders may offer hints whose target isn't drawn.
 */
import { ensina } from "../hints/hint-queue";
import { CAT_NOME, LOJA } from "../../catalogue";
import { $ } from "../../platform";
import { S } from "../../core";
import { janela, modo, UI } from "../../shell";
import { carrinhoAberto, lojaBusca, lojaCat } from "../../workshop";
import { aulaAcertoAtiva } from "../bench/service-steps";
import { type ItemDaLista, itensListaZe } from "./list-items";

/**
 * The order matters: the tuple is spread into the arguments of `ensina`, and its second entry is
 * also looked up as a CSS selector.
 */
type Dica = readonly [id: string, alvo: string, titulo: string, texto: string];

/** The way to a category: its own button, the drawer in which a phone keeps it, or the button of its section. */
function botaoDaCat(cat: string): string | null {
  const secao = LOJA.findIndex(({ cats }) => cats.includes(cat));
  // CSS counts from 1, so section index 2 becomes `nth-of-type(3)`. A category in no section gives
  // -1 and thus `nth-of-type(0)`, which matches nothing.
  const alvos = [`.site-cat[data-cat="${cat}"]`, `[data-cats~="${cat}"]`, `.site-secao:nth-of-type(${secao + 1})`];
  const alvo = alvos.find((alvo) => $(alvo, UI));
  if (!alvo) return null;
  // An element that exists but has no width is hidden, so the hint points at `.site-onde` instead.
  return $(alvo, UI)!.offsetWidth ? alvo : ".site-onde";
}

/** From the list to the part, one hint after the other. */
function naLoja(): Dica[] {
  const lista = ".ze-lista";
  // A folded list has this class too but holds no `.ze-item`: the first hint then finds no target,
  // while the later ones can still show.
  if (!$(lista, UI)) return [];
  const itens = itensListaZe();
  const dicas: Dica[] = [
    [
      "ze_lista",
      // The whole list leaves a phone no room for the balloon.
      ".ze-lista .ze-item",
      "Lista de compras do Seu Zé",
      "Aqui fica o que a missão pede, quanto custa e em que pé está: comprar, no carrinho, a caminho, no estoque ou instalado. Nas prateleiras, o selo LISTA DO ZÉ marca a peça certa.",
    ],
  ];
  const falta = itens.find(({ estado }) => estado === "comprar");
  // The cart hint waits in the `else` until nothing on the list is left to buy.
  if (falta) dicas.push(...ateAPeca(falta));
  else if (!carrinhoAberto && itens.some(({ estado }) => estado === "carrinho"))
    dicas.push([
      "ze_carrinho",
      ".nav-carrinho",
      "3. Feche o pedido",
      "O que a lista pede já está no carrinho. Abra o carrinho para pagar tudo num pedido só.",
    ]);
  if (carrinhoAberto && S.carrinho.length)
    dicas.push([
      "ze_frete",
      ".carrinho .fretes",
      "4. Escolha a entrega",
      "Normal chega amanhã: é só dormir na garagem (e o frete sai de graça acima de R$ 800). Motoboy chega agora, mas custa mais.",
    ]);
  if (itens.some(({ estado }) => estado === "estoque" || estado === "pedido"))
    dicas.push([
      "ze_instalar",
      '.ze-item[data-estado="estoque"], .ze-item[data-estado="pedido"]',
      "5. Instale no Cofre",
      "Comprou, ainda não está no carro. Quando chegar no estoque, instale no Cofre do motor (toque no carro na garagem): o mecânico já acerta o gicleur para a peça nova.",
    ]);
  return dicas;
}

function ateAPeca({ cat, nome }: ItemDaLista): Dica[] {
  // With a search running, the shelf's category no longer matters.
  if (lojaCat === cat || lojaBusca)
    return [
      [
        "ze_item",
        ".produto-selo.ze",
        "2. Escolha a peça",
        "O selo LISTA DO ZÉ marca a peça certa. Confira se serve no seu carro e toque em Adicionar.",
      ],
    ];
  const botao = botaoDaCat(cat);
  return botao ? [["ze_cat", botao, "1. Abra a categoria", `${nome} fica em ${CAT_NOME[cat]}. Toque aqui.`]] : [];
}

const naOficina = (): Dica[] => [
  [
    "aula_card",
    ".servico",
    "Aula de acerto",
    "O serviço vai passo a passo: puxada de diagnóstico, leitura, mistura, ponto, puxada para conferir e entrega. Cada passo marca sozinho quando você faz.",
  ],
  ...(aulaAcertoAtiva()
    ? [
        [
          "aula_gic",
          ".dica-ze",
          "Gicleur e ponto",
          "O número em cada gicleur é o tamanho do furo. Os números aqui embaixo são deste motor: troque um, acima ou abaixo, e depois puxe no Vorara.",
        ] as const,
      ]
    : []),
];

const noDino = (): Dica[] => [
  [
    "aula_dino",
    ".servico",
    "Aula de acerto",
    "Primeiro puxe o carro como o cliente trouxe: a puxada de diagnóstico mostra a lambda (mistura) e a detonação. O cartão diz o que fazer com os números deste carro.",
  ],
];

const DA_JANELA: Readonly<Record<string, () => Dica[]>> = { internet: naLoja, oficina: naOficina, dyno: noDino };

/** Queues what the open window has to teach about shopping list and bench. */
export function dicasAulas(): void {
  // `hasOwn` keeps a window without lessons, or one named like an inherited object property, from
  // being called as a builder.
  if (!S || modo !== "hub" || !janela || !Object.hasOwn(DA_JANELA, janela)) return;
  for (const dica of DA_JANELA[janela]()) if ($(dica[1], UI)) ensina(...dica);
}
