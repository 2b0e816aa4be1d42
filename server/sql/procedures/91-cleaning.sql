-- Once a day: what nobody can see any more. No more at a time than a statement may take.
create function apoio.tarefa_limpa_o_jogo() returns void language plpgsql security definer as $$
begin
  insert into tarefas_do_dia (dia) values (agora()::date) on conflict do nothing;
  if not found then return; end if;
  delete from tarefas_do_dia where dia < agora()::date;
  delete from melhores where semana > '-infinity' and semana < semana(agora()) - 7
    and semana in (select semana from semanas_fechadas);
  -- Runs that no list shows.
  delete from passadas where id in (
    select id from passadas p where criado_em < agora() - interval '30 days' and presa_em is null
      and not exists (select from melhores where passada = p.id) limit 20000
  );
  delete from provas where semana in (select semana from semanas_fechadas);
  delete from placares where semana < semana(agora()) - 56;
  delete from mensagens where em < agora() - interval '30 days';
  delete from denuncias where em < agora() - interval '30 days';
  delete from silencios where ate < agora();
end $$;
