import { CORRIDAS } from "../rules";
import { protege } from "../shell";
import { type Corrida, type Race, S } from "../core";
import { _passarDiaBase, CAMPEONATOS } from "../events";
import { salvar } from "../save";
import { destinoCorrida } from "../race";
import { correrSerie, passadaSerie } from "./formats/series";
import { entrarProva, passadaProva } from "./licence/licence-tests";
import { depoisDaRevanche } from "./rivals/rematches";
import { nomeRival } from "./rivals/rival-names";
import { chaveRival, linhaDoPlacar, registrarRival } from "./rivals/scoreboard";

/** How far the player was ahead at the line, s; null when somebody never got there. */
function margemDe({ rival }: Race, rt: number | null, et: number | null): number | null {
  if (!rival || rt === null || et === null) return null;
  // What the rival's reaction carries besides: the start that the dials give.
  const vantagem = rival.rt - rival.reacao;
  return rival.et + Math.max(0, rival.reacao) + vantagem - (et + rt);
}

/** A story championship takes one day: when it is lost, or won. */
function diaDoCampeonato({ camp, round = 0 }: Corrida, venceu: boolean): void {
  const def = camp && Object.hasOwn(CAMPEONATOS, camp) ? CAMPEONATOS[camp] : null;
  if (camp && S.camp[camp] && def && (!venceu || round + 1 >= def.rounds.length)) _passarDiaBase();
}

/** The next run of a night or a test follows at once; where it can't, the player stands before its card. */
function segueCorrendo(c: Corrida, { s }: Race, corre: () => void): void {
  if (s.broke) return;
  const sai = destinoCorrida(c);
  c.voltarTxt = "Próxima passada";
  c.destino = () => {
    sai();
    corre();
  };
}

function conta(c: Corrida, R: Race, venceu: boolean, rt: number | null, et: number | null): string[] {
  const margem = margemDe(R, rt, et);
  if (c.tipo === "camp" && c.semDia) diaDoCampeonato(c, venceu);
  if (c.serie) {
    const linhas = passadaSerie(c, R.rival, venceu, margem);
    if (S.serie) segueCorrendo(c, R, () => correrSerie(c.ev!));
    return linhas;
  }
  if (c.prova) {
    const linhas = passadaProva(c, et, !R.foul && !R.s.broke);
    const { prova } = S;
    if (prova) segueCorrendo(c, R, () => entrarProva(prova.id));
    return linhas;
  }
  const k = CORRIDAS[c.tipo].treino ? null : chaveRival(R.rival);
  const r = registrarRival(k, venceu, { onde: c.titulo, margem });
  if (!k || !r) return [];
  if (c.tipo === "revanche") depoisDaRevanche(c, venceu);
  salvar();
  return [linhaDoPlacar(nomeRival(k), r)];
}

/** What the story makes of a finished run; its result lines. */
export const passadaDaHistoria = (
  c: Corrida,
  R: Race,
  venceu: boolean,
  rt: number | null,
  et: number | null,
): string[] => (S && protege("história: depois da passada", () => conta(c, R, venceu, rt, et))) || [];
