/*
 * Takes a new version from the channel's file to a folder that the next opening can serve. The
 * manifest is checked before the package is fetched, and the package's size, hash and inner
 * version before its files are written. The stored state names the version only once its folder is
 * complete, and the opening step reads it from there. Progress goes out through the status along
 * the way, and unpacking gives way to races.
 */
import { prazo } from "../deadline";
import type { PastaDeDados, PonteCelular } from "../phone-bridge";
import { base64De } from "./base64";
import { baixarJson, baixarZip, PACOTE } from "./downloads";
import { abrePacote, type PacoteAberto } from "./open-package";
import { conferirManifesto, conferirPacote, type ManifestoOta } from "./manifest";
import type { AberturaNoCelular } from "./phone-boot";
import type { MemoriaOta } from "./phone-state";
import { FalhaDeAtualizacao, type Recusa } from "./refusals";
import type { SituacaoOta } from "./status";
import { comparaVersao, maiorVersao } from "./versions";

export interface DaBusca {
  ponte: PonteCelular;
  canal: string;
  chavePublica?: string;
  /** The running version. */
  versao: string;
  memoria: MemoriaOta;
  abertura: AberturaNoCelular;
  muda(s: SituacaoOta): void;
  /** Changes the progress alone, or whether the work rests. */
  anda(mudanca: Pick<SituacaoOta, "progresso" | "pausado">): void;
  emCorrida(): boolean;
}

const OLHA_A_CORRIDA = 500;
const OLHADAS = 600;
const PRAZO_DISCO = 15_000;

const recusou = ({ msg, erro }: Recusa): FalhaDeAtualizacao => new FalhaDeAtualizacao(msg, { erro });

/** Asks the channel for a newer version and, when there is one, leaves it ready for the next opening. */
export async function procuraNoCanal(o: DaBusca): Promise<SituacaoOta> {
  const { ponte, memoria, abertura } = o;
  let antes = 0;
  // The time is stored before the request, so a search that fails also uses up the interval; only
  // a network failure puts the former time back.
  await memoria.muda((e) => {
    antes = e.ultimaBusca;
    e.ultimaBusca = Date.now();
  });
  o.muda({ fase: "procurando" });
  try {
    const m = await baixarJson(o.canal, ponte);
    const nativo = await abertura.versaoDoApp();
    const { embutida, pendente, ruins } = await memoria.lerEstado();
    // The offer has to beat the running, the built-in and the waiting version. With 1.4.0 running
    // and 1.5.0 waiting, an offer of 1.5.0 is refused as old and the answer is that 1.5.0 is
    // ready.
    const veredito = await conferirManifesto(m, {
      chavePublica: o.chavePublica,
      versaoAtual: maiorVersao(o.versao, embutida, pendente?.versao),
      ruins,
      nativo,
    });
    if (!veredito.ok) return respostaDaRecusa(veredito, pendente?.versao);
    const oferta = m as ManifestoOta;
    // The next opening couldn't tell whether this app runs it, and would have nothing to serve.
    if (!nativo && comparaVersao(oferta.nativoMinimo, "0.0.0") > 0)
      throw new FalhaDeAtualizacao("o app não disse a versão dele");
    // Awaited here so that a network failure during the download also reaches the catch below.
    return await baixa(oferta, o);
  } catch (e) {
    // The search that was promised for when the connection is back mustn't have to wait.
    if (e instanceof FalhaDeAtualizacao && e.rede)
      await memoria.muda((e) => {
        e.ultimaBusca = antes;
      });
    throw e;
  }
}

/**
 * Old and bad offers are ordinary answers, and one that needs a newer app points to the store;
 * other refusals are thrown as failures.
 */
function respostaDaRecusa(r: Recusa, pendente: string | undefined): SituacaoOta {
  if (r.erro === "precisa_loja") return { fase: "loja", versao: r.versao };
  if (r.erro !== "velha" && r.erro !== "ruim") throw recusou(r);
  return pendente ? { fase: "pronta", versao: pendente } : { fase: "em_dia" };
}

async function baixa(m: ManifestoOta, o: DaBusca): Promise<SituacaoOta> {
  const { versao } = m;
  const { dados } = o.ponte;
  if (!dados) throw new Error("o app não guarda arquivos");
  o.muda({ fase: "baixando", versao });
  const endereco = new URL(m.url ?? m.arquivo ?? "", o.canal).href;
  const pacote = await baixarZip(endereco, o.ponte, (progresso) => o.anda({ progresso }));
  const confere = await conferirPacote(m, pacote);
  if (!confere.ok) throw recusou(confere);
  const aberto = await abrePacote(pacote, versao);

  const rel = `ota/${versao}`;
  // Clears what an earlier try left under either name, so that no stale file mixes in and the
  // rename finds its target free.
  await apagaPastas(dados, [`${rel}.tmp`, rel]);
  o.muda({ fase: "abrindo", versao, progresso: 0 });
  await desempacota(aberto, dados, `${rel}.tmp`, o);
  // The final name appears only after the last file is written; an unpacking cut short leaves just
  // the .tmp folder, which the next cleaning removes.
  await dados.renomeia(`${rel}.tmp`, rel);
  const pasta = decodeURIComponent((await dados.endereco(rel)).replace(/^file:\/\//, ""));
  if (!pasta) throw new Error("não achei a pasta da versão nova");
  await o.memoria.muda((e) => {
    e.pendente = { versao, pasta, rel, nativoMinimo: m.nativoMinimo ?? null, baixadoEm: Date.now() };
    // A version downloaded afresh gets its full number of attempts again.
    delete e.falhas[versao];
  });
  void prazo(dados.apaga(PACOTE), PRAZO_DISCO);
  return { fase: "pronta", versao };
}

async function apagaPastas(dados: PastaDeDados, pastas: readonly string[]): Promise<void> {
  for (const pasta of pastas) if (await dados.existe(pasta)) await dados.apagaPasta(pasta);
}

async function desempacota(
  { entradas, le }: PacoteAberto,
  dados: PastaDeDados,
  pasta: string,
  o: DaBusca,
): Promise<void> {
  // Falls back to 1 when every file is empty, which keeps the division below from giving NaN.
  const total = entradas.reduce((soma, { orig }) => soma + orig, 0) || 1;
  let feito = 0;
  for (const entrada of entradas) {
    await esperaACorrida(o);
    await dados.grava(`${pasta}/${entrada.nome}`, await base64De(await le(entrada)));
    feito += entrada.orig;
    // Stops at 99 even after the last file, because the rename and the stored state are still to
    // come.
    o.anda({ progresso: Math.min(99, Math.floor((feito * 100) / total)) });
  }
}

/** A race gets every frame, for as long as races last. */
async function esperaACorrida({ emCorrida, anda }: DaBusca): Promise<void> {
  if (!emCorrida()) return;
  anda({ pausado: true });
  // 600 looks, 500 ms apart, make about five minutes for each file; after that the file is written
  // even if a race is still on.
  for (let i = 0; i < OLHADAS && emCorrida(); i++) await new Promise((segue) => setTimeout(segue, OLHA_A_CORRIDA));
  anda({ pausado: false });
}
