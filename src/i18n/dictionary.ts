import { deUmaVez } from "../core";
import { casaFala, casaMolde, casaMoldeDoFim, type Parte } from "./matching";

export type Codigo = "pt" | "es" | "en";

/** Portuguese text → translation, sorted by character code. */
export type Tabela = Readonly<Record<string, string>>;

/** A key with {0}, {1}…: what stands around the placeholders, and the translation cut at its own. */
interface Molde {
  fixos: readonly string[];
  /** Words and the numbers of placeholders in turn; ~n is one whose text stays as it is. */
  valor: readonly (string | number)[];
  /** The longest fixed piece: a text without it is out at once. */
  fixo: string;
  /** Length of all fixed text. */
  tam: number;
  /** Placeholders that a word runs into. */
  colados: readonly number[];
  /** Its placeholders may hold " · " and " — ". */
  comPonto: boolean;
}

/** A key with {ele|ela} or {apelido}. */
interface Fala {
  partes: readonly Parte[];
  /** Names of the pieces that are filled in. */
  nomes: readonly (string | undefined)[];
  valor: string;
  ini: string;
  fixo: string;
  tam: number;
}

const SIGLA = /^[A-Z][A-Z0-9]/;
const LETRA = /[A-Za-z\u00c0-\u00ff]/;
/** "1º" and "01/12/2026" have words too: in English they are "1st" and "Dec 1, 2026". */
export const TEM_PALAVRA = /[A-Za-zºª\u00c0-\u00ff]|\/\d{4}/;
const LETRAS = new RegExp(LETRA, "g");
const NUMERADO = /\{(\d+)\}/;
/** In a translation {0!} is filled with a name that somebody chose. */
const NO_VALOR = /\{(\d+!?)\}/;
const GRUPO = /\{([^{}|]*)\|([^{}|]*)\}|\{(\w+(?::\w+)?)\}/;
const CADA_GRUPO = new RegExp(GRUPO, "g");

