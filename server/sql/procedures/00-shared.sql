-- What several procedures share. No player can call it.

-- Tells the clients that listen to `p_canal`, once the procedure has answered.
create function apoio.avisa(p_canal text, p_evento text, p_carga jsonb) returns void language sql as $$
  select set_config('rq.avisos', (coalesce(nullif(current_setting('rq.avisos', true), ''), '[]')::jsonb
    || jsonb_build_object('canal', p_canal, 'evento', p_evento, 'carga', p_carga))::text, true)
$$;

-- The account may no longer listen to `p_canal`; without one, it loses all its connections.
create function apoio.desliga(p_conta uuid, p_canal text) returns void language sql as $$
  select set_config('rq.avisos', (coalesce(nullif(current_setting('rq.avisos', true), ''), '[]')::jsonb
    || jsonb_build_object('desliga', p_conta, 'canal', p_canal))::text, true)
$$;

-- A refusal whose sentence the player reads.
create function apoio.recusa(p_frase text, p_codigo text default 'P0001', p_dica text default '') returns void
language plpgsql as $$
begin
  raise exception '%', p_frase using errcode = p_codigo, hint = p_dica;
end $$;
