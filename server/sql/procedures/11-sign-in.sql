-- Signing in. Only the server calls these: it has checked password, code or provider before, and knows only hashes of
-- the secrets that it passes on.

-- A session lives for 90 days after its last use.
create function apoio.sessao_vale(p_usada_em timestamptz) returns boolean language sql stable as $$
  select p_usada_em > now() - interval '90 days'
$$;

create function apoio.usuario(p_conta uuid) returns jsonb language sql stable security definer as $$
  select jsonb_strip_nulls(jsonb_build_object('id', id, 'email', email, 'is_anonymous', email is null,
    'new_email', email_novo, 'user_metadata', jsonb_build_object('apelido', apelido, 'numero', numero::text)))
  from contas where id = p_conta
$$;

create function api.usuario_le(p_conta uuid) returns jsonb language sql stable as $$ select usuario(p_conta) $$;
grant execute on function api.usuario_le to rq_servidor;

-- Null when another account has the address.
create function api.conta_cria(p_apelido text, p_numero int, p_email text default null, p_senha text default null)
returns jsonb language sql security definer as $$
  insert into contas (apelido, numero, email, senha)
  values (primeiro_apelido(p_apelido), p_numero, p_email, p_senha)
  on conflict (email) do nothing returning to_jsonb(id)
$$;
grant execute on function api.conta_cria to rq_servidor;

-- `pedida`: the password of the latest sign-up with an address that nobody has proven yet.
create function api.conta_por_email(p_email text) returns jsonb language sql stable security definer as $$
  select jsonb_build_object('conta', id, 'senha', senha, 'provado', email_provado_em is not null, 'pedida', (
    select senha from codigos where conta = c.id and tipo = 'signup' and senha is not null order by criado_em desc limit 1))
  from contas c where email = p_email
$$;
grant execute on function api.conta_por_email to rq_servidor;

-- Nobody has more than thirty devices: the one not used for longest is signed out.
create function api.sessao_abre(p_conta uuid, p_resumo text, p_provou boolean default false) returns jsonb
language sql security definer as $$
  delete from sessoes where id in (select id from sessoes where conta = p_conta order by usada_em desc offset 29);
  insert into sessoes (conta, resumo, provou_em) values (p_conta, p_resumo, case when p_provou then now() end)
  returning jsonb_build_object('sessao', id, 'conta', conta, 'usuario', usuario(conta))
$$;
grant execute on function api.sessao_abre to rq_servidor;

-- `p_seguinte`: the token that the answer brings. With its first use the one before it ends.
create function api.sessao_renova(p_resumo text, p_seguinte text) returns jsonb language sql security definer as $$
  update sessoes set resumo = p_resumo, resumo_seguinte = p_seguinte, usada_em = now()
  where (resumo = p_resumo or resumo_seguinte = p_resumo) and sessao_vale(usada_em)
  returning jsonb_build_object('sessao', id, 'conta', conta, 'usuario', usuario(conta))
$$;
grant execute on function api.sessao_renova to rq_servidor;

create function api.sessao_existe(p_conta uuid, p_sessao uuid) returns jsonb language sql stable security definer as $$
  select to_jsonb(exists (select from sessoes where id = p_sessao and conta = p_conta))
$$;
grant execute on function api.sessao_existe to rq_servidor;

-- Ends this session, or all of the account.
create function api.sessao_fecha(p_conta uuid, p_sessao uuid, p_todas boolean) returns jsonb
language plpgsql security definer as $$
begin
  delete from sessoes where conta = p_conta and (p_todas or id = p_sessao);
  perform encerra(p_conta);
  return null;
end $$;
grant execute on function api.sessao_fecha to rq_servidor;

