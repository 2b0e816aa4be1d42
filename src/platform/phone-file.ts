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
