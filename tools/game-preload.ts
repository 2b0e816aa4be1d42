import type { Plugin } from "vite";

const JOGO = /\/src\/game\.ts$/;
const DEPOIS_DO_TITULO = /\/src\/after-title\.ts$/;
const ONLINE = /\/src\/online-rooms\.ts$/;
/** Scenes of the later acts, by the first of them. */
const CENAS = /\/story_content\/acts-(\d+)-\d+\/scenes\.ts$/;

interface Script {
  type: "chunk";
  fileName: string;
  moduleIds: string[];
  imports: string[];
}

/** A script after all those that it builds on. */
function comOsDeBaixo(nome: string, scripts: ReadonlyMap<string, Script>, antes = new Set<string>()): Set<string> {
  const vistos = new Set([...antes, nome]);
  const ordem = new Set(antes);
  const visita = (qual: string): void => {
    for (const outro of scripts.get(qual)?.imports ?? []) {
      if (vistos.has(outro)) continue;
      vistos.add(outro);
      visita(outro);
    }
    ordem.add(qual);
  };
  visita(nome);
  return ordem;
}

/**
 * The page's script asks for the game's: the browser fetches both at once. What follows the title, and what comes when it
 * is wanted, is named in the page for the game to ask for.
 */
export const jogoAdiantado = (): Plugin => ({
  name: "jogo-adiantado",
  apply: "build",
  transformIndexHtml: {
    order: "post",
    handler(html, { bundle }) {
      const todos = Object.values(bundle ?? {}).filter((saida) => saida.type === "chunk") as Script[];
      const scripts = new Map(todos.map((script) => [script.fileName, script]));
      const acha = (arquivo: RegExp): string =>
        todos.find(({ moduleIds }) => moduleIds.some((id) => arquivo.test(id)))!.fileName;
      const adiantados = comOsDeBaixo(acha(JOGO), scripts);
      const cenas = todos.flatMap(({ moduleIds, fileName }) => {
        const ato = moduleIds.map((id) => CENAS.exec(id)?.[1]).find((n) => n);
        return ato ? [{ name: `cenas-${ato}`, content: `./${fileName}` }] : [];
      });
      const comTitulo = comOsDeBaixo(acha(DEPOIS_DO_TITULO), scripts, adiantados);
      const comOnline = comOsDeBaixo(acha(ONLINE), scripts, comTitulo);
      const lista = (nomes: ReadonlySet<string>, antes: ReadonlySet<string>): string =>
        [...nomes]
          .slice(antes.size)
          .map((nome) => `./${nome}`)
          .join(" ");
      return [
        // The page's own scripts are named in it.
        ...[...adiantados]
          .filter((nome) => !html.includes(nome))
          .map((nome) => ({
            tag: "link",
            attrs: { rel: "modulepreload", crossorigin: true, href: `./${nome}` },
            injectTo: "head" as const,
          })),
        ...[
          { name: "scripts-depois", content: lista(comTitulo, adiantados) },
          { name: "scripts-online", content: lista(comOnline, comTitulo) },
          ...cenas,
        ].map((attrs) => ({ tag: "meta", attrs, injectTo: "head" as const })),
      ];
    },
  },
});

/** The rooms behind the title, in scripts that are short enough to run between two pictures of it. */
const SCRIPTS = {
  carros: ["characters", "instruments", "art", "venues", "powertrain", "exhaust_wheels"],
  oficina: ["bay3d", "workshop", "race", "dyno"],
  cidade: ["city", "events", "story", "career", "lessons"],
  historia: ["story_content"],
  fora: ["audio", "menus"],
};

/** What comes when it is wanted stays out of them. */
const SOB_PEDIDO = "story_content/acts-(?!0)[^/]+/(act-\\d+/)?scenes\\.ts";

export const salasDepoisDoTitulo = {
  // What the title needs stays out of them.
  includeDependenciesRecursively: false,
  groups: Object.entries(SCRIPTS).map(([name, salas]) => ({
    name,
    test: new RegExp(`/src/(?!${SOB_PEDIDO})(${salas.join("|")})/`),
  })),
};
