/*
 * Builds the starting state of a group room, along with the narrow view of it that the race code
 * works through. The room record is copied from the server's snapshot, while members, owner and
 * channel start empty and are filled in after this returns. The view reads the state through a
 * function on each access, so races see a channel that was opened or replaced later.
 */
import type { FotoDaSala } from "../../contract";
import type { SalaDaCorrida } from "../live/state";
import { parqueNovo } from "../park/state";
import { registraCorrida } from "../tv/standings";
import { VAGAS_PEQUENA } from "../../contract";
import { depoisDaCorrida } from "./heats";
import { filaVolta } from "./queue-calls";
import type { EstadoSala } from "./state";
import { ehAtual, type MundoDaSala } from "./world";

/** The room as its races see it. */
const emprestada = (da: () => EstadoSala): SalaDaCorrida => ({
  // A big room races over the channel in st.pq, a small one over the room's own. Either is null
  // until it has been opened.
  get canal() {
    const st = da();
    return st.grande ? st.pq.canal : st.canal;
  },
  get sala() {
    return da().sala;
  },
  get eu() {
    return da().eu;
  },
  ativo: () => ehAtual(da()),
  depoisDaCorrida: (corrida) => depoisDaCorrida(da(), corrida),
  aoResultado: (r, corrida) => registraCorrida(da(), r, corrida),
  barraFrases: () => da().mundo.barraFrases(),
  voltaDaFila: (r) => filaVolta(da(), r),
});

/** A room that the player is about to be in. */
export function salaNova(mundo: MundoDaSala, { sala }: FotoDaSala, eu: string): EstadoSala {
  // One reading serves all the timers, so they start level. Fields that begin at minus infinity
  // instead count as long past, whatever the clock says.
  const agora = mundo.corridas.agora();
  // The arrow function passed to emprestada names st before it is assigned. That works as long as
  // nothing calls it while this literal is being built.
  const st: EstadoSala = {
    mundo,
    g: emprestada(() => st),
    eu,
    sala: { ...sala },
    grande: sala.vagas > VAGAS_PEQUENA,
    pq: parqueNovo(agora),
    membros: [],
    dono: "",

    canal: null,
    canalOk: false,
    tiqueEm: agora,
    pulsoEm: agora,
    pulsando: false,
    pulsoDeNovo: false,
    vezPulso: 0,
    reentrou: false,
    foraDesde: null,

    pres: new Map(),
    soNoCanal: new Map(),
    expulsos: new Set(),
    presBase: null,
    presJ: "",
    presEm: agora,

    mudos: new Set(),
    fraseEm: Number.NEGATIVE_INFINITY,
    fraseDe: new Map(),

    serieDesafio: sala.serie === 3 ? 3 : 1,
    desafio: null,
    convite: null,
    aceitando: null,
    freioDe: new Map(),

    temFila: null,
    fila: [],
    pista: null,
    filaEm: agora,
    livreHa: null,
    filaFeitas: new Set(),
    voltas: new Set(),
    chamouEm: Number.NEGATIVE_INFINITY,
    chamando: false,
    vezSolo: 0,
    refrescoEm: agora,

    minhas: new Set(),
    tvs: new Map(),
    tabela: new Map(),
    contados: new Set(),
    ultimoPlacar: null,
  };
  return st;
}
