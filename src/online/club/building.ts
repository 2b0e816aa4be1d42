import { CARS, mkBuild } from "../../catalogue";
import type { RespostaDe } from "../../contract";
import { type Build, linha, MAN, modeloDe, S } from "../../core";
import { buildOf } from "../../save";
import { janela, modo } from "../../shell";
import { ESTADO } from "../account/cloud-state";
import { chama, type Resultado, semFuncao } from "../account/connection";
import { limpaApelido, limpaNumero } from "../account/typed-texts";
import { modeloDeFora, nivelDe } from "../presence/drivers";
import { recebeDesafios } from "../presence/inbox";
import { meuNivel, pulso } from "../presence/pulse";
import { buildDoResumo } from "../summary/read-summary";
import { resumoBuild } from "../summary/write-summary";
import { etValido, meuEt, temJogo } from "../window/drivers-times";
import { Insistencia } from "../window/retry";
import { acessoClube } from "./access";

type NoClube = RespostaDe<"predio_agora">;
type CarroDeFora = RespostaDe<"predio_carros">[number];

/** Somebody in the club, with the car as it stands there. */
export interface NaVaga {
  id: string;
  apelido: string;
  numero: number;
  carro: string;
  pintura: string | null;
  nivel: number | null;
  et: number | null;
  eu: boolean;
  /** Changes with every change of the car. */
  bv: string | null;
  sigla: string;
}

export const VAGAS = 16;
const MS = 25_000;

export const PREDIO = {
  pilotos: [] as NaVaga[],
  total: 0,
  /** The last answer, ms; 0 before the first. */
  em: 0,
  /** This server has no club. */
  sem: false,
  insiste: new Insistencia(),
};

const carros = new Map<string, CarroDeFora>();
let indo = false;
/** The car with which the player was announced. */
let entrouCom: string | null = null;

export const clubeAberto = (): boolean => modo === "hub" && janela === "clube";

/** Told when there is something new to see. */
let mudou = (): void => {};
export const aoMudarPredio = (fn: () => void): void => {
  mudou = fn;
};

const pinturaDaqui = (p: string | null): string | null => (p && linha(MAN?.paints, p) ? p : null);

function limpa(p: NoClube["pilotos"][number]): NaVaga | null {
  const carro = modeloDeFora(p.carro);
  if (!p.id || !carro) return null;
  return {
    ...{ id: p.id, carro, eu: p.eu === true, bv: p.bv },
    apelido: limpaApelido(p.apelido),
    numero: limpaNumero(p.numero),
    pintura: pinturaDaqui(p.pintura),
    nivel: nivelDe(p.nivel),
    et: etValido(p.et_pista),
    sigla: (p.equipe?.sigla ?? "").slice(0, 5),
  };
}

function predioRecebe({ pilotos, total }: NoClube): void {
  PREDIO.pilotos = pilotos.flatMap((p) => limpa(p) ?? []).slice(0, VAGAS);
  PREDIO.total = Math.max(PREDIO.pilotos.length, Math.round(total) || 0);
  PREDIO.em = performance.now();
  const ids = new Set(PREDIO.pilotos.map((p) => p.id));
  for (const id of carros.keys()) if (!ids.has(id)) carros.delete(id);
}

const podePedir = (): boolean => acessoClube() === "ok" && !!ESTADO.cliente && !PREDIO.sem && temJogo();

/** One request at a time; its answer fills the places. True when it came. */
async function predioPede(faz: () => Promise<Resultado<NoClube>>): Promise<boolean> {
  if (!podePedir() || indo) return false;
  const conta = ESTADO.usuario?.id;
  indo = true;
  const r = await faz();
  if (ESTADO.usuario?.id === conta) {
    PREDIO.insiste.anota(!!r.data);
    if (r.data) {
      predioRecebe(r.data);
      await predioCarros();
    } else if (semFuncao(r)) {
      PREDIO.sem = true;
      PREDIO.pilotos = [];
    }
  }
  indo = false;
  mudou();
  return !!r.data;
}

/** Only cars that have changed are asked for. */
async function predioCarros(): Promise<void> {
  const p_ids = PREDIO.pilotos.filter((p) => p.bv && carros.get(p.id)?.bv !== p.bv).map((p) => p.id);
  if (!p_ids.length) return;
  const r = await chama("predio_carros", { p_ids });
  for (const c of r.data ?? []) carros.set(c.user_id, c);
}

/** Changes once the car's own build is known. */
export const versaoDoCarro = (id: string): string => carros.get(id)?.bv ?? "";

/** The car as its owner built it; until that is known, the factory's in the same paint. */
export function buildNaVaga(p: NaVaga): Build {
  const c = carros.get(p.id);
  if (c?.build && modeloDe(c.carro) === p.carro)
    return buildDoResumo(p.carro, c.build, pinturaDaqui(c.pintura) ?? p.pintura, p.numero, p.apelido);
  return mkBuild(p.carro, { ...(p.pintura && { paint: p.pintura }), num: p.numero });
}

/** The player walks in, or comes with another car. */
export async function entrarPredio(): Promise<void> {
  const carro = S?.cur;
  if (!podePedir() || indo || !linha(CARS, modeloDe(carro))) return;
  entrouCom = carro;
  const b = buildOf(carro);
  const entrou = await predioPede(() =>
    chama("predio_entrar", {
      p_carro: modeloDe(carro),
      p_pintura: b.paint || null,
      p_build: resumoBuild(carro, b),
      p_nivel: meuNivel(),
      p_et_pista: meuEt("pista"),
      p_et_rua: meuEt("rua"),
      p_desafios: recebeDesafios(),
    }),
  );
  // Nobody heard of it: the next try announces the player again.
  if (!entrou && entrouCom === carro) entrouCom = null;
  void pulso(true);
}

/** Once a second: who is there now, and whether the player still is. */
export function predioTique(agora: number): void {
  if (!clubeAberto()) {
    if (!entrouCom) return;
    entrouCom = null;
    void pulso(true);
    return;
  }
  if (!podePedir() || indo || !PREDIO.insiste.pode(agora)) return;
  if (S.cur !== entrouCom) void entrarPredio();
  else if (agora - PREDIO.em >= MS || PREDIO.insiste.falhou)
    void predioPede(() => chama("predio_agora", { p_limite: VAGAS }));
}

export function esquecePredio(): void {
  Object.assign(PREDIO, { pilotos: [], total: 0, em: 0 });
  PREDIO.insiste.zera();
  carros.clear();
  entrouCom = null;
  mudou();
}
