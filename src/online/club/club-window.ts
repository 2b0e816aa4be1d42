/*
 * Builds the part of the club that can be read and pressed: a bar, the doors, the people present
 * and the wall of fame. The whole is appended once; later redraws refill elements that already
 * stand in the page, and do nothing while the club is closed. Every redraw reads the access state
 * and PREDIO anew, so that state has to change before a redraw is asked for.
 */
import { LUZ_DA_PORTA, plantaDoClube, type PortaDoClube, portasDoClube } from "../../city";
import { ganchos } from "../../core";
import { $, el, type Filho, fill } from "../../platform";
import { guardaFoco, semDedo, toast, UI, VW } from "../../shell";
import { SEM_CONEXAO } from "../account/error-texts";
import { alturas, barraDoClube, salaoDoClube } from "../doors/club";
import { chipN } from "../window/online-count";
import { aviso, bt } from "../window/pieces";
import { acessoClube, AVISOS } from "./access";
import { clubeAberto, PREDIO, VAGAS } from "./building";
import { caixaNaTela } from "./frame";
import { vagasDoClube } from "./places";
import { muralDaFama } from "./wall-view";

const PORTAS_CLUBE: Readonly<Record<PortaDoClube, readonly [nome: string, texto: string]>> = {
  racha: ["Salas e rachas", "Racha online, salas e a rua da cidade"],
  ranking: ["Ranking e fantasmas", "Os melhores tempos e o fantasma de cada um"],
  camp: ["Campeonatos", "As copas online da semana"],
  equipe: ["Equipes", "A sua equipe e as outras"],
  chat: ["Chat", "Conversa com a cidade e com a equipe"],
  conta: ["Conta", "Entrar, criar conta e o seu perfil"],
};

/** Walks through a door into its part of the Online window. */
function portaClube(porta: PortaDoClube): void {
  // Asked again at the press, since the network may have gone after the doors were drawn. Without
  // an account every door leads to "conta".
  const acesso = acessoClube();
  if (acesso === "semOnline") toast("O online não está disponível nesta versão do jogo.", "al");
  else if (acesso === "semInternet") toast("Sem internet: as salas, o ranking e o chat precisam de conexão.", "al");
  else ganchos.Online?.abrir?.(acesso === "semConta" ? "conta" : porta);
}

function portas(): HTMLElement {
  const quais = portasDoClube();
  // The plan is made from the same list that is drawn below, so areas[i] belongs to the door at
  // index i.
  const { portas: areas } = plantaDoClube(VW, quais);
  // A missing account does not disable the doors, because pressing one is a way to sign in.
  const fechadas = ["semOnline", "semInternet"].includes(acessoClube());
  return el(
    "nav",
    { class: "clube-portas" },
    quais.map((porta, i) =>
      el(
        "button",
        {
          class: `clube-porta ${porta}`,
          type: "button",
          disabled: fechadas,
          style: { ...caixaNaTela(areas[i]), "--luz-da-porta": LUZ_DA_PORTA[porta] },
          onclick: () => portaClube(porta),
        },
        el("b", null, PORTAS_CLUBE[porta][0]),
        el("span", null, PORTAS_CLUBE[porta][1]),
      ),
    ),
  );
}

const plural = (n: number): string => (n === 1 ? "1 piloto" : `${n} pilotos`);

/** Who is there, or why nobody can be seen. */
function gente(): Filho {
  const acesso = acessoClube();
  if (acesso !== "ok") {
    const [chip, texto] = AVISOS[acesso];
    const entrar = acesso === "semConta" && bt("Entrar ou criar conta", () => portaClube("conta"), { pri: true });
    return aviso(chip, texto, acesso === "semConta" ? "tb" : "al", entrar);
  }
  if (PREDIO.sem) return null;
  const { pilotos, total, em } = PREDIO;
  // Never negative, as predioRecebe keeps the total at or above the list's length. With a total of
  // 20 and 16 listed, the last line speaks of 4 more.
  const mais = total - pilotos.length;
  const titulo = el(
    "header",
    null,
    el("h3", null, "Quem está no Clube agora"),
    total > 0 && el("span", { class: "chip ok clube-quantos" }, plural(total)),
  );
  // An empty list has three meanings: an answer came and nobody is there, the request failed
  // before any answer, or the first answer is still awaited.
  if (!pilotos.length)
    return [
      titulo,
      el(
        "p",
        { class: "clube-vazio" },
        em
          ? "Ninguém no Clube agora. Quem entrar aparece aqui, com o carro."
          : PREDIO.insiste.falhou
            ? SEM_CONEXAO
            : "Vendo quem está no Clube…",
      ),
    ];
  return [
    titulo,
    el("ol", { class: "clube-vagas", "data-vagas": VAGAS }, vagasDoClube()),
    mais > 0 && el("p", { class: "clube-mais" }, `E mais ${plural(mais)} no Clube.`),
  ];
}

/** Draws one part of the hall anew where it stands. */
function refaz(seletor: string, conteudo: () => Filho): void {
  semDedo(() => {
    const parte = clubeAberto() && $(seletor, UI);
    if (!parte) return;
    // Has to come before the refill, which replaces the children and would lose the focused one.
    const devolveFoco = guardaFoco(parte);
    fill(parte, conteudo());
    devolveFoco();
  });
}

export const refazGente = (): void => refaz("#clube-gente", gente);
export const refazMural = (): void => refaz("#clube-fama", muralDaFama);

/** All of it, after a change of account, network or window. */
export const refazClube = (): void =>
  semDedo(() => {
    const velho = clubeAberto() && $(".clube", UI);
    if (!velho) return;
    // Only the children are replaced below, so the root needs its height properties set again
    // here.
    for (const [nome, v] of Object.entries(alturas())) velho.style.setProperty(nome, String(v));
    const devolveFoco = guardaFoco(velho);
    fill(velho, miolo());
    devolveFoco();
  });

/**
 * The two ids are what refazGente and refazMural search for. Their wrappers are made even when
 * gente gives null, so a later redraw still finds its place.
 */
const miolo = (): Filho => [
  barraDoClube(["ok", "semConta"].includes(acessoClube()) && chipN()),
  portas(),
  el("div", { id: "clube-gente" }, gente()),
  el("div", { id: "clube-fama" }, muralDaFama()),
];

/** The hall itself is painted on the game's canvas; here is what one can read and press in it. */
export function renderClube(onde: HTMLElement): void {
  onde.append(salaoDoClube(miolo()));
}