/** Where a text may be cut, the strongest first. */
const EMENDAS = ["\n", " · ", " — ", " – ", " | ", " / ", ": ", "; ", " + "] as const;
const PONTO = / [·—] /;
const LISTA = / [·—] |; .*; /;
const SEP = ["· ", "— ", "– ", ": ", "/ ", "+ "] as const;
const FUNDO = 2;
const JUNTO = "\u00a0";
/** Behind "ponto" stands at most the ending of more than one: "troca{1}" isn't in "trocar". */
const COLADO = /^(?:e?s)?(?![A-Za-z\u00c0-\u00ff])/;
/** Where one sentence ends and the next begins, with a capital: "4 cil. em linha" is in one. */
const ENTRE_FRASES = /[.!?…]["”)]*\s+[^\sa-zà-ÿ]/;
/** A sentence with the blank behind it. */
const FRASE = /.+?(?:[.!?…]["”)]*(?:\s+(?=[^\sa-zà-ÿ])|$)|$)/gs;
const MAIS_FRASES = 12;
/** A template with so many letters of its own is no label: it may take in a list with " · ". */
const MOLDE_LONGO = 40;
/** A line with so many letters in one piece is surer than any template. */
const FRASE_INTEIRA = 11;
const MAIS_PARTES = 4;
const LONGO = 80;
/** Entries that are learnt between two pauses. */
const DE_UMA_VEZ = 250;
/** A number after # is a driver's: "Motor #77" is a name. */
const NUMEROS =
  /^((?:[\d.,+−≈%°ªº×/-]+ +)*)(\D.*?)((?: +(?:R\$ )?[\d.,+−≈%°ªº/▸◂▶◀-]+)*(?: +(?:R\$ )?[\d.,+−≈%°ªº/▸◂▶◀-]*\d (?:s|m|cv|kg|km\/h))?)$/;
/** A sign that the game puts in front of a text of its own. */
const SINAL = /^([^\p{L}\p{N}\s“"'(¿¡.,:;+−≈%°/-]{1,2} )([^\s·].*)$/su;
const ASPAS = /^“([^“”]+)”$/;

const ORDINAIS = new Intl.PluralRules("en", { type: "ordinal" });
const FINAIS: Partial<Record<Intl.LDMLPluralRule, string>> = { one: "st", two: "nd", few: "rd" };

/** "02/01, 17:00" or "01/12/2026": whoever puts the month first would read another day. */
const DATA = /\b([0-3]\d)\/(0[1-9]|1[0-2])(?:\/(\d{4})\b|(?=, \d\d:\d\d))/g;

const emIngles = (texto: string): string =>
  texto
    .replace(/(\d+)[ºª]/g, (_, n: string) => n + (FINAIS[ORDINAIS.select(Number(n))] ?? "th"))
    .replace(DATA, (_, dia: string, mes: string, ano?: string) => {
      const data = `${new Date(2000, Number(mes) - 1).toLocaleString("en", { month: "short" })} ${Number(dia)}`;
      return ano ? `${data}, ${ano}` : data;
    });

/** Who is spoken of by a title has an article before it; who is addressed hasn't. */
const TITULO =
  /(^|[.!?¡¿] ?|[ (¡¿](?:a|de|con|contra|para|por|en|sobre|y|que|como|ni|o|entre|es) )(?=(Señora?|Doctora?|Profesora?) [A-ZÁ-Ú])/g;
/** A sentence goes on behind the name: "Doctor Valdir ganó". */
const SEGUE = /^\S+ [^\s,]+ [a-zá-ú]/;

/** Pickups, wagons and the cars whose names are hers: "la Tropeira". */
const CARRO_DELA =
  /(^|[\s(“¡¿])(?:([Dd]e|[Aa])l|([Ee])l|([Uu])n) (?=(?:Boiadeira|Jaguatirica|Tropeira|[A-Z]\S+ (?:Perua|Picape|Rural))(?![a-zà-ÿ]))/g;

/** Names and places that were filled in bring no article of their own, another's, or one too many: "a el Autódromo". */
function comArtigos(texto: string): string {
  if (!/Señor|Doctor|Profesor|[Aae] el |[ln] [A-Z]/.test(texto)) return texto;
  return texto
    .replace(CARRO_DELA, (_, antes: string, de?: string, el?: string, um?: string) => {
      const artigo = um ? "una" : "la";
      if (de) return `${antes}${de} ${artigo} `;
      const grande = el === "E" || um === "U";
      return `${antes}${grande ? artigo[0].toUpperCase() + artigo.slice(1) : artigo} `;
    })
    .replace(TITULO, (antes, _, titulo: string, onde: number) => {
      const artigo = titulo.endsWith("a") ? "la" : "el";
      if (/[a-z] $/.test(antes)) return `${antes}${artigo} `;
      const frase = SEGUE.test(texto.slice(onde + antes.length));
      return frase ? `${antes}${artigo[0].toUpperCase()}${artigo.slice(1)} ` : antes;
    })
    .replace(/(^|[\s(“¡¿])([Aa]|[Dd]e) el (?=\S)/g, "$1$2l ");
}

/** What stays in Portuguese around a number: places, dates, and the verb of a glued plural. */
const POS: Partial<Record<Codigo, (texto: string) => string>> = {
  en: emIngles,
  es: (texto) => comArtigos(texto.replace(/\b([Ff])altam\b/g, "$1altan")),
};

const maisLonga = (partes: readonly string[]): string => partes.reduce((a, b) => (b.length > a.length ? b : a), "");

/** The text with its own white space around the translated middle. */
function entreEspacos(texto: string, traduz: (meio: string) => string | null): string | null {
  const meio = texto.trim();
  if (!meio || !LETRA.test(meio)) return null;
  const t = traduz(meio);
  if (t === null || meio.length === texto.length) return t;
  const de = texto.indexOf(meio);
  return texto.slice(0, de) + t + texto.slice(de + meio.length);
}

/** Inside a longer text a small first letter also finds the key with a capital. "ECU" and names keep theirs. */
function comMaiuscula(texto: string, traduz: (texto: string) => string | null): string | null {
  const maiuscula = texto[0].toUpperCase();
  const valor = maiuscula === texto[0] ? null : traduz(maiuscula + texto.slice(1));
  if (valor === null || SIGLA.test(valor) || texto.includes(valor.split(" ", 1)[0])) return valor;
  return valor[0].toLowerCase() + valor.slice(1);
}

/** With half a quotation, or half a remark: "6 cil.) (R$ 90". */
const partida = (texto: string): boolean =>
  ["“”", "()"].some(
    ([abre, fecha]) =>
      texto.split(abre).length !== texto.split(fecha).length || texto.indexOf(fecha) < texto.indexOf(abre),
  );

/** What a template's placeholders hold: "Bloco (6 cil.) (R$ 90)" is "{0} ({1})" from its end alone. */
function acha(fixos: readonly string[], texto: string): string[] | null {
  const achados = casaMolde(fixos, texto);
  const inteiros = achados?.some(partida) ? casaMoldeDoFim(fixos, texto) : achados;
  return inteiros?.some(partida) ? null : inteiros;
}

/** One language's table, ready to be asked for any text. */
export class Dicionario {
  readonly exato = new Map<string, string>();
  private readonly porInicio = new Map<string, Molde[]>();
  private readonly soltos: Molde[] = [];
  private readonly falas: Fala[] = [];
  private readonly pos: ((texto: string) => string) | undefined;

  constructor(codigo: Codigo, tabela: Tabela = {}) {
    this.pos = POS[codigo];
    deUmaVez(this.compila(tabela));
  }

  static *emPartes(codigo: Codigo, tabela: Tabela): Generator<void, Dicionario> {
    const dicionario = new Dicionario(codigo);
    yield* dicionario.compila(tabela);
    return dicionario;
  }

  private *compila(tabela: Tabela): Generator<void, void> {
    let n = 0;
    for (const [comoEsta, valor] of Object.entries(tabela)) {
      if (++n % DE_UMA_VEZ === 0) yield;
      if (typeof valor !== "string") continue;
      const chave = comoEsta.replaceAll(JUNTO, " ");
      this.compilaUm(chave, valor);
      const sep = SEP.find((s) => chave.startsWith(s));
      if (!sep || !valor.startsWith(sep)) continue;
      const semSinal = chave.slice(sep.length);
      if (!Object.hasOwn(tabela, semSinal)) this.compilaUm(semSinal, valor.slice(sep.length));
    }
    this.ordena();
  }

  /** Those with most words of their own come first. */
  private ordena(): void {
    const maiorAntes = (a: { tam: number }, b: { tam: number }): number => b.tam - a.tam;
    for (const lista of [...this.porInicio.values(), this.soltos, this.falas]) lista.sort(maiorAntes);
  }

  private compilaUm(chave: string, valor: string): void {
    this.exato.set(chave, valor);
    if (NUMERADO.test(chave)) this.poeMolde(chave, valor);
    else if (GRUPO.test(chave)) this.poeFala(chave, valor);
  }

  private poeMolde(chave: string, valor: string): void {
    const fixos = chave.split(/\{\d+\}/);
    const fixo = fixos.join("");
    // One that reads the same does less than a cut at its signs.
    if ((fixo.match(LETRAS) ?? []).length < 3 || (chave === valor && PONTO.test(chave))) return;
    const molde: Molde = {
      fixos,
      valor: valor.split(NO_VALOR).map((parte, i) => {
        if (i % 2 === 0) return parte;
        return parte.endsWith("!") ? ~Number(parte.slice(0, -1)) : Number(parte);
      }),
      fixo: maisLonga(fixos),
      tam: fixo.length,
      colados: fixos.slice(0, -1).flatMap((antes, i) => (LETRA.test(antes.slice(-1)) ? [i] : [])),
      comPonto: PONTO.test(chave),
    };
    if (fixos[0].length < 3) {
      this.soltos.push(molde);
      return;
    }
    const inicio = chave.slice(0, 3);
    const lista = this.porInicio.get(inicio);
    if (lista) lista.push(molde);
    else this.porInicio.set(inicio, [molde]);
  }

  private poeFala(chave: string, valor: string): void {
    const partes: Parte[] = [];
    const nomes: (string | undefined)[] = [];
    let de = 0;
    for (const grupo of chave.matchAll(CADA_GRUPO)) {
      partes.push(chave.slice(de, grupo.index), grupo[3] === undefined ? [grupo[1], grupo[2]] : null);
      nomes.push(undefined, grupo[3]);
      de = grupo.index + grupo[0].length;
    }
    partes.push(chave.slice(de));
    const fixo = maisLonga(partes.filter((p) => typeof p === "string"));
    this.falas.push({ partes, nomes, valor, fixo, ini: chave.slice(0, chave.indexOf("{")), tam: chave.length });
  }

  /** The translation of a whole text, or null. Blanks that keep two words together count as such, and come back. */
  traduz(texto: string): string | null {
    const traduzido = this.porEntradas(texto);
    const certo = this.arruma(traduzido ?? texto);
    return certo === texto ? traduzido : certo;
  }

  /** A text that was just filled in, with the articles and places of the language. */
  arruma(texto: string): string {
    return this.pos?.(texto) ?? texto;
  }

  private porEntradas(texto: string): string | null {
    if (texto.includes(JUNTO))
      return (
        this.traduz(texto.replaceAll(JUNTO, " "))?.replace(
          /(R\$)? (?=· )|(R\$) /g,
          (_, a = "", b = "") => a + b + JUNTO,
        ) ?? null
      );
    return entreEspacos(
      texto,
      (meio) =>
        this.exato.get(meio) ??
        this.semFim(meio) ??
        this.semSinal(meio) ??
        this.citada(meio) ??
        this.porFala(meio, FRASE_INTEIRA) ??
        this.porMoldeOuExatas(meio) ??
        this.semFim(meio, (t) => this.porMolde(t, 0, true)) ??
        this.porFala(meio) ??
        this.porFrases(meio, true) ??
        this.porMolde(meio, 0) ??
        this.porPartes(meio, 0) ??
        this.porFrases(meio, false) ??
        this.entreNumeros(meio),
    );
  }

  /**
   * By the template with most words of its own among those that fit. With `umaFrase` none takes in where a sentence ends.
   * Where `com` is given, the words of the template itself hold it.
   */
  private porMolde(texto: string, fundo: number, umaFrase = false, com = ""): string | null {
    const comPonto = PONTO.test(texto);
    let melhor: { molde: Molde; achados: readonly string[] } | null = null;
    for (const lista of [this.porInicio.get(texto.slice(0, 3)), this.soltos])
      for (const molde of lista ?? []) {
        if (melhor && molde.tam <= melhor.molde.tam) break;
        if (molde.tam > texto.length || !texto.includes(molde.fixo)) continue;
        if (comPonto && !molde.comPonto && molde.tam < MOLDE_LONGO) continue;
        if (com && !molde.fixos.some((f) => f.includes(com))) continue;
        const achados = acha(molde.fixos, texto);
        if (!achados || molde.colados.some((i) => !COLADO.test(achados[i]))) continue;
        if (umaFrase && achados.some((a, i) => this.passaDaFrase(molde.fixos[i], a))) continue;
        melhor = { molde, achados };
        break;
      }
    if (!melhor) return null;
    const { molde, achados } = melhor;
    const cheio = molde.valor
      .map((parte) => {
        if (typeof parte === "string") return parte;
        return parte < 0 ? achados[~parte] : this.peca(achados[parte] ?? "", fundo + 1);
      })
      .join("");
    return cheio === texto ? null : cheio;
  }

  /** Whether a placeholder behind these words takes in where a sentence ends, and isn't a text of its own. */
  private passaDaFrase(antes: string, achado: string): boolean {
    const desdeOPonto = achado.startsWith(" ") ? antes.slice(-2) + achado : achado;
    return ENTRE_FRASES.test(desdeOPonto) && !this.exato.has(achado.trim());
  }

  /** A text that a template took in. */
  private peca(texto: string, fundo: number): string {
    if (fundo > FUNDO) return texto;
    const traduz = (meio: string): string | null =>
      this.exatoOu(meio) ??
      this.porFala(meio) ??
      (fundo < FUNDO ? this.porFrases(meio, true) : null) ??
      (fundo < FUNDO && LISTA.test(meio) ? this.porPartes(meio, 0) : null) ??
      this.porMoldeOu(meio, fundo) ??
      (fundo < FUNDO ? this.porPartes(meio, 0) : null) ??
      this.entreNumeros(meio);
    return entreEspacos(texto, traduz) ?? texto;
  }

  private exatoOu(texto: string): string | null {
    const exato = (t: string): string | null => this.exato.get(t) ?? comMaiuscula(t, (m) => this.exato.get(m) ?? null);
    return exato(texto) ?? this.semFim(texto, exato);
  }

  /** A text behind which the game wrote a full stop. */
  private semFim(texto: string, exato = (t: string): string | null => this.exato.get(t) ?? null): string | null {
    const t = texto.endsWith(".") ? exato(texto.slice(0, -1)) : null;
    return t && `${t}.`;
  }

  private porMoldeOu(texto: string, fundo: number, umaFrase = false): string | null {
    return this.porMolde(texto, fundo, umaFrase) ?? comMaiuscula(texto, (t) => this.porMolde(t, fundo, umaFrase));
  }

  /** "· One more piece" of a line, or "⚠ A warning". */
  private semSinal(texto: string): string | null {
    const [, sinal, resto] = SINAL.exec(texto) ?? [];
    // "🏆 Conquista: {0}" holds its sign already.
    const comSinal = !!sinal && this.porInicio.get(texto.slice(0, 3))?.some(({ fixos }) => fixos[0].startsWith(sinal));
    const inteiro = comSinal ? this.porMolde(texto, 0) : null;
    if (inteiro) return inteiro;
    const t = resto ? this.traduz(resto) : null;
    return t && sinal + t;
  }

  /** “What somebody says.” */
  private citada(texto: string): string | null {
    const [, fala] = ASPAS.exec(texto) ?? [];
    const dita = fala === undefined ? null : (this.exato.get(fala) ?? this.porFala(fala));
    return dita && `“${dita}”`;
  }

  /** By a line with names or pairs of words. */
  private porFala(texto: string, minimo = 0): string | null {
    for (const fala of this.falas) {
      if (fala.fixo.length < minimo) continue;
      if (!texto.startsWith(fala.ini) || !texto.includes(fala.fixo)) continue;
      const achados = casaFala(fala.partes, texto);
      if (achados) return trocaFala(fala, achados, this.exato);
    }
    return null;
  }

  /** Pieces that all have entries are surer than a template that takes in where they meet. */
  private porMoldeOuExatas(texto: string): string | null {
    const emenda = EMENDAS.find((e) => texto.includes(e)) ?? "";
    const exatas = emenda && this.porExatas(texto, emenda);
    return this.porMolde(texto, 0, true, exatas ? emenda : "") ?? (exatas || null);
  }

  private porExatas(texto: string, emenda: string): string | null {
    const saida: string[] = [];
    for (const parte of texto.split(emenda)) {
      const t = LETRA.test(parte) ? entreEspacos(parte, (meio) => this.exatoOu(meio)) : parte;
      if (t === null) return null;
      saida.push(t);
    }
    return saida.join(emenda);
  }

  /** Piece by piece, cut at the first separator that the text holds. */
  private porPartes(texto: string, i0: number): string | null {
    if (texto.startsWith("· ")) {
      const resto = this.parte(texto.slice(2), i0);
      return resto && `· ${resto}`;
    }
    const i = EMENDAS.findIndex((emenda, n) => n >= i0 && texto.includes(emenda));
    if (i < 0) return this.comParenteses(texto);
    const partes = texto.split(EMENDAS[i]);
    const saida: string[] = [];
    let mudou = false;
    while (partes.length) {
      // Several of them may be one text of the game: "Dar uma volta: modo livre, sem corrida".
      let juntas = Math.min(partes.length, MAIS_PARTES);
      let t: string | null = null;
      for (; juntas > 1 && t === null; juntas--) t = this.exatoOu(partes.slice(0, juntas).join(EMENDAS[i]).trim());
      if (t === null) t = this.parte(partes[0], i + 1);
      else juntas++;
      if (t !== null) mudou = true;
      saida.push(t ?? partes[0]);
      partes.splice(0, juntas);
    }
    return mudou ? saida.join(EMENDAS[i]) : null;
  }

  private parte(texto: string, i0: number): string | null {
    return entreEspacos(
      texto,
      (meio) =>
        this.exatoOu(meio) ??
        this.citada(meio) ??
        this.porMolde(meio, 1) ??
        this.porFala(meio) ??
        this.porPartes(meio, i0) ??
        this.porFrases(meio, true) ??
        this.entreNumeros(meio),
    );
  }

  /** A name with a number before or behind it: "Marcha 3ª", "Motor 10/40". */
  private entreNumeros(texto: string): string | null {
    const [, antes, meio, depois] = (texto.length < LONGO && NUMEROS.exec(texto)) || [];
    if (!meio || meio.length === texto.length) return null;
    const comAntes = antes ? this.exatoOu(antes + meio) : null;
    if (comAntes) return comAntes + depois;
    // A name may end in a number of its own: "Fernão 1.8 2002".
    const numeros = depois.split(/(?= )/);
    for (let n = depois ? numeros.length - 1 : 0; n >= 0; n--) {
      const t = this.exatoOu(meio + numeros.slice(0, n).join(""));
      if (t) return antes + t + numeros.slice(n).join("");
    }
    return null;
  }

  /** "Name (remark)": each by itself. */
  private comParenteses(texto: string): string | null {
    const [, antes, dentro] = /^([^()]+(?: \([^()]+\))?) \(([^()]+)\)$/.exec(texto) ?? [];
    if (antes === undefined) return null;
    const a = this.parte(antes, EMENDAS.length);
    const d = this.exato.get(`(${dentro})`) ?? this.parte(dentro, EMENDAS.length)?.replace(/.*/s, "($&)") ?? null;
    return a === null && d === null ? null : `${a ?? antes} ${d ?? `(${dentro})`}`;
  }

  /** Sentences that the game put behind each other, as many at a time as have a translation of their own. */
  private porFrases(texto: string, todas: boolean): string | null {
    const frases = texto.match(FRASE) ?? [];
    if (frases.length < 2 || frases.length > MAIS_FRASES) return null;
    let mudou = false;
    let saida = "";
    for (let de = 0, ate = frases.length; de < frases.length; ate = frases.length) {
      const junta = (): string => frases.slice(de, ate).join("");
      const traduz = (): string | null =>
        entreEspacos(
          junta(),
          (meio) =>
            this.exatoOu(meio) ??
            this.citada(meio) ??
            this.porFala(meio, FRASE_INTEIRA) ??
            this.porMoldeOu(meio, 1, true) ??
            this.porFala(meio),
        );
      let t = de || ate < frases.length ? traduz() : null;
      while (t === null && ate > de + 1) {
        ate--;
        t = traduz();
      }
      if (t !== null) mudou = true;
      else if (todas && LETRA.test(junta())) return null;
      saida += t ?? junta();
      de = ate;
    }
    return mudou ? saida : null;
  }
}

/** The translated line with the names of the text, and of each pair of words the one that answers the text's. */
function trocaFala(
  { partes, nomes, valor }: Fala,
  achados: readonly string[],
  exato: ReadonlyMap<string, string>,
): string {
  const pares = partes.flatMap((parte, i) => (parte && typeof parte !== "string" ? [{ parte, i }] : []));
  let vez = 0;
  return valor.replace(CADA_GRUPO, (marca, ele: string, ela: string, nome: string | undefined) => {
    if (nome !== undefined) {
      const achado = achados[nomes.indexOf(nome)] ?? marca;
      // {nome:fernao3} is a car, and "3ª geração" has a translation; {apelido} is whatever the player wrote.
      return nome.includes(":") ? (exato.get(achado) ?? achado) : achado;
    }
    const par = pares[vez++];
    return par && par.parte[0] !== par.parte[1] && achados[par.i] === par.parte[1] ? ela : ele;
  });
}
