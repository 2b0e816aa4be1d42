import type { Banco } from "../banco/banco.ts";
import type { Ligado } from "./session.ts";

/** What an account may do in a channel, and the name under which the others see it. */
export interface Direito {
  ouve: boolean;
  fala: boolean;
  apelido: string;
  numero: number;
}

export type Quem = Pick<Ligado, "conta" | "sessao">;

export const emNomeDe = ({ conta, sessao }: Quem) => ({ papel: "conta", conta, sessao }) as const;

/** Null also when the sign-in has ended. */
export const direitoEm = async (banco: Banco, quem: Quem, canal: string): Promise<Direito | null> => {
  try {
    return (await banco.chama(emNomeDe(quem), "canal_direito", { p_canal: canal })) as unknown as Direito | null;
  } catch (e) {
    if ((e as { code?: string }).code === "PT401") return null;
    throw e;
  }
};
