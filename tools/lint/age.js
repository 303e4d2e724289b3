/** The build leaves the language as it is, so players with older browsers need code without these. */
const report = (context) => (node) =>
  context.report({ node, message: 'Chrome 89, which has to show the game, does not know this' });

export default {
  meta: { name: 'age' },
  rules: { syntax: { create: (context) => ({ StaticBlock: report(context) }) } },
};
