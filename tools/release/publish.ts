import type { KeyObject } from "node:crypto";
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import type { Configuracao } from "../../src/core/config.ts";
import type { ManifestoOta } from "../../src/platform/updates/manifest.ts";
import { comparaVersao, ehVersao } from "../../src/platform/updates/versions.ts";
import { configDaCompilacao } from "../build-settings.ts";
import { jogoCompilado, type JogoCompilado } from "./build.ts";
import { chavePublica } from "./keys.ts";
import { fazManifesto, fazPacote } from "./package.ts";

export interface Publicacao {
  /** Becomes the update folder; any web server can serve it. */
  pasta: string;
  /** The address under which players reach it. */
  endereco: string;
  chave: KeyObject;
  /** Differs from the usual configuration in this release alone. */
  ajustes?: Configuracao;
  modo?: string;
}

/** Each kind of phone app follows a channel of its own: its games know where they came from. */
const CANAIS = [
  { canal: "ota.json", distribuicao: "auto", minimo: "nativoMinimo" },
  { canal: "ota-apk.json", distribuicao: "apk", minimo: "nativoMinimoApk" },
  { canal: "ota-play.json", distribuicao: "play", minimo: "nativoMinimo" },
] as const;

/** The browser's game, and the list of the files that it holds. */
const NAVEGADOR = "web";
const LISTA = "web.json";
const PACOTES = "pacotes";

/** Whoever reads meanwhile gets the former file or the new one. */
function grava(arquivo: string, dados: string | Uint8Array): void {
  mkdirSync(dirname(arquivo), { recursive: true });
  writeFileSync(`${arquivo}.novo`, dados);
  renameSync(`${arquivo}.novo`, arquivo);
}

function le<T>(arquivo: string): T | null {
  return existsSync(arquivo) ? (JSON.parse(readFileSync(arquivo, "utf8")) as T) : null;
}

/** Removes what is older than the former release: its players may still be loading. */
function limpa(pasta: string, ficam: readonly string[]): void {
  for (const e of readdirSync(pasta, { recursive: true, withFileTypes: true })) {
    const nome = join(e.parentPath, e.name).slice(pasta.length + 1);
    if (e.isFile() && !ficam.includes(nome.replaceAll("\\", "/"))) rmSync(join(pasta, nome));
  }
}

/** The page and the worker's list go last: both name files that have to be there. */
function publicaNoNavegador(pasta: string, { arquivos, trabalhador }: JogoCompilado): void {
  const site = join(pasta, NAVEGADOR);
  const todos = { ...arquivos, "sw.js": trabalhador };
  const porUltimo = ["versao.json", "index.html", "sw.js"];
  const nomes = Object.keys(todos).sort((a, b) => porUltimo.indexOf(a) - porUltimo.indexOf(b));
  for (const nome of nomes) grava(join(site, nome), todos[nome as keyof typeof todos]);
  const antes = le<string[]>(join(pasta, LISTA)) ?? [];
  grava(join(pasta, LISTA), JSON.stringify(nomes));
  limpa(site, [...nomes, ...antes]);
}

/** Builds the game for every channel and puts it where players find it. Answers the version. */
export async function publica(p: Publicacao): Promise<string> {
  const config = configDaCompilacao();
  const versao = p.ajustes?.versao ?? config.versao;
  if (!ehVersao(versao)) throw new Error(`"${versao}" não é uma versão: são três números com ponto, como 2.0.1.`);
  const anteriores = CANAIS.map(({ canal }) => le<ManifestoOta>(join(p.pasta, canal)));
  const publicada = anteriores.find((m) => m && comparaVersao(versao, m.versao) <= 0)?.versao;
  if (publicada)
    throw new Error(
      `A ${publicada} já está publicada: só uma versão mais nova chega aos jogadores (src/core/config.ts).`,
    );

  const ota = { url: p.endereco, chavePublica: chavePublica(p.chave) };
  const compila = (distribuicao: string): Promise<JogoCompilado> =>
    jogoCompilado({ ...p.ajustes, loja: { distribuicao }, ota: { ...p.ajustes?.ota, ...ota } }, p.modo);
  const site = await compila("site");
  const manifestos: ManifestoOta[] = [];
  for (const { distribuicao, minimo } of CANAIS) {
    const arquivo = `${PACOTES}/ronquel-${versao}-${distribuicao}.zip`;
    const pacote = fazPacote((await compila(distribuicao)).arquivos);
    grava(join(p.pasta, arquivo), pacote);
    manifestos.push(fazManifesto(pacote, { versao, nativoMinimo: config.ota?.[minimo], arquivo }, p.chave));
  }
  publicaNoNavegador(p.pasta, site);
  for (const [i, { canal }] of CANAIS.entries()) grava(join(p.pasta, canal), JSON.stringify(manifestos[i]));
  limpa(
    join(p.pasta, PACOTES),
    [...manifestos, ...anteriores].map((m) => m?.arquivo?.slice(PACOTES.length + 1) ?? ""),
  );
  return versao;
}
