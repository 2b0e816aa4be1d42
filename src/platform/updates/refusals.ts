/** Why an offered version isn't taken, in the player's words. */
export const MSG = {
  formato: "O aviso de atualização veio num formato que esta versão não entende.",
  velha: "A versão oferecida não é mais nova que a do jogo.",
  ruim: "Essa versão já falhou neste aparelho e não será usada.",
  precisa_loja: "Essa versão precisa do app novo.",
  sem_chave: "A chave pública da atualização não está no jogo.",
  sem_cripto: "Este aparelho não tem como conferir a assinatura da atualização.",
  assinatura: "A assinatura da atualização não confere: o pacote foi recusado.",
  tamanho: "O pacote baixado veio com tamanho diferente do anunciado.",
  sha: "O pacote baixado não bate com o SHA-256 anunciado.",
  zip: "O pacote da atualização está danificado.",
} as const;

export type CodigoDeRecusa = keyof typeof MSG;

export interface Recusa {
  ok: false;
  erro: CodigoDeRecusa;
  msg: string;
  versao?: string;
  nativoMinimo?: string;
}

export const recusa = (erro: CodigoDeRecusa, mais: Pick<Recusa, "versao" | "nativoMinimo"> = {}): Recusa => ({
  ok: false,
  erro,
  msg: MSG[erro],
  ...mais,
});

/** Ends a search: `rede` for the network's failures, `erro` where the player is told more than that it failed. */
export class FalhaDeAtualizacao extends Error {
  readonly erro?: CodigoDeRecusa;
  readonly rede: boolean;

  constructor(mensagem: string, marcas: { erro?: CodigoDeRecusa; rede?: boolean } = {}) {
    super(mensagem);
    this.erro = marcas.erro;
    this.rede = marcas.rede ?? false;
  }
}
