import { motivoRua199 } from "../entry/power-rules";
import { impedeCorrer } from "../../workshop";
import { carroCurto } from "../../catalogue";
import {
  local,
  localAnt,
  poeLocal,
  abrir,
  corridaAberta,
  janela,
  janelaArgs,
  poeJanela,
  poeModo,
  renderUI,
  toast,
} from "../../shell";
import { type Corrida, ganchos, milhar, type Race, S } from "../../core";
import { condDe } from "../../save";
import type { Pn } from "../../sim";
import { armarLivre, fechaSaidaLivre, LIVRE_PARADO, LIVRE_X0, segueAndando } from "./free-drive-car";
import { dicaLivre } from "./free-drive-hint";
import type { VoltaLivre } from "./free-drive-record";
import { resumoLivre } from "./free-drive-summary";
import { fechaModLivre, modFechado } from "./free-drive-tuning";
import { gastaLivre } from "./free-drive-wear";
import { soltaTeclas } from "../input";
import { fechaCorrida } from "../entry/leave";
import { prepararCorrida } from "../entry/prepare";
import { vinheta } from "../result/result";
import { depoisDasCenas } from "../result/result-actions";
import { poeFaixa } from "../result/result-banner";
import { corrida, poeCorrida, race } from "../state";

/** Metres to drive before a planned puncture. */
const FURO = { de: 200, ate: 2500 };

/** The place and window that the player is in. */
const daqui = (): VoltaLivre => ({
  local,
  localAnt,
  janela,
  janelaArgs: { ...janelaArgs },
});

const bilhete = (volta: VoltaLivre): Corrida => ({
  tipo: "livre",
  livre: true,
  titulo: "Modo livre",
  local: "rua",
  regras: "livre",
  rival: null,
  premio: 0,
  cenario: "avenida",
  volta,
  dica: dicaLivre,
});

/** The tyre model planned the puncture for one short run: an outing has it later on the road. */
function furoDaVolta({ s }: Race): Pn["furoEm"] {
  const furo = s.pn?.furoEm ?? null;
  if (furo) Object.assign(furo, { x: FURO.de + Math.random() * (FURO.ate - FURO.de), andou: 0 });
  return furo;
}

function avisaReboque({ id, kg }: { id: string; kg: number }): void {
  toast(
    `Rebocando o ${carroCurto(id)} na carretinha: ${milhar(Math.round(kg))} kg a mais e sem racha neste passeio.`,
    "ok",
  );
}

/** Turns a prepared race into an outing: no rival, no tree, no finish. */
export function iniciarLivre(R: Race): void {
  Object.assign(R, { dist: Number.POSITIVE_INFINITY, escapeM: 0, released: null, greenAt: null, clock: 0 });
  R.livre = {
    saidas: 0,
    melhor: {},
    med: null,
    ultMed: null,
    ultimo: null,
    vmax: 0,
    km: 0,
    parado: true,
    tParado: 0,
    segurou: false,
    revT: 0,
    dump: 0,
    trecho: null,
    quebrou: false,
    suspFim: false,
    aviso201: false,
    pneuAvisou: false,
    calorDito: new Set(),
    pneuTroca: false,
    pneuSaiu: condDe(S.cur, "pneu"),
    furo: furoDaVolta(R),
    mod: modFechado(),
  };
  ganchos.zeraModRolo?.();
  R.rebocando = ganchos.cargaPasseio?.(S.cur) ?? null;
  armarLivre(R, LIVRE_X0);
  if (R.rebocando) avisaReboque(R.rebocando);
  else ganchos.RuaOnline?.entrar?.(R);
}

/** Takes the current car out on the avenue. */
export function entrarLivre(volta?: VoltaLivre): void {
  if (!S || corridaAberta()) return;
  const motivo = impedeLivre();
  if (motivo) {
    toast(motivo, "pe");
    return;
  }
  poeCorrida(bilhete(volta ?? daqui()));
  soltaTeclas();
  prepararCorrida("run");
  iniciarLivre(race!);
  poeModo("corrida");
  poeJanela(null);
  ganchos.somUi?.("engate");
  renderUI();
}

