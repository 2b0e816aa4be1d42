import { ganchos } from "../../core";
import { el, type Filho, fill } from "../../platform";
import { barraDeAbas } from "../../shell";
import { ESTADO } from "../account/cloud-state";
import { barraFrases } from "../phrases/phrases";
import { semConta } from "../window/no-account";
import { aviso, bt } from "../window/pieces";
import { redesenha } from "../window/window";
import { copiar, novoCodigo, sair } from "./actions";
import { COR1, COR2 } from "./chip";
import { F } from "./form";
import { situacao, vistaEntrar, vistaForm } from "./form-view";
import { cabecalho, pilotosDaEquipe } from "./members-view";
import { carregar, EQ, type MinhaEquipe } from "./own-team";
import { vistaRanking } from "./ranking-view";
import { abreCanal, frase, textoOnline } from "./team-channel";
import { VISTA } from "./view-state";
import type { Emblema } from "./emblems";

const SEM_SERVIDOR =
  "O servidor ainda não tem equipes: elas aparecem quando o servidor for atualizado. O resto do online funciona igual.";

const navegacao = (): HTMLElement =>
  barraDeAbas(
    [
      ["minha", EQ.minha ? "Minha equipe" : "Criar ou entrar"],
      ["ranking", "Ranking de equipes"],
    ] as const,
    VISTA.aba === "minha" ? "minha" : "ranking",
    (aba) => {
      VISTA.aba = aba;
      VISTA.vendo = null;
      ganchos.somUi?.("mover");
      redesenha(true);
    },
  );

function edita({ equipe }: MinhaEquipe): void {
  const { nome, sigla, cor1, cor2, emblema } = equipe;
  Object.assign(F, { nome: nome ?? "", sigla, cor1, cor2, emblema: emblema as Emblema, msg: "", tipo: "" });
  EQ.editando = true;
  redesenha(true);
}

const codigo = (valor: string | null, capitania: boolean): HTMLElement =>
  el(
    "div",
    { class: "caixa eq-codigo" },
    el("small", { class: "mut" }, "Código de convite"),
    el("b", { class: "num" }, valor ?? "——"),
    valor && bt("Copiar código", () => void copiar(valor), { off: F.ocupado }),
    capitania &&
      bt("Gerar outro código", () => void novoCodigo(), { off: F.ocupado, title: "O código antigo para de valer" }),
  );

function vistaMinha(m: MinhaEquipe): Filho {
  abreCanal();
  const capitania = m.equipe.capitao === ESTADO.usuario?.id;
  return [
    el(
      "section",
      { class: "eq-lado onl-rola" },
      navegacao(),
      cabecalho(m.equipe, m.membros),
      codigo(m.equipe.codigo, capitania),
      el(
        "p",
        { class: "mut eq-nota" },
        "Passe o código para quem você quer na equipe (até 12 pilotos). Cada conta fica em uma equipe por vez.",
      ),
      el(
        "div",
        { class: "eq-frases" },
        el(
          "small",
          { class: "mut" },
          "Frases rápidas para a equipe · ",
          el("span", { id: "eq-online" }, textoOnline()),
        ),
        barraFrases(frase),
      ),
      situacao(),
      el(
        "div",
        { class: "fila eq-sair" },
        capitania && bt("Editar equipe", () => edita(m), { off: F.ocupado }),
        bt("Sair da equipe", sair, { off: F.ocupado, cls: "pe" }),
      ),
    ),
    pilotosDaEquipe(m.membros, { propria: true, capitania }),
  ];
}

const volta = (): HTMLElement =>
  bt(
    "◀ Voltar ao ranking",
    () => {
      Object.assign(VISTA, { aba: "ranking", vendo: null });
      redesenha(true);
    },
    { off: F.ocupado },
  );

function vistaOutra(): Filho {
  const { vendo } = VISTA;
  const lado = (...o: Filho[]): HTMLElement =>
    el("section", { class: "eq-lado onl-rola" }, navegacao(), el("div", { class: "fila" }, volta()), o);
  if (vendo?.estado === "ok") return [lado(cabecalho(vendo.equipe, vendo.membros)), pilotosDaEquipe(vendo.membros)];
  return lado(
    vendo?.estado === "erro"
      ? aviso("Equipe", vendo.erro, "pe")
      : el("p", { class: "mut carregando" }, "Carregando a equipe…"),
  );
}

/** On a phone the two ways into a team share one place. */
let comCodigo = false;

function vistaCriar(): Filho {
  const troca = bt(comCodigo ? "Criar equipe" : "Entrar com código", () => {
    comCodigo = !comCodigo;
    redesenha(true);
  });
  troca.classList.add("eq-troca");
  return [
    el("div", { class: "eq-topo" }, navegacao(), troca),
    el("div", { class: comCodigo ? "eq-criar com-codigo" : "eq-criar" }, vistaForm(), vistaEntrar()),
  ];
}

function corpo(): Filho {
  if (VISTA.aba === "ver" && !VISTA.vendo) VISTA.aba = "ranking";
  if (VISTA.aba === "ranking") return [el("div", { class: "eq-topo" }, navegacao()), vistaRanking()];
  if (VISTA.aba === "ver") return vistaOutra();
  if (!EQ.minha) return vistaCriar();
  if (EQ.editando)
    return [el("div", { class: "eq-topo" }, navegacao()), el("div", { class: "eq-criar edita" }, vistaForm())];
  return vistaMinha(EQ.minha);
}

/** Why there is nothing to show yet. */
function impedimento(): HTMLElement | null {
  const nao = semConta("Entre na sua conta (ou como convidado) para criar uma equipe ou entrar numa.");
  if (nao) return nao;
  if (EQ.semServidor) return el("p", { class: "mut" }, SEM_SERVIDOR);
  // Who is known to have no team goes on with the form.
  if (EQ.erro && !EQ.minha && EQ.em === Number.NEGATIVE_INFINITY)
    return aviso(
      "Equipe",
      EQ.erro,
      "pe",
      bt("Tentar de novo", () => {
        Object.assign(EQ, { erro: "", uid: null });
        void carregar(true);
        redesenha(true);
      }),
    );
  return EQ.uid === ESTADO.usuario?.id ? null : el("p", { class: "mut carregando" }, "Carregando a sua equipe…");
}

export function vistaEquipe(onde: HTMLElement): void {
  if (ESTADO.usuario) setTimeout(() => void carregar());
  const nao = impedimento();
  const duas = !nao && ((VISTA.aba === "minha" && EQ.minha && !EQ.editando) || VISTA.aba === "ver");
  onde.classList.toggle("eq-duas", !!duas);
  fill(onde, nao ?? corpo());
}

/** The form starts with the colours of a new team again. */
export function esqueceForm(): void {
  Object.assign(F, { nome: "", sigla: "", cor1: COR1, cor2: COR2, emblema: "raio", codigo: "", msg: "", tipo: "" });
}
