/*
 * Draws the race tab: the running room if there is one, else the reason why the player can't race,
 * else two columns to create or to join. The choices live in `RC`, and each change there redraws
 * the tab, so the columns are built from state and keep none of their own. Creating and joining
 * are handed to the hooks `SalaOnline` for groups and `RachaOnline` for 1x1, either of which may
 * be absent; their buttons are then off.
 */
import { miniaturaDoCarro } from "../../art";
import { fmt3, ganchos, S } from "../../core";
import { el, type Filho, fill } from "../../platform";
import { comSentido } from "../../i18n";
import { buildOf, tuneOf, ultimaPuxada } from "../../save";
import { segmentado } from "../../shell";
import { peakPower } from "../../sim";
import { impedeCorrer } from "../../workshop";
import { ESTADO } from "../account/cloud-state";
import { meuEt, nomeCarro, temJogo } from "../window/drivers-times";
import { semConta } from "../window/no-account";
import { aviso, bt } from "../window/pieces";
import { redesenha } from "../window/window";
import { carregarSalas, haQuantoPediu, listaSalas, RC } from "./open-rooms";

/** Who is online, filled in by the corridor that knows them: heading, list and the box for invitations. */
export const BLOCO_DOS_PILOTOS: { desenha: (() => Filho) | null; abrirRachas: (() => void) | null } = {
  desenha: null,
  abrirRachas: null,
};

/** On a phone both lists share one column. */
let lista: "pilotos" | "salas" = "pilotos";

/**
 * Power in whole cv: the highest point of the last pull if there is one, else the simulated peak
 * of the current build and tune. A pull of 98.2, 118.6 and 110 gives 119.
 */
function cvDoCarro(): number {
  try {
    const puxada = ultimaPuxada();
    const cv = puxada?.length
      ? Math.max(...puxada.map((p) => p.cv))
      : peakPower(S.cur, buildOf(S.cur), tuneOf(S.cur)).cv;
    // `NaN` becomes 0 here, and a failure gives 0 too; the caller then leaves the figure out.
    return Math.round(cv) || 0;
  } catch {
    return 0;
  }
}

/**
 * The time follows the chosen place, so switching between track and street changes it after the
 * redraw.
 */
function meuCarro(): HTMLElement {
  const et = meuEt(RC.local);
  const onde = RC.local === "rua" ? "na rua" : "na pista";
  const cv = cvDoCarro();
  return el(
    "div",
    { class: "onl-carro" },
    miniaturaDoCarro(S.cur, buildOf(S.cur)),
    el(
      "div",
      null,
      el("small", { class: "mut" }, "Seu carro"),
      el("b", null, nomeCarro(S.cur)),
      el("span", null, et === null ? `Sem tempo ${onde} ainda` : `Melhor ${onde}: ${fmt3(et)} s`),
      el("small", { class: "mut onl-troque" }, cv ? `≈ ${cv} cv · troque em Meus carros` : "troque em Meus carros"),
    ),
  );
}

/**
 * `K` ties the options to the type of the field they set: a value that `RC` can't hold under that
 * key doesn't compile.
 */
const escolha = <K extends "local" | "publica" | "serie" | "tipo" | "vagas">(
  rotulo: string,
  chave: K,
  opcoes: readonly (readonly [(typeof RC)[K], string])[],
): HTMLElement =>
  el(
    "div",
    { class: "onl-escolha" },
    el("span", { class: "mut" }, rotulo),
    segmentado(opcoes, RC[chave], (v) => {
      // Stored before the redraw, which reads it again: choosing "1x1", for instance, makes the
      // choice of places vanish.
      RC[chave] = v;
      redesenha(true);
    }),
  );

