import { renderGaleria } from "./gallery-window";
import { ganchos } from "../core";
import { renderCreditos } from "./about/credits";
import { renderNovo } from "./new-driver";
import { ouveCaptura } from "./settings/key-capture";
import { ouveTeclasDaConfig } from "./settings/settings-keys";
import { renderConfig } from "./settings/settings-panel";
import { abrirTitulo, ouveTeclasDoTitulo, renderTitulo } from "./title";
import { fundoTitulo } from "./title-backdrop";
import { instalaOtaTela } from "./updates/update-screens";

export function instalaMenus(): void {
  Object.assign(ganchos, {
    abrirTitulo,
    fundoTitulo,
    renderConfig,
    renderCreditos,
    renderGaleria,
    renderNovo,
    renderTitulo,
  } satisfies Partial<typeof ganchos>);
}

export function instalaMenusNaPagina(): void {
  ouveCaptura();
  ouveTeclasDoTitulo();
  ouveTeclasDaConfig();
  instalaOtaTela();
}
