/** The builds' modules are strict: there a write into what is frozen throws, where it would pass unseen in a test. */
const strict = ({ types }) => ({
  visitor: {
    Program({ node }) {
      node.directives.unshift(types.directive(types.directiveLiteral('use strict')));
    },
  },
});

module.exports = (api) => {
  const test = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Jest has no module loader for import(): there it becomes a plain require.
    plugins: test ? ['@babel/plugin-transform-dynamic-import', strict] : [],
  };
};
