revoke all on schema dados from public;
grant usage on schema dados to rq_fora, rq_conta, rq_servidor;

-- The caller, as the server has read it from the access token.
create function dados.eu() returns uuid language sql stable as
$$ select nullif(current_setting('rq.conta', true), '')::uuid $$;

-- Mark of the caller's network address: equal for equal addresses, and tells nothing else.
create function dados.rede() returns text language sql stable as
$$ select nullif(current_setting('rq.rede', true), '') $$;

create table dados.contas (
  id uuid primary key default gen_random_uuid(),
  email text unique check (email = lower(email) and length(email) <= 254),
  -- Null until a code or a provider has shown that the address is the player's.
  email_provado_em timestamptz,
  email_novo text check (email_novo = lower(email_novo) and length(email_novo) <= 254),
  senha text,
  apelido text not null default 'Piloto' check (length(apelido) between 1 and 20),
  numero int not null default 0 check (numero between 0 and 999),
  -- Moderation cleared the account.
  liberada_em timestamptz,
  criada_em timestamptz not null default now()
);

create table dados.sessoes (
  id uuid primary key default gen_random_uuid(),
  conta uuid not null references dados.contas on delete cascade,
  -- Hash of the renewal token; the token itself is only on the player's device.
  resumo text not null unique,
  -- When the player last showed, by a code, a provider or the change from guest to account, that the account is theirs.
  provou_em timestamptz,
  usada_em timestamptz not null default now()
);
create index on dados.sessoes (conta);
create index on dados.sessoes (usada_em);

create table dados.codigos (
  conta uuid not null references dados.contas on delete cascade,
  tipo text not null check (tipo in ('signup', 'recovery', 'email_change')),
  email text not null,
  resumo text not null,
  -- The password that a new player chose: it counts once the code has come back.
  senha text,
  erros int not null default 0,
  criado_em timestamptz not null default now(),
  primary key (conta, tipo)
);

-- Logins at other providers that lead to an account.
create table dados.vinculos (
  provedor text not null,
  id_externo text not null check (length(id_externo) <= 200),
  conta uuid not null references dados.contas on delete cascade,
  criado_em timestamptz not null default now(),
  primary key (provedor, id_externo)
);
create index on dados.vinculos (conta);

-- One-time tickets that a player brings back from a provider's page.
create table dados.voltas (
  resumo text primary key,
  conta uuid not null references dados.contas on delete cascade,
  desafio text not null,
  criado_em timestamptz not null default now()
);

create table dados.papeis (
  conta uuid not null references dados.contas on delete cascade,
  papel text not null check (papel in ('admin', 'beta')),
  dado_em timestamptz not null default now(),
  primary key (conta, papel)
);

-- Runs `p_chamada`, a call of one procedure that the server has put together from the catalogue, with the rights of
-- `p_papel` and in the name of `p_conta`. All of it ends with the statement.
create function dados.chama(
  p_papel text, p_conta uuid, p_sessao uuid, p_rede text, p_chamada text, p_args jsonb, out r jsonb, out avisos jsonb
) language plpgsql as $$
begin
  if p_sessao is not null and not exists (select from dados.sessoes s where s.id = p_sessao and s.conta = p_conta) then
    raise exception 'Sua sessão acabou. Entre de novo.' using errcode = 'PT401';
  end if;
  perform set_config('rq.conta', coalesce(p_conta::text, ''), true),
          set_config('rq.rede', coalesce(p_rede, ''), true),
          set_config('rq.avisos', '', true),
          set_config('role', p_papel, true);
  execute p_chamada into r using p_args;
  avisos := nullif(current_setting('rq.avisos', true), '')::jsonb;
end $$;
revoke execute on function dados.chama from public;
