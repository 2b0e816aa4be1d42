/*
 * Draws the times mode of the ranking: filters, the player's own standing with the prize and
 * notes, and the list of runs. All of it reads the shared RK, and the filters change it through
 * escolhe, which drops the old rows and position and redraws. That drawing finds a load due and
 * schedules it, and the load redraws when its answers are in. Rows can also start a race against
 * the ghost of their run.
 */
import { fmt3 } from "../../core";
import { chipCategoria } from "../../events";
import { comSentido } from "../../i18n";
import { $, el, type Filho, OPC } from "../../platform";
import { chaveDif } from "../../save";
import { segmentado, uVel, vel } from "../../shell";
import { ESTADO } from "../account/cloud-state";
import { correrFantasma } from "../runs/race-ghost";
import { nomeCarro, temJogo } from "../window/drivers-times";
import { aviso, bt } from "../window/pieces";
import { irAba } from "../window/window";
import { escolherCarroRk, escolherCatRk } from "./choosers";
import { modos } from "./modes";
import { caixaPremio } from "./prize-box";
import {
  carregarRanking,
  classeDoCarro,
  classeVista,
  distRanking,
  escolhe,
  type LinhaDoRanking,
  precisaCarregar,
  RK,
} from "./times";
import { quemE } from "./who";

/**
 * Signed out, the id is undefined and matches no driver's row.
 */
const minhaLinha = (l: LinhaDoRanking): boolean => l.user_id === ESTADO.usuario?.id;

function filtros(): HTMLElement {
  // The first call also settles RK.cat, to the class of the current car or "ST-D" without one. It
  // stays there when the player changes cars, so the "seu carro" label shows only while the two
  // agree.
  const cat = classeVista();
  return el(
    "div",
    { class: "rk-filtros" },
    modos(),
    segmentado(
      [
        ["pista", "Pista"],
        ["rua", "Rua"],
      ] as const,
      RK.local,
      (local) => escolhe({ local }),
    ),
    segmentado(
      [
        [7, "Semana"],
        [null, comSentido("Sempre (desde o começo)")],
      ] as const,
      RK.dias,
      (dias) => escolhe({ dias }),
    ),
    bt(
      [
        el("span", { class: "mut rk-rotulo" }, "Categoria"),
        cat === "sem" ? "Antigos" : chipCategoria(cat),
        cat === classeDoCarro() && el("span", { class: "mut rk-rotulo" }, "seu carro"),
        el("i", { class: "rk-seta" }, "▼"),
      ],
      () => escolherCatRk((nova) => escolhe({ cat: nova })),
      { cls: "rk-escolha" },
    ),
    bt(
      [
        el("span", { class: "mut rk-rotulo" }, "Carro"),
        el("span", { class: "rk-nome" }, RK.carro ? nomeCarro(RK.carro) : "Todos"),
        el("i", { class: "rk-seta" }, "▼"),
      ],
      () => escolherCarroRk((carro) => escolhe({ carro })),
      { cls: "rk-escolha" },
    ),
    bt("↻", () => escolhe({}), { cls: "icone", title: "Atualizar" }),
  );
}

/** Offered with the first rows, and to who plays on the easy level: the list leaves out what he publishes. */
const filtroDificuldade = (): Filho =>
  (!!RK.dif || RK.dados?.some((l) => l.dificuldade) || (temJogo() && chaveDif() === "facil")) &&
  el(
    "div",
    { class: "rk-dif" },
    el("span", { class: "mut" }, "Dificuldade"),
    segmentado(
      [
        ["", "Normal para cima"],
        ["todas", "Todas"],
      ] as const,
      RK.dif,
      (dif) => escolhe({ dif }),
    ),
  );

/** Shows the player's own row, and makes it blink once. */
function verNaLista(): void {
  // Finds the row by its place directly inside the list, so vistaTempos must keep the rows as
  // children of "rk-lista".
  const linha = $(".rk-lista > .sel");
  if (!linha) return;
  linha.scrollIntoView({ block: "center" });
  linha.classList.add("rk-pisca");
  // Without taking the class off again, a second press would add what is already there and nothing
  // would blink.
  linha.addEventListener("animationend", () => linha.classList.remove("rk-pisca"), { once: true });
}

/**
 * Has three forms: an invitation to sign in, a hint when there is no position, and the position
 * itself.
 */
