/*
 * Describes what the player is doing and passes it to the desktop's chat service through
 * window.rqDesktop. A timer calls mostraNoChat, which has presenca put the text together from the
 * current mode, window, save and race, and sends it only if it differs from the last one. Without
 * the desktop bridge no timer is started.
 */
import { CARS } from "../../catalogue";
import { type Corrida, ganchos, linha, modeloDe, S, VERSAO } from "../../core";
import { linkDiscord } from "../../entrance";
import { comSentido, tr } from "../../i18n";
import type { PresencaNoChat } from "../../platform";
import { corrida } from "../../race";
import { janela, modo } from "../../shell";

const PRIMEIRA_MS = 1_500;
const CADA_MS = 5_000;

const LUGARES: Readonly<Record<string, string>> = {
  oficina: "Na oficina",
  dyno: "No dinamômetro",
  modulo: "Acertando o Módulo",
  internet: "Comprando peças",
  desmanche: "No desmanche",
  carros: "Na garagem",
  circuito: "No Circuito",
  campeonatos: "Nos campeonatos",
  online: "Online",
  agenda: "Vendo a agenda",
};

/**
 * Empty without a save or for a model the catalogue lacks; callers then choose a text without a
 * car.
 */
function carro(): string {
  const modelo = S && linha(CARS, modeloDe(S.cur));
  return modelo?.curto ?? "";
}

const ato = (): string => (S && ganchos.ATOS?.[S.ato]?.nome) || "";

/** The race under way, and when it was first seen. */
let vista: { de: Corrida; em: number } | null = null;

function naCorrida(c: Corrida): [string, string] {
  const onde = c.online ? "Online" : c.local === "rua" ? "Racha na rua" : "Na pista";
  const eu = carro();
  const rival = c.rival?.nome;
  return [
    `${onde} · ${Math.round(c.dist ?? 201)} m`,
    !eu ? comSentido("Arrancada (esporte)") : rival ? `${eu} contra ${rival}` : eu,
  ];
}

/** Where the player is, and what they are doing there. */
function ondeEsta(): [detalhe: string, estado: string] {
  // The race must be present as well as the mode; without it this falls through to the main menu's
  // text.
  if (modo === "corrida" && corrida) return naCorrida(corrida);
  if (modo === "cena") return ["Modo história", ato() || "Uma cena da história"];
  const eu = carro();
  if (modo === "online") return ["Online", eu ? `Pilotando ${eu}` : "No lobby"];
  if (modo === "hub" && S) {
    // Windows not listed in LUGARES count as the garage.
    const lugar = linha(LUGARES, janela) ?? "Na garagem";
    return [eu ? `${lugar} · ${eu}` : lugar, ato() || "Modo história"];
  }
  return ["No menu principal", "Preparação e arrancada à brasileira"];
}

let comecou = 0;
let ultima = "";

function presenca(): PresencaNoChat {
  const agora = modo === "corrida" ? corrida : null;
  if (!agora) vista = null;
  else if (vista?.de !== agora) vista = { de: agora, em: Date.now() };
  const [detalhe, estado] = ondeEsta();
  return {
    detalhe: tr(detalhe),
    estado: tr(estado),
    desde: vista?.em ?? comecou,
    versao: VERSAO,
    convite: linkDiscord(),
  };
}

/** Tells the desktop's chat service what is going on, when that has changed. */
function mostraNoChat(mesmoIgual = false): void {
  const ponte = window.rqDesktop;
  if (!ponte?.discord) return;
  const nova = presenca();
  const texto = JSON.stringify(nova);
  if (texto === ultima && !mesmoIgual) return;
  // Noted before sending: a text whose sending threw isn't tried again by the timer until
  // something changes. reenviar skips the comparison.
  ultima = texto;
  try {
    ponte.discord(nova);
  } catch {
    // The game goes on without being shown.
  }
}

export function instalaPresencaNoChat(): void {
  comecou = Date.now();
  // The hook is set even without the bridge, as mostraNoChat checks for it itself.
  ganchos.PresencaDiscord = { reenviar: () => mostraNoChat(true) };
  if (!window.rqDesktop?.discord) return;
  setTimeout(() => {
    mostraNoChat();
    // The interval passes no argument, so mesmoIgual stays false and equal texts are left out.
    setInterval(mostraNoChat, CADA_MS);
  }, PRIMEIRA_MS);
}
