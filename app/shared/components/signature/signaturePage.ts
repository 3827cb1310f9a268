/**
 * The page that a signature is drawn on. It posts "begin" with each stroke, and the whole drawing as a
 * PNG data URL after it.
 * A sheet that changes its size, as a turned phone does, keeps its strokes. On a slow phone it may be written on
 * before it hears of its size, so each drawing looks at that.
 */
export const signaturePage = (ink: string) => `<!doctype html><html><head>
<meta name="viewport" content="width=device-width,initial-scale=1,maximum-scale=1,user-scalable=no">
<style>html,body{margin:0;height:100%;overflow:hidden;background:#fff;touch-action:none;-webkit-user-select:none;user-select:none}canvas{display:block;width:100%;height:100%}</style>
</head><body><canvas aria-label="Ký tên ở đây"></canvas><script>
var canvas = document.querySelector('canvas'), pen = canvas.getContext('2d'), strokes = [], open = null;
var scale = Math.min(window.devicePixelRatio || 1, 2);
function draw() {
  var width = Math.floor(innerWidth * scale), height = Math.floor(innerHeight * scale);
  if (canvas.width !== width) canvas.width = width;
  if (canvas.height !== height) canvas.height = height;
  pen.setTransform(scale, 0, 0, scale, 0, 0);
  pen.fillStyle = '#fff';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.strokeStyle = pen.fillStyle = '${ink}';
  pen.lineWidth = 3;
  pen.lineCap = pen.lineJoin = 'round';
  strokes.forEach(function (stroke) {
    pen.beginPath();
    if (stroke.length === 1) pen.arc(stroke[0][0], stroke[0][1], 1.5, 0, 7), pen.fill();
    stroke.forEach(function (at, i) {
      var next = stroke[i + 1];
      if (!i) pen.moveTo(at[0], at[1]);
      if (next) pen.quadraticCurveTo(at[0], at[1], (at[0] + next[0]) / 2, (at[1] + next[1]) / 2);
      else pen.lineTo(at[0], at[1]);
    });
    pen.stroke();
  });
}
// The drawing without the empty paper around it: a small name on a large sheet stays readable.
function signature() {
  var all = [].concat.apply([], strokes), edge = 12;
  function end(i, pick) { return pick.apply(null, all.map(function (at) { return at[i]; })); }
  var left = Math.max(0, end(0, Math.min) - edge), top = Math.max(0, end(1, Math.min) - edge);
  var width = Math.min(innerWidth, end(0, Math.max) + edge) - left;
  var height = Math.min(innerHeight, end(1, Math.max) + edge) - top;
  var cut = document.createElement('canvas');
  cut.width = width * scale;
  cut.height = height * scale;
  cut.getContext('2d').drawImage(canvas, -left * scale, -top * scale);
  return cut.toDataURL('image/png');
}
function at(event) { return [event.clientX, event.clientY]; }
canvas.addEventListener('pointerdown', function (event) {
  if (!event.isPrimary) return;
  end(); // The last stroke may never have heard that the finger was lifted.
  canvas.setPointerCapture(event.pointerId);
  open = [at(event)];
  strokes.push(open);
  draw();
  window.ReactNativeWebView.postMessage('begin');
});
canvas.addEventListener('pointermove', function (event) {
  if (open && event.pointerType === 'mouse' && !event.buttons) return end();
  if (open && event.isPrimary) open.push(at(event)), draw();
});
function end() {
  if (!open) return;
  open = null;
  window.ReactNativeWebView.postMessage(signature());
}
canvas.addEventListener('pointerup', end);
canvas.addEventListener('pointercancel', end);
addEventListener('resize', draw);
draw();
</script></body></html>`;
