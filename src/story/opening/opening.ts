import { esqueceCenas } from "../stage/scene-queue";
import { defaultBuild } from "../../catalogue";
import { poeLocal, irModo, janela, poeJanela } from "../../shell";
import { entrarJogo } from "../../city";
import { ganchos, poeS, type Save, S } from "../../core";
import { sela } from "../../platform";
import { salvar, saveDoTexto } from "../../save";
import { cenaAtual } from "../stage/current-scene";
import { fila, tocarFila } from "../../characters";
import { abrirMonteSeuCarro } from "./car-builder";
import { montaCarroAbertura } from "./opening-car";
import { escolhaDe, PADRAO_ABERTURA } from "./opening-record";
import { CARTAO_ABERTURA } from "./opening-scenes";

/** The whole game as a text, as the device would keep it. */
function retrato(): string {
  const copia = { ...S };
  sela(copia);
  return JSON.stringify(copia);
}

/** Fields of the achievements, which what the opening earned stays in. */
type ComConquistas = Save & { conq?: unknown };

/**
 * Puts the game of before in the place of the opening's; false when its text is no game. It comes from a save that may
 * have been edited: it is checked like any game from outside, and keeps the outer game's mark.
 */
function volta(): boolean {
  const { editado, editadoEm, abertura } = S;
  const antes = saveDoTexto(abertura!.snap);
  if (!antes) return false;
  if (editado) Object.assign(antes, { editado, editadoEm });
  poeS(antes);
  return true;
}

/** Starts the opening in the game that was just created. */
export function comecarAbertura(): void {
  S.abertura = { snap: retrato(), fase: "cena", ...PADRAO_ABERTURA };
  montaCarroAbertura();
  salvar();
  fila.push(CARTAO_ABERTURA, "ab_inicio");
  tocarFila(abrirMonteSeuCarro);
}

/** An opening that the page was closed in starts again; false when there is none. */
export function retomarAbertura(): boolean {
  if (!S?.abertura) return false;
  volta();
  delete S.abertura;
  esqueceCenas();
  salvar();
  comecarAbertura();
  return true;
}

/** The key changes hands, and with it ends the opening. */
export function entregaAChave(): void {
  const { abertura } = S;
  // Already on its way.
  if (!abertura || (abertura.fase === "derrota" && cenaAtual)) return;
  abertura.fase = "derrota";
  salvar();
  fila.push("ab_derrota");
  tocarFila(finalizarAbertura);
}

/** The night leaves nothing but the memory of it, and the first day begins. */
export function finalizarAbertura(): void {
  const { abertura, diamantes } = S;
  if (!abertura) return;
  const { conq } = S as ComConquistas;
  if (volta()) {
    if (conq) (S as ComConquistas).conq = conq;
    if (diamantes !== undefined) S.diamantes = diamantes;
  } else {
    Object.assign(S, { owned: ["fernao"], cur: "fernao", builds: { fernao: defaultBuild("fernao") }, tunes: {} });
  }
  delete S.abertura;
  S.flags["abertura_vista"] = true;
  S.aberturaCarro = escolhaDe(abertura);
  salvar();
  // The race led to the street.
  poeLocal("garagem");
  const cartao = ganchos.ATOS?.[0];
  fila.push(...(cartao ? [{ cartao }] : []), "intro");
  tocarFila(entrarJogo);
}

/** The hub may not be entered while the opening runs: whatever leads there costs the key. True when it took over. */
export function semHubNaAbertura(): boolean {
  if (!S.abertura) return false;
  entregaAChave();
  return true;
}

function fimDaReprise(): void {
  if (!S.flags["abertura_vista"]) {
    S.flags["abertura_vista"] = true;
    salvar();
  }
  poeJanela(null);
  irModo("hub");
}

/** Shows the opening again, with the car that was chosen in it. */
export function verAbertura(): void {
  if (!S) return;
  if (janela !== null) poeJanela(null);
  fila.push(CARTAO_ABERTURA, "ab_inicio", "ab_racha_resumo", "ab_derrota");
  tocarFila(fimDaReprise);
}
