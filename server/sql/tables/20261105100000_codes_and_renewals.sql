-- Several codes of an account may be on their way at once: whoever asks for another one takes nothing from the player.
alter table dados.codigos drop constraint codigos_pkey, add primary key (conta, tipo, resumo);
create index on dados.codigos (email, tipo);
comment on column dados.codigos.senha is
  'Chosen at the sign-up. It opens nothing: it only tells who still has to type the code.';

-- Hash of the renewal token that was given out last. Until it comes back, the one before it still counts: answers get lost.
alter table dados.sessoes add resumo_seguinte text unique;

-- Values within values without end, from before they were refused, stop whoever reads them.
update dados.passadas set build = '{}' where jsonb_path_exists(build, '$.**{16}');
update dados.sala_membros set build = null where jsonb_path_exists(build, '$.**{16}');
delete from dados.no_clube where jsonb_path_exists(build, '$.**{16}');
update dados.inscricoes set passada = jsonb_set(passada, '{build}', '{}') where jsonb_path_exists(passada, '$.**{16}');
update dados.perfis set visual = null where jsonb_path_exists(visual, '$.**{16}');
