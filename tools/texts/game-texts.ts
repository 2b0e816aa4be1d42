import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { CAT } from "../../src/catalogue";
import type { Manifesto } from "../../src/core";
import { COMPOSTOS } from "./composed-texts";
import { nomesNo } from "./player-names";
import { type TextoDaFonte, textosDoCodigo } from "./source-texts";

const FONTES = join(import.meta.dirname, "../../src");

/** Sheets for developers, the table of tests, and tables of names that no language changes. */
const SEM_TEXTO =
  /(^|\/)(rq|[\w-]*contact-sheet|engine-key|body-key|kit-sheet|livery-sheet|bolt-on-sheet|driver-sheet|voice-sheet|exhaust-sheet|flame-sheet|sponsor-logos|car-models|offline\/.*|platform\/updates\/fixtures\/.*|bay3d\/engines\/.*|.*\.test|.*\.d)\.ts$/;

/** Lists of part categories, as the workshop groups them. */
const CATEGORIAS = new Set(["motor", "caixa", "gp", "ga", "tinta", ...CAT.map(([id]) => id)]);
const soCategorias = (chave: string): boolean =>
  chave.includes(" ") && chave.split(" ").every((id) => CATEGORIAS.has(id));

/** The dictionary file of a source's texts: one a room, in the story one an act. */
export function arquivoDoDicionario(fonte: string): string {
  const [sala, ...resto] = fonte.split("/");
  if (sala !== "story_content") return resto.length ? sala : "start";
  const onde = resto.join("/");
  const ato = /\bact-(\d+)/.exec(onde)?.[1] ?? (onde.includes("prologue") ? "0" : null);
  return `story_content/${ato ? `act-${ato}` : resto.length > 1 ? resto[0] : "all-acts"}`;
}

const solto = (chave: string, arquivo: string, onde: string): TextoDaFonte => ({
  chave,
  arquivo,
  linha: 0,
  bloco: "",
  onde,
  buracos: [],
});

const daPagina = (): TextoDaFonte[] => {
  const html = readFileSync(join(FONTES, "../index.html"), "utf8").replace(/[\s\S]*<body>/, "");
  return [...html.matchAll(/>([^<>]*[a-zà-ÿ]{3}[^<>]*)</g)].map(([, t]) => solto(t.trim(), "index.html", "página"));
};

/** What comes with the art: who is who in the cast, and the names of parts. */
const daArte = (): TextoDaFonte[] => {
  const { chars, parts } = JSON.parse(
    readFileSync(join(FONTES, "../public/assets/manifest.json"), "utf8"),
  ) as Manifesto;
  return [
    ...chars.flatMap(({ name, role, bio }) => [name, role, bio].map((t) => solto(t, "characters/…", name))),
    ...Object.values(parts).map(({ label }) => solto(label, "menus/…", "peça")),
  ];
};

const compostos = Object.entries(COMPOSTOS).flatMap(([sala, textos]) =>
  textos.map((t) => solto(t, `${sala}/…`, "composto")),
);

export interface TextoDoJogo extends TextoDaFonte {
  /** The dictionary file that it belongs in. */
  dicionario: string;
  /** The placeholders that are filled with the name of a player or a team, here or elsewhere. */
  nomes: Set<number>;
}

/** Every text of the game once, in the order of the sources. */
export function textosDoJogo(): Map<string, TextoDoJogo> {
  const fontes = readdirSync(FONTES, { recursive: true, encoding: "utf8" })
    .map((f) => f.replaceAll("\\", "/"))
    .filter((f) => f.endsWith(".ts") && !SEM_TEXTO.test(f))
    .sort();
  const todos = fontes.flatMap((f) => textosDoCodigo(f, readFileSync(join(FONTES, f), "utf8")));
  const porChave = new Map<string, TextoDoJogo>();
  for (const t of [...daPagina(), ...todos, ...daArte(), ...compostos]) {
    const antes = porChave.get(t.chave);
    if (antes) for (const n of nomesNo(t)) antes.nomes.add(n);
    else if (!soCategorias(t.chave))
      porChave.set(t.chave, { ...t, dicionario: arquivoDoDicionario(t.arquivo), nomes: new Set(nomesNo(t)) });
  }
  return porChave;
}
