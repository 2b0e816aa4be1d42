-- What the drivers did in runs that may win a prize of a week still open. No procedure shows it to players.
create table dados.provas (
  passada bigint primary key references dados.passadas on delete cascade,
  semana date not null,
  entradas text check (length(entradas) <= 24000),
  -- Driven again, the run came out as it says; null: the server hasn't done it yet.
  confere boolean
);
create index on dados.provas (semana);

-- Until now games sent no inputs: their runs still win the prizes of the weeks that are open.
insert into dados.provas (passada, semana, confere)
select id, dados.semana(criado_em), true from dados.passadas
where local = 'pista' and distancia = 201 and dificuldade <> 'facil' and categoria not in ('FC', 'DRG')
  and dados.semana(criado_em) not in (select semana from dados.semanas_fechadas);
