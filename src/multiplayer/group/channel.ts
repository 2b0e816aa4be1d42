import { canalDe, type EstadoDeEntrada, type MensagemDeSala } from "../../contract";
import { protege } from "../../shell";
import { trackPresenca, presenca } from "./presence";
import { recebe } from "./receive";
import type { EstadoSala } from "./state";
import { ehAtual } from "./world";

/** ms that the room's channel may take to open. */
const ENTRADA = 12_000;

/** Joins the room's channel, which from then on finds its way back by itself. Rejects when it doesn't open. */
export async function abreCanal(st: EstadoSala): Promise<void> {
  const canal = await st.mundo.canal<"sala">(canalDe.sala(st.sala.id));
  if (!canal || !ehAtual(st)) throw new Error("sem rede");
  st.canal = canal;
  canal
    .aoReceber((m) => {
      if (ehAtual(st)) protege("sala online", () => recebe(st, m as MensagemDeSala));
    })
    .aoMudarPresenca((presentes) => {
      if (ehAtual(st)) protege("sala online", () => presenca(st, presentes));
    });
  await new Promise<void>((pronto, falha) => {
    st.mundo.corridas.depois(ENTRADA, () => falha(new Error("tempo esgotado")));
    canal.entra((estado: EstadoDeEntrada) => {
      if (estado !== "SUBSCRIBED") {
        if (!st.canalOk) falha(new Error(estado));
        return;
      }
      st.canalOk = true;
      st.presJ = "";
      trackPresenca(st, true);
      pronto();
    });
  });
}