-- For the account to which `p_email` belongs, or for `p_conta`, which asks for another address. Null: there is none, or
-- nothing to confirm.
create function api.codigo_cria(p_email text, p_tipo text, p_resumo text, p_senha text default null, p_conta uuid default null)
returns jsonb language sql security definer as $$
  insert into codigos (conta, tipo, email, resumo, senha)
  select id, p_tipo, p_email, p_resumo, p_senha from contas
  where p_tipo <> 'email_change' and email = p_email and (p_tipo = 'recovery' or email_provado_em is null)
  union all
  select id, p_tipo, p_email, p_resumo, null from contas
  where p_tipo = 'email_change' and id = p_conta and email_novo = p_email
  on conflict (conta, tipo, resumo) do update set erros = 0, criado_em = now()
  returning to_jsonb(conta)
$$;
grant execute on function api.codigo_cria to rq_servidor;

-- A new password ends the other sessions.
create function apoio.troca_senha(p_conta uuid, p_senha text, p_sessao uuid) returns void
language plpgsql security definer as $$
begin
  update contas set senha = p_senha where id = p_conta;
  delete from sessoes where conta = p_conta and id is distinct from p_sessao;
  perform encerra(p_conta);
end $$;

-- The account's address is the player's from now on. Whoever had registered it before without owning it loses all ways in.
create function apoio.prova_email(p_conta uuid, p_email text, p_sessao uuid) returns void
language plpgsql security definer as $$
begin
  if exists (select from contas where id = p_conta and email = p_email and email_provado_em is null) then
    perform troca_senha(p_conta, null, p_sessao);
    delete from vinculos where conta = p_conta;
  end if;
  delete from codigos where conta = p_conta;
  delete from voltas where conta = p_conta;
  update contas set email = p_email, email_novo = null, email_provado_em = now() where id = p_conta;
end $$;

-- The account that the code belongs to, or null. Five wrong tries end a code, as do fifteen minutes. `p_senha`: the password
-- that whoever typed the code wants from now on. `p_conta`, `p_sessao`: who is signed in where it was typed; nobody else can
-- use the code for an address that an account asked for.
create function api.codigo_usa(p_email text, p_tipo text, p_resumo text, p_senha text default null, p_conta uuid default null,
  p_sessao uuid default null) returns jsonb
language plpgsql security definer as $$
declare c codigos;
begin
  with tentados as (
    update codigos set erros = erros + (resumo <> p_resumo)::int
    where email = p_email and tipo = p_tipo and erros < 5 and criado_em > now() - interval '15 minutes'
      and (tipo <> 'email_change' or conta = p_conta)
    returning *
  )
  select * into c from tentados where resumo = p_resumo;
  if not found then return null; end if;
  if exists (select from contas where email = p_email and id <> c.conta) then
    perform recusa('Esse e-mail já tem conta.', '23505');
  end if;
  perform prova_email(c.conta, p_email, p_sessao);
  if p_senha is not null then perform troca_senha(c.conta, p_senha, p_sessao); end if;
  update sessoes set provou_em = now() where id = p_sessao and conta = c.conta;
  return to_jsonb(c.conta);
end $$;
grant execute on function api.codigo_usa to rq_servidor;

-- What a signed-in player may change now: {convidado, provou, senha}.
create function api.conta_pode_mudar(p_conta uuid, p_sessao uuid) returns jsonb
language sql stable security definer as $$
  select jsonb_build_object('convidado', c.email is null, 'email', c.email, 'senha', c.senha,
    'provou', coalesce(s.provou_em > now() - interval '10 minutes', false))
  from contas c join sessoes s on s.conta = c.id where c.id = p_conta and s.id = p_sessao
$$;
grant execute on function api.conta_pode_mudar to rq_servidor;

