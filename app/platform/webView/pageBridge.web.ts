/**
 * What a phone's web view does for each page, in a frame of the browser: the page posts messages, tells its address,
 * asks before a link leads on, and runs what the app sends. Inline pages get it with their content, those of the local
 * back end bring it along; a foreign page has none of it.
 */
export const pageBridge = `<script>
if (parent !== window) {
  var tell = function (word) { parent.postMessage(word, '*'); };
  window.ReactNativeWebView = { postMessage: function (data) { tell({ fromPage: String(data) }); } };
  addEventListener('message', function (event) {
    if (event.source === parent && event.data && event.data.run) (0, eval)(event.data.run);
  });
  addEventListener('click', function (event) {
    var link = event.target.closest && event.target.closest('a[href]');
    if (!link || event.defaultPrevented || link.getAttribute('href').charAt(0) === '#') return;
    event.preventDefault();
    tell({ wants: link.href });
  });
  tell({ address: location.href });
}
</script>`;

/** A page with the bridge answers this. */
export const PING = "parent.postMessage({ here: true }, '*')";
