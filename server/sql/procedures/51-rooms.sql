-- Rooms. Whoever changes who is in a room, or its queue, holds the lock of its row.

-- An owner who says nothing: no longer listed, then closed. Members of bigger rooms have as long.
create function apoio.calado(p_visto_em timestamptz) returns boolean language sql stable as $$
  select p_visto_em < agora() - interval '25 seconds'
$$;
create function apoio.sumido(p_visto_em timestamptz) returns boolean language sql stable as $$
  select p_visto_em < agora() - interval '75 seconds'
$$;

create function apoio.fecha_sala(p_sala uuid) returns void language plpgsql as $$
begin
  update salas set fechada_em = agora() where id = p_sala;
  delete from sala_membros where sala = p_sala;
  perform tira('sala:' || p_sala, null);
end $$;

-- Takes a member out of a locked room. A guest leaves a room of two open; without its owner it closes, while a bigger one
-- passes to who has been there longest.
create function apoio.tira_da_sala(p_conta uuid, p_expulsa boolean default false) returns void language plpgsql as $$
declare
  m sala_membros;
  s salas;
  novo uuid;
begin
  delete from sala_membros where conta = p_conta returning * into m;
  if not found then return; end if;
  select * into s from salas where id = m.sala;
  update sala_visitas set expulsa = expulsa or p_expulsa where sala = s.id and conta = p_conta;
  perform tira('sala:' || s.id, p_conta);
  if s.vagas = 2 and p_conta <> s.criador then return; end if;
  select conta into novo from sala_membros where sala = s.id order by entrou_em, conta limit 1;
  if s.vagas = 2 or novo is null then
    perform fecha_sala(s.id);
    return;
  end if;
  if p_conta = s.criador then update salas set criador = novo where id = s.id; end if;
  if m.pista_em is not null then perform libera_pista(s.id); end if;
end $$;

-- Locks `p_sala` and the room that the account is in, always in the same order: two calls never wait for each other.
create function apoio.trava_salas(p_conta uuid, p_sala uuid) returns void language plpgsql as $$
begin
  -- One room at a time: calls of the same account wait.
  perform from contas where id = p_conta for no key update;
  perform from salas where id = p_sala or id = (select sala from sala_membros where conta = p_conta) order by id for update;
end $$;

-- Out of a room that the account has on another device: not while it races there.
create function apoio.deixa_a_outra(p_sala uuid) returns void language plpgsql as $$
begin
  if exists (
    select from sala_visitas where sala = p_sala and conta = eu() and alinhou_em > agora() - interval '30 seconds'
  ) then
    perform recusa('Você já está numa sala.');
  end if;
  perform avisa('sala:' || p_sala, 'm', jsonb_build_object('k', 'noutra', 'de', eu()));
  perform tira_da_sala(eu());
end $$;

-- Into a locked room, out of any other.
create function apoio.poe_na_sala(p_sala uuid, p_carro text, p_et numeric) returns void language plpgsql as $$
begin
  perform deixa_a_outra(sala) from sala_membros where conta = eu() and sala <> p_sala;
  insert into sala_membros (conta, sala, carro, et) values (eu(), p_sala, p_carro, p_et)
  on conflict (conta) do update set carro = excluded.carro, et = excluded.et, visto_em = excluded.visto_em;
  insert into sala_visitas (sala, conta, rede) values (p_sala, eu(), rede()) on conflict do nothing;
end $$;

create function apoio.abre_sala(p_carro text, p_local text, p_publica boolean, p_serie int, p_et numeric, p_vagas int)
returns uuid language plpgsql as $$
declare nova uuid;
begin
  perform trava_salas(eu(), null);
  loop
    insert into salas (codigo, criador, publica, local, serie, vagas)
    values (sorteia('ABCDEFGHIJKLMNOPQRSTUVWXYZ23456789', 5), eu(), p_publica, p_local, p_serie, p_vagas)
    on conflict do nothing returning id into nova;
    exit when nova is not null;
  end loop;
  perform poe_na_sala(nova, p_carro, p_et);
  return nova;
end $$;

-- ---------------------------------------------------------------- rooms of two

create function apoio.sala_de_dois(s salas) returns jsonb language sql stable as $$
  select jsonb_build_object('id', s.id, 'codigo', s.codigo, 'criador', s.criador, 'criador_apelido', n.apelido,
    'criador_carro', m.carro, 'criador_et', m.et, 'publica', s.publica, 'local', s.local, 'serie', s.serie,
    'estado', case when s.fechada_em is not null then 'fechada'
      when exists (select from sala_membros where sala = s.id and conta <> s.criador) then 'cheia' else 'aberta' end,
    'criado_em', s.criado_em)
  from pilotos n left join sala_membros m on m.conta = n.id and m.sala = s.id where n.id = s.criador
$$;

create function api.criar_sala(p_apelido text, p_carro text, p_local text, p_publica boolean, p_serie int,
  p_et numeric default null) returns jsonb language plpgsql security definer as $$
declare nova constant uuid := abre_sala(p_carro, p_local, p_publica, p_serie, p_et, 2);
begin
  return (select sala_de_dois(s) from salas s where id = nova);
end $$;
grant execute on function api.criar_sala to rq_conta;

create function api.entrar_sala(p_codigo text, p_apelido text, p_carro text) returns jsonb
language plpgsql security definer as $$
declare
  s salas;
  alvo constant uuid := (select id from salas where codigo = p_codigo and vagas = 2 and fechada_em is null);
