import { riscoInicialCx, arrefDino } from "../../powertrain";
import { dyno, repousaDino } from "../live-state";
import { ehAwd } from "../../catalogue";
import { emFatias, S } from "../../core";
import { adiantaPedais, soltaTeclas } from "../../race";
import { carCtx, condDe, riscoInicial, climaDinamometro } from "../../save";
import { janela, refresh, temToque } from "../../shell";
import { carSim, climaDoDia, dynoSweep, ligaLenta, massaEixos, type Sim, zera2s, efRoda } from "../../sim";
import { impedeCorrer } from "../../workshop";
import { picoCv } from "../auto/pull-points";
import { zeraModRolo } from "../indash/module-dash-state";
import { correcaoClima } from "./climate-factors";
import { fechaDinoLog } from "./datalogger-state";
import { SEM_QUADRO } from "./dash-layout";
import { type DinoMan, dinoMan, type DizDino, poeDinoMan } from "./run-record";
import { ROLO } from "./roller";

/** The mode that the dyno window opens in. */
export let dinoModo: "auto" | "manual" = "auto";

const RAD_POR_RPM = (2 * Math.PI) / 60;
/** ms after which the operator looks at the setup of a new run. */
const OLHA_EM = 1200;
/** ms that the first message stays. */
const LE_EM = 15_000;

/** Stands the simulated car on the roller: tied down, on a surface that grips, ready to run. */
function poeNoRolo(s: Sim, ef: number, dono: boolean): void {
  s.cxModo = "M";
  zera2s(s);
  ligaLenta(s);
  const { f, r, total } = massaEixos(s.id, s.b, s.t);
  const motriz = ehAwd(s.b) ? total : s.rwd ? r : f;
  const { m, atrito, k2, freio, cintas } = ROLO;
  s.rolo = { m, N: motriz * 9.81 * cintas, atrito, k2, freio };
  s.mu = Math.min(1.6, Math.max(1, s.mu * 1.15));
  // The compound's record is shared by every car.
  s.tire = { ...s.tire, pk: s.tire.pk * 0.06 };
  s.N0 = s.rolo.N;
  s.eta = ef;
  s.jogador = dono;
  s.risco0 = s.risk;
  s.launched = true;
  s.sinceLaunch = 99;
  s.we = 900 * RAD_POR_RPM;
}

/** Why the car stays off, or how one measures with it while nobody has done it yet. */
function primeiraMensagem(recusa: string | null, agora: number): DizDino | null {
  const ate = agora + LE_EM;
  if (recusa) return { tipo: "al", txt: recusa, ate };
  return S.dinoSeq ? null : { tipo: "ok", txt: "Engate a marcha, pise fundo e deixe o giro subir.", ate };
}

/** The car on the bench, put on the roller. */
export function novaSessaoDino(): DinoMan {
  const { id, b, t, cliente } = carCtx();
  const cl = climaDinamometro() ?? climaDoDia(S.dia);
  const cond = (cat: string): number => (cliente ? 100 : condDe(id, cat));
  const s = carSim(id, b, t, {
    local: "rua",
    temp: 0.4,
    condPneu: cond("pneu"),
    condEmb: cond("emb"),
    condCx: cond("caixa"),
    risco: cliente ? 0 : riscoInicial(id),
    riscoCx: cliente ? 0 : riscoInicialCx(id),
    clima: cl,
    dens: cl.dens,
  });
  const ef = efRoda(id, b);
  poeNoRolo(s, ef, !cliente);
  const refPts = dynoSweep(id, b, t, cl);
  const { E } = s;
  const quebrou = !cliente && !!(S.quebrado[id] || S.cxQuebrado?.[id]);
  const recusa = cliente ? null : impedeCorrer(id);
  const agora = performance.now();
  return {
    ...{ id, b, t, cliente, E, s, cl, ef, refPts, quebrou },
    cf: correcaoClima(cl),
    refCv: picoCv(refPts).cv,
    ligado: !quebrou && !b.falta?.length && !recusa,
    marcha: 0,
    tps: 0,
    dump: 0.2,
    segurava: false,
    embToque: false,
    freioToque: false,
    tempo: 0,
    acAm: 0,
    log: [],
    trocas: [],
    seg: null,
    curvaViva: new Map(),
    cvAgora: 0,
    sens: { tAgua: E.tMotor - 4, tOleo: E.tMotor + 2, tAr: E.tAr + 6, pOleo: 0, pComb: 0 },
    riscoCalor: 0,
    riscoOleo: 0,
    falas: {},
    fala: null,
    msg: primeiraMensagem(quebrou ? null : recusa, agora),
    quebra: null,
    ui: null,
    prevEm: agora + OLHA_EM,
    prevista: null,
    ultimaPts: null,
    aoMedir: null,
    mostraRes: false,
    relNovo: false,
    perDyno: 1.2,
    layQ: SEM_QUADRO,
    partes: 0,
    arref: cliente ? { k: 1, ferve: 112, oleo: 0 } : arrefDino(id, b),
    termostato: E.tMotor - 2,
  };
}

/** Takes the car off the roller. */
export function encerraDino(): void {
  const havia = dinoMan !== null;
  poeDinoMan(null);
  fechaDinoLog();
  zeraModRolo();
  if (havia) repousaDino();
}

/** The run still belongs to the car on the bench, with its very records. */
export function mesmoCarroNoRolo(): boolean {
  const { id, b, t, cliente } = carCtx();
  const D = dinoMan;
  return D !== null && D.id === id && D.b === b && D.t === t && D.cliente === cliente;
}

/** A press that asks for the driver's seat: the run and the pedals are made first, then the screen is drawn with them. */
export function pedeManual(): void {
  const partes = function* (): Generator<void, DinoMan | null> {
    if (temToque()) yield* adiantaPedais();
    return mesmoCarroNoRolo() ? null : novaSessaoDino();
  };
  const entra = (nova: DinoMan | null): void => {
    if (janela !== "dyno" || dyno.anim !== null) return;
    if (nova) {
      encerraDino();
      poeDinoMan(nova);
    }
    dinoManualLigar(true);
  };
  emFatias(partes(), entra, { aVista: true });
}

/** Into the driver's seat, or back to the pull that runs by itself. */
export function dinoManualLigar(v: boolean): void {
  if (v && dyno.anim !== null) return;
  dinoModo = v ? "manual" : "auto";
  if (!v) encerraDino();
  else if (!mesmoCarroNoRolo()) {
    encerraDino();
    poeDinoMan(novaSessaoDino());
  }
  fechaDinoLog();
  soltaTeclas();
  if (janela === "dyno") refresh();
}
