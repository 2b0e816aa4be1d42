import type { RachaEnviado } from "../../contract";
import { clamp } from "../../core";
import type { EstadoRacha, Resultado, ResultadoDaRodada, ResultadoDoRacha } from "./state";

const RODADA_MAX = 30_000;

/** What every kind of race tells of the own run. */
function doPiloto(st: EstadoRacha, eu: Resultado | null, rodada: number) {
  return {
    sala_id: st.sala.id,
    carro: st.mundo.meuCarro(),
    local: st.sala.local,
    et: eu?.et ?? null,
    rt: eu?.rt ?? null,
    vel: eu?.vel == null ? null : Math.min(599, eu.vel),
    queimou: eu?.queimou ?? false,
    rodada: clamp(rodada, 1, RODADA_MAX),
  };
}

const venceu = (st: EstadoRacha, vencedor: string | null): boolean | null =>
  vencedor === null ? null : vencedor === st.eu;

function linhaDoRacha(st: EstadoRacha, r: ResultadoDoRacha, rodada: number): RachaEnviado {
  const { op } = st;
  return {
    ...doPiloto(st, r.eu, rodada),
    oponente: op?.id ?? null,
    oponente_apelido: op ? [...op.apelido].slice(0, 20).join("") : null,
    venceu: venceu(st, r.vencedor),
    serie: r.serie,
    wo: r.wo,
    ...(r.serie === 3 && { placar_eu: r.placar.eu, placar_ele: r.placar.ele }),
    oponente_carro: op?.carro ?? null,
    oponente_et: r.ele?.et ?? null,
    oponente_rt: r.ele?.rt ?? null,
    oponente_queimou: r.ele ? r.ele.queimou : null,
  };
}

/** Each racer writes its own row; the server compares both. */
export function gravar(st: EstadoRacha, r: ResultadoDoRacha): void {
  st.mundo.grava(linhaDoRacha(st, r, r.rodada));
}

/** ms after which the server gives out another number, and how often it is asked. */
const ENTRE_NUMEROS = 2500;
const PEDIDOS = 4;

async function numeroNovo({ mundo, sala }: EstadoRacha): Promise<number | null> {
  for (let i = 0; i < PEDIDOS; i++) {
    if (i) await new Promise<void>((pronto) => mundo.depois(ENTRE_NUMEROS, pronto));
    const n = await mundo.proximaRodada(sala.id);
    if (n !== null) return n;
  }
  return null;
}

/** A series that the other gave up has a row of its own, written on call. In a group room the server numbers it. */
export function serieWo(st: EstadoRacha, rodada: number): () => Promise<void> {
  const r: ResultadoDoRacha = {
    eu: null,
    ele: null,
    wo: true,
    motivo: st.saiu,
    vencedor: st.eu,
    rodada,
    semGravar: false,
    serie: st.serie,
    placar: { ...st.placar },
    serieVenc: st.eu,
    serieWo: true,
  };
  const linha = linhaDoRacha(st, r, rodada);
  return async () => {
    const numero = st.grupo ? await numeroNovo(st) : rodada;
    if (numero !== null) st.mundo.grava({ ...linha, rodada: numero });
  };
}

export function gravaRodada(st: EstadoRacha, r: ResultadoDaRodada): void {
  const posicao = r.lista.find((l) => l.id === st.eu)?.pos ?? null;
  st.mundo.grava({
    ...doPiloto(st, r.eu, r.rodada),
    oponente: null,
    venceu: venceu(st, r.vencedor),
    wo: false,
    pilotos: clamp(r.pilotos, 2, 8),
    posicao,
  });
}
