import { answerLater, Mall } from './engine'

answerLater(import.meta.glob('./answers/**/*.ts'))

export { Mall }
export { servicePage } from './stock/outsidePages'
export { drawPicture } from './stock/pictures'
export { uploads } from './stock/uploads'
