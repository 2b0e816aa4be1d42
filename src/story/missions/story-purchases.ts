/*
 * Takes the player through a purchase that a mission asks for: checks, a dialog, then payment. The
 * paid flag is what both the repeat check and the objective's test read.
 */
import { pagar, salvar } from "../../save";
import { S, brl } from "../../core";
import { abrir, modal, refresh, toast } from "../../shell";
import { missaoDef } from "../assembly/add-block";
import { fila, tocarFila } from "../../characters";
import { tocaAberturaPendente } from "./deferred-scene";
import { ativa, progresso } from "./missions";

const paga = (id: string): boolean => !!S.flags[`compra_${id}`];

/** The payment that a mission asks for; `i` is its objective. */
export function pagarCompra(missao: string, i: number): void {
  const m = missaoDef(missao);
  const o = m?.obj[i];
  if (o?.tipo !== "compra" || !ativa(missao) || paga(o.id)) return;
  // The callback starts the purchase again from its checks.
  if (tocaAberturaPendente(m, () => pagarCompra(missao, i))) return;
  const { id, preco, txt = "", titulo = txt, desc } = o;
  const confirma = (): void => {
    // Checked again at the click, so a payment made meanwhile isn't charged twice.
    if (paga(id) || !pagar(preco)) return;
    // Must precede progresso, whose test reads this flag.
    S.flags[`compra_${id}`] = true;
    salvar();
    toast(`Pago: ${txt}`, "ok");
    progresso("compra", { id });
    if (fila.length) tocarFila(() => abrir("quadro"));
    else refresh();
  };
  modal(titulo, `${desc ? `${desc} ` : ""}Custa ${brl(preco)}. Você tem ${brl(S.money)}.`, [
    { t: "Agora não" },
    { t: "Pagar", valor: brl(preco), pri: true, fn: confirma },
  ]);
}
