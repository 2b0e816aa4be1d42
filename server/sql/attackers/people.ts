/*
 * Covers rooms, the queue, teams, chat and the club: how an outsider calls each procedure and what
 * he must get. Calls into the victim's room end in P0001 or in an empty answer, depending on the
 * procedure. preparaGente acts as the victim and stores the ids of her room, team and message in
 * `m`; the entries read them through functions, because they don't exist yet when the table is
 * built. The secret sits in her car's build and in her message to the team.
 */
import type { Ataque, Mundo } from "./world.ts";

/**
 * The outsider even gives the victim's nickname as his own; that must not make him her.
 */
const carro = { p_apelido: "Vítima", p_carro: "fernao" };
/**
 * Serves both sides: the outsider opens a room of his own with it, and preparaGente opens the
 * victim's private one.
 */
const nova = { ...carro, p_local: "pista", p_publica: false, p_serie: 1 };
/**
 * Passed as `args` itself where a procedure needs nothing but the room.
 */
const sala = (m: Mundo) => ({ p_sala: m.sala });
/** What only members may do in a room. */
const deMembro = (mais = {}): Ataque => ({
  para: "conta",
  // `mais` adds the arguments particular to one procedure, such as p_rodada for fila_volta.
  args: (m) => ({ ...sala(m), ...mais }),
  recusa: "P0001",
});
/**
 * What only the room's owner may do to somebody. `campo` is the name of the argument that takes
 * the person, p_para or p_quem, and the victim is put there.
 */
const deDono = (campo: string): Ataque => ({
  para: "conta",
  args: (m) => ({ ...sala(m), [campo]: m.vitima }),
  recusa: "P0001",
});
/**
 * The team's name is left out because each caller adds a different one.
 */
const time = { p_sigla: "INT", p_cor1: "#ffffff", p_cor2: "#000000", p_emblema: "raio" };

/** Rooms, teams, chat, the club. */
export const GENTE: Record<string, Ataque> = {
  online_pulso: { para: "conta", args: () => ({ p_sit: "livre", p_desafios: true }) },
  pilotos_online: { para: "conta", args: () => ({ p_limite: 1e9, p_pulo: 0 }) },
  online_sair: { para: "conta", ganha: null },
  salas_le: { para: "conta", args: () => ({ p_limite: 1e9 }), ganha: [] },
  salas_abertas: { para: "conta", args: () => ({ p_limite: 1e9 }), ganha: [] },
  desafio_info: { para: "conta", args: () => ({ p_codigo: "ZZZZZ" }), ganha: null },
  sala_viva: { para: "conta", args: sala, ganha: null },
  sair_sala: { para: "conta", args: sala, ganha: null },
  encerrar_sala: { para: "conta", args: sala, ganha: null },
  sala_sem_dono: { para: "conta", args: sala, ganha: null },
  sala_pulso: { para: "conta", args: sala, ganha: { fora: true, motivo: "saiu" } },
  placar_sala: deMembro(),
  proxima_rodada: deMembro({ p_n: 30_000 }),
  passar_sala: deDono("p_para"),
  expulsar_da_sala: deDono("p_quem"),
  fila_entrar: deMembro(),
  fila_sair: deMembro(),
  fila_tirar: deDono("p_quem"),
  fila_chamar: deMembro(),
  fila_volta: deMembro({ p_rodada: 1 }),
  sala_assistir: deMembro({ p_liga: true }),
  sala_carro: { para: "conta", args: (m) => ({ ...sala(m), p_carro: "fernao", p_build: {} }), ganha: null },
  sala_carros: deMembro(),
  criar_sala: { para: "conta", args: () => nova },
  entrar_sala: { para: "conta", args: () => ({ ...carro, p_codigo: "ZZZZZ" }), recusa: "P0002" },
  criar_sala_grupo: { para: "conta", args: () => nova },
  entrar_sala_grupo: { para: "conta", args: () => ({ ...carro, p_codigo: "ZZZZZ" }), recusa: "P0002" },

  minha_equipe: { para: "conta", ganha: null },
  editar_equipe: { para: "conta", args: () => ({ ...time, p_nome: "Minha" }), recusa: "P0001" },
  entrar_equipe: { para: "conta", args: () => ({ p_codigo: "ZZZZZZ" }), recusa: "P0001" },
  sair_equipe: { para: "conta", ganha: null },
  passar_capitania: { para: "conta", args: (m) => ({ p_para: m.vitima }), recusa: "P0001" },
  tirar_da_equipe: { para: "conta", args: (m) => ({ p_quem: m.vitima }), recusa: "P0001" },
  novo_codigo_equipe: { para: "conta", recusa: "P0001" },
  equipe_info: { para: "conta", args: (m) => ({ p_equipe: m.equipe }) },
  ranking_equipes: { para: "conta", args: () => ({ p_local: "pista", p_limite: 1e9 }) },
  equipes_de: { para: "todos", args: (m) => ({ p_users: Array(5_000).fill(m.vitima) }) },
  criar_equipe: { para: "conta", args: () => ({ ...time, p_nome: "A da Vitima" }), recusa: "P0001" },

  chat_historico: {
    para: "conta",
    // For somebody outside the team the history is an empty list with ok: false, not an error,
    // even with a huge limit.
    args: (m) => ({ p_canal: `equipe:${m.equipe}`, p_limite: 1e9 }),
    ganha: { ok: false, mensagens: [] },
  },
  chat_enviar: {
    para: "conta",
    // Refused in the answer, with "canal" as the reason.
    args: (m) => ({ p_canal: `equipe:${m.equipe}`, p_texto: "oi" }),
    ganha: { ok: false, erro: "canal", ate: null },
  },
  chat_denunciar: {
    para: "conta",
    // Reporting is answered with ok even from outside the team, but it may not change any row that
    // names the victim.
    args: (m) => ({ p_mensagem: m.mensagem, p_motivo: "spam" }),
    ganha: { ok: true },
  },
  chat_moderar: { para: "conta", args: (m) => ({ p_mensagem: m.mensagem, p_horas: 24 }), ganha: null },

  predio_entrar: { para: "conta", args: () => ({ p_carro: "fernao", p_build: {}, p_desafios: true }) },
  predio_agora: { para: "conta", args: () => ({ p_limite: 1e9 }) },
  predio_carros: { para: "conta", args: (m) => ({ p_ids: Array(5_000).fill(m.vitima) }) },
};

