-- Who plays at this moment, and what they do.
create table dados.presencas (
  conta uuid primary key references dados.contas on delete cascade,
  sit text not null,
  desafios boolean not null,
  carro text check (carro ~ '^[a-z0-9_]{1,32}$'),
  nivel int,
  et_pista numeric(5, 3),
  et_rua numeric(5, 3),
  desde timestamptz not null default dados.agora(),
  visto_em timestamptz not null default dados.agora()
);
create index on dados.presencas (visto_em);

-- Rooms of two, eight and sixteen. Closed ones stay a while: their races may still be written.
create table dados.salas (
  id uuid primary key default gen_random_uuid(),
  codigo text not null check (codigo ~ '^[A-Z2-9]{5}$'),
  criador uuid not null references dados.contas on delete cascade,
  publica boolean not null,
  local text not null check (local in ('pista', 'rua')),
  serie int not null check (serie in (1, 3)),
  vagas int not null check (vagas in (2, 8, 16)),
  -- The last run number given out.
  rodada int not null default 0,
  pista_livre_em timestamptz,
  criado_em timestamptz not null default dados.agora(),
  fechada_em timestamptz
);
create unique index salas_codigo on dados.salas (codigo) where fechada_em is null;
create index on dados.salas (criador);
create index salas_abertas on dados.salas (criado_em) where fechada_em is null;

-- Nobody is in two rooms.
create table dados.sala_membros (
  conta uuid primary key references dados.contas on delete cascade,
  sala uuid not null references dados.salas on delete cascade,
  entrou_em timestamptz not null default dados.agora(),
  visto_em timestamptz not null default dados.agora(),
  carro text not null check (carro ~ '^[a-z0-9_]{1,32}$'),
  et numeric(5, 3),
  pintura text check (length(pintura) <= 40),
  build jsonb,
  -- Changes with the car.
  bv text,
  assiste_em timestamptz,
  -- In line since, and on the track since, with the number of that run.
  fila_em timestamptz,
  pista_em timestamptz,
  rodada int,
  rodada_pedida_em timestamptz
);
create index on dados.sala_membros (sala);

-- Everybody who has been in a room.
create table dados.sala_visitas (
  sala uuid not null references dados.salas on delete cascade,
  conta uuid not null references dados.contas on delete cascade,
  expulsa boolean not null default false,
  -- Has stood at the line.
  alinhou boolean not null default false,
  rede text,
  primary key (sala, conta)
);
create index on dados.sala_visitas (conta);

-- What each racer tells of a run; together they decide who won.
create table dados.rachas (
  id bigint generated always as identity primary key,
  user_id uuid not null references dados.contas on delete cascade,
  criado_em timestamptz not null default dados.agora(),
  -- No reference: races outlive their room.
  sala_id uuid not null,
  rodada int not null check (rodada between 1 and 30000),
  oponente uuid references dados.contas on delete set null,
  oponente_apelido text check (length(oponente_apelido) <= 20),
  carro text not null check (carro ~ '^[a-z0-9_]{1,32}$'),
  local text not null check (local in ('pista', 'rua')),
  et numeric(5, 3) check (et between 2.4 and 60),
  rt numeric(5, 3) check (rt between -1 and 5),
  vel numeric(4, 1) check (vel between 0 and 599),
  queimou boolean not null default false,
  -- As claimed; `ganhou` is what counts (null: nobody won, or nobody else has confirmed it).
  venceu boolean,
  ganhou boolean,
  serie int not null default 1 check (serie in (1, 3)),
  wo boolean not null default false,
  placar_eu int check (placar_eu between 0 and 2),
  placar_ele int check (placar_ele between 0 and 2),
  oponente_carro text check (oponente_carro ~ '^[a-z0-9_]{1,32}$'),
  oponente_et numeric(5, 3) check (oponente_et between 2.4 and 60),
  oponente_rt numeric(5, 3) check (oponente_rt between -1 and 5),
  oponente_queimou boolean,
  pilotos int check (pilotos between 2 and 8),
  posicao int check (posicao between 1 and 8),
  -- The win counts in the ranking, as one over this driver.
  sobre uuid references dados.contas on delete set null
);
create index on dados.rachas (sala_id, rodada);
create index on dados.rachas (user_id, criado_em);
create index on dados.rachas (oponente);
create index on dados.rachas (sobre);

-- Each driver's races of a ranking week.
create table dados.placares (
  user_id uuid not null references dados.contas on delete cascade,
  semana date not null,
  vitorias int not null,
  derrotas int not null,
  melhor_et numeric(5, 3),
  primary key (user_id, semana)
);
create index placares_em_ordem on dados.placares (semana, vitorias desc, melhor_et, user_id);

-- Who stands in the club, with the car that stands before it.
create table dados.no_clube (
  conta uuid primary key references dados.contas on delete cascade,
  carro text not null check (carro ~ '^[a-z0-9_]{1,32}$'),
  pintura text check (length(pintura) <= 40),
  build jsonb not null,
  bv text not null,
  nivel int,
  et_pista numeric(5, 3),
  desde timestamptz not null default dados.agora(),
  visto_em timestamptz not null default dados.agora()
);
create index on dados.no_clube (visto_em);
