import { maskSecrets, maskText } from './maskSecrets';

interface Part {
  fieldName: string;
  string?: string;
  name?: string;
}

/** The fields of a form, a file by its name. Phones and browsers keep them in different ways. */
function fieldsOf(form: FormData): object {
  const parts = (form as unknown as { getParts?: () => Part[] }).getParts?.();
  if (parts) return Object.fromEntries(parts.map((part) => [part.fieldName, part.string ?? part.name ?? '']));
  const rows: [string, string][] = [];
  form.forEach((value, name) => rows.push([name, typeof value === 'string' ? value : value.name]));
  return Object.fromEntries(rows);
}

/** What a request carries, as text for developers: without secrets, and never a failure. */
export function bodyText(data: unknown): string {
  try {
    if (typeof data === 'string') return maskText(data);
    return maskSecrets(typeof FormData !== 'undefined' && data instanceof FormData ? fieldsOf(data) : data);
  } catch {
    return '(không đọc được)';
  }
}