begin
  if alvo is null then perform recusa('Não achei essa sala. Confira o código.', 'P0002'); end if;
  perform trava_salas(eu(), alvo);
  select * into s from salas where id = alvo;
  if s.criador = eu() then perform recusa('Essa sala é sua.'); end if;
  if s.fechada_em is not null or (select sumido(visto_em) from sala_membros where conta = s.criador) then
    perform recusa('A sala fechou.');
  end if;
  if exists (select from sala_membros where sala = alvo and conta not in (s.criador, eu())) then
    perform recusa('A sala está cheia.');
  end if;
  perform poe_na_sala(alvo, p_carro, null);
  return sala_de_dois(s);
end $$;
grant execute on function api.entrar_sala to rq_conta;

create function api.sala_viva(p_sala uuid) returns jsonb language sql security definer as $$
  update sala_membros set visto_em = agora() where conta = eu() and sala = p_sala returning null::jsonb
$$;
grant execute on function api.sala_viva to rq_conta;

create function apoio.sai_da_sala(p_conta uuid, p_sala uuid) returns void language plpgsql as $$
begin
  perform trava_salas(p_conta, p_sala);
  if exists (select from sala_membros where conta = p_conta and sala = p_sala) then perform tira_da_sala(p_conta); end if;
end $$;

create function api.sair_sala(p_sala uuid) returns jsonb language plpgsql security definer as $$
begin
  perform sai_da_sala(eu(), p_sala);
  return null;
end $$;
grant execute on function api.sair_sala to rq_conta;

create function api.encerrar_sala(p_sala uuid) returns jsonb language plpgsql security definer as $$
begin
  perform trava_salas(eu(), p_sala);
  if exists (select from salas where id = p_sala and criador = eu() and fechada_em is null) then
    perform fecha_sala(p_sala);
  end if;
  return null;
end $$;
grant execute on function api.encerrar_sala to rq_conta;

-- The guest never heard of the owner.
create function api.sala_sem_dono(p_sala uuid) returns jsonb language plpgsql security definer as $$
begin
  perform sai_da_sala(eu(), p_sala);
  if exists (select from sala_visitas where sala = p_sala and conta = eu()) and exists (
    select from salas s join sala_membros m on m.conta = s.criador and m.sala = s.id
    where s.id = p_sala and s.vagas = 2 and calado(m.visto_em)
  ) then
    perform fecha_sala(p_sala);
  end if;
  return null;
end $$;
grant execute on function api.sala_sem_dono to rq_conta;

-- ---------------------------------------------------------------- finding rooms

-- Three guests have come and gone, and the owner never stood at the line.
create function apoio.nao_corre(s salas) returns boolean language sql stable as $$
  select count(*) > 3 and not bool_or(alinhou and conta = s.criador) from sala_visitas where sala = s.id
$$;

-- The oldest public rooms whose owner is there and races; `p_vagas`: none with more seats.
create function apoio.salas_a_mostra(p_vagas int, p_limite int) returns setof salas language sql stable as $$
  select s.* from salas s join sala_membros m on m.conta = s.criador and m.sala = s.id
  where s.fechada_em is null and s.publica and s.vagas <= p_vagas
    and case when s.vagas = 2 then not calado(m.visto_em) and not exists (
      select from sala_membros where sala = s.id and conta <> s.criador
    ) and not nao_corre(s) else exists (select from sala_membros where sala = s.id and not sumido(visto_em)) end
  order by s.criado_em limit least(p_limite, 100)
$$;

create function api.salas_le(p_limite int) returns jsonb language sql stable security definer as $$
  select coalesce(jsonb_agg(sala_de_dois(s) order by s.criado_em), '[]') from (
    select * from (
      select * from salas_a_mostra(2, p_limite)
      union select * from salas where criador = eu() and vagas = 2 and fechada_em is null
    ) s order by criado_em limit least(p_limite, 100)
  ) s
$$;
grant execute on function api.salas_le to rq_conta;

create function api.salas_abertas(p_limite int) returns jsonb language sql stable security definer as $$
  select coalesce(jsonb_agg(jsonb_build_object('sala_id', s.id, 'codigo', s.codigo, 'grupo', s.vagas > 2, 'dono', s.criador,
    'apelido', n.apelido, 'numero', n.numero, 'carro', m.carro, 'local', s.local, 'serie', s.serie, 'et', m.et,
    'pilotos', (select count(*) from sala_membros where sala = s.id), 'vagas', s.vagas) order by s.criado_em), '[]')
  from salas_a_mostra(16, p_limite) s
    join pilotos n on n.id = s.criador left join sala_membros m on m.conta = s.criador and m.sala = s.id
$$;
grant execute on function api.salas_abertas to rq_conta;

create function api.desafio_info(p_codigo text) returns jsonb language sql stable security definer as $$
  select jsonb_build_object('sala_id', s.id, 'codigo', s.codigo, 'criador', s.criador, 'apelido', n.apelido,
    'numero', n.numero, 'carro', m.carro, 'local', s.local, 'serie', s.serie, 'et', m.et)
  from salas s join pilotos n on n.id = s.criador join sala_membros m on m.conta = s.criador and m.sala = s.id
  where s.codigo = p_codigo and s.vagas = 2 and s.fechada_em is null and not sumido(m.visto_em)
$$;
grant execute on function api.desafio_info to rq_conta;
