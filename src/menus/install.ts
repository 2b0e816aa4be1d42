/*
 * Connects the menus to the rest of the program in two separate steps: one puts their functions
 * into the shared hooks table, the other starts the key handling of the settings and the update
 * screens. Other modules can then reach the menus through the table without importing them.
 */
import { renderGaleria } from "./gallery-window";
import { ganchos } from "../core";
import { modalChangelog } from "./about/changelog-window";
import { renderCreditos } from "./about/credits";
import { aqueceNovoPiloto, renderNovo } from "./new-driver";
import { modalPerfis } from "./profiles";
import { ouveCaptura } from "./settings/key-capture";
import { ouveTeclasDaConfig } from "./settings/settings-keys";
import { abrirAbaConfig, renderConfig } from "./settings/settings-panel";
import { instalaOtaTela } from "./updates/update-screens";

/**
 * Object.assign writes into the existing ganchos object, so modules that already hold it see the
 * new entries; an entry of the same name is replaced. The satisfies check makes a misspelt hook or
 * a wrong signature fail at compile time.
 */
export function instalaMenus(): void {
  Object.assign(ganchos, {
    abrirAbaConfig,
    aqueceNovoPiloto,
    modalChangelog,
    modalPerfis,
    renderConfig,
    renderCreditos,
    renderGaleria,
    renderNovo,
  } satisfies Partial<typeof ganchos>);
}

/**
 * Kept apart from instalaMenus, so the hooks can be filled in without starting these three.
 */
export function instalaMenusNaPagina(): void {
  ouveCaptura();
  ouveTeclasDaConfig();
  instalaOtaTela();
}
