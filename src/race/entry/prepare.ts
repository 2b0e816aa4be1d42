import { salvar } from "../../save";
import { OPC } from "../../platform";
import { type Corrida, ganchos, type Race, S } from "../../core";
import { type ArEChao, type Clima, climaDoDia, escapeSuper, LEN, type Sim, ESCAPE } from "../../sim";
import { BURN } from "../run/burnout";
import { periodoDaRoda } from "../scene/driven-wheel";
import { esperaRival } from "../rival/awaited-rival";
import { preparaRival } from "../rival/rival-run";
import { giroDeArme } from "../run/stage";
import { comecaFita } from "../inputs/tape";
import { corrida, poeRace, race } from "../state";
import { carroDoJogador } from "./players-car";
import { distDe, valeAposta } from "./ticket";
import type { FaseCorrida, Rival } from "../types";
import type { SerieEmCurso } from "./series-record";
import { smokeParts } from "../scene/tyre-smoke";

declare module "../../core/records" {
  interface Save {
    /** The rival series under way. */
    serie?: SerieEmCurso | null;
  }
}

/** Phases that a race can be built for. */
type FasePreparada = Exclude<FaseCorrida, "fim">;

const ESCAPE_LONGO = 480;

/** Length of the escape area behind a run of `dist` m. */
export const escapeDe = (dist: number): number => (dist > LEN + 1 ? ESCAPE_LONGO : ESCAPE);

/** Grip of the track: unprepared, prepared for the day, or the street as the weather leaves it. */
export const preparoDe = (c: Pick<Corrida, "local" | "noprep">, clima: Clima): number =>
  c.noprep ? 0.6 : c.local === "pista" ? clima.preparo : clima.molhado;

/** Air and ground of a race in that weather: what its cars really run. */
export const arEChao = (c: Pick<Corrida, "local" | "noprep">, clima: Clima): ArEChao => ({
  dens: clima.dens,
  clima,
  preparo: preparoDe(c, clima),
});

/** Rain, or a track without glue: no car comes near there to what is predicted for it. Null where the prediction holds. */
export function arEChaoDificil({ clima }: Race): ArEChao | null {
  const c = corrida;
  return c && (clima.chuva || c.noprep) ? arEChao(c, clima) : null;
}

/** A heat that starts and never ends counts as lost: the save knows from here on. */
function marcaSerie(c: Corrida): void {
  const { serie } = S;
  if (!c.serie || !serie || serie.ev !== c.ev || serie.largou != null) return;
  serie.largou = serie.n;
  salvar();
}

function corridaNova(c: Corrida, fase: FasePreparada, s: Sim, rival: Rival | null, clima: Clima): Race {
  const { dist, id, b, t } = s;
  const rolando = !!c.rolando;
  const sozinho = !rival && !c.rival && c.local === "pista" && dist <= LEN && !rolando;
  return {
    s,
    rival,
    local: c.local,
    fase,
    clock: 0,
    tree: 0,
    greenAt: null,
    released: null,
    done: false,
    foul: false,
    auto: OPC.cambio === "auto",
    log: [],
    logT: 0,
    trocas: [],
    pedalBaixo: 0,
    riscoCx0: s.riscoCx,
    tremor: 0,
    picoBoost: 0,
    picoDuty: 0,
    lamMax: 0,
    slipMax: 0,
    picoRpm: 0,
    wheelieMax: 0,
    escape: false,
    dist,
    escapeM: escapeSuper(dist, escapeDe(dist), id, b, t),
    rolando,
    fantasma: sozinho ? (ganchos.fantasmaDe?.("pista") ?? null) : null,
    clima,
    gotas: [],
    perTr: fase === "burnout" ? periodoDaRoda(s) : 0,
    pops: [],
    acumFum: 0,
    resultado: null,

    x0: fase === "burnout" ? BURN.inicio : 0,
    alinhando: false,
    burnAng: 0,
    freeAng: 0,
    burnRpm: 900,
    burnV: 0,
    quente: false,
    corteT: 0,
    bovArmado: false,
    noCorte: false,
    fritando: 0,
    temp: null,
    bm: null,
    bf: "entrando",
    burnFez: false,
    burnSolta: 0,
    burnFundo: 0,
    burnSeco: false,
    bPausa: 0,
    xPara: BURN.linha,
    molhado: 0,
    bT: 0,
    embAnt: false,
    embSegurou: false,
    embSoltou: false,
    embCorte: false,
    burn: null,
    pneuFora: 0,
    pneuForaT: 0,
    bDica: 0,
    gastoBurn: {},

    pro: c.arvore === "pro",
    armadoEm: null,
    armT: 0,
    treeTimes: null,
    treeTimesRival: null,
    rpmArme: giroDeArme,
    empurrou: false,
    quebrouStage: null,
    semLargada: false,
    fase2sLargada: 0,
    f2sLargada: 0,
    flash: 0,
    avisouPe: false,
  };
}

/**
 * Builds the live race of a phase from the current ticket. The rival is drawn with the lobby and stays for the whole
 * run; `mesmoRival` keeps it in a new lobby too.
 */
export function prepararCorrida(fase: FasePreparada, mesmoRival = fase !== "lobby"): void {
  const c = corrida;
  if (!c) return;
  if (fase !== "lobby") {
    valeAposta();
    marcaSerie(c);
  }
  const dist = distDe(c);
  const clima = c.clima ?? climaDoDia(S.dia);
  const preparo = preparoDe(c, clima);
  const doRival = {
    local: c.local,
    burn: true,
    feather: true,
    dens: clima.dens,
    clima,
    preparo,
    ...(dist > LEN && { dist }),
  };
  const conhecido = mesmoRival && race?.rival;
  const vem = !conhecido && !!c.rival && fase === "lobby";
  const rival = vem ? null : conhecido || preparaRival(c, doRival, dist);
  const semFuro = !!c.aula || !!c.online || fase === "lobby" || fase === "burnout";
  const linha = { local: c.local, clima, preparo, dist, semFuro };
  const R = corridaNova(c, fase, carroDoJogador(linha, fase === "tree"), rival, clima);
  if (vem) esperaRival(R, c, doRival, dist);
  poeRace(R);
  if (fase === "tree") comecaFita(R.s, linha);
  if (fase === "rolando") ganchos.iniciarRolando?.(R);
  smokeParts.length = 0;
}
