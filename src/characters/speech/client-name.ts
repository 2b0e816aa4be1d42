import { linha } from "../../core";
import { frase } from "../../i18n";

/** Customers who are called with an article: "o carro da Pastelaria do Kenji". */
const COM_ARTIGO: Readonly<Record<string, string>> = { Pastelaria: "da {0}", Professor: "do {0}" };

/** Whose car it is: "de Beto Frete". */
export const deQuem = (cliente: string): string => frase(linha(COM_ARTIGO, cliente.split(" ")[0]) ?? "de {0}", cliente);
