import { type Build, type Corrida, S } from "../../core";
import { abreBilhete, aqueceAdversario, type ItemDeCorrida, semAposta, dialInicial } from "../../events";
import { bloqueiaEntrada } from "../../race";
import { DEGRAUS, type RivalDoTicket, carroDoItem, rivalDe, visualRealista } from "../../rules";
import { difAtual, premioDif } from "../../save";
import { climaDoDia } from "../../sim";
import { type Dele, razaoDaDistancia, tempoDeleSabido } from "../circuit/win-chance";
import { entrarElimAgenda } from "./agenda-bracket";
import { abrir, toast } from "../../shell";
import { carroDoTier, etAlvoHist, rivalDoTier } from "../../story";
import { avatarNPC } from "../../art";
import type { Oferta, RivalDaOferta } from "./agenda-record";
import { gerarAgenda } from "./week";

type RivalInventado = Extract<RivalDaOferta, { rk?: undefined }>;

const noQuadro = (id: string, { nome, degrau, paint, roda, visual }: RivalInventado): ItemDeCorrida => ({
  ...{ id, tipo: "racha", nome, degrau, paint, roda, visual },
  ...{ char: null, premio: 0, fama: 0 },
});

function quemCorre({ id, rival }: Oferta): RivalDoTicket {
  if (rival.rk !== undefined) return rivalDoTier(rival.rk, rival.tier);
  const { sem, pers } = rival;
  return { ...rivalDe(noQuadro(id, rival)), avatar: avatarNPC(sem), pers, sem };
}

/** The main rival's car as it will stand at the line. */
export function carroDoRival({ id, rival }: Oferta): { car: string; b: Build } {
  if (rival.rk !== undefined) return carroDoTier(rival.rk, rival.tier);
  const { car, b } = carroDoItem(noQuadro(id, rival));
  return { car, b: visualRealista(car, b, rival.sem) };
}

/** That car as the sums take it. */
const deleNasContas = (of: Oferta): Dele => ({
  ...carroDoRival(of),
  degrau: of.rival.rk === undefined ? DEGRAUS[of.rival.degrau] : undefined,
});

/** What the main rival runs today over the length of the race, in parts. */
export function* tempoDoRivalDaOferta(of: Oferta): Generator<void, number> {
  const { alvo, local, dist } = of;
  return alvo * difAtual().et * (yield* razaoDaDistancia(deleNasContas(of), local, dist));
}

/** That takes no time. */
export const rivalDaOfertaSabido = (of: Oferta): boolean => tempoDeleSabido(deleNasContas(of), of.local, of.dist);

/** The main rival of an offer, for that ticket. */
export function rivalAgenda(e: Oferta, c: Corrida): RivalDoTicket {
  const r: RivalDoTicket = { ...quemCorre(e), hist: true };
  r.etAlvo = etAlvoHist(r, c, e.alvoIndice ?? e.alvo);
  // The index stands on every level, and so does who aims at it.
  if (e.alvoIndice !== undefined) r.etAlvo /= difAtual().et;
  return r;
}

function comTempoMarcado({ formato, indice, local }: Oferta): Pick<Corrida, "bracket"> {
  if (formato === "indice" && indice) return { bracket: { dial: indice, rival: indice, indice: true, perto: true } };
  return formato === "bracket" ? { bracket: { dial: dialInicial(local, climaDoDia(S.dia)), rival: null } } : {};
}

/** The ticket of an offer that the player entered. */
export function ctxAgenda(e: Oferta): Corrida {
  const { id, nome, local, regras, premio, cenario, fama, dist, formato } = e;
  const rua = local === "rua";
  const c: Corrida = {
    tipo: "agenda",
    agenda: id,
    titulo: nome,
    local,
    regras,
    premio: premioDif(premio),
    ...(cenario && { cenario }),
    ...(rua && { noite: true }),
    [rua ? "famaRua" : "famaPista"]: fama,
    ...(dist === 402 && { dist }),
    ...(formato === "rolando" && { rolando: true }),
    ...comTempoMarcado(e),
    voltarTxt: "Ver a agenda",
    destino: () => abrir("agenda"),
    avisoSair: ["Sair da prova?", "A inscrição já foi paga. Você pode voltar e correr até o fim da semana.", "Sair"],
  };
  c.rival = rivalAgenda(e, c);
  return c;
}

/** Works the main rival's times out while the player reads about the race. */
export const aqueceProva = (e: Oferta): void => {
  if (e.formato !== "elim8") aqueceAdversario(e.id, () => quemCorre(e), { tipo: "agenda", local: e.local });
};

/** Runs the race that the player entered this week. */
export function correrAgenda(): void {
  const e = gerarAgenda().escolha;
  if (!e || e.feita) return;
  if (S.dia < e.dia) toast(`A prova é no dia ${e.dia}.`, "pe");
  else if (e.formato === "elim8") entrarElimAgenda(e);
  else if (!bloqueiaEntrada(e.regras, e.dist, e.local)) {
    const c = ctxAgenda(e);
    semAposta();
    abreBilhete(c);
  }
}
