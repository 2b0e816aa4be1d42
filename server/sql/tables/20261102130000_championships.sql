create table dados.edicoes (
  id bigint generated always as identity primary key,
  serie text not null check (serie in ('sprintol', 'juizo')),
  estado text not null default 'tomada' check (estado in ('tomada', 'chave', 'fim')),
  abre_em timestamptz not null,
  tomada_ate timestamptz not null,
  unique (serie, abre_em)
);

create table dados.inscricoes (
  edicao bigint not null references dados.edicoes on delete cascade,
  conta uuid not null references dados.contas on delete cascade,
  grupo text not null,
  carro text not null check (carro ~ '^[a-z0-9_]{1,32}$'),
  passadas int not null default 0,
  -- The best qualifying run, whole: it is the ghost that opponents race.
  et numeric(5, 3),
  et_em timestamptz,
  passada jsonb,
  seed int,
  em timestamptz not null default dados.agora(),
  primary key (edicao, conta)
);
create index on dados.inscricoes (conta);
create index on dados.inscricoes (edicao, grupo, et, et_em);

-- Matches of a bracket: the winners of places 1 and 2 meet in place 1 of the next round.
create table dados.confrontos (
  id bigint generated always as identity primary key,
  edicao bigint not null references dados.edicoes on delete cascade,
  grupo text not null,
  rodada int not null,
  lugar int not null,
  a uuid references dados.contas on delete set null,
  b uuid references dados.contas on delete set null,
  -- What each side drove: {rt, et}, or {queimou}, or {quebrou, motivo}.
  a_passada jsonb,
  b_passada jsonb,
  prazo timestamptz not null,
  decidido boolean not null default false,
  vencedor uuid references dados.contas on delete set null,
  wo boolean not null default false,
  obs text,
  unique (edicao, grupo, rodada, lugar)
);
create index on dados.confrontos (a);
create index on dados.confrontos (b);
create index on dados.confrontos (vencedor);
create index on dados.confrontos (prazo) where not decidido;

create table dados.trofeus (
  edicao bigint not null references dados.edicoes on delete cascade,
  grupo text not null,
  pos int not null check (pos in (1, 2)),
  conta uuid not null references dados.contas on delete cascade,
  et numeric(5, 3),
  em timestamptz not null default dados.agora(),
  -- Of the team at that time.
  sigla text,
  primary key (edicao, grupo, pos)
);
create index on dados.trofeus (conta);
