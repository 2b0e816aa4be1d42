/** Refused wherever they occur, also across spaces. Written without doubled letters. */
export const PALAVROES_RAIZ: readonly string[] = (
  "caralh karalh bucet bocet xoxot xerec xavasc piroca punhet siriric boquete suruba pornog masturb ejacul orgasm " +
  "prostitut filhodaput filhadaput fodase fodid arombad cuzao cuzinh boiola baitola traveco estupr pedofil nazist " +
  "nazism hitler mongoloid fuck bitch cunt pusy ashole fagot"
).split(" ");

/** Refused only as whole words: inside others they are harmless, as in "disputa" and "picape". */
export const PALAVROES_INTEIRAS: ReadonlySet<string> = new Set(
  (
    "puta putas puto putos putinha putaria foda foder fode fudeu merda merdas bosta bostas porra pora cu cus pica " +
    "picas cacete xota xana penis vagina anal sexo porno tesao viado viadao bicha bichona sapatao vadia vagabunda " +
    "corno otario babaca idiota imbecil retardado nazi nigger niger nigga niga shit slut whore cock fdp pqp vsf vtnc " +
    "tnc krl"
  ).split(" "),
);
