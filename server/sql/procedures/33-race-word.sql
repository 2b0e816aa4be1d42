-- Two drivers who can't hear each other both hear the server. It takes results until the run is closed, then nothing more:
-- whoever decides from this list names the same winner.
create function api.racha_julga(p_sala uuid, p_corrida text, p_quem uuid[], p_fim jsonb, p_fecha boolean) returns jsonb
language plpgsql security definer as $$
declare
  -- Who isn't among the drivers speaks of another run.
  chave constant text := md5(p_corrida || (select string_agg(q::text, ' ' order by q) from unnest(p_quem) q));
  meu constant jsonb := nullif(p_fim, 'null');
  fechada boolean;
  r jsonb;
begin
  if eu() <> all (p_quem) or not exists (select from sala_visitas where sala = p_sala and conta = eu()) then
    perform recusa('Você não está nessa sala.');
  end if;
  perform pg_advisory_xact_lock(hashtextextended(p_sala || ':' || chave, 0));
  select coalesce(bool_or(fechou), false) or count(fim) = cardinality(p_quem) into fechada
    from chegadas where sala = p_sala and corrida = chave;
  if not fechada and (meu is not null or p_fecha) then
    insert into chegadas (sala, corrida, conta, fim, fechou) values (p_sala, chave, eu(), meu, p_fecha)
      on conflict (sala, corrida, conta) do update set fechou = excluded.fechou;
  end if;
  select jsonb_build_object(
    'fechada', coalesce(bool_or(fechou), false) or count(fim) = cardinality(p_quem),
    'fechou', min(conta::text) filter (where fechou),
    'fins', coalesce(jsonb_object_agg(conta, fim) filter (where fim is not null), '{}')
  ) into r from chegadas where sala = p_sala and corrida = chave;
  return r;
end $$;
grant execute on function api.racha_julga to rq_conta;
