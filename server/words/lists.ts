const lista = (texto: string): readonly string[] => texto.split(/\s+/).filter(Boolean);

/**
 * Words that insult whatever stands beside them; plurals are found by themselves. Doubled letters count: "niger" is a country.
 * Those with a part from RAIZES are here for "c*ralho" and "ca ra lho".
 */
export const FEIAS = lista(`
  porra poha puta puto putao putona putero puteiro putinha putaria merda merdinha bosta
  cu cuzao cuzuda cusao caralho caraio caraleo caralio krl crl crlh crlho kralho
  fdp fdpt vsf vsfd vsfdr vtnc vtmnc tnc tmnc tmnq pqp pnc pnct sfd
  viado viada viadu viadinho viadao bicha bichona bixa bixona traveco sapatao sapatona
  vadia prostituta meretriz biscate quenga rapariga rameira corno corna cornao cornudo cornuda chifrudo
  arrombado arrombada boiola baitola mongoloide debiloide foda fode foder fodido fodida fodeu fude fuder fudeu fudi fudido fudida fodendo fudendo
  xereca xota xana xaninha pepeca ppk ppka siririca broxa rabuda sexo transar transando gozei
  buceta boceta piroca punheta bct kct cacetudo escroto escrota nude porno porn
  nazi nazista hitler heil suastica
  fuck fucker fucking fck fcking fuk wtf stfu gtfo fcuk kys shit shitty bullshit bitch bitche biatch beatch cunt pussy tits boobs
  asshole whore slut slutty nigga nigger fag faggot dickhead dumbass bastard cumshot cocksucker wanker twat rapist chink kike
  mierda cabron cabrona pendejo pendeja culo culero culiado culiao joder jodete maricon maricas puton conho follar tetas
  chinga chingar chingada chingado pinche hdp hijueputa malparido malparida gonorrea pelotudo pelotuda
`);

/**
 * Parts that no harmless word holds, without doubled letters. What stands before or behind them tells "disputaria", "enviado",
 * "marombado", "whittler" and "puñetazo" apart, and "recuzar", as some write "recusar".
 */
export const RAIZES = new RegExp(
  lista(`
  caralh bucet(a|inh|ud) fi(a|lh[oa]s?)?d(a|e|uma)put [st]ef[ou]d[aei] f[ou]das (?<!m)arombad punhet(?!az) xoxot boquet[ei] boiol baitol
  (?<![ans])viad(inh|a[ogu]) (?<!is|om|re|am|im|de|es|em|su|di)put(inh|ari) (?<![ae])cuz(a[ou]|oes|inh) merd(a|inh) bostinh piroc(a|ud|inh)
  tomar?nocu chupa?m(eu|inha|e[rp]) estupr pedofil masturb pornhub xvideos (?<!w)hitler nazis[mt] neonazi
  motherf fuck a[sz]hole hij[oa](de)?put conch[ae](de)?tum mama[gh]uev mierd gilipol
  `).join("|"),
);

/** Little words of the three languages: only a piece that is none of them can be part of a word that was cut up. */
export const PEQUENAS = new Set(
  lista(`
  a e o as os um uma eu tu ele ela nos vos me te se lhe de da do das dos em no na nas por pra pro pre com sem sob ate
  que quem qual cade so ja la ca ai ali eh ta to tao tem vi vai vem ver vez vou viu dei deu dar diz faz foi fui era ser sou
  sao meu seu teu sua tua ou mas nem nao sim mais mal bem bom boa dia ano mes hj hoje oi ola ei opa mae pai avo via cor pe pes
  ar gas giro roda roca pica pau cara par pos mao sol lua mar rio rua ra re fa si mi li ri ro bi tri rum pia pio bar bit rol
  put it is in on at an the of i you he she we my go up or if be did get got let out car hit not now new old off
  el los las un una es en al del lo le les su con sin muy ya hay soy voy va hoy luz
  `),
);

/** The organ, by all its harmless names: a lizard, a beak, a timber, a chick. */
const MEMBRO = "(pau|rola|pica|piroca|piru|pinto|cacete|caceta|jeba|benga|vara|bilau|verga|pija|polla|dick|cock)";
/** Before a thing that somebody speaks of, and never before somebody who is called names. */
const ARTIGO =
  "(?<!\\b(o|a|os|as|do|da|no|na|ao|com|pelo|pela|um|uma|me|sem|cade|emprest\\w*|usa\\w*|trouxe|pega|the|el|la|un|una) )";
/** Whoever is addressed: "seu macaco", but "o seu macaco" is a tool. */
const CHAMA = `${ARTIGO}\\b(seu|sua|seus|suas|bando de|cambada de|raca de|cala a boca|(voce|vc|tu|ele|ela) (e|eh|es|parecem?)( um| uma| um baita)?|(eres|sos) (un|una))`;
const BICHO =
  "(macac[oa]s?|mongol|mongois|criou?l[oa]s?|(?<!\\bel[ea] eh? )(autista|aleijad[oa]|gays?)|dement(e|es)|vead(o|os|inho)|piranha|cadela|cachorra|vaca|egua|galinha|jument[oa]|vagabund[oa]s?|zorra|perra|mono|marica|retardad[oa]s?)";
