-- Every minute the server calls all `apoio.tarefa_…`. Each finds out by itself whether it is due, on one server at a time;
-- one that fails doesn't stop the others.

create function apoio.tarefa_limpa_contas() returns void language sql security definer as $$
  delete from sessoes where not sessao_vale(usada_em);
  delete from codigos where criado_em < now() - interval '1 day';
  delete from voltas where criado_em < now() - interval '1 day';
$$;

-- Answers what failed: {job: message}.
create function api.faz_tarefas() returns jsonb language plpgsql security definer as $$
declare
  tarefa text;
  falhas jsonb := '{}';
begin
  for tarefa in
    select proname from pg_proc where pronamespace = 'apoio'::regnamespace and proname like 'tarefa\_%' order by proname
  loop
    continue when not pg_try_advisory_xact_lock(hashtext(tarefa));
    begin
      execute format('select apoio.%I()', tarefa);
    exception when others then
      falhas := falhas || jsonb_build_object(tarefa, sqlerrm);
    end;
  end loop;
  return falhas;
end $$;
grant execute on function api.faz_tarefas to rq_servidor;

create function api.saude() returns jsonb language sql stable as $$ select 'true'::jsonb $$;
grant execute on function api.saude to rq_servidor;
