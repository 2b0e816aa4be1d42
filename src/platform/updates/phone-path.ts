/*
 * Joins the phone's opening step and its search for new versions into one update path. Creating
 * the path starts the opening step at once; a search waits for that step and its cleaning, and
 * loads the search code only when it has to ask the channel. Both work on the same stored state
 * and report to the same status.
 */
import type { Configuracao } from "../../core";
import type { PonteCelular } from "../phone-bridge";
import { Distribuicao } from "../store-switch";
import { enderecoDoCanal } from "./channel";
import type { CaminhoDaAtualizacao, QuadroDaAtualizacao } from "./path";
import { abreNoCelular } from "./phone-boot";
import { memoriaOta } from "./phone-state";
import type { MotivoDesligado, SituacaoOta } from "./status";
import { marcaVolta } from "./visit";

/** Between searches that nobody asked for, ms. */
export const INTERVALO_BUSCA = 10_800_000;

export interface DoCelular {
  config: Configuracao;
  versao: string;
  janela: EventTarget;
  recarrega(): void;
  online(): boolean;
  emCorrida(): boolean;
  procurando(): boolean;
}

/** The phone app: the game itself fetches signed packages and chooses the folder that is served. */
export function caminhoDoCelular(ponte: PonteCelular, quadro: QuadroDaAtualizacao, o: DoCelular): CaminhoDaAtualizacao {
  const ajustes = o.config.ota ?? {};
  const plataforma = ponte.sistema() === "ios" ? "ios" : "android";
  const urlManifesto = (): string => enderecoDoCanal(ajustes.url, Distribuicao.canalOta());
  const memoria = memoriaOta(ponte);

  // The first reason found answers, so iOS stays off whatever the settings say. An empty channel
  // address counts as switched off.
  function motivoDesligado(): MotivoDesligado | null {
    if (plataforma === "ios") return "ios";
    if (ajustes.ligado === false) return "desligado";
    if (Distribuicao.loja() === "play" && !Distribuicao.tem("ota")) return "play";
    if (!urlManifesto()) return "desligado";
    return ajustes.chavePublica ? null : "sem_chave";
  }

  // Runs even when updates are off: no downloaded version is chosen then, but an unconfirmed one
  // that is already being served is still watched until its title.
  const abertura = abreNoCelular({
    ponte,
    versao: o.versao,
    ligada: Distribuicao.loja() !== "steam" && !motivoDesligado(),
    prazoTitulo: ajustes.prazoTitulo,
    janela: o.janela,
    memoria,
    muda: quadro.muda,
    procurando: o.procurando,
  });

  async function procurarNativo(manual: boolean): Promise<SituacaoOta | null> {
    const motivo = motivoDesligado();
    if (motivo) return { fase: "desligado", motivo };
    if (!ponte.dados || !ponte.paginas || !ponte.preferencias) return { fase: "desligado", motivo: "desligado" };
    await abertura.bootPronto;
    // Cleaning removes what the state doesn't name under ota, so it has to end before a download
    // puts a new folder there.
    await abertura.limpeza;
    const { pendente, ultimaBusca } = await memoria.lerEstado();
    // The interval is three hours. The absolute difference also lets a search through when the
    // clock was set back by more than that.
    if (!manual && Math.abs(Date.now() - ultimaBusca) < INTERVALO_BUSCA)
      return pendente && { fase: "pronta", versao: pendente.versao };
    if (!o.online()) return { fase: "sem_internet" };
    const { procuraNoCanal } = await import("./phone-search");
    return procuraNoCanal({
      ponte,
      canal: urlManifesto(),
      chavePublica: ajustes.chavePublica,
      versao: o.versao,
      memoria,
      abertura,
      muda: quadro.muda,
      anda(mudanca) {
        const nova = { ...quadro.situacao, ...mudanca };
        const { progresso, pausado } = quadro.situacao;
        if (nova.progresso !== progresso || nova.pausado !== pausado) quadro.muda(nova);
      },
      emCorrida: o.emCorrida,
    });
  }

  return {
    plataforma,
    motivoDesligado,
    antesDeAbrir: async () => {},
    procura: procurarNativo,
    async chegou() {
      abertura.chegou();
      return abertura.confirmarNativo();
    },
    // True means fatal: a downloaded version joins the bad ones at once, without a second attempt.
    falhou: (motivo) => void abertura.reverter(motivo, true),
    troca() {
      const { versao } = quadro.situacao;
      // Back from a version that didn't open, the player asks for it once more.
      if (versao) marcaVolta(versao, false);
      o.recarrega();
    },
  };
}
