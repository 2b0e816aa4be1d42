import { FalhaDeAtualizacao } from "./refusals";

/** One file of a package. */
export interface EntradaDoZip {
  nome: string;
  /** 0: stored, 8: deflated. */
  metodo: number;
  /** Size in the package, and once decoded. */
  tam: number;
  orig: number;
  /** Where its data begins. */
  ini: number;
}

const FIM = 0x06054b50;
const ENTRADA = 0x02014b50;
const LOCAL = 0x04034b50;

const TAMANHO_DO_FIM = 22;
const COMENTARIO = 65_535;

/** DEFLATE makes no more than this out of one byte. */
const RENDE = 1032;
/** No version comes near it once unpacked; a device that tried to make room for it would fall over. */
const MAIOR_VERSAO = 512 * 1024 * 1024;

const quebrado = (mensagem: string): FalhaDeAtualizacao => new FalhaDeAtualizacao(mensagem, { erro: "zip" });
const danificado = (nome: string): FalhaDeAtualizacao => quebrado(`arquivo do zip danificado: ${nome}`);

/** A name that may be written: inside the version's own folder on every system. */
export const nomeSeguro = (nome: unknown): nome is string =>
  typeof nome === "string" &&
  nome.length > 0 &&
  nome.length < 300 &&
  !nome.startsWith("/") &&
  !/[\\\0]/.test(nome) &&
  !/^[a-z]:/i.test(nome) &&
  !nome.split("/").some((parte) => parte === "." || parte === "..");

function achaFim(dados: DataView): number {
  const ultimo = dados.byteLength - TAMANHO_DO_FIM;
  for (let i = ultimo; i >= Math.max(0, ultimo - COMENTARIO); i--) if (dados.getUint32(i, true) === FIM) return i;
  throw quebrado("zip sem o diretório central");
}

/** The files of a package, in the order of its directory. */
export function lerZip(bytes: Uint8Array): EntradaDoZip[] {
  // Reading past the end throws.
  const dados = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const texto = new TextDecoder();
  const fim = achaFim(dados);
  const quantas = dados.getUint16(fim + 10, true);
  let em = dados.getUint32(fim + 16, true);
  const entradas: EntradaDoZip[] = [];
  for (let i = 0; i < quantas; i++) {
    if (dados.getUint32(em, true) !== ENTRADA) throw quebrado("zip com o diretório central quebrado");
    const [doNome, doExtra, doComentario] = [28, 30, 32].map((o) => dados.getUint16(em + o, true));
    const nome = texto.decode(bytes.subarray(em + 46, em + 46 + doNome));
    const local = dados.getUint32(em + 42, true);
    if (dados.getUint32(local, true) !== LOCAL) throw quebrado(`zip com arquivo quebrado: ${nome}`);
    entradas.push({
      nome,
      metodo: dados.getUint16(em + 10, true),
      tam: dados.getUint32(em + 20, true),
      orig: dados.getUint32(em + 24, true),
      ini: local + 30 + dados.getUint16(local + 26, true) + dados.getUint16(local + 28, true),
    });
    em += 46 + doNome + doExtra + doComentario;
  }
  return entradas;
}

/** Refuses before anything is written what can't be as large as it claims, or would fill the device. */
export function confereTamanhos(bytes: Uint8Array, entradas: readonly EntradaDoZip[]): void {
  let total = 0;
  for (const { nome, metodo, tam, orig, ini } of entradas) {
    total += orig;
    const cabe = ini + tam <= bytes.length && (metodo === 8 ? orig <= tam * RENDE : metodo === 0 && orig === tam);
    if (!cabe || total > MAIOR_VERSAO) throw danificado(nome);
  }
}

/** Decodes a raw DEFLATE stream that comes piece by piece. */
export type Inflador = new (aoSair: (dado: Uint8Array) => void) => { push(pedaco: Uint8Array, ultimo: boolean): void };

/** Of a compressed file, decoded between two pauses: a phone's frame has room for it. */
const PEDACO = 16 * 1024;

/** The content of one file, worked out in parts: the game goes on meanwhile. */
export function* dadoDe(
  bytes: Uint8Array<ArrayBuffer>,
  entrada: EntradaDoZip,
  infla: Inflador,
): Generator<void, Uint8Array<ArrayBuffer>> {
  const { nome, metodo, tam, orig, ini } = entrada;
  const crus = bytes.subarray(ini, ini + tam);
  if (metodo === 0 && crus.length === orig) return crus;
  if (metodo !== 8) throw danificado(nome);
  const dado = new Uint8Array(orig);
  let pronto = 0;
  const inflador = new infla((pedaco) => {
    if (pronto + pedaco.length > orig) throw danificado(nome);
    dado.set(pedaco, pronto);
    pronto += pedaco.length;
  });
  for (let i = 0; i < tam; i += PEDACO) {
    inflador.push(crus.subarray(i, i + PEDACO), i + PEDACO >= tam);
    yield;
  }
  if (pronto !== orig) throw danificado(nome);
  return dado;
}
