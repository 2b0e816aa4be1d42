-- Championships by ghost: a qualifying, then rounds against the opponent's best qualifying run. All days are Brasília's.

create function apoio.titulo_da_serie(p_serie text) returns text language sql immutable as $$
  select case p_serie when 'juizo' then 'Juízo Final Online' else 'Sprintol Cup Online' end
$$;

create function apoio.classes_do_grupo(p_grupo text) returns text[] language sql immutable as $$
  select case p_grupo when 'promod' then array['PRO MOD'] when 'fl' then array['FLD', 'FLT', 'DS'] when 'awd' then array['AWD']
    when 'dta' then array['DT-A'] when 'tta' then array['TT-A'] when 'dtb' then array['DT-B'] when 'ttb' then array['TT-B']
    when 'dtc' then array['DT-C'] when 'tst' then array['TST'] when 'sl' then array['ST-D', 'ST-T'] end
$$;

create function apoio.nome_do_grupo(p_grupo text) returns text language sql immutable as $$
  select case p_grupo when 'promod' then 'Pro Mod' when 'fl' then 'Força Livre' when 'awd' then '4x4' when 'sl' then 'Street'
    when 'tst' then 'TST' else upper(left(p_grupo, 2)) || '-' || upper(right(p_grupo, 1)) end
$$;

-- The festival is for quick cars.
create function apoio.grupos_da_serie(p_serie text) returns text[] language sql immutable as $$
  select array['promod', 'fl', 'awd', 'dta', 'tta', 'dtb', 'ttb', 'dtc', 'tst'] || case when p_serie = 'juizo' then '{}' else array['sl'] end
$$;

-- Monday 00:00 of the week.
create function apoio.segunda(p_em timestamptz) returns timestamptz language sql immutable as $$
  select (date_trunc('week', p_em at time zone 'UTC' - interval '3 hours') + interval '3 hours') at time zone 'UTC'
$$;

-- When round `p_rodada` of `p_rodadas` ends. The cup gives each a day from Thursday on; the festival ends on Sunday night and
-- leaves out its first dates when there are fewer rounds.
create function apoio.prazo_da_rodada(e edicoes, p_rodada int, p_rodadas int) returns timestamptz language sql immutable as $$
  select e.tomada_ate + case e.serie when 'juizo' then (array[9, 21, 28, 34])[4 - p_rodadas + p_rodada] else 24 * p_rodada end
    * interval '1 hour'
$$;

-- ---------------------------------------------------------------- bracket

-- Reaction and run, ms; null without a time.
create function apoio.soma_da_passada(p_passada jsonb) returns int language sql immutable as $$
  select round((p_passada ->> 'rt')::numeric * 1000)::int + round((p_passada ->> 'et')::numeric * 1000)::int
$$;

create function apoio.seed_de(p_edicao bigint, p_conta uuid) returns int language sql stable as $$
  select seed from inscricoes where edicao = p_edicao and conta = p_conta
$$;

create function apoio.da_trofeu(c confrontos, p_pos int, p_conta uuid) returns void language sql as $$
  insert into trofeus (edicao, grupo, pos, conta, et, sigla)
  select c.edicao, c.grupo, p_pos, conta, et, etiqueta_de(conta) ->> 'sigla' from inscricoes
  where edicao = c.edicao and conta = p_conta on conflict do nothing
$$;

-- The winner goes on to the next round, or has won the championship.
create function apoio.encerra_confronto(c confrontos, p_vencedor uuid, p_wo boolean, p_obs text) returns void
language plpgsql as $$
begin
  update confrontos set decidido = true, vencedor = p_vencedor, wo = p_wo, obs = p_obs where id = c.id;
  update confrontos set a = case when c.lugar % 2 = 1 then p_vencedor else a end,
    b = case when c.lugar % 2 = 0 then p_vencedor else b end
  where edicao = c.edicao and grupo = c.grupo and rodada = c.rodada + 1 and lugar = (c.lugar + 1) / 2;
  if not found and p_vencedor is not null then
    perform da_trofeu(c, 1, p_vencedor);
    perform da_trofeu(c, 2, case when p_vencedor = c.a then c.b else c.a end);
  end if;
