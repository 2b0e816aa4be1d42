-- Who is there. Pulses come every 45 or 90 seconds.

create function apoio.online() returns int language sql stable as $$
  select count(*)::int from presencas where visto_em > agora() - interval '200 seconds'
$$;

create function api.online_pulso(p_sit text, p_desafios boolean, p_carro text default null, p_nivel int default null,
  p_et_pista numeric default null, p_et_rua numeric default null) returns jsonb
language plpgsql security definer as $$
begin
  insert into presencas as p (conta, sit, desafios, carro, nivel, et_pista, et_rua)
  values (eu(), p_sit, p_desafios, p_carro, p_nivel, p_et_pista, p_et_rua)
  on conflict (conta) do update set sit = excluded.sit, desafios = excluded.desafios, carro = excluded.carro,
    nivel = excluded.nivel, et_pista = excluded.et_pista, et_rua = excluded.et_rua, visto_em = excluded.visto_em,
    desde = case when p.visto_em > agora() - interval '200 seconds' then p.desde else excluded.desde end;
  -- Who is in a room may still stand in the club.
  if p_sit in ('livre', 'jogo') then delete from no_clube where conta = eu(); end if;
  return to_jsonb(online());
end $$;
grant execute on function api.online_pulso to rq_conta;

-- In the order in which they came, so that pages don't shift.
create function api.pilotos_online(p_limite int, p_pulo bigint) returns jsonb language sql stable security definer as $$
  select coalesce(jsonb_agg(jsonb_build_object('id', l.conta, 'apelido', n.apelido, 'numero', n.numero, 'carro', l.carro,
    'nivel', l.nivel, 'et_pista', l.et_pista, 'et_rua', l.et_rua, 'sit', l.sit, 'desafios', l.desafios)
    order by l.desde, l.conta), '[]')
  from (
    select * from (
      select * from presencas where visto_em > agora() - interval '200 seconds' and sit <> 'jogo' and conta <> eu()
      order by desde, conta limit 100 offset p_pulo
    ) cem order by desde, conta limit p_limite
  ) l join pilotos n on n.id = l.conta
$$;
grant execute on function api.pilotos_online to rq_conta;

create function api.online_sair() returns jsonb language plpgsql security definer as $$
begin
  delete from presencas where conta = eu();
  delete from no_clube where conta = eu();
  return null;
end $$;
grant execute on function api.online_sair to rq_conta;
