-- Lets the runs of an account count, or only one of them.
create function apoio.conta_passadas(p_conta uuid, p_passada bigint default null) returns void
language sql security definer as $$
  insert into melhores as m
  select distinct on (p.local, p.distancia, categoria, semana, carro, com_facil)
    p.user_id, p.id, p.local, p.distancia, coalesce(p.categoria, 'sem') as categoria, semana, l.carro, com_facil,
    p.et, p.criado_em, c.criada_em >= comeco_da_semana(semana(p.criado_em))
  from passadas p join contas c on c.id = p.user_id,
    unnest(array['-infinity', semana(p.criado_em)]) as semana,
    unnest(array['', p.carro]) as l(carro),
    unnest(array[true, false]) as com_facil
  where p.user_id = p_conta and (p_passada is null or p.id = p_passada) and p.presa_em is null
    and (com_facil or p.dificuldade <> 'facil')
  order by p.local, p.distancia, categoria, semana, carro, com_facil, p.et, p.criado_em, p.id
  on conflict (user_id, local, distancia, categoria, semana, carro, com_facil) do update
    set passada = excluded.passada, et = excluded.et, criado_em = excluded.criado_em, nova = excluded.nova
    where (excluded.et, excluded.criado_em, excluded.passada) < (m.et, m.criado_em, m.passada)
$$;

-- Best times that count over each distance, s.
create function apoio.piso(p_distancia int) returns numeric language sql immutable as $$
  select case p_distancia when 402 then 3.5 else 2.4 end
$$;

-- No car of the game drives that. Only the FC and DRG run the quarter mile, and nothing else.
create function apoio.fora_da_realidade(p passadas) returns boolean language sql immutable as $$
  select coalesce(p.categoria in ('FC', 'DRG'), false) <> (p.distancia = 402) or p.et < piso(p.distancia)
    or p.distancia = 201 and coalesce(p.cv, 0) > 3500 or p.distancia = 402 and p.local = 'rua'
$$;

-- What the server said to a run when it counted in `p_lista`: its driver may have lost the answer. Null: it is new. The server
-- adds `fita` to the runs that it has driven again.
create function apoio.ja_contou(p_lista text, p_para text, p_passada jsonb) returns jsonb language plpgsql as $$
declare
  esta constant text := p_passada ->> 'fita';
  f fitas;
begin
  if esta is null then return null; end if;
  perform pg_advisory_xact_lock(hashtextextended(esta, 0));
  select * into f from fitas where fita = esta and lista = p_lista;
  if exists (select from fitas where fita = esta and conta is distinct from eu()) or f.para <> p_para then
    perform recusa('Essa passada já contou. Corra outra.');
  end if;
  return f.resposta;
end $$;

create function apoio.conta_fita(p_lista text, p_para text, p_passada jsonb, p_resposta jsonb) returns jsonb language sql as $$
  insert into fitas (fita, lista, conta, para, resposta)
  select p_passada ->> 'fita', p_lista, eu(), p_para, p_resposta where p_passada ->> 'fita' is not null;
  select p_resposta
$$;

-- The server has checked trace, class and power before: `p_passada` comes as the game sends it.
create function api.passada_publica(p_passada jsonb) returns jsonb language plpgsql security definer as $$
declare
  p passadas := jsonb_populate_record(null::passadas, p_passada);
  antes constant jsonb := ja_contou('ranking', 'passada', p_passada);
begin
  if antes is not null then return antes; end if;
  -- The mark may come at this very moment.
  perform from contas where id = eu() for share;
  if marcada(eu()) then perform recusa('Sua conta está em conferência.'); end if;
  if fora_da_realidade(p) then perform recusa('Abaixo do tempo possível da categoria.'); end if;
  insert into passadas (user_id, carro, pintura, local, distancia, categoria, dificuldade, et, rt, vel, sessenta, cv, peso,
    tracao, turbo, build, fantasma, versao)
  values (eu(), p.carro, p.pintura, p.local, p.distancia, p.categoria, p.dificuldade, p.et, p.rt, p.vel, p.sessenta, p.cv,
    p.peso, p.tracao, p.turbo, p.build, p.fantasma, p.versao)
  returning id, criado_em into p.id, p.criado_em;
  perform conta_passadas(eu(), p.id);
  perform guarda_prova(p, p_passada);
  return conta_fita('ranking', 'passada', p_passada, jsonb_build_object('id', p.id));
end $$;
grant execute on function api.passada_publica to rq_conta;

create function api.passada_le(p_id bigint) returns jsonb language sql stable security definer as $$
  select to_jsonb(p) - 'presa_em' || jsonb_build_object('apelido', n.apelido, 'numero', n.numero)
  from passadas p join pilotos n on n.id = p.user_id where p.id = p_id and p.presa_em is null
$$;
grant execute on function api.passada_le to rq_fora, rq_conta;

-- `p_dias`: this ranking week; null: all time. Runs of the easy level show only when `p_dificuldade` is 'todas'.
create function api.ranking_categoria(p_local text, p_categoria text, p_distancia int, p_limite int,
  p_dias int default null, p_carro text default null, p_dificuldade text default null) returns jsonb
language sql stable security definer as $$
  select coalesce(jsonb_agg(jsonb_build_object('pos', l.pos, 'passada_id', p.id, 'user_id', p.user_id,
    'apelido', n.apelido, 'numero', n.numero, 'categoria', p.categoria, 'carro', p.carro, 'tracao', p.tracao,
    'turbo', p.turbo, 'cv', p.cv, 'peso', p.peso, 'et', p.et, 'vel', p.vel, 'rt', p.rt, 'sessenta', p.sessenta,
    'dificuldade', p.dificuldade, 'tem_fantasma', true) order by l.pos), '[]')
  from (
    select passada, row_number() over (order by et, criado_em, passada) as pos from melhores
    where local = p_local and distancia = p_distancia and categoria = p_categoria
      and semana = case when p_dias is null then '-infinity' else semana(agora()) end
      and carro = coalesce(p_carro, '') and com_facil = coalesce(p_dificuldade = 'todas', false)
    order by et, criado_em, passada limit 100
  ) l join passadas p on p.id = l.passada join pilotos n on n.id = p.user_id where l.pos <= p_limite
$$;
grant execute on function api.ranking_categoria to rq_fora, rq_conta;

create function api.ranking_categoria_posicao(p_local text, p_categoria text, p_distancia int, p_dias int default null,
  p_dificuldade text default null) returns jsonb
language plpgsql stable security definer as $$
declare
  da_semana constant date := case when p_dias is null then '-infinity' else semana(agora()) end;
  facil constant boolean := coalesce(p_dificuldade = 'todas', false);
  m melhores;
begin
  select * into m from melhores where user_id = eu() and local = p_local and distancia = p_distancia
    and categoria = p_categoria and semana = da_semana and carro = '' and com_facil = facil;
  if not found then return null; end if;
  return (
    select jsonb_build_object('total', count(*), 'et', m.et,
      'pos', 1 + count(*) filter (where (et, criado_em, passada) < (m.et, m.criado_em, m.passada)))
    from melhores where local = p_local and distancia = p_distancia and categoria = p_categoria
      and semana = da_semana and carro = '' and com_facil = facil
  );
end $$;
grant execute on function api.ranking_categoria_posicao to rq_conta;
