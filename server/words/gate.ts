import { RECUSAS } from "../../src/contract/refusals.ts";
import { type Banco, ErroDoBanco, type Json } from "../banco/banco.ts";
import { recusaDoTexto } from "./words.ts";

type Args = Record<string, Json>;

const recusa = (frase: string) => new ErroDoBanco("P0001", frase);
const serve = (texto: Json | undefined): boolean => typeof texto !== "string" || !recusaDoTexto(texto);

/** The first nickname of an account is never refused: who may not be called so is "Piloto". */
const primeiroApelido = (apelido: Json | undefined): Json => (serve(apelido) ? (apelido ?? null) : "Piloto");

function nomesDeEquipe(args: Args): Args {
  if (!serve(args.p_nome) || !serve(args.p_sigla)) throw recusa(RECUSAS.nomeRuim);
  return args;
}

/** Every call that brings words for others to read, and what becomes of them. */
const COM_PALAVRAS: Readonly<Record<string, (args: Args) => Args>> = {
  // Whether it may be said at all the database knows better, and says first.
  chat_enviar: (args) => ({ ...args, p_recusa: recusaDoTexto(String(args.p_texto)) }),
  conta_cria: (args) => ({ ...args, p_apelido: primeiroApelido(args.p_apelido) }),
  conta_do_provedor: (args) => ({ ...args, p_apelido: primeiroApelido(args.p_apelido) }),
  perfil_cria: ({ p_dados }) => {
    const dados = p_dados as Args;
    return { p_dados: { ...dados, apelido: primeiroApelido(dados.apelido) } };
  },
  perfil_atualiza: (args) => {
    if (!serve((args.p_dados as Args).apelido)) throw recusa(RECUSAS.apelidoRuim);
    return args;
  },
  criar_equipe: nomesDeEquipe,
  editar_equipe: nomesDeEquipe,
};

/** The same database, which gets no word that others may not read. */
export const comPalavras = (banco: Banco): Banco => ({
  ...banco,
  async chama(quem, nome, args = {}) {
    const le = Object.hasOwn(COM_PALAVRAS, nome) ? COM_PALAVRAS[nome] : null;
    return banco.chama(quem, nome, le ? le(args) : args);
  },
});