-- `p_espera`: the address has to be confirmed first. A new password ends the other sessions. False: the address is taken.
create function api.conta_muda(p_conta uuid, p_sessao uuid, p_email text, p_senha text, p_espera boolean) returns jsonb
language plpgsql security definer as $$
begin
  if exists (select from contas where email = p_email and id <> p_conta) then return 'false'; end if;
  update sessoes set provou_em = now()
    where id = p_sessao and exists (select from contas where id = p_conta and email is null and p_email is not null);
  if p_email is not null and p_espera then
    update contas set email_novo = p_email where id = p_conta;
  elsif p_email is not null then
    update contas set email = p_email, email_novo = null, email_provado_em = null where id = p_conta;
    delete from codigos where conta = p_conta;
  end if;
  if p_senha is not null then perform troca_senha(p_conta, p_senha, p_sessao); end if;
  return 'true';
end $$;
grant execute on function api.conta_muda to rq_servidor;

-- The account of a login at a provider, made when there is none. `p_email`: only an address that the provider has verified.
create function api.conta_do_provedor(p_provedor text, p_id text, p_email text, p_apelido text) returns jsonb
language plpgsql security definer as $$
declare c uuid;
begin
  select conta into c from vinculos where provedor = p_provedor and id_externo = p_id;
  if found then return to_jsonb(c); end if;
  select id into c from contas where email = p_email for update;
  if found then
    perform prova_email(c, p_email, null);
  else
    insert into contas (apelido, email, email_provado_em)
    values (primeiro_apelido(p_apelido), p_email, case when p_email is not null then now() end)
    returning id into c;
  end if;
  insert into vinculos (provedor, id_externo, conta) values (p_provedor, p_id, c);
  return to_jsonb(c);
end $$;
grant execute on function api.conta_do_provedor to rq_servidor;

create function api.volta_cria(p_conta uuid, p_resumo text, p_desafio text) returns jsonb
language sql security definer as $$
  insert into voltas (resumo, conta, desafio) values (p_resumo, p_conta, p_desafio) returning null::jsonb
$$;
grant execute on function api.volta_cria to rq_servidor;

-- Each ticket once, within five minutes, and only for who left with its challenge.
create function api.volta_usa(p_resumo text, p_desafio text) returns jsonb language sql security definer as $$
  with v as (delete from voltas where resumo = p_resumo returning *)
  select to_jsonb(conta) from v where desafio = p_desafio and criado_em > now() - interval '5 minutes'
$$;
grant execute on function api.volta_usa to rq_servidor;

create function api.conta_exclui(p_conta uuid) returns jsonb language plpgsql security definer as $$
begin
  perform encerra(p_conta);
  -- What others share goes on without the account.
  perform sai_da_sala(p_conta, null);
  perform sai_da_equipe(p_conta);
  delete from contas where id = p_conta;
  return null;
end $$;
grant execute on function api.conta_exclui to rq_servidor;

-- For who runs the server: by account id, or by an address that its owner has proven. Null: no such account.
create function api.papel_muda(p_quem text, p_papel text, p_liga boolean) returns jsonb
language plpgsql security definer as $$
declare c uuid;
begin
  select id into c from contas where id::text = p_quem or email = lower(p_quem) and email_provado_em is not null;
  if not found then return null; end if;
  if p_liga then
    insert into papeis (conta, papel) values (c, p_papel) on conflict do nothing;
  else
    delete from papeis where conta = c and papel = p_papel;
  end if;
  return to_jsonb(c);
end $$;
grant execute on function api.papel_muda to rq_servidor;

create function api.contas_recentes() returns jsonb language sql stable security definer as $$
  select coalesce(jsonb_agg(c order by c.usada_em desc), '[]') from (
    select c.id, coalesce(p.apelido, c.apelido) as apelido, coalesce(p.numero, c.numero) as numero,
      max(s.usada_em) as usada_em, array(select papel from papeis where conta = c.id order by papel) as papeis
    from (select * from sessoes order by usada_em desc limit 1000) s join contas c on c.id = s.conta
      left join perfis p on p.id = c.id
    group by c.id, p.id order by max(s.usada_em) desc limit 20
  ) c
$$;
grant execute on function api.contas_recentes to rq_servidor;
