/*
 * Supplies the fallback host: lookups give undefined, and operations resolve at once, with false
 * where the page must act itself.
 */
import type { Hospedeiro } from "./host";

/** A browser offers nothing beyond the page. */
export const hospedeiroNavegador = (): Hospedeiro => ({
  so: "web",
  ondeSalva: "neste navegador",
  pc: null,
  preferencias: () => undefined,
  app: () => undefined,
  escondeBarras: async () => {},
  travaDeitada: async () => {},
  escondeAbertura: async () => {},
  impacto: async () => false,
  telaAcesa: async () => false,
  abre: async () => false,
});
