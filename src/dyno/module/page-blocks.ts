/*
 * Supplies what is drawn beneath the maps of each module page. `blocosDaPagina` picks the block by
 * page and hands it the car and the page data, and a block shows either its controls or a note on
 * why engine or module doesn't offer them. The steppers here write to the live tune and save at
 * once. The paid tune changes several things together, so it saves and redraws once, at the end.
 */
import { nivelDoModulo } from "../../catalogue";
import { type Build, ganchos, milhar, S, type Tune, brl, fmt1 } from "../../core";
import { el, type Filho } from "../../platform";
import { baixaCorte, type CarroDaBancada, pagar, salvar } from "../../save";
import { refresh, stepper, toast } from "../../shell";
import { ESCALA, pontoClimaModulo, safeTune } from "../../sim";
import { paginaClima } from "./climate-page";
import { motorHoje } from "./climate-text";
import { paginaPainelRq } from "./dash-screen-page";
import { paginaBicos } from "./engine-page";
import { geraMapaBase } from "./home-page";
import { paginaLambda } from "./lambda-page";
import { comMais, fmtGrau } from "./module-formats";
import type { PaginaEcu } from "./module-state";
import type { DadosPagina } from "./page-data";
import { botaoEcu, botaoJanela, filaEcu, notaEcu } from "./page-parts";
import { guardaMapas } from "./reference-copies";
import { listaDeAjustes } from "./settings-list";

/** Garage level from which anybody's safe tune can be had. */
const NIVEL_ACERTO = 3;

/**
 * A carburetted engine gets a note and a way to the jets. With injection, the stepper appears only
 * if the engine has a `vtec` entry; otherwise the falsy value is returned in its place.
 */
function injecao({ t }: CarroDaBancada, { E }: DadosPagina): Filho {
  if (!E.injecao) {
    return [
      notaEcu(
        "Com carburador, o módulo controla ignição, 2-step e pressão. A mistura continua no gicleur. Instale o kit de injeção para mapear a mistura.",
      ),
      filaEcu(botaoJanela("GICLEURS NO COFRE", "oficina", { sel: "alim" })),
    ];
  }
  return (
    E.vtec &&
    stepper(
      "Correção com o VTEC ligado",
      `O perfil bravo enche mais: o módulo soma isto acima de ${milhar(E.vtec.rpm)} rpm (a troca é regulada no Cofre, em Comando).`,
      () => t.injVtec || 0,
      (v) => {
        t.injVtec = v;
        salvar();
      },
      { ...ESCALA.injVtec, fmt: (v) => comMais(v, v + "%") },
    )
  );
}

/** Spark and weather. */
function notaDoPonto(id: string, b: Build, t: Tune, { R }: DadosPagina): string {
  // The order matters: a module that can't correct the spark says so first, whatever the tune's
  // switch holds.
  if (!R?.pontoClima)
    return `O ${R?.nome ?? "Módulo"} não corrige o ponto pelo clima: no calor o motor detona antes. Deixe margem.`;
  // Only an explicit false counts as off; a tune without the field is treated as corrected.
  if (t.compAr === false) return "Correção pelo clima desligada: o ponto não muda com o calor (página CLIMA).";
  // Worked out for the engine in today's weather, not for the one in the page data.
  const hoje = fmtGrau(pontoClimaModulo(motorHoje(id, b), t));
  return `Ponto pelo clima hoje: ${hoje} (o módulo atrasa sozinho no calor e com o motor quente).`;
}

function pressao({ b, t }: CarroDaBancada): Filho {
  // Level 1 gets the explanation instead of a ramp that it can't run.
  if (nivelDoModulo(b.ecu) === 1)
    return notaEcu(
      "Pressão por marcha e rampa vêm no Módulo 2 e no Módulo 3. No Módulo 1 a pressão é a da mola da wastegate, no Cofre.",
    );
  return stepper(
    "Rampa após a largada",
    "A pressão sobe aos poucos depois da largada",
    () => t.rampaBoost,
    (v) => {
      t.rampaBoost = v;
      salvar();
    },
    { ...ESCALA.rampaBoost, fmt: (v) => (v ? fmt1(v) + " s" : "desligada") },
  );
}

/** The careful map, and the sharper one that somebody is paid for. */
function mapasProntos(c: CarroDaBancada): Filho {
  const { id, b, t } = c;
  const bia = S.flags["bia_equipe"] === true;
  // With Bia on the team the tune is open at any garage level; without her, level 3 is needed.
  const serve = bia || S.nivel >= NIVEL_ACERTO;
  // Undefined when nobody has registered the hook. The paid button and its note are then left out,
  // and the base map is still offered.
  const preco = ganchos.precoMecanico?.("modulo", id, b, t);
  const nome = bia ? "ACERTO DA BIA" : "ACERTO SEGURO";
  return [
    filaEcu(botaoEcu("GERAR MAPA BASE", () => geraMapaBase(c, "Mapa base gerado: rico e com ponto atrasado"))),
    notaEcu("Rico e com ponto atrasado. Não quebra, mas deixa potência na mesa."),
    preco !== undefined && [
      filaEcu(
        botaoEcu(
          serve ? `${nome} · ${brl(preco)}` : nome,
          () => {
            // A payment that fails ends here, before the tune is touched.
            if (!pagar(preco)) return;
            // Has to come before `safeTune`, which rewrites the maps that are to be kept.
            guardaMapas(t);
            safeTune(id, b, t);
            // Runs on the finished tune and before the save, so that a lowered limiter is stored
            // with it. The speed it returns selects the longer message.
            const corte = baixaCorte(id, b, t);
            salvar();
            refresh();
            toast(
              corte
                ? `Acerto seguro aplicado. O corte ficou em ${milhar(corte)} rpm: a correia dentada não aguenta mais.`
                : "Acerto seguro aplicado",
              "ok",
            );
          },
          { serve },
        ),
      ),
      notaEcu(
        !serve
          ? "Libera na Oficina de preparação."
          : bia
            ? "Lambda e ponto com margem pequena. A Bia é da equipe: cobra metade da hora."
            : "Lambda e ponto com margem pequena. Cobra a hora de quem acerta.",
      ),
    ],
  ];
}

/** What stands under the maps of a page. */
export function blocosDaPagina(pag: PaginaEcu, c: CarroDaBancada, d: DadosPagina): Filho {
  const { id, b, t } = c;
  // Of the pages in `PaginaEcu`, "home" is the one without a case, and it gets an empty span.
  switch (pag) {
    case "inj":
      return injecao(c, d);
    case "lam":
      // Without injection there is no lambda correction to show, so a note takes the page's place.
      return d.E.injecao
        ? paginaLambda(id, b, t, d.px, d.sug, d.R)
        : notaEcu("Com carburador a mistura é do gicleur, no Cofre: o módulo não lê a sonda para corrigir.");
    case "clima":
      return paginaClima(id, b, t, d.R, d.E);
    case "painel":
      return paginaPainelRq(id, b, t, d.E, refresh);
    case "ign":
      return notaEcu(notaDoPonto(id, b, t, d));
    case "larg":
      return [
        listaDeAjustes(d.itens),
        nivelDoModulo(b.ecu) === 1 && notaEcu("2-step, ponto de largada, pressão por marcha e rampa vêm no Módulo 2."),
      ];
    case "boost":
      return pressao(c);
    case "bicos":
      return paginaBicos(id, b, t, d.E, d.px);
    case "assist":
      return mapasProntos(c);
    default:
      return el("span");
  }
}
