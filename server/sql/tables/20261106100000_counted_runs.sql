-- The run for which a driver last stood at the line: what the others claim without their word holds for that one alone.
alter table dados.sala_visitas add alinhou_rodada int, add alinhou_em timestamptz;

-- Runs that have counted, by a hash of what their drivers did. Nobody's feet do the same twice.
create table dados.fitas (
  fita text not null,
  -- Rankings and championships may both count a run.
  lista text not null,
  conta uuid references dados.contas on delete set null,
  -- What it was sent for, and what the server said to it.
  para text not null,
  resposta jsonb not null,
  primary key (fita, lista)
);
create index on dados.fitas (conta);
