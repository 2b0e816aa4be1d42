-- Rooms of eight and sixteen, their queue for the track and those who watch.

create function apoio.segundos(p_desde timestamptz) returns int language sql stable as $$
  select floor(extract(epoch from agora() - least(p_desde, agora())))::int where p_desde is not null
$$;

-- A room as its members see it, on the track before in line.
create function apoio.foto_da_sala(p_sala uuid) returns jsonb language sql stable as $$
  select jsonb_build_object(
    'sala', jsonb_build_object('id', s.id, 'codigo', s.codigo, 'criador', s.criador, 'local', s.local, 'publica', s.publica,
      'serie', s.serie, 'vagas', s.vagas, 'fila_livre_ha', segundos(s.pista_livre_em)),
    'membros', (
      select jsonb_agg(jsonb_build_object('user_id', m.conta, 'apelido', n.apelido, 'numero', n.numero, 'carro', m.carro,
        'et', m.et, 'equipe', etiqueta_de(m.conta), 'bv', m.bv, 'assiste', coalesce(not sumido(m.assiste_em), false))
        order by m.entrou_em, m.conta)
      from sala_membros m join pilotos n on n.id = m.conta where m.sala = s.id
    ),
    'fila', (
      select coalesce(jsonb_agg(jsonb_build_object('user_id', conta, 'estado', case when pista_em is null then 'fila' else 'pista' end,
        'rodada', rodada, 'espera', segundos(fila_em), 'pista_ha', segundos(pista_em))
        order by pista_em is null, fila_em, conta), '[]')
      from sala_membros where sala = s.id and fila_em is not null
    ))
  from salas s where s.id = p_sala
$$;

-- The track is free once nobody is on it.
create function apoio.libera_pista(p_sala uuid) returns void language sql as $$
  update salas set pista_livre_em = agora()
  where id = p_sala and not exists (select from sala_membros where sala = p_sala and pista_em is not null)
$$;

create function apoio.tira_sumidos(p_sala uuid) returns void language sql as $$
  select tira_da_sala(conta) from sala_membros where sala = p_sala and sumido(visto_em) order by visto_em, conta
$$;

-- Locks a room of which the caller is a member.
create function apoio.minha_sala(p_sala uuid, p_so_dono boolean default false) returns salas language plpgsql as $$
declare s salas;
begin
  select * into s from salas where id = p_sala and fechada_em is null for update;
  if not found then perform recusa('A sala fechou.'); end if;
  if not exists (select from sala_membros where conta = eu() and sala = p_sala) then
    perform recusa('Você não está nessa sala.');
  end if;
  if p_so_dono and s.criador <> eu() then perform recusa('Só o dono da sala pode fazer isso.'); end if;
  return s;
end $$;

create function api.criar_sala_grupo(p_apelido text, p_carro text, p_local text, p_publica boolean, p_serie int,
  p_et numeric default null, p_vagas int default null, p_cli int default null) returns jsonb
language plpgsql security definer as $$
declare nova constant uuid := abre_sala(p_carro, p_local, p_publica, p_serie, p_et, coalesce(p_vagas, 8));
begin
  return foto_da_sala(nova);
end $$;
grant execute on function api.criar_sala_grupo to rq_conta;

-- Kicked drivers stay out, also as a new account from the same place.
create function apoio.foi_expulso(p_sala uuid) returns boolean language sql stable as $$
  select exists (
    select from sala_visitas where sala = p_sala and expulsa
      and (conta = eu() or rede = rede() and (select criada_em from contas where id = eu()) > agora() - interval '1 day')
  )
$$;

-- For a member it only renews car and time.
create function api.entrar_sala_grupo(p_codigo text, p_apelido text, p_carro text, p_et numeric default null,
  p_cli int default null) returns jsonb language plpgsql security definer as $$
declare
  s salas;
  alvo constant uuid := (select id from salas where codigo = p_codigo and vagas > 2 and fechada_em is null);
begin
  if alvo is null then perform recusa('Não achei essa sala. Confira o código.', 'P0002'); end if;
  perform trava_salas(eu(), alvo);
  select * into s from salas where id = alvo;
  if s.fechada_em is not null then perform recusa('A sala fechou.'); end if;
  if foi_expulso(alvo) then perform recusa('O dono tirou você desta sala.'); end if;
  if s.vagas > 8 and coalesce(p_cli, 1) < 2 then perform recusa('Atualize o jogo para entrar nesta sala.'); end if;
  if (select count(*) from sala_membros where sala = alvo and conta <> eu() and not sumido(visto_em)) >= s.vagas then
    perform recusa('A sala está cheia.');
  end if;
  perform poe_na_sala(alvo, p_carro, p_et);
  perform tira_sumidos(alvo);
  return foto_da_sala(alvo);
