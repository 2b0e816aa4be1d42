import { mostraNaOficina } from "../../workshop";
import { CARS } from "../../catalogue";
import { el } from "../../platform";
import { S } from "../../core";
import { abrir, type BotaoModal, modal, temJanela } from "../../shell";
import { carroOficina } from "../bench-car";

/** A button that opens a window, as long as somebody fills it. */
const leva = (t: string, app: string, args?: Parameters<typeof abrir>[1], antes?: () => void): BotaoModal[] =>
  temJanela(app)
    ? [
        {
          t,
          fn: () => {
            antes?.();
            abrir(app, args);
          },
        },
      ]
    : [];

/** What the shop does for the car on its bench, from the board at its front. */
export function menuOficina(): void {
  const doCliente = S.bancada === "cliente" && !!S.cliente;
  const carro = CARS[carroOficina().id].nome + (doCliente ? " (carro do cliente)" : "");
  const [cofre, ...outros] = [
    ...leva("Cofre e peças", "oficina", undefined, () => mostraNaOficina("pecas")),
    ...leva("Módulo de injeção", "modulo"),
    ...leva("Pneus", "oficina", { sel: "pneu" }),
    ...leva("Estoque", "oficina", undefined, () => mostraNaOficina("estoque")),
    ...leva("Comprar peças", "internet"),
    ...leva("Serviços do Vorara", "quadro", { filtro: "servico" }),
    ...leva("Dinamômetro", "dyno"),
    { t: "Fechar" },
  ];
  modal(
    "Quadro da Pistarra",
    el("p", { class: "mut" }, `${carro}: o que fazer? Para puxar no dinamômetro, entre no box.`),
    [{ ...cofre, pri: true }, ...outros],
  );
}
