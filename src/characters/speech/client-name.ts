import { linha } from "../../core";

/** Customers who are called with an article: "o carro da Pastelaria do Kenji". */
const COM_ARTIGO: Readonly<Record<string, string>> = { Pastelaria: "da", Professor: "do" };

/** Whose car it is: "de Beto Frete". */
export const deQuem = (cliente: string): string => `${linha(COM_ARTIGO, cliente.split(" ")[0]) ?? "de"} ${cliente}`;
