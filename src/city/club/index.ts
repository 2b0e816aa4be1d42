export { LUZ_DA_PORTA } from "./colours";
export { desenhaClube, fundoClubeHub, fundoDoClube } from "./club";
export {
  type Area,
  CHAO_DO_CLUBE,
  DEGRAUS_DO_CLUBE,
  PORTAS_DO_CLUBE,
  plantaDoClube,
  type PortaDoClube,
  portasDoClube,
  VAGAS_POR_FILA,
} from "./plan";
