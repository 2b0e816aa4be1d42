create table dados.equipes (
  id uuid primary key default gen_random_uuid(),
  nome text not null check (length(nome) between 3 and 24),
  -- The name's bare letters: two teams can't look alike.
  chave text not null unique,
  sigla text not null check (sigla ~ '^[A-Z0-9]{2,4}$'),
  cor1 text not null check (cor1 ~ '^#[0-9a-f]{6}$'),
  cor2 text not null check (cor2 ~ '^#[0-9a-f]{6}$'),
  emblema text not null,
  codigo text not null unique check (codigo ~ '^[A-Z0-9]{6}$'),
  capitao uuid not null references dados.contas on delete cascade,
  criada_em timestamptz not null default dados.agora()
);
create index on dados.equipes (capitao);

-- Nobody is in two teams.
create table dados.equipe_membros (
  conta uuid primary key references dados.contas on delete cascade,
  equipe uuid not null references dados.equipes on delete cascade,
  entrou_em timestamptz not null default clock_timestamp(),
  rede text
);
create index on dados.equipe_membros (equipe);

-- Removed by the captain: they never return.
create table dados.equipe_tirados (
  equipe uuid not null references dados.equipes on delete cascade,
  conta uuid not null references dados.contas on delete cascade,
  rede text,
  primary key (equipe, conta)
);
create index on dados.equipe_tirados (conta);

create table dados.mensagens (
  id bigint generated always as identity primary key,
  canal text not null check (canal ~ '^(geral|equipe:[0-9a-f-]{36})$'),
  de uuid not null references dados.contas on delete cascade,
  texto text not null check (length(texto) between 1 and 200),
  em timestamptz not null default dados.agora(),
  rede text
);
create index on dados.mensagens (canal, id);
create index on dados.mensagens (de, id);

create table dados.denuncias (
  -- No reference: who has a message deleted has still reported it.
  mensagem bigint not null,
  conta uuid not null references dados.contas on delete cascade,
  motivo text not null,
  em timestamptz not null default dados.agora(),
  primary key (mensagem, conta)
);
create index on dados.denuncias (conta, em);

create table dados.silencios (
  conta uuid primary key references dados.contas on delete cascade,
  ate timestamptz not null,
  -- New accounts from there are muted with it.
  rede text
);

-- The best teams by place and class, worked out once for everybody who asks within a while.
create table dados.tabelas_de_equipes (
  local text not null,
  categoria text not null,
  lugares jsonb not null,
  vale_ate timestamptz not null,
  primary key (local, categoria)
);
