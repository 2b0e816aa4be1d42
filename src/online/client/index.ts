export { Cliente } from "./client";
