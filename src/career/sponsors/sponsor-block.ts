/*
 * Draws the sponsor panel and signs contracts from it. blocoPatro looks up the current contract
 * once and hands each sponsor the story reaches to linha, which shows its state, pay and demands.
 * Signing writes the contract into S, saves it, then redraws the screen, so the new state shows in
 * the rows.
 */
import { el } from "../../platform";
import { S, brl } from "../../core";
import { salvar } from "../../save";
import { refresh, toast } from "../../shell";
import { ATOS } from "../../events";
import { PATRO_VITORIAS } from "./sponsor-week";
import { type Patrocinador, PATROS, patroAtual, patroHistOk, patroNoJogo, podePatro } from "./sponsors";
import { enumera } from "../../i18n";

const SEMANA = 7;

/** A new contract takes the place of the old one. */
function assina(p: Patrocinador): void {
  // Both fields change together: patroDia is the day the weeks are counted from, so a new contract
  // restarts the count today.
  Object.assign(S, { patro: p.id, patroDia: S.dia });
  salvar();
  toast(`Patrocínio fechado com ${p.nome}: a primeira semana paga no dia ${S.dia + SEMANA}`, "ok");
  refresh();
}

/**
 * Fame targets stay in the text even once reached, but the act drops out as soon as patroHistOk
 * accepts the story so far.
 */
function pedido(p: Patrocinador): string {
  const { rua, pista, ato } = p.req;
  const pede = [
    rua && `${rua} de fama na rua`,
    pista && `${pista} na pista`,
    ato !== undefined && !patroHistOk(p) && `chegar ao ${ATOS[ato]?.nome ?? `Ato ${ato}`} da história`,
  ];
  return `${p.desc} Pede ${enumera(pede, "e")}.`;
}

/**
 * The contract is tested before podePatro, so the sponsor under contract never offers a button to
 * sign it again.
 */
function linha(p: Patrocinador, contratado: boolean): HTMLElement {
  const pode = podePatro(p);
  const estado = contratado ? "Contratado" : pode ? "Disponível" : "Bloqueado";
  return el(
    "div",
    { class: contratado ? "linha patro sel" : "linha patro" },
    el("span", { class: contratado ? "chip ok" : pode ? "chip al" : "chip" }, estado),
    el(
      "span",
      { class: "linha-txt" },
      el("b", null, p.nome),
      el("small", { class: "patro-paga" }, `${brl(p.semana)}/semana · bônus ${brl(p.bonus)} por vitória`),
      el("small", null, pedido(p)),
    ),
    !contratado && pode && el("button", { class: "btn", type: "button", onclick: () => assina(p) }, "Assinar"),
  );
}

/** Who sponsors the player, and who would. */
export function blocoPatro(): HTMLElement {
  const atual = patroAtual();
  const desde = S.patroDia ?? 0;
  // Adding 1 after the floor keeps the day ahead of today, even on a pay day: signed on day 3, day
  // 9 gives 10 and day 10 gives 17.
  const proximo = desde + SEMANA * (Math.floor((S.dia - desde) / SEMANA) + 1);
  return el(
    "section",
    { class: "caixa" },
    el("h3", null, "Patrocínio"),
    el(
      "p",
      { class: "mut" },
      "Paga toda semana (a cada 7 dias depois de assinar) e dá bônus em cada vitória. Só um por vez.",
      ` A semana só é paga com ${PATRO_VITORIAS} vitórias ou mais.`,
      atual && ` ${atual.nome} paga de novo no dia ${proximo}.`,
    ),
    el(
      "div",
      { class: "lista" },
      PATROS.filter(patroNoJogo).map((p) => linha(p, p === atual)),
    ),
  );
}
