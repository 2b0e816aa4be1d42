const lista = (texto: string): readonly string[] => texto.split(/\s+/).filter(Boolean);

/** Words that insult whatever stands beside them. Doubled letters count: "niger" is a country. */
export const FEIAS = lista(`
  porra pora poha puta puto putinha putinho putao putona putaria putero puteiro merda merdinha bosta bostinha
  cu cuzao cuzinho cuzuda cusao caralho caralhos caraio carai caralio krl krlh krlho crl crlh crlho kralho
  fdp fdps fdpt vsf vsfd vsfdr vtnc vtmnc vtc tnc tmnc tmnq pqp pnc pnct sfd
  viado viadinho viadao viadagem viada bicha bichona bixa bixona boiola baitola traveco sapatao sapatona
  vadia vagabunda prostituta meretriz biscate quenga rapariga corno corna cornudo cornuda chifrudo
  mongoloide debiloide foda foder fodase fodido fodida fodeu foderse fuder fudeu fudido fudida fodendo fudendo
  piroca pirocudo rolao xereca xota xoxota xana xaninha pepeca ppk ppka punheta punheteiro siririca broxa brocha
  buceta boceta bct bucetuda kct cacetudo escroto escrota arrombado arrombada arombado arombada nude nudes porno
  racista nazi nazista heil suastica
  fuck fucker fucked fucking fuckin fck fcking fuk fvck wtf stfu kys shit shitty bullshit bitch bitche bitches cunt pussy
  whore slut nigga niggas nigger niggers fag fagot faggot asshole ashole dickhead bastard cumshot cocksucker
  mierda cabron cabrona pendejo pendeja culero culo joder gilipollas gilipolla maricon marica puton putita chingar chingada
  chingado chinga pinche hdp hijueputa hijoputa malparido malparida gonorrea
`);

/** Parts that no harmless word holds, without doubled letters. */
export const RAIZES =
  /caralh|buceta|boceta|filh[oa]s?daput|fodase|fudase|arombad|punhet|xoxot|boquet[ei]|hitler|estupr|pedofil|tomar?nocu|motherf|fuck|(?<!a)viad(inh|a[og])|putinh|putari|cuza[o]|cuzinh|merd(a|inh)|bostinh|nazist|neonazi|piroc|hij[oa]deput|chupa?m(eu|inha|e[rp])|mierd|gilipol|pornhub|xvideos|masturb/;

/** Little words of the three languages: only a piece that is none of them can be part of a word that was cut up. */
export const PEQUENAS = new Set(
  lista(`
  a e o as os um uma eu tu ele ela nos vos me te se lhe de da do das dos em no na nos nas por pra pro pre com sem sob ate
  que quem qual cade so ja la ca ai ali eh ta to tao tem vi vai vem ver vez vou viu dei deu da dar diz faz foi fui era ser sou
  sao meu seu teu sua tua ou mas nem nao sim mais mal bem bom boa dia ano mes hj hoje oi ola ei opa mae pai avo via cor pe pes
  ar gas giro roda roca pica pau cara par pos mao sol lua mar rio rua ra re fa si mi li ri ro bi tri rum pia pio bar bit rol
  put it is in on at an the of to i you he she we my me so go up or if be do did get got let out car hit not now new old off
  el los las un una es en al del lo le les su mi por con sin muy ya hay soy voy va hoy luz mas
  `),
);

/** The organ, by all its harmless names: a lizard, a beak, a timber, a chick. */
const MEMBRO = "(pau|rola|pica|piroca|piru|pinto|cacete|caceta|jeba|benga|vara|bilau|verga|pija|polla|dick|cock)";
/** Whoever is addressed: "seu macaco", but "o seu macaco" is a tool. */
const CHAMA =
  "(?<!\\b(o|a|os|as|do|da|no|na|com|pelo|pela|um|uma|me|cade|emprest\\w*|usa\\w*|trouxe|pega) )\\b(seu|sua|seus|suas|bando de|cambada de|raca de|cala a boca|(voce|vc|tu|ele|ela) (e|eh|es)( um| uma| um baita)?)";
