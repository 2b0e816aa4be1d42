-- Accounts whose saved games were edited, or hold what no honest game can.
create table dados.suspeitas (
  conta uuid not null references dados.contas on delete cascade,
  motivo text not null check (length(motivo) <= 200),
  detalhe jsonb not null default '{}',
  criada_em timestamptz not null default now(),
  -- Cleared by moderation: the same reason marks the account no more.
  liberada_em timestamptz,
  primary key (conta, motivo)
);
create index on dados.suspeitas (criada_em);

create function dados.marcada(p_conta uuid) returns boolean language sql stable as $$
  select exists (select from dados.suspeitas where conta = p_conta and liberada_em is null)
$$;
