import { type ESTree, parseSync } from "vite";

/** A text of the sources as the dictionaries know it: what the game fills in stands as {0}, {1}… */
export interface TextoDaFonte {
  chave: string;
  arquivo: string;
  linha: number;
  /** The scene, table or function in which it stands. */
  bloco: string;
  /** Who says it, or the field, call or variable. */
  onde: string;
  /** What the code fills in, as it stands there. */
  buracos: readonly string[];
}

type No = ESTree.Node & { start: number; end: number };
interface Lugar {
  no: No;
  campo: string;
  pai: Lugar | null;
}

const LETRA = /[A-Za-z\u00c0-\u00ff]/g;
const letras = (s: string): number => s.match(LETRA)?.length ?? 0;

/** Calls whose texts nobody reads. */
const CALADAS =
  /^(\$|\$\$|querySelector(All)?|closest|matches|(add|remove)EventListener|getElementById|createElement(NS)?|warn|error|log|info|debug|protege|semParar|aoRefazerArtes|fetch|startsWith|endsWith|includes|indexOf|split|replaceAll?|match|test|getContext|dispatchEvent|postMessage|hasOwn|getItem|setItem|removeItem|setProperty|getPropertyValue|removeAttribute|hasAttribute|getAttribute|matchMedia|somUi|emBits|Error|TypeError|RangeError|RegExp|URL|Event|CustomEvent|import|load|erroQuadro|arteCache|faceGuardada|normalize|sprCen|sprHD|palavras|extensivel|estende|tabelaDeArte|require|define)$/;
/** The same, unless the text is a sentence: other functions go by these names too. */
const QUASE_CALADAS = /^(add|remove|toggle|contains|has|get|set|delete|open|anota|tem|tenta|check)$/;
/** Fields and variables that hold no words. */
const CALADOS =
  /^(class|className|id|style|html|href|src|for|name|font|fillStyle|strokeStyle|textAlign|cursor|TABELA_NOMES|NOMES_GC|arq|arquivo|cssText|globalCompositeOperation|filter|transform|background\w*|willChange|data-.*|aria-(?!label).*|inputmode|autocomplete|pattern|rel|target|method|mode|credentials|cache|priority)$/;

const QUASE_CALADOS =
  /^(type|cat|cls|classe|cor(es|[A-Z_]\w*)?|fundo|role|key|code|slot|car|q|cena|cenario|periodo|palco|inicio|fim|prox|ids?|ev|enc|camp|flags?|chave|local|lado|modo|tag|fam|familia)$/;
const FRASE = /^[^a-z].* .*[A-Za-z]{2}|^[A-Z\u00c0-\u00dd][a-z\u00df-\u00ff]{2,}$/;
/** "5 pontos": the word alone might be a name of the code. */
const CONTA = /^\{0\} [a-z]/;

