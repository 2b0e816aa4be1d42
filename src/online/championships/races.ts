/*
 * Takes the player from a championship button to a race and the finished run back to the server.
 * Qualifying and bracket runs share the checks on the car, the race ticket, the box in the result
 * and the builder of the run. They differ in what a bad run means: in qualifying it is simply not
 * sent, while in a match it is sent as a foul or a breakage, because the match needs an answer.
 * After each delivery the panel is marked old so that the next view loads the new standing.
 */
import type { ArgsDe, PassadaDeCampeonato } from "../../contract";
import { arredonda, clamp, type Corrida, fmt3, type Race, S } from "../../core";
import { catGcDoCarro, classeGc, distCatGc, poeAbaGc } from "../../events";
import { frase, tr } from "../../i18n";
import { el } from "../../platform";
import { abrirCorrida, cvLimite, race } from "../../race";
import { buildOf } from "../../save";
import { abrir, daqui, semDedo, toast } from "../../shell";
import { EMPINA, empinadaMaxCm, empinouSemBarra, LEN, type Sim } from "../../sim";
import { faltaSegPassada, listaFaltaSeg } from "../../workshop";
import { entrega } from "../account/connection";
import { limpaApelido } from "../account/typed-texts";
import { rivalFantasma } from "../runs/ghost-rival";
import { kmh, passadaComum, tempoDe } from "../runs/published-run";
import { FANTASMA_TARDE, impedimento } from "../runs/race-ghost";
import { CO, type Confronto, type Edicao, type Grupo, painelVelho, redesenhaCamp, rpc } from "./panel";
import { nomeDoGrupo } from "./words";

/**
 * Kept between 1 and 20,000; if the calculation throws, 1 is sent so that the run can still be
 * built.
 */
const potencia = (): number => {
  try {
    return clamp(cvLimite(S.cur), 1, 20_000);
  } catch {
    return 1;
  }
};

/** The run that the player has just finished, as a championship takes it. */
export function montaPassada(R: Race, s: Sim, rt: number, dist: 201 | 402): PassadaDeCampeonato | null {
  // When the common part can't be built, its falsy result is passed on and the callers must cope
  // with having no run.
  const comum = passadaComum(R, s, dist);
  return (
    comum && {
      ...comum,
      rt: arredonda(clamp(rt, 0, 5), 3),
      vel: kmh((dist === 402 ? s.vFim : s.v201) || s.vmax),
      cv: potencia(),
    }
  );
}

/** Nothing keeps the player from racing for that class now; else he is told. */
function podeCorrer(grupo: Grupo): boolean {
  // No toast of its own here: the function just stops when impedimento answers true.
  if (impedimento("al")) return false;
  if (catGcDoCarro() === grupo) return true;
  toast(`O carro em uso não está na ${nomeDoGrupo(grupo)}: troque de carro ou acerte a preparação.`, "pe");
  return false;
}

function voltaAoCampeonato(): void {
  poeAbaGc("online");
  abrir("campeonatos");
}

/**
 * The fields of resto are spread last and so replace the defaults; that is how a bracket race
 * changes tipo to "gco_chave". The distance is set only for 402 and otherwise left out.
 */
function ticket({ serie, titulo }: Edicao, grupo: Grupo, oQue: string, resto: Partial<Corrida>): Corrida {
  const festival = serie === "juizo";
  return {
    tipo: "gco_tomada",
    campOnline: true,
    titulo: [titulo, nomeDoGrupo(grupo), tr(oQue)].join(" · "),
    local: "pista",
    regras: "livre",
    premio: 0,
    semDia: true,
    cenario: festival ? "juizo" : "sprintol",
    noite: festival,
    arvore: classeGc(grupo).pro ? "pro" : "sportsman",
    ...(distCatGc(grupo) === 402 && { dist: 402 }),
    destino: voltaAoCampeonato,
    voltarTxt: "Voltar ao campeonato online",
    ...resto,
  };
}

