import { limpa } from "./reading.ts";

/** Endings of addresses that are no words. */
const CERTAS =
  "org|xyz|biz|info|ru|cc|ly|club|vip|store|shop|website|apk|exe|icu|click|buzz|cfd|(?:com|net|org|gov|blog|app|dev|art|eco)\\.br";
/** Those that are words as well: "perdi.me ajuda", "caiu.net horrivel", "foi.com a turbina nova". */
const PALAVRAS =
  "com|net|br|gg|io|tv|app|dev|link|site|online|live|games?|fun|gratis|space|world|me|to|de|so|is|la|st|re";
/** Where addresses of others begin. */
const CASAS =
  /(^|[^a-z0-9])(discord|youtu|youtube|wa|t|telegram|bit|tinyurl|instagram|facebook|tiktok|twitch|github|steamcommunity|linktr|pastebin|mediafire|mega|drive|pix)\.[a-z]{2,}/;

/** Words after which a sentence may well be over. */
const FIM_DE_FRASE =
  /(?:ei|ou|iu|eu|ndo|[aei]d[oa]s?|[ae]mos|[ae]ram|rei|ste|ing)$|^(?:[a-z0-9]{1,3}|perdi|sai|cai|subi|abri|parti|segui|consegui|entendi|vendi|corri|bati|pedi|senti|menti|dormi|calma|blz|beleza|valeu|falou|certo|isso|nada|agora|ontem|hoje|aqui|carro|jogo|pista|sala|motor|turbo|pneu|corrida|massa|demais|mano|galera|gente|gringo|brabo|mesmo|muito|pouco|tudo|nenhuma?|melhor|pior|facil|dificil|legal|bonito|fraco|forte|lento|rapido|tarde|cedo|noite|online|again|lost|nice|good|launch|race|game|late|tambem|ainda|depois|antes|amigo|irmao|parceiro|boa|bom|otimo|top|show|vitoria|final|treino|dica|nivel)$/;
/** What follows "com" where it is the word. */
const DEPOIS_DE_COM =
  /^ (?:a|o|as|os|um|uma|uns|umas|ele|ela|eles|elas|vc|vcs|voce|voces|meu|minha|meus|minhas|seu|sua|teu|tua|esse|essa|este|esta|isso|aquele|aquela|mais|menos|muito|muita|pouco|pouca|tudo|todo|toda|todos|nitro|turbo|pressao|pneu|slick|gasolina|etanol|alcool|metanol|chuva|certeza|calma|medo|sono|fome|raiva|outro|outra|dois|duas|tres|\d)/;

const endereco = new RegExp(
  `([a-z0-9-]+(?:\\.[a-z0-9-]+)*)\\.(?:(${CERTAS})|(${PALAVRAS}))(?![a-z0-9])(\\S?)(.{0,12})`,
  "g",
);

/** Endings that are words need more than a word before them, or something behind them that no sentence has. */
function ehEndereco([, nome, certa, palavra, junto, depois]: RegExpMatchArray): boolean {
  const ultimo = nome.split(".").at(-1)!;
  if (!/[a-z]/.test(ultimo)) return false;
  if (certa || (nome.includes(".") && /^(?:com|net|org|gov)$/.test(ultimo))) return nome.length > 1;
  if (junto === "/" && /\S/.test(depois[0] ?? "")) return true;
  if (["me", "to", "de", "so", "is", "la", "st", "re"].includes(palavra)) return false;
  if (FIM_DE_FRASE.test(ultimo)) return false;
  return palavra !== "com" || !DEPOIS_DE_COM.test(junto + depois) || ultimo.length > 10;
}

/** An address as somebody writes it who knows that none may stand there. */
const semDisfarce = (s: string): string =>
  s
    // "d i a m a n t e . c o m"
    .replace(/(?<!\S)\S(?: \S){5,}(?!\S)/g, (letras) => letras.replaceAll(" ", ""))
    .replace(/\s*[[({<]\s*(?:\.|ponto|dot|punto)\s*[\])}>]\s*/g, ".")
    .replace(/(?<=[a-z0-9]) \. (?=[a-z0-9])/g, ".")
    .replace(/(?<=[a-z]{5}),(?=(?:com|net)(?![a-z]))/g, ".")
    .replace(/\.(?:c0m|c[o0]n|cpm)(?![a-z0-9])/g, ".com");

/** "ronquelmod ponto com ponto br", but not "acertei o ponto com o motor quente". */
const FALADO = /([a-z0-9-]{3,}) (?:ponto|dot|punto) (com|net|org|br|gg|xyz|site|club|io|me)\b(.{0,12})/g;
const ANTES_DO_PONTO =
  /^(?:esse|este|meu|seu|teu|pelo|num|com|mexi|mexer|acertei|acertar|mudei|botei|coloquei|deixei|adiantei|atrasei|todo|outro|qual|que|mais|menos|sem|mesmo|por|faz|perdi|ganhei|bom|melhor|cada|ultimo|the|and|del)$/;

const falado = ([, nome, fim, depois]: RegExpMatchArray): boolean =>
  !ANTES_DO_PONTO.test(nome) && (fim === "com" ? !DEPOIS_DE_COM.test(depois) : fim !== "me");

export function temLink(texto: string): boolean {
  const limpo = limpa(texto).replace(/\s+/g, " ");
  const s = semDisfarce(limpo);
  return (
    /:\/\/|\bhxxp|\bwww ?\. ?\w/.test(s) ||
    CASAS.test(s) ||
    [...s.matchAll(endereco)].some(ehEndereco) ||
    [...limpo.matchAll(FALADO)].some(falado)
  );
}