end $$;

-- Decides a locked match as soon as nothing more can change it.
create function apoio.decide_confronto(c confrontos) returns void language plpgsql as $$
declare
  soma_a constant int := soma_da_passada(c.a_passada);
  soma_b constant int := soma_da_passada(c.b_passada);
  melhor uuid;
begin
  if exists (select from confrontos where edicao = c.edicao and grupo = c.grupo and rodada = c.rodada - 1
    and (lugar + 1) / 2 = c.lugar and not decidido) then
    return;
  end if;
  if c.a is null or c.b is null then
    perform encerra_confronto(c, coalesce(c.a, c.b), false, null);
  elsif c.a_passada is not null and c.b_passada is not null then
    melhor := case when seed_de(c.edicao, c.a) < seed_de(c.edicao, c.b) then c.a else c.b end;
    if soma_a is null and soma_b is null then
      perform encerra_confronto(c, melhor, false, 'os dois sem tempo: passou o melhor da tomada');
    elsif soma_a = soma_b then
      perform encerra_confronto(c, melhor, false, 'empate: passou o melhor da tomada');
    elsif soma_a is null or soma_b is null then
      perform encerra_confronto(c, case when soma_a is null then c.b else c.a end, false, 'o outro ficou sem tempo');
    else
      perform encerra_confronto(c, case when soma_a < soma_b then c.a else c.b end, false, 'menor soma de reação e pista');
    end if;
  elsif c.prazo <= agora() then
    -- Without a run in time one loses, and so do both.
    perform encerra_confronto(c, case when c.a_passada is not null then c.a when c.b_passada is not null then c.b end, true, 'W.O.');
  end if;
end $$;

-- The fastest sixteen; the best meets the last. Empty places let their opponents through.
create function apoio.monta_chave(e edicoes, p_grupo text) returns void language plpgsql as $$
declare
  n int;
  rodadas int;
  -- Seeds in the order of their places.
  ordem int[] := array[1];
begin
  update inscricoes i set seed = s.n from (
    select conta, row_number() over (order by et, et_em, conta) as n from inscricoes
    where edicao = e.id and grupo = p_grupo and et is not null order by n limit 16
  ) s where i.edicao = e.id and i.conta = s.conta;
  get diagnostics n = row_count;
  if n < 2 then return; end if;
  rodadas := ceil(log(2, n));
  for r in 1..rodadas loop
    ordem := array(select unnest(array[s, 2 ^ r + 1 - s])::int from unnest(ordem) with ordinality o(s, i) order by i);
  end loop;
  insert into confrontos (edicao, grupo, rodada, lugar, a, b, prazo)
  select e.id, p_grupo, r, l, a.conta, b.conta, prazo_da_rodada(e, r, rodadas)
  from generate_series(1, rodadas) r cross join generate_series(1, (2 ^ (rodadas - r))::int) l
    left join inscricoes a on a.edicao = e.id and a.grupo = p_grupo and r = 1 and a.seed = ordem[2 * l - 1]
    left join inscricoes b on b.edicao = e.id and b.grupo = p_grupo and r = 1 and b.seed = ordem[2 * l];
end $$;

-- ---------------------------------------------------------------- timetable

-- Cup: qualifying from Monday to Wednesday. Festival: from Friday to Saturday, 14:00.
create function apoio.abre_edicoes() returns void language sql as $$
  insert into edicoes (serie, abre_em, tomada_ate)
  select serie, segunda(agora()) + abre, segunda(agora()) + fecha
  from (values ('sprintol', interval '0', interval '72 hours'), ('juizo', interval '96 hours', interval '134 hours')) as s(serie, abre, fecha)
  where segunda(agora()) + fecha > agora()
  on conflict do nothing
$$;

create function apoio.tarefa_campeonatos() returns void language plpgsql security definer as $$
declare
  e edicoes;
  c bigint;