const BICHO =
  "(macac[oa]s?|mongol|mongois|crioul[oa]s?|autista|aleijad[oa]|dement(e|es)|gay|gays|piranha|cadela|cachorra|vaca|egua|galinha|jument[oa]|retardad[oa]s?)";
const SUJO =
  "(imund[oa]s?|fedid[oa]s?|fedorent[oa]s?|nojent[oa]s?|safad[oa]s?|mental|mentais|desgracad[oa]s?|suj[oa]s?|do caralho|de merda)";

/** Insults made of harmless words. */
export const FRASES: readonly RegExp[] = [
  new RegExp(`${CHAMA} ${BICHO}\\b(?! (hidraulic|jacare|de (carro|roda|rally)|rally))`),
  new RegExp(
    `\\b(macac[oa]s?|crioul[oa]s?|pret[oa]s?|gays?|mongol|vaca|cadela|piranha|judeu|nordestin[oa]) ${SUJO}\\b`,
  ),
  new RegExp(`\\b(chup[ae]r?|chupando|mam[ae]r?|mamando|lamb[ae]r?|suck|chupame)( \\w{1,5}){0,2} ${MEMBRO}\\b`),
  new RegExp(`\\bsent[ae]r?( aqui)? n[oa]( meu| minha)? ${MEMBRO}\\b`),
  /\b(minha|tua) (rola|pica|piroca|jeba|vara dura)\b|\bmeu (pau|piru|pinto|cacete) (duro|na|no|em|pra|ta)\b/,
  /\b(tomar?|enfi\w+|mete|meter|soca|socar|da|dar|dedo|pau)( \w{1,6}){0,3} (no|o|teu|seu) (rabo|cu|toba|fiofo|olho do cu)\b/,
  /\bfilh[oa]s? d[ae] (p|pu|rapariga|quenga|egua|vagabunda)\b/,
  /\b(tira|manda|mostra|quero|foto)( \w{1,6}){0,3} (pelad[oa]|sem roupa|do corpo|dos peitos|da bunda|de calcinha)\b/,
  /\b(volta|voltem) (pra|para a|pro) (senzala|zoologico)\b/,
  /\b(tu|mi|la|su|una|pura|vales?|valen|a la) verga\b/,
  /\b(la )?concha (de )?(tu|su) (madre|hermana)\b|\bchupa(me|la|melo)\b/,
  /\b(you|ur|u|a|fucking|such a|stupid|dumb) retard(s|ed)?\b(?! (the|timing|spark|ignition|it))/,
  /\b(my|your|ur|a|big|small|tiny|suck|eat|be a|being a) (dick|cock)s?\b/,
  /\b(kill|hang) (yourself|urself|ur self)\b|\bse mata (lixo|otari[oa]|logo|desgracad[oa])\b/,
  /\bpiece of s\b/,
];

/** Words that are an insult unless one of these stands within three words of them. */
export const DUVIDOSAS: readonly (readonly [palavra: RegExp, vizinhas: RegExp])[] = [
  [
    /^retard(?:ad[oa]s?|ed)$/,
    /^(ponto|pontos|ignicao|avanco|comando|graus?|motor|valvulas?|centelha|faisca|mapa|distribuidor|acerto|largada|abertura|fechamento|admissao|escape|tempo|sincronismo|polia|correia|disparo|arvore|timing|ignition|spark|cam|boost|top|up|breathes|\d+)$/,
  ],
  [/^retard$/, /^(the|timing|spark|ignition|it|degrees?|by|advance|cam|boost|top|richen|lean|\d+)$/],
  [/^mongol$/, /^(rally|imperio|guerreiro|derby|povo|deserto|khan|churrasco|cavalo|racing)$/],
];
