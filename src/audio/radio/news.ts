/*
 * Builds the city's news as sentences and shows one now and then as a toast. Each topic function
 * returns a list, empty when it has nothing to tell, and radioNoticias() joins them in a fixed
 * order. The timer draws from those sentences and notes what it told, and when, in the shared
 * RADIO object.
 */
import { diaDeEncontro } from "../../city";
import { CARS } from "../../catalogue";
import { S, fmt3 } from "../../core";
import { gerarQuadro, quadroPronto } from "../../events";
import { OPC } from "../../platform";
import type { ItemQuadro } from "../../save";
import { janela, modo, toast } from "../../shell";
import { climaDoDia, SEM_TEMPO, textoClimaCurto } from "../../sim";
import { RADIO } from "./radio";

/** Least time between two pieces of news, ms, and how often one is thought of. */
export const RADIO_NOTICIA_MS = 4 * 60 * 1000;
const OLHA_MS = 15_000;

const RECADOS_RIVAIS = [
  ["Marcão Turbo", "Aviso para a garagem do 71: o Imperial está acertado. Quem quiser apanhar, é só aparecer."],
  ["Kelly Nitro", "Quem perdeu para mim ontem sabe onde me achar. Revanche só com o carro lavado."],
  ["Juninho do Escape", "Escape aberto não é crime, é estilo. Sábado tem barulho na Av. Industrial."],
  ["Galego", "Comprei um comando novo. Não vou falar qual. Vem descobrir na pista."],
  ["Bia", "Módulo acertado, lambda no lugar. Hoje eu quero tempo, não conversa."],
  ["Rafa", "Tem gente andando de carro de padaria e achando que é piloto. Sem citar nomes."],
] as const;

const clima = (): string[] => [`Previsão para hoje em Pedra Alta: ${textoClimaCurto(climaDoDia(S.dia))}.`];

function encontro(): string[] {
  // Today is tested first, so with meetings on two days running only tonight's is told.
  if (diaDeEncontro(S.dia))
    return ["Hoje à noite tem encontro no Pátio do Posto Brasil: capô aberto e a escolha do carro da noite."];
  if (diaDeEncontro(S.dia + 1)) return ["Amanhã tem encontro no Pátio do Posto Brasil. Lave o carro."];
  return [];
}

type ItemLido = ItemQuadro & { nome?: string; indice?: number; cliente?: string };

/**
 * An item whose type is unknown, or which lacks the name its sentence needs, gives null and is
 * filtered out by quadro().
 */
function noticiaDoItem({ tipo, nome, indice, cliente }: ItemLido): string | null {
  if (tipo === "racha" && nome) return `Na Av. Industrial, ${nome} procura adversário para um racha hoje.`;
  if (tipo === "bracket" && nome) return `No autódromo tem bracket hoje: ${nome} já está inscrito.`;
  if (tipo === "indice")
    return `Prova por índice no autódromo hoje: quem andar abaixo de ${String(indice).replace(".", ",")} s está fora.`;
  if (tipo === "noprep") return "Hoje o autódromo está sem cola: prova no-prep para quem sabe acertar o carro.";
  return tipo === "enc" && cliente ? `Recado para a Pistarra: ${cliente} está procurando quem acerte o carro.` : null;
}

/** The station hears of today's races once they are known. */
const quadro = (): string[] =>
  (quadroPronto() ? gerarQuadro().itens : [])
    .filter((it) => !it.feito)
    .slice(0, 6)
    .map(noticiaDoItem)
    .filter((noticia) => noticia !== null);

function piloto(): string[] {
  // A missing or zero record counts as SEM_TEMPO, so the minimum is the better of track and
  // street. With 99 and 60 it is 60, which the limit below still rejects.
  const tempo = Math.min(...["pista", "rua"].map((onde) => S.records[`${S.cur}:${onde}`] || SEM_TEMPO));
  const apelido = S.piloto?.apelido;
  if (tempo >= 60 || !apelido) return [];
  return [`Na roda dos pilotos só se fala do ${CARS[S.cur].nome} de ${apelido}: ${fmt3(tempo)} s nos 201 m.`];
}

const recados = (): string[] =>
  [S.dia, S.dia + 3].map((dia) => {
    // Two days 3 apart can't meet in a list of 6, so the two messages differ: day 4 gives indexes
    // 4 and 7 % 6 = 1.
    const [quem, texto] = RECADOS_RIVAIS[dia % RECADOS_RIVAIS.length];
    return `Recado de ${quem}: "${texto}"`;
  });

const pistarra = (): string[] => ["Na Pistarra, o Vorara avisa: dinamômetro livre a tarde toda."];

/** The day's news. What can't be had is left out. */
export function radioNoticias(): string[] {
  if (!S) return [];
  return [clima, encontro, quadro, piloto, recados, pistarra].flatMap((assunto) => {
    // Caught topic by topic, so one that throws loses its own lines and the rest are still told.
    try {
      return assunto();
    } catch {
      return [];
    }
  });
}

/** Now and then the city station tells one of them while the player looks at a place. */
function daNoticia(): void {
  const agora = Date.now();
  if (OPC.radio !== "cidade" || modo !== "hub" || janela || !S) return;
  // ligaRadio() sets this clock too, so the first item waits the full four minutes after the radio
  // starts.
  if (agora - RADIO.ultimaNoticia < RADIO_NOTICIA_MS) return;
  const novas = radioNoticias().filter((n) => !RADIO.vistas.has(n));
  // Everything has been told: forget it and leave the clock alone, so the next tick, 15 s later,
  // can start afresh.
  if (!novas.length) {
    RADIO.vistas.clear();
    return;
  }
  const noticia = novas[Math.floor(Math.random() * novas.length)];
  // Remembered by its whole text, so a sentence with a new time or day's weather counts as fresh.
  RADIO.vistas.add(noticia);
  RADIO.ultimaNoticia = agora;
  toast("📻 " + noticia);
}

/**
 * Each call starts another interval and drops its handle, so call it once.
 */
export const comecaNoticias = (): void => void setInterval(daNoticia, OLHA_MS);
