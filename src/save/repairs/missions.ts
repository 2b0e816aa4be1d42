import { ganchos, type Save } from "../../core";

type Missao = NonNullable<typeof ganchos.MISSOES>[number];

/** A requirement that fails on this save counts as not met. */
function podeAbrir(m: Missao, s: Save): boolean {
  try {
    return !m.requer || m.requer(s);
  } catch {
    return false;
  }
}

const objetivosZerados = (m: Missao): boolean[] => m.obj.map(() => false);

/** Opens the follow-ups that the story gained since a mission was completed, and resets reworked objectives. */
export function migrarMissoes(s: Save): void {
  const missoes = ganchos.MISSOES;
  if (!missoes) return;
  const porId = new Map(missoes.map((m) => [m.id, m]));
  for (const feita of missoes.filter((m) => s.mis[m.id]?.estado === "feita")) {
    for (const id of feita.prox ?? []) {
      const m = porId.get(id);
      if (!m || s.mis[id]) continue;
      const ativa = podeAbrir(m, s);
      s.mis[id] = { estado: ativa ? "ativa" : "espera", obj: objetivosZerados(m), dia: s.dia, novo: 1 };
      if (ativa && m.inicio) s.mis[id].intro = 1;
    }
  }
  for (const m of missoes) {
    const estado = s.mis[m.id];
    if (estado?.estado === "ativa" && estado.obj?.length !== m.obj.length) estado.obj = objetivosZerados(m);
  }
}
