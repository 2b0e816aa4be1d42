import { CORRIDAS } from "../../rules";
import { $, abreLugar } from "../../platform";
import { type Corrida, S } from "../../core";
import { salvar } from "../../save";
import { local, poeLocal, abrir, fecharJanela, modal, poeModo } from "../../shell";
import { fechaGasto } from "../run/burnout";
import { soltaTeclas } from "../input";
import { corrida, poeCorrida, poeRace, race } from "../state";
import { devolveAposta } from "./ticket";

/** Removes the leave button: the car started. */
export const tiraSair = (): void => $("#btn-sair-c")?.remove();

/** The race screen has no race any more. */
export function fechaCorrida(): void {
  poeRace(null);
  poeCorrida(null);
  soltaTeclas();
  abreLugar();
}

/** Leaving a story championship loses the entry. */
function saiDoCampeonato(c: Corrida): void {
  if (c.tipo !== "camp" || !c.camp) return;
  S.camp[c.camp] = { round: 0, campea: !!S.camp[c.camp]?.campea };
}

function sai(c: Corrida): void {
  saiDoCampeonato(c);
  interrompe();
  destinoCorrida(c)();
}

/** The race ends without a result, and its stake goes back; also when the game itself breaks it off. */
export function interrompe(): void {
  if (race) fechaGasto(race);
  devolveAposta(corrida);
  salvar();
  fechaCorrida();
}

/** Gives the race up, after asking where the ticket demands it. */
export function desistir(): void {
  const c = corrida;
  if (!c) return;
  const aviso =
    c.avisoSair ??
    (CORRIDAS[c.tipo].treino
      ? null
      : ["Desistir da corrida?", "Inscrição paga não volta. Em campeonato, você sai da disputa."]);
  if (!aviso) {
    sai(c);
    return;
  }
  const [titulo, texto, botao = "Desistir"] = aviso;
  // Staying has the focus: a key still held from the race must not throw the entry away.
  modal(titulo, texto, [
    { t: "Ficar", pri: true },
    { t: botao, fn: () => corrida === c && sai(c) },
  ]);
}

const voltaAoAutodromo = (): void => {
  poeLocal("autodromo");
  poeModo("hub");
  fecharJanela();
};

/** What leaves the race screen for the ticket's destination. */
export function destinoCorrida(c: Corrida): () => void {
  if (c.destino) return c.destino;
  if (c.etapa) return () => abrir("etapa");
  const { janela, treino } = CORRIDAS[c.tipo];
  if (janela) return () => abrir(janela.id);
  if (treino) return voltaAoAutodromo;
  return () => abrir("quadro", { filtro: local === "rua" ? "rua" : "pista" });
}
