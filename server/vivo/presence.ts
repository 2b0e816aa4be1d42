import { leCanal } from "../../src/contract/index.ts";
import type { Memoria } from "./memory.ts";
import type { Conexao, Vivo } from "./session.ts";

/** Who lost the connection counts as there for this long, ms. */
const VOLTA = 10_000;
/** Reasons for which the silence has already lasted. */
const SILENCIO = "ping timeout";
const DE_PROPOSITO = "client namespace disconnect";

/** Who is in each channel, with the record that they publish there. */
export function cuidaPresencas(io: Vivo, memoria: Memoria) {
  const conta = (canal: string, mudou: Record<string, object | null>) => io.to(canal).emit("pres", canal, mudou);

  async function poe(c: Conexao, canal: string, registro: object) {
    c.data.presencas[canal] = registro;
    await memoria.poe(canal, c.data.conta, c.data.conexao, registro);
    conta(canal, { [c.data.conta]: registro });
  }

  /** `conexao` null: whichever of the account's connections it is. */
  async function tira(canal: string, quem: string, conexao: string | null) {
    if (!(await memoria.tira(canal, quem, conexao))) return;
    conta(canal, { [quem]: null });
    // Back on another server in this very moment: their news may have gone out before.
    const voltou = (await memoria.le(canal))[quem];
    if (voltou) conta(canal, { [quem]: voltou });
  }

  /** Enters again what the shared memory may have forgotten. */
  const relembra = (c: Conexao) =>
    Promise.all(
      Object.entries(c.data.presencas)
        .filter(([canal]) => c.rooms.has(canal))
        .map(([canal, registro]) => memoria.poe(canal, c.data.conta, c.data.conexao, registro)),
    );

  function caiu(c: Conexao, motivo: string) {
    const { presencas, conta: quem } = c.data;
    const conexao = c.data.conexao;
    const sai = () => {
      for (const canal of Object.keys(presencas)) tira(canal, quem, conexao).catch(() => {});
    };
    if (motivo === DE_PROPOSITO) sai();
    else setTimeout(sai, motivo === SILENCIO ? VOLTA / 3 : VOLTA).unref();
  }

  memoria.aoSumir((lista, quem) => {
    if (leCanal(lista)) conta(lista, { [quem]: null });
  });

  return { poe, tira, relembra, caiu, le: memoria.le };
}

export type Presencas = ReturnType<typeof cuidaPresencas>;
