-- Teams of up to twelve. Whoever changes one holds the lock of its row.

-- A driver's team as it stands beside the name; null without one.
create function apoio.etiqueta_de(p_conta uuid) returns jsonb language sql stable security definer as $$
  select jsonb_build_object('user_id', m.conta, 'equipe_id', e.id, 'sigla', e.sigla, 'cor1', e.cor1, 'cor2', e.cor2,
    'emblema', e.emblema, 'nome', e.nome)
  from equipe_membros m join equipes e on e.id = m.equipe where m.conta = p_conta
$$;

create function api.equipes_de(p_users uuid[]) returns jsonb language sql stable security definer as $$
  select coalesce(jsonb_agg(etiqueta_de(conta)), '[]') from equipe_membros where conta = any (p_users[1:200])
$$;
grant execute on function api.equipes_de to rq_fora, rq_conta;

-- With the members, each with their best run over 201 m on the track.
create function apoio.equipe_inteira(p_equipe uuid) returns jsonb language sql stable as $$
  select jsonb_build_object(
    'equipe', to_jsonb(e) - array['chave', 'criada_em'],
    'membros', (
      select jsonb_agg(jsonb_build_object('user_id', m.conta, 'apelido', n.apelido, 'numero', n.numero,
        'capitao', m.conta = e.capitao, 'et', p.et, 'carro', p.carro, 'categoria', p.categoria) order by m.entrou_em, m.conta)
      from equipe_membros m join pilotos n on n.id = m.conta left join lateral (
        select et, passada from melhores where user_id = m.conta and local = 'pista' and distancia = 201
          and semana = '-infinity' and carro = '' and not com_facil order by et, criado_em limit 1
      ) b on true left join passadas p on p.id = b.passada where m.equipe = e.id
    ))
  from equipes e where e.id = p_equipe
$$;

create function api.minha_equipe() returns jsonb language sql stable security definer as $$
  select equipe_inteira(equipe) from equipe_membros where conta = eu()
$$;
grant execute on function api.minha_equipe to rq_conta;

-- Without the code that lets others in.
create function api.equipe_info(p_equipe uuid) returns jsonb language sql stable security definer as $$
  select equipe_inteira(p_equipe) #- '{equipe,codigo}'
$$;
grant execute on function api.equipe_info to rq_conta;

create function apoio.novo_codigo() returns text language sql volatile as $$
  select sorteia('ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789', 6)
$$;

-- The name without needless spaces; refuses what no team may be called.
create function apoio.nome_de_equipe(p_nome text) returns text language plpgsql immutable as $$
declare nome constant text := coalesce(limpa_linha(p_nome), '');
begin
  if nome !~ '^[0-9A-Za-zÀ-ÖØ-öø-ÿ .''&-]{3,24}$' then
    perform recusa('Esse nome ou sigla não pode.');
  end if;
  return nome;
end $$;

-- Calls of the same account wait for each other.
create function apoio.sem_equipe() returns void language plpgsql as $$
begin
  perform from contas where id = eu() for no key update;
  if exists (select from equipe_membros where conta = eu()) then perform recusa('Você já está em uma equipe.'); end if;
end $$;

-- Locks the caller's own team.
create function apoio.minha_capitania() returns uuid language plpgsql as $$
declare e uuid;
begin
  select id into e from equipes where capitao = eu() for update;
  if not found then perform recusa('Só a capitania pode fazer isso.'); end if;
  return e;
end $$;

create function api.criar_equipe(p_nome text, p_sigla text, p_cor1 text, p_cor2 text, p_emblema text) returns jsonb
language plpgsql security definer as $$
declare
  nome constant text := nome_de_equipe(p_nome);
  nova uuid;
begin
  perform sem_equipe();
  insert into equipes (nome, chave, sigla, cor1, cor2, emblema, codigo, capitao)
  values (nome, chave_do_nome(nome), p_sigla, lower(p_cor1), lower(p_cor2), p_emblema, novo_codigo(), eu())
  on conflict (chave) do nothing returning id into nova;
  if nova is null then perform recusa('Já existe uma equipe com esse nome.'); end if;
  insert into equipe_membros (conta, equipe, rede) values (eu(), nova, rede());
  return equipe_inteira(nova);
end $$;
grant execute on function api.criar_equipe to rq_conta;

create function api.editar_equipe(p_nome text, p_sigla text, p_cor1 text, p_cor2 text, p_emblema text) returns jsonb
language plpgsql security definer as $$
declare
  e constant uuid := minha_capitania();
  novo constant text := nome_de_equipe(p_nome);
begin
  begin
    update equipes set nome = novo, chave = chave_do_nome(novo), sigla = p_sigla, cor1 = lower(p_cor1), cor2 = lower(p_cor2),
      emblema = p_emblema where id = e;
  exception when unique_violation then
    perform recusa('Já existe uma equipe com esse nome.');
  end;
  return equipe_inteira(e);
end $$;
grant execute on function api.editar_equipe to rq_conta;

-- Removed drivers stay out, also as a new account from the same place.
create function apoio.foi_tirado(p_equipe uuid) returns boolean language sql stable as $$
  select exists (
    select from equipe_tirados where equipe = p_equipe
      and (conta = eu() or rede = rede() and (select criada_em from contas where id = eu()) > agora() - interval '1 day')
  )
$$;

create function api.entrar_equipe(p_codigo text) returns jsonb language plpgsql security definer as $$
declare e uuid;
begin
  perform sem_equipe();
  select id into e from equipes where codigo = p_codigo for update;
  if not found then perform recusa('Código da equipe errado.'); end if;
  if foi_tirado(e) then
    perform recusa('Você saiu desta equipe por decisão da capitania e não pode voltar.');
  end if;
  if (select count(*) from equipe_membros where equipe = e) >= 12 then perform recusa('A equipe já tem 12 pilotos.'); end if;
  insert into equipe_membros (conta, equipe, rede) values (eu(), e, rede());
  return equipe_inteira(e);
