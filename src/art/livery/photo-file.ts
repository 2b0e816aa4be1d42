/*
 * Turns a car's photo into a PNG and hands it out as a download, a file in the device's documents
 * or a share. Both exported actions start with revela, which has already told the player when it
 * returns null, so they simply stop. Failures to draw, store on the device or share end as a
 * toast.
 */
import { baixaArquivo } from "../../save";
import { CARS, carroCurto } from "../../catalogue";
import { guardaNosDocumentos, Plataforma } from "../../platform";
import { toast } from "../../shell";
import { desenhaFotoCarro } from "./photo-picture";

const PNG = "image/png";
const PASTA = "Ronquel BR";

/** Name of a car's photo: plain lower-case letters, digits and underscores. */
export function nomeArquivoFoto(id: string): string {
  // NFD splits an accented letter into the letter and its mark, and only the mark is removed;
  // otherwise the whole letter would become an underscore. "São João 1.6" gives
  // ronquel_br_sao_joao_1_6.png. Runs collapse to one underscore, so trimming one at each end is
  // enough.
  const slug = carroCurto(id)
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "")
    .replace(/[^A-Za-z0-9]+/g, "_")
    .replace(/^_|_$/g, "")
    .toLowerCase();
  return `ronquel_br_${slug}.png`;
}

/** A fresh picture as a file's contents; null, and a word to the player, when the device can't make one. */
async function revela(id: string): Promise<Blob | null> {
  let foto: Blob | null = null;
  try {
    const c = desenhaFotoCarro(id);
    // toBlob reports failure with null and not with an exception, so the check after the catch
    // covers both ways of failing.
    foto = await new Promise((pronto) => c.toBlob(pronto, PNG));
  } catch (e) {
    console.warn("foto do carro", e);
  }
  if (!foto) toast("Não deu para montar a foto", "pe");
  return foto;
}

/** Contents as Base64, without the address in front. */
const emBase64 = (conteudo: Blob): Promise<string> =>
  new Promise((pronto, falhou) => {
    const leitor = new FileReader();
    // The result has the form "data:image/png;base64,…", and Base64 itself contains no comma, so
    // the second piece is the whole content.
    leitor.onload = () => pronto(String(leitor.result).split(",")[1] ?? "");
    leitor.onerror = () => falhou(leitor.error);
    leitor.readAsDataURL(conteudo);
  });

async function guardaNoCelular(nome: string, foto: Blob): Promise<boolean> {
  try {
    // The inner await matters: returning the bare promise would let a rejection slip past this
    // catch.
    return await guardaNosDocumentos(`${PASTA}/${nome}`, await emBase64(foto));
  } catch {
    return false;
  }
}

export async function baixarFotoCarro(id: string): Promise<void> {
  const foto = await revela(id);
  if (!foto) return;
  const nome = nomeArquivoFoto(id);
  if (!Plataforma.nativo) {
    baixaArquivo(nome, foto);
    toast("Foto baixada", "ok");
  } else if (await guardaNoCelular(nome, foto)) {
    toast("Foto salva em Documentos, na pasta Ronquel BR", "ok");
  } else {
    toast("Não deu para salvar a foto neste aparelho", "pe");
  }
}

/** The system has a share sheet that takes pictures. */
export function podeCompartilhar(): boolean {
  try {
    // Asks with a one-byte file of the same type, since support for sharing text says nothing
    // about files. Where canShare doesn't exist the answer is false.
    return !!navigator.canShare?.({ files: [new File([new Uint8Array(1)], "x.png", { type: PNG })] });
  } catch {
    return false;
  }
}

const desistiu = (e: unknown): boolean => e instanceof DOMException && e.name === "AbortError";

export async function compartilharFotoCarro(id: string): Promise<void> {
  const foto = await revela(id);
  if (!foto) return;
  try {
    const arquivo = new File([foto], nomeArquivoFoto(id), { type: PNG });
    await navigator.share({ files: [arquivo], title: CARS[id].nome });
  } catch (e) {
    // Closing the share sheet rejects with AbortError; that is the player's choice and gets no
    // error message.
    if (!desistiu(e)) toast("Não deu para compartilhar por aqui", "pe");
  }
}
