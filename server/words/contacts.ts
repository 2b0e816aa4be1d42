import { parsePhoneNumberFromString } from "libphonenumber-js/max";
import { linha } from "../../src/core/kinds.ts";

/** Digits that belong together, as the eye sees them: blanks, hyphens, slashes, brackets and dots between them. */
const NUMEROS = /\+?\(?\d[\d()]*(?:[ ./()_*-]{1,3}\d[\d()]*)*/g;

/** How many digits stand in each group of a mobile number, with or without the two of its area. */
const FORMAS = new Set(
  "11 2,9 2,5,4 2,1,4,4 2,1,8 2,4,5 2,3,3,3 3,8 3,4,4 3,5,3 3,5,4 7,4 2,1,4,2,2 2,5,2,2 9 5,4 1,4,4 1,8 5,2,2".split(
    " ",
  ),
);
/** The same without the ninth digit: revs and prices look like that too. */
const FORMAS_FIXAS = new Set("10 2,8 2,4,4 8 4,4 3,3,3 2,2,2,2,2".split(" "));
const FALA_DE_FONE =
  /\b(?:zap|zapzap|whats|whatsapp|wpp|wats|fone|telefone|cel|celular|tel|liga|ligar|contato|num|numero|chama|chamar|telegram|sms|phone|call|llama|llamame|pix)\b/;
/** Beside these words stands a sum, however long. */
const CONTADO =
  /r\$|\b(?:reais|custa|custou|gastei|juntei|tenho|tem|vale|paguei|ganhei|fiz|mil|premio|dinheiro|grana|moedas|pontos|fama|coins|cash|points|plata|monedas|puntos)\b/;

/** "3 2 1": counted, up from one or down to it. */
const contagem = (grupos: readonly string[]): boolean =>
  (grupos[0] === "1" || grupos.at(-1) === "1") &&
  grupos.every((g, i) => !i || Math.abs(Number(g) - Number(grupos[i - 1])) === 1);

/** Brazilian numbers may come without area code: any does to ask whether the rest is one. */
function existe(digitos: string): boolean {
  const d = digitos.length < 10 ? "11" + digitos : digitos;
  return d.length > 9 && d.length < 14 && !!parsePhoneNumberFromString(d.length > 11 ? "+" + d : d, "BR")?.isValid();
}

/** Whether it exists is not enough: every tenth row of eleven digits does. They must also be grouped like one. */
function ehTelefone(numero: string, comFone: boolean, contado: boolean): boolean {
  if (numero.startsWith("+")) return !!parsePhoneNumberFromString(numero)?.isValid();
  if (/^(?:\(\d{3}\) ?\d{3}[ -]|\d{3}[ -]\d{3}-)\d{4}$/.test(numero)) return true;
  // Before the area may stand the country or what is dialled for a distant call.
  const daqui = numero.replace(/^\(?(?:0{0,2}55|0)[^\d]*(?=(?:\d[^\d]*){10,11}$)/, "");
  const grupos = daqui.match(/\d+/g) ?? [];
  const digitos = grupos.join("");
  if (digitos.length < 8 || digitos.length > 15) return false;
  // Eight of them, one first, are the firing order of a V8.
  if (grupos.every((g) => g.length === 1))
    return !contagem(grupos) && (digitos.length > 8 ? existe(digitos) : digitos[0] !== "1");
  // Revs and prices are round.
  const longos = grupos.filter((g) => g.length > 3);
  if (longos.length > 1 && longos.every((g) => g.endsWith("00"))) return false;
  const forma = grupos.map((g) => g.length).join();
  if (FORMAS.has(forma)) return !(contado && grupos.length === 1) && existe(digitos);
  const fixo = FORMAS_FIXAS.has(forma) && (comFone || /^\(\d\d\)/.test(daqui));
  return (fixo || (comFone && digitos.length > 9)) && existe(digitos);
}

// biome-ignore format: a table
const POR_EXTENSO: Readonly<Record<string, string>> = {
  zero: "0", um: "1", dois: "2", tres: "3", quatro: "4", cinco: "5", seis: "6", meia: "6", sete: "7", oito: "8", nove: "9",
  uma: "1", duas: "2", dez: "10", onze: "11", doze: "12", treze: "13", quatorze: "14", catorze: "14", quinze: "15", dezesseis: "16",
  dezessete: "17", dezoito: "18", dezenove: "19", one: "1", two: "2", three: "3", four: "4", five: "5", six: "6", seven: "7",
  eight: "8", nine: "9", uno: "1", dos: "2", cuatro: "4", siete: "7", ocho: "8", nueve: "9", cero: "0",
};

const ALGARISMO = Object.keys(POR_EXTENSO).join("|");
const JUNTO_DE_NUMERO = new RegExp(`(?<=\\d ?)(?:${ALGARISMO})(?![a-z])|(?<![a-z])(?:${ALGARISMO})(?= ?\\d)`, "g");
const LETRA_REDONDA: Readonly<Record<string, string>> = { o: "0", i: "1", l: "1", s: "5" };

/** Digits as they are meant: "11 nove8765 432l". Ratios and times ("3.45 1.95") are no part of a longer number. */
const algarismos = (limpo: string): string =>
  limpo
    .replace(JUNTO_DE_NUMERO, (dito) => POR_EXTENSO[dito])
    .replace(/(?<![a-z])[oils](?=\d)|(?<=\d)[oils](?![a-z])/g, (letra) => LETRA_REDONDA[letra])
    .replace(/(?<![\d.])\d{1,2}\.\d{1,3}(?![\d.])/g, "x");

/** "nove um dois tres": said instead of written, or some of it. */
function faladoPorExtenso(limpo: string): boolean {
  let ditos: string[] = [];
  let falados = 0;
  for (const p of [...limpo.split(/[^a-z0-9]+/), ""]) {
    const falado = linha(POR_EXTENSO, p);
    if (falado || /^\d{1,5}$/.test(p)) {
      ditos.push(falado ?? p);
      if (falado) falados++;
      continue;
    }
    if (falados > 2 && !contagem(ditos) && (falados > 6 || existe(ditos.join("")))) return true;
    ditos = [];
    falados = 0;
  }
  return false;
}

const REDE =
  "(?:insta|instagram|ig|zap|zapzap|whats|whatsapp|wpp|telegram|discord|disc|dc|tiktok|tik tok|ttk|face|facebook|fb|twitter|snap|snapchat|kwai|steam|twitch|skype|psn|e-?mail|gmail|hotmail|outlook)";
/** What somebody's name in a network looks like: letters with digits or underlines among them. */
const USUARIO = "(?=[a-z.]*[0-9_#])[a-z_][a-z0-9_.#]{3,}[a-z0-9_]";
/** Where a name of letters alone may stand, these are none: "meu insta é privado", "meu zap: caiu". */
const NOME =
  "(?!(?:[a-z]*(?:ad|id|os|ent|ic)[oa]s?|o|a|os|as|um|uma|de|do|da|em|no|na|so|meu|igual|esse|essa|este|esta|aquele|novo|nova|velho|privado|aberto|ruim|bom|boa|lixo|legal|pessoal|secreto|cheio|mesmo|tipo|que|muito|mais|pra|para|por|top|fraco|massa|feio|outro|outra|nada|tudo|la|aqui|quando|quem|alguem|se|nao|sim|ta|to|e|foi|caiu|travou|sumiu|gmail|hotmail|with|the|not|old|new|down|private|dead|slow|laggy)\\b)[a-z][a-z0-9_.]{3,}";

const CONTATOS: readonly RegExp[] = [
  /[a-z0-9._+-]+ ?@ ?[a-z0-9-]+ ?\. ?[a-z]{2,}/,
  /(?<![a-z0-9])[a-z0-9._]{2,}@[a-z]{3,}/,
  /(?:^|[^a-z0-9])@[a-z_][a-z0-9_.]{2,}/,
  /[a-z0-9._]{2,} ?[[({]?\bat\b[\])}]? ?(?:gmail|hotmail|outlook|yahoo|icloud) ?[[({]?(?:dot|\.)/,
  // Cattle is weighed in arrobas.
  /(?<!\b(?:\d+|a|da|na|por|cada) )\barroba(?:[\])}] ?| )[a-z_][a-z0-9_.]{2,}/,
  /\b[a-z0-9_.]{2,}#\d{4}\b/,
  // "insta ze_turbo" and "ze_turbo no insta", but "vi o opala79 no insta"
  new RegExp(`\\b${REDE}(?: (?:e|eh|is|es))?[^a-z0-9,.!?]{1,4}(?:la )?${USUARIO}(?![a-z0-9])`),
  new RegExp(`(?<!\\b(?:o|a|um|uma|do|da|de|the|el|un) )(?<![^ ])${USUARIO} (?:no|na|on|en) ${REDE}\\b`),
  // "meu insta é zeturbo", "insta: zeturbo", "insta ze.turbo", "me segue no insta zeturbo"
  new RegExp(`\\b(?:meu|minha|my|mi) ${REDE} ?(?:e|eh|is|es|:|=|->?) ?${NOME}`),
  new RegExp(`\\b${REDE} ?[:=] ?${NOME}$`),
  new RegExp(`^(?:meu |my |mi )?${REDE} (?=[a-z]+\\.)${NOME}$`),
  new RegExp(`\\b(?:segue|seguem|add|adiciona|me procura|me acha) (?:la )?(?:no|na) ${REDE} ?:? ${NOME}$`),
];

/** E-mail addresses, names in other networks, telephone numbers however they are spaced, in a text that was cleaned. */
export function temContato(limpo: string): boolean {
  if (CONTATOS.some((c) => c.test(limpo)) || faladoPorExtenso(limpo)) return true;
  const [comFone, contado] = [FALA_DE_FONE.test(limpo), CONTADO.test(limpo)];
  return [...algarismos(limpo).matchAll(NUMEROS)].some(([numero]) => ehTelefone(numero, comFone, contado));
}
