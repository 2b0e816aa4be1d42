-- Chat. What was said goes to the channel "chat:…" once it is stored.

create function apoio.pode_ler(p_canal text) returns boolean language sql stable as $$
  select p_canal = 'geral' or exists (select from equipe_membros where conta = eu() and 'equipe:' || equipe = p_canal)
$$;

create function apoio.mensagem_vista(m mensagens) returns jsonb language sql stable as $$
  select jsonb_build_object('id', m.id, 'de', m.de, 'canal', m.canal, 'texto', m.texto, 'apelido', n.apelido,
    'numero', n.numero, 'em', m.em) from pilotos n where n.id = m.de
$$;

create function api.chat_historico(p_canal text, p_limite int) returns jsonb language sql stable security definer as $$
  select jsonb_build_object('ok', pode_ler(p_canal), 'mensagens', coalesce(jsonb_agg(mensagem_vista(m) order by m.id), '[]'))
  from (
    select * from mensagens where canal = p_canal and pode_ler(p_canal) order by id desc limit least(p_limite, 100)
  ) m
$$;
grant execute on function api.chat_historico to rq_conta;

-- Until when the caller may not speak. New accounts are muted with an older one from the same place.
create function apoio.silenciado_ate() returns timestamptz language sql stable as $$
  select max(ate) from silencios where ate > agora()
    and (conta = eu() or rede = rede() and (select criada_em from contas where id = eu()) > agora() - interval '1 day')
$$;

-- Why the caller may not say that, or null. `p_recusa`: what the server has against its words.
create function apoio.recusa_de_chat(p_canal text, p_texto text, p_recusa text) returns text language sql stable as $$
  select case
    when p_texto = '' then 'vazio'
    when length(p_texto) > 200 then 'longo'
    when not pode_ler(p_canal) then 'canal'
    when silenciado_ate() is not null then 'silenciado'
    when exists (select from mensagens where de = eu() and em > agora() - interval '1500 milliseconds') then 'rapido'
    when exists (
      select from mensagens where de = eu() and canal = p_canal and lower(texto) = lower(p_texto) and em > agora() - interval '30 seconds'
    ) then 'repetida'
    else p_recusa
  end
$$;

create function api.chat_enviar(p_canal text, p_texto text, p_recusa text) returns jsonb language plpgsql security definer as $$
declare
  texto constant text := coalesce(limpa_linha(p_texto), '');
  erro text;
  m mensagens;
begin
  -- One message of an account after the other.
  perform from contas where id = eu() for no key update;
  erro := recusa_de_chat(p_canal, texto, p_recusa);
  if erro is not null then
    return jsonb_build_object('ok', false, 'erro', erro, 'ate', case when erro = 'silenciado' then silenciado_ate() end);
  end if;
  insert into mensagens (canal, de, texto, rede) values (p_canal, eu(), texto, rede()) returning * into m;
  perform avisa('chat:' || p_canal, 'msg', mensagem_vista(m));
  return jsonb_build_object('ok', true, 'mensagem', mensagem_vista(m));
end $$;
grant execute on function api.chat_enviar to rq_conta;

create function apoio.apaga_mensagem(m mensagens, p_silencio interval) returns void language plpgsql as $$
begin
  delete from mensagens where id = m.id;
  perform avisa('chat:' || m.canal, 'apaga', jsonb_build_object('id', m.id));
  if p_silencio > interval '0' then
    insert into silencios as s (conta, ate, rede) values (m.de, agora() + p_silencio, m.rede)
    on conflict (conta) do update set ate = greatest(s.ate, excluded.ate), rede = excluded.rede;
  end if;
end $$;

-- The third report deletes a message. Whoever can't judge, or judges too much, is thanked all the same.
create function api.chat_denunciar(p_mensagem bigint, p_motivo text) returns jsonb language plpgsql security definer as $$
declare m mensagens;
begin
  select * into m from mensagens where id = p_mensagem for update;
  if m.id is null or not pode_ler(m.canal) or m.de = eu() or m.em < agora() - interval '1 day'
    or (select criada_em from contas where id = eu()) > agora() - interval '1 day'
    or (select count(*) from denuncias where conta = eu() and em > agora() - interval '1 day') >= 5 then
    return '{"ok": true}';
  end if;
  insert into denuncias (mensagem, conta, motivo) values (m.id, eu(), p_motivo) on conflict do nothing;
  if (select count(*) from denuncias where mensagem = m.id) >= 3 then perform apaga_mensagem(m, interval '2 hours'); end if;
  return '{"ok": true}';
end $$;
grant execute on function api.chat_denunciar to rq_conta;

-- Does nothing for who is no administrator.
create function api.chat_moderar(p_mensagem bigint, p_horas int) returns jsonb language plpgsql security definer as $$
declare m mensagens;
begin
  select * into m from mensagens where id = p_mensagem and tem_papel(eu(), 'admin') for update;
  if found then perform apaga_mensagem(m, p_horas * interval '1 hour'); end if;
  return null;
end $$;
grant execute on function api.chat_moderar to rq_conta;
