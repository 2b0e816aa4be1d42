import { falaNoLugar, type ItemFila } from "../../characters";
import { avatarNPC } from "../../art";
import { type Corrida, linha, S, ganchos } from "../../core";
import { depoisDasCenas } from "../../race";
import { type RivalDoTicket, rivalDe, rivalTune, RIVAIS } from "../../rules";
import { salvar } from "../../save";
import { abrir, refresh, toast } from "../../shell";
import { REVANCHES } from "../story-tables/tables";
import { foraDaProva } from "../blocked-heat";
import { semAposta } from "../board/board-races";
import { climaFixo } from "../fixed-climate";
import { aqueceAdversario } from "../rivals/opponent-warm-up";
import { abreDepoisDasCenas, persDe } from "../story/story-ticket";
import { contraQuem, proximaLutaElim } from "./bracket-draw";
import { registraLutaElim } from "./bracket-end";
import { type Elim, nomeElim, type PilotoElim, RODADAS_ELIM } from "./bracket-record";

function quemCorre({ k, nome, char, sem, car, b, pers }: PilotoElim): RivalDoTicket {
  if (linha(RIVAIS, k)) return { ...rivalDe(k!), pers: persDe(k!) };
  const build = { ...b };
  const t = rivalTune(car, build);
  return { nome, ...(char ? { char } : { avatar: avatarNPC(sem ?? nome) }), car, b: build, t, pers };
}

/** The opponent of a heat, for that ticket. */
export function rivalElim(p: PilotoElim, c: Corrida): RivalDoTicket {
  const r: RivalDoTicket = { ...quemCorre(p), hist: true };
  r.etAlvo = ganchos.etAlvoHist?.(r, c, p.etAlvo) ?? p.etAlvo;
  return r;
}

/** What the opponent has to say first; null for who says nothing. */
function falaElim(E: Elim, { char }: PilotoElim): ItemFila | null {
  if (!char) return null;
  const daChave = linha(E.falas, char);
  const fala = daChave ?? (Object.hasOwn(REVANCHES, char) ? REVANCHES[char].oi : undefined);
  return fala ? falaNoLugar(E.local, char, fala) : null;
}

function bilhete(E: Elim, p: PilotoElim): Corrida {
  const { local, regras, dist, rolando, cenario, noite, noprep, clima } = E;
  const c: Corrida = {
    tipo: "elim",
    elim: E.id,
    semDia: true,
    titulo: `${E.titulo} · ${RODADAS_ELIM[E.rodada].toLowerCase()} contra ${p.nome}`,
    local,
    regras,
    dist,
    ...(rolando && { rolando }),
    premio: 0,
    ...(cenario && { cenario }),
    noite,
    ...(noprep && { noprep }),
    ...(clima && { clima: climaFixo(clima, noite) }),
    voltarTxt: "Ver a chave",
    destino: voltaElim,
    avisoSair: ["Sair da eliminatória?", "Se sair agora, você perde a bateria e fica fora da chave.", "Sair da chave"],
  };
  c.rival = rivalElim(p, c);
  return c;
}

/** Races the player's next heat. */
export function correrElim(): void {
  const E = S.elim;
  const l = proximaLutaElim(E);
  if (!E || !l) {
    refresh();
    return;
  }
  const op = contraQuem(l);
  const luta = { rodada: E.rodada, op };
  // A car that no longer passes must not hold the bracket, and every other one, for good.
  const perde = (): void => {
    E.luta = luta;
    voltaElim();
  };
  if (foraDaProva(E, "Perder a bateria (W.O.)", perde)) return;
  E.luta = luta;
  salvar();
  semAposta();
  const p = E.pil[op];
  abreDepoisDasCenas(bilhete(E, p), [falaElim(E, p)]);
}

/** Books a heat that was run; the lines that it adds to the result. */
export function elimPassada(c: Corrida, venceu: boolean): string[] {
  const E = S.elim;
  return E?.luta && c.elim === E.id ? registraLutaElim(E, venceu) : [];
}

/** Back from a heat; one that was left counts as lost. */
export function voltaElim(): void {
  const E = S.elim;
  if (E?.luta) registraLutaElim(E, false);
  depoisDasCenas(() => abrir("elim"));
}

/** The page was closed in a heat: whoever left it has lost it. */
export function abandonaLuta(): void {
  const E = S?.elim;
  if (!E?.luta || E.resultado) return;
  const nome = nomeElim(E, E.luta.op);
  registraLutaElim(E, false);
  toast(`${E.titulo}: você saiu no meio da bateria, e ${nome} passou por W.O.`, "pe");
}

/** Works the opponent's times out while the player looks at the bracket. */
export const aqueceLuta = ({ id, dia, local, noprep }: Elim, p: PilotoElim): void =>
  aqueceAdversario(`${id}|${dia}|${p.nome}`, () => quemCorre(p), { tipo: "elim", local, noprep });
