import type { Hospedeiro } from "./host";
import type { PonteCelular } from "./phone-bridge";

/** True when the app has the facility and its call went through. */
async function feito(chama: () => Promise<void> | undefined): Promise<boolean> {
  try {
    const p = chama();
    await p;
    return p !== undefined;
  } catch {
    return false;
  }
}

/** The phone app around the system's web view. Facilities are looked up at each call: the app may add them late. */
export const hospedeiroCelular = (ponte: PonteCelular): Hospedeiro => ({
  so: ponte.sistema(),
  ondeSalva: "neste aparelho",
  pc: null,
  preferencias: () => ponte.preferencias,
  app: () => ponte.app,
  async escondeBarras() {
    await feito(() => ponte.barrasDoSistema?.esconde());
    await feito(() => ponte.barraDeStatus?.esconde());
  },
  async travaDeitada() {
    await feito(() => ponte.orientacao?.travaDeitada());
  },
  async escondeAbertura() {
    await feito(() => ponte.abertura?.esconde());
  },
  impacto: (forca) => feito(() => ponte.vibracao?.impacto(forca)),
  telaAcesa: (liga) => feito(() => (liga ? ponte.telaAcesa?.liga() : ponte.telaAcesa?.desliga())),
  abre: (endereco) => feito(() => ponte.navegador?.abre(endereco)),
});
