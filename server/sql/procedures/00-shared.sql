-- What several procedures share. No player can call it.
--
-- A list is cut by a number that stands in the statement ("limit 100"), and by the caller's only afterwards: before a limit that it
-- doesn't know yet, PostgreSQL prepares for a tenth of the table, and reads all accounts for their names.

create function apoio.anota_aviso(p_aviso jsonb) returns void language sql as $$
  select set_config('rq.avisos',
    (coalesce(nullif(current_setting('rq.avisos', true), ''), '[]')::jsonb || p_aviso)::text, true)
$$;

-- Tells the clients that listen to `p_canal`, once the procedure has answered.
create function apoio.avisa(p_canal text, p_evento text, p_dados jsonb) returns void language sql as $$
  select anota_aviso(jsonb_build_object('tipo', 'envia', 'canal', p_canal, 'evento', p_evento, 'dados', p_dados))
$$;

-- The account has no right to `p_canal` any more; null: nobody has.
create function apoio.tira(p_canal text, p_conta uuid) returns void language sql as $$
  select anota_aviso(jsonb_build_object('tipo', 'tira', 'canal', p_canal, 'conta', p_conta))
$$;

-- Ends the account's connections; those still signed in come back by themselves.
create function apoio.encerra(p_conta uuid) returns void language sql as $$
  select anota_aviso(jsonb_build_object('tipo', 'encerra', 'conta', p_conta))
$$;

-- A refusal whose sentence the player reads.
create function apoio.recusa(p_frase text, p_codigo text default 'P0001', p_dica text default '') returns void
language plpgsql as $$
begin
  raise exception '%', p_frase using errcode = p_codigo, hint = p_dica;
end $$;

-- Letters and digits that nobody can guess.
create function apoio.sorteia(p_letras text, p_n int) returns text language sql volatile as $$
  select string_agg(substr(p_letras, 1 + get_byte(uuid_send(gen_random_uuid()), 0) % length(p_letras), 1), '')
  from generate_series(1, p_n)
$$;

-- One line without hidden marks and needless spaces; null when nothing is left.
create function apoio.limpa_linha(p_texto text) returns text language sql immutable as $$
  select nullif(btrim(regexp_replace(regexp_replace(normalize(p_texto, NFC),
    '[\u0001-\u0008\u000e-\u001f\u007f-\u009f\u00ad\u115f\u1160\u200b-\u200f\u202a-\u202e\u2060-\u206f\u2800\u3164\ufeff\uffa0]', '', 'g'),
    '\s+', ' ', 'g')), '')
$$;

-- A nickname, at most 20 characters long.
create function apoio.limpa_apelido(p_apelido text) returns text language sql immutable as $$
  select btrim(left(limpa_linha(p_apelido), 20))
$$;
