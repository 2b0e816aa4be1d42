-- The club: who stands there, for 75 seconds after each call.

create function apoio.clube(p_limite int) returns jsonb language sql stable as $$
  select jsonb_build_object(
    'pilotos', (
      select coalesce(jsonb_agg(jsonb_build_object('id', l.conta, 'apelido', n.apelido, 'numero', n.numero, 'carro', l.carro,
        'pintura', l.pintura, 'nivel', l.nivel, 'et_pista', l.et_pista, 'eu', l.conta = eu(), 'bv', l.bv,
        'equipe', etiqueta_de(l.conta)) order by l.conta <> eu(), l.desde, l.conta), '[]')
      from (
        select * from no_clube where not sumido(visto_em) order by conta <> eu(), desde, conta limit least(p_limite, 100)
      ) l join pilotos n on n.id = l.conta
    ),
    'total', (select count(*) from no_clube where not sumido(visto_em)),
    'online', online())
$$;

create function api.predio_entrar(p_carro text, p_build jsonb, p_desafios boolean, p_pintura text default null,
  p_nivel int default null, p_et_pista numeric default null, p_et_rua numeric default null) returns jsonb
language plpgsql security definer as $$
begin
  insert into no_clube as c (conta, carro, pintura, build, bv, nivel, et_pista)
  values (eu(), p_carro, p_pintura, p_build, marca_do_carro(p_carro, p_build, p_pintura), p_nivel, p_et_pista)
  on conflict (conta) do update set carro = excluded.carro, pintura = excluded.pintura, build = excluded.build,
    bv = excluded.bv, nivel = excluded.nivel, et_pista = excluded.et_pista, visto_em = excluded.visto_em,
    desde = case when sumido(c.visto_em) then excluded.desde else c.desde end;
  return clube(16);
end $$;
grant execute on function api.predio_entrar to rq_conta;

create function api.predio_agora(p_limite int) returns jsonb language plpgsql security definer as $$
begin
  update no_clube set visto_em = agora() where conta = eu();
  return clube(p_limite);
end $$;
grant execute on function api.predio_agora to rq_conta;

create function api.predio_carros(p_ids uuid[]) returns jsonb language sql stable security definer as $$
  select coalesce(jsonb_agg(jsonb_build_object('user_id', conta, 'bv', bv, 'carro', carro, 'pintura', pintura, 'build', build)), '[]')
  from (select * from no_clube where conta = any (p_ids) and not sumido(visto_em) limit 100) l
$$;
grant execute on function api.predio_carros to rq_conta;
