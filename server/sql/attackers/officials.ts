/*
 * Holds the calls of an outsider to championships and moderation, with the refusal or answer each
 * must get, and sets up a finished match for the victim. Refusals come in two forms: championship
 * calls that write raise P0001, while the admin calls answer ok: false. preparaDirecao writes the
 * rows with plain SQL, so no qualifying or race has to be run, and leaves the edition's and the
 * match's ids in `m`.
 */
import { passada } from "../samples.ts";
import type { Ataque, Mundo } from "./world.ts";

/**
 * Built anew for each call, with the fields of a championship run added to the sample.
 */
const corrida = () => ({ ...passada(), categoria: "DT-A", et: 2.4, rt: 0 }) as never;
const semDireito = (args: (m: Mundo) => object): Ataque => ({
  para: "conta",
  args: args as never,
  ganha: { ok: false },
});

/** Championships and moderation. */
export const DIRECAO: Record<string, Ataque> = {
  camp_painel: { para: "conta" },
  camp_inscrever: {
    para: "conta",
    // The edition is already past qualifying, in the state 'chave'.
    args: (m) => ({ p_edicao: m.edicao, p_grupo: "dta", p_carro: "fernao" }),
    recusa: "P0001",
  },
  camp_tomada: { para: "conta", args: (m) => ({ p_edicao: m.edicao, p_passada: corrida() }), recusa: "P0001" },
  camp_fantasma: { para: "conta", args: (m) => ({ p_confronto: m.confronto }), ganha: null },
  camp_correr: { para: "conta", args: (m) => ({ p_confronto: m.confronto, p_passada: corrida() }), recusa: "P0001" },
  camp_pode_correr: {
    para: "conta",
    args: (m) => ({ p_edicao: null, p_confronto: m.confronto }),
    recusa: "P0001",
  },
  camp_trofeus_de: { para: "conta", ganha: [] },
  admin_contas_suspeitas: semDireito(() => ({ p_limite: 1e9 })),
  admin_conta_quarentena: semDireito((m) => ({ p_user: m.vitima, p_limite: 1e9 })),
  admin_liberar_conta: semDireito((m) => ({ p_user: m.vitima })),
  save_suspeito: "servidor",
};

/** The victim has won a championship, and is marked. */
export async function preparaDirecao(m: Mundo): Promise<void> {
  const { b, vitima } = m;
  // The edition comes first because the entry, the match and the trophy below refer to its id.
  [{ id: m.edicao }] = await b.sql(
    "insert into dados.edicoes (serie, estado, abre_em, tomada_ate) values ('sprintol', 'chave', now(), now()) returning id",
  );
  // The secret lies inside her qualifying run, the part that camp_fantasma could give away.
  await b.sql(
    "insert into dados.inscricoes (edicao, conta, grupo, carro, et, passada) values ($1, $2, 'dta', 'fernao', 6, jsonb_build_object('s', $3::text))",
    [m.edicao, vitima, m.segredo],
  );
  // Already decided: the victim is both driver `a` and the winner, with no opponent.
  [{ id: m.confronto }] = await b.sql(
    "insert into dados.confrontos (edicao, grupo, rodada, lugar, a, vencedor, prazo) values ($1, 'dta', 1, 1, $2, $2, now() + interval '1 day') returning id",
    [m.edicao, vitima],
  );
  await b.sql("insert into dados.trofeus (edicao, grupo, pos, conta) values ($1, 'dta', 1, $2)", [m.edicao, vitima]);
  // The reason for the mark holds the secret, so a list of suspects shown to an outsider would
  // reveal it.
  await b.sql("insert into dados.suspeitas (conta, motivo) values ($1, $2)", [vitima, m.segredo]);
}