begin
  perform abre_edicoes();
  for e in select * from edicoes where estado = 'tomada' and tomada_ate <= agora() order by id for update loop
    perform monta_chave(e, g) from unnest(grupos_da_serie(e.serie)) g;
    update edicoes set estado = 'chave' where id = e.id;
  end loop;
  -- Round by round: who wins by a walkover may win the next match in the same way.
  for c in
    select x.id from confrontos x join edicoes y on y.id = x.edicao
    where y.estado = 'chave' and not x.decidido order by x.rodada, x.edicao, x.grupo, x.lugar
  loop
    perform decide_confronto(x) from (select * from confrontos where id = c for update) x where not decidido;
  end loop;
  update edicoes set estado = 'fim'
    where estado = 'chave' and not exists (select from confrontos where edicao = edicoes.id and not decidido);
  -- Ghosts of old championships are raced no more.
  update inscricoes i set passada = null from edicoes x
    where x.id = i.edicao and x.estado = 'fim' and x.tomada_ate < agora() - interval '30 days' and i.passada is not null;
end $$;

-- ---------------------------------------------------------------- taking part

create function api.camp_inscrever(p_edicao bigint, p_grupo text, p_carro text) returns jsonb
language plpgsql security definer as $$
declare e edicoes;
begin
  -- The bracket isn't made at the same moment.
  select * into e from edicoes where id = p_edicao for share;
  if e.id is null or e.estado <> 'tomada' or agora() < e.abre_em or agora() >= e.tomada_ate then
    perform recusa('A tomada está fechada.');
  end if;
  if not p_grupo = any (grupos_da_serie(e.serie)) then perform recusa('O carro não é desta categoria.'); end if;
  insert into inscricoes (edicao, conta, grupo, carro) values (e.id, eu(), p_grupo, p_carro) on conflict do nothing;
  if not found then perform recusa('Você já está na lista desta edição.'); end if;
  return null;
end $$;
grant execute on function api.camp_inscrever to rq_conta;

-- For the server, before it drives a run again: only who takes part is worth the work. Who has raced already may have lost the
-- answer, and asks for it again.
create function api.camp_pode_correr(p_edicao bigint, p_confronto bigint) returns jsonb language plpgsql stable security definer as $$
declare
  e edicoes;
  i inscricoes;
  c confrontos;
begin
  if p_edicao is not null then
    select * into e from edicoes where id = p_edicao;
    select * into i from inscricoes where edicao = p_edicao and conta = eu();
    if i.conta is null or i.passadas = 0 and (e.estado <> 'tomada' or agora() >= e.tomada_ate) then
      perform recusa('A tomada está fechada.');
    end if;
  else
    select * into c from confrontos where id = p_confronto;
    if not coalesce(eu() in (c.a, c.b), false) then perform recusa('Esse confronto não é seu.'); end if;
    if (case eu() when c.a then c.a_passada else c.b_passada end) is null and (c.decidido or c.prazo <= agora()) then
      perform recusa('O prazo acabou.');
    end if;
  end if;
  return null;
end $$;
grant execute on function api.camp_pode_correr to rq_conta;

-- What the numbers alone tell of a run; the server has checked trace, class and power before.
create function apoio.confere_passada_do_camp(p_grupo text, p_passada jsonb) returns void language plpgsql as $$
begin
  if marcada(eu()) then perform recusa('Sua conta está em conferência.'); end if;
  if not coalesce(p_passada ->> 'categoria' = any (classes_do_grupo(p_grupo)), false)
    or (p_passada ->> 'distancia')::int <> (case p_grupo when 'promod' then 402 else 201 end)
    or p_grupo <> 'promod' and (p_passada ->> 'cv')::int > 3500 then
    perform recusa('O carro não é desta categoria.');
  end if;
  if (p_passada ->> 'et')::numeric < piso((p_passada ->> 'distancia')::int) then
    perform recusa('Abaixo do tempo possível da categoria.');
  end if;
end $$;

create function api.camp_tomada(p_edicao bigint, p_passada jsonb) returns jsonb language plpgsql security definer as $$
declare
  e edicoes;
  i inscricoes;
  tempo constant numeric(5, 3) := (p_passada ->> 'et')::numeric;
  antes constant jsonb := ja_contou('campeonato', 'tomada ' || p_edicao, p_passada);
  melhor boolean;
