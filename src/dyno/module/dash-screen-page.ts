/*
 * Lets the player choose which values the module's own screen shows, with a painted preview beside
 * the lists. The arrangement is kept in S.telaRq under the car's id, and a car without an entry
 * has the factory's. A choice replaces one field of the current arrangement, is stored and saved,
 * and then the page is redrawn through the callback. The preview runs the screen's painter on
 * sample readings, fitted in part to the engine and the tune.
 */
import { type Build, emFatias, S, type Tune } from "../../core";
import { canvasDe, el, K } from "../../platform";
import {
  adiantaPainelProgramavel,
  CAMPOS_TELA_RQ,
  type CampoTelaRq,
  campoTelaRqOk,
  type DadosModulo,
  painelProgramavel,
  type TelaRq,
  telaRqDe,
} from "../../instruments";
import { salvar } from "../../save";
import { protege, toast } from "../../shell";
import type { E } from "../../sim";
import { botaoEcu, filaEcu, notaEcu } from "./page-parts";

/** How the fields of the module's screen are offered. */
export const NOME_CAMPO_RQ: Readonly<Record<CampoTelaRq, string>> = {
  boost: "Pressão do turbo",
  tps: "Acelerador (TPS)",
  tAr: "Temperatura do ar",
  comb: "Pressão do combustível",
  ponto: "Ponto de ignição",
  tMotor: "Temperatura do motor",
  oleo: "Pressão do óleo",
  bat: "Bateria",
  duty: "Duty dos bicos",
  ms: "Tempo de injeção",
  lam: "Lambda",
  patina: "Patinação",
  egt: "Temperatura do escape (EGT)",
  debito: "Débito",
};

/**
 * Preview size in drawing units. The canvas is K times larger and its context is scaled by K, so
 * the painter keeps to these units at any pixel density.
 */
const L_PREVIA = 300;
const A_PREVIA = 158;

/** The values that this engine can show, in the order in which they are offered. */
export const camposDoMotor = (E: Pick<E, "turbo" | "diesel">): CampoTelaRq[] =>
  CAMPOS_TELA_RQ.filter((k) => campoTelaRqOk(k, !!E.turbo, !!E.diesel));

/** Keeps the arrangement of one car's screen; none gives back the factory's. The caller saves. */
export function poeTelaRq(id: string, tela: TelaRq | null): void {
  // The car's entry is taken out first, so passing null leaves no key behind. A new object
  // replaces the old one, and the entries of other cars are carried over.
  const { [id]: _antes, ...outras } = S.telaRq ?? {};
  S.telaRq = tela ? { ...outras, [id]: tela } : outras;
}

/** The car at speed, standing still for a picture. */
function amostra(b: Build, t: Tune, E: E, cfg: TelaRq): DadosModulo {
  const turbo = !!E.turbo;
  // Engine speed and scale follow the engine's limit: with E.lim at 7000, rpm is 0.72 × 7000 =
  // 5040, rounded to 5000, and the scale ends at 7800 rounded up to 8000. Boost follows the
  // spring, taken as 0.8 when it is zero and never shown below 0.6 on a turbo engine.
  return {
    cfg,
    ecu: b.ecu,
    diesel: !!E.diesel,
    turbo,
    rpm: Math.round((0.72 * E.lim) / 100) * 100,
    max: Math.ceil((E.lim + 800) / 1000) * 1000,
    lim: t.limiter,
    shift: t.shift,
    marcha: "3",
    marchaN: 3,
    nMarchas: t.gears.length || 5,
    vel: 128,
    boost: turbo ? Math.max(0.6, Math.round(10 * (E.spring || 0.8)) / 10) : 0,
    tps: 1,
    lam: turbo ? 0.8 : 0.88,
    adv: 24,
    tMotor: 91,
    tAr: turbo ? 48 : 31,
    oleo: 5.4,
    comb: (E.injecao ? 3 : 0.3) + (turbo ? 1 : 0),
    bat: 13.9,
    duty: 0.62,
    ms: 9.4,
    patina: 0.04,
    flags: [
      ["2STEP", false, "#39ff14"],
      ["CORTE", false, "#ff8c00"],
      ["KNOCK", false, "#ff2a2a"],
    ],
  };
}

