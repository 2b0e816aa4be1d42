/*
 * Builds the settings of a carburetted engine: jets, idle, the readings of the last pull and the
 * mentor's advice. The blocks are worked out from the tune as it stands; a new jet or idle value
 * is written to the tune and saved, and `refresh` then lets the advice and the buttons follow.
 * Lessons and customers' jobs join in through optional hooks in `ganchos`, and without a hook its
 * part is simply left out.
 */
import { el, type Filho } from "../../../platform";
import { ganchos, milhar, S, fmt2 } from "../../../core";
import { ultimaPuxada, salvar } from "../../../save";
import { fotoDoRosto } from "../../../characters";
import { abrir, refresh, stepper, toast } from "../../../shell";
import { copia, ESCALA, type Escala, type Lenta, lentaDe, safeTune, textoLenta } from "../../../sim";
import { botao, caixa, nota } from "../../panels/notice";
import { ganhaJatos } from "../../fit/carry-setup";
import { type AcertoOf, contaAcerto } from "./setting";
import { frase, tr } from "../../../i18n";

/** Above these an idle isn't smooth. */
const CACA = 0.25;
const PESA = 0.25;
const FALHA = 0.03;
/** Garage level from which the mentor names numbers. */
const NIVEL_DO_ZE = 3;

type Jato = "gic" | "ar";

const NOME_JATO: Readonly<Record<Jato, string>> = { gic: "Gicleur", ar: "Corretor" };

/**
 * Fits a jet and reports the change. The order matters: `ganhaJatos` has to see the tune while the
 * old jet is still in it, and `refresh` comes last so that the buttons are drawn with the new one.
 */
function trocaJato(c: AcertoOf, campo: Jato, novo: number): void {
  // What comes out of the carburettor stays in the box.
  if (!c.cliente) ganhaJatos(c.t);
  // Kept before the write, because `contaAcerto` wants the old size and the new.
  const antes = c.t[campo];
  c.t[campo] = novo;
  salvar();
  ganchos.somUi?.("ok");
  toast(`${NOME_JATO[campo]} ${novo} instalado`, "ok");
  contaAcerto(c, campo, antes, novo);
  refresh();
}

/** One button a jet; the lesson's hints find them by their marks. */
function jatos(c: AcertoOf, campo: Jato, tamanhos: readonly number[]): HTMLElement {
  // Marks concern the main jet alone: on a customer's car one button can be the target, on the
  // player's own the whole row is marked while the lesson runs.
  const alvo = campo === "gic" && c.cliente ? ganchos.alvoAulaCofre?.()?.gic : undefined;
  const daAula = campo === "gic" && !c.cliente && ganchos.aulaAcertoAtiva?.();
  const prova = campo === "gic" ? ganchos.gicleurParaProvar?.(c) : undefined;
  // The fitted jet is added to the sizes on offer, and the set drops it if it was there: 120 and
  // 130 with 125 fitted give 120, 125, 130. The comparison is by number, since a plain sort goes
  // by text and would put 95 after 120.
  return el(
    "div",
    { class: "jatos", "data-aula": daAula && "meu-gic", "data-ajuste": campo },
    [...new Set([...tamanhos, c.t[campo]])]
      .sort((x, y) => x - y)
      .map((n) =>
        el(
          "button",
          {
            class: n === prova ? "btn num pri" : "btn num",
            type: "button",
            "aria-pressed": String(n === c.t[campo]),
            "data-aula": n === alvo && `gic:${n}`,
            onclick: () => trocaJato(c, campo, n),
          },
          n,
        ),
      ),
  );
}

/**
 * Gives one piece of advice, the first that applies: hunting goes before heaviness, and stumbling
 * comes last. A value exactly at its limit still passes, so 0.25 of hunting brings no advice.
 */
function conselhoDaLenta({ caca, pesa, falha }: Lenta): string {
  if (caca > CACA) return " Enriqueça a agulha ou ponha um gicleur principal maior.";
  if (pesa > PESA) return " Empobreça a agulha ou ponha um gicleur principal menor.";
  return falha > FALHA ? " Esse comando pede a lenta mais alta." : "";
}