begin
  if antes is not null then return antes; end if;
  select * into e from edicoes where id = p_edicao for share;
  select * into i from inscricoes where edicao = p_edicao and conta = eu() for update;
  if i.conta is null or e.estado <> 'tomada' or agora() >= e.tomada_ate then perform recusa('A tomada está fechada.'); end if;
  perform confere_passada_do_camp(i.grupo, p_passada);
  melhor := i.et is null or tempo < i.et;
  update inscricoes set passadas = passadas + 1, et = case when melhor then tempo else et end,
    et_em = case when melhor then agora() else et_em end, passada = case when melhor then p_passada - array['entradas', 'fita'] else passada end
  where edicao = p_edicao and conta = eu() returning * into i;
  return conta_fita('campeonato', 'tomada ' || p_edicao, p_passada, jsonb_build_object('melhor', melhor, 'et', i.et, 'pos', (
    select 1 + count(*) from inscricoes where edicao = p_edicao and grupo = i.grupo and (et, et_em, conta) < (i.et, i.et_em, i.conta)
  )));
end $$;
grant execute on function api.camp_tomada to rq_conta;

create function api.camp_fantasma(p_confronto bigint) returns jsonb language sql stable security definer as $$
  select i.passada || jsonb_build_object('user_id', i.conta, 'apelido', n.apelido, 'numero', n.numero)
  from confrontos c join inscricoes i on i.edicao = c.edicao and i.conta = case eu() when c.a then c.b when c.b then c.a end
    join pilotos n on n.id = i.conta
  where c.id = p_confronto
$$;
grant execute on function api.camp_fantasma to rq_conta;

-- A start within 5 ms of the green, time after time, is no driver's.
create function apoio.olha_reacoes(p_edicao bigint) returns void language plpgsql as $$
begin
  if (
    select count(*) from confrontos where edicao = p_edicao
      and (case eu() when a then a_passada when b then b_passada end ->> 'rt')::numeric < 0.005
  ) >= 3 then
    perform marca_conta(eu(), 'reacao', '{}');
  end if;
end $$;

-- What a driver hears of the match that they have driven.
create function apoio.diz_do_confronto(c confrontos, p_passada jsonb) returns jsonb language sql stable as $$
  select jsonb_build_object('decidido', c.decidido, 'venceu', case when c.decidido then c.vencedor = eu() end,
    'eu_et', p_passada -> 'et', 'obs', c.obs)
$$;

create function api.camp_correr(p_confronto bigint, p_passada jsonb) returns jsonb language plpgsql security definer as $$
declare
  c confrontos;
  corre constant boolean := p_passada ? 'et';
  feita constant jsonb := jsonb_strip_nulls(jsonb_build_object('rt', p_passada -> 'rt', 'et', p_passada -> 'et',
    'queimou', p_passada -> 'queimou', 'quebrou', p_passada -> 'quebrou', 'motivo', p_passada -> 'motivo'));
  antes constant jsonb := ja_contou('campeonato', 'confronto ' || p_confronto, p_passada);
  ja jsonb;
begin
  if antes is not null then return antes; end if;
  select * into c from confrontos where id = p_confronto for update;
  if not coalesce(eu() in (c.a, c.b), false) then perform recusa('Esse confronto não é seu.'); end if;
  ja := case eu() when c.a then c.a_passada else c.b_passada end;
  -- A jump start or a broken car, told again after a lost answer.
  if ja = feita and not corre then return diz_do_confronto(c, p_passada); end if;
  if c.decidido or c.prazo <= agora() then perform recusa('O prazo acabou.'); end if;
  if c.a is null or c.b is null then perform recusa('O adversário ainda não saiu.'); end if;
  if ja is not null then perform recusa('Você já correu este confronto.'); end if;
  if corre then perform confere_passada_do_camp(c.grupo, p_passada); end if;
  update confrontos set a_passada = case eu() when a then feita else a_passada end,
    b_passada = case eu() when b then feita else b_passada end
  where id = c.id returning * into c;
  perform decide_confronto(c);
  perform olha_reacoes(c.edicao);
  select * into c from confrontos where id = c.id;
  return conta_fita('campeonato', 'confronto ' || p_confronto, p_passada, diz_do_confronto(c, p_passada));
end $$;
grant execute on function api.camp_correr to rq_conta;