const escolhas = (): Filho[] => [
  el(
    "div",
    { class: "onl-escolhas" },
    escolha("Lugar", "local", [
      ["pista", "Pista"],
      ["rua", "Rua"],
    ]),
    escolha("Sala", "publica", [
      [true, "Pública"],
      [false, "Só com código"],
    ]),
  ),
  escolha("Formato", "serie", [
    [1, "Uma passada"],
    [3, "Melhor de 3"],
  ]),
  escolha("Tipo", "tipo", [
    ["grupo", "Vários pilotos (até 16)"],
    ["1x1", "Racha 1x1"],
  ]),
  RC.tipo === "grupo" &&
    escolha(comSentido("Vagas (na sala)"), "vagas", [
      [16, "16 pilotos"],
      [8, "8 pilotos"],
    ]),
];

/**
 * The text is both the flag and the message: when not empty it switches the buttons off and is
 * shown under them. The 1x1 race is asked first.
 */
const ocupado = (): string => ganchos.RachaOnline?.ocupado || ganchos.SalaOnline?.ocupado || "";

/**
 * `vagas` goes to groups only; a 1x1 room has no such choice, though `RC` remembers it for the
 * next group.
 */
function criar(): void {
  const { local, publica, serie, vagas } = RC;
  if (RC.tipo === "grupo") ganchos.SalaOnline?.criar({ local, publica, serie, vagas });
  else ganchos.RachaOnline?.criar({ local, publica, serie });
}

/**
 * `motivo`, why the car can't race, blocks the two 1x1 buttons but not the creation of a group
 * room. A pending action blocks both buttons.
 */
function botoesDeCriar(motivo: string | null): HTMLElement {
  const off = !!ocupado();
  const grupo = RC.tipo === "grupo";
  return el(
    "div",
    { class: "fila onl-criar" },
    bt("Racha rápido 1x1", () => ganchos.RachaOnline?.rapido(RC.local, RC.serie), {
      off: off || !!motivo || !ganchos.RachaOnline,
      title: "Entra numa sala 1x1 esperando adversário ou abre uma",
      cls: "estica",
    }),
    bt(grupo ? "Criar sala ▶" : "Criar sala 1x1", criar, {
      pri: true,
      off: off || (grupo ? !ganchos.SalaOnline : !!motivo || !ganchos.RachaOnline),
      cls: "estica",
    }),
  );
}

/** Codes have five capitals and digits. */
const limpaCodigoDeSala = (v: string): string =>
  v
    .toUpperCase()
    .replace(/[^A-Z0-9]/g, "")
    .slice(0, 5);

function entrarPorCodigo(): HTMLElement {
  const campo = el("input", {
    id: "onl-codigo-sala",
    type: "text",
    "aria-label": "Código da sala",
    placeholder: "ABCDE",
    autocomplete: "off",
    autocapitalize: "characters",
    spellcheck: "false",
    value: RC.codigo,
    // Typing "ab-12c9" leaves "AB12C": capitals first, then the dash goes, then the sixth sign.
    // The field is written only when it differs, since assigning a value can throw the caret to
    // the end.
    oninput: () => {
      RC.codigo = limpaCodigoDeSala(campo.value);
      if (campo.value !== RC.codigo) campo.value = RC.codigo;
    },
  });
  return el(
    "form",
    {
      class: "onl-codigo",
      novalidate: true,
      onsubmit: (e: SubmitEvent) => {
        // Without this the browser would submit the form itself and load the page anew.
        e.preventDefault();
        ganchos.SalaOnline?.entrar(RC.codigo);
      },
    },
    el("label", { class: "campo" }, el("span", null, "Código da sala"), campo),
    bt(comSentido("Entrar (na sala)"), null, { submit: true, off: !!ocupado() || !ganchos.SalaOnline }),
  );
}

