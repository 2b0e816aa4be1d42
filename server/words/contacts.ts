import { parsePhoneNumberFromString } from "libphonenumber-js/max";
import { linha } from "../../src/core/kinds.ts";
import { limpa } from "./reading.ts";

/** Digits that belong together, as the eye sees them: blanks, hyphens, slashes, brackets and dots between them. */
const NUMEROS = /\+?\(?\d[\d()]*(?:[ ./()-]{1,3}\d[\d()]*)*/g;

/** Digits in each group, as telephone numbers are written here; the country's before them. */
const FORMAS = new Set([
  "11",
  "2,9",
  "2,5,4",
  "2,1,4,4",
  "5,4",
  "1,4,4",
  "9",
  "2,1,2,2,2,2",
  "2,3,3,3",
  "3,8",
  "3,5,4",
  "2,4,5",
  "1,10",
]);
/** The same without the ninth digit: revs and prices look like that too. */
const FORMAS_FIXAS = new Set(["10", "2,8", "2,4,4", "8", "4,4", "3,3,3", "2,2,2,2,2"]);
const FALA_DE_FONE =
  /\b(?:zap|zapzap|whats|whatsapp|wpp|wats|fone|telefone|cel|celular|tel|liga|ligar|contato|num|numero|chama|chamar|telegram|sms|phone|call|llama|llamame|pix)\b/;
const DINHEIRO = /\b(?:r\$|reais|real|custa|custou|gastei|juntei|tenho|vale|paguei|mil|premio|dinheiro)\b|r\$/;

/** "3 2 1": counted, up from one or down to it. */
const contagem = (grupos: readonly string[]): boolean =>
  (grupos[0] === "1" || grupos.at(-1) === "1") &&
  grupos.every((g, i) => !i || Math.abs(Number(g) - Number(grupos[i - 1])) === 1);

/** Brazilian numbers may come without area code: any does to ask whether the rest is one. */
const existe = (digitos: string): boolean =>
  [digitos, digitos.replace(/^0/, ""), digitos.length < 10 ? "11" + digitos : ""].some(
    (d) => d.length > 9 && d.length < 14 && !!parsePhoneNumberFromString(d.length > 11 ? "+" + d : d, "BR")?.isValid(),
  );

function ehTelefone(numero: string, comFone: boolean, comDinheiro: boolean): boolean {
  const grupos = numero.match(/\d+/g) ?? [];
  const digitos = grupos.join("");
  if (digitos.length < 8 || digitos.length > 15) return false;
  if (numero.startsWith("+")) return !!parsePhoneNumberFromString("+" + digitos)?.isValid();
  const soltos = grupos.every((g) => g.length === 1);
  // Eight of them, one first, are the firing order of a V8.
  if (soltos) return !contagem(grupos) && (digitos.length > 8 ? existe(digitos) : digitos[0] !== "1");
  const forma = (grupos[0] === "55" && digitos.length > 11 ? grupos.slice(1) : grupos).map((g) => g.length).join();
  const escrito = FORMAS.has(forma) || (digitos.startsWith("55") && /^1[23]$/.test(forma));
  if (escrito) return !(comDinheiro && grupos.length === 1) && existe(digitos);
  const fixo = FORMAS_FIXAS.has(forma) && (comFone || /^\(\d\d\)/.test(numero));
  return (fixo || (comFone && digitos.length > 9)) && existe(digitos);
}

// biome-ignore format: a table
const POR_EXTENSO: Readonly<Record<string, string>> = {
  zero: "0", um: "1", dois: "2", tres: "3", quatro: "4", cinco: "5", seis: "6", meia: "6", sete: "7", oito: "8", nove: "9",
  uma: "1", duas: "2", dez: "10", onze: "11", doze: "12", treze: "13", quatorze: "14", catorze: "14", quinze: "15", dezesseis: "16",
  dezessete: "17", dezoito: "18", dezenove: "19", one: "1", two: "2", three: "3", four: "4", five: "5", six: "6", seven: "7",
  eight: "8", nine: "9", uno: "1", dos: "2", cuatro: "4", siete: "7", ocho: "8", nueve: "9", cero: "0",
};

/** "nove um dois tres": said instead of written. */
function faladoPorExtenso(limpo: string): boolean {
  let ditos: string[] = [];
  for (const p of [...limpo.split(/[^a-z0-9]+/), ""]) {
    const n = linha(POR_EXTENSO, p) ?? (ditos.length && /^\d{1,2}$/.test(p) ? p : undefined);
    if (n) {
      ditos.push(n);
      continue;
    }
    if (ditos.length > 6 && ditos.join("").length > 7 && !contagem(ditos)) return true;
    ditos = [];
  }
  return false;
}

const REDE =
  "(?:insta|instagram|ig|zap|zapzap|whats|whatsapp|wpp|telegram|discord|disc|dc|tiktok|tik tok|face|facebook|fb|twitter|snap|snapchat|kwai|youtube|yt|canal|steam|twitch|skype|psn|xbox|live)";
/** What somebody's name in a network looks like: letters with digits, dots or underlines among them. */
const USUARIO = "(?=[a-z0-9_.#]*[a-z])(?=[a-z0-9_.]*(?:[0-9_]|[.#][a-z0-9]))[a-z0-9_][a-z0-9_.#]{3,}[a-z0-9_]";
const NAO_E_NOME =
  "(?:o|a|os|as|um|uma|de|do|da|em|no|na|so|meu|igual|esse|essa|este|esta|aquele|novo|nova|velho|antigo|privado|fechado|aberto|ruim|bom|boa|lento|lixo|legal|pessoal|publico|secreto|que|muito|mais|pra|para|top|fraco|massa|feio|bonito|insta|zap|discord|tiktok|face|outro|nada|tudo|la|aqui|quando|se|nao|sim|ta|to|e)";

const CONTATOS: readonly RegExp[] = [
  /[a-z0-9._+-]+ ?@ ?[a-z0-9-]+ ?\. ?[a-z]{2,}/,
  /(?<![a-z0-9])[a-z0-9._]{2,}@[a-z]{3,}/,
  /(?:^|[^a-z0-9])@[a-z_][a-z0-9_.]{2,}/,
  /(?<!\d )\barroba ?[a-z_][a-z0-9_.]{2,}/,
  /\b[a-z0-9_.]{2,}#\d{4}\b/,
  new RegExp(`\\b${REDE}(?: (?:e|eh|is|es))?[ :=>-]+(?:la )?${USUARIO}(?![a-z0-9])`),
  new RegExp(`(?:^| )${USUARIO} (?:no|na|on|en) ${REDE}\\b`),
  new RegExp(`\\b(?:meu|minha|my|mi) ${REDE} ?(?:e|eh|is|es|:|=|->?) ?(?!${NAO_E_NOME}\\b)[a-z][a-z0-9_.]{3,}`),
  new RegExp(
    `\\b(?:segue|seguem|add|adiciona|procura|acha) (?:la )?(?:no|na) ${REDE} ?:? (?!${NAO_E_NOME}\\b)[a-z][a-z0-9_.]{3,}`,
  ),
];

/** E-mail addresses, names in other networks, telephone numbers however they are spaced. */
export function temContato(texto: string): boolean {
  const limpo = limpa(texto).replace(/\s+/g, " ");
  if (CONTATOS.some((c) => c.test(limpo)) || faladoPorExtenso(limpo)) return true;
  const [comFone, comDinheiro] = [FALA_DE_FONE.test(limpo), DINHEIRO.test(limpo)];
  return [...limpo.matchAll(NUMEROS)].some(([numero]) => ehTelefone(numero, comFone, comDinheiro));
}
