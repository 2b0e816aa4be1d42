-- What the caller may do in a channel, and the name under which the others see it; null: nothing. Who may speak without
-- listening sends single messages.
create function api.canal_direito(p_canal text) returns jsonb language plpgsql stable security definer as $$
declare
  especie constant text := split_part(p_canal, ':', 1);
  dono constant text := substr(p_canal, length(especie) + 2);
  ouve boolean := false;
  fala boolean := false;
begin
  case especie
    when 'piloto' then
      ouve := dono = eu()::text;
      if dono ~ '^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$' then
        fala := exists (select from contas where id = dono::uuid);
      end if;
    when 'chat' then ouve := pode_ler(dono);
    when 'equipe' then
      ouve := pode_ler(p_canal);
      fala := ouve;
    when 'sala' then
      ouve := exists (
        select from sala_membros m join salas s on s.id = m.sala
        where m.conta = eu() and dono = s.id || case when dono like '%:pista' and s.vagas = 16 then ':pista' else '' end
      );
      fala := ouve;
    when 'rua' then
      ouve := true;
      fala := true;
    else null;
  end case;
  if not ouve and not fala then return null; end if;
  return (select jsonb_build_object('ouve', ouve, 'fala', fala, 'apelido', coalesce(p.apelido, c.apelido),
      'numero', coalesce(p.numero, c.numero))
    from contas c left join perfis p on p.id = c.id where c.id = eu());
end $$;
grant execute on function api.canal_direito to rq_conta;