const SUJO =
  "(imund[oa]s?|fedid[oa]s?|fedorent[oa]s?|nojent[oa]s?|safad[oa]s?|mental|mentais|desgracad[oa]s?|do caralho|de merda)";

/** Insults made of harmless words. They meet the sentence in small letters, one blank between its words. */
export const FRASES: readonly RegExp[] = [
  new RegExp(`${CHAMA} ${BICHO}\\b(?! (hidraulic|jacare|de (carro|roda|rally)|rally))`),
  new RegExp(
    `\\b(macac[oa]s?|criou?l[oa]s?|pret[oa]s?|negr[oa]s?|gays?|mongol|vaca|cadela|piranha|judeu|nordestin[oa]) ${SUJO}\\b`,
  ),
  /\bnegr[oa]s? (suj[oa]s?|macac[oa]s?)\b|\bpret[oa]s? macac[oa]s?\b/,
  new RegExp(`\\b(jaula|senzala|chora|perdeu|cala|corre|aprende)( \\w+){0,2} ${ARTIGO}(macac[oa]s?|vead(o|inho))\\b`),
  new RegExp(`\\b(chup[ae]r?|chupando|mam[ae]r?|mamando|lamb[ae]r?|suck|chupame)( \\w{1,5}){0,2} ${MEMBRO}\\b`),
  new RegExp(`\\bsent[ae]r?( aqui)? n[oa]( meu| minha)? ${MEMBRO}\\b`),
  /\b(minha|tua) (rola|pica|piroca|jeba|vara dura)\b|\bmeu (pau|piru|pinto|cacete) (duro|na|no|em|pra|ta)\b/,
  /\b(rola|pica|jeba) (dura|grossa|mole|murcha|enorme)\b|\bpau (duro|mole|grosso)\b|\b(rola|pica|pau) n[ao] (sua|tua|seu|teu) /,
  /\b(tomar?|enfi\w+|mete|meter|soca|socar|da|dar|dedo|pau)( \w{1,6}){0,3} (no|o|teu|seu) (rabo|c ?u|toba|fiofo|olho do cu)\b(?! de peixe)/,
  /\bfilh[oa]s? d[ae]( uma)? (p|pu|rapariga|quenga|egua|vagabunda)\b|\bhij[oa]s? de (perra|tu madre|la gran)\b/,
  /\b(tira|manda|mostra|quero|foto)( \w{1,6}){0,3} (pelad[oa]|sem roupa|do corpo|dos peitos|os peitos|da bunda|de calcinha)\b/,
  /\bsem calcinha\b|\bcom tesao\b|\b(comi|comendo|comer) (a )?(tua|sua) (mae|irma)\b/,
  /\b(volta|voltem) (pra|para a|pro) (senzala|zoologico)\b/,
  /\b(tu|mi|la|su|una|pura|vales?|valen|a la) verga\b/,
  /\b(la )?concha (de )?(tu|su) (madre|hermana)\b|\bchupa(me|la|mel[oa])\b/,
  /\b(you|ur|u|a|fucking|such a|stupid|dumb) retard(s|ed)?\b(?! (the|timing|spark|ignition|it))/,
  /\b(my|your|ur|a|big|small|tiny|suck|eat|be a|being a) (dick|cock)s?\b/,
  /\b(kill|hang) (yourself|urself|ur self)\b|\bse mata (lixo|otari[oa]|logo|desgracad[oa])\b|^(vai )?se mat[ae]r?$/,
];

/** Words that are an insult unless one of these stands within three words of them. */
export const DUVIDOSAS: readonly (readonly [palavra: RegExp, vizinhas: RegExp])[] = [
  [
    /^retard(?:ad[oa]s?|ed)$/,
    /^(ponto|pontos|ignicao|avanco|comando|graus?|motor|valvulas?|centelha|faisca|mapa|distribuidor|acerto|largada|abertura|fechamento|admissao|escape|tempo|sincronismo|polia|correia|disparo|arvore|timing|ignition|spark|cam|boost|top|up|breathes|\d+)$/,
  ],
  [/^retard$/, /^(the|timing|spark|ignition|it|degrees?|by|advance|cam|boost|top|richen|lean|\d+)$/],
  // Ponta Porã, Cunha Porã and Caraí are towns.
  [/^pora$/, /^(ponta|cunha)$/],
  [/^carai$/, /^(de|em|mg)$/],
  [/^mongol$/, /^(rally|imperio|guerreiro|derby|povo|deserto|khan|churrasco|cavalo|racing|jipe|4x4)$/],
  // Whatever is cheap and breaks is called so.
  [
    /^vagabund[oa]s?$/,
    /^(pecas?|gasolina|etanol|combustivel|oleo|pneus?|velas?|cabos?|motor|carro|junta|bomba|correia|embreagem|turbina|turbo|marca|material|coisa|produto|kit|roda|rodas|net|internet|celular|pc|filtro|bronzina|pastilhas?|plastico|ferro|lata)$/,
  ],
];