function lenta({ e, t }: AcertoOf): Filho {
  const l = lentaDe(e, t);
  const conselho = conselhoDaLenta(l);
  // A stored 0 or nothing counts as not set and shows the default: the engine's natural idle for
  // the speed, 0 for the mixture. The default itself is written to the tune only through a change.
  const passo = (
    nome: string,
    dica: string,
    campo: "lentaRpm" | "lentaMist",
    padrao: number,
    o: Escala & { fmt: (v: number) => string },
  ): HTMLElement =>
    stepper(
      nome,
      dica,
      () => t[campo] || padrao,
      (v) => {
        t[campo] = v;
        salvar();
      },
      { ...o, depois: refresh },
    );
  return [
    el("h3", null, "Marcha lenta"),
    caixa(conselho ? "al" : "ok", "Lenta", `${milhar(Math.round(l.rpm))} rpm, ${textoLenta(l)}.${conselho}`),
    passo(
      "Giro da lenta (parafuso da borboleta)",
      `De fábrica esse motor pede ${milhar(l.natural)} rpm. Comando bravo pede lenta mais alta; baixa demais, o motor tropeça.`,
      "lentaRpm",
      l.natural,
      { ...ESCALA.lentaRpm, fmt: (v) => `${milhar(v)} rpm` },
    ),
    passo(
      "Mistura da lenta (agulha)",
      "Para cima, mais rica; para baixo, mais pobre. Pobre demais, o giro caça; rica demais, o motor engasga e pesa.",
      "lentaMist",
      0,
      { ...ESCALA.lentaMist, fmt: (v) => (v > 0 ? `+${v}` : String(v)) },
    ),
  ];
}

/**
 * Needs at least one point, in the order of the pull, because the last one is taken as the cut.
 */
function lidoNaPuxada(): Filho {
  const pontos = ultimaPuxada();
  if (!pontos) return null;
  // A pull that stays under 3,000 rpm is read at its last point; one with points at 2,900 and
  // 3,050 is read at 3,050.
  const em3000 = pontos.find(({ rpm }) => rpm >= 3000) ?? pontos[pontos.length - 1];
  // On equal power the earlier point stays the peak.
  const pico = pontos.reduce((melhor, p) => (p.cv > melhor.cv ? p : melhor));
  const corte = pontos[pontos.length - 1];
  return caixa(
    "",
    "Última puxada",
    `Lambda a 3.000 rpm ${fmt2(em3000.lam)} · no pico ${fmt2(pico.lam)} · no corte ${fmt2(corte.lam)}`,
  );
}

/** The jets that the mentor would start with, and which of them the player still has to buy. */
function conselhoDoZe({ id, b, t, cliente }: AcertoOf): Filho {
  const bia = S.flags["bia_equipe"] === true;
  // The `bia_equipe` flag lifts the level limit, but the hook on the next line can still keep the
  // numbers back.
  if (!bia && S.nivel < NIVEL_DO_ZE) return null;
  if (ganchos.zeDaNumero && !ganchos.zeDaNumero(cliente)) return null;
  // Worked out on a copy, so the jets in use stay as they are while advice is given.
  const { gic, ar } = safeTune(id, b, copia(t));
  const faltam = [
    !S.gic.p.includes(gic) && frase("o {0}", gic),
    !S.gic.a.includes(ar) && frase("o corretor {0}", ar),
  ].filter(Boolean);
  return el(
    "div",
    { class: "aviso" },
    fotoDoRosto(bia ? "bia" : "seu_ze"),
    el(
      "span",
      { class: "linha-txt" },
      `${bia ? "Bia" : "Seu Zé"}: “Pra essa configuração eu iria de principal ${gic} e corretor ${ar}.”`,
      faltam.length > 0 && ` Você ainda não tem ${faltam.join(tr(" nem "))}.`,
    ),
  );
}

/** Jets, air correctors and idle of a carburetted engine. */
export function acertoCarburador(c: AcertoOf): void {
  const { t, cliente } = c;
  const bancada = cliente ? " · a caixinha do Vorara também está na bancada" : "";
  // A customer's car can bring its own choice of main jets from the bench; without one the
  // player's box is used. Air correctors come from the player's box either way.
  const principais = (cliente && ganchos.gicleursBancada?.(S.cliente)) || S.gic.p;
  c.add(
    el("h3", null, "Gicleurs do carburador"),
    nota(
      "Principal maior = mais combustível (mais rico). Corretor de ar maior = mais pobre em alta rotação. Com turbo soprando no carburador, a mistura empobrece com a pressão.",
    ),
    el("b", null, `Gicleur principal (instalado: ${t.gic})${bancada}`),
    jatos(c, "gic", principais),
    ganchos.dicaGicleur?.(c),
    el("b", null, `Corretor de ar (instalado: ${t.ar})`),
    jatos(c, "ar", S.gic.a),
    lenta(c),
    lidoNaPuxada(),
    conselhoDoZe(c),
    el(
      "div",
      { class: "fila" },
      botao("Comprar gicleurs na Internet", () => abrir("internet", { cat: "gp" })),
    ),
  );
}
