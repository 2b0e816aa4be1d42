import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { type ESTree, parseAst } from "vite";

// The oldest browsers that the game promises are Chrome 70 and Safari 15.0. Names whatever a built script holds that one of
// them can't read or do.

type No = ESTree.Node & Record<string, unknown>;

/** Operations that came later than one of the two: of any value, of one object, and by themselves. */
export const NOVAS = new Set([
  ...[
    "at",
    "findLast",
    "findLastIndex",
    "toSorted",
    "toReversed",
    "toSpliced",
    "replaceAll",
    "matchAll",
    "with",
    "isWellFormed",
  ],
  ...[
    "replaceChildren",
    "roundRect",
    "createConicGradient",
    "getAnimations",
    "checkVisibility",
    "showModal",
    "letterSpacing",
  ],
  ...["Object.hasOwn", "Object.fromEntries", "Object.groupBy", "Map.groupBy", "Array.fromAsync", "Promise.allSettled"],
  ...["Promise.any", "Promise.withResolvers", "Promise.try", "AbortSignal.timeout", "AbortSignal.any", "URL.canParse"],
  ...["crypto.randomUUID", "Intl.ListFormat", "Intl.Segmenter", "Intl.DisplayNames", "navigator.locks"],
  ...["structuredClone", "queueMicrotask", "globalThis", "WeakRef", "FinalizationRegistry", "AggregateError"],
  ...["requestIdleCallback", "OffscreenCanvas", "BroadcastChannel", "CompressionStream", "DecompressionStream"],
]);

/** What the game completes by itself, before anything else runs. */
const completadas = ["missing-operations", "round-rect"].flatMap((arquivo) => {
  const fonte = readFileSync(join(import.meta.dirname, `../src/platform/early/${arquivo}.ts`), "utf8");
  return [...fonte.matchAll(/, "(\w+)", /g)].map(([, nome]) => nome);
});

/** Used where they are there: who lacks them goes without. */
const PERGUNTADAS = ["checkVisibility", "WeakRef"];

/** Takes such operations from the thread where it runs, as a text: a page, or the one of the sound. */
export function esquece(nomes: readonly string[]): void {
  const aqui = globalThis as unknown as Record<string, { prototype?: unknown } | undefined>;
  const donos = Object.getOwnPropertyNames(aqui).flatMap((nome) => {
    const tipo = /^[A-Z]/.test(nome) ? aqui[nome] : undefined;
    return tipo?.prototype ? [tipo.prototype] : [];
  });
  donos.push(Object.getPrototypeOf(Int8Array.prototype));
  for (const nome of nomes) {
    const [de, qual] = nome.split(".");
    const alvos = qual ? [aqui[de], Object.getPrototypeOf(aqui[de] ?? {})] : [aqui, ...donos];
    for (const alvo of alvos) if (alvo) Reflect.deleteProperty(alvo, qual ?? de);
  }
}

const faltaria = (nome: string): boolean => {
  const ultimo = nome.split(".").at(-1)!;
  return NOVAS.has(nome) && !completadas.includes(ultimo) && !PERGUNTADAS.includes(ultimo);
};

/** Regular expressions that Safari 15 or Chrome 70 refuse. */
const ER_NOVA = /\(\?<[=!]|\(\?[ims-]+[:)]/;

function problema(no: No, raiz: boolean): string | null {
  switch (no.type) {
    case "ChainExpression":
      return "?.";
    case "LogicalExpression":
      return no.operator === "??" ? "??" : null;
    case "AssignmentExpression":
      return /^(\?\?|\|\||&&)=$/.test(String(no.operator)) ? String(no.operator) : null;
    case "PropertyDefinition":
    case "StaticBlock":
    case "PrivateIdentifier":
      return "class field";
    case "Literal": {
      const { regex, raw, value } = no as unknown as {
        regex?: { pattern: string; flags: string };
        raw?: string;
        value: unknown;
      };
      if (regex)
        return ER_NOVA.test(regex.pattern) || /[dv]/.test(regex.flags) ? `/${regex.pattern}/${regex.flags}` : null;
      return typeof value === "number" && raw?.includes("_") ? raw : null;
    }
    case "NewExpression":
    case "CallExpression": {
      const { callee, arguments: args } = no as unknown as { callee: No; arguments: No[] };
      if (callee.type !== "Identifier" || callee.name !== "RegExp") return null;
      const texto = (args[0] as { value?: unknown } | undefined)?.value;
      return typeof texto === "string" && ER_NOVA.test(texto) ? `RegExp("${texto}")` : null;
    }
    case "AwaitExpression":
      return raiz ? "await outside of a function" : null;
    case "Identifier":
      return faltaria(String(no.name)) ? String(no.name) : null;
    case "MemberExpression": {
      const { object, property, computed } = no as unknown as { object: No; property: No; computed: boolean };
      const nome = String(computed ? property.value : property.name);
      return [nome, `${object.name}.${nome}`].find(faltaria) ?? null;
    }
    default:
      return null;
  }
}

function acha(codigo: string): string[] {
  const achados = new Set<string>();
  const pilha: [no: No, raiz: boolean][] = [[parseAst(codigo) as unknown as No, true]];
  for (let topo = pilha.pop(); topo; topo = pilha.pop()) {
    const [no, raiz] = topo;
    const p = problema(no, raiz);
    if (p) achados.add(p);
    const dentro = raiz && !/Function/.test(no.type);
    for (const [campo, v] of Object.entries(no)) {
      // A plain name behind a dot or before a colon is no variable.
      if ((campo === "property" || campo === "key") && !no.computed) continue;
      for (const filho of Array.isArray(v) ? v : [v]) {
        if (filho && typeof filho === "object" && "type" in filho) pilha.push([filho as No, dentro]);
      }
    }
  }
  return [...achados];
}

/** Every script of a built game, and those that stand in its page. */
export function novidadesDemais(pasta: string): string[] {
  const scripts = (readdirSync(pasta, { recursive: true }) as string[])
    // The table of tests is for tests alone.
    .filter((nome) => nome.endsWith(".js") && !/^build.rq-/.test(nome))
    .map((nome) => [nome, readFileSync(join(pasta, nome), "utf8")]);
  const pagina = readFileSync(join(pasta, "index.html"), "utf8");
  for (const [, script] of pagina.matchAll(/<script>([\s\S]*?)<\/script>/g)) scripts.push(["index.html", script]);
  return scripts.flatMap(([nome, codigo]) => acha(codigo).map((oQue) => `${nome}: ${oQue}`));
}
