-- Names of teams are the same when they differ in case, accents or blanks alone. Teams that were founded before keep theirs,
-- also beside one that reads alike now.
update dados.equipes set chave = id::text;
update dados.equipes e set chave = n.chave || case when n.vez > 1 then ' ' || e.id else '' end
from (
  select id, chave, row_number() over (partition by chave order by criada_em, id) as vez
  from (select id, criada_em, lower(regexp_replace(normalize(nome, NFD), '[\u0300-\u036f\s]', '', 'g')) as chave from dados.equipes) t
) n where n.id = e.id;
