/**
 * What explains a lost answer. It comes along with a call that may need it: once the answer is lost, the line may be
 * dead. An `import()` may stand here because this file comes with the module (`src/ground.ts`).
 */
export const lostAnswer = () => import('./explainLostAnswer');
