create table dados.perfis (
  id uuid primary key references dados.contas on delete cascade,
  apelido text not null check (length(apelido) between 1 and 20),
  numero int not null default 0 check (numero between 0 and 999),
  visual jsonb check (length(visual::text) < 6000),
  carro text check (carro ~ '^[a-z0-9_]{1,32}$'),
  nivel int check (nivel between 0 and 99)
);

-- Order of two versions: -1, 0 or 1. What is no version is equal to everything.
create function dados.cmp_versao(a text, b text) returns int language plpgsql immutable as $$
declare
  forma constant text := '^\s*[vV]?(\d{1,4})(?:\.(\d{1,4}))?(?:\.(\d{1,4}))?(?:\.(\d{1,4}))?';
  x text[] := regexp_match(a, forma);
  y text[] := regexp_match(b, forma);
  d int;
begin
  if x is null or y is null then return 0; end if;
  for i in 1..4 loop
    d := sign(coalesce(x[i], '0')::int - coalesce(y[i], '0')::int);
    if d <> 0 then return d; end if;
  end loop;
  return 0;
end $$;

create table dados.saves (
  user_id uuid not null references dados.contas on delete cascade,
  slot text not null check (slot ~ '^(beta_)?save(_[23])?$'),
  -- Text, not JSON: the seal covers the order of the fields.
  dados text not null check (octet_length(dados) <= 2097152),
  apelido text check (length(apelido) <= 40),
  dia int check (dia between 0 and 1000000),
  versao text not null check (length(versao) <= 20),
  dispositivo text not null check (length(dispositivo) <= 40),
  atualizado_em timestamptz not null default now(),
  primary key (user_id, slot)
);

create function dados.guarda_versao_do_save() returns trigger language plpgsql as $$
begin
  if dados.cmp_versao(old.versao, new.versao) > 0 then
    raise exception 'O jogo salvo na nuvem é de uma versão mais nova: atualize o jogo.'
      using errcode = 'PT409', hint = 'save_versao_velha';
  end if;
  return new;
end $$;
create trigger guarda_versao before update on dados.saves
  for each row execute function dados.guarda_versao_do_save();

-- Rewards that the server gives to an account.
create table dados.conta_direitos (
  id bigint generated always as identity primary key,
  conta uuid not null references dados.contas on delete cascade,
  escopo text not null default 'unico',
  diamantes int not null default 0 check (diamantes >= 0),
  aplicado_save text,
  aplicado_beta text,
  estornado boolean not null default false,
  -- What the reward is for: the same is never given twice.
  origem text not null,
  criado_em timestamptz not null default now(),
  unique (conta, origem)
);

alter table dados.perfis enable row level security;
alter table dados.saves enable row level security;
alter table dados.conta_direitos enable row level security;
create policy proprio on dados.perfis to rq_conta using (id = dados.eu());
create policy proprio on dados.saves to rq_conta using (user_id = dados.eu());
create policy proprio on dados.conta_direitos to rq_conta using (conta = dados.eu());
grant select, insert, update on dados.perfis, dados.saves to rq_conta;
grant select on dados.conta_direitos to rq_conta;
