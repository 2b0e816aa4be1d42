/** Endings of addresses that are no words. */
const CERTAS =
  "org|xyz|biz|ru|cc|ly|store|shop|website|apk|exe|icu|click|buzz|cfd|(?:com|net|org|gov|blog|app|dev|art|eco)\\.br";
/** Those that are words as well: "caiu.net horrivel", "foi.com a turbina nova". */
const PALAVRAS =
  "com|net|br|gg|io|tv|app|dev|link|site|online|live|games?|fun|gratis|space|world|club|vip|info|top|pt|mx|cl";
/** And those that begin half of all sentences: "perdi.me ajuda", "calma.to chegando". */
const CURTAS = "me|to|de|so|is|la|st|re|es|ai|co";
/** Where addresses of others begin. */
const CASAS =
  /(?<![a-z0-9])(?:(?:discord|youtube|telegram|tinyurl|instagram|facebook|tiktok|twitch|kick|github|steamcommunity|linktr|pastebin|mediafire)\.(?:com|gg|me|tv|ee|org)|(?:dsc|invite)\.gg|youtu\.be|(?:wa|t)\.me|bit\.ly|mega\.nz)(?![a-z0-9])/;

/** What is promised to those who follow a link. */
const ISCA =
  /diamante|moeda|dinheir|gema|skin|grati|free|hack|(?<!pro)mod(s|app|menu)?$|cheat|coins|robux|codigo|premio|bonus|apk/;
/** Of which one may simply speak: "ganhei o premio.com essa sao duas". */
const SO_PALAVRA = /^(?:mod|diamante|moeda|dinheiro|gema|skin|gratis|codigo|premio|bonus)s?$/;
/** How a sentence ends before somebody forgets the blank: mostly with a verb. */
const FIM_DE_FRASE =
  /(?:ei|ou|iu|eu|ndo|[aei]d[oa]s?|[aei]mos|[aei]ram|ste|ing|mente|mento|dor|[cs]ao|dade)$|^[a-z0-9]{1,3}$/;
/** What is said of an address, and neither after "com" nor at the start of a sentence. */
const CONVITE =
  /^\s+(?:peg[ae]|entr[ae]|entrem|acess\w+|baix[ae]|baixem|clic\w+|confere|resgat\w+|ganh[ae]|gratis|free|get|click|download|entren?|descarga)\b/;
/** "Com" has a noun behind it: no sign, no verb, no laughter. */
const SEM_NOME =
  /^\s*(?:$|[^\w\s+"'(≈~]|(?:e|eh|is|tem|has|ta|la|ai|pra|para|ou|mas|agora|hj|hoje|kk+|rs+|and|for|to)(?![\w-]))/;

const endereco = new RegExp(
  `(\\b(?:visit[ae]|acess[ae]|acessem|entr[ae] em|baix[ae] em) )?([a-z0-9-]+(?:\\.[a-z0-9-]+)*)\\.(?:(${CERTAS})|(${PALAVRAS})|(?:${CURTAS}))(?![a-z0-9])(.{0,14})`,
  "g",
);

/** One word before an ending that is a word makes no address, unless what stands around them says so. */
function ehEndereco([, chamado, nome, certa, palavra, depois]: RegExpMatchArray): boolean {
  const ultimo = nome.split(".").at(-1)!;
  if (!/[a-z]/.test(ultimo)) return false;
  if (certa || (nome.includes(".") && /^(?:com|net|org|gov)$/.test(ultimo))) return nome.length > 1;
  if (chamado || /^\/\S/.test(depois)) return true;
  if (!palavra) return ISCA.test(ultimo) && !depois.trim();
  if (CONVITE.test(depois) || (palavra === "com" && SEM_NOME.test(depois))) return true;
  if (ISCA.test(ultimo)) return palavra !== "com" || !SO_PALAVRA.test(ultimo);
  if (FIM_DE_FRASE.test(ultimo)) return false;
  // Nobody ends a sentence with these; "que disputa.gg" and "ficou pronto.top" are some.
  return ultimo.length > 15 || (/^(?:net|site|io|dev|games?)$/.test(palavra) && !depois.trim());
}

/** An address as somebody writes it who knows that none may stand there. */
const semDisfarce = (s: string): string =>
  s
    // "d i a m a n t e . c o m"
    .replace(/(?<!\S)\S(?: \S){5,}(?!\S)/g, (letras) => letras.replaceAll(" ", ""))
    .replace(/\s*[[({<]\s*(?:\.|ponto|dot|punto)\s*[\])}>]\s*/g, ".")
    .replace(/(?<=[a-z0-9]) \.(?: (?=[a-z0-9])|(?=(?:com|net|org)(?![a-z0-9])))/g, ".")
    .replace(/(?<=[a-z]{5}),(?=(?:com|net)(?:$|[/,.]))/g, ".")
    .replace(/\.(?:c ?[o0] ?m|c[o0]n|cpm)(?![a-z0-9])/g, ".com");

/** "ronquelmod ponto com ponto br", but not "acertei o ponto com o motor quente". */
const FALADO = /([a-z0-9-]{3,}) (?:ponto|dot|punto) ?(com|net|org|br|gg|xyz|site|club|io)\b(.{0,14})/g;
const ANTES_DO_PONTO =
  /^(?:esse|este|meu|seu|teu|pelo|num|com|mexi|mexer|acertei|acertar|mudei|botei|coloquei|deixei|adiantei|atrasei|todo|outro|qual|que|mais|menos|sem|mesmo|por|faz|perdi|ganhei|bom|melhor|cada|ultimo|the|and|del)$/;

const falado = ([, nome, fim, depois]: RegExpMatchArray): boolean =>
  !ANTES_DO_PONTO.test(nome) &&
  (fim !== "com" || /^ (?:ponto|dot|punto)\b/.test(depois) || CONVITE.test(depois) || SEM_NOME.test(depois));

/** Beginnings and ends that only addresses have, whatever name stands between them. */
const SO_DE_ENDERECO =
  /:\/\/|\bhxxp|\bhttps?\b|\bwww[ .]|\bcom ?(?:\.|ponto) ?br\b|\bdiscord\W{0,3}gg ?\/|(?:\d{1,3}\.){3}\d{1,3}[:/]\d/;

/** Addresses of other places, in a text that was cleaned. */
export function temLink(limpo: string): boolean {
  const s = semDisfarce(limpo);
  return (
    SO_DE_ENDERECO.test(s) ||
    CASAS.test(s) ||
    [...s.matchAll(endereco)].some(ehEndereco) ||
    [...limpo.matchAll(FALADO)].some(falado)
  );
}
