create function api.perfil_le() returns jsonb language sql stable as $$
  select to_jsonb(p) from perfis p where id = eu()
$$;
grant execute on function api.perfil_le to rq_conta;

create function api.perfil_cria(p_dados jsonb) returns jsonb language sql as $$
  insert into perfis as p (id, apelido, numero, visual, carro, nivel)
  values (eu(), primeiro_apelido(p_dados ->> 'apelido'), (p_dados ->> 'numero')::int,
    nullif(p_dados -> 'visual', 'null'), p_dados ->> 'carro', (p_dados ->> 'nivel')::int)
  returning to_jsonb(p)
$$;
grant execute on function api.perfil_cria to rq_conta;

-- Fields that don't come stay as they are; an account without a public row gets one.
create function api.perfil_atualiza(p_dados jsonb) returns jsonb language plpgsql as $$
declare
  novo constant text := coalesce(limpa_apelido(p_dados ->> 'apelido'), 'Piloto');
  conta constant jsonb := usuario(eu()) -> 'user_metadata';
  feito jsonb;
begin
  insert into perfis (id, apelido, numero) values (eu(), conta ->> 'apelido', (conta ->> 'numero')::int) on conflict do nothing;
  update perfis as p set
    apelido = case when p_dados ? 'apelido' then novo else apelido end,
    numero = coalesce((p_dados ->> 'numero')::int, numero),
    visual = case when p_dados ? 'visual' then nullif(p_dados -> 'visual', 'null') else visual end,
    carro = case when p_dados ? 'carro' then p_dados ->> 'carro' else carro end,
    nivel = case when p_dados ? 'nivel' then (p_dados ->> 'nivel')::int else nivel end
  where id = eu() returning to_jsonb(p) into feito;
  return feito;
end $$;
grant execute on function api.perfil_atualiza to rq_conta;

-- `p_dados`: the saved games themselves too, not only what is known of them.
create function api.saves_le(p_dados boolean, p_slots text[] default null) returns jsonb language sql stable as $$
  select coalesce(jsonb_agg(to_jsonb(s) order by s.slot), '[]') from (
    select user_id, slot, case when p_dados then dados else '' end as dados, apelido, dia, versao, dispositivo, atualizado_em
    from saves where user_id = eu() and (p_slots is null or slot = any (p_slots))
  ) s
$$;
grant execute on function api.saves_le to rq_conta;

-- All of them or none. `base` is the stored row that the device last agreed with: what another device has written since
-- isn't overwritten unseen.
create function api.saves_grava(p_saves jsonb) returns jsonb language plpgsql as $$
declare
  novo record;
  velho timestamptz;
  gravado timestamptz;
  resposta jsonb := '[]';
begin
  -- In one order, so that two uploads never wait for each other.
  for novo in
    select * from jsonb_to_recordset(p_saves) as l(slot text, dados text, apelido text, dia int, versao text,
      dispositivo text, base timestamptz) order by slot
  loop
    insert into saves as s (user_id, slot, dados, apelido, dia, versao, dispositivo, atualizado_em)
    values (eu(), novo.slot, novo.dados, novo.apelido, novo.dia, novo.versao, novo.dispositivo, clock_timestamp())
    on conflict do nothing returning atualizado_em into gravado;
    if gravado is null then
      select atualizado_em into velho from saves where user_id = eu() and slot = novo.slot for update;
      update saves set dados = novo.dados, apelido = novo.apelido, dia = novo.dia, versao = novo.versao,
        dispositivo = novo.dispositivo, atualizado_em = greatest(clock_timestamp(), velho + interval '1 microsecond')
      where user_id = eu() and slot = novo.slot returning atualizado_em into gravado;
      if novo.base is distinct from velho then
        perform recusa('O save mudou na nuvem.', 'PT412', 'save_mudou');
      end if;
    end if;
    resposta := resposta || jsonb_build_object('slot', novo.slot, 'atualizado_em', gravado);
  end loop;
  return resposta;
end $$;
grant execute on function api.saves_grava to rq_conta;

create function api.direitos_le() returns jsonb language sql stable as $$
  select coalesce(jsonb_agg(to_jsonb(d) - 'conta' - 'origem' - 'criado_em' order by id), '[]')
  from conta_direitos d where conta = eu()
$$;
grant execute on function api.direitos_le to rq_conta;

-- Binds a one-time reward to one saved game of the account; the beta's games have a binding of their own.
create function api.direito_aplicar(p_id bigint, p_save text) returns jsonb
language plpgsql security definer as $$
declare
  beta constant boolean := p_save like 'b-%';
  d conta_direitos;
  preso text;
begin
  select * into d from conta_direitos
    where id = p_id and conta = eu() and escopo = 'unico' and not estornado for update;
  if not found or p_save !~ '^[bj]-[0-9a-f]{16,32}$' then return '{"ok": false, "novo": false}'; end if;
  preso := case when beta then d.aplicado_beta else d.aplicado_save end;
  if preso is null and beta then
    update conta_direitos set aplicado_beta = p_save where id = p_id;
  elsif preso is null then
    update conta_direitos set aplicado_save = p_save where id = p_id;
  end if;
  return jsonb_build_object('ok', coalesce(preso, p_save) = p_save, 'novo', preso is null);
end $$;
grant execute on function api.direito_aplicar to rq_conta;

create function api.minha_conta_liberada() returns jsonb language sql stable security definer as $$
  select to_jsonb(liberada_em) from contas where id = eu()
$$;
grant execute on function api.minha_conta_liberada to rq_conta;

create function apoio.tem_papel(p_conta uuid, p_papel text) returns boolean language sql stable security definer as $$
  select exists (select from papeis where conta = p_conta and papel = p_papel)
$$;

create function api.sou_beta() returns jsonb language sql stable as $$ select to_jsonb(tem_papel(eu(), 'beta')) $$;
grant execute on function api.sou_beta to rq_conta;

create function api.sou_admin() returns jsonb language sql stable as $$ select to_jsonb(tem_papel(eu(), 'admin')) $$;
grant execute on function api.sou_admin to rq_conta;
