import { painel } from "../doors/account-box";
import { abriu, agendar, descarregar, salvarJa } from "../saves/page-sync";
import { msgErro } from "./blocked-page";
import { ESTADO, ligado, ouvir } from "./cloud-state";
import { conectar } from "./connection";

/** The account and its saves, for the rooms that may not import this one. */
export const Nuvem = {
  get usuario() {
    return ESTADO.usuario;
  },
  get sb() {
    return ESTADO.cliente;
  },
  abriu,
  agendar,
  conectar,
  descarregar,
  ligado,
  msgErro,
  ouvir,
  painel,
  salvarJa,
};
