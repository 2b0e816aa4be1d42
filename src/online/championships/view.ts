/*
 * Builds the championship screen: a list of editions on one side and the open edition on the
 * other. Everything is drawn afresh from CO, the account and the clock, and the only state kept
 * here is which edition was picked. Buttons start a call or a race through the panel and race
 * code, which redraws the screen when something changes. What an edition shows depends on its
 * phase and on whether the player has entered: an invitation, or his own standing with his match
 * and the table or bracket.
 */
import { fmt3, ganchos, modeloDe, S } from "../../core";
import { catGcDoCarro } from "../../events";
import { el, type Filho } from "../../platform";
import { ESTADO, ligado } from "../account/cloud-state";
import { limpaApelido } from "../account/typed-texts";
import { nomeCarro, temJogo } from "../window/drivers-times";
import { aviso, bt } from "../window/pieces";
import { abrir } from "../window/window";
import { ladosDe, meuConfronto, vistaChave } from "./bracket-view";
import { acao, carregar, carregaSePrecisa, CO, type Edicao, type Grupo, redesenhaCamp, rpc } from "./panel";
import { correrConfronto, correrTomada } from "./races";
import { comTag, distDoGrupo, falta, nomeDoGrupo, quando } from "./words";

/**
 * Off while any championship action is under way, whatever the caller asked; the redraw at the end
 * of that action brings the button back.
 */
const acaoBt = (rotulo: string, fn: () => void, o: { pri?: boolean; off?: boolean } = {}): HTMLElement =>
  bt(rotulo, fn, { ...o, off: o.off || CO.ocupado });

/**
 * The state alone isn't enough: the clock must also lie within the window. The opening moment
 * counts as open, the closing one no longer does.
 */
const aberta = ({ estado, abre_em, tomada_ate }: Edicao): boolean =>
  estado === "tomada" && Date.parse(abre_em) <= Date.now() && Date.now() < Date.parse(tomada_ate);

function situacao(ed: Edicao): string {
  if (ed.estado === "fim") return "Encerrado";
  if (ed.estado === "chave") return "Chave em andamento";
  // The state "tomada" also covers the time before the opening, so the clock tells the two apart.
  if (Date.now() < Date.parse(ed.abre_em)) return `Abre ${quando(ed.abre_em)}`;
  return `Tomada até ${quando(ed.tomada_ate)} (${falta(ed.tomada_ate)})`;
}

const DESCRICAO = {
  juizo:
    "O festival online do fim de semana: tomada de sexta a sábado 14 h, chave até domingo à noite. Categorias rápidas.",
  etapa:
    "Etapa da semana: tomada de segunda a quarta, chave de quinta a domingo, 24 h por rodada. Todas as categorias.",
} as const;

// ── the list of editions ──

/** The edition that stands open. */
let escolhida: number | null = null;

/** Where the player has something to do, then where he takes part, then what comes first. */
const padrao = (eds: readonly Edicao[]): Edicao | undefined =>
  eds.find((e) => meuConfronto(e)) ?? eds.find((e) => e.minha && e.estado !== "fim") ?? eds.find(aberta) ?? eds[0];

/**
 * Sorts a copy, leaving the server's list as it came. Finished editions go last, as true counts 1
 * and false 0; within each half the earlier opening comes first.
 */
const emOrdem = (): Edicao[] =>
  [...(CO.dados?.edicoes ?? [])].sort(
    (a, b) => Number(a.estado === "fim") - Number(b.estado === "fim") || Date.parse(a.abre_em) - Date.parse(b.abre_em),
  );

function cabeca(ed: Edicao, atual: Edicao | undefined): HTMLElement {
  const inscritos = Object.entries(ed.inscritos).map(([g, n]) => `${nomeDoGrupo(g)} ${n}`);
  return el(
    "button",
    {
      class: "btn gco-edicao",
      type: "button",
      "aria-pressed": String(ed === atual),
      // The pick is kept by id, not by object, because each load replaces the edition objects.
      onclick: () => {
        ganchos.somUi?.("mover");
        escolhida = ed.id;
        redesenhaCamp();
      },
    },
    el("b", null, ed.titulo),
    el("span", { class: aberta(ed) ? "chip ok" : "chip" }, situacao(ed)),
    inscritos.length > 0 && el("small", { class: "mut" }, `Inscritos: ${inscritos.join(" · ")}.`),
  );
}

