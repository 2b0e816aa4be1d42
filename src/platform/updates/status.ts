import type { CodigoDeRecusa } from "./refusals";

export type FaseDaAtualizacao =
  | "parado"
  | "procurando"
  | "baixando"
  /** The package is being unpacked. */
  | "abrindo"
  | "pronta"
  /** The offered version needs a newer app. */
  | "loja"
  | "em_dia"
  | "sem_internet"
  /** A new version didn't open: the former one runs again. */
  | "voltou"
  | "erro"
  | "desligado";

export type MotivoDesligado = "steam" | "desligado" | "ios" | "play" | "sem_chave" | "semSw";

/** Where the update stands; every change replaces the whole record. */
export interface SituacaoOta {
  fase: FaseDaAtualizacao;
  versao?: string;
  /** Whole percent, 0 when unknown. */
  progresso?: number;
  /** Unpacking waits for a race to end. */
  pausado?: boolean;
  /** The player asked for the new version: the game is being saved and opened anew. */
  trocando?: boolean;
  /** A detail in lower case for "erro"; the whole text for "voltou". */
  msg?: string;
  erro?: CodigoDeRecusa | "erro";
  motivo?: MotivoDesligado;
}

/** What the texts speak of besides the status. */
export interface QuemAtualiza {
  /** The running version. */
  versao: string;
  navegador: boolean;
  play: boolean;
}

const DESLIGADO: Partial<Record<MotivoDesligado, string>> = {
  ios: "No iPhone as atualizações chegam pela App Store.",
  play: "Nesta versão as atualizações chegam pela Google Play.",
  steam: "Nesta versão as atualizações chegam pela Steam.",
  sem_chave: "A atualização dentro do app ainda não foi configurada nesta versão.",
  semSw:
    "Neste navegador o jogo não guarda os arquivos para jogar sem internet; a versão nova chega quando a página abre com internet.",
};

/** The long text of a status. */
export function textoDaSituacao(s: SituacaoOta, quem: QuemAtualiza): string {
  const qual = s.versao ? ` ${s.versao}` : "";
  const quanto = s.progresso ? ` · ${s.progresso}%` : "…";
  switch (s.fase) {
    case "procurando":
      return "Procurando atualização…";
    case "baixando":
      return `Versão${qual || " nova"} chegando${quanto} Pode continuar jogando.`;
    case "abrindo":
      return s.pausado
        ? `Montando a versão${qual}: pausado na corrida, continua quando ela acabar.`
        : `Montando a versão${qual}${quanto} Pode continuar jogando.`;
    case "pronta":
      return s.trocando
        ? `Trocando para a versão${qual}…`
        : `Versão${qual || " nova"} pronta: toque em ATUALIZAR para trocar agora, ou ela entra na próxima vez que abrir o jogo.`;
    case "loja":
      return quem.play
        ? `A versão${qual} precisa do app novo: atualize o jogo na Google Play.`
        : `A versão${qual} precisa do app novo: baixe na loja ou no site do jogo para atualizar.`;
    case "em_dia":
      return `Você está na versão mais nova (${quem.versao}).`;
    case "sem_internet":
      return "Sem internet agora. O jogo procura de novo quando a conexão voltar.";
    case "voltou":
      return s.msg || `A versão${qual} não abriu e o jogo voltou para a anterior.`;
    case "erro":
      return `Não deu para atualizar agora${s.msg ? ` (${s.msg})` : ""}. O jogo continua na versão ${quem.versao}.`;
    case "desligado":
      return (s.motivo && DESLIGADO[s.motivo]) || "A atualização dentro do app está desligada nesta versão.";
    default:
      return quem.navegador
        ? "O jogo se atualiza sozinho quando há internet. A versão nova entra na próxima vez que abrir."
        : "O jogo procura a versão nova sozinho quando há internet e aplica na próxima vez que abrir.";
  }
}
