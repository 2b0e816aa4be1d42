import { emFatias } from "../../core";
import { FalhaDeAtualizacao } from "./refusals";
import { confereTamanhos, dadoDe, type EntradaDoZip, lerZip, nomeSeguro } from "./zip";

/** The files of a version, each decoded when it is asked for. */
export interface PacoteAberto {
  entradas: readonly EntradaDoZip[];
  le(entrada: EntradaDoZip): Promise<Uint8Array<ArrayBuffer>>;
}

const zipRuim = (mensagem: string): FalhaDeAtualizacao => new FalhaDeAtualizacao(mensagem, { erro: "zip" });

/** Works something out while the game goes on. */
function aosPoucos<T>(partes: Generator<void, T>): Promise<T> {
  function* semLancar(): Generator<void, () => T> {
    try {
      const v = yield* partes;
      return () => v;
    } catch (e) {
      return () => {
        throw e;
      };
    }
  }
  return new Promise<() => T>((pronto) => void emFatias(semLancar(), pronto)).then((resultado) => resultado());
}

/** Opens a package that is whole, safe and of the version that it should be; nothing is written for it before. */
export async function abrePacote(bytes: Uint8Array<ArrayBuffer>, versao: string): Promise<PacoteAberto> {
  const { Inflate } = await import("fflate");
  const entradas = lerZip(bytes).filter(({ nome }) => !nome.endsWith("/"));
  const perigosa = entradas.find(({ nome }) => !nomeSeguro(nome));
  if (perigosa) throw zipRuim(`nome perigoso no pacote: ${perigosa.nome}`);
  confereTamanhos(bytes, entradas);
  const pacote: PacoteAberto = { entradas, le: (entrada) => aosPoucos(dadoDe(bytes, entrada, Inflate)) };
  const temPagina = entradas.some(({ nome }) => nome === "index.html");
  if (!temPagina || (await versaoDentro(pacote)) !== versao) throw zipRuim("a versão de dentro do pacote não bate");
  return pacote;
}

async function versaoDentro({ entradas, le }: PacoteAberto): Promise<unknown> {
  const arquivo = entradas.find(({ nome }) => nome === "versao.json");
  if (!arquivo) return null;
  try {
    const dados = JSON.parse(new TextDecoder().decode(await le(arquivo))) as { versao?: unknown } | null;
    return dados?.versao;
  } catch {
    return null;
  }
}