end $$;
grant execute on function api.entrar_sala_grupo to rq_conta;

-- Never fails: a game that gets no answer would believe itself inside.
create function api.sala_pulso(p_sala uuid) returns jsonb language plpgsql security definer as $$
declare s salas;
begin
  select * into s from salas where id = p_sala for update;
  update sala_membros set visto_em = agora() where conta = eu() and sala = p_sala;
  if found then
    perform tira_sumidos(p_sala);
    return foto_da_sala(p_sala);
  end if;
  return jsonb_build_object('fora', true, 'motivo', case
    when exists (select from sala_visitas where sala = p_sala and conta = eu() and expulsa) then 'expulso'
    when s.id is null or s.fechada_em is not null then 'fechada' else 'saiu' end);
end $$;
grant execute on function api.sala_pulso to rq_conta;

create function api.placar_sala(p_sala uuid) returns jsonb language plpgsql stable security definer as $$
begin
  if not exists (select from sala_membros where conta = eu() and sala = p_sala) then
    perform recusa('Você não está nessa sala.');
  end if;
  return (
    select coalesce(jsonb_agg(to_jsonb(l) order by l.vitorias desc, l.melhor_et), '[]') from (
      select r.user_id, n.apelido, n.numero, count(*) filter (where r.ganhou) as vitorias,
        count(*) filter (where r.ganhou = false) as derrotas, min(r.et) filter (where not r.queimou) as melhor_et
      from rachas r join pilotos n on n.id = r.user_id where r.sala_id = p_sala group by r.user_id, n.apelido, n.numero
    ) l
  );
end $$;
grant execute on function api.placar_sala to rq_conta;

-- The first of `p_n` new numbers.
create function api.proxima_rodada(p_sala uuid, p_n int) returns jsonb language plpgsql security definer as $$
declare primeira int;
begin
  perform minha_sala(p_sala);
  update sala_membros set rodada_pedida_em = agora()
    where conta = eu() and (rodada_pedida_em is null or rodada_pedida_em < agora() - interval '2 seconds');
  if not found then perform recusa('Muitas tentativas. Espere um pouco.'); end if;
  update salas set rodada = rodada + least(greatest(p_n, 1), 8) where id = p_sala
    returning rodada - least(greatest(p_n, 1), 8) + 1 into primeira;
  return to_jsonb(primeira);
end $$;
grant execute on function api.proxima_rodada to rq_conta;

create function api.passar_sala(p_sala uuid, p_para uuid) returns jsonb language plpgsql security definer as $$
begin
  perform minha_sala(p_sala, true);
  if not exists (select from sala_membros where conta = p_para and sala = p_sala) then
    perform recusa('Esse piloto não está mais na sala.');
  end if;
  update salas set criador = p_para where id = p_sala;
  return foto_da_sala(p_sala);
end $$;
grant execute on function api.passar_sala to rq_conta;

create function api.expulsar_da_sala(p_sala uuid, p_quem uuid) returns jsonb language plpgsql security definer as $$
begin
  perform minha_sala(p_sala, true);
  if p_quem <> eu() then
    -- Also who has left just now, and would return.
    update sala_visitas set expulsa = true where sala = p_sala and conta = p_quem;
    if exists (select from sala_membros where conta = p_quem and sala = p_sala) then
      perform tira_da_sala(p_quem, true);
    end if;
  end if;
  return foto_da_sala(p_sala);
end $$;
grant execute on function api.expulsar_da_sala to rq_conta;

-- ---------------------------------------------------------------- queue

create function api.fila_entrar(p_sala uuid) returns jsonb language plpgsql security definer as $$
begin
  perform minha_sala(p_sala);
  update sala_membros set fila_em = agora() where conta = eu() and fila_em is null;
  return foto_da_sala(p_sala);
end $$;
grant execute on function api.fila_entrar to rq_conta;

-- Out of the line; who is on the track stays there.
create function apoio.tira_da_fila(p_sala uuid, p_quem uuid) returns void language sql as $$
  update sala_membros set fila_em = null where conta = p_quem and sala = p_sala and pista_em is null
$$;

create function api.fila_sair(p_sala uuid) returns jsonb language plpgsql security definer as $$
begin
  perform minha_sala(p_sala);
  perform tira_da_fila(p_sala, eu());
  return foto_da_sala(p_sala);
end $$;
grant execute on function api.fila_sair to rq_conta;

create function api.fila_tirar(p_sala uuid, p_quem uuid) returns jsonb language plpgsql security definer as $$
begin
  perform minha_sala(p_sala, true);
  perform tira_da_fila(p_sala, p_quem);
  return foto_da_sala(p_sala);
