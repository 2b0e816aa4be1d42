/*
 * Turns the state of a live race into the run the game plays: title, weather, rival, and the
 * callbacks for its end, result, hints and way out. The rival is driven through the shared track
 * `st.vivo`. `posAgora` copies the race's flags onto it and takes the frame; `extras` then draws
 * smoke, flames and label from what that frame left there.
 */
import { defaultTune } from "../../sim";
import { type Build, type Corrida, ganchos, type Tune } from "../../core";
import { avatar, retratoDe } from "../../online";
import { type RivalDoTicket, rivalTune } from "../../rules";
import type { EstadoRacha, Oponente } from "../live/state";
import { extras } from "../replay/remote-effects";
import { quadro } from "../replay/remote-car";
import { fimDoPiloto } from "./own-race";
import { dica } from "./hints";
import { climaSala } from "./room-weather";
import { mostraNoResultado } from "../result/result-screen";
import { voltaParaSala } from "../live/leave";

/** The other driver's tune only shapes what is drawn and heard. */
function acertoDe(carro: string, b: Build): Tune {
  try {
    return rivalTune(carro, b);
  } catch {
    // A throw from `rivalTune` ends here, so a build it can't handle still gets a tune to be drawn
    // and heard with.
    return defaultTune(carro, b);
  }
}

/** What stands over the other car. */
function rotulo(st: EstadoRacha, op: Oponente): string | null {
  if (op.oculto) return "FORA DO JOGO";
  // Being hidden outranks a jump start, which is itself shown just until `fimEle` is set.
  return op.largou?.queimou && !st.fimEle ? "QUEIMOU" : null;
}

function rivalVivo(st: EstadoRacha, op: Oponente): RivalDoTicket {
  // The build must be present by now; the assertion checks nothing at run time.
  const b = op.b!;
  const T = st.vivo;
  // Made once and kept by the closure: `formaDe` compares `b` by identity, so the same object
  // spares it from measuring the car again each frame.
  const carro = { carro: op.carro, b, t: acertoDe(op.carro, b) };
  return {
    nome: op.apelido,
    car: op.carro,
    b,
    t: carro.t,
    et: 99,
    rt: 0,
    avatar: retratoDe(op.visual, op.numero) ?? avatar(op.id),
    posAgora: () => {
      // Set before `quadro`, which reads `mudo` for the engine's voice; `extras` reads `esperado`
      // and `rotulo` when it draws the label.
      T.esperado = !st.fimEle && !st.saiu;
      T.rotulo = rotulo(st, op);
      T.mudo = !!st.saiu || op.oculto;
      return quadro(T, carro);
    },
    extras: (g, fase, o) => extras(T, g, fase, o),
  };
}

export const comSigla = ({ id, apelido }: Pick<Oponente, "id" | "apelido">): string =>
  ganchos.Equipes?.comSigla(id, apelido) ?? apelido;

function titulo(st: EstadoRacha): string {
  if (st.modo === "solo") return "Puxada da fila · contra o relógio";
  if (st.modo === "rodada") return `Rodada da sala · ${st.part.size} pilotos`;
  return `${st.daFila ? "Puxada da fila" : "Racha online"} · ${comSigla(st.op!)}`;
}

function avisoSair(st: EstadoRacha): [string, string, string] {
  if (st.modo === "solo") return ["Sair da puxada?", "Você volta para a sala e sai da fila.", "Sair"];
  if (st.modo === "rodada") return ["Sair da rodada?", "Você fica fora desta rodada e volta para a sala.", "Sair"];
  const nome = st.op!.apelido;
  const ganha = `${nome} ganha por W.O.`;
  // Without a group, leaving the race also means leaving the room; with one, the player goes back
  // to it.
  if (!st.grupo) return ["Sair do racha?", `Você sai da sala e ${ganha}`, "Sair"];
  return [st.daFila ? "Sair da puxada?" : "Sair do desafio?", `Você volta para a sala e ${ganha}`, "Sair"];
}

/** The ticket of a live race's run. */
export function ticketDe(st: EstadoRacha): Corrida {
  // Title, weather and leave warning are fixed when the ticket is made, while the callbacks read
  // `st` at each call. A round of 5 drivers keeps "5 pilotos" in its title even if `part` shrinks
  // later.
  return {
    tipo: "treino",
    online: true,
    titulo: titulo(st),
    local: st.sala.local,
    regras: "livre",
    rival: st.op && rivalVivo(st, st.op),
    premio: 0,
    clima: climaSala(st.sala),
    aoTerminar: () => fimDoPiloto(st),
    aoResultado: (r) => mostraNoResultado(st, r),
    dica: (R) => dica(st, R),
    destino: () => voltaParaSala(st),
    voltarTxt: st.grupo ? "Voltar para a sala" : "Sair da sala",
    avisoSair: avisoSair(st),
  };
}