-- ---------------------------------------------------------------- what the player sees

create function apoio.nome_no_camp(p_conta uuid) returns text language sql stable as $$
  select apelido from pilotos where id = p_conta
$$;
create function apoio.sigla_de(p_conta uuid) returns text language sql stable as $$
  select etiqueta_de(p_conta) ->> 'sigla'
$$;

-- Times of a match show once it is decided: the second driver mustn't know what to beat.
create function apoio.chave_do_grupo(p_edicao bigint, p_grupo text) returns jsonb language sql stable as $$
  select coalesce(jsonb_agg(jsonb_build_object('id', c.id, 'rodada', c.rodada,
    'rodadas', (select max(rodada) from confrontos where edicao = p_edicao and grupo = p_grupo),
    'a', c.a, 'a_nome', nome_no_camp(c.a), 'a_sigla', sigla_de(c.a), 'a_corre', c.a_passada is not null,
    'a_et', case when c.decidido then (c.a_passada ->> 'et')::numeric end,
    'b', c.b, 'b_nome', nome_no_camp(c.b), 'b_sigla', sigla_de(c.b), 'b_corre', c.b_passada is not null,
    'b_et', case when c.decidido then (c.b_passada ->> 'et')::numeric end,
    'decidido', c.decidido, 'vencedor', c.vencedor, 'wo', c.wo, 'obs', c.obs, 'prazo', c.prazo) order by c.rodada, c.lugar), '[]')
  from confrontos c where c.edicao = p_edicao and c.grupo = p_grupo
$$;

create function apoio.edicao_vista(e edicoes) returns jsonb language sql stable as $$
  select jsonb_build_object('id', e.id, 'serie', e.serie, 'estado', e.estado,
    'titulo', titulo_da_serie(e.serie) || ' · Semana ' || to_char(e.abre_em at time zone 'UTC' - interval '3 hours', 'FMIW'),
    'abre_em', e.abre_em, 'tomada_ate', e.tomada_ate, 'grupos', to_jsonb(grupos_da_serie(e.serie)),
    'inscritos', (select coalesce(jsonb_object_agg(grupo, n), '{}') from (
      select grupo, count(*) as n from inscricoes where edicao = e.id group by grupo) g),
    'campeoes', (select coalesce(jsonb_agg(jsonb_build_object('grupo', grupo, 'apelido', nome_no_camp(conta), 'sigla', sigla)
      order by grupo), '[]') from trofeus where edicao = e.id and pos = 1),
    'minha', case when i.conta is not null then
      jsonb_build_object('grupo', i.grupo, 'carro', i.carro, 'et', i.et, 'passadas', i.passadas, 'seed', i.seed) end,
    'tomada', (select coalesce(jsonb_agg(jsonb_build_object('user_id', conta, 'apelido', nome_no_camp(conta),
      'sigla', sigla_de(conta), 'et', et) order by et, et_em, conta), '[]') from (
      select * from inscricoes where edicao = e.id and grupo = i.grupo and et is not null order by et, et_em, conta limit 100) t),
    'chave', chave_do_grupo(e.id, i.grupo))
  from (select) um left join inscricoes i on i.edicao = e.id and i.conta = eu()
$$;

-- What runs or is about to, and how the last one of each series ended.
create function api.camp_painel() returns jsonb language sql stable security definer as $$
  select jsonb_build_object('edicoes', coalesce(jsonb_agg(edicao_vista(e) order by e.abre_em), '[]')) from edicoes e
  where estado <> 'fim' or id in (select max(id) from edicoes where estado = 'fim' group by serie)
$$;
grant execute on function api.camp_painel to rq_conta;

create function api.camp_trofeus_de() returns jsonb language sql stable security definer as $$
  select coalesce(jsonb_agg(jsonb_build_object('pos', t.pos, 'et', t.et, 'em', t.em, 'sigla', t.sigla,
    'titulo', titulo_da_serie(e.serie) || ' · ' || nome_do_grupo(t.grupo)) order by t.em desc), '[]')
  from trofeus t join edicoes e on e.id = t.edicao where t.conta = eu()
$$;
grant execute on function api.camp_trofeus_de to rq_conta;
