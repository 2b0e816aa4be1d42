import { ACOES_TECLA, type AcaoTecla, acaoDaSeta, nomeAcao, nomeTecla, setaDeOutra, teclaDoJogo } from "./keys";
import { OPC, salvarOpc } from "./options";

/** Binds a key. The answer is what the player should know: a refusal, or which action changed its key. */
export function mudarTecla(acao: AcaoTecla, tecla: string): string | null {
  const reservada = teclaDoJogo(tecla);
  if (reservada) return `${nomeTecla(tecla)} ${reservada}: escolha outra tecla.`;
  if (setaDeOutra(tecla, acao))
    return `${nomeTecla(tecla)} é sempre ${nomeAcao(acaoDaSeta(tecla)!).toLowerCase()}: escolha outra tecla.`;

  const atual = OPC.teclas[acao];
  const [dona, nomeDona] = ACOES_TECLA.find(([a]) => a !== acao && OPC.teclas[a] === tecla) ?? [null, ""];
  if (dona) {
    if (setaDeOutra(atual, dona)) return `${nomeTecla(tecla)} já é ${nomeDona.toLowerCase()}: mude a dela antes.`;
    OPC.teclas[dona] = atual;
  }
  OPC.teclas[acao] = tecla;
  salvarOpc();
  return dona ? `${nomeDona} passou para ${nomeTecla(atual)}.` : null;
}
