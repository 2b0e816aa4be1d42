import { readFileSync } from "node:fs";
import { join } from "node:path";
import { txtCarros } from "../../src/catalogue";
import type { LinhaCena } from "../../src/characters";
import type { Manifesto, Save } from "../../src/core";
import {
  ATOS,
  CAMPEONATOS,
  CENAS,
  ELIM_HIST,
  EVENTOS,
  type FalasEntrePassadas,
  falasDaNoite,
  MISSOES,
  REVANCHES,
} from "../../src/events";
import { monta } from "../../src/montagem";
import type { Missao, ObjetivoMissao } from "../../src/rules";
import { trazCenas } from "../../src/story_content/later-scenes";
import { tabelaDe, type Traduzido } from "./dictionary-files";

type Prova = Partial<Record<"antes" | "vitoria" | "derrota", string>> & {
  titulo: string;
  desc: string;
  cenas?: readonly string[];
  falas?: Readonly<Record<string, string>>;
  entre?: FalasEntrePassadas;
};

function provaDe(o: ObjetivoMissao): Prova | undefined {
  if (o.tipo === "evento") return { ...EVENTOS[o.ev], entre: falasDaNoite(o.ev) };
  if (o.tipo === "camp") return CAMPEONATOS[o.camp] as Prova;
  return o.tipo === "elim" ? ELIM_HIST[o.elim] : undefined;
}

/** A game in which all is done but that mission. */
const tudoMenos = (id: string): Save =>
  ({
    ato: Infinity,
    famaRua: Infinity,
    mis: Object.fromEntries(MISSOES.filter((m) => m.id !== id).map((m) => [m.id, { estado: "feita" }])),
  }) as Partial<Save> as Save;

/** That other mission opens only when this one is done. */
const segura = (id: string, { requer }: Missao): boolean => !!requer?.(tudoMenos("")) && !requer(tudoMenos(id));

/** On the way to the next act, or to the end; whoever leaves the others out misses nothing that the story needs. */
function noCaminho({ id, ato_fim, fim, prox }: Missao): boolean {
  return (
    ato_fim !== undefined ||
    fim === "h35_fim" ||
    !!prox?.some((depois) => noCaminho(MISSOES.find((m) => m.id === depois)!)) ||
    MISSOES.some((m) => segura(id, m) && noCaminho(m))
  );
}

/** Every mission after those that open it. */
function emOrdem(missoes: readonly Missao[]): Missao[] {
  const postas = new Set<Missao>();
  const poe = (m: Missao): void => {
    missoes.filter(({ prox }) => prox?.includes(m.id)).forEach(poe);
    postas.add(m);
  };
  missoes.forEach(poe);
  return [...postas];
}

/**
 * The story as a script to be read aloud: every scene once, act by act, in the order in which the player meets them. Lines
 * behind a "?" are said to some players only, missions behind a "+" may be played at any time or never, and whoever has a
 * "~" before his name says one such line when the night, or a visit months later, brings him to the player.
 */
export async function escreveRoteiro(escreve: (linha: string) => void, idioma?: Traduzido): Promise<void> {
  monta();
  await trazCenas(ATOS.length);
  const manifesto = readFileSync(join(import.meta.dirname, "../../public/assets/manifest.json"), "utf8");
  const nomes = new Map((JSON.parse(manifesto) as Manifesto).chars.map(({ id, name }) => [id, name.toUpperCase()]));
  nomes.set("voce", "VOCÊ").set("narr", "·");
  // Some texts name their cars already.
  const tabela = new Map(
    Object.entries(idioma ? tabelaDe(idioma) : {}).map((par) => par.map(txtCarros) as [string, string]),
  );
  const emIdioma = (t: string): string => tabela.get(txtCarros(t)) ?? txtCarros(t);
  const fala = (quem: string, t: string, sinal = ""): void => {
    const [id] = quem.split(":");
    escreve(`    ${sinal}${nomes.get(id) ?? id}: ${emIdioma(t)}`);
  };

  const lidas = new Set<string>();
  const linha = ({ q, t, se, letreiro, escolha }: LinhaCena): void => {
    if (letreiro) escreve(`    [${emIdioma(letreiro)}]`);
    if (q && t) fala(q, se ? `${emIdioma(t)} ?` : t);
    for (const o of escolha ?? []) escreve(`    ▸ ${emIdioma(o.t)}`);
  };
  const cena = (id: string | undefined): void => {
    if (!id || lidas.has(id) || !CENAS[id]) return;
    lidas.add(id);
    escreve(`  ${id}`);
    CENAS[id].forEach(linha);
  };
  const prova = (p: Prova): void => {
    escreve(`  (${emIdioma(p.titulo)}: ${emIdioma(p.desc)})`);
    cena(p.antes);
    p.cenas?.forEach(cena);
    for (const [quem, t] of Object.entries(p.falas ?? {})) fala(quem, t, "~ ");
    for (const [placar, t] of Object.entries(p.entre ?? {})) fala(placar, t);
    cena(p.derrota);
    cena(p.vitoria);
  };
  const missao = (m: Missao): void => {
    const { titulo, desc, obj, inicio, fim, id } = m;
    escreve(`\n  ##${noCaminho(m) ? "" : "+"} ${emIdioma(titulo)}: ${emIdioma(desc)}`);
    cena(inicio);
    for (const o of obj) {
      const p = provaDe(o);
      if (p) prova(p);
    }
    cena(fim);
    for (const [quem, r] of Object.entries(REVANCHES))
      if (r.apos === id) for (const t of [r.oi, r.perde, r.ganha]) fala(quem, t, "~ ");
  };

  escreve(`# ${emIdioma("Abertura")}`);
  for (const id of Object.keys(CENAS)) if (id.startsWith("ab_")) cena(id);
  cena("intro");
  for (const { n, titulo } of ATOS) {
    escreve(`\n# ${n} · ${emIdioma(titulo)}`);
    emOrdem(MISSOES.filter((m) => (m.ato ?? 0) === n && !m.emBreve && !m.grupo)).forEach(missao);
  }
  escreve("\n# Fora dos atos");
  for (const m of MISSOES) if (m.grupo) missao(m);
  escreve("");
  for (const id of Object.keys(CENAS)) cena(id);
}
