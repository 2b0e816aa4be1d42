import { type Build, ganchos, linha, S, type Tune, brl } from "../../core";
import { buildOf, type Entrega, tuneOf } from "../../save";
import { type BotaoModal, refresh, toast } from "../../shell";
import { peakPower } from "../../sim";
import { custoMotoboy, motoboyPedido } from "../../workshop";

/** Reais an hour, up to so many cv. */
const HORA_MECANICO: readonly (readonly [cv: number, reais: number])[] = [
  [150, 150],
  [300, 250],
  [600, 400],
  [1000, 650],
  [Infinity, 900],
];

const HORAS_MECANICO: Readonly<Record<string, number>> = { step3: 1, susp: 2, modulo: 2 };

function picoDe(id: string, b?: Build, t?: Tune): number {
  try {
    return peakPower(id, b ?? buildOf(id), t ?? tuneOf(id)).cv;
  } catch {
    return 0;
  }
}

/** The mechanic's hour for a car of that power. */
export function horaMecanico(id: string, b?: Build, t?: Tune): number {
  const cv = picoDe(id, b, t);
  return (HORA_MECANICO.find(([ate]) => cv <= ate) ?? HORA_MECANICO[0])[1];
}

/** What a ready setup costs; with Bia in the crew the module costs half. */
export function precoMecanico(servico: string, id: string, b?: Build, t?: Tune): number {
  const preco = horaMecanico(id, b, t) * (linha(HORAS_MECANICO, servico) ?? 1);
  return servico === "modulo" && S.flags["bia_equipe"] ? Math.round(preco / 2 / 50) * 50 : preco;
}

const total = (pedidos: readonly Entrega[]): number => pedidos.reduce((soma, e) => soma + custoMotoboy(e), 0);

/** In the sleep dialog: what comes tomorrow, brought now. */
export function botoesMotoboy(): BotaoModal[] {
  const pedidos = S.entregas.filter(({ dia }) => dia === S.dia + 1);
  if (!pedidos.length) return [];
  const custo = total(pedidos);
  return [
    {
      t: `Motoboy agora · ${custo ? brl(custo) : "grátis"}`,
      fn: () => {
        if (S.money < total(pedidos)) {
          toast("Dinheiro insuficiente", "pe");
          ganchos.somUi?.("mover");
          return;
        }
        pedidos.forEach(motoboyPedido);
        refresh();
      },
    },
  ];
}
