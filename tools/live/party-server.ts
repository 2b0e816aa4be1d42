import { type BancoDeTeste, bancoDeTeste } from "../../server/banco/testing";
import type { ArgsDe, Chama, FotoDaSala, NomeDeProcedimento } from "../../src/contract";
import type { TempoVirtual } from "./virtual-time";

/** s since 1970 at which the party begins. */
const COMECO = 1_793_500_000;

/** The real rules of the server, on a clock that follows the simulated time. */
export class ServidorDaFesta {
  private emS = 0;
  chamadas = 0;
  /** The room as the last answer showed it. */
  foto: FotoDaSala | null = null;

  private constructor(
    private readonly b: BancoDeTeste,
    private readonly tempo: TempoVirtual,
  ) {}

  static async abre(tempo: TempoVirtual, aoTirar: (canal: string, conta: string | null) => void) {
    const b = await bancoDeTeste();
    await b.sql(`create or replace function dados.agora() returns timestamptz language sql stable as
      $$ select to_timestamp(current_setting('festa.agora')::float8) $$`);
    b.banco.aoAvisar((avisos) => {
      for (const a of avisos) if (a.tipo === "tira") aoTirar(a.canal, a.conta);
    });
    const servidor = new ServidorDaFesta(b, tempo);
    await servidor.acertaRelogio();
    return servidor;
  }

  private async acertaRelogio(): Promise<void> {
    const s = Math.round(this.tempo.agora / 100) / 10;
    if (s === this.emS && this.chamadas) return;
    this.emS = s;
    await this.b.sql("select set_config('festa.agora', $1, false)", [String(COMECO + s)]);
  }

  /** A guest; the same ones in every party, so that each can be held again. */
  async piloto(n: number): Promise<string> {
    const id = `00000000-0000-4000-8000-${String(n).padStart(12, "0")}`;
    const ontem = "to_timestamp(current_setting('festa.agora')::float8) - interval '2 days'";
    await this.b.sql(`insert into dados.contas (id, apelido, criada_em) values ($1, $2, ${ontem})`, [
      id,
      `Piloto ${n}`,
    ]);
    await this.b.sql("insert into dados.perfis (id, apelido, numero) values ($1, $2, 7)", [id, `Piloto ${n}`]);
    return id;
  }

  chama(conta: string): Chama {
    const chama = this.b.como({ papel: "conta", conta });
    return async <N extends NomeDeProcedimento>(nome: N, args: ArgsDe<N>) => {
      this.chamadas++;
      await this.acertaRelogio();
      const r = await chama(nome, args);
      if (r && typeof r === "object" && "membros" in r && "fila" in r) this.foto = r as unknown as FotoDaSala;
      return r;
    };
  }

  /** Who waits in line, and the number of the last run that the queue sent to the track. */
  async fila(): Promise<{ esperam: string[]; rodada: number }> {
    const linhas = await this.b.sql("select conta, rodada, pista_em from dados.sala_membros where fila_em is not null");
    return {
      esperam: linhas.filter((l) => !l.pista_em).map((l) => l.conta),
      rodada: Math.max(0, ...linhas.map((l) => l.rodada ?? 0)),
    };
  }

  fecha(): Promise<void> {
    return this.b.fecha();
  }
}