/** The first painting takes as long as the rest of the page: it has turns of its own. */
let pintada = false;

/**
 * Returns the canvas at once. On the first use it is still blank at that moment, and the picture
 * arrives in a later turn.
 */
function previa(b: Build, t: Tune, E: E, cfg: TelaRq): HTMLElement {
  const [c, g] = canvasDe(L_PREVIA * K, A_PREVIA * K);
  c.className = "ecu-previa";
  c.setAttribute("role", "img");
  c.setAttribute("aria-label", "Prévia da tela do Módulo");
  g.scale(K, K);
  const dados = amostra(b, t, E, cfg);
  const pinta = (): void => {
    protege("módulo: prévia", () => painelProgramavel(g, 0, 0, L_PREVIA, A_PREVIA, dados));
  };
  // The flag belongs to the module, not to one canvas: after the first finished painting, later
  // previews are drawn immediately, so changing a field does not flash an empty picture.
  if (pintada) pinta();
  else {
    const partes = function* (): Generator<void> {
      // Prepares with the same size and data as the painting after the yield, which splits the
      // work over two turns.
      adiantaPainelProgramavel(L_PREVIA, A_PREVIA, dados);
      yield;
      pinta();
      // Set only once the painting has returned. If the work stops at the yield, the next preview
      // still goes the divided way.
      pintada = true;
    };
    emFatias(partes(), () => {}, { aVista: true });
  }
  return c;
}

/** What the module's own screen shows while driving. */
export function paginaPainelRq(id: string, b: Build, t: Tune, E: E, redesenha: () => void): HTMLElement[] {
  // The handlers below build on this one reading. The callback therefore has to rebuild the page
  // after a change; otherwise a second choice would start from the old arrangement and undo the
  // first.
  const cfg = telaRqDe(id, !!E.turbo, !!E.diesel);
  const campos = camposDoMotor(E);
  // Makes one labelled list. The com callback receives the chosen field and returns a complete
  // arrangement with only that place replaced, so the same code serves the large value and the
  // small ones.
  const escolha = (nome: string, atual: CampoTelaRq, com: (k: CampoTelaRq) => TelaRq): HTMLElement => {
    const lista = el(
      "select",
      {
        onchange: () => {
          // Stored before saving, since poeTelaRq only changes the state in memory.
          poeTelaRq(id, com(lista.value as CampoTelaRq));
          salvar();
          redesenha();
        },
      },
      campos.map((k) => el("option", { value: k, selected: k === atual }, NOME_CAMPO_RQ[k])),
    );
    return el("label", { class: "campo" }, nome, lista);
  };
  return [
    notaEcu(
      "Escolha o que a tela do Módulo mostra na corrida, na rua e no dinamômetro. A marcha, a velocidade, o giro e a lambda ficam sempre.",
    ),
    el(
      "div",
      { class: "ecu-painel" },
      previa(b, t, E, cfg),
      el(
        "div",
        { class: "ecu-campos" },
        escolha("Valor grande (ao lado do giro)", cfg.topo, (topo) => ({ ...cfg, topo })),
        cfg.grade.map((k, i) =>
          escolha(`Pequeno ${i + 1}`, k, (novo) => ({ ...cfg, grade: cfg.grade.map((g, j) => (j === i ? novo : g)) })),
        ),
      ),
      filaEcu(
        botaoEcu("VOLTAR AO PADRÃO", () => {
          poeTelaRq(id, null);
          salvar();
          redesenha();
          toast("Tela do Módulo como a de fábrica", "ok");
        }),
      ),
    ),
  ];
}
