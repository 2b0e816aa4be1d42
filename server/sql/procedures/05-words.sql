-- What players are called. Whether others may read it the server has asked before it calls (`words/`).

-- The first nickname of an account is never refused.
create function apoio.primeiro_apelido(p_apelido text) returns text language sql immutable as $$
  select coalesce(limpa_apelido(p_apelido), 'Piloto')
$$;

-- Two teams are called the same when their names differ in case, accents or blanks alone.
create function apoio.chave_do_nome(p_nome text) returns text language sql immutable as $$
  select lower(regexp_replace(normalize(p_nome, NFD), '[\u0300-\u036f\s]', '', 'g'))
$$;
