import { type PresencaDeSala, type ResumoDeBuild, VAGAS_GRANDE, VAGAS_PEQUENA } from "../../contract";
import { clamp } from "../../core";
import { ehConta, etValido, limpaApelido, limpaNumero, modeloDeFora } from "../../online";
import { PROTO, protoDe } from "../live/versions";
import type { EstadoSala, Membro, Piloto, Presente, Situacao } from "./state";
import { agora, correndo } from "./world";

/** Generation of this game's group rooms: a big one asks for the second. */
export const CLI = 2;
/** Version of the presence record; who publishes an older one can't race here. */
export const V_PRESENCA = 3;
/** ms that a driver whom the server doesn't list is believed to be in the room. */
const SO_NO_CANAL = 15_000;

const SITUACOES: readonly Situacao[] = ["sala", "correndo", "assistindo"];

const inteiro = (v: unknown, max: number): number | null =>
  typeof v === "number" && Number.isFinite(v) ? clamp(Math.trunc(v), 0, max) || null : null;

/** Another driver's own record, as far as it makes sense. */
export const lePresente = (m: Partial<PresencaDeSala>): Presente => ({
  v: inteiro(m.v, 99) ?? 0,
  pr: protoDe(m),
  apelido: limpaApelido(m.apelido),
  numero: limpaNumero(m.numero),
  carro: modeloDeFora(m.carro),
  pintura: m.pintura ?? null,
  build: m.build ?? null,
  et: etValido(m.et),
  cv: inteiro(m.cv, 5000),
  nivel: inteiro(m.nivel, 99),
  sit: SITUACOES.find((s) => s === m.sit) ?? "sala",
});

/** What a driver is called. */
export function nome(st: EstadoSala, id: string): string {
  if (id === st.eu) return st.mundo.eu().apelido;
  return st.pres.get(id)?.apelido ?? st.membros.find((m) => m.id === id)?.apelido ?? "Piloto";
}

function eu(st: EstadoSala): Piloto {
  const { mundo } = st;
  const temJogo = mundo.temJogo();
  return {
    id: st.eu,
    eu: true,
    dono: st.dono === st.eu,
    presente: true,
    ...mundo.eu(),
    carro: temJogo ? mundo.corridas.meuCarro() : null,
    et: mundo.et(st.sala.local),
    sit: correndo(st) ? "correndo" : "sala",
    velho: false,
    pr: PROTO,
    pintura: null,
    build: null,
    cv: null,
  };
}

const buildDe = (st: EstadoSala, id: string, p: Presente | undefined): ResumoDeBuild | null =>
  st.grande ? (st.pq.carros.get(id)?.build ?? null) : (p?.build ?? null);

function outro(st: EstadoSala, id: string, m: Membro | undefined, p: Presente | undefined): Piloto {
  return {
    id,
    eu: false,
    dono: st.dono === id,
    presente: !!p,
    apelido: nome(st, id),
    numero: p?.numero ?? m?.numero ?? 0,
    carro: p?.carro ?? m?.carro ?? null,
    et: p ? p.et : (m?.et ?? null),
    sit: p?.sit ?? "ausente",
    velho: !!p && p.v < V_PRESENCA,
    pr: p?.pr ?? 1,
    pintura: p?.pintura ?? st.pq.carros.get(id)?.pintura ?? null,
    build: buildDe(st, id, p),
    cv: p?.cv ?? null,
    nivel: p?.nivel ?? null,
  };
}

/** A driver of the room; null for somebody who isn't in it. */
export function pilotoDe(st: EstadoSala, id: string): Piloto | null {
  if (id === st.eu) return eu(st);
  const membro = st.membros.find((m) => m.id === id);
  const presente = st.pres.get(id);
  return membro || presente ? outro(st, id, membro, presente) : null;
}

/** Everybody in the room, in the order in which they came. */
export function pilotosLista(st: EstadoSala): Piloto[] {
  const ids = new Set(st.membros.map((m) => m.id));
  for (const [id, desde] of st.soNoCanal) if (agora(st) - desde < SO_NO_CANAL) ids.add(id);
  const ordem = ids.has(st.eu) ? [...ids] : [st.eu, ...ids];
  return ordem
    .flatMap((id) => (st.expulsos.has(id) ? [] : (pilotoDe(st, id) ?? [])))
    .slice(0, st.grande ? VAGAS_GRANDE : VAGAS_PEQUENA);
}

/** Can be called to the track now. */
export const livre = (p: Piloto): boolean => p.presente && !p.velho && p.sit !== "correndo";

export const contasDe = (ids: readonly unknown[], max: number): string[] =>
  [...new Set(ids.filter(ehConta))].slice(0, max);
