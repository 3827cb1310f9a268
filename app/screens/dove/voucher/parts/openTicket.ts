import JSEncrypt from 'jsencrypt';
import { PrivateKey } from '@/constants/Const';

/** Opens the encrypted address of a ticket's page; null when it can't be read. The ticket office sets the cipher. */
export function openTicket(code: string): string | null {
  const cipher = new JSEncrypt();
  cipher.setPrivateKey(PrivateKey);
  return cipher.decrypt(code) || null;
}
