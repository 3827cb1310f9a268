import { settings } from '@/constants/settings';

/** What a phone has and a browser lacks, the local back end lends: people, accounts. Real ones have nothing to lend. */
export async function askBackEnd<Answer>(path: string): Promise<Answer> {
  const reply = await fetch(`http${settings.secure ? 's' : ''}://${settings.apiHost}/phone/${path}`);
  if (!reply.ok) throw new Error(`The back end lends no ${path}`);
  return (await reply.json()) as Answer;
}
