/*
 * Shows and changes the options that the desktop shell keeps, not the ones in OPC. secComputador
 * returns its section at once with a waiting text and fills it when pc.info answers. A change is
 * sent to the shell and awaited; on success refaz rebuilds the panel, which asks for the info
 * again. Video has two states, the one running now (gpu) and the one for the next start
 * (gpuProxima), and the difference between them decides when a restart is mentioned.
 */
import { el, fill, type InfoDoComputador, Plataforma } from "../../platform";
import { ganchos } from "../../core";
import { daqui, modal, toast } from "../../shell";
import { botao, escolha, linha } from "./option-rows";

type Computador = NonNullable<typeof Plataforma.pc>;

function textoDoVideo({ gpu, gpuProxima, gpuForcada, gpuAuto }: InfoDoComputador): string {
  // The command line outranks the stored choice, so this text replaces the others, and linhas
  // shows a plain "Desligada" instead of the control.
  if (gpuForcada) return "Desligada pela linha de comando (--sem-gpu ou RONQUEL_SEM_GPU=1).";
  const porque = gpuAuto && !gpuProxima ? "O jogo desligou sozinho porque a placa de vídeo falhou. " : "";
  // With gpu on and gpuProxima off, the note about restarting is added. The double negation makes
  // a missing value count as off.
  const quando = !!gpu === !!gpuProxima ? "" : " Muda quando o jogo reiniciar.";
  return `${porque}Desligue se a tela ficar preta, piscando ou com riscos.${quando}`;
}

async function mudaVideo(pc: Computador, info: InfoDoComputador, liga: boolean, refaz: () => void): Promise<void> {
  if (liga === !!info.gpuProxima) return;
  // Taken before the wait, so that aqui() can tell afterwards whether to go on. If not, the choice
  // stays stored, but there is no redraw and no question.
  const aqui = daqui();
  if (!(await pc.definirGpu(liga))) {
    toast("Não consegui gravar a opção de vídeo", "pe");
    return;
  }
  if (!aqui()) return;
  refaz();
  // No restart is needed when the choice matches what is already running. Example: video runs, was
  // set to off for the next start, and is turned on again; the first guard lets it pass, and this
  // one skips the question.
  if (liga === !!info.gpu) return;
  modal("Reiniciar o jogo?", "A aceleração de vídeo só muda quando o jogo abre de novo. O progresso já está salvo.", [
    { t: "Depois" },
    { t: "Reiniciar agora", pri: true, fn: () => pc.reiniciar() },
  ]);
}

async function mudaPresenca(pc: Computador, info: InfoDoComputador, mostra: boolean, refaz: () => void): Promise<void> {
  if (mostra === !!info.discord) return;
  if (!(await pc.definirDiscord(mostra))) {
    toast("Não consegui gravar a opção do Discord", "pe");
    return;
  }
  if (mostra) ganchos.PresencaDiscord?.reenviar?.();
  refaz();
}

function linhas(pc: Computador, info: InfoDoComputador, refaz: () => void): (HTMLElement | false)[] {
  const [video, presenca] = ["Aceleração de vídeo", "Mostrar no Discord"];
  // The shell reports the option and the live connection separately; the note needs both.
  const conectado = info.discord && info.discordConectado ? " Conectado agora." : "";
  return [
    linha(
      { titulo: video, texto: textoDoVideo(info) },
      info.gpuForcada
        ? el("span", { class: "mut" }, "Desligada")
        : escolha(
            video,
            [
              [true, "Ligada"],
              [false, "Desligada"],
            ],
            !!info.gpuProxima,
            (liga) => void mudaVideo(pc, info, liga, refaz),
          ),
    ),
    info.discord !== undefined &&
      linha(
        {
          titulo: presenca,
          texto: `Com o Discord aberto no computador, ele mostra que você está jogando, a tela e o carro.${conectado}`,
        },
        escolha(
          presenca,
          [
            [true, "Mostrar"],
            [false, "Não mostrar"],
          ],
          info.discord,
          (mostra) => void mudaPresenca(pc, info, mostra, refaz),
        ),
      ),
    linha(
      { titulo: "Pasta do jogo salvo", texto: info.pasta },
      botao("Abrir a pasta", () => pc.abrirPasta()),
    ),
  ];
}

/** The desktop shell's own options, asked for anew each time; null in a browser or on a phone. */
export function secComputador(refaz: () => void): HTMLElement | null {
  const { pc } = Plataforma;
  if (!pc) return null;
  // A function, because the heading is needed twice: once for the waiting text and once for the
  // filled section. Each call makes a new element.
  const titulo = (): HTMLElement => el("h3", null, "Computador");
  const secao = el(
    "section",
    { class: "cfg-secao" },
    titulo(),
    el("p", { class: "mut" }, "Lendo as opções do computador…"),
  );
  // The section is already with the caller by now. An empty answer takes it out again, so the
  // waiting text doesn't stay.
  void pc.info().then((info) => {
    if (info) fill(secao, titulo(), linhas(pc, info, refaz));
    else secao.remove();
  });
  return secao;
}
