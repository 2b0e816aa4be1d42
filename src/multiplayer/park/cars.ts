import { ehConta, modeloDeFora } from "../../online";
import { envia } from "../group/send";
import type { EstadoSala } from "../group/state";
import { agora, depois, ehAtual, redesenha } from "../group/world";

/** ms until changed cars are read, after a read that ran meanwhile, and after one that failed. */
const LE_MS = 300;
const DE_NOVO_MS = 200;
const ERRO_MS = 5000;

/** Stores the current car, if it isn't there yet, for the others to draw. */
export async function salvaCarro(st: EstadoSala): Promise<void> {
  const { pq, mundo } = st;
  if (!st.grande || pq.salvando || !mundo.temJogo()) return;
  pq.carroEm = agora(st);
  const { carro, build, pintura } = mundo.meuCarro();
  const texto = JSON.stringify([carro, build, pintura]);
  if (texto === pq.meuJ) return;
  pq.salvando = true;
  const r = await mundo.chama("sala_carro", { p_sala: st.sala.id, p_carro: carro, p_build: build, p_pintura: pintura });
  pq.salvando = false;
  if (r.erro !== undefined) return;
  const primeiro = pq.meuJ === null;
  pq.meuJ = texto;
  if (!primeiro && ehAtual(st)) envia(st, { k: "carro" });
}

async function le(st: EstadoSala): Promise<void> {
  const { pq } = st;
  if (pq.lendo) {
    pq.lerDeNovo = true;
    return;
  }
  pq.lendo = true;
  const r = await st.mundo.chama("sala_carros", { p_sala: st.sala.id });
  pq.lendo = false;
  if (!ehAtual(st)) return;
  if (!r.data) pq.leErroEm = agora(st);
  for (const c of r.data ?? []) {
    if (!ehConta(c.user_id)) continue;
    pq.carros.set(c.user_id, { carro: modeloDeFora(c.carro), build: c.build, pintura: c.pintura ?? null, bv: c.bv });
  }
  redesenha(st);
  if (!pq.lerDeNovo) return;
  pq.lerDeNovo = false;
  leCarros(st, DE_NOVO_MS);
}

/** Reads everybody's cars soon; a later call replaces an earlier one. */
export function leCarros(st: EstadoSala, ms = LE_MS): void {
  if (!st.grande) return;
  const vez = ++st.pq.vezLe;
  depois(st, ms, () => {
    if (vez === st.pq.vezLe) void le(st);
  });
}

/** Reads the cars if somebody came with another one. */
export function confereCarros(st: EstadoSala): void {
  const { pq } = st;
  if (agora(st) - pq.leErroEm < ERRO_MS) return;
  const mudou = st.membros.some((m) => m.id !== st.eu && m.bv && pq.carros.get(m.id)?.bv !== m.bv);
  if (mudou) leCarros(st);
}