/** The victim owns a private room and a team, and has said something there. */
export async function preparaGente(m: Mundo): Promise<void> {
  // Going through the procedures as the victim gives rows like those of a real player, not
  // hand-made ones.
  const chama = m.b.como({ papel: "conta", conta: m.vitima });
  // The room comes first: the car and the queue below need its id.
  const { sala } = await chama("criar_sala_grupo", { ...nova, p_local: "pista", p_serie: 1 });
  m.sala = sala.id;
  // The build is seen by those in the room, so a leak through sala_carros or sala_carro would show
  // the secret.
  await chama("sala_carro", { p_sala: sala.id, p_carro: "fernao", p_build: { segredo: m.segredo } });
  await chama("fila_entrar", { p_sala: sala.id });
  // Being online and in the club puts her in lists that others may read; those may show her, but
  // not the secret.
  await chama("online_pulso", { p_sit: "sala", p_desafios: true });
  await chama("predio_entrar", { p_carro: "fernao", p_build: {}, p_desafios: true });
  // The outsider's criar_equipe asks for this name without the accent and for the same sigla, and
  // has to be refused.
  const { equipe } = await chama("criar_equipe", { ...time, p_nome: "A da Vítima", p_emblema: "raio" });
  m.equipe = equipe.id;
  // A fixed code makes sure that the outsider's guess ZZZZZZ can't be hers by chance.
  await m.b.sql("update dados.equipes set codigo = 'SEGRED' where id = $1", [equipe.id]);
  const r = await chama("chat_enviar", { p_canal: `equipe:${equipe.id}`, p_texto: m.segredo });
  // The answer has a message, and so an id, only when it was accepted.
  if (r.ok) m.mensagem = r.mensagem.id;
  // A silence that ends at once, so that this table also has a row of hers to watch.
  await m.b.sql("insert into dados.silencios (conta, ate) values ($1, now())", [m.vitima]);
}
