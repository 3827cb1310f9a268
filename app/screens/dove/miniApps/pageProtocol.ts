import { WebViewGlobalOverlayService } from '@/services/WebViewGlobalOverlayService';

const MOST = 0.95;
const MOMENT = 150;

/** The page loads; only the page itself says that it is ready. */
export const onLoadProgress = ({ progress }: { progress: number }) =>
  WebViewGlobalOverlayService.updateProgress(Math.min(progress, MOST));

function read(text: string) {
  try {
    return (JSON.parse(text) ?? null) as { type?: unknown; success?: unknown } | null;
  } catch {
    return null;
  }
}

/** What a page posts to its host. Text that is no JSON comes from a page that doesn't know of the cover. */
export function handleWebViewMessage({ data }: { data: string }) {
  const message = read(data);
  if (message === null) return WebViewGlobalOverlayService.hide();
  if (message.type !== 'APP_DATA_READY' || message.success !== true) return;
  WebViewGlobalOverlayService.updateProgress(1);
  setTimeout(WebViewGlobalOverlayService.hide, MOMENT);
}
