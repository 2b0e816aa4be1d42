-- Races against each other. Each racer writes only their own row; who won is worked out from all rows of the run.

-- Reaction and run together, ms; null: no time.
create function apoio.soma(r rachas) returns int language sql immutable as $$
  select case when not r.queimou then round(r.et * 1000)::int + round(r.rt * 1000)::int end
$$;

-- A slow car, or a broken line, may keep a row back for a minute and a half. When a guest comes back, the room counts its runs
-- from 1 again: who has stood at the line since wrote of an earlier one.
create function apoio.na_mesma_hora(r rachas, p_em timestamptz) returns boolean language sql stable as $$
  select r.criado_em between p_em - interval '90 seconds' and p_em + interval '90 seconds' and not exists (
    select from sala_visitas where sala = r.sala_id and conta = r.user_id and alinhou_em > r.criado_em and alinhou_em <= p_em
  )
$$;

-- The rows of the run that `p` belongs to: both sides of a duel, everybody's in a heat.
create function apoio.linhas_da_corrida(p rachas) returns setof rachas language sql stable as $$
  select * from rachas r where r.sala_id = p.sala_id and r.rodada = p.rodada and na_mesma_hora(r, p.criado_em) and case when p.oponente is null
    then r.oponente is null else (r.user_id, r.oponente) in ((p.user_id, p.oponente), (p.oponente, p.user_id)) end
$$;

-- Alone with a claim: another driver stood at the line for that run, and it wasn't claimed before. A series whose opponent
-- goes between two runs is won without one, under a number of its own.
create function apoio.sem_resposta(p rachas) returns boolean language sql stable as $$
  select exists (
    select from sala_visitas v where sala = p.sala_id and conta = coalesce(p.oponente, conta) and conta <> p.user_id
      and case when alinhou_rodada = p.rodada then not exists (
        select from rachas where sala_id = p.sala_id and rodada = p.rodada and user_id = p.user_id and id <> p.id
          and oponente is not distinct from p.oponente and criado_em > alinhou_em
      ) else alinhou_rodada < p.rodada and p.serie = 3 and p.wo and p.et is null and (
        select bool_or(user_id = v.conta) and not bool_or(user_id = p.user_id and wo and et is null and id <> p.id)
        from rachas where sala_id = p.sala_id and criado_em > alinhou_em and conta in (user_id, oponente)
      ) end
  )
$$;

-- One side tells of itself what the other never heard from it.
create function apoio.desmentida(p rachas) returns boolean language sql stable as $$
  select exists (
    select from linhas_da_corrida(p) a join linhas_da_corrida(p) b on a.oponente = b.user_id
    where abs(a.oponente_et - b.et) > 0.001 or abs(a.oponente_rt - b.rt) > 0.001 or a.oponente_queimou <> b.queimou
  )
$$;

-- Whoever finished a run together told the server their times while it was open: none gets better afterwards.
create function apoio.disse_na_hora(r rachas) returns boolean language sql stable as $$
  select coalesce(bool_or(coalesce((c.fim ->> 'et')::numeric(5, 3) = r.et, false)), true) from chegadas c
  where c.sala = r.sala_id and c.conta = r.user_id and exists (
    select from chegadas where sala = c.sala and corrida = c.corrida and conta <> c.conta and fim is not null
  )
$$;

-- The row that won. When all tell the same, that counts: a broken car can have a time. Otherwise the times decide.
create function apoio.linha_vencedora(p rachas) returns bigint language plpgsql stable as $$
declare
  n int;
  ganham int;
  perdem int;
  primeira bigint;
begin
  select count(*), count(*) filter (where venceu), count(*) filter (where not venceu), min(id) filter (where venceu)
    into n, ganham, perdem, primeira from linhas_da_corrida(p);
  if n = 1 then
    return case when sem_resposta(p) then primeira end;
  end if;
  if desmentida(p) then return null; end if;
  if ganham = 1 and perdem = n - 1 or ganham + perdem = 0 then return primeira; end if;
  return (
    select case when count(*) = 1 then min(id) end from (
      select id, rank() over (order by soma(r)) as pos from linhas_da_corrida(p) r
      where soma(r) is not null and disse_na_hora(r)
    ) l where pos = 1
  );
end $$;

create function apoio.refaz_placar(p_conta uuid, p_semana date) returns void language sql as $$
  with meus as (
    select * from rachas where user_id = p_conta and criado_em >= comeco_da_semana(p_semana)
      and criado_em < comeco_da_semana(p_semana + 7)
  )
  insert into placares (user_id, semana, vitorias, derrotas, melhor_et)
  select p_conta, p_semana,
    -- At most five a day over the same driver.
    (select coalesce(sum(v), 0) from (
      select least(count(*), 5) as v from meus where ganhou and sobre is not null
      group by sobre, (criado_em at time zone 'UTC' - interval '3 hours')::date
    ) d),
    (select count(*) from meus where ganhou = false),
    (select min(et) from meus where not queimou)
  on conflict (user_id, semana) do update
    set vitorias = excluded.vitorias, derrotas = excluded.derrotas, melhor_et = excluded.melhor_et
$$;

create function apoio.decide_corrida(p rachas) returns void language plpgsql as $$
declare
  vence constant bigint := linha_vencedora(p);
  r rachas;