// ── one edition ──

const campeoes = ({ campeoes: todos }: Edicao): Filho =>
  todos.length > 0 &&
  el(
    "div",
    { class: "fila" },
    todos.map((c) =>
      el("span", { class: "chip ok" }, `${nomeDoGrupo(c.grupo)}: ${comTag(limpaApelido(c.apelido), c.sigla)}`),
    ),
  );

/**
 * The car is read when the button is pressed, and acao then sends it, reports the outcome and
 * reloads the panel.
 */
function inscrever(ed: Edicao, grupo: Grupo): void {
  const args = { p_edicao: ed.id, p_grupo: grupo, p_carro: modeloDe(S.cur) };
  void acao(() => rpc("camp_inscrever", args), `Inscrição feita na ${nomeDoGrupo(grupo)}.`);
}

function convite(ed: Edicao): Filho {
  if (!aberta(ed)) return null;
  // Without a loaded game there is no car to judge, so the class is null and no entry can be
  // offered.
  const meu = temJogo() ? catGcDoCarro() : null;
  // Looked up in the edition's own list: a car whose class doesn't run here gets a disabled button
  // and the reason beside it.
  const grupo = ed.grupos.find((g) => g === meu);
  if (grupo)
    return acaoBt(`Inscrever na ${nomeDoGrupo(grupo)} (${distDoGrupo(grupo)})`, () => inscrever(ed, grupo), {
      pri: true,
    });
  return el(
    "div",
    { class: "fila" },
    acaoBt("Inscrever", () => {}, { off: true }),
    el(
      "span",
      { class: "mut" },
      meu
        ? `O carro em uso está na ${nomeDoGrupo(meu)}, que não corre aqui.`
        : "O carro em uso não tem categoria nos campeonatos.",
    ),
  );
}

function eu(ed: Edicao): Filho {
  // May be called only for an edition the player has entered; edicao checks minha before it does.
  const { grupo, carro, et, passadas, seed } = ed.minha!;
  const texto = [
    `${nomeDoGrupo(grupo)} com o ${nomeCarro(carro)}`,
    `melhor ${et === null ? "sem tempo" : `${fmt3(et)} s`}`,
    passadas === 1 ? "1 passada" : `${passadas} passadas`,
    seed !== null && `cabeça de chave ${seed}`,
  ];
  // The filter drops the seed while it is null, so no empty piece is left between the dots. The
  // race button is there only while qualifying is open.
  return aviso(
    "Você",
    texto.filter(Boolean).join(" · "),
    "",
    aberta(ed) && [
      acaoBt(`Correr a tomada (${distDoGrupo(grupo)})`, () => correrTomada(ed), { pri: true }),
      el("small", { class: "mut" }, "Só vale a passada feita daqui, na pista do campeonato. Fica a melhor."),
    ],
  );
}

function confronto(ed: Edicao): Filho {
  // False during qualifying and undefined when no match is waiting; both end in nothing being
  // shown.
  const c = ed.estado !== "tomada" && meuConfronto(ed);
  if (!c) return null;
  const { outro, corri } = ladosDe(c);
  const ate = quando(c.prazo);
  // The player's part is done, so this notice has no button and a second run can't be started from
  // here.
  if (corri) return aviso("Confronto", `Você já correu. Falta ${outro} correr contra o seu fantasma até ${ate}.`);
  return aviso(
    "Confronto",
    `Contra ${outro}: uma passada contra o fantasma da tomada dele, até ${ate} (${falta(c.prazo)}). Vale reação + pista; sem passada no prazo, W.O.`,
    "al",
    acaoBt(`Correr contra o fantasma de ${outro}`, () => void correrConfronto(ed, c), { pri: true }),
  );
}

