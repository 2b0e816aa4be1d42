-- Marked accounts stand outside the rankings until an administrator has looked at them.

-- Not again for a reason that moderation has cleared.
create function apoio.marca_conta(p_conta uuid, p_motivo text, p_detalhe jsonb) returns void language plpgsql as $$
begin
  perform from contas where id = p_conta for update;
  insert into suspeitas (conta, motivo, detalhe) values (p_conta, p_motivo, p_detalhe) on conflict do nothing;
  if not found then return; end if;
  update passadas set presa_em = agora() where user_id = p_conta and presa_em is null;
  delete from melhores where user_id = p_conta;
end $$;

-- An uploaded game was edited, or holds what no honest one can.
create function api.save_suspeito(p_conta uuid, p_motivo text, p_detalhe jsonb) returns jsonb
language plpgsql security definer as $$
begin
  perform marca_conta(p_conta, p_motivo, p_detalhe);
  return null;
end $$;
grant execute on function api.save_suspeito to rq_servidor;

create function apoio.motivo_escrito(p_motivo text) returns text language sql immutable as $$
  select case p_motivo when 'editado' then 'O save foi mexido fora do jogo.' when 'dinheiro' then 'Dinheiro impossível no save.'
    when 'diamantes' then 'Diamantes impossíveis no save.'
    when 'reacao' then 'Reação abaixo de 0,005 s em três confrontos do mesmo campeonato.' else p_motivo end
$$;

-- Those still to be looked at first. An account shows under its latest reason.
create function api.admin_contas_suspeitas(p_limite int) returns jsonb language sql stable security definer as $$
  select case when tem_papel(eu(), 'admin') then (
    with contas as (
      select distinct on (conta) * from suspeitas order by conta, liberada_em is not null, criada_em desc
    )
    select jsonb_build_object('ok', true, 'pendentes', (select count(*) from contas where liberada_em is null),
      'contas', coalesce(jsonb_agg(jsonb_build_object('user_id', s.conta, 'apelido', n.apelido, 'numero', n.numero,
        'motivo', motivo_escrito(s.motivo), 'detalhe', s.detalhe, 'liberada', s.liberada_em is not null,
        'liberada_em', s.liberada_em, 'criada_em', s.criada_em,
        'passadas', (select count(*) from passadas where user_id = s.conta and presa_em is not null))
        order by s.liberada_em is not null, s.criada_em desc), '[]'))
    from (select * from contas order by liberada_em is not null, criada_em desc limit least(p_limite, 100)) s
      join pilotos n on n.id = s.conta
  ) else '{"ok": false}' end
$$;
grant execute on function api.admin_contas_suspeitas to rq_conta;

create function api.admin_conta_quarentena(p_user uuid, p_limite int) returns jsonb language sql stable security definer as $$
  select case when tem_papel(eu(), 'admin') then jsonb_build_object('ok', true, 'passadas', (
    select coalesce(jsonb_agg(jsonb_build_object('et', et, 'distancia', distancia, 'vel', vel, 'carro', carro, 'cv', cv,
      'local', local, 'motivo', case when fora_da_realidade(p) then 'Fora da realidade.' else 'A conta foi marcada.' end, 'criado_em', criado_em, 'movida_em', presa_em) order by criado_em desc), '[]')
    from (
      select * from passadas where user_id = p_user and presa_em is not null order by criado_em desc limit least(p_limite, 100)
    ) p
  )) else '{"ok": false}' end
$$;
grant execute on function api.admin_conta_quarentena to rq_conta;

-- Runs come back with their dates, those apart that no car could drive.
create function api.admin_liberar_conta(p_user uuid) returns jsonb language plpgsql security definer as $$
declare n int;
begin
  if not tem_papel(eu(), 'admin') then return '{"ok": false}'; end if;
  update contas set liberada_em = agora() where id = p_user;
  update suspeitas set liberada_em = agora() where conta = p_user and liberada_em is null;
  update passadas p set presa_em = null where user_id = p_user and presa_em is not null and not fora_da_realidade(p);
  get diagnostics n = row_count;
  perform conta_passadas(p_user);
  return jsonb_build_object('ok', true, 'devolvidas', n);
end $$;
grant execute on function api.admin_liberar_conta to rq_conta;
