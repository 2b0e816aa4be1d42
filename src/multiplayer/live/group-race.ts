import type { ResumoDeBuild, MensagemDeCorrida, Serie } from "../../contract";
import { notaAusente } from "./connection";
import { novoEstado } from "./create";
import { oponenteNovo } from "./hello";
import { voltou } from "./opponent-left";
import { recebe } from "./receive";
import type { EstadoRacha, Oponente, Participante, SalaDaCorrida } from "./state";
import { entrarNaPista } from "./track";
import { protoDe } from "./versions";
import type { Mundo } from "./world";

type Papel = EstadoRacha["papel"];

export interface OpcoesDoDuelo {
  /** Names the race among the room's messages. */
  d: string;
  /** Number that the room reserved for the run. */
  r: number;
  papel: Papel;
  hostId: string;
  op: Pick<Oponente, "id" | "apelido" | "carro"> & Partial<Oponente>;
  serie?: Serie;
  /** Called by the queue: a single run. */
  fila?: boolean;
}

export interface OpcoesDaRodada {
  d: string;
  r: number;
  papel: Papel;
  hostId: string;
  /** Who races, the player among them. */
  part: readonly (Pick<Participante, "id" | "apelido" | "carro" | "et"> & {
    numero?: number;
    pr?: number;
    build?: ResumoDeBuild | null;
    pintura?: string | null;
  })[];
}

function comeca(mundo: Mundo, sala: SalaDaCorrida, dados: Partial<EstadoRacha>, papel: Papel): boolean {
  const comum = { sala: sala.sala, eu: sala.eu, canal: sala.canal, grupo: sala, papel };
  const st = novoEstado(mundo, { ...comum, fase: "pista", serie: 1, ...dados });
  mundo.st = st;
  mundo.comeca();
  return entrarNaPista(st);
}

/** Two members race; true when the own race opened. */
export function duelo(mundo: Mundo, sala: SalaDaCorrida | null, o: OpcoesDoDuelo): boolean {
  if (mundo.st || !sala || !o.op?.id) return false;
  const op = Object.assign(oponenteNovo(mundo, o.op), { oi: true, pr: protoDe(o.op) });
  const serie = o.serie === 3 && !o.fila ? 3 : 1;
  return comeca(
    mundo,
    sala,
    { modo: "duelo", d: o.d, hostId: o.hostId, op, rodada: o.r, serie, daFila: !!o.fila },
    o.papel,
  );
}

/** A run against the clock, while the queue has nobody else. */
export function solo(mundo: Mundo, sala: SalaDaCorrida | null, { d, r }: { d: string; r: number }): boolean {
  if (mundo.st || !sala || !Number.isInteger(r)) return false;
  return comeca(mundo, sala, { modo: "solo", d, hostId: sala.eu, rodada: r, daFila: true }, "dono");
}

/** Of all others the quickest is seen in the other lane; of equals the host. */
function referencia(o: OpcoesDaRodada, eu: string): OpcoesDaRodada["part"][number] | undefined {
  const tempo = ({ et }: { et: number | null }): number => et ?? 99;
  const [melhor] = o.part
    .filter((p) => p.id !== eu)
    .sort((a, b) => tempo(a) - tempo(b) || Number(b.id === o.hostId) - Number(a.id === o.hostId));
  return melhor;
}

const participante = (p: OpcoesDaRodada["part"][number], agora: number): Participante => ({
  ...p,
  numero: p.numero ?? 0,
  pr: protoDe(p),
  alinhado: false,
  fim: null,
  saiu: false,
  fora: false,
  ausenteDesde: null,
  naPista: null,
  vistoEm: agora,
  oculto: false,
  velho: false,
});

/** Up to eight start on one tree; true when the own race opened. */
export function rodada(mundo: Mundo, sala: SalaDaCorrida | null, o: OpcoesDaRodada): boolean {
  const ref = sala && o.part && referencia(o, sala.eu);
  if (mundo.st || !ref) return false;
  const { id, apelido, carro, et, numero, pr } = ref;
  const lido = mundo.leOi({ apelido, numero: numero ?? 0, carro, et, build: ref.build, pintura: ref.pintura });
  const op = Object.assign(oponenteNovo(mundo, { id, apelido, carro }), lido, { oi: true, pr: protoDe({ pr }) });
  const part = new Map(o.part.map((p) => [p.id, participante(p, mundo.agora())]));
  const dados = { modo: "rodada", d: o.d, hostId: o.hostId, op, rodada: o.r, part, quem: [...part.keys()] } as const;
  return comeca(mundo, sala, { ...dados, quem: [...part.keys()] }, o.papel);
}

/** A message of the group room; true when it belonged to the race under way. */
export function recebeGrupo({ st }: Mundo, m: MensagemDeCorrida): boolean {
  if (!st?.grupo || m.d !== st.d) return false;
  recebe(st, m);
  return true;
}

/** Who is in the group room, after every change. */
export function presencaGrupo({ st }: Mundo, presentes: ReadonlySet<string>): void {
  if (!st?.grupo) return;
  if (st.op && st.modo === "duelo") {
    notaAusente(st, st.op, presentes.has(st.op.id));
    voltou(st, st.op);
  }
  for (const p of st.part.values()) notaAusente(st, p, presentes.has(p.id));
}
