/** Nobody says more than that in one message: some letters become eighteen when they are read. */
const LIDO_MAX = 400;

/** Letters of other alphabets that look like ours. */
const PARECIDAS: Readonly<Record<string, string>> = Object.fromEntries(
  // biome-ignore format: pairs
  [
    ["аαɑ", "a"], ["ьβв", "b"], ["сςϲ", "c"], ["ԁđ", "d"], ["еεєəɛ", "e"], ["ɡ", "g"], ["һн", "h"], ["іιɪıӏ", "i"], ["јϳ", "j"],
    ["кκ", "k"], ["łⅼ", "l"], ["м", "m"], ["пηո", "n"], ["оοσøө", "o"], ["рρ", "p"], ["ԛ", "q"], ["гя", "r"], ["ѕ", "s"],
    ["тτ", "t"], ["υцս", "u"], ["ѵν", "v"], ["ѡω", "w"], ["хχ", "x"], ["уγ", "y"], ["ʐ", "z"], ["æ", "ae"], ["œ", "oe"], ["ß", "ss"],
    ["。｡․·•", "."],
  ].flatMap(([delas, nossa]) => [...delas].map((letra) => [letra, nossa])),
);

/** Letters in boxes and on flags: first code point of each row of 26. */
const EM_CAIXA = [0x1f150, 0x1f170, 0x1f1e6];
/** Two of them make a flag, which says nothing. */
const BANDEIRA = /(?<![\u{1f1e6}-\u{1f1ff}])[\u{1f1e6}-\u{1f1ff}]{2}(?![\u{1f1e6}-\u{1f1ff}])/gu;

function daCaixa(letra: string): string {
  const c = letra.codePointAt(0)!;
  const de = EM_CAIXA.find((inicio) => c >= inicio && c < inicio + 26);
  return de === undefined ? letra : String.fromCharCode(97 + c - de);
}

/** A text as somebody reads it who looks at the letters alone: small ones, without accents, hidden marks or other alphabets. */
export const limpa = (texto: string): string =>
  texto
    .slice(0, LIDO_MAX)
    .replace(BANDEIRA, " ")
    .normalize("NFKD")
    .replace(/[\p{M}\p{Cf}\u115f\u1160\u2800\u3164\uffa0]/gu, "")
    .slice(0, LIDO_MAX)
    .toLowerCase()
    .replace(/\P{ASCII}/gu, (letra) => PARECIDAS[letra] ?? daCaixa(letra));

/** Every run of one letter becomes a single one. */
export const reduz = (palavra: string): string => palavra.replace(/(.)\1+/g, "$1");