/**
 * Rows without a time are left out, and the list is shown in the order the server gave. It starts
 * unfolded only while qualifying is open. Needs minha, as the title names the player's class.
 */
const classificacao = (ed: Edicao): HTMLElement =>
  el(
    "details",
    { class: "dobra", open: aberta(ed) },
    el("summary", null, `Classificação da ${nomeDoGrupo(ed.minha!.grupo)}`),
    el(
      "ol",
      { class: "gc-lista gco-tempos" },
      ed.tomada
        .filter((l) => l.et)
        .map((l) =>
          el(
            "li",
            { class: l.user_id === ESTADO.usuario?.id && "eu" },
            el("span", { translate: "no" }, comTag(limpaApelido(l.apelido), l.sigla)),
            el("b", { class: "num" }, fmt3(l.et)),
          ),
        ),
    ),
  );

/**
 * An entered player gets the table during qualifying and the bracket in every later phase; anyone
 * else gets the invitation, which is empty once entry is closed.
 */
const edicao = (ed: Edicao): Filho => [
  el("p", { class: "mut" }, ed.serie === "juizo" ? DESCRICAO.juizo : DESCRICAO.etapa),
  campeoes(ed),
  ed.minha ? [eu(ed), confronto(ed), ed.estado === "tomada" ? classificacao(ed) : vistaChave(ed)] : convite(ed),
];

// ── the whole view ──

const recado = (chip: string, texto: string, ...mais: Filho[]): HTMLElement =>
  el("div", { class: "gco" }, aviso(chip, texto, "tb", mais));

const atualizar = (): HTMLElement =>
  acaoBt("Atualizar", () => {
    // Runs up to its first wait before the redraw below, so CO.carregando is already true and a
    // first load shows the loading text instead of the old error.
    void carregar(true);
    redesenhaCamp();
  });

/** What runs this week, and what the player has to do in it. */
export function vista(): HTMLElement {
  // The checks go from the outside in: online set up, account, then server. Each returns before
  // the load is asked for, so drawing those notices sends nothing.
  if (!ligado())
    return recado("Online", "O online não está configurado nesta versão. Os campeonatos offline continuam valendo.");
  if (!ESTADO.usuario)
    return recado(
      "Conta",
      "Entre na sua conta para correr a Sprintol Cup Online e o Juízo Final Online com pilotos de verdade.",
      bt("Entrar ou criar conta", () => abrir("conta"), { pri: true }),
    );
  if (CO.semMigracao)
    return recado("Em breve", "O servidor ainda não tem os campeonatos online; o resto do online funciona normal.");
  carregaSePrecisa();
  // With no data an error is shown only when no load is under way. Once there is data, an error
  // appears above the list and the old editions stay.
  if (!CO.dados)
    return CO.erro && !CO.carregando
      ? recado("Servidor", CO.erro, atualizar())
      : el("p", { class: "vazio carregando" }, "Carregando os campeonatos online…");
  const eds = emOrdem();
  // A picked edition that is no longer in the list matches nothing, and the default takes over
  // without the pick having to be cleared.
  const atual = eds.find((e) => e.id === escolhida) ?? padrao(eds);
  return el(
    "div",
    { class: "gco" },
    el(
      "div",
      { class: "gco-lista onl-rola" },
      CO.erro && aviso("Servidor", CO.erro, "pe"),
      eds.length ? eds.map((e) => cabeca(e, atual)) : el("p", { class: "vazio" }, "Nenhum campeonato online agora."),
      atualizar(),
    ),
    el(
      "div",
      { class: "gco-aberta onl-rola" },
      atual && edicao(atual),
      el(
        "p",
        { class: "mut gc-pe" },
        "O servidor confere cada passada: categoria do carro, distância (Pro Mod nos 402 m; acima de 3.500 cv só 402 m), potência, tempo mínimo da categoria e o traço do fantasma.",
      ),
    ),
  );
}
