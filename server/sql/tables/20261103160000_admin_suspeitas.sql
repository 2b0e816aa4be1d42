-- Since when a run is kept out of the rankings, because its account is marked.
alter table dados.passadas add presa_em timestamptz;
