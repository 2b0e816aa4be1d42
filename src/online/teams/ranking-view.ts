/*
 * Shows the team ranking with its filters and starts loading it when needed. A filter change or a
 * refresh goes through `muda`, which forgets the list and redraws; the drawing then asks
 * `precisaCarregar` and queues the load. So the controls never call the loader themselves.
 */
import { fmt3, contado } from "../../core";
import { el, type Filho } from "../../platform";
import { nomeCategoria, ORDEM_CATEGORIAS } from "../../rules";
import { segmentado } from "../../shell";
import { aviso, bt } from "../window/pieces";
import { redesenha } from "../window/window";
import { emblema } from "./badge";
import { tag } from "./chip";
import { F } from "./form";
import { ver } from "./other-team";
import { carregaRanking, esqueceRanking, type NoRanking, precisaCarregar, RKE } from "./ranking";

/**
 * An empty object changes no filter and just drops the list, which is how the refresh button
 * works.
 */
function muda(o: Partial<Pick<typeof RKE, "local" | "cat">>): void {
  Object.assign(RKE, o);
  esqueceRanking();
  redesenha(true);
}

function filtros(): HTMLElement {
  const classes = el(
    "select",
    { "aria-label": "Categoria", onchange: () => muda({ cat: classes.value as typeof RKE.cat }) },
    el("option", { value: "" }, "Todas as categorias"),
    ORDEM_CATEGORIAS.map((cod) => el("option", { value: cod }, `${cod} · ${nomeCategoria(cod)}`)),
  );
  // Set once the options are in, because a select can only take a value that one of them has.
  classes.value = RKE.cat;
  return el(
    "div",
    { class: "fila eq-filtros" },
    segmentado(
      [
        ["pista", "Pista"],
        ["rua", "Rua"],
      ] as const,
      RKE.local,
      (local) => muda({ local }),
    ),
    classes,
    bt("Atualizar", () => muda({}), { off: F.ocupado, cls: "onl-fim" }),
  );
}

function linhaDaEquipe(l: NoRanking): HTMLElement {
  // With 2 in `pilotos` the note about missing drivers appears, with 3 it does not.
  const sobre = `média de ${contado(l.pilotos, "tempo")}${l.pilotos < 3 ? " (faltam pilotos com tempo)" : ""} · ${contado(l.membros, "piloto")}`;
  return el(
    "div",
    { class: l.eu ? "linha eq-rk sel" : "linha eq-rk" },
    el("span", { class: "rk-pos" }, `${l.pos}º`),
    emblema(l, 28),
    el("div", { class: "linha-txt" }, el("b", { translate: "no" }, tag(l), l.nome ?? ""), el("small", null, sobre)),
    el(
      "div",
      { class: "onl-tempo" },
      el("b", { class: "num" }, l.media === null ? "—" : `${fmt3(l.media)} s`),
      l.melhor !== null && el("small", { class: "mut" }, `melhor ${fmt3(l.melhor)} s`),
    ),
    bt("Ver", () => void ver(l.equipe_id), { off: F.ocupado }),
  );
}

function lista(): Filho {
  // An error wins over data; null data means still loading, and an empty list means that no team
  // has a time.
  if (RKE.erro) return aviso("Ranking", RKE.erro, "pe");
  if (!RKE.dados) return el("p", { class: "mut carregando" }, "Carregando o ranking de equipes…");
  if (!RKE.dados.length)
    return el("p", { class: "mut" }, "Nenhuma equipe tem tempo aqui ainda. Monte a sua e publique um recorde!");
  return el("div", { class: "lista" }, RKE.dados.map(linhaDaEquipe));
}

export function vistaRanking(): HTMLElement {
  // The load starts only after this drawing has returned. Several drawings may queue a timer each,
  // so the question is asked again when one fires.
  if (precisaCarregar()) setTimeout(() => precisaCarregar() && void carregaRanking());
  return el(
    "section",
    { class: "eq-ranking" },
    filtros(),
    el(
      "div",
      { class: "onl-rola" },
      lista(),
      el(
        "p",
        { class: "mut" },
        "A média dos 3 melhores tempos nos 201 m dos pilotos da equipe (o melhor de cada um, no lugar e na categoria escolhidos). Equipe com menos de 3 pilotos com tempo fica depois das completas.",
      ),
    ),
  );
}
