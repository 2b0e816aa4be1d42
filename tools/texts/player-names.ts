import type { TextoDaFonte } from "./source-texts";

/** What holds the name of a driver or a team, as the code writes it. */
const NOME = /\w*apelido\b|\bsigla\b|\bnome(DoOutro|DaConta|Jogador)\(|^nome\(st,/;

/** Where everybody has chosen his own name, or may have. */
const ENTRE_PILOTOS = /^(multiplayer|online|race\/run|race\/result|race\/lobby)\//;
const NOME_ENTRE_PILOTOS =
  /^(nome|outro|quem|quem\(\)|rival|rival\.nome|nomeNaLingua\(rival\)|minha\.equipe\.nome\b.*)$/;

/** The placeholders of a text that are filled with such a name: no language may change it. */
export const nomesNo = ({ arquivo, buracos }: Pick<TextoDaFonte, "arquivo" | "buracos">): number[] =>
  buracos.flatMap((codigo, n) =>
    NOME.test(codigo) || (ENTRE_PILOTOS.test(arquivo) && NOME_ENTRE_PILOTOS.test(codigo)) ? [n] : [],
  );

/** A translation with {0!} in place of {0} where a name stands. */
export const comNomes = (valor: string, nomes: Iterable<number>): string =>
  [...nomes].reduce((v, n) => v.replaceAll(`{${n}}`, `{${n}!}`), valor.replaceAll("!}", "}"));