/** Puts the player back into the city; the window is the caller's matter. */
function voltaAoLugar(volta: VoltaLivre | undefined): void {
  poeLocal(volta?.local ?? "garagem", volta?.localAnt);
}

/** From the summary to where the outing began, after the scenes that wait. */
export function voltarDoLivre(): void {
  const volta = corrida?.volta;
  ganchos.RuaOnline?.sair?.();
  fechaCorrida();
  ganchos.zeraModRolo?.();
  depoisDasCenas(() => {
    voltaAoLugar(volta);
    if (volta?.janela) {
      abrir(volta.janela, volta.janelaArgs);
      return;
    }
    poeJanela(null);
    poeModo("hub");
    ganchos.somUi?.("ok");
    renderUI();
  });
}

/** Ends the outing without a summary: the street makes a race of it. */
export function saiLivreSemResumo(R: Race): void {
  const volta = corrida?.volta;
  fechaModLivre(R, true);
  if (R.fase !== "fim") {
    fechaSaidaLivre(R);
    gastaLivre(R);
  }
  voltaAoLugar(volta);
  fechaCorrida();
  ganchos.zeraModRolo?.();
}

/** Ends the driving and shows the summary, after a blow-up behind its banner. */
export function abrirResumoLivre(R: Race, quebrou: boolean): void {
  soltaTeclas();
  fechaModLivre(R, true);
  R.fase = "fim";
  R.resultado = resumoLivre(R);
  if (quebrou) {
    poeFaixa(R, { titulo: "Xii, quebrô!", texto: R.s.broke ?? "", tipo: "ruim" });
    vinheta("derrota");
  } else ganchos.somUi?.("ok");
  renderUI();
}

/** The engine broke and the car has come to a stop. */
export function quebraLivre(R: Race): void {
  const L = R.livre;
  if (!L || L.quebrou) return;
  L.quebrou = true;
  fechaSaidaLivre(R);
  gastaLivre(R);
  abrirResumoLivre(R, true);
}

/** Leaves free drive, one thing at a time unless forced: what lies on top, the driving, the summary. */
export function sairLivre(forcar = false): void {
  const R = race;
  if (!R?.livre) return;
  if (R.fase === "fim") {
    if (R.faixa) R.faixa.click();
    else voltarDoLivre();
    return;
  }
  if (!forcar) {
    const { aberto, carb } = R.livre.mod;
    if (aberto || carb) {
      fechaModLivre(R);
      return;
    }
    if (ganchos.RuaOnline?.fechaAberto?.()) return;
  }
  fechaSaidaLivre(R);
  gastaLivre(R);
  abrirResumoLivre(R, false);
}

/** Why the current car may not drive on the avenue, or null. */
const impedeLivre = (): string | null => impedeCorrer(S.cur) ?? motivoRua199(S.cur);

/** From the summary back behind the wheel. */
export function continuarLivre(): void {
  const R = race;
  if (!R?.livre || R.fase !== "fim" || R.s.broke) return;
  const motivo = impedeLivre();
  if (motivo) {
    toast(motivo, "pe");
    return;
  }
  R.fase = "run";
  R.resultado = null;
  R.faixa = null;
  if (R.s.v < LIVRE_PARADO) armarLivre(R);
  else segueAndando(R);
  ganchos.somUi?.("ok");
  renderUI();
}

/** Stands the armed car elsewhere on the avenue; false when it can't be moved now. */
export function posicionaLivre(R: Race, x: number): boolean {
  const L = R.livre;
  if (!L || R.fase !== "run" || !L.parado || L.mod.desligado || R.s.broke || !Number.isFinite(x)) return false;
  armarLivre(R, Math.max(LIVRE_X0, x));
  return true;
}
