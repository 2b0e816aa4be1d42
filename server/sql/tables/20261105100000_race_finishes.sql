-- Who came to the end of a live race in time. A run is closed once all have, or one of its drivers has waited long enough.
create table dados.chegadas (
  sala uuid not null references dados.salas on delete cascade,
  -- The run and its drivers.
  corrida text not null,
  conta uuid not null references dados.contas on delete cascade,
  -- Null: closed the run without one.
  fim jsonb,
  fechou boolean not null,
  primary key (sala, corrida, conta)
);
create index on dados.chegadas (conta);
