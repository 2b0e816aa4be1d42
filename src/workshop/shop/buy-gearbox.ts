/*
 * Runs the purchase and fitting dialogs for a gearbox. confirmaCaixa is the entry: a gearbox in
 * the stock is only fitted, any other is offered for tomorrow or by courier now. The adaptation
 * kit stays a separate debt until fitting, so an order for tomorrow charges the gearbox alone,
 * while the courier path first checks that the cash covers gearbox, kit and courier together. A
 * successful fitting ends in depoisDeInstalar, which redraws and plays waiting scenes.
 */
import { CAIXAS, caixaCambio, caixaFabrica, part } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { ganchos, S, brl } from "../../core";
import { buildOf, pagar, receberItem } from "../../save";
import { abrir, modal, refresh, toast } from "../../shell";
import { fila, tocarFila } from "../../characters";
import { custoFrete } from "./freight";
import { encomenda } from "./orders";
import {
  linhaDeAviso,
  paragrafo,
  kitCaixa,
  kitPagoCx,
  nomeCaixa,
  textoKitCx,
  instalarCaixa,
  kitDevido,
} from "../../powertrain";

function depoisDeInstalar(som: "ok" | "vitoria"): void {
  ganchos.somUi?.(som);
  refresh();
  if (fila.length) tocarFila(() => abrir("oficina"));
}

/**
 * Entries that don't apply come out as a falsy value instead of a paragraph. The gearbox that
 * leaves is mentioned only if it is neither "serie" nor the car's factory one.
 */
function textoDaCompra(car: string, id: string): Filho {
  const b = buildOf(car);
  const atual = caixaCambio(b);
  const kit = kitCaixa(car, id, b);
  const { conv, trava } = CAIXAS[id];
  return [
    paragrafo(part("caixa", id)?.ef),
    kitPagoCx(b, id)
      ? linhaDeAviso("Kit", "ok", "O kit de adaptação desta caixa já está no carro.")
      : linhaDeAviso(
          `Kit ${brl(kit.preco)}`,
          "al",
          `${textoKitCx(kit)}. Pago uma vez: se você tirar e puser de novo, não cobra.`,
        ),
    atual !== "serie" && atual !== caixaFabrica(car) && paragrafo(`O ${nomeCaixa(atual)} sai e vai para o estoque.`),
    conv &&
      paragrafo(
        `Sem embreagem: na largada você segura o carro no freio${trava ? " ou na trava de largada" : ""}, pisa fundo e solta no verde.`,
      ),
  ];
}

/** Orders the gearbox for the next day; its kit is paid when it is fitted. */
function pedeParaAmanha(id: string, preco: number): void {
  // Payment comes first: when it is refused, nothing is ordered and the dialog's choice has no
  // effect.
  if (!pagar(preco)) return;
  encomenda([{ cat: "caixa", id }]);
  toast("Pedido feito: o câmbio chega amanhã (o kit você paga na instalação)", "ok");
  refresh();
}

/** What a gearbox costs that comes and is fitted today: itself, its kit and the courier. */
function contaDeHoje(car: string, id: string): { preco: number; taxa: number; total: number } {
  // The courier's charge is worked out on gearbox plus kit. Without the pass, a gearbox of 3000
  // with a kit of 500 gives 60 + 140 = 200, so the total is 3700.
  const preco = part("caixa", id)?.preco ?? 0;
  const kit = kitDevido(car, id, buildOf(car));
  const taxa = custoFrete("expresso", preco + kit);
  return { preco, taxa, total: preco + kit + taxa };
}

/** The courier brings it and it is fitted at once. */
export function compraAgora(car: string, id: string): void {
  const { preco, taxa, total } = contaDeHoje(car, id);
  // Checks the total with the kit before anything is paid. Otherwise the cash could cover the
  // gearbox and courier but not the kit needed to fit it.
  if (S.money < total) {
    toast("Dinheiro insuficiente", "pe");
    return;
  }
  // The kit is left out because it is due at fitting: of a total of 3700 with a kit of 500, 3200
  // are taken here.
  if (!pagar(preco + taxa)) return;
  receberItem({ cat: "caixa", id });
  if (instalarCaixa(car, id)) depoisDeInstalar("vitoria");
  else refresh();
}

/** Asks before a gearbox is bought or fitted. */
export function confirmaCaixa(car: string, id: string): void {
  const peca = part("caixa", id);
  // The original gearbox isn't sold here; its row in the list has its own action.
  if (!peca || id === "serie") return;
  const kit = kitDevido(car, id, buildOf(car));
  const corpo = el("div", { class: "pilha" }, textoDaCompra(car, id));
  if (S.estoque.some((item) => item.cat === "caixa" && item.id === id)) {
    modal(`Instalar o ${peca.nome}?`, corpo, [
      { t: "Cancelar" },
      {
        t: kit > 0 ? `Pagar o kit e instalar · ${brl(kit)}` : "Instalar",
        pri: true,
        // The sound, redraw and scenes follow only if instalarCaixa reports success.
        fn: () => void (instalarCaixa(car, id) && depoisDeInstalar("ok")),
      },
    ]);
    return;
  }
  const { preco, total } = contaDeHoje(car, id);
  modal(peca.nome, corpo, [
    { t: "Cancelar" },
    // No gearbox is so cheap that it would cost freight.
    { t: `Amanhã · ${brl(preco)}`, fn: () => pedeParaAmanha(id, preco) },
    {
      t: `Motoboy agora e instala · ${brl(total)}`,
      pri: true,
      fn: () => compraAgora(car, id),
    },
  ]);
}
