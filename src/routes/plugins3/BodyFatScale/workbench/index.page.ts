export { default } from '../index.page'
