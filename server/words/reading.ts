/** Nobody says more than that in one message: some letters become eighteen when they are read. */
export const LIDO_MAX = 400;

/** Letters of other alphabets that look like ours. */
const PARECIDAS: Readonly<Record<string, string>> = Object.fromEntries(
  // biome-ignore format: pairs
  [
    ["аαɑᴀ", "a"], ["ьβвʙ", "b"], ["сςϲᴄ", "c"], ["ԁđᴅ", "d"], ["еεєəɛᴇ", "e"], ["ꜰ", "f"], ["ɡɢ", "g"], ["һнʜ", "h"],
    ["іιɪıӏ", "i"], ["јϳᴊ", "j"], ["кκᴋ", "k"], ["łⅼʟ", "l"], ["мᴍ", "m"], ["пηոɴ", "n"], ["оοσøөᴏ", "o"], ["рρᴘ", "p"],
    ["ԛǫ", "q"], ["гяʀ", "r"], ["ѕꜱ", "s"], ["тτᴛ", "t"], ["υцսᴜ", "u"], ["ѵνᴠ", "v"], ["ѡωᴡ", "w"], ["хχ", "x"], ["уγʏ", "y"],
    ["ʐᴢ", "z"], ["æ", "ae"], ["œ", "oe"], ["ß", "ss"], ["。｡․·•", "."],
  ].flatMap(([delas, nossa]) => [...delas].map((letra) => [letra, nossa])),
);

/** Whole rows of them: letters in boxes and on flags, and the digits of Arabia, Persia and India. */
const FILEIRAS: readonly (readonly [inicio: number, nossa: string, quantas: number])[] = [
  [0x1f150, "a", 26],
  [0x1f170, "a", 26],
  [0x1f1e6, "a", 26],
  [0x660, "0", 10],
  [0x6f0, "0", 10],
  [0x966, "0", 10],
  [0x2776, "1", 9],
];
/** Two of them make a flag, which says nothing. */
const BANDEIRA = /(?<![\u{1f1e6}-\u{1f1ff}])[\u{1f1e6}-\u{1f1ff}]{2}(?![\u{1f1e6}-\u{1f1ff}])/gu;

function daFileira(letra: string): string {
  const c = letra.codePointAt(0)!;
  const fileira = FILEIRAS.find(([inicio, , quantas]) => c >= inicio && c < inicio + quantas);
  return fileira ? String.fromCharCode(fileira[1].charCodeAt(0) + c - fileira[0]) : letra;
}

/** A text as somebody reads it who looks at the letters alone: small ones, without accents, hidden marks or other alphabets. */
export const limpa = (texto: string): string =>
  texto
    .replace(BANDEIRA, " ")
    .normalize("NFKD")
    // Spanish knows "cono" and "coño", "ano" and "año".
    .replace(/(?<=n)\u0303/gi, "h")
    .replace(/[\p{M}\p{Cf}\u115f\u1160\u2800\u3164\uffa0]/gu, "")
    .slice(0, LIDO_MAX)
    .toLowerCase()
    .replace(/\P{ASCII}/gu, (letra) => PARECIDAS[letra] ?? daFileira(letra));

/** Every run of one letter becomes a single one. */
export const reduz = (palavra: string): string => palavra.replace(/(.)\1+/g, "$1");