const comoFunciona = (): HTMLElement =>
  el(
    "details",
    { class: "dobra" },
    el("summary", null, "Como funciona"),
    el(
      "p",
      null,
      "Sala com vários pilotos: até 16 na mesma sala, com a fila das puxadas, desafios 1x1 e a rodada da sala, em que até 8 largam juntos. Na sala de 16 a pista é uma só: quem não corre vê o resultado no telão do parque ou toca em Assistir para ver ao vivo. Cada um corre com o seu carro e a sua física, e a árvore desce junto. Vence quem somar menos reação + tempo nos 201 m. Queimou a largada, perdeu. Se alguém sair no meio, o outro ganha por W.O. No melhor de 3, leva quem vencer 2 passadas.",
    ),
    el(
      "p",
      { class: "mut" },
      "Compare o melhor tempo de cada um antes de desafiar: racha bom é racha parelho. Não tem aposta: vale a vitória e o ranking.",
    ),
  );

function colunaDeCriar(): HTMLElement {
  // Worked out once for both the notice and the buttons, so that they can't disagree.
  const motivo = impedeCorrer(S.cur);
  const espera = ocupado();
  return el(
    "div",
    { class: "onl-racha-criar onl-rola" },
    meuCarro(),
    motivo && aviso("Carro", motivo, "pe"),
    escolhas(),
    botoesDeCriar(motivo),
    // On a phone it stands over the lists, for the other thumb.
    entrarPorCodigo(),
    espera && el("p", { class: "mut", role: "status" }, espera),
    comoFunciona(),
    BLOCO_DOS_PILOTOS.abrirRachas && bt("Histórico e ranking de rachas", BLOCO_DOS_PILOTOS.abrirRachas),
  );
}

/**
 * Both lists are always built; the class `ve-…` only tells the styles which one was chosen.
 * `lista` lives outside the function and so survives redraws.
 */
const colunaDeEntrar = (): HTMLElement =>
  el(
    "div",
    { class: `onl-racha-entrar ve-${lista}` },
    el(
      "div",
      { class: "onl-troca" },
      segmentado(
        [
          ["pilotos", "Pilotos online"],
          ["salas", RC.salas?.length ? `Salas abertas ${RC.salas.length}` : "Salas abertas"],
        ] as const,
        lista,
        (v) => {
          lista = v;
          redesenha(true);
        },
      ),
    ),
    el(
      "div",
      { class: "onl-racha-listas onl-rola" },
      el("section", { class: "onl-pilotos" }, BLOCO_DOS_PILOTOS.desenha?.()),
      el("section", { class: "onl-salas" }, el("h3", null, "Salas abertas"), listaSalas()),
    ),
  );

/** Why nobody can race from here, with the way out of it. */
function impedimento(): Filho {
  // The order matters: first the account, then a game, and only then `S.editado`, which says
  // something only about a game that exists. Null means that the player may go on.
  const semEntrar = semConta("Entre na sua conta (ou como convidado) para correr online contra outro piloto.", "tb");
  if (semEntrar) return semEntrar;
  if (!temJogo()) return aviso("Carro", "Comece ou continue um jogo para ter um carro na pista.", "al");
  if (S.editado)
    return aviso(
      "Jogo editado",
      "Este jogo salvo foi mexido fora do jogo (arquivo, código ou armazenamento do aparelho). Ele continua jogável, mas não corre online nem entra no ranking. Comece um jogo novo para correr online.",
      "pe",
    );
  return null;
}

const SALAS_VELHAS_MS = 1_500;

/** The player's room while he is in one; else where a race begins. */
export function vistaRacha(onde: HTMLElement): void {
  // A room counts only while somebody is signed in. If both hooks held one, the group room would
  // win. Its hook then draws the whole tab, and nothing below runs.
  const sala = ESTADO.usuario && [ganchos.SalaOnline, ganchos.RachaOnline].find((m) => m?.st);
  if (sala) {
    sala.render(onde);
    return;
  }
  const nao = impedimento();
  if (nao) {
    fill(onde, nao);
    return;
  }
  fill(onde, colunaDeCriar(), colunaDeEntrar());
  // Only for a list never read. The pause of 1.5 s keeps quick redraws, such as those after each
  // choice, from sending a request apiece, and the timeout lets the present drawing finish first.
  if (!RC.salas && haQuantoPediu(performance.now()) > SALAS_VELHAS_MS) setTimeout(() => void carregarSalas());
}