type Resultado = Parameters<NonNullable<Corrida["aoResultado"]>>[0];

/** A box in the race's result; what it gives back changes its words. */
function caixaNoResultado({ corpo, R }: Resultado, titulo: string): (texto: string) => void {
  // Appended at once with a waiting text, and later calls replace that text in the same paragraph,
  // so the box shows the latest word on the run.
  const texto = el("p", { role: "status" }, "Mandando a passada para o servidor…");
  corpo.append(el("section", { class: "caixa pilha" }, el("h3", null, titulo), texto));
  return (novo) => {
    texto.textContent = novo;
    // The answer may come when the player has long gone on, and before the result is on the screen.
    if (race !== R) toast(novo);
  };
}

const SEM_RESPOSTA = "O servidor não respondeu. Deixe o jogo aberto: a passada vai quando ele voltar.";

// ── qualifying ──

/** Why the run counts for nothing, which the server needn't be asked. */
function motivoSemValor({ R, s, rt }: Resultado, dist: 201 | 402): string | null {
  // Has to come first: it rules out a null rt, on which the caller relies when it builds the run.
  if (R.foul || s.broke || rt === null) return "Queimou ou quebrou: a passada não vale na tomada.";
  // Speed at the end of the class's distance; if that is 0 or not there, the highest speed of the
  // run stands in.
  const final = (dist === 402 ? s.vFim : s.v201) || s.vmax;
  // The speed is multiplied by 3.6 for this check, so 50 goes in as 180.
  const falta = faltaSegPassada(buildOf(S.cur), tempoDe(s, dist), final * 3.6, dist);
  if (falta.length) return `Faltam itens de segurança para esse tempo (${listaFaltaSeg(falta)}): a passada não vale.`;
  return empinouSemBarra(s)
    ? `A frente subiu ${Math.round(empinadaMaxCm(s))} cm sem wheelie bar (o limite é ${EMPINA.limite} cm): a passada não vale.`
    : null;
}

async function resultadoDaTomada(r: Resultado, { id }: Edicao, grupo: Grupo): Promise<void> {
  const diz = caixaNoResultado(r, "Campeonato online · tomada");
  const dist = distCatGc(grupo);
  const motivo = motivoSemValor(r, dist);
  // The assertion on rt holds because motivoSemValor gives a reason whenever it is null.
  const passada = motivo === null ? montaPassada(r.R, r.s, r.rt!, dist) : null;
  // Two cases meet here: a run with a reason against it, and a run without one that still couldn't
  // be built, for which the text about the short trace is used.
  if (!passada) {
    diz(motivo ?? "Não deu para montar a passada (traço curto).");
    return;
  }
  // The callback changes the box while the delivery is still waiting; the lines after the await
  // then write the final word over it.
  const { data, erro } = await entrega("camp_tomada", { p_edicao: id, p_passada: passada }, () => diz(SEM_RESPOSTA));
  painelVelho();
  if (!data) diz(`Não valeu: ${erro}`);
  else if (data.melhor) diz(`Valeu: ${fmt3(data.et)} s é o seu melhor tempo · ${data.pos}º na classificação.`);
  else diz(`Valeu, mas o seu melhor continua ${fmt3(data.et)} s (${data.pos}º).`);
}

/** A timed run for the grid. */
export function correrTomada(ed: Edicao): void {
  // Without an entry in this edition there is no class to race for, so the press does nothing.
  const grupo = ed.minha?.grupo;
  if (!grupo || !podeCorrer(grupo)) return;
  abrirCorrida(ticket(ed, grupo, "tomada de tempo", { aoResultado: (r) => void resultadoDaTomada(r, ed, grupo) }));
}

// ── bracket ──

type Enviada = ArgsDe<"camp_correr">["p_passada"];

/**
 * The order decides what is reported: a foul wins over a breakage, and a breakage over a wheelie.
 * A run that both fouled and broke is sent as queimou alone.
 */
