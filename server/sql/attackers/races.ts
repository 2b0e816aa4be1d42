/*
 * Lists how outsiders call the procedures for runs, rankings and races, and gives the victim one
 * of each to reach. Some reads are open to everyone, while races between two and personal lists
 * must come back empty or refused. preparaCorridas needs m.sala to be set already, and leaves the
 * ids of her run and her race in `m`.
 */
import { passada, racha } from "../samples.ts";
import type { Ataque, Mundo } from "./world.ts";

/**
 * One ranking, asked for whole and for the caller's own position.
 */
const lista = { p_local: "pista", p_categoria: "ST-D", p_distancia: 201 };

/** Runs are there for all to see; races between two only for themselves. */
export const CORRIDAS: Record<string, Ataque> = {
  passada_publica: {
    para: "conta",
    // The id, owner and date are forged. The call must still succeed, but without touching the
    // victim's run.
    args: (m) => ({ p_passada: { ...passada(), id: m.passada, user_id: m.vitima, criado_em: "2020-01-01" } as never }),
  },
  passada_le: { para: "todos", args: (m) => ({ p_id: m.passada }) },
  ranking_categoria: { para: "todos", args: () => ({ ...lista, p_limite: 1e9 }) },
  ranking_categoria_posicao: { para: "conta", args: () => lista },
  premio_info: { para: "todos" },
  meus_premios: { para: "conta", args: () => ({ p_limite: 1e9 }), ganha: [] },
  mural_fama: { para: "todos", args: () => ({ p_limite: 1e9 }) },
  racha_grava: {
    para: "conta",
    // Claims a win over the victim in a room where the caller never was.
    args: (m) => ({ p_racha: { ...racha(m.sala), user_id: m.vitima, oponente: m.vitima, venceu: true } as never }),
    recusa: "P0001",
  },
  racha_julga: {
    para: "conta",
    // Tries to have the victim judged and the race closed from outside the room.
    args: (m) => ({ p_sala: m.sala, p_corrida: "1", p_quem: [m.vitima], p_fim: null, p_fecha: true }),
    recusa: "P0001",
  },
  rachas_le: { para: "conta", args: (m) => ({ p_ids: [m.racha] }), ganha: [] },
  meus_rachas: { para: "conta", args: () => ({ p_limite: 1e9 }), ganha: [] },
  meu_placar: { para: "conta", ganha: { vitorias: 0, derrotas: 0, rachas: 0, melhor_et: null } },
  ranking_rachas: { para: "todos", args: () => ({ p_limite: 1e9 }) },
  racha_alinhou: { para: "conta", args: (m) => ({ p_sala: m.sala, p_rodada: 1 }), ganha: null },
};

export async function preparaCorridas(m: Mundo): Promise<void> {
  const { b, vitima } = m;
  const chama = b.como({ papel: "conta", conta: vitima });
  m.passada = (await chama("passada_publica", { p_passada: passada() })).id;
  // Written directly because a podium belongs to a week. It is there to show that meus_premios
  // stays empty for others.
  await b.sql(
    "insert into dados.podios (semana, categoria, pos, user_id, et, diamantes) values (current_date, 'ST-D', 1, $1, 9, 50)",
    [vitima],
  );
  // She lines up for round 1 first, then the race of that room is recorded.
  await b.banco.chama({ papel: "conta", conta: vitima }, "racha_alinhou", { p_sala: m.sala, p_rodada: 1 });
  m.racha = (await chama("racha_grava", { p_racha: racha(m.sala, { oponente_carro: "fernao" }) })).id;
}
