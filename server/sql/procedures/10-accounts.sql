create function api.perfil_ler() returns jsonb language sql stable as $$
  select to_jsonb(p) from dados.perfis p where id = eu()
$$;
grant execute on function api.perfil_ler to rq_conta;

create function api.perfil_criar(p_apelido text, p_numero int) returns jsonb language sql as $$
  insert into dados.perfis as p (id, apelido, numero) values (eu(), p_apelido, p_numero) returning to_jsonb(p)
$$;
grant execute on function api.perfil_criar to rq_conta;

-- Fields that don't come stay as they are.
create function api.perfil_salvar(p_campos jsonb) returns jsonb language sql as $$
  update dados.perfis as p set
    apelido = coalesce(p_campos ->> 'apelido', apelido),
    numero = coalesce((p_campos ->> 'numero')::int, numero),
    visual = case when p_campos ? 'visual' then nullif(p_campos -> 'visual', 'null') else visual end,
    carro = case when p_campos ? 'carro' then p_campos ->> 'carro' else carro end,
    nivel = case when p_campos ? 'nivel' then (p_campos ->> 'nivel')::int else nivel end
  where id = eu() returning to_jsonb(p)
$$;
grant execute on function api.perfil_salvar to rq_conta;

-- `p_com_dados`: the saved games themselves too, not only what is known of them.
create function api.saves_ler(p_com_dados boolean default false) returns jsonb language sql stable as $$
  select coalesce(jsonb_agg(jsonb_build_object(
      'slot', slot, 'apelido', apelido, 'dia', dia, 'versao', versao, 'dispositivo', dispositivo,
      'atualizado_em', atualizado_em)
    || case when p_com_dados then jsonb_build_object('dados', dados) else '{}' end order by slot), '[]')
  from dados.saves where user_id = eu()
$$;
grant execute on function api.saves_ler to rq_conta;

-- All of them or none.
create function api.saves_gravar(p_linhas jsonb) returns jsonb language sql as $$
  with gravados as (
    insert into dados.saves (user_id, slot, dados, apelido, dia, versao, dispositivo)
    select eu(), l.slot, l.dados, l.apelido, l.dia, l.versao, l.dispositivo
    from jsonb_to_recordset(p_linhas)
      as l(slot text, dados text, apelido text, dia int, versao text, dispositivo text)
    on conflict (user_id, slot) do update set
      dados = excluded.dados, apelido = excluded.apelido, dia = excluded.dia, versao = excluded.versao,
      dispositivo = excluded.dispositivo, atualizado_em = now()
    returning slot, atualizado_em
  )
  select coalesce(jsonb_agg(to_jsonb(g) order by slot), '[]') from gravados g
$$;
grant execute on function api.saves_gravar to rq_conta;

create function api.direitos_ler() returns jsonb language sql stable as $$
  select coalesce(jsonb_agg(jsonb_build_object(
    'id', id, 'escopo', escopo, 'diamantes', diamantes, 'aplicado_save', aplicado_save,
    'aplicado_beta', aplicado_beta, 'estornado', estornado) order by id), '[]')
  from dados.conta_direitos where conta = eu()
$$;
grant execute on function api.direitos_ler to rq_conta;

-- Binds a one-time reward to one saved game of the account; the beta's games have a binding of their own.
create function api.direito_aplicar(p_id bigint, p_save text) returns jsonb
language plpgsql security definer as $$
declare
  beta constant boolean := p_save like 'b-%';
  d conta_direitos;
  preso text;
begin
  if p_save !~ '^[bj]-[0-9a-f]{16,32}$' then return '{"ok": false, "novo": false}'; end if;
  select * into d from conta_direitos
    where id = p_id and conta = eu() and escopo = 'unico' and not estornado for update;
  if not found then return '{"ok": false, "novo": false}'; end if;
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

create function api.sou_beta() returns jsonb language sql stable security definer as $$
  select to_jsonb(exists (select from papeis where conta = eu() and papel = 'beta'))
$$;
grant execute on function api.sou_beta to rq_conta;

create function api.sou_admin() returns jsonb language sql stable security definer as $$
  select to_jsonb(exists (select from papeis where conta = eu() and papel = 'admin'))
$$;
grant execute on function api.sou_admin to rq_conta;
