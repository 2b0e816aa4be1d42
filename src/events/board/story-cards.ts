/*
 * Builds the flyers for what the missions ask for, for practice and for championships open to
 * another run, and hands each to the collector's `poe`. objetivosAbertos supplies the goals not
 * yet met, and each goal's key is looked up in the tables that `ganchos` carries; a key without a
 * row gives no flyer. The two generators yield before they build a flyer, so the caller can spread
 * the work. Fees, heats and blocks are read from the game's state at that moment.
 */
import { REGRAS, type ObjetivoMissao } from "../../rules";
import { ganchos, linha, S, brl } from "../../core";
import type { CampeonatoHistoria, EventoHistoria } from "../story-tables/races";
import { oa } from "../../characters";
import type { CartoesDoQuadro } from "./board-collector";
import { servicoDaHistoria } from "./day-cards";
import { premioDif } from "../../save";
import { bloqueios } from "../../race";
import type { ClimaPedido } from "../fixed-climate";
import type { Panfleto } from "./flyer";
import { entrarTreino } from "./practice";
import { cardRival } from "./rival-card";
import { entrarCamp, estadoCamp, premioDoTitulo } from "../story/story-championship";
import { entrarEvento } from "../story/story-event";
import { missaoPedeCamp } from "../story/story-ticket";
import { enumera, tr } from "../../i18n";

/** What the missions under way still ask for. */
export const objetivosAbertos = (): ObjetivoMissao[] =>
  (ganchos.ativas?.() ?? []).flatMap(({ id, obj }) => obj.filter((_, i) => !S.mis[id]?.obj[i]));

/** The weather that a race brings along, in a few words. */
export function textoClimaFixo({ temp, umid }: ClimaPedido): string {
  // Compared with undefined, so that 0 °C or 0% is still said; a value left out puts false in the
  // list.
  const partes = [temp !== undefined && `${temp} °C`, umid !== undefined && `${umid}% de umidade`];
  return `Clima da cidade: ${enumera(partes)}`;
}

/** A fee above the cash is one more reason. */
const semDinheiro = (inscricao: number): string[] => (inscricao > S.money ? [`Inscrição de ${brl(inscricao)}.`] : []);

/**
 * The prize goes through premioDif but the fee doesn't, so the fee shown is the very sum that
 * semDinheiro holds against the cash. Facts that don't apply come out false or undefined, and the
 * flyer drops them.
 */
const evento = (id: string, ev: EventoHistoria): Panfleto => ({
  cls: "historia",
  tipo: `HISTÓRIA · ${ev.local === "rua" ? "RUA" : "PISTA"}`,
  titulo: ev.titulo,
  texto: ev.desc,
  det: [
    ev.inscricao ? `Inscrição ${brl(ev.inscricao)}` : "Sem inscrição",
    `Prêmio ${brl(premioDif(ev.premio))}`,
    ev.dist === 402 && "Quarto de milha (402 m)",
    ev.rolando && "Racha rolando",
    ev.noprep && "No-prep (sem cola)",
    ev.clima && textoClimaFixo(ev.clima),
  ],
  rivalEl: cardRival(ev.rival),
  bloq: [...bloqueios(ev.regras, ev.dist, ev.local), ...semDinheiro(ev.inscricao)],
  btnTxt: "Correr",
  fn: () => entrarEvento(id),
  pri: true,
});

/**
 * Serves missions and repeat runs alike: `daHistoria` changes only the class, the label and the
 * button's weight.
 */
