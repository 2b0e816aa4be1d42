/*
 * Builds the complete starting state of a race, so that the rest of the live code finds every
 * field filled. The caller's data lie over the defaults, and storing the result as the current
 * race is left to the caller, as `comeca` in the group races does.
 */
import { Traco } from "../replay/track";
import { envioNovo } from "./positions";
import type { EstadoRacha } from "./state";
import type { Mundo } from "./world";

/**
 * These three have no default below, so each caller must bring them.
 */
type Dados = Pick<EstadoRacha, "sala" | "papel" | "eu"> & Partial<EstadoRacha>;

/** A race that is about to begin, in its room; it isn't the current one yet. */
export function novoEstado(mundo: Mundo, dados: Dados): EstadoRacha {
  const agora = mundo.agora();
  // `dados` is spread last and wins: a duel that passes `serie: 3` keeps it whatever the room
  // says. A key present but undefined would also replace its default. The maps, sets and arrays
  // are made anew on each call, so two races never share them.
  return {
    mundo,
    modo: "1x1",
    grupo: null,
    d: null,
    hostId: null,
    canal: null,
    op: null,
    fase: "sala",
    rodada: 1,
    feitas: 0,
    daFila: false,
    voltouFila: false,

    offset: 0,
    rtt: null,
    rel: [],
    sincEm: 0,
    falhasSinc: 0,
    sincronizando: false,
    lote: 0,
    relogioAprox: false,
    querLargar: false,

    alinhado: { eu: false, ele: false },
    ultAlinhado: 0,
    Tlocal: null,
    Tverde: null,
    largada: null,
    corrida: null,

    fimEu: null,
    fimEle: null,
    palavra: null,
    perguntou: null,
    resultado: null,
    revanche: { eu: false, ele: false },
    pedido: null,
    pediuEm: 0,
    prox: null,
    saiu: null,

    serie: dados.sala.serie === 3 ? 3 : 1,
    placar: { eu: 0, ele: 0 },
    serieVenc: null,
    serieWo: false,
    passadasSerie: 0,
    julgaSerie: false,
    placarDono: null,
    acabouSerie: false,

    part: new Map(),
    quem: [],
    largou: false,
    tentSinc: 0,
    relDe: new Map(),
    offDe: new Map(),
    rttDe: new Map(),
    fora: false,

    fila: [],
    rest: new Set(),
    caiuEm: null,
    voltouEm: 0,
    acordouEm: 0,
    ultOi: 0,

    vivo: new Traco(),
    envio: envioNovo(),
    parcial: {},

    ctx: null,
    desde: agora,
    passoEm: agora,
    faseVista: null,
    faseDesde: agora,
    vivoEm: 0,
    foraDesde: null,
    dica: null,

    desafio: null,
    fraseEm: 0,
    fraseEle: 0,
    frases: [],
    mudo: false,
    ...dados,
  };
}
