export { chama, conectar, entrega, type Resultado, semFuncao } from "./account/connection";
export { codigoDoErro, redeErro } from "./account/error-texts";
export { convidado, ESTADO, ligado, ouvir } from "./account/cloud-state";
export { salvarJa, sincronizar as sincronizarSaves } from "./saves/page-sync";
export { entrarConvidado } from "./account/sign-in";
export { apelido, numero } from "./account/profile";
export { limpaApelido, limpaNumero } from "./account/typed-texts";
export { PREDIO } from "./club/building";
export { refazGente } from "./club/club-window";
export * from "./install";
export { aceitaDesafios, poeAceitaDesafios } from "./presence/accepts";
export { modeloDeFora } from "./presence/drivers";
export { recebeDesafios } from "./presence/inbox";
export { cartaoDeConvite } from "./presence/invitation-card";
export { meuNivel } from "./presence/pulse";
export {
  balao,
  barraFrases,
  FRASE_MS,
  FRASES,
  fraseValida,
  travaFrases,
} from "./phrases/phrases";
export { buildDoResumo } from "./summary/read-summary";
export { resumoBuild } from "./summary/write-summary";
export { difEt, ehConta, etValido, meuEt, nomeCarro, temJogo } from "./window/drivers-times";
export { aviso, bt } from "./window/pieces";
export { avatar, retratoDe } from "./window/portraits";
export { aberta, abrir as abrirOnline, irAba, recarrega, redesenha } from "./window/window";
export * from "./hooks";
