-- Runs that are kept out of the rankings.
alter table dados.passadas
  add presa text check (length(presa) <= 200),
  add presa_em timestamptz,
  -- Held for its own sake, and not because of its account: nobody lets it go.
  add impossivel boolean not null default false;
