/** Hands a text file to the player of the phone app, whose web view ignores download links. False when it didn't. */
export async function entregaArquivo(nome: string, texto: string): Promise<boolean> {
  try {
    const { arquivos } = window.rqCelular ?? {};
    if (!arquivos) return false;
    await arquivos.entrega(nome, texto);
    return true;
  } catch {
    return false;
  }
}

/** Writes a file, given as Base64, into the documents folder of the phone. False when it didn't. */
export async function guardaNosDocumentos(caminho: string, base64: string): Promise<boolean> {
  try {
    const { arquivos } = window.rqCelular ?? {};
    if (!arquivos?.guarda) return false;
    await arquivos.guarda(caminho, base64);
    return true;
  } catch {
    return false;
  }
}
