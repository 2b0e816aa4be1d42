-- Weekly prizes: the best three of each class on the track, over 201 m, the easy level aside.

create function apoio.classes_premiadas() returns text[] language sql immutable as $$
  select array['ST-D', 'DT-C', 'DT-B', 'DT-A', 'DS', 'FLD', 'ST-T', 'TST', 'TT-B', 'TT-A', 'FLT', 'AWD', 'PRO MOD', 'DSL']
$$;

-- Drivers that a class needs before it pays.
create function apoio.minimo_de_pilotos() returns int language sql immutable as $$ select 10 $$;

create function apoio.premio_de(p_pos int) returns int language sql immutable as $$
  select (array[50, 30, 20])[p_pos]
$$;

-- What the podium of the featured class gets on top.
create function apoio.bonus_do_destaque() returns int language sql immutable as $$ select 25 $$;

-- Another class every week.
create function apoio.destaque_da(p_semana date) returns text language sql immutable as $$
  select c[1 + (p_semana - date '2026-01-04') / 7 % array_length(c, 1)] from classes_premiadas() c
$$;

-- Drivers of each class in the list that counts for prizes, new accounts aside.
create function apoio.pilotos_por_classe(p_semana date) returns jsonb language sql stable as $$
  select jsonb_object_agg(c, coalesce(n, 0)) from unnest(classes_premiadas()) c left join (
    select categoria, count(*) as n from melhores where local = 'pista' and distancia = 201
      and categoria = any (classes_premiadas()) and semana = p_semana and carro = '' and not com_facil and not nova
    group by categoria
  ) m on m.categoria = c
$$;

-- Keeps what the driver of a run did, where a prize may depend on it and the server hasn't driven it again yet.
create function apoio.guarda_prova(p passadas, p_passada jsonb) returns void language sql as $$
  insert into provas (passada, semana, entradas, confere)
  select p.id, semana(p.criado_em), case when not p_passada ? 'confere' then p_passada ->> 'entradas' end,
    (p_passada ->> 'confere')::boolean
  where p_passada ->> 'entradas' is not null and p.local = 'pista' and p.distancia = 201 and p.dificuldade <> 'facil'
    and p.categoria = any (classes_premiadas())
$$;

-- Each driver's best run that may win a prize of that week: driven again with the same result, or not driven again yet.
create function apoio.disputam_premio(p_semana date)
returns table (categoria text, pos bigint, user_id uuid, passada bigint, et numeric, confere boolean)
language sql stable as $$
  select categoria, row_number() over (partition by categoria order by et, criado_em, id), user_id, id, et, confere from (
    select distinct on (p.categoria, p.user_id) p.categoria, p.user_id, p.et, p.criado_em, p.id, r.confere
    from provas r join passadas p on p.id = r.passada
    where r.semana = p_semana and r.confere is distinct from false and p.presa_em is null
    order by p.categoria, p.user_id, p.et, p.criado_em, p.id
  ) melhor
$$;

-- Runs on a podium that the server hasn't driven again.
create function api.provas_a_conferir() returns jsonb language sql stable security definer as $$
  select coalesce(jsonb_agg(jsonb_build_object('passada', p.id, 'carro', p.carro, 'categoria', p.categoria,
    'distancia', p.distancia, 'et', p.et, 'entradas', r.entradas)), '[]')
  from (select distinct semana from provas) s, disputam_premio(s.semana) l
    join passadas p on p.id = l.passada join provas r on r.passada = p.id
  where l.pos <= 3 and l.confere is null
$$;
grant execute on function api.provas_a_conferir to rq_servidor;

-- `p_fita` null: the run didn't come out as it says. Nor does a run of somebody else win anything.
create function api.prova_conferida(p_passada bigint, p_fita text, p_fantasma jsonb) returns jsonb
language plpgsql security definer as $$
declare
  dono constant uuid := (select user_id from passadas where id = p_passada);
  vale constant boolean := p_fita is not null
    and not exists (select from fitas where fita = p_fita and conta is distinct from dono);
begin
  update provas set confere = vale where passada = p_passada;
  if not vale then return null; end if;
  update passadas set fantasma = p_fantasma where id = p_passada;
  insert into fitas (fita, lista, conta, para, resposta)
  values (p_fita, 'ranking', dono, 'passada', jsonb_build_object('id', p_passada)) on conflict do nothing;
  return null;
end $$;
grant execute on function api.prova_conferida to rq_servidor;

