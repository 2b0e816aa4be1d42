import { CARS, mkBuild, normSaida, PINTURAS, saidaDoEscape, turboNoBuild } from "../../catalogue";
import { arredonda, type Build, clamp, deUmaVez, linha, pick, S, type Tune, rngDe } from "../../core";
import {
  type Degrau,
  DEGRAUS,
  degrauVariado,
  RIVAIS,
  tuneDegrauEmPartes,
  NPC_APELIDOS,
  NPC_NOMES,
  nomeNPC,
  PERSONALIDADES,
  type RivalDoTicket,
} from "../../rules";
import { difAtual } from "../../save";
import { avatarNPC } from "../../art";
import { CIRC_SLOTS, type FaseDeCorrida } from "./phases";
import type { Vaga } from "./standing";

declare module "../../rules/rivals/ticket-rival" {
  interface RivalDoTicket {
    /** Race of the circuit's phase, from 0, or its boss. */
    slot?: number;
    chefe?: boolean;
  }
}

/** Every target is this much quicker than its phase's band. */
export const APERTO_CIRC = 0.985;

/** Drivers of the story whose cars race in the highest phases, the strongest last. */
export const DEGRAUS_FL_IDS = ["galego7", "kelly3", "bia2", "rafa7", "marcao3", "farol7", "bras", "valdir3"];

// Drawn by index: the order decides who a driver is.
const RODAS = [
  ...["estrela5", "colmeia", "malha", "petala8", "disco", "beadlock", "duplo7", "drag5p", "furos5p", "furos8"],
  ...["trama", "turbina5", "tala7"],
];
const SAIDAS = ["traseira", "lateral", "lateral", "capo", "capo"];
const PONTOS_DA_LATERAL = ["alto", "alto", "baixo", "frente"] as const;

/** A rival whose car isn't set up yet. */
export type PerfilRival = Omit<RivalDoTicket, "t"> &
  Required<Pick<RivalDoTicket, "avatar" | "pers" | "semente" | "etAlvo">> & { degrau: Degrau };

export const degrausFL = (): Degrau[] =>
  DEGRAUS_FL_IDS.flatMap((id) => {
    const r = linha(RIVAIS, id);
    return r && r.car in CARS ? [{ car: r.car, b: r.build }] : [];
  });

function carroDaVaga(F: FaseDeCorrida, slot: number, r: () => number): Degrau {
  const melhores = F.fl ? degrausFL() : [];
  const n = melhores.length;
  if (n) return melhores[Math.min(n - 1, Math.floor(((slot + r()) / CIRC_SLOTS) * n))];
  const [de, ate] = F.degraus;
  const passo = Math.round(de + ((ate - de) * slot) / (CIRC_SLOTS - 1));
  return degrauVariado(clamp(passo, 0, DEGRAUS.length - 1), r);
}

/** A prepared turbo car shows it: where exhaust and wastegate come out. */
function poeEscape(car: string, b: Build, semente: string, fl: boolean): void {
  if (b.visual !== "prep" || b.turbo === "none") return;
  const r = rngDe(semente + "|esc");
  b.saida = pick(r, SAIDAS);
  b.saidaXY = pick(r, PONTOS_DA_LATERAL);
  normSaida(car, b);
  if (!["traseira", "zoomies"].includes(saidaDoEscape(b).fim) && rngDe(semente + "|aberto")() < 0.2) b.saida = "aberto";
  if (turboNoBuild(b) && rngDe(semente + "|wg")() < (fl ? 0.5 : 0.25)) b.wgSaida = "baixo";
}

const sementeDe = (F: FaseDeCorrida, slot: number): string => `${F.id}|${slot}|${S.piloto.nome}|${S.criado || 0}`;

/** The first draws of a driver; another nickname where one of the phase goes by that name already. */
function nomeDaVaga(F: FaseDeCorrida, slot: number, r = rngDe(sementeDe(F, slot))): string {
  const primeiro = pick(r, NPC_NOMES);
  const nomes = [pick(r, NPC_APELIDOS), ...NPC_APELIDOS].map((apelido) => nomeNPC(primeiro, apelido));
  const antes = Array.from({ length: slot }, (_, k) => nomeDaVaga(F, k));
  return nomes.find((nome) => !antes.includes(nome)) ?? nomes[0];
}

/** The driver of a race: always the same one in the same game. */
export function perfilRival(F: FaseDeCorrida, slot: number): PerfilRival {
  const semente = sementeDe(F, slot);
  const r = rngDe(semente);
  // Every draw counts: their order stands.
  const nome = nomeDaVaga(F, slot, r);
  const pers = pick(r, Object.keys(PERSONALIDADES));
  const degrau = carroDaVaga(F, slot, r);
  const { car } = degrau;
  const paint = pick(r, PINTURAS);
  const roda = pick(r, RODAS);
  const visual = F.local === "pista" || r() < 0.5 ? "prep" : "serie";
  const b = mkBuild(car, { ...degrau.b, paint, roda, visual, num: 2 + Math.floor(97 * r()) });
  poeEscape(car, b, semente, !!F.fl);
  const [lenta, rapida] = F.faixa;
  const alvo = lenta + ((rapida - lenta) * slot) / (CIRC_SLOTS - 1);
  const etAlvo = arredonda(alvo * APERTO_CIRC * difAtual().et, 2);
  return { nome, avatar: avatarNPC(semente), car, b, etAlvo, pers, semente, slot, degrau };
}

/** The boss that the game makes up; null where the story has one. */
export function perfilChefe(F: FaseDeCorrida): PerfilRival | null {
  const { chefe, id, fl } = F;
  if (!("gerado" in chefe)) return null;
  const semente = `${id}|chefe|${S.criado || 0}`;
  const degrau = (fl && degrausFL().at(-1)) || DEGRAUS[DEGRAUS.length - 1];
  const { car } = degrau;
  const enfeite = { paint: "preto", roda: "beadlock", visual: "prep", num: 1, saida: "capo" };
  const b = mkBuild(car, { ...degrau.b, ...enfeite });
  if (turboNoBuild(b)) b.wgSaida = "baixo";
  return {
    nome: chefe.nome,
    avatar: avatarNPC(semente),
    car,
    b,
    etAlvo: chefe.et * APERTO_CIRC * difAtual().et,
    pers: "cascudo",
    semente,
    chefe: true,
    ...(id === "f8" && { rid: "fantasma" }),
    degrau,
  };
}

export const perfilDe = (F: FaseDeCorrida, vaga: Vaga): PerfilRival | null =>
  vaga === "chefe" ? perfilChefe(F) : perfilRival(F, vaga);

/** The rival with the car set up, in parts: some cars are tried out for it. */
export function* prontoParaCorrer({ degrau, ...r }: PerfilRival): Generator<void, RivalDoTicket & { t: Tune }> {
  return { ...r, t: yield* tuneDegrauEmPartes(degrau, r.b) };
}

/** The opponent of a race as its ticket wants it. */
export const rivalCircuito = (F: FaseDeCorrida, slot: number): RivalDoTicket =>
  deUmaVez(prontoParaCorrer(perfilRival(F, slot)));

export function chefeGerado(F: FaseDeCorrida): RivalDoTicket | null {
  const perfil = perfilChefe(F);
  return perfil && deUmaVez(prontoParaCorrer(perfil));
}
