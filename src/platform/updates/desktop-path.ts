/*
 * Connects the desktop shell's bridge to the update engine. Statuses arrive pushed through
 * `aoMudar`, from the moment the path is built, or as answers to `procura` and `chegou`. The
 * bridge's update methods are optional, so a missing one does nothing.
 */
import type { PonteDesktop } from "../desktop-bridge";
import type { CaminhoDaAtualizacao, QuadroDaAtualizacao } from "./path";
import type { SituacaoOta } from "./status";

const situacaoDe = (v: unknown): SituacaoOta | null =>
  typeof v === "object" && v !== null && "fase" in v ? (v as SituacaoOta) : null;

/** The desktop shell updates the game by itself; the page asks, tells and shows. */
export function caminhoDoComputador(
  ponte: PonteDesktop,
  quadro: QuadroDaAtualizacao,
  o: { versao: string; recarrega(): void },
): CaminhoDaAtualizacao {
  const { ota } = ponte;
  const semFalha = (chama: () => void): void => {
    try {
      chama();
    } catch {
      // The shell's failures aren't the game's.
    }
  };
  // A push without `fase` becomes "parado", so the board still receives a status.
  semFalha(() => ota?.aoMudar?.((s) => quadro.muda(situacaoDe(s) ?? { fase: "parado" })));

  return {
    plataforma: "pc",
    motivoDesligado: () => (ota?.ligado === false ? "desligado" : null),
    antesDeAbrir: async () => {},
    // A rejection passes through to the engine, which shows it as an error; null leaves the
    // current status standing.
    procura: async (manual) => situacaoDe(await ota?.procurar?.(manual)),
    async chegou() {
      semFalha(() => ota?.confirmar?.(o.versao));
      try {
        return situacaoDe(await ota?.estado?.());
      } catch {
        return null;
      }
    },
    falhou: (motivo) => semFalha(() => ota?.falhou?.(motivo)),
    troca() {
      if (ponte.reiniciar) semFalha(() => ponte.reiniciar?.());
      else o.recarrega();
    },
  };
}
