-- The one clock of everything that has a deadline, a day or a week.
create function dados.agora() returns timestamptz language sql stable as $$ select now() $$;

-- The ranking week: from Sunday 00:00 in Brasília, named by that Sunday.
create function dados.semana(p_em timestamptz) returns date language sql immutable as $$
  select (date_trunc('week', p_em at time zone 'UTC' - interval '3 hours' + interval '1 day') - interval '1 day')::date
$$;
create function dados.comeco_da_semana(p_semana date) returns timestamptz language sql immutable as $$
  select (p_semana + interval '3 hours') at time zone 'UTC'
$$;

-- Drivers as others see them.
create view dados.pilotos as
  select c.id, coalesce(p.apelido, c.apelido) as apelido, coalesce(p.numero, c.numero) as numero, c.criada_em
  from dados.contas c left join dados.perfis p on p.id = c.id;

create table dados.passadas (
  id bigint generated always as identity primary key,
  user_id uuid not null references dados.contas on delete cascade,
  criado_em timestamptz not null default dados.agora(),
  carro text not null check (carro ~ '^[a-z0-9_]{1,32}$'),
  pintura text check (length(pintura) <= 40),
  local text not null check (local in ('pista', 'rua')),
  distancia int not null check (distancia in (201, 402)),
  categoria text check (length(categoria) between 2 and 8),
  dificuldade text not null check (dificuldade in ('facil', 'normal', 'dificil', 'lenda')),
  et numeric(5, 3) not null check (et between 2.4 and 60),
  rt numeric(5, 3) not null check (rt between -1 and 5),
  vel numeric(4, 1) not null check (vel between 0 and 599),
  sessenta numeric(5, 3) check (sessenta between 0.5 and 10),
  cv int check (cv between 0 and 5000),
  peso int not null check (peso between 200 and 5000),
  tracao text not null check (tracao in ('integral', 'dianteira', 'traseira')),
  turbo boolean not null,
  build jsonb not null,
  fantasma jsonb not null,
  versao text not null check (length(versao) <= 20)
);
create index on dados.passadas (user_id);

-- Each driver's best run in every list that a ranking can show: of a week or of all time ('-infinity'), with one car or
-- with any (''), with runs of the easy level or without. Searching the runs themselves would take half a second.
create table dados.melhores (
  user_id uuid not null references dados.contas on delete cascade,
  passada bigint not null references dados.passadas on delete cascade,
  local text not null,
  distancia int not null,
  -- 'sem': from before there were classes.
  categoria text not null,
  semana date not null,
  carro text not null,
  com_facil boolean not null,
  et numeric(5, 3) not null,
  criado_em timestamptz not null,
  -- The account is younger than this week: it doesn't help a class to pay.
  nova boolean not null,
  primary key (user_id, local, distancia, categoria, semana, carro, com_facil)
);
create index melhores_em_ordem on dados.melhores
  (local, distancia, categoria, semana, carro, com_facil, et, criado_em, passada) include (nova);
create index on dados.melhores (passada);

-- Podiums of the weeks that are over; `diamantes` 0: paid in another class.
create table dados.podios (
  semana date not null,
  categoria text not null,
  pos int not null check (pos between 1 and 3),
  user_id uuid not null references dados.contas on delete cascade,
  passada bigint references dados.passadas on delete set null,
  et numeric(5, 3) not null,
  diamantes int not null default 0,
  adesivos text[] not null default '{}',
  destaque boolean not null default false,
  primary key (semana, categoria, pos)
);
create index on dados.podios (user_id);
create index on dados.podios (passada);

create table dados.semanas_fechadas (semana date primary key, fechada_em timestamptz not null default now());

-- Jobs of a day that are done.
create table dados.tarefas_do_dia (dia date primary key);
