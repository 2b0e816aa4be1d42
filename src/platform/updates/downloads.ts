/*
 * Fetches a channel's file and the update package for the phone, through the bridge's native
 * network or, for the channel's file alone, the page's `fetch`. Failures are thrown, and those
 * marked `rede` reach the player as missing internet instead of an error. The package is first
 * downloaded to a file; if that fails at any step, it is requested again whole, straight into
 * memory.
 */
import type { PonteCelular } from "../phone-bridge";
import { bytesDe } from "./base64";
import { FalhaDeAtualizacao } from "./refusals";

/** The downloaded package while it is checked and unpacked, in the app's data folder. */
export const PACOTE = "ota/baixando.zip";

const CONECTA = 15_000;
const LE_MANIFESTO = 20_000;
const LE_PACOTE = 600_000;

const daRede = (mensagem: string): FalhaDeAtualizacao => new FalhaDeAtualizacao(mensagem, { rede: true });

/** A missing channel reads as "no internet", and so does a server in trouble. */
function confereResposta(ok: boolean, status: number | undefined): void {
  if (ok) return;
  // A 503 or no status at all sets `rede`; a 403 doesn't, and shows as an error.
  const rede = status === undefined || status === 404 || status >= 500;
  throw new FalhaDeAtualizacao(`o servidor respondeu ${status}`, { rede });
}

function objetoDe(dados: unknown): unknown {
  if (typeof dados !== "string") return dados ?? null;
  try {
    return JSON.parse(dados);
  } catch {
    return null;
  }
}

/** A channel's file, past every cache; null when it isn't JSON. */
export async function baixarJson(url: string, { rede }: PonteCelular): Promise<unknown> {
  if (!rede) return objetoDe(await textoPelaPagina(url));
  const resposta = await rede
    .busca({
      url,
      cabecalhos: { "Cache-Control": "no-cache" },
      resposta: "json",
      prazoConexao: CONECTA,
      prazoLeitura: LE_MANIFESTO,
    })
    .catch(() => {
      throw daRede("sem conexão");
    });
  // With no reply the comparison is false, so this throws before `dados` is read below.
  confereResposta(resposta?.status < 400, resposta?.status);
  return objetoDe(resposta.dados);
}

async function textoPelaPagina(url: string): Promise<string> {
  const resposta = await fetch(url, { cache: "no-store" }).catch(() => {
    throw daRede("sem conexão");
  });
  confereResposta(resposta.ok, resposta.status);
  return resposta.text();
}

/** `anda` hears of the whole percent that has come. */
export async function baixarZip(
  url: string,
  ponte: PonteCelular,
  anda: (progresso: number) => void,
): Promise<Uint8Array<ArrayBuffer>> {
  try {
    return await peloArquivo(url, ponte, anda);
  } catch (e) {
    const motivo = e instanceof Error ? e.message : e;
    console.warn("[atualização] download pelo plugin falhou, tentando pelo HTTP nativo:", motivo);
    // `anda` isn't handed on, so progress stays at its last value during this second attempt.
    return pelaRede(url, ponte);
  }
}

/** The phone writes the file by itself, and the page reads it from there. */
async function peloArquivo(
  url: string,
  { dados }: PonteCelular,
  anda: (progresso: number) => void,
): Promise<Uint8Array<ArrayBuffer>> {
  if (!dados?.baixa) throw new Error("o app não baixa arquivos");
  const { caminho } = await dados.baixa(url, PACOTE, (bytes, total) => {
    // An unknown total reports nothing. 30 of 80 bytes give 37; a full download stops at 99, since
    // the file must still be read.
    if (total > 0) anda(Math.min(99, Math.floor((bytes * 100) / total)));
  });
  const resposta = await fetch(dados.paraPagina(caminho ?? (await dados.endereco(PACOTE))));
  if (!resposta.ok) throw new Error("não deu para ler o pacote baixado");
  return new Uint8Array(await resposta.arrayBuffer());
}

async function pelaRede(url: string, { rede }: PonteCelular): Promise<Uint8Array<ArrayBuffer>> {
  const parou = (): never => {
    throw daRede("o download parou");
  };
  const pedido = rede?.busca({ url, resposta: "bytes", prazoConexao: CONECTA, prazoLeitura: LE_PACOTE });
  // Without `rede` there is no request to await, and `parou` throws just as it does for a failed
  // one.
  const resposta = (await pedido?.catch(parou)) ?? parou();
  // Negated so that a missing status is refused too.
  if (!(resposta.status < 400)) throw daRede(`o pacote respondeu ${resposta.status}`);
  const { dados } = resposta;
  // Text is taken as Base64; if malformed, the result is an empty array, not an exception.
  if (typeof dados === "string") return bytesDe(dados) ?? new Uint8Array();
  return new Uint8Array(dados as ArrayBuffer);
}