begin
  update rachas set ganhou = case when vence is not null then id = vence
      -- Alone with a lost race.
      when venceu = false and (select count(*) from linhas_da_corrida(p)) = 1 then false end,
    -- Wins over accounts of the same day don't rank.
    sobre = case when id = vence then (
      select c.id from contas c where c.criada_em < rachas.criado_em - interval '1 day' and c.id = coalesce(rachas.oponente, (
        select o.user_id from linhas_da_corrida(p) o where o.id <> vence order by soma(o), o.id limit 1))
    ) end
  where id in (select id from linhas_da_corrida(p));
  for r in select * from linhas_da_corrida(p) order by user_id loop
    perform refaz_placar(r.user_id, semana(r.criado_em));
  end loop;
end $$;

create function api.racha_grava(p_racha jsonb) returns jsonb language plpgsql security definer as $$
declare
  p rachas := jsonb_populate_record(null::rachas, p_racha);
  antes bigint;
begin
  if p.oponente = eu() or (
    select count(*) from sala_visitas where sala = p.sala_id and conta in (eu(), p.oponente)
  ) < 1 + (p.oponente is not null)::int then
    perform recusa('Você não está nessa sala.');
  end if;
  -- The rows of a run are decided one after the other.
  perform pg_advisory_xact_lock(hashtextextended(p.sala_id || ':' || p.rodada, 0));
  select id into antes from rachas r where sala_id = p.sala_id and rodada = p.rodada and user_id = eu()
    and oponente is not distinct from p.oponente and na_mesma_hora(r, agora());
  if found then return jsonb_build_object('id', antes); end if;
  insert into rachas (user_id, sala_id, rodada, oponente, oponente_apelido, carro, local, et, rt, vel, queimou, venceu, serie,
    wo, placar_eu, placar_ele, oponente_carro, oponente_et, oponente_rt, oponente_queimou, pilotos, posicao)
  values (eu(), p.sala_id, p.rodada, p.oponente, (select apelido from pilotos where id = p.oponente), p.carro, p.local,
    p.et, p.rt, p.vel, coalesce(p.queimou, false), p.venceu, coalesce(p.serie, 1), coalesce(p.wo, false), p.placar_eu,
    p.placar_ele, p.oponente_carro, p.oponente_et, p.oponente_rt, p.oponente_queimou, p.pilotos, p.posicao)
  returning * into p;
  perform decide_corrida(p);
  return jsonb_build_object('id', p.id);
end $$;
grant execute on function api.racha_grava to rq_conta;

-- A row as its driver sees it.
create function apoio.racha_visto(r rachas) returns jsonb language sql stable as $$
  select to_jsonb(r) - array['ganhou', 'sobre'] || jsonb_build_object('venceu', r.ganhou)
$$;

create function api.rachas_le(p_ids bigint[]) returns jsonb language sql stable security definer as $$
  select coalesce(jsonb_agg(racha_visto(r) order by r.id desc), '[]') from rachas r where user_id = eu() and id = any (p_ids)
$$;
grant execute on function api.rachas_le to rq_conta;

create function api.meus_rachas(p_limite int) returns jsonb language sql stable security definer as $$
  select coalesce(jsonb_agg(racha_visto(r) || jsonb_build_object('oponente_numero', n.numero) order by r.criado_em desc, r.id desc), '[]')
  from (select * from rachas where user_id = eu() order by criado_em desc, id desc limit least(p_limite, 100)) r
    left join pilotos n on n.id = r.oponente
$$;
grant execute on function api.meus_rachas to rq_conta;

create function api.meu_placar() returns jsonb language sql stable security definer as $$
  select jsonb_build_object('vitorias', count(*) filter (where ganhou), 'derrotas', count(*) filter (where ganhou = false),
    'rachas', count(*), 'melhor_et', min(et) filter (where not queimou))
  from rachas where user_id = eu()
$$;
grant execute on function api.meu_placar to rq_conta;

-- Always this ranking week: no list of all time is kept.
create function api.ranking_rachas(p_limite int, p_dias int default null) returns jsonb
language sql stable security definer as $$
  select coalesce(jsonb_agg(jsonb_build_object('pos', l.pos, 'eu', l.user_id is not distinct from eu(), 'user_id', l.user_id,
    'apelido', n.apelido, 'numero', n.numero, 'vitorias', l.vitorias, 'derrotas', l.derrotas, 'melhor_et', l.melhor_et)
    order by l.pos), '[]')
  from (
    select *, row_number() over (order by vitorias desc, melhor_et, user_id) as pos from placares
    where semana = semana(agora()) and vitorias > 0
    order by vitorias desc, melhor_et, user_id limit 100
  ) l join pilotos n on n.id = l.user_id where l.pos <= p_limite
$$;
grant execute on function api.ranking_rachas to rq_fora, rq_conta;

-- For the server, when a driver stands at the line of a room for that run.
create function api.racha_alinhou(p_sala uuid, p_rodada int) returns jsonb language sql security definer as $$
  update sala_visitas set alinhou = true, alinhou_rodada = p_rodada, alinhou_em = agora()
  where sala = p_sala and conta = eu()
    and (alinhou_rodada is distinct from p_rodada or alinhou_em < agora() - interval '5 seconds') returning null::jsonb
$$;
grant execute on function api.racha_alinhou to rq_conta;
