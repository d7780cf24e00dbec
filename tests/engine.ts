/** What tests import as `@mall/engine`: their answers go with them, also while the mall loads its own. */
export * from '../mall/engine'
export { answerInTest as answer } from '../mall/engine'
