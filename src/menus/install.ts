import { ganchos } from "../core";
import { modalChangelog } from "./about/changelog-window";
import { renderCreditos } from "./about/credits";
import { renderNovo } from "./new-driver";
import { ouveCaptura } from "./settings/key-capture";
import { ouveTeclasDaConfig } from "./settings/settings-keys";
import { renderConfig } from "./settings/settings-panel";
import { abrirTitulo, ouveTeclasDoTitulo, renderTitulo } from "./title";
import { fundoTitulo } from "./title-backdrop";

export function instalaMenus(): void {
  Object.assign(ganchos, {
    abrirTitulo,
    fundoTitulo,
    modalChangelog,
    renderConfig,
    renderCreditos,
    renderNovo,
    renderTitulo,
  } satisfies Partial<typeof ganchos>);
}

export function instalaMenusNaPagina(): void {
  ouveCaptura();
  ouveTeclasDoTitulo();
  ouveTeclasDaConfig();
}
