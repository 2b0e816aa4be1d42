/*
 * Lists how an outsider calls the account procedures and what he must get, and fills the victim's
 * account with things worth reaching. The entries aim at her id or her reward where a procedure
 * takes one; those marked "servidor" name procedures that players may not call. preparaConta has
 * to run before the entries are used, since the id it returns becomes m.direito.
 */
import type { Ataque, Mundo } from "./world.ts";

/**
 * Version 9.9 is above the victim's stored 2.0.0, so an old version can't be what keeps her save
 * from being overwritten.
 */
const meu = (dados: string) => ({ slot: "save", dados, versao: "9.9", dispositivo: "x", base: null });

export const CONTAS: Record<string, Ataque> = {
  perfil_le: { para: "conta" },
  perfil_cria: { para: "conta", args: () => ({ p_dados: { apelido: "Eu", numero: 1 } }), recusa: "23505" },
  perfil_atualiza: { para: "conta", args: (m) => ({ p_dados: { id: m.vitima, apelido: "Intruso" } }) },
  saves_le: { para: "conta", args: () => ({ p_dados: true }), ganha: [] },
  saves_grava: { para: "conta", args: (m) => ({ p_saves: [{ ...meu("{}"), user_id: m.vitima }] }) },
  direitos_le: { para: "conta", ganha: [] },
  direito_aplicar: {
    para: "conta",
    // A well-formed id of a saved game, so that the refusal comes from the reward belonging to
    // someone else.
    args: (m) => ({ p_id: m.direito, p_save: "j-0123456789abcdef" }),
    ganha: { ok: false, novo: false },
  },
  minha_conta_liberada: { para: "conta", ganha: null },
  sou_beta: { para: "conta", ganha: false },
  sou_admin: { para: "conta", ganha: false },
  canal_direito: {
    para: "conta",
    // The victim's own channel: others may speak to her there but not listen.
    args: (m) => ({ p_canal: `piloto:${m.vitima}` }),
    ganha: { ouve: false, fala: true, apelido: "Intruso", numero: 7 },
  },
  usuario_le: "servidor",
  conta_cria: "servidor",
  conta_por_email: "servidor",
  sessao_abre: "servidor",
  sessao_renova: "servidor",
  sessao_existe: "servidor",
  sessao_fecha: "servidor",
  codigo_cria: "servidor",
  codigo_usa: "servidor",
  conta_pode_mudar: "servidor",
  conta_muda: "servidor",
  conta_do_provedor: "servidor",
  volta_cria: "servidor",
  volta_usa: "servidor",
  conta_exclui: "servidor",
  papel_muda: "servidor",
  contas_recentes: "servidor",
  faz_tarefas: "servidor",
  provas_a_conferir: "servidor",
  prova_conferida: "servidor",
  saude: "servidor",
};

/** A victim with everything that an account can hold. */
export async function preparaConta({ b, vitima, segredo }: Mundo): Promise<number> {
  // The secret is stored in lower case here; the search for it in answers ignores case.
  await b.sql("update dados.contas set email = $2, senha = $2, liberada_em = now() where id = $1", [
    vitima,
    segredo.toLowerCase(),
  ]);
  // With both roles on the victim, sou_admin and sou_beta would answer true if they looked at the
  // wrong account.
  await b.sql("insert into dados.papeis (conta, papel) values ($1, 'admin'), ($1, 'beta')", [vitima]);
  await b.sql(
    "insert into dados.saves (user_id, slot, dados, versao, dispositivo) values ($1, 'save', $2, '2.0.0', 'x')",
    [vitima, segredo],
  );
  const [{ id }] = await b.sql(
    "insert into dados.conta_direitos (conta, diamantes, origem) values ($1, 50, $2) returning id",
    [vitima, segredo],
  );
  return id;
}