end $$;
grant execute on function api.entrar_equipe to rq_conta;

-- The captaincy passes to who has been there longest; the last one ends the team.
create function apoio.sai_da_equipe(p_conta uuid) returns void language plpgsql as $$
declare
  e uuid;
  novo uuid;
begin
  select id into e from equipes where id = (select equipe from equipe_membros where conta = p_conta) for update;
  delete from equipe_membros where conta = p_conta and equipe = e;
  if not found then return; end if;
  perform tira('equipe:' || e, p_conta);
  select conta into novo from equipe_membros where equipe = e order by entrou_em, conta limit 1;
  if novo is null then
    delete from mensagens where canal = 'equipe:' || e;
    delete from equipes where id = e;
  else
    update equipes set capitao = novo where id = e and capitao = p_conta;
  end if;
end $$;

create function api.sair_equipe() returns jsonb language plpgsql security definer as $$
begin
  perform sai_da_equipe(eu());
  return null;
end $$;
grant execute on function api.sair_equipe to rq_conta;

create function api.passar_capitania(p_para uuid) returns jsonb language plpgsql security definer as $$
declare e constant uuid := minha_capitania();
begin
  update equipes set capitao = p_para
    where id = e and exists (select from equipe_membros where conta = p_para and equipe = e);
  if not found then perform recusa('Esse piloto não está mais na equipe.'); end if;
  return equipe_inteira(e);
end $$;
grant execute on function api.passar_capitania to rq_conta;

create function api.tirar_da_equipe(p_quem uuid) returns jsonb language plpgsql security definer as $$
declare e constant uuid := minha_capitania();
begin
  if p_quem <> eu() and exists (select from equipe_membros where conta = p_quem and equipe = e) then
    insert into equipe_tirados (equipe, conta, rede)
      select equipe, conta, rede from equipe_membros where conta = p_quem on conflict do nothing;
    perform sai_da_equipe(p_quem);
  end if;
  return equipe_inteira(e);
end $$;
grant execute on function api.tirar_da_equipe to rq_conta;

create function api.novo_codigo_equipe() returns jsonb language plpgsql security definer as $$
declare e constant uuid := minha_capitania();
begin
  update equipes set codigo = novo_codigo() where id = e;
  return equipe_inteira(e);
end $$;
grant execute on function api.novo_codigo_equipe to rq_conta;

-- The first hundred, by the mean of their best three members over 201 m; teams with fewer come last.
create function apoio.lugares_das_equipes(p_local text, p_categoria text) returns jsonb language sql stable as $$
  with tempos as (
    select m.equipe, min(b.et) as et, row_number() over (partition by m.equipe order by min(b.et)) as n
    from equipe_membros m join melhores b on b.user_id = m.conta and b.local = p_local and b.distancia = 201
      and b.semana = '-infinity' and b.carro = '' and not b.com_facil and b.categoria = coalesce(p_categoria, b.categoria)
    group by m.equipe, m.conta
  ), medias as (
    select equipe, count(*) as pilotos, avg(et)::numeric(5, 3) as media, min(et) as melhor from tempos where n <= 3 group by equipe
  )
  select coalesce(jsonb_agg(l order by pos), '[]') from (
    select *, row_number() over (order by pilotos < 3, media, equipe) as pos from medias order by pos limit 100
  ) l
$$;

-- A list counts a hundred times as long as it took to make: few teams are always up to date, many cost little.
create function apoio.tabela_de_equipes(p_local text, p_categoria text) returns jsonb language plpgsql as $$
declare
  pronta tabelas_de_equipes;
  comeco constant timestamptz := clock_timestamp();
begin
  select * into pronta from tabelas_de_equipes where local = p_local and categoria = coalesce(p_categoria, '');
  -- While one caller makes it anew, the others get the old one.
  if pronta.vale_ate > agora() or pronta.lugares is not null
    and not pg_try_advisory_xact_lock(hashtextextended('equipes:' || p_local || coalesce(p_categoria, ''), 0)) then
    return pronta.lugares;
  end if;
  pronta.lugares := lugares_das_equipes(p_local, p_categoria);
  insert into tabelas_de_equipes (local, categoria, lugares, vale_ate)
  values (p_local, coalesce(p_categoria, ''), pronta.lugares, agora() + 100 * (clock_timestamp() - comeco))
  on conflict (local, categoria) do update set lugares = excluded.lugares, vale_ate = excluded.vale_ate;
  return pronta.lugares;
end $$;

create function api.ranking_equipes(p_local text, p_limite int, p_categoria text default null) returns jsonb
language plpgsql security definer as $$
declare lugares constant jsonb := tabela_de_equipes(p_local, p_categoria);
begin
  return (
    select coalesce(jsonb_agg(jsonb_build_object('equipe_id', e.id, 'pos', l.pos, 'nome', e.nome, 'sigla', e.sigla,
      'cor1', e.cor1, 'cor2', e.cor2, 'emblema', e.emblema, 'pilotos', l.pilotos, 'media', l.media, 'melhor', l.melhor,
      'membros', (select count(*) from equipe_membros where equipe = e.id),
      'eu', exists (select from equipe_membros where equipe = e.id and conta = eu())) order by l.pos), '[]')
    from jsonb_to_recordset(lugares) as l(equipe uuid, pos int, pilotos int, media numeric, melhor numeric)
      join equipes e on e.id = l.equipe where l.pos <= p_limite
  );
end $$;
grant execute on function api.ranking_equipes to rq_conta;
