/*
 * Sends the one-time codes by mail. The kind of code picks the opening sentence, and the rest of
 * the letter is the same for each kind. A failed delivery rejects the promise of manda, and the
 * caller must turn that into an answer.
 */
import { createTransport } from "nodemailer";

export type TipoDeCodigo = "signup" | "recovery" | "email_change";

export interface Correio {
  manda(para: string, tipo: TipoDeCodigo, codigo: string): Promise<void>;
}

/**
 * The Record type makes a new kind of code fail to compile until it has its sentence here.
 */
const PARA_QUE: Record<TipoDeCodigo, string> = {
  signup: "Para confirmar o seu e-mail no Ronquel BR, digite no jogo este código:",
  recovery: "Para entrar no Ronquel BR e criar uma senha nova, digite no jogo este código:",
  email_change: "Para usar este e-mail na sua conta do Ronquel BR, digite no jogo este código:",
};

export function abreCorreio(url: string, remetente: string): Correio {
  const transporte = createTransport(url, { from: remetente });
  return {
    async manda(para, tipo, codigo) {
      await transporte.sendMail({
        to: para,
        subject: "Seu código do Ronquel BR",
        text: `${PARA_QUE[tipo]}

    ${codigo}

Ele vale por 15 minutos. Não mostre este código a ninguém.

Se não foi você que pediu, ignore esta mensagem: sem o código nada muda na conta.
`,
      });
    },
  };
}
