-- What nicknames, team names and chat don't take.

-- Letters alone, however they were dressed up: without accents, digits read as letters, doubled ones once.
create function apoio.letras_nuas(p_texto text) returns text language sql immutable as $$
  -- Some databases know no capitals beyond A to Z.
  select regexp_replace(translate(lower(normalize(p_texto, NFKC)),
    'áàâãäåéèêëíìîïóòôõöúùûüçñÁÀÂÃÄÅÉÈÊËÍÌÎÏÓÒÔÕÖÚÙÛÜÇÑ0134578@$!|',
    'aaaaaaeeeeiiiiooooouuuucnaaaaaaeeeeiiiiooooouuuucnoieastbasii'), '(.)\1+', '\1', 'g')
$$;

create function apoio.tem_palavrao(p_texto text) returns boolean language sql immutable as $$
  with t as (
    select letras_nuas(p_texto) as t
  ), palavras as (
    select regexp_split_to_table(t, '[^a-z]+') as p from t
    -- "p u t a" is a word too.
    union all select replace(m[1], m[2], '') from t, regexp_matches(t, '(?:^|[^a-z])([a-z](?:([^a-z])[a-z]){2,})(?![a-z])', 'g') m
  )
  select exists (select from palavras where regexp_replace(p, 's$', '') = any (array[
      'pora', 'puta', 'puto', 'putinha', 'putao', 'putaria', 'putona', 'merda', 'bosta', 'cu', 'cuzao', 'cuzinho', 'caralho',
      'carai', 'krl', 'crl', 'fdp', 'vsf', 'vtnc', 'tnc', 'tmnc', 'pqp', 'viado', 'viadinho', 'viadao', 'bicha', 'bichona',
      'boiola', 'baitola', 'traveco', 'vadia', 'vagabunda', 'corno', 'cornudo', 'retardado', 'retardada', 'mongol',
      'mongoloide', 'foda', 'foder', 'fodase', 'fodido', 'fodeu', 'foderse', 'piroca', 'xereca', 'xota', 'punheta', 'siririca',
      'broxa', 'escroto', 'escrota', 'racista', 'nazi', 'nazista', 'fuck', 'fucker', 'fucking', 'fck', 'wtf', 'shit', 'bitch',
      'bitche', 'cunt', 'dick', 'pusy', 'whore', 'slut', 'niga', 'niger', 'fagot', 'fag', 'ashole', 'retard', 'mierda',
      'cabron', 'pendejo', 'culero', 'verga', 'maricon', 'joder', 'gilipola']))
    or (select regexp_replace(t, '[^a-z]+', '', 'g') from t) ~
      'caralho|buceta|boceta|filhodaputa|filhadaputa|fodase|arombad|punheteir|xoxota|boquete|hitler|estuprad|pedofil|vaitomarnocu|motherfuck|fuckyou|hijodeputa|chupamer|chupameu'
$$;

create function apoio.tem_link(p_texto text) returns boolean language sql immutable as $$
  select p_texto ~* '://|\mwww\.|[a-z0-9-]\s*\.\s*(com|net|org|br|gg|io|tv|me|ly|app|xyz|link|site|online|store|shop)\M'
$$;

create function apoio.apelido_serve(p_apelido text) returns boolean language sql immutable as $$
  select not tem_palavrao(p_apelido) and not tem_link(p_apelido)
$$;

-- The first nickname of an account is never refused.
create function apoio.primeiro_apelido(p_apelido text) returns text language sql immutable as $$
  select case when apelido_serve(a) then a else 'Piloto' end from (select coalesce(limpa_apelido(p_apelido), 'Piloto') as a) x
$$;