-- Writes down the podiums of a week and gives the prizes, once. An account is paid in the class that brings it most.
create function apoio.fecha_semana(p_semana date) returns void language plpgsql security definer as $$
declare pilotos constant jsonb := pilotos_por_classe(p_semana);
begin
  insert into semanas_fechadas (semana) values (p_semana) on conflict do nothing;
  if not found then return; end if;

  insert into podios (semana, categoria, pos, user_id, passada, et, destaque)
  select p_semana, categoria, pos, user_id, passada, et, categoria = destaque_da(p_semana) from disputam_premio(p_semana)
  where pos <= 3 and (pilotos ->> categoria)::int >= minimo_de_pilotos();
  delete from provas where semana = p_semana;

  update podios p set diamantes = premio_de(p.pos) + case when destaque then bonus_do_destaque() else 0 end,
    adesivos = array['podio' || p.pos] || case when destaque then array['destaque'] else '{}' end
  from (
    select distinct on (user_id) categoria, pos from podios where semana = p_semana
    order by user_id, premio_de(pos) + case when destaque then bonus_do_destaque() else 0 end desc, categoria
  ) paga where p.semana = p_semana and p.categoria = paga.categoria and p.pos = paga.pos;

  insert into conta_direitos (conta, escopo, diamantes, origem)
  select user_id, 'unico', diamantes, format('podio:%s:%s', semana, categoria) from podios
  where semana = p_semana and diamantes > 0;
end $$;

-- Also the weeks that ended while no server ran. A week waits until the runs on its podiums have been driven again.
create function apoio.tarefa_premios_da_semana() returns void language plpgsql security definer as $$
declare
  -- The last runs of a week may still be on their way into the tables.
  esta constant date := semana(agora() - interval '10 seconds');
  s date;
begin
  if exists (select from semanas_fechadas where semana = esta - 7) then return; end if;
  for s in select distinct semana from melhores
    where semana > '-infinity' and semana < esta and semana not in (select semana from semanas_fechadas) order by 1
  loop
    continue when exists (select from disputam_premio(s) where pos <= 3 and confere is null);
    perform fecha_semana(s);
  end loop;
end $$;

create function api.premio_info() returns jsonb language sql stable security definer as $$
  select jsonb_build_object(
    'valores', (select jsonb_object_agg(pos, jsonb_build_object('diamantes', premio_de(pos))) from generate_series(1, 3) pos)
      || jsonb_build_object('destaque', jsonb_build_object('diamantes', bonus_do_destaque(), 'adesivo', 'destaque')),
    'pilotos', pilotos_por_classe(semana(agora())),
    'minimo', minimo_de_pilotos(),
    'destaque', jsonb_build_object('categoria', destaque_da(semana(agora()))),
    'ultima', (
      select jsonb_build_object('semana', p.semana, 'podio', jsonb_agg(jsonb_build_object('categoria', p.categoria,
        'pos', p.pos, 'apelido', n.apelido, 'numero', n.numero) order by p.categoria, p.pos))
      from podios p join pilotos n on n.id = p.user_id where p.semana = (select max(semana) from podios) group by p.semana
    ))
$$;
grant execute on function api.premio_info to rq_fora, rq_conta;

create function api.meus_premios(p_limite int) returns jsonb language sql stable security definer as $$
  select coalesce(jsonb_agg(to_jsonb(p)), '[]') from (
    select semana, categoria, pos, diamantes, adesivos, destaque from podios where user_id = eu() and diamantes > 0
    order by semana desc limit least(p_limite, 100)
  ) p
$$;
grant execute on function api.meus_premios to rq_conta;

-- The fastest of every class: of all time, of this week, and the podiums of the last one.
create function api.mural_fama(p_limite int) returns jsonb language sql stable security definer as $$
  with lugares as (
    select case when semana = '-infinity' then 'sempre' else 'semana' end as periodo, l.pos, l.passada, null::date as semana
    from unnest(classes_premiadas() || array['FC', 'DRG']) c,
      unnest(array['-infinity', semana(agora())]) semana, lateral (
      select passada, row_number() over (order by et, criado_em, passada) as pos from melhores
      where local = 'pista' and distancia = case when c in ('FC', 'DRG') then 402 else 201 end and categoria = c
        and melhores.semana = semana.semana and carro = '' and not com_facil
      order by et, criado_em, passada limit 10
    ) l
    union all
    select 'campeao', pos, passada, semana from podios
    where semana = (select max(semana) from podios) and pos <= p_limite and passada is not null
  )
  select coalesce(jsonb_agg(jsonb_build_object('categoria', p.categoria, 'periodo', l.periodo, 'posicao', l.pos,
    'tempo', p.et, 'carro', p.carro, 'build', p.build, 'pintura', p.pintura, 'numero', n.numero, 'apelido', n.apelido,
    'semana', l.semana) order by l.periodo, p.categoria, l.pos), '[]')
  from lugares l join passadas p on p.id = l.passada and p.presa_em is null join pilotos n on n.id = p.user_id
  where l.pos <= p_limite
$$;
grant execute on function api.mural_fama to rq_fora, rq_conta;
