/**
 * Holds docs/time.md: phones' clocks are often wrong, and stand in any zone. So nothing reads the clock but the file
 * that sets it right, and what waits or moves goes by measured time.
 */
const isNamed = (node, name) => node?.type === 'Identifier' && node.name === name;

const WHY =
  "reads the phone's clock: take serverNow(), today() or vietnamNow() for what is so at a time, elapsed() for what has passed (docs/time.md).";

const rule = {
  create(context) {
    const file = context.filename.replaceAll('\\', '/');
    if (/\.test\.tsx?$|\/__mocks__\//.test(file)) return {};
    const tell = (node, what) => context.report({ node, message: `${what} ${WHY}` });
    return {
      NewExpression(node) {
        if (isNamed(node.callee, 'Date') && !node.arguments.length) tell(node, 'new Date()');
      },
      CallExpression(node) {
        if (isNamed(node.callee, 'Date')) tell(node, 'Date()');
        if (isNamed(node.callee, 'dayjs') && !node.arguments.length) tell(node, 'dayjs()');
      },
      MemberExpression(node) {
        if (isNamed(node.object, 'Date') && isNamed(node.property, 'now')) tell(node, 'Date.now');
      },
    };
  },
};

export default { meta: { name: 'time' }, rules: { 'bare-clock': rule } };