function campeonato(id: string, camp: CampeonatoHistoria, daHistoria: boolean): Panfleto {
  const { round, inscrito, campea } = estadoCamp(id);
  const { rounds } = camp;
  // Once under way, the fee no longer counts: neither its text nor the check on cash appears.
  // `round` counts from 0, so 1 in a championship of three reads "Bateria 2 de 3" and shows the
  // opponent at rounds[1]. It must stay below rounds.length, or there is no opponent to draw.
  const correndo = round > 0 || !!inscrito;
  return {
    cls: daHistoria ? "historia" : "",
    tipo: `${daHistoria ? "HISTÓRIA · " : ""}CAMPEONATO · ${tr(REGRAS[camp.regras].nome).toUpperCase()}`,
    titulo: camp.titulo,
    texto: camp.desc,
    det: [
      correndo ? `Bateria ${round + 1} de ${rounds.length}` : `Inscrição ${brl(camp.inscricao)}`,
      `Prêmio ${brl(premioDoTitulo(id, camp))}`,
      campea && `Você já foi ${oa("campeão", "campeã")}`,
      camp.dist === 402 && "402 m",
      camp.noprep && "No-prep (sem cola)",
      rounds.length !== 3 && `${rounds.length} baterias`,
      camp.clima && textoClimaFixo(camp.clima),
    ],
    rivalEl: cardRival(rounds[round]),
    bloq: [...bloqueios(camp.regras, camp.dist, camp.local), ...(correndo ? [] : semDinheiro(camp.inscricao))],
    btnTxt: correndo ? `Correr a bateria ${round + 1}` : "Inscrever",
    fn: () => entrarCamp(id),
    pri: daHistoria,
  };
}

/** What the missions under way lead to. */
export function* cartoesDasMissoes(q: CartoesDoQuadro): Generator<void> {
  // Where this hook exists, events marked `zardel` get no flyer here. The hook is only tested, not
  // called.
  const escada = !!ganchos.cartaoZardel;
  for (const o of objetivosAbertos()) {
    // Comes before every goal, even one that gives no flyer. The list of goals was made at the
    // start, so one met during a pause is still gone through.
    yield;
    const poe: CartoesDoQuadro["poe"] = (grupo, p) => q.poe(grupo, { ...p, objetivo: o });
    if (o.tipo === "evento") {
      const ev = linha(ganchos.EVENTOS, o.ev);
      if (ev && !(ev.zardel && escada)) poe(ev.local, evento(o.ev, ev));
    } else if (o.tipo === "camp") {
      const camp = linha(ganchos.CAMPEONATOS, o.camp);
      if (camp) poe("pista", campeonato(o.camp, camp, true));
    } else if (o.tipo === "encomenda") {
      const enc = linha(ganchos.ENCOMENDAS, o.enc);
      if (enc) poe("servico", servicoDaHistoria(o.enc, enc));
    }
  }
}

/** The run that a mission waits for: practice leads the story on. */
export const passadaPedida = (longa: boolean): ObjetivoMissao | undefined =>
  objetivosAbertos().find((o) => (o.tipo === "passada" || o.tipo === "tempo") && (o.dist === 402) === longa);

export function cartaoDoTreino({ poe }: CartoesDoQuadro): void {
  // Asks for a goal whose distance isn't 402; one over the quarter mile leaves this card an
  // ordinary one.
  const objetivo = passadaPedida(false);
  poe("pista", {
    cls: objetivo ? "historia" : "",
    tipo: "PISTA · TREINO LIVRE",
    titulo: "Treino no autódromo",
    texto: "Pista preparada, árvore de largada e cronometragem. Não passa o dia.",
    det: ["Sem inscrição", "Sem prêmio"],
    // Whoever may not run the 201 m practises over the quarter mile.
    bloq: bloqueios("livre", 402, "pista"),
    btnTxt: "Ir pra pista",
    fn: entrarTreino,
    pri: !!objetivo,
    objetivo,
  });
}

/** Championships that can be raced again. */
export function* cartoesDosCampeonatos({ poe }: CartoesDoQuadro): Generator<void> {
  for (const [id, camp] of Object.entries(ganchos.CAMPEONATOS ?? {})) {
    // A title already won opens it whatever the level. Otherwise it must be repeatable and the
    // level reached: one of level 3 stays hidden at level 2, and one without a level needs 1.
    const aberto = (camp.repetivel && S.nivel >= (camp.nivel ?? 1)) || S.camp[id]?.campea;
    if (!aberto || missaoPedeCamp(id)) continue;
    yield;
    poe("pista", campeonato(id, camp, false));
  }
}