end $$;
grant execute on function api.fila_tirar to rq_conta;

-- The next two go to the track, or a lone driver after a while. Whoever calls too early changes nothing.
create function api.fila_chamar(p_sala uuid) returns jsonb language plpgsql security definer as $$
declare
  s salas := minha_sala(p_sala);
  vao uuid[];
begin
  -- Those who never report back don't hold it up.
  update sala_membros set fila_em = null, pista_em = null, rodada = null
    where sala = p_sala and pista_em < agora() - interval '150 seconds';
  if found then
    perform libera_pista(p_sala);
    select * into s from salas where id = p_sala;
  end if;
  if not exists (select from sala_membros where sala = p_sala and pista_em is not null) then
    vao := array(select conta from sala_membros where sala = p_sala and fila_em is not null order by fila_em, conta limit 2);
    if cardinality(vao) = 1 and (coalesce(segundos(s.pista_livre_em), 12) < 12
      or (select segundos(fila_em) from sala_membros where conta = vao[1]) < 12) then
      vao := '{}';
    end if;
    if cardinality(vao) > 0 then
      update salas set rodada = rodada + 1 where id = p_sala returning * into s;
      update sala_membros set pista_em = agora(), rodada = s.rodada where conta = any (vao);
    end if;
  end if;
  return foto_da_sala(p_sala);
end $$;
grant execute on function api.fila_chamar to rq_conta;

create function api.fila_volta(p_sala uuid, p_rodada int) returns jsonb language plpgsql security definer as $$
begin
  perform minha_sala(p_sala);
  update sala_membros set fila_em = null, pista_em = null, rodada = null where conta = eu() and rodada = p_rodada;
  if found then perform libera_pista(p_sala); end if;
  return foto_da_sala(p_sala);
end $$;
grant execute on function api.fila_volta to rq_conta;

-- ---------------------------------------------------------------- cars and spectators

create function api.sala_assistir(p_sala uuid, p_liga boolean) returns jsonb language plpgsql security definer as $$
begin
  perform minha_sala(p_sala);
  if p_liga and (
    select count(*) from sala_membros where sala = p_sala and conta <> eu() and not sumido(assiste_em)
  ) >= 6 then
    perform recusa('A pista já tem 6 pilotos assistindo.', 'P0001', 'pista_cheia');
  end if;
  update sala_membros set assiste_em = case when p_liga then agora() end where conta = eu();
  return foto_da_sala(p_sala);
end $$;
grant execute on function api.sala_assistir to rq_conta;

-- Equal cars have equal marks.
create function apoio.marca_do_carro(p_carro text, p_build jsonb, p_pintura text) returns text language sql immutable as $$
  select left(md5(concat_ws('|', p_carro, p_pintura, p_build)), 12)
$$;

create function api.sala_carro(p_sala uuid, p_carro text, p_build jsonb, p_pintura text default null) returns jsonb
language sql security definer as $$
  update sala_membros set carro = p_carro, build = p_build, pintura = p_pintura,
    bv = marca_do_carro(p_carro, p_build, p_pintura)
  where conta = eu() and sala = p_sala returning null::jsonb
$$;
grant execute on function api.sala_carro to rq_conta;

create function api.sala_carros(p_sala uuid) returns jsonb language plpgsql stable security definer as $$
begin
  if not exists (select from sala_membros where conta = eu() and sala = p_sala) then
    perform recusa('Você não está nessa sala.');
  end if;
  return (
    select coalesce(jsonb_agg(jsonb_build_object('user_id', conta, 'carro', carro, 'build', build, 'pintura', pintura,
      'bv', bv) order by entrou_em, conta), '[]') from sala_membros where sala = p_sala and bv is not null
  );
end $$;
grant execute on function api.sala_carros to rq_conta;

-- ---------------------------------------------------------------- cleaning

-- Rooms that everybody has left without a word. One that is busy at this moment waits for the next minute.
create function apoio.tarefa_salas() returns void language plpgsql security definer as $$
declare s salas;
begin
  for s in select * from salas where fechada_em is null order by id for update skip locked loop
    if s.vagas > 2 then
      perform tira_sumidos(s.id);
    elsif exists (select from sala_membros where conta = s.criador and sumido(visto_em)) then
      perform fecha_sala(s.id);
    end if;
  end loop;
  -- Until then its last races may still come.
  delete from salas where fechada_em < agora() - interval '1 day';
  delete from presencas where visto_em < agora() - interval '1 hour';
  delete from no_clube where visto_em < agora() - interval '1 hour';
end $$;