function oQueVale({ R, s, rt }: Resultado): Enviada {
  if (R.foul || rt === null) return { queimou: true };
  if (s.broke) return { quebrou: true };
  // A breakage in emp counts only when it also left the run without a time; otherwise the checks
  // go on.
  if (s.emp?.quebrou && s.emp.semTempo) return { quebrou: true, motivo: "suspensao" };
  if (empinouSemBarra(s)) return { quebrou: true, motivo: "empinou" };
  // The distance comes from the race itself, and the margin of 1 keeps a race of exactly LEN on
  // the 201 side. A run that can't be built is sent as broken.
  return montaPassada(R, s, rt, R.dist > LEN + 1 ? 402 : 201) ?? { quebrou: true };
}

async function resultadoDoConfronto(r: Resultado, { id }: Confronto, outro: string): Promise<void> {
  const diz = caixaNoResultado(r, "Campeonato online · confronto");
  const passada = oQueVale(r);
  const { data, erro } = await entrega("camp_correr", { p_confronto: id, p_passada: passada }, () => diz(SEM_RESPOSTA));
  painelVelho();
  if (!data) {
    diz(`Não valeu: ${erro}`);
    return;
  }
  const obs = data.obs ? ` (${data.obs})` : "";
  // Not decided yet: the player's own result is shown, with the server's eu_et as the time, or the
  // reason for having none when it is null.
  if (!data.decidido) {
    const semTempo =
      "motivo" in passada && passada.motivo === "empinou"
        ? frase("sem tempo: empinou além do limite sem wheelie bar")
        : frase("queimou ou quebrou");
    const tempo = data.eu_et === null ? semTempo : `${fmt3(data.eu_et)} s`;
    diz(
      `Passada registrada (${tempo}). Falta ${outro} correr contra o seu fantasma; o servidor decide quando ele correr ou quando o prazo acabar.`,
    );
  } else if (data.venceu) diz(`O servidor decidiu: você passou de fase${obs}.`);
  else diz(`O servidor decidiu: ${outro} passou${obs}.`);
}

/** Against the opponent's best run of the qualifying. */
export async function correrConfronto(ed: Edicao, confronto: Confronto): Promise<void> {
  const grupo = ed.minha?.grupo;
  if (!grupo || CO.ocupado || !podeCorrer(grupo)) return;
  // Blocks the other championship buttons while the ghost is fetched. The flag is set and cleared
  // here because acao would also show a success toast and reload the panel.
  CO.ocupado = true;
  // Taken before the wait, so that it can be asked afterwards whether the player is still where he
  // pressed the button.
  const aqui = daqui();
  redesenhaCamp();
  const r = await rpc("camp_fantasma", { p_confronto: confronto.id });
  // Waits for semDedo to call back before the screen is changed or a race opened.
  await new Promise<void>(semDedo);
  CO.ocupado = false;
  redesenhaCamp();
  // He has moved on: a toast tells him, and no race is opened over what he is doing now.
  if (!aqui()) {
    toast(FANTASMA_TARDE);
    return;
  }
  if (r.erro !== undefined) {
    toast(r.erro, "pe");
    return;
  }
  // Comes back empty when no rival can be made from the ghost; the race must not start without
  // one, since its result counts for the match.
  const rival = rivalFantasma(r.data);
  if (!rival) {
    toast("O fantasma do adversário é de um carro que este jogo não conhece.", "pe");
    return;
  }
  rival.nome = r.data?.apelido ? limpaApelido(r.data.apelido) : "Adversário";
  abrirCorrida(
    ticket(ed, grupo, `contra o fantasma de ${rival.nome}`, {
      tipo: "gco_chave",
      rival,
      // Uses the name already put through limpaApelido, so the result box and the ticket call the
      // opponent the same.
      aoResultado: (fim) => void resultadoDoConfronto(fim, confronto, rival.nome),
      avisoSair: [
        "Sair do confronto?",
        "Você pode correr de novo até o prazo; sem passada no prazo, perde por W.O.",
        "Sair",
      ],
    }),
  );
}