/** A small word beside what is filled in: "rodas {0}". */
const ENCHE_PALAVRA = /(^|[ (])[a-zà-ÿ]{2,} \{0\}|\{\d\} [a-zà-ÿ]{2,}([ .,;]|$)/;

const REGRA_CSS = /^[a-z-]+: ?[\w, ]+;/;
const COR_OU_ESTILO =
  /^#[0-9a-f]{3,8}$|^(rgba?|hsla?|var|url|translate\w*|scale|rotate|cubic-bezier|\w+-gradient)\(|\d(px|vw|vh|ms|em|rem|%)\b.*;|^[\d.]+(px|vw|vh|em|rem|deg)\b|^M[\d.-]+[ ,]|^<\w|^\w+="|^\.[a-z]|^btn\b|^chip\b|^site-[a-z]|^\[(data-|translate)|^(button|script)[:,]|^\((any-)?(pointer|hover)|^#\w+ ?[*,]|^\d{3} [{\d]|monospace|sans-serif/i;
/** An id, a path, a selector, a name of the code. */
const CODIGO =
  /^[a-z0-9_$|~.:#/@*+=?&%[\]()<>,;-]*$|^[a-z]+([A-Z0-9][a-z0-9]*)+$|^[A-Z0-9]+_[A-Z0-9_]+$|^[\w-]+\.(png|webp|js|json|css|ttf|ogg|mp3|m4a)$/;

const soPalavras = (chave: string): string => chave.replace(/\{[^{}|]*\}/g, "");

const texto = (no: No | null | undefined): string | null =>
  no?.type === "Literal" && typeof no.value === "string" ? no.value : null;

const nome = (no: No): string => {
  if (no.type === "Identifier" || no.type === "PrivateIdentifier") return no.name;
  if (no.type === "MemberExpression") return nome(no.property as No);
  if (no.type === "Literal") return String(no.value);
  if (no.type === "TSNonNullExpression" || no.type === "ChainExpression") return nome(no.expression as No);
  return "";
};

/** The pieces of a text that the source puts together: words, and the code of what is filled in. */
function pedacos(no: No): (string | No)[] | null {
  const t = texto(no);
  if (t !== null) return [t];
  if (no.type === "TemplateLiteral")
    return no.quasis.flatMap((q, i) => {
      const buraco = no.expressions[i] as No | undefined;
      return [q.value.cooked ?? "", ...(buraco ? (pedacos(buraco) ?? [buraco]) : [])];
    });
  if (no.type === "BinaryExpression" && no.operator === "+") {
    const [a, b] = [pedacos(no.left as No), pedacos(no.right as No)];
    return a || b ? [...(a ?? [no.left as No]), ...(b ?? [no.right as No])] : null;
  }
  return null;
}

function chaveDe(partes: readonly (string | No)[]): string {
  let n = 0;
  return partes
    .map((p) => (typeof p === "string" ? p : `{${n++}}`))
    .join("")
    .trim();
}

/** Who says a text, or the field, call or variable in which it stands, and what lies around that. */
function lugarDe(lugar: Lugar): { onde: string; bloco: string } {
  const nomes: string[] = [];
  for (let l: Lugar | null = lugar; l && nomes.length < 3; l = l.pai) {
    const { no } = l;
    const fala =
      no.type === "ObjectExpression" &&
      no.properties.find((p) => p.type === "Property" && nome(p.key as No) === "q" && texto(p.value as No));
    if (fala) nomes[0] = `${texto((fala as { value: No }).value)}:`;
    else if (no.type === "Property") nomes.push(nome(no.key as No));
    else if (no.type === "CallExpression" && l !== lugar && !nomes.length) nomes.push(`${nome(no.callee as No)}()`);
    else if (no.type === "VariableDeclarator" || no.type === "FunctionDeclaration") nomes.push(nome(no.id as No));
  }
  const [onde = "", ...fora] = nomes;
  return { onde, bloco: fora.reverse().join(" › ") };
}

/** Whether words stand around what is filled in. */
const enche = (no: No): boolean => letras(soPalavras(chaveDe(pedacos(no) ?? []))) > 2;

/**
 * Whether a reader can meet what stands at this place: only a sentence ("frase"), whatever isn't code ("talvez"), or even
 * a single small word ("palavra").
 */
function lido(lugar: Lugar, emTextos: ReadonlySet<string>): "nunca" | "frase" | "talvez" | "palavra" {
  let filho = lugar;
  let talvez: "talvez" | "palavra" = "talvez";
  let temCampo = false;
  for (let l = lugar.pai; l; filho = l, l = l.pai) {
    const { no } = l;
    switch (no.type) {
      case "ImportDeclaration":
      case "ExportNamedDeclaration":
      case "ExportAllDeclaration":
        if (filho.campo === "source") return "nunca";
        break;
      case "ThrowStatement":
      case "TSLiteralType":
      case "SwitchCase":
        if (no.type !== "SwitchCase" || filho.campo === "test") return "nunca";
        break;
      case "BinaryExpression":
        if (no.operator !== "+") return "nunca";
        if (enche(no as No)) talvez = "palavra";
        break;
      case "TemplateLiteral":
        if (enche(no as No)) talvez = "palavra";
        break;
      case "MemberExpression":
        if (filho.campo === "property") return "nunca";
        break;
      case "ConditionalExpression":
        if (filho.campo === "test") return "nunca";
        break;
      case "IfStatement":
        if (filho.campo === "test") return "nunca";
        break;
      case "Property": {
        if (filho.campo === "key") return "nunca";
        const campo = nome(no.key as No);
        if (CALADOS.test(campo)) return "nunca";
        // A field of its own says more than the one that holds all fields.
        if (QUASE_CALADOS.test(campo) && !temCampo) return "frase";
        temCampo = true;
        if (/^(t|txt|texto|titulo|nome|desc|dica|rotulo|label|title|placeholder|alt|aria-label|sub|op)$/.test(campo))
          return "palavra";
        break;
      }
      case "AssignmentExpression":
        if (CALADOS.test(nome(no.left as No))) return "nunca";
        if (QUASE_CALADOS.test(nome(no.left as No))) return "frase";
        if (/^(textContent|title|placeholder|alt|ariaLabel|innerText)$/.test(nome(no.left as No))) return "palavra";
        break;
      case "VariableDeclarator":
        if (CALADOS.test(nome(no.id as No))) return "nunca";
        if (QUASE_CALADOS.test(nome(no.id as No))) return "frase";
        return emTextos.has(nome(no.id as No)) ? "palavra" : talvez;
      case "NewExpression":
      case "CallExpression": {
        const qual = nome(no.callee as No);
        if (filho.campo === "callee") {
          if (qual === "split") return "nunca";
          break;
        }
        if (CALADAS.test(qual)) return "nunca";
        if (QUASE_CALADAS.test(qual)) return "frase";
        const vez = (no.arguments as No[]).indexOf(filho.no);
        if (qual === "el") return vez === 0 ? "nunca" : vez === 1 ? talvez : "palavra";
        if (/^(fill|append|toast|stepper|tr|frase|(fill|stroke|measure)Text)$/.test(qual)) return "palavra";
        if (qual === "setAttribute")
          return vez === 1 && /title|label|alt|placeholder/.test(texto(no.arguments[0] as No) ?? "")
            ? "palavra"
            : "nunca";
        return talvez;
      }
      case "FunctionDeclaration":
        return emTextos.has(nome(no.id as No)) ? "palavra" : talvez;
    }
  }
  return talvez;
}

function serve(chave: string, lugar: Lugar, emTextos: ReadonlySet<string>): boolean {
  const fixo = soPalavras(chave);
  if (!letras(fixo) || /^[a-z]$/.test(chave) || (fixo !== chave && letras(fixo) < 3 && lugar.no.type !== "Literal"))
    return false;
  if (COR_OU_ESTILO.test(chave) || REGRA_CSS.test(chave)) return false;
  const quem = lido(lugar, emTextos);
  if (quem === "nunca" || (quem === "frase" && !FRASE.test(chave))) return false;
  return quem === "palavra" || CONTA.test(chave)
    ? !/^[a-z0-9]*_[a-z0-9_]*$|^\.\S|^#/.test(chave)
    : !CODIGO.test(fixo.trim()) || ENCHE_PALAVRA.test(chave);
}

/** The variables and functions whose values a text takes in. */
function nomesEm(no: No): string[] {
  if (no.type === "Identifier") return [no.name];
  if (no.type === "CallExpression") return [nome(no.callee as No)];
  if (no.type === "ConditionalExpression") return [...nomesEm(no.consequent as No), ...nomesEm(no.alternate as No)];
  return [];
}

function procura(arquivo: string, codigo: string, raiz: No, emTextos: Set<string>): TextoDaFonte[] {
  const achados: TextoDaFonte[] = [];
  const anda = (lugar: Lugar, dentro: boolean): void => {
    const { no } = lugar;
    if (no.type === "CallExpression" && /^(frase|enumera|tr|maiuscula)$/.test(nome(no.callee as No)))
      for (const a of no.arguments as No[]) for (const n of nomesEm(a)) emTextos.add(n);
    const partes = dentro ? null : pedacos(no);
    const chave = partes && chaveDe(partes);
    if (chave && serve(chave, lugar, emTextos)) {
      const buracos = partes.filter((p) => typeof p !== "string");
      for (const b of buracos) for (const n of nomesEm(b)) emTextos.add(n);
      achados.push({
        chave,
        arquivo,
        linha: codigo.slice(0, no.start).split("\n").length,
        ...lugarDe(lugar),
        buracos: buracos.map((b) => codigo.slice(b.start, b.end).replace(/\s+/g, " ")),
      });
    }
    // The pieces of a text that was put together are no texts of their own; what is filled in may hold some.
    const junta = (partes !== null || dentro) && (no.type === "TemplateLiteral" || no.type === "BinaryExpression");
    for (const [campo, valor] of Object.entries(no)) {
      if (campo === "quasis") continue;
      for (const filho of Array.isArray(valor) ? valor : [valor])
        if (filho && typeof filho === "object" && typeof filho.type === "string")
          anda({ no: filho as No, campo, pai: lugar }, junta && pedacos(filho as No) !== null);
    }
  };
  anda({ no: raiz, campo: "", pai: null }, false);
  return achados;
}

/** Every text of a source file that may reach the screen, in the order in which it stands there. */
export function textosDoCodigo(arquivo: string, codigo: string): TextoDaFonte[] {
  const { program, errors } = parseSync(arquivo, codigo, { lang: "ts" });
  if (errors.length) throw new Error(`${arquivo}: ${errors[0].message}`);
  // Small words count only where a text takes them in: the first walk finds out what texts take in.
  const emTextos = new Set<string>();
  const raiz = program as unknown as No;
  procura(arquivo, codigo, raiz, emTextos);
  return procura(arquivo, codigo, raiz, emTextos);
}
