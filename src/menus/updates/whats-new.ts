/*
 * Shows the first items of a version's notes once the title is free. The version last seen is kept
 * in the store, and comparing it with the running one decides whether there is anything to tell.
 */
import { txtCarros } from "../../catalogue";
import { ganchos } from "../../core";
import { $, el, store } from "../../platform";
import { estaLivre, modalSemPedido, modo } from "../../shell";
import { devlogDaLoja } from "../about/change-notes";
import { modalChangelog } from "../about/changelog-window";
import type { NotaDaVersao } from "../about/versions/record";

const CHAVE = "versao_vista";
const PERFIS = ["save", "save_2", "save_3"];
const ESPERA_MS = 900;
const OUTRA_VEZ_MS = 1000;
const VEZES = 120;
const ITENS = 3;

/**
 * Grouped notes are flattened in order; the plain list counts only when there are no groups.
 */
const itensDe = ({ grupos, itens }: NotaDaVersao): readonly string[] => grupos?.flatMap((g) => g.itens) ?? itens ?? [];

function mostra(versao: string, nota: NotaDaVersao): void {
  const itens = itensDe(nota).slice(0, ITENS);
  modalSemPedido(
    `Você está na ${versao}`,
    el(
      "div",
      { class: "ota-novidades" },
      el("b", null, nota.tit),
      el(
        "ul",
        null,
        itens.map((i) => el("li", null, txtCarros(i))),
      ),
    ),
    [{ t: "Fechar" }, { t: "Ver tudo", pri: true, fn: modalChangelog }],
  );
}

/** The title is free: nothing over it, and the opening is through. */
const tituloLivre = (): boolean => modo === "titulo" && estaLivre() && !$("#splash");

/** After an update the title tells, once, what is new; a new player hasn't missed anything. */
export function aoChegarTitulo(): void {
  const versao = ganchos.Atualizacao?.versao;
  const vista = store.get<string | null>(CHAVE, null);
  if (!versao || vista === versao) return;
  // A stored game counts as having played, even where no version was recorded yet.
  const jaJogou = !!vista || PERFIS.some((perfil) => store.tem(perfil));
  // Recorded before the note is found or shown, so a version gets one chance only, even if the
  // title never comes free.
  store.set(CHAVE, versao);
  // The space matters: "1.2" matches "v1.2" and "v1.2 beta", but not "v1.20".
  const nota = devlogDaLoja().find(({ v }) => v === `v${versao}` || v.startsWith(`v${versao} `));
  if (!jaJogou || !nota) return;
  let faltam = VEZES;
  const tenta = (): void => {
    if (tituloLivre()) mostra(versao, nota);
    else if (faltam--) setTimeout(tenta, OUTRA_VEZ_MS);
  };
  // After this first wait come up to 120 more tries a second apart, about two minutes, and then it
  // gives up silently.
  setTimeout(tenta, ESPERA_MS);
}
