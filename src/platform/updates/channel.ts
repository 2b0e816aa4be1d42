/**
 * Address of an update channel's file. The setting names the folder where the channels lie, or one JSON file whose
 * neighbours they are; "" without a setting.
 */
export function enderecoDoCanal(url: string | undefined, canal: string): string {
  if (!url) return "";
  const arquivo = /^(.*)(\.json(?:\?.*)?)$/s.exec(url);
  if (arquivo) return arquivo[1] + canal.slice("ota".length, -".json".length) + arquivo[2];
  return url + (url.endsWith("/") ? "" : "/") + canal;
}
