import { ganchos, type Race } from "../../core";
import { $ } from "../../platform";
import { atualizaBotaoAlinhar } from "../run/burnout";
import { acendeControles, botoesPedidos } from "./asked-controls";
import { dicaBurnout } from "./burnout-tip";
import { dicaPassada } from "./run-tip";
import { luzPedeTroca } from "./shifts";
import { dicaStage } from "./stage-tip";
import { corrida, race } from "../state";

function dicaDaFase(R: Race): string {
  if (R.fase === "burnout") return dicaBurnout(R);
  if (R.fase === "tree") return dicaStage(R);
  if (R.fase === "rolando") return ganchos.textoRolando?.(R) ?? "";
  return R.fase === "run" ? dicaPassada(R) : "";
}

/** The tip of this moment; the ticket may have its own, and in the track lesson its box speaks instead. */
export function textoDica(R: Race): string {
  if (corrida?.aula && R.fase !== "fim") return "";
  return corrida?.dica?.(R) ?? dicaDaFase(R);
}

function marca(e: HTMLElement, campo: string, valor: string): void {
  if (e.dataset[campo] !== valor) e.dataset[campo] = valor;
}

/** Which controls the moment asks for: their look follows it. */
function atualizaControles(caixa: HTMLElement, R: Race): void {
  const { fase, s, released } = R;
  marca(
    caixa,
    "fase",
    fase === "burnout" || fase === "rolando" || (fase === "tree" && released === null) ? fase : "run",
  );
  marca(caixa, "chegou", s.x >= R.dist && !s.chuteOn ? "1" : "0");
  marca(caixa, "troca", luzPedeTroca(R) ? "1" : "0");
  // A teacher points at them himself.
  if (!corrida?.aula) acendeControles(botoesPedidos(R), R);
}

/** Under way: the first change of gear is still to be looked up in the legend of the keys. */
const andando = ({ fase, released, livre }: Race): boolean =>
  fase === "run" && (livre ? !livre.parado : released !== null);

/** Refreshes the tip over the race, and what else of the interface follows the state; only what changed is written. */
export function atualizaDica(): void {
  const R = race;
  const dica = $("#dica-c");
  if (!R || !dica) return;
  const texto = textoDica(R);
  dica.hidden = !texto;
  if (dica.textContent !== texto) dica.textContent = texto;
  atualizaBotaoAlinhar();
  const caixa = $(".toque");
  if (caixa) atualizaControles(caixa, R);
  const legenda = $("#rodape-c");
  if (legenda) legenda.hidden = andando(R) && (R.auto || R.s.gear > 0);
}