function voce(): HTMLElement {
  if (!ESTADO.usuario)
    return el(
      "section",
      { class: "caixa rk-voce" },
      el("b", null, "Entre na conta para aparecer no ranking"),
      el("p", { class: "mut" }, "O seu recorde de cada carro é publicado sozinho, com o fantasma."),
      bt("Entrar", () => irAba("conta"), { pri: true }),
    );
  const cat = classeVista();
  // Names the filters that the position belongs to, for instance "Rua · ST-D · nesta semana".
  const onde = [
    RK.local === "rua" ? "Rua" : "Pista",
    cat === "sem" ? "antigos" : cat,
    RK.dias ? "nesta semana" : "desde sempre",
  ].join(" · ");
  const { pos } = RK;
  if (!pos)
    return el(
      "section",
      { class: "caixa rk-voce" },
      el("b", null, "Sem tempo publicado aqui"),
      el(
        "p",
        { class: "mut" },
        OPC.publicarRanking
          ? `${onde}: bata o recorde de um carro e ele aparece.`
          : "A publicação está desligada em Configurações → Online.",
      ),
    );
  // The position comes from its own request, while the list asks for 50 rows at most. Somebody in
  // 73rd place therefore sees the card but has no row to jump to, and the button is left out.
  return el(
    "section",
    { class: "caixa rk-voce" },
    el("span", { class: "rk-pos" }, `${pos.pos}º`),
    el(
      "div",
      null,
      el("b", null, `Sua posição: ${pos.pos}º de ${pos.total} · ${fmt3(pos.et)} s`),
      el("p", { class: "mut" }, onde),
    ),
    RK.dados?.some(minhaLinha) && bt("Ver na lista", verNaLista),
  );
}

/**
 * Published speeds are in km/h, so 180 is turned back into 50 m/s before vel() gets it, and uVel()
 * names the unit shown.
 */
function linhaDoRanking(l: LinhaDoRanking): HTMLElement {
  const minha = minhaLinha(l);
  // Traits that the car lacks are falsy and drop out before the join, as does a power of null or
  // 0.
  const carro = [nomeCarro(l.carro), l.tracao === "integral" && "4x4", l.turbo && "turbo", l.cv && `${l.cv} cv`];
  return el(
    "div",
    { class: minha ? "linha rk-linha sel" : "linha rk-linha" },
    el("span", { class: l.pos <= 3 ? "rk-pos podio" : "rk-pos" }, `${l.pos}º`),
    el(
      "div",
      { class: "linha-txt" },
      quemE(l),
      el("small", null, chipCategoria(l.categoria), carro.filter(Boolean).join(" · ")),
    ),
    el(
      "div",
      { class: "linha-num" },
      `${fmt3(l.et)} s`,
      el("small", { class: "mut" }, `${Math.round(vel(l.vel / 3.6))} ${uVel()} · reação ${fmt3(l.rt)}`),
    ),
    l.tem_fantasma
      ? bt("▶ Fantasma", () => void correrFantasma(l), {
          title: minha ? "Correr contra o seu fantasma" : "Correr contra o fantasma",
        })
      : el("span", { class: "chip" }, "sem fantasma"),
  );
}

/**
 * The order of the tests matters: an error comes with null rows, which would otherwise read as
 * loading. Trying again goes through escolhe with no change, since precisaCarregar asks for
 * nothing while an error stands for the same filters.
 */
function lista(): Filho {
  const cat = classeVista();
  if (RK.erro)
    return aviso(
      "Ranking",
      RK.erro,
      "pe",
      bt("Tentar de novo", () => escolhe({})),
    );
  if (!RK.dados) return el("p", { class: "vazio carregando" }, "Carregando o ranking…");
  if (!RK.dados.length)
    return el(
      "p",
      { class: "vazio" },
      cat === "sem" ? "Nenhum tempo antigo aqui." : `Ninguém publicou tempo na ${cat} aqui ainda. Seja o primeiro!`,
    );
  return RK.dados.map(linhaDoRanking);
}

/**
 * The sentence on the weekly restart is left out for all time, and the one on 402 m appears just
 * for the classes that distRanking sends there, FC and DRG.
 */
const nota = (): HTMLElement =>
  el(
    "p",
    { class: "mut rk-nota" },
    "A melhor passada de cada piloto nos 201 m, por categoria: a categoria sai sozinha da preparação do carro (o adesivo no vidro). Logado, o seu recorde de cada carro em cada categoria entra sozinho (dá para desligar em Configurações).",
    RK.dias && " A Semana reinicia todo domingo à meia-noite (horário de Brasília).",
    distRanking(classeVista()) === 402 && [
      el("br"),
      "Nesta categoria vale a passada dos 402 m: o Funny Car e o dragster só correm no Autódromo, nos 402 m.",
    ],
  );

/** The best run of each driver, and where the player stands among them. */
export function vistaTempos(): Filho {
  // The load waits until this drawing is done. It records its filters and sets carregando before
  // its first wait, so when several drawings queued timers, the later ones find nothing to do.
  if (precisaCarregar()) setTimeout(() => precisaCarregar() && void carregarRanking());
  return [
    filtros(),
    el("div", { class: "rk-lado onl-rola" }, voce(), caixaPremio(), filtroDificuldade(), nota()),
    el("div", { class: "lista rk-lista onl-rola" }, lista()),
  ];
}
