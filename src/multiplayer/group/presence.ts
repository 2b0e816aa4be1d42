import type { PresencaDeSala } from "../../contract";
import { ehConta } from "../../online";
import { presencaGrupo } from "../live/group-race";
import { tvAoVivo } from "../tv/alive";
import { lePresente } from "./drivers";
import { pulsoLogo } from "./pulse";
import type { EstadoSala, Situacao } from "./state";
import { agora, correndo, redesenha } from "./world";

/** The slow part of the own record is worked out again after so long, and nothing is told more often than that; ms. */
const BASE_MS = 10_000;
const ENTRE_MS = 1000;
/** The server's list and the channel's may differ for a moment, ms. */
const CONFERE_MS = 800;

function minhaSituacao(st: EstadoSala): Situacao {
  if (correndo(st)) return "correndo";
  return !st.grande && tvAoVivo(st) && st.mundo.janelaAberta() ? "assistindo" : "sala";
}

function base(st: EstadoSala): Omit<PresencaDeSala, "sit" | "em"> {
  const de = st.mundo.corridas.meuCarro();
  if (!st.presBase || st.presBase.de !== de || agora(st) - st.presBase.em > BASE_MS) {
    const meta = st.mundo.marca(st.sala.local);
    // The server keeps the cars of a big room.
    if (st.grande) delete meta.build;
    st.presBase = { meta, em: agora(st), de };
  }
  return st.presBase.meta;
}

/** Tells the others who the player is and what he does, if that is news; `forcado`: at once. */
export function trackPresenca(st: EstadoSala, forcado = false): void {
  if (!st.canal || !st.canalOk || !st.mundo.temJogo()) return;
  if (!forcado && agora(st) - st.presEm < ENTRE_MS) return;
  const meta = { ...base(st), sit: minhaSituacao(st) };
  const texto = JSON.stringify(meta);
  if (texto === st.presJ) return;
  st.presJ = texto;
  st.presEm = agora(st);
  void st.canal.marca({ ...meta, em: Date.now() }).catch(() => {});
}

/** Connected drivers whom the server doesn't list are believed for a while. */
function notaNovatos(st: EstadoSala): void {
  const membros = new Set(st.membros.map((m) => m.id));
  const antes = st.soNoCanal;
  st.soNoCanal = new Map();
  for (const id of st.pres.keys()) if (!membros.has(id)) st.soNoCanal.set(id, antes.get(id) ?? agora(st));
  const falta = st.membros.some((m) => m.id !== st.eu && !st.pres.has(m.id));
  if (st.soNoCanal.size || falta) pulsoLogo(st, CONFERE_MS);
}

/** A racer who is away for long won't finish. */
function notaFaixas(st: EstadoSala): void {
  for (const tv of st.tvs.values()) {
    if (tv.resultado) continue;
    for (const f of tv.faixas.values())
      f.ausenteDesde = st.pres.has(f.id) || f.fim ? null : (f.ausenteDesde ?? agora(st));
  }
}

/** Who is connected, after every change. */
export function presenca(st: EstadoSala, presentes: Readonly<Record<string, PresencaDeSala | object>>): void {
  const ids = Object.keys(presentes).filter((id) => ehConta(id) && !st.expulsos.has(id));
  st.pres = new Map(ids.filter((id) => id !== st.eu).map((id) => [id, lePresente(presentes[id])]));
  notaNovatos(st);
  presencaGrupo(st.mundo.corridas, new Set(ids));
  notaFaixas(st);
  redesenha(st);
}
