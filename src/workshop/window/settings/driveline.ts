/*
 * Adds the settings of the clutch, gearbox and final drive. Clutch and gear ratios are changed in
 * the tune directly, while the final drive is only read out and tried: a button starts a generator
 * that runs one pass for each ratio in slices, and the finished list replaces the waiting note.
 * Changes call `fichaAtualiza`, so that the figures kept elsewhere in the window can follow.
 */
import { caixaCambio, caixaConv, CARS, ehAwd, finalDe, medDe, PARTS, nivelDoModulo } from "../../../catalogue";
import { el, type Filho, fill } from "../../../platform";
import { emFatias, comCasas, fmt1, fmt2 } from "../../../core";
import { refresh, stepper, uVel, vel } from "../../../shell";
import { salvar } from "../../../save";
import { type PassadaNaPista, passadaNaPista, textoDaPassada, valeTempo } from "../../../rules";
import { copia, ESCALA, tem3Step } from "../../../sim";
import { botao, caixa, nota } from "../../panels/notice";
import { rpm } from "../boxes/box-parts";
import { mostraSistema } from "../navigation";
import { fichaAtualiza } from "../window-state";
import { type AcertoOf, ajuste } from "./setting";

const mudou = (): void => fichaAtualiza?.();

/**
 * Adds nothing for a gearbox that `caixaConv` recognises. The launch speed has three cases: a
 * 3-step sends the player to the ignition, an engine module below level 2 gets the control here,
 * and from level 2 on it isn't offered here. The slip time follows in each case.
 */
export function acertoEmbreagem(c: AcertoOf): void {
  const { b, t, add } = c;
  if (caixaConv(b)) return;
  if (tem3Step(b)) {
    add(
      el(
        "div",
        { class: "fila" },
        el(
          "span",
          null,
          `Com o 3-step a largada é o PRE-STAGE (${rpm(t.largada)}): pé no fundo, o aparelho segura o giro.`,
        ),
        botao("Regular o 3-step", () => mostraSistema("ign")),
      ),
    );
  } else if (nivelDoModulo(b.ecu) < 2) {
    add(
      ajuste(
        c,
        "Rotação de largada (pé marcado)",
        "Sem 2-step, é a rotação que você segura com a embreagem apertada. Alta demais, patina; baixa demais, o motor morre na saída.",
        "largada",
        { ...ESCALA.largada, fmt: rpm, mudou },
      ),
    );
  }
  // Stored in tenths of a second: 8 reads as 0.8 s.
  add(
    ajuste(
      c,
      "Regulagem da embreagem",
      "Tempo que ela patina na saída. Mais tempo segura o giro e evita patinar o pneu; demais, perde largada.",
      "rampa",
      { ...ESCALA.rampa, fmt: (v) => `${fmt1(v / 10)} s`, mudou },
    ),
  );
}

/** Road speed at an engine speed, in the player's unit. */
const velocidade = (giro: number, relacao: number, raio: number): number =>
  Math.round(vel((giro / 60 / relacao) * 2 * Math.PI * raio));

function relacoes({ id, b, t, add }: AcertoOf): void {
  // Halves the diameter and divides it by 1,000, so 620 gives a radius of 0.31.
  const raio = medDe(id, b, "T").diam / 2000;
  // A final drive of 0 or none in the tune stands for the catalogue's.
  const final = t.final || CARS[id].final;
  const dica = (i: number): string => {
    const g = t.gearsComp[i];
    // Road speed stays the same through a change, so engine speed falls with the ratios: from
    // 6,000 rpm, going from 3.00 to 2.00 lands at 4,000. First gear has nothing before it and no
    // drop.
    const cai = i > 0 ? ` · cai para ${rpm(Math.round((t.shift * g) / t.gearsComp[i - 1]))} na troca` : "";
    return `até ≈ ${velocidade(t.shift, g * final, raio)} ${uVel()}${cai}`;
  };
  add(
    el("h3", null, "Relações de marcha"),
    nota(
      `Velocidade em cada marcha no shift light (${rpm(t.shift)}). Primeira curta arranca forte mas patina; marchas muito abertas derrubam o giro na troca.`,
    ),
    t.gearsComp.map((_, i) =>
      stepper(
        `${i + 1}ª marcha`,
        dica(i),
        () => t.gearsComp[i],
        (v) => {
          // Changes the array in place. The hint of the next gear depends on this ratio as well,
          // which is why the stepper ends with a `refresh`.
          t.gearsComp[i] = v;
          salvar();
          mudou();
        },
        { ...ESCALA.relacao, fmt: comCasas(2), depois: refresh },
      ),
    ),
  );
}

