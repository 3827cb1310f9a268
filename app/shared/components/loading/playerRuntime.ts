/**
 * The player of our animation documents, run inside a page. It registers itself under its id; a document then pushes
 * its definition to it, and the parts of the drawing start to move. Each svg element carries its player.
 */
export const playerRuntime = `(function () {
  var registry = (window.__SVGATOR_PLAYER__ = window.__SVGATOR_PLAYER__ || {});
  function keyframes(track, total) {
    var at = function (list, t, rest) {
      if (!list) return rest;
      for (var i = 0; i < list.length; i++) if (list[i].t === t) return list[i].v;
      return rest;
    };
    var times = (track.o || track.r || track.s).map(function (key) { return key.t; });
    return times.map(function (t) {
      var o = at(track.o, t, [0, 0]), r = at(track.r, t, 0), s = at(track.s, t, [1, 1]);
      return {
        offset: t / total,
        easing: 'ease-in-out',
        transform: 'translate(' + o[0] + 'px,' + o[1] + 'px) rotate(' + r + 'deg) scale(' + s[0] + ',' + s[1] + ')'
      };
    });
  }
  function build(definition) {
    var svg = document.getElementById(definition.root);
    if (!svg) return;
    var listeners = {};
    var animation = definition.animations[0];
    var total = animation.s.duration;
    var runs = [];
    Object.keys(animation.elements).forEach(function (id) {
      var element = document.getElementById(id), track = animation.elements[id];
      if (!element || !element.animate) return;
      element.style.transformOrigin = track.origin[0] + 'px ' + track.origin[1] + 'px';
      runs.push(element.animate(keyframes(track, total), {
        duration: total, iterations: definition.options.iterations || Infinity
      }));
    });
    function tell(name) {
      (listeners[name] || []).forEach(function (callback) { callback(runs[0] ? runs[0].currentTime || 0 : 0); });
    }
    function each(name, action) {
      return function () { runs.forEach(action); tell(name); };
    }
    var player = {
      totalTime: total,
      on: function (name, callback) { (listeners[name] = listeners[name] || []).push(callback); },
      play: each('play', function (run) { run.play(); }),
      pause: each('pause', function (run) { run.pause(); }),
      stop: each('stop', function (run) { run.cancel(); }),
      restart: each('restart', function (run) { run.currentTime = 0; run.play(); }),
      reverse: each('reverse', function (run) { run.reverse(); })
    };
    if (runs[0]) runs[0].onfinish = function () { tell('end'); };
    svg.svgatorPlayer = player;
    tell('ready');
  }
  registry['7c8cb2ed'] = { push: build };
})();`;
