import { agendar, descarregar, salvarJa } from "../saves/page-sync";
import { painel } from "../saves/cloud-panel";
import { msgErro } from "./blocked-page";
import { ESTADO, ligado, ouvir } from "./cloud-state";
import { conectar } from "./connection";
import { iniciar } from "./start";

/** The account and its saves, for the rooms that may not import this one. */
export const Nuvem = {
  get usuario() {
    return ESTADO.usuario;
  },
  get sb() {
    return ESTADO.cliente;
  },
  agendar,
  conectar,
  descarregar,
  iniciar,
  ligado,
  msgErro,
  ouvir,
  painel,
  salvarJa,
};