/** Ratios of the factory gearbox: set one by one with the competition gears, else read out. */
export function acertoMarchas(c: AcertoOf): void {
  const { b, t, cliente, add } = c;
  if (caixaCambio(b) !== "serie") return;
  const deCorrida = b.cambio === "competicao";
  if (deCorrida && !cliente) relacoes(c);
  // The short gearbox multiplies the stored ratios by 1.12, so 3.00 reads 3.36; competition gears
  // are shown as they are set. A customer's car gets just this readout.
  const marchas = deCorrida ? t.gearsComp : t.gears.map((g) => (b.cambio === "curto" ? g * 1.12 : g));
  add(caixa("", "Marchas", marchas.map((g, i) => `${i + 1}ª ${fmt2(g)}`).join(" · ")));
}

interface Relacao {
  final: number;
  p: PassadaNaPista;
}

/** Every final drive that the model takes, run with the car's own setup; the car itself stays as it is. */
function* simulaRelacoes({ id, b, t }: AcertoOf): Generator<void, Relacao[]> {
  const { kind, final } = CARS[id];
  // Only differentials for this kind of drive that carry a ratio of their own can be tried.
  const doCatalogo = PARTS.dif.filter((p) => p.fam === kind && p.final).map((p) => p.final!);
  // Copied once at the start, so every ratio is run with the same setup even if the player changes
  // something between two slices.
  const [carro, acerto] = [copia(b), copia(t)];
  const relacoes: Relacao[] = [];
  for (const f of [final, ...doCatalogo]) {
    relacoes.push({
      final: f,
      p: yield* passadaNaPista(id, carro, { ...acerto, final: f }, { b: carro, t: acerto }),
    });
  }
  return relacoes;
}

function resultado(relacoes: readonly Relacao[], instalada: number): Filho {
  // Passes whose time doesn't count can't win. On equal times the earlier stays, so the factory
  // ratio, which is run first, beats a later one; if none counts, this is null and no row is
  // marked.
  const melhor = relacoes
    .filter(({ p }) => valeTempo(p))
    .reduce<Relacao | null>((a, z) => (a && a.p.et <= z.p.et ? a : z), null);
  return [
    el("b", null, "Simulação no autódromo com o acerto atual"),
    relacoes.map((r) =>
      el(
        "div",
        { class: "fila" },
        el("span", { class: r === melhor ? "chip ok num" : "chip num" }, fmt2(r.final)),
        textoDaPassada(r.p),
        r === melhor && " ← melhor",
        Math.abs(r.final - instalada) < 0.001 && " (instalada)",
      ),
    ),
  ];
}

export function acertoDiferencial(c: AcertoOf): void {
  const { id, b, t, cliente, add } = c;
  const tracao = ehAwd(b)
    ? "4x4 integral (a coroa vale para os dois diferenciais)"
    : CARS[id].kind === "fwd"
      ? "Tração dianteira"
      : "Tração traseira";
  add(caixa("", "Relação", `Relação final ${fmt2(finalDe(id, b))}. ${tracao}.`));
  // A customer's car gets the readout but no simulation.
  if (cliente) return;
  const saida = el("div", { class: "pilha", role: "status" });
  const simula = botao("Simular todas as relações", () => {
    // Disabled until the results are in, so that a second click can't start another run into the
    // same area.
    simula.disabled = true;
    fill(saida, nota("Simulando…"));
    emFatias(
      simulaRelacoes(c),
      (relacoes) => {
        simula.disabled = false;
        // The installed ratio is read when the run ends, so the mark fits the tune of that moment.
        fill(saida, resultado(relacoes, t.final || CARS[id].final));
      },
      { espera: () => saida.isConnected },
    );
  });
  add(el("div", { class: "fila" }, simula), saida);
}
